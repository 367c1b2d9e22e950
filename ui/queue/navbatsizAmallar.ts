/** Actions that can't wait in the queue, each with the group whose unsent writes also hold it back. */
export const NAVBATSIZ_AMALLAR = {
  sanash: "KASSA",
  boshlangich: "KASSA",
  tuzatish: "KUNLIK",
  bekor: "KONTRAGENT",
  hamkorBoshlangich: "KONTRAGENT",
  partiyaYakunlash: "PARTIYA",
  partiyaQaytaOchish: null,
  tortish: null,
  soyishTasdiq: null,
  ombor: null,
  boshlangichQoldiq: null,
  yaratish: null,
  hisob: null,
  xodim: null,
  sozlama: null,
  buyurtma: null,
} as const;
export type NavbatsizAmal = keyof typeof NAVBATSIZ_AMALLAR;
