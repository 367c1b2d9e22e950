import type { Page } from "@playwright/test";
import { NAMUNA_PAROL } from "@/server/ferma";
import { expect, oqtepa, test, aniqTugma as tugma } from "./asos";

const maydon = (page: Page, nom: string) => page.getByLabel(nom, { exact: true });
const rozilik = (page: Page) => page.getByRole("checkbox").click({ position: { x: 14, y: 24 } });
/** Does the last step of the way in; the app proper begins with the day's data of a farm. */
async function ichkariga(page: Page, ish: Promise<void>): Promise<string | undefined> {
  const [sorov] = await Promise.all([page.waitForRequest("**/api/v1/bugun"), ish]);
  return sorov.headers()["x-xojalik-id"];
}

async function kir(page: Page, login: string, parol = NAMUNA_PAROL) {
  await maydon(page, "Login yoki telefon").fill(login);
  await maydon(page, "Parol").fill(parol);
  await tugma(page, "Kirish").click();
}

test("sign-in: a wrong password, a right one, and the farm", async ({ page, server, rasm }) => {
  await page.goto("/");
  await expect(tugma(page, "Ro‘yxatdan o‘tish")).toBeVisible();
  await rasm("kirish");
  const login = maydon(page, "Login yoki telefon");
  await login.fill("+998 (90)");
  await expect(login).toHaveAttribute("type", "tel");
  await login.fill("+998 b");
  await expect(login).not.toHaveAttribute("type", "tel");

  await maydon(page, "Parol").fill(" ");
  await expect(tugma(page, "Kirish")).toBeDisabled();
  await rozilik(page);
  await kir(page, " botir ", "xato");
  await expect(page.getByText("Login yoki parol noto'g'ri")).toBeVisible();
  await rasm("kirish-xato");
  await kir(page, " botir ");

  await page.getByRole("button", { name: "Xo'jalik: Oqtepa parranda" }).click();
  await rasm("xojalikTanlash-oyna");
  await tugma(page, "Chirchiq tuxum").click();
  await rasm("xojalikTanlash");
  expect(await ichkariga(page, tugma(page, "Davom etish").click())).toBe("chirchiq");
  expect(server.holat.sessiyalar).toHaveLength(1);
});

test("an owner registers; the place is found as soon as the phone may tell it", async ({
  page,
  server,
  rasm,
}) => {
  await page.addInitScript(() => {
    const ruxsat = { berilgan: false, qaytaSorasa: true };
    const sinov = { sorovlar: 0, ruxsat };
    Object.assign(globalThis, { joylashuvSinovi: sinov });
    globalThis.__sinov = {
      joylashuv: {
        ruxsat: async () => ruxsat,
        sora: async () => {
          sinov.sorovlar++;
          return { ...ruxsat };
        },
        yoqilganmi: async () => true,
        hozirgi: async () => ({ lat: 40.78, lng: 72.34, aniqlik: 12 }),
        hududlar: async () => [{ viloyat: "Andijon viloyati", tuman: null, shahar: null }],
      },
    };
  });
  await page.goto("/");
  await tugma(page, "Ro‘yxatdan o‘tish").click();
  await expect(page.getByText("Lokatsiyaga ruxsat berilmadi")).toBeVisible();
  await rozilik(page);
  await expect(page.getByText("Ro‘yxatdan o‘tish uchun avval lokatsiyani aniqlang.")).toBeVisible();
  await rasm("royxat-rad");

  // Back from the system's own question, then from the settings
  const qaytdi = () => page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  const sorovlar = () => page.evaluate(() => Reflect.get(globalThis, "joylashuvSinovi").sorovlar);
  await qaytdi();
  await expect(page.getByText("Lokatsiyaga ruxsat berilmadi")).toBeVisible();
  expect(await sorovlar()).toBe(1);
  await page.evaluate(() => {
    Reflect.get(globalThis, "joylashuvSinovi").ruxsat.berilgan = true;
  });
  await qaytdi();
  await expect(page.getByText("Aniqlandi: Andijon viloyati")).toBeVisible();

  await maydon(page, "Ismingiz").fill("Mahmudjon Abdurahmonov");
  await maydon(page, "Tashkilot nomi").fill("Andijon oq oltin parranda xo'jaligi");
  await maydon(page, "Telefon").fill("90 700 80 90");
  await maydon(page, "Parol").fill("mahmudjon1");
  await maydon(page, "Parolni takrorlang").fill("oltintuxum7");
  const yubor = tugma(page, "Ro‘yxatdan o‘tish");
  await yubor.click();
  await expect(page.getByText("Parol ismingiz bilan bir xil bo'lmasin")).toBeVisible();
  await maydon(page, "Parol").fill("oltintuxum7");
  await rasm("royxat");

  // The server opens the account, but its answer is lost
  server.holat.nosozliklar.push({ yol: "/auth/royxat", usul: "POST", uzil: "keyin" });
  await yubor.click();
  await expect(page.getByText("Hisob ochilganini tasdiqlab bo‘lmadi")).toBeVisible();
  await yubor.click();
  await expect(page.getByText("Bu telefon band — kirish ekraniga o‘ting")).toBeVisible();

  await maydon(page, "Telefon").fill("+998 (90) 700-80-91");
  await ichkariga(page, yubor.click());
  const kim = server.holat.foydalanuvchilar.at(-1);
  expect(kim).toMatchObject({ telefon: "+998907008091", parol: "oltintuxum7" });
  expect(server.holat.xojaliklar.at(-1)).toMatchObject({ hudud: "Andijon viloyati" });
});

