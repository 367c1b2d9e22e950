import { MINUS } from "@/domain/core/matn";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { kiritilganmi, kiritilganQiymat, kiritishniAjrat } from "@/domain/core/son";
import { GOSHT_MAHSULOTLARI } from "@/domain/core/soyish";
import type { KalitNom } from "@/domain/core/turlar";
import { KALK_N_MAX, type KalkHodisasi } from "./kalkJurnal";
import { foizKgHosilasi, kgE7Matn, savdoQatorlarJamisi } from "./savdo";
import { goshtStandartManba, joriyBilanToldir, type SavdoManbasi, type SavdoQatori } from "./savdoManbasi";

/** The lines of a sale sheet: what can be chosen for them, and what a percent takes off. */

export type SavdoTuri = SavdoManbasi["turi"];

/** A kind of goods that the farm added itself: a meat part, or a product of its own with its unit. */
export interface SavdoTabMalumoti {
  id: string;
  nom: string;
  qism: string | null;
  birlik: string | null;
}

/** One choice of what a line sells. */
export interface SavdoTabi {
  /** A kind, a meat part, or `mahsulotTabKaliti` of a product. */
  kalit: string;
  nom: string;
  turi: SavdoTuri;
  qism?: string;
  productId?: string;
  birlik?: string | null;
  /** Only of a kind that the farm added itself. */
  savdoTabId?: string;
}

type Manbalar = readonly SavdoManbasi[];

const boshmi = (matn: string) => matn.trim() === "";

export const qatorBoshmi = ({ miqdor, vazn }: Pick<SavdoQatori, "miqdor" | "vazn">): boolean =>
  boshmi(miqdor) && boshmi(vazn);

export function qatorManbalari(
  { turi, qism }: Pick<SavdoQatori, "turi" | "qism">,
  manbalar: Manbalar,
): SavdoManbasi[] {
  return manbalar.filter((m) => m.turi === turi && (turi !== "GOSHT" || !qism || m.qism === qism));
}

/** Meat without a stock receipt, else the only lot that still has some of the part. */
export function qismManbasi(qism: string | null | undefined, manbalar: Manbalar): string | null {
  const standart = goshtStandartManba(qism, manbalar);
  if (standart != null) return standart;
  const kerak = qism ?? "GOSHT";
  const qoldiqli = manbalar.filter((m) => m.turi === "GOSHT" && m.qism === kerak && (m.boshMing ?? 0) > 0);
  return qoldiqli.length === 1 ? qoldiqli[0]!.id : null;
}

/** The line as it counts: whatever has only one answer is filled in. */
export function amaldagiQator(
  qator: SavdoQatori,
  manbalar: Manbalar,
  birlik: { id: string; turi: string } | null,
): SavdoQatori {
  const toldirilgan = joriyBilanToldir(qator, manbalar, birlik);
  if (toldirilgan.manbaId != null || toldirilgan.hujjatdan) return toldirilgan;
  const qoldiqli = qatorManbalari(toldirilgan, manbalar).filter((m) => (m.boshMing ?? 0) > 0);
  return qoldiqli.length === 1 ? { ...toldirilgan, manbaId: qoldiqli[0]!.id } : toldirilgan;
}

export const qismNomi = (qism: string): string =>
  GOSHT_MAHSULOTLARI.find((m) => m.kalit === qism)?.nom ?? qism;

/** The field that the calculator's kilograms go to. */
export const kalkKgMaydoni = ({ turi }: Pick<SavdoQatori, "turi">): "vazn" | "miqdor" =>
  turi === "TIRIK" ? "vazn" : "miqdor";

/** Also the id of the product's source. */
export const mahsulotTabKaliti = (productId: string): string => `MAHSULOT:${productId}`;

const QISM_TABLARI = ["JIGAR", "OSHQOZON", "ARALASH", "GOSHT"] as const;
const TIRIK_NOMI = "Tirik";
const PODA_YONALISHLARI = ["TUXUMCHI", "ONA_PODA"] as const;

/** What a sale begins with that nobody has named a kind for: goods that the farm has. */
export function savdoBoshTuri(yonalishlar: readonly string[]): SavdoTuri {
  if (PODA_YONALISHLARI.some((y) => yonalishlar.includes(y))) return "TUXUM";
  if (yonalishlar.includes("BROYLER")) return "TIRIK";
  return yonalishlar.includes("INKUBATOR") ? "JOJA" : "TUXUM";
}

export function qatorTablari(
  yonalishlar: readonly string[] | null | undefined,
  turlar: readonly KalitNom<SavdoTuri>[],
  savdoTablari: readonly SavdoTabMalumoti[] = [],
): SavdoTabi[] {
  const turi = (kalit: SavdoTuri) => turlar.find((t) => t.kalit === kalit);
  const turTabi = (t: KalitNom<SavdoTuri>): SavdoTabi => ({
    kalit: t.kalit,
    nom: t.kalit === "TIRIK" ? TIRIK_NOMI : t.nom,
    turi: t.kalit,
  });
  const qoshimcha = savdoTablari.flatMap(({ id, nom, qism, birlik }): SavdoTabi[] => {
    if (!qism) {
      return [{ kalit: mahsulotTabKaliti(id), nom, turi: "MAHSULOT", productId: id, birlik, savdoTabId: id }];
    }
    return turi("GOSHT") ? [{ kalit: qism, nom, turi: "GOSHT", qism, savdoTabId: id }] : [];
  });
  if (!yonalishlar?.includes("BROYLER")) return [...turlar.map(turTabi), ...qoshimcha];

  const tablar: SavdoTabi[] = turi("GOSHT")
    ? QISM_TABLARI.map((qism) => ({ kalit: qism, nom: qismNomi(qism), turi: "GOSHT", qism }))
    : [];
  for (const [kalit, yonalishi] of [
    ["TIRIK", ["BROYLER"]],
    ["TUXUM", PODA_YONALISHLARI],
    ["JOJA", ["INKUBATOR"]],
  ] as const) {
    const t = turi(kalit);
    if (t && yonalishi.some((y) => yonalishlar.includes(y))) tablar.push(turTabi(t));
  }
  return [...tablar, ...qoshimcha];
}

