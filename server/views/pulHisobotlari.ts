import { qatorMumkin } from "@/access/qator";
import type {
  ChiqimTarkibiJavobi,
  PulOqimiJavobi,
  PulPaneliJavobi,
  PulPartiyalariJavobi,
  TolovRejasiJavobi,
} from "@/data/money/javoblar";
import { sanadanDavr } from "@/domain/core/davr";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { sanaKalitMi } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { oyDavri } from "@/domain/trade/pulDavri";
import { oqimTasnifi } from "@/domain/trade/pulHujjat";
import {
  chiqimTarkibi,
  type PulHarakati,
  pulDavrOqimi,
  pulFaoliyatOqimi,
  pulFaoliyatRoyxati,
} from "@/domain/trade/pulOqimi";
import { pulPartiyaDavri, pulPartiyalari } from "@/domain/trade/pulPartiyasi";
import { type RejaHujjati, tolovRejasi } from "@/domain/trade/tolovRejasi";
import { HUJJAT_TOMONI, type Hujjat, hisobQoldigi, hujjatlarPuli } from "../ledger";
import type { Foydalanuvchi, Partiya, Xojalik } from "../turlar";
import { notogri, topilmadi } from "../xato";
import { pulHisoblari, qarzdorlar, qoldiqlarOchiq, summalarOchiq } from "./pul";
import { amalBirliklari, pulAmallari, pulHarakati, toifasi } from "./pulJurnali";

export interface DavrSorovi {
  dan?: string;
  gacha?: string;
  partiyaId?: string;
}

/** The days that a report is about; a batch's are those of its life. */
function davrKunlari(x: Xojalik, s: DavrSorovi, bugun: SanaKalit): { dan: SanaKalit; gacha: SanaKalit } {
  if (s.partiyaId) {
    const p = x.partiyalar.find((y) => y.id === s.partiyaId);
    if (!p) throw topilmadi("Partiya topilmadi");
    return pulPartiyaDavri(
      { boshSana: p.kelganSana, oxirSana: partiyaFaolmi(p) ? null : p.yopilganSana },
      bugun,
    );
  }
  if (!sanaKalitMi(s.dan) || !sanaKalitMi(s.gacha) || s.dan > s.gacha) throw notogri("Davr noto'g'ri");
  return { dan: s.dan, gacha: s.gacha };
}

const tasnifi = (h: PulHarakati) => oqimTasnifi(h.hujjatTuri, h.turi, h.cashDocTuri).tur;

export function pulOqimi(x: Xojalik, s: DavrSorovi & { hisobId?: string }, bugun: SanaKalit): PulOqimiJavobi {
  const davr = davrKunlari(x, s, bugun);
  const hisoblar = s.hisobId ? [s.hisobId] : x.hisoblar.map((h) => h.id);
  const amallar = pulAmallari(x).map((amal) => ({
    birliklar: amalBirliklari(x, amal),
    bolaklar: amal.bolaklar.filter((p) => !p.bekor && hisoblar.includes(p.hisobId!)),
  }));
  const bolaklari = (mos: (birliklar: Set<string | null>) => boolean) =>
    amallar.flatMap((a) => (mos(a.birliklar) ? a.bolaklar : []));
  const davrda = (royxat: ReturnType<typeof bolaklari>) =>
    royxat.filter((p) => p.sana >= davr.dan && p.sana <= davr.gacha).map((p) => pulHarakati(x, p));
  const faoliyati = (royxat: PulHarakati[]) => pulFaoliyatRoyxati(pulFaoliyatOqimi(royxat));

  if (s.partiyaId) {
    const oziniki = davrda(bolaklari((b) => b.size === 1 && b.has(s.partiyaId!)));
    const { kirimTiyin, chiqimTiyin, sofTiyin } = pulDavrOqimi(0, oziniki, tasnifi);
    const egasiz = pulDavrOqimi(0, davrda(bolaklari((b) => b.size !== 1 || b.has(null))), tasnifi);
    return {
      ...davr,
      partiyaId: s.partiyaId,
      boshQoldiqTiyin: null,
      yakuniyQoldiqTiyin: null,
      kirimTiyin,
      chiqimTiyin,
      sofTiyin,
      biriktirilmagan: { kirimTiyin: egasiz.kirimTiyin, chiqimTiyin: egasiz.chiqimTiyin },
      ikkiKalitSoni: amallar.filter((a) => a.birliklar.size > 1 && a.birliklar.has(s.partiyaId!)).length,
      faoliyat: faoliyati(oziniki),
    };
  }
  const harakatlar = davrda(bolaklari(() => true));
  const boshQoldiq = bolaklari(() => true)
    .filter((p) => p.sana < davr.dan)
    .reduce((jami, p) => jami + (p.turi === "KIRIM" ? p.summaTiyin : -p.summaTiyin), 0);
  const oqim = pulDavrOqimi(boshQoldiq, harakatlar, tasnifi);
  const qoldiq = hisoblar.reduce((jami, id) => jami + hisobQoldigi(x, id, davr.gacha), 0);
  return {
    ...davr,
    boshQoldiqTiyin: oqim.boshQoldiqTiyin,
    kirimTiyin: oqim.kirimTiyin,
    chiqimTiyin: oqim.chiqimTiyin,
    sofTiyin: oqim.sofTiyin,
    otkazmaKirimTiyin: oqim.otkazmaKirimTiyin,
    otkazmaChiqimTiyin: oqim.otkazmaChiqimTiyin,
    yakuniyQoldiqTiyin: oqim.yakuniyQoldiqTiyin,
    invariantFarqTiyin: oqim.yakuniyQoldiqTiyin - qoldiq,
    faoliyat: faoliyati(harakatlar),
  };
}

