import { type KunlikMeyor, ROSS308_YEM_G } from "./meyor";
import { kunQosh } from "./sana";
import { donaMi, kiritilganmi } from "./son";
import type { SanaKalit } from "./turlar";
import { partiyaJoriyYemi, partiyaSoyishKuni, type YemFazasi, type YemTuri, yemOraligi } from "./yemFazasi";
import { type IstemolPasayishi, silosSsenariylari } from "./yemIstemoli";
import { musbatYoki, uchXona, yemMeyoriDavomli } from "./yemPrognozi";

/** A silo or a store, with the kilograms of each feed kind by its product id. */
export interface YemHavzasi {
  kalit: string;
  /** Null where the stock isn't known; a feed that isn't listed isn't there. */
  qoldiqKg: Readonly<Record<string, number | null>>;
  /** Taken every day by birds that have no norm. */
  doimiyKg?: Readonly<Record<string, number>>;
}

export interface YemPartiyasi {
  id: string;
  havza: string;
  yoshBugun: number;
  tirikBosh: number | null;
  oxirgiYemId: string | null;
  soyishKun?: number;
  tuzatish: number | null;
  pasayish: IstemolPasayishi | null;
  /** Already given today. */
  bugunFaktKg: number | null;
  meyorG?: KunlikMeyor | null;
}

export interface YemZaxiraHolati {
  bugun: SanaKalit;
  yemlar: readonly YemTuri[];
  havzalar: readonly YemHavzasi[];
  partiyalar: readonly YemPartiyasi[];
}

export type SilosSsenariysi = "tiklansa" | "hozirgi";

export interface SilosIstemolchisi {
  tirikBosh: number | null;
  yoshBugun: number;
  /** The ages at which it eats this feed. */
  dan: number;
  gacha: number;
  tuzatish?: number | null;
  bugunFaktKg?: number | null;
  meyorG?: KunlikMeyor | null;
}

export interface SilosHisobi {
  borKg: number;
  kerakKg: number;
  yetadi: boolean;
  kamKg: number;
  ortadiKg: number;
  /** Until it runs out; null when it lasts. */
  kun: number | null;
  tugashSana: SanaKalit | null;
}

/** Less than this rounds to no feed at all; sums of fractions may miss by more than nothing. */
const YARIM_GRAMM_KG = 0.0005;

export function kunlikEhtiyojKg(
  tirikBosh: number,
  yosh: number,
  koef: number,
  meyorG: KunlikMeyor = ROSS308_YEM_G,
): number | null {
  const g = yemMeyoriDavomli(meyorG, yosh);
  return g == null ? null : (tirikBosh * g * koef) / 1000;
}

/** What one of the birds' groups needs on the day that lies `kun` days ahead. */
function istemolchiKg(i: SilosIstemolchisi, kun: number): number | null {
  const yosh = i.yoshBugun + kun;
  if (yosh < i.dan || yosh > i.gacha) return 0;
  const kg = kunlikEhtiyojKg(i.tirikBosh!, yosh, musbatYoki(i.tuzatish, 1), i.meyorG ?? ROSS308_YEM_G);
  return kg == null || kun > 0 ? kg : Math.max(0, kg - (i.bugunFaktKg ?? 0));
}

