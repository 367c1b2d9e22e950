import { isoLahza } from "@/domain/core/lahza";
import { mahalliySoat, sanaMatn } from "@/domain/core/sana";
import { vaqt } from "@/platform/vaqt";
import {
  NAVBAT_KOD_ESKIRGAN,
  NAVBAT_KOD_MARSHRUT_YOQ,
  NAVBAT_KOD_OGOHLANTIRISH,
  NAVBAT_KOD_SERVERSIZ,
  NAVBAT_KOD_TANA_FARQ,
} from "./kodlar";
import { toliqQatorlar } from "./korinish";
import {
  type DaftarHolati,
  type HolatSarlavhasi,
  NAVBAT_BALANS_MATNI,
  NAVBAT_DAFTAR_MATNI,
  NAVBAT_DAFTARDA_MUMKIN,
  NAVBAT_KOD_KORSATMA,
  NAVBAT_OCHIR_BOR,
  NAVBAT_OCHIR_NOANIQ,
  NAVBAT_OCHIR_ODDIY,
  NAVBAT_SARLAVHA_BLOK,
  NAVBAT_SARLAVHA_KUTMOQDA,
  NAVBAT_SARLAVHA_TEKSHIRUV,
  NAVBAT_SARLAVHA_XATO,
  NAVBAT_TAHRIR_ESKIRGAN,
  NAVBAT_TAHRIR_NOANIQ_JURNAL,
  NAVBAT_TAHRIR_NOANIQ_QAYTA,
  NAVBAT_TAHRIR_OCHIR_QAYTA,
  NAVBAT_TAHRIR_TANA_FARQ,
  NAVBAT_XATO_AMAL_OCHIR,
  NAVBAT_XATO_AMAL_QAYTA,
  NAVBAT_XATO_AMAL_QAYTA_JURNAL,
  NAVBAT_XATO_AMAL_QAYTA_ODDIY,
} from "./matnlar";
import { navbatTartibda } from "./oquvchi";
import { navbatQaytaRadSababi, navbatTahrirMumkinmi } from "./qayta";
import { navbatQolganSoniya, tekshiruvSoniyasi } from "./royxatMatni";
import { tanaMaydoni } from "./tekshir";
import type { KorinishQatori, NavbatHolati, NavbatHujjati, NavbatReyestri, NavbatYozuvi } from "./turlar";
import { navbatNatija, navbatServerXatosimi, navbatTekshiruvi, navbatTekshiruvOtdimi } from "./urinish";

export const NAVBAT_KOD_IDEM_BOSHQA_EGA = "IDEM_BOSHQA_EGA";

export type TahrirMaslahati =
  { tur: "YANGI_YOZUV" | "OCHIR_QAYTA"; matn: string } | { tur: "TAHRIR"; marshrut: string };

/** One unsent record as the lists and its own screen show it. */
export interface YuborilmaganQator {
  id: string;
  marshrut: string;
  marshrutNom: string;
  guruh: string | null;
  sarlavha: string;
  qatorlar: KorinishQatori[];
  summaTiyin: number | null;
  tur: string | null;
  yaratildi: string;
  sana: string;
  vaqt: string;
  holat: NavbatHolati;
  tekshiruv: number;
  noaniq: boolean;
  /** To the next check of an uncertain entry, when its time is known. */
  tekshiruvQolganS: number | null;
  daftar: DaftarHolati;
  balansTasir: string;
  qaytaYuborish: boolean;
  holatMatnlari: string[];
  holatSarlavha: HolatSarlavhasi;
  tahrir: TahrirMaslahati | null;
  ochirishOgohi: string;
}

/** Codes after which a refusal says nothing of what an earlier, unanswered attempt did. */
const NOANIQ_QOLADIGAN_KODLAR: ReadonlySet<string> = new Set([
  NAVBAT_KOD_SERVERSIZ,
  NAVBAT_KOD_TANA_FARQ,
  NAVBAT_KOD_IDEM_BOSHQA_EGA,
  NAVBAT_KOD_ESKIRGAN,
  NAVBAT_KOD_MARSHRUT_YOQ,
]);

