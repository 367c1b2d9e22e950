// Builds the browser version for the sample server, unless these very sources were built before.
// Run by itself it prints the folder; named another Expo project of this repository, it builds that one.
import { createHash } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { setTimeout as kut } from "node:timers/promises";
import { fileURLToPath } from "node:url";
import { asosiy, ILDIZ, Tugat, yurit } from "./jarayon.mjs";

const ILOVA = ["access", "app", "assets", "data", "domain", "platform", "queue", "screens", "ui", "app.json"];
const UMUMIY = ["babel.config.js", "metro.config.js", "package-lock.json", "tsconfig.json"];
const JOY = join(ILDIZ, ".cache", "veb");
const BIR_SOAT = 3_600_000;

function* fayllar(yol) {
  if (!existsSync(join(ILDIZ, yol))) return;
  if (!statSync(join(ILDIZ, yol)).isDirectory()) yield yol;
  else
    for (const nom of readdirSync(join(ILDIZ, yol)).sort())
      if (!nom.startsWith(".")) yield* fayllar(`${yol}/${nom}`);
}

function iz(manbalar) {
  const h = createHash("sha256");
  for (const yol of manbalar.flatMap((m) => [...fayllar(m)]))
    if (!/\.(test|memory)\.tsx?$/.test(yol)) h.update(yol).update(readFileSync(join(ILDIZ, yol)));
  return h.digest("hex").slice(0, 16);
}

const QULF = join(ILDIZ, ".cache", "veb.qulf");

const tirikmi = (pid) => {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
};

/** One build at a time: each takes all cores, and whoever waited often finds the build that he wanted. */
async function navbatda(ish) {
  mkdirSync(join(ILDIZ, ".cache"), { recursive: true });
  for (;;) {
    try {
      writeFileSync(QULF, String(process.pid), { flag: "wx" });
      break;
    } catch {
      let pid = 0;
      try {
        pid = Number(readFileSync(QULF, "utf8"));
      } catch {
        continue;
      }
      if (pid && !tirikmi(pid)) rmSync(QULF, { force: true });
      else await kut(500);
    }
  }
  try {
    return await ish();
  } finally {
    rmSync(QULF, { force: true });
  }
}

export const vebQur = (loyiha = "") => navbatda(() => qur(loyiha));

async function qur(loyiha) {
  // Each state of the sources has a folder of its own, so a build never pulls away what a running server serves
  const joy = join(JOY, iz([...UMUMIY, ...(loyiha ? [loyiha] : ILOVA)]));
  if (!existsSync(joy)) {
    console.error("Building the browser version…");
    const vaqtincha = `${joy}.${process.pid}`;
    const { kod, matn } = await yurit(
      process.execPath,
      [join(ILDIZ, "node_modules/expo/bin/cli"), "export", "--platform", "web", "--output-dir", vaqtincha],
      {
        cwd: join(ILDIZ, loyiha),
        env: { EXPO_PUBLIC_NAMUNA: "1", EXPO_NO_TELEMETRY: "1", EXPO_OFFLINE: "1", CI: "1" },
      },
    );
    if (kod !== 0) {
      rmSync(vaqtincha, { recursive: true, force: true });
      console.error(matn.trim());
      throw new Tugat("The browser version could not be built; the reason stands above.");
    }
    if (existsSync(joy)) rmSync(vaqtincha, { recursive: true });
    else renameSync(vaqtincha, joy);
  }
  utimesSync(joy, new Date(), new Date());
  for (const nom of readdirSync(JOY))
    if (Date.now() - statSync(join(JOY, nom)).mtimeMs > BIR_SOAT) rmSync(join(JOY, nom), { recursive: true });
  return joy;
}

if (process.argv[1] === fileURLToPath(import.meta.url))
  asosiy(async () => console.log(await vebQur(process.argv[2])));
