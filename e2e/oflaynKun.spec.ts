import { miqdorMatn } from "@/domain/core/miqdor";
import { somMatn } from "@/domain/core/pul";
import { kunBoshiLahza, kunQosh, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { hamkorHisobi, qoldiqMing, tirikBosh } from "@/server/ledger";
import { expect, maydon, och, oqtepa, tanla, test, tinchlik, tugma } from "./asos";

const SOAT = 3_600_000;
const KUN = kunQosh(sanaKaliti(Date.now()), 1);

test("a whole day without a network, the app killed twice: each record arrives once, in order, under its day", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  test.setTimeout(240_000);
  const x = oqtepa(server);
  const tirikOldin = tirikBosh(x, "b-024")!;
  const yemOldin = qoldiqMing(x, "y-3");

  await page.clock.install();
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  // The evening before, each house is looked at once
  for (const kod of ["B-025", "T-07", "B-024"]) {
    await tugma(page, /^Poda: /).click();
    await page
      .locator("[aria-modal]")
      .getByRole("button", { name: new RegExp(kod) })
      .first()
      .click();
    await expect(tugma(page, new RegExp(`^Poda: .*${kod}`))).toBeVisible();
    await page.waitForLoadState("networkidle");
    await page.waitForTimeout(1000);
  }
  await tarmoq.uz();
  await page.clock.fastForward(kunBoshiLahza(KUN) + 6 * SOAT - Date.now());
  await page.reload();
  // The copy is yesterday's, and the batch is a day older than it says
  await och(page, { nom: "partiya", batchId: "b-024" });
  await expect(page.getByText(/ · 28-kun$/)).toBeVisible();

  const qayd = async (batchId: string, m: { yem?: string; suv?: string; chiqim?: string }) => {
    await och(page, { nom: "kunlikQayd", batchId });
    if (m.yem) await maydon(page, /^Yem qo'shish/).fill(m.yem);
    if (m.suv) await maydon(page, /^Suv qo'shish/).fill(m.suv);
    if (m.chiqim) await maydon(page, /^Chiqim/).fill(m.chiqim);
    await tugma(page, "Qaydni saqlash").click();
    await expect(tugma(page, "Qaydni saqlash")).toBeHidden();
  };
  const yem = async (marshrut: { nom: string; [p: string]: unknown }, kg: string) => {
    await och(page, marshrut);
    await maydon(page, /^Berilgan yem/).fill(kg);
    await tugma(page, "Yemni saqlash").click();
    await expect(maydon(page, /^Berilgan yem/)).toHaveValue("");
  };

  const yigim = async (butun: string) => {
    await och(page, { nom: "tuxumYigim", flockId: "t-07" });
    await maydon(page, /^Butun/).fill(butun);
    await maydon(page, /^Singan/).fill("12");
    await maydon(page, /^Brak/).fill("0");
    await tugma(page, "Yig'imni saqlash").click();
    await expect(tugma(page, "Yig'imni saqlash")).toBeHidden();
  };

  // morning
  await qayd("b-024", { yem: "300", suv: "500,5", chiqim: "3" });
  await qayd("b-025", { yem: "40", chiqim: "0" });
  await yem({ nom: "podaYem", flockId: "t-07" }, "250");
  await yigim("2000");

  // noon
  await page.clock.fastForward(6 * SOAT);
  await page.reload();
  await och(page, { nom: "haroratKiritish", batchId: "b-024" });
  await maydon(page, /^Harorat/).fill("28,5");
  await tugma(page, "Haroratni saqlash").click();
  await expect(tugma(page, "Haroratni saqlash")).toBeHidden();
  await och(page, { nom: "boshHodisa", batchId: "b-025" });
  await tanla(page, "Hodisa turi", "Saralab chiqarildi");
  await maydon(page, /^Bosh soni/).fill("5");
  await tanla(page, "Sabab", "Zaif");
  await tugma(page, "Hodisani yozish").click();
  await expect(tugma(page, "Hodisani yozish")).toBeHidden();
  await och(page, { nom: "vaznOlchash", batchId: "b-024" });
  await maydon(page, "Eshik oldi, bosh").fill("10");
  await maydon(page, "Eshik oldi, jami kg").fill("15,5");
  await tugma(page, "Saqlash · 10 bosh").click();
  await expect(tugma(page, "Saqlash · 10 bosh")).toBeHidden();

  // a slip of the finger: 900 for 90
  await yem({ nom: "yemKiritish", batchId: "b-024" }, "900");
  await och(page, { nom: "pulQoralamalar", guruh: "KUNLIK" });
  await tugma(page, /900 kg/).click();
  await tugma(page, "Qoralamani oʻchirish").click();
  await page.getByRole("button", { name: "Oʻchirish", exact: true }).click();
  await yem({ nom: "yemKiritish", batchId: "b-024" }, "90");

  // evening
  await page.clock.fastForward(7 * SOAT);
  await page.reload();
  await och(page, { nom: "suvKiritish", batchId: "b-024" });
  await maydon(page, "Bak hajmi, litr").fill("400");
  await tugma(page, "Saqlash").click();
  await expect(maydon(page, "Bak hajmi, litr")).toHaveValue("");
  await yigim("1500");
  await qayd("b-024", { yem: "310", chiqim: "2" });
  expect(server.holat.yozuvlar).toEqual([]);

  const farq = (await page.evaluate(() => Date.now())) - Date.now();
  server.holat.soat = () => Date.now() + farq;
  server.holat.nosozliklar.push({ usul: "POST", yol: "/broyler/b-025/kunlik-qayd", uzil: "keyin" });
  await tarmoq.ula();
  await expect(async () => {
    await page.clock.fastForward(10_000);
    expect(server.holat.yozuvlar).toHaveLength(11);
  }).toPass({ timeout: 30_000 });
  const yozuvlar = server.holat.yozuvlar.map((y) => ({ yol: y.yol, ...JSON.parse(y.tana) }));
  expect(yozuvlar).toMatchObject(
    [
      { yol: "/broyler/b-024/kunlik-qayd", yemKg: 300, suvLitr: 500.5, nobud: 3 },
      { yol: "/broyler/b-025/kunlik-qayd", yemKg: 40, nobud: 0 },
      { yol: "/podalar/t-07/yem", yemKg: 250 },
      { yol: "/tuxum/yigim", smena: "ERTALAB", butun: 2000 },
      { yol: "/broyler/b-024/harorat", haroratC: 28.5 },
      { yol: "/broyler/b-025/hodisa", turi: "SARALANDI", bosh: 5 },
      { yol: "/broyler/b-024/vazn", jamiVaznKg: "15.5" },
      { yol: "/broyler/b-024/yem", yemKg: 90 },
      { yol: "/broyler/b-024/suv", suvLitr: 400 },
      { yol: "/tuxum/yigim", smena: "TUSHDA", butun: 1500 },
      { yol: "/broyler/b-024/kunlik-qayd", yemKg: 310, nobudQoshish: 2 },
    ].map((y) => ({ ...y, sana: KUN })),
  );

  // Every page tells the same birds, feed and water
  const tirik = sonMatn(tirikOldin - 5);
  const korinadi = async (marshrut: { nom: string; [p: string]: unknown }, ...matnlar: string[]) => {
    await och(page, marshrut);
    for (const matn of matnlar) await expect(page.locator("body")).toContainText(matn);
  };
  const b = { batchId: "b-024" };
  await korinadi({ nom: "kunlikQayd", ...b }, "700 kg · 3 marta", "900,5 l · 2 marta", "Bugun: 5 bosh");
  await korinadi({ nom: "yemKiritish", ...b }, "700 kg · 3 marta");
  await korinadi({ nom: "suvKiritish", ...b }, "900,5");
  await korinadi({ nom: "tovuqSoni", ...b }, tirik, "jami chiqim 5");
  await korinadi(
    { nom: "yemZaxirasi", ...b },
    `${tirik} bosh tirik`,
    `${miqdorMatn(yemOldin / 1000 - 700)} kg`,
  );
  await korinadi({ nom: "partiya", ...b }, tirik);
  await korinadi({ nom: "podalar" }, tirik);
});

test("a page open over midnight without a network no longer calls yesterday's figures today's, and counts the birds' age on", async ({
  page,
  kir,
  tarmoq,
}) => {
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  for (const [i, nom] of ["haroratKiritish", "nobudKiritish", "yemKiritish"].entries()) {
    await och(page, { nom, batchId: "b-024" });
    const jami = page.getByLabel(/^Bugun (jami|o'rtacha): /);
    await expect(jami).toHaveAccessibleName(/\d/);
    await tarmoq.uz();
    await page.clock.fastForward("24:00:00");
    await expect(jami).toHaveAccessibleName(/: —$/);
    await expect(page.getByText(` · ${28 + i}-kun · bugun `)).toBeVisible();
    await tarmoq.ula();
  }
});

test("a day chosen in the evening leaves the next morning's deaths open in a house without a network", async ({
  page,
  kir,
  tarmoq,
}) => {
  await page.clock.install();
  await kir("botir");
  await Promise.all([page.waitForResponse(/b-024\/tovuq-soni$/), page.goto("/")]);
  await tugma(page, /^Davr: /).click();
  await tugma(page, sanaMatn(sanaKaliti(Date.now()))).click();
  await tugma(page, "Tayyor").click();
  await tarmoq.uz();
  await page.clock.fastForward("24:00:00");
  await tugma(page, /^Chiqim/).click();
  await maydon(page, /^Chiqim soni/).fill("4");
  await tugma(page, "Chiqimni saqlash").click();
  await expect(page.getByText(/^⏳.* Chiqim: 4 bosh/)).toBeVisible();
});

test("what one page has saved counts on the others: without a network, and once the queue has sent it", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  const x = oqtepa(server);
  const b = { batchId: "b-024" };
  const tinch = tinchlik(page);
  /** Today loads the other pages of the day ahead. */
  const bugunga = async (ish: Promise<unknown>) => {
    await Promise.all([page.waitForResponse(/b-024\?sana=/), ish]);
    await tinch();
  };
  await kir("botir");
  await bugunga(page.goto("/"));
  await och(page, { nom: "kunlikQayd", ...b });
  await maydon(page, /^Chiqim/).fill("0");
  await maydon(page, /^Harorat/).fill("25");
  await tugma(page, "Qaydni saqlash").click();
  await tugma(page, /^Yem: /).click();
  await maydon(page, /^Berilgan yem/).fill("11");
  await tugma(page, "Yemni saqlash").click();
  await expect(page.getByLabel(/^Bugun jami: 774,5 kg/)).toBeVisible();
  await bugunga(tugma(page, /^Orqaga/).click());
  await tarmoq.uz();
  await och(page, { nom: "haroratKiritish", ...b });
  await expect(page.getByLabel(/^Bugun o'rtacha: 22,4 °C · 2 marta/)).toBeVisible();
  await och(page, { nom: "kunlikQayd", ...b });
  await expect(page.getByText("774,5 kg · 2 marta")).toBeVisible();

  await tarmoq.ula();
  const qarz = () => somMatn(hamkorHisobi(x, "MIJOZ", "m-1").qarzTiyin);
  await och(page, { nom: "mijozQarzi", mijozId: "m-1" });
  await expect(page.getByLabel(qarz())).toBeVisible();
  await och(page, { nom: "tolov", mijozId: "m-1" });
  await maydon(page, /^Miqdor/).fill("1000000");
  await tanla(page, "Qaysi hisobga", /^Naqd/);
  await tarmoq.uz();
  await tugma(page, /qabul qilish$/).click();
  await expect(tugma(page, /qabul qilish$/)).toBeHidden();
  await och(page, { nom: "mijozQarzi", mijozId: "m-1" });
  const oldin = qarz();
  await expect(page.getByLabel(oldin)).toBeVisible();
  server.holat.nosozliklar.push({ usul: "POST", yol: "/pul/tolov", kechikMs: 1000 });
  await tarmoq.ula();
  await expect.poll(qarz).not.toBe(oldin);
  await expect(page.getByLabel(qarz())).toBeVisible();
});
