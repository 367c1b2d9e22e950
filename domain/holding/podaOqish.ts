/*
 * Reads a farm's units, one flock's page, its daily analysis and its eggs by day into typed
 * objects, and groups the units by house. The readers follow one pattern: check the containers,
 * then apply field tables under a path that names the place of an error. `xonalarBoyicha` takes
 * the result of `podalarRoyxatiOqi` as it is and needs no further checks. It joins occupied and
 * empty houses into one sorted list, with the sum of live heads for each house and for the farm.
 */
import { qoldiqlarYigindisi } from "@/domain/core/davrXulosasi";
import { ShaklXato } from "@/domain/core/shaklXato";
import {
  bayroq,
  birortasi,
  ixtiyoriyMatn,
  matn,
  matnlar,
  maydonlar,
  obyekt,
  obyektmi,
  royxat,
  sanoq,
  sonYokiNull,
} from "./oqish";
import { YONALISHLAR } from "./panel";

// Answers about a farm's units, one flock and its eggs, read as strictly as those about a batch.

const BIRLIK = {
  id: matn,
  kod: matn,
  nom: ixtiyoriyMatn,
  roomId: ixtiyoriyMatn,
  xona: ixtiyoriyMatn,
  tirikBosh: sonYokiNull,
};

/**
 * Handed straight to `map`, which supplies the index as the second argument, so `i` must stay in
 * that place.
 */
function qatorOqi(x: unknown, i: number) {
  const yol = `podalar.birliklar[${i}]`;
  const q = obyekt(x, yol);
  // Read first because the direction decides which age field is looked at: `yoshKun` for a broiler
  // batch, `yoshHafta` for a flock. The other one is ignored even if sent.
  const turi = birortasi(YONALISHLAR)(q.turi, `${yol}.turi`);
  const faol = bayroq(q.faol, `${yol}.faol`);
  const asos = maydonlar(q, yol, BIRLIK);
  // Batches count days, flocks weeks
  const yosh =
    turi === "BROYLER"
      ? { qiymat: sonYokiNull(q.yoshKun, `${yol}.yoshKun`), birlik: "kun" as const }
      : { qiymat: sonYokiNull(q.yoshHafta, `${yol}.yoshHafta`), birlik: "hafta" as const };
  return { turi, ...asos, yosh, holatMatni: matn(q.holatMatni, `${yol}.holatMatni`), faol };
}
export type BirlikQatori = ReturnType<typeof qatorOqi>;

/** GET "/podalar". */
export function podalarRoyxatiOqi(javob: unknown) {
  // An answer that is no object is reported under the same path as a missing list, not under a
  // root of its own.
  if (!obyektmi(javob)) throw new ShaklXato("podalar.birliklar");
  const birliklar = royxat(javob.birliklar, "podalar.birliklar");
  // The empty houses may be left out, which gives an empty list. A null isn't treated as left out.
  const boshXonalar = javob.boshXonalar === undefined ? [] : royxat(javob.boshXonalar, "podalar.boshXonalar");
  return {
    birliklar: birliklar.map(qatorOqi),
    boshXonalar: boshXonalar.map((x, i) => {
      const yol = `podalar.boshXonalar[${i}]`;
      return maydonlar(obyekt(x, yol), yol, {
        id: matn,
        nom: matn,
        sigim: sonYokiNull,
        holat: ixtiyoriyMatn,
      });
    }),
  };
}

export interface XonaBirliklari {
  /** Null for the units without a house. */
  roomId: string | null;
  xona: string | null;
  birliklar: BirlikQatori[];
  /**
   * Comes from `qoldiqlarYigindisi`, which gets the null of a unit whose heads are unknown.
   */
  tirikJami: number | null;
  /** Listed among the empty houses. */
  bosh: boolean;
}

/**
 * Numeric comparison puts "Xona 2" before "Xona 10"; comparing character by character would turn
 * them round.
 */
const xonaTartibi = new Intl.Collator("uz", { numeric: true });

/**
 * Units without a house go last, and before them the houses without a name.
 */
