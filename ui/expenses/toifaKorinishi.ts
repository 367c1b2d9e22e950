import { jadvaldan } from "@/domain/core/jadval";
import { TOIFA_IKONKA_STANDART } from "@/domain/core/shablonlar";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { xarajatToifaPalitra } from "@/ui/theme/palitralar";

// The picture and the colours of an expense category, by its template key: "expense.utility.gas". Categories that a
// farm added itself have none.

type Kalit = string | null | undefined;
type Rejim = keyof typeof xarajatToifaPalitra;
export type ToifaRangi = keyof (typeof xarajatToifaPalitra)["yorug"];

/** Glyph of the icon font. */
const IKONKALAR = {
  "expense.salary": "account",
  "expense.utility": "flash",
  "expense.veterinary": "medical-bag",
  "expense.transport": "truck",
  "expense.tax": "file-document-outline",
  "expense.rent": "home-outline",
  "expense.repair": "wrench",
  "expense.cleaning": "broom",
  "expense.service": "cog",
  "expense.other": "dots-horizontal",
  "expense.utility.gas": "fire",
  "expense.utility.electricity": "lightbulb-outline",
  "expense.utility.water": "water",
  "expense.utility.coal": "cube-outline",
  "expense.repair.building": "wrench",
  "expense.cleaning.whitewash": "format-paint",
  "expense.cleaning.washing": "spray-bottle",
  "expense.service.slaughter": "account-hard-hat",
  "expense.transport.haulage": "truck-delivery",
  "expense.transport.xarid": "truck-delivery",
  "purchase.bag": "cart-outline",
} as const;

const URGU_USTIDAGI: Partial<Record<IkonkaId, IkonkaId>> = {
  "expense.utility.gas": "utility.gas.onAccent",
  "expense.utility.electricity": "utility.power.onAccent",
  "expense.utility.water": "utility.water.onAccent",
};

/** Of top categories, whose sub-categories share it. */
export const OTA_RANGI = {
  "expense.salary": "kok",
  "expense.utility": "amber",
  "expense.veterinary": "pushti",
  "expense.transport": "binafsha",
  "expense.tax": "kulkok",
  "expense.rent": "yashil",
  "expense.repair": "tsariq",
  "expense.cleaning": "moviy",
  "expense.service": "indigo",
  "expense.other": "kul",
} as const satisfies Record<string, ToifaRangi>;

/** Of sub-categories with a colour of their own. */
export const QUYI_OZ_RANGI = {
  "expense.utility.gas": "tsariq",
  "expense.utility.electricity": "amber",
  "expense.utility.water": "kok",
  "expense.utility.coal": "grafit",
} as const satisfies Record<string, ToifaRangi>;

/** Picture of a category that a farm added itself. */
export const MIJOZ_GLIFI = "expense.custom.tag";

/** The pictures that take a colour. */
export const XARAJAT_GLIFLARI = [
  ...(Object.keys(OTA_RANGI) as (keyof typeof OTA_RANGI)[]),
  ...(Object.keys(QUYI_OZ_RANGI) as (keyof typeof QUYI_OZ_RANGI)[]),
  "expense.repair.building",
  "expense.cleaning.whitewash",
  "expense.cleaning.washing",
  "expense.service.slaughter",
  "expense.transport.haulage",
  "expense.transport.xarid",
  MIJOZ_GLIFI,
] as const satisfies readonly IkonkaId[];
export type XarajatGlifi = (typeof XARAJAT_GLIFLARI)[number];

const otasi = (kalit: string): string => kalit.split(".").slice(0, 2).join(".");

/** Name of a glyph of the icon font; a chosen `ikonka` wins. */
export function toifaIkonkasi(kalit: Kalit, ikonka?: string | null): string {
  if (ikonka) return ikonka;
  if (!kalit) return TOIFA_IKONKA_STANDART;
  return (
    jadvaldan<string>(IKONKALAR, kalit) ?? jadvaldan<string>(IKONKALAR, otasi(kalit)) ?? TOIFA_IKONKA_STANDART
  );
}

/** The app's own picture of just this category; without one the caller draws `toifaIkonkasi`. */
export function toifaRegistrIkonkasi(kalit: Kalit, urguUstida = false): IkonkaId | null {
  if (!kalit || jadvaldan<string>(IKONKALAR, kalit) == null) return null;
  const glif = kalit as keyof typeof IKONKALAR;
  return urguUstida ? (URGU_USTIDAGI[glif] ?? null) : glif;
}

export function toifaRangNomi(kalit: Kalit, otaKalit?: Kalit): ToifaRangi {
  const rang =
    kalit &&
    (jadvaldan<ToifaRangi>(QUYI_OZ_RANGI, kalit) ??
      jadvaldan<ToifaRangi>(OTA_RANGI, kalit) ??
      jadvaldan<ToifaRangi>(OTA_RANGI, otasi(kalit)));
  return rang || (otaKalit ? toifaRangNomi(otaKalit) : "kul");
}

export function toifaRangi(kalit: Kalit, rejim: Rejim, otaKalit?: Kalit): { glif: string; fon: string } {
  return xarajatToifaPalitra[rejim][toifaRangNomi(kalit, otaKalit)];
}

export function toifaGlifi(kalit: Kalit): XarajatGlifi {
  const izlanadi = kalit ? [kalit, otasi(kalit)] : [];
  for (const k of izlanadi) {
    const glif = XARAJAT_GLIFLARI.find((g) => g === k);
    if (glif) return glif;
  }
  return MIJOZ_GLIFI;
}
