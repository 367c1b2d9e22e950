/*
 * Reconciles stock transfers between the farms of one group, in value and in grams.
 * ichkiOtkazmaFarqi first rejects input it can't place by throwing, then groups lines and
 * movements under their document id and splits documents by whether the receiver is in kolam.
 * Documents that stay inside go through solishtir, which compares lines, outgoing and incoming and
 * returns the disagreements as texts. A mismatch is therefore a result and not an error. Sums run
 * through qosh, so a checked total and its label travel together.
 */
import { mingdanBir } from "@/domain/core/miqdor";
import { xavfsizmi } from "./jamlanma";
import { takrorlanmasin, tiyinmi } from "./korsatkichlar";

export const GURUH_ICHKI_SAVDO_IZOHI =
  "Xo'jaliklar bir-biriga oddiy sotuv orqali sotgan bo'lsa (jo'ja, tuxum, xizmat) — bu sotuvlar va qarzlar hali ajratilmagan.";

export interface OtkazmaHujjati {
  id: string;
  raqam: string;
  farmId: string;
  qabulFarmId: string;
  jamiQiymatTiyin: number;
}
export interface OtkazmaQatori {
  otkazmaId: string;
  qiymatTiyin: number;
  gramm: number;
}
export interface OtkazmaHarakati {
  hujjatId: string | null;
  farmId: string;
  turi: "KIRIM" | "CHIQIM";
  /** Kilograms. */
  miqdor: string | number;
  qiymatTiyin: number | null;
}

type HujjatBoshi = Pick<OtkazmaHujjati, "id" | "raqam" | "farmId" | "qabulFarmId"> & { jamiTiyin: number };

export interface SolishtirilganOtkazma extends HujjatBoshi {
  qatorlarTiyin: number;
  /** Null when a movement came without a value. */
  chiqimTiyin: number | null;
  kirimTiyin: number | null;
  qatorlarGramm: number;
  chiqimGramm: number;
  kirimGramm: number;
  /**
   * Empty when the document agrees everywhere.
   */
  farq: string[];
}

export interface IchkiOtkazmaFarqi {
  /**
   * Counts distinct documents, while the tashqaridan list below holds one entry for each movement.
   */
  tashqaridanSoni: number;
  /**
   * Null as soon as one incoming movement has no value; 0 when nothing came from outside.
   */
  tashqaridanTiyin: number | null;
  hujjatlar: SolishtirilganOtkazma[];
  /** Sent out of the group; not reconciled. */
  tashqariga: HujjatBoshi[];
  tashqaridan: { hujjatId: string; farmId: string; qiymatTiyin: number | null }[];
  /** Movements that no document explains. */
  yetimHarakatlar: Pick<OtkazmaHarakati, "hujjatId" | "farmId" | "turi" | "qiymatTiyin">[];
  soni: number;
  jamiTiyin: number;
  jamiGramm: number;
  tashqarigaTiyin: number;
  /**
   * Documents with at least one difference plus the groups of orphan movements.
   */
  farqSoni: number;
}

const NOM = "ichkiOtkazmaFarqi";

/**
 * The return value of xavfsizmi is not used, so the check can stop a sum only by throwing; the
 * label tells which total it was.
 */
function qosh(a: number, b: number, nom: string): number {
  xavfsizmi(a + b, `${NOM}.${nom}`);
  return a + b;
}
/**
 * Null sticks: once one value is missing, later values can't turn the total back into a number. 5
 * and null give null, and null and 7 stay null.
 */
const qoshYokiNull = (a: number | null, b: number | null, nom: string): number | null =>
  a == null || b == null ? null : qosh(a, b, nom);

