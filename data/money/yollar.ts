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
