import type { KeshFayl } from "./turlar";

const OMBOR = "fayllar";

function natija<T>(s: IDBRequest<T>): Promise<T> {
  return new Promise((hal, rad) => {
    s.onsuccess = () => hal(s.result);
    s.onerror = () => rad(s.error);
  });
}

let baza: Promise<IDBDatabase> | null = null;

async function ombor(rejim: IDBTransactionMode): Promise<IDBObjectStore> {
  if (!baza) {
    const ochish = indexedDB.open("kesh", 1);
    ochish.onupgradeneeded = () => ochish.result.createObjectStore(OMBOR);
    baza = natija(ochish);
  }
  return (await baza).transaction(OMBOR, rejim).objectStore(OMBOR);
}

/** What the paths in a folder begin with; the empty path is the cache folder itself. */
const boshi = (yol: string) => yol && `${yol}/`;
const ichida = (yol: string) => IDBKeyRange.bound(boshi(yol), `${boshi(yol)}\uffff`);

/** Paths are keys; a folder is what the paths in it begin with. */
export const keshFayl: KeshFayl = {
  oqi: async (yol) => (await natija((await ombor("readonly")).get(yol))) ?? null,
  bormi: async (yol) => (await natija((await ombor("readonly")).count(yol))) > 0,
  yoz: async (yol, matn) => {
    await natija((await ombor("readwrite")).put(matn, yol));
  },
  async kochir(dan, ga) {
    const o = await ombor("readwrite");
    const matn = await natija(o.get(dan));
    if (matn === undefined) throw new Error(`Fayl topilmadi: ${dan}`);
    o.put(matn, ga);
    await natija(o.delete(dan));
  },
  ochir: async (yol) => natija((await ombor("readwrite")).delete(yol)),
  katalogOchir: async (yol) => natija((await ombor("readwrite")).delete(ichida(yol))),
  async royxat(yol) {
    const yollar = await natija((await ombor("readonly")).getAllKeys(ichida(yol)));
    return [...new Set(yollar.map((y) => String(y).slice(boshi(yol).length).split("/")[0]!))];
  },
};
