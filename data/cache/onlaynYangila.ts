import { vaqt } from "@/platform/vaqt";

/** When the network returns, the screens that show stored data reload, two at a time. */
const ONLAYN_YANGILA_PARALLEL = 2;
/** A reload that hangs no longer holds the others back. */
const ONLAYN_YANGILA_MAX_MS = 15_000;

interface Yuklovchi {
  kerak: () => boolean;
  ish: () => Promise<unknown>;
}

const royxat = new Map<object, Yuklovchi>();
const band = new Set<object>();
const navbat: object[] = [];
/** Asked for once more while they were loading: their answer may be older than what was saved since. */
const yana = new Set<object>();
let faol = 0;

export function onlaynYangilaRoyxat(belgi: object, yuklovchi: Yuklovchi): () => void {
  royxat.set(belgi, yuklovchi);
  return () => {
    if (royxat.get(belgi) === yuklovchi) royxat.delete(belgi);
  };
}

function yurgiz(): void {
  while (faol < ONLAYN_YANGILA_PARALLEL) {
    const belgi = navbat.shift();
    if (!belgi) return;
    const yuklovchi = royxat.get(belgi);
    if (!yuklovchi) {
      band.delete(belgi);
      continue;
    }
    faol++;
    let tugadi = false;
    const tugat = () => {
      if (tugadi) return;
      tugadi = true;
      taymerBekor();
      faol--;
      if (yana.delete(belgi)) navbat.push(belgi);
      else band.delete(belgi);
      yurgiz();
    };
    const taymerBekor = vaqt.taymer(tugat, ONLAYN_YANGILA_MAX_MS);
    // started in a promise, so that a throw counts as an end too
    void Promise.resolve().then(yuklovchi.ish).then(tugat, tugat);
  }
}

/** Answers how many loaders were queued. `hammasi`: those with fresh data, too. */
export function onlaynYangilaIshga(hammasi = false): number {
  let soni = 0;
  for (const [belgi, yuklovchi] of royxat) {
    if (hammasi && band.has(belgi) && !navbat.includes(belgi)) yana.add(belgi);
    if (band.has(belgi) || !(hammasi || yuklovchi.kerak())) continue;
    band.add(belgi);
    navbat.push(belgi);
    soni++;
  }
  yurgiz();
  return soni;
}

export function onlaynYangilaHolati(): { royxat: number; navbatda: number; faol: number } {
  return { royxat: royxat.size, navbatda: navbat.length, faol };
}
