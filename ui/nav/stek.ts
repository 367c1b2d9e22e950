import type { EkranMarshruti, EkranNomi } from "./marshrut";

/** The pages of one tab, bottom first; never empty. */
export type Stek = readonly EkranMarshruti[];

/** Each stack gets a root record of its own: entries are told apart by identity. */
export function ildizYasa(): EkranMarshruti {
  return { nom: "ildiz" };
}

/** Ends a flow: the page that started it, and all above it, give way to `marshrut`. */
export function oqimYakuniStegi(stek: Stek, nom: EkranNomi, marshrut: EkranMarshruti): EkranMarshruti[] {
  const joy = stek.findLastIndex((m, i) => i > 0 && m.nom === nom);
  if (joy > 0) return [...stek.slice(0, joy), marshrut];
  if (marshrut.nom === "ildiz" && stek[0]?.nom !== nom)
    return stek.length > 1 ? stek.slice(0, -1) : [...stek];
  return [...stek.slice(0, -1), marshrut];
}

/** After a save: back to the page if it is open below, else the tab's root alone. */
export function saqlashdanKeyingiStek(
  stek: Stek,
  marshrut: EkranMarshruti,
  ildiz: EkranMarshruti | null,
): EkranMarshruti[] {
  if (!ildiz || stek.some((m, i) => i > 0 && m.nom === marshrut.nom)) {
    return oqimYakuniStegi(stek, marshrut.nom, marshrut);
  }
  return [ildiz];
}
