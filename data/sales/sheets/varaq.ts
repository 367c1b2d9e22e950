import type { SanaKalit } from "@/domain/core/turlar";
import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import type { SavdoQatori } from "@/domain/trade/savdoManbasi";

/** One open sale as it stands on the device. */

/** The version of a sheet's content. */
export const SAVDO_QORALAMA_V = 1;
/** What `mijoz` holds when the customer is a new one, named in `yangiIsm`, and when there is none. */
export const SAVDO_YANGI_MIJOZ = "__yangi__";
export const SAVDO_NAQD_MIJOZ = "__naqd__";

/** What was typed. */
export interface SavdoQoralama {
  v: typeof SAVDO_QORALAMA_V;
  xojalikId: string;
  qatorlar: SavdoQatori[];
  /** Of the calculator; it only grows. */
  jurnal: KalkHodisasi[];
  /** On the whole sale, in soʻm as typed. */
  chegirma: string;
  mijoz: string | null;
  yangiIsm: string;
  /** Empty for today. */
  sana: SanaKalit | "";
  /** The broiler batch that the sale is booked to; absent when none was chosen. */
  partiya?: string;
}

/** A sheet's own id, and the key under which its sale is sent: both are kept to its end. */
export interface VaraqKimligi {
  id: string;
  idem: string;
  /** ISO 8601, UTC. */
  yaratildi: string;
}

/** Marks a sheet that reopens a sale already sent, with what the sale held then. */
export interface TahrirBelgisi {
  saleId: string;
  raqam: string;
  versiya: number;
  sabab: string;
  /** Received with the sale. */
  tolanganTiyin: number;
  /** Settled since, which the server knows without being told; absent for nothing. */
  keyinTiyin?: number;
  kassaId: string | null;
  muddat: SanaKalit | null;
  izoh: string | null;
  /** The edit was sent and not answered: it may stand. */
  javobsiz?: boolean;
}

export const pulOzgarganmi = (a: TahrirBelgisi, b: TahrirBelgisi): boolean =>
  a.tolanganTiyin !== b.tolanganTiyin || a.keyinTiyin !== b.keyinTiyin;

export interface SavdoVaragi extends SavdoQoralama, VaraqKimligi {
  tahrir?: TahrirBelgisi;
}

/** What stands under the title of a sheet that changes a sent sale. */
export const tahrirNomi = ({ tahrir }: Pick<SavdoVaragi, "tahrir">): string | undefined =>
  tahrir && `${tahrir.raqam} tahriri`;

export function savdoVaraqYangi(
  xojalikId: string,
  sana: SanaKalit | "",
  kimlik: VaraqKimligi,
  qatorlar: SavdoQatori[] = [],
): SavdoVaragi {
  return {
    v: SAVDO_QORALAMA_V,
    xojalikId,
    qatorlar,
    jurnal: [],
    chegirma: "",
    mijoz: SAVDO_NAQD_MIJOZ,
    yangiIsm: "",
    sana,
    id: kimlik.id,
    idem: kimlik.idem,
    yaratildi: kimlik.yaratildi,
  };
}
