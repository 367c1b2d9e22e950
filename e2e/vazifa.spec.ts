import type { Page } from "@playwright/test";
import { AMAL_KECHIKTIR } from "@/data/tasks/eslatma";
import { haftaBoshi } from "@/data/tasks/tasma";
import { kunBoshiLahza, kunQosh, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import type { NamunaServer } from "@/server/och";
import { expect, och, oqtepa, orqaga, test, aniqTugma as tugma } from "./asos";
import { eslatmagaRuxsat, eslatmalarniUla, eslatmaniBos, rejalar } from "./eslatma";

const BUGUN = sanaKaliti(Date.now());
const ERTAGA = kunQosh(BUGUN, 1);

const eslatmalarniOch = (page: Page) => page.getByRole("button", { name: /^Eslatmalar: / }).click();
const vazifalar = (server: NamunaServer) => oqtepa(server).vazifalar;

async function yoz(page: Page, nom: string) {
  await tugma(page, "Vazifa qo'shish").click();
  await page.getByLabel("Nima qilinadi?").fill(nom);
  await tugma(page, "Ertaga").click();
}

test("a task is added, refused and typed without a network, and the user is told what became of it", async ({
  page,
  server,
  kir,
  tarmoq,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await eslatmalarniOch(page);
  await yoz(page, "Chiroqlarni almashtirish");
  await tugma(page, "Jasur Mirzayev").click();
  await tugma(page, "1 soat").click();
  await rasm("vazifa-forma");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("Vazifa · Chiroqlarni almashtirish")).toBeVisible();
  expect(vazifalar(server).at(-1)).toMatchObject({
    nom: "Chiroqlarni almashtirish",
    muddat: expect.any(Number),
    masulId: "jasur-2",
    eslatmaDaqiqa: 60,
  });
  expect(sanaKaliti(vazifalar(server).at(-1)!.muddat)).toBe(ERTAGA);

  server.holat.nosozliklar.push({ yol: "/vazifa", javob: { status: 422, xabar: "Partiya yopilgan" } });
  await yoz(page, "Rad etilgan");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("Partiya yopilgan")).toBeVisible();
  await rasm("vazifa-rad");
  expect(vazifalar(server).at(-1)!.nom).toBe("Chiroqlarni almashtirish");
  await orqaga(page);

  await tarmoq.uz();
  await yoz(page, "Oflayn yozilgan");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("Navbatga qo'yildi")).toBeVisible();
  await expect(page.getByText(/Vazifa · Oflayn yozilgan/)).toBeVisible();
  await rasm("vazifa-oflayn");
  await tarmoq.ula();
  await expect.poll(() => vazifalar(server).at(-1)?.nom, { timeout: 30_000 }).toBe("Oflayn yozilgan");
});

test("a reminder is set with its task, snoozed for an hour, and gone once the task is done, also without a network", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  await eslatmalarniUla(page);
  await eslatmagaRuxsat(page);
  await kir("botir");
  await page.goto("/");
  await eslatmalarniOch(page);
  await tarmoq.uz();
  await yoz(page, "Suv bosimini o'lchash");
  await tugma(page, "12:00").click();
  await tugma(page, "30 daq").click();
  await tugma(page, "Saqlash").click();
  const reja = async () => (await rejalar(page))["Suv bosimini o'lchash"];
  await expect.poll(reja).toBe(kunBoshiLahza(ERTAGA) + 11.5 * 3_600_000);
  await eslatmaniBos(page, "v-1", AMAL_KECHIKTIR);
  await expect.poll(() => rejalar(page)).toHaveProperty("Nyukasl vaksinasi");
  await eslatmaniBos(page, "v-1");
  await expect.poll(() => rejalar(page)).not.toHaveProperty("Nyukasl vaksinasi");
  await tarmoq.ula();
  await expect.poll(() => vazifalar(server).at(-1)!.nom, { timeout: 30_000 }).toBe("Suv bosimini o'lchash");
  await expect.poll(reja).toBe(kunBoshiLahza(ERTAGA) + 11.5 * 3_600_000);

  const { id } = vazifalar(server).at(-1)!;
  await eslatmaniBos(page, id, AMAL_KECHIKTIR);
  await expect.poll(async () => Math.round(((await reja())! - Date.now()) / 60_000)).toBe(60);

  // Tomorrow's task can't be done today, wherever its button is
  await eslatmaniBos(page, id);
  await eslatmaniBos(page, "v-2");
  await expect
    .poll(() => server.holat.yozuvlar.map((y) => y.yol))
    .toEqual(["/vazifa", "/vazifa/v-1/bajarildi", "/vazifa/v-2/bajarildi"]);
});

test("reminders pressed over a new employee open on top of him; the only view of his password is still there", async ({
  page,
  kir,
}) => {
  await eslatmalarniUla(page);
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xodimYangi" });
  const ism = page.getByLabel("Ism va familiya");
  await ism.fill("Sherzod Qodirov");
  await page.getByRole("checkbox", { name: /^B-025/ }).click();
  const ustidan = async (...idlar: string[]) => {
    for (const id of idlar) await eslatmaniBos(page, id, "och");
    await expect(page.getByRole("heading", { name: "Eslatmalar" })).toBeVisible();
    for (const _ of idlar) await orqaga(page);
  };
  await ustidan("v-1", "v-2");
  await expect(ism).toHaveValue("Sherzod Qodirov");
  await tugma(page, "Xodim yaratish").click();
  await expect(page.getByText("Xodim yaratildi")).toBeVisible();
  await ustidan("v-3");
  await expect(tugma(page, "Parolni ko'rsatish")).toBeVisible();
});

