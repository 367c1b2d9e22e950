import { kunQosh, sanaMatn } from "@/domain/core/sana";
import { bugun } from "@/server/holat";
import { Yozuvchi } from "@/server/ledger";
import { podaOch } from "@/server/writes/poda";
import { sanaUzun } from "@/ui/money/hisobMatnlari";
import { expect, maydon, och, orqaga, tanla, test, aniqTugma as tugma } from "./asos";
import { yangiEga } from "./yangiEga";

test("a new farm's pages lead on to what they lack", async ({ page, server, rasm }) => {
  const x = await yangiEga(page, server).royxatdanOt("Anvar parranda");
  const batchId = x.partiyalar[0]!.id;
  const { id: flockId } = podaOch(new Yozuvchi(x, "botir", server.holat.soat()), {
    turi: "TUXUMCHI",
    kod: "P-1",
    chiqishSanasi: "2024-01-01",
    joylashganSana: bugun(server.holat),
    tovuqSoni: 1000,
    roomId: x.xonalar[1]!.id,
    manbaHujjat: "Shartnoma",
  });

  for (const [nom, qayerda, amal, keyingi] of [
    [
      "yangiXarid",
      { turi: "BOSHQA" },
      "1-qator: yangi mahsulot qo'shish",
      page.getByRole("heading", { name: "Yangi mahsulot" }),
    ],
    ["yemKiritish", { batchId }, "Yem xaridi", page.getByRole("radio", { name: "Start" })],
    ["podaYem", { flockId }, "Yem xaridi", tugma(page, /^Qabul ombori: /)],
    ["kunlikQayd", { batchId }, "Tovuq soni", tugma(page, "Kelgan kuni: kiritilmagan")],
    ["nobudKiritish", { batchId }, "Tovuq soni", tugma(page, "Kelgan kuni: kiritilmagan")],
  ] as const) {
    await och(page, { nom, ...qayerda });
    await tugma(page, amal).click();
    await expect(keyingi).toBeVisible();
  }

  // Chicks that were paid for before today: the till is asked for as it was before them
  const kecha = kunQosh(bugun(server.holat), -1);
  await tugma(page, /^Kelgan kuni: /).click();
  const katak = tugma(page, new RegExp(`^${sanaMatn(kecha)}`));
  await expect(tugma(page, "Tanlash")).toBeVisible();
  if (!(await katak.isVisible())) await tugma(page, "Oldingi oy").click();
  await katak.click();
  await tugma(page, "Tanlash").click();
  await maydon(page, /^Umumiy soni/).fill("3000");
  await maydon(page, /^1 jo'ja narxi/).fill("8000");
  await maydon(page, /^Hozir to'lanadi/).fill("5000000");
  await tugma(page, "Boshlangʻich qoldiq").click();
  await expect(tugma(page, `Hisob boshlanishi: ${sanaUzun(kecha)}`)).toBeVisible();

  // The till is empty, and there is no other account to choose
  await och(page, { nom: "pulHujjatForma", amal: "EGA", yonalish: "OLISH" });
  await maydon(page, /^Miqdor/).fill("500000");
  await tugma(page, "Boshlangʻich qoldiq").scrollIntoViewIfNeeded();
  await rasm("yangiXojalik-pul");
  await tugma(page, "Boshlangʻich qoldiq").click();
  await expect(tugma(page, /^Naqd kassa boshlangʻich qoldigʻi/)).toBeVisible();
  await orqaga(page);
  await expect(maydon(page, /^Miqdor/)).toHaveValue(/^500\s000$/);

  await och(page, { nom: "fermalar" });
  await tugma(page, "Yangi ferma").click();
  await maydon(page, "Xo'jalik nomi").fill("Bahor");
  await tugma(page, "Xo'jalikni qo'shish").click();
  await page.getByRole("dialog").getByLabel("Partiya qo'shish").click();
  const yangi = server.holat.xojaliklar.at(-1)!;
  await expect.poll(() => yangi.partiyalar).toHaveLength(1);

  // A hatchery alone has neither batches nor flocks
  yangi.partiyalar.pop();
  yangi.yonalishlar = ["INKUBATOR"];
  await page.reload();
  await page.getByRole("tab", { name: "Bugun", exact: true }).click();
  await rasm("yangiXojalik-inkubator");
  await tugma(page, "Inkubatsiya boshlash").click();
  await expect(tugma(page, "Tuxum qo'yish")).toBeVisible();
});

test("a partner who isn't there yet is added from the form that asks for one", async ({ page, server }) => {
  await yangiEga(page, server).royxatdanOt("Anvar parranda");
  for (const [nom, kim, ism, telefon] of [
    ["yangiBuyurtma", "Mijoz", "Alisher", "90 123 45 67"],
    ["mijozTuxum", "Mijoz", "Dilshod", "90 123 45 68"],
    ["hamkorBoshlangich", "Hamkor", "Nodira", "90 123 45 69"],
  ] as const) {
    await och(page, { nom });
    await tanla(page, kim, "Yangi hamkor");
    await maydon(page, "Ism / nomi").fill(ism);
    await maydon(page, "Telefon").fill(telefon);
    await tugma(page, "Hamkorni saqlash").click();
    await tanla(page, kim, new RegExp(`^${ism}`));
    await expect(tugma(page, `${kim}: ${ism}`)).toBeVisible();
  }
});
