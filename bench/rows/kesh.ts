/*
 * Times the reading of one cached record in a store of 300. `oqish` empties the test files, opens
 * the cache for `KIM`, writes the records and reads the big one once before it is timed.
 */
import { KeshEga, YOZUV_MAX_BAYT } from "@/data/cache/keshEga";
import { keshEpoxasi, keshMuhiti } from "@/data/cache/keshMuhiti";
import { fayllar } from "@/testing/fayllar";
import { birChaqiriq } from "../olchov";

const KIM = {
  api: "https://server.sinov",
  userId: "u1",
  xojalikId: "x1",
  rol: "EGASI",
  ruxsatlar: [],
  qatorTaqiqlari: [],
  joylar: [],
  xojaliklar: ["x1"],
};

/** One record of about this size among 300, read and decrypted. */
async function oqish(bayt: number): Promise<number> {
  fayllar.nolla();
  const ega = (await KeshEga.och(keshMuhiti, KIM))!;
  const qator = { id: "mijoz-1", ism: "Oʻktam aka", qarzTiyin: 123_456_700, sana: "2026-01-15" };
  // Repeats one row until its JSON comes to about `bayt`, counted in characters.
  const data = Array.from({ length: Math.floor(bayt / (JSON.stringify(qator).length + 3)) }, () => qator);
  for (let i = 0; i < 300; i++)
    await ega.yoz(`/pul/mijoz/${i}`, i === 0 ? data : [qator], keshMuhiti.hozir(), keshEpoxasi());
  // Without this check a record that wasn't stored would be timed as a very fast read.
  if (!(await ega.oqi("/pul/mijoz/0"))) throw new Error("the record isn't there");
  return birChaqiriq(() => ega.oqi("/pul/mijoz/0"));
}

export default {
  "cache: a record of 20 KB, decrypted": () => oqish(20_000),
  "cache: the largest record, 256 KB, decrypted": () => oqish(YOZUV_MAX_BAYT - 1000),
};
