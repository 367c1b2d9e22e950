import { readdirSync } from "node:fs";
import { createServer } from "vite";

type Qatorlar = Record<string, () => Promise<number | string> | number | string>;

interface QatorFayli {
  default?: Qatorlar;
  /** Rows that take minutes: they run only when their file is named. */
  uzoq?: Qatorlar;
}

const chiqar = (nom: string, matn: string) => console.log(`${nom.padEnd(56)} ${matn}`);

/**
 * Prints the figures of every file in bench/rows, and judges none. Such a file maps a row's name to a function
 * that gives its milliseconds, or a text. Words after `npm run bench` choose the files.
 */
async function yurgiz() {
  const tanlov = process.argv.slice(2);
  // Loaded as the logic tests load them: device services in their in-memory form
  const vite = await createServer({
    configFile: "vitest.config.ts",
    server: { middlewareMode: true, watch: null, ws: false },
    optimizeDeps: { noDiscovery: true },
    logLevel: "error",
  });
  try {
    for (const fayl of readdirSync("bench/rows").sort()) {
      const tanlandi = tanlov.some((t) => fayl.includes(t));
      if (tanlov.length > 0 && !tanlandi) continue;
      const { default: qatorlar, uzoq = {} } = (await vite.ssrLoadModule(
        `/bench/rows/${fayl}`,
      )) as QatorFayli;
      for (const [nom, olcha] of Object.entries({ ...qatorlar, ...(tanlandi && uzoq) })) {
        const natija = await olcha();
        chiqar(nom, typeof natija === "number" ? `${natija.toFixed(natija < 10 ? 3 : 0)} ms` : natija);
      }
      if (!tanlandi) for (const nom in uzoq) chiqar(nom, `npm run bench ${fayl.replace(".ts", "")}`);
    }
  } finally {
    await vite.close();
  }
}

void yurgiz();
