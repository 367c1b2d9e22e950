/*
 * Works out the money of one batch: cost by day, profit, debts, and what the birds still alive may
 * bring. It picks the last day, gathers head events, feed and documents up to it, and hands them
 * to the daily cost calculation, whose rows feed the totals. Farm-wide expenses join through
 * monthly tables shared out by live heads. For a closed batch the same calculation runs a second
 * time without the documents entered after closing, and the two profits are compared. Money is in
 * tiyin, while quantities in `ming` are thousandths of a unit.
 */
import type { PartiyaPulJavobi } from "@/data/batches/javoblar";
import { bolYuqoriga, xavfsizSon } from "@/domain/core/butun";
import { davrOraligi, davrQosh } from "@/domain/core/davr";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { taqsimla } from "@/domain/core/pul";
import { kunQosh, sanaKaliti } from "@/domain/core/sana";
import { jamla } from "@/domain/core/son";
import { JOJA_NARXI_KIRITILMAGAN_MATNI } from "@/domain/core/tannarx";
import type { BoshHodisaTuri, DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { oyKunlari, type UmumiyOy, umumiyTaqsimot } from "@/domain/core/umumiyTaqsimot";
import {
  type ChiqimTuri,
  type KunPuli,
  kunFoydalari,
  kunlikTannarx,
  kunlikTannarxXulosa,
} from "@/domain/trade/partiyaPuli";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";
import {
  boshBalansi,
  boshHodisalari,
  type Hujjat,
  type HujjatQatori,
  hodisalar,
  hujjatJami,
  hujjatlarPuli,
  omborHarakatlari,
  tirikBosh,
} from "../ledger";
import type { Partiya, Xojalik } from "../turlar";
import { oziningJojasimi } from "./jojaXaridi";
import { vaznNuqtasi } from "./partiya";
import { partiyaXaridlari } from "./xarid";

/**
 * Head events that count as an exit. A kind without an entry here makes no exit row in `hisobla`;
 * NOBUD and SARALANDI are passed on there separately, as losses.
 */
const CHIQIM: Partial<Record<BoshHodisaTuri, ChiqimTuri>> = {
  SOYILDI: "soyildi",
  TIRIK_SOTILDI: "sotildi",
  KOCHIRILIB_KETDI: "kochdi",
};
const yigindi = (sonlar: number[]) => sonlar.reduce((s, n) => s + n, 0);

/** Lines of the farm's documents of one kind that name the batch, each with its document. */
function qatorlari(x: Xojalik, p: Partiya, turi: Hujjat["turi"]): (HujjatQatori & { hujjat: Hujjat })[] {
  // Cancelled documents drop out here. A document with two lines for the batch comes back twice,
  // and both copies hold the same document object, which the `kech` set relies on because it
  // compares by identity.
  return x.daftar.hujjatlar
    .filter((h) => h.turi === turi && !h.bekor)
    .flatMap((hujjat) => hujjat.qatorlar.filter((q) => q.birlikId === p.id).map((q) => ({ ...q, hujjat })));
}

/** What feed has cost on average until that day; null before anything was bought at a known price. */
export function yemQiymati(
  x: Xojalik,
  mahsulotId: string | null,
  ming: number,
  sana: SanaKalit,
): number | null {
  if (mahsulotId === null) return null;
  // Receipts without a value are left out of both sums below. Counting their quantity alone would
  // pull the average price down.
  const kirim = omborHarakatlari(x, mahsulotId, { gacha: sana }).filter(
    (o) => o.turi === "KIRIM" && o.qiymatTiyin !== null,
  );
  const jamiMing = yigindi(kirim.map((o) => o.ming));
  // Dividing by a zero BigInt throws, so an empty or zero quantity ends here with an unknown
  // price.
  if (jamiMing === 0) return null;
  const tiyin = yigindi(kirim.map((o) => o.qiymatTiyin ?? 0));
  // The product can pass the range of exact numbers, hence BigInt, which also needs whole `ming`
  // and tiyin. Example: 50 000 ming of feed, when 1 000 000 ming cost 500 000 000 tiyin, comes to
  // 25 000 000 tiyin.
  return xavfsizSon(bolYuqoriga(BigInt(ming) * BigInt(tiyin), BigInt(jamiMing)));
}

/**
 * What the whole farm spent, month by month, with the heads that share it. Before `sana` it goes back over the months
 * that began without birds: their expenses wait for the next ones.
 */
function umumiyOylar(
  x: Xojalik,
  sana: SanaKalit,
  bugun: SanaKalit,
  hisobda: (h: Hujjat) => boolean = () => true,
): UmumiyOy[] {
  const birliklar = umumiyBirliklari(x);
  // One line that names a unit takes the whole document out of the farm-wide expenses; a document
  // with no lines stays in.
  const umumiy = x.daftar.hujjatlar.filter(
    (h) => h.turi === "XARAJAT" && !h.bekor && h.qatorlar.every((q) => !q.birlikId) && hisobda(h),
  );
  // The last day of the month before: 2024-03 gives 2024-02-29. Heads on that day are the opening
  // heads of the month.
  const oldin = (davr: DavrKalit) => kunQosh(`${davr}-01`, -1);
  const boshmi = (davr: DavrKalit) => birliklar.every((b) => !tirikBosh(x, b.id, oldin(davr)));
  let boshi = sana.slice(0, 7);
  // Both conditions are needed: without the first, a farm with no birds would go back without end.
  // Example: for an arrival in 2024-05, with the earliest expense in 2024-03 and no birds since,
  // the start moves to 2024-04, then 2024-03, and stops there.
  while (umumiy.some((h) => h.sana < `${boshi}-01`) && boshmi(boshi)) boshi = davrQosh(boshi, -1);
  const oylar: UmumiyOy[] = [];
  // Months are compared as text, which works because YYYY-MM sorts by time. The month of `bugun`
  // is taken whole, including expenses dated after that day.
  for (let davr = boshi; davr <= bugun.slice(0, 7); davr = davrQosh(davr, 1)) {
    const oraliq = davrOraligi(davr);
    oylar.push({
      davr,
      jamiTiyin: yigindi(umumiy.filter((h) => h.sana.startsWith(davr)).map(hujjatJami)),
      birliklar: birliklar.map((b) => ({
        id: b.id,
        boshlangich: tirikBosh(x, b.id, oldin(davr)) ?? 0,
        tugash: b.yopilganSana,
        hodisalar: boshHodisalari(x, b.id, oraliq),
      })),
      xato: null,
    });
  }
  return oylar;
}

/**
 * The order must be the same on each call: `umumiyUlushlar` finds the batch by its position here
 * and reads the head counts and shares at that index. Closed units stay in the list, since they
 * may have had birds in earlier months.
 */
const umumiyBirliklari = (x: Xojalik) =>
  [...x.partiyalar, ...x.podalar].sort((a, b) => (a.id < b.id ? -1 : 1));

/** Farm-wide expenses that wait for the next birds; null when they can't be worked out. */
export function kutayotganUmumiyTiyin(x: Xojalik, bugun: SanaKalit): number | null {
  // Starting from the current month is enough, as `umumiyOylar` itself goes back over the months
  // whose expenses may still be waiting.
  const { kutilmoqdaTiyin, xato } = umumiyTaqsimot(umumiyOylar(x, bugun, bugun));
  return xato === null ? kutilmoqdaTiyin : null;
}

/** The batch's day by day share of what the whole farm spent, by live heads. */
function umumiyUlushlar(
  x: Xojalik,
  p: Partiya,
  bugun: SanaKalit,
  hisobda: (h: Hujjat) => boolean,
): { kunlar: KunPuli[]; xato: string | null } {
  const orni = umumiyBirliklari(x).findIndex((b) => b.id === p.id);
  const kunlar: KunPuli[] = [];
  // Amounts of days when no unit had birds. They are kept one by one, because each is split on its
  // own later.
  let kutgan: number[] = [];
  for (const oy of umumiyOylar(x, p.kelganSana, bugun, hisobda)) {
    const natija = oyKunlari(oy);
    // One month that can't be split drops the shares of all months, so a partial sum isn't taken
    // for the full one.
    if ("xato" in natija) return { kunlar: [], xato: natija.xato };
    for (const { sana, tiyin, bosh } of natija.kunlar) {
      const boshlar = [...bosh.values()];
      kutgan.push(tiyin);
      // Nobody to charge yet: the day's amount stays in `kutgan` and moves to the first day with
      // birds. With 300 tiyin on each of three days and birds only on the third, that day shares
      // out three amounts of 300.
      if (boshlar.every((soni) => soni === 0)) continue;
      if (boshlar[orni])
        kunlar.push({ sana, tiyin: yigindi(kutgan.map((t) => taqsimla(t, boshlar)[orni]!)) });
      // Cleared even when this batch had no birds that day: the units that did have taken the
      // money, and keeping it would charge it twice.
      kutgan = [];
    }
  }
  return { kunlar, xato: null };
}

/** `kech`: documents that are left out. */
function hisobla(x: Xojalik, p: Partiya, bugun: SanaKalit, kech: ReadonlySet<Hujjat>) {
  const hisobda = (h: Hujjat) => !kech.has(h);
  const hujjatlari = (turi: Hujjat["turi"]) => qatorlari(x, p, turi).filter((q) => hisobda(q.hujjat));
  const boshlar = boshHodisalari(x, p.id, { gacha: bugun });
  const kelgan = boshlar.filter((h) => h.turi === "KELDI" || h.turi === "KOCHIRILIB_KELDI");
  const xaridlar = hujjatlari("XARID");
  // Birds that were there when the books were opened came with a value in place of a purchase
  const jojalar = [...xaridlar.filter((q) => q.hujjat.bolim === "JOJA"), ...hujjatlari("PUL")];
  // Unknown only when no purchase or opening value is recorded and at least one arrival fails
  // `oziningJojasimi`. A batch without arrivals is not marked.
  const jojaNomalum = jojalar.length === 0 && kelgan.some((h) => !oziningJojasimi(x, h));
  const umumiy = umumiyUlushlar(x, p, bugun, hisobda);
  const yemlar = hodisalar(x, p.id, "YEM", { gacha: bugun });
  const pulli = (tur: string, qatorlar: typeof xaridlar) =>
    qatorlar.map((q) => ({ sana: q.hujjat.sana, tur, tiyin: q.summaTiyin }));
  const qaydlar = new Set(yemlar.map((h) => h.sana));
  // Chicks go in as two kinds of rows: heads with 0 tiyin on the day they came, and money with 0
  // heads on the day of the document. The dates may differ, and neither heads nor money is counted
  // twice. Feed is priced at the average known on its own day, so a later purchase doesn't change
  // it, and its cost is null while no price is known. Each farm-wide share is a period of one day.
  const kunlar = kunlikTannarx({
    boshlangan: p.kelganSana,
    bugun,
    kirimlar: [
      ...kelgan.map(({ sana, bosh }) => ({ sana, bosh, tiyin: 0, tur: "joja" })),
      ...pulli("joja", jojalar).map((q) => ({ ...q, bosh: 0 })),
    ],
    chiqimlar: boshlar.flatMap(({ sana, bosh, turi }) =>
      CHIQIM[turi] ? { sana, bosh, tur: CHIQIM[turi] } : [],
    ),
    nobudlar: boshlar.filter((h) => h.turi === "NOBUD" || h.turi === "SARALANDI"),
    xarajatlar: [
      ...yemlar.map((h) => ({
        sana: h.sana,
        tur: "yem",
        tiyin: yemQiymati(x, h.mahsulotId, h.ming, h.sana),
      })),
      ...pulli("xizmat", hujjatlari("XARAJAT")),
      ...partiyaXaridlari(x, p.id, hisobda).map((q) => ({ ...q, tur: "xarid" })),
    ],
    davriy: umumiy.kunlar.map(({ sana, tiyin }) => ({ dan: sana, gacha: sana, tiyin })),
    jojaNomalum,
    umumiyNomalum: umumiy.xato !== null,
    // Where no bird lives there is nothing to write down
    qaydBor: (sana) => qaydlar.has(sana) || !tirikBosh(x, p.id, sana),
  });
  const sotuvlar = hujjatlari("SAVDO");
  // Returns enter with a minus: sales of 1 000 000 and a return of 200 000 make net sales of 800
  // 000.
  const savdolar = [
    ...sotuvlar.map((q) => ({ sana: q.hujjat.sana, tiyin: q.summaTiyin })),
    ...hujjatlari("QAYTARISH").map((q) => ({ sana: q.hujjat.sana, tiyin: -q.summaTiyin })),
  ];
  const sofSavdoTiyin = yigindi(savdolar.map((s) => s.tiyin));
  const { sotilganTannarxTiyin } = kunFoydalari(kunlar, [], savdolar, { jojaNomalum });
  // Profit sets net sales against the cost of the sold birds only, not against all spending. If
  // that cost is unknown, so is the profit.
  const foydaTiyin = sotilganTannarxTiyin === null ? null : Math.round(sofSavdoTiyin - sotilganTannarxTiyin);
  return {
    kunlar,
    jojaNomalum,
    umumiyXato: umumiy.xato,
    yemlar,
    xaridlar,
    sotuvlar,
    sofSavdoTiyin,
    foydaTiyin,
  };
}

/** What was entered after a batch was closed. */
function kechHujjatlar(x: Xojalik, p: Partiya): Set<Hujjat> {
  const yopilgan = p.yopilganSana;
  if (partiyaFaolmi(p) || yopilgan === null) return new Set();
  const { hujjatlar } = x.daftar;
  // With `muhrSoni`, the first that many documents of the farm count as known at closing: 40 out
  // of 43 leaves the last three late. This holds only while documents are appended and never
  // reordered or removed. Without it the day of entry decides, and documents entered on the
  // closing day itself are not late.
  return new Set(
    p.muhrSoni === undefined
      ? hujjatlar.filter((h) => sanaKaliti(h.lahza) > yopilgan)
      : hujjatlar.slice(p.muhrSoni),
  );
}

/** A closed batch whose profit later documents have changed: its month's expenses, or goods that came back. */
function muhrFarqi(
  x: Xojalik,
  p: Partiya,
  bugun: SanaKalit,
  hozirgi: ReturnType<typeof hisobla>,
): PartiyaPuli["muhrFarq"] {
  const kech = kechHujjatlar(x, p);
  if (kech.size === 0) return undefined;
  // The same last day is used as for the current result, so a difference can come only from the
  // late documents.
  const muhr = hisobla(x, p, bugun, kech);
  if (muhr.foydaTiyin === hozirgi.foydaTiyin) return undefined;
  // Farm-wide shares are compared apart, to tell whether the expenses of the farm moved the profit
  // or only documents of the batch.
  const umumiy = (h: typeof muhr) => jamla(...h.kunlar.map((k) => k.xarajatTafsiloti.umumiy));
  return {
    yopilgandagiFoydaTiyin: muhr.foydaTiyin,
    hozirgiFoydaTiyin: hozirgi.foydaTiyin,
    umumiyKech: umumiy(muhr) !== umumiy(hozirgi),
  };
}

/**
 * Each row holds the key in `xarajatTafsiloti`, the name shown and the key sent in the answer. The
 * first and last are not interchangeable: `xizmat` goes out as `dori`.
 */
const TOIFALAR = [
  ["joja", "Jo'ja", "joja"],
  ["yem", "Yem", "yem"],
  ["xarid", "Dori · sarf", "xarid"],
  ["xizmat", "Xizmatlar", "dori"],
  ["umumiy", "Umumxo'jalik", "umumiy"],
] as const;

/** `muhrda`: as it stood when the batch was closed. */
export function partiyaPuli(x: Xojalik, p: Partiya, hozir: SanaKalit, muhrda = false): PartiyaPulJavobi {
  // The days of a closed batch end with its closing
  const bugun = partiyaFaolmi(p) || p.yopilganSana === null ? hozir : p.yopilganSana;
  const h = hisobla(x, p, bugun, muhrda ? kechHujjatlar(x, p) : new Set());
  const { kunlar, jojaNomalum, sofSavdoTiyin, foydaTiyin, sotuvlar } = h;
  const b = boshBalansi(x, p.id, bugun);
  const tirik = b.tirikBosh ?? 0;
  const xulosa = kunlikTannarxXulosa(kunlar);
  const boshTiyin = xulosa.bugungi?.tannarxTiyin ?? null;
  const qismJami = (qism: (typeof TOIFALAR)[number][0]) =>
    jamla(...kunlar.map((k) => k.xarajatTafsiloti[qism]));
  // Without a chick price the total would look too low, so it is null, though the known categories
  // are still listed one by one.
  const jamiXarajatTiyin = jojaNomalum ? null : jamla(...TOIFALAR.map(([qism]) => qismJami(qism)));
  const yemKg = mingdanBirdanMiqdor(yigindi(h.yemlar.map((y) => y.ming)));
  // Only lines with both heads and weight set the price per kg; a line where either is missing or
  // 0 would distort it.
  const tirikSotuv = sotuvlar.filter((q) => q.bosh && q.ming);
  const sotilganMing = yigindi(tirikSotuv.map((q) => q.ming ?? 0));
  const tirikTiyin = yigindi(tirikSotuv.map((q) => q.summaTiyin));
  // Weight is in thousandths of a kg, hence the factor: 5 000 000 000 tiyin for 2 500 000 ming
  // (2500 kg) gives 2 000 000 tiyin per kg.
  const narxKgTiyin = sotilganMing === 0 ? null : Math.round((tirikTiyin * 1000) / sotilganMing);
  const oxirgiVazn = hodisalar(x, p.id, "VAZN", { gacha: bugun }).at(-1);
  const vaznKg = oxirgiVazn ? (vaznNuqtasi(x, p, oxirgiVazn.sana)?.g ?? 0) / 1000 : 0;
  // When no birds are left their worth is 0 even if the cost per head is unknown; with birds left
  // it stays null.
  const qiymatTiyin = boshTiyin === null ? (tirik === 0 ? 0 : null) : Math.round(boshTiyin * tirik);
  // Expected profit on the living birds: 100 heads of 2 kg at 2 000 000 tiyin per kg bring 400 000
  // 000, less a cost of 300 000 000, so 100 000 000. An unknown price or cost gives null.
  const kutilmoqdaTiyin =
    narxKgTiyin === null || qiymatTiyin === null
      ? null
      : Math.round(tirik * vaznKg * narxKgTiyin) - qiymatTiyin;
  const qarzlar = (qatorlar: typeof sotuvlar) => {
    // Keyed by document id, so a document with several lines for the batch adds its debt once.
    const hujjatlar = new Map(qatorlar.map((q) => [q.hujjat.id, q.hujjat]));
    const pullar = hujjatlarPuli(x);
    const qarzli = [...hujjatlar.values()].filter(({ id }) => (pullar.get(id)?.qarzTiyin ?? 0) > 0);
    // Partners are counted once however many documents they owe on; a document without a partner
    // adds to the sum but not to the count.
    return {
      tiyin: yigindi(qarzli.map(({ id }) => pullar.get(id)!.qarzTiyin)),
      soni: new Set(qarzli.map(({ hamkorId }) => hamkorId).filter(Boolean)).size,
    };
  };
  const olinadigan = qarzlar(sotuvlar);
  const beriladigan = qarzlar(h.xaridlar);

  // In the `muhrda` view `muhrFarq` is left undefined, as that result already excludes the late
  // documents.
  const pul: PartiyaPuli = {
    kun: kunlar.at(-1)?.kun ?? 0,
    keldiBosh: b.keldi,
    foyda: {
      sotuvdanTiyin: foydaTiyin,
      sofSavdoTiyin,
      jamiXarajatTiyin,
      yoqotishTiyin: Math.round(xulosa.yoqotishJamiTiyin),
      dastlabki: partiyaFaolmi(p),
    },
    jojalar: {
      tirik,
      chiqdi: b.soyildi + b.tirikSotildi,
      soyildi: b.soyildi,
      sotildi: b.tirikSotildi,
      nobud: b.nobud,
      kochdi: b.kochirilibKetdi,
    },
    tannarx: { boshTiyin, taxminiy: xulosa.bugungi?.taxminiy ?? false, sparkline: xulosa.sparkline },
    yem: { kg: yemKg, boshKg: tirik > 0 ? yemKg / tirik : null, tiyin: qismJami("yem") },
    xarajat: {
      toifalar: TOIFALAR.flatMap(([qism, nom, kalit]) => {
        const tiyin = qismJami(qism);
        // Categories that come to 0 or are unknown are not listed.
        return tiyin ? { kalit, nom, tiyin } : [];
      }),
      jamiTiyin: jamiXarajatTiyin,
    },
    sotildi: {
      tiyin: yigindi(sotuvlar.map((q) => q.summaTiyin)),
      bosh: yigindi(sotuvlar.map((q) => q.bosh ?? 0)),
      kg: mingdanBirdanMiqdor(yigindi(sotuvlar.map((q) => q.ming ?? 0))),
    },
    qolgan: { bosh: tirik, qiymatTiyin },
    qarz: {
      olinadiganTiyin: olinadigan.tiyin,
      beriladiganTiyin: beriladigan.tiyin,
      mijozSoni: olinadigan.soni,
      taminotchiSoni: beriladigan.soni,
      kontragentSoni: beriladigan.soni,
    },
    oxirida: {
      boldiTiyin: foydaTiyin,
      kutilmoqdaTiyin,
      jamiTiyin: jamla(foydaTiyin, kutilmoqdaTiyin),
      narxKgTiyin,
      ortachaVaznKg: vaznKg,
    },
    kunlar,
    jojaNarxKiritilmagan: jojaNomalum,
    muhrFarq: muhrda ? undefined : muhrFarqi(x, p, bugun, h),
    ...(h.umumiyXato && { umumiyXato: h.umumiyXato }),
  };
  return {
    partiya: { kod: p.kod },
    pul,
    ogohlantirishlar: jojaNomalum ? [{ kalit: "JOJA_NARXI", matn: JOJA_NARXI_KIRITILMAGAN_MATNI }] : [],
    umumiyOgohlantirishlar: h.umumiyXato ? [{ kalit: "UMUMIY", matn: h.umumiyXato }] : [],
  };
}
