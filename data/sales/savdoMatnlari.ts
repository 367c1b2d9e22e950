/*
 * Formats what the sales tab shows beyond a single customer: the day strip, the subtitle, volumes,
 * debts and the documents of a day. Dates pass through sanaBolaklari, whose null for unreadable
 * text ends in a dash or a left-out part. Longer texts are built as lists of parts, with empty
 * ones filtered out before joining, so a missing value leaves no stray separator. The functions
 * are pure.
 */
import { MINUS } from "@/domain/core/matn";
import { somMatn, tiyindanSom } from "@/domain/core/pul";
import { qisqaOy } from "@/domain/core/sana";
import { foizMatn, kiritilganmi, sonMatn, yaxlit } from "@/domain/core/son";
import { aniqMiqdorMatn, hujjatTurMiqdorMatni } from "@/domain/trade/hujjatMiqdori";
import type {
  SavdoJami,
  SavdoKunHujjati,
  SavdoKunQatori,
  SavdoMijozQatori,
  SavdoXulosaJavobi,
} from "./javoblar";

/** Texts and colours of the sales tab. Money is written by `somMatn`, DD.MM by `kunOy`. */

export const HAFTA_QISQA = ["du", "se", "ch", "pa", "ju", "sh", "ya"] as const;
/**
 * January is at index 0, so a month number must be lowered by one.
 */
const OY_NOMLARI = [
  "yanvar",
  "fevral",
  "mart",
  "aprel",
  "may",
  "iyun",
  "iyul",
  "avgust",
  "sentyabr",
  "oktyabr",
  "noyabr",
  "dekabr",
];

/** The length of the month isn't checked: days of the server are real ones. */
export function sanaBolaklari(sana: string): { y: number; m: number; d: number } | null {
  // Anchored at both ends, so a timestamp is refused, not cut to its date.
  const bolak = /^(\d{4})-(\d{2})-(\d{2})$/.exec(sana);
  if (!bolak) return null;
  const [y, m, d] = bolak.slice(1).map(Number) as [number, number, number];
  return m >= 1 && m <= 12 && d >= 1 && d <= 31 ? { y, m, d } : null;
}

/** 0 for Monday. */
export function haftaKuni(sana: string): number | null {
  const b = sanaBolaklari(sana);
  // getUTCDay starts at Sunday, and adding 6 modulo 7 moves Monday from 1 to 0 and Sunday from 0
  // to 6. UTC on both sides keeps the local time zone from shifting the day.
  return b && (new Date(Date.UTC(b.y, b.m - 1, b.d)).getUTCDay() + 6) % 7;
}

export function kunChipMatni(sana: string): { kun: string; hafta: string } {
  const b = sanaBolaklari(sana);
  return b ? { kun: String(b.d), hafta: HAFTA_QISQA[haftaKuni(sana)!]! } : { kun: "—", hafta: "" };
}

/**
 * The year is part of the key, so March of two different years counts as two months.
 */
const oyKaliti = (sana: string | undefined) => sana?.slice(0, 7);

/** What the chips of a strip say. Over several months, the first of each month names it in place of the weekday. */
export function kunChiplari(
  kunlar: readonly { sana: string; kun: number | null }[],
): { kun: string; osti: string; yorliq: string }[] {
  const kopOyli = kunlar.some((k) => oyKaliti(k.sana) !== oyKaliti(kunlar[0]?.sana));
  return kunlar.map(({ sana, kun: yosh }, i) => {
    const { kun, hafta } = kunChipMatni(sana);
    // Before the first chip there is no day, its key is undefined, and so a strip over several
    // months opens with a month name. Days must be in date order, or a month would be named twice.
    const oyBoshi = kopOyli && oyKaliti(sana) !== oyKaliti(kunlar[i - 1]?.sana);
    const yorliq = [`${kun} ${hafta}`, yosh == null ? null : `${yosh}-kun`, kopOyli && oyNomi(sana)];
    return { kun, osti: oyBoshi ? qisqaOy(sana) : hafta, yorliq: yorliq.filter(Boolean).join(", ") };
  });
}

