import type { MablagYetishmovchiligi } from "@/domain/trade/mablag";
import { MABLAG_YETARLI_EMAS_UMUMIY, mablagYetishmaydiMatni } from "@/domain/trade/tolov";
import { ApiXato } from "../net/xato";

/** The server's code for an account that can't give the amount. */
export const MABLAG_YETARLI_EMAS = "MABLAG_YETARLI_EMAS";

const tiyinmi = (x: unknown): x is number | null => x == null || Number.isSafeInteger(x);

/** The shortage that the server refused a write for; null for any other failure. */
export function mablagXatosidan(xato: unknown): MablagYetishmovchiligi | null {
  if (!(xato instanceof ApiXato) || xato.status !== 422 || xato.kod !== MABLAG_YETARLI_EMAS) return null;
  const { hisobId, mavjudTiyin, yetishmaydiTiyin } = xato.tafsilot ?? {};
  if (!tiyinmi(mavjudTiyin) || !tiyinmi(yetishmaydiTiyin)) return null;
  if (yetishmaydiTiyin != null && yetishmaydiTiyin <= 0) return null;
  return {
    hisobId: typeof hisobId === "string" ? hisobId : null,
    mavjudTiyin,
    yetishmaydiTiyin,
    matn:
      yetishmaydiTiyin == null
        ? xato.message.trim() || MABLAG_YETARLI_EMAS_UMUMIY
        : mablagYetishmaydiMatni(yetishmaydiTiyin),
  };
}
