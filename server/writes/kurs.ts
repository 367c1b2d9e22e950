/*
 * Keeps the courses given through drinking water and takes their medicine from stock. A form
 * passes kursOqi, which checks it and has kursYoz write the KURS event; kursToxtat ends a running
 * course. For each SUV event with courses, dorilarniSol works out how much of each went into the
 * water, lets ombordanOl take it from stock, and stores the outcome on the event as aralashma.
 */
import type { KursBoshlashTanasi } from "@/data/water/javoblar";
import { lahzaOqi } from "@/domain/core/kursVaqti";
import { mingdanBir, mingdanBirdanMiqdor, miqdorMatn } from "@/domain/core/miqdor";
import { sanaKaliti } from "@/domain/core/sana";
import { yaxlit } from "@/domain/core/son";
import {
  aralashmaSnapshot,
  KURS_TURLARI,
  type KursDozasi,
  kursDoriBirlikXatosi,
  kursDozaXatosi,
  omborChiqimi,
  suvKursRangimi,
} from "@/domain/core/suvKursi";
import { birlikNomi } from "@/domain/trade/ombor";
import { type Hodisa, qoldiqMing, type Yozuvchi, yozuvTop } from "../ledger";
import { type Kurs, kursKonteksti, kursSarfi, kursVaqti } from "../ledger/kurs";
import { type Kelgan, matnOqi, sanaOqi } from "../oqish";
import { notogri, Rad } from "../xato";
import type { Birlik } from "./birlik";

type YangiKurs = Omit<KursBoshlashTanasi, "harf"> & { harf: string | null };

/**
 * Callers must pass a readable boshlandi: the day of the event is derived from it without a check.
 * kursOqi has made that check before it calls.
 */
export const kursYoz = (d: Yozuvchi, b: Birlik, k: YangiKurs): Kurs => {
  const { productId: mahsulotId, ...kurs } = k;
  return d.hodisa({
    ...kurs,
    tur: "KURS",
    birlikId: b.id,
    sana: sanaKaliti(lahzaOqi(k.boshlandi)!),
    mahsulotId,
    toxtatildi: null,
    versiya: 1,
  });
};

export function kursOqi(d: Yozuvchi, b: Birlik, t: Kelgan<KursBoshlashTanasi>): Kurs {
  if (!b.ochiq) throw new Rad(409, "YOZUV_YOPIQ", b.yopiqMatni);
  const nom = matnOqi(t.nom);
  if (!nom) throw notogri("Nomini yozing");
  const turi = KURS_TURLARI.find((k) => k.kalit === t.turi)?.kalit;
  if (!turi || !suvKursRangimi(t.rang)) throw notogri("Qo'shimcha turini tanlang");
  const doza = (t.doza ?? {}) as KursDozasi;
  const dozaXatosi = kursDozaXatosi(doza);
  if (dozaXatosi) throw notogri(dozaXatosi);
  const [bosh, oxir] = [lahzaOqi(t.boshlandi), lahzaOqi(t.tugaydi)];
  // An end of null leaves the course open; a given end must be readable and later than the start,
  // so equal moments are refused.
  if (bosh === null || (t.tugaydi !== null && (oxir === null || oxir <= bosh)))
    throw notogri("Kurs muddati noto'g'ri");
  const dori = d.x.mahsulotlar.find((m) => m.id === t.productId);
  if (t.productId && !dori) throw notogri("Dori topilmadi");
  // Compared only when a product is chosen; a course without one has no stock unit to agree with.
  const birlikXatosi = dori && kursDoriBirlikXatosi(doza.birlik, dori.birlik);
  if (birlikXatosi) throw notogri(birlikXatosi);
  return kursYoz(d, b, {
    nom,
    turi,
    rang: t.rang,
    harf: matnOqi(t.harf),
    doza,
    boshlandi: t.boshlandi as string,
    tugaydi: t.tugaydi as string | null,
    sotuvCheklovi: sanaOqi(t.sotuvCheklovi),
    productId: dori?.id ?? null,
  });
}

