import type { Rasm } from "./turlar";
import { notogri } from "./xato";

const ENG_KATTA = 4_194_304;
const TURLAR = [
  ["/9j/", "image/jpeg"],
  ["iVBOR", "image/png"],
  ["UklGR", "image/webp"],
] as const;

/** A picture as requests bring it, `{base64}`. */
export function rasmOqi(xom: unknown): Rasm {
  const base64 = typeof xom === "object" && xom !== null && "base64" in xom ? xom.base64 : null;
  const matn = typeof base64 === "string" ? base64 : "";
  const turi = TURLAR.find(([boshi]) => matn.startsWith(boshi))?.[1];
  const baytlar = new Uint8Array(Buffer.from(matn, "base64"));
  if (!turi || baytlar.length > ENG_KATTA) throw notogri("Rasmni o'qib bo'lmadi");
  return { turi, baytlar };
}
