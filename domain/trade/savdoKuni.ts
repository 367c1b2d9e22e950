/*
 * Works out what the birds of one batch that left in a range of days cost, brought in and earned.
 * `savdoKunPartiyaBloki` adds up the days, puts each sale line of the range into exactly one of
 * six sums, and has `yol` turn the carcass, part and live sums into roads; the other three become
 * leftovers. Money that finds no road is also kept as a leftover, so that the parts still add up
 * to the day profit, which `tovuqYoliFarqi` measures. Sums are created anew on each call, and
 * nothing passed in is changed.
 */
import { kodTaqqosla, nomTaqqosla } from "@/domain/core/matn";
import { pulMatn } from "@/domain/core/pul";
import { jamla } from "@/domain/core/son";
import { SOYISH_TASDIQLANGAN } from "@/domain/core/soyish";
import type { SanaKalit, SanaOraligi } from "@/domain/core/turlar";
import { aniqMiqdorMatn, qatorHisobKgE7 } from "./hujjatMiqdori";
import type { ChiqimTuri, KunFoydasi, KunPuli } from "./partiyaPuli";
import { soyilganBoshYoziladimi } from "./savdo";

// One batch's birds that left it in a day or a range of days, followed on two roads: slaughtered and sold as
// meat, or sold alive. Per-head figures are fractions of a tiyin, and only the texts round them.

/** The ways in which a slaughter is confirmed. */
export const SOYISH_TASDIQ_HOLATLARI = SOYISH_TASDIQLANGAN;

/**
 * Masses are summed as whole numbers of 1/10⁷ kg and divided by this only for display.
 */
const E7_KG = 10_000_000;
/**
 * Turns thousandths of a kilogram into 1/10⁷ kg: 200,000 thousandths (200 kg) become
 * 2,000,000,000, and 10 percent of that is 200,000,000, still whole.
 */
const E7_MINGDA = 10_000;

export interface KunSavdoQatori {
  sana: SanaKalit;
  turi: string | null;
  qism: string | null;
  /** The meat lot it was sold from: the batch, the heads and the day of its slaughter. */
  lot: { broilerBatchId: string | null; bosh: number | null; sana: SanaKalit } | null;
  /** The batch that live birds came from. */
  broilerBatchId: string | null;
  /**
   * Thousandths of the line's own unit. For meat it is read as kilograms, while live birds are
   * weighed by `vaznMing`.
   */
  miqdorMing: number;
  /**
   * Null means that no weight was written; on the live road one such line hides the kilograms and
   * the price.
   */
  vaznMing: number | null;
  bosh: number | null;
  summaTiyin: number;
  /**
   * The whole discount of the line, with the percent part in `foizChegirmaTiyin` already inside
   * it. Subtracting both from the sum would take the percent off twice.
   */
  chegirmaTiyin: number | null;
  foizChegirmaTiyin: number | null;
  chegirmaFoiz: number | null;
  mahsulot: { id: string; nom: string; birlik: string } | null;
}

export interface SavdoKunPartiyaMalumoti {
  /**
   * Both ends belong to the range.
   */
  oraliq: SanaOraligi;
  /** In date order, with the profit row of the same position in `foydalar`. */
  kunlar: readonly { sana: SanaKalit; hodisa: Pick<Record<ChiqimTuri, number>, "soyildi" | "sotildi"> }[];
  foydalar: readonly Omit<KunFoydasi, "sana" | "bosh">[];
  qatorlar: readonly KunSavdoQatori[];
  partiyaId: string;
  /**
   * Refunds as positive amounts; they lower the profit and belong to no road.
   */
  qaytarishlar: readonly KunPuli[];
  pulKorinadi: boolean;
  /** Heads in the batch's slaughter documents. */
  hujjatBosh: number;
  /** Meat of the batch still in stock. */
  lotQoldiqKg: number;
}

/**
 * Fields above `jami` are for one head, those in `jami` for the whole road. Null means unknown or
 * hidden, never zero.
 */
