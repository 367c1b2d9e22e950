import { pulMatn } from "@/domain/core/pul";
import { jamla, kiritilganmi, yaxlit } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import type { TannarxKuni } from "./partiyaPuli";
import { jojaNarxsizmi, type PartiyaPuli } from "./partiyaPulJavobi";
import { XARID_TANNARX_NOMI } from "./xaridTannarxi";

// How the cost of one live bird came about, day by day. The figures are the server's; totals of a day are its
// per-head cost times its heads, so they may miss a whole tiyin by a hair: round them before they become text.

/** A total that was worked out from per-head costs, to the whole tiyin. */
export function hisobPulMatni(tiyin: number | null): string {
  return pulMatn(kiritilganmi(tiyin) ? yaxlit(tiyin) : null);
}

/** Without the chick price a cost that the server still sends is that of the feed alone: it isn't shown. */
export function pulKunlariKorinishi(kunlar: readonly TannarxKuni[], jojaNarxsiz: boolean): TannarxKuni[] {
  if (!jojaNarxsiz) return kunlar as TannarxKuni[];
  return kunlar.map((q) =>
    q.tannarxTiyin == null && q.chiqdiTiyin == null ? q : { ...q, tannarxTiyin: null, chiqdiTiyin: null },
  );
}

/** The days of a money answer as they may be shown. */
export function pulKunlari(
  pul: (Pick<PartiyaPuli, "jojaNarxKiritilmagan"> & { kunlar?: TannarxKuni[] }) | null | undefined,
): TannarxKuni[] | null {
  return pul?.kunlar ? pulKunlariKorinishi(pul.kunlar, jojaNarxsizmi(pul)) : null;
}

export type HodisaTuri = keyof TannarxKuni["hodisa"];

const HODISA_FELLARI: [HodisaTuri, string][] = [
  ["keldi", "keldi"],
  ["soyildi", "so'yildi"],
  ["nobud", "nobud"],
  ["sotildi", "sotildi"],
  ["kochdi", "ko'chdi"],
];

export interface HodisaTegi {
  tur: HodisaTuri;
  son: number;
  fel: string;
}

export function hodisaTeglari(hodisa: TannarxKuni["hodisa"]): HodisaTegi[] {
  return HODISA_FELLARI.map(([tur, fel]) => ({ tur, son: hodisa[tur], fel })).filter(({ son }) => son > 0);
}

export function yangidanEskiga(kunlar: readonly TannarxKuni[]): TannarxKuni[] {
  return [...kunlar].sort((a, b) => b.kun - a.kun);
}

/** Which of the batch's days is today; none after its last one, or in yesterday's copy. */
export const bugungiKun = (kunlar: readonly TannarxKuni[], bugun: SanaKalit): number | null =>
  kunlar.find(({ sana }) => sana === bugun)?.kun ?? null;

export function bugungiXarajat(q: TannarxKuni): number | null {
  return jamla(q.kirimTiyin, q.kunXarajatTiyin);
}

/** The total expense that the live birds carry at the end of the day. */
export function kunOxiriXarajat(q: TannarxKuni): number | null {
  if (q.tirik > 0) return q.tannarxTiyin == null ? null : q.tannarxTiyin * q.tirik;
  return q.kunXarajatTiyin == null || q.chiqdiTiyin == null ? null : 0;
}

export type XarajatQismi = keyof TannarxKuni["xarajatTafsiloti"];

const QISM_NOMLARI: [XarajatQismi, string][] = [
  ["joja", "Jo'ja xaridi"],
  ["tashish", "Tashish"],
  ["yem", "Yem"],
  ["xizmat", "Dori · xizmatlar"],
  ["xarid", XARID_TANNARX_NOMI],
  ["umumiy", "Umumxo'jalik ulushi"],
];

/** What the day's money went on; a part without a figure stays in the list. */
export function xarajatTafsilotiQatorlari(
  q: TannarxKuni,
): { kalit: XarajatQismi; nom: string; tiyin: number | null }[] {
  return QISM_NOMLARI.map(([kalit, nom]) => ({ kalit, nom, tiyin: q.xarajatTafsiloti[kalit] })).filter(
    ({ tiyin }) => tiyin !== 0,
  );
}

/** kechagacha + bugungi + kochirma − chiqdi − yoqotish = kunOxiri; kunOxiri ÷ tirik = tannarx. */
export interface KunTafsiloti
  extends Pick<
    TannarxKuni,
    "kun" | "kochirmaTiyin" | "chiqdiTiyin" | "yoqotishTiyin" | "tirik" | "tannarxTiyin" | "taxminiy"
  > {
  kechagachaTiyin: number | null;
  bugungiTiyin: number | null;
  kunOxiriTiyin: number | null;
}

export function kunTafsiloti(kunlar: readonly TannarxKuni[], kun: number): KunTafsiloti | null {
  const q = kunlar.find((x) => x.kun === kun);
  if (!q) return null;
  let oldingi: TannarxKuni | null = null;
  for (const x of kunlar) if (x.kun < kun && (!oldingi || x.kun > oldingi.kun)) oldingi = x;
  return {
    kun,
    kechagachaTiyin: oldingi ? kunOxiriXarajat(oldingi) : 0,
    bugungiTiyin: bugungiXarajat(q),
    kochirmaTiyin: q.kochirmaTiyin,
    chiqdiTiyin: q.chiqdiTiyin,
    yoqotishTiyin: q.yoqotishTiyin,
    kunOxiriTiyin: kunOxiriXarajat(q),
    tirik: q.tirik,
    tannarxTiyin: q.tannarxTiyin,
    taxminiy: q.taxminiy,
  };
}
