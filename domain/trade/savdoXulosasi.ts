/*
 * Sums up sales for a period by day and by customer, and lists the documents of a single day. The
 * totals all come from jamiHisobla, whose callers here drop cancelled documents first where
 * cancelled ones must not count. savdoXulosasi filters once and feeds the same documents to the
 * totals, the days and the customers, so the three views agree on what they cover. Money is in
 * tiyin, and weights and pieces are added in thousandths before they become plain units. The
 * functions keep no state and leave the lists they get unchanged.
 */
import { kalitBoyicha } from "@/domain/core/jadval";
import { kodTaqqosla } from "@/domain/core/matn";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { pulMatn, sotuvQarzi } from "@/domain/core/pul";
import { kunQosh, sanaMatn, yoshKun } from "@/domain/core/sana";
import type { SanaKalit, SanaOraligi } from "@/domain/core/turlar";
import { xojalikDavrSavdosi } from "@/domain/holding/savdo";
import { hujjatMiqdori, type SavdoHujjati, type SavdoHujjatQatori, tafsilotQatori } from "./hujjatMiqdori";
import { type QarzHolati, qarzHolati } from "./qarzMuddati";
import { savdoFoizQoyiladimi } from "./savdo";

/** The id and the name under which sales without a customer are gathered. */
export const SAVDO_NAQD_ID = "naqd";
export const SAVDO_NAQD_ISM = "Mijozsiz (naqd)";
/** The name of a customer whom the viewer's list doesn't hold. */
export const MIJOZ_YASHIRIN = "—";
export const QAYTARISH_ORTIQ = "Qaytarilgan summa hujjat jamisidan oshgan — hujjatni tekshiring";

export interface SavdoMijozi {
  id: string;
  ism: string;
  telefon: string | null;
}

export interface SavdoPartiyasi {
  id: string;
  kod: string;
  /** Its first day and its age in days on that day. */
  boshi: SanaKalit;
  boshlangichYosh: number;
}

export interface SavdoDavri {
  /** "butun" for the whole range. */
  rejim: string;
  oraliq: SanaOraligi | null;
  /** The batch from which the sales are seen. */
  partiya: SavdoPartiyasi | null;
  bugun: SanaKalit;
}

export const savdoBekormi = (h: Pick<SavdoHujjati, "holat">): boolean => h.holat === "STORNO";
/**
 * Both ends belong to the range. Plain comparison works because the keys are written year first
 * with padded months and days, such as 2025-03-02.
 */
const oraliqda = (sana: SanaKalit, o: SanaOraligi) => sana >= o.dan && sana <= o.gacha;

/** The valid documents of the period. */
export function davrHujjatlari(
  hujjatlar: readonly SavdoHujjati[],
  oraliq: SanaOraligi | null,
): SavdoHujjati[] {
  // Without a range there are no documents at all, rather than all of them.
  return oraliq ? hujjatlar.filter((h) => !savdoBekormi(h) && oraliqda(h.sana, oraliq)) : [];
}

export interface SavdoJamlari {
  /** Sales less returns; null when the sums contradict each other. */
  sofTiyin: number | null;
  olindiTiyin: number;
  qarzTiyin: number;
  hujjat: number;
  bosh: number;
  kg: number;
  dona: number;
  /** Share of the net sales that was paid. */
  ulush: number | null;
  ogoh: string | null;
}

/**
 * Counts each document it gets, so a caller that wants valid sales must leave the cancelled ones
 * out beforehand. An empty list has no share, because there are no net sales to divide by.
 */
export function jamiHisobla(hujjatlar: readonly SavdoHujjati[]): SavdoJamlari {
  const { sofSotuvTiyin, tushganTiyin, qarzTiyin } = xojalikDavrSavdosi(hujjatlar);
  let [bosh, kgMing, donaMing, ortiqchaTiyin] = [0, 0, 0, 0];
  for (const h of hujjatlar) {
    const miqdor = hujjatMiqdori(h);
    bosh += miqdor.bosh;
    kgMing += miqdor.kgMing;
    donaMing += miqdor.donaMing;
    // The floor at zero keeps excess returns out of the overpayment: with 100,000 sold, 100,001
    // returned and 1 paid, the extra is 1 and not 2.
    const sof = Math.max(0, h.jamiTiyin - h.qaytarilganTiyin);
    // Taken document by document, so one sale's debt can't hide another's overpayment: 120,000
    // paid on 100,000 gives 20,000 even beside an unpaid sale.
    ortiqchaTiyin += Math.max(0, h.tolanganTiyin - h.qaytganPulTiyin - sof);
  }
  const ogohlar: string[] = [];
  if (sofSotuvTiyin == null) ogohlar.push("Qaytarish savdodan oshgan — ma'lumot tekshirilsin");
  if (ortiqchaTiyin > 0) ogohlar.push(`To'langan summa savdodan oshgan (${pulMatn(ortiqchaTiyin)})`);
  // ulush is null both for unknown and for zero net sales, which avoids dividing by zero. It can
  // pass 1 when more was paid than sold.
  return {
    sofTiyin: sofSotuvTiyin,
    olindiTiyin: tushganTiyin,
    qarzTiyin,
    hujjat: hujjatlar.length,
    bosh,
    kg: mingdanBirdanMiqdor(kgMing),
    dona: mingdanBirdanMiqdor(donaMing),
    ulush: sofSotuvTiyin ? tushganTiyin / sofSotuvTiyin : null,
    ogoh: ogohlar.join("; ") || null,
  };
}

