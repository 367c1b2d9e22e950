/*
 * Gives the farm list its request path, icon names and summary lines. A summary joins the
 * direction's name with the counts, and partiyalar words the batch part.
 */
import { partiyaSanoqMatni } from "@/data/batches/podalar";
import { YONALISH_NOMI } from "@/domain/core/yonalish";
import type { FermaQatori } from "./javoblar";

/** The list of the farms that the user can reach. */

export function fermalarYoli(qidiruv: string): string {
  // A blank search becomes "", which drops the whole q parameter.
  const q = qidiruv.trim();
  return `/xojaliklar?${q && `q=${encodeURIComponent(q)}&`}limit=50`;
}

export function fermaIkonkasi(yonalish: string | null) {
  if (yonalish === "TUXUMCHI") return "eggs.group";
  return yonalish === "INKUBATOR" ? "incubator.tray" : "revavez.hen.flat";
}

/** Counts that the user may not see come as null. */
export function fermaIzohi(f: FermaQatori): string {
  const { yonalish, xonaSoni, faolPartiya } = f;
  // A direction without a known name shows its key; a null one is filtered out below.
  const nomi = yonalish && ((YONALISH_NOMI as Record<string, string>)[yonalish] ?? yonalish);
  const sonlar =
    xonaSoni == null && faolPartiya == null
      ? ["sonlar — ruxsat yo'q"]
      : [xonaSoni == null ? "xona —" : `${xonaSoni} xona`, partiyalar(f)];
  return [nomi, ...sonlar].filter(Boolean).join(" · ");
}

function partiyalar({ faolPartiya, ochiqPartiya }: FermaQatori): string {
  if (faolPartiya == null) return "partiya —";
  // Zero active batches with two open ones still count as something, so "bo'sh" needs both at
  // zero.
  const ochiq = ochiqPartiya ?? faolPartiya;
  return faolPartiya === 0 && ochiq <= 0 ? "bo'sh" : partiyaSanoqMatni(faolPartiya, ochiq);
}
