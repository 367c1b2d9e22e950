import type { BugunJavobi } from "../today/javoblar";
import type { KeshEga } from "./keshEga";
import { birlikYoli, OFLAYN_YOL } from "./oflaynYollar";
import { xotiraEgasi, xotiraNusxasi } from "./xotira";

/**
 * Takes the copies that the first page is drawn from into memory before it stands: its first frame then shows the
 * day, and no skeleton.
 */
export async function birinchiSahifaniTayyorla(ega: KeshEga, iz: string): Promise<void> {
  const xotira = xotiraEgasi(iz);
  const ol = async (yol: string) => {
    const nusxa = await ega.oqi(yol).catch(() => null);
    // A page marks an old copy as such, which memory can't tell
    if (!nusxa || nusxa.eski) return null;
    const { data, olingan } = nusxa;
    if (!xotira.has(yol)) xotira.set(yol, xotiraNusxasi(data, olingan));
    return data;
  };
  const birlikNusxasi = async () => {
    const bugun = (await ol(OFLAYN_YOL.bugun)) as BugunJavobi | null;
    const birlik = bugun?.birliklar[0];
    if (birlik) await ol(birlikYoli(birlik, null));
  };
  await Promise.all([birlikNusxasi(), ol(OFLAYN_YOL.vazifalar)]);
}
