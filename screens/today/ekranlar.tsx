import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";

export const todayEkranlari = {
  eslatmalar: qurilmagan,
  yangiVazifa: qurilmagan,
} satisfies EkranXaritasi;
