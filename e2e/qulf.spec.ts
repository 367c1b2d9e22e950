import { createHash } from "node:crypto";
import type { Page } from "@playwright/test";
import { qulfKalit } from "@/data/lock/qoidalar";
import type { QulfSozlamasi } from "@/data/lock/turlar";
import type { Bildirishnomalar } from "@/platform/turlar";
import { navbatFaylNomi } from "@/queue/ega";
import { NAMUNA_PAROL } from "@/server/ferma";
import { hodisalar, qoldiqMing, Yozuvchi } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { NAMUNA_KODI } from "@/server/routes/men";
import { saqlanganYozuv, tolov } from "@/testing/navbat";
import { aniqTugma, expect, maydon, och, oqtepa, orqaga, tanla, test, tugma } from "./asos";
import { eslatmalarniUla, eslatmaniBos } from "./eslatma";

const KIM = "botir";
const PIN = "2580";
const tuz = "0123456789abcdef".repeat(2);
const SOZLAMA: QulfSozlamasi = {
  yoqilgan: true,
  tuz,
  xesh: createHash("sha256")
    .update(tuz + PIN)
    .digest("hex"),
  oraliqMs: 0,
  xato: 0,
};

const YOZUV = `sir:${qulfKalit(KIM)}`;

// Signed in, with the PIN record as the settings leave it
test.beforeEach(async ({ page, kir }) => {
  await kir(KIM);
  await page.addInitScript(
    ([kalit, matn]) => {
      if (sessionStorage.getItem("sinov-pin")) return;
      sessionStorage.setItem("sinov-pin", "1");
      sessionStorage.setItem(kalit!, matn!);
    },
    [YOZUV, JSON.stringify(SOZLAMA)],
  );
});

async function ter(page: Page, pin: string) {
  for (const raqam of pin) await page.getByRole("button", { name: raqam, exact: true }).click();
}

