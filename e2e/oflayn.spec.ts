import type { Page } from "@playwright/test";
import { sanaKaliti } from "@/domain/core/sana";
import { navbatFaylNomi } from "@/queue/ega";
import { bugun } from "@/server/holat";
import type { NamunaServer } from "@/server/och";
import { avtoVazifalar } from "@/server/views/avtoVazifalar";
import { aniqTugma, ekrandanKir, expect, och, test, tugma } from "./asos";
import { eslatmalarniUla, eslatmaniBos } from "./eslatma";

const EGA = { userId: "botir", xojalikId: "oqtepa" };
const qongiroq = (page: Page, soni: number) => page.getByRole("button", { name: `Eslatmalar: ${soni} ta` });
/** What the farm reminds of by itself, and the tasks that are due. */
function eslatmalar({ holat }: NamunaServer) {
  const [x, sana] = [holat.xojaliklar[0]!, bugun(holat)];
  const muddati = x.vazifalar.filter((v) => v.bajarildi === null && sanaKaliti(v.muddat) <= sana);
  return avtoVazifalar(x, sana).length + muddati.length;
}
const kutayotgan = (page: Page) => page.getByRole("button", { name: "Yuborilmagan yozuvlar" });
const yanaga = (page: Page) => page.getByRole("tab", { name: "Yana" }).click();

test("without a network the app opens on what it kept; a record waits, outlives a restart and leaves once", async ({
  page,
  server,
  kir,
  tarmoq,
  rasm,
}) => {
  await page.clock.install();
  await eslatmalarniUla(page);
  await kir(EGA.userId);
  await page.goto("/");
  await yanaga(page);
  await expect(qongiroq(page, eslatmalar(server))).toBeVisible();

  await tarmoq.uz();
  await page.reload();
  await yanaga(page);
  await expect(page.getByText("Ferma egasi · Oqtepa parranda")).toBeVisible();
  await expect(qongiroq(page, eslatmalar(server))).toBeVisible();
  await page.clock.fastForward(10_000);
  await expect(page.getByLabel("Aloqa qidirilmoqda")).toBeVisible();

  await eslatmaniBos(page, "v-2");
  await expect(kutayotgan(page)).toContainText("1 ta yuborilmagan");
  await expect(qongiroq(page, eslatmalar(server) + 1)).toBeVisible();
  await rasm("oflayn-yana");
  await page.reload();
  await yanaga(page);
  await expect(kutayotgan(page)).toContainText("1 ta yuborilmagan");

  // The first attempt reaches the server, but its answer is lost
  server.holat.nosozliklar.push({ yol: "/vazifa/v-2/bajarildi", uzil: "keyin" });
  await tarmoq.ula();
  await expect(async () => {
    await page.clock.fastForward(10_000);
    await expect(kutayotgan(page)).toBeHidden({ timeout: 500 });
  }).toPass();
  await expect(page.getByLabel("Aloqa qidirilmoqda")).toBeHidden();
  await expect(qongiroq(page, eslatmalar(server))).toBeVisible();
  expect(server.holat.yozuvlar.map((y) => y.yol)).toEqual(["/vazifa/v-2/bajarildi"]);
});

test("records of another farm wait in sight, also at a sign-out, and leave once it is chosen again", async ({
  page,
  server,
  kir,
  tarmoq,
  rasm,
}) => {
  await eslatmalarniUla(page);
  await kir(EGA.userId);
  await page.goto("/");
  await yanaga(page);
  await expect(qongiroq(page, eslatmalar(server))).toBeVisible();
  const xojalikka = async (nom: string) => {
    await page.evaluate(() => globalThis.__sinov?.varaqOch?.({ filtr: "hammasi" }));
    await tugma(page, nom).click();
    await aniqTugma(page, "Yopish").click({ position: { x: 5, y: 5 } });
  };
  await tarmoq.uz();
  await eslatmaniBos(page, "v-2");
  await expect(kutayotgan(page)).toBeVisible();
  await xojalikka("Chirchiq tuxum");
  const xabar = page.getByText("Oqtepa parranda: 1 ta yuborilmagan yozuv");
  await expect(xabar).toBeVisible();
  // Beside the keyboard the room belongs to the form
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(300));
  await expect(xabar).toBeHidden();
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(0));
  await expect(xabar).toBeVisible();

  await tarmoq.ula();
  await och(page, { nom: "profil" });
  await tugma(page, "Chiqish").click();
  const oyna = page.locator("[aria-modal]");
  await expect(oyna).toContainText("1 ta yuborilmagan yozuv bor");
  await expect(oyna).not.toContainText("server");
  await rasm("oflayn-boshqaXojalik");
  await tugma(page, "Bekor qilish").click();
  expect(server.holat.yozuvlar).toEqual([]);
  const kim = server.holat.foydalanuvchilar.find(({ id }) => id === EGA.userId)!;
  const { xojaliklar } = kim;
  kim.xojaliklar = xojaliklar.filter((id) => id !== EGA.xojalikId);
  await page.reload();
  await expect(page.getByText("Sizga yopilgan xoʻjalik: 1 ta yuborilmagan yozuv")).toBeVisible();
  kim.xojaliklar = xojaliklar;
  await page.reload();
  await expect(xabar).toBeVisible();
  await xojalikka("Oqtepa parranda");
  await expect(xabar).toBeHidden();
  await expect.poll(() => server.holat.yozuvlar.map((y) => y.yol)).toEqual(["/vazifa/v-2/bajarildi"]);
});

test("unsent records that can't be read are told of once", async ({ page, kir }) => {
  await kir(EGA.userId);
  await page.addInitScript(
    (nom) => {
      if (sessionStorage.getItem("sinov-navbat")) return;
      sessionStorage.setItem("sinov-navbat", "1");
      localStorage.setItem(nom, '{"v":3,"royxat":[{"id"');
    },
    `hujjat:${navbatFaylNomi(EGA)}`,
  );
  await page.goto("/");
  const xabar = page.getByText("Yozuvlar oʻqilmadi");
  await expect(xabar).toBeVisible();
  await page.reload();
  await yanaga(page);
  await page.waitForTimeout(500);
  expect(await xabar.count()).toBe(0);
});

test("a record leaves under its own user's name only, however often others sign in between", async ({
  page,
  server,
  kir,
  tarmoq,
  rasm,
}) => {
  await eslatmalarniUla(page);
  await kir(EGA.userId);
  await page.goto("/");
  await yanaga(page);
  await expect(qongiroq(page, eslatmalar(server))).toBeVisible();
  await tarmoq.uz();
  await eslatmaniBos(page, "v-2");
  await expect(kutayotgan(page)).toBeVisible();
  const sessiyalarniYop = () => {
    server.holat.tokenlar.clear();
    server.holat.sessiyalar = [];
  };
  sessiyalarniYop();
  await tarmoq.ula();

  await ekrandanKir(page, "dilnoza");
  await expect(page.getByText("Boshqa foydalanuvchining 1 ta yuborilmagan yozuvi")).toBeVisible();
  await yanaga(page);
  await expect(kutayotgan(page)).toBeHidden();
  await rasm("oflayn-boshqaEga");
  expect(server.holat.yozuvlar).toEqual([]);
  sessiyalarniYop();
  await page.reload();

  await ekrandanKir(page, EGA.userId);
  await expect(page.getByText("Yuborildi")).toBeVisible();
  expect(server.holat.yozuvlar).toMatchObject([
    { kimId: EGA.userId, xojalikId: EGA.xojalikId, yol: "/vazifa/v-2/bajarildi" },
  ]);
});