export interface TovuqYoli {
  bosh: number;
  boshTannarxTiyin: number | null;
  yalpiKg: number | null;
  hisobKg: number | null;
  /**
   * The average percent weighted by mass, not the mean of the lines' percents.
   */
  chegirmaFoiz: number | null;
  narxKgTiyin: number | null;
  /**
   * Carcass money after the percent discount but before the others, which `qoshimchaChegirmaTiyin`
   * holds.
   */
  karkasTiyin: number | null;
  qismTiyin: number | null;
  qoshimchaChegirmaTiyin: number | null;
  sotuvTiyin: number | null;
  soyimTiyin: number | null;
  foydaTiyin: number | null;
  jami: {
    /**
     * Masses here stay filled when money is hidden or heads don't match, and they leave out the
     * weight of the separately sold parts.
     */
    yalpiE7: number;
    chegirmaE7: number;
    hisobE7: number;
    sofTiyin: number | null;
    tannarxTiyin: number | null;
    soyimTiyin: number | null;
    foydaTiyin: number | null;
  };
  ogohlar: string[];
}

/** Off the roads: meat without a lot of this batch (Z), other goods (X), meat slaughtered on other days (O). */
export type YolsizToplam = "Z" | "X" | "O";
/**
 * One row for each product within a group; lines without a product share a single row of their
 * group.
 */
export interface YolsizQator {
  toplam: YolsizToplam;
  productId: string | null;
  nom: string | null;
  birlik: string | null;
  miqdorMing: number;
  tiyin: number | null;
}
export interface YolsizGosht {
  yalpiE7: number;
  tiyin: number | null;
}

export interface SavdoKunPartiyaBloki {
  kod: string;
  soyildi: number;
  sotildi: number;
  boshTannarxTiyin: number | null;
  chiqqanTannarxTiyin: number | null;
  sofSavdoTiyin: number | null;
  foydaTiyin: number | null;
  goshtYoli: TovuqYoli | null;
  tirikYoli: TovuqYoli | null;
  qoldiq: {
    boshsizGosht: YolsizGosht;
    boshqaKunGosht: YolsizGosht;
    boshqaTurTiyin: number | null;
    /**
     * Sales that belong to a road whose head count is 0 in this range, so that the road itself is
     * null.
     */
    yolsizSotuvTiyin: number | null;
    yolsizSoyimTiyin: number | null;
    qaytarishTiyin: number | null;
    qaytarishSoni: number;
    qatorlar: YolsizQator[];
  };
  dastlabki: string | null;
  ogoh: string | null;
}

/**
 * A mismatch does more than warn: `savdoKunPartiyaBloki` also blanks nearly all per-head figures
 * of the meat road, since the divisor is in doubt.
 */
export function soyishManbaOgohi(hujjatBosh: number, soyildi: number): string | null {
  if (hujjatBosh === soyildi) return null;
  return `So'yish hujjatlari ${hujjatBosh} bosh, jo'ja chiqimi ${soyildi} bosh`;
}

export function lotQoldiqOgohi(qoldiqKg: number): string | null {
  return qoldiqKg > 0 ? `Foyda dastlabki — ${aniqMiqdorMatn(qoldiqKg)} kg go'sht hali omborda` : null;
}

type YolToplami = "karkas" | "qism" | "tirik";

/** The sum of some sale lines; Foiz is the discount that comes from a percent, Boshqa every other. */
interface Yigindi {
  yalpiMing: number;
  chegirmaE7: number;
  yalpiTiyin: number;
  foizTiyin: number;
  boshqaTiyin: number;
  sofTiyin: number;
  bosh: number;
  vaznsizBosh: number;
  vaznsizQator: number;
}

const yangiYigindi = (): Yigindi => ({
  yalpiMing: 0,
  chegirmaE7: 0,
  yalpiTiyin: 0,
  foizTiyin: 0,
  boshqaTiyin: 0,
  sofTiyin: 0,
  bosh: 0,
  vaznsizBosh: 0,
  vaznsizQator: 0,
});

/**
 * Money is added in every case, mass only when it is known, so a line without a weight still
 * counts in full in the sales.
 */
