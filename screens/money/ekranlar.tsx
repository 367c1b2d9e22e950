import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { marshrutNomi } from "@/ui/nav/nomlar";
import { BoshlangichQoldiq } from "./BoshlangichQoldiq";
import { PulSanash, type PulSanashProps } from "./counting/PulSanash";
import { PulSanashNatija, type PulSanashNatijaProps } from "./counting/PulSanashNatija";
import { PulSverka, type PulSverkaProps } from "./counting/PulSverka";
import { MijozAvansQaytarish } from "./forms/MijozAvansQaytarish";
import type { PulEgaFormaProps } from "./forms/PulEgaForma";
import { QarzdanPulOlish, type QarzdanPulOlishProps } from "./forms/QarzdanPulOlish";
import { TaminotchigaPulBerish, type TaminotchigaPulBerishProps } from "./forms/TaminotchigaPulBerish";
import { PulHarakat } from "./journal/PulHarakat";
import { PulJurnal, type PulJurnalProps } from "./journal/PulJurnal";
import { PulQoralamalar, type PulQoralamalarProps } from "./journal/PulQoralamalar";
import { PulTuzatish } from "./journal/PulTuzatish";
import { PulHujjatEkran } from "./PulHujjatEkran";
import { PulHujjatTanlovi } from "./PulHujjatTanlovi";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    tolov: QarzdanPulOlishProps;
    pulBerish: TaminotchigaPulBerishProps;
    avansQaytarish: { kind: string; id: string };
    pulHujjatForma:
      | { amal: "BOSHLANGICH" }
      | { amal: "OTKAZMA"; manbaId?: string | null }
      | ({ amal: "EGA" } & PulEgaFormaProps);
    pulHujjat: { id: string };
    pulSverka: PulSverkaProps;
    pulSanash: PulSanashProps;
    pulSanashNatija: PulSanashNatijaProps;
    pulJurnal: PulJurnalProps;
    pulHarakat: { id: string; orqaMatn?: string };
    pulTuzatish: { id: string };
    pulQoralamalar: PulQoralamalarProps;
  }
}

export const moneyEkranlari = {
  tolov: (m) => <QarzdanPulOlish {...m} />,
  pulBerish: (m) => <TaminotchigaPulBerish {...m} />,
  avansQaytarish: (m) => <MijozAvansQaytarish {...m} />,
  pulHisoblari: qurilmagan,
  hisobTarixi: qurilmagan,
  pulBolimlari: qurilmagan,
  hisobQoshish: qurilmagan,
  pulSozlamalari: qurilmagan,
  pulBoshlangich: qurilmagan,
  pulRuxsat: qurilmagan,
  pulDavrYopish: qurilmagan,
  pulAmallarTarixi: qurilmagan,
  pulSanash: (m) => <PulSanash {...m} />,
  pulSanashNatija: (m) => <PulSanashNatija {...m} />,
  boshlangich: () => <BoshlangichQoldiq />,
  pulHujjatForma: (m) => <PulHujjatTanlovi {...m} />,
  pulJurnal: (m) => <PulJurnal {...m} />,
  pulHujjat: ({ id }) => <PulHujjatEkran id={id} />,
  pulHarakat: (m) => <PulHarakat {...m} />,
  pulTuzatish: (m) => <PulTuzatish {...m} />,
  pulSverka: (m) => <PulSverka {...m} />,
  pulHisobot: qurilmagan,
  pulOqim: qurilmagan,
  pulChiqimTarkibi: qurilmagan,
  pulTolovRejasi: qurilmagan,
  pulQoralamalar: (m) => <PulQoralamalar {...m} />,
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
