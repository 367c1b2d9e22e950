import type { Page } from "@playwright/test";
import { sanaKaliti } from "@/domain/core/sana";
import { bugun } from "@/server/holat";
import { hamkorHisobi, hisobQoldigi, hodisalar, qoldiqMing, tirikBosh, Yozuvchi } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { kirishTokeni } from "@/server/token";
import { hamkorTolovi } from "@/server/writes/pul";
import { savdoTahrirla, savdoYoz } from "@/server/writes/savdo";
import { expect, och, oqtepa, orqaga, sur, tanla, test, tugma } from "./asos";

const MIJOZ = "m-2";

async function kirib(page: Page, kir: (login: string) => Promise<void>, login = "botir") {
  await kir(login);
  await page.goto("/");
  await expect(page.getByRole("tab", { name: "Bugun", exact: true })).toBeVisible();
}

const savdoTanasi = (holat: NamunaServer["holat"]) => ({
  sana: bugun(holat),
  mijozId: MIJOZ,
  broilerBatchId: "b-024",
  muddat: "2099-01-01",
  izoh: "Eshik oldida berildi",
  tolanganTiyin: 50_000_000,
  kassaId: "h-naqd",
  kutilganJamiTiyin: 78_000_000,
  qatorlar: [
    { turi: "TUXUM", productId: "tx-1", miqdor: "100", narxTiyin: 100_000, kalit: "q1" },
    {
      turi: "TIRIK",
      broilerBatchId: "b-024",
      bosh: "10",
      vaznKg: "20",
      kalit: "q2",
      narxBirligi: "KG",
      narxTiyin: 3_400_000,
    },
  ],
});

async function sot(page: Page, { manzil, holat }: NamunaServer): Promise<string> {
  const javob = await page.request.post(`${manzil}/api/v1/savdo`, {
    headers: {
      authorization: `Bearer ${kirishTokeni(holat, "botir")}`,
      "x-xojalik-id": "oqtepa",
      "idempotency-key": "sinov-savdosi-1",
    },
    data: {
      ...savdoTanasi(holat),
      // Of a line that was deleted before the sale
      kalkJurnal: ["qosh", "tasdiq", "qator_ochirildi"].map((a) => ({
        t: new Date().toISOString(),
        q: "q0",
        m: "kg",
        a,
        ...(a !== "qator_ochirildi" && { v: "12,5" }),
      })),
    },
  });
  expect(await javob.text()).toContain("id");
  return (await javob.json()).id;
}

/** Opens a sent sale as a sheet. */
async function tahrirgaOch(page: Page, id: string) {
  await och(page, { nom: "savdoHujjat", id });
  await tugma(page, "Tahrirlash").click();
  await page.getByRole("radio", { name: "Xato yozilgan" }).click();
  await expect(tugma(page, "Surib tahrirga o'ting")).toBeEnabled();
  await sur(page, "Surib tahrirga o'ting");
}

