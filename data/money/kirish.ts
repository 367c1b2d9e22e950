import type { PulPaneliJavobi } from "./javoblar";

export const XONA_HISOBOT_TAQIQ = "Pul hisobotlari xona cheklovi bor xodimga ochilmaydi";
export const SUMMALAR_HISOBOT_TAQIQ = "Pul hisobotlari summalar yopiq xodimga ochilmaydi";

type Panel = Pick<PulPaneliJavobi, "naqdTiyin" | "summalarYopiq"> | null | undefined;

/** The server keeps the cash balance from a user who is held to some houses. */
export const xonaCheklanganmi = (panel: Panel): boolean => !!panel && panel.naqdTiyin == null;

export const summalarYopiqmi = (panel: Panel): boolean => panel?.summalarYopiq === true;

export const hisobotTaqiqMatni = (panel: Panel): string =>
  summalarYopiqmi(panel) ? SUMMALAR_HISOBOT_TAQIQ : XONA_HISOBOT_TAQIQ;

/** Counts the cash and sees no balance. */
export function sanoqchiKirishi(
  ruxsat: (kalit: "pul.korish:panel" | "pul.sverka:sanash") => boolean,
  joylar: readonly unknown[] | null | undefined,
): boolean {
  return !ruxsat("pul.korish:panel") && ruxsat("pul.sverka:sanash") && !joylar?.length;
}
