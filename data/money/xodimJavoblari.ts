import type { SanaKalit } from "@/domain/core/turlar";
import type { EgaHisobi } from "@/domain/trade/ega";
import type { PulYonalishi } from "@/domain/trade/pulHujjat";
import type { XodimPulHisobi } from "@/domain/trade/xodimPul";

type JamiMaydonlari = "hisoblanganTiyin" | "tolanganJamiTiyin" | "qoldiqTiyin" | "ochiqAvansTiyin";

/** GET "/pul/xodimlar?davr=": a month's wages. */
export interface XodimlarPuliJavobi {
  davrMatn: string;
  /** Null where this user may not see totals. */
  jami: { [M in JamiMaydonlari]: number | null };
  qatorlar: { xodimUserId: string; ism: string; qoldiqTiyin: number; ochiqAvansTiyin: number }[];
}

/** GET "/pul/xodim/:userId?davr=": one employee's month; a payment answers with it as `korinish`. */
export interface XodimKartaJavobi {
  xodim: { ism: string };
  xulosa: Pick<
    XodimPulHisobi,
    | "hisoblanganTiyin"
    | "qollanganAvansTiyin"
    | "tolanganNaqdTiyin"
    | "qoldiqTiyin"
    | "berilganAvansTiyin"
    | "ochiqAvansTiyin"
  >;
  hujjatlar: {
    tur: "OYLIK" | "AVANS";
    /** Unique only together with `tur`. */
    id: string;
    raqam: string;
    sana: SanaKalit;
    summaTiyin: number;
    /** Of a wage what is unpaid, of an advance what isn't covered yet. */
    qoldiqTiyin: number;
  }[];
  amallar: {
    id: string;
    turi: PulYonalishi;
    /** "XODIM_AVANS" marks an advance. */
    hujjatTuri: string;
    nom: string;
    sana: SanaKalit;
    raqam?: string | null;
    summaTiyin: number;
  }[];
}

/** GET "/pul/ega?davr=": the owner's money of a month. */
export interface EgaMablagiJavobi extends EgaHisobi {
  operatsiyalar: {
    id: string;
    turi: PulYonalishi;
    egaGuruh: "QARZ" | "KAPITAL" | (string & {});
    nom: string;
    sana: SanaKalit;
    summaTiyin: number;
    ochish?: { tur: string; id: string } | null;
  }[];
}