export function navbatDaftarHolati(y: NavbatYozuvi, ertaTakror = false): DaftarHolati {
  const { oxirgiKod: kod, oxirgiStatus: status } = y;
  if (kod === NAVBAT_KOD_TANA_FARQ) return "BOR";
  const rad = status !== null && status >= 400 && status < 500;
  if (!y.noaniq) {
    if (y.urinishlar === 0 || y.holat !== "XATO") return "YOQ";
    return rad && kod !== NAVBAT_KOD_SERVERSIZ ? "YOQ" : "MUMKIN";
  }
  const ishonchliRad =
    ertaTakror &&
    y.holat === "XATO" &&
    rad &&
    !NOANIQ_QOLADIGAN_KODLAR.has(kod ?? "") &&
    navbatNatija(status, kod) === "XATO" &&
    navbatTekshiruvOtdimi(y.tekshiruv, y.noaniqVaqt, y.oxirgiUrinish);
  return ishonchliRad ? "YOQ" : "MUMKIN";
}

export const navbatKodKorsatmasi = (kod: string | null): string | null =>
  kod !== null && Object.hasOwn(NAVBAT_KOD_KORSATMA, kod) ? NAVBAT_KOD_KORSATMA[kod]! : null;

export function navbatXatoAmali(x: {
  qaytaMumkin: boolean;
  daftar: DaftarHolati;
  kod: string | null;
  tahrirMumkin: boolean;
}): string {
  if (!x.qaytaMumkin) return NAVBAT_XATO_AMAL_OCHIR;
  if (x.daftar !== "YOQ" && x.kod !== NAVBAT_KOD_OGOHLANTIRISH) return NAVBAT_XATO_AMAL_QAYTA_JURNAL;
  return (
    navbatKodKorsatmasi(x.kod) ?? (x.tahrirMumkin ? NAVBAT_XATO_AMAL_QAYTA : NAVBAT_XATO_AMAL_QAYTA_ODDIY)
  );
}

export function navbatXatoMatni(xato: string | null, amal: string): string {
  const sabab = (xato ?? "").trim().replace(/[.!\s]+$/, "") || "server rad etdi";
  return `Yuborilmadi — ${sabab}${sabab.endsWith("?") ? "" : "."} ${amal}`;
}

export function holatMatnlari(y: NavbatYozuvi, daftar: DaftarHolati, qaytaMumkin: boolean): string[] {
  if (y.holat === "XATO") {
    const tahrirMumkin = navbatTahrirMumkinmi(y);
    const amal = navbatXatoAmali({ qaytaMumkin, daftar, kod: y.oxirgiKod, tahrirMumkin });
    return [navbatXatoMatni(y.xato, amal), NAVBAT_DAFTAR_MATNI[daftar]];
  }
  return [
    ...(y.holat === "KUTMOQDA" && navbatServerXatosimi(y) && y.xato ? [y.xato] : []),
    ...(y.holat === "BLOK" ? [y.xato || "Oldingi yozuv xato — avval uni hal qiling"] : []),
    ...(daftar === "MUMKIN" ? [NAVBAT_DAFTARDA_MUMKIN] : []),
  ];
}

export function navbatHolatSarlavha(
  holat: NavbatHolati,
  tekshiruv = 0,
  qolganS: number | null = null,
): HolatSarlavhasi {
  if (holat === "XATO") return NAVBAT_SARLAVHA_XATO;
  if (holat === "BLOK") return NAVBAT_SARLAVHA_BLOK;
  if (tekshiruv <= 0) return NAVBAT_SARLAVHA_KUTMOQDA;
  const { sarlavha, matn } = NAVBAT_SARLAVHA_TEKSHIRUV;
  return { sarlavha: sarlavha + tekshiruvSoniyasi(qolganS, "toliq"), matn };
}