function qosh(y: Yigindi, q: KunSavdoQatori, massaMing: number | null): void {
  const chegirma = q.chegirmaTiyin ?? 0;
  const foizdan = q.foizChegirmaTiyin ?? 0;
  y.yalpiTiyin += q.summaTiyin;
  y.foizTiyin += foizdan;
  // What remains after the percent part: 40,000,000 − 30,000,000 = 10,000,000.
  y.boshqaTiyin += chegirma - foizdan;
  y.sofTiyin += q.summaTiyin - chegirma;
  y.bosh += q.bosh ?? 0;
  if (massaMing == null) {
    y.vaznsizBosh += q.bosh ?? 0;
    y.vaznsizQator++;
    return;
  }
  const { turi, chegirmaFoiz } = q;
  y.yalpiMing += massaMing;
  y.chegirmaE7 +=
    qatorHisobKgE7({ yalpiMing: massaMing, qaytganMing: 0, chegirmaFoiz, turi })?.chegirmaE7 ?? 0;
}

/** Records from outside the batch's days count on the nearest of them. */
function kunTopuvchi(kunlar: SavdoKunPartiyaMalumoti["kunlar"]): (sana: SanaKalit) => SanaKalit {
  // Date keys compare as text in calendar order. With days from the 9th to the 11th, a sale on the
  // 12th counts as the 11th. With no days at all a date stays as it is.
  const birinchi = kunlar[0]?.sana;
  const oxirgi = kunlar[kunlar.length - 1]?.sana;
  return (sana) => {
    if (birinchi !== undefined && sana < birinchi) return birinchi;
    return oxirgi !== undefined && sana > oxirgi ? oxirgi : sana;
  };
}

function toplami(
  q: KunSavdoQatori,
  partiyaId: string,
  oraliqdami: (sana: SanaKalit) => boolean,
): YolToplami | YolsizToplam {
  if (q.turi === "GOSHT") {
    // A lot with null or zero heads has no birds to carry the cost, so its meat can't join the
    // road even when the batch matches.
    if (!q.lot || q.lot.broilerBatchId !== partiyaId || !((q.lot.bosh ?? 0) > 0)) return "Z";
    // The cost of those birds lies in the days of their slaughter; counting the sale on this road
    // would set income against the wrong heads.
    if (!oraliqdami(q.lot.sana)) return "O";
    return soyilganBoshYoziladimi(q.qism) ? "karkas" : "qism";
  }
  // Live birds of another batch fall to X together with eggs and other goods.
  return q.turi === "TIRIK" && q.broilerBatchId === partiyaId ? "tirik" : "X";
}

/**
 * Both callers pass `bosh` above 0, which every division by it relies on.
 */
function yol(k: {
  bosh: number;
  tannarxTiyin: number | null;
  asosiy: Yigindi;
  qismlar?: Yigindi;
  soyimTiyin: number;
  /** Whether money may be shown. */
  pul: boolean;
  manbaMos: boolean;
  kgYashirin: boolean;
  narxYashirin: boolean;
  ogohlar: string[];
}): TovuqYoli {
  const { bosh, asosiy, qismlar = yangiYigindi(), tannarxTiyin, soyimTiyin } = k;
  // Only the main sum gives weight. Parts add money but no kilograms, as they come from the same
  // birds.
  const yalpiE7 = asosiy.yalpiMing * E7_MINGDA;
  const hisobE7 = yalpiE7 - asosiy.chegirmaE7;
  const sofTiyin = asosiy.sofTiyin + qismlar.sofTiyin;
  const karkasTiyin = asosiy.yalpiTiyin - asosiy.foizTiyin;
  // Per-head money needs permission and matching heads; kilograms need matching heads and no
  // reason to hide them, but no permission.
  const mos = k.pul && k.manbaMos;
  const kgli = k.manbaMos && !k.kgYashirin;
  const boshiga = (tiyin: number) => (mos ? tiyin / bosh : null);
  // An unknown cost makes the profit unknown instead of counting as 0. Hiding happens later, when
  // the result is built.
  const foydasi = tannarxTiyin == null ? null : sofTiyin - tannarxTiyin - soyimTiyin;
  return {
    bosh,
    boshTannarxTiyin: k.pul && tannarxTiyin != null ? tannarxTiyin / bosh : null,
    yalpiKg: kgli ? yalpiE7 / E7_KG / bosh : null,
    hisobKg: kgli ? hisobE7 / E7_KG / bosh : null,
    chegirmaFoiz: kgli && yalpiE7 !== 0 ? (asosiy.chegirmaE7 / yalpiE7) * 100 : null,
    narxKgTiyin: mos && !k.narxYashirin && hisobE7 > 0 ? (karkasTiyin * E7_KG) / hisobE7 : null,
    karkasTiyin: boshiga(karkasTiyin),
    qismTiyin: boshiga(qismlar.yalpiTiyin - qismlar.foizTiyin),
    qoshimchaChegirmaTiyin: boshiga(asosiy.boshqaTiyin + qismlar.boshqaTiyin),
    sotuvTiyin: boshiga(sofTiyin),
    soyimTiyin: boshiga(soyimTiyin),
    foydaTiyin: foydasi == null ? null : boshiga(foydasi),
    jami: {
      yalpiE7,
      chegirmaE7: asosiy.chegirmaE7,
      hisobE7,
      sofTiyin: k.pul ? sofTiyin : null,
      tannarxTiyin: k.pul ? tannarxTiyin : null,
      soyimTiyin: k.pul ? soyimTiyin : null,
      foydaTiyin: k.pul ? foydasi : null,
    },
    ogohlar: k.ogohlar,
  };
}

