import type { Locator, Page } from "@playwright/test";
import { hodisalar, qoldiqMing } from "@/server/ledger";
import { expect, oqtepa, test, aniqTugma as tugma } from "./asos";

const hubga = (page: Page) => page.evaluate(() => globalThis.__sinov?.och?.({ nom: "salomatlikHub" }));

test("a task done and a treatment written down without a network: the medicine leaves the stock once", async ({
  page,
  server,
  kir,
  tarmoq,
  rasm,
}) => {
  const x = oqtepa(server);
  const oldin = qoldiqMing(x, "d-2");
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await hubga(page);
  await rasm("salomatlik-hub");
  const belgi = page.getByRole("checkbox", { name: "Nyukasl vaksinasi: bajarildi deb belgilash" });
  server.holat.nosozliklar.push({
    yol: /bajarildi$/,
    javob: { status: 422, xabar: "Vazifa boshqa xodimniki" },
  });
  await belgi.click();
  // Over the button, not behind it under all the tasks
  const boyi = async (joy: Locator) => (await joy.boundingBox())!.y;
  expect(await boyi(page.getByText("Vazifa boshqa xodimniki"))).toBeLessThan(
    await boyi(tugma(page, "Yangi yozuv")),
  );
  await belgi.click();
  await expect(page.getByText("Vazifa · bajarildi")).toBeVisible();
  expect(x.vazifalar.find((v) => v.nom === "Nyukasl vaksinasi")?.bajarildi).not.toBeNull();

  await tugma(page, /^Muolajalar/).click();
  await tugma(page, /^Muolaja · B-025/).click();
  await expect(page.getByText("1 g / 1 l suvga")).toBeVisible();
  await rasm("salomatlik-jurnal");
  await tugma(page, "Yangi yozuv").click();
  await rasm("salomatlik-yozuv-bosh");
  await tarmoq.uz();
  await page.getByRole("radio", { name: "Muolaja" }).click();
  await page.getByLabel("Vosita / izoh").fill("Enrofloksatsin");
  await page.getByLabel("Mutaxassis", { exact: true }).fill("Olim Yoʻldoshev");
  await tugma(page, /^Ombordan dori/).click();
  await tugma(page, "Enrofloksatsin 10%").click();
  await expect(tugma(page, "Saqlash")).toBeDisabled();
  await page.getByRole("textbox", { name: /^Dori sarfi/ }).fill("1,5");
  await tugma(page, /^Sotuv cheklovi/).click();
  await tugma(page, "Mutaxassis belgilagan sanani kiritish").click();
  await rasm("salomatlik-yozuv");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText(/^⏳/).first()).toBeVisible();
  await rasm("salomatlik-navbat");
  expect(qoldiqMing(x, "d-2")).toBe(oldin);
  await tarmoq.ula();
  await expect(page.getByText(/Enrofloksatsin$/)).toBeVisible({ timeout: 20_000 });
  expect(qoldiqMing(x, "d-2")).toBe(oldin! - 1500);
  expect(hodisalar(x, "b-024", "SALOMATLIK")).toHaveLength(1);

  await tarmoq.uz();
  await hubga(page);
  await page.getByRole("checkbox", { name: "Shamollatgichni tozalash: bajarildi deb belgilash" }).click();
  await hubga(page);
  await expect(page.getByRole("checkbox", { name: "Shamollatgichni tozalash: bajarildi" })).toBeChecked();
});
