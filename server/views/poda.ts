/*
 * Builds two views of a laying or parent flock: its card for a chosen day and its daily record
 * with the days before. Both read the same daily entry and the same weighing helper, so their
 * figures agree for a given day. In the card, heads, eggs and measurements belong to the chosen
 * day, while overdue sales are judged by `bugun`, and the egg stock and list of lots take no date
 * at all.
 */
import type { PodaKunlikQaydKorinishi, TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunVazniXomG } from "@/domain/core/olchash";
import { kunQosh, yoshHafta } from "@/domain/core/sana";
import { yaxlit } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunlikYigim, ONA_PODA_YONALISHLARI, tuxumchilikNatijasi } from "@/domain/core/tuxum";
import { hamkorHisoblari, hodisalar, qoldiqMing, tirikBosh } from "../ledger";
import { oxirgiYem } from "../ledger/yem";
import type { Poda, Xojalik } from "../turlar";
import { tuxumLotiMi } from "../writes/tuxum";
import { beriladiganYemlar, kunQaydi } from "./partiya";
import { tuxumPartiyaKorinishi } from "./tuxum";

const LOTLAR_MAX = 30;

/** A flock as it stood at the end of a day. */
export function podaKorinishi(x: Xojalik, p: Poda, sana: SanaKalit, bugun: SanaKalit): TuxumPodaKorinishi {
  const kun = { dan: sana, gacha: sana };
  // Hens only; roosters are counted apart, so they don't lower the laying rate.
  const tovuqSoni = tirikBosh(x, p.id, sana, "URGOCHI");
  const yigimlar = hodisalar(x, p.id, "TUXUM", kun);
  // Each collection of the day carries the same hen count, taken at the end of the day, not at the
  // time of the shift.
  const yigim = kunlikYigim(yigimlar.map(({ butun, singan, brak }) => ({ butun, singan, brak, tovuqSoni })));
  const natija = tuxumchilikNatijasi(yigim);
  const { yemKg, yemSoni, suvLitr, suvSoni, haroratC } = kunQaydi(x, p.id, sana);
  // Only a parent flock has a direction. A missing or unknown key falls back to the first of the
  // list, so the card still has a text to show.
  const yonalish =
    p.turi === "ONA_PODA"
      ? (ONA_PODA_YONALISHLARI.find((y) => y.kalit === p.yonalish) ?? ONA_PODA_YONALISHLARI[0])
      : null;
  const ochiq = p.yopilganSana === null;
  // A day without collections is not the same as a day with zero eggs: its warnings are emptied
  // and `inkubatsiyaga` is null. For a parent flock with collections that sent nothing to
  // incubation, that sum is 0; for other flocks it stays null.
  return {
    poda: {
      id: p.id,
      kod: p.kod,
      turi: p.turi,
      xona: x.xonalar.find((xona) => xona.id === p.xonaId)?.nom ?? null,
      yoshHafta: yoshHafta(p.chiqqanSana, sana),
      tovuqSoni,
      xorozSoni: tirikBosh(x, p.id, sana, "XOROZ"),
      nasl: p.nasl ?? null,
      ochiq,
      holatMatni: ochiq ? "Ochiq" : "Yopilgan",
      yonalish: yonalish?.kalit ?? null,
      yonalishMatni: yonalish?.nom ?? null,
      joylashganSana: p.joylashganSana,
      manbaHujjat: p.manbaHujjat ?? null,
    },
    bugun: {
      sana,
      ...yigim,
      tovuqSoni,
      yigilganJami: natija.yigilganJami,
      tuxumdorlik: natija.tuxumdorlik,
      ogohlantirishlar: yigimlar.length === 0 ? [] : natija.ogohlantirishlar,
      kiritilganSmenalar: yigimlar.map((y) => y.smena),
    },
    kunlikQayd: { yemKg, yemSoni, suvLitr, suvSoni, haroratC, ortachaVaznKg: kunVazniKg(x, p.id, sana) },
    inkubatsiyaga:
      p.turi === "ONA_PODA" && yigimlar.length > 0
        ? yigimlar.reduce((jami, y) => jami + (y.inkubatsiyaga ?? 0), 0)
        : null,
    ombor: { qoldiqDona: tuxumQoldigi(x) },
    qarzEslatmasi: qarzEslatmasi(x, bugun),
    partiyalar: tuxumLotlari(x, p.id),
  };
}

