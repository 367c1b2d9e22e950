import { nomTaqqosla, topuvchi } from "@/domain/core/matn";

/** First letters of a person's first two words that begin with a letter. */
export function initsiallar(ism: string): string {
  const harflar = ism
    .trim()
    .split(/\s+/)
    .map((soz) => [...soz][0] ?? "")
    .filter((harf) => /\p{L}/u.test(harf));
  return (
    harflar
      .slice(0, 2)
      .map((harf) => harf.toUpperCase())
      .join("") || "?"
  );
}

export function xodimQidir<T extends { ism: string; login?: string | null }>(
  xodimlar: readonly T[],
  sorov: string,
): T[] {
  const topildi = topuvchi(sorov);
  return xodimlar.filter((x) => topildi(x.ism) || topildi(x.login ?? ""));
}

/** Where the query begins the name or one of its words; -1 when it doesn't. */
export function ismMosIndeksi(ism: string, sorov: string): number {
  const izlanadi = sorov.trim().toLowerCase();
  const qator = ism.toLowerCase();
  if (qator.startsWith(izlanadi)) return 0;
  for (const ajratkich of qator.matchAll(/[\s\-'\u2018\u2019`]/g)) {
    if (qator.startsWith(izlanadi, ajratkich.index + 1)) return ajratkich.index + 1;
  }
  return -1;
}

export function mijozMosmi(ism: string, sorov: string): boolean {
  return ismMosIndeksi(ism, sorov) >= 0;
}

export interface IsmBolagi {
  matn: string;
  belgi: boolean;
}

/** The text in pieces, with the matched one marked. */
export function ismBolaklari(matn: string, sorov: string): IsmBolagi[] {
  const uzunlik = sorov.trim().length;
  const joy = uzunlik === 0 ? -1 : ismMosIndeksi(matn, sorov);
  if (joy < 0) return [{ matn, belgi: false }];
  return [
    { matn: matn.slice(0, joy), belgi: false },
    { matn: matn.slice(joy, joy + uzunlik), belgi: true },
    { matn: matn.slice(joy + uzunlik), belgi: false },
  ].filter((bolak) => bolak.matn !== "");
}

/** Matches at the start of the name first, then those at a later word. */
export function mijozlarniSarala<T extends { ism: string }>(mijozlar: readonly T[], sorov: string): T[] {
  return mijozlar
    .map((mijoz) => ({ mijoz, joy: ismMosIndeksi(mijoz.ism, sorov) }))
    .filter((m) => m.joy >= 0)
    .sort((a, b) => Number(a.joy > 0) - Number(b.joy > 0) || nomTaqqosla(a.mijoz.ism, b.mijoz.ism))
    .map((m) => m.mijoz);
}
