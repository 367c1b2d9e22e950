import { ROSS308_YEM_G } from "./meyor";
import { YEM_OGOHLANTIRISH_KUN } from "./miqdor";
import { kunQosh } from "./sana";
import {
  havzaQoldigi,
  havzaSilosi,
  kunlikEhtiyojKg,
  type SilosHisobi,
  type SilosSsenariysi,
  type YemHavzasi,
  type YemPartiyasi,
  type YemZaxiraHolati,
  yemTuriSilosi,
} from "./silos";
import { jamla, kiritilganmi } from "./son";
import type { SanaKalit } from "./turlar";
import {
  broylerYemFazasi,
  fazaYemi,
  keyingiYemFazasi,
  partiyaJoriyYemi,
  partiyaSoyishKuni,
  type YemTuri,
  yemFazaNomi,
  yemOraligi,
} from "./yemFazasi";
import { silosSsenariylari } from "./yemIstemoli";
import { musbatYoki, uchXona } from "./yemPrognozi";

/** The key of the one pool that stands for the whole farm. */
export const FERMA_HAVZA = "ferma";

const yaxlitYokiNull = (x: number | null) => (x == null ? null : uchXona(x));

const havzaJamiKg = (holat: YemZaxiraHolati, havza: YemHavzasi) =>
  yaxlitYokiNull(jamla(...holat.yemlar.map((y) => havzaQoldigi(havza, y.productId))));

export interface UmumiyOmborYemi {
  productId: string;
  nom: string;
  qoldiqKg: number | null;
  kun: number | null;
  yetadi: boolean;
  /** Whether anything eats this feed, so that its end can be told. */
  hisoblanadi: boolean;
}

/** A store that every batch of the farm draws on. */
export function umumiyOmborZaxirasi(
  holat: YemZaxiraHolati,
  havzaKaliti: string,
): {
  jamiKg: number | null;
  turlar: UmumiyOmborYemi[];
  /** Until the first feed runs out; null while all last. */
  kunYetadi: number | null;
  yetadi: boolean;
} | null {
  const havza = holat.havzalar.find((h) => h.kalit === havzaKaliti);
  if (!havza) return null;
  const turlar = holat.yemlar.map((yem) => {
    const hisob = havzaSilosi(holat, havza, holat.partiyalar, yem, "tiklansa");
    return {
      productId: yem.productId,
      nom: yem.nom,
      qoldiqKg: havzaQoldigi(havza, yem.productId),
      kun: hisob?.kun ?? null,
      yetadi: hisob?.yetadi ?? false,
      hisoblanadi: hisob != null,
    };
  });
  const hisoblanganlar = turlar.filter((t) => t.hisoblanadi);
  const kunlar = hisoblanganlar.map((t) => t.kun).filter((kun) => kun != null);
  return {
    jamiKg: havzaJamiKg(holat, havza),
    turlar,
    kunYetadi: kunlar.length === 0 ? null : Math.min(...kunlar),
    yetadi: hisoblanganlar.length > 0 && kunlar.length === 0,
  };
}

export interface PartiyaYemXulosasi {
  partiyaId: string;
  havza: string;
  /** The feed eaten now, and its account if the birds eat again as before. */
  yem: YemTuri | null;
  hisob: SilosHisobi | null;
  /** The account if they go on eating as little as now; only after a drop. */
  hozirgi: SilosHisobi | null;
  yetadi: boolean;
  kun: number | null;
  tugashSana: SanaKalit | null;
  qoldiqKg: number | null;
  /** All feed of the pool. */
  jamiKg: number | null;
  bugungiEhtiyojKg: number | null;
  tuzatish: number | null;
}

export interface YemZaxiraXulosasi {
  partiyalar: Map<string, PartiyaYemXulosasi>;
  /** The batch whose feed is the first to run out. */
  xojalik: PartiyaYemXulosasi | null;
  nomalumPartiyalar: string[];
}

function bugungiEhtiyoj(p: YemPartiyasi, yem: YemTuri | null, tuzatish: number | null): number | null {
  if (yem == null || !kiritilganmi(p.tirikBosh)) return null;
  const oxirgiKun = partiyaSoyishKuni(p.yoshBugun, p.soyishKun);
  const oraliq = yemOraligi(p.yoshBugun, yem.productId, yem, oxirgiKun);
  if (oraliq == null || p.yoshBugun < oraliq.dan || p.yoshBugun > oraliq.gacha) return null;
  const koef = musbatYoki(tuzatish, 1);
  return yaxlitYokiNull(kunlikEhtiyojKg(p.tirikBosh, p.yoshBugun, koef, p.meyorG ?? ROSS308_YEM_G));
}

