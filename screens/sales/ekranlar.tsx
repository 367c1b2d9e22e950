import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const salesEkranlari = {
  yangiSavdo: qurilmagan,
  savdoHujjat: qurilmagan,
  savdoMijoz: qurilmagan,
  savdoQaytarish: qurilmagan,
  savdoQaytarishHujjati: qurilmagan,
  buyurtmalar: qurilmagan,
  yangiBuyurtma: qurilmagan,
  buyurtma: qurilmagan,
  kunlikTuzatish: qurilmagan,
} satisfies EkranXaritasi;
