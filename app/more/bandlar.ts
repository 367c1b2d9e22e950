import type { QatorIdi } from "@/access/qatorKatalogi";
import type { BandKorinishi } from "@/access/tablar";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";

export interface YanaBandi {
  ikonka: IkonkaId;
  matn: string;
  izoh: string;
  /** The permission row that opens it; everybody may where there is none. */
  qator?: QatorIdi;
  marshrut: EkranMarshruti;
}

/** The sections without a tab of their own. */
export const YANA_GURUHLARI: readonly { sarlavha: string; bandlar: readonly YanaBandi[] }[] = [
  {
    sarlavha: "Ishlab chiqarish",
    bandlar: [
      {
        ikonka: "revavez.hen.flat",
        matn: "Xonalar va podalar",
        izoh: "Xonalar · partiyalar · podalar",
        qator: "broyler.korish:podalar",
        marshrut: { nom: "podalar" },
      },
      {
        ikonka: "incubator.tray",
        matn: "Inkubator",
        izoh: "Apparatlar · qo'yish · natija",
        qator: "inkubator.korish:tsikl",
        marshrut: { nom: "inkubatorlar" },
      },
      {
        ikonka: "health.syringe",
        matn: "Salomatlik",
        izoh: "Kuzatuv · muolaja · vazifalar",
        qator: "salomatlik.korish:jurnal",
        marshrut: { nom: "salomatlikHub" },
      },
      {
        ikonka: "meat.steak",
        matn: "So'yish va go'sht",
        izoh: "Tarozi · omborga · sotish",
        qator: "broyler.korish:soyish",
        marshrut: { nom: "soyishlar" },
      },
      {
        ikonka: "calendar.check.accent",
        matn: "Buyurtmalar va rezerv",
        izoh: "Oldindan kelishilgan topshirishlar",
        qator: "savdo.yozish:buyurtma",
        marshrut: { nom: "buyurtmalar" },
      },
    ],
  },
  {
    sarlavha: "Ta'minot",
    bandlar: [
      {
        ikonka: "purchase.bag",
        matn: "Xaridlar",
        izoh: "Buyurtma · qabul · qaytarish",
        qator: "pul.korish:xaridlar",
        marshrut: { nom: "xaridlar" },
      },
      {
        ikonka: "people.accent",
        matn: "Hamkorlar",
        izoh: "Mijoz va ta'minotchilar",
        qator: "pul.korish:hamkor-karta",
        marshrut: { nom: "hamkorlar" },
      },
      {
        ikonka: "feed.sacks",
        matn: "Yem va ombor",
        izoh: "Qoldiq · xonaga yem · sanash",
        qator: "ombor.korish:qoldiq",
        marshrut: { nom: "ombor" },
      },
    ],
  },
  {
    sarlavha: "Boshqaruv",
    bandlar: [
      {
        ikonka: "chart.bars.rising",
        matn: "Hisobotlar",
        izoh: "Partiya · tuxumchilik · inkubator · eksport",
        qator: "broyler.korish:hisobot",
        marshrut: { nom: "hisobotlar" },
      },
      {
        ikonka: "settings.gear",
        matn: "Sozlamalar",
        izoh: "Fermalar · xodimlar · bildirishnoma",
        marshrut: { nom: "sozlamalar" },
      },
    ],
  },
];

/** What a daily worker finds in the settings. */
export const ISHCHI_SOZLAMALARI = "Ko'rinish · yordam va aloqa";

/** The rows of a group as the user sees them; none when there is nothing to open among them. */
export function guruhBandlari(
  bandlar: readonly YanaBandi[],
  korinishi: (band: YanaBandi) => BandKorinishi,
): { band: YanaBandi; ochiq: boolean }[] {
  const qatorlar = bandlar
    .map((band) => ({ band, korinish: korinishi(band) }))
    .filter(({ korinish }) => korinish !== "yashirin")
    .map(({ band, korinish }) => ({ band, ochiq: korinish === "ochiq" }));
  return qatorlar.some(({ ochiq }) => ochiq) ? qatorlar : [];
}
