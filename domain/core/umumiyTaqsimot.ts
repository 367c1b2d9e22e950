import { BOSH_HODISA_TURLARI, BOSH_YONALISHI } from "./boshHodisa";
import { taqsimla } from "./pul";
import { kunQosh, sanaKalitMi } from "./sana";
import { donaMi } from "./son";
import type { BoshHodisaTuri, DavrKalit, SanaKalit } from "./turlar";

export const UMUMIY_TAQSIMOT_USULI =
  "Umumxo'jalik xarajati — kunma-kun, o'sha kun tirik boshga; bo'sh kunlar keyingi partiyaga (tanaffus)";

/** Events that leave a unit's heads as they are. */
export const BOSH_NEYTRAL_TURLARI: readonly string[] = ["KOCHIRILDI"];

export interface OyBirligi<Id extends string | number = string> {
  id: Id;
  /** Live heads when the month begins. */
  boshlangich: number;
  /** The closing day, which still counts; null while open. */
  tugash: SanaKalit | null;
  hodisalar: readonly { turi: string; bosh: number; sana: SanaKalit }[];
}
export interface UmumiyOy<Id extends string | number = string> {
  davr: DavrKalit;
  jamiTiyin: number;
  /** Strictly ascending by id, so that leftover tiyin go to the same unit in every run. */
  birliklar: readonly OyBirligi<Id>[];
  /** Why the caller already knows the month to be unusable. */
  xato: string | null;
}
export interface UmumiyOyKuni<Id extends string | number = string> {
  sana: SanaKalit;
  tiyin: number;
  bosh: ReadonlyMap<Id, number>;
}
export interface BirlikUlushi {
  /** For days on which the unit had live birds. */
  kunlik: number | null;
  /** Passed on from days when the farm stood empty. */
  tanaffus: number | null;
}

export function davrKunlari(davr: DavrKalit): SanaKalit[] | null {
  let sana = `${davr}-01`;
  if (!/^\d{4}-\d\d$/.test(davr) || !sanaKalitMi(sana)) return null;
  const kunlar: SanaKalit[] = [];
  while (sana.startsWith(davr)) {
    kunlar.push(sana);
    sana = kunQosh(sana, 1);
  }
  return kunlar;
}

/** One number a day, or why there is none. Who comes or leaves on a day still counts on it. */
export function kunlikTirikBosh(
  birlik: OyBirligi<string | number>,
  kunlar: readonly SanaKalit[],
): number[] | string {
  const xato = (matn: string) => `${birlik.id}: ${matn}`;
  const { boshlangich, tugash } = birlik;
  if (!donaMi(boshlangich)) return xato(`boshlang'ich bosh noto'g'ri (${boshlangich})`);
  if (tugash != null && !sanaKalitMi(tugash)) return xato(`yopilish sanasi noto'g'ri (${tugash})`);
  const orni = new Map(kunlar.map((sana, i) => [sana, i]));
  if (orni.size === 0) return [];
  const keldi = kunlar.map(() => 0);
  const ketdi = kunlar.map(() => 0);
  for (const { turi, bosh, sana } of birlik.hodisalar) {
    if (BOSH_NEYTRAL_TURLARI.includes(turi)) continue;
    if (!(BOSH_HODISA_TURLARI as readonly string[]).includes(turi)) {
      return xato(`noma'lum bosh hodisasi «${turi}»`);
    }
    if (!donaMi(bosh)) return xato(`hodisa boshi noto'g'ri (${bosh})`);
    const i = orni.get(sana);
    if (i === undefined) return xato(`hodisa oy tashqarisida (${sana})`);
    (BOSH_YONALISHI[turi as BoshHodisaTuri] > 0 ? keldi : ketdi)[i]! += bosh;
  }
  const natija: number[] = [];
  let tirik = boshlangich;
  for (const [i, sana] of kunlar.entries()) {
    const kunBoshi = tirik + keldi[i]!;
    natija.push(tugash != null && sana > tugash ? 0 : kunBoshi);
    tirik = kunBoshi - ketdi[i]!;
    if (tirik < 0) return xato(`${sana} kuni oxirida tirik bosh manfiy (${tirik}) — hodisalar izchil emas`);
  }
  return natija;
}

