import { haroratOgishi } from "./harorat";
import { gradus } from "./haroratMatni";
import { MINUS } from "./matn";
import { foiz, foizMatn } from "./son";

/** How far a value lies from its norm, in words: degrees for temperatures, percent for everything else. */
export interface MeyorOgishi {
  soz: string;
  matn: string;
  ishora: 1 | -1 | 0;
}

const SOZLAR = { "1": "me'yordan yuqori", "-1": "me'yordan past", "0": "me'yorda" } as const;

const ogishi = (ishora: MeyorOgishi["ishora"], miqdor: string): MeyorOgishi => ({
  soz: SOZLAR[ishora],
  matn: `${ishora > 0 ? "+" : ishora < 0 ? MINUS : ""}${miqdor}`,
  ishora,
});

export function meyorOgishi(
  qiymat: number,
  meyor: number | null | undefined,
  tur: "gradus" | "foiz",
): MeyorOgishi | null {
  if (meyor == null) return null;
  const farq = tur === "gradus" ? haroratOgishi(qiymat, meyor) : foiz(qiymat - meyor, meyor);
  if (farq == null) return null;
  const miqdor = tur === "gradus" ? gradus(Math.abs(farq)) : foizMatn(Math.abs(farq));
  // what reads as nothing counts as nothing
  const yoq = farq === 0 || miqdor === foizMatn(0);
  return ogishi(yoq ? 0 : farq > 0 ? 1 : -1, miqdor);
}
