import type { Page } from "@playwright/test";
import { qabulKutiladimi } from "@/domain/trade/xaridQoldigi";
import { bugun } from "@/server/holat";
import { hujjatPuli, tirikBosh, Yozuvchi } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { xaridHolati, xaridTarixi } from "@/server/views/xarid";
import { yopishKorinishi } from "@/server/views/yopish";
import { sotuvYoz, xarajatYoz } from "@/server/writes/hujjat";
import { hujjatgaTolov } from "@/server/writes/pul";
import { qoldiqBekorla } from "@/server/writes/xarid";
import { expect, maydon, och, oqtepa, tanla, test, aniqTugma as tugma } from "./asos";

const oyna = (page: Page) => page.locator("[aria-modal]");
const yozuvchi = (server: NamunaServer) => new Yozuvchi(oqtepa(server), "botir", server.holat.soat());

test("birds go to another house once, though the answer was lost in between", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const oldin = tirikBosh(x, "b-024")!;
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "kochirish", batchId: "b-024" });
  await tanla(page, "Manzil xona", "2-xona");
  await maydon(page, /^Ko'chiriladigan bosh/).fill(String(oldin + 1));
  await expect(page.getByText("Qoldiqdan 1 bosh ko'p")).toBeVisible();
  await maydon(page, /^Ko'chiriladigan bosh/).fill("100");
  await maydon(page, "Sabab").fill("Zichlik");
  await tanla(page, "Mas'ul", /Jasur/);
  await tugma(page, "Ko'chirishni tasdiqlash").click();
  server.holat.nosozliklar.push({ usul: "POST", uzil: "keyin" });
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/Yozuv SAQLANMADI/)).toBeVisible();
  await tugma(page, "Bekor qilish").click();
  await maydon(page, /^Ko'chiriladigan bosh/).fill("120");
  await tugma(page, "Ko'chirishni tasdiqlash").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/daftarda BOR/)).toBeVisible();
  await tugma(page, "Bekor qilish").click();
  await maydon(page, /^Ko'chiriladigan bosh/).fill("100");
  await tugma(page, "Ko'chirishni tasdiqlash").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  expect(tirikBosh(x, "b-024")).toBe(oldin - 100);
});

test("a batch is closed, its seal broken by a late expense, opened again and closed anew", async ({
  page,
  kir,
  server,
}) => {
  test.setTimeout(90_000);
  const x = oqtepa(server);
  const sana = bugun(server.holat);
  const p = x.partiyalar.find((y) => y.id === "b-024")!;
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "yopish", batchId: "b-024" });
  const keyingi = (bosqich: string) => tugma(page, `Keyingi bosqich: ${bosqich} →`);
  await expect(keyingi("Topshirilmoqda")).toBeVisible();
  // The page's own reload is slow, and brings the new stage before the step whose answer was lost is repeated
  await och(page, { nom: "partiya", batchId: "b-024" });
  await expect(page.getByText("B-024").first()).toBeVisible();
  server.holat.nosozliklar.push({ yol: "/broyler/b-024/yopish", kechikMs: 3000 });
  await och(page, { nom: "yopish", batchId: "b-024" });
  await keyingi("Topshirilmoqda").click();
  server.holat.nosozliklar.push({ usul: "POST", uzil: "keyin" });
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/Yozuv SAQLANMADI/)).toBeVisible();
  await expect(keyingi("Hisob-kitob")).toBeAttached();
  await expect(async () => {
    await tugma(page, "Tasdiqlash").click();
    await expect(oyna(page)).toHaveCount(0, { timeout: 1000 });
  }).toPass();
  expect(p.bosqich).toBe("TOPSHIRILDI");
  await keyingi("Hisob-kitob").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(oyna(page)).toHaveCount(0);
  await expect(page.getByText(/^• Tirik bosh qoldi/)).toBeVisible();

  // All birds are sold, nothing ordered is still to come, and what the batch owes and is owed is paid
  const d = yozuvchi(server);
  const bosh = tirikBosh(x, p.id)!;
  const summaTiyin = 40_000_000_000;
  sotuvYoz(d, {
    sana,
    mijozId: null,
    qatorlar: [{ nom: "Tirik tovuq", birlikId: p.id, bosh, ming: bosh * 2500, birlik: "KG", summaTiyin }],
    tolovlar: [{ hisobId: "h-bank", summaTiyin }],
  });
  const tarix = xaridTarixi(x);
  for (const h of x.daftar.hujjatlar.filter((y) => y.turi === "XARID" && !y.bekor))
    if (h.qatorlar.some((q) => q.birlikId === p.id) && qabulKutiladimi(xaridHolati(h, tarix)))
      qoldiqBekorla(d, h, { sabab: "Kerak emas" });
  for (const h of x.daftar.hujjatlar)
    if (["XARID", "XARAJAT", "SAVDO"].includes(h.turi) && h.qatorlar.some((q) => q.birlikId === p.id)) {
      const { qarzTiyin } = hujjatPuli(x, h.id);
      if (qarzTiyin > 0) hujjatgaTolov(d, h, { hisobId: "h-bank", summaTiyin: qarzTiyin }, { sana });
    }
  await page.reload();
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "yopish", batchId: "b-024" });
  // A mark whose answer was lost doesn't stand in the way of the other one
  server.holat.nosozliklar.push({ usul: "POST", uzil: "keyin" });
  await tugma(page, /^0 bosh/).click();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/Yozuv SAQLANMADI/)).toBeVisible();
  await tugma(page, "Bekor qilish").click();
  await tugma(page, /^Tekshirilmagan/).click();
  // The phone takes itself for offline until something gets through again
  await expect(async () => {
    await tugma(page, "Tasdiqlash").click();
    await expect(page.getByText("Yakunlashga tayyor")).toBeVisible({ timeout: 1000 });
  }).toPass();
  await tugma(page, "Partiyani yakunlash").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/^Yopilgan · /)).toBeVisible();
  expect(p.bosqich).toBe("YOPILDI");

  const summa = 500_000_000;
  xarajatYoz(yozuvchi(server), {
    sana,
    toifaId: x.toifalar.find((t) => t.templateKey === "expense.repair.equipment")!.id,
    summaTiyin: summa,
    tolovlar: [{ hisobId: "h-bank", summaTiyin: summa }],
  });
  const muhrOgohi = page.getByText(/yopilgandan keyin shu oyga umumiy xarajat kiritildi/);
  await och(page, { nom: "partiya", batchId: "b-024" });
  await expect(muhrOgohi.first()).toBeVisible();

  await tugma(page, "Boshqa amallar").click();
  await tugma(page, /^Qayta ochish/).click();
  await tugma(page, "Qayta ochish").click();
  await expect(page.getByText("Qayta ochish sababini yozing")).toBeVisible();
  await maydon(page, "Qayta ochish sababi").fill("Kech xarajat");
  await tugma(page, "Qayta ochish").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(tugma(page, "Partiyani yakunlash")).toBeVisible();
  await expect(page.getByText(/^Yopilgan · /)).toHaveCount(0);
  await tugma(page, "Partiyani yakunlash").click();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText(/^Yopilgan · /)).toBeVisible();
  await och(page, { nom: "partiya", batchId: "b-024" });
  await expect(
    page
      .getByText("Hozirgi foyda")
      .or(page.getByText(/B-024 · Partiya/))
      .first(),
  ).toBeVisible();
  await expect(muhrOgohi).toHaveCount(0);
  expect(yopishKorinishi(x, p, server.holat.foydalanuvchilar[0]!).yopilganSana).toBe(sana);
});
