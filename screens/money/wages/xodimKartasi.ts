import type { XodimKartaJavobi } from "@/data/money/xodimJavoblari";
import { MINUS } from "@/domain/core/matn";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { pulSom, pulSon } from "@/domain/trade/summa";

export const XODIM_KARTA_BOLIMLARI = [
  { kalit: "AMALLAR", nom: "Amallar" },
  { kalit: "HUJJATLAR", nom: "Hujjatlar" },
] as const;

/** Without a sign for nothing. */
export const ayriladi = (tiyin: number): string => (tiyin > 0 ? MINUS : "") + pulSon(tiyin);

export function amalKorinishi(a: XodimKartaJavobi["amallar"][number]) {
  const nom = a.hujjatTuri === "XODIM_AVANS" ? "Avans" : a.turi === "CHIQIM" ? "Ish haqi" : a.nom;
  return {
    nom,
    izoh: [kunOyMatn(a.sana), a.raqam].filter(Boolean).join(" · "),
    summa: (a.turi === "KIRIM" ? "+" : "") + pulSon(a.summaTiyin),
    a11y: `${nom}, ${kunOyMatn(a.sana, true)}, ${pulSom(a.summaTiyin)}`,
  };
}

export function hujjatKorinishi(h: XodimKartaJavobi["hujjatlar"][number]) {
  const nom = `${h.tur === "AVANS" ? "Avans" : "Hisoblash"} ${h.raqam}`.trim();
  const qoplanmagan = h.tur === "AVANS" && h.qoldiqTiyin > 0;
  return {
    nom,
    izoh: kunOyMatn(h.sana) + (qoplanmagan ? ` · qoplanmagan ${pulSon(h.qoldiqTiyin)}` : ""),
    summa: pulSon(h.summaTiyin),
    a11y:
      `${nom}, ${kunOyMatn(h.sana, true)}, ${pulSom(h.summaTiyin)}` +
      (qoplanmagan ? `, qoplanmagan ${pulSom(h.qoldiqTiyin)}` : ""),
  };
}
