import type { Shriftlar } from "./turlar";

const tayyor = new Set<string>();

export const shriftlar: Shriftlar = {
  async yukla(toplam) {
    for (const [oila, manba] of Object.entries(toplam)) {
      document.fonts.add(new FontFace(oila, `url(${manba})`, { display: "swap" }));
      tayyor.add(oila);
    }
  },
  bormi: (oila) => tayyor.has(oila),
};
