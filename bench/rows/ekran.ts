import type { Page } from "@playwright/test";
import { brauzerda, mediana, telefon } from "../olchov";

const SEKINLIK = 4;
const MARTA = 3;

declare global {
  var kadrlar: number[];
  var chizishlar: number;
}

/** What happens on the gallery's page of long lists, on a slowed processor. */
const sahifada = (olcha: (page: Page) => Promise<number>) =>
  brauzerda([""], async (brauzer, [server]) => {
    const natijalar: number[] = [];
    for (let i = 0; i < MARTA; i++) {
      const { context, page } = await telefon(brauzer, server!, SEKINLIK);
      await page.addInitScript(() => {
        globalThis.chizishlar = 0;
        // React reports every drawing to this hook, where there is one
        Object.assign(globalThis, {
          __REACT_DEVTOOLS_GLOBAL_HOOK__: {
            supportsFiber: true,
            inject: () => 1,
            onCommitFiberRoot: () => globalThis.chizishlar++,
            onCommitFiberUnmount: () => {},
          },
        });
      });
      await page.goto("/#galereya/unumdorlik");
      await page.getByText("5-mijoz", { exact: true }).waitFor();
      // The list goes on drawing rows ahead of the finger for a while
      await page.waitForTimeout(1500);
      natijalar.push(await olcha(page));
      await context.close();
    }
    return mediana(natijalar);
  });

/** `ish` moves the bare mouse: to look for something on the page would count as a long frame. */
const engUzunKadr = (ish: (page: Page, tugma: { x: number; y: number }) => Promise<unknown>) =>
  sahifada(async (page) => {
    const tugma = (await page.getByRole("button", { name: "Tanlash" }).boundingBox())!;
    await page.evaluate(() => {
      globalThis.kadrlar = [];
      let oldingi = performance.now();
      const kadr = () => {
        const hozir = performance.now();
        globalThis.kadrlar.push(hozir - oldingi);
        oldingi = hozir;
        requestAnimationFrame(kadr);
      };
      requestAnimationFrame(kadr);
    });
    await ish(page, tugma);
    await page.waitForTimeout(500);
    return page.evaluate(() => Math.max(...globalThis.kadrlar));
  });

const tarmoqUzilibUlansa = async (page: Page) => {
  const boshi = await page.evaluate(() => globalThis.chizishlar);
  for (let i = 0; i < 30; i++) {
    await page.context().setOffline(i % 2 === 0);
    await page.waitForTimeout(100);
  }
  return (await page.evaluate(() => globalThis.chizishlar)) - boshi;
};

export default {
  "Longest frame, a sheet with 500 options opens": () =>
    engUzunKadr((page, { x, y }) => page.mouse.click(x + 20, y + 20)),
  "Longest frame, a list of 1,000 rows scrolls": () =>
    engUzunKadr(async (page) => {
      await page.mouse.move(180, 500);
      for (let i = 0; i < 30; i++) await page.mouse.wheel(0, 400);
    }),
  "Redraws while the network changes 10 times a second": async () =>
    `${await sahifada(tarmoqUzilibUlansa)} in 3 s`,
};