/** Walks the stock of one feed day by day until the last bird has stopped eating it. */
export function silosHisobi({
  qoldiqKg,
  istemolchilar,
  doimiyKg,
  bugun,
}: {
  qoldiqKg: number | null;
  istemolchilar: readonly SilosIstemolchisi[];
  doimiyKg?: number | null;
  bugun: SanaKalit;
}): SilosHisobi | null {
  if (!kiritilganmi(qoldiqKg)) return null;
  const yaroqli = (i: SilosIstemolchisi) =>
    kiritilganmi(i.tirikBosh) && i.tirikBosh >= 0 && donaMi(i.yoshBugun);
  if (!istemolchilar.every(yaroqli)) return null;
  const ufq = istemolchilar.reduce((eng, i) => Math.max(eng, i.gacha - i.yoshBugun), -1);
  const doimiy = musbatYoki(doimiyKg, 0);
  const bor = Math.max(0, qoldiqKg);
  let qoldi = bor;
  let jami = 0;
  let tugashi: number | null = null;
  for (let kun = 0; kun <= ufq; kun++) {
    let kerak = doimiy;
    for (const i of istemolchilar) {
      const kg = istemolchiKg(i, kun);
      if (kg == null) return null;
      kerak += kg;
    }
    jami += kerak;
    if (tugashi != null || kerak <= 0) continue;
    if (kerak - qoldi >= YARIM_GRAMM_KG) tugashi = kun + Math.max(0, qoldi) / kerak;
    else qoldi -= kerak;
  }
  const borKg = uchXona(bor);
  const kerakKg = uchXona(jami);
  const yetadi = tugashi == null;
  return {
    borKg,
    kerakKg,
    yetadi,
    kamKg: yetadi ? 0 : uchXona(kerakKg - bor),
    ortadiKg: yetadi ? uchXona(bor - kerakKg) : 0,
    kun: tugashi == null ? null : uchXona(tugashi),
    tugashSana: tugashi == null ? null : kunQosh(bugun, Math.floor(tugashi)),
  };
}

export type SilosHolati = "YETADI" | "YETMAYDI" | "ORTIB_QOLDI" | "TUGADI" | "NOMALUM";

/** One word for a phase's feed: whether it lasts, and after the phase what is left of it. */
export function silosHolati(
  faza: YemFazasi | null,
  yoshBugun: number,
  qoldiqKg: number | null,
  hisob: SilosHisobi | null,
): SilosHolati {
  if (faza == null || faza.gacha == null || yoshBugun <= faza.gacha) {
    return hisob == null ? "NOMALUM" : hisob.yetadi ? "YETADI" : "YETMAYDI";
  }
  return qoldiqKg == null ? "NOMALUM" : qoldiqKg > 0 ? "ORTIB_QOLDI" : "TUGADI";
}

export function havzaQoldigi(havza: YemHavzasi, productId: string): number | null {
  return Object.hasOwn(havza.qoldiqKg, productId) ? (havza.qoldiqKg[productId] ?? null) : 0;
}

/** The account of one feed in a pool, drawn on by the given batches; null when nothing draws on it. */
export function havzaSilosi(
  holat: YemZaxiraHolati,
  havza: YemHavzasi,
  partiyalar: readonly YemPartiyasi[],
  yem: YemTuri,
  ssenariy: SilosSsenariysi,
): SilosHisobi | null {
  const istemolchilar: SilosIstemolchisi[] = [];
  for (const p of partiyalar) {
    const joriyId = partiyaJoriyYemi(p.yoshBugun, holat.yemlar, p.oxirgiYemId)?.productId ?? null;
    const oraliq = yemOraligi(p.yoshBugun, joriyId, yem, partiyaSoyishKuni(p.yoshBugun, p.soyishKun));
    if (oraliq == null || p.yoshBugun > oraliq.gacha) continue;
    istemolchilar.push({
      ...oraliq,
      tirikBosh: p.tirikBosh,
      yoshBugun: p.yoshBugun,
      meyorG: p.meyorG ?? null,
      tuzatish: silosSsenariylari(p.tuzatish, p.pasayish)[ssenariy],
      bugunFaktKg: joriyId === yem.productId ? p.bugunFaktKg : null,
    });
  }
  const doimiyKg =
    havza.doimiyKg && Object.hasOwn(havza.doimiyKg, yem.productId) ? havza.doimiyKg[yem.productId] : null;
  if (istemolchilar.length === 0 && doimiyKg == null) return null;
  return silosHisobi({
    qoldiqKg: havzaQoldigi(havza, yem.productId),
    istemolchilar,
    doimiyKg,
    bugun: holat.bugun,
  });
}

export function yemTuriSilosi(
  holat: YemZaxiraHolati,
  havzaKaliti: string,
  yem: YemTuri,
  ssenariy: SilosSsenariysi,
): SilosHisobi | null {
  const havza = holat.havzalar.find((h) => h.kalit === havzaKaliti);
  if (!havza) return null;
  const partiyalar = holat.partiyalar.filter((p) => p.havza === havzaKaliti);
  return havzaSilosi(holat, havza, partiyalar, yem, ssenariy);
}