/** Heads that left in the range and what they cost; a cost is unknown as soon as one day's is. */
function kunlarJami(m: SavdoKunPartiyaMalumoti) {
  const jami = {
    kunSoni: 0,
    soyildi: 0,
    sotildi: 0,
    soyilganTannarx: 0 as number | null,
    sotilganTannarx: 0 as number | null,
    chiqqanTannarx: 0 as number | null,
    foyda: 0 as number | null,
    sofSavdo: 0,
    soyim: 0,
    boshTannarx: null as number | null,
  };
  for (const [i, { sana, hodisa }] of m.kunlar.entries()) {
    // Days and profit rows are paired by position alone, so sorting or filtering one list without
    // the other would give days a wrong cost.
    const kun = m.foydalar[i];
    if (!kun || sana < m.oraliq.dan || sana > m.oraliq.gacha) continue;
    // No heads cost 0 even when the day's cost per head is unknown; otherwise an idle day would
    // make the whole range unknown.
    const tannarxi = (bosh: number) =>
      bosh === 0 ? 0 : kun.boshTannarxTiyin == null ? null : bosh * kun.boshTannarxTiyin;
    jami.kunSoni++;
    jami.soyildi += hodisa.soyildi;
    jami.sotildi += hodisa.sotildi;
    jami.soyilganTannarx = jamla(jami.soyilganTannarx, tannarxi(hodisa.soyildi));
    jami.sotilganTannarx = jamla(jami.sotilganTannarx, tannarxi(hodisa.sotildi));
    jami.chiqqanTannarx = jamla(jami.chiqqanTannarx, kun.chiqqanTannarxTiyin);
    jami.foyda = jamla(jami.foyda, kun.foydaTiyin);
    jami.sofSavdo += kun.sofSavdoTiyin;
    jami.soyim += kun.soyimTiyin;
    // Overwritten each day, so it is meaningful only when the range holds one day; the lines after
    // the loop settle the other cases.
    jami.boshTannarx = kun.boshTannarxTiyin;
  }
  const ketdi = jami.soyildi + jami.sotildi;
  const tannarx = jamla(jami.soyilganTannarx, jami.sotilganTannarx);
  // Weighted by heads: 60 birds at 2,000,000 and 40 at 2,500,000 give 220,000,000 / 100 =
  // 2,200,000. If no bird left, a single day keeps its own cost per head, and several days have
  // none.
  if (ketdi > 0) jami.boshTannarx = tannarx == null ? null : tannarx / ketdi;
  else if (jami.kunSoni !== 1) jami.boshTannarx = null;
  return jami;
}

