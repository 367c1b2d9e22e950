import type { IkonkaId } from "@/ui/icons/ikonkalar";
import type { TabKaliti } from "@/ui/theme/tokenlar";

/** A tab's own icon, and the white one that the egg carries. */
export const TAB_IKONKA = {
  bugun: { oddiy: "nav.home", tuxum: "nav.home.egg" },
  xarid: { oddiy: "nav.purchase", tuxum: "nav.purchase.egg" },
  savdo: { oddiy: "nav.sales", tuxum: "nav.sales.egg" },
  pul: { oddiy: "nav.money", tuxum: "nav.money.egg" },
  yana: { oddiy: "nav.more", tuxum: "nav.more.egg" },
} satisfies Record<TabKaliti, Record<"oddiy" | "tuxum", IkonkaId>>;

export const TAB_IKONKA_O = 26;
export const TUXUM_IKONKA_O = 28;
