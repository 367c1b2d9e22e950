import type { Page } from "@playwright/test";
import { aylantir, brauzerda, engUzunKadr, mediana, telefon } from "../olchov";

const SEKINLIK = 4;
const MARTA = 3;

declare global {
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
const uzunKadr = (ish: (page: Page, tugma: { x: number; y: number }) => Promise<unknown>) =>
  sahifada(async (page) => {
    const tugma = (await page.getByRole("button", { name: "Tanlash" }).boundingBox())!;
    return engUzunKadr(page, () => ish(page, tugma));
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
    uzunKadr((page, { x, y }) => page.mouse.click(x + 20, y + 20)),
  "Longest frame, a list of 1,000 rows scrolls": () => uzunKadr(aylantir),
  "Redraws while the network changes 10 times a second": async () =>
    `${await sahifada(tarmoqUzilibUlansa)} in 3 s`,
};
