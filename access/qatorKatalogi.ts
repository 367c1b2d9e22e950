/*
 * Holds, for every permission key, the list of finer rows that the key opens, each with a stable
 * id and a label for the permission editor. It is data without logic: access/qator.ts flattens the
 * lists once at load, indexes the rows by id and decides from held keys and bans whether a row is
 * open. The same literal serves twice, as the source of the exact id type for callers that name a
 * row, and, widened to the plain interface, as the table that running code reads. The import is of
 * a type only, so this module needs nothing from access/ruxsat.ts at run time.
 */
import type { RuxsatKaliti } from "./ruxsat";

/**
 * One row below a permission key. Absent optional fields carry meaning: without tur the row can be
 * banned, provided that its key is in QATORLI_KALITLAR. So "vazn.tahrir:yozuv" has no tur and
 * still can't be switched off, because its key is left out there. A "tavsif" row is open whenever
 * its key is held, and a ban on it is dropped by taqiqNormal. A key may have several bolimAsosi
 * rows, as "broyler.korish" has with karta and podalar; yopiqAsosQatorlar returns those that are
 * closed although the key is held.
 */
export interface QatorRuxsati {
  /**
   * The permission key, a colon and a name, as in "pul.korish:panel". qatorKaliti cuts at the
   * first colon to find the key, so the prefix must equal the key that the row is listed under;
   * the compiler doesn't compare the two, and an unknown prefix would leave the row closed to
   * everybody. The whole id must be unique, since a Map keeps only the last of two equal ones, but
   * the name may recur: "hisob-tanlov" stands under four keys. Ban lists hold these ids, so a
   * renamed row loses its bans unless ESKIRGAN_QATORLAR maps the old id to the new one.
   */
  id: string;
  /**
   * Text for people; the checks in access/qator.ts go by id, so rewording it changes no access.
   * Some labels quote others, though: several "pul.korish" rows name «Pul bo'limi raqamlari», the
   * opening words of the "pul.korish:summalar" label, and have to be reworded along with it.
   * Labels also describe rules kept elsewhere. The one of "pul.korish:partiya-hisobot" says that
   * the report closes together with the figures, which holds because PARTIYA_HISOBOT_QATORLARI
   * demands both rows.
   */
  matn: string;
  /** A line that only explains; it can't be switched off. */
  tur?: "tavsif";
  /** The row of the area's own main screen. */
  bolimAsosi?: true;
  /**
   * Set on the rows of "broyler.korish", "tuxum.korish" and "inkubator.korish" alone, where it
   * repeats the part of the key before the dot. Rows that record work, such as "broyler.qayd:yem",
   * go without it even though they concern the same area. The functions of access/qator.ts don't
   * read it, so it has no say in whether a row is open.
   */
  guruh?: "broyler" | "tuxum" | "inkubator";
}

/**
 * The literal keeps its narrow type through "as const", from which QatorIdi is derived, while
 * "satisfies" makes a missing permission key or a misspelt field a compile error without widening
 * the ids to string. Bans name what is closed, so a row added here is open at once to everyone who
 * holds its key. Roles with a ban list need a look then: KUNLIK_ISHCHI bans 10 of the 14
 * "broyler.korish" rows, leaving karta, yem-suv, kunlik-qayd and podalar, and a fifteenth would be
 * open under that list until its name is added to ROL_QATOR_TAQIGI.
 */
