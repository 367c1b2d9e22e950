import { readdirSync } from "node:fs";
import { createServer } from "vite";

/**
 * Prints the figures of every file in bench/qatorlar, and judges none. Such a file's default export maps a
 * row's name to a function that gives its milliseconds, or a text. Words after `npm run bench` choose the files.
 */
type Qatorlar = Record<string, () => Promise<number | string> | number | string>;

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
    for (const fayl of readdirSync("bench/qatorlar").sort()) {
      if (tanlov.length > 0 && !tanlov.some((t) => fayl.includes(t))) continue;
      const qatorlar = (await vite.ssrLoadModule(`/bench/qatorlar/${fayl}`)).default as Qatorlar;
      for (const [nom, olcha] of Object.entries(qatorlar)) {
        const natija = await olcha();
        const matn = typeof natija === "number" ? `${natija.toFixed(natija < 10 ? 3 : 0)} ms` : natija;
        console.log(`${nom.padEnd(56)} ${matn}`);
      }
    }
  } finally {
    await vite.close();
  }
}

void yurgiz();
