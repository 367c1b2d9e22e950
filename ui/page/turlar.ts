import type { ReactNode } from "react";
import type { SanaKalit, TanlanganDavr } from "@/domain/core/turlar";

// Properties of the page frame and the calendars.

export interface SahifaProps {
  sarlavha?: string;
  /** Opened on top of a tab's root: the header carries the way back. */
  ichki?: boolean;
  header?: "markaz" | "xojalik" | "logo";
  kattaSarlavha?: boolean;
  /** With `ichki`: no brand header, the back capsule stands in the title row. */
  brendsiz?: boolean;
  orqaMatn?: string;
  orqaTur?: "orqa" | "bekor" | "yopish";
  /** In place of closing the page. */
  onOrtga?: () => void;
  /** Before and after the title. */
  boshi?: ReactNode;
  oxiri?: ReactNode;
  ostki?: string;
  /** For a state of the page; a route that never offers a period stands in `DAVRSIZ_EKRANLAR`. */
  kunChipiYoq?: boolean;
  ongHavola?: { matn: string; onPress: () => void };
  navOngi?: ReactNode;
  ongMatn?: string;
  /** A small copy of the title shows in the bar once the page is scrolled. */
  yigilganSarlavha?: boolean;
  children?: ReactNode;
  cta?: ReactNode;
  ctaYopishgan?: boolean;
  /** False gives a body of fixed height, for lists that scroll by themselves. */
  scroll?: boolean;
  /** Scrolls at full size instead of shrinking to fit. */
  oddiyScroll?: boolean;
  zich?: boolean;
  ixcham?: boolean;
  kundalikMaket?: boolean;
  yangilash?: { band: boolean; onYangila: () => void };
  /** Pull-to-refresh of a fixed body. */
  tortish?: () => Promise<unknown>;
}

export interface SanaTanlagichProps {
  korinadi: boolean;
  qiymat: SanaKalit | null;
  engErta?: SanaKalit;
  engKech?: SanaKalit;
  onTanla: (sana: SanaKalit) => void;
  onYop: () => void;
  /** Carries the today dot. */
  bugun?: SanaKalit;
  onBugun?: () => void;
  sarlavha?: string;
}

export interface OraliqKalendarProps {
  korinadi: boolean;
  davr: TanlanganDavr;
  /** First day that can be picked. */
  boshi: SanaKalit;
  /** Last day that can be picked. */
  bugun: SanaKalit;
  butunMatn?: string;
  kod?: string | null;
  yoshMatn?: (dan: SanaKalit, gacha: SanaKalit) => string | null;
  onTanla: (davr: TanlanganDavr) => void;
  onYop: () => void;
}