const TAFSILOT = {
  "xojalik.hammasi": [
    {
      id: "xojalik.hammasi:hamma-fermalar",
      matn: "Biriktirilmagan fermalarni ham ko'rish (andozadan keladi)",
      tur: "tavsif",
    },
  ],
  "broyler.korish": [
    { id: "broyler.korish:karta", matn: "Partiya kartasi va tarixi", bolimAsosi: true, guruh: "broyler" },
    { id: "broyler.korish:yem-suv", matn: "Yem va suv sarfi", guruh: "broyler" },
    { id: "broyler.korish:analitika", matn: "Partiya analitikasi — grafik va me'yorlar", guruh: "broyler" },
    { id: "broyler.korish:soyish", matn: "So'yishlar ro'yxati va hujjati", guruh: "broyler" },
    { id: "broyler.korish:gosht-lot", matn: "Go'sht lotlari", guruh: "broyler" },
    { id: "broyler.korish:kunlik-qayd", matn: "Kunlik qaydlar — o'tgan kunlar", guruh: "broyler" },
    { id: "broyler.korish:podalar", matn: "Podalar ro'yxati", bolimAsosi: true, guruh: "broyler" },
    { id: "broyler.korish:xulosa", matn: "Partiya yakuniy xulosasi", guruh: "broyler" },
    { id: "broyler.korish:hisobot", matn: "Ishlab chiqarish hisobotlari", guruh: "broyler" },
    { id: "broyler.korish:hujjat-tarixi", matn: "Hujjatning o'zgarishlar tarixi", guruh: "broyler" },
    { id: "broyler.korish:vazifalar", matn: "Vazifalar", guruh: "broyler" },
    { id: "broyler.korish:foto", matn: "Yozuvlarga biriktirilgan suratlar", guruh: "broyler" },
    { id: "broyler.korish:xarid-bolim", matn: "Partiyaga olingan narsalar — miqdori", guruh: "broyler" },
    { id: "broyler.korish:xarid-xarajat", matn: "Partiya xarid va xarajatlari ro'yxati", guruh: "broyler" },
  ],
  "broyler.qayd": [
    { id: "broyler.qayd:yem", matn: "Yem berish yozuvi" },
    { id: "broyler.qayd:suv", matn: "Suv yozuvi" },
    { id: "broyler.qayd:nobud", matn: "Nobud yozuvi" },
    { id: "broyler.qayd:vazn", matn: "Vazn o'lchash" },
    { id: "broyler.qayd:harorat", matn: "Harorat o'lchash" },
    { id: "broyler.qayd:kunlik-qayd", matn: "Kunlik qayd — kun jami" },
    { id: "broyler.qayd:hodisa", matn: "Bosh harakati — saralash va boshqa chiqim" },
    { id: "broyler.qayd:soyildi", matn: "So'yilgan bosh yozuvi" },
    { id: "broyler.qayd:kelish-nobud", matn: "Kelishdagi nobud — yo'lda o'lgan bosh" },
    { id: "broyler.qayd:soyish-tortish", matn: "So'yishda tortish" },
    { id: "broyler.qayd:vazifa-bajarish", matn: "Vazifani bajarildi deb belgilash" },
    { id: "broyler.qayd:kirimsiz-soyilgan", matn: "Go'sht kirimi yozilmagan so'yilgan boshlar" },
  ],
  "tuxum.korish": [
    {
      id: "tuxum.korish:poda-karta",
      matn: "Poda kartasi — tuxum, bosh soni, analitika",
      bolimAsosi: true,
      guruh: "tuxum",
    },
    { id: "tuxum.korish:poda-kunlik", matn: "Podaning kunlik yozuvlari", guruh: "tuxum" },
    { id: "tuxum.korish:partiyalar", matn: "Tuxum partiyalari", guruh: "tuxum" },
    { id: "tuxum.korish:hisobot", matn: "Tuxumchilik hisoboti", guruh: "tuxum" },
  ],
  "tuxum.yigim": [
    { id: "tuxum.yigim:yigim", matn: "Tuxum yig'imi" },
    { id: "tuxum.yigim:saralash", matn: "Tuxum saralash" },
    { id: "tuxum.yigim:yem-suv", matn: "Podaga yem va suv yozuvi" },
    { id: "tuxum.yigim:kunlik-qayd", matn: "Podaning kunlik qaydi" },
    { id: "tuxum.yigim:hodisa", matn: "Poda harakati — nobud, saralash" },
  ],
  "inkubator.korish": [
    {
      id: "inkubator.korish:tsikl",
      matn: "Inkubatorlar — tsikl va zanjir",
      bolimAsosi: true,
      guruh: "inkubator",
    },
    { id: "inkubator.korish:apparat", matn: "Inkubator apparatlari", guruh: "inkubator" },
    { id: "inkubator.korish:mijoz-tuxum", matn: "Mijoz tuxumlari ro'yxati", guruh: "inkubator" },
    { id: "inkubator.korish:hisobot", matn: "Inkubator hisoboti", guruh: "inkubator" },
  ],
  "inkubator.taqsimlash": [
    { id: "inkubator.taqsimlash:rezerv", matn: "Inkubatsiya uchun tuxum rezervi" },
    { id: "inkubator.taqsimlash:taqsim", matn: "Chiqqan jo'jani taqsimlash" },
  ],
  "pul.korish": [
    {
      id: "pul.korish:panel",
      matn: "Pul bo'limi va hisoblar ro'yxati (kassa qoldig'i — «Pul bo'limi raqamlari» bilan birga)",
      bolimAsosi: true,
    },
    { id: "pul.korish:hujjatlar", matn: "Pul hujjatlari" },
    { id: "pul.korish:jurnal", matn: "Pul jurnali (jamilari — «Pul bo'limi raqamlari» bilan birga)" },
    { id: "pul.korish:hamkor-karta", matn: "Hamkor kartasi — qarz, avans va to'lovlar" },
    { id: "pul.korish:xaridlar", matn: "Xaridlar ro'yxati va hujjati" },
    {
      id: "pul.korish:partiya-xarid",
      matn: "Partiyaga olingan xaridlar (summalari — «Pul bo'limi raqamlari» bilan birga)",
    },
    {
      id: "pul.korish:xarid-xarajat",
      matn: "Xarid va xarajat bo'limi (jamilari — «Pul bo'limi raqamlari» bilan birga)",
    },
    {
      id: "pul.korish:xarajat",
      matn: "Xarajatlar ro'yxati (jamilari — «Pul bo'limi raqamlari» bilan birga)",
    },
    { id: "pul.korish:xodim-karta", matn: "Xodim pul kartasi — oylik va avans" },
    {
      id: "pul.korish:partiya-hisobot",
      matn: "Partiya pul hisoboti («Pul bo'limi raqamlari» yopilsa, butunlay yopiladi)",
    },
    {
      id: "pul.korish:summalar",
      matn: "Pul bo'limi raqamlari. Yopilsa, pul, savdo, qarz, xarid va hisobot oynalaridagi jami summalar o'rnida «—» turadi. Kilogramm, bosh soni va alohida hujjat summasi ko'rinaveradi. Partiya pul hisoboti, pul oqimi, xarajat tahlili, to'lov rejasi, ega mablag'i va tuxum tannarxi butunlay yopiladi",
    },
    { id: "pul.korish:soyish-xarajat", matn: "So'yish xarajatlari" },
    { id: "pul.korish:savdo-tannarx", matn: "Sotuvda tannarx va foyda" },
  ],
  "savdo.yozish": [
    {
      id: "savdo.yozish:sotuv",
      matn: "Sotuv — tirik tovuq, tuxum, go'sht (savdo oynasining o'zi)",
      bolimAsosi: true,
    },
    { id: "savdo.yozish:buyurtma", matn: "Buyurtma olish va topshirish" },
    { id: "savdo.yozish:qaytarish", matn: "Sotilgan molni qaytarib olish" },
    { id: "savdo.yozish:mijozlar", matn: "Mijozlar ro'yxati va kartasi" },
    { id: "savdo.yozish:xulosa", matn: "Savdo xulosasi" },
    { id: "savdo.yozish:kun-hisobot", matn: "Savdo kuni hisoboti" },
    { id: "savdo.yozish:turlar", matn: "Sotuv turlari" },
    { id: "savdo.yozish:tortish", matn: "Tarozida tortish" },
    { id: "savdo.yozish:soyish-yakun", matn: "So'yish yakuni — go'sht chiqimi" },
    { id: "savdo.yozish:royxatlar", matn: "Sotuvlar va buyurtmalar ro'yxati" },
    { id: "savdo.yozish:qarzdorlar", matn: "Sotuvda mijozning qarzi" },
  ],
  "savdo.bekor": [
    { id: "savdo.bekor:sotuv", matn: "Sotuvni sabab bilan bekor qilish" },
    {
      id: "savdo.bekor:chegara",
      matn: "Yopiq partiya, kassa tekshiruvidan o'tgan to'lov va qaytarishli sotuvga tegib bo'lmaydi",
      tur: "tavsif",
    },
  ],
  "pul.yozish": [
    { id: "pul.yozish:tolov", matn: "Mijozdan to'lov olish" },
    { id: "pul.yozish:hisob-tanlov", matn: "Pul boʻlimida hisob tanlash (qoldiqsiz)", tur: "tavsif" },
    { id: "pul.yozish:qarzdorlar", matn: "Qarzdorlar ro'yxati" },
  ],
  "xojalik.boshqarish": [
    { id: "xojalik.boshqarish:sozlama", matn: "Xo'jalik sozlamalari" },
    { id: "xojalik.boshqarish:rekvizit", matn: "Xo'jalik rekvizitlari" },
    { id: "xojalik.boshqarish:eslatma", matn: "Eslatma vaqtlari va tinch soatlar" },
    { id: "xojalik.boshqarish:savdo-tur", matn: "Sotuv turini qo'shish va o'zgartirish" },
    { id: "xojalik.boshqarish:yangi", matn: "Yangi ferma ochish" },
    { id: "xojalik.boshqarish:xojalik", matn: "Ferma nomi, rangi, rasmi va arxivi" },
  ],
  "xona.boshqarish": [
    { id: "xona.boshqarish:qoshish", matn: "Bino va xona qo'shish" },
    { id: "xona.boshqarish:nom", matn: "Xona nomini o'zgartirish" },
  ],
  "broyler.boshqarish": [
    { id: "broyler.boshqarish:ochish", matn: "Yangi partiya ochish" },
    { id: "broyler.boshqarish:joja-kelishi", matn: "Jo'ja kelishini yozish" },
    { id: "broyler.boshqarish:bosqich", matn: "Partiyani keyingi bosqichga o'tkazish" },
    { id: "broyler.boshqarish:kochirish", matn: "Boshlarni boshqa xonaga ko'chirish" },
    { id: "broyler.boshqarish:vazn-rejim", matn: "Vazn o'lchash rejimi" },
    { id: "broyler.boshqarish:nom", matn: "Partiya nomini o'zgartirish" },
    { id: "broyler.boshqarish:yopish", matn: "Partiyani yopish va qayta ochish" },
    { id: "broyler.boshqarish:soyish", matn: "So'yish hujjatini yozish" },
    { id: "broyler.boshqarish:joja-soni", matn: "Kelgan jo'ja sonini tuzatish" },
  ],
  "poda.boshqarish": [
    { id: "poda.boshqarish:ochish", matn: "Yangi poda ochish" },
    { id: "poda.boshqarish:kochirish", matn: "Podani boshqa xonaga ko'chirish" },
    { id: "poda.boshqarish:xoroz", matn: "Xo'roz qo'shish va olish" },
  ],
  "xarajat.yozish": [
    { id: "xarajat.yozish:xarajat", matn: "Xarajat yozish" },
    { id: "xarajat.yozish:tolov", matn: "Xarajatni darhol to'lash" },
    { id: "xarajat.yozish:joja-tashish", matn: "Jo'ja tashish xarajati" },
    { id: "xarajat.yozish:tashish-tuzatish", matn: "Tashish xarajatini tuzatish" },
    { id: "xarajat.yozish:soyish-qaytarish", matn: "So'yish xarajati to'lovini qaytarish" },
    { id: "xarajat.yozish:hisob-tanlov", matn: "Pul boʻlimida hisob tanlash (qoldiqsiz)", tur: "tavsif" },
  ],
  "xarajat.toifa": [
    { id: "xarajat.toifa:yangi", matn: "Yangi xarajat toifasi" },
    { id: "xarajat.toifa:nom", matn: "Toifa nomi va belgisi" },
    { id: "xarajat.toifa:sozlash", matn: "Toifani yashirish va tartibi" },
  ],
  "xarid.yozish": [
    { id: "xarid.yozish:yem-kirim", matn: "Yem kirimi" },
    { id: "xarid.yozish:xarid", matn: "Xarid yozish" },
    { id: "xarid.yozish:mahsulot", matn: "Xarid uchun yangi mahsulot" },
    { id: "xarid.yozish:qabul", matn: "Kelgan xaridni qabul qilish" },
    { id: "xarid.yozish:buyurtma-bekor", matn: "Xarid qoldig'ini bekor qilish" },
    { id: "xarid.yozish:qaytarish", matn: "Xaridni ta'minotchiga qaytarish" },
    { id: "xarid.yozish:joja-narx", matn: "Jo'ja narxi" },
    { id: "xarid.yozish:joja-xarid", matn: "Jo'ja xaridi" },
  ],
  "ombor.korish": [
    { id: "ombor.korish:qoldiq", matn: "Ombor qoldiqlari — nima qancha bor", bolimAsosi: true },
    { id: "ombor.korish:harakat", matn: "Ombor harakatlari" },
    { id: "ombor.korish:hujjat", matn: "Ombor hujjati" },
    { id: "ombor.korish:silos", matn: "Silos va yem zaxirasi" },
    { id: "ombor.korish:qadoq", matn: "Qadoqlar ro'yxati" },
    { id: "ombor.korish:yem-zavod", matn: "Yem zavodi" },
  ],
  "ombor.yozish": [
    { id: "ombor.yozish:kochirish", matn: "Ombordan omborga ko'chirish" },
    { id: "ombor.yozish:xonaga", matn: "Ombordan xonaga berish" },
    { id: "ombor.yozish:xonadan", matn: "Xonadan omborga qaytarish" },
    { id: "ombor.yozish:xonalararo", matn: "Xonadan xonaga ko'chirish" },
    { id: "ombor.yozish:chiqarish", matn: "Ombordan hisobdan chiqarish" },
    { id: "ombor.yozish:sanash", matn: "Ombor sanog'i" },
    { id: "ombor.yozish:mahsulot", matn: "Yangi mahsulot qo'shish" },
    { id: "ombor.yozish:yem-faza", matn: "Yem bosqichlari" },
    { id: "ombor.yozish:qadoq", matn: "Qadoq qo'shish va o'zgartirish" },
    { id: "ombor.yozish:yem-zavod-retsept", matn: "Yem retsepti" },
    { id: "ombor.yozish:yem-zavod-ishlab", matn: "Yem ishlab chiqarish" },
    { id: "ombor.yozish:yem-zavod-otkazma", matn: "Yem zavodidan omborga o'tkazish" },
  ],
  "ombor.tuzatish": [
    { id: "ombor.tuzatish:boshlangich", matn: "Boshlang'ich ombor qoldig'i" },
    { id: "ombor.tuzatish:ombor", matn: "Ombor qo'shish va nomi" },
    { id: "ombor.tuzatish:sanash-farq", matn: "Sanoq farqini tasdiqlash va orqa sana" },
  ],
  "hamkor.boshqarish": [
    { id: "hamkor.boshqarish:qoshish", matn: "Mijoz yoki ta'minotchi qo'shish" },
    { id: "hamkor.boshqarish:kontragent", matn: "Hamkor ma'lumotlarini o'zgartirish" },
  ],
  "pul.hisob": [
    { id: "pul.hisob:ochish", matn: "Pul hisobi ochish" },
    { id: "pul.hisob:tahrir", matn: "Pul hisobini o'zgartirish va arxivlash" },
  ],
  "pul.otkazma": [
    { id: "pul.otkazma:otkazma", matn: "Hisobdan hisobga o'tkazma" },
    { id: "pul.otkazma:hisob-tanlov", matn: "Pul boʻlimida hisob tanlash (qoldiqsiz)", tur: "tavsif" },
  ],
  "pul.sverka": [
    { id: "pul.sverka:sanash", matn: "Kassani sanash" },
    {
      id: "pul.sverka:kor-sanash",
      matn: "«Pul ko'rish»siz — ko'r sanash: qoldiq ko'rinmaydi, natija mas'ul tasdiqlagach",
      tur: "tavsif",
    },
  ],
  "pul.farq": [{ id: "pul.farq:tasdiq", matn: "Kassa farqini tasdiqlash" }],
  "pul.ega": [
    { id: "pul.ega:mablag", matn: "Ega mablag'ini kiritish va olish" },
    { id: "pul.ega:tarix", matn: "Pul amallari tarixi" },
    { id: "pul.ega:poda-boshlangich", matn: "Podaning boshlang'ich qiymati" },
    { id: "pul.ega:minus", matn: "Hisobni minusga tushirishga ruxsat" },
  ],
  "pul.boshlangich": [
    { id: "pul.boshlangich:hisob", matn: "Hisoblarning boshlang'ich qoldig'i" },
    { id: "pul.boshlangich:hamkor", matn: "Hamkorning boshlang'ich qarzi yoki avansi" },
  ],
  "salomatlik.yozish": [
    { id: "salomatlik.yozish:davolash", matn: "Davolash yozuvi" },
    { id: "salomatlik.yozish:suv-kurs", matn: "Suv orqali dori kursi" },
    { id: "salomatlik.yozish:vaksina-suv", matn: "Suv orqali vaksina" },
  ],
  "vazifa.yozish": [{ id: "vazifa.yozish:vazifa", matn: "Vazifa yaratish" }],
  "hujjat.tuzatish": [
    { id: "hujjat.tuzatish:kunlik-qayd", matn: "Kunlik qayd kun jamini tuzatish" },
    { id: "hujjat.tuzatish:joja-xarid", matn: "Jo'ja xaridini tuzatish" },
  ],
  "yem.tahrir": [{ id: "yem.tahrir:yozuv", matn: "Yem berish yozuvini tuzatish" }],
  "yem.bekor": [{ id: "yem.bekor:yozuv", matn: "Yem berish yozuvini bekor qilish" }],
  "suv.tahrir": [{ id: "suv.tahrir:yozuv", matn: "Suv yozuvini tuzatish" }],
  "suv.bekor": [{ id: "suv.bekor:yozuv", matn: "Suv yozuvini bekor qilish" }],
  "nobud.tahrir": [{ id: "nobud.tahrir:yozuv", matn: "Nobud yozuvini tuzatish" }],
  "nobud.bekor": [{ id: "nobud.bekor:yozuv", matn: "Nobud yozuvini bekor qilish" }],
  "harorat.tahrir": [{ id: "harorat.tahrir:yozuv", matn: "Harorat yozuvini tuzatish" }],
  "harorat.bekor": [{ id: "harorat.bekor:yozuv", matn: "Harorat yozuvini bekor qilish" }],
  "vazn.tahrir": [{ id: "vazn.tahrir:yozuv", matn: "Vazn o'lchovini tuzatish" }],
  "vazn.bekor": [{ id: "vazn.bekor:yozuv", matn: "Vazn o'lchovini bekor qilish" }],
  "xarajat.tahrir": [
    { id: "xarajat.tahrir:hujjat", matn: "Xarajat hujjatini tuzatish" },
    {
      id: "xarajat.tahrir:tizim",
      matn: "So'yish, sverka va tashish xarajatlari o'z hujjatidan tuzatiladi — bu yerdan emas",
      tur: "tavsif",
    },
  ],
  "xarajat.bekor": [
    { id: "xarajat.bekor:hujjat", matn: "Xarajat hujjatini bekor qilish" },
    {
      id: "xarajat.bekor:tizim",
      matn: "So'yish, sverka va tashish xarajatlari o'z hujjatidan o'chiriladi — bu yerdan emas",
      tur: "tavsif",
    },
  ],
  "xarid.tahrir": [
    { id: "xarid.tahrir:kirim", matn: "Yem kirimini tuzatish" },
    {
      id: "xarid.tahrir:pul-qismi",
      matn: "To'lov qismi o'zgarsa «Ta'minotchi to'lovi» ruxsati ham kerak",
      tur: "tavsif",
    },
  ],
  "xarid.bekor": [
    { id: "xarid.bekor:kirim", matn: "Yem kirimini bekor qilish" },
    {
      id: "xarid.bekor:pul-qaytarish",
      matn: "To'langan pul kassaga qaytishi uchun «Ta'minotchi to'lovi» ruxsati ham kerak",
      tur: "tavsif",
    },
  ],
  "inkubator.yozish": [
    { id: "inkubator.yozish:qoyish", matn: "Tuxumni inkubatorga qo'yish" },
    { id: "inkubator.yozish:tekshiruv", matn: "Tuxumni yoritib tekshirish" },
    { id: "inkubator.yozish:muhit", matn: "Harorat va namlik yozuvi" },
    { id: "inkubator.yozish:kochirish", matn: "Chiqarish apparatiga ko'chirish" },
    { id: "inkubator.yozish:chiqish", matn: "Jo'ja chiqishini yozish" },
  ],
  "inkubator.boshqarish": [
    { id: "inkubator.boshqarish:apparat", matn: "Inkubator apparati qo'shish" },
    { id: "inkubator.boshqarish:mijoz-tuxum", matn: "Mijoz tuxumini qabul qilish" },
  ],
  "xodim.boshqarish": [
    { id: "xodim.boshqarish:qoshish", matn: "Xodim qo'shish" },
    { id: "xodim.boshqarish:taklif", matn: "Taklif yuborish" },
    { id: "xodim.boshqarish:toxtatish", matn: "Kirishni to'xtatish va qayta ochish" },
    { id: "xodim.boshqarish:joy", matn: "Xodimga joy biriktirish" },
    { id: "xodim.boshqarish:login", matn: "Login va parolni yangilash" },
    { id: "xodim.boshqarish:hisob-ochirish", matn: "Xodim hisobini o'chirish" },
  ],
  "olchov.korish": [
    { id: "olchov.korish:vazn", matn: "Vazn o'lchovlari" },
    { id: "olchov.korish:harorat", matn: "Harorat o'lchovlari" },
  ],
  "salomatlik.korish": [
    { id: "salomatlik.korish:jurnal", matn: "Veterinariya jurnali" },
    { id: "salomatlik.korish:malumotnoma", matn: "Dori va vaksina ma'lumotnomasi" },
  ],
  "hisobot.eksport": [{ id: "hisobot.eksport:fayl", matn: "Hisobotni fayl qilib yuklab olish" }],
  "ruxsat.boshqarish": [{ id: "ruxsat.boshqarish:qolda", matn: "Ruxsatlarni qo'lda belgilash" }],
  "taminotchi.tolov": [
    { id: "taminotchi.tolov:pul-berish", matn: "Ta'minotchiga pul berish" },
    { id: "taminotchi.tolov:mijoz-avans", matn: "Mijoz avansini qaytarish" },
    { id: "taminotchi.tolov:kreditorlar", matn: "Ta'minotchilarga qarzlar ro'yxati" },
    { id: "taminotchi.tolov:kirim-tolov", matn: "Yem kirimida darhol to'lash" },
    { id: "taminotchi.tolov:xarajat-tolov", matn: "Xarajat qarzini to'lash" },
    { id: "taminotchi.tolov:qaytarish", matn: "Qaytarilgan xarid pulini olish" },
    { id: "taminotchi.tolov:joja-tolov", matn: "Jo'ja uchun to'lov" },
    { id: "taminotchi.tolov:tashuvchi", matn: "Tashuvchiga to'lov" },
    { id: "taminotchi.tolov:joja-qaytarish", matn: "Jo'ja puli qaytishi" },
    { id: "taminotchi.tolov:bekor-qaytarish", matn: "Bekor qilingan hujjat pulining qaytishi" },
    { id: "taminotchi.tolov:hisob-tanlov", matn: "Pul boʻlimida hisob tanlash (qoldiqsiz)", tur: "tavsif" },
    { id: "taminotchi.tolov:royxat", matn: "Ta'minotchilar ro'yxati" },
  ],
  "holding.korish": [
    {
      id: "holding.korish:ish-stoli",
      matn: "Web Ish stoli: barcha ruxsatli xo'jaliklar jamlanmasi (har bo'lim o'z ruxsati bilan; andozadan keladi)",
      tur: "tavsif",
    },
  ],
  "moliya.bekor": [{ id: "moliya.bekor:bekor", matn: "Pul hujjatini sabab bilan bekor qilish" }],
  "pul.oylik": [
    { id: "pul.oylik:ish-haqi", matn: "Xodimga oylik berish" },
    { id: "pul.oylik:avans", matn: "Xodimga avans berish" },
  ],
} as const satisfies Record<RuxsatKaliti, readonly QatorRuxsati[]>;

/** A row that exists. Whoever asks for another would find it closed for everybody. */
export type QatorIdi = (typeof TAFSILOT)[RuxsatKaliti][number]["id"];

/** The rows that each permission opens, in the order in which editors show them. */
export const RUXSAT_TAFSILOTI: Readonly<Record<RuxsatKaliti, readonly QatorRuxsati[]>> = TAFSILOT;
