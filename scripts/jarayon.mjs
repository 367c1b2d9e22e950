// Child processes that never outlive this one, and the one line that a failure ends with.
import { spawn } from "node:child_process";
import { readFileSync } from "node:fs";
import { fileURLToPath } from "node:url";

export const ILDIZ = fileURLToPath(new URL("..", import.meta.url));
const windows = process.platform === "win32";

const bolalar = new Set();
function bolalarniTugat() {
  for (const b of bolalar) {
    try {
      // The whole group: npm and the bundler start processes of their own
      if (windows) b.kill();
      else process.kill(-b.pid, "SIGKILL");
    } catch {
      // Already gone
    }
  }
}
process.on("exit", bolalarniTugat);
for (const [signal, kod] of Object.entries({ SIGINT: 130, SIGTERM: 143, SIGHUP: 129 }))
  process.on(signal, () => process.exit(kod));

/** The parent's own parent, where the system tells. */
function bobo() {
  try {
    return readFileSync(`/proc/${process.ppid}/stat`, "utf8").split(") ").at(-1).split(" ")[1];
  } catch {
    return null;
  }
}
if (process.env.npm_lifecycle_event) {
  // A killed npm takes along at most the shell between us
  const boshida = `${process.ppid} ${bobo()}`;
  setInterval(() => `${process.ppid} ${bobo()}` !== boshida && process.exit(143), 500).unref();
}

/** Ends the run with one line. */
export class Tugat extends Error {}

export function asosiy(ish) {
  ish().catch((xato) => {
    console.error(xato instanceof Tugat ? `\n${xato.message}` : xato);
    process.exit(1);
  });
}

/**
 * Runs a program of the project to its end. Its output is held back and handed over whole, so that programs
 * running side by side don't mix theirs; `korinsin` shows it as it comes.
 */
export function yurit(dastur, argumentlar, { env = {}, cwd = ILDIZ, korinsin = false } = {}) {
  return new Promise((tamom) => {
    const b = spawn(dastur, argumentlar, {
      cwd,
      env: { ...process.env, ...(!korinsin && { NO_COLOR: "1" }), ...env },
      detached: !windows,
      stdio: ["ignore", korinsin ? "inherit" : "pipe", korinsin ? "inherit" : "pipe"],
    });
    bolalar.add(b);
    let matn = "";
    for (const oqim of [b.stdout, b.stderr]) oqim?.setEncoding("utf8").on("data", (x) => (matn += x));
    const tugadi = (kod) => {
      bolalar.delete(b);
      tamom({ kod, matn });
    };
    b.on("error", (xato) => {
      matn += xato.message;
      tugadi(1);
    });
    b.on("close", (kod) => tugadi(kod ?? 1));
  });
}

/** npm's own program where npm started this one: it needs no shell and is the version that the user chose. */
export function npm(argumentlar, sozlama) {
  const cli = process.env.npm_execpath;
  return cli?.endsWith(".js")
    ? yurit(process.execPath, [cli, ...argumentlar], sozlama)
    : yurit(windows ? "npm.cmd" : "npm", argumentlar, sozlama);
}
