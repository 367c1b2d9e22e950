import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import type { HisobotTannarxi } from "@/domain/trade/partiyaPulJavobi";

// Answers of the report pages. Money is whole tiyin, percents are percent numbers, and null is a figure that can't be
// worked out or that this user may not see.

/** GET "/hisobot/hub". */
export interface HisobotHubJavobi {
  sanoq: {
    faolPartiyalar?: number;
    /** Open batches. */
    partiyalar: number;
    tuxumchiPodalar: number;
    inkubatorFaol: number;
  };
  joriy: HubPartiyasi | null;
}

export interface HubPartiyasi {
  partiyaId: string;
  kod: string;
  /** Null before the batch has started. */
  kun: number | null;
  dastlabki: boolean;
  tirikBosh: number | null;
  tirikBoshYashirin: boolean;
  nobudBosh: number | null;
  nobudFoiz: number | null;
  nobudYashirin: boolean;
  yemMing: number | null;
  yemYashirin: boolean;
  sofSavdoTiyin: number | null;
  foydaTiyin: number | null;
  foydaSababi: string | null;
  pulYashirin: boolean;
}

/** GET "/hisobot": the batches of a month. */
export interface PartiyaNatijalariJavobi {
  davr: DavrKalit;
  xonalar: { id: string; nom: string }[];
  partiyalar: PartiyaNatijaQatori[];
  /** Farm-wide expenses that wait for the next batch. */
  taqsimlanmaganUmumiyTiyin?: number | null;
}

export interface PartiyaNatijaQatori {
  id: string;
  kod: string;
  holat: string;
  /** The batch isn't closed yet. */
  dastlabki: boolean;
  pulYashirin?: boolean;
  sofSavdoTiyin: number | null;
  tannarxTiyin: number | null;
  foydaTiyin: number | null;
}

/** GET "/hisobot/partiya/:id": what a batch earned, and what it cost. */
export interface PartiyaHisoboti {
  partiya: { kod: string; holat: string; boshlangan: SanaKalit; tugash: SanaKalit };
  dastlabki: boolean;
  sofSavdoTiyin: number | null;
  /** `jamiTiyin` includes the share of farm-wide expenses. */
  tannarx: HisobotTannarxi & { jamiTiyin: number | null };
  foydaTiyin: number | null;
  muhr?: HisobotMuhri | null;
  /** Why the share of farm-wide expenses is unknown. */
  umumiyTafsil?: { xato: string | null } | null;
  qoldiq: {
    tirikBosh: number | null;
    sotilmaganGoshtKg: number | null;
    qoldiqTekshirildi: boolean;
    qarzlarYopildi: boolean;
  };
  /** How each part of the cost was worked out. */
  usul: { joja: string; yem: string; xizmat: string; xarid?: string; umumiy: string };
  hujjatlar: {
    sotuvlar: { id: string; raqam: string; sana: SanaKalit }[];
    xarajatlar: (HisobotHujjati & { toifa: string })[];
    xaridlar: HisobotHujjati[];
    boshqaXaridlar?: HisobotHujjati[];
  };
}

/** The figures were fixed when the batch was closed. */
export interface HisobotMuhri {
  holat: "MUHR" | "MUHRSIZ_ESKI" | "OCHIQ";
  /** Documents have changed since. */
  farq: boolean;
  jonliFoydaTiyin: number | null;
  umumiyFarq?: boolean;
  xaridFarq?: boolean;
}

export interface HisobotHujjati {
  id: string;
  raqam: string;
  sana: SanaKalit;
  summaTiyin: number;
}

/** GET "/hisobot/partiya/:id/samaradorlik". */
export interface BroylerSamaradorligiJavobi {
  partiya: { kod: string; holat: string; yakunlangan: boolean };
  yemKg: number | null;
  tirikVaznKg: number | null;
  chiqarishlar: { soyildi: number | null; tirikSotildi: number | null };
  fcr: number | null;
  usul: string;
  keldi: number;
  nobud: number;
  nobudUlush: number | null;
  /** Facts that are still missing. */
  yetishmaydi: string[];
}

export const NATIJA_KESIMLARI = [
  { kalit: "PARTIYA", nom: "Partiya" },
  { kalit: "APPARAT", nom: "Apparat" },
  { kalit: "ONA_PODA", nom: "Ona poda" },
] as const;
export type NatijaKesimi = (typeof NATIJA_KESIMLARI)[number]["kalit"];

/** GET "/hisobot/inkubator": a month's hatches. Percents come of summed counts. */
export interface InkubatorNatijalariJavobi {
  davr: DavrKalit;
  kesim: NatijaKesimi;
  jami: {
    partiyalar: number;
    qoyilgan: number;
    uruglangan: number | null;
    /** Settings that were candled in full, by a sample, and not at all. */
    uruglanishQamrovi: { aniq: number; baho: number; yoq: number };
    chiqqan: number;
    soglom: number;
    jamiChiqish: number | null;
    uruglangandanChiqish: number | null;
    soglomChiqish: number | null;
    /** Still running, and not counted. */
    jarayonda: number;
  };
  qatorlar: {
    nom: string;
    ids: string[];
    qoyilgan: number;
    chiqqan: number;
    jamiChiqish: number | null;
    soglomChiqish: number | null;
  }[];
}

/** GET "/hisobot/tuxumchilik": a layer flock's month. */
export interface TuxumchilikHisobotiJavobi {
  davr: DavrKalit;
  podalar: { id: string; kod: string }[];
  poda: { id: string } | null;
  natija: {
    jami: number;
    yaroqli: number;
    singanBrak: number;
    kunlar: number;
    tuxumdorlik: number | null;
    /** Kilograms of feed for ten eggs. */
    yem10: number | null;
    tannarxDona: number | null;
  } | null;
  usul: { tuxumdorlik: string; yem10: string; tannarx: string } | null;
  summalarYopiq?: boolean;
}

/** GET "/hisobot/tuxum-kunlar". */
export interface TuxumKunlarJavobi {
  poda: { kod: string };
  dan: SanaKalit;
  gacha: SanaKalit;
  /** Null is a day without a record, 0 a confirmed zero. */
  qatorlar: { sana: SanaKalit; dona: number | null }[];
  jami: number;
  yozilgan: number;
  yozilmagan: number;
}

/** GET "/hisobot/eksport". */
export interface EksportJavobi {
  fayl: string;
  /** CSV. */
  mazmun: string;
}

/** A path with those parameters that have a value, in the order given. */
export function sorovYoli(
  yol: string,
  parametrlar: Readonly<Record<string, string | null | undefined>>,
): string {
  const qismlar = Object.entries(parametrlar).flatMap(([nom, qiymat]) =>
    qiymat == null ? [] : `${nom}=${encodeURIComponent(qiymat)}`,
  );
  return qismlar.length === 0 ? yol : `${yol}?${qismlar.join("&")}`;
}

export const partiyaHisobotYoli = (batchId: string): string =>
  `/hisobot/partiya/${encodeURIComponent(batchId)}`;
