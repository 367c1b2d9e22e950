/*
 * Turns single feed, water, head, temperature and weight records of a batch or flock into the
 * answers for their detail and history screens. Records come from the ledger, and small row
 * builders shape them; a history maps its rows through such a builder, while a detail answer takes
 * the same row and adds photos, corrections and the day's figures. Batches and flocks share the
 * feed and water code through one union type, and differ in the unit of age. Void records stay
 * visible in histories but must not count in totals, so several steps below treat them apart.
 * Nothing here writes to the farm's state.
 */
import type {
  BoshHodisaTafsiloti,
  HaroratJavobi,
  HaroratKuniJavobi,
  HaroratTafsiloti,
  PodaSarfOynasi,
  QaydPartiyasi,
  QaydPodasi,
  SarfTafsiloti,
  SarfTarixiJavobi,
  SarfYozuvi,
  SoyildiKunJavobi,
  TovuqSoniKorinishi,
  TovuqTarixQatori,
  VaznTafsiloti,
} from "@/data/daily/javoblar";
import type { SuvAralashmasi, SuvsizOraliq } from "@/data/water/javoblar";
import {
  BOSH_HODISA_QISQA_NOMI,
  BOSH_YONALISHI,
  boshTarixi,
  boshTarixKunlari,
  NOBUD_SABABLARI,
  tarixYigindisi,
} from "@/domain/core/boshHodisa";
import {
  haroratHolati,
  haroratKunAgregati,
  haroratOlchovBahosi,
  haroratOraligi,
  haroratYonalishi,
} from "@/domain/core/harorat";
import type { HaroratOlchovi } from "@/domain/core/haroratYozuvi";
import { haroratMeyoriC, NOBUD_MEYORI_BP } from "@/domain/core/meyor";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { vaznCvFoiz } from "@/domain/core/olchash";
import { kunlikQaydKutiladimi, partiyaHolatMatni } from "@/domain/core/partiya";
import { yoshHafta, yoshKun } from "@/domain/core/sana";
import { sarfKunlari } from "@/domain/core/sarf";
import { dozaMatni } from "@/domain/core/suvKursi";
import type { SanaKalit, SanaOraligi } from "@/domain/core/turlar";
import type { VaznOlchovi } from "@/domain/core/vaznTuzatishi";
import type { Holat } from "../holat";
import { boshBalansi, type Hodisa, hodisalar, kunSarfi, tirikBosh, yozuvTop } from "../ledger";
import { oxirgiYem } from "../ledger/yem";
import type { Partiya, Poda, Xojalik } from "../turlar";
import { beriladiganYemlar, kunQaydi, partiyaYoshi } from "./partiya";
import { kunBoshi as soyilganKunBoshi } from "./savdo";
import { asli, fotolari, holati, ism, izlari, yozilgan } from "./yozuv";

/** The answers about single records of a batch or flock, and their histories. */

const xonaNomi = (x: Xojalik, id: string) => x.xonalar.find((xona) => xona.id === id)?.nom ?? null;
/**
 * Water amounts pass through here as well as feed and weights, so the result is in the record's
 * own unit and not necessarily kilograms.
 */
const kg = (ming: number) => mingdanBirdanMiqdor(ming);

/**
 * The age is reckoned for the given day and stops at the closing of the batch, while the stage,
 * its text and the expectation of daily records come from the batch as it is now. Callers that
 * show one record pass that record's day.
 */
export const qaydPartiyasi = (x: Xojalik, p: Partiya, sana: SanaKalit): QaydPartiyasi => ({
  id: p.id,
  kod: p.kod,
  xona: xonaNomi(x, p.xonaId),
  yoshKun: partiyaYoshi(p, sana),
  kunlikQaydKutiladi: kunlikQaydKutiladimi(p.bosqich),
  holatMatni: partiyaHolatMatni(p.bosqich) ?? "",
});

/**
 * Whether the flock is open depends on the closing date alone and not on the day asked for, so a
 * flock closed later reads as closed on earlier days too. Unlike a batch, its age in weeks is not
 * held at the closing date.
 */
