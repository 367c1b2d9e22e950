import { expect, maydon, test, tugma } from "./asos";

test("a reckoned dose begins a course, and the history tells what went in", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  await tugma(page, /^Suv: /).click();
  await tugma(page, "Hisoblagich").click();
  await maydon(page, "Doza, mg").fill("10");
  await maydon(page, "Preparat kuchi").fill("10,125");
  await expect(tugma(page, "Kursga qo'shish")).toBeDisabled();
  await maydon(page, "Preparat kuchi").fill("10");
  await maydon(page, "Bak").fill("200");
  await tugma(page, "Kursga qo'shish").click();
  await expect(maydon(page, "Doza")).toHaveValue("10");
  await expect(maydon(page, "Preparat kuchi")).toHaveValue("10");
  await tugma(page, "Yopish").last().click();

  await tugma(page, /[Tt]arix/).click();
  await expect(page.getByText("Bugun", { exact: true }).first()).toBeVisible();
  await tugma(page, /^\d\d:\d\d, .* l/)
    .first()
    .click();
  await expect(page.getByText("Vitamin C")).toBeVisible();

  // Drawn anew, the page doesn't offer the same course once more
  await tugma(page, "Orqaga").click();
  await tugma(page, "Orqaga").click();
  await expect(maydon(page, "Bak hajmi, litr")).toBeVisible();
  await expect(maydon(page, "Doza")).toHaveCount(0);
});

test("finished courses come page by page, and any of them begins again", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  await tugma(page, /^Poda: /).click();
  await tugma(page, /^Loman oq/)
    .first()
    .click();
  await tugma(page, /^Suv/).first().click();
  await tugma(page, "Tugagan kurslar, 60").click();
  const qayta = tugma(page, /kursini qayta boshlash$/);
  await expect(qayta.first()).toBeVisible();
  const yana = tugma(page, /^(Yana|Yuklanmoqda…)$/);
  // Until a page is on the screen, the button takes no press
  await expect(async () => {
    if (await yana.isVisible()) await yana.click({ timeout: 500 });
    await expect(yana).toHaveCount(0, { timeout: 500 });
  }).toPass();
  await qayta.last().click();
  await expect(maydon(page, "Nomi")).toHaveValue(/Vitamin AD3E|Elektrolit/);
});