function xonaTaqqosla(a: XonaBirliklari, b: XonaBirliklari): number {
  // True counts as 1, so a group without a house against one with a house gives 1 and is placed
  // after it. A 0 hands the decision to the next test in the chain.
  const xonasiz = Number(a.roomId === null) - Number(b.roomId === null);
  const nomsiz = Number(a.xona === null) - Number(b.xona === null);
  return xonasiz || nomsiz || xonaTartibi.compare(a.xona ?? "", b.xona ?? "");
}

const tirikJami = (birliklar: readonly BirlikQatori[]) =>
  qoldiqlarYigindisi(birliklar.map((b) => b.tirikBosh));

/**
 * A house gets one group, whether it is known from a unit, from the list of empty houses or from
 * both.
 */
export function xonalarBoyicha({ birliklar, boshXonalar }: ReturnType<typeof podalarRoyxatiOqi>): {
  guruhlar: XonaBirliklari[];
  tirikJami: number | null;
  birlikSoni: number;
} {
  const boshlar = new Set(boshXonalar.map((x) => x.id));
  // Null is a key like any other here, so all units without a house share one group.
  const guruhlar = new Map<string | null, Omit<XonaBirliklari, "tirikJami">>();
  for (const b of birliklar) {
    // The group takes the house name from its first unit; a different name in a later unit of the
    // same house isn't looked at.
    const guruh = guruhlar.get(b.roomId) ?? {
      roomId: b.roomId,
      xona: b.xona,
      birliklar: [],
      bosh: b.roomId !== null && boshlar.has(b.roomId),
    };
    // Setting an existing group again changes nothing. For a new one this must happen, or the next
    // unit of the house would start another group.
    guruhlar.set(b.roomId, guruh);
    guruh.birliklar.push(b);
  }
  // Empty houses come after the units, so a house in both lists keeps its units and its `bosh`
  // flag. If an id is repeated among the empty houses, the first name stays.
  for (const { id, nom } of boshXonalar)
    if (!guruhlar.has(id)) guruhlar.set(id, { roomId: id, xona: nom, birliklar: [], bosh: true });
  // The farm's sum is taken from the units themselves, not from the sums of the groups. Sorting
  // works on the new array, so the caller's lists keep their order.
  return {
    guruhlar: Array.from(guruhlar.values(), (g) => ({ ...g, tirikJami: tirikJami(g.birliklar) })).sort(
      xonaTaqqosla,
    ),
    tirikJami: tirikJami(birliklar),
    birlikSoni: birliklar.length,
  };
}

/** GET "/tuxum/:id". */
export function podaOqi(javob: unknown) {
  const x = obyekt(javob, "tuxum");
  const poda = obyekt(x.poda, "tuxum.poda");
  const bugun = obyekt(x.bugun, "tuxum.bugun");
  const qayd = obyekt(x.kunlikQayd, "tuxum.kunlikQayd");
  // Broilers aren't among the allowed values, since this answer is about a flock.
  const turi = birortasi(["TUXUMCHI", "ONA_PODA"])(poda.turi, "tuxum.poda.turi");
  return {
    poda: {
      turi,
      ...maydonlar(poda, "tuxum.poda", {
        id: matn,
        kod: matn,
        xona: ixtiyoriyMatn,
        yoshHafta: sonYokiNull,
        tovuqSoni: sonYokiNull,
        xorozSoni: sonYokiNull,
        nasl: ixtiyoriyMatn,
        ochiq: bayroq,
        holatMatni: matn,
        yonalishMatni: ixtiyoriyMatn,
      }),
    },
    bugun: maydonlar(bugun, "tuxum.bugun", {
      sana: matn,
      butun: sonYokiNull,
      singan: sonYokiNull,
      brak: sonYokiNull,
      tovuqSoni: sonYokiNull,
      yigilganJami: sonYokiNull,
      tuxumdorlik: sonYokiNull,
      ogohlantirishlar: matnlar,
      kiritilganSmenalar: matnlar,
    }),
    kunlikQayd: maydonlar(qayd, "tuxum.kunlikQayd", {
      yemKg: sonYokiNull,
      suvLitr: sonYokiNull,
      ortachaVaznKg: sonYokiNull,
      haroratC: sonYokiNull,
      yemSoni: sanoq,
      suvSoni: sanoq,
    }),
    inkubatsiyaga: sonYokiNull(x.inkubatsiyaga, "tuxum.inkubatsiyaga"),
  };
}

