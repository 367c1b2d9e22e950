import type { Page, Request } from "@playwright/test";
import { somMatn } from "@/domain/core/pul";
import { sanaKaliti } from "@/domain/core/sana";
import { hamkorHisobi, hisobQoldigi, qoldiqMing, tirikBosh, Yozuvchi } from "@/server/ledger";
import { expect, och, oqtepa, orqaga, sur, tanla, test, tugma } from "./asos";

const tab = (page: Page, name: string) => page.getByRole("tab", { name, exact: true });
const savdomi = (s: Request) => s.method() === "POST" && s.url().endsWith("/savdo");

/** Chooses what the newest line sells. */
async function qatorQosh(page: Page, tur: string) {
  await tugma(page, "Qator qo'shish").click();
  await page.getByRole("tab", { name: tur, exact: true }).last().click();
}

test("four kinds of goods with thirty weighings, half paid, corrected twice, partly returned, cancelled", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  test.setTimeout(120_000);
  const x = oqtepa(server);
  /** All that the sale moves. */
  const ahvol = () => ({
    tirik: tirikBosh(x, "b-024")!,
    tuxum: qoldiqMing(x, "tx-1"),
    kassa: hisobQoldigi(x, "h-naqd"),
    qarz: hamkorHisobi(x, "MIJOZ", "m-1").qarzTiyin,
  });
  const boshida = ahvol();
  await kir("botir");
  await page.goto("/");
  await expect(tab(page, "Bugun")).toBeVisible();
  await och(page, { nom: "yangiSavdo" });
  await tanla(page, "Mijoz", /^Chorsu/);
  await tanla(page, "Mahsulot", /bo'sh/);
  await page.getByLabel("Miqdor (dona), dona").fill("100");
  await page.getByLabel("Narx (so'm/dona), so'm").fill("1500");

  await qatorQosh(page, "Go'sht");
  await tugma(page, "Kalkulyator").first().click();
  for (let i = 0; i < 30; i++) {
    for (const t of ["1", "2", "Vergul", "5", "Qo'shish"])
      await page.getByRole("button", { name: t, exact: true }).dispatchEvent("click");
  }
  await tugma(page, "Tasdiqlash · 375 kg").click();
  await page.getByLabel("Narx (so'm/kg), so'm").fill("33333,33");
  await page.getByLabel("Chegirma %, %").fill("2");
  await expect(page.getByText("Hisob vazn")).toBeVisible();
  await rasm("savdo-qatorlar");

  await qatorQosh(page, "Tirik");
  await page.getByLabel("Sotiladigan bosh, bosh").fill("5");
  await page.getByLabel("Tirik vazn (kg), kg").fill("12,5");
  await page.getByLabel("Narx (so'm/kg), so'm/kg").fill("25000");
  await qatorQosh(page, "Jo'ja");
  await tanla(page, "Manba partiya", /bo'sh/);
  await page.getByLabel("Miqdor (bosh), bosh").fill("10");
  await page.getByLabel("Narx (so'm/bosh), so'm").fill("9000");
  await tugma(page, "To'lovga o'tish").click();

  await tab(page, "Qisman").click();
  await page.getByLabel("Hozir olinadi, so'm").fill("6000000");
  await tanla(page, "Pul hisobi", /^Naqd/);
  await rasm("savdo-tolov");
  await tugma(page, "Savdoni tasdiqlash").click();
  const sorov = page.waitForRequest(savdomi);
  await tugma(page, "Tanlash").click();
  const tana = (await sorov).postDataJSON();
  expect((await (await sorov).response())?.status()).toBe(200);
  // 150 000 + 12 499 998,75 less 2 % + 312 500 + 90 000
  expect(tana.kutilganJamiTiyin).toBe(15_000_000 + 1_224_999_877 + 31_250_000 + 9_000_000);
  expect(tana.kalkJurnal).toHaveLength(31);
  expect(tana.muddat).not.toBeNull();
  await expect(page.getByRole("group", { name: "Jami: 12 802 498,77 so'm" })).toBeVisible();

  const savdo = x.daftar.hujjatlar.findLast((h) => h.turi === "SAVDO")!;
  const { id } = savdo;
  const olindi = 600_000_000;
  /** Every page that shows the sale's money says what the books hold. */
  const sahifalar = async (farq: { tuxum: number; bosh: number; jami: number; qarz: number }) => {
    const hozir = ahvol();
    expect(hozir).toEqual({
      tirik: boshida.tirik - farq.bosh,
      tuxum: boshida.tuxum - farq.tuxum * 1000,
      kassa: boshida.kassa + (savdo.bekor ? 0 : olindi),
      qarz: boshida.qarz + farq.qarz,
    });
    const qarzi = somMatn(hozir.qarz);
    await och(page, { nom: "savdoMijoz", id: "m-1", partiya: null });
    await expect(page.getByLabel(`Qarz: ${qarzi}`, { exact: true })).toBeVisible();
    await och(page, { nom: "hamkor", kind: "m", id: "m-1" });
    await expect(page.getByText(qarzi).first()).toBeVisible();
    await och(page, { nom: "pulHisoblari" });
    await expect(page.getByText(somMatn(hozir.kassa)).first()).toBeVisible();
    await och(page, { nom: "savdoHujjat", id });
    await expect(page.getByRole("group", { name: `Jami: ${somMatn(farq.jami)} so'm` })).toBeVisible();
    if (savdo.bekor) return;
    await expect(page.getByText(somMatn(olindi), { exact: true })).toBeVisible();
    await expect(page.getByText(somMatn(farq.qarz), { exact: true })).toBeVisible();
  };
  const jami = 1_280_249_877;
  await sahifalar({ tuxum: 100, bosh: 5, jami, qarz: jami - olindi });

  /** The chicks' hatch has to be named again, everything else stands as it was sold. */
  const tahrirla = async () => {
    await tugma(page, "Tahrirlash").click();
    await page.getByRole("radio", { name: "Xato yozilgan" }).click();
    await expect(tugma(page, "Surib tahrirga o'ting")).toBeEnabled();
    await sur(page, "Surib tahrirga o'ting");
    await tanla(page, "Manba partiya", /bo'sh/);
  };
  const tasdiqla = async () => {
    await tugma(page, "To'lovga o'tish").click();
    await tugma(page, "Savdoni tasdiqlash").click();
    await tugma(page, "Tanlash").click();
    await expect(tugma(page, "Tahrirlash")).toBeVisible();
  };
  await tahrirla();
  const narx = page.getByLabel("Narx (so'm/dona), so'm").first();
  await expect(narx).toHaveValue("1 500");
  await narx.fill("2000");
  await tasdiqla();
  const ikkinchi = jami + 5_000_000;
  await sahifalar({ tuxum: 100, bosh: 5, jami: ikkinchi, qarz: ikkinchi - olindi });

  // Once more as a whole, for fewer birds
  await tahrirla();
  await page.getByLabel("Sotiladigan bosh, bosh").fill("4");
  await page.getByLabel("Tirik vazn (kg), kg").fill("10");
  await tasdiqla();
  const uchinchi = ikkinchi - 6_250_000;
  await sahifalar({ tuxum: 100, bosh: 4, jami: uchinchi, qarz: uchinchi - olindi });

  await tugma(page, /^Tuxum/).click();
  await page.getByLabel(/^Qaytgan miqdor/).fill("10");
  await tanla(page, "Mahsulot holati", /yaroqli/);
  await tanla(page, "Qabul ombori", /ombor$/);
  await tugma(page, "Hisob-kitobga o'tish").click();
  await page.getByLabel("Sabab / izoh").fill("Ortib qoldi");
  await tugma(page, "Qaytarishni tasdiqlash").click();
  await expect(page.getByText("Qarzdan kamaytirildi (20 000 so'm)")).toBeVisible();
  await sahifalar({ tuxum: 90, bosh: 4, jami: uchinchi, qarz: uchinchi - 2_000_000 - olindi });

  await tugma(page, "Bekor qilish").click();
  await page.getByRole("radio", { name: "Mijoz voz kechdi" }).click();
  await expect(tugma(page, "Surib bekor qiling")).toBeEnabled();
  await sur(page, "Surib bekor qiling");
  await expect(page.getByText("BEKOR QILINGAN", { exact: true })).toBeVisible();
  await sahifalar({ tuxum: 0, bosh: 0, jami: uchinchi, qarz: 0 });
});

/** One live-bird sale up to its payment. */
async function tirikSavdo(page: Page, bosh: string) {
  await page.getByLabel("Sotiladigan bosh, bosh").fill(bosh);
  await page.getByLabel("Tirik vazn (kg), kg").fill("10");
  await page.getByLabel("Narx (so'm/kg), so'm/kg").fill("25000");
  await tugma(page, "To'lovga o'tish").click();
  await tanla(page, "Pul hisobi", /^Naqd/);
}
const TIRIK = { nom: "yangiSavdo", tur: "TIRIK", manbaId: "TIRIK:b-024" };

test("a refused sale keeps its reason and its key; one made offline leaves by itself", async ({
  page,
  kir,
  server,
  tarmoq,
}) => {
  await kir("botir");
  await page.goto("/");
  await expect(tab(page, "Bugun")).toBeVisible();
  await och(page, TIRIK);
  await tirikSavdo(page, "6");
  // All but five of the birds are sold on another phone
  const d = new Yozuvchi(oqtepa(server), "olim", server.holat.soat());
  const bosh = tirikBosh(d.x, "b-024")! - 5;
  d.hodisa({ tur: "BOSH", birlikId: "b-024", sana: sanaKaliti(d.lahza), turi: "TIRIK_SOTILDI", bosh });
  server.holat.nosozliklar.push({
    yol: /savdo$/,
    usul: "POST",
    javob: { status: 422, xabar: "Qoldiq yetmadi" },
  });
  const rad = page.waitForRequest(savdomi);
  await tugma(page, "Savdoni tasdiqlash").click();
  const birinchi = await rad;
  await expect(page.getByText("Qoldiq yetmadi")).toBeVisible();
  await expect(tugma(page, "Savdoni tasdiqlash")).toBeDisabled();
  // a picker that still fades would take the press
  await expect(page.locator("[aria-modal]")).toHaveCount(0);
  await orqaga(page);
  await expect(page.getByText(/sotishga mavjud: 5 bosh$/)).toBeVisible();
  await expect(tugma(page, "To'lovga o'tish")).toBeDisabled();
  await page.getByLabel("Sotiladigan bosh, bosh").fill("3");
  await tugma(page, "To'lovga o'tish").click();
  const qabul = page.waitForRequest(savdomi);
  await tugma(page, "Savdoni tasdiqlash").click();
  const ikkinchi = await qabul;
  const kalit = (s: Request) => s.headers()["idempotency-key"];
  expect(kalit(ikkinchi)).toBe(kalit(birinchi));
  expect((await ikkinchi.response())?.status()).toBe(200);
  await expect(tugma(page, "Savdoni tasdiqlash")).toBeHidden();

  await page.goto("/");
  await expect(tab(page, "Bugun")).toBeVisible();
  await och(page, TIRIK);
  await expect(tugma(page, "To'lovga o'tish")).toBeVisible();
  await tarmoq.uz();
  await page.getByLabel(/^Chegirma %/).fill("2,5");
  await tirikSavdo(page, "2");
  await tugma(page, "Savdoni tasdiqlash").click();
  await expect(tugma(page, "Savdoni tasdiqlash")).toBeHidden();
  // Refused later, it would have to be typed anew from here
  await expect(page.getByLabel(/^1\. B-024.*: 2 bosh.*−2,5 %$/)).toBeVisible();
  const yuborildi = page.waitForResponse((r) => savdomi(r.request()) && r.ok());
  await tarmoq.ula();
  expect((await yuborildi).request().postDataJSON().qatorlar[0].bosh).toBe("2");
});

test("the last birds of a batch are sold on another phone: the sale takes no other's until they are chosen", async ({
  page,
  kir,
  server,
  tarmoq,
}) => {
  const x = oqtepa(server);
  const d = new Yozuvchi(x, "jasur", server.holat.soat());
  const sot = (birlikId: string) => {
    const bosh = tirikBosh(x, birlikId)!;
    return d.hodisa({ tur: "BOSH", birlikId, sana: sanaKaliti(d.lahza), turi: "TIRIK_SOTILDI", bosh });
  };
  const manbasiz = page.getByText(/^Oldingi manba mavjud emas/);
  // At each step a single batch is left, which would go without saying
  x.podalar = [];
  const uchinchi = sot("b-026");
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await tarmoq.uz();
  await och(page, { nom: "yangiSavdo", tur: "TIRIK" });
  // They are still being weighed
  await tugma(page, "Kalkulyator").last().click();
  for (const t of ["1", "2", "5", "Qo'shish"])
    await page.getByRole("button", { name: t, exact: true }).click();
  sot("b-024");
  await tarmoq.ula();
  await expect(manbasiz).toBeAttached();
  await tugma(page, /^Tasdiqlash/).click();
  await page.getByLabel("Sotiladigan bosh, bosh").fill("50");
  await page.getByLabel("Narx (so'm/kg), so'm/kg").fill("25000");
  await expect(tugma(page, "To'lovga o'tish")).toBeDisabled();

  await tanla(page, "Poda", /^B-025/);
  await tugma(page, "To'lovga o'tish").click();
  await tanla(page, "Pul hisobi", /^Naqd/);
  sot("b-025");
  d.bekor(uchinchi);
  const qolgani = tirikBosh(x, "b-026");
  await tugma(page, "Savdoni tasdiqlash").click();
  await expect(page.getByText(/^Tirik boshdan ko'p/)).toBeVisible();
  await expect(manbasiz).toBeVisible();
  await expect(tugma(page, "Savdoni tasdiqlash")).toBeDisabled();
  expect(tirikBosh(x, "b-026")).toBe(qolgani);
});

test("a batch closed under a half-typed sale: the page names the other one, and the payment goes on only then", async ({
  page,
  kir,
  server,
}) => {
  const d = new Yozuvchi(oqtepa(server), "jasur", server.holat.soat());
  const yop = (id: string) => d.ozgartir(d.x.partiyalar.find((p) => p.id === id)!, { bosqich: "YOPILDI" });
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "yangiSavdo", tur: "TUXUM" });
  await tanla(page, "Mahsulot", /bo'sh/);
  await page.getByLabel("Miqdor (dona), dona").fill("100");
  await page.getByLabel("Narx (so'm/dona), so'm").fill("1000");
  yop("b-024");
  await page.reload({ waitUntil: "networkidle" });
  await och(page, { nom: "yangiSavdo" });
  await expect(tugma(page, /^Partiya B-025/)).toBeVisible();
  await tugma(page, "To'lovga o'tish").click();
  await expect(page.getByText("Partiya: B-025")).toBeVisible();
  await tanla(page, "Pul hisobi", /^Naqd/);

  yop("b-025");
  server.holat.nosozliklar.push({
    yol: /savdo$/,
    usul: "POST",
    javob: { status: 409, xabar: "Partiya yopilgan" },
  });
  await tugma(page, "Savdoni tasdiqlash").click();
  await expect(page.getByText("Partiya tanlang")).toBeVisible();
  await expect(tugma(page, "Savdoni tasdiqlash")).toBeDisabled();
  await orqaga(page);
  await expect(tugma(page, /^Partiya B-026/)).toBeVisible();
  await tugma(page, "To'lovga o'tish").click();
  const sorov = page.waitForRequest(savdomi);
  await tugma(page, "Savdoni tasdiqlash").click();
  expect((await sorov).postDataJSON().broilerBatchId).toBe("b-026");
});

test("paid past midnight, a sale is of the day that its lines named", async ({ page, server, kir }) => {
  const kun = sanaKaliti(Date.now());
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  await expect(tab(page, "Bugun")).toBeVisible();
  await och(page, { nom: "yangiSavdo", tur: "TUXUM" });
  await tanla(page, "Mahsulot", /bo'sh/);
  await page.getByLabel("Miqdor (dona), dona").fill("10");
  await page.getByLabel("Narx (so'm/dona), so'm").fill("1000");
  await tugma(page, "To'lovga o'tish").click();
  await tanla(page, "Pul hisobi", /^Naqd/);
  server.holat.soat = () => Date.now() + 86_400_000;
  await page.clock.fastForward("24:00:00");
  await page.clock.runFor(1000);
  const sorov = page.waitForRequest(savdomi);
  await tugma(page, "Savdoni tasdiqlash").click();
  expect((await sorov).postDataJSON().sana).toBe(kun);
});

test("back at a sale that was sent under another page, the next one begins, not the edit that was left", async ({
  page,
  kir,
  server,
}) => {
  const { id } = oqtepa(server).daftar.hujjatlar.findLast((h) => h.turi === "SAVDO" && !h.bekor)!;
  await kir("botir");
  await page.goto("/");
  await expect(tab(page, "Bugun")).toBeVisible();
  await och(page, { nom: "savdoHujjat", id });
  await tugma(page, "Tahrirlash").click();
  await page.getByRole("radio", { name: "Xato yozilgan" }).click();
  await expect(tugma(page, "Surib tahrirga o'ting")).toBeEnabled();
  await sur(page, "Surib tahrirga o'ting");
  await expect(page.getByText(/ tahriri$/)).toBeVisible();
  await orqaga(page);

  await och(page, TIRIK);
  await tirikSavdo(page, "2");
  server.holat.nosozliklar.push({ yol: /savdo$/, usul: "POST", kechikMs: 1000 });
  const yuborildi = page.waitForResponse((r) => savdomi(r.request()) && r.ok());
  await tugma(page, "Savdoni tasdiqlash").click();
  await och(page, { nom: "salomatlikHub" });
  await yuborildi;
  await expect(page.getByText("Saqlandi")).toBeVisible();
  await orqaga(page);
  await expect(page.getByLabel("Sotiladigan bosh, bosh")).toHaveValue("");
  await expect(page.getByText(/ tahriri$/)).toBeHidden();
});

test("ten sales stay open over a restart, all but the one that was on its way", async ({
  page,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  await expect(tab(page, "Bugun")).toBeVisible();
  await och(page, { nom: "yangiSavdo", tur: "TUXUM" });
  await tanla(page, "Mijoz", "+ Yangi mijoz");
  await page.getByLabel("Mijoz ismi").fill("Ali");
  for (let i = 1; i <= 10; i++) {
    await page.getByLabel("Miqdor (dona), dona").fill(String(i));
    if (i < 10) await tugma(page, "Yangi savdo varag'i").click();
  }
  await expect(tugma(page, "Yangi savdo varag'i")).toBeDisabled();
  await page.reload();
  await expect(tab(page, "Bugun")).toBeVisible();
  await expect(page.getByLabel("10 ta ochiq")).toBeVisible();
  await och(page, { nom: "yangiSavdo" });
  await expect(page.getByLabel("Miqdor (dona), dona")).toHaveValue("10");
  await expect(tab(page, "Savdo 10")).toBeInViewport();
  // Nor does the × of a short tab reach over its middle
  await tab(page, "Ali").click();
  await expect(page.getByLabel("Miqdor (dona), dona")).toHaveValue("1");
  await tab(page, "Savdo 3").click();
  await expect(page.getByLabel("Miqdor (dona), dona")).toHaveValue("3");
  await tugma(page, "Savdo 3 — yopish").click();
  await tugma(page, "Yopish").last().click();
  await expect(tab(page, "Savdo 10")).toBeHidden();
  await expect(page.getByLabel("Miqdor (dona), dona")).toHaveValue("10");

  await tanla(page, "Mahsulot", /bo'sh/);
  await page.getByLabel("Narx (so'm/dona), so'm").fill("1000");
  await tugma(page, "To'lovga o'tish").click();
  await tanla(page, "Pul hisobi", /^Naqd/);
  server.holat.nosozliklar.push({ yol: /savdo$/, usul: "POST", kechikMs: 5000, uzil: "oldin" });
  const yolda = page.waitForRequest(savdomi);
  await tugma(page, "Savdoni tasdiqlash").click();
  await yolda;
  const yuborildi = page.waitForResponse((r) => savdomi(r.request()) && r.ok());
  await page.reload();
  await yuborildi;
  await expect(page.getByLabel("8 ta ochiq")).toBeVisible();
});
