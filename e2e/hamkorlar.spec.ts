import { hamkorHisobi } from "@/server/ledger";
import { expect, och, oqtepa, test, tugma } from "./asos";

const sonOqi = (matn: string) =>
  Number(
    matn
      .replace(/[^\d,−+]/g, "")
      .replace("−", "-")
      .replace(",", "."),
  );

test("partners: the search stays when a list can't be loaded; card, payments and form", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const x = oqtepa(server);
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "hamkorlar" });
  await expect(tugma(page, /^Anvar Qodirov/)).toBeVisible();
  await rasm("hamkorlar");
  const qidiruv = page.getByLabel("Qidiruv", { exact: true });
  const joyi = await qidiruv.boundingBox();
  const sorov = page.waitForRequest(/hamkorlar\?q=/);
  server.holat.nosozliklar.push({ yol: "/hamkorlar", kechikMs: 1000 });
  await qidiruv.fill("a");
  await sorov;
  expect(await qidiruv.boundingBox()).toEqual(joyi);
  await qidiruv.clear();
  server.holat.nosozliklar.push({ yol: "/hamkorlar", javob: { status: 500 }, marta: 9 });
  await qidiruv.pressSequentially("gulnor");
  await expect(tugma(page, "Qayta urinish")).toBeVisible();
  await expect(qidiruv).toBeFocused();
  await rasm("hamkorlar-xato");
  server.holat.nosozliklar.length = 0;
  await page.keyboard.type("a");
  await tugma(page, /^Gulnora Ergasheva/).click();
  await expect(page.getByText(/avtomatik bir-biridan ayrilmaydi/)).toBeVisible();
  await rasm("hamkor");
  await tugma(page, "Barcha to'lovlar").click();
  await expect(page.getByText(/ta to'lov · to'liq tarix/)).toBeVisible();
  await rasm("hamkorTolovlar");

  // Saved, and at once opened again: the new address fills the form, never the one before
  const manzil = page.getByLabel("Manzil", { exact: true });
  await och(page, { nom: "hamkorForma", kind: "m", id: "m-2" });
  await manzil.fill("Yangi koʻcha 5");
  await tugma(page, "Hamkorni saqlash").click();
  await expect(manzil).toBeHidden();
  server.holat.nosozliklar.push({ usul: "GET", yol: "/hamkor/m/m-2", kechikMs: 1500 });
  await och(page, { nom: "hamkorForma", kind: "m", id: "m-2" });
  await expect(tugma(page, "Hamkorni saqlash")).toBeDisabled();
  await page.getByLabel("Mas'ul", { exact: true }).fill("Sardor");
  await expect(manzil).toHaveValue("Yangi koʻcha 5");
  await rasm("hamkorForma");
  await tugma(page, "Hamkorni saqlash").click();
  await expect(manzil).toBeHidden();
  expect(x.mijozlar.find(({ id }) => id === "m-2")).toMatchObject({
    manzil: "Yangi koʻcha 5",
    masul: "Sardor",
  });

  // Another partner's phone is asked about, and a failure shows where the user looks
  const soni = x.mijozlar.length;
  await och(page, { nom: "hamkorForma" });
  await page.getByLabel("Ism / nomi").fill("Anvarning ukasi");
  await page.getByLabel("Telefon", { exact: true }).fill("935557788");
  await tugma(page, "Hamkorni saqlash").click();
  const baribir = tugma(page, "Baribir alohida saqlash");
  await expect(baribir).toBeVisible();
  server.holat.nosozliklar.push({ usul: "POST", yol: "/hamkor", uzil: "keyin" });
  await baribir.click();
  await expect(page.locator("[aria-modal]").getByText(/SAQLANMADI/)).toBeVisible();
  await rasm("hamkorForma-takror");
  await baribir.click();
  await expect(baribir).toBeHidden();
  expect(x.mijozlar).toHaveLength(soni + 1);
});