/** The money centre; a user whom a row keeps from sums gets them as null. */
export function pulPaneli(x: Xojalik, kim: Foydalanuvchi, bugun: SanaKalit): PulPaneliJavobi {
  const ochiq = summalarOchiq(kim);
  const { hisoblar, jamiTiyin = null } = pulHisoblari(x, kim);
  const faol = hisoblar.filter((h) => h.active);
  const jami = (naqd: boolean) =>
    qoldiqlarOchiq(kim)
      ? faol.filter((h) => (h.turi === "NAQD") === naqd).reduce((s, h) => s + (h.qoldiqTiyin ?? 0), 0)
      : null;
  const { dan, gacha } = oyDavri(sanadanDavr(bugun));
  return {
    sana: bugun,
    jamiTiyin,
    naqdTiyin: jami(true),
    bankTiyin: jami(false),
    jamiQarzTiyin: qarzdorlar(x, kim, bugun).jami?.qarzTiyin ?? null,
    oqim: ochiq ? pulOqimi(x, { dan: dan!, gacha: gacha! }, bugun) : null,
    summalarYopiq: !ochiq,
    kutilayotganSverkaSoni: qatorMumkin(kim, "pul.farq:tasdiq") ? kutilayotganAktlar(x).length : 0,
    kassalar: faol.map(({ id, nom, turi, qoldiqTiyin }) => ({ id, nom, turi, qoldiqTiyin })),
  };
}

const kutilayotganAktlar = (x: Xojalik): Hujjat[] =>
  x.daftar.hujjatlar.filter(
    (h) =>
      h.turi === "SANASH" &&
      !h.bekor &&
      (h.tafsilot as { holat?: string } | undefined)?.holat === "KUTILMOQDA",
  );

/** Only broiler batches: the client names none of the flocks here. */
export const partiyalarJavobi = (partiyalar: Partiya[], bugun: SanaKalit): PulPartiyalariJavobi => ({
  partiyalar: pulPartiyalari(
    partiyalar.map((p) => ({
      id: p.id,
      kod: p.kod,
      tur: "BROYLER",
      faol: partiyaFaolmi(p),
      boshSana: p.kelganSana,
      oxirSana: partiyaFaolmi(p) ? null : p.yopilganSana,
    })),
    bugun,
  ),
});

export function chiqimTarkibiJavobi(
  x: Xojalik,
  s: DavrSorovi & { toifaId?: string },
  bugun: SanaKalit,
): ChiqimTarkibiJavobi {
  const davr = davrKunlari(x, s, bugun);
  const harakatlar = pulAmallari(x)
    .filter((amal) => {
      const birliklar = amalBirliklari(x, amal);
      return !s.partiyaId || (birliklar.size === 1 && birliklar.has(s.partiyaId));
    })
    .flatMap((amal) => amal.bolaklar)
    .filter((p) => !p.bekor && p.sana >= davr.dan && p.sana <= davr.gacha)
    .filter((p) => {
      const { toifa, ota } = toifasi(x, p);
      return !s.toifaId || toifa?.id === s.toifaId || ota?.id === s.toifaId;
    })
    .map((p) => pulHarakati(x, p));
  const { jamiTiyin, guruhlar } = chiqimTarkibi(harakatlar);
  return {
    ...davr,
    jamiTiyin,
    guruhlar: guruhlar.map(({ kalit, nom, summaTiyin, soni }) => {
      const toifa = x.toifalar.find((t) => `XARAJAT:${t.templateKey ?? t.id}` === kalit);
      return { kalit, nom, ikonka: toifa?.ikonka ?? null, summaTiyin, soni };
    }),
  };
}

const REJA_NOMI: Partial<Record<Hujjat["turi"], string>> = {
  SAVDO: "Savdo",
  OLINADIGAN_QARZ: "Boshlangʻich qarz",
  BERILADIGAN_QARZ: "Boshlangʻich qarz",
  XARID: "Xarid",
  XARAJAT: "Xarajat",
};

export function tolovRejasiJavobi(
  x: Xojalik,
  { kun, partiyaId }: { kun: number; partiyaId?: string },
  bugun: SanaKalit,
): TolovRejasiJavobi {
  const pullar = hujjatlarPuli(x);
  const hujjatlar = x.daftar.hujjatlar.flatMap((h): RejaHujjati[] => {
    const qoldiqTiyin = pullar.get(h.id)?.qarzTiyin ?? 0;
    const mijoz = HUJJAT_TOMONI[h.turi] === "MIJOZ";
    const kim = (mijoz ? x.mijozlar : x.taminotchilar).find((k) => k.id === h.hamkorId);
    if (qoldiqTiyin === 0 || !kim) return [];
    if (partiyaId && !h.qatorlar.some((q) => q.birlikId === partiyaId)) return [];
    return [
      {
        id: h.id,
        nom: REJA_NOMI[h.turi] ?? h.raqam,
        kontragent: { id: kim.id, nom: kim.nom },
        yonalish: mijoz ? "OLINADIGAN" : "BERILADIGAN",
        qoldiqTiyin,
        muddat: h.muddat,
      },
    ];
  });
  const hozir = x.hisoblar.filter((h) => h.active).reduce((s, h) => s + hisobQoldigi(x, h.id), 0);
  return tolovRejasi(hujjatlar, bugun, kun, hozir);
}
