import { Directory, File, Paths } from "expo-file-system";
import * as IntentLauncher from "expo-intent-launcher";
import * as Print from "expo-print";
import * as Sharing from "expo-sharing";
import type { Fayllar } from "./turlar";

/** Lets the app that opens the file read it. */
const OQISH_RUXSATI = 1;

export const fayl: Fayllar = {
  async pdf(html, eni, boyi) {
    const { uri } = await Print.printToFileAsync({ html, width: eni, height: boyi });
    return uri;
  },
  async keshgaYoz(yol, baytlar) {
    const f = new File(Paths.cache, yol);
    f.create({ intermediates: true, overwrite: true });
    f.write(baytlar);
    // On a full disk it stops half-way and says nothing
    if (f.size !== baytlar.length) throw new Error("Telefonda joy yetmadi");
    return f.uri;
  },
  baytlar: (manzil) => new File(manzil).bytes(),
  ulasha: () => Sharing.isAvailableAsync(),
  ulash: (manzil, mime, sarlavha) => Sharing.shareAsync(manzil, { mimeType: mime, dialogTitle: sarlavha }),
  async och(manzil, mime) {
    await IntentLauncher.startActivityAsync("android.intent.action.VIEW", {
      data: new File(manzil).contentUri,
      flags: OQISH_RUXSATI,
      type: mime,
    });
  },
  async papkaTanla(boshi) {
    try {
      return (await Directory.pickDirectoryAsync(boshi)).uri;
    } catch (x) {
      if (/cancel/i.test(String(x))) return null;
      throw x;
    }
  },
  // Addresses of shared storage end in "volume:path", so a file right under the volume brings that along.
  papkaRoyxati: async (papka) => new Directory(papka).list().map((x) => x.name.replace(/^.*:/, "")),
  async papkagaYoz(papka, nom, mime, baytlar) {
    const f = new Directory(papka).createFile(nom, mime);
    try {
      f.write(baytlar);
    } catch (x) {
      f.delete();
      throw x;
    }
    return f.name.replace(/^.*:/, "") || nom;
  },
};
