import type { Page } from "@playwright/test";
import { hisobQoldigi, tirikBosh, Yozuvchi } from "@/server/ledger";
import { tortishYoz } from "@/server/writes/soyish";
import { expect, och, oqtepa, orqaga, tanla, test, aniqTugma as tugma } from "./asos";
import { soyishlar } from "./marshrutlar";

/** Keys of the scale, one by one. */
async function tort(page: Page, tugmalar: string) {
  for (const t of tugmalar) await tugma(page, t).click();
  await tugma(page, "Tortishni qo'shish").click();
}

/** The server carries out the next write of this path, and its answer is lost. */
async function javobYoqol(page: Page, yol: RegExp) {
  await page.route(
    yol,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
}

test("from the house to the customer: 500 birds, their meat and its money", async ({
  page,
  kir,
  rasm,
  server,
}) => {
  test.setTimeout(120_000);
  const x = oqtepa(server);
  const holat = () => [tirikBosh(x, "b-024")!, hisobQoldigi(x, "h-naqd")] as const;
  const [bosh, naqd] = holat();
  const boshqaOdam = new Yozuvchi(x, "zafar", server.holat.soat());
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "soyishlar" });
  await expect(page.getByText(/tasdiqlangan/)).toBeVisible();
  await rasm("soyish-royxat");
  // The owner may begin one: an empty choice says nothing about rights
  await tugma(page, /^Omborda/).click();
  await expect(page.getByText("Bu holatda so'yish yo'q")).toBeVisible();
  await expect(page.getByText(/ruxsat yo'q/)).toBeHidden();
  await tugma(page, "Hammasi").click();
  await tugma(page, "Yangi so'yish").click();

  await tugma(page, /^Partiya: .*o'zgartirish/).click();
  await page.getByText("B-024", { exact: true }).last().click();
  await page.getByLabel("Bosh soni, bosh").fill("500");
  await page.getByLabel("Tirik vazn, kg").fill("1200,5");
  await rasm("soyish-yangi");
  await tugma(page, "Keyingi · go'sht").click();

  await expect(page.getByText("Qismlar — tarozida torting")).toBeVisible();
  await rasm("soyish-markaz");
  await tugma(page, /^Go'sht: /).click();
  for (const t of "925−12,5+12,5=") await tugma(page, t).click();
  await expect(page.getByText("900 kg", { exact: true })).toBeVisible();
  await rasm("tarozi");
  await javobYoqol(page, /\/tortish$/);
  await tugma(page, "Tortishni qo'shish").click();
  // It got through all the same: the list has it, and there is nothing to add again
  await expect(page.getByText("Jami sof · 1 tortish")).toBeVisible();
  await rasm("tarozi-royxat");
  await tugma(page, "Mahsulotga olish").click();

  await expect(tugma(page, /^Go'sht: 900 kg/)).toBeVisible();
  await page.getByLabel("Qayd etilgan yo'qotish, kg").fill("300,5");
  await expect(page.getByText("Balans to'g'ri")).toBeVisible();
  await page.getByLabel("Ombor", { exact: true }).fill("Sovutkich 1");
  await rasm("soyish-balans");
  expect(holat()).toEqual([bosh, naqd]);
  await tugma(page, "Omborga").click();
  const slaughterId = x.daftar.hujjatlar.at(-1)!.id;
  const jigar = { kontekst: "SOYISH", slaughterId, mahsulot: "JIGAR", usul: "SOF", sofKg: 1 };
  tortishYoz(boshqaOdam, jigar);
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText("Go'sht 900 kg, Jigar 1 kg")).toBeVisible();
  await tugma(page, "Bekor qilish").click();
  await page.getByLabel("Qayd etilgan yo'qotish, kg").fill("299,5");
  await tugma(page, "Omborga").click();
  await javobYoqol(page, /\/tasdiq$/);
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText("Amalni tasdiqlash")).toBeVisible();
  await tugma(page, "Tasdiqlash").click();

  await expect(tugma(page, "Qoldiqni sotish")).toBeVisible();
  expect(holat()).toEqual([bosh - 500, naqd]);
  await rasm("gosht-kirim");
  await tugma(page, "Qoldiqni sotish").click();

  await tanla(page, "Mahsulot / lot", /^Go'sht/);
  await tugma(page, /^Tarozi/).click();
  await page.getByRole("tab", { name: "Sof vazn" }).click();
  await tort(page, "24,3=");
  await tugma(page, "24,3 kgni sotuvga olish").click();
  // Another crate on the way: the page must confirm what the server will sell
  await tugma(page, /^Tarozi/).click();
  await page.getByRole("tab", { name: "Sof vazn" }).click();
  await tort(page, "100=");
  await expect(page.getByText("Jami sof · 2 tortish")).toBeVisible();
  await tugma(page, "Tuzatish").last().click();
  await page.getByLabel("Yangi sof vazn, kg").fill("10");
  await page.getByLabel("Sabab", { exact: true }).fill("Nol ortiqcha");
  await rasm("tarozi-tuzatish");
  await javobYoqol(page, /\/tuzatish$/);
  await tugma(page, "Tuzatish").last().click();
  // It got through all the same: the old row is closed, and nothing is left to press twice
  await expect(page.getByText("Tuzatildi")).toBeVisible();
  await tugma(page, "34,3 kgni sotuvga olish").click();
  await expect(page.getByText("2 tortish · 34,3 kg")).toBeVisible();
  await page.getByLabel("Narx, so'm/kg").fill("40000");
  await page.getByRole("tab", { name: "Qisman" }).click();
  await page.getByLabel("Hozir olindi, so'm").fill("1000000");
  await tanla(page, "Hisob", /Naqd/);
  await tanla(page, "Muddat", /Sanani/);
  await expect(tugma(page, "Sotuvni tasdiqlash")).toBeDisabled();
  await tanla(page, "Mijoz", /Yangi mijoz/);
  await page.getByLabel("Mijoz ismi").fill("Karim aka");
  await rasm("gosht-sotuv");
  await tugma(page, "Sotuvni tasdiqlash").click();
  await rasm("gosht-sotuv-tasdiq");
  // Somebody sells nearly all of the lot meanwhile, and takes it back
  const mahsulotId = x.mahsulotlar.find((m) => m.templateKey === "meat.gosht")!.id;
  const { lotId, omborId, sana } = x.daftar.ombor.get(mahsulotId)!.at(-1)!;
  const savdo = boshqaOdam.ombor({ mahsulotId, lotId, omborId, sana, turi: "CHIQIM", ming: 880_000 });
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByText("Lotda 20 kg qoldi — ortiq sotib bo'lmaydi")).toBeVisible();
  boshqaOdam.bekor(savdo);
  await tugma(page, "Tasdiqlash").click();
  await tugma(page, /^Tarozi/).click();
  await tugma(page, /^Oldingi 2 tortish/).click();
  await tugma(page, "34,3 kgni sotuvga olish").click();
  await tugma(page, "Sotuvni tasdiqlash").click();
  await tugma(page, "Tasdiqlash").click();

  await expect(page.getByText("865,7 kg")).toBeVisible();
  await expect(page.getByText(/^Qarz: 372/)).toBeVisible();
  expect(holat()).toEqual([bosh - 500, naqd + 100_000_000]);
  await rasm("lot-tarix");
});

test("two equal crates are two though an answer is lost; a time that can't be read holds no lot back", async ({
  page,
  kir,
  rasm,
  server,
}) => {
  const { lotId } = soyishlar({ x: oqtepa(server), lahza: server.holat.soat() - 24 * 3_600_000 });
  await page.route(new RegExp(`/soyish/${lotId}$`), async (route) => {
    const javob = await route.fetch();
    await route.fulfill({ response: javob, json: { ...(await javob.json()), tasdiqVaqt: "kechqurun" } });
  });
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "lotTarix", lotId, mahsulot: "GOSHT" });
  await expect(page.getByText(/^\d\d\.\d\d, \d\d:\d\d · /).first()).toBeVisible();
  await rasm("lot-tarix-kecha");
  await och(page, { nom: "goshtKirim", id: lotId });
  await expect(page.getByText(/^Botir .* · —$/)).toBeVisible();
  await tugma(page, "Qoldiqni sotish").click();

  await tanla(page, "Mahsulot / lot", /^Go'sht/);
  await tugma(page, /^Tarozi/).click();
  await page.getByRole("tab", { name: "Sof vazn" }).click();
  await javobYoqol(page, /\/tortish$/);
  await tort(page, "15=");
  await expect(page.getByText("Jami sof · 1 tortish")).toBeVisible();
  await tugma(page, "Yana tortish").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeHidden();
  await tort(page, "15=");
  await expect(page.getByText("Jami sof · 2 tortish")).toBeVisible();
  // The list stays as it was, and the next answer is lost: the third crate isn't taken for a repeat, either
  server.holat.nosozliklar.push({ usul: "GET", yol: /^\/tortish\/savdo/, javob: { status: 500 } });
  await tugma(page, "Yana tortish").click();
  await tort(page, "15=");
  await expect(page.getByText("Jami sof · 2 tortish")).toBeVisible();
  await tugma(page, "Yana tortish").click();
  await javobYoqol(page, /\/tortish$/);
  await tort(page, "15=");
  await expect(page.getByText("Jami sof · 4 tortish")).toBeVisible();
  await tugma(page, "60 kgni sotuvga olish").click();
  await expect(page.getByText("4 tortish · 60 kg")).toBeVisible();

  // One "back" too many asks first; left on purpose, the next sale begins empty
  await orqaga(page);
  await tugma(page, "Davom etish").click();
  await expect(page.getByText("4 tortish · 60 kg")).toBeVisible();
  await orqaga(page);
  await tugma(page, "Chiqish").click();
  await tugma(page, "Qoldiqni sotish").click();
  await tanla(page, "Mahsulot / lot", /^Go'sht/);
  await expect(page.getByText("0 tortish · 0 kg")).toBeVisible();
});

test("a draft that came to nothing is voided, and one written offline waits in the queue", async ({
  page,
  kir,
  rasm,
  server,
  tarmoq,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "yangiSoyish" });
  await tugma(page, /^Partiya: .*o'zgartirish/).click();
  await page.getByText("B-024", { exact: true }).last().click();
  await page.getByLabel("Bosh soni, bosh").fill("20");
  await page.getByLabel("Tirik vazn, kg").fill("48");
  await page.getByRole("tab", { name: "Xizmat ko'rsatuvchi" }).click();
  await page.getByLabel("Xizmat ko'rsatuvchi nomi").fill("Baraka sexi");
  await tugma(page, /^So'yish xizmati xarajati/).click();
  await page.getByLabel("Xarajat (so'm), so'm").fill("0");
  await expect(tugma(page, "Keyingi · go'sht")).toBeDisabled();
  await page.getByLabel("Xarajat (so'm), so'm").fill("50000");
  // Back at the form, the fee shows what it still asks for
  await och(page, { nom: "soyishlar" });
  await orqaga(page);
  await tanla(page, "To'lov", /Naqd/);
  await rasm("soyish-xarajat");
  await tugma(page, "Keyingi · go'sht").click();
  await tugma(page, "So'yishni bekor qilish").click();
  await page.getByLabel("Bekor qilish sababi").fill("So'yilmadi");
  await expect(tugma(page, "Majburiy: xarajat tanlovi")).toBeDisabled();
  await tanla(page, "So'yish xarajati to'langan.*", /^Qaytarildi/);
  await rasm("soyish-bekor");
  await tugma(page, "Davom etish").click();
  await rasm("soyish-bekor-tasdiq");
  await tugma(page, "Ha, bekor qilish").click();
  await expect(page.getByText("Bekor qilingan", { exact: true })).toBeVisible();
  await rasm("soyish-bekor-natija");

  await och(page, { nom: "yangiSoyish" });
  await expect(page.getByLabel("Bosh soni, bosh")).toHaveValue("");
  await page.getByLabel("Bosh soni, bosh").fill("100");
  await page.getByLabel("Tirik vazn, kg").fill("240");
  const { hujjatlar } = oqtepa(server).daftar;
  const oldin = hujjatlar.length;
  server.holat.nosozliklar.push({ usul: "POST", yol: "/soyish", kechikMs: 3000 });
  await tugma(page, "Keyingi · go'sht").click();
  await tugma(page, /^Orqaga/).click();
  // Opened anew over a slow line, the page waits for what is on its way
  await och(page, { nom: "yangiSoyish" });
  await expect(page.getByLabel("Bosh soni, bosh")).toHaveValue("100");
  await expect(tugma(page, "Keyingi · go'sht")).toBeDisabled();
  await expect(page.getByLabel("Bosh soni, bosh")).toHaveValue("");
  expect(hujjatlar.slice(oldin)).toMatchObject([{ turi: "SOYISH", qatorlar: [{ bosh: 100 }] }]);

  await page.getByLabel("Bosh soni, bosh").fill("10");
  await page.getByLabel("Tirik vazn, kg").fill("24");
  await tarmoq.uz();
  await tugma(page, "Keyingi · go'sht").click();
  await expect(page.getByText("Navbatga qo'yildi")).toBeVisible();
  await expect(page.getByText("So'yishga topshirish").first()).toBeVisible();
});
