import type { AvatarRangi } from "./turlar";

const RANGLAR = ["binafsha", "axborot", "urgu"] as const satisfies readonly AvatarRangi[];

/** The same key always gives the same colour. */
export function avatarRangi(kalit: string): AvatarRangi {
  let h = 0;
  // Math.imul and the shift keep 32 bits at every step; a plain product loses its last digits.
  for (let i = 0; i < kalit.length; i++) h = (Math.imul(h, 31) + kalit.charCodeAt(i)) >>> 0;
  return RANGLAR[h % RANGLAR.length]!;
}