test("a statement's lines add up to its closing debt, on both sides of a partner", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const x = oqtepa(server);
  const [m] = [x.mijozlar.find(({ id }) => id === "m-4")!];
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "sverka", kind: "m", id: m.id });
  for (const [tomon, yorliq, id] of [
    ["MIJOZ", "Mijoz sifatida", m.id],
    ["TAMINOTCHI", "Ta'minotchi sifatida", m.taminotchiId!],
  ] as const) {
    await page.getByRole("tab", { name: yorliq }).click();
    await expect(page.getByText(tomon === "MIJOZ" ? "Olingan to'lov" : "Berilgan to'lov")).toBeVisible();
    const qiymat = async (nom: string) =>
      sonOqi((await page.getByLabel(new RegExp(`^${nom}: `)).getAttribute("aria-label"))!.split(": ")[1]!);
    const yakuniy = await qiymat("Yakuniy qarz");
    await rasm(`sverka-${tomon}`);
    await page.getByText("Sverkani eksport qilish").scrollIntoViewIfNeeded();
    await rasm(`sverka-${tomon}-oxiri`);
    const [boshi, sotuv, qaytarish] = [
      await qiymat("Boshlang'ich qarz"),
      await qiymat(tomon === "MIJOZ" ? "Sotuv" : "Qabul qilingan xarid"),
      await qiymat("Qaytarish"),
    ];
    const tolov = await qiymat(tomon === "MIJOZ" ? "Olingan to'lov" : "Berilgan to'lov");
    const avans = (await page.getByLabel(/^Avans \(alohida\)/).count())
      ? await qiymat("Avans \\(alohida\\)")
      : 0;
    expect(boshi + sotuv - qaytarish - tolov).toBeCloseTo(yakuniy - avans);
    expect(yakuniy * 100).toBeCloseTo(hamkorHisobi(x, tomon, id).qarzTiyin);
  }

  // The chosen dates stand while no answer is there, so that the next choice builds on them
  server.holat.nosozliklar.push({ yol: /sverka$/, kechikMs: 1500, marta: 2 });
  await tugma(page, "7 kun").click();
  await tugma(page, "Shu oy").click();
  await expect(tugma(page, /^Boshlanish: 01\./)).toBeVisible();
  await expect(page.getByLabel(/^Yakuniy qarz/)).toBeHidden();
  await expect(page.getByLabel(/^Yakuniy qarz/)).toBeVisible();
  await expect(tugma(page, /^Boshlanish: 01\./)).toBeVisible();
});

test("an opening debt is written once", async ({ page, kir, server, rasm }) => {
  const x = oqtepa(server);
  const qarz = () => hamkorHisobi(x, "MIJOZ", "m-2").qarzTiyin;
  const boshi = qarz();
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "hamkorBoshlangich" });
  const tanlash = async (sarlavha: string, variant: RegExp) => {
    await tugma(page, new RegExp(`^${sarlavha}: `)).click();
    await page.locator("[aria-modal]").getByText(variant).first().click();
  };
  await tanlash("Hamkor", /^Anvar Qodirov/);
  await tanlash("Qoldiq turi", /^Olinadigan qarz/);
  await page.getByLabel("Summa, so'm").fill("2,5");
  await tanlash("Muddat", /^Sanani tanlash/);
  await page.getByLabel("Manba / dalil").fill("Imzolangan sverka");
  await rasm("hamkorBoshlangich");
  await tugma(page, "Qoldiqni tekshirish").click();
  server.holat.nosozliklar.push({ usul: "POST", yol: "/hamkor/boshlangich", uzil: "keyin" });
  await tugma(page, "Tasdiqlash").click();
  await expect(page.locator("[aria-modal]").getByText(/SAQLANMADI/)).toBeVisible();
  await tugma(page, "Tasdiqlash").click();
  await expect(page.getByLabel("Manba / dalil")).toBeHidden();
  expect(qarz()).toBe(boshi + 250);
});
