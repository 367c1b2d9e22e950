/*
 * Turns two untyped server answers into typed values: one farm's panel, and its live heads by
 * direction. `panelOqi` insists on the root and its date, then cuts the answer into sections that
 * are read independently, so a farm without one section still shows the others. `podalarOqi`
 * instead needs its list of units and gathers their heads by direction before adding them up. Both
 * recognise directions through one constant list, which also gives the types their members.
 */
import { qoldiqlarYigindisi } from "@/domain/core/davrXulosasi";
import { ShaklXato } from "@/domain/core/shaklXato";
import { matn, type Obyekt, obyekt, obyektmi, sonYokiNull, tiyinYokiNull } from "./oqish";

/**
 * The order counts: `holdingPartiyalar` maps this list and unpacks the result by position, so
 * moving an entry would put one direction's sums under another's name.
 */
export const YONALISHLAR = ["BROYLER", "TUXUMCHI", "ONA_PODA"] as const;
export type HoldingYonalishi = (typeof YONALISHLAR)[number];
export type PodaTuri = Exclude<HoldingYonalishi, "BROYLER">;

/**
 * `some` with `===` accepts an unknown value, whereas `includes` on this tuple would take a
 * direction and not compile here.
 */
const yonalishmi = (x: unknown): x is HoldingYonalishi => YONALISHLAR.some((y) => y === x);

/** One farm's panel. A section is null where the farm, or the user's rights, have none. */
export interface XojalikPaneli {
  sana: string;
  /** Sample data. */
  demo: boolean;
  broyler: { tirikBosh: number | null; partiyalar: number } | null;
  /** Today's eggs. */
  tuxum: {
    tuxumchi: number | null;
    onaPoda: number | null;
    podaTurlari: Set<PodaTuri>;
    podaSoni: number;
    yozilmaganPoda: number;
  } | null;
  /** Days of feed left. */
  yem: { kun: number | null; yetadi: boolean } | null;
  pul: {
    olinadiganTiyin: number | null;
    sofSotuvTiyin: number | null;
    sofTushumTiyin: number | null;
    boshqaKirimTiyin: number | null;
    nomalumKirimTiyin: number | null;
    nomalumKirimSoni: number | null;
  } | null;
  /** Daily records that nobody has written. */
  qaydYetishmaydi: number;
}

/**
 * What is no object becomes null without an error, so a missing section and one of the wrong kind
 * look the same to the caller.
 */
const bolim = (x: unknown): Obyekt | null => (obyektmi(x) ? x : null);
/**
 * Anything but an array counts as an empty list, and entries that are no objects are dropped
 * before counting.
 */
const qatorlari = (x: unknown): Obyekt[] => (Array.isArray(x) ? x.filter(obyektmi) : []);

export function panelOqi(javob: unknown): XojalikPaneli {
  const x = obyekt(javob, "panel");
  const sana = matn(x.sana, "panel.sana");
  // Rows with an unknown direction go the same way as broilers. The cast to `PodaTuri` further
  // down rests on this filter.
  const podalar = qatorlari(x.qatorlar).filter((q) => yonalishmi(q.turi) && q.turi !== "BROYLER");
  const [broyler, tuxum, yem, pul] = [bolim(x.broyler), bolim(x.tuxum), bolim(x.yem), bolim(x.pul)];
  return {
    sana,
    demo: x.demo === true,
    broyler: broyler && {
      tirikBosh: sonYokiNull(broyler.tirikBosh, "broyler.tirikBosh"),
      partiyalar: soni(broyler.partiyalar, "broyler.partiyalar"),
    },
    tuxum: tuxum && {
      tuxumchi: sonYokiNull(tuxum.tuxumchi, "tuxum.tuxumchi"),
      onaPoda: sonYokiNull(tuxum.onaPoda, "tuxum.onaPoda"),
      podaTurlari: new Set(podalar.map((q) => q.turi as PodaTuri)),
      podaSoni: podalar.length,
      yozilmaganPoda: podalar.filter((q) => q.faol === false).length,
    },
    yem: yem && { kun: sonYokiNull(yem.kun, "yem.kun"), yetadi: yem.yetadi === true },
    pul: pul && pulOqi(pul),
    qaydYetishmaydi: qatorlari(x.vazifalar).filter((v) => v.turi === "QAYD_YOZILMAGAN").length,
  };
}

/**
 * For counts that may not be unknown: the null that `sonYokiNull` lets through is turned into an
 * error at the same path.
 */
function soni(x: unknown, yol: string): number {
  const son = sonYokiNull(x, yol);
  if (son == null) throw new ShaklXato(yol);
  return son;
}

function pulOqi(pul: Obyekt): NonNullable<XojalikPaneli["pul"]> {
  // Either part may be missing. The optional chaining below then hands undefined to the readers,
  // so its sums are read as absent values while the rest of the section stays.
  const [savdo, tushum] = [bolim(pul.savdo), bolim(pul.tushum)];
  const tushumTiyini = (nom: string) => tiyinYokiNull(tushum?.[nom], `pul.tushum.${nom}`);
  return {
    olinadiganTiyin: tiyinYokiNull(pul.olinadiganTiyin, "pul.olinadiganTiyin"),
    sofSotuvTiyin: tiyinYokiNull(savdo?.sofSotuvTiyin, "pul.savdo.sofSotuvTiyin"),
    sofTushumTiyin: tushumTiyini("sofTiyin"),
    boshqaKirimTiyin: tushumTiyini("boshqaKirimTiyin"),
    nomalumKirimTiyin: tushumTiyini("nomalumKirimTiyin"),
    nomalumKirimSoni: sonYokiNull(tushum?.nomalumKirimSoni, "pul.tushum.nomalumKirimSoni"),
  };
}

/** Live heads by direction; one without units is absent, one with an unknown unit null. */
export type PodalarTirigi = Partial<Record<HoldingYonalishi, number | null>>;

export function podalarOqi(javob: unknown): PodalarTirigi {
  const birliklar = obyektmi(javob) ? javob.birliklar : null;
  if (!Array.isArray(birliklar)) throw new ShaklXato("podalar.birliklar");
  const boshlar = new Map<HoldingYonalishi, (number | null)[]>();
  for (const b of birliklar) {
    // A unit of an unknown direction is skipped, and its heads are not even read, so a new
    // direction on the server doesn't break the known ones.
    if (!obyektmi(b) || !yonalishmi(b.turi)) continue;
    const tirik = sonYokiNull(b.tirikBosh, "podalar.tirikBosh");
    // The heads are kept as a list, not as a running sum, so that a null among them reaches
    // `qoldiqlarYigindisi`: units of 100 and null arrive there as [100, null].
    boshlar.set(b.turi, [...(boshlar.get(b.turi) ?? []), tirik]);
  }
  return Object.fromEntries(Array.from(boshlar, ([turi, sonlar]) => [turi, qoldiqlarYigindisi(sonlar)]));
}
