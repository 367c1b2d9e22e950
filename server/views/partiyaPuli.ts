import type { PartiyaPulJavobi } from "@/data/batches/javoblar";
import { bolYuqoriga, xavfsizSon } from "@/domain/core/butun";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { taqsimla } from "@/domain/core/pul";
import { kunQosh, sanaKaliti } from "@/domain/core/sana";
import { jamla } from "@/domain/core/son";
import { JOJA_NARXI_KIRITILMAGAN_MATNI } from "@/domain/core/tannarx";
import type { BoshHodisaTuri, SanaKalit } from "@/domain/core/turlar";
import { davrKunlari, oyKunlari } from "@/domain/core/umumiyTaqsimot";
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

const CHIQIM: Partial<Record<BoshHodisaTuri, ChiqimTuri>> = {
  SOYILDI: "soyildi",
  TIRIK_SOTILDI: "sotildi",
  KOCHIRILIB_KETDI: "kochdi",
};
const yigindi = (sonlar: number[]) => sonlar.reduce((s, n) => s + n, 0);

/** Lines of the farm's documents of one kind that name the batch, each with its document. */
function qatorlari(x: Xojalik, p: Partiya, turi: Hujjat["turi"]): (HujjatQatori & { hujjat: Hujjat })[] {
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
  const kirim = omborHarakatlari(x, mahsulotId, { gacha: sana }).filter(
    (o) => o.turi === "KIRIM" && o.qiymatTiyin !== null,
  );
  const jamiMing = yigindi(kirim.map((o) => o.ming));
  if (jamiMing === 0) return null;
  const tiyin = yigindi(kirim.map((o) => o.qiymatTiyin ?? 0));
  return xavfsizSon(bolYuqoriga(BigInt(ming) * BigInt(tiyin), BigInt(jamiMing)));
}

/** The batch's day by day share of what the whole farm spent, by live heads. */
function umumiyUlushlar(
  x: Xojalik,
  p: Partiya,
  bugun: SanaKalit,
  hisobda: (h: Hujjat) => boolean = () => true,
): { kunlar: KunPuli[]; xato: string | null } {
  const birliklar = [...x.partiyalar, ...x.podalar].sort((a, b) => (a.id < b.id ? -1 : 1));
  const orni = birliklar.findIndex((b) => b.id === p.id);
  const umumiy = x.daftar.hujjatlar.filter(
    (h) => h.turi === "XARAJAT" && !h.bekor && h.qatorlar.every((q) => !q.birlikId) && hisobda(h),
  );
  const kunlar: KunPuli[] = [];
  for (let boshi = `${p.kelganSana.slice(0, 7)}-01`; boshi <= bugun; ) {
    const davr = boshi.slice(0, 7);
    const oxiri = davrKunlari(davr)!.at(-1)!;
    const oy = oyKunlari({
      davr,
      jamiTiyin: yigindi(umumiy.filter((h) => h.sana.startsWith(davr)).map(hujjatJami)),
      birliklar: birliklar.map((b) => ({
        id: b.id,
        boshlangich: tirikBosh(x, b.id, kunQosh(boshi, -1)) ?? 0,
        tugash: b.yopilganSana,
        hodisalar: boshHodisalari(x, b.id, { dan: boshi, gacha: oxiri }),
      })),
      xato: null,
    });
    if ("xato" in oy) return { kunlar: [], xato: oy.xato };
    for (const { sana, tiyin, bosh } of oy.kunlar) {
      const boshlar = [...bosh.values()];
      if (boshlar[orni]) kunlar.push({ sana, tiyin: taqsimla(tiyin, boshlar)[orni]! });
    }
    boshi = kunQosh(oxiri, 1);
  }
  return { kunlar, xato: null };
}

function hisobla(x: Xojalik, p: Partiya, bugun: SanaKalit, hisobda?: (h: Hujjat) => boolean) {
  const boshlar = boshHodisalari(x, p.id, { gacha: bugun });
  const kelgan = boshlar.filter((h) => h.turi === "KELDI" || h.turi === "KOCHIRILIB_KELDI");
  const xaridlar = qatorlari(x, p, "XARID");
  // Birds that were there when the books were opened came with a value in place of a purchase
  const jojalar = [...xaridlar.filter((q) => q.hujjat.bolim === "JOJA"), ...qatorlari(x, p, "PUL")];
  const jojaNomalum = jojalar.length === 0 && kelgan.some((h) => !oziningJojasimi(x, h));
  const umumiy = umumiyUlushlar(x, p, bugun, hisobda);
  const yemlar = hodisalar(x, p.id, "YEM", { gacha: bugun });
  const pulli = (tur: string, qatorlar: typeof xaridlar) =>
    qatorlar.map((q) => ({ sana: q.hujjat.sana, tur, tiyin: q.summaTiyin }));
  const qaydlar = new Set(yemlar.map((h) => h.sana));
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
      ...pulli("xizmat", qatorlari(x, p, "XARAJAT")),
      ...partiyaXaridlari(x, p.id).map((q) => ({ ...q, tur: "xarid" })),
    ],
    davriy: umumiy.kunlar.map(({ sana, tiyin }) => ({ dan: sana, gacha: sana, tiyin })),
    jojaNomalum,
    umumiyNomalum: umumiy.xato !== null,
    // Where no bird lives there is nothing to write down
    qaydBor: (sana) => qaydlar.has(sana) || !tirikBosh(x, p.id, sana),
  });
  const sotuvlar = qatorlari(x, p, "SAVDO");
  const savdolar = [
    ...sotuvlar.map((q) => ({ sana: q.hujjat.sana, tiyin: q.summaTiyin })),
    ...qatorlari(x, p, "QAYTARISH").map((q) => ({ sana: q.hujjat.sana, tiyin: -q.summaTiyin })),
  ];
  const sofSavdoTiyin = yigindi(savdolar.map((s) => s.tiyin));
  const { sotilganTannarxTiyin } = kunFoydalari(kunlar, [], savdolar, { jojaNomalum });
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