/** The month's total spread over its days, with every unit's live heads. */
export function oyKunlari<Id extends string | number>(
  oy: UmumiyOy<Id>,
): { kunlar: UmumiyOyKuni<Id>[] } | { xato: string } {
  const { davr, jamiTiyin, birliklar } = oy;
  if (oy.xato != null) return { xato: oy.xato };
  const sanalar = davrKunlari(davr);
  if (!sanalar) return { xato: `Davr noto'g'ri: ${davr}` };
  if (!donaMi(jamiTiyin)) return { xato: `${davr}: umumiy xarajat jami noto'g'ri (${jamiTiyin})` };
  const tartibsiz = birliklar.find((b, i) => i > 0 && !(birliklar[i - 1]!.id < b.id));
  if (tartibsiz) return { xato: `${davr}: birliklar id tartibida emas yoki takrorlangan (${tartibsiz.id})` };
  const boshlar: [Id, number[]][] = [];
  for (const birlik of birliklar) {
    const bosh = kunlikTirikBosh(birlik, sanalar);
    if (typeof bosh === "string") return { xato: `${davr}: ${bosh}` };
    boshlar.push([birlik.id, bosh]);
  }
  const ulushlar = taqsimla(
    jamiTiyin,
    sanalar.map(() => 1),
  );
  return {
    kunlar: sanalar.map((sana, i) => ({
      sana,
      tiyin: ulushlar[i]!,
      bosh: new Map(boshlar.map(([id, bosh]) => [id, bosh[i]!])),
    })),
  };
}

/**
 * Farm-wide expenses reach the batches day by day, in proportion to the live heads. What falls on days without a
 * live bird waits for the next day that has some. A month that can't be used makes unknown whatever it touches.
 */
export function umumiyTaqsimot<Id extends string | number>(
  oylar: readonly UmumiyOy<Id>[],
): { birlik: Map<Id, BirlikUlushi>; kutilmoqdaTiyin: number | null; xato: string | null } {
  const birlik = new Map<Id, BirlikUlushi>();
  let kutmoqda: number[] = [];
  let kutishNomalum = false;
  let birinchiXato: string | null = null;

  const ulash = (
    tiyin: number,
    tiriklar: readonly (readonly [Id, number])[],
    qayerga: keyof BirlikUlushi,
  ) => {
    const ulushlar = taqsimla(
      tiyin,
      tiriklar.map(([, bosh]) => bosh),
    );
    tiriklar.forEach(([id], i) => {
      const ulush = birlik.get(id)!;
      if (ulush[qayerga] != null) ulush[qayerga] += ulushlar[i]!;
    });
  };

  for (const oy of oylar) {
    for (const { id } of oy.birliklar) if (!birlik.has(id)) birlik.set(id, { kunlik: 0, tanaffus: 0 });
    const natija = oyKunlari(oy);
    if ("xato" in natija) {
      birinchiXato ??= natija.xato;
      for (const { id } of oy.birliklar) birlik.set(id, { kunlik: null, tanaffus: null });
      kutishNomalum = true;
      continue;
    }
    for (const { tiyin, bosh } of natija.kunlar) {
      const tiriklar = Array.from(bosh).filter(([, soni]) => soni > 0);
      if (tiriklar.length === 0) {
        kutmoqda.push(tiyin);
        continue;
      }
      for (const kutgan of kutmoqda) ulash(kutgan, tiriklar, "tanaffus");
      if (kutishNomalum) for (const [id] of tiriklar) birlik.get(id)!.tanaffus = null;
      kutmoqda = [];
      kutishNomalum = false;
      ulash(tiyin, tiriklar, "kunlik");
    }
  }
  return {
    birlik,
    kutilmoqdaTiyin: kutishNomalum ? null : kutmoqda.reduce((s, t) => s + t, 0),
    xato: birinchiXato,
  };
}
