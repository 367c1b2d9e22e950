export const NAVBAT_V = 3;
export const NAVBAT_MAX = 200;
export const NAVBAT_MAX_YOSH_KUN = 30;
export const NAVBAT_SOAT_OLDINDA_MS = 86_400_000;

/** The server holds this key with another body. */
export const NAVBAT_KOD_TANA_FARQ = "IDEM_TANA_FARQ";
/** The server wants the user to confirm a warning. */
export const NAVBAT_KOD_OGOHLANTIRISH = "OGOHLANTIRISH";
export const NAVBAT_DARHOL_XATO_KODLARI: ReadonlySet<string | null> = new Set([
  NAVBAT_KOD_TANA_FARQ,
  NAVBAT_KOD_OGOHLANTIRISH,
]);
export const NAVBAT_KOD_ESKIRGAN = "NAVBAT_ESKIRGAN";
export const NAVBAT_KOD_MARSHRUT_YOQ = "NAVBAT_MARSHRUT_YOQ";
/** The answer held no error of the server's own: a gateway or a foreign Wi-Fi page may have given it. */
export const NAVBAT_KOD_SERVERSIZ = "XATO";
/** Refusals 403 that concern the session, not the write. */
export const NAVBAT_SESSIYA_403_KODLARI: ReadonlySet<string | null> = new Set(["PAROL_ALMASHTIRISH_KERAK"]);

export const NAVBAT_TEKSHIRUV_OYNA_MS = 120_000;
export const NAVBAT_TEKSHIRUV_URINISH = 3;
export const NAVBAT_BACKOFF_ASOS_MS = 10_000;
export const NAVBAT_BACKOFF_CHEKKA_MS = 300_000;
export const NAVBAT_BACKOFF_JITTER = 0.2;
/**
 * Once the server has failed at a record more often, the others no longer wait for it. That takes some five minutes:
 * sooner, a short failure at eggs collected would have their sale refused.
 */
export const NAVBAT_SERVER_XATOSI_MAX = 5;
