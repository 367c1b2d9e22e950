import { execFileSync } from "node:child_process";
import { type Browser, chromium, type Page } from "@playwright/test";
import { brauzerSozlamasi, brauzerYoli } from "@/e2e/brauzer";
import { type NamunaServer, serverOch } from "@/server/och";

export const mediana = (xs: number[]) => [...xs].sort((a, b) => a - b)[Math.floor(xs.length / 2)]!;

/** Milliseconds of one call: the median of several rounds, each long enough for the clock. */
export async function birChaqiriq(ish: () => unknown, turlar = 7): Promise<number> {
  const tur = async (n: number) => {
    const boshi = performance.now();
    for (let i = 0; i < n; i++) await ish();
    return performance.now() - boshi;
  };
  // The first calls run uncompiled and would set the pace for all
  const isigan = performance.now() + 300;
  while (performance.now() < isigan) await ish();
  let soni = 1;
  while ((await tur(soni)) < 20) soni *= 2;
  const natijalar: number[] = [];
  for (let i = 0; i < turlar; i++) natijalar.push((await tur(soni)) / soni);
  return mediana(natijalar);
}

/** The folder of a browser build: the app's, or that of another project in this repository. */
export const vebPapkasi = (loyiha = "") =>
  execFileSync(process.execPath, ["scripts/veb.mjs", loyiha], { encoding: "utf8" }).trim();

export const birinchiChizim = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((hal) => {
        new PerformanceObserver((royxat) => {
          const chizim = royxat.getEntriesByName("first-contentful-paint")[0];
          if (chizim) hal(chizim.startTime);
        }).observe({ type: "paint", buffered: true });
      }),
  );

/** Opens a build anew several times on a processor slowed that many times, and measures each opening. */
export async function ochilish(
  veb: string,
  sekinlik: number,
  olcha: (page: Page, server: NamunaServer) => Promise<number> = birinchiChizim,
  marta = 7,
): Promise<number> {
  const server = await serverOch({ veb });
  let brauzer: Browser | undefined;
  try {
    brauzer = await chromium.launch(brauzerSozlamasi(await brauzerYoli()));
    const natijalar: number[] = [];
    for (let i = 0; i <= marta; i++) {
      const context = await brauzer.newContext({
        viewport: { width: 360, height: 740 },
        baseURL: server.manzil,
      });
      const page = await context.newPage();
      const cdp = await context.newCDPSession(page);
      await cdp.send("Emulation.setCPUThrottlingRate", { rate: sekinlik });
      await page.goto("/");
      natijalar.push(await olcha(page, server));
      await context.close();
    }
    return mediana(natijalar.slice(1)); // The first one warms the browser up
  } finally {
    await brauzer?.close();
    await server.yop();
  }
}