export function yemZaxiraXulosasi(holat: YemZaxiraHolati): YemZaxiraXulosasi {
  // Batches of one pool mostly eat the same feed: each account is walked once
  const hisoblar = new Map<string, SilosHisobi | null>();
  const hisobi = (havzaKaliti: string, yem: YemTuri, ssenariy: SilosSsenariysi): SilosHisobi | null => {
    const kalit = JSON.stringify([havzaKaliti, yem.productId, ssenariy]);
    let hisob = hisoblar.get(kalit);
    if (hisob === undefined) {
      hisob = yemTuriSilosi(holat, havzaKaliti, yem, ssenariy);
      hisoblar.set(kalit, hisob);
    }
    return hisob;
  };

  const partiyalar = new Map<string, PartiyaYemXulosasi>();
  for (const p of holat.partiyalar) {
    const yem = partiyaJoriyYemi(p.yoshBugun, holat.yemlar, p.oxirgiYemId);
    const havza = holat.havzalar.find((h) => h.kalit === p.havza);
    const { tiklansa } = silosSsenariylari(p.tuzatish, p.pasayish);
    const hisob = yem && hisobi(p.havza, yem, "tiklansa");
    partiyalar.set(p.id, {
      partiyaId: p.id,
      havza: p.havza,
      yem,
      hisob,
      hozirgi: yem && p.pasayish?.pasaydi ? hisobi(p.havza, yem, "hozirgi") : null,
      yetadi: hisob?.yetadi ?? false,
      kun: hisob?.kun ?? null,
      tugashSana: hisob?.tugashSana ?? null,
      qoldiqKg: yem && havza ? havzaQoldigi(havza, yem.productId) : null,
      jamiKg: havza ? havzaJamiKg(holat, havza) : null,
      bugungiEhtiyojKg: bugungiEhtiyoj(p, yem, tiklansa),
      tuzatish: tiklansa,
    });
  }

  let xojalik: PartiyaYemXulosasi | null = null;
  const nomalumPartiyalar: string[] = [];
  for (const x of partiyalar.values()) {
    if (x.hisob == null) nomalumPartiyalar.push(x.partiyaId);
    else if (xojalik == null || (x.kun ?? Infinity) < (xojalik.kun ?? Infinity)) xojalik = x;
  }
  return { partiyalar, xojalik, nomalumPartiyalar };
}

/** The same farm with all its feed in one pool. */
export function fermaKirishi(holat: YemZaxiraHolati): YemZaxiraHolati {
  const qoldiqKg = Object.fromEntries(
    holat.yemlar.map(({ productId }) => [
      productId,
      yaxlitYokiNull(jamla(...holat.havzalar.map((h) => havzaQoldigi(h, productId)))),
    ]),
  );
  const doimiylar = new Map<string, number>();
  for (const { doimiyKg } of holat.havzalar) {
    for (const [productId, kg] of Object.entries(doimiyKg ?? {})) {
      doimiylar.set(productId, (doimiylar.get(productId) ?? 0) + kg);
    }
  }
  const havza: YemHavzasi = { kalit: FERMA_HAVZA, qoldiqKg };
  if (doimiylar.size > 0) havza.doimiyKg = Object.fromEntries(doimiylar);
  return {
    bugun: holat.bugun,
    yemlar: holat.yemlar,
    havzalar: [havza],
    partiyalar: holat.partiyalar.map((p) => ({ ...p, havza: FERMA_HAVZA })),
  };
}

export function xojalikBugungiEhtiyoji(
  holat: YemZaxiraHolati,
  xulosa: Pick<YemZaxiraXulosasi, "partiyalar">,
): number | null {
  const boshlar = new Map(holat.partiyalar.map((p) => [p.id, p.tirikBosh]));
  let jami = 0;
  for (const { partiyaId, bugungiEhtiyojKg } of xulosa.partiyalar.values()) {
    if (boshlar.get(partiyaId) === 0) continue;
    if (bugungiEhtiyojKg == null) return null;
    jami += bugungiEhtiyojKg;
  }
  for (const { doimiyKg } of holat.havzalar) {
    for (const kg of Object.values(doimiyKg ?? {})) jami += musbatYoki(kg, 0);
  }
  return uchXona(jami);
}

/** The feed of the batch's next phase won't be there, or won't be enough. */
export interface KeyingiYemOgohi {
  templateKey: string;
  /** Null when the farm has no feed for that phase. */
  yemNom: string | null;
  otishSana: SanaKalit;
  qolganKun: number;
  kamKg: number;
}

export function keyingiYemOgohi(
  holat: YemZaxiraHolati,
  partiyaId: string,
  kunOldin?: number | null,
): KeyingiYemOgohi | null {
  const p = holat.partiyalar.find((x) => x.id === partiyaId);
  const faza = p ? broylerYemFazasi(p.yoshBugun) : null;
  const keyingi = faza && keyingiYemFazasi(faza);
  if (!p || !keyingi || keyingi.dan > partiyaSoyishKuni(p.yoshBugun, p.soyishKun)) return null;
  const qolganKun = keyingi.dan - p.yoshBugun;
  if (qolganKun > (kunOldin ?? YEM_OGOHLANTIRISH_KUN)) return null;
  const { templateKey } = keyingi;
  const yem = fazaYemi(holat.yemlar, keyingi);
  // A feed that no pool holds tells how much will be needed of the one that the farm doesn't have yet
  const izlangan = yem ?? { productId: `__keyingi__:${templateKey}`, nom: "", templateKey };
  const hisob = yemTuriSilosi(holat, p.havza, izlangan, "tiklansa");
  if (hisob == null || hisob.yetadi) return null;
  return {
    templateKey,
    yemNom: yem?.nom ?? null,
    otishSana: kunQosh(holat.bugun, qolganKun),
    qolganKun,
    kamKg: hisob.kamKg,
  };
}

export function keyingiYemMatni(
  yorliq: string,
  { yemNom, templateKey, qolganKun }: Pick<KeyingiYemOgohi, "yemNom" | "templateKey" | "qolganKun">,
): string {
  const nom = yemNom?.trim() || yemFazaNomi(templateKey);
  const qachon = qolganKun === 1 ? "ertaga" : `${qolganKun} kundan keyin`;
  return `${yorliq}: ${qachon} ${/yem/i.test(nom) ? nom : `${nom} yemi`} kerak — yetmaydi`;
}
