/*
 * Computes what a chick purchase and its transport cost, what stays owed, and what is sent with
 * the arrival. Each of the two goes through the same three steps: typed so'm become figures in
 * tiyin with a possible error, a readiness check judges the figures, and a builder makes the body
 * from them. The builders don't repeat the checks, so readiness has to be asked first. A missing
 * entry gives null figures without an error.
 */
import { SUMMA_KATTA } from "@/domain/core/butun";
import { tolovTekshir } from "@/domain/core/davr";
import { qatorSummasi, somdanTiyin } from "@/domain/core/pul";
import { kiritilganmi } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";

/** The chicks' purchase as it is typed in with their arrival. */
export interface JojaXaridiRaqamlari {
  /** Of one chick. */
  narxTiyin: number | null;
  jamiTiyin: number | null;
  tolanganTiyin: number;
  /** Null while there is no total, or the payment is refused. */
  qarzTiyin: number | null;
  /**
   * Null also while something is still to be typed, so it doesn't by itself mean that the purchase
   * can be sent.
   */
  xato: string | null;
}

/** What the driver who brought the chicks gets. */
export interface TashishRaqamlari {
  /** Null: no transport. */
  summaTiyin: number | null;
  tolanganTiyin: number;
  qarzTiyin: number | null;
  xato: string | null;
}

/** The chicks' purchase, as it is sent with their arrival. */
export interface JojaXaridiTanasi {
  jojaNarxTiyin: number | null;
  tolanganTiyin: number;
  kassaId: string | null;
  muddat: SanaKalit | null;
}

/** Their transport, as it is sent along. */
export interface TashishTanasi {
  tashishTiyin: number;
  tashuvchi: string;
  tashishTolanganTiyin: number;
  tashishKassaId?: string;
  tashishMuddat?: SanaKalit;
}

/** Heads × price; null when either can't be counted with exactly. */
export function jojaJami(bosh: number, narxTiyin: number): number | null {
  try {
    // The multiplication throws when it can't give an exact sum, and the caller turns the
    // resulting null into a message.
    return qatorSummasi(String(bosh), narxTiyin);
  } catch {
    return null;
  }
}

/**
 * A payment typed by someone who may not pay counts as 0 and raises no error, so the whole sum
 * becomes debt.
 */
const tolangani = (som: number | null, mumkin: boolean) =>
  mumkin && kiritilganmi(som) ? somdanTiyin(som) : 0;

export function jojaXaridiHisobi(
  narxSom: number | null,
  bosh: number | null,
  tolanganSom: number | null,
  tolashMumkin: boolean,
  bepulMumkin = false,
): JojaXaridiRaqamlari {
  const narxTiyin = kiritilganmi(narxSom) ? somdanTiyin(narxSom) : null;
  const tolanganTiyin = tolangani(tolanganSom, tolashMumkin);
  const jamisiz = (xato: string | null) => ({
    narxTiyin,
    tolanganTiyin,
    jamiTiyin: null,
    qarzTiyin: null,
    xato,
  });
  if (narxTiyin == null) return jamisiz(null);
  // Zero passes only where free chicks are allowed, and the message changes with that permission.
  if (narxTiyin < 0 || (narxTiyin === 0 && !bepulMumkin))
    return jamisiz(bepulMumkin ? "Jo'ja narxi manfiy bo'lmasin" : "Jo'ja narxi 0 dan katta bo'lsin");
  // Heads not yet typed leave the form incomplete, not wrong, so there is no message.
  if (!kiritilganmi(bosh) || bosh <= 0) return jamisiz(null);
  const jamiTiyin = jojaJami(bosh, narxTiyin);
  if (jamiTiyin == null) return jamisiz("Jo'ja narxi juda katta");
  // Paying too much returns an error and a null debt beside the valid total: 101 paid on 100 is
  // refused with 1 tiyin over.
  const tolov = tolovTekshir(jamiTiyin, tolanganTiyin);
  return { narxTiyin, jamiTiyin, tolanganTiyin, qarzTiyin: tolov.qarzTiyin, xato: tolov.xato };
}

/** The due day may stay open. */
export function jojaXaridiTayyormi(
  { xato, jamiTiyin, qarzTiyin, tolanganTiyin }: JojaXaridiRaqamlari,
  kassaId: string | null,
): boolean {
  // A debt of 0 is a valid result, so it is compared with null and not tested for truth.
  return xato == null && jamiTiyin != null && qarzTiyin != null && (tolanganTiyin === 0 || kassaId != null);
}

export function jojaXaridiTanasi(
  { narxTiyin, tolanganTiyin, qarzTiyin }: JojaXaridiRaqamlari,
  kassaId: string | null,
  muddat: SanaKalit | null,
): JojaXaridiTanasi {
  // An account goes along only with money and a day only with a debt, so choices left in the form
  // from earlier input aren't sent.
  return {
    jojaNarxTiyin: narxTiyin,
    tolanganTiyin,
    kassaId: tolanganTiyin > 0 ? kassaId : null,
    muddat: (qarzTiyin ?? 0) > 0 ? muddat : null,
  };
}

export function tashishHisobi(
  summaSom: number | null,
  tolanganSom: number | null,
  tolashMumkin: boolean,
): TashishRaqamlari {
  // A plain truth test, so 0 and an empty field both mean no transport.
  const summaTiyin = summaSom ? somdanTiyin(summaSom) : null;
  const tolanganTiyin = tolangani(tolanganSom, tolashMumkin);
  const qarzsiz = (xato: string | null) => ({ summaTiyin, tolanganTiyin, qarzTiyin: null, xato });
  if (summaTiyin == null) return qarzsiz(null);
  if (summaTiyin < 0) return qarzsiz("Tashish summasi 0 dan katta bo'lsin");
  // Comes before the payment check, so that the debt isn't worked out from a sum that is no longer
  // exact.
  if (!Number.isSafeInteger(summaTiyin)) return qarzsiz(SUMMA_KATTA);
  const tolov = tolovTekshir(summaTiyin, tolanganTiyin);
  return { summaTiyin, tolanganTiyin, qarzTiyin: tolov.qarzTiyin, xato: tolov.xato };
}

export function tashishTayyormi(
  { summaTiyin, tolanganTiyin, qarzTiyin, xato }: TashishRaqamlari,
  tashuvchi: string,
  kassaId: string | null,
  muddat: SanaKalit | null,
): boolean {
  if (summaTiyin == null) return true;
  // Stricter than for the chicks: the driver must be named, and a remaining debt needs a due day.
  return (
    xato == null &&
    qarzTiyin != null &&
    tashuvchi.trim() !== "" &&
    (tolanganTiyin === 0 || kassaId != null) &&
    (qarzTiyin === 0 || muddat != null)
  );
}

export function tashishTanasi(
  { summaTiyin, tolanganTiyin, qarzTiyin }: TashishRaqamlari,
  tashuvchi: string,
  kassaId: string | null,
  muddat: SanaKalit | null,
): Partial<TashishTanasi> {
  if (summaTiyin == null) return {};
  const tana: TashishTanasi = {
    tashishTiyin: summaTiyin,
    tashuvchi: tashuvchi.trim(),
    tashishTolanganTiyin: tolanganTiyin,
  };
  // Optional keys are left out altogether here, where the chicks' body carries nulls.
  if (tolanganTiyin > 0 && kassaId != null) tana.tashishKassaId = kassaId;
  if ((qarzTiyin ?? 0) > 0 && muddat != null) tana.tashishMuddat = muddat;
  return tana;
}
