import type { ReactNode } from "react";
import { Yana } from "@/app/more/Yana";
import { analyticsEkranlari } from "@/screens/analytics/ekranlar";
import { batchesEkranlari } from "@/screens/batches/ekranlar";
import { dailyEkranlari } from "@/screens/daily/ekranlar";
import { healthEkranlari } from "@/screens/health/ekranlar";
import { layersEkranlari } from "@/screens/layers/ekranlar";
import { PulMarkaz } from "@/screens/money/centre/PulMarkaz";
import { moneyEkranlari } from "@/screens/money/ekranlar";
import { purchasesEkranlari } from "@/screens/purchases/ekranlar";
import { XaridTab } from "@/screens/purchases/section/XaridTab";
import { salesEkranlari } from "@/screens/sales/ekranlar";
import { SavdoEkran } from "@/screens/sales/tab/SavdoEkran";
import { settingsEkranlari } from "@/screens/settings/ekranlar";
import { Bugun } from "@/screens/today/Bugun";
import { todayEkranlari } from "@/screens/today/ekranlar";
import { warehouseEkranlari } from "@/screens/warehouse/ekranlar";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import type { TabIldizlari, TanlanganBirlik } from "@/ui/nav/ekranlar";
import type { EkranMarshruti, EkranNomi } from "@/ui/nav/marshrut";
import { pastkiNavigatsiya, type TabKaliti } from "@/ui/theme/tokenlar";

type Chizuvchi = (marshrut: EkranMarshruti, birlik: TanlanganBirlik) => ReactNode;

/** Drawn by the gate before the app, or titles without a page. */
type Qobiqdan = "ildiz" | "xojalikTanlash" | "yonalishlar" | "xojalikMalumoti" | "pulGalereya" | "qarzdorlar";

/** Each area brings its own map; a name stands in one of them only, and every name in some. */
const EKRANLAR = {
  ...analyticsEkranlari,
  ...batchesEkranlari,
  ...dailyEkranlari,
  ...healthEkranlari,
  ...layersEkranlari,
  ...moneyEkranlari,
  ...purchasesEkranlari,
  ...salesEkranlari,
  ...settingsEkranlari,
  ...todayEkranlari,
  ...warehouseEkranlari,
} satisfies Record<Exclude<EkranNomi, Qobiqdan>, unknown>;

export const ILDIZLAR: TabIldizlari = {
  bugun: ({ tanlanganId, setTanlanganId }) => <Bugun tanlanganId={tanlanganId} onTanla={setTanlanganId} />,
  savdo: ({ tanlanganId }) => <SavdoEkran tanlanganId={tanlanganId} />,
  xarid: (birlik) => <XaridTab {...birlik} />,
  pul: () => <PulMarkaz />,
  yana: () => <Yana />,
};

/**
 * The page of a route. No wrapper and no key: a page that is replaced by another of the same component keeps its
 * state and gets the new parameters.
 */
export function ekranChiz(m: EkranMarshruti, tab: TabKaliti, birlik: TanlanganBirlik): ReactNode {
  if (m.nom === "ildiz") {
    const sarlavha = pastkiNavigatsiya.find((t) => t.kalit === tab)?.nom ?? "";
    return ILDIZLAR[tab]?.(birlik) ?? <KeyingiBosqich sarlavha={sarlavha} bandlar={[]} qurilmagan />;
  }
  return (EKRANLAR as Partial<Record<string, Chizuvchi>>)[m.nom]?.(m, birlik) ?? null;
}
