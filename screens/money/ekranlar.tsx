import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { marshrutNomi } from "@/ui/nav/nomlar";
import { BoshlangichQoldiq } from "./BoshlangichQoldiq";
import { PulHujjatEkran } from "./PulHujjatEkran";
import { PulHujjatForma } from "./PulHujjatForma";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    pulHujjat: { id: string };
  }
}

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
  boshlangich: () => <BoshlangichQoldiq />,
  pulHujjatForma: (m) => (m.amal === "OTKAZMA" || m.amal === "EGA" ? qurilmagan(m) : <PulHujjatForma />),
  pulJurnal: qurilmagan,
  pulHujjat: ({ id }) => <PulHujjatEkran id={id} />,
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
