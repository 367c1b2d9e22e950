import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const purchasesEkranlari = {
  xaridlar: qurilmagan,
  xaridBolimi: qurilmagan,
  xaridXarajatIchi: qurilmagan,
  yangiXarid: qurilmagan,
  yemXaridi: qurilmagan,
  xaridTafsilot: qurilmagan,
  yemKirimHujjat: qurilmagan,
  xaridQabul: qurilmagan,
  xaridQaytarish: qurilmagan,
  qaytarishHujjati: qurilmagan,
  xarajatTurlari: qurilmagan,
  tayyorXarajatlar: qurilmagan,
  xarajatYozish: qurilmagan,
  oylikYozish: qurilmagan,
  xarajatStat: qurilmagan,
  oylikTafsilot: qurilmagan,
  toifaTafsilot: qurilmagan,
} satisfies EkranXaritasi;
