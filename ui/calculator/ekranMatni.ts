import { matnEmEni, sigadiganShrift } from "@/ui/theme/matnEni";

const YUZ = "inter700";

/**
 * The display's text and size for a width: it shrinks to half, and then loses its beginning, never the end that is
 * being typed.
 */
export function ekranMatni(matn: string, eni: number, engKatta: number): { matn: string; olcham: number } {
  const olcham = sigadiganShrift(matn, YUZ, eni, engKatta / 2, engKatta);
  const sigadi = (m: string) => matnEmEni(m, YUZ) * olcham <= eni;
  if (sigadi(matn)) return { matn, olcham };
  let boshi = 1;
  while (boshi < matn.length - 1 && !sigadi(`…${matn.slice(boshi)}`)) boshi++;
  return { matn: `…${matn.slice(boshi)}`, olcham };
}
