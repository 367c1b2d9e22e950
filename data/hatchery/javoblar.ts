import type { InkubatsiyaQadami } from "@/domain/core/inkubatsiya";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";

// The answers of the hatchery. One setting of eggs by itself is `InkubatsiyaKorinishi` of data/layers.

/** One setting in a list. */
export interface InkubatsiyaQatori {
  id: string;
  kod: string;
  lotoklar: string | null;
  qoyilgan: number;
  kun: number;
  /** Planned length and days left; older servers send neither. */
  jarayonKun?: number;
  qolganKun?: number;
  mijozniki: boolean;
  holatMatni: string;
  muddatiOtgan?: boolean;
  muddatOtganKun?: number | null;
  keyingiQadam?: { tur: InkubatsiyaQadami; matn: string } | null;
}

/** GET "/inkubatorlar?filtr=FAOL". */
export interface InkubatorlarJavobi {
  partiyalar: InkubatsiyaQatori[];
  apparatlar: {
    id: string;
    nom: string;
    joylashuv: string;
    /** Eggs in it, and how many it holds. */
    band: number;
    sigim: number;
    holat: string;
  }[];
  jami?: InkubatorlarJami;
  /** Today's, of which only the number is shown. */
  vazifalar: unknown[];
}

export interface InkubatorlarJami {
  tuxumIchida: number;
  apparatlardaTuxum?: number;
  /** In percent; null while no capacity is known. */
  bandFoiz: number | null;
  muddatiOtganSoni: number;
}

/** GET "/inkubatorlar/apparat/:id". */
export interface ApparatKorinishi {
  nom: string;
  holat: string;
  vazifa: string;
  joylashuv: string | null;
  band: number;
  sigim: number;
  bandFoiz: number | null;
  /** The last reading, entered by hand. */
  muhit: {
    batchId: string;
    haroratC: number | null;
    namlikFoiz: number | null;
    /** ISO-8601. */
    vaqt?: string | null;
  } | null;
  qoyishlar: InkubatsiyaQatori[];
  oxirgiXizmat: { sana: SanaKalit; matn: string } | null;
  oxirgiNatija: { kod: string; sana: SanaKalit; jamiChiqish: number | null } | null;
  lotoklar?: string | null;
}

/** GET "/inkubator-apparat/malumotnoma". */
export interface ApparatMalumotnomasi {
  vazifalar: KalitNom[];
  holatlar: KalitNom[];
}

/** POST "/inkubator-apparat". */
export interface ApparatTanasi {
  nom: string;
  vazifa: string | null;
  sigim: number;
  joylashuv: string;
  lotoklar: string | null;
  masulUserId: string | null;
  holat: string;
}

/** GET "/inkubatsiya/malumotnoma": what can be set, and where. */
export interface InkubatsiyaMalumotnomasi {
  naslliLotlar: {
    id: string;
    kod: string;
    poda: string | null;
    /** Neither set nor reserved. */
    qoldiq: number;
    rezervlar: { id: string; lotokGuruhi: string; miqdor: number; apparat: string }[];
  }[];
  mijozQabullari: { id: string; lot: string; mijoz: string; qoldiq: number }[];
  apparatlar: {
    id: string;
    nom: string;
    vazifa: string;
    sigim: number;
    band: number;
    holat: string;
  }[];
}

/** POST "/inkubatsiya": eggs go into a machine. */
export interface QoyishTanasi {
  sana: SanaKalit;
  soat: string;
  apparatId: string | null;
  egasi: string;
  jami: number;
  lotoklar: string;
  kochirishRejaSana: SanaKalit;
  chiqishRejaSana: SanaKalit;
  manbalar: QoyishManbasiTanasi[];
}

/** Eggs of one lot, of one reserve, or of one customer. */
export interface QoyishManbasiTanasi {
  miqdor: number;
  eggLotId?: string;
  rezervId?: string;
  mijozQabulId?: string;
}

/** What is written about a setting: POST "/inkubator/:id/" and the name here. */
export interface InkubatsiyaTanalari {
  tekshiruv: {
    sana: SanaKalit;
    soat: string;
    lotok: string;
    usul: string;
    qamrov: string;
    tekshirilgan: number | null;
    tiniq: number | null;
    toxtagan: number | null;
    izoh: string | null;
  };
  muhit: {
    sana: SanaKalit;
    soat: string;
    /** Decimal texts. */
    haroratC: string | null;
    namlik: string | null;
    aylantirish: string | null;
    favqulodda: string;
    izoh: string | null;
  };
  kochirish: {
    sana: SanaKalit;
    soat: string;
    qabulApparatId: string | null;
    kochirilgan: number | null;
    lotoklar: string;
  };
  chiqish: {
    sana: SanaKalit;
    /** Null where nobody established it. */
    uruglangan: number | null;
    chiqqanJami: number | null;
    soglom: number | null;
    saralangan: number | null;
  };
  taqsimlash: {
    turi: "BROYLER_PARTIYASIGA" | "MIJOZGA" | "NOBUD";
    bosh: number;
    targetBatchId?: string | null;
    masulUserId?: string | null;
  };
}

/** GET "/inkubator/:id/zanjir": from the hens to where the chicks went. */
export interface KelibChiqishZanjiri {
  /** Empty for eggs from elsewhere. */
  onaPodalar: { id: string; kod: string }[];
  tuxumPartiyalari: { id: string; kod: string; onaPoda: string | null; miqdor: number }[];
  inkubator: { id: string; kod: string; qoyilgan: number };
  /** Null before the hatch. */
  soglom: number | null;
  partiyalarga: { kod: string | null; bosh: number; batchId: string | null }[];
  sotishga: number;
  mijozga: number;
  qolgan: number | null;
}

/** POST "/mijoz-tuxum". */
export interface MijozTuxumiTanasi {
  mijozId: string | null;
  sana: SanaKalit;
  soni: number;
  nasl: string | null;
  lot: string;
  xizmatHaqiTiyin: number | null;
  izoh: string | null;
}

/** GET "/mijoz-tuxum/:id": a customer's eggs, hatched as a service. */
export interface XizmatHujjati {
  mijoz: { id: string; ism: string } | null;
  lot: string;
  /** Null for whoever may see no money. */
  xizmatTiyin: number | null;
  olinganTiyin: number | null;
  qolganTiyin: number | null;
  /** Null before the hatch. */
  topshiriladiganJoja: number | null;
  topshirilganJoja: number;
  hujjatlar: { id: string; turi: string; raqam: string }[];
}
