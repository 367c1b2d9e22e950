import { mingMatn } from "./ombor";

/** What a sale line draws on, and which batch its birds come from. */

/** A sellable source of the sale reference data. */
export interface SavdoManbasi {
  id: string;
  turi: "TUXUM" | "TIRIK" | "GOSHT" | "JOJA" | "MAHSULOT";
  nom: string;
  /** The meat part; "GOSHT" is the whole carcass. */
  qism?: string | null;
  /** Still free to sell, in thousandths of its unit; null when the server doesn't say. */
  boshMing: number | null;
  /** What stands after the free quantity, such as its unit. */
  izoh: string;
  birlik?: string | null;
  /** Meat that is sold without having been taken into stock. */
  kirimsiz?: boolean;
  /** Where live birds come from: a broiler batch or a flock. */
  broilerBatchId?: string | null;
  flockId?: string | null;
  jins?: string | null;
  productId?: string | null;
  lotId?: string | null;
  incubationBatchId?: string | null;
}

/** A line of a sale sheet; numbers are texts as typed. */
export interface SavdoQatori {
  /** Unique within the sheet. */
  kalit: string;
  turi: SavdoManbasi["turi"];
  qism?: string | null;
  manbaId: string | null;
  /** Heads of live birds, kilograms of meat. */
  miqdor: string;
  /** Live weight in kilograms. */
  vazn: string;
  narxBirligi: "KG" | "BOSH";
  narx: string;
  chegirmaFoiz: string;
  productId?: string;
  soyilganBosh?: string;
  /** A batch id, one of the two marks below, or none; absent until a choice was made. */
  soyishPartiya?: string | null;
  /** Came out of a sent sale: where it is from is known or the user's choice, and never filled in. */
  hujjatdan?: true;
}

/** The user chose no batch: the heads are taken off none. */
export const PARTIYASIZ = "__partiyasiz__";
/** The user still has to choose. */
export const PARTIYA_TANLANMAGAN = "__partiya_tanlanmagan__";

type Manbalar = readonly SavdoManbasi[];
/** A unit of the farm, as today's data lists it. */
type Birlik = { id: string; turi: string };
type SoyishTanlovi = Pick<SavdoQatori, "soyishPartiya">;

/** Id of the source of a broiler batch's live birds, whether or not it has any left. */
export const tirikManbaId = (batchId: string): string => `TIRIK:${batchId}`;

export const kirimsizmi = (manba: Pick<SavdoManbasi, "kirimsiz"> | null | undefined): boolean =>
  manba?.kirimsiz === true;

export const manbaSotiladimi = (manba: SavdoManbasi): boolean =>
  manba.turi === "MAHSULOT" || kirimsizmi(manba) || (manba.boshMing ?? 0) > 0;

export const manbalarniTartibla = (manbalar: Manbalar): SavdoManbasi[] => [
  ...manbalar.filter(kirimsizmi),
  ...manbalar.filter((m) => !kirimsizmi(m)),
];

export function goshtStandartManba(qism: string | null | undefined, manbalar: Manbalar): string | null {
  const kerak = qism ?? "GOSHT";
  return manbalar.find((m) => m.turi === "GOSHT" && kirimsizmi(m) && m.qism === kerak)?.id ?? null;
}

export function soyishPartiyasi({ soyishPartiya }: SoyishTanlovi): string | null {
  return soyishPartiya && soyishPartiya !== PARTIYASIZ && soyishPartiya !== PARTIYA_TANLANMAGAN
    ? soyishPartiya
    : null;
}

/** What the batch picker marks. */
export const partiyaTanlovQiymati = ({ soyishPartiya }: SoyishTanlovi): string | null =>
  soyishPartiya === PARTIYA_TANLANMAGAN ? null : (soyishPartiya ?? PARTIYASIZ);

export const partiyaTanlagichKorinadimi = (
  { soyishPartiya }: SoyishTanlovi,
  tanlasaBoladi: boolean,
  variantSoni: number,
): boolean => soyishPartiya === PARTIYA_TANLANMAGAN || (tanlasaBoladi && variantSoni > 1);

export interface SoyishPartiyaVarianti {
  id: string;
  matn: string;
  izoh: string | null;
}

