import { oraliqKunSoni } from "@/domain/core/davr";
import { kunOy, oraliqBosish, sanaKalitMi } from "@/domain/core/sana";
import type { SanaKalit, TanlanganDavr } from "@/domain/core/turlar";

/** Screens of the first tab that show the picked period themselves. */
export const KALENDAR_JOYIDA_EKRANLAR = ["eslatmalar", "xaridBolimi", "xaridlar", "xaridXarajatIchi"];

/** Whether a pick in the header's chip leads back to the first tab's root. */
export function kunTanlovidaBugungaOtsinmi(tab: string, ekran: string): boolean {
  return tab === "bugun" && !KALENDAR_JOYIDA_EKRANLAR.includes(ekran);
}

/** Where a day strip moves for a period, and the day that it selects. */
export function kalendardanLenta(davr: TanlanganDavr): { sana: SanaKalit; kun: SanaKalit | null } | null {
  if (davr.tur !== "oraliq" || !sanaKalitMi(davr.dan)) return null;
  return { sana: davr.dan, kun: davr.dan === davr.gacha ? davr.dan : null };
}

/** What the range calendar holds between two taps: the period so far and the start that waits for its end. */
export interface DavrTanlovi {
  davr: TanlanganDavr;
  boshi: SanaKalit | null;
}

export function kunBosildi({ boshi }: DavrTanlovi, sana: SanaKalit): DavrTanlovi {
  const t = oraliqBosish(boshi, sana);
  return t.tur === "kutilmoqda"
    ? { davr: { tur: "oraliq", dan: t.boshi, gacha: t.boshi }, boshi: t.boshi }
    : { davr: { tur: "oraliq", dan: t.dan, gacha: t.gacha }, boshi: null };
}

export function tanlovMatni(
  { davr, boshi }: DavrTanlovi,
  butunMatn: string,
  yoshMatn?: (dan: SanaKalit, gacha: SanaKalit) => string | null,
): { asosiy: string; izoh: string } {
  if (boshi != null) return { asosiy: kunOy(boshi), izoh: "Davr uchun oxirgi kunni bosing" };
  if (davr.tur === "butun") return { asosiy: butunMatn, izoh: "Boshidan bugungacha" };
  const { dan, gacha } = davr;
  const yosh = yoshMatn?.(dan, gacha);
  const kunlar = `${oraliqKunSoni(dan, gacha)} kun`;
  return {
    asosiy: dan === gacha ? kunOy(dan) : `${kunOy(dan)} – ${kunOy(gacha)}`,
    izoh: yosh ? `${kunlar} · ${yosh}` : kunlar,
  };
}
