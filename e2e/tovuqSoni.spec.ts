import { kunQosh, qisqaSana, sanaMatn } from "@/domain/core/sana";
import { bugun } from "@/server/holat";
import { hisobQoldigi, hodisalar, hujjatPuli, tirikBosh, Yozuvchi } from "@/server/ledger";
import { jojaXaridi } from "@/server/views/jojaXaridi";
import { partiyaOch } from "@/server/writes/partiya";
import { expect, maydon, och, oqtepa, tanla, test, aniqTugma as tugma } from "./asos";

test("chicks arrive with their purchase, which is corrected below what was paid", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  test.setTimeout(60_000);
  const x = oqtepa(server);
  const p = partiyaOch(new Yozuvchi(x, "botir", server.holat.soat()), "oqtepa-x4");
  const naqd = hisobQoldigi(x, "h-naqd");
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "nobudKiritish", batchId: p.id });
  await tugma(page, "Tovuq soni").click();
  await expect(tugma(page, "Majburiy: kelgan kuni, soni")).toBeDisabled();
  await tugma(page, "Kelgan kuni: kiritilmagan").click();
  await tugma(page, "Tanlash").click();
  await maydon(page, /^Umumiy soni/).fill("1000");
  await tanla(page, "Ta'minotchi", "Jo'ja markazi");
  await maydon(page, /^1 jo'ja narxi/).fill("8000");
  await maydon(page, /^Hozir to'lanadi/).fill("6000000");
  await expect(tugma(page, "Majburiy: hisob")).toBeDisabled();
  await tanla(page, "Hisob", /^Naqd kassa/);
  await maydon(page, /^Tashish summasi/).fill("150000");
  await maydon(page, "Tashuvchi").fill("Ali");
  await expect(tugma(page, "Majburiy: tashish muddati")).toBeDisabled();
  await tanla(page, "Tashish: to'lov muddati", "Sanani tanlash");
  await tugma(page, "Saqlash").click();
  await expect(page.getByLabel("Tirik bosh: 1 000")).toBeVisible();
  expect([tirikBosh(x, p.id), naqd - hisobQoldigi(x, "h-naqd")]).toEqual([1000, 600_000_000]);
  expect(jojaXaridi(x, p)).toMatchObject({
    xarid: { qarzTiyin: 200_000_000 },
    tashish: { tashuvchi: "Ali" },
  });

  await tugma(page, /^Keldi/).click();
  await expect(page.getByText("Yozuv saqlangan. Tirik bosh shu yozuvlardan hisoblanadi.")).toBeVisible();
  await rasm("hodisa-keldi");
  await tugma(page, "Jo'ja xaridini tuzatish").click();
  await expect(tugma(page, "Tuzatishni saqlash")).toBeDisabled();
  await maydon(page, /^1 jo'ja narxi/).fill("5000");
  await maydon(page, "Sabab").fill("Narx xato");
  await tugma(page, "Tuzatishni saqlash").click();
  await expect(page.getByText(/8\s000\s000 so'm → 5\s000\s000 so'm/)).toBeVisible();
  await tugma(page, "Saqlash").click();
  await expect(page.getByText(/To'lov ham 1\s000\s000 so'mga kamaysinmi/)).toBeVisible();
  await tugma(page, "Bekor").click();
  expect(hujjatPuli(x, jojaXaridi(x, p).xarid!.id).jamiTiyin).toBe(800_000_000);
  await tugma(page, "Tuzatishni saqlash").click();
  await tugma(page, "Saqlash").click();
  await tugma(page, "Ha, kamaysin").click();
  await expect(tugma(page, "Orqaga")).toBeVisible();
  expect(naqd - hisobQoldigi(x, "h-naqd")).toBe(500_000_000);
  expect(jojaXaridi(x, p).xarid).toMatchObject({ jamiTiyin: 500_000_000, qarzTiyin: 0 });
});

test("deaths of a day: the second entry is confirmed; slaughtered heads are counted", async ({
  page,
  kir,
  server,
}) => {
  test.setTimeout(60_000);
  const x = oqtepa(server);
  const oldin = tirikBosh(x, "b-024")!;
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "tovuqSoni", batchId: "b-024" });
  for (const [i, soni] of ["12", "3"].entries()) {
    await tugma(page, "Chiqim kiritish").click();
    await maydon(page, /^Chiqim soni/).fill(String(oldin + 1));
    await expect(page.getByText(/^Tirik boshdan \(.*\) ko'p$/)).toBeVisible();
    await maydon(page, /^Chiqim soni/).fill(soni);
    await tugma(page, "Chiqimni saqlash").click();
    if (i === 1) {
      await expect(page.getByText("Ziddiyat")).toBeVisible();
      expect(tirikBosh(x, "b-024")).toBe(oldin - 12);
      await tugma(page, "Baribir yozish").click();
    }
    await expect(tugma(page, "Chiqim kiritish")).toBeVisible();
  }
  expect(tirikBosh(x, "b-024")).toBe(oldin - 15);

  await tugma(page, "Chiqim kiritish").click();
  await page.getByRole("radio", { name: "So'yildi" }).click();
  await tugma(page, "Kalkulyator").click();
  for (const t of ["2", "5", "Qo'shish", "1", "0"]) await tugma(page, t).click();
  await tugma(page, /^Tasdiqlash · 35/).click();
  await expect(maydon(page, /^So'yilgan bosh/)).toHaveValue("35");
  await tugma(page, "So'yilganni saqlash").click();
  await expect(tugma(page, "Chiqim kiritish")).toBeVisible();
  expect(tirikBosh(x, "b-024")).toBe(oldin - 50);
});

test("with yesterday chosen the deaths are yesterday's; a period that doesn't load shows no other one's rows", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const x = oqtepa(server);
  const hozir = bugun(server.holat);
  const kecha = kunQosh(hozir, -1);
  const oldin = hodisalar(x, "b-024", "BOSH").length;
  const davr = async (...kunlar: string[]) => {
    for (const kun of kunlar) await tugma(page, sanaMatn(kun)).click();
    await tugma(page, "Tayyor").click();
  };
  await kir("botir");
  await page.goto("/");
  await page.getByRole("button", { name: /^Davr: / }).click();
  await davr(kecha);
  await page.getByRole("button", { name: /^Chiqim: / }).click();
  await tugma(page, "Chiqim kiritish").click();
  await expect(page.getByText(new RegExp(`-kun · ${sanaMatn(kecha)}$`))).toBeVisible();
  await rasm("chiqim-kecha");
  await maydon(page, /^Chiqim soni/).fill("7");
  await tugma(page, "Chiqimni saqlash").click();
  await tugma(page, "Baribir yozish").click();
  await expect(tugma(page, "Chiqim kiritish")).toBeVisible();
  expect(hodisalar(x, "b-024", "BOSH").slice(oldin)).toMatchObject([{ sana: kecha, bosh: 7 }]);

  // On the first tab a new period leads back to the day's panel
  await tugma(page, "Orqaga: Bugun").click();
  await page.getByRole("tab", { name: "Yana", exact: true }).click();
  await och(page, { nom: "tovuqSoni", batchId: "b-024" });
  const qator = page.getByRole("button", { name: /^Chiqim −7, / });
  await expect(qator).toBeVisible();
  server.holat.nosozliklar.push({ usul: "GET", yol: /tovuq-soni$/, javob: { status: 500 } });
  await page.getByRole("button", { name: qisqaSana(kecha) }).click();
  await davr(kunQosh(hozir, -6), kunQosh(hozir, -4));
  await expect(tugma(page, "Qayta urinish")).toBeVisible();
  await expect(qator).toBeHidden();
  await rasm("tovuq-soni-yiqildi");
  await tugma(page, "Qayta urinish").click();
  await expect(page.getByText(new RegExp(`^${sanaMatn(kunQosh(hozir, -5))} · `))).toBeVisible();
  // A period is there to read: what is written meanwhile is today's
  await tugma(page, "Chiqim kiritish").click();
  await expect(page.getByText(new RegExp(`bugun ${sanaMatn(hozir)}$`))).toBeVisible();
});

test("a half-filled form outlives a change of the period without a network", async ({
  page,
  kir,
  server,
  tarmoq,
}) => {
  const oldin = tirikBosh(oqtepa(server), "b-024")!;
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await page.getByRole("tab", { name: "Yana", exact: true }).click();
  await och(page, { nom: "nobudKiritish", batchId: "b-024" });
  await maydon(page, /^Chiqim soni/).fill("7");
  const davr = async (...kunlar: number[]) => {
    await tugma(page, /^Davr: /).click();
    for (const kun of kunlar)
      await tugma(page, new RegExp(`^${sanaMatn(kunQosh(bugun(server.holat), kun))}`)).click();
    await tugma(page, "Tayyor").click();
    await expect(page.locator("[aria-modal]")).toHaveCount(0);
  };
  const nobud = { birlikId: "b-024", sana: bugun(server.holat), turi: "NOBUD", bosh: 5 } as const;
  new Yozuvchi(oqtepa(server), "jasur", Date.now()).hodisa({ tur: "BOSH", ...nobud });
  await davr(0);
  const jami = page.getByLabel(/^Bugun jami: 5 bosh/);
  await expect(jami).toBeVisible();
  await tarmoq.uz();
  await davr(-3, -1);
  await expect(page.getByRole("button", { name: /Butun partiya/ })).toHaveCount(0);
  await expect(maydon(page, /^Chiqim soni/)).toHaveValue("7");
  // An older copy of the whole batch doesn't take its place
  await expect(jami).toBeVisible();
  await tugma(page, "Chiqimni saqlash").click();
  await expect(page.getByText("Navbatga qo'yildi")).toBeVisible();
  await tarmoq.ula();
  await expect.poll(() => tirikBosh(oqtepa(server), "b-024")).toBe(oldin - 12);
});
