/*
 * Turns the ledger records of one batch or flock into daily series for water, feed, losses,
 * temperature and weight. `analitikaJavobi` settles the range once and packs it with the unit,
 * today and a cached head count into an `Asos`, which the section builders then read. Each section
 * goes through `bolimJavobi`: it maps its records to dated amounts, has `kunlari` lay them out
 * over the range, and adds figures of its own, such as causes of loss or feed conversion.
 * Slaughter by-products and water additives stand beside the sections and come only with the
 * requests that ask for them.
 */
import type { AnalitikaBolimJavobi, AnalitikaJavobi, AnalitikaSorovBolimi } from "@/data/analytics/javoblar";
import {
  ANALITIKA_BOLIMLARI,
  type AnalitikaBolimi,
  analitikaBolimiMi,
  tanlovOraligi,
} from "@/domain/core/analitika";
import { analitikaKunlari } from "@/domain/core/analitikaKunlari";
import { nobudSabablari, partiyaFcri, SABAB_SARALANDI } from "@/domain/core/davrStatistikasi";
import { haroratKunlari } from "@/domain/core/harorat";
import { kalitBoyicha } from "@/domain/core/jadval";
import { fcrMeyoriMing, MEYOR_MANBA, vaznMeyoriG } from "@/domain/core/meyor";
import { analitikaKunHolatlari } from "@/domain/core/meyorHolati";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunVazniG, kunVazniXomG, type VaznNuqtasi } from "@/domain/core/olchash";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { kunQosh, mahalliySoat } from "@/domain/core/sana";
import type { SarfYozuvi, YoshManbasi } from "@/domain/core/sarf";
import { type QismKuni, qismAnalitikasi, type SoyishLoti } from "@/domain/core/soyilganBosh";
import { dozaMatni, type SuvAralashmaQatori, suvAralashmaQatorlari } from "@/domain/core/suvKursi";
import type { AnalitikaKuni, SanaKalit, SanaOraligi, TanlanganDavr } from "@/domain/core/turlar";
import { boshHodisalari, type HodisaTuri, hodisalar, tirikBosh, yozuvTop } from "../ledger";
import type { Partiya, Poda, Xojalik } from "../turlar";
import { savdoTafsiloti } from "../writes/savdo";
import { type Birligi, qaydPartiyasi, qaydPodasi } from "./kunlik";

/** What all sections of one answer are worked out from. */
interface Asos {
  x: Xojalik;
  id: string;
  partiya: Partiya | null;
  manba: YoshManbasi;
  oraliq: SanaOraligi;
  bugun: SanaKalit;
  /**
   * Bound to `id` but not to a range, so a copy of the base with other days can go on using the
   * same cache.
   */
  tirik: (sana: SanaKalit) => number | null;
}

/**
 * Kinds whose earliest record can count as the unit's first entry. `satisfies` checks the names
 * against the ledger's kinds and still keeps them as literals.
 */
const YOZUV_TURLARI = ["YEM", "SUV", "HARORAT", "VAZN", "BOSH"] as const satisfies readonly HodisaTuri[];

/**
 * A batch counts its age in days from arrival, beginning at the age its chicks came with. A flock
 * counts weeks from hatching, not from the day it moved in.
 */
const manbasi = (b: Birligi): YoshManbasi =>
  "partiya" in b
    ? { birlik: "kun", boshlangan: b.partiya.kelganSana, boshlangichYosh: b.partiya.jojaYoshiKun }
    : { birlik: "hafta", chiqqan: b.poda.chiqqanSana };

/** The last day that the unit has lived, and its first. */
function umri(b: Birligi, bugun: SanaKalit): { boshi: SanaKalit; oxiri: SanaKalit } {
  const { yopilganSana }: Partiya | Poda = "partiya" in b ? b.partiya : b.poda;
  // A batch is asked by its stage because `yopilganSana` outlives a reopening: a batch opened
  // again still has the old date, yet runs until today. For a flock the date alone decides.
  const yopiq = "partiya" in b ? !partiyaFaolmi(b.partiya) : yopilganSana !== null;
  return {
    boshi: "partiya" in b ? b.partiya.kelganSana : b.poda.joylashganSana,
    oxiri: yopiq && yopilganSana !== null ? yopilganSana : bugun,
  };
}

/** Live heads by day, each worked out once: five sections ask for them. */
function tirikBoshlar(x: Xojalik, id: string): Asos["tirik"] {
  const kunlar = new Map<SanaKalit, number | null>();
  return (sana) => {
    // `has` decides and not the value, since null is a valid answer that must be cached too.
    if (!kunlar.has(sana)) kunlar.set(sana, tirikBosh(x, id, sana));
    return kunlar.get(sana)!;
  };
}

