/*
 * Holds the wording and small rules the debt pages share, without any state or loading. It turns a
 * debt's status and dates into a note of two parts, chooses the text for an empty list, finds a
 * partner's icon and builds the path for payments. The pages pass the results on to the rows in
 * qatorlar, which draw the two parts of a note differently.
 */
import { sorovMatni } from "@/data/money/yollar";
import { davrOraligi } from "@/domain/core/davr";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { oyDavri, type PulDavri } from "@/domain/trade/pulDavri";
import type { QarzMuddatHolati } from "@/domain/trade/qarzMuddati";
import type { PulIkonkaTuri } from "@/ui/money/turlar";

/** The note under a debt; the second part stands out. */
export interface QatorIzohi {
  oddiy: string | null;
  urgu: string | null;
}

type Holat = QarzMuddatHolati["holat"];
type Sana = SanaKalit | null | undefined;

const izoh = (oddiy: string | null, urgu: string | null = null): QatorIzohi => ({ oddiy, urgu });

/** "5 mart", of a date or a time stamp. */
export function kunOyNomi(sana: Sana): string {
  // Characters 8 to 10 hold the day, so "2025-03-05T08:00:00Z" gives 5. A missing date gives NaN,
  // which fails both comparisons and ends as a dash.
  const kun = Number(sana?.slice(8, 10));
  return kun >= 1 && kun <= 31 ? kunOyMatn(sana?.slice(0, 10)) : "—";
}

/**
 * A count of 0 is still a number and is written out; null and undefined fall back to the text
 * without days.
 */
const kechikish = (kun: number | null | undefined) =>
  typeof kun === "number" ? `${kun} kun kechikkan` : "muddati oʻtgan";

/** Of a customer's debt, or of one document. */
export function qarzIzohi(
  holat: Holat,
  kun: number | null | undefined,
  muddat: Sana,
  { sanaKorsat = false, sana = null }: { sanaKorsat?: boolean; sana?: Sana } = {},
): QatorIzohi {
  // Overdue comes first, so the delay shows even when the due date is missing. With sanaKorsat,
  // "2025-03-01" and 12 days give "1 mart" and "12 kun kechikkan".
  if (holat === "KECHIKDI") return izoh(sanaKorsat && muddat ? kunOyNomi(muddat) : null, kechikish(kun));
  // An open due date reads as a limit: "2025-04-12" becomes "12 aprelgacha".
  if (holat !== "MUDDATSIZ" && muddat) return izoh(`${kunOyNomi(muddat)}gacha`);
  return izoh(sana ? kunOyNomi(sana) : "Muddatsiz");
}

/** Of what the farm owes a supplier. */
export function kreditorIzohi(
  holat: Holat,
  kun: number | null | undefined,
  muddat: Sana,
  keyingimi: boolean,
): QatorIzohi {
  if (holat === "KECHIKDI") return izoh(null, kechikish(kun));
  if (holat === "MUDDATSIZ" || !muddat) return izoh("Muddatsiz");
  return izoh((keyingimi ? "Keyingi toʻlov: " : "") + kunOyNomi(muddat));
}

export type QarzFiltri = "HAMMASI" | "KECHIKDI" | "YAQIN";

export function qarzBoshMatni(
  tomon: "olinadigan" | "beriladigan",
  filtr: QarzFiltri,
  q: string,
  yaqinKun: number,
): string {
  // A search outranks the filter in the explanation. One made of spaces counts as no search.
  if (q.trim() !== "") return `«${q.trim()}» boʻyicha hech narsa topilmadi.`;
  const matnlar = {
    olinadigan: {
      HAMMASI: "Qarzdor yoʻq.",
      KECHIKDI: "Muddati oʻtgan qarz yoʻq.",
      YAQIN: `${yaqinKun} kun ichida muddati keladigan qarz yoʻq.`,
    },
    beriladigan: {
      HAMMASI: "Hamkorlarga qarz yoʻq.",
      KECHIKDI: "Kechikkan qarz yoʻq.",
      YAQIN: `Yaqin ${yaqinKun} kunda toʻlov yoʻq.`,
    },
  };
  return matnlar[tomon][filtr];
}

const IKONKALAR: Record<string, PulIkonkaTuri> = {
  yuk: { mci: "truck-outline" },
  yem: { mci: "truck-outline" },
  joja: { registr: "chick.outline" },
  dori: { mci: "medical-bag" },
  bino: "business-outline",
};

/**
 * A key outside the table gives undefined, and the row is then passed no icon.
 */
export const qatorIkonkasi = (kalit: string): PulIkonkaTuri | undefined => IKONKALAR[kalit];

export const standartTolovDavri = (bugun: SanaKalit): PulDavri => oyDavri(bugun.slice(0, 7));

/** A partner's payments: `hamkor` is "m:" or "t:" with the id. */
export function tolovlarYoli(hamkor: string, davr: PulDavri, bugun: SanaKalit, limit = 50): string {
  const oy = davrOraligi(bugun.slice(0, 7));
  // The period's dates are used just when both ends are set; with one missing, both come from
  // today's month, so the two sources aren't mixed.
  const { dan, gacha } = davr.dan && davr.gacha ? davr : oy;
  // A chosen batch is asked for by its id, without dates. A batch period that has no id yet falls
  // through to the dates.
  const davrniki: Record<string, string> =
    davr.rejim === "partiya" && davr.partiyaId
      ? { partiyaId: davr.partiyaId }
      : { dan: dan ?? oy.dan, gacha: gacha ?? oy.gacha };
  return `/pul/jurnal?${sorovMatni({ hamkor, ...davrniki, limit: String(limit) })}`;
}