export function kursToxtat(d: Yozuvchi, b: Birlik, kursId: string | undefined, versiya: unknown): void {
  const kurs = yozuvTop(d.x, "KURS", kursId);
  // A screen opened at version 1 cannot stop a course that has since become version 2, because
  // each stop raises the number by one.
  if (kurs.birlikId !== b.id || kurs.versiya !== versiya)
    throw new Rad(409, "VERSIYA_ESKI", "Kurs boshqa joyda o'zgargan");
  const oxir = lahzaOqi(kursVaqti(kurs).oxir);
  // An end equal to the present moment already counts as over; a course with no end can still be
  // stopped.
  if (oxir !== null && oxir <= d.lahza) throw new Rad(409, "KURS_TUGAGAN", "Kurs allaqachon tugagan");
  d.ozgartir(kurs, { toxtatildi: new Date(d.lahza).toISOString(), versiya: kurs.versiya + 1 });
}

/** The medicines that went into the tank with this water leave the stock, as far as it goes. */
export function dorilarniSol(d: Yozuvchi, suv: Hodisa<"SUV">): void {
  if (!suv.kurslar?.length) return;
  const kurslar = suv.kurslar.map((id) => yozuvTop(d.x, "KURS", id));
  // A course belongs to one unit, so its medicine cannot be booked on another unit's water.
  if (kurslar.some((k) => k.birlikId !== suv.birlikId)) throw notogri("Kurs boshqa podaniki");
  const kontekst = kursKonteksti(d.x, suv.birlikId, suv.sana);
  // The amounts come back in the order of kurslar, and the loop below pairs them by index.
  const miqdorlar = aralashmaSnapshot(kurslar, mingdanBirdanMiqdor(suv.ming), kontekst);
  const aralashma = kurslar.map((kurs, i) => {
    const xom = miqdorlar[i]!.miqdor;
    // An amount that cannot be worked out stays null in the mix but counts as 0 for the stock;
    // others are rounded to three decimals.
    const miqdor = xom === null ? null : yaxlit(xom, 3);
    return { kursId: kurs.id, miqdor, ...ombordanOl(d, suv, kurs, miqdor ?? 0) };
  });
  d.ozgartir(suv, { aralashma });
}

function ombordanOl(d: Yozuvchi, suv: Hodisa<"SUV">, kurs: Kurs, miqdor: number) {
  const mahsulot = d.x.mahsulotlar.find((m) => m.id === kurs.mahsulotId);
  // A course without a listed product is still part of the mix, with nothing taken out.
  if (!mahsulot) return { chiqimMing: 0 };
  // Medicines leave the first store of the list, whatever the house, so the farm must have at
  // least one.
  const omborId = d.x.omborlar[0]!.id;
  const qoldiq = mingdanBirdanMiqdor(qoldiqMing(d.x, mahsulot.id, { omborId }));
  // The mix of this water is not stored yet, so its amount is passed on separately as miqdor,
  // beside what the course has used so far.
  const { solindi, chiqarilgan } = kursSarfi(d.x, kurs);
  const { chiqim, kamomad } = omborChiqimi(solindi, miqdor, chiqarilgan, qoldiq);
  const chiqimMing = mingdanBir(chiqim);
  // A zero outgo makes no movement in the stock.
  if (chiqimMing > 0)
    d.ombor({
      mahsulotId: mahsulot.id,
      omborId,
      sana: suv.sana,
      turi: "CHIQIM",
      ming: chiqimMing,
      hujjatTuri: "VETERINARY",
      birlikId: suv.birlikId,
      asosId: suv.id,
    });
  const birlik = birlikNomi(mahsulot.birlik);
  // A shortage does not refuse the water; it is kept as a text in the mix, and only when something
  // was lacking.
  return {
    chiqimMing,
    ...(kamomad > 0 && { kamomadMatn: `${kurs.nom} yetmadi: ${miqdorMatn(kamomad)} ${birlik}` }),
  };
}
