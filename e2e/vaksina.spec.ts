import type { Page } from "@playwright/test";
import { hodisalar, qoldiqMing } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { expect, och, oqtepa, test, tinchlik, aniqTugma as tugma } from "./asos";
import { eslatmagaRuxsat, rejalar } from "./eslatma";

const DAQIQA = 60_000;
const vaksina = (server: NamunaServer, id = "b-025") => hodisalar(oqtepa(server), id, "VAKSINA").at(-1)!;
const sanoq = (page: Page) => page.getByRole("timer");

async function ochil(page: Page, id: string) {
  await page.goto("/");
  // Not the day's record: in the evening this phone's clock runs past midnight, and the copy is yesterday's then
  await expect(page.getByRole("tab", { name: "Bugun" })).toBeVisible();
  await page.evaluate((i) => globalThis.__sinov?.och?.({ nom: "vaksina", manba: "partiya", id: i }), id);
}

test("a vaccination on a phone that is five minutes slow, locked meanwhile and offline when it is drunk", async ({
  page,
  server,
  kir,
  tarmoq,
  rasm,
}) => {
  let otgan = 0;
  const qulfda = async (daqiqa: number) => {
    otgan += daqiqa * DAQIQA;
    server.holat.soat = () => Date.now() + otgan;
    await page.clock.fastForward(daqiqa * DAQIQA);
  };
  await page.clock.install({ time: Date.now() - 5 * DAQIQA });
  await eslatmagaRuxsat(page);
  await kir("botir");
  await ochil(page, "b-025");
  await expect(sanoq(page)).toHaveText(/^2[45]:\d\d$/);
  // Begun on another phone
  await expect.poll(() => rejalar(page)).toHaveProperty("Vaksina suvini berish vaqti");
  await rasm("vaksina-1");
  await qulfda(20);
  await expect(sanoq(page)).toHaveText(/^0[45]:\d\d$/);
  await tugma(page, "Vaksina suvini berish").click();
  await expect(sanoq(page)).toHaveText(/^(2:00:00|1:59:\d\d)$/);
  const gacha = Date.parse(vaksina(server).ichishBoshlandi!) + 120 * DAQIQA;
  const eslatma = (await rejalar(page))["Vaksina suvi ichish vaqti tugadi"]!;
  expect(Math.abs(eslatma - (gacha - 5 * DAQIQA))).toBeLessThan(5000);
  await rasm("vaksina-2");

  await qulfda(80);
  await tarmoq.uz();
  // The phone has killed the app meanwhile
  await ochil(page, "b-025");
  await expect(sanoq(page)).toHaveText(/^(40:00|39:\d\d)$/);
  await tugma(page, "Hammasi ichildi").click();
  await expect(page.getByText(/1 soat (20|19) daq da ichildi/)).toBeVisible();
  expect(vaksina(server).ichildi).toBeNull();
  const ichildi = server.holat.soat();
  await qulfda(30);
  await tarmoq.ula();
  await expect.poll(() => vaksina(server).ichildi).not.toBeNull();
  expect(Math.abs(Date.parse(vaksina(server).ichildi!) - ichildi)).toBeLessThan(20_000);
  await rasm("vaksina-3");

  await page.getByLabel("100 jo'jadan bo'yalgani").fill("150");
  await expect(page.getByText("100 dan oshmasin")).toBeVisible();
  await page.getByLabel("100 jo'jadan bo'yalgani").fill("96");
  await page.getByLabel("Toza suv, litr").fill("200,5");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("Vaksina · tugatildi")).toBeVisible();
  expect(vaksina(server).holat).toBe("TUGADI");
  const sana = vaksina(server).sana;
  expect(hodisalar(oqtepa(server), "b-025", "SUV", { dan: sana }).slice(-2)).toMatchObject([
    { ming: 320_000, suvTuri: "VAKSINA" },
    { ming: 200_500, suvTuri: "TOZA" },
  ]);
  expect(qoldiqMing(oqtepa(server), "v-1")).toBe(2000);
});

test("prepared, started and taken back; another phone moves it on meanwhile", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  await kir("botir");
  await ochil(page, "b-024");
  await rasm("vaksina-0");
  await tugma(page, /^Flakon/).click();
  await rasm("vaksina-flakon");
  await tugma(page, "1 flakon = 5 000 doza").click();
  await tugma(page, "Nyukasl LaSota").click();
  await expect(page.getByLabel("Vaksina nomi")).toHaveValue("Nyukasl LaSota");
  await expect(page.getByText("Majburiy: vaksina suvi, litr")).toBeVisible();
  await tugma(page, "Taklifni qo'llash").click();
  await tugma(page, /^Suvsizlantirish/).click();
  await tugma(page, "1 soat 30 daq").click();
  await rasm("vaksina-0b");
  await tugma(page, "Suvni to'xtatish").click();
  await expect(sanoq(page)).toHaveText(/^1:[23]\d:\d\d$/);
  expect(vaksina(server, "b-024")).toMatchObject({ holat: "SUVSIZ", mahsulotId: "v-2", flakonSoni: 2 });

  // From the copy in memory it stands there at once
  const tinch = tinchlik(page);
  await och(page, { nom: "yordam" });
  await och(page, { nom: "vaksina", manba: "partiya", id: "b-024" });
  await expect(sanoq(page)).toHaveText(/^1:[23]\d:\d\d$/);

  // Not before the server's own answer is there, which would already tell of the change
  await tinch();
  vaksina(server, "b-024").versiya++;
  await tugma(page, "Vaksina suvini berish").click();
  await expect(page.getByText("Vaksina jarayoni boshqa joyda o'zgargan, ekran yangilandi")).toBeVisible();
  server.holat.nosozliklar.push({
    yol: /berish$/,
    javob: { status: 422, xabar: "Vaksina qutisi ochilmagan" },
  });
  await tugma(page, "Vaksina suvini berish").click();
  await expect(page.getByText("Vaksina qutisi ochilmagan")).toBeVisible();
  await tugma(page, "Jarayonni bekor qilish").click();
  await rasm("vaksina-bekor");
  await tugma(page, "Ha, bekor qilish").click();
  await expect(page.getByLabel("Vaksina nomi")).toHaveValue("");
  expect(vaksina(server, "b-024").holat).toBe("BEKOR");
});