export const qaydPodasi = (x: Xojalik, f: Poda, sana: SanaKalit): QaydPodasi => ({
  id: f.id,
  kod: f.kod,
  xona: xonaNomi(x, f.xonaId),
  yosh: yoshHafta(f.chiqqanSana, sana),
  turiMatni: f.turi === "TUXUMCHI" ? "Tuxumchi poda" : "Ona poda",
  ochiq: f.yopilganSana === null,
  holatMatni: f.yopilganSana === null ? "Faol" : "Yopilgan",
});

/** A batch or a flock, with what differs between them. */
export type Birligi = { partiya: Partiya } | { poda: Poda };
const idsi = (b: Birligi) => ("partiya" in b ? b.partiya.id : b.poda.id);
/**
 * The key differs with the kind, partiyaKuni in days or yosh in weeks, because the result is
 * spread straight into a row. This takes the plain age on the record's day, without the stop at
 * closing that partiyaYoshi applies.
 */
const yoshi = (b: Birligi, sana: SanaKalit) =>
  "partiya" in b
    ? { partiyaKuni: yoshKun(b.partiya.kelganSana, sana, b.partiya.jojaYoshiKun) }
    : { yosh: yoshHafta(b.poda.chiqqanSana, sana) };
/**
 * Spread into an answer, this gives exactly one of partiya and poda, and yoshBirlik tells the
 * reader which unit the ages are in.
 */
const bosh = (x: Xojalik, b: Birligi, sana: SanaKalit) =>
  "partiya" in b
    ? { partiya: qaydPartiyasi(x, b.partiya, sana), yoshBirlik: "kun" as const }
    : { poda: qaydPodasi(x, b.poda, sana), yoshBirlik: "hafta" as const };

// ——— Feed and water ———

type Sarf = Hodisa<"YEM"> | Hodisa<"SUV">;

/**
 * The name, colour and dose are looked up in the course the part points to; the amount and the
 * shortage text belong to the water record itself.
 */
function aralashmasi(x: Xojalik, a: NonNullable<Hodisa<"SUV">["aralashma"]>[number]): SuvAralashmasi {
  const { nom, rang, doza } = yozuvTop(x, "KURS", a.kursId);
  const { miqdor, kamomadMatn } = a;
  return { nom, rang, dozaMatn: dozaMatni(doza), miqdor, birlik: doza.birlik, kamomadMatn };
}

/**
 * Builds the row that both the history and the detail answer use. Keys that apply only to water
 * are spread in conditionally: a false or null condition spreads nothing, so a feed row has no
 * suvTuri or aralashma key at all. The vaccine's name is looked up only when suvTuri is set,
 * because asosId is then read as the id of a vaccination.
 */
function sarfYozuvi(holat: Holat, x: Xojalik, b: Birligi, h: Sarf): SarfYozuvi {
  return {
    id: h.id,
    sana: h.sana,
    miqdor: kg(h.ming),
    asliMiqdor: asli(h, "ming", kg),
    tuzatish: null,
    holat: holati(h),
    yemTuri: (h.tur === "YEM" && x.mahsulotlar.find((m) => m.id === h.mahsulotId)?.nom) || null,
    ...yoshi(b, h.sana),
    ...(h.tur === "SUV" &&
      h.suvTuri && { suvTuri: h.suvTuri, vaksinaNomi: yozuvTop(x, "VAKSINA", h.asosId).vaksinaNom }),
    ...(h.tur === "SUV" && h.aralashma && { aralashma: h.aralashma.map((a) => aralashmasi(x, a)) }),
    izoh: h.izoh,
    fotoSoni: h.fotolar.length,
    ...yozilgan(holat, h),
  };
}

/**
 * Groups the records of one kind by day, then builds each day's totals and rows. The totals come
 * from kunSarfi and the rows from the grouped records, so the two are reckoned separately.
 */
