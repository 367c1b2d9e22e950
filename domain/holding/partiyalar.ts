/*
 * Joins the unit lists of several farms into one list for the group and adds up units and live
 * heads, in total and by direction. `holdingPartiyalar` flattens the rows, collects the farms
 * whose list is null, and has `jamiQur` build the sums from the farms, not from the page of rows
 * it returns. A farm without a list therefore stays visible as unknown instead of passing for one
 * with no units.
 */
import { qoldiqlarYigindisi } from "@/domain/core/davrXulosasi";
import { type HoldingJami, holdingJamla, type XojalikQiymati } from "./jamlanma";
import { type HoldingYonalishi, YONALISHLAR } from "./panel";

export interface HoldingPartiyasi {
  turi: HoldingYonalishi;
  id: string;
  kod: string;
  nom: string | null;
  roomId: string | null;
  xona: string | null;
  tirikBosh: number | null;
  /** Batches count days, flocks weeks. */
  yosh: { qiymat: number | null; birlik: "kun" | "hafta" };
  holatMatni: string;
  faol: boolean;
  holat: "faol" | "yopilgan";
}

export interface XojalikPartiyalari {
  farmId: string;
  nom: string;
  /** Null when they couldn't be had; `xato` may say why. */
  qatorlar: readonly HoldingPartiyasi[] | null;
  /**
   * Used as the farm's reason in `nomalumXojaliklar`; without it the reason is "hisoblanmadi".
   */
  xato?: string | null;
}

export type GuruhPartiyasi = HoldingPartiyasi & { farmId: string; xojalikNom: string };

/** How many units, and how many live heads. */
export interface PartiyaJamlari {
  partiya: HoldingJami;
  tirik: HoldingJami;
}

export interface HoldingPartiyalari {
  qatorlar: GuruhPartiyasi[];
  /**
   * Rows before paging: with 45 units and pages of 20, page 3 holds 5 rows and this still says 45.
   */
  jamiQator: number;
  jami: PartiyaJamlari & { yonalish: Record<HoldingYonalishi, PartiyaJamlari> };
  nomalumXojaliklar: { farmId: string; nom: string; sabab: string }[];
  xojalikSoni: number;
  hisoblanganXojalikSoni: number;
  /**
   * True when no farm's list is null. A null head count in some unit doesn't change it; that shows
   * in the sums of `jami`.
   */
  toliq: boolean;
}

/**
 * Without `yonalish` the units of all directions are taken.
 */
function jamiQur(xojaliklar: readonly XojalikPartiyalari[], yonalish?: HoldingYonalishi): PartiyaJamlari {
  const qiymatlar = xojaliklar.map(({ farmId, qatorlar }) => {
    // Stands for a value that isn't known. It serves both sums when the farm has no list, and the
    // heads alone when their sum is null.
    const yoq: XojalikQiymati = { farmId, holat: "kiritilmagan" };
    if (!qatorlar) return { partiya: yoq, tirik: yoq };
    const olingan = qatorlar.filter((q) => yonalish === undefined || q.turi === yonalish);
    const partiya: XojalikQiymati = { farmId, holat: "bor", qiymat: olingan.length };
    // A farm that answered but has no such unit counts 0 units, and its heads are marked as not
    // applicable. Marking them "kiritilmagan" would make it look like a farm with data missing.
    if (olingan.length === 0)
      return { partiya, tirik: { farmId, holat: "taalluqsiz" } satisfies XojalikQiymati };
    const qiymat = qoldiqlarYigindisi(olingan.map((q) => q.tirikBosh));
    // Units are still counted when their heads are unknown, so `partiya` may be known for a farm
    // where `tirik` isn't.
    const tirik: XojalikQiymati = qiymat == null ? yoq : { farmId, holat: "bor", qiymat };
    return { partiya, tirik };
  });
  return {
    partiya: holdingJamla(qiymatlar.map((q) => q.partiya)),
    tirik: holdingJamla(qiymatlar.map((q) => q.tirik)),
  };
}

/** The units of all farms in one list, whole or one page of it. The sums are always those of the whole. */
export function holdingPartiyalar(
  xojaliklar: readonly XojalikPartiyalari[],
  sahifalash?: { sahifa: number; hajm: number },
): HoldingPartiyalari {
  // The farm's name goes under `xojalikNom` because the row has a `nom` of its own, which would
  // otherwise be overwritten.
  const hammasi = xojaliklar.flatMap(({ farmId, nom, qatorlar }) =>
    (qatorlar ?? []).map((q) => ({ ...q, farmId, xojalikNom: nom })),
  );
  const nomalumXojaliklar = xojaliklar
    .filter((x) => !x.qatorlar)
    .map(({ farmId, nom, xato }) => ({ farmId, nom, sabab: xato ?? "hisoblanmadi" }));
  // `map` gives an array of no fixed length, hence the cast. Names and positions must follow the
  // order of `YONALISHLAR`.
  const [broyler, tuxumchi, onaPoda] = YONALISHLAR.map((y) => jamiQur(xojaliklar, y)) as [
    PartiyaJamlari,
    PartiyaJamlari,
    PartiyaJamlari,
  ];
  // Page 2 with a size of 20 is slice(20, 40), and a page past the end is an empty list. Without
  // `sahifalash` the whole list is returned.
  return {
    qatorlar: sahifalash ? sahifasi(hammasi, sahifalash) : hammasi,
    jamiQator: hammasi.length,
    jami: {
      ...jamiQur(xojaliklar),
      yonalish: { BROYLER: broyler, TUXUMCHI: tuxumchi, ONA_PODA: onaPoda },
    },
    nomalumXojaliklar,
    xojalikSoni: xojaliklar.length,
    hisoblanganXojalikSoni: xojaliklar.length - nomalumXojaliklar.length,
    toliq: nomalumXojaliklar.length === 0,
  };
}

/** Pages count from 1; there is nothing before the first. */
const sahifasi = <Q>(qatorlar: readonly Q[], { sahifa, hajm }: { sahifa: number; hajm: number }): Q[] =>
  sahifa < 1 || hajm < 1 ? [] : qatorlar.slice((sahifa - 1) * hajm, sahifa * hajm);
