import type { Shriftlar } from "./turlar";

const tayyor = new Set<string>();

/** The browser fetches a font when a text first asks for it: to wait for all of them would hold up the first page. */
export const shriftlar: Shriftlar = {
  async yukla(toplam, nima) {
    const display = nima === "matn" ? "swap" : "block";
    for (const [oila, manba] of Object.entries(toplam)) {
      document.fonts.add(new FontFace(oila, `url(${manba})`, { display }));
      tayyor.add(oila);
    }
  },
  bormi: (oila) => tayyor.has(oila),
};