/** `sotuvdagi`: the batch of a sent line, which stays a choice when its birds are gone. */
export function partiyaVariantlari(manbalar: Manbalar, sotuvdagi?: string | null): SoyishPartiyaVarianti[] {
  const variantlar = new Map<string, SoyishPartiyaVarianti>([
    [PARTIYASIZ, { id: PARTIYASIZ, matn: "Partiyasiz", izoh: "tirik bosh ayrilmaydi" }],
  ]);
  for (const { turi, broilerBatchId: id, nom: matn, boshMing } of manbalar) {
    if (turi !== "TIRIK" || !id || variantlar.has(id)) continue;
    variantlar.set(id, { id, matn, izoh: boshMing == null ? null : `tirik ${mingMatn(boshMing)} bosh` });
  }
  if (sotuvdagi && !variantlar.has(sotuvdagi)) {
    variantlar.set(sotuvdagi, { id: sotuvdagi, matn: "Sotuvdagi partiya", izoh: null });
  }
  return [...variantlar.values()];
}

/** The unit that a sale sheet works for: its own batch, else the selected unit, else the first. */
export function savdoPartiyaBirligi<B extends Birlik>(
  birliklar: readonly B[],
  varaqPartiyasi: string | null,
  tanlanganId: string | null,
): B | null {
  const top = (id: string | null) => (id == null ? undefined : birliklar.find((b) => b.id === id));
  return top(varaqPartiyasi) ?? top(tanlanganId) ?? birliklar[0] ?? null;
}

/** A broiler batch that still has live birds to sell. */
export function joriyPartiyaId(birlik: Birlik | null, manbalar: Manbalar): string | null {
  if (birlik?.turi !== "BROYLER") return null;
  return manbalar.some((m) => m.turi === "TIRIK" && m.broilerBatchId === birlik.id) ? birlik.id : null;
}

/** Null also when the unit has several: the two sexes of a flock are sold apart. */
export function joriyTirikManba(birlik: Birlik | null, manbalar: Manbalar): string | null {
  if (!birlik) return null;
  const oziniki = manbalar.filter(
    (m) => m.turi === "TIRIK" && (m.broilerBatchId === birlik.id || m.flockId === birlik.id),
  );
  return oziniki.length === 1 ? oziniki[0]!.id : null;
}

type ToldiriladiganQator = Pick<SavdoQatori, "turi" | "qism" | "manbaId" | "soyishPartiya" | "hujjatdan">;

/** Fills in what the selected unit answers; a line with nothing to fill in comes back as it is. */
export function joriyBilanToldir<Q extends ToldiriladiganQator>(
  qator: Q,
  manbalar: Manbalar,
  birlik: Birlik | null,
): Q {
  if (qator.hujjatdan) return qator;
  if (qator.turi === "TIRIK") {
    const manbaId = qator.manbaId ?? joriyTirikManba(birlik, manbalar);
    return manbaId === qator.manbaId ? qator : { ...qator, manbaId };
  }
  if (qator.turi !== "GOSHT") return qator;
  const manbaId = qator.manbaId ?? goshtStandartManba(qator.qism, manbalar);
  // only absent means never chosen: null is a choice
  const soyishPartiya =
    qator.soyishPartiya === undefined ? joriyPartiyaId(birlik, manbalar) : qator.soyishPartiya;
  return manbaId === qator.manbaId && soyishPartiya === qator.soyishPartiya
    ? qator
    : { ...qator, manbaId, soyishPartiya };
}

/** The same meat without a stock receipt, for when the stock doesn't cover the line; null when there is none. */
export function kirimsizgaOtkaz<Q extends Pick<SavdoQatori, "turi" | "manbaId">>(
  qator: Q,
  manbalar: Manbalar,
): Q | null {
  const manba = manbalar.find((m) => m.id === qator.manbaId);
  if (qator.turi !== "GOSHT" || manba?.turi !== "GOSHT" || kirimsizmi(manba) || !manba.qism) return null;
  const manbaId = goshtStandartManba(manba.qism, manbalar);
  return manbaId == null ? null : { ...qator, manbaId };
}
