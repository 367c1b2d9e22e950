import { qatorKaliti } from "@/access/qator";
import type { RuxsatTekshiruvi } from "@/data/cache/qatorliRuxsat";
import type { QaydTuzatishTanasi, TuzatiladiganQayd } from "@/data/daily/javoblar";
import { MINUS } from "@/domain/core/matn";
import { mingdanBir } from "@/domain/core/miqdor";
import { tuzatishMaydonRuxsati, tuzatishTekshiruvi } from "@/domain/core/qaydTuzatishi";
import { kiritishXomi } from "@/domain/core/son";
import { mingMatn } from "@/domain/trade/ombor";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

/** Which values of a saved day this user may correct, and whether a correction is one. */

export type QaydMaydoni = TuzatiladiganQayd["maydonlar"][number];

const QATORLAR = ["yem.tahrir:yozuv", "suv.tahrir:yozuv", "hujjat.tuzatish:kunlik-qayd"] as const;

export function maydonRuxsatimi({ kalit }: Pick<QaydMaydoni, "kalit">, ruxsat: RuxsatTekshiruvi) {
  const ruxsati = tuzatishMaydonRuxsati(kalit);
  return ruxsati != null && QATORLAR.some((q) => qatorKaliti(q) === ruxsati && ruxsat(q));
}

/** The difference as a text, or why there is none; neither while the value isn't a number. */
export function tuzatishHukmi(
  m: QaydMaydoni | null,
  yozilgan: string,
  sabab: string,
): { xato: string | null; farq: string | null } {
  const oqilgan = m ? maydonniOqi(yozilgan, m.kasr) : null;
  if (!m || !oqilgan?.ok) return { xato: null, farq: null };
  const { xato, farqMing } = tuzatishTekshiruvi(m.qiymat, oqilgan.qiymat, sabab);
  if (xato != null) return { xato, farq: null };
  return { xato, farq: `${farqMing > 0 ? "+" : MINUS}${mingMatn(Math.abs(farqMing))} ${m.birlik}` };
}

export const tuzatishTanasi = (m: QaydMaydoni, yozilgan: string, sabab: string): QaydTuzatishTanasi => ({
  maydon: m.kalit,
  yangi: kiritishXomi(yozilgan).replace(",", "."),
  sabab: sabab.trim(),
});

/** A decimal text of the server as users write it. */
export const qiymatMatni = (qiymat: string | null): string =>
  qiymat == null ? "—" : mingMatn(mingdanBir(qiymat));
