import { qoldiqMing, Yozuvchi } from "@/server/ledger";
import { expect, oqtepa, test, tugma } from "./asos";

test("a write-off whose answer was lost takes the feed once, also after the sheet was closed", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const qoldi = () => qoldiqMing(x, "y-6");
  await kir("botir");
  await page.goto("/");
  await tugma(page, /^Finish yem: /).click();
  await expect(page.getByText("Omborda qoldi")).toBeVisible();

  const buzildi = async () => {
    await tugma(page, /^Makkajo'xori aralashmasi: jo'ja/).click();
    await tugma(page, "Qaytarish").click();
    await page.getByRole("radio", { name: /Buzildi/ }).click();
    await page.getByRole("textbox", { name: "Miqdor, kg" }).fill("50,5");
    await tugma(page, "Saqlash").click();
    await tugma(page, "Tasdiqlash").click();
  };
  server.holat.nosozliklar.push({ usul: "POST", yol: "/ombor/chiqarish", uzil: "keyin" });
  await buzildi();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  expect(qoldi()).toBe(749_500);
  await tugma(page, "Yopish").last().click();
  // Closing asks for the stock, which tells what became of it
  await expect(tugma(page, /^Makkajo'xori aralashmasi: 800 minus 0 minus 50,5 teng 749,5 kg/)).toBeVisible();
  await buzildi();
  await expect(page.getByText(/hisobdan chiqarildi/)).toBeVisible();
  expect(qoldi()).toBe(749_500);

  await tugma(page, /^Makkajo'xori aralashmasi: jo'ja/).click();
  await tugma(page, "Rost").click();
  server.holat.nosozliklar.push({ yol: "/ombor/yem-faza", kechikMs: 1500 });
  await tugma(page, "Saqlash").click();
  // The sheet is about to close: no return is begun in it
  await tugma(page, "Qaytarish").click();
  expect(await page.getByRole("radio", { name: /Buzildi/ }).count()).toBe(0);
  await expect(page.getByText("Faza belgilandi: Rost")).toBeVisible();
  expect(x.mahsulotlar.find((m) => m.id === "y-6")!.fazaKalit).toBe("feed.broyler.grow");
});

test("while another batch's feed is on its way nothing can be taken from the first one's", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const sana = new Date(server.holat.soat()).toISOString().slice(0, 10);
  new Yozuvchi(x, "botir", server.holat.soat()).ombor({
    mahsulotId: "y-2",
    omborId: "oqtepa-x3-yem",
    sana,
    turi: "KIRIM",
    ming: 300_000,
  });
  // Without the right to give feed out, the reminder leads to the stock of no batch in particular
  server.holat.foydalanuvchilar.find((f) => f.id === "dilnoza")!.qatorTaqiqlari.push("ombor.yozish:xonaga");
  await kir("dilnoza");
  await page.goto("/");
  await tugma(page, /^Eslatmalar/).click();
  await tugma(page, /^Yem minusda/).click();
  await expect(page.getByText(/^B-024 · 1-xona/)).toBeVisible();

  server.holat.nosozliklar.push({ yol: "/ombor/yem-silos", kechikMs: 3000 });
  await tugma(page, "B-026").click();
  await expect(page.getByText("Yuklanmoqda…")).toBeVisible();
  await expect(tugma(page, /^O'stiruvchi yem/)).toHaveCount(0);
  await expect(tugma(page, /Bugungi yem/)).toHaveCount(0);
  await expect(page.getByText(/^B-026 · 3-xona/)).toBeVisible();

  await tugma(page, /^O'stiruvchi yem: jo'ja/).click();
  await tugma(page, "Qaytarish").click();
  await page.getByRole("radio", { name: /Omborga,/ }).click();
  await tugma(page, "Hammasi 300 kg").click();
  await page.getByRole("textbox", { name: "Sabab" }).fill("keyingi partiya uchun");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText(/omborga qaytarildi/)).toBeVisible();
  expect(qoldiqMing(x, "y-2", { omborId: "oqtepa-x3-yem" })).toBe(0);

  // A batch that can't be loaded leaves the way back to the others
  server.holat.nosozliklar.push({ yol: "/ombor/yem-silos", javob: { status: 403 } });
  await tugma(page, "B-025").click();
  await expect(page.getByText("Buyurtma qilingan xato")).toBeVisible();
  await tugma(page, "B-024").click();
  await expect(page.getByText(/^B-024 · 1-xona/)).toBeVisible();
});
