import { aniqTugma, expect, maydon, och, oqtepa, orqaga, tanla, test, tugma } from "./asos";
import { soyishlar } from "./marshrutlar";

test("the scale shuts while a crate is sent; left by then, the slaughter shows it all the same", async ({
  page,
  kir,
  server,
}) => {
  const { soyishId } = soyishlar({ x: oqtepa(server), lahza: server.holat.soat() });
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "soyish", id: soyishId });
  await tugma(page, /^Jigar: 10 kg/).click();
  await page.getByRole("tab", { name: "Sof vazn" }).click();
  for (const t of ["1", "5", "="]) await aniqTugma(page, t).click();
  server.holat.nosozliklar.push({ usul: "POST", yol: "/tortish", kechikMs: 3000 });
  await tugma(page, "Tortishni qo'shish").click();
  await expect(aniqTugma(page, "2")).toHaveCSS("pointer-events", "none");
  await tugma(page, /^Orqaga/).click({ timeout: 2000 });
  await expect(tugma(page, /^Jigar: 25 kg/)).toBeVisible();
});

test("feed left while it is sent: the user is told, and the form is free for the next giving", async ({
  page,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  const yem = { nom: "yemKiritish", batchId: "b-024" };
  await och(page, yem);
  await maydon(page, /^Berilgan yem/).fill("33");
  server.holat.nosozliklar.push({ usul: "POST", yol: /yem$/, kechikMs: 3000 });
  await tugma(page, "Yemni saqlash").click();
  await orqaga(page);
  await expect(page.getByText("Yem: qayta kiritmang")).toBeVisible();
  await och(page, yem);
  await expect(maydon(page, /^Berilgan yem/)).toHaveValue("");
  await expect(tugma(page, /^33 kg, /)).toBeVisible();
});

test("after a correction of the chicks' purchase the next one can be saved, too", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "jojaTuzatish", batchId: "b-026" });
  await maydon(page, /^1 jo'ja narxi/).fill("8100");
  await maydon(page, "Sabab").fill("Hujjat keldi");
  await tanla(page, "Ta'minotchi", "Jo'ja markazi");
  await tugma(page, "Jo'ja narxini qo'shish").click();
  await tugma(page, "Saqlash").click();
  await expect(aniqTugma(page, "Orqaga")).toBeVisible();
  await maydon(page, /^Tashish summasi/).fill("150000");
  await expect(tugma(page, "Tuzatishni saqlash")).toBeVisible();
});

test("a weighing's correction on its way leaves the next one open", async ({ page, kir, server }) => {
  const { soyishId: slaughterId } = soyishlar({ x: oqtepa(server), lahza: server.holat.soat() });
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "tarozi", ctx: { kontekst: "SOYISH", slaughterId }, mahsulot: "GOSHT" });
  await page.getByRole("tab", { name: "Sof vazn" }).click();
  for (const t of ["2", "0", "=", "Tortishni qo'shish"]) await aniqTugma(page, t).click();

  await tugma(page, "Tuzatish").first().click();
  await maydon(page, /^Yangi sof vazn/).fill("140");
  await maydon(page, "Sabab").fill("Nol");
  server.holat.nosozliklar.push({ usul: "POST", yol: /tuzatish$/, kechikMs: 1500 });
  await tugma(page, "Tuzatish").nth(1).click();
  await expect(maydon(page, /^Yangi sof vazn/)).toHaveCSS("pointer-events", "none");
  await tugma(page, "Tuzatish").last().click();
  await maydon(page, /^Yangi sof vazn/).fill("21");
  await expect(page.getByText("Tuzatildi", { exact: true })).toBeVisible();
  await expect(maydon(page, /^Yangi sof vazn/)).toHaveValue("21");
});

