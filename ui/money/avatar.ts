import type { TemaRanglari } from "@/ui/theme/ranglar";

/** Background and letters, chosen by the name. */
export const PUL_AVATAR_RANGLARI = [
  ["pulAvatarFon1", "pulAvatarMatn1"],
  ["pulAvatarFon2", "pulAvatarMatn2"],
  ["pulAvatarFon3", "pulAvatarMatn3"],
  ["pulAvatarFon4", "pulAvatarMatn4"],
  ["pulAvatarFon5", "pulAvatarMatn5"],
  ["pulAvatarFon6", "pulAvatarMatn6"],
] as const satisfies readonly (readonly [keyof TemaRanglari, keyof TemaRanglari])[];

/** The same on every phone: the case mapping doesn't follow the phone's language. */
export function pulAvatarRangIndeksi(nom: string): number {
  const matn = nom.trim().toLowerCase();
  let x = 0x811c9dc5;
  for (let i = 0; i < matn.length; i++) x = Math.imul(x ^ matn.charCodeAt(i), 0x01000193);
  // the last bits of that hash alone would crowd similar names on few colours
  x = Math.imul(x ^ (x >>> 16), 0x85ebca6b);
  x = Math.imul(x ^ (x >>> 13), 0xc2b2ae35);
  x ^= x >>> 16;
  return (x >>> 0) % PUL_AVATAR_RANGLARI.length;
}

/** Initials of the first two words that have a letter; what stands in brackets doesn't count. */
export function pulAvatarBoshHarf(nom: string): string {
  return nom
    .replace(/[([{][^)\]}]*(?:[)\]}]|$)/g, " ")
    .split(/\s+/)
    .flatMap((soz) => /[\p{Lu}\p{Ll}\p{Lt}\p{Lo}]/u.exec(soz)?.[0].toUpperCase() ?? [])
    .slice(0, 2)
    .join("");
}
