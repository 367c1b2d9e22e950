import type { Fayllar } from "./turlar";

const PAPKA = "Yuklanmalar";

function blobManzil(mazmun: BlobPart, tur: string): string {
  return URL.createObjectURL(new Blob([mazmun], { type: tur }));
}

async function yuklabOl(manzil: string, nom: string): Promise<void> {
  const blob = await (await fetch(manzil)).blob();
  const a = document.createElement("a");
  a.href = manzil;
  // What was to be printed is still a page here, see `pdf`.
  a.download = (await blob.slice(0, 1).text()) === "<" ? nom.replace(/\.pdf$/, ".html") : nom;
  a.click();
}

/** Files are addresses of blobs, and every way to hand one on is a download. */
export const fayl: Fayllar = {
  // A page can't print to a file without asking: the document stays the page that the phone would print.
  pdf: async (html) => blobManzil(html, "text/html"),
  keshgaYoz: async (_yol, baytlar) => blobManzil(baytlar as BlobPart, "application/octet-stream"),
  baytlar: async (manzil) => new Uint8Array(await (await fetch(manzil)).arrayBuffer()),
  ulasha: async () => true,
  ulash: (manzil, _mime, sarlavha) => yuklabOl(manzil, sarlavha),
  async och(manzil) {
    window.open(manzil, "_blank", "noopener");
  },
  papkaTanla: async () => PAPKA,
  papkaRoyxati: async () => [],
  async papkagaYoz(_papka, nom, mime, baytlar) {
    await yuklabOl(blobManzil(baytlar as BlobPart, mime), nom);
    return nom;
  },
};
