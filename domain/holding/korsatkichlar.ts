/*
 * Works out percentages, the feed ratio, the mortality base, and cost and profit over several
 * farms or batches. The calculations refuse repeated ids first, then add up the usable rows in one
 * pass, and the ratios are divided only from the finished sums. For cost and profit, TannarxHisobi
 * picks the final or the provisional half for a batch and Yarim holds the sums of that half. Rows
 * that can't be used are named in the result or turn a sum to null.
 */
import { fcr } from "@/domain/core/partiya";
import { birlikTannarx } from "@/domain/core/pul";
import { foiz, jamla, kiritilganmi } from "@/domain/core/son";
import { partiyaNatijasi } from "@/domain/core/tannarx";
import { type HoldingJami, holdingJamla, type XojalikQiymati, xavfsizmi } from "./jamlanma";

// Key figures of several farms come of their summed numerators and denominators, never of an average of ratios.

type Son = number | null;

export function takrorlanmasin(idlar: readonly string[], nom: string): void {
  const korilgan = new Set<string>();
  for (const id of idlar) {
    if (korilgan.has(id)) throw new Error(`${nom}: takrorlandi (${id})`);
    korilgan.add(id);
  }
}

/**
 * Returns nothing and throws on a fraction, NaN or an integer past the safe range, so call it as a
 * statement and not as a condition.
 */
export function tiyinmi(x: number, nom: string): void {
  if (!Number.isSafeInteger(x)) throw new Error(`${nom}: tiyin butun son emas (${x})`);
}

export interface HoldingFoizi {
  foiz: Son;
  surat: number;
  maxraj: number;
  /**
   * Says which farms the percentage rests on. foiz can be a number while qamrov.toliq is null, so
   * read the two together.
   */
  qamrov: HoldingJami;
}

export function holdingFoiz(qatorlar: readonly { farmId: string; surat: Son; maxraj: Son }[]): HoldingFoizi {
  takrorlanmasin(
    qatorlar.map((q) => q.farmId),
    "holdingFoiz",
  );
  let [suratJami, maxrajJami] = [0, 0];
  // The mapping also fills the two sums, so a farm adds to both of them or to neither.
  const holatlar = qatorlar.map(({ farmId, surat, maxraj }): XojalikQiymati => {
    if (!kiritilganmi(surat) || !kiritilganmi(maxraj)) return { farmId, holat: "kiritilmagan" };
    // Nothing to divide by: 0 over 0 means that the figure doesn't apply to this farm, while 5
    // over 0 contradicts itself and is reported as missing.
    if (maxraj <= 0) return { farmId, holat: surat === 0 ? "taalluqsiz" : "kiritilmagan" };
    suratJami += surat;
    xavfsizmi(suratJami, "holdingFoiz");
    maxrajJami += maxraj;
    xavfsizmi(maxrajJami, "holdingFoiz");
    // The coverage adds up numerators, not percentages.
    return { farmId, holat: "bor", qiymat: surat };
  });
  return {
    foiz: maxrajJami > 0 ? foiz(suratJami, maxrajJami) : null,
    surat: suratJami,
    maxraj: maxrajJami,
    qamrov: holdingJamla(holatlar),
  };
}

/** Eggs for every hundred hen-days. */
export const holdingTuxumdorlik = (
  qatorlar: readonly { farmId: string; yigilganJami: Son; tovuqKun: Son }[],
): HoldingFoizi =>
  holdingFoiz(
    qatorlar.map(({ farmId, yigilganJami, tovuqKun }) => ({
      farmId,
      surat: yigilganJami,
      maxraj: tovuqKun,
    })),
  );

export interface HoldingFcr {
  fcr: Son;
  yemKg: number;
  tirikKg: number;
  partiyalar: number;
  /** Batches whose figures aren't final. */
  dastlabkiSoni: number;
  /**
   * Ids of final batches without a known feed amount or a positive live weight.
   */
  hisoblanmadi: string[];
}

