import type { QurilmaMalumoti } from "./turlar";

export const qurilmaMalumoti: QurilmaMalumoti = {
  os: "android",
  konstantalar: { Brand: "nova", Manufacturer: "nova", Model: "X5" },
  osVersiya: "14",
  userAgent: null,
  ilovaVersiya: "1.0.0",
  versiyaKodi: "1",
  paket: "uz.vexora.ilova",
  xostda: false,
};
