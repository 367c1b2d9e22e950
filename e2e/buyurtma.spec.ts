import type { Page } from "@playwright/test";
import { kunQosh } from "@/domain/core/sana";
import { bugun } from "@/server/holat";
import { hamkorHisobi, hisobQoldigi, tirikBosh, Yozuvchi } from "@/server/ledger";
import { boshManbalar } from "@/server/views/savdo";
import { buyurtmaYoz } from "@/server/writes/buyurtma";
import { expect, och, oqtepa, tanla, test, tugma } from "./asos";

const topshir = async (page: Page, bosh: string, summa: string) => {
  await tugma(page, "Topshirish").last().click();
  await page.getByLabel("Hozir topshiriladi, bosh").fill(bosh);
  await page.getByLabel("Qabul qiluvchi").fill("Anvar aka");
  await page.getByLabel("Olinadigan summa (ixtiyoriy), so'm").fill(summa);
};

test("an order in two deliveries, the second late, uses up its advance", async ({ page, kir, server }) => {
  const x = server.holat.xojaliklar[0]!;
  const hisob = () => {
    const { qarzTiyin, avansTiyin } = hamkorHisobi(x, "MIJOZ", "m-4");
    return [tirikBosh(x, "b-024")!, hisobQoldigi(x, "h-naqd") / 100, qarzTiyin / 100, avansTiyin / 100];
  };
  const boshi = hisob();
  const farq = () => hisob().map((n, i) => n - boshi[i]!);
  await kir("botir");
  await page.goto("/");
  await expect(page.getByRole("tab", { name: "Bugun", exact: true })).toBeVisible();
  await och(page, { nom: "buyurtmalar" });
  await expect(page.getByText("Ochiq buyurtmalar")).toBeVisible();
  await tugma(page, "Yangi buyurtma").click();
  await tanla(page, "Mijoz", /^Gulnora/);
  await tanla(page, "Mahsulot", /^Tirik tovuq · B-024/);
  await page.getByLabel("Miqdor (bosh), bosh").fill("100");
  await page.getByLabel("Kelishilgan narx, so'm/bosh").fill("50000");
  await tanla(page, "Topshirish sanasi", "Sanani tanlash");
  await page.getByLabel("Avans (so'm), so'm").fill("2000000");
  await tanla(page, "Pul hisobi", /^Naqd/);
  await tugma(page, "Buyurtmani saqlash").click();
  await expect(page.getByText("Ochiq · rezervda")).toBeVisible();
  expect(farq()).toEqual([0, 2_000_000, 0, 2_000_000]);

  await topshir(page, "60", "0");
  await expect(page.getByText("1 000 000 so'm", { exact: true })).toBeVisible();
  await tugma(page, "Topshirishni tasdiqlash").click();
  await expect(page.getByText(/^Sotuv S-/)).toBeVisible();
  expect(farq()).toEqual([-60, 2_000_000, 1_000_000, 0]);

  const buyurtma = x.daftar.hujjatlar.findLast((h) => h.turi === "BUYURTMA")!;
  buyurtma.muddat = kunQosh(bugun(server.holat), -3);
  await och(page, { nom: "buyurtma", id: buyurtma.id });
  await expect(page.getByText(/3 kun o'tdi$/)).toBeVisible();
  await topshir(page, "41", "500000");
  await expect(page.getByText("Buyurtmadan ko'p topshirib bo'lmaydi (qoladi 40)")).toBeVisible();
  await page.getByLabel("Hozir topshiriladi, bosh").fill("40");
  await tanla(page, "Pul hisobi", /^Naqd/);
  // A refusal shows in the sheet alone: nobody closes it over the wait
  const rad = { status: 422, xabar: "Rezerv yetmaydi" } as const;
  server.holat.nosozliklar.push({ usul: "POST", yol: /topshirish$/, kechikMs: 1000, javob: rad });
  await tugma(page, "Topshirishni tasdiqlash").click();
  await tugma(page, "Yopish").last().click();
  await expect(page.getByText(rad.xabar)).toBeVisible();
  // The answer names no sale: back to the page of the first one
  server.holat.nosozliklar.push({ usul: "POST", tanasiz: true });
  await tugma(page, "Topshirishni tasdiqlash").click();
  await expect(page.getByText(/^Sotuv S-/)).toBeVisible();
  expect(farq()).toEqual([-100, 2_500_000, 2_500_000, 0]);
  await och(page, { nom: "buyurtma", id: buyurtma.id });
  await expect(page.getByText("Topshirish sotuvlari")).toBeVisible();
  await expect(page.getByRole("button", { name: "Topshirish", exact: true })).toHaveCount(0);
});

test("what the customer won't take is free again, and its day can be moved before", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  await expect(page.getByRole("tab", { name: "Bugun", exact: true })).toBeVisible();
  await och(page, { nom: "buyurtmalar" });
  await tugma(page, /^Yangiyo'l/).click();
  await tugma(page, "Boshqa amallar").click();
  await tugma(page, /^Muddatni surish/).click();
  await tugma(page, /^Yangi topshirish sanasi: /).click();
  await tugma(page, "Keyingi oy").click();
  await tugma(page, /^15\./).click();
  await tugma(page, "Tanlash").click();
  await tugma(page, "Davom etish").click();
  await tugma(page, "Ha, muddatni surish").click();
  await expect(page.getByText("Muddati o'tgan")).toBeHidden();
  await tugma(page, "Boshqa amallar").click();
  await tugma(page, /^Qoldiqni bekor qilish/).click();
  const sabab = page.getByLabel("Bekor qilish sababi");
  await expect(sabab).toBeInViewport();
  await sabab.fill("Mijoz olmaydi");
  await tugma(page, "Davom etish").click();
  await tugma(page, "Ha, qoldiqni bekor qilish").click();
  await expect(page.getByText("Bekor", { exact: true })).toBeVisible();
  await expect(tugma(page, "Boshqa amallar")).toBeHidden();
});

test("an order whose answer was lost, cancelled from the list and typed anew, is a new one", async ({
  page,
  kir,
  server,
}) => {
  const buyurtmalar = () => oqtepa(server).daftar.hujjatlar.filter((h) => h.turi === "BUYURTMA");
  const oldin = buyurtmalar().length;
  await kir("botir");
  await page.goto("/");
  const buyur = async () => {
    await och(page, { nom: "yangiBuyurtma" });
    await tanla(page, "Mijoz", /^Gulnora/);
    await tanla(page, "Mahsulot", /^Tirik tovuq · B-024/);
    await page.getByLabel("Miqdor (bosh), bosh").fill("70");
    await page.getByLabel("Kelishilgan narx, so'm/bosh").fill("50000");
    await tanla(page, "Topshirish sanasi", "Sanani tanlash");
    await tugma(page, "Buyurtmani saqlash").click();
  };
  server.holat.nosozliklar.push({ usul: "POST", yol: "/buyurtma", uzil: "keyin" });
  await buyur();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await och(page, { nom: "buyurtmalar" });
  await tugma(page, /^Gulnora.*70/).click();
  await tugma(page, "Boshqa amallar").click();
  await tugma(page, /^Qoldiqni bekor qilish/).click();
  await page.getByLabel("Bekor qilish sababi").fill("Sana xato");
  await tugma(page, "Davom etish").click();
  await tugma(page, "Ha, qoldiqni bekor qilish").click();
  await expect(page.getByText("Bekor", { exact: true })).toBeVisible();

  await buyur();
  await expect(page.getByText("Ochiq · rezervda")).toBeVisible();
  expect(buyurtmalar()).toHaveLength(oldin + 2);
});

test("a delivery whose answer was lost: its sheet closed, the order tells what has left", async ({
  page,
  kir,
  server,
}) => {
  const { id } = oqtepa(server).daftar.hujjatlar.find((h) => h.raqam === "B-0001")!;
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "buyurtma", id });
  await topshir(page, "300", "0");
  server.holat.nosozliklar.push({ usul: "POST", yol: /topshirish$/, uzil: "keyin" });
  await tugma(page, "Topshirishni tasdiqlash").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await tugma(page, "Yopish").last().click();
  await expect(page.getByText("300/400 bosh")).toBeVisible();
});

