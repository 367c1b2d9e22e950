import { readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { asosiy, ILDIZ, npm, yurit } from "./jarayon.mjs";
import { paketlarniTayyorla } from "./paketlar.mjs";
import { vebQur } from "./veb.mjs";

const VITEST = ".cache/vitest.json";
const PLAYWRIGHT = ".cache/playwright.json";

/** What a runner counted. One that broke off before it could count has failed once. */
function hisob(yol, oqi) {
  try {
    return oqi(JSON.parse(readFileSync(join(ILDIZ, yol), "utf8")));
  } catch {
    return { otdi: 0, yiqildi: 1 };
  }
}
const vitestHisobi = (h) => ({
  otdi: h.numPassedTests,
  // A file that can't be loaded fails without a test of its own
  yiqildi:
    h.numFailedTests +
    h.testResults.filter((f) => f.status === "failed" && f.assertionResults.length === 0).length,
});
const playwrightHisobi = (h) => ({
  otdi: h.stats.expected + h.stats.flaky,
  yiqildi: h.stats.unexpected + (h.stats.expected + h.stats.unexpected ? 0 : h.errors.length),
});

async function bajar(nom, ish) {
  const { kod, matn } = await ish;
  console.log(`\n── ${nom}${kod === 0 ? "" : ": FAILED"}\n${matn.trim()}`);
  return kod === 0;
}

asosiy(async () => {
  await paketlarniTayyorla();
  for (const yol of [VITEST, PLAYWRIGHT]) rmSync(join(ILDIZ, yol), { force: true });

  const bin = (nom, argumentlar, sozlama) =>
    yurit(process.execPath, [join("node_modules", nom), ...argumentlar], sozlama);
  const [tekshiruv, mantiq, veb] = await Promise.all([
    bajar("types and lint", npm(["run", "--silent", "check"])),
    bajar(
      "logic tests",
      bin("vitest/vitest.mjs", [
        "run",
        "--reporter=default",
        "--reporter=json",
        `--outputFile.json=${VITEST}`,
      ]),
    ),
    vebQur().catch((xato) => console.error(xato.message)),
  ]);

  let brauzer = false;
  if (veb) {
    console.log("\n── browser tests");
    const env = { PLAYWRIGHT_JSON_OUTPUT_NAME: PLAYWRIGHT, VEXORA_VEB: veb };
    const { kod } = await bin("@playwright/test/cli.js", ["test", "--reporter=list,json"], {
      env,
      korinsin: true,
    });
    brauzer = kod === 0;
  }

  const jami = [hisob(VITEST, vitestHisobi), hisob(PLAYWRIGHT, playwrightHisobi)];
  const yigindi = (maydon) => jami.reduce((s, h) => s + h[maydon], 0);
  console.log(`\n${tekshiruv ? "" : "Types or lint failed, see above.\n"}`);
  console.log(`${yigindi("otdi")} passed, ${yigindi("yiqildi")} failed`);
  process.exit(tekshiruv && mantiq && brauzer ? 0 : 1);
});
