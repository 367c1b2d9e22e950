/*
 * Derives what the workbench displays from the figures of IshStoli: a state for each row, a list
 * of what needs attention, filter counts and a card for each direction. ishStoliKorinish builds
 * the attention list first, because the rows take their etibor mark from it. qaydHolati and
 * qatorYemi supply the states that the rows, the list and the counts share, so a changed threshold
 * there moves them together. Nothing is fetched or stored; the result depends on the argument
 * alone.
 */
import { qoldiqlarYigindisi } from "@/domain/core/davrXulosasi";
import { yemDarajasi } from "@/domain/core/miqdor";
import type { IshStoli, IshStoliQatori, YemKartasi } from "./ishStoli";
import type { HoldingJami } from "./jamlanma";
import { type HoldingYonalishi, type PodaTuri, YONALISHLAR } from "./panel";

export type QaydHolati = "nomalum" | "taalluqsiz" | "kiritildi" | "qisman" | "kiritilmagan";
type YemDarajasi = ReturnType<typeof yemDarajasi>;

export interface QatorKorinishi {
  farmId: string;
  tirikBosh: number | null | undefined;
  qayd: QaydHolati;
  /**
   * Null where feed isn't counted for the farm.
   */
  yem: YemDarajasi;
  etibor: boolean;
}

export type EtiborBandi = { farmId: string; nom: string } & (
  | { sabab: "xato"; xato: string }
  | { sabab: "yem"; kun: number }
  | { sabab: "qayd"; holat: "qisman" | "kiritilmagan"; yetishmaydi: number; birlik: number | null }
);

export interface YonalishHolati {
  daraja: "yaxshi" | "ogoh" | "yomon" | "kiritilmagan" | "neytral";
  kod: "faol-yoq" | "yem-tugayapti" | "yem-kam" | "qisman" | "kiritilmagan" | "meyorda";
  /** Farms that it is said of. */
  son: number;
}

export interface YonalishKartasi {
  yo: HoldingYonalishi;
  /**
   * Null when the bird counts are closed to the user.
   */
  xojalikSoni: number | null;
  tirik: HoldingJami | null;
  bugun: { tur: "partiya" | "tuxum"; j: HoldingJami } | null;
  yem: YemKartasi["engKam"] | "taalluqsiz";
  holat: YonalishHolati;
}

export interface IshStoliKorinishi {
  tirikJami: { malum: number; nomalumSoni: number } | null;
  yemKamSoni: number;
  etibor: EtiborBandi[];
  qatorlar: QatorKorinishi[];
  filtrSoni: { hammasi: number; etibor: number; qaydToliqEmas: number };
  yonalishlar: YonalishKartasi[];
}

export function qaydHolati({
  qaydYetishmaydi: yoq,
  qaydBirlik: birlik,
}: Pick<IshStoliQatori, "qaydYetishmaydi" | "qaydBirlik">): QaydHolati {
  // No count of missing records means no judgement, even if the number of units is known.
  if (yoq == null) return "nomalum";
  // Nothing missing out of no units means there was nothing to record. With an unknown number of
  // units it still counts as entered.
  if (yoq === 0) return birlik === 0 ? "taalluqsiz" : "kiritildi";
  // With 5 units, 2 missing is "qisman" and 5 missing is "kiritilmagan". Unknown units count as 0,
  // which gives "kiritilmagan" too.
  return (birlik ?? 0) > yoq ? "qisman" : "kiritilmagan";
}

/** Undefined for a farm without birds. */
export function qatorTirikBosh({
  tirik,
  yonalishlar,
}: Pick<IshStoliQatori, "tirik" | "yonalishlar">): number | null | undefined {
  // Null, the count is unknown, must be tested before the empty list, since such a row has no
  // directions either.
  if (tirik == null) return null;
  if (yonalishlar.length === 0) return undefined;
  return qoldiqlarYigindisi(yonalishlar.map((y) => tirik[y] ?? null));
}

function qatorYemi({ yemKun, yemYetadi }: IshStoliQatori): YemDarajasi {
  // Undefined and null part here: undefined is feed that doesn't count, null is feed that is
  // unknown and goes on to the next line.
  if (yemKun === undefined) return null;
  return yemKun == null && yemYetadi ? "yetarli" : yemDarajasi(yemKun);
}

const qaydChalami = (holat: QaydHolati): holat is "qisman" | "kiritilmagan" =>
  holat === "qisman" || holat === "kiritilmagan";

/** Errors first, then the feed that ends soonest, then the records. */
function etiborRoyxati(jadval: readonly IshStoliQatori[]): EtiborBandi[] {
  const xatolar = jadval.flatMap(({ farmId, nom, xato }) =>
    xato ? { farmId, nom, sabab: "xato" as const, xato } : [],
  );
  // Only feed in the "tugayapti" level is listed; "kam" is left to the counts and the card.
  const yemlar = jadval.flatMap((q) =>
    qatorYemi(q) === "tugayapti"
      ? { farmId: q.farmId, nom: q.nom, sabab: "yem" as const, kun: q.yemKun as number }
      : [],
  );
  const qaydlar = jadval.flatMap((q) => {
    const holat = qaydHolati(q);
    if (!qaydChalami(holat)) return [];
    const { farmId, nom, qaydYetishmaydi, qaydBirlik } = q;
    // qaydHolati gives "nomalum" for null, and that was turned away above, so the number is
    // present.
    const yetishmaydi = qaydYetishmaydi as number;
    return { farmId, nom, sabab: "qayd" as const, holat, yetishmaydi, birlik: qaydBirlik ?? null };
  });
  // One farm can stand here up to three times, once for each reason. The sort works on a list made
  // in this function, so the table keeps its order.
  return [...xatolar, ...yemlar.sort((a, b) => a.kun - b.kun), ...qaydlar];
}

