import type { MeyorRangi } from "@/domain/core/turlar";

type Holat = MeyorRangi | null | undefined;

/** Tells the bad days apart where colours don't. */
export function holatBelgisi(holat: Holat): string {
  return holat === "sariq" ? "!" : holat === "qizil" ? "!!" : "";
}

export function ustunSonMatni(belgi: string, son: string): string {
  return belgi === "" ? son : `${belgi} ${son}`;
}

/** An arrow stays in front, and leaves no room for a mark that only says that all is well. */
export function chipYozuvi(holat: Holat, belgi: string, matn: string): string {
  const yonalish = /^[▲▼]/.exec(matn)?.[0];
  const qismlar = yonalish
    ? [yonalish, holat === "sariq" || holat === "qizil" ? belgi : "", matn.slice(yonalish.length).trim()]
    : [belgi, matn.trim()];
  return qismlar.filter(Boolean).join(" ");
}

/** What the legend calls the line of real values; mortality is read without one. */
export function chiziqLegendasi(bolim: string, nom?: string | null): string | null {
  return bolim === "nobud" ? null : nom?.trim() || "Haqiqiy";
}
