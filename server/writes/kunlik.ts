/*
 * Records what happens to a unit of birds on a day: feed, water, temperature, losses, weight and
 * notes. Each entry becomes an event written through the Yozuvchi. Feed also leaves the store of
 * the house, and water hands over to dorilarniSol, which draws the medicines of its courses. Form
 * readers check the raw fields and pass them to writers such as yemBer and suvBer, which
 * kunlikQayd reuses to take a whole day from one form. The day of a form goes through yozuvKuni,
 * which refuses a closed unit.
 */
import type {
  HodisaTanasi,
  IzohliQaydTanasi,
  KunlikQaydTanasi,
  SuvYozuviTanasi,
  YemBerishTanasi,
} from "@/data/daily/javoblar";
import type { PodaHodisasiTanasi, PodaQaydTanasi } from "@/data/layers/javoblar";
import { NOBUD_SABABLARI } from "@/domain/core/boshHodisa";
import { haroratKiritishXatosi } from "@/domain/core/harorat";
import { lahzaOqi } from "@/domain/core/kursVaqti";
import { mingdanBir, mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { type TortishlarNamunasi, tortishlarNamunasi, vaznJoyiMi } from "@/domain/core/olchash";
import { soatMinutMi } from "@/domain/core/sana";
import { oldindanYemTuri, type ZaxiraOgohi, zaxiraOgohlantirishi } from "@/domain/core/sarf";
import type { SanaKalit } from "@/domain/core/turlar";
import type { VaznJoyJismi } from "@/domain/core/vaznQoralama";
import { boshHodisalari, type Hodisa, kunSarfi, qoldiqMing, tirikBosh, type Yozuvchi } from "../ledger";
import { oxirgiYem, yemlar, yemOmbori } from "../ledger/yem";
import { donaOqi, type Kelgan, kunOqi, matnOqi, mingOqi, musbatDona, musbatMing } from "../oqish";
import { notogri, Rad } from "../xato";
import type { Birlik } from "./birlik";
import { dorilarniSol } from "./kurs";

/** The day that a record counts for; refused where the unit takes none. */
export function yozuvKuni(d: Yozuvchi, b: Birlik, xom: unknown): SanaKalit {
  if (!b.ochiq) throw new Rad(409, "YOZUV_YOPIQ", b.yopiqMatni);
  const sana = kunOqi(xom, d.lahza);
  // The starting day itself is accepted; only earlier days are refused.
  if (sana < b.boshlangan) throw notogri("Sana boshlangan kundan oldin");
  return sana;
}

interface Izohli {
  sana: SanaKalit;
  izoh?: string | null;
  fotolar?: string[];
}

/** Day, note and photos of a record, as every form sends them. */
export const izohliKun = (d: Yozuvchi, b: Birlik, t: Kelgan<IzohliQaydTanasi>): Required<Izohli> => ({
  sana: yozuvKuni(d, b, t.sana),
  izoh: matnOqi(t.izoh),
  fotolar: d.fotolar(t.fotolar),
});

/** Feed given: it leaves the stock of the house. A shortage warns and never refuses, since it was eaten. */
export function yemBer(
  d: Yozuvchi,
  b: Birlik,
  y: Izohli & { ming: number; mahsulotId: string | null },
): { yem: Hodisa<"YEM">; ogohlantirish: ZaxiraOgohi | null } {
  const turlar = yemlar(d.x, b.yonalish);
  // With no type chosen, one is worked out from the unit's feed types and its last feeding. It may
  // stay null.
  const mahsulotId = y.mahsulotId ?? oldindanYemTuri(turlar, oxirgiYem(d.x, b.id));
  // Also stops an existing product that is not among the feeds for this unit's yonalish.
  if (mahsulotId !== null && !turlar.some((t) => t.id === mahsulotId)) throw notogri("Yem turini tanlang");
  const yem = d.hodisa({ ...y, tur: "YEM", birlikId: b.id, mahsulotId });
  const sarfKg = mingdanBirdanMiqdor(y.ming);
  // Feed of unknown type is still recorded, but there is no product to take from stock, so the
  // function ends here with a warning reckoned without a balance.
  if (mahsulotId === null) return { yem, ogohlantirish: zaxiraOgohlantirishi(null, sarfKg) };
  const ombor = yemOmbori(d.x, b.xonaId);
  // Read before the outgo below, so the warning compares the stock as it stood with the amount
  // fed, say 40 kg against 50 kg.
  const qoldiqKg = mingdanBirdanMiqdor(qoldiqMing(d.x, mahsulotId, { omborId: ombor.id }));
  const { sana, ming } = y;
  // The whole amount is booked out even when the stock is smaller; asosId ties the movement to the
  // feed event.
  d.ombor({
    mahsulotId,
    omborId: ombor.id,
    sana,
    turi: "CHIQIM",
    ming,
    hujjatTuri: "FEED_USE",
    birlikId: b.id,
    asosId: yem.id,
  });
  const xona = d.x.xonalar.find((x) => x.id === ombor.xonaId)?.nom ?? null;
  return { yem, ogohlantirish: zaxiraOgohlantirishi(qoldiqKg, sarfKg, xona) };
}

export function yemOqi(d: Yozuvchi, b: Birlik, t: Kelgan<YemBerishTanasi>) {
  const kun = izohliKun(d, b, t);
  // A form for feed alone must carry a positive amount, while in kunlikQayd the feed may be left
  // out.
  const ming = musbatMing(t.yemKg, "Yem");
  return { sana: kun.sana, ...yemBer(d, b, { ...kun, ming, mahsulotId: matnOqi(t.yemMahsulotId) }) };
}

export function suvBer(
  d: Yozuvchi,
  b: Birlik,
  y: Izohli & { ming: number; kurslar?: string[] },
): Hodisa<"SUV"> {
  const suv = d.hodisa({ ...y, tur: "SUV", birlikId: b.id });
  // Needs the stored event: stock movements point at its id, and the mix is written back onto it.
  dorilarniSol(d, suv);
  return suv;
}

/** The phone's moment of writing, by which it chose the additives. */
function yozildiTekshir(x: unknown): void {
  // The moment is only checked, not stored with the record; a form without it passes.
  if (x !== undefined && lahzaOqi(x) === null) throw notogri("Yozilgan vaqt noto'g'ri");
}

export function suvOqi(d: Yozuvchi, b: Birlik, t: Kelgan<SuvYozuviTanasi>) {
  const kun = izohliKun(d, b, t);
  yozildiTekshir(t.yozildi);
  const suv = suvBer(d, b, { ...kun, ming: musbatMing(t.suvLitr, "Suv"), kurslar: kurslarOqi(t.kurslar) });
  // Taken after the write, so the day's figure includes this water.
  return { suv, kun: kunSarfi(d.x, b.id, "SUV", kun.sana) };
}

export function haroratTekshir(haroratC: unknown): number {
  // At most two decimals: 31.25 passes, while 31.257 rounds to 31.26, differs and is refused. NaN
  // fails too, as it never equals itself.
  if (typeof haroratC !== "number" || Math.round(haroratC * 100) / 100 !== haroratC)
    throw notogri("Harorat noto'g'ri");
  const xato = haroratKiritishXatosi(haroratC);
  if (xato) throw notogri(xato);
  return haroratC;
}

export const haroratYoz = (d: Yozuvchi, b: Birlik, y: Izohli & { haroratC: unknown; manba?: string }) =>
  d.hodisa({ ...y, tur: "HARORAT", birlikId: b.id, haroratC: haroratTekshir(y.haroratC) });

type Chiqim = Izohli & {
  turi: "NOBUD" | "SARALANDI";
  bosh: number;
  jins?: "URGOCHI" | "XOROZ";
  sabab?: string | null;
  /** The day's own figure, of which there is one. */
  kunlik?: boolean;
  /** The user has seen that the day has such a record already. */
  tasdiq?: boolean;
};

/**
 * tasdiq is split off here because it steers the check below and is no part of the event.
 */
export function chiqimYoz(d: Yozuvchi, b: Birlik, { tasdiq, ...y }: Chiqim): Hodisa<"BOSH"> {
  if (tirikBosh(d.x, b.id) === null) throw notogri("Avval «Tovuq soni» da kelgan kuni va sonini kiriting");
  // Only an explicit false asks the user. Undefined writes straight away, and a SARALANDI record
  // is never questioned.
  if (tasdiq === false && y.turi === "NOBUD") {
    const kun = boshHodisalari(d.x, b.id, { dan: y.sana, gacha: y.sana });
    const yozilgan = kun.filter((h) => h.turi === "NOBUD" && h.kunlik);
    if (yozilgan.length > 0) {
      // Daily records of 3 and 2 birds on that day are reported as 5.
      const bosh = yozilgan.reduce((s, h) => s + h.bosh, 0);
      throw new Rad(409, "OGOHLANTIRISH", `Bu kunga ${bosh} bosh chiqim yozilgan. Yana qo'shilsinmi?`);
    }
  }
  return d.hodisa({ ...y, tur: "BOSH", birlikId: b.id });
}

/** The day's record in one go: whatever of it is given. */
export function kunlikQayd(
  d: Yozuvchi,
  b: Birlik,
  t: Kelgan<KunlikQaydTanasi & PodaQaydTanasi>,
): { ogohlantirish: ZaxiraOgohi | null; ogohlantirishlar: string[] } {
  const sana = yozuvKuni(d, b, t.sana);
  const yemMing = mingOqi(t.yemKg, "Yem");
  const suvMing = mingOqi(t.suvLitr, "Suv");
  const vaznMing = mingOqi(t.ortachaVaznKg, "O'rtacha vazn");
  yozildiTekshir(t.yozildi);
  const izoh = matnOqi(t.izoh);
  const mahsulotId = matnOqi(t.yemMahsulotId);
  let ogohlantirish: ZaxiraOgohi | null = null;
  // Null and 0 both skip the feed, and the water below likewise, so no empty events arise.
  if (yemMing) ({ ogohlantirish } = yemBer(d, b, { sana, ming: yemMing, mahsulotId }));
  if (suvMing) suvBer(d, b, { sana, ming: suvMing, kurslar: kurslarOqi(t.kurslar) });
  // Tested against undefined, so a null temperature goes on to haroratTekshir and is refused.
  if (t.haroratC !== undefined) haroratYoz(d, b, { sana, haroratC: t.haroratC, manba: "KUNLIK_QAYD" });
  const nobud = donaOqi(t.nobud, "Chiqim");
  const yana = donaOqi(t.nobudQoshish, "Chiqim");
  // A loss of 0 is written, since it states that none died. The confirmation is always passed as
  // true or false, so a second figure for the day is asked about.
  if (nobud !== null)
    chiqimYoz(d, b, { sana, turi: "NOBUD", bosh: nobud, kunlik: true, tasdiq: t.ziddiyatTasdiq === true });
  // An addition is meant to come on top of an earlier figure, so no confirmation is passed and
  // nothing is asked.
  if (yana) chiqimYoz(d, b, { sana, turi: "NOBUD", bosh: yana, kunlik: true });
  // An average is kept as a group weighing of one bird, so that total divided by count gives it
  // back: 2.1 kg over 1 bird is 2.1 kg.
  if (vaznMing)
    d.hodisa({
      tur: "VAZN",
      birlikId: b.id,
      sana,
      vaqt: null,
      joy: null,
      usul: "GURUH",
      jamiMing: vaznMing,
      olchanganBosh: 1,
    });
  if (izoh !== null) d.hodisa({ tur: "IZOH", birlikId: b.id, sana, matn: izoh });
  // A zero loss counts as something entered, zero feed, water or weight does not. When this
  // throws, each step above was skipped and nothing was written.
  if (!(yemMing || suvMing || vaznMing || nobud !== null || yana || izoh) && t.haroratC === undefined)
    throw notogri("Hech narsa kiritilmagan");
  return { ogohlantirish, ogohlantirishlar: [] };
}

/**
 * Anything but a list gives undefined, and the water then draws no medicine; entries that are not
 * strings are dropped.
 */
const kurslarOqi = (x: unknown): string[] | undefined =>
  Array.isArray(x) ? x.filter((id) => typeof id === "string") : undefined;

/** A loss entered on its own, with its reason. */
export function hodisaYoz(
  d: Yozuvchi,
  b: Birlik,
  t: Kelgan<HodisaTanasi & PodaHodisasiTanasi>,
): Hodisa<"BOSH"> {
  const { turi, sabab, jins, ziddiyatTasdiq } = t;
  if (turi !== "NOBUD" && turi !== "SARALANDI") throw notogri("Hodisa turini tanlang");
  if (!NOBUD_SABABLARI.some((s) => s.kalit === sabab)) throw notogri("Sababni tanlang");
  // An unknown jins is left out without an error. The confirmation is passed on only as a boolean,
  // so a form that lacks it is not asked about an earlier record.
  return chiqimYoz(d, b, {
    sana: yozuvKuni(d, b, t.sana),
    turi,
    bosh: musbatDona(t.bosh, "Bosh"),
    sabab: sabab as string,
    izoh: matnOqi(t.izoh),
    ...((jins === "XOROZ" || jins === "URGOCHI") && { jins }),
    ...(typeof ziddiyatTasdiq === "boolean" && { tasdiq: ziddiyatTasdiq }),
  });
}

/** One place of a weighing. */
export function vaznYoz(d: Yozuvchi, b: Birlik, t: Kelgan<VaznJoyJismi>): Hodisa<"VAZN"> {
  const sana = yozuvKuni(d, b, t.sana);
  // Anything other than YAKKA is taken as a group weighing.
  const usul = t.usul === "YAKKA" ? "YAKKA" : "GURUH";
  if (!vaznJoyiMi(t.joy)) throw notogri("Joyni tanlang");
  let jamiMing = musbatMing(t.jamiVaznKg, "Jami vazn");
  let olchanganBosh = donaOqi(t.olchanganBosh, "O'lchangan bosh");
  const xom = Array.isArray(t.tortishlar) ? (t.tortishlar as { kg: string; vaqt: string }[]) : [];
  // When single weighings are sent, the typed total and count are only handed over beside them,
  // and the figures stored are those that tortishlarOqi returns.
  if (xom.length > 0) {
    const namuna = tortishlarOqi(
      xom.map((q) => q.kg),
      mingdanBirdanMiqdor(jamiMing),
      olchanganBosh,
      usul,
    );
    ({ jamiMing, olchanganBosh } = namuna);
  }
  // Tested only now because the count may come from the single weighings; until here it may be
  // missing or 0.
  if (!olchanganBosh) throw notogri("O'lchangan bosh 0 dan katta bo'lsin");
  return d.hodisa({
    tur: "VAZN",
    birlikId: b.id,
    sana,
    vaqt: soatMinutMi(t.vaqt) ? t.vaqt : null,
    joy: t.joy,
    usul,
    jamiMing,
    olchanganBosh,
    tortishlar: xom.map((q) => ({ ming: mingdanBir(q.kg), vaqt: String(q.vaqt) })),
  });
}

/** Single weighings against what was typed beside them. */
export function tortishlarOqi(
  ...namuna: Parameters<typeof tortishlarNamunasi>
): Extract<TortishlarNamunasi, { ok: true }> {
  let natija: TortishlarNamunasi;
  // The weights arrive unchecked from the form, so an exception raised by a malformed one is
  // turned into an ordinary form error.
  try {
    natija = tortishlarNamunasi(...namuna);
  } catch {
    throw notogri("Tortishlar noto'g'ri");
  }
  if (!natija.ok) throw notogri(natija.xato);
  return natija;
}
