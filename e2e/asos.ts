import { mkdirSync } from "node:fs";
import { test as asos, type BrowserContext, expect, type Locator, type Page } from "@playwright/test";
import { NAMUNA_PAROL } from "@/server/ferma";
import { type NamunaServer, serverOch } from "@/server/och";
import { sahifalarSoati } from "@/testing/sinovKuni";
import { brauzerSozlamasi } from "./brauzer";
import { kirilgan } from "./kirilgan";

export { expect };

export const OLCHAMLAR = [
  { width: 360, height: 740 },
  { width: 412, height: 915 },
];

interface Vositalar {
  /** This test's own sample server: change or read `server.holat` as the test needs. */
  server: NamunaServer;
  /** Signs the phone in before the page opens. `npm start` lists the people; the farm is the user's first. */
  kir(login: string, xojalik?: string): Promise<void>;
  /** Cuts the phone off, or gives the network back. A reload still works: an installed app needs no network. */
  tarmoq: { uz(): Promise<void>; ula(): Promise<void> };
  /** Pictures of the screen at both phone sizes in both themes, in .cache/rasmlar. */
  rasm(nom: string, page?: Page): Promise<void>;
  /** Animations run only where a test asks for them with `test.use({ harakat: true })`. */
  harakat: boolean;
  /** What the page complained of so far. */
  xatolar: string[];
}

export const test = asos.extend<Vositalar>({
  launchOptions: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names out of the pattern
    async ({}, use) => use(brauzerSozlamasi(process.env.CHROMIUM_PATH ?? "")),
    { scope: "worker" },
  ],
  harakat: [false, { option: true }],
  contextOptions: async ({ contextOptions, harakat }, use) =>
    use({ ...contextOptions, reducedMotion: harakat ? "no-preference" : "reduce" }),

  // biome-ignore lint/correctness/noEmptyPattern: see above
  server: async ({}, use) => {
    const server = await serverOch({ veb: process.env.VEXORA_VEB });
    await use(server);
    await server.yop();
  },
  baseURL: ({ server }, use) => use(server.manzil),
  context: async ({ context }, use) => {
    await sahifalarSoati(context);
    await use(context);
  },

  page: async ({ page }, use) => {
    await use(page);
    // A test may end while an answer that it changes is still on its way
    await page.unrouteAll({ behavior: "ignoreErrors" });
  },

  kir: ({ context, server }, use) => use((login, xojalik) => kirilgan(context, server, login, xojalik)),

  tarmoq: async ({ context, server }, use) => {
    await use(await tarmoqYarat(context, server.manzil));
    // A test may end while a file of the page is still on its way
    await context.unrouteAll({ behavior: "ignoreErrors" });
  },

  rasm: ({ page: sahifa }, use) =>
    use(async (nom, page = sahifa) => {
      mkdirSync(".cache/rasmlar", { recursive: true });
      const oldingi = page.viewportSize();
      for (const olcham of OLCHAMLAR)
        for (const colorScheme of ["light", "dark"] as const) {
          await page.setViewportSize(olcham);
          await page.emulateMedia({ colorScheme });
          await temaQoy(page, colorScheme === "dark" ? "qorongi" : "yorug");
          const ol = () =>
            page.screenshot({
              path: `.cache/rasmlar/${nom}-${olcham.width}-${colorScheme}.png`,
              animations: "disabled",
              timeout: 10_000,
            });
          // Now and then the browser draws no frame after a change of size, until it is asked again
          await ol().catch(ol);
        }
      await page.emulateMedia({ colorScheme: null });
      await temaQoy(page, "yorug");
      if (oldingi) await page.setViewportSize(oldingi);
    }),

  xatolar: [
    async ({ page }, use) => {
      const xatolar: string[] = [];
      page.on("pageerror", (x) => xatolar.push(String(x)));
      page.on("console", (x) => {
        if (x.type() === "error" || x.type() === "warning") xatolar.push(x.text());
      });
      await use(xatolar);
    },
    { auto: true },
  ],
});

/** The farm that the tests live on. */
export const oqtepa = ({ holat }: Pick<NamunaServer, "holat">) =>
  holat.xojaliklar.find(({ id }) => id === "oqtepa")!;

/** A button, by its name or a part of it. */
export const tugma = (page: Page, nom: string | RegExp) => page.getByRole("button", { name: nom });

/** A button by its whole name, for pages where another one's name holds it, too. */
export const aniqTugma = (page: Page, nom: string | RegExp) =>
  page.getByRole("button", { name: nom, exact: true });

/** A field, by its label or a part of it. */
export const maydon = (page: Page, nom: string | RegExp) => page.getByRole("textbox", { name: nom });

/** The phone's back button. Answers whether the app took it. */
export const orqaga = (page: Page) => page.evaluate(() => globalThis.__sinov?.orqagaBos?.());

/** Signs in on the screen, and takes the first farm. */
export async function ekrandanKir(page: Page, login: string) {
  await page.getByLabel("Login yoki telefon").fill(login);
  await page.getByLabel("Parol", { exact: true }).fill(NAMUNA_PAROL);
  await page.getByRole("checkbox").click({ position: { x: 14, y: 24 } });
  await page.getByRole("button", { name: "Kirish", exact: true }).click();
  await page.getByRole("button", { name: "Davom etish" }).click();
}

/** Opens a page by its route, wherever the app leads to it from. */
export async function och(page: Page, marshrut: { nom: string; [parametr: string]: unknown }) {
  await page.waitForFunction(() => globalThis.__sinov?.och);
  await page.evaluate((m) => globalThis.__sinov?.och?.(m), marshrut);
}

/**
 * Watches the page's requests. The result waits until what is on the screen has loaded; false when it never does.
 */
