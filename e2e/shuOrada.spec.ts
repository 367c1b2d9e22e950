import type { Page } from "@playwright/test";
import { davrMatn, davrQosh } from "@/domain/core/davr";
import { bugun } from "@/server/holat";
import { hodisalar, Yozuvchi } from "@/server/ledger";
import { buyurtmaTopshir } from "@/server/writes/buyurtma";
import { jojaTuzat } from "@/server/writes/jojaTuzatish";
import { xodimTolovi } from "@/server/writes/xodimPuli";
import { yemKirimTuzat } from "@/server/writes/yemKirimi";
import { aniqTugma, expect, maydon, och, oqtepa, tanla, test, tugma } from "./asos";

/** What somebody else changes between the opening of a page and its save. */
const ayta = (page: Page) => expect(page.getByText(/^Maʼlumot shu orada oʻzgargan/)).toBeVisible();
const ulagich = (page: Page, nom: string) => page.getByRole("switch", { name: nom, exact: true });

test.beforeEach(async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
});

test("a feeding written meanwhile outlives the correction of the day's sum", async ({ page, server }) => {
  const yem = hodisalar(oqtepa(server), "b-024", "YEM").at(-1)!;
  const kun = { dan: yem.sana, gacha: yem.sana };
  const jami = () => hodisalar(oqtepa(server), "b-024", "YEM", kun).reduce((s, y) => s + y.ming, 0) / 1000;
  const oldin = jami();
  await och(page, { nom: "kunlikTuzatish", id: `b-024:${yem.sana}` });
  await tanla(page, "Tuzatiladigan qiymat", /^Yem/);
  await maydon(page, /^To'g'ri qiymat/).fill(String(oldin - 10));
  await maydon(page, /^Tuzatish sababi/).fill("Tarozi xatosi");
  // A press that never arrived is no reason to repeat it unasked
  server.holat.nosozliklar.push({ usul: "POST", yol: /tuzatish$/, uzil: "oldin" });
  await tugma(page, "Tuzatishni tasdiqlash").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  const { id: _, ...yangi } = yem;
  new Yozuvchi(oqtepa(server), "zafar", server.holat.soat()).hodisa({ ...yangi, ming: 200_000 });
  await tugma(page, "Tuzatishni tasdiqlash").click();
  await ayta(page);
  expect(jami()).toBe(oldin + 200);
  await expect(page.getByText("−210 kg")).toBeVisible();
});

test("a price put right elsewhere outlives a press that never arrived; one that did isn't asked about", async ({
  page,
  server,
}) => {
  const x = oqtepa(server);
  const boshqa = () => new Yozuvchi(x, "zafar", server.holat.soat());
  const bos = async (matn: string, uzil?: "oldin" | "keyin") => {
    if (uzil) server.holat.nosozliklar.push({ usul: "POST", yol: /tuzatish$/, uzil });
    await aniqTugma(page, matn).click();
    if (uzil) await expect(page.getByText(/SAQLANMADI/).last()).toBeVisible();
  };
  const yem = x.daftar.hujjatlar.findLast((h) => h.turi === "XARID" && h.qatorlar[0]?.mahsulotId === "y-1")!;
  const narxi = () => yem.qatorlar[0]!.narxTiyin!;
  const eski = narxi();
  await och(page, { nom: "yemKirimHujjat", id: yem.id });
  await page.getByRole("tab", { name: "Narxni tahrirlash" }).click();
  await tugma(page, /^Xato ketdi/).click();
  await maydon(page, /^To'g'ri qiymat/).fill(String(eski / 100 + 100));
  await maydon(page, /^Nima xato ketdi/).fill("Narx xato");
  await tugma(page, "Davom etish").click();
  await bos("Ha, saqlash", "oldin");
  yemKirimTuzat(boshqa(), yem, { narxTiyin: eski + 5_000, sabab: "Kelishildi" });
  await bos("Ha, saqlash");
  await ayta(page);
  expect(narxi()).toBe(eski + 5_000);
  await bos("Ha, saqlash", "keyin");
  await bos("Ha, saqlash");
  await expect(page.getByText("tahrirlandi")).toBeVisible();
  expect(narxi()).toBe(eski + 10_000);

  await och(page, { nom: "jojaTuzatish", batchId: "b-025" });
  await maydon(page, /^Tashish summasi/).fill("150000");
  await maydon(page, "Sabab").fill("Hujjat keldi");
  const saqla = async (uzil?: "oldin") => {
    await tugma(page, "Tuzatishni saqlash").click();
    await bos("Saqlash", uzil);
  };
  await saqla("oldin");
  const b025 = x.partiyalar.find((p) => p.id === "b-025")!;
  jojaTuzat(boshqa(), b025, { tashishTiyin: 9_000_000, sabab: "Kelishildi" });
  await saqla();
  await ayta(page);
});

