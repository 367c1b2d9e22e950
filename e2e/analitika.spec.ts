import type { Page } from "@playwright/test";
import { strFromU8, unzipSync } from "fflate";
import { kunQosh, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { expect, och, test, aniqTugma as tugma } from "./asos";

const BUGUN = sanaKaliti(Date.now());
const B_024 = { nom: "analitika", manba: "partiya", id: "b-024" };

/** What a press on a button downloads. */
async function yuklangan(page: Page, nom: string): Promise<{ fayl: string; baytlar: Buffer }> {
  const yuklash = page.waitForEvent("download");
  await tugma(page, nom).click();
  const fayl = await yuklash;
  const qismlar: Buffer[] = [];
  for await (const qism of await fayl.createReadStream()) qismlar.push(qism as Buffer);
  return { fayl: fayl.suggestedFilename(), baytlar: Buffer.concat(qismlar) };
}

async function kunniTanla(page: Page, kun: string) {
  await tugma(page, /^Davr: /).click();
  const katak = page.getByRole("button", { name: sanaMatn(kun) });
  await katak.click();
  await katak.click();
  await tugma(page, "Tayyor").click();
}

test("all sections of a batch: chart, a day's card, and the same figures on paper and in the workbook", async ({
  page,
  kir,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { ...B_024, bolim: "hammasi" });
  await tugma(page, /^Grafik: Suv/).click();
  await page.getByRole("menuitem", { name: "Vazn" }).click();
  await tugma(page, /Kunni ochish$/).click();
  await page
    .getByRole("dialog")
    .getByRole("button", { name: /^Gradus/ })
    .click();
  await expect(tugma(page, /^Grafik: Gradus/)).toBeVisible();
  await tugma(page, "Oldingi kun").click();
  await rasm("analitika-hammasi");

  await tugma(page, "Yuklab olish").click();
  await tugma(page, "PDF, A4 · chop etish, Telegram").click();
  const sahifa = await yuklangan(page, "Ulashish");
  await tugma(page, "Yuklab olish").click();
  await tugma(page, "Excel, hisob-kitob uchun").click();
  const { fayl, baytlar } = await yuklangan(page, "Saqlash");
  await expect(page.getByText(`Saqlandi · Yuklanmalar/${fayl}`)).toBeVisible();
  await rasm("analitika-yuklab");
  await tugma(page, "Bekor").click();

  const kecha = kunQosh(BUGUN, -1);
  const varaq = strFromU8(unzipSync(baytlar)["xl/worksheets/sheet1.xml"]!);
  const suvi = new RegExp(
    `${sanaMatn(kecha)}</t></is></c><c r="C\\d+"><v>\\d+</v></c><c r="D\\d+"><v>([\\d.]+)`,
  );
  const suv = suvi.exec(varaq)![1]!;
  const [butun, kasr] = Number(suv).toLocaleString("ru", { useGrouping: true }).split(",");
  const matni = butun!.replace(/\s/g, " ") + (kasr ? `,${kasr}` : "");
  expect(sahifa.baytlar.toString()).toContain(`>${matni}</td>`);
  await expect(page.getByText(matni, { exact: true }).first()).toBeVisible();
});

test("a chosen day holds on every section, and a period that couldn't be loaded can be left", async ({
  page,
  kir,
  tarmoq,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { ...B_024, bolim: "suv" });
  await expect(page.getByText("Jami · butun partiya, bugunsiz")).toBeVisible();
  await kunniTanla(page, BUGUN);
  await expect(page.getByText("Tanlangan davrda yopilgan kun yo'q")).toBeVisible();
  await rasm("analitika-bugun");
  await och(page, { ...B_024, bolim: "hammasi" });
  await expect(page.getByText(/· 27-KUN$/)).toBeVisible();

  await tarmoq.uz();
  await och(page, { ...B_024, bolim: "suv" });
  await kunniTanla(page, kunQosh(BUGUN, -2));
  await expect(page.getByText("Bugun hozircha")).toBeHidden();
  await rasm("analitika-oflayn");
  await tugma(page, /^Davr: /).click();
  await tugma(page, /^Butun partiya/)
    .last()
    .click();
  await tugma(page, "Tayyor").click();
  await expect(page.getByText("Jami · butun partiya, bugunsiz")).toBeVisible();
});

test("a drag on the chart goes from day to day and leaves the page where it is", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { ...B_024, bolim: "yem" });
  await page.getByRole("tab", { name: "Grafik" }).click();
  const grafik = page.getByRole("slider").first();
  await expect(grafik).toBeInViewport({ ratio: 1 });
  const oldin = await grafik.getAttribute("aria-label");
  const { x, y, width, height } = (await grafik.boundingBox())!;
  await page.mouse.move(x + width * 0.7, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width * 0.3, y + height / 2, { steps: 8 });
  await page.mouse.up();
  await expect(grafik).not.toHaveAttribute("aria-label", oldin!);
  await expect(page.getByRole("tab", { name: "Grafik" })).toHaveAttribute("aria-selected", "true");
  await expect(grafik).toBeInViewport({ ratio: 1 });
});

test("the weighing mode: refused it is back, saved it stays; weighings that came since are on the chart", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  const analitika = /analitika\?bolim=vazn/;
  await page.route(analitika, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    for (const kun of json.bolimlar[0].kunlar) kun.jami = null;
    await route.fulfill({ response, json });
  });
  await och(page, { ...B_024, bolim: "vazn" });
  const olchanmagan = page.getByText("Tanlangan davrda vazn o'lchanmagan");
  await expect(olchanmagan).toBeVisible();
  await page.unroute(analitika);
  const rejim = (nom: string) => page.getByRole("radio", { name: nom });
  server.holat.nosozliklar.push({
    yol: /vazn-rejimi$/,
    javob: { status: 422, kod: "NOTOGRI", xabar: "Hozir bo'lmaydi" },
  });
  await rejim("Har kuni").click();
  await expect(page.getByText("Hozir bo'lmaydi")).toBeVisible();
  await expect(rejim("Haftalik")).toBeChecked();
  await rejim("Har kuni").click();
  await expect(page.getByText("Vazn · rejim")).toBeVisible();
  await expect(page.getByText("bugungi me'yor")).toBeVisible();
  await expect(rejim("Har kuni")).toBeChecked();
  await expect(olchanmagan).toBeHidden();
  await rasm("analitika-vazn");
});

test("two years of a flock: the table is scrolled to its totals under its headings", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const poda = server.holat.xojaliklar.find((x) => x.id === "chirchiq")!.podalar[0]!;
  await kir("botir", "chirchiq");
  await page.goto("/");
  await och(page, { nom: "analitika", manba: "poda", id: poda.id, bolim: "hammasi" });
  const bosh = page.getByText("Kun", { exact: true });
  await expect(bosh).toBeVisible();
  await expect(page.getByText("Jami", { exact: true })).toHaveCount(0);
  await bosh.hover();
  await page.mouse.wheel(0, 100_000);
  await expect(page.getByText("Jami", { exact: true })).toBeInViewport();
  await expect(bosh).toBeInViewport();
  await rasm("analitika-poda");
});