/**
 * Deaths and sorted-out birds; other head events are left aside. Without a range it covers the
 * unit's whole history.
 */
const chiqimlar = ({ x, id }: Asos, oraliq: Partial<SanaOraligi> = {}) =>
  boshHodisalari(x, id, oraliq).filter((h) => h.turi === "NOBUD" || h.turi === "SARALANDI");

/** Average weights by day: whole grams, unrounded, and the birds weighed. */
function vaznlar({ x, id }: Asos): Map<SanaKalit, { g: number; xom: number | null; bosh: number }> {
  const kunlar = kalitBoyicha(hodisalar(x, id, "VAZN"), (h) => h.sana);
  return new Map(
    [...kunlar].flatMap(([sana, kun]) => {
      // Samples of one day are pooled, so the day yields one point however often birds were
      // weighed: samples of 100 and 50 birds give a `bosh` of 150.
      const namunalar = kun.map((n) => ({
        jamiVaznKg: mingdanBirdanMiqdor(n.jamiMing),
        olchanganBosh: n.olchanganBosh,
      }));
      const g = kunVazniG(namunalar);
      const bosh = kun.reduce((jami, n) => jami + n.olchanganBosh, 0);
      // A day whose samples give no weight is dropped, so each key of the map has one.
      // `vaznJavobi` relies on this when it picks an earlier day by its key alone.
      return g === null ? [] : [[sana, { g, xom: kunVazniXomG(namunalar), bosh }] as const];
    }),
  );
}

/**
 * Records may come from outside the range, which travels separately in `a.oraliq`. A caller that
 * needs other days passes a copy of `a` with its own range.
 */
function kunlari(a: Asos, bolim: AnalitikaBolimi, yozuvlar: SarfYozuvi[]): AnalitikaKuni[] {
  const kontekst = { bolim, tirikBosh: a.tirik, broyler: a.partiya };
  return analitikaKunlari(yozuvlar, a.oraliq, a.manba, a.bugun, kontekst);
}

function bolimJavobi(a: Asos, bolim: AnalitikaBolimi): AnalitikaBolimJavobi {
  const { nom, birlik } = ANALITIKA_BOLIMLARI.find((b) => b.kalit === bolim)!;
  // `yana` is spread last so that a section can replace what is set here, as the weight section
  // does with `holatlar`.
  const javob = (kunlar: AnalitikaKuni[], yana: Partial<AnalitikaBolimJavobi> = {}) => ({
    bolim,
    nom,
    birlik,
    kunlar,
    holatlar: analitikaKunHolatlari(bolim, kunlar),
    ...yana,
  });
  // Not cut to the range, because `fcri` uses the same feed list from the day of arrival.
  const sarf = (tur: "SUV" | "YEM") =>
    hodisalar(a.x, a.id, tur).map(({ sana, ming, lahza }) => ({
      sana,
      miqdor: mingdanBirdanMiqdor(ming),
      lahza,
    }));
  switch (bolim) {
    case "suv":
      return javob(kunlari(a, bolim, sarf("SUV")));
    case "yem": {
      const yozuvlar = sarf("YEM");
      return javob(kunlari(a, bolim, yozuvlar), { fcr: fcri(a, yozuvlar) });
    }
    case "nobud": {
      // Like the sums beside the causes
      const yopilganKunlar = chiqimlar(a, a.oraliq).filter(({ sana }) => sana < a.bugun);
      // The series is given losses of all days, while the causes take only days of the range
      // before today: a bird that dies today is among the records of the series but not yet among
      // the causes. Sorted-out birds go under `SABAB_SARALANDI` whatever cause they carry, and a
      // missing cause becomes null.
      return javob(
        kunlari(
          a,
          bolim,
          chiqimlar(a).map(({ sana, bosh, lahza }) => ({ sana, miqdor: bosh, lahza })),
        ),
        {
          sabablar: nobudSabablari(
            yopilganKunlar.map(({ bosh, turi, sabab = null }) => ({
              bosh,
              sabab: turi === "SARALANDI" ? SABAB_SARALANDI : sabab,
            })),
          ),
        },
      );
    }
    case "harorat": {
      const olchovlar = haroratKunlari(hodisalar(a.x, a.id, "HARORAT"));
      const yozuvlar = Array.from(olchovlar, ([sana, k]) => ({ sana, miqdor: k.ortacha, lahza: 0 }));
      const kunlar = kunlari(a, bolim, yozuvlar).map((kun) => ({
        ...kun,
        soni: olchovlar.get(kun.sana)?.soni ?? 0,
      }));
      // Built from the same `kunlar`, so both lists match day by day. A day without readings is
      // null here and 0 in `soni`.
      return javob(kunlar, {
        haroratKunlari: kunlar.map(({ sana }) => {
          const kun = olchovlar.get(sana);
          return kun ? { min: kun.min, max: kun.max, soni: kun.soni } : null;
        }),
      });
    }
    case "vazn":
      return vaznJavobi(a, javob);
  }
}

