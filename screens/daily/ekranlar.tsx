import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const dailyEkranlari = {
  kunlikQayd: qurilmagan,
  vaznOlchash: qurilmagan,
  boshHodisa: qurilmagan,
  tovuqSoni: qurilmagan,
  nobudKiritish: qurilmagan,
  harorat: qurilmagan,
  haroratKiritish: qurilmagan,
  haroratTafsiloti: qurilmagan,
  vaznTafsiloti: qurilmagan,
  yemKiritish: qurilmagan,
  hodisaTafsiloti: qurilmagan,
  podaYem: qurilmagan,
  sarfTafsiloti: qurilmagan,
  podaSarfTafsiloti: qurilmagan,
  jojaTuzatish: qurilmagan,
  yemZaxirasi: qurilmagan,
} satisfies EkranXaritasi;
