import { pulSom } from "@/domain/trade/summa";
import { mijozQarzdanOrtiqmi } from "@/domain/trade/tolov";
import { KUNLIK_MARSHRUT_ASOS as KUNLIK } from "./kunlik";
import { navbatYolParametri } from "./marshrut";
import { tanaMaydoni } from "./tekshir";
import type { NavbatMarshruti } from "./turlar";

export const NAVBAT_PUL_MAX = 20;
export const NAVBAT_GURUH_PUL = "PUL";
export const NAVBAT_GURUH_TIJORAT = "TIJORAT";

type Kontragent = NonNullable<NavbatMarshruti["kontragentKaliti"]>;

const tanadan =
  (harf: string, maydon: string): Kontragent =>
  (tana) => {
    const id = tanaMaydoni(tana, maydon);
    return typeof id === "string" && id !== "" ? `${harf}:${id}` : null;
  };

const yoldan =
  (shablon: string, harf: string, nom: string): Kontragent =>
  (_tana, yol) => {
    const id = navbatYolParametri(shablon, yol, nom);
    return id && `${harf}:${id}`;
  };

const xarajatKontragenti: Kontragent = (tana, yol) =>
  tanadan("t", "supplierId")(tana, yol) ?? tanadan("x", "xodimUserId")(tana, yol);

/** A payment above the debt: the same one again, its excess booked as the customer's advance. */
const avansgaOtkaz: NavbatMarshruti["xatoTuzat"] = ({ tana, kod, xato }) => {
  if (typeof tana !== "object" || tana === null || tanaMaydoni(tana, "avansga") === true) return null;
  return mijozQarzdanOrtiqmi(kod, xato) ? { ...tana, avansga: true } : null;
};

const avansXabari: NavbatMarshruti["natijaXabari"] = ({ korinish }, javob) => {
  const avans = tanaMaydoni(javob, "avansTiyin");
  if (!Number.isSafeInteger(avans) || (avans as number) <= 0) return null;
  const kimdan = korinish.qatorlar.find((q) => q.yorliq === "Kimdan")?.qiymat ?? "Mijoz";
  return `${kimdan}: ${pulSom(avans as number)} avans sifatida yozildi (toʻlov qarzdan koʻp edi)`;
};

const PUL = {
  guruh: NAVBAT_GURUH_PUL,
  guruhMax: NAVBAT_PUL_MAX,
  usul: "POST",
  kassagaTasir: true,
  ertaTakror: true,
} as const;
const TIJORAT = { guruh: NAVBAT_GURUH_TIJORAT, usul: "POST" } as const;

const MARSHRUTLAR = [
  {
    ...PUL,
    kalit: "/pul/tolov",
    nom: "Mijozdan to'lov",
    kontragentKaliti: tanadan("m", "mijozId"),
    xatoTuzat: avansgaOtkaz,
    natijaXabari: avansXabari,
    yashirinXabar: "Qarzdan ortiq toʻlov avans sifatida yozildi",
  },
  {
    ...PUL,
    kalit: "/taminotchi/:id/tolov",
    nom: "Ta'minotchiga to'lov",
    kontragentKaliti: yoldan("/taminotchi/:id/tolov", "t", "id"),
  },
  { ...PUL, kalit: "/xarajat", nom: "Xarajat", kontragentKaliti: xarajatKontragenti },
  { ...PUL, kalit: "/pul/otkazma", nom: "Hisoblararo o'tkazma" },
  {
    ...PUL,
    kalit: "/pul/xodim/:userId/tolov",
    nom: "Xodimga to'lov",
    kontragentKaliti: yoldan("/pul/xodim/:userId/tolov", "x", "userId"),
  },
  { ...PUL, kalit: "/pul/ega/kiritish", nom: "Ega kiritdi", kontragentKaliti: tanadan("e", "egaUserId") },
  { ...PUL, kalit: "/pul/ega/olish", nom: "Ega oldi", kontragentKaliti: tanadan("e", "egaUserId") },
  { ...KUNLIK, kalit: "/broyler/:id/kunlik-qayd", nom: "Kunlik qayd" },
  { ...KUNLIK, kalit: "/broyler/:id/yem", nom: "Yem berildi" },
  { ...KUNLIK, kalit: "/broyler/:id/suv", nom: "Suv berildi" },
  { ...KUNLIK, kalit: "/broyler/:id/harorat", nom: "Harorat o'lchovi" },
  { ...KUNLIK, kalit: "/broyler/:id/nobud", nom: "Nobud" },
  { ...KUNLIK, kalit: "/broyler/:id/hodisa", nom: "Hodisa" },
  { ...KUNLIK, kalit: "/podalar/:id/kunlik-qayd", nom: "Poda kunlik qaydi" },
  { ...KUNLIK, kalit: "/podalar/:id/yem", nom: "Poda yemi" },
  { ...KUNLIK, kalit: "/podalar/:id/suv", nom: "Poda suvi" },
  { ...KUNLIK, kalit: "/podalar/:id/hodisa", nom: "Poda hodisasi" },
  { ...KUNLIK, kalit: "/tuxum/yigim", nom: "Tuxum yig'imi" },
  { ...KUNLIK, kalit: "/tuxum/ona-yigim", nom: "Ona poda tuxum yig'imi" },
  { ...KUNLIK, kalit: "/veterinariya", nom: "Veterinariya" },
  { ...KUNLIK, kalit: "/vazifa", nom: "Vazifa" },
  { ...KUNLIK, kalit: "/vazifa/:id/bajarildi", nom: "Vazifa bajarildi" },
  {
    ...TIJORAT,
    kalit: "/xarid",
    nom: "Xarid",
    kassagaTasir: true,
    kontragentKaliti: tanadan("t", "supplierId"),
  },
  {
    ...TIJORAT,
    kalit: "/xarid/:id/qabul",
    nom: "Xarid qabuli",
    kassagaTasir: true,
    kontragentKaliti: tanadan("t", "supplierId"),
  },
  {
    ...TIJORAT,
    kalit: "/savdo",
    nom: "Savdo",
    kassagaTasir: true,
    kontragentKaliti: tanadan("m", "mijozId"),
  },
  {
    ...TIJORAT,
    kalit: "/gosht/sotuv",
    nom: "Go'sht sotuvi",
    kassagaTasir: true,
    kontragentKaliti: tanadan("m", "mijozId"),
  },
  {
    ...TIJORAT,
    kalit: "/soyish",
    nom: "So'yishga topshirish",
    kassagaTasir: true,
    kontragentKaliti: tanadan("p", "broilerBatchId"),
  },
  {
    ...TIJORAT,
    kalit: "/broyler/:batchId/soyildi",
    nom: "So'yildi",
    kassagaTasir: false,
    kontragentKaliti: yoldan("/broyler/:batchId/soyildi", "p", "batchId"),
  },
  {
    ...TIJORAT,
    kalit: "/broyler/:batchId/vazn",
    nom: "Vazn o'lchovi",
    kassagaTasir: false,
    kontragentKaliti: yoldan("/broyler/:batchId/vazn", "p", "batchId"),
  },
] as const satisfies readonly NavbatMarshruti[];

export type NavbatYoli = (typeof MARSHRUTLAR)[number]["kalit"];

/** The writes that may wait on the device. */
export const NAVBAT_MARSHRUTLARI: readonly NavbatMarshruti[] = MARSHRUTLAR;
