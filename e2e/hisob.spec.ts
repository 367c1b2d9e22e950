import type { Page } from "@playwright/test";
import { NAMUNA_PAROL } from "@/server/ferma";
import { NAMUNA_KODI } from "@/server/routes/men";
import { sessiyaOch } from "@/server/token";
import { expect, och, test, aniqTugma as tugma } from "./asos";

const qator = (page: Page, nom: string) => page.getByRole("button", { name: new RegExp(`^${nom}`) });
const YANGI_PAROL = "bahor2027xyz";

test.beforeEach(async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
});

test("a new password holds though its answer got lost, and stays on no device", async ({
  page,
  server,
  rasm,
}) => {
  const kim = server.holat.foydalanuvchilar.find((f) => f.login === "botir")!;
  await och(page, { nom: "profil" });
  await qator(page, "Parol").click();
  await page.getByLabel("Joriy parol").fill(NAMUNA_PAROL);
  await page.getByLabel("Yangi parol", { exact: true }).fill("bahorbahor");
  await expect(page.getByText("Parolda harf ham, raqam ham bo'lsin")).toBeVisible();
  await page.getByLabel("Yangi parol", { exact: true }).fill(YANGI_PAROL);
  await page.getByLabel("Yangi parol (takror)").fill(YANGI_PAROL);
  server.holat.nosozliklar.push({ usul: "POST", yol: "/profil/parol", uzil: "keyin" });
  await tugma(page, "Parolni saqlash").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await expect(page.getByLabel("Joriy parol")).not.toBeEditable();
  await rasm("hisob-parol-qotgan");
  await tugma(page, "Parolni saqlash").click();
  await expect(page.getByText("Faol qurilmalar")).toBeVisible();
  expect(kim.parol).toBe(YANGI_PAROL);
  await expect(
    page.getByRole("button", { name: "Faol qurilmalar, Sessiyalar · chiqarish, 1" }),
  ).toBeVisible();
  const qurilmada = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
  expect(qurilmada).not.toContain(YANGI_PAROL);
  await page.reload();
  await expect(page.getByRole("tablist")).toBeVisible();
});

test("other devices are signed out, one and then all; this one goes on", async ({ page, server, rasm }) => {
  const { holat } = server;
  const telefon = (qurilma: string, platforma: string) =>
    sessiyaOch(holat, "botir", { qurilma, platforma, ilovaVersiya: "1.4.0" });
  telefon("Redmi 9A", "ANDROID");
  telefon("Samsung Galaxy A12 Nacho Enterprise Edition", "ANDROID");
  telefon("", "WEB");
  await och(page, { nom: "qurilmalar" });
  await expect(page.getByText("Redmi 9A")).toBeVisible();
  await rasm("hisob-qurilmalar");
  await tugma(page, "Redmi 9A — chiqarish").click();
  await rasm("hisob-chiqarish");
  await page.locator("[aria-modal]").getByRole("button", { name: "Chiqarish" }).click();
  await expect(page.getByText("Redmi 9A chiqarildi")).toBeVisible();
  await expect(tugma(page, / — chiqarish$/)).toHaveCount(2);
  await tugma(page, "Boshqa hammasidan chiqish").click();
  await tugma(page, "Hammasidan chiqish").click();
  await expect(page.getByText("Boshqa qurilma yo'q")).toBeVisible();
  expect(holat.sessiyalar.filter((s) => !s.tugagan)).toHaveLength(1);
  await och(page, { nom: "yordam" });
  await expect(page.getByText("Hali murojaat yo'q.")).toBeVisible();
});

