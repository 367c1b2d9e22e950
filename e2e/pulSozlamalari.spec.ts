import type { Page } from "@playwright/test";
import { bugun } from "@/server/holat";
import { hisobQoldigi, Yozuvchi } from "@/server/ledger";
import { boshlangichPul } from "@/server/writes/boshlangich";
import { expect, och, oqtepa, orqaga, test, tugma } from "./asos";

const ulagich = (page: Page, nom: string) => page.getByRole("switch", { name: nom, exact: true });

test("an employee's money rights: from the newest record alone, and never an empty list", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const nigora = server.holat.foydalanuvchilar.find((f) => f.login === "nigora")!;
  nigora.ruxsatlar = ["pul.korish", "pul.yozish", "pul.otkazma"];
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "pulSozlamalari" });
  await expect(tugma(page, "Amallar tarixi")).toBeVisible();
  await rasm("ps-sozlamalar");
  await tugma(page, "Xodim ruxsatlari").click();
  await expect(page.getByText("Dilnoza Karimova")).toBeVisible();
  await expect(page.locator("[aria-modal]").getByText("Botir Rahimov")).toHaveCount(0);
  await rasm("ps-xodimlar");
  await page.getByText("Nigora Saidova").click();
  await expect(ulagich(page, "Oʻtkazma qilish")).toBeChecked();
  await rasm("ps-ruxsatlar");
  await tugma(page, "Bekor").click();

  // Taken away by somebody else: the copy in memory must not bring it back
  nigora.ruxsatlar = ["pul.korish", "pul.yozish"];
  server.holat.nosozliklar.push({ usul: "GET", yol: "/xodim/nigora", kechikMs: 1500 });
  await och(page, { nom: "pulRuxsat", id: "nigora" });
  await expect(ulagich(page, "Toʻlov kiritish")).toBeDisabled();
  await ulagich(page, "Toʻlov kiritish").click();
  await expect(ulagich(page, "Oʻtkazma qilish")).not.toBeChecked();

  await ulagich(page, "Qoldiqni koʻrish").click();
  await expect(ulagich(page, "Pul qabul qilish")).not.toBeChecked();
  if (await ulagich(page, "Toʻlov kiritish").isChecked()) await ulagich(page, "Toʻlov kiritish").click();
  await expect(tugma(page, "Saqlash")).toBeDisabled();
  await rasm("ps-ruxsatsiz");
  await ulagich(page, "Kassa farqini tasdiqlash").click();
  server.holat.nosozliklar.push({ usul: "POST", yol: /ruxsatlar$/, uzil: "keyin" });
  await tugma(page, "Saqlash").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await tugma(page, "Saqlash").click();
  await expect(tugma(page, "Saqlash")).toBeHidden();
  expect(nigora.ruxsatlar).toEqual(["pul.korish", "pul.sverka"]);
  expect([...nigora.xojaliklar].sort()).toEqual(["chirchiq", "oqtepa"]);
  await och(page, { nom: "pulAmallarTarixi" });
  await expect(page.getByText("Pul ruxsatlari oʻzgartirildi: Nigora Saidova")).toHaveCount(1);
});

test("an account is opened once, and its opening balance entered once, though both answers get lost", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const x = oqtepa(server);
  x.hisoblar.push({ ...x.hisoblar[0]!, id: "zaxira", nom: "Zaxira" });
  const soni = x.hisoblar.length;
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "pulHisoblari" });
  // The new account will be none of these
  await page.getByRole("tab", { name: "Naqd", exact: true }).click();
  await tugma(page, "Hisob qoʻshish").click();
  await expect(tugma(page, "Masʻul: Botir Rahimov")).toBeVisible();
  await rasm("ps-hisob");
  await page.getByLabel("Hisob nomi").fill(" Seyf ");
  server.holat.nosozliklar.push({ usul: "POST", yol: "/pul/hisob", uzil: "keyin" });
  await tugma(page, "Hisobni yaratish").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await page.getByLabel("Hisob nomi").fill("Seyf 2");
  await tugma(page, "Hisobni yaratish").click();
  await expect(page.getByText(/daftarda BOR/)).toBeVisible();
  await rasm("ps-hisob-xato");
  await page.getByLabel("Hisob nomi").fill(" Seyf ");
  // Looked at anew while the list is slow to come, the form doesn't offer it once more
  let royxatniQoyvor = () => {};
  const royxat = new Promise<void>((hal) => {
    royxatniQoyvor = hal;
  });
  await page.route(/\/pul\/hisoblar$/, (sorov) => royxat.then(() => sorov.continue()));
  await tugma(page, "Hisobni yaratish").click();
  await expect(page.getByText("Saqlandi", { exact: true })).toBeVisible();
  await och(page, { nom: "pulSozlamalari" });
  await orqaga(page);
  await expect(tugma(page, "Hisobni yaratish")).toBeDisabled();
  royxatniQoyvor();
  await expect(tugma(page, /^Seyf, /)).toBeVisible();
  expect(x.hisoblar).toHaveLength(soni + 1);

  await och(page, { nom: "pulBoshlangich" });
  await tugma(page, "Seyf boshlangʻich qoldigʻi: 0").click();
  const maydon = page.getByLabel(/^Seyf boshlangʻich qoldigʻi, /);
  await maydon.pressSequentially("1234567890,");
  await expect(tugma(page, "Qoldiqlarni tasdiqlash")).toBeDisabled();
  await maydon.press("End");
  await maydon.pressSequentially("5");
  await rasm("ps-boshlangich");

  // Meanwhile somebody else enters one of two: it is refused once, and the other can go
  await tugma(page, "Zaxira boshlangʻich qoldigʻi: 0").click();
  await page.getByLabel(/^Zaxira boshlangʻich qoldigʻi, /).fill("7");
  boshlangichPul(new Yozuvchi(x, "dilnoza", server.holat.soat()), {
    sana: bugun(server.holat),
    hisobId: "zaxira",
    summaTiyin: 900,
    dalil: "daftar",
  });
  await tugma(page, "Qoldiqlarni tasdiqlash").click();
  await tugma(page, /^Tasdiqlash/).click();
  await expect(page.getByLabel(/^Zaxira boshlangʻich qoldigʻi 9 soʻm, .* da kiritilgan/)).toBeVisible();

  await tugma(page, "Qoldiqlarni tasdiqlash").click();
  await expect(page.getByText("Kiritilayotgan jami")).toBeVisible();
  await rasm("ps-boshlangich-tasdiq");
  server.holat.nosozliklar.push({ usul: "POST", yol: "/pul/boshlangich/toplam", uzil: "keyin" });
  await tugma(page, /^Tasdiqlash/).click();
  await expect(page.getByLabel(/^Seyf boshlangʻich qoldigʻi .* da kiritilgan/)).toBeVisible();
  await expect(tugma(page, "Qoldiqlarni tasdiqlash")).toBeHidden();
  await rasm("ps-boshlangich-keyin");
  expect(hisobQoldigi(x, x.hisoblar.at(-1)!.id)).toBe(123_456_789_050);
  await page.getByRole("tab", { name: "Biz qarz" }).click();
  await rasm("ps-boshlangich-qarz");
});
