import { NAMUNA_PAROL } from "@/server/ferma";
import type { Page } from "@playwright/test";
import { expect, test } from "./asos";

const tugma = (page: Page, nom: string) => page.getByRole("button", { name: nom, exact: true });
const yoz = (page: Page, maydon: string, matn: string) => page.getByLabel(maydon, { exact: true }).fill(matn);

test("sign-in: wrong, then right, then the farm", async ({ page, server, rasm, xatolar }) => {
  await page.goto("/");
  await expect(tugma(page, "Ro‘yxatdan o‘tish")).toBeVisible();
  await rasm("kirish");
  await yoz(page, "Login yoki telefon", " botir ");
  await yoz(page, "Parol", "xato");
  await expect(tugma(page, "Kirish")).toBeDisabled();
  await page.getByRole("checkbox").click({ position: { x: 10, y: 20 } });
  await tugma(page, "Kirish").click();
  await expect(page.getByText("Login yoki parol noto'g'ri")).toBeVisible();
  await rasm("kirish-xato");
  await yoz(page, "Parol", NAMUNA_PAROL);
  await tugma(page, "Kirish").click();
  await expect(page.getByText("Xo'jalikni tanlang")).toBeVisible();
  await rasm("xojalikTanlash");
  await page.getByRole("button", { name: "Xo'jalik: Oqtepa parranda" }).click();
  await rasm("xojalikTanlash-oyna");
  await page.getByRole("button", { name: "Chirchiq tuxum" }).click();
  await tugma(page, "Davom etish").click();
  await page.waitForTimeout(1000);
  await rasm("kirgach");
  console.log(xatolar, server.holat.sessiyalar.length);
});

test("royxat", async ({ page, rasm, xatolar }) => {
  await page.goto("/");
  await tugma(page, "Ro‘yxatdan o‘tish").click();
  await page.waitForTimeout(1000);
  await rasm("royxat");
  console.log(xatolar);
});

test("onboarding", async ({ page, server, kir, rasm, xatolar }) => {
  server.holat.foydalanuvchilar[0]!.xojaliklar = [];
  await kir("botir", "");
  await page.goto("/");
  await rasm("xojaliksiz");
  await tugma(page, "+ Yangi xo'jalik yaratish").click();
  await page.getByRole("checkbox", { name: "Broyler" }).click();
  await rasm("yonalishlar");
  await tugma(page, "Davom etish").click();
  await rasm("xojalikMalumoti");
  console.log(xatolar);
});

test("parol", async ({ page, rasm, xatolar }) => {
  await page.goto("/");
  await yoz(page, "Login yoki telefon", "sardor");
  await yoz(page, "Parol", NAMUNA_PAROL);
  await page.getByRole("checkbox").click({ position: { x: 10, y: 20 } });
  await tugma(page, "Kirish").click();
  await expect(tugma(page, "Parolni saqlash")).toBeVisible();
  await rasm("parolMajburiy");
  await yoz(page, "Yangi parol", "abc");
  await rasm("parolMajburiy-xato");
  console.log(xatolar);
});

test("ulanmadi", async ({ page, kir, tarmoq, rasm, xatolar }) => {
  await kir("botir");
  await page.goto("/#galereya/maydonlar");
  await tarmoq.uz();
  await page.goto("/");
  await page.reload();
  await page.waitForTimeout(6000);
  await rasm("ulanmadi");
  console.log(xatolar);
});
