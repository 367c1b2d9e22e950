/** Paths of the user's own account. */
export const PROFIL_YOLI = "/profil";
export const QURILMALAR_YOLI = "/profil/qurilmalar";
export const TELEFON_KODI_YOLI = "/profil/telefon/kod";
