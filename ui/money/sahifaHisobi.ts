/** Height of the compact header. */
export const PUL_KOMPAKT_SARLAVHA_H = 44;
/** Between the bottom actions and the keyboard. */
export const PUL_CTA_KLAVIATURA_ORALIQ = 14;

export interface PulKompaktOrqa {
  matn: string;
  onPress: () => void;
}

function xususiyatlar(sarlavha: unknown): Record<string, unknown> | null {
  const props = (sarlavha as { props?: unknown } | null | undefined)?.props;
  return props && typeof props === "object" ? (props as Record<string, unknown>) : null;
}

/** The title that the title element was given, on one line; null when there is none to repeat. */
export function pulKompaktNomi(sarlavha: unknown): string | null {
  const nom = xususiyatlar(sarlavha)?.sarlavha;
  return typeof nom === "string" && nom.trim() ? nom.replace(/\s*\n\s*/g, " ") : null;
}

/** The way back of the title element: its `orqa`, or the `onOrtga` of a settings page that is no form. */
export function pulKompaktOrqa(sarlavha: unknown): PulKompaktOrqa | null {
  const x = xususiyatlar(sarlavha);
  const sozlama = x?.forma !== true && { matn: x?.orqaMatn ?? "", onPress: x?.onOrtga };
  const orqa = (x?.orqa ?? sozlama) as Partial<PulKompaktOrqa> | false;
  if (!orqa || typeof orqa.matn !== "string" || typeof orqa.onPress !== "function") return null;
  return { matn: orqa.matn, onPress: orqa.onPress };
}

/** Where in the content the title's name begins; its end while no name line has told. */
export function pulKompaktOstona(tepa: number, past: number, nomJoyi: number | null): number {
  return nomJoyi == null ? past : tepa + nomJoyi;
}

export function pulKompaktKorinadimi(siljish: number, ostona: number): boolean {
  return ostona > 0 && siljish >= Math.max(1, ostona - PUL_KOMPAKT_SARLAVHA_H);
}

/** A window without a top inset begins under the status bar, but the keyboard's edge is told from the screen's. */
export function pulOynaSiljishi(
  yoqilgan: boolean,
  tepaJoy: number,
  holatPaneli: number | null | undefined,
): number {
  return yoqilgan && !(tepaJoy > 0) && typeof holatPaneli === "number" ? holatPaneli : 0;
}

/** The padding under the bottom actions that leaves the gap between them and the keyboard. */
export function pulCtaKlaviaturaBoshliq(
  amalPasti: number,
  boshliq: number,
  klaviaturaTepasi: number | null,
  oraliq = PUL_CTA_KLAVIATURA_ORALIQ,
): number {
  if (klaviaturaTepasi == null) return 0;
  return Math.max(0, Math.ceil(amalPasti + boshliq + oraliq - klaviaturaTepasi));
}
