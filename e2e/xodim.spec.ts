import type { Page } from "@playwright/test";
import { RUXSAT_KALITLARI } from "@/access/ruxsat";
import { expect, och, orqaga, test, aniqTugma as tugma } from "./asos";

const qator = (page: Page, nom: string) => page.getByRole("button", { name: new RegExp(`^${nom}`) });
const ulagich = (page: Page, nom: string) => page.getByRole("switch", { name: nom, exact: true });

/** Picks a template in the role sheet of the open profile. */
async function rolTanla(page: Page, nom: string | null) {
  await qator(page, "Rol").click();
  if (nom) await page.getByRole("radio", { name: new RegExp(`^${nom},`) }).click();
  await tugma(page, "Tanlash").click();
}

test("an employee is made once though the answer gets lost, signs in and sees his batch alone", async ({
  page,
  browser,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xodimlar" });
  await tugma(page, "Xodim qo'shish").click();
  await page.getByLabel("Ism va familiya").fill("Sherzod Qodirov");
  await expect(page.getByLabel("Login bo'sh")).toBeVisible();
  await page.getByRole("checkbox", { name: /^B-025/ }).click();

  server.holat.nosozliklar.push({ usul: "POST", yol: "/xodim", uzil: "keyin" });
  await tugma(page, "Xodim yaratish").click();
  await expect(page.getByText(/Yozuv SAQLANMADI/)).toBeVisible();
  await expect(page.getByLabel("Login", { exact: true })).not.toBeEditable();
  await expect(tugma(page, "Parol yaratish")).toBeHidden();
  await page.waitForTimeout(600);
  // Accepted without a body: the password, which is shown only now, is on the phone all the same
  server.holat.nosozliklar.push({ usul: "POST", tanasiz: true });
  await tugma(page, "Xodim yaratish").click();
  await expect(page.getByText("Xodim yaratildi")).toBeVisible();
  expect(server.holat.foydalanuvchilar.filter((f) => f.ism === "Sherzod Qodirov")).toHaveLength(1);
  await tugma(page, "Parolni ko'rsatish").click();
  const parol = (await page.getByText(/^[A-Za-z0-9]{10}$/).textContent())!;

  const telefon = await browser.newPage({ baseURL: server.manzil });
  await telefon.goto("/");
  await telefon.getByLabel("Login yoki telefon").fill("sherzod.q");
  await telefon.getByLabel("Parol", { exact: true }).fill(parol);
  await telefon.getByRole("checkbox").click({ position: { x: 14, y: 24 } });
  await tugma(telefon, "Kirish").click();
  await tugma(telefon, "Parolni saqlash").click();
  await tugma(telefon, "Davom etish").click();
  await expect(telefon.getByText("B-025").first()).toBeVisible();
  await och(telefon, { nom: "podalar" });
  await expect(telefon.getByText("B-025").first()).toBeVisible();
  await expect(telefon.getByText("B-024")).toHaveCount(0);

  await tugma(page, "Xodim profilini ochish").click();
  const qurilmada = () => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]);
  expect(await page.evaluate(qurilmada)).not.toContain(parol);
});

test("a right is taken and given back; a stop holds after a role change whose answer got lost", async ({
  page,
  kir,
  server,
}) => {
  const xodim = server.holat.foydalanuvchilar.find((f) => f.id === "jasur-2")!;
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xodim", id: xodim.id });

  for (const yoqilsin of [false, true]) {
    await qator(page, "Ruxsatlar").click();
    await qator(page, "Sog'liq va vaksina").click();
    await ulagich(page, yoqilsin ? "Kiritish" : "Ko'rish").click();
    await tugma(page, "Tayyor").last().click();
    await tugma(page, "Tayyor").click();
    await expect(page.getByText("Faollik tarixi")).toBeVisible();
    expect(xodim.ruxsatlar.includes("salomatlik.korish")).toBe(yoqilsin);
  }

  server.holat.nosozliklar.push({ usul: "PATCH", yol: `/xodim/${xodim.id}`, uzil: "keyin" });
  await rolTanla(page, "Veterinar");
  await expect(qator(page, "Rol, Veterinar")).toBeVisible();
  await expect(page.getByText(/Yozuv SAQLANMADI/)).toBeHidden();
  expect(xodim.rol).toBe("VETERINAR");
  await tugma(page, "Kirishni to'xtatish").click();
  await tugma(page, "Kirishni to'xtatish").last().click();
  await expect(page.getByText("Ilovaga kirish vaqtincha yopilgan")).toBeVisible();
  await tugma(page, "Qayta faollashtirish").click();
  await expect(page.getByText("Oxirgi kirish: Hali kirmagan")).toBeVisible();

  // No keys at all would stand for the role's own
  xodim.ruxsatlar = ["salomatlik.korish"];
  await qator(page, "Ruxsatlar").click();
  await qator(page, "Sog'liq va vaksina").click();
  await ulagich(page, "Ko'rish").click();
  await tugma(page, "Tayyor").last().click();
  await expect(tugma(page, "Tayyor")).toBeDisabled();
});

test("a new password whose answer got lost can't be exchanged for another", async ({ page, kir, server }) => {
  const xodim = server.holat.foydalanuvchilar.find((f) => f.id === "jasur")!;
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xodim", id: xodim.id });
  await qator(page, "Parolni yangilash").click();
  server.holat.nosozliklar.push({ usul: "POST", yol: `/xodim/${xodim.id}/parol`, uzil: "keyin" });
  await tugma(page, "Parolni yangilash").click();
  await expect(page.getByLabel("Yangi parol")).not.toBeEditable();
  await expect(ulagich(page, "Birinchi kirishda almashtirish")).toBeEnabled();
  await expect(tugma(page, "Parolni yashirish")).toBeVisible();
  const yangiParol = await page.getByLabel("Yangi parol").inputValue();
  await tugma(page, "Parolni yangilash").click();
  await expect(page.getByText("Faollik tarixi")).toBeVisible();
  expect(xodim.parol).toBe(yangiParol);

  await qator(page, "Faollik tarixi").click();
  await expect(page.getByText("Parol yangilandi (birinchi kirishda almashtiradi)")).toHaveCount(1);
});