test("a sale edited, put right from its card, partly returned and cancelled: every page agrees with the books", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  await kirib(page, kir);
  const x = oqtepa(server);
  /** All that the sale moves. */
  const ahvol = () => ({
    tirik: tirikBosh(x, "b-024")!,
    tuxum: qoldiqMing(x, "tx-1") / 1000,
    kassa: hisobQoldigi(x, "h-naqd"),
    qarz: hamkorHisobi(x, "MIJOZ", MIJOZ).qarzTiyin,
    avans: hamkorHisobi(x, "MIJOZ", MIJOZ).avansTiyin,
  });
  const boshida = ahvol();
  const id = await sot(page, server);
  const sotilgan = { tirik: boshida.tirik - 10, tuxum: boshida.tuxum - 100 };
  const kassa = boshida.kassa + 50_000_000;
  expect(ahvol()).toEqual({ ...boshida, ...sotilgan, kassa, qarz: boshida.qarz + 28_000_000 });

  // Opened as a sheet, its price changed and sent anew
  await och(page, { nom: "savdoHujjat", id });
  await expect(tugma(page, "O'chirilgan qator tarixi (1)")).toBeVisible();
  await tugma(page, "Tahrirlash").click();
  await page.getByRole("radio", { name: "Xato yozilgan" }).click();
  await expect(tugma(page, "Surib tahrirga o'ting")).toBeEnabled();
  await sur(page, "Surib tahrirga o'ting", 0.5);
  await expect(page.getByText("Sotuvni tahrirlaysizmi?")).toBeVisible();
  await sur(page, "Surib tahrirga o'ting");
  const narx = page.getByLabel("Narx (so'm/dona), so'm");
  await expect(narx).toHaveValue("1 000");
  await narx.fill("1999");
  await tugma(page, "To'lovga o'tish").click();
  const tasdiqla = async (xabar: RegExp) => {
    await tugma(page, "Savdoni tasdiqlash").click();
    await tugma(page, "Tanlash").click();
    await expect(page.getByText(xabar)).toBeVisible();
  };
  // Another phone was faster, and this one learns of it at its second try only
  const savdo = x.daftar.hujjatlar.find((h) => h.id === id)!;
  const boshqaTelefon = new Yozuvchi(x, "olim", server.holat.soat());
  savdoTahrirla(boshqaTelefon, savdo, { ...savdoTanasi(server.holat), sabab: "Muddat kelishildi" });
  server.holat.nosozliklar.push({ yol: `/savdo/hujjat/${id}`, usul: "GET", javob: { status: 503 } });
  await tasdiqla(/SAQLANMADI — Buyurtma qilingan xato/);
  await tasdiqla(/^Sotuv boshqa joyda o'zgartirilgan/);
  expect(savdo.qatorlar[0]!.narxTiyin).toBe(100_000);

  // Opened anew it may go, and after a lost answer it is no stranger to itself
  await tahrirgaOch(page, id);
  await expect(page.getByText(`${savdo.raqam} tahriri`)).toBeVisible();
  await narx.fill("1500");
  await rasm("savdo-tahriri");
  await tugma(page, "To'lovga o'tish").click();
  server.holat.nosozliklar.push({ yol: /tahrir$/, usul: "POST", uzil: "keyin" });
  await tasdiqla(/SAQLANMADI/);
  await tasdiqla(/^Olindi/);
  /** What the document says, and what the books hold by then. */
  const tekshir = async (kutilgan: { jami: string; olindi: string; qarz: string }, daftar: object) => {
    await expect(page.getByRole("group", { name: `Jami: ${kutilgan.jami} so'm` })).toBeVisible();
    await expect(page.getByText(kutilgan.olindi, { exact: true })).toBeVisible();
    await expect(page.getByText(kutilgan.qarz, { exact: true })).toBeVisible();
    expect(ahvol()).toEqual({ ...boshida, ...daftar });
  };
  await tekshir(
    { jami: "830 000", olindi: "500 000", qarz: "330 000" },
    { ...sotilgan, kassa, qarz: boshida.qarz + 33_000_000 },
  );
  // The calendar opened on the day agreed when it was sold
  expect(savdo.muddat).toBe("2099-01-01");

  // Its price once more, from the customer's page
  await och(page, { nom: "savdoMijoz", id: MIJOZ, partiya: "b-024" });
  await tugma(page, /^Batafsil/).click();
  await tugma(page, /^Narx.*o'zgartirish/)
    .first()
    .click();
  await page.getByLabel(/^Yangi narx/).fill("1200");
  await expect(page.getByRole("group", { name: "Qarz: 330 000 → 300 000" })).toBeVisible();
  await page.getByLabel("Sabab").fill("Narx kelishildi");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("Hujjat · tahrir")).toBeVisible();
  await expect(page.getByText("qarz 300 000").or(page.getByText("800 000")).first()).toBeVisible();
  await tugma(page, /tarixni ochish$/)
    .first()
    .click();
  await expect(page.getByText("3 ta o'zgarish")).toBeVisible();
  await tugma(page, "Yopish").last().click();

  // Ten eggs come back
  await och(page, { nom: "savdoHujjat", id });
  await tekshir(
    { jami: "800 000", olindi: "500 000", qarz: "300 000" },
    { ...sotilgan, kassa, qarz: boshida.qarz + 30_000_000 },
  );
  await tugma(page, /^Tuxum/).click();
  await page.getByLabel(/^Qaytgan miqdor/).fill("101");
  await expect(page.getByText(/^Sotilgandan ko'p qaytmaydi/)).toBeVisible();
  await page.getByLabel(/^Qaytgan miqdor/).fill("10");
  await tanla(page, "Mahsulot holati", /yaroqli/);
  await tanla(page, "Qabul ombori", /ombor$/);
  await tugma(page, "Hisob-kitobga o'tish").click();
  await expect(page.getByRole("group", { name: "Qoladigan qarz: 288 000 so'm" })).toBeVisible();
  await page.getByLabel("Sabab / izoh").fill("Ortib qoldi");
  await tugma(page, "Qaytarishni tasdiqlash").click();
  await expect(page.getByText("Qarzdan kamaytirildi (12 000 so'm)")).toBeVisible();
  await tugma(page, "Manba savdoni ochish").click();
  await tekshir(
    { jami: "800 000", olindi: "500 000", qarz: "288 000" },
    { ...sotilgan, tuxum: sotilgan.tuxum + 10, kassa, qarz: boshida.qarz + 28_800_000 },
  );

  // What can't be edited says so before anything is typed
  await tugma(page, "Tahrirlash").click();
  await page.getByRole("radio", { name: "Xato yozilgan" }).click();
  await sur(page, "Surib tahrirga o'ting");
  await expect(page.getByText("Mahsuloti qaytarilgan sotuv tahrirlanmaydi")).toBeVisible();
  await tugma(page, "Ortga").click();

  await tugma(page, "Bekor qilish").click();
  await page.getByRole("radio", { name: "Mijoz voz kechdi" }).click();
  await expect(page.getByRole("group", { name: /^Kassadan qaytadi: .500 000$/ })).toBeVisible();
  await expect(tugma(page, "Surib bekor qiling")).toBeEnabled();
  await sur(page, "Surib bekor qiling");
  await expect(page.getByText("BEKOR QILINGAN", { exact: true })).toBeVisible();
  expect(ahvol()).toEqual(boshida);
});

test("what was paid for a sale or changed in it after a press that never arrived stays in the books", async ({
  page,
  kir,
  server,
}) => {
  await kirib(page, kir);
  const x = oqtepa(server);
  const kassa = hisobQoldigi(x, "h-naqd");
  const { qarzTiyin } = hamkorHisobi(x, "MIJOZ", MIJOZ);
  const d = new Yozuvchi(x, "olim", server.holat.soat());
  const savdo = savdoYoz(d, savdoTanasi(server.holat));
  const { id } = savdo;
  const tasdiqla = async () => {
    await tugma(page, "Savdoni tasdiqlash").click();
    await tugma(page, "Tanlash").click();
  };
  // Such a press may lie long in the open sheet
  const yetmaydi = async (narx: string) => {
    await tahrirgaOch(page, id);
    await page.getByLabel("Narx (so'm/dona), so'm").fill(narx);
    await tugma(page, "To'lovga o'tish").click();
    server.holat.nosozliklar.push({ usul: "POST", yol: /tahrir$/, uzil: "oldin" });
    await tasdiqla();
    await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  };
  await yetmaydi("1200");
  const sana = bugun(server.holat);
  const tolov = { hamkorId: MIJOZ, hisobId: "h-naqd", summaTiyin: 28_000_000, sana, hujjatlar: [id] };
  hamkorTolovi(d, "MIJOZ", tolov);
  await tasdiqla();
  await expect(page.getByText(/^Sotuv boshqa joyda o'zgartirilgan/)).toBeVisible();

  // Opened anew, the sheet has kept its price and knows of the payment
  await tahrirgaOch(page, id);
  await tugma(page, "To'lovga o'tish").click();
  await tasdiqla();
  await expect.poll(() => hamkorHisobi(x, "MIJOZ", MIJOZ).qarzTiyin).toBe(qarzTiyin + 2_000_000);
  expect(hisobQoldigi(x, "h-naqd")).toBe(kassa + 78_000_000);

  await yetmaydi("1300");
  savdoTahrirla(d, savdo, { ...savdoTanasi(server.holat), sabab: "Kelishildi" });
  await tasdiqla();
  await expect(page.getByText(/^Sotuv boshqa joyda o'zgartirilgan/)).toBeVisible();
  expect(savdo.qatorlar[0]!.narxTiyin).toBe(100_000);
});

test("meat put right after its batch has sold out stays that batch's", async ({ page, kir, server }) => {
  await kirib(page, kir);
  const x = oqtepa(server);
  const d = new Yozuvchi(x, "botir", server.holat.soat());
  const gosht = { turi: "GOSHT", kirimsiz: true, qism: "GOSHT", miqdor: "10", broilerBatchId: "b-024" };
  const tana = (narxTiyin: number) => ({
    ...savdoTanasi(server.holat),
    tolanganTiyin: 0,
    kutilganJamiTiyin: 10 * narxTiyin,
    qatorlar: [{ ...gosht, narxTiyin, kalit: "q1" }],
  });
  const savdolar = [savdoYoz(d, tana(3_000_000)), savdoYoz(d, tana(3_000_000))] as const;
  const sana = sanaKaliti(d.lahza);
  d.hodisa({ tur: "BOSH", birlikId: "b-024", sana, turi: "TIRIK_SOTILDI", bosh: tirikBosh(x, "b-024")! });

  await tahrirgaOch(page, savdolar[0].id);
  await tanla(page, "Partiya", /^Partiyasiz/);
  await tanla(page, "Partiya", "Sotuvdagi partiya");
  await page.getByLabel("Narx (so'm/kg), so'm").fill("31000");
  await tugma(page, "To'lovga o'tish").click();
  await tugma(page, "Savdoni tasdiqlash").click();
  await tugma(page, "Tanlash").click();
  await expect(page.getByRole("group", { name: "Jami: 310 000 so'm" })).toBeVisible();

  await och(page, { nom: "savdoMijoz", id: MIJOZ, partiya: "b-024" });
  await tugma(page, /^Batafsil/).click();
  const karta = page.getByRole("group", { name: new RegExp(`^${savdolar[1].raqam}`) });
  await karta.getByRole("button", { name: /^Narx.*o'zgartirish/ }).click();
  await karta.getByLabel(/^Yangi narx/).fill("31000");
  await karta.getByLabel("Sabab").fill("Narx xato");
  await karta.getByRole("button", { name: "Saqlash" }).click();
  await expect(karta.getByLabel(/^Yangi narx/)).toBeHidden();

  // Another phone corrects the sale while the price is being typed
  await karta.getByRole("button", { name: /^Narx.*o'zgartirish/ }).click();
  await karta.getByLabel(/^Yangi narx/).fill("1000");
  await karta.getByLabel("Sabab").fill("Narx xato");
  await expect(karta.getByRole("button", { name: "Saqlash" })).toBeEnabled();
  savdoTahrirla(d, savdolar[1], { ...tana(3_100_000), sabab: "Kelishildi" });
  await karta.getByRole("button", { name: "Saqlash" }).click();
  await expect(karta.getByText(/^Maʼlumot shu orada oʻzgargan/)).toBeVisible();
  for (const { qatorlar } of savdolar)
    expect(qatorlar).toMatchObject([{ birlikId: "b-024", summaTiyin: 31_000_000 }]);
});

test("a price and at once a weight put right on a slow network: both stand", async ({
  page,
  kir,
  server,
}) => {
  await kirib(page, kir);
  const x = oqtepa(server);
  const savdo = x.daftar.hujjatlar.findLast((h) => (h.tafsilot as { kalk?: object })?.kalk)!;
  await och(page, { nom: "savdoMijoz", id: savdo.hamkorId, partiya: "b-024" });
  await tugma(page, /^Batafsil/).click();
  const karta = page.getByRole("group", { name: new RegExp(`^${savdo.raqam}`) });
  await karta.getByRole("button", { name: /^Narx.*o'zgartirish/ }).click();
  await karta.getByLabel(/^Yangi narx/).fill("35000");
  await karta.getByLabel("Sabab").fill("Narx xato");
  server.holat.nosozliklar.push({ yol: /tahrir$/, usul: "POST", uzil: "keyin" });
  await karta.getByRole("button", { name: "Saqlash" }).click();
  await expect(karta.getByText(/SAQLANMADI/)).toBeVisible();
  await karta.getByRole("button", { name: "Saqlash" }).click();
  await expect(karta.getByLabel(/^Yangi narx/)).toBeHidden();

  server.holat.nosozliklar.push({ yol: `/savdo/hujjat/${savdo.id}`, usul: "GET", kechikMs: 1500, marta: 3 });
  await karta.getByRole("button", { name: /^Olingan.*o'zgartirish/ }).click();
  await karta.getByLabel(/^Yangi og'irlik/).fill("500");
  await karta.getByLabel("Sabab").fill("Vazn xato");
  // The sale as it was before the price isn't good enough
  await expect(karta.getByRole("button", { name: "Saqlash" })).toBeDisabled();
  await karta.getByRole("button", { name: "Saqlash" }).click();
  await expect(karta.getByLabel(/^Yangi og'irlik/)).toBeHidden();
  expect(savdo.qatorlar[0]).toMatchObject({ narxTiyin: 3_500_000, ming: 500_000 });
  // The first edit was sent twice and counts once
  expect((savdo.tafsilot as { versiyalar: unknown[] }).versiyalar).toHaveLength(3);
});

test("sums withheld from a user stand nowhere on a customer's page", async ({ page, kir, server }) => {
  const botir = server.holat.foydalanuvchilar.find((f) => f.id === "botir")!;
  botir.qatorTaqiqlari.push("pul.korish:summalar");
  await kirib(page, kir);
  await och(page, { nom: "savdoMijoz", id: "m-1", partiya: "b-024" });
  await tugma(page, /^Batafsil/).click();
  await expect(page.getByText(/hisobga$/)).toBeVisible();
  const matn = await page.locator("body").innerText();
  expect(matn).not.toMatch(/so'm\b(?!\/kg)|\d{2}[\s\u00a0]\d{3}[\s\u00a0]\d{3}|Bergani|Qarz|To'landi|muddat/);
  await expect(tugma(page, /o'zgartirish$/)).toHaveCount(0);
});

test("a day's feed corrected: the stock gets the difference back", async ({ page, kir, server }) => {
  const x = oqtepa(server);
  const yem = hodisalar(x, "b-024", "YEM").at(-1)!;
  const oldin = qoldiqMing(x, yem.mahsulotId!);
  const kunida = hodisalar(x, "b-024", "YEM", { dan: yem.sana, gacha: yem.sana });
  const jami = kunida.reduce((s, y) => s + y.ming, 0) / 1000;
  await kirib(page, kir);
  await och(page, { nom: "kunlikTuzatish", id: `b-024:${yem.sana}` });
  await tanla(page, "Tuzatiladigan qiymat", /^Yem/);
  await page.getByLabel(/^To'g'ri qiymat/).fill(String(jami - 10));
  await page.getByLabel("Tuzatish sababi").fill("Tarozi xatosi");
  await tugma(page, "Tuzatishni tasdiqlash").click();
  await expect(page.getByText("Yozuv · tuzatildi")).toBeVisible();
  expect(qoldiqMing(x, yem.mahsulotId!)).toBe(oldin + 10_000);
});

test("a return whose answer was lost: whoever leaves it is told, and typed anew it is the same one", async ({
  page,
  kir,
  server,
}) => {
  const id = await sot(page, server);
  const tuxum = () => qoldiqMing(oqtepa(server), "tx-1");
  const boshi = tuxum();
  await kirib(page, kir);
  const qaytar = async () => {
    await och(page, { nom: "savdoHujjat", id });
    await tugma(page, /^Tuxum/).click();
    await page.getByLabel(/^Qaytgan miqdor/).fill("10");
    await tanla(page, "Mahsulot holati", /yaroqli/);
    await tanla(page, "Qabul ombori", /ombor$/);
    await tugma(page, "Hisob-kitobga o'tish").click();
    await page.getByLabel("Sabab / izoh").fill("Ortib qoldi");
    await tugma(page, "Qaytarishni tasdiqlash").click();
  };
  // Refused for what the first step holds, it is corrected there
  const rad = { status: 422, kod: "NOTOGRI", xabar: "Ombor yopilgan" } as const;
  server.holat.nosozliklar.push({ usul: "POST", yol: /qaytarish$/, javob: rad });
  await qaytar();
  await expect(page.getByText(rad.xabar)).toBeVisible();
  await orqaga(page);
  await expect(page.getByLabel(/^Qaytgan miqdor/)).toHaveValue("10");
  await expect(page.getByText(rad.xabar)).toBeVisible();

  server.holat.nosozliklar.push({ usul: "POST", yol: /qaytarish$/, uzil: "keyin" });
  await qaytar();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await orqaga(page);
  await expect(page.getByText(/qayta kiritishdan oldin roʻyxatni tekshiring$/)).toBeVisible();
  await qaytar();
  await expect(page.getByText(/^Qarzdan kamaytirildi/)).toBeVisible();
  expect(tuxum()).toBe(boshi + 10_000);
});

test("after a correction that is saved with a warning the next one is sent, too", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const suv = hodisalar(x, "b-024", "SUV").at(-1)!;
  const jami = (tur: "YEM" | "SUV") =>
    hodisalar(x, "b-024", tur, { dan: suv.sana, gacha: suv.sana }).reduce((s, y) => s + y.ming, 0) / 1000;
  await kirib(page, kir);
  await och(page, { nom: "kunlikTuzatish", id: `b-024:${suv.sana}` });
  const tuzat = async (nima: RegExp, qiymat: string) => {
    await tanla(page, "Tuzatiladigan qiymat", nima);
    await page.getByLabel(/^To'g'ri qiymat/).fill(qiymat);
    await page.getByLabel("Tuzatish sababi").fill("Tarozi xatosi");
    await tugma(page, "Tuzatishni tasdiqlash").click();
  };
  await tuzat(/^Yem/, "90000");
  await expect(tugma(page, "Tuzatish saqlandi — orqaga")).toBeVisible();
  await tuzat(/^Suv/, "1000");
  await expect(page.getByLabel("Tuzatish sababi")).toBeHidden();
  expect([jami("YEM"), jami("SUV")]).toEqual([90_000, 1000]);
});

test("an edit whose goods can't be loaded any more doesn't hold up the next sale", async ({
  page,
  server,
  kir,
}) => {
  await kirib(page, kir);
  await tahrirgaOch(page, await sot(page, server));
  await expect(tugma(page, "To'lovga o'tish")).toBeVisible();
  await page.route(/malumotnoma\?tahrir=/, (r) =>
    r.fulfill({ status: 404, json: { xato: { kod: "TOPILMADI", xabar: "Sotuv topilmadi" } } }),
  );
  await page.reload();
  await och(page, { nom: "yangiSavdo", tahrirga: true });
  await expect(page.getByText("Sotuv topilmadi")).toBeVisible();
  await tugma(page, "Yangi savdo varag'i").click();
  await expect(tugma(page, "To'lovga o'tish")).toBeVisible();

  // Left open, it never stands in for the next customer's sale
  await page.reload();
  await och(page, { nom: "yangiSavdo" });
  await expect(tugma(page, "To'lovga o'tish")).toBeVisible();
  await expect(page.getByText(/ tahriri$/)).toBeHidden();
});
