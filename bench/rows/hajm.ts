/*
 * Reports how big the built bundles are, raw and gzipped, reading what lies on disk; a folder that
 * doesn't exist gives a text instead of an error.
 */
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { vebPapkasi } from "../olchov";

const mb = (bayt: number) => `${(bayt / 1e6).toFixed(2)} MB`;

function hajm(papka: string, tur: string): string {
  if (!existsSync(papka)) return "not built";
  const fayllar = readdirSync(papka, { recursive: true, encoding: "utf8" }).filter((f) => f.endsWith(tur));
  // Joined before compressing, so the second figure is for one stream, not a sum over files.
  const baytlar = Buffer.concat(fayllar.map((f) => readFileSync(join(papka, f))));
  return `${mb(baytlar.length)}, compressed ${mb(gzipSync(baytlar).length)}`;
}

export default {
  "Browser bundle": () => hajm(vebPapkasi(), ".js"),
  "Android bundle (as .ci/run left it)": () => hajm("dist/android", ".hbc"),
};
