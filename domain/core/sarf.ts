import { kalitBoyicha } from "./jadval";
import { kodTaqqosla } from "./matn";
import { mingdanBir, mingdanBirdanMiqdor, yaxlitMiqdorMatn } from "./miqdor";
import { yemdanKeyin } from "./partiya";
import { yoshHafta, yoshKun } from "./sana";
import { kiritilganmi, sigimXatosi, yaxlit } from "./son";
import type { SanaKalit } from "./turlar";

export const SARF_NOL_XATOSI = "0 dan katta son kiriting";
/** The hint under the input: an empty field says that nothing was given. */
export const SARF_NOL_IZOHI = "Bugun berilmagan bo'lsa — hech narsa yozmang, «kiritilmagan» bo'lib qoladi";

/** One giving of feed or water, or a later change of it. */
export interface SarfYozuvi {
  sana: SanaKalit;
  /** A correction carries the signed change that it makes. */
  miqdor: string | number;
  tuzatish?: boolean;
  bekor?: boolean;
  /** Orders the entries of one day. */
  lahza: number;
}

export interface KunlikJami {
  /** Null when nothing was entered that day. */
  jami: number | null;
  /** Entries that count as separate givings. */
  soni: number;
}

/** Where the age of a unit comes from: a batch counts days, a flock weeks. */
export type YoshManbasi =
  | { birlik: "kun"; boshlangan: SanaKalit; boshlangichYosh: number }
  | { birlik: "hafta"; chiqqan: SanaKalit | null };

/** A shortage of feed; it warns and never keeps a record from being saved. */
export type ZaxiraOgohi =
  | { tur: "ZAXIRA_NOMALUM"; qoldiqKg: null; sarfKg: number; keyinKg: null }
  | {
      tur: "ZAXIRA_MANFIY";
      qoldiqKg: number;
      sarfKg: number;
      keyinKg: number;
      /** The house whose own stock is short. */
      xona?: string;
    };

export function sarfKiritishXatosi(miqdor: number | null): string | null {
  if (miqdor == null) return null;
  return kiritilganmi(miqdor) && miqdor > 0 ? sigimXatosi(miqdor) : SARF_NOL_XATOSI;
}

export function oldindanYemTuri<Id extends string | number>(
  turlar: readonly { id: Id }[],
  oxirgiId: Id | null | undefined,
): Id | null {
  if (turlar.length === 1) return turlar[0]!.id;
  return turlar.find((t) => t.id === oxirgiId)?.id ?? null;
}

/** A correction that undoes the only giving leaves a day on which nothing was entered, not a zero. */
export function kunlikJami(
  yozuvlar: readonly Pick<SarfYozuvi, "miqdor" | "tuzatish" | "bekor">[],
): KunlikJami {
  let ming = 0;
  let berishlar = 0;
  let soni = 0;
  for (const { miqdor, tuzatish, bekor } of yozuvlar) {
    const m = mingdanBir(miqdor);
    ming += m;
    if (tuzatish || bekor) continue;
    berishlar++;
    if (m !== 0) soni++;
  }
  return berishlar > 0 || ming !== 0 ? { jami: mingdanBirdanMiqdor(ming), soni } : { jami: null, soni: 0 };
}

export function kunlikJamiMatn(
  { jami, soni }: KunlikJami,
  birlik: string,
  matn: (x: number) => string,
): string {
  if (jami == null) return "kiritilmagan";
  return `${matn(jami)} ${birlik}${soni > 0 ? ` · ${soni} marta` : ""}`;
}

export function sarfYoshi(manba: YoshManbasi, sana: SanaKalit): number | null {
  return manba.birlik === "kun"
    ? yoshKun(manba.boshlangan, sana, manba.boshlangichYosh)
    : yoshHafta(manba.chiqqan, sana);
}

export function yoshMatni(yosh: number | null | undefined, birlik: string): string | null {
  return kiritilganmi(yosh) ? `${yosh}-${birlik}` : null;
}