test("a due password is changed before anything else", async ({ page, server, rasm }) => {
  await page.goto("/");
  await rozilik(page);
  await kir(page, "sardor");
  const saqla = tugma(page, "Parolni saqlash");
  await expect(saqla).toBeEnabled();
  await expect(maydon(page, "Joriy parol")).toBeHidden();
  // Somebody has to know the password that he is given; his own he knows
  await expect(tugma(page, "Parolni yashirish")).toBeVisible();
  await rasm("parolMajburiy");

  await maydon(page, "Yangi parol").fill("yangi");
  await expect(tugma(page, "Parolni ko'rsatish")).toBeVisible();
  await expect(page.getByText("Parol kamida 8 belgi bo'lsin")).toBeVisible();
  await expect(saqla).toBeDisabled();
  await tugma(page, "Parol yaratish").click();
  await expect(tugma(page, "Parolni yashirish")).toBeVisible();
  const yangi = await maydon(page, "Yangi parol").inputValue();

  // A restart forgets what was typed at the sign-in
  await page.reload();
  await expect(saqla).toBeDisabled();
  await maydon(page, "Joriy parol").fill("xato");
  await maydon(page, "Yangi parol").fill(yangi);
  await saqla.click();
  await expect(page.getByText("Joriy parol noto'g'ri")).toBeVisible();
  await rasm("parolMajburiy-xato");
  await maydon(page, "Joriy parol").fill(NAMUNA_PAROL);
  server.holat.nosozliklar.push({ yol: "/profil/parol", kechikMs: 2000, uzil: "keyin" });
  await saqla.click();
  // It may be in force already, so it can't be swapped for one that the server would refuse
  await expect(maydon(page, "Yangi parol")).not.toBeEditable({ timeout: 1000 });
  await expect(page.getByText("takror yozilmaydi")).toBeVisible();
  await expect(maydon(page, "Yangi parol")).not.toBeEditable();
  await expect(tugma(page, "Parol yaratish")).toBeHidden();
  await rasm("parolMajburiy-uzildi");
  await ichkariga(page, saqla.click());
  expect(server.holat.foydalanuvchilar.find((f) => f.login === "sardor")?.parol).toBe(yangi);
});

test("the first farm is made once, whatever happens on the way", async ({
  page,
  server,
  kir: kirilgan,
  rasm,
}) => {
  const { holat } = server;
  const botir = holat.foydalanuvchilar[0]!;
  botir.xojaliklar = [];
  const oldin = holat.xojaliklar.length;
  await kirilgan("botir", "");
  await page.goto("/");
  await expect(tugma(page, "Davom etish")).toBeDisabled();
  await rasm("xojaliksiz");
  await tugma(page, "+ Yangi xo'jalik yaratish").click();
  for (const nom of ["Inkubator", "Broyler", "Inkubator", "Inkubator"])
    await page.getByRole("checkbox", { name: nom }).click();
  await rasm("yonalishlar");
  await tugma(page, "Davom etish").click();

  await maydon(page, "Nomi").fill("Yangi qishloq");
  const yarat = tugma(page, "Xo'jalikni yaratish");
  await expect(yarat).toBeDisabled();
  await page.getByRole("button", { name: "Hudud: tanlanmagan" }).click();
  await tugma(page, "Namangan viloyati").click();
  await rasm("xojalikMalumoti");
  holat.nosozliklar.push({ yol: "/xojaliklar", javob: { status: 422, xabar: "Bu nom band" } });
  await yarat.click();
  await expect(page.getByText("Bu nom band")).toBeVisible();

  await maydon(page, "Nomi").fill("Yangi qishloq 2");
  // The profile is asked for by the form, and as the network returns
  holat.nosozliklar.push(
    { yol: "/xojaliklar", uzil: "keyin" },
    { yol: "/men", javob: { status: 503 }, marta: 2 },
  );
  await yarat.click();
  await expect(page.getByText("takror yozilmaydi")).toBeVisible();
  await yarat.click();
  await expect(page.getByText("Buyurtma qilingan xato")).toBeVisible();
  await expect(maydon(page, "Nomi")).toBeHidden();
  await rasm("xojalikMalumoti-yaratilgan");
  await ichkariga(page, yarat.click());

  expect(holat.xojaliklar.slice(oldin)).toMatchObject([
    { nom: "Yangi qishloq 2", hudud: "Namangan viloyati", yonalishlar: ["BROYLER", "INKUBATOR"] },
  ]);
  const yozuv = holat.yozuvlar.find((y) => y.yol === "/xojaliklar");
  expect(JSON.parse(yozuv?.tana ?? "")).toMatchObject({
    yonalishlar: ["broyler", "inkubator"],
    masul: botir.ism,
    vaqtMintaqasi: "Asia/Tashkent",
  });
});