/** A closed batch whose profit has changed by farm-wide expenses that were entered late. */
function muhrFarqi(
  x: Xojalik,
  p: Partiya,
  bugun: SanaKalit,
  hozirgi: number | null,
): PartiyaPuli["muhrFarq"] {
  const yopilgan = p.yopilganSana;
  if (partiyaFaolmi(p) || yopilgan === null) return undefined;
  const { hujjatlar } = x.daftar;
  const keyingilar = new Set(
    p.muhrSoni === undefined
      ? hujjatlar.filter((h) => sanaKaliti(h.lahza) > yopilgan)
      : hujjatlar.slice(p.muhrSoni),
  );
  const kech = (h: Hujjat) => h.sana <= yopilgan && keyingilar.has(h);
  if (!hujjatlar.some((h) => h.turi === "XARAJAT" && !h.bekor && kech(h))) return undefined;
  const { foydaTiyin } = hisobla(x, p, bugun, (h) => !kech(h));
  if (foydaTiyin === hozirgi) return undefined;
  return { yopilgandagiFoydaTiyin: foydaTiyin, hozirgiFoydaTiyin: hozirgi, umumiyKech: true };
}

const TOIFALAR = [
  ["joja", "Jo'ja", "joja"],
  ["yem", "Yem", "yem"],
  ["xarid", "Dori · sarf", "xarid"],
  ["xizmat", "Xizmatlar", "dori"],
  ["umumiy", "Umumxo'jalik", "umumiy"],
] as const;

export function partiyaPuli(x: Xojalik, p: Partiya, hozir: SanaKalit): PartiyaPulJavobi {
  // The days of a closed batch end with its closing
  const bugun = partiyaFaolmi(p) || p.yopilganSana === null ? hozir : p.yopilganSana;
  const h = hisobla(x, p, bugun);
  const { kunlar, jojaNomalum, sofSavdoTiyin, foydaTiyin, sotuvlar } = h;
  const b = boshBalansi(x, p.id, bugun);
  const tirik = b.tirikBosh ?? 0;
  const xulosa = kunlikTannarxXulosa(kunlar);
  const boshTiyin = xulosa.bugungi?.tannarxTiyin ?? null;
  const qismJami = (qism: (typeof TOIFALAR)[number][0]) =>
    jamla(...kunlar.map((k) => k.xarajatTafsiloti[qism]));
  const jamiXarajatTiyin = jojaNomalum ? null : jamla(...TOIFALAR.map(([qism]) => qismJami(qism)));
  const yemKg = mingdanBirdanMiqdor(yigindi(h.yemlar.map((y) => y.ming)));
  const tirikSotuv = sotuvlar.filter((q) => q.bosh && q.ming);
  const sotilganMing = yigindi(tirikSotuv.map((q) => q.ming ?? 0));
  const sotuvTiyin = yigindi(sotuvlar.map((q) => q.summaTiyin));
  const narxKgTiyin = sotilganMing === 0 ? null : Math.round((sotuvTiyin * 1000) / sotilganMing);
  const oxirgiVazn = hodisalar(x, p.id, "VAZN", { gacha: bugun }).at(-1);
  const vaznKg = oxirgiVazn ? (vaznNuqtasi(x, p, oxirgiVazn.sana)?.g ?? 0) / 1000 : 0;
  const qiymatTiyin = boshTiyin === null ? (tirik === 0 ? 0 : null) : Math.round(boshTiyin * tirik);
  const kutilmoqdaTiyin =
    narxKgTiyin === null || qiymatTiyin === null
      ? null
      : Math.round(tirik * vaznKg * narxKgTiyin) - qiymatTiyin;
  const qarzlar = (qatorlar: typeof sotuvlar) => {
    const hujjatlar = new Map(qatorlar.map((q) => [q.hujjat.id, q.hujjat]));
    const pullar = hujjatlarPuli(x);
    const qarzli = [...hujjatlar.values()].filter(({ id }) => (pullar.get(id)?.qarzTiyin ?? 0) > 0);
    return {
      tiyin: yigindi(qarzli.map(({ id }) => pullar.get(id)!.qarzTiyin)),
      soni: new Set(qarzli.map(({ hamkorId }) => hamkorId).filter(Boolean)).size,
    };
  };
  const olinadigan = qarzlar(sotuvlar);
  const beriladigan = qarzlar(h.xaridlar);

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
        return tiyin ? { kalit, nom, tiyin } : [];
      }),
      jamiTiyin: jamiXarajatTiyin,
    },
    sotildi: {
      tiyin: sotuvTiyin,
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
    muhrFarq: muhrFarqi(x, p, bugun, foydaTiyin),
    ...(h.umumiyXato && { umumiyXato: h.umumiyXato }),
  };
  return {
    partiya: { kod: p.kod },
    pul,
    ogohlantirishlar: jojaNomalum ? [{ kalit: "JOJA_NARXI", matn: JOJA_NARXI_KIRITILMAGAN_MATNI }] : [],
    umumiyOgohlantirishlar: h.umumiyXato ? [{ kalit: "UMUMIY", matn: h.umumiyXato }] : [],
  };
}