/** The entries day by day, the latest day and the latest entry first. */
export function sarfKunlari<Y extends SarfYozuvi>(
  yozuvlar: readonly Y[],
  manba: YoshManbasi,
): ({ sana: SanaKalit; yosh: number | null; yozuvlar: Y[] } & KunlikJami)[] {
  return Array.from(kalitBoyicha(yozuvlar, (y) => y.sana))
    .sort(([a], [b]) => kodTaqqosla(b, a))
    .map(([sana, kun]) => ({
      sana,
      yosh: sarfYoshi(manba, sana),
      ...kunlikJami(kun),
      yozuvlar: kun.sort((a, b) => b.lahza - a.lahza),
    }));
}

export function sarfTarixi<Y extends SarfYozuvi>(
  yozuvlar: readonly Y[],
  boshlangan: SanaKalit,
  boshlangichYosh: number,
): ({ sana: SanaKalit; partiyaKuni: number | null; yozuvlar: Y[] } & KunlikJami)[] {
  const kunlar = sarfKunlari(yozuvlar, { birlik: "kun", boshlangan, boshlangichYosh });
  return kunlar.map(({ yosh, ...kun }) => ({ ...kun, partiyaKuni: yosh }));
}

export function sarfJoriyMing(birinchi: string | number, qolganlar: readonly (string | number)[]): number {
  return qolganlar.reduce<number>((jami, miqdor) => jami + mingdanBir(miqdor), mingdanBir(birinchi));
}

/** The day's total once the amount being typed is added; null while that can't be told. */
export function jamidanKeyin(
  jami: number | null | undefined,
  qoshiladi: number | null | undefined,
): number | null {
  if (!kiritilganmi(qoshiladi)) return null;
  try {
    return mingdanBirdanMiqdor(sarfJoriyMing(jami ?? 0, [qoshiladi]));
  } catch {
    // a fourth decimal while the user is still typing
    return null;
  }
}

export function zaxiraOgohlantirishi(
  qoldiqKg: number | null,
  sarfKg: number,
  xona: string | null = null,
): ZaxiraOgohi | null {
  const keyinKg = yemdanKeyin(qoldiqKg, sarfKg);
  if (qoldiqKg == null || keyinKg == null) {
    return { tur: "ZAXIRA_NOMALUM", qoldiqKg: null, sarfKg, keyinKg: null };
  }
  if (keyinKg >= 0) return null;
  return { tur: "ZAXIRA_MANFIY", qoldiqKg, sarfKg, keyinKg, ...(xona != null && { xona }) };
}

/** The same for a feed on offer: its stock is a sum of the server's, which may trail decimals. */
export const yemTuriOgohi = ({ qoldiqKg }: { qoldiqKg: number | null }, sarfKg: number): ZaxiraOgohi | null =>
  zaxiraOgohlantirishi(kiritilganmi(qoldiqKg) ? yaxlit(qoldiqKg, 3) : null, sarfKg);

export function zaxiraOgohMatni(ogoh: ZaxiraOgohi): string {
  if (ogoh.tur === "ZAXIRA_NOMALUM") {
    return "Yem qoldig'i noma'lum — saqlash mumkin, lekin ombor harakatlarini tekshiring.";
  }
  const [bor, sarf, keyin] = [ogoh.qoldiqKg, ogoh.sarfKg, ogoh.keyinKg].map((kg) => yaxlitMiqdorMatn(kg));
  return `Omborda yetarli yem yo'q: ${bor} kg bor, ${sarf} kg yozilyapti → ${keyin} kg. Kirim kechikkan bo'lsa saqlashingiz mumkin.`;
}

export function zaxiraSaqlanganMatni(ogoh: ZaxiraOgohi): string {
  if (ogoh.tur === "ZAXIRA_NOMALUM") {
    return "Saqlandi. Yem qoldig'i noma'lum — ombor harakatlarini tekshiring.";
  }
  const keyin = yaxlitMiqdorMatn(ogoh.keyinKg);
  return ogoh.xona
    ? `Saqlandi. Xonada yem yetmadi: ${keyin} kg (${ogoh.xona}). Umumiy ombordan «Xonaga yem» bilan bering.`
    : `Saqlandi, lekin yem zaxirasi minusda: ${keyin} kg. Yem kirimini yozing.`;
}