test("the manager narrows the list by day and person, and marks only what is due", async ({
  page,
  kir,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await eslatmalarniOch(page);
  const avto = page.getByRole("heading", { name: "Avto" });
  await expect(avto).toBeVisible();
  await rasm("eslatmalar");

  const ertaga = page.getByRole("button", { name: new RegExp(` ${Number(ERTAGA.slice(8))}, [1-9] vazifa$`) });
  await ertaga.click();
  await expect(avto).toBeHidden();
  await expect(page.getByRole("heading", { name: /^Ertaga/ })).toBeVisible();
  await page.getByRole("button", { name: /^Gumboro vaksinasi: muddati kelmagan/ }).click({ force: true });
  await expect(page.getByText("Kelgusi vazifani oldindan bajarilgan deb belgilab bo'lmaydi")).toBeVisible();
  await rasm("eslatmalar-ertaga");
  await ertaga.click();

  await page.getByRole("button", { name: /^Zafar Ergashev: / }).click();
  const halqa = tugma(page, "Tuxum omborini sanash: bajarildi deb belgilash");
  await halqa.click();
  await rasm("eslatmalar-tasdiq");
  await page.getByRole("dialog").getByRole("button", { name: "Bajarildi" }).click();
  await expect(page.getByText("Vazifa · bajarildi")).toBeVisible();
  await expect(halqa).toBeHidden();
  await rasm("eslatmalar-odam");
});

test.describe(() => {
  test.use({ harakat: true });
  test("the week strip grows under the finger, and follows the calendar", async ({ page, kir }) => {
    await kir("botir");
    await page.goto("/");
    await eslatmalarniOch(page);
    // Two months may have a Monday of the same number
    const joylar = async (sana: string) => {
      const nom = new RegExp(`^Du ${Number(sana.slice(8))}, .*vazifa$`);
      const qutilar = (await page.getByRole("button", { name: nom }).all()).map((k) => k.boundingBox());
      return (await Promise.all(qutilar)).map((q) => Math.round(q?.x ?? -1));
    };
    const dushanba = haftaBoshi(BUGUN);
    const chap = (await page
      .getByText(/^[A-Z][a-z]+ (– .*)?\d{4}$/)
      .first()
      .boundingBox())!.x;

    // Ten weeks back, two presses at a time: twice days are added on the left
    const lenta = page.getByRole("button", { name: "Oldingi hafta" });
    for (let hafta = 2; hafta <= 10; hafta += 2) {
      await lenta.click();
      await lenta.click();
      const shu = kunQosh(dushanba, -7 * hafta);
      await expect.poll(() => joylar(shu)).toContain(Math.round(chap));
    }

    await page.getByRole("button", { name: /^Davr: / }).click();
    await page.getByRole("button", { name: sanaMatn(BUGUN) }).click();
    await tugma(page, "Tayyor").click();
    await expect.poll(() => joylar(dushanba)).toContain(Math.round(chap));
  });
});

test("a form left open over midnight writes for the new day, also without a network", async ({
  page,
  kir,
  tarmoq,
}) => {
  await page.clock.install();
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await eslatmalarniOch(page);
  await tugma(page, "Vazifa qo'shish").click();
  await page.getByLabel("Nima qilinadi?").fill("Tongi ko'rik");
  await tarmoq.uz();
  await page.clock.fastForward(kunBoshiLahza(ERTAGA) - Date.now() + 10 * 60_000);
  await tugma(page, "Bugun").last().click();
  await tugma(page, "06:00").click();
  await tugma(page, "Saqlash").click();
  await expect(page.getByText(`Vazifa · Tongi ko'rik · ${sanaMatn(ERTAGA)}`)).toBeVisible();
  await expect(page.getByText(`Muddat: ${ERTAGA} · Soat: 06:00`)).toBeVisible();
});

test("a worker sees what is his, with a button for what is due", async ({ page, server, kir, rasm }) => {
  await kir("jasur-2");
  await page.goto("/");
  await eslatmalarniOch(page);
  await rasm("eslatmalar-ishchi");
  await tugma(page, "Nyukasl vaksinasi: bajarildi").click();
  await page.getByRole("dialog").getByRole("button", { name: "Bajarildi" }).click();
  await expect(page.getByText("Vazifa · bajarildi")).toBeVisible();
  expect(vazifalar(server).find((v) => v.id === "v-1")!.bajarildi).not.toBeNull();

  // Who may not see tasks isn't told that he has none
  const jasur = server.holat.foydalanuvchilar.find(({ id }) => id === "jasur-2")!;
  jasur.qatorTaqiqlari.push("broyler.korish:vazifalar");
  await page.reload();
  await och(page, { nom: "eslatmalar" });
  await expect(page.getByText(/^Vazifalar sizga yopilgan/)).toBeVisible();
  await expect(page.getByText("Sizga vazifa yo'q")).toHaveCount(0);
  await rasm("eslatmalar-yopiq");
});
