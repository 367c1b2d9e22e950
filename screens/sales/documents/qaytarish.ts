import type { SavdoHujjati, SavdoHujjatQatori } from "@/data/sales/javoblar";
import { mingdanBir } from "@/domain/core/miqdor";
import { kiritishXomi, yaxlit } from "@/domain/core/son";
import type { XaridPullari } from "@/domain/core/turlar";
import { qaytarishOldindanSumma } from "@/domain/trade/qaytarishSummasi";
import { savdoQaytarishXatosi } from "@/domain/trade/savdo";
import { kasrOl } from "@/domain/trade/savdoBirligi";
import type { SavdoTuri } from "@/domain/trade/savdoQatori";
import { type QaytarishTaqsimoti, qaytarishTaqsimoti } from "@/domain/trade/xarid";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

/** A customer brings back part of a sold line. */

export type QaytarishUsuli = "QARZDAN" | "PUL";

export const YAROQLI = "YAROQLI";
export const BUZILGAN = "BUZILGAN";

export type QaytariladiganQator = SavdoHujjatQatori & { turi: SavdoTuri };

/** What the typed quantity is worth; neither a sum nor an error while nothing is typed. */
export function qaytarishQiymati(
  q: QaytariladiganQator,
  yozilgan: string,
): { qiymatTiyin: number | null; xato: string | null } {
  const oqilgan = maydonniOqi(yozilgan, kasrOl(q.turi, q.narxBirligi));
  if (!oqilgan.ok) return { qiymatTiyin: null, xato: oqilgan.xato };
  if (oqilgan.qiymat == null) return { qiymatTiyin: null, xato: null };
  const ming = mingdanBir(oqilgan.qiymat);
  // What several returns add up to may carry a float's tail
  const miqdor = yaxlit(q.miqdor, 3);
  const qaytarilganMiqdor = yaxlit(q.qaytarilganMiqdor, 3);
  const xato = savdoQaytarishXatosi(ming, mingdanBir(miqdor), mingdanBir(qaytarilganMiqdor));
  if (xato != null) return { qiymatTiyin: null, xato };
  const aniq = { ...q, miqdor, qaytarilganMiqdor };
  return { qiymatTiyin: qaytarishOldindanSumma(aniq, ming, q.summaTiyin - q.chegirmaTiyin), xato: null };
}

/**
 * The money that a return of this sale is settled against. It starts from the debt that is open now: later
 * payments and refunds don't stand in the document's own sums.
 */
const savdoQaytarishPullari = (x: Pick<SavdoHujjati, "tolanganTiyin" | "qarzTiyin">): XaridPullari => ({
  qabulTiyin: x.tolanganTiyin + x.qarzTiyin,
  qaytarilganTiyin: 0,
  tolanganTiyin: x.tolanganTiyin,
  qaytganPulTiyin: 0,
});

/** The same rule settles purchases, where the money was paid and not received. */
export function savdoQaytarishTaqsimoti(
  x: Pick<SavdoHujjati, "tolanganTiyin" | "qarzTiyin">,
  usul: QaytarishUsuli,
  qiymatTiyin: number,
): QaytarishTaqsimoti {
  const t = qaytarishTaqsimoti(usul, qiymatTiyin, savdoQaytarishPullari(x));
  return { ...t, xato: t.xato?.replace(/^To'langan summadan/, "Olingan summadan") ?? null };
}

export interface QaytarishTanasi {
  lineId: string;
  miqdor: string;
  holati: string;
  omborId: string | null;
  usul: QaytarishUsuli;
  kassaId: string | null;
  sabab: string;
}

/** Spoiled goods go to the quality control, and a lowered debt moves no money, whatever was chosen before. */
export const qaytarishTanasi = (t: QaytarishTanasi): QaytarishTanasi => ({
  ...t,
  miqdor: kiritishXomi(t.miqdor).replace(",", "."),
  omborId: t.holati === YAROQLI ? t.omborId : null,
  kassaId: t.usul === "PUL" ? t.kassaId : null,
  sabab: t.sabab.trim(),
});
