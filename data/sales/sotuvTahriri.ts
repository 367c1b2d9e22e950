import type { SanaKalit } from "@/domain/core/turlar";
import {
  muddatYoq,
  type OrtiqchaKorinishi,
  type OrtiqchaUsuli,
  ortiqchaKorinishi,
  ortiqchaTanasi,
  sotuvTolovTosigi,
  type TolovTosigi,
} from "@/domain/trade/ortiqchaPul";
import { savdoQatorlarJamisi, sotuvTolovi } from "@/domain/trade/savdo";
import type { SavdoManbasi, SavdoQatori } from "@/domain/trade/savdoManbasi";
import { type TahrirTanasi, tahrirTanasi } from "@/domain/trade/savdoTanasi";
import type { RuxsatTekshiruvi } from "../cache/qatorliRuxsat";
import type { SavdoHujjati } from "./javoblar";
import type { TahrirBelgisi } from "./sheets/varaq";
import { hujjatJurnali, tahrirQatorlari } from "./tahrirVaragi";

/** What a change of a sent sale's total does to its debt and its money. */

export function tahrirBelgisi(x: SavdoHujjati, sabab: string): TahrirBelgisi {
  const keyinTiyin = x.jamiTiyin - x.qarzTiyin - x.tolanganTiyin;
  return {
    saleId: x.id,
    raqam: x.raqam,
    versiya: x.versiya ?? 1,
    sabab: sabab.trim(),
    tolanganTiyin: x.tolanganTiyin,
    ...(keyinTiyin > 0 && { keyinTiyin }),
    kassaId: x.tolovKassaId ?? null,
    muddat: muddatYoq(x.muddat) ? null : x.muddat,
    izoh: x.izoh ?? null,
  };
}

/** An edit undoes the sale and writes it anew: it needs both rights. */
export const tahrirRuxsati = (ruxsat: RuxsatTekshiruvi): boolean =>
  ruxsat("savdo.yozish:sotuv") && ruxsat("savdo.bekor:sotuv");

/** The document's total with one line at another sum; null when it can't be worked out. */
export function hujjatJamisiSumma(
  x: SavdoHujjati,
  qatorId: string,
  yangiSummaTiyin: number | null,
): number | null {
  const qatorlar: { summaTiyin: number; foiz: number | null }[] = [];
  for (const q of x.qatorlar) {
    if (q.turi == null) continue;
    const summaTiyin = q.id === qatorId ? yangiSummaTiyin : q.summaTiyin;
    if (summaTiyin == null) return null;
    qatorlar.push({ summaTiyin, foiz: q.chegirmaFoiz });
  }
  return savdoQatorlarJamisi(qatorlar, x.chegirmaTiyin > 0 ? x.chegirmaTiyin : null).jamiTiyin;
}

export interface TahrirKirishi {
  x: SavdoHujjati;
  /** Of the reference data for this very sale. */
  manbalar: readonly SavdoManbasi[];
  qatorId: string;
  sabab: string;
  /** What the user chose, each null until then. */
  muddat: SanaKalit | null;
  ortiqchaUsul: OrtiqchaUsuli | null;
  qaytarishKassaId: string | null;
}

export interface TahrirNatijasi {
  eskiJamiTiyin: number;
  eskiQarzTiyin: number;
  yangiJamiTiyin: number | null;
  yangiQarzTiyin: number | null;
  avansgaTiyin: number;
  ozgardi: boolean;
  tosiq: TolovTosigi | null;
  muddatKerak: boolean;
  ortiqcha: OrtiqchaKorinishi | null;
  /** What to send; null while saving isn't possible. */
  tana: TahrirTanasi | null;
  xato: string | null;
}

/**
 * Settles a new total. The debt shown counts all that was paid on the sale; the due date and the obstacles count
 * only the money received with it, which is what the server is sent.
 */
export function tahrirYakuni(
  k: TahrirKirishi,
  qatorId: string,
  yangiJamiTiyin: number,
  ozgardi: boolean,
  ozgarish: Partial<SavdoQatori>,
): TahrirNatijasi {
  const { x } = k;
  const mijozId = x.mijoz?.id ?? null;
  const yopilgan = x.jamiTiyin - x.qarzTiyin;
  const natija: TahrirNatijasi = {
    eskiJamiTiyin: x.jamiTiyin,
    eskiQarzTiyin: x.qarzTiyin,
    yangiJamiTiyin,
    yangiQarzTiyin: Math.max(0, yangiJamiTiyin - yopilgan),
    avansgaTiyin: Math.max(0, yopilgan - yangiJamiTiyin),
    ozgardi,
    tosiq: null,
    muddatKerak: false,
    ortiqcha: null,
    tana: null,
    xato: null,
  };
  if (!ozgardi) return natija;

  const tolov = sotuvTolovi(yangiJamiTiyin, 0, x.tolanganTiyin, true);
  if (tolov.xato != null) return { ...natija, xato: tolov.xato };
  const ortiqcha = ortiqchaKorinishi({
    summaTiyin: x.tolanganTiyin - yangiJamiTiyin,
    mijozli: mijozId != null,
    usul: k.ortiqchaUsul,
    qaytarishKassaId: k.qaytarishKassaId,
    tolovKassaId: x.tolovKassaId,
  });
  const muddatsiz = muddatYoq(x.muddat);
  const muddat = (muddatsiz ? k.muddat : x.muddat) || null;
  const hisob = { ...natija, muddatKerak: tolov.qarzTiyin > 0 && muddatsiz, ortiqcha };
  // What was received beyond the total goes back in cash when there is no customer: no obstacle
  const tosiq = sotuvTolovTosigi({ qarzTiyin: tolov.qarzTiyin, mijozId, muddat, avansTiyin: 0 });
  if (tosiq) return { ...hisob, tosiq };
  if (ortiqcha?.usul === "QAYTARISH" && ortiqcha.kassaId == null) {
    return { ...hisob, xato: "Qaytarish hisobini tanlang" };
  }

  const tana = tahrirTanasi({
    qatorlar: tahrirQatorlari(x, k.manbalar).map((q) => (q.kalit === qatorId ? { ...q, ...ozgarish } : q)),
    manbalar: k.manbalar,
    mijozId,
    broilerBatchId: x.broilerBatchId ?? null,
    sana: x.sana,
    chegirmaTiyin: x.chegirmaTiyin > 0 ? x.chegirmaTiyin : null,
    tolanganTiyin: x.tolanganTiyin,
    kassaId: x.tolovKassaId ?? null,
    muddat,
    izoh: x.izoh ?? null,
    kutilganJamiTiyin: yangiJamiTiyin,
    jurnal: hujjatJurnali(x),
    sabab: k.sabab,
    ortiqcha: ortiqcha && ortiqchaTanasi(ortiqcha),
  });
  return tana.ok ? { ...hisob, tana: tana.tana } : { ...hisob, xato: tana.xato };
}
