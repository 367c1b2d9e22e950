/*
 * Combines the panels and flock counts of many farms into one workbench: total cards, and a table
 * with a row for each farm. Small functions first turn a farm's figure into one of three states
 * (present, not entered, not applicable), and the shared summing helpers work on those states.
 * ishStoliQur decides which cards are shown and then calls the card builders and qatori. A farm
 * that hasn't answered stays in the sums as missing, so that a partial total isn't taken for a
 * full one.
 */
import { yemKamMi } from "@/domain/core/miqdor";
import { jamla } from "@/domain/core/son";
import { type HoldingJami, holdingJamla, holdingPulJamla, type XojalikQiymati } from "./jamlanma";
import {
  type HoldingYonalishi,
  type PodalarTirigi,
  type PodaTuri,
  type XojalikPaneli,
  YONALISHLAR,
} from "./panel";
import { holdingTushum } from "./savdoXulosasi";
import { holdingYemXulosasi } from "./yemXulosasi";

export interface IshStoliXojaligi {
  farmId: string;
  nom: string | null;
  /** Null while it hasn't arrived. */
  panel: XojalikPaneli | null;
  /**
   * "ruxsat-yoq" means that the counts are closed to this user, which differs from null, not
   * arrived yet.
   */
  podalar: PodalarTirigi | "ruxsat-yoq" | null;
  xato: string | null;
}

export interface PulKartasi {
  toliq: number | null;
  /** Farms that keep the sum from being known. */
  xatoNomlari: string[];
}

export interface YemKartasi {
  engKam: { farmId: string; nom: string; kun: number } | null;
  /**
   * Farms whose feed is known, either in days or as sufficient; yetadiSoni is the part of them
   * without a number of days.
   */
  malumSoni: number;
  yetadiSoni: number;
  /**
   * Farms whose feed counts: malumSoni plus the unknown ones. Those in hisoblanmaydiNomlari are
   * outside it.
   */
  jami: number;
  nomalumNomlari: string[];
  hisoblanmaydiNomlari: string[];
}

/** One farm. A missing figure is null; one that has no meaning for the farm is absent. */
export interface IshStoliQatori {
  farmId: string;
  nom: string;
  yonalishlar: HoldingYonalishi[];
  tirik: PodalarTirigi | null;
  qaydYetishmaydi: number | null;
  /**
   * Absent when the farm feeds no broilers, null when the days are not known. Readers must test
   * for undefined and null separately.
   */
  yemKun?: number | null;
  yemYetadi: boolean;
  tuxum?: number | null;
  sotuvTiyin?: number | null;
  olinadiganTiyin?: number | null;
  /** Units that need a daily record. */
  qaydBirlik?: number | null;
  xato: string | null;
}

/** All farms as one. A card that no farm's panel has is null. */
export interface IshStoli {
  bugun: string;
  xojalikSoni: number;
  demo: boolean;
  xatoliXojaliklar: { nom: string; xato: string }[];
  tirik: Record<HoldingYonalishi, HoldingJami> | null;
  tuxumBugun: HoldingJami | null;
  faolPartiyalar: HoldingJami | null;
  yem: YemKartasi | null;
  sotuvTiyin: PulKartasi | null;
  tushumTiyin: PulKartasi | null;
  boshqaKirimTiyin: PulKartasi | null;
  /**
   * Passed on from holdingTushum beside the two income cards.
   */
  nomalumKirim: { tiyin: number | null; soni: number | null } | null;
  olinadiganTiyin: PulKartasi | null;
  tuxumYonalish?: Record<PodaTuri, HoldingJami> | null;
  jadval: IshStoliQatori[];
  nomlar: Record<string, string>;
}

type Qiymat = Omit<XojalikQiymati, "farmId">;
const KIRITILMAGAN: Qiymat = { holat: "kiritilmagan" };
const TAALLUQSIZ: Qiymat = { holat: "taalluqsiz" };
/**
 * Zero is a real figure; only null and undefined count as not entered.
 */
