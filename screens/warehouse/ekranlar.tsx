import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { Tarozi, type TaroziProps } from "./scale/Tarozi";
import { GoshtKirimNatija } from "./slaughter/GoshtKirimNatija";
import { GoshtSotuv, type GoshtSotuvProps } from "./slaughter/GoshtSotuv";
import { LotTarix, type LotTarixProps } from "./slaughter/LotTarix";
import { SoyishMarkazi } from "./slaughter/SoyishMarkazi";
import { SoyishRoyxati } from "./slaughter/SoyishRoyxati";
import { YangiSoyish } from "./slaughter/YangiSoyish";
import { MahsulotHarakat, type MahsulotHarakatProps } from "./stock/MahsulotHarakat";
import { MahsulotQoshish } from "./stock/MahsulotQoshish";
import { OmborAmalForma } from "./stock/OmborAmalForma";
import { OmborAmallar } from "./stock/OmborAmallar";
import { OmborEkran } from "./stock/OmborEkran";
import { OmborHujjatEkran } from "./stock/OmborHujjatEkran";
import { OmborQoshish } from "./stock/OmborQoshish";
import type { OmborAmalParametrlari } from "./stock/omborFormasi";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    mahsulotHarakat: MahsulotHarakatProps;
    omborAmal: OmborAmalParametrlari;
    omborHujjat: { id: string };
    soyish: { id: string };
    goshtKirim: { id: string };
    tarozi: TaroziProps;
    goshtSotuv: GoshtSotuvProps;
    lotTarix: LotTarixProps;
  }
}

export const warehouseEkranlari = {
  ombor: () => <OmborEkran />,
  mahsulotQoshish: () => <MahsulotQoshish />,
  omborQoshish: () => <OmborQoshish />,
  mahsulotHarakat: (p) => <MahsulotHarakat {...p} />,
  omborAmal: (p) => <OmborAmalForma {...p} />,
  omborHujjat: ({ id }) => <OmborHujjatEkran id={id} />,
  omborAmallar: () => <OmborAmallar />,
  soyishlar: () => <SoyishRoyxati />,
  yangiSoyish: () => <YangiSoyish />,
  soyish: ({ id }) => <SoyishMarkazi id={id} />,
  tarozi: ({ ctx, mahsulot }) => <Tarozi ctx={ctx} mahsulot={mahsulot} />,
  goshtKirim: ({ id }) => <GoshtKirimNatija id={id} />,
  goshtSotuv: ({ lotId, qoralamaId }) => <GoshtSotuv lotId={lotId} qoralamaId={qoralamaId} />,
  lotTarix: ({ lotId, mahsulot }) => <LotTarix lotId={lotId} mahsulot={mahsulot} />,
} satisfies EkranXaritasi;
