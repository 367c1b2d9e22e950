import { isoLahza } from "@/domain/core/lahza";
import {
  NAVBAT_BACKOFF_ASOS_MS,
  NAVBAT_BACKOFF_CHEKKA_MS,
  NAVBAT_BACKOFF_JITTER,
  NAVBAT_DARHOL_XATO_KODLARI,
  NAVBAT_KOD_SERVERSIZ,
  NAVBAT_KOD_TANA_FARQ,
  NAVBAT_SERVER_XATOSI_MAX,
  NAVBAT_SESSIYA_403_KODLARI,
  NAVBAT_TEKSHIRUV_OYNA_MS,
  NAVBAT_TEKSHIRUV_URINISH,
} from "./kodlar";
import type { NavbatHujjati, NavbatYozuvi } from "./turlar";

/** Taken: delete it; keep it and try again later; failed: the user must act. */
export type NavbatNatija = "OCHIR" | "QOLADI" | "XATO";
/** TEKSHIRUV: refused, but an earlier attempt may have got through, so the refusal is checked again. */
export type UrinishQarori = NavbatNatija | "TEKSHIRUV";

export function navbatNatija(status: number | null, kod: string | null): NavbatNatija {
  if (kod === NAVBAT_KOD_TANA_FARQ) return "XATO";
  if (status === null) return "QOLADI";
  if (status >= 200 && status < 300) return "OCHIR";
  if (status === 401 || status === 408 || status === 429 || status >= 500) return "QOLADI";
  if (status === 403 && NAVBAT_SESSIYA_403_KODLARI.has(kod)) return "QOLADI";
  return kod === NAVBAT_KOD_SERVERSIZ ? "QOLADI" : "XATO";
}

/** Does the answer leave it open whether the server applied the write? */
export function navbatNoaniqmi(status: number | null, kod: string | null): boolean {
  if (status === null || status === 408 || status >= 500) return true;
  return status >= 400 && status !== 401 && status !== 429 && kod === NAVBAT_KOD_SERVERSIZ;
}

/** Did the server itself fail, maybe at this record alone? Busy, or too slow, it would be so for all the others, too. */
const serverXatosimi = (status: number | null, kod: string | null): boolean =>
  status !== null && status !== 408 && status !== 503 && navbatNoaniqmi(status, kod);

/** Was that its last answer? Then it isn't the network that holds it up. */
export const navbatServerXatosimi = (y: NavbatYozuvi): boolean => serverXatosimi(y.oxirgiStatus, y.oxirgiKod);

/** How often it has been tried again by now without the network being to blame. */
export const navbatTekshiruvi = (y: NavbatYozuvi): number =>
  navbatServerXatosimi(y) ? y.serverXatosi : y.tekshiruv;

const oynaOtdimi = (boshi: string | null, urinish: string | null): boolean => {
  const b = isoLahza(boshi);
  const u = isoLahza(urinish);
  return b !== null && u !== null && u - b >= NAVBAT_TEKSHIRUV_OYNA_MS;
};

/**
 * Does it hold back the later ones of its counterparty alone? That is so for what was refused, for what waits behind
 * it, and for what the server keeps failing at. Not within the first minutes: each record typed after it asks the
 * server at once, and a busy user soon has the failures together.
 */
export const navbatChetdami = (y: NavbatYozuvi): boolean =>
  y.holat !== "KUTMOQDA" ||
  (navbatServerXatosimi(y) &&
    y.serverXatosi > NAVBAT_SERVER_XATOSI_MAX &&
    // typed on a clock that was set back since, it would hold up the rest for as long as that was moved
    (oynaOtdimi(y.yaratildi, y.oxirgiUrinish) || oynaOtdimi(y.oxirgiUrinish, y.yaratildi)));

/** Has an uncertain entry been refused often and long enough for the refusal to be believed? */
export const navbatTekshiruvOtdimi = (
  tekshiruv: number,
  noaniqVaqt: string | null,
  oxirgiUrinish: string | null,
): boolean => tekshiruv >= NAVBAT_TEKSHIRUV_URINISH && oynaOtdimi(noaniqVaqt, oxirgiUrinish);

/** `yozuv` as it was before the attempt. */
export function navbatUrinishQarori(
  yozuv: NavbatYozuvi,
  boshlandi: string,
  status: number | null,
  kod: string | null,
): UrinishQarori {
  const natija = navbatNatija(status, kod);
  if (natija !== "XATO" || !yozuv.noaniq || NAVBAT_DARHOL_XATO_KODLARI.has(kod)) return natija;
  return navbatTekshiruvOtdimi(yozuv.tekshiruv + 1, yozuv.noaniqVaqt, boshlandi) ? "XATO" : "TEKSHIRUV";
}