/**
 * The sections that `podaAnalitikaOqi` reads. A name added here must also be added to the object
 * it returns.
 */
const PODA_BOLIMLARI = ["yem", "suv", "nobud"] as const;
type PodaBolimi = (typeof PODA_BOLIMLARI)[number];
interface BolimKunlari {
  jami: number | null;
  kunlar: { sana: string; jami: number | null }[];
}

const KUN = { sana: matn, jami: sonYokiNull };

/** GET "/podalar/:id/analitika": feed, water and mortality; other sections are passed over. */
export function podaAnalitikaOqi(javob: unknown) {
  const x = obyekt(javob, "analitika");
  // Filled in whatever order the server sends the sections; whether all are there is decided at
  // the end by `ol`.
  const topilgan: Partial<Record<PodaBolimi, BolimKunlari>> = {};
  for (const [i, b] of royxat(x.bolimlar, "analitika.bolimlar").entries()) {
    const yol = `analitika.bolimlar[${i}]`;
    const bolim = obyekt(b, yol);
    const nom = matn(bolim.bolim, `${yol}.bolim`);
    // `find` returns the entry of the constant list, so `kalit` has the narrow type that `nom`, a
    // plain string, lacks.
    const kalit = PODA_BOLIMLARI.find((k) => k === nom);
    // This comes before the days and the summary are checked, so a section of another kind may
    // have any form beyond its name.
    if (!kalit) continue;
    const kunlar = royxat(bolim.kunlar, `${yol}.kunlar`);
    const xulosa = obyekt(bolim.xulosa, `${yol}.xulosa`);
    // If a name occurs twice, the later section replaces the earlier one; they aren't added
    // together.
    topilgan[kalit] = {
      jami: sonYokiNull(xulosa.jami, `${yol}.xulosa.jami`),
      kunlar: kunlar.map((k, j) => {
        const kunYoli = `${yol}.kunlar[${j}]`;
        return maydonlar(obyekt(k, kunYoli), kunYoli, KUN);
      }),
    };
  }
  const oraliq = maydonlar(x, "analitika", { dan: ixtiyoriyMatn, gacha: ixtiyoriyMatn });
  // Makes a missing section an error, so callers get all three and needn't test for undefined. A
  // section that is there may still have a null sum.
  const ol = (kalit: PodaBolimi): BolimKunlari => {
    const bolim = topilgan[kalit];
    if (!bolim) throw new ShaklXato(`analitika.bolimlar.${kalit}`);
    return bolim;
  };
  return { ...oraliq, bolimlar: { yem: ol("yem"), suv: ol("suv"), nobud: ol("nobud") } };
}

/** GET "/hisobot/tuxum-kunlar". */
export function tuxumKunlarOqi(javob: unknown) {
  const x = obyekt(javob, "tuxumKunlar");
  const qatorlar = royxat(x.qatorlar, "tuxumKunlar.qatorlar");
  // The period comes first, then the days, then the counts, and errors are reported in that order.
  // That is why the same object is read in two passes. The counts are the server's own and aren't
  // compared with the days.
  return {
    ...maydonlar(x, "tuxumKunlar", { dan: matn, gacha: matn }),
    qatorlar: qatorlar.map((q, i) => {
      const yol = `tuxumKunlar.qatorlar[${i}]`;
      return maydonlar(obyekt(q, yol), yol, { sana: matn, dona: sonYokiNull });
    }),
    ...maydonlar(x, "tuxumKunlar", { jami: sanoq, yozilgan: sanoq, yozilmagan: sanoq }),
  };
}
