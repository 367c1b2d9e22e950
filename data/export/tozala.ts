import { keshFayl } from "@/platform/keshFayl";

/** The folders of prepared files, and where the platform leaves what it printed, picked and fetched. */
const PAPKALAR = /^(eksport-\d+|Print|ImagePicker|http-cache)$/;

/** All of it lies in the cache folder as plain files, so it goes when its user signs out. */
export async function eksportlarniTozala(): Promise<void> {
  for (const nom of await keshFayl.royxat("")) if (PAPKALAR.test(nom)) await keshFayl.katalogOchir(nom);
}
