import type { XaridHujjatiQatori } from "@/data/purchases/javoblar";
import { mingdanBir, mingdanBirdanMiqdor, yaxlitMing } from "@/domain/core/miqdor";
import { birlikKasri, birlikNomi, mingMatn } from "@/domain/trade/ombor";
import { qaytarishOldindanSumma } from "@/domain/trade/qaytarishSummasi";
import { ulushSummasi } from "@/domain/trade/xarid";
import { qatorQoldigiMing } from "@/domain/trade/xaridQoldigi";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

type Qator = XaridHujjatiQatori;

interface MiqdorHisobi {
  xato: string | null;
  /** Null while the quantity isn't typed well. */
  tiyin: number | null;
}

/** Of a line; one that got more than was ordered is worth its whole sum, never more. */
function ulush({ miqdor, summaTiyin }: Qator, ming: number): number {
  const jami = yaxlitMing(miqdor);
  return jami <= 0 ? 0 : ulushSummasi(mingdanBirdanMiqdor(Math.min(ming, jami)), miqdor, summaTiyin);
}

/** All that is still to come, as a number field takes it. */
export const standartQabul = (q: Qator): string => mingMatn(qatorQoldigiMing(q)).replace(/\s/g, "");

/**
 * What came of a line now. Its value is the share of all that came so far less the share before, so that receipts
 * one after another add up to the line's sum.
 */
export function qatorQabuli(q: Qator, matn: string): MiqdorHisobi {
  const oqilgan = maydonniOqi(matn, birlikKasri(q.birlik));
  if (!oqilgan.ok) return { xato: oqilgan.xato, tiyin: null };
  if (oqilgan.qiymat == null) return { xato: null, tiyin: null };
  const ming = mingdanBir(oqilgan.qiymat);
  const qoldiq = qatorQoldigiMing(q);
  if (ming > qoldiq) return { xato: `Qolgan ${mingMatn(qoldiq)}`, tiyin: null };
  const oldin = yaxlitMing(q.qabulMiqdor);
  return { xato: null, tiyin: ulush(q, oldin + ming) - ulush(q, oldin) };
}

/** What goes back of a line now. */
export function qatorQaytishi(q: Qator, matn: string): MiqdorHisobi {
  const oqilgan = maydonniOqi(matn, birlikKasri(q.birlik));
  if (!oqilgan.ok) return { xato: oqilgan.xato, tiyin: null };
  const ming = mingdanBir(oqilgan.qiymat ?? 0);
  const mumkin = Math.max(0, yaxlitMing(q.qabulMiqdor) - yaxlitMing(q.qaytarilganMiqdor));
  if (ming > mumkin) {
    const miqdor = `${mingMatn(mumkin)} ${birlikNomi(q.birlik)}`;
    return { xato: `Xariddan ko'p qaytarib bo'lmaydi (mumkin: ${miqdor})`, tiyin: null };
  }
  if (ming === 0) return { xato: null, tiyin: null };
  const jami = yaxlitMing(q.miqdor);
  const oldin = Math.min(jami, yaxlitMing(q.qaytarilganMiqdor));
  const hozir = Math.min(ming, q.qaytarilganSummaTiyin == null ? jami : jami - oldin);
  const qisqargan = { ...q, qaytarilganMiqdor: mingdanBirdanMiqdor(oldin) };
  return { xato: null, tiyin: qaytarishOldindanSumma(qisqargan, hozir, q.summaTiyin) };
}
