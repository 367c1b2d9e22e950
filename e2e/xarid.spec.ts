import { kunQosh, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { hamkorHisobi, hisobQoldigi, qoldiqMing, Yozuvchi } from "@/server/ledger";
import { partiyaXaridlari } from "@/server/views/xarid";
import { qabulOqi } from "@/server/writes/xarid";
import { aniqTugma, expect, och, oqtepa, orqaga, tanla, test, tugma, yopildi } from "./asos";

const SOM = 100;

test("twelve lines: ordered, received in two parts, partly returned, the rest cancelled, paid in parts", async ({
  page,
  kir,
  server,
}) => {
  test.slow();
  const x = oqtepa(server);
  const mollar = x.mahsulotlar.filter(
    (m) => m.toifa === "DORI" || m.toifa === "JIHOZ" || m.toifa === "SARF_MATERIAL",
  );
  const nomlar = mollar.slice(0, 12);
  const holat = () => ({
    qarz: hamkorHisobi(x, "TAMINOTCHI", "t-3").qarzTiyin,
    naqd: hisobQoldigi(x, "h-naqd"),
    ombor: nomlar.reduce((s, m) => s + qoldiqMing(x, m.id), 0),
    tannarx: partiyaXaridlari(x, "b-024").reduce((s, q) => s + q.tiyin, 0),
  });
  const boshi = holat();
  const farq = () => {
    const hozir = holat();
    return [
      hozir.qarz - boshi.qarz,
      hozir.naqd - boshi.naqd,
      hozir.ombor - boshi.ombor,
      hozir.tannarx - boshi.tannarx,
    ];
  };
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "yangiXarid", bogBatchId: "b-024" });
  await tanla(page, "Ta'minotchi", "Vet-Farm dorixonasi");
  for (const [i, m] of nomlar.entries()) {
    if (i > 0) await tugma(page, /^Qator qo'shish/).click();
    await tugma(page, /^Mahsulot: tanlanmagan/).click();
    const mahsulot = page.locator("[aria-modal]").getByText(m.nom, { exact: true }).first();
    await mahsulot.click();
    await yopildi(mahsulot);
    await page
      .getByLabel(/^Miqdor/)
      .nth(i)
      .fill("10");
    await page.getByLabel(/^Narx/).nth(i).fill("1000");
  }
  await expect(page.getByLabel(/^Jami: 120.000 so'm/)).toBeVisible();
  await tugma(page, /^Faqat buyurtma/).click();
  await expect(page.getByText("Kutilmoqda", { exact: true })).toBeVisible();
  expect(farq()).toEqual([0, 0, 0, 0]);

  // half of each line, with transport, a part paid
  await tugma(page, "Qabul va to'lov").click();
  for (let i = 0; i < 12; i++)
    await page
      .getByLabel(/^Qabul miqdori/)
      .nth(i)
      .fill("5");
  await page.getByLabel(/^Transport xarajati/).fill("7000");
  await page.getByLabel(/^Tashuvchi/).fill("Sardor");
  await page.getByLabel(/^Hozir to'lanadi/).fill("20000");
  await tanla(page, "Pul hisobi", /^Naqd/);
  await expect(page.getByLabel(/^Qolgan qarz: 40.000 so'm/)).toBeVisible();
  await tugma(page, "Qabulni tasdiqlash").click();
  await expect(page.getByText("Qisman qabul", { exact: true })).toBeVisible();
  expect(farq()).toEqual([40_000 * SOM, -20_000 * SOM, 60_000, 60_000 * SOM]);

  // of the rest only the first line comes
  await tugma(page, "Qabul va to'lov").click();
  for (let i = 1; i < 12; i++)
    await page
      .getByLabel(/^Qabul miqdori/)
      .nth(i)
      .fill("0");
  await page.getByLabel(/^Hozir to'lanadi/).fill("0");
  await tugma(page, "Qabulni tasdiqlash").click();
  await expect(page.getByLabel(/^Qarz: 45.000 so'm/).first()).toBeVisible();

  await tugma(page, "Boshqa amallar").click();
  await page.locator("[aria-modal]").getByText("Qoldiqni bekor qilish").click();
  await page.getByLabel(/^Bekor qilish sababi/).fill("Ta'minotchida yo'q");
  await tugma(page, "Qoldiqni bekor qilish").click();
  await page.locator("[aria-modal]").getByRole("button", { name: "Tasdiqlash" }).click();
  await expect(page.getByText("Qabul qilingan", { exact: true })).toBeVisible();
  expect(farq()).toEqual([45_000 * SOM, -20_000 * SOM, 65_000, 65_000 * SOM]);

  await tugma(page, nomlar[0]!.nom).first().click();
  await page.getByLabel(/^Qaytariladigan/).fill("4");
  await tanla(page, "Sabab", "Sifat bo'yicha");
  await tugma(page, "Hisob-kitobga o'tish").click();
  await expect(page.getByLabel(/^Yangi qarz: 41.000 so'm/)).toBeVisible();
  await tugma(page, "Qaytarishni tasdiqlash").click();
  await expect(page.getByText(/Tasdiqlangan$/)).toBeVisible();
  expect(farq()).toEqual([41_000 * SOM, -20_000 * SOM, 61_000, 61_000 * SOM]);

  await tugma(page, "Manba xaridni ochish").click();
  await tugma(page, /^Pul berish · 41.000/).click();
  await page.getByLabel("Miqdor, soʻm").fill("41000");
  await tugma(page, /^Qaysi hisobdan/).click();
  await page.locator("[aria-modal]").getByRole("button", { name: /^Naqd/ }).first().click();
  await tugma(page, /toʻlash$/).click();
  await expect.poll(farq).toEqual([0, -61_000 * SOM, 61_000, 61_000 * SOM]);

  // every page tells the same
  const xarid = x.daftar.hujjatlar.findLast((h) => h.turi === "XARID")!;
  await och(page, { nom: "xaridlar", bogBatchId: "b-024" });
  await expect(page.getByLabel(new RegExp(`${xarid.raqam} .*120.000 so'm, Qabul qilingan`))).toBeVisible();
  await och(page, { nom: "xaridTafsilot", id: xarid.id });
  await expect(page.getByLabel(/^To'langan: 61.000 so'm/).first()).toBeVisible();
  await expect(page.getByLabel(/^Qarz: 0 so'm/).first()).toBeVisible();
  await expect(page.getByLabel(/^Bekor qilingan: 55.000 so'm/)).toBeVisible();
});

test("a filter that fails keeps its controls", async ({ page, kir, tarmoq }) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xaridlar" });
  await expect(page.getByRole("button", { name: /^Ochiq, \d+ ta/ })).toBeVisible();
  await tarmoq.uz();
  await tugma(page, /^Bekor/).click();
  await expect(tugma(page, "Hammasi")).toBeVisible();
  await expect(tugma(page, /^Davr: /)).toBeVisible();
  await tugma(page, "Hammasi").click();
  await expect(page.getByText(/Agro Ta'minot/).first()).toBeVisible();
});

test("a return over a copy that couldn't be checked says so, and goes on after a retry", async ({
  page,
  kir,
  server,
}) => {
  const xarid = oqtepa(server).daftar.hujjatlar.findLast(
    (h) => h.turi === "XARID" && h.qatorlar[0]?.mahsulotId === "y-1",
  )!;
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xaridTafsilot", id: xarid.id });
  await expect(page.getByText("Tovar", { exact: true })).toBeVisible();
  server.holat.nosozliklar.push({ yol: `/xarid/${xarid.id}`, javob: { status: 500 } });
  await och(page, { nom: "xaridQaytarish", id: xarid.id, lineId: xarid.qatorlar[0]!.id });
  await page.getByLabel(/^Qaytariladigan/).fill("1");
  await tanla(page, "Sabab", "Sifat bo'yicha");
  await tugma(page, "Hisob-kitobga o'tish").click();
  await expect(tugma(page, "Qaytarishni tasdiqlash")).toBeDisabled();
  await tugma(page, "Qayta urinish").click();
  await expect(tugma(page, "Qaytarishni tasdiqlash")).toBeEnabled();
});

test("feed by the tonne, corrected on its document", async ({ page, kir, server }) => {
  const x = oqtepa(server);
  const xonada = () => qoldiqMing(x, "y-1", { omborId: "oqtepa-x3-yem" });
  const boshi = xonada();
  await kir("botir");
  server.holat.nosozliklar.push({ yol: "/bugun", javob: { status: 500 } });
  await page.goto("/");
  await och(page, { nom: "yemXaridi", bogBatchId: "b-026", templateKey: "feed.broyler.start", kg: 2 });
  // Only today's data tells which house the feed is for
  await tugma(page, "Qayta urinish").click();
  await expect(page.getByRole("radio", { name: "3-xona" })).toBeVisible();
  await tugma(page, /^Ta'minotchi: /).click();
  await page.locator("[aria-modal]").getByText("Omad yem zavodi").click();
  await page.getByRole("radio", { name: "t", exact: true }).click();
  await page.getByLabel("1 t narxi, so'm").fill("5200000");
  await page.getByRole("radio", { name: "Qarzga" }).click();
  // A due date of an older purchase doesn't stay with today's, which would be overdue at once
  const bugun = sanaKaliti(server.holat.soat());
  const kunTanla = async (qator: RegExp, kun: string, oy = "Oldingi oy") => {
    await tugma(page, qator).click();
    const oyna = page.locator("[aria-modal]");
    const katak = oyna.getByRole("button", { name: new RegExp(`^${sanaMatn(kun)}`) });
    await expect(tugma(page, "Tanlash")).toBeVisible();
    if (!(await katak.isVisible())) await tugma(page, oy).click();
    await katak.click();
    await tugma(page, "Tanlash").click();
    await expect(oyna).toHaveCount(0);
  };
  await kunTanla(/^Sana: /, kunQosh(bugun, -2));
  await kunTanla(/^Qarz qoladi/, kunQosh(bugun, -1));
  await expect(tugma(page, /muddat \d/)).toBeVisible();
  await kunTanla(/^Sana: /, bugun, "Keyingi oy");
  await expect(tugma(page, /muddat tanlanmagan$/)).toBeVisible();
  await tugma(page, "Saqlash").click();
  await expect.poll(() => xonada() - boshi).toBe(2_000_000);
  const id = x.daftar.hujjatlar.findLast((h) => h.turi === "XARID")!.id;
  await och(page, { nom: "yemKirimHujjat", id });
  await expect(page.getByLabel(/^Miqdor: 2 t \(2 000 kg\)/)).toBeVisible();
  // Its debt has no due date, and may grow all the same
  await tugma(page, "Xato ketdi — tuzataman").click();
  await page.getByLabel(/^To'g'ri qiymat/).fill("3");
  await page.getByLabel("Nima xato ketdi?").fill("Tarozi");
  await tugma(page, "Davom").click();
  await tugma(page, "Ha, saqlash").click();
  await expect(page.getByLabel(/^Miqdor: 3 t \(3 000 kg\)/)).toBeVisible();
});

test("a ready name becomes a product of its own line, and without a network the purchase waits", async ({
  page,
  kir,
  server,
  tarmoq,
  rasm,
}) => {
  const x = oqtepa(server);
  const soni = () => x.daftar.hujjatlar.filter((h) => h.turi === "XARID").length;
  const boshi = soni();
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "yangiXarid", bogBatchId: null, turi: "JIHOZ" });
  await tanla(page, "Ta'minotchi", "Vet-Farm dorixonasi");
  // The closed sheet gives the focus back, and the page scrolls to it
  await expect(tugma(page, /^Ta'minotchi: /)).toBeFocused();
  await tugma(page, /^Qator qo'shish/).click();
  await tugma(page, /^Qator qo'shish/).click();
  // The second line is gone before its product is there
  server.holat.nosozliklar.push({ yol: "/xarid/mahsulot", kechikMs: 1500 });
  await tugma(page, /^Mahsulot: /)
    .nth(1)
    .click();
  const tayyor = page.locator("[aria-modal]").getByText(/tayyor nom$/);
  await tayyor.first().click();
  await tugma(page, "2-qatorni o'chirish").click();
  await expect(page.getByText(/^Mahsulot · /)).toBeVisible();
  await expect(tugma(page, "Mahsulot: tanlanmagan")).toHaveCount(2);

  await tugma(page, "1-qator: yangi mahsulot qo'shish").click();
  await page.getByLabel("Nomi").fill("Elektron tarozi");
  server.holat.nosozliklar.push({ yol: "/xarid/mahsulot", javob: { status: 422, xabar: "Bu nom band" } });
  await aniqTugma(page, "Qo'shish").click();
  await expect(page.getByText("Bu nom band")).toBeInViewport({ ratio: 1 });
  await rasm("xarid-mahsulot-rad");
  await page.getByLabel("Nomi").fill("Elektron tarozi 300 kg");
  await aniqTugma(page, "Qo'shish").click();
  await expect(tugma(page, "Mahsulot: Elektron tarozi 300 kg")).toBeVisible();
  await tugma(page, "2-qatorni o'chirish").click();
  await page.getByLabel(/^Miqdor/).fill("2");
  await page.getByLabel(/^Narx/).fill("0");
  await expect(page.getByText("0 dan katta bo'lsin")).toBeVisible();
  await page.getByLabel(/^Narx/).fill("1500000,5");
  await tarmoq.uz();
  await tugma(page, /^Faqat buyurtma/).click();
  await expect(page.getByText("Vet-Farm dorixonasi").first()).toBeVisible();
  expect(soni()).toBe(boshi);
  await tarmoq.ula();
  await expect.poll(soni, { timeout: 15_000 }).toBe(boshi + 1);
});

test("goods received without a network are warned of before they are written twice", async ({
  page,
  kir,
  server,
  tarmoq,
  rasm,
}) => {
  const x = oqtepa(server);
  const { id } = x.daftar.hujjatlar.findLast(
    (h) => h.turi === "XARID" && h.qatorlar[0]?.mahsulotId === "y-3",
  )!;
  const holat = () => [qoldiqMing(x, "y-3"), hamkorHisobi(x, "TAMINOTCHI", "t-1").qarzTiyin];
  const [ming, qarz] = holat();
  const forma = { nom: "xaridQabul", id };
  const miqdor = page.getByLabel(/^Qabul miqdori/);
  await kir("botir");
  await page.goto("/");
  await och(page, forma);
  await miqdor.fill("4");
  await page.getByLabel(/^Hozir to'lanadi/).fill("0");
  await expect(page.getByText(/yozuv navbatda/)).toBeHidden();
  await tarmoq.uz();
  await tugma(page, "Qabulni tasdiqlash").click();
  await expect(miqdor).toBeHidden();
  await och(page, forma);
  await expect(page.getByText(/^1 ta yozuv navbatda/)).toBeInViewport({ ratio: 1 });
  await rasm("xarid-qabul-navbatda");
  await tarmoq.ula();
  await expect(page.getByText(/yozuv navbatda/)).toBeHidden({ timeout: 25_000 });
  await expect(miqdor).toHaveValue(/^11.?996$/);
  expect(holat()).toEqual([ming! + 4000, qarz! + 4 * 5300 * SOM]);
});

test("goods that others have received in part: pressed again, the rest doesn't come by itself", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const xarid = x.daftar.hujjatlar.findLast(
    (h) => h.turi === "XARID" && h.qatorlar[0]?.mahsulotId === "y-3",
  )!;
  const miqdor = page.getByLabel(/^Qabul miqdori/);
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xaridQabul", id: xarid.id });
  await page.getByLabel(/^Hozir to'lanadi/).fill("0");
  qabulOqi(new Yozuvchi(x, "jasur", Date.now()), xarid, {
    sana: sanaKaliti(Date.now()),
    qabulQatorlari: [{ lineId: xarid.qatorlar[0]!.id, miqdor: "8000" }],
  });
  const oldin = qoldiqMing(x, "y-3")!;
  await tugma(page, "Qabulni tasdiqlash").click();
  await expect(page.getByText("Qolgan 4 000").first()).toBeVisible();
  await expect(tugma(page, "Qabulni tasdiqlash")).toBeDisabled();
  await miqdor.fill("1000");
  await tugma(page, "Qabulni tasdiqlash").click();
  await expect(miqdor).toBeHidden();
  expect(qoldiqMing(x, "y-3")).toBe(oldin + 1_000_000);
});

test("what is bought for a batch that closes meanwhile is booked to no other", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const yopVaRadEt = (id: string) => {
    const partiya = x.partiyalar.find((p) => p.id === id)!;
    new Yozuvchi(x, "jasur", Date.now()).ozgartir(partiya, {
      bosqich: "YOPILDI",
      yopilganSana: sanaKaliti(Date.now()),
    });
    server.holat.nosozliklar.push({ usul: "POST", javob: { status: 409, xabar: "Boshqa sabab" } });
  };
  const yemXaridi = async (kod: string, bogBatchId?: string) => {
    await och(page, { nom: "yemXaridi", templateKey: "feed.broyler.start", kg: 100, bogBatchId });
    await expect(page.getByText(new RegExp(`^Partiya ${kod}`))).toBeVisible();
    await tanla(page, "Ta'minotchi", /Omad yem zavodi/);
    await page.getByLabel("1 kg narxi, so'm").fill("5200");
    await page.getByRole("radio", { name: "Qarzga" }).click();
    yopVaRadEt(kod.toLowerCase());
    await tugma(page, "Saqlash").click();
    await expect(page.getByText("Boshqa sabab")).toBeVisible();
  };
  const partiyaTanla = async (kod: string) => {
    await tugma(page, "Partiya tanlanmagan").click();
    await page
      .locator("[aria-modal]")
      .getByText(new RegExp(`^${kod}`))
      .click();
  };
  const oxirgiPartiya = () => x.daftar.hujjatlar.at(-1)!.qatorlar[0]!.birlikId;
  await kir("botir");
  await page.goto("/");
  await yemXaridi("B-024");
  await expect(tugma(page, "Saqlash")).toBeDisabled();
  await partiyaTanla("B-026");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("Boshqa sabab")).toBeHidden();
  expect(oxirgiPartiya()).toBe("b-026");

  // From the batch's own page it is that batch's, and still goes to its house
  const xonada = () => qoldiqMing(x, "y-1", { omborId: "oqtepa-x3-yem" });
  const boshi = xonada();
  await yemXaridi("B-026", "b-026");
  await expect(page.getByText(/^Partiya B-026/)).toBeHidden();
  await tugma(page, "Saqlash").click();
  await expect.poll(() => xonada() - boshi).toBe(100_000);

  await och(page, { nom: "yangiXarid", productId: "y-3" });
  await expect(page.getByText("Partiya B-025")).toBeVisible();
  await tanla(page, "Ta'minotchi", "Omad yem zavodi");
  await page.getByLabel(/^Miqdor/).fill("10");
  await page.getByLabel(/^Narx/).fill("5200");
  yopVaRadEt("b-025");
  await tugma(page, /^Faqat buyurtma/).click();
  await expect(page.getByText("Boshqa sabab")).toBeVisible();
  await tugma(page, /^Faqat buyurtma/).click();
  await expect(page.getByText("Boshqa sabab")).toBeHidden();
  expect(oxirgiPartiya()).toBe("b-025");
});

test("refused at the last step for what the first one holds, a purchase and a return are corrected there", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const radEt = () =>
    server.holat.nosozliklar.push({
      usul: "POST",
      javob: { status: 422, kod: "NOTOGRI", xabar: "Birinchi qadam" },
    });
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "yangiXarid", productId: "y-3" });
  await tanla(page, "Ta'minotchi", "Omad yem zavodi");
  await page.getByLabel(/^Miqdor/).fill("10");
  await page.getByLabel(/^Narx/).fill("5200");
  await tugma(page, "Qabul va to'lov").click();
  await page.getByLabel(/^Hozir to'lanadi/).fill("0");
  radEt();
  await tugma(page, "Qabulni tasdiqlash").click();
  await expect(page.getByText("Birinchi qadam")).toBeVisible();
  await orqaga(page);
  await page.getByLabel(/^Narx/).fill("5300");
  await tugma(page, "Qabul va to'lov").click();
  await expect(page.getByLabel(/^Hozir to'lanadi/)).toHaveValue("0");
  await tugma(page, "Qabulni tasdiqlash").click();
  await expect(page.getByText("Qabul qilingan", { exact: true })).toBeVisible();
  const xarid = x.daftar.hujjatlar.findLast((h) => h.turi === "XARID")!;
  expect(xarid.qatorlar.map((q) => q.narxTiyin)).toEqual([530_000]);

  await och(page, { nom: "xaridQaytarish", id: xarid.id, lineId: xarid.qatorlar[0]!.id });
  await page.getByLabel(/^Qaytariladigan/).fill("8");
  await tanla(page, "Sabab", "Sifat bo'yicha");
  await tugma(page, "Hisob-kitobga o'tish").click();
  radEt();
  await tugma(page, "Qaytarishni tasdiqlash").click();
  await expect(page.getByText("Birinchi qadam")).toBeVisible();
  await tugma(page, "Xaridni qaytarish").click();
  await page.getByLabel(/^Qaytariladigan/).fill("4");
  await tugma(page, "Hisob-kitobga o'tish").click();
  await tugma(page, "Qaytarishni tasdiqlash").click();
  await expect(page.getByText(/Tasdiqlangan$/)).toBeVisible();
});

test("a farm without broilers buys what it never had by the list of purchases", async ({
  page,
  kir,
  rasm,
}) => {
  await kir("botir", "chirchiq");
  await page.goto("/");
  await page.getByRole("tab", { name: "Xarid", exact: true }).click();
  await expect(tugma(page, "Partiya qo'shish")).toBeVisible();
  await rasm("xarid-partiyasiz");
  await tugma(page, "Xaridlar").click();
  await tugma(page, "Yangi xarid").click();
  await tugma(page, "1-qator: yangi mahsulot qo'shish").click();
  await rasm("xarid-yangi-mahsulot");
  const oyna = page.locator("[aria-modal]");
  await oyna.getByText("Dori", { exact: true }).click();
  await oyna.getByLabel(/^Nomi/).fill("Vitamin AD3");
  await oyna.getByRole("button", { name: "Qo'shish", exact: true }).click();
  await expect(tugma(page, "Mahsulot: Vitamin AD3")).toBeVisible();
});

test("who goes through last month's purchases finds that month again behind each of them", async ({
  page,
  kir,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xaridlar" });
  await tugma(page, "Davr: Dekabr 2026").click();
  await page.locator("[aria-modal]").getByText("Noyabr 2026").click();
  await tugma(page, /X-0043/).click();
  await expect(page.getByText("27.11.2026").first()).toBeVisible();
  await orqaga(page);
  await expect(tugma(page, "Davr: Noyabr 2026")).toBeVisible();
  await expect(tugma(page, /X-0043/)).toBeVisible();
});