test("a worker of one house moves to another farm only with his new place", async ({ page, kir, server }) => {
  const jasur = server.holat.foydalanuvchilar.find((f) => f.id === "jasur-2")!;
  jasur.joylar.partiyalar = ["b-024"];
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xodimTahrir", id: jasur.id });
  await page.getByLabel("Ism va familiya").fill("Jasur Mirzo");
  await qator(page, "Ferma").click();
  await page.getByRole("checkbox", { name: "Chirchiq tuxum" }).click();
  await page.getByRole("checkbox", { name: "Oqtepa parranda" }).click();
  await tugma(page, /^Tanlash/).click();
  await expect(qator(page, "Qayerda ishlaydi, Tanlang")).toBeVisible();
  await expect(tugma(page, "O'zgarishlarni saqlash")).toBeDisabled();

  await qator(page, "Qayerda ishlaydi").click();
  await page.getByRole("checkbox", { name: /^T-/ }).first().click();
  await tugma(page, "Saqlash · 1 poda").click();
  await qator(page, "Ruxsatlar").click();
  await orqaga(page);
  server.holat.nosozliklar.push({ usul: "PATCH", yol: `/xodim/${jasur.id}`, uzil: "keyin" });
  await tugma(page, "O'zgarishlarni saqlash").click();
  await expect(page.getByText(/Yozuv SAQLANMADI/)).toBeVisible();
  await tugma(page, "O'zgarishlarni saqlash").click();
  await expect(page.getByText("Saqlandi")).toBeVisible();
  expect(jasur.ism).toBe("Jasur Mirzo");
  expect(jasur.xojaliklar).toEqual(["chirchiq"]);
  expect(jasur.joylar).toMatchObject({ partiyalar: [], podalar: [expect.any(String)] });
});

test("moved away from his only batch a worker needs a new place; his access ends while another change hangs", async ({
  page,
  kir,
  rasm,
  server,
}) => {
  const sardor = server.holat.foydalanuvchilar.find((f) => f.id === "sardor")!;
  sardor.joylar.partiyalar = ["b-025"];
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xodim", id: sardor.id });
  await qator(page, "Ferma").click();
  await page.getByRole("checkbox", { name: "Chirchiq tuxum" }).click();
  await page.getByRole("checkbox", { name: "Oqtepa parranda" }).click();
  await tugma(page, /^Tanlash/).click();
  await qator(page, "Qayerda ishlaydi, Tanlang").click();
  const partiya = page.getByRole("checkbox", { name: /^B-025/ });
  await expect(partiya).toBeChecked();
  await rasm("xodim-joy-kochgan");
  await partiya.click();
  await page.getByRole("checkbox", { name: /^T-02/ }).click();
  await tugma(page, "Saqlash · 1 poda").click();
  await expect(qator(page, "Qayerda ishlaydi, T-02")).toBeVisible();
  expect(sardor.joylar).toMatchObject({ partiyalar: [], podalar: [expect.any(String)] });

  server.holat.nosozliklar.push({ usul: "PATCH", yol: `/xodim/${sardor.id}`, kechikMs: 5000 });
  await rolTanla(page, "Veterinar");
  // Saved meanwhile, another place would be dropped
  await expect(qator(page, "Qayerda ishlaydi")).toBeHidden();
  await tugma(page, "Kirishni to'xtatish").click();
  await tugma(page, "Kirishni to'xtatish").last().click();
  await expect(page.getByText("Ilovaga kirish vaqtincha yopilgan")).toBeVisible();
  expect(sardor.active).toBe(false);
});

test("a manager gives no more than he has; an accountant isn't demoted by a look at the roles", async ({
  page,
  kir,
  server,
}) => {
  const top = (id: string) => server.holat.foydalanuvchilar.find((f) => f.id === id)!;
  top("dilnoza").ruxsatlar = RUXSAT_KALITLARI.filter((k) => k !== "pul.ega");
  top("dilnoza").qatorTaqiqlari = ["broyler.korish:foto"];
  await kir("dilnoza");
  await page.goto("/");
  await och(page, { nom: "xodim", id: "nigora" });
  await rolTanla(page, null);
  await rolTanla(page, "Menejer");
  await expect(page.getByText("O'zingizda yo'q ruxsatni bera olmaysiz")).toBeVisible();
  expect(top("nigora").rol).toBe("HISOBCHI");
  expect(server.holat.yozuvlar).toHaveLength(0);

  await qator(page, "Ruxsatlar").click();
  await qator(page, "Moliya va hisobot").click();
  await expect(ulagich(page, "Hisoblar va ega mablag'i")).toBeDisabled();
  await tugma(page, "Tayyor").last().click();
  await qator(page, "Partiyalar").click();
  await tugma(page, "Ko'rish: nimalar qila oladi").click();
  await expect(ulagich(page, "Yozuvlarga biriktirilgan suratlar")).toBeDisabled();
  await ulagich(page, "Vazifalar").click();
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("1 ta cheklangan").last()).toBeVisible();

  await och(page, { nom: "xodim", id: "botir" });
  await expect(page.getByText("Ferma egasining hisobi o'zgartirilmaydi.")).toBeVisible();
  await expect(tugma(page, "Kirishni to'xtatish")).toBeHidden();
});