/**
 * An unreadable date gives index −1 and so undefined, which the filter in kunChiplari removes.
 */
const oyNomi = (sana: string) => OY_NOMLARI[(sanaBolaklari(sana)?.m ?? 0) - 1];

export function kunOyMatni(sana: string): string {
  const b = sanaBolaklari(sana);
  return b ? `${b.d}-${oyNomi(sana)}` : "—";
}

export function sarlavhaOsti(
  partiya: SavdoXulosaJavobi["partiya"],
  oraliq: SavdoXulosaJavobi["oraliq"],
  kunQatori: Pick<SavdoKunQatori, "sana" | "kun"> | null,
): string {
  // A chosen day brings its own number even when that is null; the batch's isn't borrowed. Without
  // a batch no number is shown.
  const yosh = partiya && (kunQatori ?? partiya).kun;
  return [
    partiya?.kod,
    kunQatori ? kunOyMatni(kunQatori.sana) : (oraliq?.matn ?? "butun davr"),
    kiritilganmi(yosh) ? `${yosh}-kun` : null,
  ]
    .filter(Boolean)
    .join(" · ");
}

export function ulushFoizMatni(ulush: number | null): string {
  // Clamping comes before rounding, so 1.7 reads 100% and −0.2 reads 0%.
  return kiritilganmi(ulush) ? `${yaxlit(Math.min(1, Math.max(0, ulush)) * 100)}%` : "—";
}

type Miqdorlar = Pick<SavdoJami, "hujjat" | "bosh" | "kg" | "dona">;

const hujjatSoni = ({ hujjat }: Miqdorlar) => `${sonMatn(hujjat)} hujjat`;

export function hajmMatni(jami: Miqdorlar): string {
  const { bosh, kg, dona } = jami;
  const qismlar = [
    [bosh, "bosh"],
    [kg, "kg"],
    [dona, "dona"],
  ] as const;
  // The document count stays even at zero, while quantities must be above zero to appear.
  return [
    hujjatSoni(jami),
    ...qismlar.filter(([son]) => son > 0).map(([son, birlik]) => `${aniqMiqdorMatn(son)} ${birlik}`),
  ].join(" · ");
}

/** What was sold, for those who don't see money. */
export function yopiqMiqdorQatorlari(jami: Miqdorlar): { nom: string; qiymat: string }[] {
  const qatorlar = [
    { nom: "Kg", son: jami.kg },
    { nom: "Bosh", son: jami.bosh },
    { nom: "Dona", son: jami.dona },
  ].filter((q) => q.son > 0);
  // A placeholder row keeps the list from being empty.
  if (qatorlar.length === 0) return [{ nom: "Sotilgan", qiymat: "—" }];
  return qatorlar.map(({ nom, son }) => ({ nom, qiymat: aniqMiqdorMatn(son) }));
}

/**
 * Picks one measure, kilograms before heads before pieces, where hajmMatni lists them together:
 * 120 kg with 3 heads gives only "120 kg".
 */
export function mijozIzohiQismlari(mijoz: Miqdorlar): { miqdor: string | null; hujjat: string } {
  const { kg, bosh, dona } = mijoz;
  let miqdor: string | null = null;
  if (kg > 0) miqdor = `${aniqMiqdorMatn(kg)} kg`;
  else if (bosh > 0) miqdor = `${aniqMiqdorMatn(bosh)} bosh`;
  else if (dona > 0) miqdor = `${aniqMiqdorMatn(dona)} dona`;
  return { miqdor, hujjat: hujjatSoni(mijoz) };
}

export function mijozIzohi(mijoz: Miqdorlar): string {
  const { miqdor, hujjat } = mijozIzohiQismlari(mijoz);
  return miqdor == null ? hujjat : `${miqdor} · ${hujjat}`;
}