function kunVazniKg(x: Xojalik, birlikId: string, sana: SanaKalit): number | null {
  // Combines the weighings of one day from total weight and heads weighed; null passes through
  // when there is no result. The answer comes in grams and is turned into kg with three decimals,
  // so 1843.6 g becomes 1.844.
  const g = kunVazniXomG(
    hodisalar(x, birlikId, "VAZN", { dan: sana, gacha: sana }).map((v) => ({
      jamiVaznKg: mingdanBirdanMiqdor(v.jamiMing),
      olchanganBosh: v.olchanganBosh,
    })),
  );
  return g === null ? null : yaxlit(g / 1000, 3);
}

/** The first collection makes the product; until then there is nothing to sell. */
function tuxumQoldigi(x: Xojalik): number {
  const tuxum = x.mahsulotlar.find((m) => m.toifa === "TUXUM");
  // The stock is that of the whole farm's egg product, not of this flock.
  return tuxum ? mingdanBirdanMiqdor(qoldiqMing(x, tuxum.id)) : 0;
}

/** Sales whose payment is due. */
function qarzEslatmasi(x: Xojalik, bugun: SanaKalit): TuxumPodaKorinishi["qarzEslatmasi"] {
  // A sale without a due date is never due, and one due on `bugun` already counts. Customers with
  // 2, 0 and 1 such sales give 3 sales and 2 customers.
  const mijozlar = [...hamkorHisoblari(x, "MIJOZ").values()]
    .map((h) => h.ochiq.filter((d) => d.muddat !== null && d.muddat <= bugun).length)
    .filter((soni) => soni > 0);
  // Null rather than zeros, so the caller can tell that there is nothing to remind about.
  if (mijozlar.length === 0) return null;
  return { sotuvlarSoni: mijozlar.reduce((jami, soni) => jami + soni, 0), mijozlarSoni: mijozlar.length };
}

/** The latest first. */
function tuxumLotlari(x: Xojalik, podaId: string): TuxumPodaKorinishi["partiyalar"] {
  // Takes the end of the list and turns it round, which gives the latest only while lots are
  // stored in order of creation. `filter` and `slice` make new arrays, so reversing leaves the
  // stored lots as they were.
  const uniki = x.lotlar.filter((l) => l.birlikId === podaId && tuxumLotiMi(x, l)).slice(-LOTLAR_MAX);
  return uniki.reverse().map((lot) => {
    const { id, kod, butunKirim, sana, smena, holatMatni } = tuxumPartiyaKorinishi(x, lot);
    return { id, kod, butunKirim, sana, smena: smena ?? "", holatMatni };
  });
}

const TARIX_KUNLARI = 14;

/** The daily record of a flock, with those of the days before. */
export function podaKunlikQaydi(x: Xojalik, p: Poda, sana: SanaKalit): PodaKunlikQaydKorinishi {
  // Splits an entry into the measured values, joined by the average weight, and the rest, such as
  // `id` and the counts. The form and the history both use it, so they have the same shape.
  const kun = (qaysi: SanaKalit) => {
    const { yemKg, suvLitr, haroratC, ...soni } = kunQaydi(x, p.id, qaysi);
    return { qayd: { yemKg, suvLitr, haroratC, ortachaVaznKg: kunVazniKg(x, p.id, qaysi) }, ...soni };
  };
  const { qayd, yemSoni, suvSoni } = kun(sana);
  // History starts with the day before `sana` and goes back: for 2024-03-15 it covers 03-14 down
  // to 03-01. Days whose `id` is null have no record and are skipped, so the list may be shorter
  // than `TARIX_KUNLARI`.
  return {
    sana,
    poda: { kod: p.kod, ochiq: p.yopilganSana === null, joylashganSana: p.joylashganSana },
    qayd,
    yemSoni,
    suvSoni,
    yemlar: beriladiganYemlar(x, p.turi === "TUXUMCHI" ? "tuxumchi" : "ona-poda", p.xonaId),
    oxirgiYemMahsulotId: oxirgiYem(x, p.id, sana),
    tarix: Array.from({ length: TARIX_KUNLARI }, (_, i) => kun(kunQosh(sana, -1 - i))).flatMap((k) =>
      k.id === null ? [] : { id: k.id, sana: k.sana, ...k.qayd },
    ),
  };
}
