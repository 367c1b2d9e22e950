import { hisobQoldigi, tirikBosh } from "@/server/ledger";
import { jojaXaridi } from "@/server/views/jojaXaridi";
import { expect, maydon, och, oqtepa, orqaga, tanla, test, aniqTugma as tugma } from "./asos";

test("opening balances: an account's money once, and the birds of a house", async ({
  page,
  kir,
  server,
  tarmoq,
}) => {
  test.setTimeout(90_000);
  const x = oqtepa(server);
  x.hisoblar.push({ ...x.hisoblar[0]!, id: "h-seyf", nom: "Seyf" });
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "boshlangich" });
  await tugma(page, "Pul").first().click();
  await maydon(page, /^Summa/).fill("12500000,5");
  await tanla(page, "Tegishli hisob", /^Naqd kassa/);
  await maydon(page, "Manba / dalil").fill("Kassa daftari");
  await tugma(page, "Qoldiqni tekshirish").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText("Bu hisobning boshlangʻich qoldigʻi kiritilgan")).toBeVisible();
  await tugma(page, "Bekor qilish").click();
  await tanla(page, "Tegishli hisob", /^Seyf/);
  await tugma(page, "Qoldiqni tekshirish").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/^P-\d+ · Boshlangʻich qoldiq/).first()).toBeVisible();
  expect(hisobQoldigi(x, "h-seyf")).toBe(1_250_000_050);
  await orqaga(page);

  await tugma(page, "Poda").click();
  await tanla(page, "Xona", "4-xona");
  await maydon(page, "Poda nomi").fill("T-012");
  await maydon(page, /^Urg'ochi bosh/).fill("1200");
  await maydon(page, /^Erkak bosh/).fill("1");
  await expect(page.getByText("Tuxumchi podada xo'roz hisobi yuritilmaydi")).toBeVisible();
  await maydon(page, /^Erkak bosh/).fill("0");
  await tanla(page, "Chiqish sanasi", "Sanani kiritish");
  await expect(page.getByLabel("Yosh (hisob sanasida): 30 kun")).toBeVisible();
  await maydon(page, /^Hisob qiymati/).fill("0");
  await maydon(page, "Manba / dalil").fill("Ro'yxat");
  await tarmoq.uz();
  await expect(tugma(page, "Qoldiqni saqlash")).toBeDisabled();
  await tarmoq.ula();
  await tugma(page, "Qoldiqni saqlash").click();
  await expect(page.getByText("Mahsulot · lot · birlik tannarxi")).toBeVisible();
  expect(tirikBosh(x, x.podalar.find((f) => f.kod === "T-012")!.id)).toBe(1200);
  await page.getByRole("tab", { name: "Bugun", exact: true }).click();
  await expect(tugma(page, /^Poda: .*T-012/)).toBeVisible();
});

test("a price added later makes the purchase", async ({ page, kir, server, tarmoq }) => {
  const x = oqtepa(server);
  const p = x.partiyalar.find((y) => y.id === "b-026")!;
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "jojaTuzatish", batchId: p.id });
  await maydon(page, /^1 jo'ja narxi/).fill("8100");
  await maydon(page, "Sabab").fill("Hujjat keldi");
  // With the new token of every half hour the page asks for its answer again
  const yangiJavob = page.waitForResponse(/joja-xaridi$/);
  await page.clock.fastForward("31:00");
  await yangiJavob;
  await expect(page.getByText("Ta'minotchini tanlang")).toBeVisible();
  await tanla(page, "Ta'minotchi", "Jo'ja markazi");
  await tugma(page, "Jo'ja narxini qo'shish").click();
  await tugma(page, "Saqlash").click();
  await expect(tugma(page, "Orqaga")).toBeVisible();
  expect(jojaXaridi(x, p).xarid?.qarzTiyin).toBe(8000 * 810_000);

  await och(page, { nom: "tovuqSoni", batchId: p.id });
  await expect(tugma(page, "Chiqim kiritish")).toBeVisible();
  await tarmoq.uz();
  await tugma(page, "Chiqim kiritish").click();
  await maydon(page, /^Chiqim soni/).fill("4");
  await tugma(page, "Chiqimni saqlash").click();
  await expect(tugma(page, "Chiqim kiritish")).toBeVisible();
  const oldin = tirikBosh(x, p.id)!;
  await tarmoq.ula();
  await expect.poll(() => tirikBosh(x, p.id)).toBe(oldin - 4);
});
