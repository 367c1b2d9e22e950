import { isValidElement, type ReactNode } from "react";

function uslubOlchami(uslub: unknown): number | undefined {
  if (Array.isArray(uslub)) return uslub.map(uslubOlchami).findLast((x) => x !== undefined);
  return (uslub as { fontSize?: number } | null | undefined)?.fontSize;
}

/** Font sizes in a text: its own, and those of the texts nested in it. */
function olchamlar(ichi: ReactNode, tashqi: number): number[] {
  if (Array.isArray(ichi)) return ichi.flatMap((x) => olchamlar(x, tashqi));
  if (!isValidElement<{ style?: unknown; children?: ReactNode }>(ichi)) return [tashqi];
  return olchamlar(ichi.props.children, uslubOlchami(ichi.props.style) ?? tashqi);
}

/**
 * How small Android may make a text that shrinks to its line. It tries the middle between that size and the largest
 * first, with no part below the limit, and then scales the parts up again: a unit smaller than the limit would come
 * out larger than it was, even where everything fits.
 */
export function engKichikOlcham(ichi: ReactNode, fontSize: number, ulush: number): number {
  const hammasi = [fontSize, ...olchamlar(ichi, fontSize)];
  const [kichik, katta] = [Math.min(...hammasi), Math.max(...hammasi)];
  return Math.min(fontSize * ulush, (kichik * katta) / (2 * katta - kichik));
}
