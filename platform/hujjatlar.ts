import { File, Paths } from "expo-file-system";
import type { Hujjatlar } from "./turlar";

const fayl = (nom: string) => new File(Paths.document, nom);

export const hujjatlar: Hujjatlar = {
  oqi(nom) {
    const f = fayl(nom);
    return f.exists ? f.textSync() : null;
  },
  bormi: (nom) => fayl(nom).exists,
  yoz: (nom, matn) => fayl(nom).write(matn),
  kochir: (dan, ga) => fayl(dan).moveSync(fayl(ga), { overwrite: true }),
  ochir(nom) {
    const f = fayl(nom);
    if (f.exists) f.delete();
  },
  royxat: () =>
    Paths.document
      .list()
      .filter((x) => x instanceof File)
      .map((x) => x.name),
  boshqaOynada: () => () => {},
};
