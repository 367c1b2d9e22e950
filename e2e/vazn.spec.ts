import type { Page } from "@playwright/test";
import { kunOy, sanaKaliti } from "@/domain/core/sana";
import { hodisalar, Yozuvchi } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { expect, maydon, oqtepa, test, aniqTugma as tugma } from "./asos";

const BUGUN = sanaKaliti(Date.now());
const KUN_MS = 86_400_000;

const bugungilar = (server: NamunaServer) =>
  hodisalar(oqtepa(server), "b-024", "VAZN", {
    dan: BUGUN,
    bekorBilan: true,
  });

async function vaznga(page: Page) {
  await page.getByRole("tab", { name: "Bugun", exact: true }).click();
  await page.getByRole("button", { name: /vazn/i }).first().click();
  await expect(maydon(page, "Eshik oldi, bosh").or(tugma(page, "Eshik oldi, jami kg"))).toBeVisible();
}

async function kalkulyatorda(page: Page, joy: string, sonlar: string[]) {
  await tugma(page, `${joy}, kalkulyator`).click();
  for (const son of sonlar) {
    for (const belgi of son) await tugma(page, belgi === "," ? "Vergul" : belgi).click();
    await tugma(page, "Qo'shish").click();
  }
  await tugma(page, /^Tasdiqlash · /).click();
}

test("three places by both methods, broken off between two sends and finished the next day", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await vaznga(page);
  await maydon(page, "Eshik oldi, bosh").fill("10");
  await maydon(page, "Eshik oldi, jami kg").fill("15,5");
  await maydon(page, "O'rta, bosh").fill("8");
  await kalkulyatorda(page, "O'rta", ["6,1", "6,45"]);
  await rasm("vazn-guruhlab");

  // the second place is refused, and the phone dies
  server.holat.nosozliklar.push({ yol: /\/vazn$/, usul: "POST", kechikMs: 1 });
  server.holat.nosozliklar.push({
    yol: /\/vazn$/,
    usul: "POST",
    javob: { status: 422, kod: "NOTOGRI", xabar: "Qafas raqami yo'q" },
  });
  await tugma(page, "Saqlash · 18 bosh").click();
  await expect(page.getByText("Qafas raqami yo'q")).toBeVisible();
  await page.clock.setSystemTime(Date.now() + KUN_MS);
  await page.reload();

  await vaznga(page);
  await expect(page.getByText("yuborildi", { exact: true })).toBeVisible();
  await expect(page.getByText(` · ${kunOy(BUGUN)} · `)).toBeVisible();
  await expect(page.getByText(`${kunOy(BUGUN)} o'lchovining qolgani`)).toBeVisible();
  await page.getByRole("radio", { name: "Donalab" }).click();
  await page.getByRole("dialog").getByRole("button", { name: "Tasdiqlash" }).click();
  await kalkulyatorda(page, "O'rta", ["1,5", "1,62", "1,48"]);
  await kalkulyatorda(page, "Oxiri", ["1,55", "1,6"]);
  await tugma(page, "O'rta, tortishlar").click();
  await tugma(page, /^Saqlash · /).click();
  await expect(page.getByText(/^Vazn · B-024/)).toBeVisible();

  expect(bugungilar(server).map((h) => [h.joy, h.usul, h.olchanganBosh, h.jamiMing])).toEqual([
    ["ESHIK", "GURUH", 10, 15500],
    ["ORTA", "YAKKA", 3, 4600],
    ["OXIRI", "YAKKA", 2, 3150],
  ]);
});

test("a saved place is corrected, then voided", async ({ page, kir, server, rasm }) => {
  await kir("botir");
  await page.goto("/");
  await vaznga(page);
  await page.getByRole("radio", { name: "Donalab" }).click();
  await kalkulyatorda(page, "O'rta", ["1,5", "1,62", "1,48"]);
  await tugma(page, /^Saqlash · /).click();
  await vaznga(page);
  await tugma(page, "O'lchovlar").click();
  await page.getByRole("button", { name: /^O'rta, 4,6 kg/ }).click();
  await rasm("vazn-tafsilot");
  await tugma(page, "Xato ketdi — tuzataman").click();
  await page.getByLabel("2-tortish, kg").fill("1,52");
  await page.getByLabel("Nima xato ketdi?").fill("Raqam adashgan");
  // Somebody else puts another bird of it right
  const [yozuv] = bugungilar(server);
  const tortishlar = yozuv!.tortishlar!.with(2, { ...yozuv!.tortishlar![2]!, ming: 1500 });
  new Yozuvchi(oqtepa(server), "jasur", Date.now()).tuzat(yozuv!, { jamiMing: 4620, tortishlar }, "Adashgan");
  await tugma(page, "Davom").click();
  await tugma(page, "Ha, almashtir").click();
  await expect(page.getByLabel("3-tortish, kg")).toHaveValue("1,5");
  await tugma(page, "Ha, almashtir").click();
  await expect(page.getByText(/^Tortishlar: /).first()).toBeVisible();
  await tugma(page, "Bu o'lchov keraksiz — o'chiraman").click();
  await page.getByLabel("Nega o'chiramiz?").fill("Ikki marta yozilgan");
  await tugma(page, "Davom").click();
  await tugma(page, "Ha, o'chir").click();
  await expect(page.getByText("O'chirilgan — kun o'rtachasiga kirmaydi")).toBeVisible();
  expect(bugungilar(server).map((h) => [h.jamiMing, h.bekor])).toEqual([[4520, true]]);
});

test("without a network every place waits in the queue, and the draft is done with", async ({
  page,
  kir,
  server,
  tarmoq,
}) => {
  await kir("botir");
  await page.goto("/");
  await vaznga(page);
  await tarmoq.uz();
  await maydon(page, "Eshik oldi, bosh").fill("10");
  await maydon(page, "Eshik oldi, jami kg").fill("15,5");
  await maydon(page, "Oxiri, bosh").fill("8");
  await expect(page.getByText("Jami vazn kiritilmagan")).toBeVisible();
  await maydon(page, "Oxiri, jami kg").fill("12,4");
  await tugma(page, "Saqlash · 18 bosh").click();
  await expect(page.getByRole("heading", { name: "Vazn o'lchovi" })).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem("hujjat:vazn-qoralama-b-024.json"))).toBeNull();
  await tarmoq.ula();
  await expect.poll(() => bugungilar(server).map((h) => h.joy)).toEqual(["ESHIK", "OXIRI"]);
});
