import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { marshrutNomi } from "@/ui/nav/nomlar";

export const moneyEkranlari = {
  tolov: qurilmagan,
  pulBerish: qurilmagan,
  avansQaytarish: qurilmagan,
  pulHisoblari: qurilmagan,
  hisobTarixi: qurilmagan,
  pulBolimlari: qurilmagan,
  hisobQoshish: qurilmagan,
  pulSozlamalari: qurilmagan,
  pulBoshlangich: qurilmagan,
  pulRuxsat: qurilmagan,
  pulDavrYopish: qurilmagan,
  pulAmallarTarixi: qurilmagan,
  pulSanash: qurilmagan,
  pulSanashNatija: qurilmagan,
  boshlangich: qurilmagan,
  pulHujjatForma: qurilmagan,
  pulJurnal: qurilmagan,
  pulHujjat: qurilmagan,
  pulHarakat: qurilmagan,
  pulTuzatish: qurilmagan,
  pulSverka: qurilmagan,
  pulHisobot: qurilmagan,
  pulOqim: qurilmagan,
  pulChiqimTarkibi: qurilmagan,
  pulTolovRejasi: qurilmagan,
  pulQoralamalar: qurilmagan,
  xodimlarPuli: qurilmagan,
  xodimPul: qurilmagan,
  xodimTolov: qurilmagan,
  egaMablagi: qurilmagan,
  pulQarzlar: qurilmagan,
  pulQarzMijoz: qurilmagan,
  pulQarzHamkor: qurilmagan,
  mijozQarzi: qurilmagan,
  hamkorlar: qurilmagan,
  hamkor: qurilmagan,
  hamkorForma: qurilmagan,
  hamkorBoshlangich: qurilmagan,
  hamkorTolovlar: qurilmagan,
  sverka: qurilmagan,
  pulAylanma: (m) => (
    <KeyingiBosqich
      sarlavha={marshrutNomi(m)}
      bandlar={["Har hisob bo'yicha davr boshi, kirim, chiqim va oxiri — keyingi bosqichda"]}
      qurilmagan
    />
  ),
} satisfies EkranXaritasi;
