/** GET "/podalar": the farm's units and houses. The batch lists ask for it by direction and search too. */
export interface PodalarJavobi {
  /** Units of each direction. */
  turSonlari?: Partial<Record<PodalarQatori["turi"], number>>;
  jami?: PodalarJamisi;
  birliklar: PodalarQatori[];
  /** The same units by house. */
  xonaGuruhlari?: XonaGuruhi[];
  boshXonalar: BoshXona[];
  inkubatorlar: { id: string; kod: string; holatMatni: string }[];
}

export interface PodalarQatori {
  id: string;
  turi: "BROYLER" | "TUXUMCHI" | "ONA_PODA";
  kod: string;
  /** The display name, which users may change; the code stays. */
  nom: string | null;
  /** Server path of the photo. */
  rasm: string | null;
  roomId: string | null;
  xona: string | null;
  /** Broiler batches count days, flocks weeks. */
  yoshKun: number | null;
  yoshHafta: number | null;
  faol: boolean;
  /** What has become of a unit that is no longer active. */
  holatMatni: string | null;
  /** Null when unknown or not for this user's eyes. */
  tirikBosh: number | null;
}

export interface PodalarJamisi {
  tirikBosh: number | null;
  tirikBoshYashirin: boolean;
  faolPartiya: number;
  ochiqPartiya?: number;
  boshXona: number;
}

export interface XonaGuruhi {
  /** Null for the units without a house. */
  roomId: string | null;
  nom: string;
  qatorIdlar: string[];
  tirikBosh: number | null;
  tirikBoshYashirin: boolean;
}

export interface BoshXona {
  id: string;
  nom: string;
  /** In heads; null when not set. */
  sigim: number | null;
}

/** POST "/broyler/tez": the server names the batch and, without a house, picks one. */
export interface TezPartiyaSorovi {
  tirikQabul: null;
  nom: null;
  xonaNomi: null;
  xonaId?: string;
}

/** The answer of POST "/broyler/tez". */
export interface PartiyaYaratildi {
  id: string;
}