const borQiymat = (qiymat: number | null | undefined): Qiymat =>
  qiymat == null ? KIRITILMAGAN : { holat: "bor", qiymat };

const nomi = (x: IshStoliXojaligi) => x.nom ?? x.farmId;

const jamlangan = (
  xojaliklar: readonly IshStoliXojaligi[],
  holati: (x: IshStoliXojaligi) => Qiymat,
): HoldingJami => holdingJamla(xojaliklar.map((x) => ({ farmId: x.farmId, ...holati(x) })));

function tirikHolati({ podalar }: IshStoliXojaligi, yonalish: HoldingYonalishi): Qiymat {
  if (podalar == null) return KIRITILMAGAN;
  // An undefined direction is one the farm doesn't have, while null is one whose count is missing.
  return podalar === "ruxsat-yoq" || podalar[yonalish] === undefined
    ? TAALLUQSIZ
    : borQiymat(podalar[yonalish]);
}

const turTuxumi = (tuxum: NonNullable<XojalikPaneli["tuxum"]>, tur: PodaTuri) =>
  tur === "TUXUMCHI" ? tuxum.tuxumchi : tuxum.onaPoda;

/** Today's eggs of all the farm's flocks, or of one kind. */
function tuxumHolati({ panel }: IshStoliXojaligi, tur?: PodaTuri): Qiymat {
  if (!panel) return KIRITILMAGAN;
  const { tuxum } = panel;
  // Only the kinds of flock the farm keeps are asked for. With 90 from TUXUMCHI and null for
  // ONA_PODA, a farm that keeps only the first has 90, not an unknown sum.
  const turlar = [...(tuxum?.podaTurlari ?? [])].filter((t) => tur === undefined || t === tur);
  if (!tuxum || turlar.length === 0) return TAALLUQSIZ;
  return borQiymat(jamla(...turlar.map((t) => turTuxumi(tuxum, t))));
}

function partiyaHolati({ panel }: IshStoliXojaligi): Qiymat {
  if (!panel) return KIRITILMAGAN;
  // A broiler section with 0 batches gives the figure 0; only a missing section makes the farm not
  // applicable.
  return panel.broyler ? borQiymat(panel.broyler.partiyalar) : TAALLUQSIZ;
}

/** A card is hidden only when panels have come, and none has its section. */
function bolimKorinadimi(
  xojaliklar: readonly IshStoliXojaligi[],
  bolim: "broyler" | "tuxum" | "pul",
): boolean {
  // Farms still without a panel have no say, and while none has arrived the card stays visible.
  const kelganlar = xojaliklar.filter((x) => x.panel != null);
  return kelganlar.length === 0 || kelganlar.some((x) => x.panel?.[bolim]);
}

/**
 * Only an exact 0 takes the farm out; an unknown batch count leaves it among those that feed.
 */
const boqadimi = (panel: XojalikPaneli) => panel.broyler != null && panel.broyler.partiyalar !== 0;
/**
 * Holds only when no number of days is given; known days take precedence over the flag.
 */
const yemYetadimi = (yem: XojalikPaneli["yem"]) => yem != null && yem.kun == null && yem.yetadi;

/**
 * Borrows the choice of the lowest feed from holdingYemXulosasi. The empty and null fields only
 * fill the row shape it takes, and yemKamMi gets null in place of a number that isn't finite.
 */
export function yemEngKami(
  qatorlar: readonly { farmId: string; nom: string; kun: number | null; yetadi?: boolean }[],
): YemKartasi["engKam"] {
  const { engKam } = holdingYemXulosasi(
    qatorlar.map(({ farmId, nom, kun, yetadi }) => ({
      farmId,
      nom,
      kun,
      tur: "",
      havza: "",
      qoldiqKg: null,
      hisoblanadimi: true,
      yetadi: yetadi === true,
      yemKamMi: yemKamMi(Number.isFinite(kun) ? kun : null),
    })),
  );
  // The cast relies on the chosen row having a known number of days.
  return engKam && { farmId: engKam.farmId, nom: engKam.nom, kun: engKam.kun as number };
}

