import type { Page } from "@playwright/test";
import { och, tinchlik } from "@/e2e/asos";
import { kirilgan } from "@/e2e/kirilgan";
import { sahifalar } from "@/e2e/marshrutlar";
import { aylantir, brauzerda, engUzunKadr, telefon } from "../olchov";

const SEKINLIK = 4;
const SONI = 10;
/** One of them stands between two openings of the same page. */
const ORALIQ = [{ nom: "yordam" }, { nom: "profil" }];

/** Milliseconds from the press to the end of the first frame that shows something else, and no spinner. */
const ochilishi = (page: Page, marshrut: { nom: string }) =>
  page.evaluate(async (m) => {
    const ildiz = document.getElementById("root")!;
    const oldingi = ildiz.textContent;
    const kutmoqda = () =>
      [...ildiz.querySelectorAll('[role=progressbar], [aria-label="Yuklanmoqda"]')].some((x) =>
        x.checkVisibility(),
      );
    const boshi = performance.now();
    globalThis.__sinov?.och?.(m);
    for (;;) {
      await new Promise((kadr) => requestAnimationFrame(() => setTimeout(kadr)));
      const vaqti = performance.now() - boshi;
      if (vaqti > 5000 || (ildiz.textContent !== oldingi && !kutmoqda())) return vaqti;
    }
  }, marshrut);

const engSekinlari = (nomi: string, natijalar: [string, number][]) =>
  `\n  ${nomi}: ${natijalar
    .sort(([, a], [, b]) => b - a)
    .slice(0, SONI)
    .map(([id, ms]) => `${id} ${ms.toFixed(0)}`)
    .join(", ")}`;

/** Every page, opened with its copy in memory and then scrolled. */
const hammasi = () =>
  brauzerda([""], async (brauzer, [server]) => {
    const { context, page } = await telefon(brauzer, server!, SEKINLIK);
    await kirilgan(context, server!, "botir");
    const tinch = tinchlik(page);
    await page.goto("/");
    await tinch();
    // What the first page left for later would count for the one that opens next
    await page.getByRole("tab").first().waitFor();
    await page.waitForTimeout(3000);
    const ochildi: [string, number][] = [];
    const kadrlar: [string, number][] = [];
    for (const { id, marshrut } of sahifalar(server!.holat)) {
      for (const m of [marshrut, ORALIQ.find(({ nom }) => nom !== marshrut.nom)!]) {
        await och(page, m);
        await tinch();
      }
      ochildi.push([id, await ochilishi(page, marshrut)]);
      await tinch();
      kadrlar.push([id, await engUzunKadr(page, () => aylantir(page))]);
    }
    await context.close();
    return engSekinlari("ms to its frame", ochildi) + engSekinlari("longest frame", kadrlar);
  });

export const uzoq = {
  [`Slowest of all pages, ${SEKINLIK} times slower`]: hammasi,
};