/** Moves the app out of sight or back, then tells of each of the next frames whether only cover or lock show. */
const korinishQoy = (page: Page, holat: "hidden" | "visible") =>
  page.evaluate(async (h) => {
    Object.defineProperty(document, "visibilityState", { value: h, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
    const ustki = (y: number) => document.elementFromPoint(innerWidth / 2, y);
    const kadrlar: boolean[] = [];
    while (kadrlar.length < 20) {
      await new Promise(requestAnimationFrame);
      const yopiq = [innerHeight / 2, innerHeight - 60].every(
        (y) => ustki(y)?.closest("[aria-hidden=true]")?.textContent === "vexora poultry",
      );
      kadrlar.push(yopiq || document.body.textContent.includes("PIN kodni kiriting"));
    }
    return kadrlar;
  }, holat);
const HAMMASI_YOPIQ = Array(20).fill(true);

test("wrong PINs count over a restart; the fifth signs out and takes the record along", async ({
  page,
  rasm,
}) => {
  await page.goto("/");
  for (const qoldi of [4, 3, 2]) {
    await ter(page, "1111");
    await expect(page.getByText(`Yana ${qoldi} ta urinish qoldi`)).toBeVisible();
  }
  await rasm("qulf");
  await page.reload();
  await ter(page, "1111");
  await expect(page.getByText("Oxirgi urinish")).toBeVisible();
  await ter(page, "1111");
  await expect(page.getByText("Xush kelibsiz")).toBeVisible();
  expect(await page.evaluate((kalit) => sessionStorage.getItem(kalit), YOZUV)).toBeNull();
});

test("out of sight everything is covered, dialogs too; no frame shows a page before the lock", async ({
  page,
  rasm,
}) => {
  await page.goto("/");
  await page.getByRole("button", { name: "PINni unutdim" }).click();
  const oyna = page.getByText("Parol bilan qayta kirish");
  await expect(oyna).toBeVisible();
  await rasm("qulf-parol");
  expect(await korinishQoy(page, "hidden")).toEqual(HAMMASI_YOPIQ);
  await expect(page.locator("[aria-modal=true]")).toContainText("vexora poultry");
  await korinishQoy(page, "visible");
  await page.getByRole("button", { name: "Bekor qilish" }).click();

  await ter(page, PIN);
  await expect(page.getByRole("tablist")).toBeVisible();
  await och(page, { nom: "nobudKiritish", batchId: "b-024" });
  const soni = page.getByRole("textbox", { name: /^Chiqim soni/ });
  await soni.fill("7");
  expect(await korinishQoy(page, "hidden")).toEqual(HAMMASI_YOPIQ);
  await rasm("qulf-yopqich");
  expect(await korinishQoy(page, "visible")).toEqual(HAMMASI_YOPIQ);
  await expect(page.getByRole("tablist")).toBeHidden();

  // What stood half written is there again
  await ter(page, PIN);
  await expect(soni).toHaveValue("7");
});

/** The phone is put away, and taken up again. */
async function qulfla(page: Page) {
  await korinishQoy(page, "hidden");
  await korinishQoy(page, "visible");
  await ter(page, PIN);
}

const xaridlar = (server: NamunaServer) => oqtepa(server).daftar.hujjatlar.filter((h) => h.turi === "XARID");

test("a purchase of several lines is there again on either of its steps, and booked once to its batch", async ({
  page,
  server,
}) => {
  const soni = xaridlar(server).length;
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "yangiXarid", bogBatchId: "b-024" });
  await tanla(page, "Ta'minotchi", "Vet-Farm dorixonasi");
  // A closed sheet gives the focus back, and the page scrolls to it
  await expect(tugma(page, /^Ta'minotchi: /)).toBeFocused();
  const narxlar = page.getByLabel(/^Narx/);
  for (const i of [0, 1, 2]) {
    if (i > 0) await tugma(page, /^Qator qo'shish/).click();
    await tugma(page, /^Mahsulot: tanlanmagan/).click();
    await page
      .locator("[aria-modal]")
      .getByRole("button")
      .nth(i + 1)
      .click();
    await expect(tugma(page, /^Mahsulot: /).nth(i)).toBeFocused();
    await page
      .getByLabel(/^Miqdor/)
      .nth(i)
      .fill("10");
    await narxlar.nth(i).fill(String(1000 + i));
  }
  await qulfla(page);
  await expect(narxlar).toHaveCount(3);
  await expect(narxlar.last()).toHaveValue(/^1\s002$/);
  await tugma(page, "Qabul va to'lov").click();
  const keldi = page.getByLabel(/^Qabul miqdori/).first();
  await keldi.fill("4");
  await page.getByLabel(/^Hozir to'lanadi/).fill("0");
  await qulfla(page);
  await expect(keldi).toHaveValue("4");
  await tugma(page, "Qabulni tasdiqlash").click();
  await expect(page.getByText("Qisman qabul", { exact: true })).toBeVisible();
  expect(xaridlar(server).length).toBe(soni + 1);
});

test("a purchase whose answer is lost behind the lock says so, keeps its fields, and is repeated under its key", async ({
  page,
  server,
}) => {
  const soni = xaridlar(server).length;
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "yemXaridi", bogBatchId: "b-026", templateKey: "feed.broyler.start", kg: 200 });
  await page.getByRole("button", { name: /^Ta'minotchi: / }).click();
  await page.locator("[aria-modal]").getByText("Omad yem zavodi").click();
  const narx = page.getByLabel("1 kg narxi, so'm");
  await narx.fill("5200");
  await page.getByRole("radio", { name: "Qarzga" }).click();
  server.holat.nosozliklar.push({ yol: "/yem/kirim", usul: "POST", kechikMs: 3000, uzil: "keyin" });
  const saqla = page.getByRole("button", { name: "Saqlash" });
  await saqla.click();
  await qulfla(page);
  await expect(narx).toHaveValue(/^5\s200$/);
  await expect(page.getByText(/tugmani yana bosing/)).toBeVisible();
  await qulfla(page);
  await expect(page.getByText(/tugmani yana bosing/)).toBeVisible();
  expect(xaridlar(server).length).toBe(soni + 1);
  await saqla.click();
  await expect(narx).toBeHidden();
  expect(xaridlar(server).length).toBe(soni + 1);
});

test("eggs that a lost press has reserved leave its button open behind the lock; pressed again, they are so once", async ({
  page,
  server,
}) => {
  await page.goto("/");
  await ter(page, PIN);
  const lot = oqtepa(server).lotlar.findLast((l) => l.mahsulotId === "tx-2")!;
  await och(page, { nom: "rezerv", lotId: lot.id });
  // More than half of the lot
  await maydon(page, /^Miqdor/).fill("300");
  await tanla(page, "Inkubator", "Inkubator 2");
  await maydon(page, /^Lotok guruhi/).fill("A-01");
  const saqla = tugma(page, "Ajratishni saqlash");
  server.holat.nosozliklar.push({ usul: "POST", yol: /rezerv$/, uzil: "keyin" });
  await saqla.click();
  await expect(page.getByText(/tugmani yana bosing/)).toBeVisible();
  await qulfla(page);
  await saqla.click();
  await expect(saqla).toBeHidden();
  expect(server.holat.yozuvlar.filter(({ yol }) => yol.endsWith("/rezerv"))).toHaveLength(1);
});

test("a slaughter that is on its way isn't sent a second time from behind the lock", async ({
  page,
  server,
}) => {
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "yangiSoyish" });
  const soni = page.getByLabel("Bosh soni, bosh");
  await soni.fill("10");
  await page.getByLabel("Tirik vazn, kg").fill("24");
  server.holat.nosozliklar.push({ usul: "POST", yol: "/soyish", kechikMs: 4000 });
  const keyingi = page.getByRole("button", { name: "Keyingi · go'sht" });
  await keyingi.click();
  await qulfla(page);
  await expect(soni).toHaveValue("10");
  await keyingi.click({ force: true });
  await expect(soni).toBeHidden();
  expect(server.holat.yozuvlar.filter(({ yol }) => yol === "/soyish")).toHaveLength(1);
});

test("deaths that are on their way leave an empty form behind the lock, which says so", async ({
  page,
  server,
}) => {
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "nobudKiritish", batchId: "b-025" });
  const soni = maydon(page, /^Chiqim soni/);
  await soni.fill("3");
  server.holat.nosozliklar.push({ usul: "POST", yol: /nobud$/, kechikMs: 5000 });
  await tugma(page, "Chiqimni saqlash").click();
  await qulfla(page);
  await expect(page.getByText("Yuborilmoqda, ilovani yopmang")).toBeVisible();
  await expect(soni).toHaveValue("");
  await expect(page.getByText("Chiqim · B-025")).toBeVisible();
});