export function sarfTarixi(
  holat: Holat,
  x: Xojalik,
  b: Birligi,
  tur: "YEM" | "SUV",
  bugun: SanaKalit,
): SarfTarixiJavobi {
  // sarfKunlari needs to know how to count age: a batch gives its arrival day and the age of its
  // chicks on arrival, a flock only its hatching day.
  const manba =
    "partiya" in b
      ? ({
          birlik: "kun",
          boshlangan: b.partiya.kelganSana,
          boshlangichYosh: b.partiya.jojaYoshiKun,
        } as const)
      : ({ birlik: "hafta", chiqqan: b.poda.chiqqanSana } as const);
  // The cast is needed because tur is a union here, and each record must still be told apart by
  // its own tur later on.
  const yozuvlar = hodisalar(x, idsi(b), tur, { bekorBilan: true }) as Sarf[];
  // A void record is grouped with an amount of 0, so it keeps its place in the day without adding
  // to it. The untouched record travels along as yozuv: a void entry of 25 kg counts as 0 here,
  // yet its row still shows 25.
  const kunlar = sarfKunlari(
    yozuvlar.map((h) => ({ ...h, miqdor: h.bekor ? 0 : kg(h.ming), yozuv: h })),
    manba,
  );
  // Only the water history carries the gaps without water. Their length is rounded to whole
  // minutes, so a gap from 06:00 to 07:30 gives 90.
  return {
    bugun,
    ...bosh(x, b, bugun),
    kunlar: kunlar.map(({ sana, yozuvlar: kunYozuvlari }) => ({
      sana,
      ...yoshi(b, sana),
      ...kunSarfi(x, idsi(b), tur, sana),
      yozuvlar: kunYozuvlari.map((q) => sarfYozuvi(holat, x, b, q.yozuv)),
      ...(tur === "SUV" && { suvsizlar: suvsizlar(x, idsi(b), sana) }),
    })),
  };
}

/** The times without water before the day's vaccinations; the length is known once water has come. */
const suvsizlar = (x: Xojalik, birlikId: string, sana: SanaKalit): SuvsizOraliq[] =>
  hodisalar(x, birlikId, "VAKSINA", { dan: sana, gacha: sana }).map((v) => ({
    boshlandi: v.suvsizBoshlandi,
    daqiqa:
      v.ichishBoshlandi === null
        ? null
        : Math.round((Date.parse(v.ichishBoshlandi) - Date.parse(v.suvsizBoshlandi)) / 60_000),
  }));

/**
 * The batch or flock passed in must be the owner of the record: the heading and the age come from
 * b, while the day's total is looked up by the record's own birlikId. The trail of corrections
 * starts from the raw amount and gets kg as its converter, so old and new values appear in the
 * same unit as joriy.
 */
export function sarfTafsiloti(holat: Holat, x: Xojalik, b: Birligi, h: Sarf): SarfTafsiloti {
  return {
    ...bosh(x, b, h.sana),
    qator: { ...sarfYozuvi(holat, x, b, h), fotolar: fotolari(h) },
    kunJami: kunSarfi(x, h.birlikId, h.tur, h.sana),
    holat: holati(h),
    tuzatishlar: izlari(holat, h, h.ming, kg),
    joriy: kg(h.ming),
  };
}

/**
 * The kind of flock picks the feed list, and its house decides which store the stock is read from.
 * The day's figures come from the same kunQaydi that serves batches, narrowed to feed and water.
 */
export function podaSarfOynasi(x: Xojalik, f: Poda, sana: SanaKalit): PodaSarfOynasi {
  const { yemKg, yemSoni, suvLitr, suvSoni } = kunQaydi(x, f.id, sana);
  return {
    poda: qaydPodasi(x, f, sana),
    yoshBirlik: "hafta",
    bugungiQayd: { sana, yemKg, yemSoni, suvLitr, suvSoni },
    yemTurlari: beriladiganYemlar(x, f.turi === "TUXUMCHI" ? "tuxumchi" : "ona-poda", f.xonaId),
    oxirgiYemMahsulotId: oxirgiYem(x, f.id, sana),
  };
}

// ——— Heads ———

