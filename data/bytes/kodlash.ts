const KODLA = new TextEncoder();
const OCH = new TextDecoder();

/** JSON text never holds half a surrogate pair, so the standard coder gives every text back unchanged. */
export const utf8Kodla = (matn: string): Uint8Array => KODLA.encode(matn);
export const utf8Och = (baytlar: Uint8Array): string => OCH.decode(baytlar);

// Function.apply takes no more arguments than the stack holds
const BOLAK = 8192;

export function b64Kodla(baytlar: Uint8Array): string {
  let matn = "";
  for (let i = 0; i < baytlar.length; i += BOLAK)
    // Spread, the phone's engine would walk through an iterator, byte by byte: five times slower
    matn += String.fromCharCode.apply(null, baytlar.subarray(i, i + BOLAK) as ArrayLike<number> as number[]);
  return btoa(matn);
}

/** Null for anything but standard Base64 with its "=" fill. */
export function b64Och(matn: string): Uint8Array | null {
  if (matn.length % 4 !== 0 || !/^[A-Za-z0-9+/]*={0,2}$/.test(matn)) return null;
  const ikkilik = atob(matn);
  const baytlar = new Uint8Array(ikkilik.length);
  for (let i = 0; i < ikkilik.length; i++) baytlar[i] = ikkilik.charCodeAt(i);
  return baytlar;
}

export function hexKodla(baytlar: Uint8Array): string {
  return Array.from(baytlar, (b) => b.toString(16).padStart(2, "0")).join("");
}

/** Null for anything but lower-case hex of whole bytes. */
export function hexOch(matn: string | null): Uint8Array | null {
  if (matn == null || !/^(?:[0-9a-f]{2})*$/.test(matn)) return null;
  return Uint8Array.from(matn.match(/../g) ?? [], (juft) => Number.parseInt(juft, 16));
}