test("an employee is made once, whatever the lock hides; his password is shown until it has been handed over", async ({
  page,
  server,
}) => {
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "xodimYangi" });
  const ism = page.getByLabel("Ism va familiya");
  await ism.fill("Sherzod Qodirov");
  await expect(page.getByLabel("Login bo'sh")).toBeVisible();
  await page.getByRole("checkbox", { name: /^B-025/ }).click();
  const parol = await page.getByLabel("Parol", { exact: true }).inputValue();
  const yarat = aniqTugma(page, "Xodim yaratish");
  for (const uzil of ["keyin", undefined] as const) {
    server.holat.nosozliklar.push({ usul: "POST", yol: "/xodim", kechikMs: 3000, uzil });
    await yarat.click();
    await qulfla(page);
    if (!uzil) continue;
    await expect(page.getByText(/tugmani yana bosing/)).toBeVisible();
    await expect(ism).toHaveValue("Sherzod Qodirov");
    await expect(ism).not.toBeEditable();
  }
  await expect(page.getByText("Xodim yaratildi")).toBeVisible();
  await qulfla(page);
  await aniqTugma(page, "Parolni ko'rsatish").click();
  await expect(page.getByText(parol)).toBeVisible();
  expect(server.holat.foydalanuvchilar.filter((f) => f.ism === "Sherzod Qodirov")).toMatchObject([{ parol }]);
});

test("a category on its way behind the lock isn't told of as the half-typed expense", async ({
  page,
  server,
}) => {
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "xarajatYozish" });
  await tugma(page, /^Barcha toifalar/).click();
  await aniqTugma(page, "Yangi toifa").click();
  await maydon(page, "Toifa nomi").fill("Mehmonlar");
  server.holat.nosozliklar.push({ usul: "POST", yol: "/xarajat/toifa", kechikMs: 4000 });
  await aniqTugma(page, "Qo'shish").click();
  await qulfla(page);
  await expect(page.getByText("Yangi toifa: qayta kiritmang")).toBeVisible();
});

