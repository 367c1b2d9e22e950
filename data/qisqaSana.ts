const OYLAR = ["yan", "fev", "mar", "apr", "may", "iyun", "iyul", "avg", "sen", "okt", "noy", "dek"];

/** "2026-03-05" as 5-mar. */
export function qisqaSana(sana: string): string {
  const [, oy, kun] = sana.split("-").map(Number);
  return `${kun}-${OYLAR[(oy ?? 0) - 1] ?? ""}`;
}
