import type { Hujjatlar } from "./turlar";

const BOSH = "hujjat:";

// All windows of one browser share these files. Two of them sending the same queue would undo each other's
// changes, so one holds the lock for as long as it lives. A page that is being reloaded gives it back late.
const QULF = "hujjatlar";
const QULF_KUTISH_MS = 1000;

let band = false;
const tinglovchilar = new Set<() => void>();

async function qulfla(): Promise<void> {
  try {
    const signal = AbortSignal.timeout(QULF_KUTISH_MS);
    await navigator.locks.request(QULF, { signal }, () => new Promise(() => {}));
  } catch {
    // On a busy machine a free lock may come late, too
    const { held } = await navigator.locks.query();
    if (!held?.some(({ name }) => name === QULF)) return qulfla();
    band = true;
    for (const ish of tinglovchilar) ish();
  }
}
void qulfla();

function yozishMumkin(): void {
  if (band) throw new Error("Ilova boshqa oynada ochiq");
}

export const hujjatlar: Hujjatlar = {
  oqi: (nom) => localStorage.getItem(BOSH + nom),
  bormi: (nom) => localStorage.getItem(BOSH + nom) !== null,
  yoz(nom, matn) {
    yozishMumkin();
    localStorage.setItem(BOSH + nom, matn);
  },
  kochir(dan, ga) {
    yozishMumkin();
    const matn = localStorage.getItem(BOSH + dan);
    if (matn === null) throw new Error(`Fayl topilmadi: ${dan}`);
    localStorage.setItem(BOSH + ga, matn);
    localStorage.removeItem(BOSH + dan);
  },
  ochir(nom) {
    yozishMumkin();
    localStorage.removeItem(BOSH + nom);
  },
  diskka: () => {},
  royxat: () =>
    Object.keys(localStorage)
      .filter((k) => k.startsWith(BOSH))
      .map((k) => k.slice(BOSH.length)),
  boshqaOynada(ish) {
    if (band) ish();
    tinglovchilar.add(ish);
    return () => tinglovchilar.delete(ish);
  },
};