test("a batch closed under an open delivery isn't replaced until another one is chosen", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const d = new Yozuvchi(x, "jasur", server.holat.soat());
  const qator = { turi: "TUXUM", productId: "tx-1", miqdor: "70", narxTiyin: 100_000 } as const;
  const tana = { mijozId: "m-4", topshirishSana: bugun(server.holat), avansTiyin: null, kassaId: null };
  const { id } = buyurtmaYoz(d, { ...tana, qatorlar: [qator] }, boshManbalar(x));
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "buyurtma", id });
  await tugma(page, "Topshirish").last().click();
  await page.getByLabel("Qabul qiluvchi").fill("Anvar aka");
  // Nothing is taken for the eggs: emptied, the sum isn't proposed again
  await page.getByLabel("Olinadigan summa (ixtiyoriy), so'm").fill("");
  d.ozgartir(x.partiyalar.find((p) => p.id === "b-024")!, { bosqich: "YOPILDI" });
  const javob = { status: 409, xabar: "Partiya yopilgan" } as const;
  server.holat.nosozliklar.push({ usul: "POST", yol: /topshirish$/, javob });
  const tasdiq = tugma(page, "Topshirishni tasdiqlash");
  await tasdiq.click();
  await expect(page.getByText("Partiya tanlang")).toBeVisible();
  await expect(tasdiq).toBeDisabled();
  await tugma(page, "Yopish").last().click();
  await tugma(page, "Partiya tanlanmagan — tanlash").click();
  await tugma(page, /^B-026/).click();
  await tugma(page, "Topshirish").last().click();
  const sorov = page.waitForRequest((s) => s.method() === "POST");
  await tasdiq.click();
  expect((await sorov).postDataJSON()).toMatchObject({
    broilerBatchId: "b-026",
    qabulQiluvchi: "Anvar aka",
    tolanganTiyin: 0,
  });
});
