import { JOJA_NARXI_KIRITILMAGAN_BELGI } from "@/domain/core/tannarx";
import { type MuhrFarqi, type TannarxKuni, UMUMIY_KECH_SABABI, XARID_QOIDA_SABABI } from "./partiyaPuli";

// A batch's money as the server works it out, and what is shown where one of its figures is missing.
// Null is "can't be worked out", never 0. Per-head costs are fractions of a tiyin.

export interface PartiyaPuli {
  kun: number;
  keldiBosh: number;
  foyda: {
    /** Negative for a loss. */
    sotuvdanTiyin: number | null;
    sofSavdoTiyin: number;
    jamiXarajatTiyin: number | null;
    yoqotishTiyin: number;
    /** The batch isn't closed yet. */
    dastlabki: boolean;
  };
  /** Heads; `chiqdi` is `soyildi` and `sotildi` together. */
  jojalar: {
    tirik: number;
    chiqdi: number;
    soyildi: number;
    sotildi: number;
    nobud: number;
    kochdi: number;
  };
  /** Cost of one live bird today and on the last days, oldest first. */
  tannarx: { boshTiyin: number | null; taxminiy: boolean; sparkline: (number | null)[] };
  yem: { kg: number; boshKg: number | null; tiyin: number | null };
  xarajat: { toifalar: PulToifasi[]; jamiTiyin: number | null };
  sotildi: { tiyin: number; bosh: number; kg: number };
  /** The birds left, valued at cost. */
  qolgan: { bosh: number; qiymatTiyin: number | null };
  qarz: {
    olinadiganTiyin: number;
    beriladiganTiyin: number;
    mijozSoni: number;
    taminotchiSoni: number;
    kontragentSoni: number;
  };
  /** The result if the birds left are sold. */
  oxirida: {
    boldiTiyin: number | null;
    kutilmoqdaTiyin: number | null;
    jamiTiyin: number | null;
    /** Null before the first live sale. */
    narxKgTiyin: number | null;
    ortachaVaznKg: number;
  };
  kunlar: TannarxKuni[];
  jojaNarxKiritilmagan?: boolean;
  /** A closed batch whose figures have changed since. */
  muhrFarq?: MuhrFarqi | null;
  /** Why the batch's share of farm-wide expenses, or of purchases, can't be worked out. */
  umumiyXato?: string | null;
  xaridXato?: string | null;
}

export interface PulToifasi {
  kalit: string;
  nom: string;
  tiyin: number;
}

const QISMLAR = [
  "foyda",
  "jojalar",
  "tannarx",
  "yem",
  "xarajat",
  "sotildi",
  "qolgan",
  "qarz",
  "oxirida",
] as const satisfies (keyof PartiyaPuli)[];

const obyektmi = (x: unknown): x is Record<string, unknown> => typeof x === "object" && x != null;

/** Whether an answer has the shape that the money cards draw; older servers send another one. */
export function pulV2mi(pul: unknown): pul is PartiyaPuli {
  return (
    obyektmi(pul) &&
    typeof pul.kun === "number" &&
    QISMLAR.every((qism) => obyektmi(pul[qism])) &&
    Array.isArray(pul.kunlar)
  );
}

/** Stands in place of a cost that the missing chick price hides. */
export const JOJA_NARXI_YOQ_BELGI = JOJA_NARXI_KIRITILMAGAN_BELGI;

export function jojaNarxsizmi(yozuv: { jojaNarxKiritilmagan?: boolean } | null | undefined): boolean {
  return yozuv?.jojaNarxKiritilmagan === true;
}

export function pulTannarxChipi(tannarx: PartiyaPuli["tannarx"]): "taxminiy" | null {
  return tannarx.boshTiyin != null && tannarx.taxminiy ? "taxminiy" : null;
}

/** The cost record of a batch's report. */
export interface HisobotTannarxi {
  jojaTiyin: number | null;
  yemTiyin: number | null;
  xizmatTiyin: number | null;
  umumiyUlushTiyin: number | null;
  /** Servers from before purchases belonged to the cost send none. */
  xaridTiyin?: number | null;
  jojaNarxKiritilmagan?: boolean;
  xaridXato?: string | null;
}

export function jojaKirimiTiyin(t: HisobotTannarxi): number | null {
  return jojaNarxsizmi(t) ? null : t.jojaTiyin;
}

export function tannarxQismlari(
  t: HisobotTannarxi,
): Record<"joja" | "yem" | "xizmat" | "xarid" | "umumiy", number | null> {
  return {
    joja: jojaKirimiTiyin(t),
    yem: t.yemTiyin,
    xizmat: t.xizmatTiyin,
    xarid: t.xaridTiyin === undefined ? 0 : t.xaridTiyin,
    umumiy: t.umumiyUlushTiyin,
  };
}

export function xaridYoqSababi(t: Pick<HisobotTannarxi, "xaridXato">): string {
  return t.xaridXato ?? "Noma'lum — xarid qaytarishi xato";
}

/** Why a batch's total cost has no figure. */
export function tannarxYoqSababi(t: HisobotTannarxi): string {
  // biome-ignore lint/plugin: left out by servers that don't count purchases, which is no fault
  if (t.xaridTiyin === null) return xaridYoqSababi(t);
  return jojaNarxsizmi(t) ? JOJA_NARXI_YOQ_BELGI : "Noma'lum — yem narxi yo'q";
}

export function muhrFarqSabablari(muhr: { umumiyFarq: boolean; xaridFarq: boolean }): string[] {
  return [...(muhr.umumiyFarq ? [UMUMIY_KECH_SABABI] : []), ...(muhr.xaridFarq ? [XARID_QOIDA_SABABI] : [])];
}

export function jonliFoydaKorinishi(foydaTiyin: number | null, jojaNarxsiz: boolean): number | null {
  return jojaNarxsiz ? null : foydaTiyin;
}
