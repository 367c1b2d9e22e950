/** Is the write in the farm's journal on the server? "BOR": with the value of an earlier sending. */
export type DaftarHolati = "YOQ" | "MUMKIN" | "BOR";

export const NAVBAT_DAFTARDA_YOQ = "Bu harakat daftarda YOʻQ";
export const NAVBAT_DAFTARDA_MUMKIN = "Daftarda boʻlishi mumkin — avval jurnalni tekshiring";
export const NAVBAT_DAFTARDA_BOR =
  "Daftarda BOR (oldingi qiymat bilan) — jurnalni tekshiring, farq boʻlsa tuzatish kiriting";
export const NAVBAT_DAFTAR_MATNI: Record<DaftarHolati, string> = {
  YOQ: NAVBAT_DAFTARDA_YOQ,
  MUMKIN: NAVBAT_DAFTARDA_MUMKIN,
  BOR: NAVBAT_DAFTARDA_BOR,
};
export const NAVBAT_BALANS_MATNI: Record<DaftarHolati, string> = {
  YOQ: "Yoʻq",
  MUMKIN: "Nomaʼlum — yozilgan boʻlishi mumkin",
  BOR: "Bor",
};

export const NAVBAT_TUGMA_TUZATDIM = "Tuzatdim — yuborilsin";
export const NAVBAT_TUGMA_HOZIR_URINISH = "Hozir urinish";
export const NAVBAT_TUGMA_ULANISH_KUTISH = "Ulanishni kutish";
export const NAVBAT_TUGMA_TAHRIR = "Tahrirlash";

export const NAVBAT_XATO_AMAL_QAYTA =
  "Maʼlumotni tuzating va «Tuzatdim — yuborilsin» ni bosing yoki oʻchiring";
export const NAVBAT_XATO_AMAL_QAYTA_JURNAL =
  "Avval jurnalni tekshiring: yozuv u yerda boʻlsa — oʻchiring, boʻlmasa — «Tuzatdim — yuborilsin»";
export const NAVBAT_XATO_AMAL_QAYTA_ODDIY =
  "Sababini bartaraf qilib «Tuzatdim — yuborilsin» ni bosing yoki oʻchiring";
export const NAVBAT_XATO_AMAL_OCHIR = "Jurnalni tekshirib, oʻchiring";

export const PUL_QORALAMA_AVTO_MATN = "Internet tiklanganda oʻzi yuboriladi";
export interface HolatSarlavhasi {
  sarlavha: string;
  matn: string;
}
export const NAVBAT_SARLAVHA_KUTMOQDA: HolatSarlavhasi = {
  sarlavha: "Qoralama saqlandi",
  matn: PUL_QORALAMA_AVTO_MATN,
};
export const NAVBAT_SARLAVHA_TEKSHIRUV: HolatSarlavhasi = {
  sarlavha: "Tekshirilmoqda",
  matn: "Avtomatik qayta urinilmoqda — yozilgan boʻlsa takrorlanmaydi",
};
export const NAVBAT_SARLAVHA_BLOK: HolatSarlavhasi = {
  sarlavha: "Navbatda kutmoqda",
  matn: "Oldingi xato yozuv hal qilingach oʻzi yuboriladi",
};
export const NAVBAT_SARLAVHA_XATO: HolatSarlavhasi = {
  sarlavha: "Yuborilmadi",
  matn: "Server rad etdi — avtomatik qayta yuborilmaydi",
};

export const NAVBAT_OCHIR_BOR =
  "Bu yozuv daftarda BOR — oʻchirib qayta kiritsangiz IKKI marta yoziladi. Avval jurnalni tekshiring.";
export const NAVBAT_OCHIR_NOANIQ =
  "Serverga yetib borgan boʻlishi mumkin — oʻchirsangiz va qayta kiritsangiz IKKI marta yozilishi mumkin. Avval jurnalni tekshiring.";
export const NAVBAT_OCHIR_ODDIY = "Yozuv serverga yuborilmagan — oʻchirilsa qaytarib boʻlmaydi.";

export const NAVBAT_TAHRIR_TANA_FARQ =
  "Tahrirlab boʻlmaydi — bu yozuv daftarda BOR (oldingi qiymat bilan). Yangi yozuv KIRITMANG: farq boʻlsa jurnaldan tuzatish kiriting.";
export const NAVBAT_TAHRIR_NOANIQ_QAYTA =
  "Tahrirlab boʻlmaydi — serverga yetib borgan boʻlishi mumkin. Avval «Tuzatdim — yuborilsin» ni bosing: yozilgan boʻlsa takrorlanmaydi. Yana rad etilsa va jurnalda YOʻQ boʻlsagina — oʻchirib, toʻgʻri qiymat bilan yangisini saqlang.";
export const NAVBAT_TAHRIR_NOANIQ_JURNAL =
  "Tahrirlab boʻlmaydi — serverga yetib borgan boʻlishi mumkin. Avval jurnalni tekshiring. Yangi yozuv KIRITMANG.";
export const NAVBAT_TAHRIR_ESKIRGAN =
  "Tahrirlab boʻlmaydi. Avval jurnalni tekshiring — yozuv u yerda YOʻQ boʻlsagina yangi yozuv sifatida kiriting.";
export const NAVBAT_TAHRIR_OCHIR_QAYTA =
  "Bu yozuvni tahrirlab boʻlmaydi — oʻchirib, toʻgʻri qiymat bilan yangisini saqlang.";

export const NAVBAT_ROYXAT_BALANS_YOQ =
  "Qoralama balansga taʻsir qilmaydi — serverga yetgandan keyin hisobga tushadi.";
export const NAVBAT_ROYXAT_BALANS_MUMKIN =
  "Ayrim yozuvlar daftarga tushgan boʻlishi mumkin — ochib, jurnalni tekshiring. Qolganlari balansga taʻsir qilmaydi.";

const MABLAG_YOQ = "Avval shu hisobga kirim yoki oʻtkazma qiling, keyin «Tuzatdim — yuborilsin» ni bosing";
/** What to do about a refusal, by the server's code. */
export const NAVBAT_KOD_KORSATMA: Readonly<Record<string, string>> = {
  MABLAG_YETARLI_EMAS: MABLAG_YOQ,
  HISOB_QOLDIQ_MANFIY: MABLAG_YOQ,
  EGA_QARZDAN_ORTIQ:
    "Summa ega oldidagi qarzdan oshgan — bu yozuvni oʻchirib, toʻgʻri summa bilan yangisini saqlang",
  MIJOZ_QARZDAN_ORTIQ:
    "Ortiqcha summa mijoz avansi sifatida avtomatik yuboriladi — hech narsa qilish shart emas",
  RUXSAT_YOQ:
    "Bu amalga ruxsatingiz yoʻq — rahbardan ruxsat oling, keyin «Tuzatdim — yuborilsin» ni bosing yoki oʻchiring",
  TOPILMADI:
    "Tanlangan hisob yoki hamkor topilmadi (oʻchirilgan boʻlishi mumkin) — bu yozuvni oʻchirib, mavjudini tanlab yangisini saqlang",
  NOTOGRI:
    "Maʼlumot notoʻgʻri (sababi yuqorida) — bu yozuvni oʻchirib, toʻgʻri qiymat bilan yangisini saqlang",
  OGOHLANTIRISH:
    "Kun uchun yozuv allaqachon bor — buni ham qoʻshish uchun «Tuzatdim — yuborilsin» ni bosing, aks holda oʻchiring",
};
