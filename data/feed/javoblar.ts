import type { SilosHisobi } from "@/domain/core/silos";
import type { SanaKalit } from "@/domain/core/turlar";
import type { YemJoyi } from "@/domain/core/yemQaytarish";
import type { SilosYemTuri, UmumiyOmborXulosasi } from "@/domain/core/yemZaxira";

/** GET "/ombor/yem-silos": the feed of one active broiler batch. Lists that are missing count as empty. */
export interface YemSilosJavobi {
  /** Null when the farm has no active batch. */
  partiya: SilosPartiyasi | null;
  partiyalar?: SilosChipi[];
  bugun?: SanaKalit | null;
  /** The feed that the batch eats now. */
  joriy?: {
    productId: string;
    templateKey: string | null;
    hisob: SilosHisobi | null;
    /** The age at which the current phase ends. */
    fazaGacha: number | null;
  } | null;
  /** The next phase's feed. */
  keyingi?: { templateKey: string | null } | null;
  turlar?: SilosYemTuri[];
  /** Eaten since the batch began. */
  yedi?: SilosYemTuri["yedi"];
  istemol?: {
    pasayish: { pasaydi: boolean; foiz: number } | null;
    /** The forecast if the birds go on eating as little as now. */
    hozirgi: SilosHisobi | null;
  } | null;
  kirimHujjatlari?: SilosKirimi[];
  umumiyOmbor?: UmumiyOmborXulosasi | null;
  joy?: {
    turi: YemJoyi;
    omborId: string | null;
    /** The farm's main store, which a house's feed goes back to. */
    asosiyOmborId: string | null;
  } | null;
}

/** An active batch to choose from. */
export interface SilosChipi {
  id: string;
  kod: string;
}

export interface SilosPartiyasi extends SilosChipi {
  roomId: string;
  xona: string | null;
  yoshKun: number | null;
  tirikBosh: number | null;
}

/** One line of a feed receipt. */
export interface SilosKirimi {
  lineId: string;
  purchaseId: string;
  raqam: string;
  sana: SanaKalit;
  nom: string;
  taminotchi: string | null;
  /** "KUTILMOQDA", "QISMAN", or received. */
  qabulHolati: string;
  buyurtmaKg: number | null;
  qabulKg: number;
  qaytarilganKg: number;
}

/** POST "/ombor/yem-faza": null takes the phase away. */
export interface YemFazasiTanasi {
  productId: string;
  fazaKalit: string | null;
}
