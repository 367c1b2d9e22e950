import { createContext, useContext } from "react";
import type { Insets } from "react-native";
import { tabiiyKoeffitsiyent } from "@/ui/page/sigdirish";
import { ENG_KICHIK_BOSISH, kundalikPanel } from "@/ui/theme/tokenlar";

/** The scale of the panel around; 1 outside a panel. */
export const PanelKonteksti = createContext(1);

/** To half a unit, so that laying out again gives the same numbers. */
const yarimgacha = (x: number): number => Math.round(x * 2) / 2;

/** Scales a design size by the panel around. */
export function useOlch(): (x: number) => number {
  const k = useContext(PanelKonteksti);
  return (x) => yarimgacha(x * k);
}

/** How far a thumb may miss a control that is drawn smaller than it should be. */
export function bosishKengaytmasi(balandlik: number): Insets | undefined {
  const t = Math.ceil((ENG_KICHIK_BOSISH - balandlik) / 2);
  return t > 0 ? { top: t, bottom: t } : undefined;
}

/** The scale at which the blocks fill a room, before its bounds are applied. */
export const koeffitsiyent = (h: number, w: number, bloklar: readonly { h: number }[]): number =>
  tabiiyKoeffitsiyent(
    h,
    w,
    bloklar.map((b) => b.h),
    kundalikPanel,
  );