export function holdingFcr(
  partiyalar: readonly { partiyaId: string; yakuniy: boolean; yemKg: Son; tirikVaznKg: Son }[],
): HoldingFcr {
  takrorlanmasin(
    partiyalar.map((p) => p.partiyaId),
    "holdingFcr",
  );
  const x: Omit<HoldingFcr, "fcr"> = {
    yemKg: 0,
    tirikKg: 0,
    partiyalar: 0,
    dastlabkiSoni: 0,
    hisoblanmadi: [],
  };
  for (const { partiyaId, yakuniy, yemKg, tirikVaznKg } of partiyalar) {
    // This branch has to come first: a batch that isn't final is only counted, even when its
    // figures are missing, and doesn't land in hisoblanmadi.
    if (!yakuniy) x.dastlabkiSoni++;
    else if (kiritilganmi(yemKg) && kiritilganmi(tirikVaznKg) && tirikVaznKg > 0) {
      x.yemKg += yemKg;
      x.tirikKg += tirikVaznKg;
      x.partiyalar++;
    } else x.hisoblanmadi.push(partiyaId);
  }
  // Each batch counted here has a weight above 0, so the divisor is positive too. Feed of 4000 and
  // 1000 over 2500 and 500 gives 5000 / 3000, about 1.67, where the mean of the two ratios would
  // be 1.8.
  return { fcr: x.partiyalar === 0 ? null : fcr(x.yemKg, x.tirikKg), ...x };
}

/** The heads that each farm's mortality is taken over. */
export function holdingNobudMaxraji(
  partiyalar: readonly { partiyaId: string; farmId: string; davrBoshiTirik: Son; davrIchidaKeldi: Son }[],
): { farmId: string; maxraj: Son }[] {
  takrorlanmasin(
    partiyalar.map((p) => p.partiyaId),
    "holdingNobudMaxraji",
  );
  const xojaliklar = new Map<string, Son>();
  for (const { farmId, davrBoshiTirik, davrIchidaKeldi } of partiyalar) {
    // has() tells a farm not met yet, which starts from 0, from one whose sum is already null. A
    // plain get() ?? 0 would start an unknown farm again from 0 at its next batch.
    const oldingi = xojaliklar.has(farmId) ? (xojaliklar.get(farmId) ?? null) : 0;
    const jami = jamla(oldingi, jamla(davrBoshiTirik, davrIchidaKeldi));
    if (jami != null) xavfsizmi(jami, "holdingNobudMaxraji");
    xojaliklar.set(farmId, jami);
  }
  return Array.from(xojaliklar, ([farmId, maxraj]) => ({ farmId, maxraj }));
}

export interface TannarxQismi {
  sofSavdoTiyin: number;
  /** Null while a batch's cost is missing; the profit with it. */
  tannarxTiyin: Son;
  foydaTiyin: Son;
  /** Of final batches with a known weight only. */
  tannarxKgTiyin: Son;
  partiyalar: number;
}

export interface TannarxFoyda {
  yakuniy: TannarxQismi;
  dastlabki: TannarxQismi;
  /**
   * Batches of either half without a cost. One that is final and has no weight either is in
   * kgNomalum too.
   */
  hisoblanmadi: string[];
  kgNomalum: string[];
}

export interface TannarxQatori {
  partiyaId: string;
  farmId: string;
  sofSavdoTiyin: number;
  tannarxTiyin: Son;
  yakunlangan: boolean;
  /**
   * Used only for final batches; null, 0 and less all count as unknown.
   */
  chiqarilganKg: Son;
}

const TANNARX = "holdingTannarxFoyda";

