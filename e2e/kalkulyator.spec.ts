import { expect, test, aniqTugma as tugma } from "./asos";

test("two keys in one frame both count, and everything is cleared only when asked", async ({ page }) => {
  await page.goto("/#galereya/kalkulyator");
  await tugma(page, "Bo'sh").click();
  await page.evaluate(() => {
    for (const nom of ["1", "2", "Ko'paytirish", "3", "Qo'shish", "5"]) {
      document.querySelector<HTMLElement>(`[aria-label="${nom}"]`)?.click();
    }
  });
  await expect(tugma(page, "Tasdiqlash · 41 kg")).toBeEnabled();

  // the first press takes the typed line, the second would take the weighings
  await tugma(page, "Tozalash").click();
  await tugma(page, "Tozalash").click();
  await expect(page.getByText("Hamma sonlar (36 kg) tozalansinmi?")).toBeVisible();
  await tugma(page, "Yo'q").click();
  await expect(tugma(page, "Tasdiqlash · 36 kg")).toBeEnabled();
  await tugma(page, "Tarix").click();
  await expect(page.getByText("+ 12×3")).toBeVisible();
});

test("a correction whose answer was lost is sent again as the same one; the next is another", async ({
  page,
}) => {
  await page.goto("/#galereya/yozuvAmallari");
  const tuzat = async (qiymat: string) => {
    await tugma(page, "Xato ketdi — tuzataman").first().click();
    await page.getByLabel("To'g'ri qiymat").fill(qiymat);
    await page.getByLabel("Nima xato ketdi?").fill("Adashibman");
    await tugma(page, "Davom etish").click();
    await tugma(page, "Ha, saqlash").click();
  };
  await tuzat("12");
  await expect(page.getByText("takror yozilmaydi")).toBeVisible();
  await tugma(page, "Ha, saqlash").click();
  await expect(page.getByText(/^Server: 12/)).toBeVisible();
  await tuzat("15");
  const server = page.getByText(/^Server: 15/);
  await expect(server).toBeVisible();
  const [, birinchi, takror, keyingi] = (await server.innerText()).split(" · ");
  expect(takror).toBe(birinchi);
  expect(keyingi).toMatch(/^tuzatish 12→15/);
  expect(keyingi?.split(" ").at(-1)).not.toBe(takror?.split(" ").at(-1));
});
