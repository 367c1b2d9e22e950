export const NAVBAT_KOD_BOSHQA_EGA = "BOSHQA_EGA";
export const NAVBAT_BOSHQA_EGA_MATN =
  "Bu yozuv boshqa foydalanuvchiniki — joriy login bilan oʻzgartirilmaydi";

export class NavbatBoshqaEgaXato extends Error {
  override readonly name = "NavbatBoshqaEgaXato";
  readonly kod = NAVBAT_KOD_BOSHQA_EGA;

  constructor() {
    super(NAVBAT_BOSHQA_EGA_MATN);
  }
}

export const BOSHQA_EGA_RADI = {
  ok: false,
  xato: NAVBAT_BOSHQA_EGA_MATN,
  kod: NAVBAT_KOD_BOSHQA_EGA,
} as const;

export const xabari = (xato: unknown): string => (xato instanceof Error && xato.message) || String(xato);

/** What a screen shows when a deletion failed. */
export function navbatOchirXatosi(xato: unknown): { ok: false; xato: string; kod: string | null } {
  if ((xato as { kod?: unknown } | null)?.kod === NAVBAT_KOD_BOSHQA_EGA) return BOSHQA_EGA_RADI;
  return { ok: false, xato: `Yozuv oʻchirilmadi — ${xabari(xato)}`, kod: null };
}
