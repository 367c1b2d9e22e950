import type { NavbatKaliti, YozuvEgasi } from "./turlar";

/** None while nobody is signed in or no farm is chosen. */
export function navbatKalit(
  men: { foydalanuvchi: { id: string } } | null,
  xojalikId: string | null,
  tenantId?: string | null,
): NavbatKaliti | null {
  const userId = men?.foydalanuvchi.id;
  if (!userId || !xojalikId) return null;
  return tenantId ? { tenantId, userId, xojalikId } : { userId, xojalikId };
}

export function navbatKalitTeng(a: NavbatKaliti | null, b: NavbatKaliti | null): boolean {
  return a !== null && b !== null && navbatIzi(a) === navbatIzi(b);
}

/** One text for one owner. File names won't do: cleaning can make two owners' names equal. */
export const navbatIzi = (ega: NavbatKaliti): string =>
  JSON.stringify([ega.tenantId || null, ega.userId, ega.xojalikId]);

export const navbatKalitEgasi = (ega: NavbatKaliti): YozuvEgasi => ({
  tenantId: ega.tenantId || null,
  userId: ega.userId,
});

/** The farm is not compared: a user's own queues stay his on every farm. */
export const egaMosmi = (a: YozuvEgasi, b: YozuvEgasi): boolean =>
  a.userId === b.userId && (a.tenantId || null) === (b.tenantId || null);

const faylgaMos = (id: string): string => id.replace(/[^A-Za-z0-9_-]/g, "_");

export const NAVBAT_FAYL_BOSH = "yozuv-navbati-";

export const egaFaylNomi = (bosh: string, ega: NavbatKaliti): string =>
  `${bosh}${[ega.tenantId, ega.userId, ega.xojalikId]
    .filter((id) => id !== undefined && id !== "")
    .map((id) => faylgaMos(id!))
    .join("-")}.json`;

export const navbatFaylNomi = (ega: NavbatKaliti): string => egaFaylNomi(NAVBAT_FAYL_BOSH, ega);
