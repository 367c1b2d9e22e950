import type { SavdoTuri } from "@/domain/trade/savdoQatori";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { SavdoMijozEkran } from "./customer/SavdoMijozEkran";
import { KunlikQaydTuzatishEkran } from "./documents/KunlikQaydTuzatishEkran";
import { SavdoHujjatEkran } from "./documents/SavdoHujjatEkran";
import { SavdoQaytarish } from "./documents/SavdoQaytarish";
import { SavdoQaytarishHujjatiEkran } from "./documents/SavdoQaytarishHujjatiEkran";
import { BuyurtmaEkran } from "./orders/BuyurtmaEkran";
import { BuyurtmalarEkran } from "./orders/BuyurtmalarEkran";
import { YangiBuyurtma } from "./orders/YangiBuyurtma";
import { YangiSavdo } from "./sheets/YangiSavdo";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    /** What the first line of a new sheet sells, and from where. */
    yangiSavdo: { tur?: SavdoTuri; manbaId?: string; miqdor?: string; tahrirga?: boolean };
    buyurtma: { id: string };
    kunlikTuzatish: { id: string };
    savdoHujjat: { id: string };
    savdoMijoz: { id: string; partiya?: string | null };
    savdoQaytarish: { id: string; lineId: string };
    savdoQaytarishHujjati: { id: string };
  }
}

export const salesEkranlari = {
  yangiSavdo: ({ tur, manbaId, miqdor, tahrirga }, { tanlanganId }) => (
    <YangiSavdo tur={tur} manbaId={manbaId} miqdor={miqdor} tahrirga={tahrirga} joriyId={tanlanganId} />
  ),
  savdoHujjat: ({ id }) => <SavdoHujjatEkran id={id} />,
  // Null asks for the whole farm
  savdoMijoz: ({ id, partiya }, { tanlanganId }) => (
    <SavdoMijozEkran id={id} partiya={partiya === undefined ? tanlanganId : partiya} />
  ),
  savdoQaytarish: ({ id, lineId }) => <SavdoQaytarish id={id} lineId={lineId} />,
  savdoQaytarishHujjati: ({ id }) => <SavdoQaytarishHujjatiEkran id={id} />,
  buyurtmalar: () => <BuyurtmalarEkran />,
  yangiBuyurtma: () => <YangiBuyurtma />,
  buyurtma: ({ id }, { tanlanganId }) => <BuyurtmaEkran id={id} joriyId={tanlanganId} />,
  kunlikTuzatish: ({ id }) => <KunlikQaydTuzatishEkran id={id} />,
} satisfies EkranXaritasi;