function yemKartasi(xojaliklar: readonly IshStoliXojaligi[]): YemKartasi {
  // A farm without a panel may well feed birds, so it stays in as unknown. With a at 3 days, b
  // unanswered and c at 0 batches: jami is 2, malumSoni 1, b is unknown and c isn't counted.
  const boqadiganlar = xojaliklar.filter(({ panel }) => !panel || boqadimi(panel));
  const qatorlar = boqadiganlar.map((x) => ({
    farmId: x.farmId,
    nom: nomi(x),
    kun: x.panel?.yem?.kun ?? null,
    yetadi: yemYetadimi(x.panel?.yem ?? null),
  }));
  const nomalum = qatorlar.filter((q) => q.kun == null && !q.yetadi);
  return {
    engKam: yemEngKami(qatorlar),
    malumSoni: qatorlar.length - nomalum.length,
    yetadiSoni: qatorlar.filter((q) => q.yetadi).length,
    jami: qatorlar.length,
    nomalumNomlari: nomalum.map((q) => q.nom),
    hisoblanmaydiNomlari: xojaliklar.filter((x) => !boqadiganlar.includes(x)).map(nomi),
  };
}

function pulKartalari(
  xojaliklar: readonly IshStoliXojaligi[],
): Pick<IshStoli, "sotuvTiyin" | "tushumTiyin" | "boshqaKirimTiyin" | "nomalumKirim" | "olinadiganTiyin"> {
  // A farm whose panel came without money isn't missing: its money isn't for this user
  const pullilar = xojaliklar.filter(({ panel }) => !panel || panel.pul);
  // Names follow the order of the farms, not of the ids.
  const nomlari = (idlar: readonly string[]) => pullilar.filter((x) => idlar.includes(x.farmId)).map(nomi);
  const pulKarta = (maydon: "sofSotuvTiyin" | "olinadiganTiyin"): PulKartasi => {
    // A missing amount is handed over as null and not 0, so the farm can be named instead of
    // lowering the sum.
    const { toliq, xatoXojaliklar } = holdingPulJamla(
      pullilar.map(({ farmId, panel }) => ({ farmId, tiyin: panel?.pul?.[maydon] ?? null })),
    );
    return { toliq, xatoNomlari: nomlari(xatoXojaliklar) };
  };
  const tushum = holdingTushum(
    pullilar.map(({ farmId, panel }) => {
      const pul = panel?.pul;
      // Both incomes must be known, or the farm counts as missing for both. That is why the two
      // cards below share one list of names.
      if (!pul || pul.sofTushumTiyin == null || pul.boshqaKirimTiyin == null) return { farmId, tushum: null };
      const { sofTushumTiyin: sofTiyin, boshqaKirimTiyin, nomalumKirimTiyin, nomalumKirimSoni } = pul;
      return { farmId, tushum: { sofTiyin, boshqaKirimTiyin, nomalumKirimTiyin, nomalumKirimSoni } };
    }),
  );
  const xatoNomlari = nomlari(tushum.xatoXojaliklar);
  return {
    sotuvTiyin: pulKarta("sofSotuvTiyin"),
    tushumTiyin: { toliq: tushum.sofTiyin, xatoNomlari },
    boshqaKirimTiyin: { toliq: tushum.boshqaKirimTiyin, xatoNomlari },
    nomalumKirim: { tiyin: tushum.nomalumKirimTiyin, soni: tushum.nomalumKirimSoni },
    olinadiganTiyin: pulKarta("olinadiganTiyin"),
  };
}