/** The whole history, the latest first; void events change nothing and stand where they were written. */
function tovuqTarixi(holat: Holat, x: Xojalik, p: Partiya): TovuqTarixQatori[] {
  // Void events enter the running count with 0 heads, while asl keeps the record as written. A
  // void loss of 12 therefore moves the count by nothing, but its row still shows 12 in bosh and
  // bekorOldingi.
  const hammasi = hodisalar(x, p.id, "BOSH", { bekorBilan: true });
  // The arrival leads as an event of its own kind, so the history needs no other beginning
  return boshTarixi(
    null,
    hammasi.map((h) => (h.bekor ? { ...h, bosh: 0, asl: h } : { ...h, asl: h })),
  ).flatMap((q) => {
    // A row without a source event has no record to show and is dropped. The check also lets the
    // compiler know that asl is present below.
    if (!("asl" in q)) return [];
    const { asl } = q;
    // The purchase id goes before asosId, and the number is shown only if the record found is a
    // document. An id that leads to another kind of record leaves hujjat null.
    const hujjat = x.daftar.idlar.get(asl.xaridId ?? asl.asosId ?? "");
    return {
      id: asl.id,
      turi: asl.turi,
      nom: BOSH_HODISA_QISQA_NOMI[asl.turi],
      hujjat: hujjat?.tur === "HUJJAT" ? hujjat.raqam : null,
      sana: asl.sana,
      bosh: asl.bosh,
      asliBosh: asli(asl, "bosh", (n: number) => n),
      ozgarish: q.ozgarish,
      holat: holati(asl),
      bekorOldingi: asl.bekor ? asl.bosh : null,
      oldin: q.oldin,
      keyin: q.keyin,
      partiyaKuni: yoshKun(p.kelganSana, asl.sana, p.jojaYoshiKun),
      fotoSoni: asl.fotolar.length,
      izohBor: asl.izoh !== null,
      ...yozilgan(holat, asl),
    };
  });
}

/**
 * Puts the ledger's balance beside the batch's event history. The balance, the sums and the
 * arrival cover the whole life of the batch; sana moves only the batch's age and the day's losses,
 * and oraliq narrows only the list of days.
 */
export function tovuqSoni(
  holat: Holat,
  x: Xojalik,
  p: Partiya,
  bugun: SanaKalit,
  { sana, oraliq }: { sana?: SanaKalit; oraliq?: SanaOraligi } = {},
): TovuqSoniKorinishi {
  // The living count is renamed because tirikBosh is also the ledger function called a few lines
  // below, which the name would otherwise hide.
  const { kelganmi, kirim, chiqim, tirikBosh: tirik, ...b } = boshBalansi(x, p.id);
  const tarix = tovuqTarixi(holat, x, p);
  const amalda = tarix.filter((q) => q.holat !== "BEKOR");
  // The sums come from the non-void rows of the history and the balance from the ledger. The flag
  // tengmi says whether both ways reach the same number of living heads.
  const yigindi = tarixYigindisi(amalda);
  // The arrival is the first event whose direction adds heads; without one, kelish is null.
  const kelish = hodisalar(x, p.id, "BOSH").find((h) => BOSH_YONALISHI[h.turi] > 0);
  const kun = sana ?? bugun;
  const kunBoshi = tirikBosh(x, p.id, kun);
  // Deaths and culls both count against the day's norm, but void rows do not.
  const kunChiqimi = amalda.filter((q) => q.sana === kun && (q.turi === "NOBUD" || q.turi === "SARALANDI"));
  // The norm is a share in basis points rounded to whole heads: at 10 points, 20000 heads give
  // 20000 * 10 / 10000 = 20. It is null when the day has no head count. Each day's jami is
  // reckoned again from its non-void rows, while the rows listed under that day still include the
  // void ones.
  return {
    bugun,
    partiya: qaydPartiyasi(x, p, kun),
    kelish: kelish ? { sana: kelish.sana, keldi: kelish.bosh } : null,
    balans: {
      kirim,
      chiqim,
      tirikBosh: tirik,
      nobud: b.nobud,
      soyildi: b.soyildi,
      tirikSotildi: b.tirikSotildi,
      saralandi: b.saralandi,
      kochirilibKetdi: b.kochirilibKetdi,
      ogohlantirishlar: kelganmi ? b.ogohlantirishlar : [],
    },
    yigindi: { ...yigindi, tengmi: yigindi.natija === tirik },
    kunlar: boshTarixKunlari(tarix, oraliq ?? null, p.kelganSana, p.jojaYoshiKun).map((k) => ({
      ...k,
      jami: boshTarixKunlari(
        k.yozuvlar.filter((q) => q.holat !== "BEKOR"),
        null,
        p.kelganSana,
        p.jojaYoshiKun,
      ).flatMap((j) => j.jami),
    })),
    kunNobud: {
      jami: kunChiqimi.reduce((s, q) => s + q.bosh, 0),
      meyor: kunBoshi === null ? null : Math.round((kunBoshi * NOBUD_MEYORI_BP) / 10_000),
    },
  };
}

