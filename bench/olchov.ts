import { execFileSync } from "node:child_process";
import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Page,
} from "@playwright/test";
import { brauzerSozlamasi, brauzerYoli } from "@/e2e/brauzer";
import { type NamunaServer, serverOch } from "@/server/och";
import { sahifalarSoati } from "@/testing/sinovKuni";

export const mediana = (xs: number[]) => [...xs].sort((a, b) => a - b)[Math.floor(xs.length / 2)]!;

/** Milliseconds of one call: the median of several rounds, each long enough for the clock. */
export async function birChaqiriq(ish: () => unknown, turlar = 7): Promise<number> {
  const tur = async (n: number) => {
    const boshi = performance.now();
    for (let i = 0; i < n; i++) await ish();
    return performance.now() - boshi;
  };
  // The engine compiles what runs often, and now and then once more; the calls before would set the pace for all
  const isigan = performance.now() + 1000;
  while (performance.now() < isigan) await ish();
  let soni = 1;
  while ((await tur(soni)) < 20) soni *= 2;
  const natijalar: number[] = [];
  for (let i = 0; i < turlar; i++) natijalar.push((await tur(soni)) / soni);
  return mediana(natijalar);
}

/** Builds, each on a sample server of its own, in one browser that is closed afterwards. */
export async function brauzerda<T>(
  loyihalar: string[],
  ish: (brauzer: Browser, serverlar: NamunaServer[]) => Promise<T>,
): Promise<T> {
  const serverlar: NamunaServer[] = [];
  let brauzer: Browser | undefined;
  try {
    for (const loyiha of loyihalar) serverlar.push(await serverOch({ veb: vebPapkasi(loyiha) }));
    brauzer = await chromium.launch(brauzerSozlamasi(await brauzerYoli()));
    return await ish(brauzer, serverlar);
  } finally {
    await brauzer?.close();
    for (const server of serverlar) await server.yop();
  }
}

/** The folder of a browser build: the app's, or that of another project in this repository. */
export const vebPapkasi = (loyiha = "") =>
  execFileSync(process.execPath, ["scripts/veb.mjs", loyiha], { encoding: "utf8" }).trim();

/** A phone that knows nothing yet but what `holat` holds, on a processor slowed that many times. */
export async function telefon(
  brauzer: Browser,
  { manzil }: NamunaServer,
  sekinlik: number,
  holat?: BrowserContextOptions["storageState"],
): Promise<{ context: BrowserContext; page: Page }> {
  const context = await brauzer.newContext({
    viewport: { width: 360, height: 740 },
    baseURL: manzil,
    storageState: holat,
  });
  await sahifalarSoati(context);
  const page = await context.newPage();
  const cdp = await context.newCDPSession(page);
  await cdp.send("Emulation.setCPUThrottlingRate", { rate: sekinlik });
  return { context, page };
}

declare global {
  var kadrlar: number[];
}

/** Milliseconds of the longest frame while something happens on the page. */
export async function engUzunKadr(page: Page, ish: () => Promise<unknown>): Promise<number> {
  await page.evaluate(() => {
    const vaqtlar: number[] = [];
    globalThis.kadrlar = vaqtlar;
    let oldingi = performance.now();
    const kadr = () => {
      const hozir = performance.now();
      vaqtlar.push(hozir - oldingi);
      oldingi = hozir;
      // Until the next thing is measured on this page
      if (globalThis.kadrlar === vaqtlar) requestAnimationFrame(kadr);
    };
    requestAnimationFrame(kadr);
  });
  await ish();
  await page.waitForTimeout(500);
  return page.evaluate(() => Math.max(...globalThis.kadrlar));
}

/** A long flick over a list. */
export async function aylantir(page: Page): Promise<void> {
  await page.mouse.move(180, 500);
  for (let i = 0; i < 30; i++) await page.mouse.wheel(0, 400);
}