/**
 * Spreading false adds no key, and this is how a field stays absent where it has no meaning.
 * Before the panel arrives, feed and money are present as null. Missing records add flocks to the
 * panel's own count: 2 and 1 unrecorded flock give 3.
 */
function qatori(x: IshStoliXojaligi): IshStoliQatori {
  const { panel } = x;
  // A refusal becomes null here, so the row can't tell it from counts that haven't arrived.
  const tirik = x.podalar === "ruxsat-yoq" ? null : x.podalar;
  const tuxum = tuxumHolati(x);
  return {
    farmId: x.farmId,
    nom: nomi(x),
    yonalishlar: YONALISHLAR.filter((y) => tirik?.[y] !== undefined),
    tirik,
    qaydYetishmaydi: panel && panel.qaydYetishmaydi + (panel.tuxum?.yozilmaganPoda ?? 0),
    ...((!panel || boqadimi(panel)) && { yemKun: panel?.yem?.kun ?? null }),
    yemYetadi: panel != null && boqadimi(panel) && yemYetadimi(panel.yem),
    ...(tuxum.holat !== "taalluqsiz" && { tuxum: tuxum.qiymat ?? null }),
    ...((!panel || panel.pul) && {
      sotuvTiyin: panel?.pul?.sofSotuvTiyin ?? null,
      olinadiganTiyin: panel?.pul?.olinadiganTiyin ?? null,
    }),
    qaydBirlik: panel && (panel.broyler?.partiyalar ?? 0) + (panel.tuxum?.podaSoni ?? 0),
    xato: x.xato,
  };
}

/**
 * Must keep the same keys as the result of pulKartalari, which it replaces when no arrived panel
 * has money.
 */
const PULSIZ = {
  sotuvTiyin: null,
  tushumTiyin: null,
  boshqaKirimTiyin: null,
  nomalumKirim: null,
  olinadiganTiyin: null,
};

export function ishStoliQur(xojaliklar: readonly IshStoliXojaligi[], bugun: string): IshStoli {
  // One farm with access is enough to keep the cards; the refused ones are then not applicable. An
  // empty list also passes this test, so without farms tirik is null.
  const tirikYopiq = xojaliklar.every((x) => x.podalar === "ruxsat-yoq");
  const tirik = (y: HoldingYonalishi) => jamlangan(xojaliklar, (x) => tirikHolati(x, y));
  const tuxum = (tur?: PodaTuri) => jamlangan(xojaliklar, (x) => tuxumHolati(x, tur));
  // The broiler flag governs both batches and feed, the egg flag both the total and its split by
  // kind.
  const [broylerli, tuxumli] = [bolimKorinadimi(xojaliklar, "broyler"), bolimKorinadimi(xojaliklar, "tuxum")];
  return {
    bugun,
    xojalikSoni: xojaliklar.length,
    demo: xojaliklar.some((x) => x.panel?.demo),
    xatoliXojaliklar: xojaliklar.flatMap((x) => (x.xato == null ? [] : { nom: nomi(x), xato: x.xato })),
    tirik: tirikYopiq
      ? null
      : { BROYLER: tirik("BROYLER"), TUXUMCHI: tirik("TUXUMCHI"), ONA_PODA: tirik("ONA_PODA") },
    tuxumBugun: tuxumli ? tuxum() : null,
    faolPartiyalar: broylerli ? jamlangan(xojaliklar, partiyaHolati) : null,
    yem: broylerli ? yemKartasi(xojaliklar) : null,
    ...(bolimKorinadimi(xojaliklar, "pul") ? pulKartalari(xojaliklar) : PULSIZ),
    tuxumYonalish: tuxumli ? { TUXUMCHI: tuxum("TUXUMCHI"), ONA_PODA: tuxum("ONA_PODA") } : null,
    jadval: xojaliklar.map(qatori),
    nomlar: Object.fromEntries(xojaliklar.map((x) => [x.farmId, nomi(x)])),
  };
}
