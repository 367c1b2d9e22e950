import type { DavrKalit, SanaOraligi } from "@/domain/core/turlar";
import { type JurnalFiltri, somMatndanTiyin } from "@/domain/trade/jurnalFiltri";
import type { PulDavri } from "@/domain/trade/pulDavri";

export const PUL_PARTIYALAR_YOLI = "/pul/partiyalar";

/** A query, its parameters in the order of the record. */
export function sorovMatni(parametrlar: Readonly<Record<string, string>>): string {
  return Object.entries(parametrlar)
    .map(([nom, qiymat]) => `${encodeURIComponent(nom)}=${encodeURIComponent(qiymat)}`)
    .join("&");
}

export function davrParametrlari({ rejim, dan, gacha, partiyaId }: PulDavri): Record<string, string> {
  if (rejim === "partiya") {
    if (!partiyaId) throw new RangeError("Partiya tanlanmagan");
    return { partiyaId };
  }
  if (!dan || !gacha) throw new RangeError("Davr sanasi yoʻq");
  return { dan, gacha };
}

const yol = (asos: string, parametrlar: Record<string, string>, nom: string, qiymat?: string | null) =>
  `${asos}?${sorovMatni(qiymat ? { ...parametrlar, [nom]: qiymat } : parametrlar)}`;

export const oqimYoli = (davr: PulDavri, hisobId?: string | null): string =>
  yol("/pul/oqim", davrParametrlari(davr), "hisobId", hisobId);

export const chiqimTarkibiYoli = (davr: PulDavri, { toifaId }: { toifaId?: string | null } = {}): string =>
  yol("/pul/chiqim-tarkibi", davrParametrlari(davr), "toifaId", toifaId);

/** For the next 30 days, or else 7. */
export const tolovRejasiYoli = (kun: number, partiyaId: string | null = null): string =>
  yol("/pul/tolov-rejasi", { kun: kun === 30 ? "30" : "7" }, "partiyaId", partiyaId);

export const harakatYoli = (id: string): string => `/pul/harakat/${encodeURIComponent(id)}`;

/** The journal as a filter narrows it; `oraliq` is the range that counts while no batch is chosen. */
export function jurnalYoli(
  f: JurnalFiltri,
  { oraliq, faqatTayyor, q }: { oraliq: SanaOraligi; faqatTayyor: boolean; q: string },
): string {
  const { partiya } = f;
  const parametrlar: Record<string, string | number | null | undefined> = {
    ...(!partiya && { dan: oraliq.dan, gacha: oraliq.gacha }),
    tur: f.tur,
    hisobId: f.hisobId,
    partiyaId: partiya?.id,
    userId: f.xodim?.id,
    holat: f.holat ?? (faqatTayyor ? "TASDIQLANGAN" : null),
    summaDan: somMatndanTiyin(f.summaDan),
    summaGacha: somMatndanTiyin(f.summaGacha),
    q: q.trim() || null,
  };
  const borlari = Object.entries(parametrlar).filter(([, qiymat]) => qiymat != null);
  return `/pul/jurnal?${sorovMatni(Object.fromEntries(borlari.map(([nom, x]) => [nom, String(x)])))}`;
}

/** What has moved on one account. */
export const hisobTarixiYoli = (hisobId: string, davr: PulDavri, q: string): string =>
  `/pul/jurnal?${sorovMatni({ ...davrParametrlari(davr), hisobId, ...(q && { q }) })}`;

export const xodimlarPuliYoli = (davr: DavrKalit): string => `/pul/xodimlar?davr=${davr}`;
export const xodimPuliYoli = (userId: string, davr: DavrKalit): string => `/pul/xodim/${userId}?davr=${davr}`;
export const egaMablagiYoli = (davr: DavrKalit): string => `/pul/ega?davr=${davr}`;
