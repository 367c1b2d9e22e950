import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const analyticsEkranlari = {
  analitika: qurilmagan,
  hisobotlar: qurilmagan,
  partiyaNatijalari: qurilmagan,
  partiyaNatijasi: qurilmagan,
  tannarxTafsiloti: qurilmagan,
  broylerSamaradorligi: qurilmagan,
  inkubatorNatijalari: qurilmagan,
  tuxumchilikHisoboti: qurilmagan,
  kunlarYigim: qurilmagan,
  eksport: qurilmagan,
  umumiyStat: qurilmagan,
  samaradorlik: qurilmagan,
  partiyalarKesimi: qurilmagan,
} satisfies EkranXaritasi;
