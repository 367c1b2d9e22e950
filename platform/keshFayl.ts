import { Directory, File, Paths } from "expo-file-system";
import type { KeshFayl } from "./turlar";

/**
 * Android empties its cache folder on a full phone, and so does any cleaner. What the app opens with where there is no
 * network lies beside the queue, out of their reach.
 */
const joyi = (yol: string) => (/^kesh(\/|$)/.test(yol) ? Paths.document : Paths.cache);
const fayl = (yol: string) => new File(joyi(yol), yol);
const katalog = (yol: string) => new Directory(joyi(yol), yol);

export const keshFayl: KeshFayl = {
  async oqi(yol) {
    const f = fayl(yol);
    return f.exists ? f.text() : null;
  },
  bormi: async (yol) => fayl(yol).exists,
  async yoz(yol, matn) {
    const f = fayl(yol);
    if (!f.exists) f.create({ intermediates: true });
    f.write(matn);
  },
  kochir: (dan, ga) => fayl(dan).move(fayl(ga), { overwrite: true }),
  async ochir(yol) {
    const f = fayl(yol);
    if (f.exists) f.delete();
  },
  async katalogOchir(yol) {
    const k = katalog(yol);
    if (k.exists) k.delete();
  },
  async royxat(yol) {
    const k = katalog(yol);
    return k.exists ? k.list().map((x) => x.name) : [];
  },
};
