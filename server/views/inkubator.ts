/*
 * Builds the detailed picture of one setting of eggs: its stage, planned and actual dates, log,
 * results, and the chain from parent flocks to the receivers of the chicks. Both large views start
 * from inkubatsiyaAhvoli and share one helper for the egg sources and one for the chick movements,
 * so their figures rest on the same entries. The recorded state is joined with a calendar day to
 * find the stage and the next step. The small lookups answer null for an id that isn't found, and
 * that null travels on to the result.
 */
import type { KelibChiqishZanjiri } from "@/data/hatchery/javoblar";
import type { InkubatsiyaHodisasi, InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { inkubatorHolatMatni, inkubatorNatijasi } from "@/domain/core/inkubatorNatijasi";
import {
  AYLANTIRISH_HOLATLARI,
  FAVQULODDA_HOLATLAR,
  inkubatsiyaAsosiyAmali,
  inkubatsiyaBosqichMatni,
  inkubatsiyaHolati,
  inkubatsiyaQoldi,
  OVOSKOP_KUNI,
  TEKSHIRUV_QAMROVI,
  TEKSHIRUV_USULLARI,
} from "@/domain/core/inkubatsiya";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { kunQosh, sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { bugun, type Holat } from "../holat";
import { birliklari } from "../joy";
import { type Hodisa, hodisalar, yozuvTop } from "../ledger";
import type { Foydalanuvchi, Inkubatsiya, Xojalik } from "../turlar";
import { inkubatsiyaAhvoli } from "./inkubatsiyaAhvoli";

/** When an entry of the incubation was made. */
export const yozuvVaqti = (h: { sana: SanaKalit; soat: string }) =>
  new Date(`${h.sana}T${h.soat}:00+05:00`).toISOString();
const apparatNomi = (x: Xojalik, id: string | undefined) =>
  x.apparatlar.find((a) => a.id === id)?.nom ?? null;
/**
 * Takes a missing id too, so callers can pass the flock of a lot that may not exist. Null then
 * means that no flock is known.
 */
export const podaKodi = (x: Xojalik, id: string | null | undefined) =>
  x.podalar.find((p) => p.id === id)?.kod ?? null;

/**
 * The day is a parameter, so a caller that goes through many settings measures them against one
 * and the same day. Only the recorded state is read from the ledger.
 */
export const holati = (x: Xojalik, i: Inkubatsiya, sana: SanaKalit) =>
  inkubatsiyaHolati({
    qoyilganSana: i.qoyilganSana,
    bugun: sana,
    kochirishReja: i.kochirishReja,
    chiqishReja: i.chiqishReja,
    holat: inkubatsiyaAhvoli(x, i).holat,
  });

/**
 * Joins each source to its lot or to the customer's intake; the side that doesn't apply stays
 * null. The trays are those of the whole setting, repeated on each source, so they must not be
 * added up. The full lot is meant for use inside the views and is taken out before a source goes
 * into the answer.
 */
function manbalar(x: Xojalik, i: Inkubatsiya) {
  return i.manbalar.map(({ id, lotId, mijozQabulId, miqdor }) => {
    const lot = x.lotlar.find((l) => l.id === lotId);
    return {
      id,
      lot,
      mijozLot: x.mijozTuxumlari.find((q) => q.id === mijozQabulId)?.lot ?? null,
      onaPoda: podaKodi(x, lot?.birlikId),
      tuxumPartiya: lot?.kod ?? null,
      miqdor,
      lotoklar: i.lotoklar,
    };
  });
}

/** Everything done to the eggs, the latest first. */
function inkubatsiyaHodisalari(x: Xojalik, i: Inkubatsiya): InkubatsiyaHodisasi[] {
  const asos = (h: Hodisa<"OVOSKOP" | "MUHIT" | "INK_KOCHIRISH">) => ({ id: h.id, vaqt: yozuvVaqti(h) });
  // Three kinds of entries are read apart and merged, so only the final sort gives them one order.
  // It compares vaqt as text, which works because toISOString writes UTC in one fixed form.
  return [
    ...hodisalar(x, i.id, "OVOSKOP").map((h) => ({
      ...asos(h),
      turi: "TEKSHIRUV",
      qamrov: h.qamrov,
      tekshirilgan: h.tekshirilgan,
      tiniq: h.tiniq,
      toxtagan: h.toxtagan,
      ajratilgan: h.ajratilgan,
    })),
    ...hodisalar(x, i.id, "MUHIT").map((h) => ({
      ...asos(h),
      turi: "MUHIT",
      haroratC: h.haroratC,
      namlik: h.namlik,
      aylantirish: h.aylantirish,
      favqulodda: h.favqulodda,
    })),
    ...hodisalar(x, i.id, "INK_KOCHIRISH").map((h) => ({
      ...asos(h),
      turi: "KOCHIRISH",
      kochirilgan: h.miqdor,
      qabulApparat: apparatNomi(x, h.apparatId),
    })),
  ].sort((a, b) => (a.vaqt < b.vaqt ? 1 : -1));
}

/** Where the healthy chicks went: a batch, a buyer, the customer, or lost. */
export function taqsimotlar(x: Xojalik, i: Inkubatsiya) {
  // KELDI is an arrival, so it is left out; what stays are the ways in which chicks left the
  // setting.
  return hodisalar(x, i.id, "BOSH")
    .filter((h) => h.turi !== "KELDI")
    .map((h) => {
      const partiya = x.partiyalar.find((p) => p.id === h.manzilId);
      // The document is looked up only for a live sale that names one. For such a sale the buyer
      // is the partner of the document; otherwise the target of the entry is tried as a customer.
      const savdo = h.turi === "TIRIK_SOTILDI" && h.asosId ? yozuvTop(x, "HUJJAT", h.asosId) : null;
      const mijozId = savdo ? savdo.hamkorId : h.manzilId;
      // Falls from batch code to customer name to document number, so a sale whose buyer isn't
      // among the customers still shows its number.
      const oluvchi = partiya?.kod ?? x.mijozlar.find((m) => m.id === mijozId)?.nom ?? savdo?.raqam ?? null;
      // The order decides. A loss is tested first and stays a loss even if a batch was found, a
      // sale goes before a batch, and what matches none of them was handed to the customer.
      let turi = "MIJOZGA";
      if (h.turi === "NOBUD") turi = "NOBUD";
      else if (savdo) turi = "SOTISHGA";
      else if (partiya) turi = "BROYLER_PARTIYASIGA";
      return { id: h.id, turi, sana: h.sana, bosh: h.bosh, partiya, oluvchi };
    });
}

/** A setting of eggs as it stands today. */
export function inkubatsiyaKorinishi(
  holat: Holat,
  x: Xojalik,
  kim: Foydalanuvchi,
  i: Inkubatsiya,
): InkubatsiyaKorinishi {
  const a = inkubatsiyaAhvoli(x, i);
  // Three things are close in name here: holat is the whole application state, a.holat the
  // recorded stage, and h the stage and timing worked out for today.
  const h = holati(x, i, bugun(holat));
  // The stage must have a text. One added without it would make the reads of nom and maslahat
  // below throw.
  const bosqich = inkubatsiyaBosqichMatni(h.bosqich)!;
  // Before the hatch there is no entry, so these four become null rather than 0, which would read
  // as a hatch with no chicks.
  const { uruglangan = null, chiqqanJami = null, soglom = null, saralangan = null } = a.chiqish ?? {};
  const sonlar = {
    qoyilgan: a.qoyilgan,
    uruglangan,
    uruglanganBahoMi: false,
    chiqqanJami,
    soglom,
    saralangan,
  };
  // Worked out before the hatch as well, but the warnings reach the answer only once a hatch is
  // recorded.
  const { jamiChiqish, uruglangandanChiqish, ogohlantirishlar } = inkubatorNatijasi(sonlar);
  const manba = manbalar(x, i);
  const apparat = apparatNomi(x, i.apparatId);
  return {
    partiya: {
      kod: i.kod,
      holat: a.holat,
      holatMatni: inkubatorHolatMatni(a.holat),
      apparat,
      onaPodaKod: manba.find((m) => m.onaPoda !== null)?.onaPoda ?? null,
    },
    jarayon: {
      bosqich: h.bosqich,
      bosqichNomi: bosqich.nom,
      holatMatni: h.holatMatni,
      kun: h.kun,
      jamiKun: h.jarayonKun,
      ...inkubatsiyaQoldi(h.kun, h.jarayonKun),
      muddatiOtgan: h.muddatiOtgan,
      muddatOtganKun: h.muddatOtganKun,
      keyingiQadam: h.keyingiQadam,
      keyingiVazifa: h.keyingiQadam?.matn ?? null,
      maslahat: bosqich.maslahat,
      asosiyAmal: inkubatsiyaAsosiyAmali(h.bosqich, a.holat) ?? null,
      apparatNomi: apparat,
      qabulApparatNomi: apparatNomi(x, a.kochirish?.apparatId),
      lotoklar: a.kochirish?.lotoklar ?? i.lotoklar,
      apparatdagi: a.apparatdagi,
      ajratilgan: a.ajratilgan,
      manbalar: manba.map(({ lot: _, ...m }) => m),
      bosqichlar: [
        { nom: "Qo'yish", fakt: i.qoyilganSana, reja: null },
        {
          nom: "Tekshiruv",
          fakt: a.tekshiruvlar[0]?.sana ?? null,
          reja: kunQosh(i.qoyilganSana, OVOSKOP_KUNI),
        },
        { nom: "Ko'chirish", fakt: a.kochirish?.sana ?? null, reja: i.kochirishReja },
        { nom: "Chiqish", fakt: a.chiqish?.sana ?? null, reja: i.chiqishReja },
      ],
      hodisalar: inkubatsiyaHodisalari(x, i),
      kataloglar: {
        usullar: TEKSHIRUV_USULLARI,
        qamrovlar: TEKSHIRUV_QAMROVI,
        aylantirish: AYLANTIRISH_HOLATLARI,
        favqulodda: FAVQULODDA_HOLATLAR,
      },
    },
    sonlar,
    natija: { jamiChiqish, uruglangandanChiqish, ogohlantirishlar: a.chiqish ? ogohlantirishlar : [] },
    taqsimot: {
      ochiqmi: a.holat === "CHIQDI",
      qolgan: a.qolgan,
      qatorlar: taqsimotlar(x, i).map(({ id, turi, sana, oluvchi, bosh }) => ({
        id,
        turi,
        sana: sanaMatn(sana),
        nishonKod: oluvchi,
        bosh,
      })),
    },
    mijozniki: a.mijozQabul !== null,
    mijozQabulId: a.mijozQabul?.id ?? null,
    broylerPartiyalari: birliklari(kim, x)
      .partiyalar.filter(partiyaFaolmi)
      .map(({ id, kod }) => ({ id, kod })),
    xodimlar: holat.foydalanuvchilar
      .filter((o) => o.xojaliklar.includes(x.id))
      .map(({ id, ism }) => ({ id, ism })),
  };
}

/**
 * Follows the eggs back to lots and flocks and the chicks forward to batches, buyers and the
 * customer, merging repeated entries on the way.
 */
export function kelibChiqishZanjiri(x: Xojalik, i: Inkubatsiya): KelibChiqishZanjiri {
  const a = inkubatsiyaAhvoli(x, i);
  const manba = manbalar(x, i);
  // A source without a lot puts undefined into the set, which matches no flock below.
  const podaIdlar = new Set(manba.map((m) => m.lot?.birlikId));
  const tuxumPartiyalari = new Map<string, KelibChiqishZanjiri["tuxumPartiyalari"][number]>();
  for (const { lot, onaPoda, miqdor } of manba) {
    // Customer's eggs have no lot, so the listed amounts can add up to less than qoyilgan.
    if (!lot) continue;
    // One lot may stand in several sources: 300 and 200 eggs of it become a single row of 500.
    const oldin = tuxumPartiyalari.get(lot.id)?.miqdor ?? 0;
    tuxumPartiyalari.set(lot.id, { id: lot.id, kod: lot.kod, onaPoda, miqdor: oldin + miqdor });
  }
  const partiyalarga = new Map<string, { kod: string; bosh: number; batchId: string }>();
  const jami = { SOTISHGA: 0, MIJOZGA: 0 };
  for (const { turi, bosh, partiya } of taqsimotlar(x, i)) {
    // The batch is tested before the kind, so chicks tied to a batch count there and nowhere else;
    // hand-overs of 400 and 200 to one batch give 600. Losses without a batch enter no total here,
    // so the totals and qolgan need not add up to soglom.
    if (partiya) {
      const oldin = partiyalarga.get(partiya.id)?.bosh ?? 0;
      partiyalarga.set(partiya.id, { kod: partiya.kod, batchId: partiya.id, bosh: oldin + bosh });
    } else if (turi === "SOTISHGA" || turi === "MIJOZGA") jami[turi] += bosh;
  }
  return {
    onaPodalar: x.podalar.filter((p) => podaIdlar.has(p.id)).map(({ id, kod }) => ({ id, kod })),
    tuxumPartiyalari: [...tuxumPartiyalari.values()],
    inkubator: { id: i.id, kod: i.kod, qoyilgan: a.qoyilgan },
    soglom: a.chiqish?.soglom ?? null,
    partiyalarga: [...partiyalarga.values()],
    sotishga: jami.SOTISHGA,
    mijozga: jami.MIJOZGA,
    qolgan: a.qolgan,
  };
}