test("a day's sum typed before the lock doesn't undo what was fed behind it", async ({ page, server }) => {
  const { id: _, ...yem } = hodisalar(oqtepa(server), "b-024", "YEM").at(-1)!;
  const soni = () => hodisalar(oqtepa(server), "b-024", "YEM").length;
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "kunlikTuzatish", id: `b-024:${yem.sana}` });
  await tanla(page, "Tuzatiladigan qiymat", /^Yem/);
  await maydon(page, /^To'g'ri qiymat/).fill("700");
  await maydon(page, "Tuzatish sababi").fill("Tarozi xatosi");
  new Yozuvchi(oqtepa(server), "zafar", server.holat.soat()).hodisa({ ...yem, ming: 200_000 });
  const oldin = soni();
  await qulfla(page);
  await tugma(page, "Tuzatishni tasdiqlash").click();
  await expect(page.getByText(/^Maʼlumot shu orada oʻzgargan/)).toBeVisible();
  expect(soni()).toBe(oldin);
  await tugma(page, "Tuzatishni tasdiqlash").click();
  await expect(page.getByText("Yozuv · tuzatildi")).toBeVisible();
});

test("a count isn't held against a balance that changed behind the lock", async ({ page, server }) => {
  const x = oqtepa(server);
  const sana = new Date(server.holat.soat()).toISOString().slice(0, 10);
  const boshqa = new Yozuvchi(x, "zafar", server.holat.soat());
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "omborAmal", amal: "STOCK_COUNT", productId: "d-1", omborId: "oqtepa-ombor" });
  await maydon(page, "Sanab topildi").fill("18");
  await maydon(page, "Sabab / izoh").fill("Oy oxiri");
  await expect(page.getByText("+1,125 kg · ortiqcha")).toBeVisible();
  boshqa.ombor({ mahsulotId: "d-1", omborId: "oqtepa-ombor", sana, turi: "CHIQIM", ming: 5000 });
  await qulfla(page);
  await tugma(page, "Sanashni tekshirish").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText("Hisobdagi qoldiq o'zgardi — qayta tekshiring")).toBeVisible();
  expect(qoldiqMing(x, "d-1")).toBe(11_875);

  await och(page, { nom: "pulSanash", hisobId: "h-naqd" });
  await maydon(page, "Sanalgan summa").fill("14350000");
  await expect(tugma(page, "Natijani koʻrish")).toBeEnabled();
  boshqa.pul({ hisobId: "h-naqd", sana, turi: "KIRIM", pulTuri: "SALE_PAYMENT", summaTiyin: 100_000_000 });
  await qulfla(page);
  await tugma(page, "Natijani koʻrish").click();
  await tugma(page, /^(Tasdiqlash|Masʻulga yuborish)$/).click();
  await expect(page.getByText("Hisob qoldig'i o'zgardi — qayta sanang")).toBeVisible();

  // A recount begins with the new balance, and keeps that one
  await orqaga(page);
  await expect(maydon(page, "Sanalgan summa")).toHaveValue(/^14\s350\s000$/);
  await qulfla(page);
  boshqa.pul({ hisobId: "h-naqd", sana, turi: "KIRIM", pulTuri: "SALE_PAYMENT", summaTiyin: 100_000_000 });
  await qulfla(page);
  await tugma(page, "Natijani koʻrish").click();
  await expect(page.getByLabel("Tizim boʻyicha, 15 350 000 soʻm")).toBeVisible();
});

