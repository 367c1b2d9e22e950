import type { TabKaliti } from "@/ui/theme/tokenlar";
import type { EkranMarshruti, EkranNomi } from "./marshrut";

/** Pages with something to fill in: they cover the tab bar, and opening another tab closes them. */
const FORMA_EKRANLARI: ReadonlySet<string> = new Set<EkranNomi>([
  "xojalikTanlash",
  "yonalishlar",
  "xojalikMalumoti",
  "kochirish",
  "kunlikQayd",
  "vaznOlchash",
  "boshHodisa",
  "tovuqSoni",
  "nobudKiritish",
  "harorat",
  "haroratKiritish",
  "haroratTafsiloti",
  "vaznTafsiloti",
  "yemKiritish",
  "suvKiritish",
  "hodisaTafsiloti",
  "sarfTafsiloti",
  "podaYem",
  "podaSuv",
  "vaksina",
  "podaSarfTafsiloti",
  "analitika",
  "pulKunmaKun",
  "jojaTuzatish",
  "podaQayd",
  "tuxumYigim",
  "onaYigim",
  "suvHisoblagich",
  "suvTarixi",
  "suvTugaganKurslar",
  "suvKursQoshish",
  "yangiPoda",
  "podaHarakati",
  "saralash",
  "xorozHarakati",
  "rezerv",
  "xarajatYozish",
  "mahsulotQoshish",
  "omborQoshish",
  "omborAmal",
  "pulBerish",
  "avansQaytarish",
  "hisobQoshish",
  "pulBoshlangich",
  "pulRuxsat",
  "pulHujjatForma",
  "pulSanash",
  "pulSanashNatija",
  "pulTuzatish",
  "xodimTolov",
  "hamkorForma",
  "hamkorBoshlangich",
  "yangiXarid",
  "yemXaridi",
  "xaridQabul",
  "xaridQaytarish",
  "yangiSoyish",
  "soyish",
  "tarozi",
  "goshtSotuv",
  "oylikYozish",
  "taqsimlash",
  "yangiSavdo",
  "savdoQaytarish",
  "yangiBuyurtma",
  "kunlikTuzatish",
  "salomatlikYozuv",
  "apparatQoshish",
  "tuxumQoyish",
  "inkTekshiruv",
  "inkMuhit",
  "inkKochirish",
  "inkChiqish",
  "mijozTuxum",
  "yangiVazifa",
  "podaBoshlangich",
  "tolov",
  "eksport",
  "xodimYangi",
  "xodimTahrir",
  "xodimRuxsat",
  "xodimParol",
  "eslatmaSozlama",
  "parolAlmashtir",
  "telefonAlmashtir",
  "qadoqForma",
]);

/** Pages that concern no unit and no period. */
export const KONTEKSTSIZ_EKRANLAR: ReadonlySet<string> = new Set<EkranNomi>([
  "hamkorlar",
  "hamkor",
  "hamkorTolovlar",
  "hamkorForma",
  "hamkorBoshlangich",
  "sverka",
  "suvTarixi",
  "suvTugaganKurslar",
  "sozlamalar",
  "fermalar",
  "xojalikSozlama",
  "eslatmaSozlama",
  "yordam",
  "profil",
  "parolAlmashtir",
  "qurilmalar",
  "qurilmaQulfi",
  "telefonAlmashtir",
  "xodimlar",
  "xodimYangi",
  "xodim",
  "xodimTahrir",
  "xodimRuxsat",
  "xodimParol",
  "xodimTarix",
]);

/** Others with dates of their own, or none: a period chosen there changes nothing, and throws away what was typed. */
const DAVRSIZ_EKRANLAR: ReadonlySet<string> = new Set<EkranNomi>([
  "kochirish",
  "podaBoshlangich",
  "pulKunmaKun",
  "jojaTuzatish",
  "kunlikQayd",
  "boshHodisa",
  "podaQayd",
  "tuxumYigim",
  "onaYigim",
  "yangiPoda",
  "podaHarakati",
  "xorozHarakati",
  "saralash",
  "rezerv",
  "apparatQoshish",
  "tuxumQoyish",
  "inkTekshiruv",
  "inkMuhit",
  "inkKochirish",
  "inkChiqish",
  "mijozTuxum",
  "taqsimlash",
  "salomatlikYozuv",
  "yangiVazifa",
  "xaridQabul",
  "xaridQaytarish",
  "xarajatYozish",
  "oylikYozish",
  "yangiSavdo",
  "savdoQaytarish",
  "yangiBuyurtma",
  "kunlikTuzatish",
  "pulHujjatForma",
  "mahsulotQoshish",
  "omborQoshish",
  "omborAmal",
  "soyishlar",
  "yangiSoyish",
  "soyish",
  "tarozi",
  "goshtKirim",
  "goshtSotuv",
  "lotTarix",
  "qadoqlar",
  "qadoqForma",
  "hujjatTarixi",
  "analitika",
  "partiyalarKesimi",
  "eksport",
]);

/**
 * Their day came with the route. On the first tab a pick leads back to its root, which opens them for the new one;
 * elsewhere the header would name another day than the record's. (Deaths are entered above a history, which the period
 * is for.)
 */
const KUNI_MARSHRUTDA: ReadonlySet<string> = new Set<EkranNomi>([
  "vaznOlchash",
  "haroratKiritish",
  "yemKiritish",
  "podaYem",
]);

/** Wide tables and charts that need the room of the tab bar. */
const KENG_EKRANLAR: ReadonlySet<string> = new Set<EkranNomi>([
  "umumiyStat",
  "samaradorlik",
  "partiyalarKesimi",
]);

export function formami(marshrut: EkranMarshruti): boolean {
  return FORMA_EKRANLARI.has(marshrut.nom);
}

export function kontekstsizmi(marshrut: EkranMarshruti): boolean {
  return KONTEKSTSIZ_EKRANLAR.has(marshrut.nom);
}

/** The page's header offers no period to choose. */
export function davrsizmi(marshrut: EkranMarshruti, tab: TabKaliti): boolean {
  return (
    kontekstsizmi(marshrut) ||
    DAVRSIZ_EKRANLAR.has(marshrut.nom) ||
    (tab !== "bugun" && KUNI_MARSHRUTDA.has(marshrut.nom))
  );
}

export function menyuYashirinmi(marshrut: EkranMarshruti): boolean {
  return (
    formami(marshrut) ||
    KENG_EKRANLAR.has(marshrut.nom) ||
    (marshrut.nom === "xaridXarajatIchi" && marshrut.jami === true)
  );
}
