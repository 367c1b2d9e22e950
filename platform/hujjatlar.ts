import { requireOptionalNativeModule } from "expo";
import { File, Paths } from "expo-file-system";
import type { Hujjatlar } from "./turlar";

// Of this repository, in modules/: the ready-made package leaves what it writes in the system's memory.
const disk = requireOptionalNativeModule<{ kutib(nom: string): void; fonda(nom: string): Promise<void> }>(
  "VexoraDiskka",
);

const fayl = (nom: string) => new File(Paths.document, nom);

export const hujjatlar: Hujjatlar = {
  oqi(nom) {
    const f = fayl(nom);
    return f.exists ? f.textSync() : null;
  },
  bormi: (nom) => fayl(nom).exists,
  yoz: (nom, matn) => fayl(nom).write(matn),
  kochir(dan, ga) {
    fayl(dan).moveSync(fayl(ga), { overwrite: true });
    // A file that is gone by then has been replaced, and its successor has a call of its own
    disk?.fonda(ga).catch(() => {});
  },
  ochir(nom) {
    const f = fayl(nom);
    if (f.exists) f.delete();
  },
  diskka: (nom) => disk?.kutib(nom),
  royxat: () =>
    Paths.document
      .list()
      .filter((x) => x instanceof File)
      .map((x) => x.name),
  boshqaOynada: () => () => {},
};
