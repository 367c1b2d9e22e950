import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const layersEkranlari = {
  tuxum: qurilmagan,
  tuxumYigim: qurilmagan,
  podaQayd: qurilmagan,
  yangiPoda: qurilmagan,
  podaHarakati: qurilmagan,
  saralash: qurilmagan,
  tuxumPartiya: qurilmagan,
  onaYigim: qurilmagan,
  xorozHarakati: qurilmagan,
  rezerv: qurilmagan,
  inkubator: qurilmagan,
  taqsimlash: qurilmagan,
  inkubatorlar: qurilmagan,
  apparatQoshish: qurilmagan,
  tuxumQoyish: qurilmagan,
  inkTekshiruv: qurilmagan,
  inkMuhit: qurilmagan,
  inkKochirish: qurilmagan,
  inkChiqish: qurilmagan,
  inkZanjir: qurilmagan,
  inkTarix: qurilmagan,
  mijozTuxum: qurilmagan,
  xizmatHujjati: qurilmagan,
  inkubatorApparat: qurilmagan,
} satisfies EkranXaritasi;
