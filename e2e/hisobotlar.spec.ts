import { readFile } from "node:fs/promises";
import { davrMatn, davrQosh } from "@/domain/core/davr";
import { kunQosh } from "@/domain/core/sana";
import { bugun } from "@/server/holat";
import { expect, och, oqtepa, test } from "./asos";

test("a closed batch's result and its file say the same as its own page", async ({ page, kir, server }) => {
  const x = oqtepa(server);
  const davr = x.partiyalar.find((p) => p.id === "b-023")!.yopilganSana!.slice(0, 7);
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "partiya", batchId: "b-023" });
  const ogoh = await page.getByText(/^Yopilgandagi foyda/).innerText();
  const [yopilganda, hozirgi] = ogoh.match(/\d[\d\s,]*(?= so'm)/g)!;
  await och(page, { nom: "partiyaNatijalari", davr });
  await page.getByRole("button", { name: /^B-023/ }).click();
  await expect(page.getByLabel(`Partiya foydasi: ${yopilganda} so'm`)).toBeVisible();
  await expect(page.getByText(`hozirgi hisob — foyda ${hozirgi} so'm`)).toBeVisible();

  await page.getByRole("button", { name: "Tafsilotlarni ochish" }).click();
  await page.getByRole("button", { name: "Hisobotni eksport qilish" }).click();
  await page.getByRole("button", { name: "Faylni tayyorlash" }).click();
  const fayl = page.waitForEvent("download");
  await page.getByRole("button", { name: "Ulashish" }).click();
  const foyda = yopilganda!.replace(/\s/g, "").replace(/,?0+$/, "");
  expect(await readFile(await (await fayl).path(), "utf8")).toContain(`Partiya foydasi;yakuniy;${foyda}`);
});

test("a file that was asked for under another choice is never offered", async ({ page, kir, server }) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "eksport", turi: "PARTIYA", id: "b-023" });
  server.holat.nosozliklar.push({ yol: "/hisobot/eksport", kechikMs: 700 });
  const tayyorla = page.getByRole("button", { name: "Faylni tayyorlash" });
  const javob = page.waitForResponse(/hisobot\/eksport/);
  await tayyorla.click();
  await page.getByRole("tab", { name: "PDF" }).click();
  await javob;
  await expect(tayyorla).toBeEnabled();
  await expect(page.getByRole("button", { name: "Ulashish" })).toBeHidden();
});

test("statistics: the chosen month holds on all pages, and a tick that fails can be taken back", async ({
  page,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  const oy = kunQosh(bugun(server.holat), -1).slice(0, 7);
  await och(page, { nom: "umumiyStat", davr: davrQosh(oy, -3) });
  await expect(page.getByText("tasdiqlangan so'yish yo'q")).toBeVisible();
  await page.getByRole("button", { name: /^Davr: / }).click();
  await page
    .getByRole("button", { name: davrMatn(oy) })
    .or(page.getByRole("radio", { name: davrMatn(oy) }))
    .click();
  await page.getByRole("button", { name: "Samaradorlik tafsiloti" }).click();
  await expect(page.getByText(`B-024 · ${davrMatn(oy)}`)).toBeVisible();

  await page.getByRole("button", { name: "Partiyalarni solishtirish" }).click();
  const katak = page.getByRole("checkbox", { name: /B-024/ });
  await expect(katak).toBeChecked();
  server.holat.nosozliklar.push({ yol: "/statistika/samaradorlik", javob: { status: 500 }, marta: 9 });
  await katak.click();
  await expect(page.getByRole("button", { name: "Qayta urinish" })).toBeVisible();
  await expect(katak).not.toBeChecked();
  await expect(page.getByText(/^Umumiy natija/)).toBeHidden();
  server.holat.nosozliklar.length = 0;
  await katak.click();
  await expect(page.getByText(/^Umumiy natija · /)).toBeVisible();

  // With nothing ticked the feed is entered all the same, and each row leads back to the ticks
  for (const x of await page.getByRole("checkbox", { checked: true }).all()) await x.click();
  await och(page, { nom: "umumiyStat", davr: oy });
  await expect(page.getByRole("button", { name: "Sarflangan yem: Partiya tanlanmagan" })).toBeVisible();
  await page.getByRole("button", { name: "Sotilgan go'sht: Partiya tanlanmagan" }).click();
  await expect(katak).not.toBeChecked();
});

test("a range that the server refuses can be changed", async ({ page, kir, server }) => {
  const kun = bugun(server.holat);
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "kunlarYigim", flockId: "t-07", dan: kun, gacha: kunQosh(kun, -5) });
  await expect(page.getByText("Tugash sanasi boshlanishdan oldin bo'lmaydi").first()).toBeVisible();
  await page.getByRole("button", { name: /7 kun/ }).click();
  await expect(page.getByText("Tanlangan kunlar jami")).toBeVisible();
});
