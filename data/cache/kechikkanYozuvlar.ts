import type { KeshEga } from "./keshEga";
import { keshEpoxasi } from "./keshMuhiti";

interface Kutgan {
  iz: string;
  epoxa: number;
  ish: (ega: KeshEga) => void;
}

const ENG_KOP = 64;
let ochiq: { iz: string; ega: KeshEga } | null = null;
let kutganlar: Kutgan[] = [];

/**
 * Takes over what a page had fetched but could not keep: it was left before the cache had opened. Without this the
 * day seen right after a sign-in would be missing at the next start without a network.
 */
export function keshgaTopshir(kutgan: Kutgan): void {
  if (ochiq?.iz === kutgan.iz && ochiq.ega.faol) kutgan.ish(ochiq.ega);
  else kutganlar = [...kutganlar.slice(1 - ENG_KOP), kutgan];
}

export function keshOchildi(iz: string, ega: KeshEga): void {
  ochiq = { iz, ega };
  const hozirgi = kutganlar;
  kutganlar = [];
  for (const k of hozirgi) if (k.iz === iz && k.epoxa === keshEpoxasi()) k.ish(ega);
}

/** Signing out: what still waited must not stay in memory. */
export function kechikkanlarniTozala(): void {
  ochiq = null;
  kutganlar = [];
}