/** The sums of one half, closed batches or running ones; a null cost stays null. */
class Yarim {
  sofSavdoTiyin = 0;
  tannarxTiyin: Son = 0;
  /**
   * Kept apart from tannarxTiyin because only batches with a weight go in. With 600 for 3 kg and
   * 100 without a weight, tannarxTiyin is 700 and this is 600.
   */
  kgTannarxTiyin: Son = 0;
  kg = 0;
  partiyalar = 0;

  qosh({ sofSavdoTiyin, tannarxTiyin }: TannarxQatori, kg: Son): void {
    this.partiyalar++;
    this.sofSavdoTiyin += sofSavdoTiyin;
    xavfsizmi(this.sofSavdoTiyin, TANNARX);
    this.tannarxTiyin = jamla(this.tannarxTiyin, tannarxTiyin);
    if (this.tannarxTiyin != null) xavfsizmi(this.tannarxTiyin, TANNARX);
    // The count and the money are already added, so a batch without a weight is missing only from
    // the cost per kilogram.
    if (kg == null) return;
    this.kgTannarxTiyin = jamla(this.kgTannarxTiyin, tannarxTiyin);
    this.kg += kg;
  }

  qism(): TannarxQismi {
    const { sofSavdoTiyin, tannarxTiyin, partiyalar } = this;
    return {
      sofSavdoTiyin,
      tannarxTiyin,
      foydaTiyin: tannarxTiyin == null ? null : sofSavdoTiyin - tannarxTiyin,
      tannarxKgTiyin: birlikTannarx(this.kgTannarxTiyin, this.kg),
      partiyalar,
    };
  }
}

class TannarxHisobi {
  yakuniy = new Yarim();
  dastlabki = new Yarim();
  hisoblanmadi: string[] = [];
  kgNomalum: string[] = [];

  qosh(q: TannarxQatori): void {
    // The half follows the answer of partiyaNatijasi and not q.yakunlangan itself, so a change of
    // that rule moves batches here as well.
    const { dastlabki } = partiyaNatijasi(q.sofSavdoTiyin, q.tannarxTiyin, q.yakunlangan);
    // Null also stands for a provisional batch, which is why kgNomalum below tests dastlabki
    // again.
    const kg = !dastlabki && kiritilganmi(q.chiqarilganKg) && q.chiqarilganKg > 0 ? q.chiqarilganKg : null;
    (dastlabki ? this.dastlabki : this.yakuniy).qosh(q, kg);
    if (q.tannarxTiyin == null) this.hisoblanmadi.push(q.partiyaId);
    if (!dastlabki && kg == null) this.kgNomalum.push(q.partiyaId);
  }

  natija(): TannarxFoyda {
    const { yakuniy, dastlabki, hisoblanmadi, kgNomalum } = this;
    return { yakuniy: yakuniy.qism(), dastlabki: dastlabki.qism(), hisoblanmadi, kgNomalum };
  }
}

export function holdingTannarxFoyda(
  partiyalar: readonly TannarxQatori[],
): TannarxFoyda & { xojalikBoyicha: ({ farmId: string } & TannarxFoyda)[] } {
  takrorlanmasin(
    partiyalar.map((p) => p.partiyaId),
    TANNARX,
  );
  const jami = new TannarxHisobi();
  const xojaliklar = new Map<string, TannarxHisobi>();
  for (const q of partiyalar) {
    tiyinmi(q.sofSavdoTiyin, `${TANNARX}.sofSavdo`);
    if (q.tannarxTiyin != null) tiyinmi(q.tannarxTiyin, `${TANNARX}.tannarx`);
    const xojalik = xojaliklar.get(q.farmId) ?? new TannarxHisobi();
    xojaliklar.set(q.farmId, xojalik);
    // The group's totals aren't built from the farms' ones, so each row has to reach both
    // accumulators.
    jami.qosh(q);
    xojalik.qosh(q);
  }
  return {
    ...jami.natija(),
    xojalikBoyicha: Array.from(xojaliklar, ([farmId, x]) => ({ farmId, ...x.natija() })),
  };
}
