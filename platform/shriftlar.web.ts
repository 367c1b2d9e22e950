import type { Shriftlar } from "./turlar";

const tayyor = new Set<string>();

/** The browser fetches a font when a text first asks for it: to wait for all of them would hold up the first page. */
export const shriftlar: Shriftlar = {
  async yukla(toplam, nima) {
    const display = nima === "matn" ? "swap" : "block";
    for (const [oila, manba] of Object.entries(toplam)) {
      const fayllar = typeof manba === "object" ? manba : { normal: manba };
      for (const [weight, fayl] of Object.entries(fayllar))
        document.fonts.add(new FontFace(oila, `url(${fayl})`, { display, weight }));
      tayyor.add(oila);
    }
  },
  bormi: (oila) => tayyor.has(oila),
};
