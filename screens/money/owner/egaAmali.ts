import type { EgaMablagiJavobi } from "@/data/money/xodimJavoblari";
import { MINUS } from "@/domain/core/matn";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { pulSom, pulSon } from "@/domain/trade/summa";

/** What money in and money out are called in each group. */
const NOMLAR: Record<string, readonly [kirim: string, chiqim: string]> = {
  QARZ: ["Egadan qarz olindi", "Ega qarzi qaytarildi"],
  KAPITAL: ["Kapital kiritildi", "Ega mablagʻ oldi"],
};

/** An operation of the owner's money as its row shows it. */
export function egaAmali(o: EgaMablagiJavobi["operatsiyalar"][number]) {
  const kirim = o.turi === "KIRIM";
  const nom = NOMLAR[o.egaGuruh]?.[kirim ? 0 : 1] ?? o.nom;
  const belgi = kirim
    ? ({ ikonka: "arrow-down", ton: "yaxshi", summaTur: "kirim" } as const)
    : ({ ikonka: "arrow-up", ton: "urgu", summaTur: "chiqimQizil" } as const);
  return {
    ...belgi,
    nom,
    izoh: kunOyMatn(o.sana),
    summa: (kirim ? "+" : MINUS) + pulSon(o.summaTiyin),
    a11y: `${nom}, ${kunOyMatn(o.sana, true)}, ${kirim ? "plus" : "minus"} ${pulSom(o.summaTiyin)}`,
  };
}
