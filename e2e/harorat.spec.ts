import type { Page } from "@playwright/test";
import { bugun } from "@/server/holat";
import { hodisalar } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { expect, oqtepa, orqaga, test, tugma } from "./asos";

const olchovlar = (server: NamunaServer) =>
  hodisalar(oqtepa(server), "b-024", "HARORAT", { bekorBilan: true });

async function kirit(page: Page, qiymat: string) {
  await tugma(page, "Harorat kiritish").click();
  await page.getByLabel("Harorat (°C), °C").fill(qiymat);
}

const RASM =
  "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg==";

test("readings are entered, corrected and voided; a photo whose answer was lost is one reading", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const oldin = olchovlar(server).length;
  await page.addInitScript((base64) => {
    globalThis.__sinov = {
      rasmTanlash: {
        galereyaSora: async () => true,
        galereya: async () => ({ tur: "ok", uri: `data:image/png;base64,${base64}`, base64, mime: null }),
      },
    };
  }, RASM);
  // The phone's clock lags a day: today is the server's all the same
  await page.clock.install({ time: server.holat.soat() - 86_400_000 });
  await kir("botir");
  await page.goto("/");
  await tugma(page, /^Harorat/)
    .first()
    .click();
  await expect(page.getByLabel(/^Bugungi o'rtacha harorat: \d/)).toBeVisible();
  await rasm("harorat-kun");

  await kirit(page, "60,01");
  await expect(page.getByText("Harorat −40…60 °C oralig'ida bo'lsin")).toBeVisible();
  await page.getByLabel("Harorat (°C), °C").fill("31,5");
  await tugma(page, "Haroratni saqlash").click();
  await tugma(page, /^Harorat 31,5 °C/).click();

  await tugma(page, "Xato ketdi — tuzataman").click();
  await page.getByLabel("To'g'ri qiymat").fill("24,5");
  await page.getByLabel("Nima xato ketdi?").fill("Adashibman");
  await tugma(page, "Davom etish").click();
  await tugma(page, "Ha, saqlash").click();
  await expect(page.getByText("31,5 → 24,5 °C").first()).toBeVisible();
  await tugma(page, "Keraksiz — o'chiraman").click();
  await page.getByLabel("Nega o'chiramiz?").fill("Boshqa xona edi");
  await tugma(page, "Davom etish").click();
  await tugma(page, "Ha, o'chir").click();
  await expect(page.getByText("Bekor qilingan — kun o'rtachasiga kirmaydi")).toBeVisible();
  await orqaga(page);

  await kirit(page, "22");
  await tugma(page, /^Rasm qo'shish/).click();
  await tugma(page, /Galereyadan tanlash/).click();
  await expect(page.getByLabel("1-rasm", { exact: true })).toBeVisible();
  server.holat.nosozliklar.push({ yol: /harorat$/, usul: "POST", uzil: "keyin" });
  await tugma(page, "Haroratni saqlash").click();
  await expect(page.getByText("takror yozilmaydi")).toBeVisible();
  await tugma(page, "Haroratni saqlash").click();
  await tugma(page, /^Harorat 22 °C/).click();
  await expect(page.getByLabel("1-foto", { exact: true })).toBeVisible();
  await rasm("harorat-foto");
  // The day's page is there once, however many readings were entered
  for (const joy of ["Harorat kiritish", /^Harorat/]) {
    await orqaga(page);
    await expect(tugma(page, joy).first()).toBeVisible();
  }
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  expect(
    olchovlar(server)
      .slice(oldin)
      .map((h) => [h.sana, h.haroratC, h.bekor, h.fotolar.length]),
  ).toEqual([
    [bugun(server.holat), 24.5, true, 0],
    [bugun(server.holat), 22, false, 1],
  ]);
});