/** Colour tokens of the theme. */
export type PulRangi = "pulYashil" | "pulQizil" | "matn3";

/**
 * An unknown debt reads as paid here, just as zero or a negative one does.
 */
export function qarzHolatiMatni(qarzTiyin: number | null): { matn: string; rang: PulRangi } {
  return kiritilganmi(qarzTiyin) && qarzTiyin > 0
    ? { matn: `qarz ${somMatn(qarzTiyin)}`, rang: "pulQizil" }
    : { matn: "to'langan", rang: "pulYashil" };
}

/**
 * Only an exact zero is muted; null keeps the given colour.
 */
export const halqaQiymatRangi = <R extends string>(tiyin: number | null, rang: R): R | "matn3" =>
  tiyin === 0 ? "matn3" : rang;

export function avatarRangi(holat: SavdoMijozQatori["holat"]): PulRangi {
  if (holat === "QARZ") return "pulQizil";
  return holat === "TOLANGAN" ? "pulYashil" : "matn3";
}

export function belgiRangi(belgi: SavdoKunQatori["belgi"]): "pulYashil" | "pulQizil" | "ustun" {
  if (belgi === "QARZ") return "pulQizil";
  return belgi === "TOLANGAN" ? "pulYashil" : "ustun";
}

/** As many chips as fit at the least width, widened so that they fill the row. */
export function kunChipEni(en: number, engKam: number, oraliq: number): number {
  // Written as a negation so that NaN is caught along with zero.
  if (!(en > 0)) return engKam;
  // n chips need n × engKam + (n − 1) × oraliq, hence one gap is added on both sides of the
  // division. At 200 with 42 and 6, floor(206 / 48) = 4 chips of 45.5. A row narrower than engKam
  // still holds one.
  const soni = Math.max(1, Math.floor((en + oraliq) / (engKam + oraliq)));
  return (en - (soni - 1) * oraliq) / soni;
}

export function hujjatAsosiyMatni(h: SavdoKunHujjati): string {
  if (!h.turi) return h.raqam;
  const miqdor = hujjatTurMiqdorMatni(h);
  // Meat, live weight and heads are told by the quantity alone; other goods need their name before
  // it.
  const nomsiz = h.goshtKg > 0 || h.tirikKg > 0 || h.bosh > 0;
  return [h.raqam, nomsiz ? miqdor : `${h.nom} ${miqdor}`.trim()].filter(Boolean).join(" · ");
}

export function hujjatNarxMatni(h: SavdoKunHujjati): string | null {
  // Null is an answer; only a server that doesn't know the field leaves it out
  const narx = h.kgNarxTiyin === undefined ? h.sotilganNarxTiyin : h.kgNarxTiyin;
  if (!h.turi || !kiritilganmi(narx)) return null;
  // Whole prices lose their decimals, so 2 850 000 tiyin ends in "500/kg" and 2 850 050 in
  // "500,50/kg".
  return `${sonMatn(tiyindanSom(narx), 2).replace(/,00$/, "")}/kg`;
}

export function hujjatChegirmaMatni({ kgFoiz, chegirmaFoiz }: SavdoKunHujjati): string | null {
  // The percent on weight comes first and is written unrounded; the other is used only when this
  // one is absent or not above zero.
  if (kiritilganmi(kgFoiz) && kgFoiz > 0) return `${MINUS}${String(kgFoiz).replace(".", ",")} %`;
  // At one decimal anything under 0.05 would print as a zero discount, so it is left out.
  return kiritilganmi(chegirmaFoiz) && chegirmaFoiz >= 0.05 ? `${MINUS}${foizMatn(chegirmaFoiz)}` : null;
}

export function hujjatIzohi(h: SavdoKunHujjati): string {
  return [hujjatAsosiyMatni(h), hujjatNarxMatni(h)].filter(Boolean).join(" · ");
}