/**
 * The row is picked out of the whole history because its counts before and after depend on the
 * events that precede it. The event must belong to this batch, or no row is found despite the
 * assertion. The living count is the present one, not that of the event's day.
 */
export function hodisaTafsiloti(
  holat: Holat,
  x: Xojalik,
  p: Partiya,
  h: Hodisa<"BOSH">,
): BoshHodisaTafsiloti {
  return {
    partiya: qaydPartiyasi(x, p, h.sana),
    qator: tovuqTarixi(holat, x, p).find((q) => q.id === h.id)!,
    holat: holati(h),
    joriy: h.bekor ? null : h.bosh,
    izoh: h.izoh,
    sabab: NOBUD_SABABLARI.find((s) => s.kalit === h.sabab)?.nom ?? null,
    fotolar: fotolari(h),
    tuzatishlar: izlari(holat, h, h.bosh, (n: number) => n),
    tirikBosh: tirikBosh(x, p.id),
  };
}

/** Heads slaughtered on a day. Those that went over the scale into the store were neither sold nor typed. */
export function soyildiKuni(x: Xojalik, kun: SanaKalit): SoyildiKunJavobi {
  const { sana, savdo, qolda } = soyilganKunBoshi(x, kun);
  return { sana, bugunSavdoBoshi: savdo, qoldaBoshi: qolda };
}

// ——— Temperature ———

function haroratKuni(x: Xojalik, p: Partiya, sana: SanaKalit): HaroratKuniJavobi {
  // With no readings the average is passed on as null, while the norm for that age is still given.
  // The number outside the norm is counted reading by reading: 27 and 37 average 32, so a normal
  // average can hide two readings that were not.
  const olchovlar = hodisalar(x, p.id, "HARORAT", { dan: sana, gacha: sana }).map((h) => h.haroratC);
  const agregat = haroratKunAgregati(olchovlar);
  const yosh = yoshKun(p.kelganSana, sana, p.jojaYoshiKun);
  const meyorC = haroratMeyoriC(yosh);
  return {
    sana,
    agregat,
    meyorC,
    yoshKun: yosh,
    oraliq: haroratOraligi(meyorC),
    holat: haroratHolati(agregat?.ortacha ?? null, meyorC),
    yonalish: haroratYonalishi(agregat?.ortacha ?? null, meyorC),
    tashqariSoni: olchovlar.filter((c) => haroratYonalishi(c, meyorC) !== "norma").length,
  };
}

/**
 * A reading is judged by the norm for the batch's age on the day it was taken, so an old reading
 * keeps its own norm. When no judgement comes back, direction, deviation and state are null. The
 * trail's old and new values are renamed to oldingiC and yangiC, with casts because the general
 * trail type is wider than a number.
 */
function haroratOlchovi(holat: Holat, p: Partiya, h: Hodisa<"HARORAT">): HaroratOlchovi {
  const yosh = yoshKun(p.kelganSana, h.sana, p.jojaYoshiKun);
  const meyorC = haroratMeyoriC(yosh);
  const baho = haroratOlchovBahosi(h.haroratC, meyorC);
  return {
    id: h.id,
    haroratC: h.haroratC,
    asliC: asli(h, "haroratC", (c: number) => c),
    sana: h.sana,
    kochirilgan: false,
    bekor: h.bekor,
    tuzatilgan: holati(h) === "TUZATILGAN",
    yonalish: baho?.yonalish ?? null,
    ogish: baho?.ogish ?? null,
    holat: baho?.holat ?? null,
    meyorC,
    yoshKun: yosh,
    izohBor: h.izoh !== null,
    fotoSoni: h.fotolar.length,
    izlar: izlari(holat, h, h.haroratC, (c: number) => c).map(({ oldingi, yangi, ...iz }) => ({
      ...iz,
      oldingiC: oldingi as number | null,
      yangiC: yangi as number | null,
    })),
    ...yozilgan(holat, h),
  };
}

/**
 * The history is given in the reverse of the ledger's order and includes void readings. The
 * reversal happens in place, but on the fresh array that map returns, so the ledger's list is not
 * disturbed.
 */
