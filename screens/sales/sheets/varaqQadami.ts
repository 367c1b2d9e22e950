import { createContext, use } from "react";
import type { SavdoMalumotnomasi } from "@/data/sales/javoblar";
import type { SavdoVaragi } from "@/data/sales/sheets/varaq";
import type { DokonHolati, VaraqDokoni } from "@/data/sales/sheets/varaqDokoni";
import type { VaraqHisobi } from "@/data/sales/sheets/varaqHisobi";
import type { Toldiruvchi } from "@/data/sales/sheets/varaqQatorlari";
import type { XojalikBirligi } from "@/data/today/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";
import type { SavdoQatori } from "@/domain/trade/savdoManbasi";
import type { SavdoTuri } from "@/domain/trade/savdoQatori";

export interface VaraqFormaProps {
  dokon: VaraqDokoni;
  holat: DokonHolati;
  varaq: SavdoVaragi;
  d: SavdoMalumotnomasi;
  birliklar: readonly XojalikBirligi[];
  /** Loads the reference data anew, after the kinds of goods changed. */
  malumotnomaYangila: () => Promise<SavdoMalumotnomasi>;
  /** The kind that the page was opened for. */
  tur: SavdoTuri | undefined;
  boshQatorlar: () => SavdoQatori[];
  joriyId: string | null;
}

/** What both steps of the form work on. */
export interface VaraqQadami extends VaraqFormaProps {
  birlik: XojalikBirligi | null;
  partiyaId: string | null;
  /** Its code, where the sheet was typed for another batch than the selected one. */
  boshqaPartiya: string | undefined;
  toldiruvchi: Toldiruvchi;
  hisob: VaraqHisobi;
  sana: SanaKalit;
  bugun: SanaKalit;
  /** The sale is on its way. */
  band: boolean;
}

export const QadamKonteksti = createContext<VaraqQadami | null>(null);

/** The frame of the page stays as it is while something is typed: what follows the typing asks here. */
export function useVaraqQadami(): VaraqQadami {
  const qadam = use(QadamKonteksti);
  if (!qadam) throw new Error("SavdoVaraqForma yo'q");
  return qadam;
}
