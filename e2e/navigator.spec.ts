import { expect, och, orqaga, test } from "./asos";

test("the way back, by capsule and by button; a part that fails leaves the rest standing", async ({
  page,
}) => {
  await page.goto("/#galereya/navigator");
  await expect(page.getByText("Qolgan qismi turibdi")).toBeVisible();
  const ichkariga = page.getByRole("button", { name: "Orqaga: Bugun" });
  const maydon = page.getByLabel("Maydon 1", { exact: true });

  await ichkariga.click();
  await expect(maydon).toBeVisible();
  expect(await orqaga(page)).toBe(true);
  await expect(maydon).toBeHidden();
  expect(await orqaga(page)).toBe(false);

  await ichkariga.click();
  await page.getByRole("button", { name: "Orqaga: Bugun" }).click();
  await expect(maydon).toBeHidden();
});

test("the field that the user types into stays above the keyboard, with room for the next", async ({
  page,
}) => {
  await page.goto("/#galereya/navigator");
  await page.getByRole("button", { name: "Orqaga: Bugun" }).click();
  const maydon = page.getByLabel("Maydon 9", { exact: true });
  await maydon.focus();
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(300));
  const klaviaturaTepa = 740 - 300;
  await expect
    .poll(async () => {
      const quti = await maydon.boundingBox();
      return quti ? klaviaturaTepa - quti.y - quti.height : 0;
    })
    .toBeGreaterThan(100);
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(0));
  await expect(maydon).not.toBeFocused();
});

test("a list is searched still after a look at another tab", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  const qidiruv = page.getByRole("textbox");
  const tabga = (nom: string) => page.getByRole("tab", { name: nom }).click();
  await tabga("Yana");
  for (const nom of ["pulJurnal", "ombor", "xodimlar", "xodimlarPuli"]) {
    await och(page, { nom });
    await qidiruv.fill("om");
    await tabga("Bugun");
    await expect(qidiruv).toBeHidden();
    await tabga("Yana");
    await expect(qidiruv).toHaveValue("om");
    await orqaga(page);
  }
});