export const haroratJavobi = (holat: Holat, x: Xojalik, p: Partiya, sana: SanaKalit): HaroratJavobi => ({
  partiya: qaydPartiyasi(x, p, sana),
  bugun: haroratKuni(x, p, sana),
  tarix: hodisalar(x, p.id, "HARORAT", { bekorBilan: true })
    .map((h) => haroratOlchovi(holat, p, h))
    .reverse(),
});

/**
 * The day's summary belongs to the day of the reading and not to today. A reading with no stated
 * source is shown as OLCHOV.
 */
export const haroratTafsiloti = (
  holat: Holat,
  x: Xojalik,
  p: Partiya,
  h: Hodisa<"HARORAT">,
): HaroratTafsiloti => ({
  partiya: qaydPartiyasi(x, p, h.sana),
  kun: haroratKuni(x, p, h.sana),
  qator: { ...haroratOlchovi(holat, p, h), izoh: h.izoh, fotolar: fotolari(h), manba: h.manba ?? "OLCHOV" },
});

// ——— Weighings ———

export const vaznOlchovi = (holat: Holat, h: Hodisa<"VAZN">): VaznOlchovi => {
  // The same person stands for the whole weighing and for each of its parts, as the parts store no
  // name of their own here.
  const kim = { ism: ism(holat, h.kimId) ?? "" };
  // Parts are numbered from 1 in their stored order, and a weighing without parts gives an empty
  // list.
  return {
    id: h.id,
    sana: h.sana,
    vaqt: h.vaqt,
    joy: h.joy ?? "",
    usul: h.usul,
    jamiVaznKg: kg(h.jamiMing),
    olchanganBosh: h.olchanganBosh,
    bekor: h.bekor,
    kim,
    tortishlar: (h.tortishlar ?? []).map((t, i) => ({ tartib: i + 1, kg: kg(t.ming), vaqt: t.vaqt, kim })),
  };
};

export function vaznTafsiloti(holat: Holat, x: Xojalik, p: Partiya, h: Hodisa<"VAZN">): VaznTafsiloti {
  const partiya = qaydPartiyasi(x, p, h.sana);
  // A batch counts as open while its stage expects daily records. Both actions offered at the end
  // need this and a weighing that is not void.
  const ochiq = partiya.kunlikQaydKutiladi;
  const olchov = vaznOlchovi(holat, h);
  // The variation is reckoned only for YAKKA weighings, from their single weights; other methods
  // give null.
  const cvFoiz = h.usul === "YAKKA" ? vaznCvFoiz(olchov.tortishlar.map((t) => t.kg)) : null;
  // Ledger field names are translated to the answer's names. A field missing from this table keeps
  // its own name.
  const maydonlar: Record<string, string> = { jamiMing: "jamiVaznKg", bekor: "bekor" };
  // The trail is asked for raw values, because the right conversion depends on which field was
  // changed and is made per entry below.
  return {
    partiya: { ...partiya, ochiq },
    olchov: { ...olchov, cvFoiz, izoh: h.izoh },
    holat: holati(h),
    bekor: h.bekor,
    izlar: izlari(holat, h, h.jamiMing, (q: unknown) => q as number).map((iz) => {
      // A head count must not be converted as if it were a weight, so it passes through with null.
      // A list of parts becomes text, and what remains is converted as an amount. The array test
      // matters although the type names only numbers and strings, since the cast above lets raw
      // lists through.
      const son = (q: number | string | null) =>
        iz.maydon === "olchanganBosh" || q === null
          ? q
          : Array.isArray(q)
            ? tortishlarMatni(q)
            : kg(Number(q));
      return {
        ...iz,
        maydon: maydonlar[iz.maydon ?? ""] ?? iz.maydon,
        oldingi: son(iz.oldingi),
        yangi: son(iz.yangi),
        kim: iz.kim === null ? null : { ism: iz.kim },
      };
    }),
    amallar: { tuzatish: ochiq && !h.bekor, bekor: ochiq && !h.bekor },
  };
}

/** Single weighings stand in the history as a list of kilograms. */
const tortishlarMatni = (q: { ming: number }[]) => JSON.stringify(q.map((t) => kg(t.ming)));