function vaznJavobi(
  a: Asos,
  javob: (kunlar: AnalitikaKuni[], yana: Partial<AnalitikaBolimJavobi>) => AnalitikaBolimJavobi,
): AnalitikaBolimJavobi {
  const olchovlar = vaznlar(a);
  const kunlar = kunlari(
    a,
    "vazn",
    Array.from(olchovlar, ([sana, { g }]) => ({ sana, miqdor: g, lahza: 0 })),
  );
  // Date keys sort as text in calendar order, so the last one below the start is the nearest
  // earlier weighing. With weighings at ages 7, 14 and 21 and a period from age 15, it is the one
  // at 14. A weighing on the first day belongs to the period itself.
  const oldingiSana = [...olchovlar.keys()]
    .filter((sana) => sana < a.oraliq.dan)
    .sort()
    .at(-1);
  let oldingiOlchov: VaznNuqtasi | null = null;
  if (oldingiSana !== undefined) {
    // This run over one day without records serves only to get that day's age and norm; the weight
    // comes from `olchovlar`. The `!` relies on a range of one day giving one row.
    const [kun] = kunlari({ ...a, oraliq: { dan: oldingiSana, gacha: oldingiSana } }, "vazn", []);
    oldingiOlchov = { yosh: kun!.yosh, g: olchovlar.get(oldingiSana)!.g, meyor: kun!.meyor };
  }
  // Statuses are worked out again with the earlier weighing, so that those inside the period can
  // be set against it. `xomlar` and `boshlar` follow `kunlar` day by day, with null where nothing
  // was weighed.
  return javob(kunlar, {
    holatlar: analitikaKunHolatlari("vazn", kunlar, oldingiOlchov),
    vaznRejimi: a.partiya?.vaznRejimi ?? null,
    xomlar: kunlar.map(({ sana }) => olchovlar.get(sana)?.xom ?? null),
    boshlar: kunlar.map(({ sana }) => olchovlar.get(sana)?.bosh ?? null),
    oldingiOlchov,
  });
}

/** Feed conversion at the last weighing of the period. */
function fcri(a: Asos, yemlar: SarfYozuvi[]): AnalitikaBolimJavobi["fcr"] {
  const { partiya, x, id, oraliq } = a;
  // Only the end of the range limits the search, so this weighing may lie before the period
  // begins.
  const oxirgi = hodisalar(x, id, "VAZN", { gacha: oraliq.gacha })
    .map((h) => h.sana)
    .sort()
    .at(-1);
  if (!partiya || oxirgi === undefined) return null;
  const kun = hodisalar(x, id, "VAZN", { dan: oxirgi, gacha: oxirgi });
  // Feed is counted from arrival to that weighing, not from the start of the period, since the
  // birds gained their weight over the whole stay. Samples of the day are summed: 20 kg from 10
  // birds and 33 kg from 15 go in as 53 kg and 25 birds.
  return partiyaFcri(
    kunlari({ ...a, oraliq: { dan: partiya.kelganSana, gacha: oxirgi } }, "yem", yemlar),
    {
      jamiVaznKg: mingdanBirdanMiqdor(kun.reduce((jami, h) => jami + h.jamiMing, 0)),
      bosh: kun.reduce((jami, h) => jami + h.olchanganBosh, 0),
    },
    {
      fcr: (yosh) => fcrMeyoriMing(partiya.nasl, yosh),
      vazn: (yosh) => vaznMeyoriG(partiya.nasl, yosh),
    },
  );
}

/** What was in the water: additives with their dose, and vaccines. */
function aralashmalar({ x, id, oraliq }: Asos): SuvAralashmaQatori[] {
  return suvAralashmaQatorlari(
    hodisalar(x, id, "SUV", oraliq).map((h) => {
      const bakLitr = mingdanBirdanMiqdor(h.ming);
      const vaksina = h.suvTuri === "VAKSINA" ? yozuvTop(x, "VAKSINA", h.asosId).vaksinaNom : null;
      const dorilar = (h.aralashma ?? []).map(({ kursId, miqdor }) => {
        const { nom, doza } = yozuvTop(x, "KURS", kursId);
        return { bakLitr, nom, dozaMatn: dozaMatni(doza), miqdor, birlik: doza.birlik };
      });
      const emlash = { bakLitr, dozaMatn: null, miqdor: null, birlik: null };
      // A vaccine goes ahead of the additives and has neither dose nor amount. Plain water ends up
      // with an empty list.
      return {
        sana: h.sana,
        vaqt: mahalliySoat(h.lahza),
        lahza: h.lahza,
        bekor: h.bekor,
        turi: h.suvTuri ?? "ODDIY",
        aralashma: vaksina === null ? dorilar : [{ ...emlash, nom: vaksina }, ...dorilar],
      };
    }),
  );
}