/** Stock that one farm of the group sent and another received: lines, outgoing and incoming must agree. */
export function ichkiOtkazmaFarqi(
  hujjatlar: readonly OtkazmaHujjati[],
  qatorlar: readonly OtkazmaQatori[],
  harakatlar: readonly OtkazmaHarakati[],
  kolam: ReadonlySet<string>,
): IchkiOtkazmaFarqi {
  // The map below is keyed by id. With a repeated id one entry would serve two documents, and both
  // would be compared with the same lines.
  takrorlanmasin(
    hujjatlar.map((h) => h.id),
    NOM,
  );
  for (const { farmId, raqam, jamiQiymatTiyin } of hujjatlar) {
    // The source must belong to the group even when the receiver doesn't; only the receiver may be
    // outside.
    if (!kolam.has(farmId)) throw new Error(`${NOM}: hujjat manbasi kolamda emas (${raqam})`);
    tiyinmi(jamiQiymatTiyin, `${NOM}.jamiQiymat`);
  }
  // Documents that leave the group get an entry too, so their lines are accepted and their
  // movements don't end up among the orphans.
  const qismlar = new Map(
    hujjatlar.map((h) => [h.id, { qatorlar: [] as OtkazmaQatori[], harakatlar: [] as OtkazmaHarakati[] }]),
  );
  for (const q of qatorlar) {
    const qism = qismlar.get(q.otkazmaId);
    // A line without its document stops the run, unlike a movement without one, which is sorted
    // and reported below.
    if (!qism) throw new Error(`${NOM}: qator hujjati berilmagan (${q.otkazmaId})`);
    tiyinmi(q.qiymatTiyin, `${NOM}.qator.qiymat`);
    // Zero grams pass; fractions, negatives and numbers too large to be exact do not.
    if (!Number.isSafeInteger(q.gramm) || q.gramm < 0)
      throw new Error(`${NOM}: qator gramm butun emas (${q.gramm})`);
    qism.qatorlar.push(q);
  }
  const x: IchkiOtkazmaFarqi = {
    tashqaridanSoni: 0,
    tashqaridanTiyin: 0,
    hujjatlar: [],
    tashqariga: [],
    tashqaridan: [],
    yetimHarakatlar: [],
    soni: 0,
    jamiTiyin: 0,
    jamiGramm: 0,
    tashqarigaTiyin: 0,
    farqSoni: 0,
  };
  for (const h of harakatlar) {
    const { hujjatId, farmId, turi, qiymatTiyin } = h;
    if (qiymatTiyin != null) tiyinmi(qiymatTiyin, `${NOM}.harakat.qiymat`);
    // An incoming movement that names an unknown document is taken as stock from outside. An
    // outgoing one with an unknown document, or a movement with no document at all, is an orphan.
    const qism = hujjatId == null ? undefined : qismlar.get(hujjatId);
    if (qism) qism.harakatlar.push(h);
    else if (turi === "KIRIM" && hujjatId != null) x.tashqaridan.push({ hujjatId, farmId, qiymatTiyin });
    else x.yetimHarakatlar.push({ hujjatId, farmId, turi, qiymatTiyin });
  }
  for (const h of hujjatlar) {
    const { id, raqam, farmId, qabulFarmId, jamiQiymatTiyin: jamiTiyin } = h;
    const boshi = { id, raqam, farmId, qabulFarmId, jamiTiyin };
    // Only the document total is summed for a receiver outside the group; lines and movements
    // aren't compared.
    if (!kolam.has(qabulFarmId)) {
      x.tashqariga.push(boshi);
      x.tashqarigaTiyin = qosh(x.tashqarigaTiyin, jamiTiyin, "tashqariga");
      continue;
    }
    // Present for certain, since the map was built from this same list.
    const qism = qismlar.get(id)!;
    const natija = solishtir(boshi, qism.qatorlar, qism.harakatlar);
    x.hujjatlar.push(natija);
    x.jamiTiyin = qosh(x.jamiTiyin, jamiTiyin, "jami");
    // Weight comes from the lines because the document carries none; the value above comes from
    // the document itself.
    x.jamiGramm = qosh(x.jamiGramm, natija.qatorlarGramm, "jamiGramm");
  }
  for (const { qiymatTiyin } of x.tashqaridan)
    x.tashqaridanTiyin = qoshYokiNull(x.tashqaridanTiyin, qiymatTiyin, "tashqaridan");
  // Two receipts under one document count once here, though both values are in the sum.
  x.tashqaridanSoni = new Set(x.tashqaridan.map((t) => t.hujjatId)).size;
  x.soni = x.hujjatlar.length;
  // Orphans of one document are one difference; those without any, one for each farm
  const yetimlar = new Set(
    x.yetimHarakatlar.map((y) => JSON.stringify([y.hujjatId, y.hujjatId ?? y.farmId])),
  );
  // Two orphans of document d1, two without a document at farm a and one at farm b make 3
  // differences.
  x.farqSoni = x.hujjatlar.filter((h) => h.farq.length > 0).length + yetimlar.size;
  return x;
}