export function navbatTahrirHolati(
  y: NavbatYozuvi,
  reyestr: NavbatReyestri,
  qaytaMumkin: boolean,
  daftar: DaftarHolati,
): TahrirMaslahati | null {
  if (y.holat !== "XATO") return null;
  const yangi = (matn: string): TahrirMaslahati => ({ tur: "YANGI_YOZUV", matn });
  if (y.oxirgiKod === NAVBAT_KOD_TANA_FARQ) return yangi(NAVBAT_TAHRIR_TANA_FARQ);
  // with the phone's date right again it can be sent as it is; typed anew as well, it would be booked twice
  if (y.oxirgiKod === NAVBAT_KOD_ESKIRGAN) return qaytaMumkin ? null : yangi(NAVBAT_TAHRIR_ESKIRGAN);
  if (y.noaniq && daftar !== "YOQ") {
    return yangi(qaytaMumkin ? NAVBAT_TAHRIR_NOANIQ_QAYTA : NAVBAT_TAHRIR_NOANIQ_JURNAL);
  }
  const marshrut = reyestr.marshrutlar.get(y.marshrut)?.tahrirMarshruti;
  return marshrut && navbatTahrirMumkinmi(y)
    ? { tur: "TAHRIR", marshrut }
    : { tur: "OCHIR_QAYTA", matn: NAVBAT_TAHRIR_OCHIR_QAYTA };
}

const OCHIRISH_OGOHI: Record<DaftarHolati, string> = {
  BOR: NAVBAT_OCHIR_BOR,
  MUMKIN: NAVBAT_OCHIR_NOANIQ,
  YOQ: NAVBAT_OCHIR_ODDIY,
};

export const navbatOchirishOgohi = (daftar: DaftarHolati): string => OCHIRISH_OGOHI[daftar];

const soatMatni = (iso: string): string => {
  const lahza = isoLahza(iso);
  return lahza === null ? "—" : mahalliySoat(lahza);
};

/** In the order of sending; with a group only its entries. `keyingiMs`: the owner's next automatic attempt. */
export function yuborilmaganQatorlari(
  h: NavbatHujjati | null,
  reyestr: NavbatReyestri,
  guruh: string | null = null,
  hozir: string = new Date(vaqt.hozir()).toISOString(),
  keyingiMs: number | null = null,
): YuborilmaganQator[] {
  if (!h) return [];
  return navbatTartibda(h).flatMap((y) => {
    const marshrut = reyestr.marshrutlar.get(y.marshrut);
    if (guruh !== null && marshrut?.guruh !== guruh) return [];
    const tekshiruv = navbatTekshiruvi(y);
    const qolganS =
      y.holat === "KUTMOQDA" && tekshiruv > 0 ? navbatQolganSoniya(keyingiMs, isoLahza(hozir)) : null;
    const daftar = navbatDaftarHolati(y, marshrut?.ertaTakror);
    const qaytaYuborish = y.holat === "XATO" && navbatQaytaRadSababi(reyestr, y, hozir) === null;
    return {
      id: y.id,
      marshrut: y.marshrut,
      marshrutNom: marshrut?.nom ?? y.marshrut,
      guruh: marshrut?.guruh ?? null,
      sarlavha: y.korinish.sarlavha,
      qatorlar: toliqQatorlar(y.korinish, y.tana),
      summaTiyin: y.korinish.summaTiyin ?? null,
      tur: y.korinish.tur ?? null,
      yaratildi: y.yaratildi,
      sana: sanaMatn(tanaMaydoni(y.tana, "sana")),
      vaqt: soatMatni(y.yaratildi),
      holat: y.holat,
      tekshiruv,
      noaniq: y.noaniq,
      tekshiruvQolganS: qolganS,
      daftar,
      balansTasir: NAVBAT_BALANS_MATNI[daftar],
      qaytaYuborish,
      holatMatnlari: holatMatnlari(y, daftar, qaytaYuborish),
      holatSarlavha: navbatHolatSarlavha(y.holat, tekshiruv, qolganS),
      tahrir: navbatTahrirHolati(y, reyestr, qaytaYuborish, daftar),
      ochirishOgohi: navbatOchirishOgohi(daftar),
    };
  });
}
