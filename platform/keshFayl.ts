import { Directory, File, Paths } from "expo-file-system";
import type { KeshFayl } from "./turlar";

const fayl = (yol: string) => new File(Paths.cache, yol);
const katalog = (yol: string) => new Directory(Paths.cache, yol);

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