export function savdoOraliqMatni({ rejim, oraliq, partiya }: SavdoDavri): string {
  // The mode is looked at before the range, so a range that is also set doesn't show in the text.
  if (rejim === "butun") return partiya ? "butun partiya" : "butun davr";
  if (!oraliq) return "ma'lumot yo'q";
  const { dan, gacha } = oraliq;
  return dan === gacha ? sanaMatn(dan) : `${sanaMatn(dan)} – ${sanaMatn(gacha)}`;
}

export type OraliqJavobi = SanaOraligi & { matn: string };
export interface PartiyaJavobi {
  id: string;
  kod: string;
  /** Its age today. */
  kun: number | null;
}

export function oraliqJavobi(davr: SavdoDavri): OraliqJavobi | null {
  return davr.oraliq && { dan: davr.oraliq.dan, gacha: davr.oraliq.gacha, matn: savdoOraliqMatni(davr) };
}

/**
 * The age on a given day, counted on from the age at the start: 1 day on 20 February gives 10 on 1
 * March. Without a batch it is null.
 */
const partiyaKuni = (partiya: SavdoPartiyasi | null, sana: SanaKalit) =>
  partiya && yoshKun(partiya.boshi, sana, partiya.boshlangichYosh);

export function partiyaJavobi({ partiya, bugun }: SavdoDavri): PartiyaJavobi | null {
  return partiya && { id: partiya.id, kod: partiya.kod, kun: partiyaKuni(partiya, bugun) };
}

export type SavdoKuni = Omit<SavdoJamlari, "ogoh"> & {
  sana: SanaKalit;
  kun: number | null;
  belgi: "YOQ" | "QARZ" | "TOLANGAN";
};

export function kunQatori(
  sana: SanaKalit,
  hujjatlar: readonly SavdoHujjati[],
  partiya: SavdoPartiyasi | null,
): SavdoKuni {
  // The warning is taken out because a day's row has no place for it; it remains in the totals of
  // the period.
  const { ogoh: _, ...jami } = jamiHisobla(hujjatlar);
  // The empty day is tested first, since having no debt would otherwise make it look paid.
  const belgi = hujjatlar.length === 0 ? "YOQ" : jami.qarzTiyin > 0 ? "QARZ" : "TOLANGAN";
  return { sana, kun: partiyaKuni(partiya, sana), belgi, ...jami };
}

/** Takes the documents as they are: cancelled ones are for the caller to leave out. */
export function savdoKunlari(
  hujjatlar: readonly SavdoHujjati[],
  oraliq: SanaOraligi | null,
  partiya: SavdoPartiyasi | null,
  rejim: "har-kun" | "hujjatli",
): SavdoKuni[] {
  if (!oraliq) return [];
  const kunlar = kalitBoyicha(hujjatlar, (h) => h.sana);
  const sanalar: SanaKalit[] = [];
  if (rejim === "har-kun") {
    // Walks the calendar and not the documents, so days without sales get a row too. A range whose
    // start is after its end gives no rows.
    for (let sana = oraliq.dan; sana <= oraliq.gacha; sana = kunQosh(sana, 1)) sanalar.push(sana);
  } else {
    for (const sana of kunlar.keys()) if (oraliqda(sana, oraliq)) sanalar.push(sana);
    // The groups follow the order of the documents, which needn't be by date.
    sanalar.sort(kodTaqqosla);
  }
  return sanalar.map((sana) => kunQatori(sana, kunlar.get(sana) ?? [], partiya));
}

export type MijozSavdosi = Pick<
  SavdoJamlari,
  "hujjat" | "bosh" | "kg" | "dona" | "sofTiyin" | "olindiTiyin" | "qarzTiyin"
> &
  SavdoMijozi & { oxirgiSana: SanaKalit; holat: "NAQD" | "QARZ" | "TOLANGAN" };

