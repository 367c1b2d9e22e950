import { keshFayl } from "@/platform/keshFayl";

/** The folders of prepared files, and the one where the platform leaves what it printed. */
const PAPKALAR = /^(eksport-\d+|Print)$/;

/** Reports lie in the cache folder as plain files, so they go when their user signs out. */
export async function eksportlarniTozala(): Promise<void> {
  for (const nom of await keshFayl.royxat("")) if (PAPKALAR.test(nom)) await keshFayl.katalogOchir(nom);
}
