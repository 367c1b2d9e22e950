/*
 * Decides which batch or flock a money record belongs to and builds the options for choosing one.
 * Sale lines are folded into a link, and the other functions read that link back as a single id,
 * with null standing for both unlinked and mixed records. The picker part works on plain date keys
 * and takes today as an argument, using it to close the period of a batch that has no end date.
 * Nothing here keeps state or changes its input.
 */
import { kodTaqqosla } from "@/domain/core/matn";
import type { SanaKalit, SanaOraligi } from "@/domain/core/turlar";

/** The batch or flock that a money record belongs to; `aralash` when it spans several. */
export type PulPartiyaBogi = { batchId: string | null; flockId: string | null; aralash?: boolean | null };

export type PulPartiyasiManbai = {
  id: string;
  /** Shown to users; a batch and a flock may share one. */
  kod: string;
  /** "PODA" for a flock. */
  tur: string;
  faol: boolean;
  boshSana: SanaKalit;
  /**
   * Null leaves the period open, and today is then used as its end.
   */
  oxirSana: SanaKalit | null;
};

export const PUL_IKKI_KALIT_XATOSI =
  "Xarajat bitta partiyaga yoki bitta podaga bogʻlanadi — ikkalasiga birdan emas";

export function pulPartiyasi(bog: PulPartiyaBogi | null | undefined): string | null {
  if (!bog || bog.aralash === true) return null;
  // The batch wins when both ids are set; an empty id falls through just as null does.
  return bog.batchId || bog.flockId || null;
}

export function pulSotuvPartiyasi(
  qatorlar: readonly { broilerBatchId?: string | null; flockId?: string | null }[],
): PulPartiyaBogi & { aralash: boolean } {
  // Sets make repeated ids count once, and keeping two of them stops a batch and a flock with the
  // same id from merging.
  const partiyalar = new Set<string>();
  const podalar = new Set<string>();
  let egasizBor = false;
  for (const { broilerBatchId, flockId } of qatorlar) {
    if (broilerBatchId) partiyalar.add(broilerBatchId);
    if (flockId) podalar.add(flockId);
    if (!broilerBatchId && !flockId) egasizBor = true;
  }
  const soni = partiyalar.size + podalar.size;
  // Mixed means two different owners, or one owner plus a line with none. Lines "1" and null give
  // a count of 1 with an ownerless line, so they are mixed too.
  if (soni > 1 || (egasizBor && soni > 0)) return { batchId: null, flockId: null, aralash: true };
  // At most one id is left across both sets here, so the first element is the whole answer, and an
  // empty set falls back to null.
  const [batchId = null] = partiyalar;
  const [flockId = null] = podalar;
  return { batchId, flockId, aralash: false };
}

export function pulPartiyagaTegishli(bog: PulPartiyaBogi | null | undefined, id: string | null): boolean {
  // With a null id this matches mixed records as well as unlinked ones, since both resolve to
  // null.
  return pulPartiyasi(bog) === id;
}

export function pulIkkiKalitmi(bog: PulPartiyaBogi | null | undefined): boolean {
  // A mixed record counts as having two keys even though its ids may both be null.
  return !!bog && (bog.aralash === true || (!!bog.batchId && !!bog.flockId));
}

export function pulPartiyaKalitXatosi(batchId?: string | null, flockId?: string | null): string | null {
  return batchId && flockId ? PUL_IKKI_KALIT_XATOSI : null;
}

/** Its days so far; never turned round, even when the records put the end before the start. */
export function pulPartiyaDavri(
  { boshSana, oxirSana }: Pick<PulPartiyasiManbai, "boshSana" | "oxirSana">,
  bugun: SanaKalit,
): SanaOraligi {
  const oxir = oxirSana ?? bugun;
  // Date keys are year first, so comparing them as strings compares the dates.
  return boshSana <= oxir ? { dan: boshSana, gacha: oxir } : { dan: oxir, gacha: boshSana };
}

/** Options of the period picker: running ones first, then the newest. */
export function pulPartiyalari(
  partiyalar: readonly PulPartiyasiManbai[],
  bugun: SanaKalit,
): { id: string; kod: string; faol: boolean; izoh: string }[] {
  // Maps each code to the kinds seen under it, true for a flock; two entries mean the code alone
  // is ambiguous.
  const kodTurlari = new Map<string, Set<boolean>>();
  for (const { kod, tur } of partiyalar) {
    kodTurlari.set(kod, (kodTurlari.get(kod) ?? new Set()).add(tur === "PODA"));
  }
  const kunMatni = (sana: SanaKalit) => {
    const yil = sana.slice(0, 4);
    return `${sana.slice(8)}.${sana.slice(5, 7)}${yil === bugun.slice(0, 4) ? "" : `.${yil}`}`;
  };
  // Sorting works in place, so a copy is taken to leave the caller's list alone.
  return [...partiyalar]
    .sort(
      (a, b) =>
        Number(b.faol) - Number(a.faol) ||
        kodTaqqosla(b.boshSana, a.boshSana) ||
        kodTaqqosla(b.kod, a.kod) ||
        kodTaqqosla(b.id, a.id),
    )
    .map((partiya) => {
      const { id, kod, tur, faol } = partiya;
      const { dan, gacha } = pulPartiyaDavri(partiya, bugun);
      const turSozi = kodTurlari.get(kod)!.size > 1 ? `${tur === "PODA" ? "Poda" : "Partiya"} · ` : "";
      return { id, kod, faol, izoh: `${turSozi}${kunMatni(dan)}–${kunMatni(gacha)}` };
    });
}