export function savdoXulosasi(
  hujjatlar: readonly SavdoHujjati[],
  mijozlar: readonly SavdoMijozi[],
  davr: SavdoDavri,
): {
  partiya: PartiyaJavobi | null;
  oraliq: OraliqJavobi | null;
  jami: SavdoJamlari;
  kunlar: SavdoKuni[];
  mijozlar: MijozSavdosi[];
} {
  // Every part of the answer below is built from this one filtered list, so a cancelled sale can't
  // slip into just one of them.
  const tanlangan = davrHujjatlari(hujjatlar, davr.oraliq);
  const royxat = new Map(mijozlar.map((m) => [m.id, m]));
  const qatorlar = Array.from(
    kalitBoyicha(tanlangan, (h) => h.mijozId ?? SAVDO_NAQD_ID),
    ([id, uniki]): MijozSavdosi => {
      // Sales without a customer share the key space of customer ids, so no real customer may have
      // the id SAVDO_NAQD_ID. Their row is NAQD even when it has a debt.
      const naqdmi = id === SAVDO_NAQD_ID;
      const { ogoh: _, ulush: __, ...jami } = jamiHisobla(uniki);
      // A group exists only because some document opened it, so it has a last date and the
      // assertion on oxirgiSana holds. A customer missing from the list still gets a row, under
      // MIJOZ_YASHIRIN.
      return {
        id,
        ism: naqdmi ? SAVDO_NAQD_ISM : (royxat.get(id)?.ism ?? MIJOZ_YASHIRIN),
        telefon: naqdmi ? null : (royxat.get(id)?.telefon ?? null),
        ...jami,
        oxirgiSana: uniki.map((h) => h.sana).sort(kodTaqqosla)[uniki.length - 1]!,
        holat: naqdmi ? "NAQD" : jami.qarzTiyin > 0 ? "QARZ" : "TOLANGAN",
      };
    },
  );
  // NAQD goes last whatever it owes; then come larger debts, then larger net sales with an unknown
  // net taken as zero. Name and id settle the remaining ties, so the order doesn't depend on that
  // of the documents.
  qatorlar.sort(
    (a, b) =>
      Number(a.holat === "NAQD") - Number(b.holat === "NAQD") ||
      b.qarzTiyin - a.qarzTiyin ||
      (b.sofTiyin ?? 0) - (a.sofTiyin ?? 0) ||
      kodTaqqosla(a.ism, b.ism) ||
      kodTaqqosla(a.id, b.id),
  );
  // The totals are worked out from the documents and not by adding up the customers' rows, so the
  // overpayment and unknown net are judged over the whole period.
  return {
    partiya: partiyaJavobi(davr),
    oraliq: oraliqJavobi(davr),
    jami: jamiHisobla(tanlangan),
    kunlar: savdoKunlari(tanlangan, davr.oraliq, davr.partiya, "har-kun"),
    mijozlar: qatorlar,
  };
}

export interface HujjatHolati {
  kalit: QarzHolati | "TOLANGAN";
  kun: number | null;
}

export function hujjatHolati(qarzTiyin: number, muddat: SanaKalit | null, bugun: SanaKalit): HujjatHolati {
  // Once nothing is owed the due date no longer matters. With a debt, a due date of 8 March seen
  // on 10 March gives KECHIKDI and 2 days.
  if (qarzTiyin <= 0) return { kalit: "TOLANGAN", kun: null };
  const { holat, kun } = qarzHolati(muddat, bugun);
  return { kalit: holat, kun };
}

/** All discounts of the lines, and what percent of their sums they are. */
export function hujjatChegirmasi(qatorlar: readonly SavdoHujjatQatori[]): {
  tiyin: number;
  foiz: number | null;
} {
  const tiyin = qatorlar.reduce((jami, q) => jami + (q.chegirmaTiyin ?? 0), 0);
  const summa = qatorlar.reduce((jami, q) => jami + q.summaTiyin, 0);
  // No discount gives null rather than 0 percent, and so does a sum that can't be divided by.
  // 15,000 off lines worth 300,000 is 5.
  return { tiyin, foiz: tiyin === 0 || summa <= 0 ? null : (tiyin / summa) * 100 };
}

export interface SavdoKunHujjati {
  id: string;
  raqam: string;
  mijozId: string | null;
  mijoz: string;
  /** Kind, name and price of the line with the largest sum. */
  turi: string | null;
  nom: string;
  qatorSoni: number;
  narxTiyin: number | null;
  narxBirligi: string | null;
  kg: number;
  bosh: number;
  dona: number;
  goshtKg: number;
  tirikKg: number;
  /** Prices and percent of the largest line measured in kilograms. */
  sotilganNarxTiyin: number | null;
  kgNarxTiyin: number | null;
  kgFoiz: number | null;
  chegirmaFoiz: number | null;
  /**
   * Unlike the net of the totals this one isn't held back: it goes below zero when returns exceed
   * the sale, and ogoh is then set.
   */
  sofTiyin: number;
  olindiTiyin: number;
  qarzTiyin: number;
  holat: HujjatHolati;
  bekor: boolean;
  ogoh: string | null;
  versiya: number;
  tahrirSana: string | null;
}

