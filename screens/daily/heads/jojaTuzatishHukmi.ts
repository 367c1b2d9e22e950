import type { SanaKalit } from "@/domain/core/turlar";
import {
  type JojaTuzatishQiymatlari,
  type JojaXaridiKorinishi,
  jojaTuzatishBoshlangich,
  jojaTuzatishOldindan,
  jojaTuzatishTanasi,
  narxQoshishRejimi,
} from "@/domain/trade/jojaTuzatishi";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { YANGI_TAMINOTCHI } from "./jojaXaridiHukmi";

/** The correction's fields as they stand in the form. */
export interface TuzatishMaydonlari {
  keldi: string;
  kelishdaNobud: string;
  narx: string;
  muddat: SanaKalit | null;
  tashish: string;
  tashuvchi: string;
  tashishMuddat: SanaKalit | null;
  taminotchiId: string | null;
  yangiTaminotchi: string;
  sabab: string;
}

export const tuzatishBoshi = (k: JojaXaridiKorinishi): TuzatishMaydonlari => ({
  ...jojaTuzatishBoshlangich(k),
  taminotchiId: null,
  yangiTaminotchi: "",
  sabab: "",
});

function taminotchisi({
  taminotchiId,
  yangiTaminotchi,
}: TuzatishMaydonlari): JojaTuzatishQiymatlari["taminotchi"] {
  if (taminotchiId == null) return null;
  return taminotchiId === YANGI_TAMINOTCHI ? { yangiTaminotchi } : { supplierId: taminotchiId };
}

/** What a correction would change, and whether it can be sent. */
export function jojaTuzatishHukmi(k: JojaXaridiKorinishi, m: TuzatishMaydonlari) {
  const sonlar = {
    keldi: maydonniOqi(m.keldi, 0),
    kelishdaNobud: maydonniOqi(m.kelishdaNobud, 0),
    narxSom: maydonniOqi(m.narx, 2),
    tashishSom: maydonniOqi(m.tashish, 2),
  };
  const soni = (nom: keyof typeof sonlar) => (sonlar[nom].ok ? sonlar[nom].qiymat : null);
  const narxSom = soni("narxSom");
  const narxKerak = narxQoshishRejimi(k) && narxSom != null;
  const taminotchiTanlanadi = narxQoshishRejimi(k) && k.partiyaTaminotchi == null;
  const nomsiz = m.taminotchiId === YANGI_TAMINOTCHI && m.yangiTaminotchi.trim() === "";
  const qiymatlar: JojaTuzatishQiymatlari = {
    keldi: soni("keldi"),
    kelishdaNobud: soni("kelishdaNobud"),
    narxSom,
    tashishSom: soni("tashishSom"),
    muddat: m.muddat,
    tashuvchi: m.tashuvchi,
    tashishMuddat: m.tashishMuddat,
    taminotchi: taminotchiTanlanadi ? taminotchisi(m) : null,
  };
  const oqildi = Object.values(sonlar).every((s) => s.ok);
  return {
    narxKerak,
    taminotchiTanlanadi,
    taminotchiYoq: narxKerak && taminotchiTanlanadi && (m.taminotchiId == null || nomsiz),
    tasir: jojaTuzatishOldindan(k, qiymatlar),
    /** Null when nothing may be sent. */
    tana: (tolovKamaysin: boolean) =>
      oqildi ? jojaTuzatishTanasi(k, qiymatlar, m.sabab, tolovKamaysin) : null,
  };
}
export type TuzatishHukmi = ReturnType<typeof jojaTuzatishHukmi>;