export function savdoKunPartiyaBloki(kod: string, m: SavdoKunPartiyaMalumoti): SavdoKunPartiyaBloki {
  const kuni = kunTopuvchi(m.kunlar);
  // Moves a date onto the batch's days before comparing. Sales, slaughter days of lots and refunds
  // all pass through it, so they agree on which day they count.
  const oraliqdami = (sana: SanaKalit) => kuni(sana) >= m.oraliq.dan && kuni(sana) <= m.oraliq.gacha;
  const jami = kunlarJami(m);
  const { soyildi, sotildi } = jami;
  // With no counted day the totals are zeros that nobody measured, so money becomes null as if it
  // were hidden.
  const pul = m.pulKorinadi && jami.kunSoni > 0;
  const pulli = (tiyin: number | null) => (pul ? tiyin : null);

  const yigindilar: Record<YolToplami | YolsizToplam, Yigindi> = {
    karkas: yangiYigindi(),
    qism: yangiYigindi(),
    tirik: yangiYigindi(),
    Z: yangiYigindi(),
    X: yangiYigindi(),
    O: yangiYigindi(),
  };
  const yolsizlar = new Map<string, YolsizQator & { tiyin: number }>();
  for (const q of m.qatorlar) {
    // The day of sale decides whether a line counts at all; the lot's slaughter day is looked at
    // only afterwards, in `toplami`.
    if (!oraliqdami(q.sana)) continue;
    const toplam = toplami(q, m.partiyaId, oraliqdami);
    // X holds goods in pieces, heads or kilograms, which can't be added as one mass, so it gets
    // null and only its money is used.
    qosh(yigindilar[toplam], q, toplam === "X" ? null : toplam === "tirik" ? q.vaznMing : q.miqdorMing);
    if (toplam !== "Z" && toplam !== "X" && toplam !== "O") continue;
    const { id: productId = null, nom = null, birlik = null } = q.mahsulot ?? {};
    // The group is part of the key, so one product sold both from a foreign lot and from another
    // day's lot keeps two rows.
    const kalit = productId == null ? toplam : `${toplam}:${productId}`;
    const yolsiz = yolsizlar.get(kalit) ?? { toplam, productId, nom, birlik, miqdorMing: 0, tiyin: 0 };
    // The map holds the same object that the next two lines add to, which is why it can be stored
    // before it is filled.
    yolsizlar.set(kalit, yolsiz);
    yolsiz.miqdorMing += q.miqdorMing;
    yolsiz.tiyin += q.summaTiyin - (q.chegirmaTiyin ?? 0);
  }
  const { karkas, qism, tirik, Z, X, O } = yigindilar;
  const qaytarishlar = m.qaytarishlar.filter((q) => oraliqdami(q.sana));

  const ogoh = soyishManbaOgohi(m.hujjatBosh, soyildi);
  const goshtYoli =
    soyildi > 0
      ? yol({
          bosh: soyildi,
          tannarxTiyin: jami.soyilganTannarx,
          asosiy: karkas,
          qismlar: qism,
          soyimTiyin: jami.soyim,
          pul,
          manbaMos: ogoh == null,
          kgYashirin: m.lotQoldiqKg > 0,
          narxYashirin: false,
          ogohlar: ogoh == null ? [] : [ogoh],
        })
      : null;
  const tirikOgohlari: string[] = [];
  // Heads on the sale lines are checked against heads that left the batch, as the slaughter
  // documents are for meat.
  if (tirik.bosh !== sotildi) {
    tirikOgohlari.push(`Tirik sotuv ${tirik.bosh} bosh, jo'ja chiqimi ${sotildi} bosh`);
  }
  // One missing weight hides the price as well: money of all lines over the weight of some would
  // come out too high. Meat still in stock hides only the kilograms.
  const vaznsiz = tirik.vaznsizQator > 0;
  if (vaznsiz) tirikOgohlari.push(`${tirik.vaznsizBosh} bosh tirik sotuvda vazn yozilmagan`);
  const tirikYoli =
    sotildi > 0
      ? yol({
          bosh: sotildi,
          tannarxTiyin: jami.sotilganTannarx,
          asosiy: tirik,
          soyimTiyin: 0,
          pul,
          manbaMos: tirik.bosh === sotildi,
          kgYashirin: vaznsiz,
          narxYashirin: vaznsiz,
          ogohlar: tirikOgohlari,
        })
      : null;

  // A null road hands its sales, and the meat road also its slaughter cost, to `qoldiq`; dropping
  // either would upset the balance that `tovuqYoliFarqi` measures.
  return {
    kod,
    soyildi,
    sotildi,
    boshTannarxTiyin: pulli(jami.boshTannarx),
    chiqqanTannarxTiyin: pulli(jami.chiqqanTannarx),
    sofSavdoTiyin: pulli(jami.sofSavdo),
    foydaTiyin: pulli(jami.foyda),
    goshtYoli,
    tirikYoli,
    qoldiq: {
      boshsizGosht: { yalpiE7: Z.yalpiMing * E7_MINGDA, tiyin: pulli(Z.sofTiyin) },
      boshqaKunGosht: { yalpiE7: O.yalpiMing * E7_MINGDA, tiyin: pulli(O.sofTiyin) },
      boshqaTurTiyin: pulli(X.sofTiyin),
      yolsizSotuvTiyin: pulli(
        (goshtYoli ? 0 : karkas.sofTiyin + qism.sofTiyin) + (tirikYoli ? 0 : tirik.sofTiyin),
      ),
      yolsizSoyimTiyin: pulli(goshtYoli ? 0 : jami.soyim),
      qaytarishTiyin: pulli(qaytarishlar.reduce((s, q) => s + q.tiyin, 0)),
      qaytarishSoni: qaytarishlar.length,
      qatorlar: Array.from(yolsizlar.values(), (y) => ({ ...y, tiyin: pulli(y.tiyin) })).sort(
        (a, b) => kodTaqqosla(b.toplam, a.toplam) || nomTaqqosla(a.nom ?? "", b.nom ?? ""),
      ),
    },
    dastlabki: m.pulKorinadi ? lotQoldiqOgohi(m.lotQoldiqKg) : null,
    ogoh,
  };
}