export function tinchlik(page: Page): (muddat?: number) => Promise<boolean> {
  const kutilmoqda = new Set<unknown>();
  const tugadi = (s: unknown) => kutilmoqda.delete(s);
  page.on("request", (s) => s.url().includes("/api/") && kutilmoqda.add(s));
  page.on("requestfailed", tugadi);
  page.on("requestfinished", tugadi);
  const yuklanmoqda = () =>
    page.evaluate(async () => {
      for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame);
      const skeletlar = [...document.querySelectorAll('[aria-label="Yuklanmoqda"]')];
      // biome-ignore lint/performance/useDomNodeTextContent: what is hidden loads for ever
      return document.body.innerText.includes("Yuklanmoqda…") || skeletlar.some((x) => x.checkVisibility());
    });
  return async (muddat = 30_000) => {
    const oxiri = Date.now() + muddat;
    while ((await yuklanmoqda()) || kutilmoqda.size > 0) {
      if (Date.now() > oxiri) return false;
      await page.waitForTimeout(30);
    }
    return true;
  };
}

/** A picker that closes gives the focus back late, and the page would jump away from under the next press. */
export const yopildi = (tanlov: Locator) => expect(tanlov).toBeHidden();

/** Chooses in a picker field. */
export async function tanla(page: Page, sarlavha: string, variant: string | RegExp) {
  await page.getByRole("button", { name: new RegExp(`^${sarlavha}: (?!tushuntirish$)`) }).click();
  const oyna = page.locator("[aria-modal]");
  const tanlov = oyna
    .getByRole("radio", { name: variant })
    .or(oyna.getByRole("button", { name: variant }))
    .first();
  await tanlov.click();
  await yopildi(tanlov);
}

/** Drags the knob of a swipe button; a part of the way does nothing. */
export async function sur(page: Page, nom: string, ulush = 1) {
  const yol = (await page.getByRole("button", { name: nom }).boundingBox())!;
  const y = yol.y + yol.height / 2;
  await page.mouse.move(yol.x + 30, y);
  await page.mouse.down();
  await page.mouse.move(yol.x + 60, y, { steps: 3 });
  await page.mouse.move(yol.x + 30 + (yol.width - 68) * ulush, y, { steps: 5 });
  await page.mouse.up();
}

/** Pulls the page down, to load it again. */
export async function tort(page: Page) {
  await page.mouse.move(180, 300);
  await page.mouse.down();
  for (const y of [330, 400, 500]) await page.mouse.move(180, y);
  await page.mouse.up();
}

/** The app's theme follows the user's choice, never the system's. */
export const temaQoy = (page: Page, rejim: "yorug" | "qorongi") =>
  page.evaluate((r) => globalThis.__sinov?.tema?.(r), rejim);

/** The size of letters that the user has set in the phone's settings. */
export const harfQoy = (page: Page, koeff: number) =>
  page.evaluate((k) => globalThis.__sinov?.shriftKoeffi?.(k), koeff);

const OFLAYN = "sinov-oflayn";

/** The copies that the phone keeps for a start without a network, by their paths. */
const nusxalar = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<string>((hal) => {
        const ochish = indexedDB.open("kesh", 1);
        ochish.onupgradeneeded = () => ochish.transaction?.abort();
        ochish.onerror = () => hal("");
        ochish.onsuccess = () => {
          const ombor = ochish.result.transaction("fayllar").objectStore("fayllar");
          const [kalitlar, matnlar] = [ombor.getAllKeys(), ombor.getAll()];
          matnlar.onsuccess = () => {
            ochish.result.close();
            hal(JSON.stringify([kalitlar.result, matnlar.result]));
          };
        };
      }),
  );

/**
 * On a busy machine answers come, and their copies are written, seconds after the page has; on a phone nobody is that
 * fast.
 */
async function nusxalarniKut(page: Page, oqilmoqda: ReadonlySet<unknown>) {
  const kirganmi = () => page.evaluate(() => sessionStorage.getItem("sir:vexora.token") !== null);
  if (!(await kirganmi().catch(() => false))) return;
  let oldingi = "";
  for (let i = 0; i < 20; i++) {
    const hozir = await nusxalar(page);
    if (oqilmoqda.size === 0 && hozir === oldingi && hozir.includes("/men.k")) return;
    oldingi = hozir;
    await new Promise((hal) => setTimeout(hal, 250));
  }
}

export async function tarmoqYarat(context: BrowserContext, url: string) {
  const sahifaFayli = (u: URL) => !u.pathname.startsWith("/api/");
  // A page that is loaded while the network is cut believes itself online, so the answer hangs on a cookie
  await context.addInitScript((nom) => {
    Object.defineProperty(Navigator.prototype, "onLine", { get: () => !document.cookie.includes(nom) });
  }, OFLAYN);
  const oqilmoqda = new Set<unknown>();
  const oqildi = (s: unknown) => oqilmoqda.delete(s);
  context.on("request", (s) => s.method() === "GET" && s.url().includes("/api/") && oqilmoqda.add(s));
  context.on("requestfailed", oqildi);
  context.on("requestfinished", oqildi);
  return {
    async uz() {
      for (const page of context.pages()) await nusxalarniKut(page, oqilmoqda);
      await context.addCookies([{ name: OFLAYN, value: "1", url }]);
      await context.route(sahifaFayli, async (route) =>
        route.fulfill({ response: await context.request.get(route.request().url()) }),
      );
      await context.setOffline(true);
    },
    async ula() {
      // Such a page hears of the network's return only after it has heard of its loss
      await context.setOffline(false);
      await context.setOffline(true);
      await context.clearCookies({ name: OFLAYN });
      await context.setOffline(false);
      // Only now: a part of the app that it asks for in between would be missing for good
      await context.unrouteAll({ behavior: "wait" });
    },
  };
}
