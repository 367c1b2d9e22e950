import type { QabulTolovTanasi } from "@/data/purchases/tanalar";
import { summaYokiXato, xavfsizSon } from "@/domain/core/butun";
import { somniOqi } from "@/domain/core/pul";
import type { SanaKalit, XaridPullari } from "@/domain/core/turlar";
import { xaridQarzi } from "@/domain/trade/xarid";
import { formaHisobi } from "@/ui/money/formaHisobi";

/** When a debt is offered to fall due, from the day that it arises. */
export const MUDDAT_KUNLARI = 8;

/** As typed beside the received quantities. */
export interface TolovMatnlari {
  transport: string;
  tashuvchi: string;
  tolov: string;
  kassaId: string | null;
  /** When the debt falls due. */
  muddat: SanaKalit | null;
}
export const BOSH_TOLOV: TolovMatnlari = {
  transport: "",
  tashuvchi: "",
  tolov: "",
  kassaId: null,
  muddat: null,
};

export interface QabulTolovi {
  /** Null while it isn't known. */
  tolanganTiyin: number | null;
  tolovXatosi: string | null;
  transportTiyin: number | null;
  transportXatosi: string | null;
  kassaId: string | null;
  /** What will be owed, and what the supplier would hold beyond it; null until both sums are known. */
  qarz: { qarzTiyin: number; ortiqchaTiyin: number } | null;
  tayyor: boolean;
}

/** What is paid along with a receipt, and the debt that it leaves. */
export function qabulTolovi(
  matnlar: TolovMatnlari,
  m: {
    /** The value of what came in now; null while a quantity is missing or wrong. */
    qiymatTiyin: number | null;
    /** The purchase's money before it. */
    oldingi?: XaridPullari;
    kassalar: readonly { id: string }[];
    tolovRuxsati: boolean;
  },
): QabulTolovi {
  const tolov = m.tolovRuxsati ? somniOqi(matnlar.tolov) : { summaTiyin: 0, xato: null };
  const transport = matnlar.transport.trim() ? somniOqi(matnlar.transport) : { summaTiyin: 0, xato: null };
  const kassaId = formaHisobi(m.kassalar, matnlar.kassaId)?.id ?? null;
  const { qabulTiyin = 0, tolanganTiyin = 0, qaytarilganTiyin = 0, qaytganPulTiyin = 0 } = m.oldingi ?? {};
  const qarz =
    m.qiymatTiyin == null || tolov.summaTiyin == null
      ? null
      : xaridQarzi({
          qaytarilganTiyin,
          qaytganPulTiyin,
          qabulTiyin: qabulTiyin + m.qiymatTiyin,
          tolanganTiyin: tolanganTiyin + tolov.summaTiyin,
        });
  // What the supplier holds already, as after a return, must not keep his goods out
  const ortiqchasiz = tolov.summaTiyin === 0 || qarz?.ortiqchaTiyin === 0;
  const transportTayyor =
    transport.summaTiyin === 0 || (transport.summaTiyin != null && matnlar.tashuvchi.trim() !== "");
  return {
    tolanganTiyin: tolov.summaTiyin,
    tolovXatosi: tolov.xato,
    transportTiyin: transport.summaTiyin,
    transportXatosi: transport.xato,
    kassaId,
    qarz,
    tayyor: qarz != null && ortiqchasiz && (tolov.summaTiyin === 0 || kassaId != null) && transportTayyor,
  };
}

/** The fields that a receipt sends of it. */
export function qabulTolovTanasi(t: QabulTolovi, { tashuvchi, muddat }: TolovMatnlari): QabulTolovTanasi {
  return {
    tolanganTiyin: t.tolanganTiyin ?? 0,
    kassaId: t.tolanganTiyin ? t.kassaId : null,
    muddat,
    transportTiyin: t.transportTiyin || null,
    // Its field is in sight only beside a sum
    tashuvchi: (t.transportTiyin && tashuvchi.trim()) || null,
  };
}

/** The sum of lines; null while one is unknown, with an error when it can't be counted exactly. */
export const qatorlarJami = (summalar: readonly (number | null)[]) =>
  summaYokiXato(() => jamiTiyin(summalar));

function jamiTiyin(summalar: readonly (number | null)[]): number | null {
  let jami = 0n;
  for (const tiyin of summalar) {
    if (tiyin == null) return null;
    jami += BigInt(tiyin);
  }
  return xavfsizSon(jami);
}