test("a crate put right elsewhere outlives the correction of another one", async ({ page, server }) => {
  const boshqa = new Yozuvchi(oqtepa(server), "zafar", server.holat.soat());
  const { id: _, ...eski } = hodisalar(oqtepa(server), "b-024", "VAZN").at(-1)!;
  const tortishlar = (...kg: number[]) => ({
    jamiMing: kg.reduce((a, b) => a + b) * 1000,
    tortishlar: kg.map((x) => ({ ming: x * 1000, vaqt: "08:00" })),
  });
  const vazn = boshqa.hodisa({ ...eski, olchanganBosh: 10, ...tortishlar(20, 21) });
  await och(page, { nom: "vaznTafsiloti", batchId: "b-024", olchovId: vazn.id });
  await tugma(page, /^Xato ketdi/).click();
  await maydon(page, /^1-tortish/).fill("19");
  await maydon(page, /^Nima xato ketdi/).fill("Tarozi xatosi");
  boshqa.tuzat(vazn, tortishlar(20, 23));
  await tugma(page, "Davom").click();
  await tugma(page, "Ha, almashtir").click();
  await expect(page.getByText(/^Yozuv bu orada o'zgargan/)).toBeVisible();
  await expect(page.getByText(/^42 kg/)).toBeVisible();
  await tugma(page, "Ha, almashtir").click();
  await expect.poll(() => vazn.tortishlar?.map((t) => t.ming)).toEqual([19_000, 23_000]);
});

test("rights, settings and a partner keep what another phone has changed", async ({ page, server }) => {
  const x = oqtepa(server);
  const nigora = server.holat.foydalanuvchilar.find((f) => f.id === "nigora")!;
  nigora.ruxsatlar = ["pul.korish", "pul.yozish"];
  await och(page, { nom: "pulRuxsat", id: "nigora" });
  await ulagich(page, "Kassa farqini tasdiqlash").click();
  // Changed after a lost answer, it is another write, and asks once more
  server.holat.nosozliklar.push({ usul: "POST", yol: /ruxsatlar$/, uzil: "keyin" });
  await aniqTugma(page, "Saqlash").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  nigora.ruxsatlar = ["pul.korish", "pul.sverka"];
  await ulagich(page, "Oʻtkazma qilish").click();
  await aniqTugma(page, "Saqlash").click();
  await ayta(page);
  await aniqTugma(page, "Saqlash").click();
  await expect.poll(() => nigora.ruxsatlar).toEqual(["pul.korish", "pul.otkazma", "pul.sverka"]);

  // A sheet that has closed with its choice opens again
  const jasur = server.holat.foydalanuvchilar.find((f) => f.id === "jasur-2")!;
  await och(page, { nom: "xodim", id: jasur.id });
  await tugma(page, /^Qayerda ishlaydi/).click();
  await page.getByRole("checkbox", { name: /^B-025/ }).click();
  jasur.joylar.partiyalar = ["b-024"];
  await tugma(page, /^Saqlash/).click();
  await tugma(page, "Saqlash · 2 partiya").click();
  await expect.poll(() => jasur.joylar.partiyalar.toSorted()).toEqual(["b-024", "b-025"]);

  await och(page, { nom: "eslatmaSozlama" });
  await maydon(page, /^Yem zaxirasi chegarasi/).fill("9");
  x.eslatma.qaydVaqti = "18:00";
  await tugma(page, "Sozlamalarni saqlash").click();
  await ayta(page);
  await tugma(page, "Sozlamalarni saqlash").click();
  await expect.poll(() => x.eslatma).toMatchObject({ yemChegaraKun: 9, qaydVaqti: "18:00" });

  const mijoz = x.mijozlar.find((m) => m.id === "m-1")!;
  await och(page, { nom: "hamkorForma", kind: "m", id: "m-1" });
  await maydon(page, /^Manzil/).fill("Qumqishloq");
  mijoz.telefon = "+998909999999";
  await tugma(page, "Hamkorni saqlash").click();
  await ayta(page);
  await tugma(page, "Hamkorni saqlash").click();
  await expect.poll(() => mijoz).toMatchObject({ manzil: "Qumqishloq", telefon: "+998909999999" });
});

test("refused because another phone was faster, a form shows what is left, and keeps what was typed", async ({
  page,
  server,
}) => {
  const x = oqtepa(server);
  const boshqa = () => new Yozuvchi(x, "zafar", server.holat.soat());
  const buyurtma = x.daftar.hujjatlar.find((h) => h.raqam === "B-0001")!;
  await och(page, { nom: "buyurtma", id: buyurtma.id });
  await tugma(page, "Topshirish").last().click();
  await page.getByLabel("Qabul qiluvchi").fill("Anvar aka");
  await tanla(page, "Pul hisobi", /^Naqd/);
  // Half of the birds, and all of the advance
  const yarmi = { lineId: buyurtma.qatorlar[0]!.id, miqdor: "200" };
  buyurtmaTopshir(boshqa(), buyurtma, { qabulQiluvchi: "Olim", broilerBatchId: "b-024", qatorlar: [yarmi] });
  await tugma(page, "Topshirishni tasdiqlash").click();
  await expect(page.getByText(/^Qoldiq 9\s000\s000 so'm \(avans ayrilgan\)/)).toBeVisible();
  await expect(page.getByLabel("Qabul qiluvchi")).toHaveValue("Anvar aka");

  await och(page, { nom: "xodimTolov", xodimId: "jasur" });
  const summa = page.getByLabel("Summa, soʻm");
  await expect(summa).toHaveValue(/^1\s500\s000$/);
  const sana = bugun(server.holat);
  const davr = sana.slice(0, 7);
  const tolov = { turi: "ISH_HAQI", sana, davr, summaTiyin: 100_000_000 } as const;
  xodimTolovi(boshqa(), "jasur", { ...tolov, hisobId: "h-naqd" });
  await tugma(page, "Toʻlovni tasdiqlash").click();
  await expect(page.getByText(/^Qoldiqdan koʻp \(500\s000\s/)).toBeVisible();
  await expect(summa).toHaveValue(/^1\s500\s000$/);
  await expect(tugma(page, "Toʻlovni tasdiqlash")).toBeDisabled();
  // Proposed for this month, it isn't the sum of another one
  const oyTanla = (oy: string) => tanla(page, "Davr", davrMatn(oy));
  await oyTanla(davrQosh(davr, -3));
  await expect(summa).not.toHaveValue(/^1\s500\s000$/);
  await oyTanla(davr);
  // A right that is gone would take the page along
  const yopiq = { status: 403, xabar: "Bu amalga ruxsatingiz yoʻq" } as const;
  server.holat.nosozliklar.push({ yol: /xodim\/jasur/, javob: yopiq, marta: 9 });
  await summa.fill("400000");
  await tugma(page, "Toʻlovni tasdiqlash").click();
  await expect(page.getByText(yopiq.xabar)).toBeVisible();
  await expect(summa).toHaveValue(/^400\s000$/);
});

test("a treatment typed for a batch that closes meanwhile waits until a flock is chosen", async ({
  page,
  server,
}) => {
  const x = oqtepa(server);
  await och(page, { nom: "salomatlikYozuv" });
  await maydon(page, /^Vosita/).fill("Enrofloksatsin");
  await maydon(page, /^Mutaxassis/).fill("Olim Yoʻldoshev");
  const partiya = x.partiyalar.find(({ id }) => id === "b-024")!;
  new Yozuvchi(x, "zafar", server.holat.soat()).ozgartir(partiya, {
    bosqich: "YOPILDI",
    yopilganSana: bugun(server.holat),
  });
  server.holat.nosozliklar.push({ usul: "POST", javob: { status: 409, xabar: "Partiya yopilgan" } });
  await tugma(page, "Saqlash").click();
  await expect(tugma(page, "Poda: tanlanmagan")).toBeVisible();
  await expect(tugma(page, "Saqlash")).toBeDisabled();
  await tanla(page, "Poda", /^B-025/);
  await tugma(page, "Saqlash").click();
  await expect.poll(() => hodisalar(x, "b-025", "SALOMATLIK").at(-1)?.vosita).toBe("Enrofloksatsin");
});

test("money meant for an account that is archived meanwhile isn't booked to the only one left", async ({
  page,
  server,
}) => {
  const x = oqtepa(server);
  await och(page, { nom: "tolov", mijozId: "m-1", hisobId: "h-karta" });
  await page.getByLabel("Miqdor, soʻm").fill("100000");
  const qabul = tugma(page, /ni qabul qilish$/);
  await expect(qabul).toBeEnabled();
  for (const hisob of x.hisoblar) hisob.active = hisob.id === "h-naqd";
  server.holat.nosozliklar.push({ usul: "POST", javob: { status: 409, xabar: "Hisob arxivlangan" } });
  await qabul.click();
  await expect(tugma(page, /^Qaysi hisobga: Tanlang/)).toBeVisible();
  await expect(qabul).toBeDisabled();
  await tugma(page, /^Qaysi hisobga/).click();
  await tugma(page, /^Naqd kassa, /).click();
  await expect(qabul).toBeEnabled();
});