test("a new phone number: a wrong code, then the right one whose answer got lost", async ({
  page,
  server,
  rasm,
}) => {
  const kim = server.holat.foydalanuvchilar.find((f) => f.login === "botir")!;
  sessiyaOch(server.holat, "botir", {});
  await och(page, { nom: "telefonAlmashtir" });
  await page.getByLabel("Joriy parol").fill(NAMUNA_PAROL);
  await page.getByLabel("Yangi telefon raqami").fill("90 123 45 67");
  await expect(page.getByText("Bu sizning joriy raqamingiz")).toBeVisible();
  await page.getByLabel("Yangi telefon raqami").fill("90 765 43 21");
  await tugma(page, "Kod yuborish").click();
  const kod = page.getByLabel("SMS kod, 6 raqam");
  // As some messages write it
  await kod.fill("111 111");
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText("Kod noto'g'ri yoki muddati o'tgan")).toBeVisible();
  await expect(page.getByText(/Kodni yana yuborish 0:/)).toBeVisible();
  await rasm("hisob-telefon-kod");
  await kod.fill(NAMUNA_KODI);
  server.holat.nosozliklar.push({ usul: "POST", yol: "/profil/telefon/tasdiq", uzil: "keyin" });
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/Endi shu raqam bilan kirasiz/)).toBeVisible();
  await rasm("hisob-telefon-tayyor");
  expect(kim.telefon).toBe("+998907654321");
  expect(server.holat.sessiyalar.filter((s) => !s.tugagan)).toHaveLength(1);
  await tugma(page, "Profilga qaytish").click();
  await och(page, { nom: "profil" });
  await expect(page.getByText(/907654321 · almashtirish/)).toBeVisible();
});

test("the PIN is set, changed and taken away", async ({ page, rasm }) => {
  const ter = async (pin: string) => {
    for (const raqam of pin) await tugma(page, raqam).click();
  };
  await och(page, { nom: "profil" });
  await page.getByRole("switch", { name: "Qurilma qulfi" }).click();
  await page.getByRole("radio", { name: "5 daqiqa" }).click();
  await page.getByRole("switch", { name: "Ilovani qulflash" }).click();
  await ter("1234");
  await expect(page.getByText("PIN kodni takrorlang")).toBeVisible();
  await ter("4321");
  await expect(page.getByText(/PIN kodlar mos emas/)).toBeVisible();
  await rasm("hisob-pin");
  await ter("1234");
  await expect(page.getByText("PIN kodni takrorlang")).toBeVisible();
  await ter("1234");
  await expect(page.getByText("Qurilma qulfi yoqildi")).toBeVisible();
  await expect(page.getByRole("radio", { name: "5 daqiqa" })).toBeChecked();
  await rasm("hisob-qulf-yoqilgan");
  await page.getByRole("radio", { name: "1 daqiqa" }).click();
  await expect(page.getByText("Qurilma qulfi yoqildi")).toBeHidden();

  await qator(page, "4 xonali PIN").click();
  await ter("0000");
  await expect(page.getByText("Noto'g'ri PIN. Yana 4 ta urinish qoldi")).toBeVisible();
  await ter("1234");
  for (const taklif of ["Yangi 4 xonali PIN kiriting", "PIN kodni takrorlang"]) {
    await expect(page.getByText(taklif)).toBeVisible();
    await ter("5678");
  }
  await expect(page.getByText("PIN o'zgartirildi")).toBeVisible();
  await page.reload();
  await ter("5678");
  await och(page, { nom: "qurilmaQulfi" });
  await page.getByRole("switch", { name: "Ilovani qulflash" }).click();
  await ter("5678");
  await expect(page.getByText("Qurilma qulfi o'chirildi")).toBeVisible();
  await page.reload();
  await expect(page.getByRole("tablist")).toBeVisible();
});

test("a request to delete the account goes out once, and its state shows", async ({ page, server, rasm }) => {
  await och(page, { nom: "yordam" });
  await page.getByRole("tab", { name: "Hisobni o'chirish so'rovi" }).click();
  await page.getByLabel("Xabar").fill("Fermani sotdim");
  await expect(tugma(page, "Murojaatni yuborish")).toBeDisabled();
  await page.getByRole("checkbox").click();
  server.holat.nosozliklar.push({ usul: "POST", yol: "/murojaat", uzil: "keyin" });
  await tugma(page, "Murojaatni yuborish").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await tugma(page, "Murojaatni yuborish").click();
  await expect(page.getByText(/30 kun ichida bajariladi/).last()).toBeVisible();
  await rasm("hisob-ochirish");
  expect(server.holat.murojaatlar).toHaveLength(1);
});