test("rights being changed, a noted password and the step with the SMS code are there again", async ({
  page,
  server,
}) => {
  const jasur = server.holat.foydalanuvchilar.find(({ id }) => id === "jasur-2")!;
  const ulagich = (name: string) => page.getByRole("switch", { name });
  await page.goto("/");
  await ter(page, PIN);

  await och(page, { nom: "xodimRuxsat", id: jasur.id });
  await tugma(page, /^Sog'liq va vaksina/).click();
  await ulagich("Ko'rish").click();
  await aniqTugma(page, "Tayyor").last().click();
  await tugma(page, /^Partiyalar/).click();
  await aniqTugma(page, "Ko'rish: nimalar qila oladi").click();
  await ulagich("Vazifalar").click();
  await qulfla(page);
  await expect(ulagich("Vazifalar")).not.toBeChecked();
  await aniqTugma(page, "Saqlash").click();
  await aniqTugma(page, "Tayyor").last().click();
  await aniqTugma(page, "Tayyor").click();
  await expect.poll(() => jasur.qatorTaqiqlari).toContain("broyler.korish:vazifalar");
  expect(jasur.ruxsatlar).not.toContain("salomatlik.korish");

  await och(page, { nom: "pulRuxsat", id: "nigora" });
  const otkazma = ulagich("Oʻtkazma qilish");
  const edi = await otkazma.isChecked();
  await otkazma.click();
  await qulfla(page);
  await expect(otkazma).toBeChecked({ checked: !edi });

  await och(page, { nom: "xodimParol", id: jasur.id });
  const parol = page.getByLabel("Yangi parol", { exact: true });
  const yaratilgan = await parol.inputValue();
  await qulfla(page);
  await expect(parol).toHaveValue(yaratilgan);
  await parol.fill("Tovuq2026x");
  await qulfla(page);
  await expect(parol).toHaveValue("Tovuq2026x");

  await och(page, { nom: "telefonAlmashtir" });
  await page.getByLabel(/^Joriy parol/).fill(NAMUNA_PAROL);
  await page.getByLabel(/^Yangi telefon/).fill("+998907654321");
  // The SMS may be there before the answer
  server.holat.nosozliklar.push({ usul: "POST", yol: "/profil/telefon/kod", kechikMs: 500 });
  await aniqTugma(page, "Kod yuborish").click();
  await korinishQoy(page, "hidden");
  await korinishQoy(page, "visible");
  await page.waitForTimeout(700);
  await ter(page, PIN);
  await expect(page.getByText("+998 90 765 43 21")).toBeVisible();
  await page.getByLabel(/^SMS kod/).fill(NAMUNA_KODI);
  await aniqTugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/^Telefon raqami almashtirildi/)).toBeVisible();
});

test("longer work in a sheet is there again until the sheet is closed; a write-off is booked once", async ({
  page,
  server,
}) => {
  const varaqlar = page.locator("[aria-modal]");
  await page.goto("/");
  await ter(page, PIN);

  await och(page, { nom: "nobudKiritish", batchId: "b-024" });
  await page.getByRole("radio", { name: "So'yildi" }).click();
  await aniqTugma(page, "Kalkulyator").click();
  for (const t of ["2", "5", "Qo'shish", "1", "0"]) await aniqTugma(page, t).click();
  await qulfla(page);
  await tugma(page, /^Tasdiqlash · 35/).click();
  await qulfla(page);
  await expect(page.getByRole("textbox", { name: /^So'yilgan bosh/ })).toHaveValue("35");
  await expect(varaqlar).toHaveCount(0);

  // Of the batch that was chosen on the page
  const qoldi = () => qoldiqMing(oqtepa(server), "y-6");
  const edi = qoldi();
  await och(page, { nom: "yemZaxirasi" });
  await aniqTugma(page, "B-025").click();
  await tugma(page, /^Makkajo'xori aralashmasi: jo'ja/).click();
  await aniqTugma(page, "Qaytarish").click();
  await page.getByRole("radio", { name: /Buzildi/ }).click();
  await page.getByRole("textbox", { name: "Miqdor, kg" }).fill("50,5");
  await qulfla(page);
  await aniqTugma(page, "Saqlash").click();
  server.holat.nosozliklar.push({ usul: "POST", yol: "/ombor/chiqarish", kechikMs: 3000, uzil: "keyin" });
  await aniqTugma(page, "Tasdiqlash").click();
  await qulfla(page);
  await expect(page.getByText(/tugmani yana bosing/)).toBeVisible();
  await aniqTugma(page, "Tasdiqlash").click();
  await expect(varaqlar).toHaveCount(0);
  expect(qoldi()).toBe(edi - 50_500);
  await qulfla(page);
  await expect(page.getByText("Omborda qoldi")).toBeVisible();
  await expect(varaqlar).toHaveCount(0);
});

test("hidden expense categories stay so behind the lock, and are forgotten with their sheet", async ({
  page,
}) => {
  const kommunal = page.getByRole("switch", { name: /^Kommunal: / });
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "pulSozlamalari" });
  await aniqTugma(page, "Xarajat toifalari").click();
  await kommunal.click();
  await qulfla(page);
  await expect(kommunal).not.toBeChecked();
  await aniqTugma(page, "Yopish").click();
  await expect(kommunal).toBeHidden();
  await qulfla(page);
  await aniqTugma(page, "Xarajat toifalari").click();
  await expect(kommunal).toBeChecked();
});

test("a list is found again as it was searched", async ({ page }) => {
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "podalar" });
  await aniqTugma(page, "Boshqa amallar").click();
  await tugma(page, /^Yopilganlar/).click();
  const qidiruv = page.getByRole("textbox", { name: "Xona yoki partiya" });
  await qidiruv.fill("B-02");
  await tugma(page, /^B-02/).first().click();
  await expect(qidiruv).toBeHidden();
  await orqaga(page);
  await expect(page.getByText("Yopilgan podalar (arxiv)")).toBeVisible();
  await expect(qidiruv).toHaveValue("B-02");

  await och(page, { nom: "hamkorlar" });
  const mijozlar = page.getByRole("tab", { name: "Mijozlar", exact: true });
  await mijozlar.click();
  await qulfla(page);
  await expect(mijozlar).toHaveAttribute("aria-selected", "true");
});

