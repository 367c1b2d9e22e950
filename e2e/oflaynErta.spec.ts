import { kunQosh, sanaKaliti } from "@/domain/core/sana";
import { hodisalar, Yozuvchi } from "@/server/ledger";
import { expect, maydon, och, oqtepa, orqaga, tanla, test, tugma } from "./asos";

test("what the queue sends while Today is in sight stands on the day's pages, and a first sale opens, once the network is gone again", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await tarmoq.uz();
  const suv = tugma(page, /^Suv: /);
  await suv.click();
  await maydon(page, "Bak hajmi, litr").fill("101");
  await tugma(page, "Saqlash").click();
  await expect(maydon(page, "Bak hajmi, litr")).toHaveValue("");
  await orqaga(page);
  await expect(suv).toBeVisible();
  const { mijozlar } = oqtepa(server);
  mijozlar.push({ ...mijozlar[0]!, id: "m-yangi", nom: "Akmal aka" });

  const yangi = ["/suv/partiya/b-024", "/savdo/malumotnoma"].map((yol) =>
    page.waitForResponse((j) => j.url().endsWith(yol) && server.holat.yozuvlar.length > 0),
  );
  await tarmoq.ula();
  await Promise.all(yangi);
  await tarmoq.uz();
  await suv.click();
  await expect(page.getByText("Bugun · 2 marta ›")).toBeVisible();
  await och(page, { nom: "yangiSavdo" });
  await tanla(page, "Mijoz", "Akmal aka");
  // Nor has this page been opened before
  await och(page, { nom: "salomatlikHub" });
  await tugma(page, "Yangi yozuv").click();
  await expect(page.getByLabel("Vosita / izoh")).toBeVisible();
});

test("yesterday's deaths don't say yes to adding today's to a colleague's", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  const x = oqtepa(server);
  const ertaga = kunQosh(sanaKaliti(Date.now()), 1);
  const nobud = async (bosh: string) => {
    await och(page, { nom: "nobudKiritish", batchId: "b-024" });
    await maydon(page, /^Chiqim soni/).fill(bosh);
    await tugma(page, "Chiqimni saqlash").click();
    await expect(tugma(page, "Chiqimni saqlash")).toBeHidden();
  };
  await page.clock.install();
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await nobud("2");
  await expect(page.getByText("jami chiqim 2")).toBeVisible();
  await tarmoq.uz();
  await page.clock.fastForward("24:00:00");
  await nobud("3");
  server.holat.soat = () => Date.now() + 86_400_000;
  const d = new Yozuvchi(x, "olim", server.holat.soat());
  d.hodisa({ tur: "BOSH", birlikId: "b-024", sana: ertaga, turi: "NOBUD", bosh: 3, kunlik: true });
  await tarmoq.ula();
  await expect(async () => {
    await page.clock.fastForward(10_000);
    await expect(page.getByText("Yuborilmadi").first()).toBeVisible({ timeout: 500 });
  }).toPass({ timeout: 30_000 });
  expect(hodisalar(x, "b-024", "BOSH", { dan: ertaga }).map(({ bosh }) => bosh)).toEqual([3]);
});
