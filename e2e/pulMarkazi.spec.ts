import { readFileSync } from "node:fs";
import type { Page } from "@playwright/test";
import { OY_TOLIQ } from "@/domain/core/davr";
import { sanaKaliti } from "@/domain/core/sana";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { expect, och, test, tugma } from "./asos";

const pulTabi = (page: Page) => page.getByRole("tab", { name: "Pul", exact: true }).click();

/** All that the page shows or says. */
const hammasi = (page: Page) =>
  page.evaluate(() => {
    const aytilishi = [...document.querySelectorAll("[aria-label]")].map((e) => e.getAttribute("aria-label"));
    return [document.body.textContent, ...aytilishi].join("\n");
  });

const KASSIR = ["pul.yozish", "xarajat.yozish"];

for (const { nom, ruxsatlar, taqiq = [], xonalar = [], korinadi } of [
  { nom: "kassir", ruxsatlar: KASSIR, korinadi: "Siz pul amallarini yoza olasiz." },
  { nom: "hisobchi", ruxsatlar: ["pul.korish"], taqiq: ["pul.korish:summalar"], korinadi: "Mavjud pul" },
  { nom: "boshqaruvchi", ruxsatlar: ["pul.korish"], xonalar: ["oqtepa-x1"], korinadi: "Mavjud pul" },
  { nom: "ishchi", ruxsatlar: ["broyler.korish"], korinadi: "Pul boʻlimiga ruxsat yoʻq" },
])
  test(`what the farm has is hidden from: ${nom}`, async ({ page, server, kir, rasm }) => {
    const kim = server.holat.foydalanuvchilar.find((f) => f.login === "jasur-2")!;
    Object.assign(kim, { ruxsatlar, qatorTaqiqlari: taqiq });
    kim.joylar.xonalar = xonalar;
    await kir("jasur-2");
    await page.goto("/");
    await pulTabi(page);
    await expect(page.getByText(korinadi)).toBeVisible();
    await rasm(`pm-${nom}`);
    for (const marshrut of [
      "pulHisoblari",
      "pulHisobot",
      "pulOqim",
      "pulTolovRejasi",
      "pulBolimlari",
      "pulSverka",
      "xodimlarPuli",
      "egaMablagi",
      "pulBoshlangich",
      "pulAmallarTarixi",
      null,
    ]) {
      await expect(page.getByText("Yuklanmoqda…")).toHaveCount(0);
      const matn = await hammasi(page);
      // The whole balance, the cash box, the bank and its first account
      for (const summa of [/105[\s,]6/, /14[\s,][34]/, /91[\s,][23]/, /88[\s,]2/])
        expect(matn).not.toMatch(summa);
      if (marshrut) await och(page, { nom: marshrut });
      await expect(page.getByRole("heading").first()).toBeVisible();
    }
  });

test("another period on a slow network: no figure and no file of the last one", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  const bugun = sanaKaliti(Date.now());
  await kir("botir");
  await page.goto("/");
  await pulTabi(page);
  await och(page, { nom: "pulOqim" });
  const ulashish = tugma(page, "Ulashish: PDF yoki Excel");
  await expect(ulashish).toBeVisible();
  server.holat.nosozliklar.push({ yol: "/pul/oqim", kechikMs: 1500 });
  await tugma(page, OY_TOLIQ[Number(bugun.slice(5, 7)) - 1]!).click();
  await page.getByRole("tab", { name: "Kun", exact: true }).click();
  await tugma(page, /, bugun$/).click();
  await expect(ulashish).toBeHidden();
  await expect(page.getByText("Davr oxiri")).toBeHidden();
  await rasm("pm-sekin");
  await ulashish.click();
  const fayl = page.waitForEvent("download");
  await tugma(page, /^PDF, /).click();
  const pdf = await fayl;
  expect(pdf.suggestedFilename()).toBe(`pul-oqimi-${bugun}.html`);
  const html = readFileSync(await pdf.path(), "utf8");
  expect(html).toContain(`${kunOyMatn(bugun, true)} · Barcha hisoblar`);
  const jadval = page.waitForEvent("download");
  await tugma(page, /^PDF yoki Excel$/).click();
  await tugma(page, /^Excel, /).click();
  const xlsx = await jadval;
  expect(xlsx.suggestedFilename()).toBe(`pul-oqimi-${bugun}.xlsx`);
});