export function tanlanganTab(
  tablar: readonly SavdoTabi[],
  turi: SavdoTuri,
  qism: string | null | undefined,
  manbaId: string | null = null,
): string | null {
  const uniki = tablar.filter((t) => t.turi === turi);
  if (turi === "MAHSULOT") return uniki.find((t) => t.kalit === manbaId)?.kalit ?? null;
  const tab = uniki.find((t) => t.qism === (qism ?? "GOSHT")) ?? uniki.find((t) => !t.qism);
  return tab?.kalit ?? null;
}

export interface QismPlitkasi {
  kalit: string;
  nom: string;
  qoldiqMing: number;
  faol: boolean;
}

/** Takes the free thousandths of a kilogram of each part. */
export function qismPlitkalari(qoldiqlar: ReadonlyMap<string, number>): QismPlitkasi[] {
  return GOSHT_MAHSULOTLARI.map(({ kalit, nom }) => {
    const qoldiqMing = qoldiqlar.get(kalit) ?? 0;
    return { kalit, nom, qoldiqMing, faol: qoldiqMing > 0 };
  });
}

const FOIZ_KASRI = 6;

export function foizQiymati(matn: string): number | null {
  const foiz = kiritilganQiymat(matn, FOIZ_KASRI);
  return foiz.ok ? foiz.qiymat : null;
}

export interface FoizNatijasi {
  xato: string | null;
  foiz: number | null;
  foizTiyin: number | null;
  /** The line's sum less the percent. */
  sofTiyin: number | null;
  /** What the percent takes off the weight and what is charged, in 1/10⁷ kg. */
  kg: ReturnType<typeof foizKgHosilasi>;
}

/** What the percent typed into a line does; null when there is none. */
export function qatorFoizi(
  summaTiyin: number | null,
  foizMatni: string,
  massaMing: number | null,
): FoizNatijasi | null {
  const natija = { xato: null, foiz: null, foizTiyin: null, sofTiyin: null, kg: null };
  const oqilgan = kiritilganQiymat(foizMatni, FOIZ_KASRI);
  if (!oqilgan.ok) return { ...natija, xato: oqilgan.xato };
  const foiz = oqilgan.qiymat;
  if (!foiz) return null;
  const kg = massaMing == null ? null : foizKgHosilasi(massaMing, foiz);
  if (summaTiyin == null) return { ...natija, foiz, kg };
  const { xato, qatorlar } = savdoQatorlarJamisi([{ summaTiyin, foiz }], null);
  if (xato != null) return { ...natija, xato, foiz };
  return { xato: null, foiz, foizTiyin: qatorlar[0]!.foizTiyin, sofTiyin: qatorlar[0]!.sofTiyin, kg };
}

export function foizKgMatn(natija: FoizNatijasi | null, narxTiyin: number | null): string | null {
  if (!natija || natija.xato != null || !natija.kg) return null;
  const { kg, sofTiyin } = natija;
  const massa = `${MINUS}${kgE7Matn(kg.chegirmaE7)} kg → ${kgE7Matn(kg.hisobE7)} kg`;
  if (sofTiyin == null) return massa;
  const narx = kiritilganmi(narxTiyin) && narxTiyin > 0 ? ` × ${pulMatn(narxTiyin)}` : "";
  return `${massa}${narx} = ${pulMatn(sofTiyin)}`;
}

/** The percent of a sent line, with the weight and the money that it took off. */
export function hujjatFoizMatn(
  miqdor: string | number | null,
  foiz: number | null | undefined,
  chegirmaTiyin: number,
): string {
  if (!kiritilganmi(foiz)) return "";
  const kg = miqdor == null ? null : foizKgHosilasi(Math.round(Number(miqdor) * 1000), foiz);
  const massa = kg ? ` · ${MINUS}${kgE7Matn(kg.chegirmaE7)} kg` : "";
  return `${MINUS}${yaxlitMiqdorMatn(foiz)} %${massa} (${MINUS}${pulMatn(chegirmaTiyin)})`;
}

/**
 * What the calculator's journal keeps of a deleted line. The quantity goes in only when it is a number: the
 * journal is refused as a whole for anything else, and what stands in it can't be taken out again.
 */
export function qatorOchirildiHodisasi(qator: SavdoQatori, t: string): KalkHodisasi {
  const matn = qator[kalkKgMaydoni(qator)];
  const miqdor = kiritilganQiymat(matn);
  const n = miqdor.ok && miqdor.qiymat != null ? kiritishniAjrat(matn).slice(0, KALK_N_MAX) : null;
  return { t, q: qator.kalit, m: "kg", a: "qator_ochirildi", ...(n != null && { n }) };
}

/** Whether a sheet holds anything that would be missed. */
export function savdoMazmunlimi(varaq: {
  qatorlar: readonly Pick<SavdoQatori, "miqdor" | "vazn" | "narx" | "chegirmaFoiz">[];
  jurnalSoni: number;
  chegirma: string;
  yangiIsm: string;
}): boolean {
  return (
    varaq.jurnalSoni > 0 ||
    !boshmi(varaq.chegirma) ||
    !boshmi(varaq.yangiIsm) ||
    varaq.qatorlar.some((q) => [q.miqdor, q.vazn, q.narx, q.chegirmaFoiz].some((m) => !boshmi(m)))
  );
}
