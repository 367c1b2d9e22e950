import type { KeshEga } from "./keshEga";
import { keshEpoxasi } from "./keshMuhiti";

interface Kutgan {
  iz: string;
  epoxa: number;
  ish: (ega: KeshEga) => Promise<unknown>;
}

const ENG_KOP = 64;
let ochiq: { iz: string; ega: KeshEga } | null = null;
let kutganlar: Kutgan[] = [];

/** A failure of the cache is as good as no copy. */
const bajar = ({ ish }: Kutgan, ega: KeshEga): void => void ish(ega).catch(() => {});

/**
 * Reads or writes in the cache of one identity, now or as soon as it has opened. By then the page may have been left:
 * the day seen right after a sign-in would otherwise be missing at the next start without a network.
 */
export function keshgaTopshir(kutgan: Kutgan): void {
  if (ochiq?.iz === kutgan.iz && ochiq.ega.faol) bajar(kutgan, ochiq.ega);
  else kutganlar = [...kutganlar.slice(1 - ENG_KOP), kutgan];
}

export function keshOchildi(iz: string, ega: KeshEga): void {
  ochiq = { iz, ega };
  const hozirgi = kutganlar;
  kutganlar = [];
  for (const k of hozirgi) if (k.iz === iz && k.epoxa === keshEpoxasi()) bajar(k, ega);
}

/** Signing out: what still waited must not stay in memory. */
export function kechikkanlarniTozala(): void {
  ochiq = null;
  kutganlar = [];
}