function broylerHolati({ jadval, tirik }: IshStoli): YonalishHolati {
  // A farm whose panel hasn't come has yemKun null, not undefined, so it stays in and can show up
  // as incomplete.
  const qatorlar = jadval.filter((q) => q.yonalishlar.includes("BROYLER") || q.yemKun !== undefined);
  if (qatorlar.length === 0) return { daraja: "neytral", kod: "faol-yoq", son: 0 };
  const soni = (daraja: YemDarajasi) => qatorlar.filter((q) => qatorYemi(q) === daraja).length;
  const [tugayapti, kam] = [soni("tugayapti"), soni("kam")];
  // The worst state wins and son counts only its farms: 2 running out and 3 low give 2.
  if (tugayapti > 0) return { daraja: "yomon", kod: "yem-tugayapti", son: tugayapti };
  if (kam > 0) return { daraja: "ogoh", kod: "yem-kam", son: kam };
  // A set, so a farm that lacks both its feed and its bird count is one farm in son.
  const chala = new Set([
    // biome-ignore lint/plugin: left out where feed isn't counted
    ...qatorlar.filter((q) => q.yemKun === null && !q.yemYetadi).map((q) => q.farmId),
    ...(tirik?.BROYLER.nomalumXojaliklar ?? []),
  ]);
  if (chala.size > 0) return { daraja: "kiritilmagan", kod: "qisman", son: chala.size };
  return { daraja: "yaxshi", kod: "meyorda", son: 0 };
}

function podaHolati(tuxum: HoldingJami | null): YonalishHolati {
  if (!tuxum) return { daraja: "kiritilmagan", kod: "kiritilmagan", son: 0 };
  const { jami, kiritgan } = tuxum;
  // No farm has this kind of flock, which must be settled first: kiritgan is 0 here as well and
  // would read as not entered.
  if (jami === 0) return { daraja: "neytral", kod: "faol-yoq", son: 0 };
  if (kiritgan === 0) return { daraja: "kiritilmagan", kod: "kiritilmagan", son: jami };
  // With 4 farms and 3 entered, son is 1, the farms still missing.
  if (kiritgan < jami) return { daraja: "ogoh", kod: "qisman", son: jami - kiritgan };
  return { daraja: "yaxshi", kod: "meyorda", son: 0 };
}

function yonalishKartasi(stol: IshStoli, yo: HoldingYonalishi): YonalishKartasi {
  const tirik = stol.tirik?.[yo] ?? null;
  const asos = { yo, xojalikSoni: tirik?.jami ?? null, tirik };
  if (yo === "BROYLER") {
    const j = stol.faolPartiyalar;
    return {
      ...asos,
      bugun: j && { tur: "partiya", j },
      yem: stol.yem?.engKam ?? null,
      holat: broylerHolati(stol),
    };
  }
  // The egg figures are kept by kind of flock; null here means that the card is hidden, and
  // podaHolati then reports "kiritilmagan" with 0 farms.
  const j = stol.tuxumYonalish?.[yo satisfies PodaTuri] ?? null;
  return { ...asos, bugun: j && { tur: "tuxum", j }, yem: "taalluqsiz", holat: podaHolati(j) };
}

/** What the workbench lists: the state of each farm, and those that need somebody. */
export function ishStoliKorinish(stol: IshStoli): IshStoliKorinishi {
  const etibor = etiborRoyxati(stol.jadval);
  // Reduces the list to farms, so one with two reasons is marked and counted once.
  const etiborli = new Set(etibor.map((b) => b.farmId));
  const qatorlar = stol.jadval.map(
    (q): QatorKorinishi => ({
      farmId: q.farmId,
      tirikBosh: qatorTirikBosh(q),
      qayd: qaydHolati(q),
      yem: qatorYemi(q),
      etibor: etiborli.has(q.farmId),
    }),
  );
  // Known birds of all directions are added up, while the farms with unknown counts go through a
  // set: one missing in three directions is 1, not 3.
  const tiriklar = stol.tirik && YONALISHLAR.map((y) => stol.tirik![y]);
  // yemKamSoni takes in the "kam" level, which alone doesn't put a farm on the attention list, so
  // it can exceed the etibor count.
  return {
    tirikJami: tiriklar && {
      malum: tiriklar.reduce((s, t) => s + t.malum, 0),
      nomalumSoni: new Set(tiriklar.flatMap((t) => t.nomalumXojaliklar)).size,
    },
    yemKamSoni: qatorlar.filter((q) => q.yem === "tugayapti" || q.yem === "kam").length,
    etibor,
    qatorlar,
    filtrSoni: {
      hammasi: qatorlar.length,
      etibor: qatorlar.filter((q) => q.etibor).length,
      qaydToliqEmas: qatorlar.filter((q) => qaydChalami(q.qayd)).length,
    },
    yonalishlar: YONALISHLAR.map((yo) => yonalishKartasi(stol, yo)),
  };
}