test("a farm whose answer was lost is found again, though its form has changed since", async ({
  page,
  server,
}) => {
  server.holat.foydalanuvchilar[0]!.xojaliklar = [];
  await page.goto("/");
  await rozilik(page);
  await kir(page, "botir");
  await tugma(page, "+ Yangi xo'jalik yaratish").click();
  await page.getByRole("checkbox", { name: "Tuxumchi" }).click();
  await tugma(page, "Davom etish").click();
  await page.getByRole("button", { name: "Hudud: tanlanmagan" }).click();
  await tugma(page, "Buxoro viloyati").click();
  const yarat = tugma(page, "Xo'jalikni yaratish");
  await maydon(page, "Nomi").fill("Birinchi");
  server.holat.nosozliklar.push({ yol: "/xojaliklar", uzil: "keyin" });
  await yarat.click();
  await expect(page.getByText("takror yozilmaydi")).toBeVisible();
  await maydon(page, "Nomi").fill("Ikkinchi");
  await yarat.click();
  await expect(page.getByText("Bu yozuv daftarda BOR")).toBeVisible();

  await tugma(page, "Orqaga: Yo'nalishlar").click();
  await tugma(page, "Orqaga: Xo'jalikni tanlang").click();
  await expect(page.getByRole("button", { name: "Xo'jalik: Birinchi" })).toBeVisible();
  expect(await ichkariga(page, tugma(page, "Davom etish").click())).toBe(server.holat.xojaliklar.at(-1)?.id);
});

test("a farm, its first batch and a right that others give come with the next look at the app", async ({
  page,
  kir: kirilgan,
  server,
}) => {
  const kim = server.holat.foydalanuvchilar.find((f) => f.login === "jasur")!;
  const x = oqtepa(server);
  const partiyalar = x.partiyalar.splice(0);
  for (const boshqalar of [x.podalar, x.inkubatsiyalar]) boshqalar.splice(0);
  const qaytdi = () => page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  const tab = (name: string) => page.getByRole("tab", { name });
  kim.xojaliklar = [];
  await kirilgan("jasur");
  await page.goto("/");
  await expect(page.getByText("Sizga hali xo'jalik biriktirilmagan.")).toBeVisible();
  kim.xojaliklar = [x.id];
  await qaytdi();
  await tugma(page, "Davom etish").click();
  await expect(tab("Bugun")).toBeVisible();
  await expect(page.getByText(/B-024/)).toBeHidden();
  x.partiyalar.push(...partiyalar);
  await qaytdi();
  await expect(page.getByText(/B-024/)).toBeVisible();
  await expect(tab("Savdo")).toBeHidden();
  kim.rol = "BOSHQARUVCHI";
  await qaytdi();
  await expect(tab("Savdo")).toBeVisible();

  // The phone may be somebody else's by now
  kim.xojaliklar = [];
  await qaytdi();
  await tugma(page, "Boshqa hisob bilan kirish").click();
  await expect(maydon(page, "Login yoki telefon")).toBeVisible();
});

test("no server and nothing kept: the way in waits for the network", async ({
  page,
  kir: kirilgan,
  tarmoq,
  rasm,
}) => {
  await kirilgan("botir");
  await tarmoq.uz();
  await page.goto("/");
  const qayta = page.getByRole("button", { name: "qayta urinish uchun bosing" });
  await expect(qayta).toBeVisible({ timeout: 20_000 });
  await rasm("ulanmadi");
  await tugma(page, "Boshqa hisob bilan kirish").click();
  await rasm("ulanmadi-chiqish");
  await tugma(page, "Bekor").click();
  await tarmoq.ula();
  await ichkariga(page, qayta.click());
});
