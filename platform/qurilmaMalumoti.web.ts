import { expo } from "../app.json";
import { sinovda } from "./sinov";
import type { QurilmaMalumoti } from "./turlar";

export const qurilmaMalumoti: QurilmaMalumoti = sinovda("qurilmaMalumoti", {
  os: "web",
  konstantalar: { Brand: null, Manufacturer: null, Model: null },
  osVersiya: null,
  userAgent: navigator.userAgent,
  ilovaVersiya: expo.version,
  versiyaKodi: String(expo.android.versionCode),
  paket: null,
  xostda: false,
});