/** By how much the block's parts miss its day profit: 0 when nothing was counted twice or left out. */
export function tovuqYoliFarqi(blok: SavdoKunPartiyaBloki): number | null {
  const { boshsizGosht, boshqaKunGosht, ...q } = blok.qoldiq;
  // A road that doesn't exist counts as 0, since its money is in the leftovers. A road that exists
  // with an unknown profit makes the whole difference null.
  const qoshiladi = jamla(
    blok.goshtYoli ? blok.goshtYoli.jami.foydaTiyin : 0,
    blok.tirikYoli ? blok.tirikYoli.jami.foydaTiyin : 0,
    boshsizGosht.tiyin,
    boshqaKunGosht.tiyin,
    q.boshqaTurTiyin,
    q.yolsizSotuvTiyin,
  );
  // Slaughter cost without a road and refunds are subtracted along with the day profit, because no
  // road has borne them. Fractional costs can leave a tiny remainder instead of an exact 0.
  const ayiriladi = jamla(q.yolsizSoyimTiyin, q.qaytarishTiyin, blok.foydaTiyin);
  return qoshiladi == null || ayiriladi == null ? null : qoshiladi - ayiriladi;
}

export function savdoKunHisobotMatnlari(h: {
  partiya: SavdoKunPartiyaBloki | null;
  pulKorinadi: boolean;
  sotuv: { hujjat: number; sofTiyin: number | null };
  partiyasizBosh: number;
}): {
  soyildi: string;
  sotildi: string | null;
  tannarx: string;
  sotuv: string;
  partiyasiz: string | null;
  foyda: string;
} {
  const { partiya, sotuv, partiyasizBosh } = h;
  // Without a batch the heads read 0 while cost and profit become a dash. Only the sales text
  // looks at `pulKorinadi` itself; the batch's money was already set to null when its block was
  // built.
  return {
    soyildi: `${partiya?.soyildi ?? 0} bosh`,
    sotildi: partiya && partiya.sotildi > 0 ? `${partiya.sotildi} bosh` : null,
    tannarx: pulMatn(partiya?.boshTannarxTiyin),
    sotuv: h.pulKorinadi ? `${sotuv.hujjat} ta · ${pulMatn(sotuv.sofTiyin)}` : `${sotuv.hujjat} ta`,
    partiyasiz: partiyasizBosh > 0 ? `Partiyasiz so'yish: ${partiyasizBosh} bosh — tannarx yo'q` : null,
    foyda: pulMatn(partiya?.foydaTiyin),
  };
}
