import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const settingsEkranlari = {
  xodimlar: qurilmagan,
  xodimYangi: qurilmagan,
  xojalikSozlama: qurilmagan,
  xodim: qurilmagan,
  xodimTahrir: qurilmagan,
  xodimRuxsat: qurilmagan,
  xodimParol: qurilmagan,
  xodimTarix: qurilmagan,
  sozlamalar: qurilmagan,
  eslatmaSozlama: qurilmagan,
  profil: qurilmagan,
  qurilmalar: qurilmagan,
  qurilmaQulfi: qurilmagan,
  parolAlmashtir: qurilmagan,
  telefonAlmashtir: qurilmagan,
  yordam: qurilmagan,
  qadoqlar: qurilmagan,
  qadoqForma: qurilmagan,
  hujjatTarixi: qurilmagan,
  fermalar: qurilmagan,
} satisfies EkranXaritasi;
