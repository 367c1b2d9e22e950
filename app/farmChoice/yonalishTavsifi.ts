import { BROYLER_PARTIYA_IZOHI, type YonalishKaliti } from "@/domain/core/yonalish";
import type { Belgi } from "@/ui/kit/turlar";

export interface YonalishKartasi {
  belgi: Belgi;
  nom: string;
  izoh: string;
  tushuntirish?: { sarlavha: string; matn: string };
}

export const YONALISH_KARTALARI: Record<YonalishKaliti | "yemZavod", YonalishKartasi> = {
  broyler: {
    belgi: "revavez.hen.hero",
    nom: "Broyler",
    izoh: "Go'sht yo'nalishi",
    tushuntirish: { sarlavha: "Partiya nima uchun", matn: BROYLER_PARTIYA_IZOHI },
  },
  tuxumchilik: { belgi: "egg.single", nom: "Tuxumchi", izoh: "Tuxum yo'nalishi" },
  onaPoda: { belgi: "chick", nom: "Ona poda", izoh: "Naslchilik yo'nalishi" },
  inkubator: { belgi: "eggs.group", nom: "Inkubator", izoh: "Tuxum ochirish" },
  yemZavod: {
    belgi: "feed.sacks",
    nom: "Yem zavodi",
    izoh: "Xomashyodan yem ishlab chiqarish, fermalarga jo'natish",
  },
};

/** The server may know directions that this build doesn't: they can be chosen all the same. */
export const yonalishKartasi = (kalit: string): YonalishKartasi =>
  Object.hasOwn(YONALISH_KARTALARI, kalit)
    ? YONALISH_KARTALARI[kalit as keyof typeof YONALISH_KARTALARI]
    : { belgi: "•", nom: kalit, izoh: "" };
