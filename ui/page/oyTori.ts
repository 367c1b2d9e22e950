import { davrOraligi, davrQosh } from "@/domain/core/davr";
import { type KalendarOyi, kalendarOylari } from "@/domain/core/sana";
import type { DavrKalit, SanaKalit, SanaOraligi, TanlanganDavr } from "@/domain/core/turlar";

export { davrQosh as oyQosh };

export interface OyTori {
  oy: KalendarOyi;
  /** Whether an earlier or a later month may be shown. */
  oldingi: boolean;
  keyingi: boolean;
}

/** Top left, top right, bottom right, bottom left. */
export type Burchaklar = [number, number, number, number];

export interface KatakKorinishi {
  fon: "urgu" | "urguYumshoq" | null;
  radius: Burchaklar;
  /** The day's number stands on the accent fill. */
  urguUstida: boolean;
}

export function bittaOyTori(
  oy: DavrKalit,
  { engErta, engKech }: { engErta?: SanaKalit; engKech?: SanaKalit },
  bugun: SanaKalit,
): OyTori {
  const { dan, gacha } = davrOraligi(oy);
  const blok = kalendarOylari(dan, gacha)[0]!;
  const kunlar = blok.kunlar.map((k) => ({
    ...k,
    yoqilgan: (!engErta || k.sana >= engErta) && (!engKech || k.sana <= engKech),
    bugunmi: k.sana === bugun,
  }));
  return {
    oy: { ...blok, kunlar },
    oldingi: !engErta || engErta < dan,
    keyingi: !engKech || engKech > gacha,
  };
}

/** A range rounds the left corners of its start and the right ones of its end. */
export function katakKorinishi(
  tanlangan: boolean,
  boshi: boolean,
  oxiri: boolean,
  radius: number,
): KatakKorinishi {
  if (!tanlangan || !(boshi || oxiri)) {
    return { fon: tanlangan ? "urguYumshoq" : null, radius: [0, 0, 0, 0], urguUstida: false };
  }
  const chap = boshi ? radius : 0;
  const ong = oxiri ? radius : 0;
  return { fon: "urgu", radius: [chap, ong, ong, chap], urguUstida: true };
}

/** The days to highlight for a period. */
export function kalendarLentasi(davr: TanlanganDavr, boshi: SanaKalit, bugun: SanaKalit): SanaOraligi {
  return davr.tur === "butun" ? { dan: boshi, gacha: bugun } : { dan: davr.dan, gacha: davr.gacha };
}

export function lentaKatagi(
  lenta: SanaOraligi | null,
  sana: SanaKalit,
  radius: number,
): KatakKorinishi & { ichida: boolean } {
  const ichida = lenta != null && lenta.dan <= sana && sana <= lenta.gacha;
  return { ...katakKorinishi(ichida, sana === lenta?.dan, sana === lenta?.gacha, radius), ichida };
}
