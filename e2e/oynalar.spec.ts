import type { Page } from "@playwright/test";
import { expect, orqaga, test, aniqTugma as tugma } from "./asos";

async function och(page: Page, oyna: string) {
  await tugma(page, oyna).click();
  const varaq = page.getByRole("dialog").filter({ visible: true });
  await expect(varaq).toBeVisible();
  return varaq;
}

test.beforeEach(({ page }) => page.goto("/#galereya/oynalar"));

test("a confirmation is sent once and can't be left while it is under way", async ({ page }) => {
  const oyna = await och(page, "Tasdiq");
  // Both taps fall into one frame, before the button can show its spinner
  await oyna.getByRole("button", { name: "Tasdiqlash" }).evaluate((t: HTMLElement) => {
    t.click();
    t.click();
  });
  await orqaga(page);
  await expect(oyna.getByRole("button", { name: "Bekor qilish" })).toBeDisabled();
  await expect(oyna).toBeVisible();
  await expect(oyna).toBeHidden();
  await expect(page.getByText("Natija:")).toHaveText("Natija: yuborildi");
});

test("a failed confirmation stays open and says why", async ({ page, xatolar }) => {
  const rad = await och(page, "Xavfli tasdiq");
  await rad.getByRole("button", { name: "Bekor qilinsin" }).click();
  await expect(rad.getByText("Bu kun yopilgan")).toBeVisible();
  await rad.getByRole("button", { name: "Yo'q, qolsin" }).click();
  await expect(rad).toBeHidden();

  const kutilmagan = await och(page, "Varaqli tasdiq");
  await kutilmagan.getByRole("button", { name: "Tasdiqlash" }).click();
  await expect(kutilmagan.getByText("Kutilmagan xato")).toBeVisible();
  await orqaga(page);
  await expect(kutilmagan).toBeHidden();
  await expect((await och(page, "Varaqli tasdiq")).getByText("Kutilmagan xato")).toBeHidden();
  expect(xatolar).toEqual([]);
});

test("several are chosen: only what is on the list counts, and leaving drops the changes", async ({
  page,
}) => {
  const oyna = await och(page, "Ko'p tanlov");
  // The sample also has a farm chosen that is no longer there
  await oyna.getByRole("checkbox", { name: "Chust inkubator" }).click();
  await expect(oyna.getByRole("button", { name: "Tanlash · 0 ta" })).toBeDisabled();
  await orqaga(page);
  await expect(oyna).toBeHidden();

  await och(page, "Ko'p tanlov");
  await expect(oyna.getByRole("checkbox", { checked: true })).toHaveAccessibleName("Chust inkubator");
  await oyna.getByRole("checkbox", { name: "Oltin tuxum" }).click();
  await oyna.getByRole("button", { name: "Tanlash · 2 ta" }).click();
  await expect(page.getByText("Natija:")).toHaveText("Natija: f1+f3");
});

test("one of many is found by its name; the search is still there next time", async ({ page }) => {
  const oyna = await och(page, "500 ta tanlov");
  expect(await oyna.getByRole("button").count()).toBeLessThan(100);
  await oyna.getByRole("textbox", { name: "Qidiruv" }).fill("ergashev 500");
  await oyna.getByRole("button", { name: "Toʻychi Ergashev 500" }).click();
  await expect(page.getByText("Natija:")).toHaveText("Natija: m499");
  await expect((await och(page, "500 ta tanlov")).getByRole("textbox")).toHaveValue("ergashev 500");
});

test("without a network a sign-out first tells what it costs", async ({ page, tarmoq }) => {
  const natija = page.getByText("Natija:");
  await tugma(page, "Chiqish").click();
  await expect(natija).toHaveText("Natija: so'raldi");
  await tarmoq.uz();
  const varaq = await och(page, "Chiqish");
  await expect(varaq.getByText("3 ta yuborilmagan yozuv bor")).toBeVisible();
  await varaq.getByRole("button", { name: "Baribir chiqish" }).click();
  await expect(varaq).toBeHidden();
  await expect(natija).toHaveText("Natija: so'raldi · chiqdi");
});

test("a closed action says why, and everything is large enough for a thumb", async ({ page, tarmoq }) => {
  await page.goto("/#galereya/tugmalar");
  await page.reload();
  const sanash = tugma(page, "Kassani sanash");
  await expect(sanash).toBeEnabled();
  await tarmoq.uz();
  await expect(sanash).toBeDisabled();
  await expect(page.getByText("Internet kerak — bu amal navbatga tushmaydi")).toHaveCount(2);

  for (const bolim of ["tugmalar", "qatorlar"]) {
    await page.goto(`/#galereya/${bolim}`);
    await page.reload();
    await expect(page.getByRole("button").first()).toBeVisible();
    const kichik = await page
      .getByRole("button")
      .evaluateAll((t) => t.filter((x) => x.getBoundingClientRect().height < 48).map((x) => x.textContent));
    expect(kichik).toEqual([]);
  }
});
