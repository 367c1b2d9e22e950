// Installs the packages when they are missing or differ from the locked list.
import { mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { setTimeout as kut } from "node:timers/promises";
import { ILDIZ, npm, Tugat } from "./jarayon.mjs";

// Names the process that installs. One that is gone left half-written packages behind.
const BELGI = join(ILDIZ, ".cache", "ornatish");

const paketlar = (yol) => JSON.parse(readFileSync(join(ILDIZ, yol), "utf8")).packages;

function joyidami() {
  let bor;
  try {
    bor = paketlar("node_modules/.package-lock.json");
  } catch {
    return false;
  }
  return Object.entries(paketlar("package-lock.json")).every(
    // An optional package for another system is rightly absent
    ([yol, p]) => yol === "" || (bor[yol] ? bor[yol].version === p.version : p.optional),
  );
}

/** "bosh" when nobody installs, "band" while somebody does, "uzilgan" when that was broken off. */
function ornatishHolati() {
  let pid;
  try {
    pid = Number(readFileSync(BELGI, "utf8"));
  } catch {
    return "bosh";
  }
  try {
    process.kill(pid, 0);
    return "band";
  } catch {
    return "uzilgan";
  }
}

export async function paketlarniTayyorla() {
  while (ornatishHolati() === "band") await kut(500);
  const uzilgan = ornatishHolati() === "uzilgan";
  if (!uzilgan && joyidami()) return;

  console.log("Installing the packages (a minute or two, once)…");
  mkdirSync(join(ILDIZ, ".cache"), { recursive: true });
  writeFileSync(BELGI, String(process.pid));
  if (uzilgan) rmSync(join(ILDIZ, "node_modules"), { recursive: true, force: true });
  // Unlike "npm ci" this mends only what differs, and takes a locked list that another npm has written
  const { kod, matn } = await npm(["install", "--no-save", "--no-audit", "--no-fund", "--loglevel=error"]);
  rmSync(BELGI);
  if (kod !== 0) {
    console.error(matn.trim());
    throw new Tugat("The packages could not be installed; the reason stands above.");
  }
}
