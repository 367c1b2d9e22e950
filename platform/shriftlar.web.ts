import type { Shriftlar } from "./turlar";

const tayyor = new Set<string>();

/** By the page's own means: the library's style rules and repeated questions delay the first frame. */
export const shriftlar: Shriftlar = {
  async yukla(toplam) {
    await Promise.all(
      Object.entries(toplam).map(async ([oila, manba]) => {
        const shrift = new FontFace(oila, `url(${manba})`);
        document.fonts.add(shrift);
        await shrift.load();
        tayyor.add(oila);
      }),
    );
  },
  bormi: (oila) => tayyor.has(oila),
};
