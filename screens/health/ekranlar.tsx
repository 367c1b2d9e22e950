import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const healthEkranlari = {
  vaksina: qurilmagan,
  suvHisoblagich: qurilmagan,
  suvTarixi: qurilmagan,
  suvTugaganKurslar: qurilmagan,
  suvKursQoshish: qurilmagan,
  salomatlik: qurilmagan,
  salomatlikHub: qurilmagan,
  salomatlikYozuv: qurilmagan,
  suvKiritish: qurilmagan,
  podaSuv: qurilmagan,
} satisfies EkranXaritasi;