function solishtir(
  boshi: HujjatBoshi,
  qatorlar: readonly OtkazmaQatori[],
  harakatlar: readonly OtkazmaHarakati[],
): SolishtirilganOtkazma {
  // A set, so several movements with the same fault give one text.
  const farq = new Set<string>();
  let [qatorlarTiyin, qatorlarGramm, chiqimGramm, kirimGramm] = [0, 0, 0, 0];
  let chiqimTiyin: number | null = 0;
  let kirimTiyin: number | null = 0;
  for (const q of qatorlar) {
    qatorlarTiyin = qosh(qatorlarTiyin, q.qiymatTiyin, "qatorlar");
    qatorlarGramm = qosh(qatorlarGramm, q.gramm, "qatorlarGramm");
  }
  for (const { turi, farmId, miqdor, qiymatTiyin } of harakatlar) {
    // Movements come in kilograms and lines in grams; the sums are compared directly, so they must
    // share a unit.
    const gramm = mingdanBir(miqdor);
    if (turi === "CHIQIM") {
      // A movement at the wrong farm is left out of the sums, so the comparisons below can report
      // a shortage besides this text.
      if (farmId !== boshi.farmId) {
        farq.add("chiqim manba xo'jaligida emas");
        continue;
      }
      chiqimGramm = qosh(chiqimGramm, gramm, "chiqimGramm");
      chiqimTiyin = qoshYokiNull(chiqimTiyin, qiymatTiyin, "chiqim");
    } else if (turi === "KIRIM") {
      if (farmId !== boshi.qabulFarmId) {
        farq.add("kirim qabul xo'jaligida emas");
        continue;
      }
      kirimGramm = qosh(kirimGramm, gramm, "kirimGramm");
      kirimTiyin = qoshYokiNull(kirimTiyin, qiymatTiyin, "kirim");
    } else farq.add(`noma'lum harakat turi (${turi})`);
  }
  if (qatorlar.length === 0) farq.add("qatorlari yo'q");
  if (boshi.jamiTiyin !== qatorlarTiyin) farq.add("hujjat jami ≠ qatorlar");
  // A missing value is told apart from a different one. With no outgoing movement the sum is 0,
  // not null, so lines worth 100 give the "≠" text. Weight is compared even when the value is
  // missing.
  if (chiqimTiyin == null) farq.add("chiqim qiymati yo'q");
  else if (qatorlarTiyin !== chiqimTiyin) farq.add("qatorlar ≠ manba chiqimi");
  if (kirimTiyin == null) farq.add("kirim qiymati yo'q");
  else if (qatorlarTiyin !== kirimTiyin) farq.add("qatorlar ≠ qabul kirimi");
  if (qatorlarGramm !== chiqimGramm) farq.add("qatorlar kg ≠ manba chiqimi kg");
  if (qatorlarGramm !== kirimGramm) farq.add("qatorlar kg ≠ qabul kirimi kg");
  return {
    ...boshi,
    qatorlarTiyin,
    chiqimTiyin,
    kirimTiyin,
    qatorlarGramm,
    chiqimGramm,
    kirimGramm,
    farq: [...farq],
  };
}