test("a course that is being added is there again until its sheet is closed or it has begun; over midnight figures keep their day", async ({
  page,
  server,
}) => {
  await page.clock.install();
  await page.goto("/");
  await ter(page, PIN);

  await och(page, { nom: "suvKiritish", batchId: "b-024" });
  const bak = page.getByRole("textbox").first();
  await bak.fill("300");
  await tugma(page, "Suvga qo'shimcha qo'shish").click();
  await maydon(page, "Nomi").fill("Aminovit");
  await qulfla(page);
  await expect(maydon(page, "Nomi")).toHaveValue("Aminovit");
  await tugma(page, "Yopish").last().click();
  await expect(maydon(page, "Nomi")).toBeHidden();
  await tugma(page, "Suvga qo'shimcha qo'shish").click();
  await expect(maydon(page, "Nomi")).toHaveValue("");

  // Begun behind the lock, it isn't offered once more, and leaves alone what else stands on the page
  const x = oqtepa(server);
  const kurslar = () => hodisalar(x, "b-024", "KURS").length;
  const soni = kurslar();
  await maydon(page, "Nomi").fill("Aminovit");
  await maydon(page, "Doza").fill("0,5");
  server.holat.nosozliklar.push({ usul: "POST", yol: /kurslar$/, kechikMs: 3000 });
  await tugma(page, "Boshlash").click();
  await qulfla(page);
  await expect(maydon(page, "Nomi")).toHaveValue("Aminovit");
  await expect(maydon(page, "Nomi")).toBeHidden();
  expect(kurslar()).toBe(soni + 1);
  await expect(bak).toHaveValue("300");

  // The customer's eggs came on the day before; deaths of "today" were yesterday's
  const sanasi = tugma(page, /^Qabul sanasi: /);
  await och(page, { nom: "nobudKiritish", batchId: "b-024" });
  await maydon(page, /^Chiqim soni/).fill("7");
  await och(page, { nom: "mijozTuxum" });
  await maydon(page, /^Tuxum soni/).fill("500");
  const kecha = (await sanasi.getAttribute("aria-label"))!;
  await korinishQoy(page, "hidden");
  await page.clock.fastForward("12:00:00");
  await korinishQoy(page, "visible");
  await ter(page, PIN);
  await expect(maydon(page, /^Tuxum soni/)).toHaveValue("500");
  await expect(sanasi).toHaveAccessibleName(kecha);
  await orqaga(page);
  await expect(maydon(page, /^Chiqim soni/)).toHaveValue("");
});