/** By-products sold from slaughters that were entered with their sale. */
function soyishKunlari({ x, id, oraliq }: Asos): QismKuni[] {
  // Slaughters without an `asosId` come from the head events and bring heads only, with no rows of
  // parts.
  const lotlar: SoyishLoti[] = boshHodisalari(x, id, oraliq)
    .filter((h) => h.turi === "SOYILDI" && h.asosId === null)
    .map((h) => ({
      id: h.id,
      sana: h.sana,
      bosh: h.bosh,
      usul: "QOLDA",
      holat: "SOYILDI",
      broilerBatchId: id,
    }));
  const qatorlar: { qism: string | null; lotId: string; kg: number }[] = [];
  for (const hujjat of x.daftar.hujjatlar) {
    const { sana, turi, bekor } = hujjat;
    // Both ends of the range count. The reversed range of an empty period lets nothing through, as
    // any date is then below `dan` or above `gacha`.
    if (turi !== "SAVDO" || bekor || sana < oraliq.dan || sana > oraliq.gacha) continue;
    const tafsilotlar = savdoTafsiloti(x, hujjat).qatorlar;
    for (const q of hujjat.qatorlar) {
      const { soyish = null, qism = null } = tafsilotlar[q.id] ?? {};
      if (!soyish) continue;
      const { bosh, broilerBatchId } = soyish;
      // The id of the sale line doubles as the lot's id, which ties the weight pushed next to this
      // lot.
      lotlar.push({ id: q.id, sana, bosh: bosh ?? 0, usul: "SAVDO", holat: "SOTILDI", broilerBatchId });
      qatorlar.push({ qism, lotId: q.id, kg: mingdanBirdanMiqdor(q.ming ?? 0) });
    }
  }
  return qismAnalitikasi(lotlar, qatorlar, id);
}

/** A batch or flock by its records; its money is added by the route. */
export function analitikaJavobi(
  x: Xojalik,
  b: Birligi,
  sorov: AnalitikaSorovBolimi,
  tanlov: TanlanganDavr,
  bugun: SanaKalit,
): AnalitikaJavobi {
  const partiya = "partiya" in b ? b.partiya : null;
  const { id } = "partiya" in b ? b.partiya : b.poda;
  const { boshi, oxiri } = umri(b, bugun);
  const birinchiYozuv =
    YOZUV_TURLARI.flatMap((tur) => hodisalar(x, id, tur).map((h) => h.sana))
      .sort()
      .at(0) ?? null;
  // Gets `oxiri` instead of today: for a closed unit that is its closing day.
  const oraliq = tanlovOraligi(tanlov, oxiri, { boshi, birinchiYozuv });
  // Without a day to show, a range that ends before it begins gives empty sections
  const a: Asos = {
    x,
    id,
    partiya,
    bugun,
    manba: manbasi(b),
    tirik: tirikBoshlar(x, id),
    oraliq: oraliq ?? { dan: oxiri, gacha: kunQosh(oxiri, -1) },
  };
  // "soyish" is no daily section, so the filter below drops it and its own field answers it.
  const bolimlar = sorov === "hammasi" ? ANALITIKA_BOLIMLARI.map((t) => t.kalit) : [sorov];
  return {
    tanlov,
    dan: oraliq?.dan ?? null,
    gacha: oraliq?.gacha ?? null,
    bugun,
    ...("partiya" in b
      ? { partiya: { ...qaydPartiyasi(x, b.partiya, bugun), boshlanganSana: b.partiya.kelganSana } }
      : { poda: qaydPodasi(x, b.poda, bugun) }),
    yoshBirlik: partiya ? "kun" : "hafta",
    nasl: partiya?.nasl ?? null,
    meyorManba: partiya ? MEYOR_MANBA : null,
    bolimlar: bolimlar.filter(analitikaBolimiMi).map((bolim) => bolimJavobi(a, bolim)),
    ...(sorov === "soyish" && { soyish: { kunlar: soyishKunlari(a) } }),
    ...(sorov === "hammasi" && { suvAralashma: aralashmalar(a) }),
  };
}
