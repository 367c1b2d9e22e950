import { hujjatlar } from "./hujjatlar";
import { keshFayl } from "./keshFayl";
import type { Hujjatlar, KeshFayl } from "./turlar";

/**
 * Files that are replaced whole: after a kill at any moment a reader finds the old text or the new one.
 *
 * The new text goes to NAME.tmp, which then moves over NAME. The phone's move deletes NAME before it renames,
 * so for a moment the ".tmp" is the only copy: a reader that finds no NAME adopts it, a writer never starts
 * over it, and a deletion takes it away first, or it would come back.
 */
type Butunmi = (matn: string) => boolean;

/** A document cut short lacks its closing bracket. */
const jsonmi: Butunmi = (matn) => {
  try {
    JSON.parse(matn);
    return true;
  } catch {
    return false;
  }
};

const vaqtincha = (nom: string) => `${nom}.tmp`;

// One logic for both folders: each `yield` is one call on the disk, which the cache answers with a promise.
type Disk = Hujjatlar | KeshFayl;
type Amal<T> = Generator<unknown, T, unknown>;

/** The text of a whole ".tmp". */
function* yolgizNusxa(disk: Disk, nom: string, butunmi: Butunmi): Amal<string | null> {
  const matn = (yield disk.oqi(vaqtincha(nom))) as string | null;
  return matn !== null && butunmi(matn) ? matn : null;
}

function* oqish(disk: Disk, nom: string, butunmi: Butunmi): Amal<string | null> {
  const asl = (yield disk.oqi(nom)) as string | null;
  if (asl !== null) return asl;
  const yangi = yield* yolgizNusxa(disk, nom, butunmi);
  if (yangi === null) return null;
  try {
    yield disk.kochir(vaqtincha(nom), nom);
  } catch {
    // it can be read where it lies; a writer insists on the move
  }
  return yangi;
}

function* yozish(
  disk: Disk,
  nom: string,
  matn: string,
  butunmi: Butunmi,
  diskka = (_nom: string) => {},
): Amal<void> {
  if (!(yield disk.bormi(nom)) && (yield* yolgizNusxa(disk, nom, butunmi)) !== null)
    yield disk.kochir(vaqtincha(nom), nom);
  yield disk.yoz(vaqtincha(nom), matn);
  diskka(vaqtincha(nom));
  yield disk.kochir(vaqtincha(nom), nom);
  diskka(nom);
}

function* ochirish(disk: Disk, nom: string): Amal<void> {
  yield disk.ochir(vaqtincha(nom));
  yield disk.ochir(nom);
}

function darhol<T>(amal: Amal<T>): T {
  let q = amal.next();
  while (!q.done) q = amal.next(q.value);
  return q.value;
}

async function kutib<T>(amal: Amal<T>): Promise<T> {
  let q = amal.next();
  while (!q.done) {
    let javob: unknown;
    try {
      javob = await q.value;
    } catch (xato) {
      q = amal.throw(xato);
      continue;
    }
    q = amal.next(javob);
  }
  return q.value;
}

/** Null when there is no such file. `butunmi` tells a whole text from one that was cut while being written. */
export const butunOqi = (nom: string, butunmi = jsonmi) => darhol(oqish(hujjatlar, nom, butunmi));
export const butunYoz = (nom: string, matn: string, butunmi = jsonmi) =>
  darhol(yozish(hujjatlar, nom, matn, butunmi));
/** Not even a power cut takes the text or its forerunner; too slow for every key press. */
export const butunDiskkaYoz = (nom: string, matn: string) =>
  darhol(yozish(hujjatlar, nom, matn, jsonmi, hujjatlar.diskka));
export const butunOchir = (nom: string) => darhol(ochirish(hujjatlar, nom));

/** The same for the cache folder. Calls on one path must not overlap. */
export const butunKeshOqi = (yol: string, butunmi = jsonmi, disk: KeshFayl = keshFayl) =>
  kutib(oqish(disk, yol, butunmi));
export const butunKeshYoz = (yol: string, matn: string, butunmi = jsonmi, disk: KeshFayl = keshFayl) =>
  kutib(yozish(disk, yol, matn, butunmi));
export const butunKeshOchir = (yol: string, disk: KeshFayl = keshFayl) => kutib(ochirish(disk, yol));