test("an edit comes back over the record as it is by then, a correction also after a look at another page", async ({
  page,
  server,
}) => {
  await page.goto("/");
  await ter(page, PIN);
  await och(page, { nom: "xodimTahrir", id: "jasur" });
  await page.getByLabel("Ism va familiya").fill("Jasur Mirzo");
  server.holat.foydalanuvchilar.find(({ id }) => id === "jasur")!.login = "jasur.mirzo";
  await qulfla(page);
  await expect(page.getByLabel("Login", { exact: true })).toHaveValue("jasur.mirzo");
  await expect(page.getByLabel("Ism va familiya")).toHaveValue("Jasur Mirzo");

  const x = oqtepa(server);
  const yem = x.daftar.hujjatlar.findLast((h) => h.turi === "XARID" && h.qatorlar[0]?.mahsulotId === "y-1")!;
  await och(page, { nom: "yemKirimHujjat", id: yem.id });
  await page.getByRole("button", { name: /^Xato ketdi/ }).click();
  const qiymat = page.getByLabel(/^To'g'ri qiymat/);
  await qiymat.fill("700");
  await page.getByLabel("Nima xato ketdi?").fill("Qop yarimta edi");
  await page.getByRole("button", { name: /^Yetkazuvchi/ }).click();
  await expect(qiymat).toBeHidden();
  await orqaga(page);
  await expect(qiymat).toHaveValue("700");
  await qulfla(page);
  const sabab = page.getByLabel("Nima xato ketdi?");
  await expect(sabab).toHaveValue("Qop yarimta edi");

  // An answer that comes after the lock leaves alone what is typed by then
  let yetkaz = () => {};
  const kutish = new Promise<void>((hal) => {
    yetkaz = hal;
  });
  await page.route(/tuzatish$/, (sorov) => kutish.then(() => sorov.continue()));
  await tugma(page, "Davom etish").click();
  await tugma(page, "Ha, saqlash").click();
  await qulfla(page);
  await tugma(page, /^Xato ketdi/).click();
  await sabab.fill("Narxi ham xato");
  yetkaz();
  await expect(page.getByText("tahrirlandi")).toBeVisible();
  await qulfla(page);
  await expect(sabab).toHaveValue("Narxi ham xato");
});

/** A payment lies in the queue as the app opens. */
function tolovNavbatda(page: Page) {
  const ega = { userId: KIM, xojalikId: "oqtepa" };
  const hujjat = { v: 3, ...ega, keyingiSeq: 2, royxat: [{ ...saqlanganYozuv(tolov("t1")), seq: 1 }] };
  return page.addInitScript(
    ([nom, matn]) => localStorage.setItem(nom!, matn!),
    [`hujjat:${navbatFaylNomi(ega)}`, JSON.stringify(hujjat)],
  );
}

test("a payment refused behind the lock is told of once the PIN is in, however late", async ({
  page,
  server,
}) => {
  await page.clock.install();
  await tolovNavbatda(page);
  server.holat.nosozliklar.push({ yol: "/pul/tolov", javob: { status: 422, kod: "NOTOGRI" } });
  const rad = page.waitForResponse((j) => j.url().endsWith("/pul/tolov") && j.status() === 422);
  await page.goto("/");
  await rad;
  await page.clock.fastForward(12_000);
  await ter(page, PIN);
  await expect(page.getByText("Yuborilmadi", { exact: true })).toBeVisible();
});

test("behind the lock the queue goes on in silence; a notification names neither customer nor sum", async ({
  page,
}) => {
  await tolovNavbatda(page);
  await page.addInitScript(() => {
    const ruxsat = async () => ({ berilgan: true, qaytaSorashMumkin: false, soralmagan: false });
    const darhol: Bildirishnomalar["darhol"] = async (b) => void Object.assign(globalThis, { bildirildi: b });
    globalThis.__sinov = { bildirishnoma: { ruxsat, darhol } };
    // A busy machine types the PIN more slowly than a toast leaves
    const taymer = globalThis.setTimeout;
    const sekin = (ish: () => void, ms = 0) => taymer(ish, ms > 1500 ? 60_000 : ms);
    Object.assign(globalThis, { setTimeout: sekin });
  });
  // More was paid than was owed
  await page.route("**/pul/tolov", async (sorov) => {
    await page.waitForTimeout(1000);
    await sorov.fulfill({ json: { avansTiyin: 150_000 }, headers: { "access-control-allow-origin": "*" } });
  });
  await page.goto("/");
  // A dialog has a toast layer of its own
  await page.getByRole("button", { name: "PINni unutdim" }).click();
  const bildirildi = () => page.evaluate(() => Reflect.get(globalThis, "bildirildi"));
  await expect
    .poll(bildirildi)
    .toMatchObject({ sarlavha: "Navbat yuborildi", matn: "Qarzdan ortiq toʻlov avans sifatida yozildi" });
  await page.waitForTimeout(500);
  const xabar = page.getByText(/yuborildi/i);
  expect(await xabar.count()).toBe(0);
  await page.getByRole("button", { name: "Bekor qilish" }).click();
  await ter(page, PIN);
  await expect(xabar).toBeVisible();
});

