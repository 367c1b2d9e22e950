/*
 * Turns a route into its page. The areas' maps are merged into one table that is searched by the
 * route's name, while the root route is looked up by tab instead. ekranlar.tsx imports this module
 * dynamically; a static import from the start-up code would pull all these pages into the start.
 */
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
import { todayEkranlari } from "@/screens/today/ekranlar";
import { warehouseEkranlari } from "@/screens/warehouse/ekranlar";
import type { TabIldizlari, TanlanganBirlik } from "@/ui/nav/ekranlar";
import type { EkranMarshruti, EkranNomi } from "@/ui/nav/marshrut";
import type { TabKaliti } from "@/ui/theme/tokenlar";

/**
 * Gets the route without its nom. The common object type drops each page's own parameter type, so
 * the cast in sahifaChiz relies on nom and parameters belonging together.
 */
type Chizuvchi = (parametrlar: object, birlik: TanlanganBirlik) => ReactNode;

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

/**
 * bugun has no entry because ekranChiz draws that root itself before it gets here.
 */
const ILDIZLAR: TabIldizlari = {
  savdo: ({ tanlanganId }) => <SavdoEkran tanlanganId={tanlanganId} />,
  xarid: (birlik) => <XaridTab {...birlik} />,
  pul: () => <PulMarkaz />,
  yana: () => <Yana />,
};

export function sahifaChiz(
  { nom, ...parametrlar }: EkranMarshruti,
  tab: TabKaliti,
  birlik: TanlanganBirlik,
): ReactNode {
  if (nom === "ildiz") return ILDIZLAR[tab]?.(birlik) ?? null;
  // The tab plays no part once the route isn't a root. A name without an entry, which Qobiqdan
  // permits, draws nothing.
  return (EKRANLAR as Partial<Record<string, Chizuvchi>>)[nom]?.(parametrlar, birlik) ?? null;
}
