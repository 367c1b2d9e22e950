/** The chosen period: the whole range, or days of it; a single day is a range of one. */
export type TanlanganDavr = { tur: "butun" } | { tur: "oraliq"; dan: string; gacha: string };

/** The pieces of a path that carry day and period; a stored answer is found only under the very same text. */
export const kunSorovi = (kun: string | null): string => (kun ? `?sana=${kun}` : "");

const oraliq = (davr: TanlanganDavr) => (davr.tur === "butun" ? "" : `dan=${davr.dan}&gacha=${davr.gacha}`);

export function kunVaDavrSorovi(kun: string | null, davr: TanlanganDavr): string {
  const qismlar = [kun && `sana=${kun}`, oraliq(davr)].filter(Boolean);
  return qismlar.length > 0 ? `?${qismlar.join("&")}` : "";
}

/** For appending to a query that already has a part. */
export const davrSorovi = (davr: TanlanganDavr): string => (davr.tur === "butun" ? "" : `&${oraliq(davr)}`);

export const davrSoroviAniq = (davr: TanlanganDavr): string => oraliq(davr) || "dan=&gacha=";