/** The document with one entry changed; an unknown id changes nothing. */
export const yozuvniAlmashtir = (
  h: NavbatHujjati,
  id: string,
  ozgarish: (y: NavbatYozuvi) => Partial<NavbatYozuvi>,
): NavbatHujjati => ({ ...h, royxat: h.royxat.map((y) => (y.id === id ? { ...y, ...ozgarish(y) } : y)) });

/** Saved before the request leaves: an app killed in flight finds the entry uncertain. */
export const navbatUrinishBoshla = (h: NavbatHujjati, id: string, hozir: string): NavbatHujjati =>
  yozuvniAlmashtir(h, id, (y) => ({
    urinishlar: y.urinishlar + 1,
    oxirgiUrinish: hozir,
    noaniq: true,
    noaniqVaqt: hozir,
  }));

export interface UrinishYakuni {
  holat: "KUTMOQDA" | "XATO";
  status: number | null;
  kod: string | null;
  xato: string;
  oldingiNoaniq: boolean;
  oldingiNoaniqVaqt: string | null;
}

export function navbatUrinishYakun(h: NavbatHujjati, id: string, yakun: UrinishYakuni): NavbatHujjati {
  const { holat, status, kod, xato, oldingiNoaniq } = yakun;
  const noaniq = navbatNoaniqmi(status, kod);
  const rad = status !== null && status >= 400 && status < 500 && navbatNatija(status, kod) === "XATO";
  return yozuvniAlmashtir(h, id, (y) => {
    const oldingi = yakun.oldingiNoaniqVaqt ?? y.noaniqVaqt;
    // A clock set back would leave the start of the window in the future and the queue stuck behind this entry.
    const boshi = (isoLahza(oldingi) ?? 0) > (isoLahza(y.oxirgiUrinish) ?? 0) ? y.oxirgiUrinish : oldingi;
    return {
      holat,
      oxirgiStatus: status,
      oxirgiKod: kod,
      serverXatosi: y.serverXatosi + (serverXatosimi(status, kod) ? 1 : 0),
      xato,
      blokId: null,
      noaniq: oldingiNoaniq || noaniq,
      noaniqVaqt: noaniq ? y.oxirgiUrinish : oldingiNoaniq ? boshi : null,
      tekshiruv: noaniq ? 0 : y.tekshiruv + (oldingiNoaniq && rad ? 1 : 0),
    };
  });
}

/** What was held back behind an entry waits like any other again. */
export const navbatBlokdanOl = (h: NavbatHujjati, id: string): NavbatHujjati => ({
  ...h,
  royxat: h.royxat.map((y) => (y.blokId === id ? { ...y, holat: "KUTMOQDA", xato: null, blokId: null } : y)),
});

export const navbatOchir = (h: NavbatHujjati, id: string): NavbatHujjati =>
  navbatBlokdanOl({ ...h, royxat: h.royxat.filter((y) => y.id !== id) }, id);

export const navbatXatoQoy = (h: NavbatHujjati, id: string, kod: string, xato: string): NavbatHujjati =>
  yozuvniAlmashtir(h, id, () => ({ holat: "XATO", oxirgiKod: kod, xato, blokId: null }));

export const navbatBlokQoy = (h: NavbatHujjati, id: string, tosiq: NavbatYozuvi): NavbatHujjati =>
  yozuvniAlmashtir(h, id, () => ({
    holat: "BLOK",
    blokId: tosiq.id,
    xato: `Oldingi «${tosiq.korinish.sarlavha}» yozuvi xato — avval uni hal qiling`,
  }));

/** Before the `n`-th retry; `r` from [0, 1) spreads the phones of one farm. */
export function navbatKutishMs(n: number, r: number): number {
  const k = Math.max(1, Math.floor(n));
  const asos = Math.min(NAVBAT_BACKOFF_CHEKKA_MS, NAVBAT_BACKOFF_ASOS_MS * 2 ** Math.min(k - 1, 20));
  const j = Number.isFinite(r) ? Math.min(1, Math.max(0, r)) : 0.5;
  return Math.round(asos * (1 - NAVBAT_BACKOFF_JITTER + 2 * NAVBAT_BACKOFF_JITTER * j));
}
