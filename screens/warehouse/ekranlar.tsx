import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const warehouseEkranlari = {
  ombor: qurilmagan,
  mahsulotQoshish: qurilmagan,
  omborQoshish: qurilmagan,
  mahsulotHarakat: qurilmagan,
  omborAmal: qurilmagan,
  omborHujjat: qurilmagan,
  omborAmallar: qurilmagan,
  soyishlar: qurilmagan,
  yangiSoyish: qurilmagan,
  soyish: qurilmagan,
  tarozi: qurilmagan,
  goshtKirim: qurilmagan,
  goshtSotuv: qurilmagan,
  lotTarix: qurilmagan,
} satisfies EkranXaritasi;