test("covered while it is sent, a day's record waits in its form, and the next deaths keep theirs open", async ({
  page,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  const yopibOch = async () => {
    await och(page, { nom: "yordam" });
    await expect(maydon(page, "Xabar")).toBeVisible();
    await orqaga(page);
  };
  await och(page, { nom: "kunlikQayd", batchId: "b-024" });
  const suv = maydon(page, /^Suv qo'shish/);
  await suv.fill("33");
  await maydon(page, /^Chiqim/).fill("0");
  server.holat.nosozliklar.push({ usul: "POST", yol: /kunlik-qayd$/, kechikMs: 3000 });
  await tugma(page, "Qaydni saqlash").click();
  await yopibOch();
  await expect(suv).toHaveValue("33");
  await expect(suv).toBeHidden();

  await och(page, { nom: "nobudKiritish", batchId: "b-025" });
  const chiqim = maydon(page, /^Chiqim soni/);
  await chiqim.fill("3");
  server.holat.nosozliklar.push({ usul: "POST", yol: /nobud$/, kechikMs: 3000 });
  await tugma(page, "Chiqimni saqlash").click();
  await yopibOch();
  await chiqim.fill("4");
  await expect(page.getByText("Chiqim · B-025")).toBeVisible();
  await expect(chiqim).toHaveValue("4");
});

test("settings covered while they are sent take the next change after the answer", async ({
  page,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xojalikSozlama" });
  await maydon(page, "Xo'jalik nomi").fill("Oqtepa oltin");
  server.holat.nosozliklar.push({ usul: "POST", yol: "/sozlamalar/xojalik", kechikMs: 3000 });
  await tugma(page, "Sozlamalarni saqlash").click();
  await och(page, { nom: "yordam" });
  await expect(maydon(page, "Xabar")).toBeVisible();
  await orqaga(page);
  const inkubator = page.getByRole("checkbox", { name: "Inkubator" });
  const edi = await inkubator.isChecked();
  await inkubator.click();
  await expect.poll(() => oqtepa(server).nom).toBe("Oqtepa oltin");
  await expect(inkubator).toBeChecked({ checked: !edi });
  await expect(tugma(page, "Sozlamalarni saqlash")).toBeEnabled();
});

test("what a full phone couldn't take is still there after a look elsewhere, and is written once", async ({
  page,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "yemKiritish", batchId: "b-024" });
  await maydon(page, /^Berilgan yem/).fill("22");
  await page.evaluate(() => {
    Object.assign(globalThis, { qoy: Storage.prototype.setItem });
    Storage.prototype.setItem = () => {
      throw new Error("joy yo'q");
    };
  });
  await tugma(page, "Yemni saqlash").click();
  await expect(page.getByText(/telefon xotirasiga yozib boʻlmadi/)).toBeVisible();
  await och(page, { nom: "yordam" });
  await expect(maydon(page, "Xabar")).toBeVisible();
  await page.evaluate(() => {
    Storage.prototype.setItem = (globalThis as unknown as { qoy: Storage["setItem"] }).qoy;
  });
  await orqaga(page);
  await tugma(page, "Yemni saqlash").click();
  await expect(maydon(page, /^Berilgan yem/)).toHaveValue("");
  expect(server.holat.yozuvlar.map((y) => JSON.parse(y.tana).yemKg)).toEqual([22]);
});

test("one record that the server always fails at: ten minutes later the others have left, and its page says why it hasn't", async ({
  page,
  kir,
  server,
}) => {
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  const yem = async (batchId: string, kg: string) => {
    await och(page, { nom: "yemKiritish", batchId });
    await maydon(page, /^Berilgan yem/).fill(kg);
    await tugma(page, "Yemni saqlash").click();
    await expect(maydon(page, /^Berilgan yem/)).toHaveValue("");
  };
  const xabar = "Kutilmagan server xatosi";
  server.holat.nosozliklar.push({
    yol: "/broyler/b-024/yem",
    marta: Number.POSITIVE_INFINITY,
    javob: { status: 500, xabar },
  });
  await yem("b-024", "24");
  await yem("b-025", "25");
  await expect(page.getByText(/internet kelganda/i)).toBeHidden();
  for (let i = 0; i < 60; i++) {
    await page.clock.fastForward(10_000);
    await page.waitForTimeout(50);
  }
  await yem("b-026", "26");
  await expect
    .poll(() => server.holat.yozuvlar.map((y) => y.yol))
    .toEqual(["/broyler/b-025/yem", "/broyler/b-026/yem"]);

  await och(page, { nom: "pulQoralamalar" });
  await tugma(page, /^24 kg/).click();
  await expect(page.getByText(xabar)).toBeVisible();
  await expect(page.getByText(/^Tekshirilmoqda/)).toBeVisible();
  await expect(page.getByText(/internet/i)).toBeHidden();
});