test("the PIN comes before a due password and before the choice of a farm", async ({ page, server }) => {
  const kim = server.holat.foydalanuvchilar.find((f) => f.login === KIM)!;
  const ekran = (name: string) => page.getByRole("heading", { name }).first();
  kim.xojaliklar = [];
  for (const nom of ["Xo'jalikni tanlang", "Yangi parol"]) {
    await page.goto("/");
    await expect(page.getByText("PIN kodni kiriting")).toBeVisible();
    await ter(page, PIN);
    await expect(ekran(nom)).toBeVisible();
    await korinishQoy(page, "hidden");
    expect(await korinishQoy(page, "visible")).toEqual(HAMMASI_YOPIQ);
    await expect(ekran(nom)).toBeHidden();
    kim.parolAlmashtirsin = true;
  }
});

test("tasks marked done from a reminder wait behind the lock, and then for a yes", async ({
  page,
  server,
  rasm,
}) => {
  await eslatmalarniUla(page);
  await page.goto("/");
  await ter(page, PIN);
  await expect(page.getByRole("tablist")).toBeVisible();
  await korinishQoy(page, "hidden");
  await korinishQoy(page, "visible");
  await expect(page.getByText("PIN kodni kiriting")).toBeVisible();
  for (const id of ["v-1", "v-2", "v-2"]) await eslatmaniBos(page, id);
  await ter(page, PIN);
  const oyna = page.getByRole("dialog");
  await expect(oyna).toContainText("2 ta vazifa bajarildi deb belgilandi");
  await expect(oyna).toContainText("Shamollatgichni tozalash");
  await rasm("qulf-bajarildi");
  expect(server.holat.yozuvlar).toEqual([]);
  await oyna.getByRole("button", { name: "Yuborish" }).click();
  await expect(oyna).toBeHidden();
  // The queue sends one at a time; the other follows at its next turn
  await expect.poll(() => server.holat.yozuvlar.map((y) => y.yol)).toEqual(["/vazifa/v-1/bajarildi"]);
});

test("a build that may no longer run shows the way to a new one, lock or not", async ({
  page,
  server,
  rasm,
}) => {
  const apkUrl = "https://yuklash.sinov/ilova.apk";
  server.holat.versiya = { songgiVersionCode: 9, minVersionCode: 5, apkUrl };
  // A server that keeps the first page waiting doesn't keep this from the user
  server.holat.nosozliklar.push({ yol: "/men", kechikMs: 15_000 });
  const ochilgan: string[] = [];
  await page.exposeFunction("och", (manzil: string) => void ochilgan.push(manzil));
  await page.addInitScript(() => {
    globalThis.__sinov = { havolalar: { och: (globalThis as unknown as { och: () => Promise<void> }).och } };
  });
  await page.goto("/");
  await expect(page.getByText("Ilovani yangilang")).toBeVisible();
  await expect(page.getByText("PIN kodni kiriting")).toBeHidden();
  await rasm("majburiy-yangilash");
  await page.getByRole("button", { name: "Yangilash" }).click();
  expect(ochilgan).toEqual([apkUrl]);

  server.holat.versiya.minVersionCode = 1;
  await page.reload();
  await expect(page.getByText("PIN kodni kiriting")).toBeVisible();
  await expect(page.getByRole("button", { name: "Yangi versiya bor. Yangilash" })).toBeVisible();
  await rasm("yangi-versiya");
});
