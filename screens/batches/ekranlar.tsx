import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const batchesEkranlari = {
  podalar: qurilmagan,
  partiya: qurilmagan,
  kochirish: qurilmagan,
  yopish: qurilmagan,
  tarix: qurilmagan,
  pulKunmaKun: qurilmagan,
  podaBoshlangich: qurilmagan,
} satisfies EkranXaritasi;