/** The first of the lines with the largest sum. */
function engKatta(qatorlar: readonly SavdoHujjatQatori[]): SavdoHujjatQatori | undefined {
  let katta = qatorlar[0];
  // The strict comparison keeps the earlier line on equal sums. With no lines the loop doesn't
  // run, so the assertion is never reached and the result is undefined.
  for (const q of qatorlar) if (q.summaTiyin > katta!.summaTiyin) katta = q;
  return katta;
}

function kunHujjati(
  h: SavdoHujjati,
  mijozlar: ReadonlyMap<string, SavdoMijozi>,
  bugun: SanaKalit,
): SavdoKunHujjati {
  const asosiy = engKatta(h.qatorlar);
  // Chosen apart from the main line, which may be sold by the piece: chicks for 200,000 can name
  // the document while meat for 100,000 gives its price per kilogram.
  const kgQatori = engKatta(h.qatorlar.filter((q) => tafsilotQatori(q).miqdorKg != null));
  const miqdor = hujjatMiqdori(h);
  const bekor = savdoBekormi(h);
  // A cancelled sale owes nothing whatever its sums say, and hujjatHolati then gives it TOLANGAN;
  // bekor is what tells it from a paid one.
  const qarzTiyin = bekor ? 0 : sotuvQarzi(h);
  // The line's percent is shown only where its kind and price unit allow one. A percent of zero is
  // turned into null below.
  const foizliMi = kgQatori?.turi && savdoFoizQoyiladimi(kgQatori.turi, kgQatori.narxBirligi);
  return {
    id: h.id,
    raqam: h.raqam,
    mijozId: h.mijozId,
    mijoz: h.mijozId == null ? SAVDO_NAQD_ISM : (mijozlar.get(h.mijozId)?.ism ?? MIJOZ_YASHIRIN),
    turi: asosiy?.turi ?? null,
    nom: asosiy?.nom || "—",
    qatorSoni: h.qatorlar.length,
    narxTiyin: asosiy?.narxTiyin ?? null,
    narxBirligi: asosiy?.narxBirligi ?? null,
    kg: mingdanBirdanMiqdor(miqdor.kgMing),
    bosh: miqdor.bosh,
    dona: mingdanBirdanMiqdor(miqdor.donaMing),
    goshtKg: mingdanBirdanMiqdor(miqdor.goshtMing),
    tirikKg: mingdanBirdanMiqdor(miqdor.tirikMing),
    sotilganNarxTiyin: kgQatori ? tafsilotQatori(kgQatori).sotilganNarxTiyin : null,
    kgNarxTiyin: kgQatori?.narxTiyin ?? null,
    kgFoiz: foizliMi && kgQatori.chegirmaFoiz && kgQatori.chegirmaFoiz > 0 ? kgQatori.chegirmaFoiz : null,
    chegirmaFoiz: kgQatori ? hujjatChegirmasi(h.qatorlar).foiz : null,
    sofTiyin: h.jamiTiyin - h.qaytarilganTiyin,
    olindiTiyin: h.tolanganTiyin - h.qaytganPulTiyin,
    qarzTiyin,
    holat: hujjatHolati(qarzTiyin, h.muddat, bugun),
    bekor,
    ogoh: h.qaytarilganTiyin > h.jamiTiyin ? QAYTARISH_ORTIQ : null,
    versiya: h.versiya ?? 1,
    tahrirSana: h.tahrirSana ?? null,
  };
}

/** Cancelled documents are listed too, but don't count in the totals. */
export function savdoKunHujjatlari(
  hujjatlar: readonly SavdoHujjati[],
  mijozlar: readonly SavdoMijozi[],
  sana: SanaKalit,
  davr: SavdoDavri,
): { sana: SanaKalit; kun: number | null; jami: SavdoJamlari; hujjatlar: SavdoKunHujjati[] } {
  const royxat = new Map(mijozlar.map((m) => [m.id, m]));
  // The day alone decides: the range in davr isn't applied here, and davr serves just for the
  // batch and the current day.
  const kunniki = hujjatlar.filter((h) => h.sana === sana);
  return {
    sana,
    kun: partiyaKuni(davr.partiya, sana),
    jami: jamiHisobla(kunniki.filter((h) => !savdoBekormi(h))),
    hujjatlar: kunniki.map((h) => kunHujjati(h, royxat, davr.bugun)),
  };
}
