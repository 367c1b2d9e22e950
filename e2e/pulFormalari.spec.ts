import type { Page } from "@playwright/test";
import { pulMatn } from "@/domain/core/pul";
import { sanaKaliti } from "@/domain/core/sana";
import { pulSon } from "@/domain/trade/summa";
import { hamkorHisobi, hisobQoldigi, Yozuvchi } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { hamkorKartasi } from "@/server/views/hamkor";
import { pulAmallari } from "@/server/views/pulJurnali";
import { hamkorTolovi } from "@/server/writes/pul";
import { aniqTugma, expect, och, oqtepa, orqaga, test, tugma } from "./asos";

const SOM = 100;
const miqdor = (page: Page) => page.getByLabel("Miqdor, soʻm");

/** Chooses in the sheet that a row opens. */
async function varaqdan(page: Page, qator: string | RegExp, variant: string | RegExp) {
  await tugma(page, qator).click();
  await page.locator("[aria-modal]").getByRole("button", { name: variant }).first().click();
}

/** The forms, each with what its write of 1,000.01 soʻm changes. */
const SUMMA = 100_001;
const FORMALAR = [
  {
    nom: "a customer's debt, against the second of his documents",
    async toldir(page: Page, server: NamunaServer) {
      const { ochiq } = hamkorHisobi(oqtepa(server), "MIJOZ", "m-5");
      await och(page, { nom: "tolov", mijozId: "m-5", hisobId: "h-naqd" });
      await page.getByRole("checkbox", { name: new RegExp(`^${ochiq[1]!.raqam}`) }).click();
      await expect(tugma(page, /^Qaysi hisobga: Naqd/)).toBeVisible();
    },
    yubor: /qabul qilish$/,
    ozgarish: { naqd: SUMMA, bank: 0, olinadi: -SUMMA, beriladi: 0 },
  },
  {
    nom: "a supplier's debt",
    async toldir(page: Page) {
      await och(page, { nom: "pulBerish", supplierId: "t-1", hisobId: "h-naqd" });
      await expect(tugma(page, /^Hujjat: Eng eski/)).toBeVisible();
    },
    yubor: /toʻlash$/,
    ozgarish: { naqd: -SUMMA, bank: 0, olinadi: 0, beriladi: -SUMMA },
  },
  {
    nom: "a transfer with a commission",
    async toldir(page: Page) {
      await och(page, { nom: "pulHujjatForma", amal: "OTKAZMA", manbaId: "h-naqd" });
      await varaqdan(page, "Hisobni tanlang", /^Bank/);
      await tugma(page, /^Komissiya/).click();
      await page.getByLabel("Komissiya, soʻm").fill("5,5");
    },
    yubor: "Oʻtkazmani tasdiqlash",
    ozgarish: { naqd: -SUMMA - 550, bank: SUMMA, olinadi: 0, beriladi: 0 },
  },
];

for (const { nom, toldir, yubor, ozgarish } of FORMALAR) {
  test(`${nom}: online, offline and with its answer lost, each once`, async ({
    page,
    kir,
    server,
    tarmoq,
  }) => {
    const x = oqtepa(server);
    const holat = () => ({
      naqd: hisobQoldigi(x, "h-naqd"),
      bank: hisobQoldigi(x, "h-bank"),
      olinadi: hamkorHisobi(x, "MIJOZ", "m-5").qarzTiyin,
      beriladi: hamkorHisobi(x, "TAMINOTCHI", "t-1").qarzTiyin,
    });
    const [boshi, amallar] = [holat(), pulAmallari(x).length];
    const kutilgan = (marta: number) =>
      Object.fromEntries(
        Object.entries(ozgarish).map(([k, farq]) => [k, boshi[k as keyof typeof boshi] + marta * farq]),
      );
    await kir("botir");
    await page.goto("/");

    await toldir(page, server);
    await miqdor(page).fill("1000,01");
    await tugma(page, yubor).click();
    await expect(miqdor(page)).toBeHidden();
    expect(holat()).toEqual(kutilgan(1));

    await toldir(page, server);
    await miqdor(page).fill("1000,01");
    await tarmoq.uz();
    await tugma(page, yubor).click();
    await expect(page.getByText("Qoralama saqlandi")).toBeVisible();
    await expect(tugma(page, "Ulanishni kutish")).toBeDisabled();
    expect(holat()).toEqual(kutilgan(1));
    await tarmoq.ula();
    await expect(page.getByText("Yuborilmagan yozuv yoʻq")).toBeVisible({ timeout: 15_000 });
    expect(holat()).toEqual(kutilgan(2));

    await toldir(page, server);
    await miqdor(page).fill("1000,01");
    server.holat.nosozliklar.push({ usul: "POST", yol: /tolov$|otkazma$/, uzil: "keyin" });
    await tugma(page, yubor).click();
    await expect(page.getByText("Balansga taʻsir:")).toBeVisible();
    await expect(page.getByText("Yuborilmagan yozuv yoʻq")).toBeVisible({ timeout: 25_000 });
    expect(holat()).toEqual(kutilgan(3));
    expect(pulAmallari(x)).toHaveLength(amallar + 3);
  });
}

test("a payment on its way takes no change, and its form opened anew waits for it", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const naqd = hisobQoldigi(x, "h-naqd");
  const forma = { nom: "pulBerish", supplierId: "t-1", hisobId: "h-naqd" };
  await kir("botir");
  await page.goto("/");
  await och(page, forma);
  await miqdor(page).fill("5000");
  server.holat.nosozliklar.push({ usul: "POST", yol: /tolov$/, kechikMs: 4000 });
  await tugma(page, /toʻlash$/).click();
  await expect(miqdor(page)).toHaveCSS("pointer-events", "none");
  await aniqTugma(page, "Bekor").click({ timeout: 2000 });
  await expect(page.getByText("Yuborilmoqda, ilovani yopmang")).toBeVisible();
  await och(page, forma);
  await expect(miqdor(page)).toHaveValue(/^5\s000$/);
  await expect(tugma(page, /toʻlash/)).toBeDisabled();
  await expect(miqdor(page)).toBeHidden();
  expect(hisobQoldigi(x, "h-naqd")).toBe(naqd - 5000 * SOM);
});

test("a part of an advance goes back once, though the answer got lost", async ({ page, kir, server }) => {
  const x = oqtepa(server);
  const karta = (mijozId: string) => hamkorKartasi(x, "m", mijozId, "2999-01-01").mijoz!;
  const { id } = x.mijozlar.find((m) => karta(m.id).erkinAvansTiyin > SOM)!;
  const [{ erkinAvansTiyin: erkin }, naqd] = [karta(id), hisobQoldigi(x, "h-naqd")];
  const amallar = pulAmallari(x).length;
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "hamkor", kind: "m", id });
  await tugma(page, /^Avansni qaytarish/).click();
  await expect(miqdor(page)).toHaveValue(new RegExp(`^${pulSon(erkin)}$`));
  await miqdor(page).fill("1000");
  await varaqdan(page, /^Qaysi hisobdan/, /^Naqd/);
  server.holat.nosozliklar.push({ yol: /avans-qaytarish$/, uzil: "keyin" });
  const qaytar = async () => {
    await tugma(page, /soʻm qaytarish$/).click();
    await tugma(page, "Qaytarish").last().click();
  };
  await qaytar();
  await expect(page.getByRole("alert")).toBeVisible();
  await qaytar();
  await expect(page.getByText("Avans holati")).toBeHidden();
  await expect(tugma(page, /^Avansni qaytarish/)).toContainText(pulMatn(erkin - 1000 * SOM));
  expect(hisobQoldigi(x, "h-naqd")).toBe(naqd - 1000 * SOM);
  expect(pulAmallari(x)).toHaveLength(amallar + 1);
});

test("a void shows what it undoes, and the document says so at once", async ({ page, kir, server }) => {
  const x = oqtepa(server);
  const qarz = () => hamkorHisobi(x, "MIJOZ", "m-5").qarzTiyin;
  const boshi = qarz();
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "tolov", mijozId: "m-5", hisobId: "h-naqd" });
  await page.getByRole("checkbox", { name: /^S-0083/ }).click();
  await miqdor(page).fill("1234,56");
  await tugma(page, /qabul qilish$/).click();
  await expect(miqdor(page)).toBeHidden();

  await och(page, { nom: "pulJurnal" });
  await page.getByLabel("Ism, summa yoki hujjat").fill("1 234");
  await tugma(page, /\+1\s234,56/).click();
  await expect(page.getByText("Qoldiq oʻzgarishi")).toBeVisible();
  await tugma(page, "Tuzatish").click();
  await expect(page.getByText(/mijoz qarzi 1\s234,56\ssoʻmga qayta oshadi/)).toBeVisible();
  await tugma(page, "Tuzatishni tasdiqlash").click();
  await expect(page.getByText("Bekor qilish sababini yozing")).toBeVisible();
  await page.getByLabel("Sabab, majburiy").fill("Boshqa mijozniki");
  await tugma(page, "Tuzatishni tasdiqlash").click();
  server.holat.nosozliklar.push({ usul: "GET", yol: /^\/pul\/harakat/, kechikMs: 4000 });
  await tugma(page, "Bekor qilish").last().click();
  await expect(page.getByText("Sabab: Boshqa mijozniki")).toBeVisible({ timeout: 3000 });
  await expect(tugma(page, "Tuzatish")).toBeHidden();
  expect(qarz()).toBe(boshi);

  // The filter has waited below
  await tugma(page, "Hujjatlar").click();
  await expect(page.getByLabel("Ism, summa yoki hujjat")).toHaveValue("1 234");
});

test("a user without sums meets none in the journal", async ({ page, kir, server }) => {
  server.holat.foydalanuvchilar.find(({ id }) => id === "botir")!.qatorTaqiqlari = ["pul.korish:summalar"];
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "pulJurnal" });
  await expect(tugma(page, /yashirin/).first()).toBeVisible();
  await expect(page.getByText(/\d\s\d{3}/)).toHaveCount(0);
  await tugma(page, /yashirin/)
    .first()
    .click();
  await expect(page.getByLabel("Summa yashirin")).toBeVisible();
  await expect(page.getByText(/\d\s\d{3}/)).toHaveCount(0);
  await och(page, { nom: "pulHujjatForma", amal: "OTKAZMA", manbaId: "h-naqd" });
  await expect(tugma(page, /^Naqd/)).toBeVisible();
  await expect(page.getByText(/\d\s\d{3}/)).toHaveCount(0);
});

test("offline a payment above the last known balance waits, is refused, and can be dropped", async ({
  page,
  kir,
  server,
  tarmoq,
  rasm,
}) => {
  test.setTimeout(60_000);
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "pulBerish", supplierId: "t-1", hisobId: "h-naqd" });
  await expect(tugma(page, /^Hujjat: Eng eski/)).toBeVisible();
  await miqdor(page).fill("20000000");
  await expect(tugma(page, /toʻlash$/)).toBeDisabled();
  await tarmoq.uz();
  // The first one is tried and so has to be checked again; what waits behind it goes out for the first time
  await miqdor(page).fill("1000");
  await tugma(page, /toʻlash$/).click();
  await expect(page.getByText("Qoralama saqlandi")).toBeVisible();
  await och(page, { nom: "pulBerish", supplierId: "t-1", hisobId: "h-naqd" });
  await miqdor(page).fill("20000000");
  await expect(page.getByText(/^Oxirgi maʻlum qoldiq/)).toBeVisible();
  await tugma(page, /toʻlash$/).click();
  await expect(page.getByText("Qoralama saqlandi")).toBeVisible();
  await tugma(page, "Qoralamalarni koʻrish").click();
  await expect(tugma(page, /Qoralama, /)).toHaveCount(2);
  await rasm("yuborilmagan-royxat");
  await tarmoq.ula();

  await tugma(page, /Toʻlov, Xato/).click({ timeout: 20_000 });
  await expect(page.getByText("Server rad etdi — avtomatik qayta yuborilmaydi")).toBeVisible();
  await rasm("yuborilmagan-rad");
  await tugma(page, "Qoralamani oʻchirish").click();
  await rasm("yuborilmagan-ochirish");
  await tugma(page, /^Oʻchirish/).click();
  await expect(page.getByText("Qoralama yoʻq")).toBeVisible();
  expect(hisobQoldigi(oqtepa(server), "h-naqd")).toBeGreaterThan(0);
});

test("what is paid above a debt is asked about right under the amount", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const qarz = () => hamkorHisobi(oqtepa(server), "MIJOZ", "m-2");
  const { qarzTiyin, avansTiyin } = qarz();
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "tolov", mijozId: "m-2", hisobId: "h-naqd" });
  await miqdor(page).fill(String(qarzTiyin / SOM + 50_000));
  const ortiqcha = page.getByRole("checkbox", { name: /^Ortiqcha 50\s000/ });
  await expect(ortiqcha).toBeInViewport({ ratio: 1 });
  await rasm("tolov-ortiqcha");
  await expect(tugma(page, /qabul qilish$/)).toBeDisabled();
  await ortiqcha.click();
  await tugma(page, /qabul qilish$/).click();
  await expect(miqdor(page)).toBeHidden();
  expect(qarz()).toMatchObject({ qarzTiyin: 0, avansTiyin: avansTiyin + 50_000 * SOM });
});

for (const turi of ["MIJOZ", "TAMINOTCHI"] as const) {
  test(`${turi}: pressed again, money for a document that another phone has settled goes to no other`, async ({
    page,
    kir,
    server,
  }) => {
    const x = oqtepa(server);
    const hamkorId = turi === "MIJOZ" ? "m-5" : "t-1";
    const hisob = () => hamkorHisobi(x, turi, hamkorId);
    const {
      id,
      raqam,
      qarzTiyin: summaTiyin,
    } = hisob().ochiq.reduce((a, b) => (b.qarzTiyin < a.qarzTiyin ? b : a));
    const pul = { hisobId: "h-bank" };
    await kir("botir");
    await page.goto("/");
    if (turi === "MIJOZ") {
      await och(page, { nom: "tolov", mijozId: hamkorId, ...pul });
      await page.getByRole("checkbox", { name: new RegExp(`^${raqam}`) }).click();
      await miqdor(page).fill(String(summaTiyin / SOM));
    } else await och(page, { nom: "pulBerish", supplierId: hamkorId, hujjatId: id, summaTiyin, ...pul });
    const tolov = tugma(page, /(qabul qilish|toʻlash)$/);
    await expect(tolov).toBeEnabled();
    const sana = sanaKaliti(Date.now());
    hamkorTolovi(new Yozuvchi(x, "jasur", Date.now()), turi, {
      hamkorId,
      sana,
      summaTiyin,
      hujjatlar: [id],
      ...pul,
    });
    const { qarzTiyin } = hisob();
    await tolov.click();
    await expect(page.getByText("Tanlangan hujjat bo'yicha ochiq qarz yo'q")).toBeVisible();
    await expect(tolov).toBeDisabled();
    await expect(page.getByText(/[Ee]ng eski hujjatlar/)).toBeHidden();
    if (turi === "MIJOZ") await page.getByRole("checkbox", { name: /^S-/ }).first().click();
    else await varaqdan(page, "Hujjat: Tanlang", /^Eng eski/);
    await tolov.click();
    await expect(tolov).toBeHidden();
    expect(hisob().qarzTiyin).toBe(qarzTiyin - summaTiyin);
  });
}

test("what was typed is still there after a look at a document", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "tolov", mijozId: "m-5", hisobId: "h-naqd" });
  await page.getByRole("checkbox", { name: /^S-0083/ }).click();
  await miqdor(page).fill("5000");
  await tugma(page, "S-0083").click();
  await expect(miqdor(page)).toBeHidden();
  await orqaga(page);
  await expect(miqdor(page)).toHaveValue(/^5\s000$/);
  await expect(page.getByRole("checkbox", { name: /^S-0083.*1-navbatda$/ })).toBeChecked();
});

test("a supplier with a phone that is known is asked about once", async ({ page, kir, server, rasm }) => {
  const x = oqtepa(server);
  x.taminotchilar.push({ id: "t-qarzsiz", nom: "Qarzsiz zavod", telefon: null });
  const soni = x.taminotchilar.length;
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "pulBerish", hisobId: "h-naqd" });
  await varaqdan(page, /^Sabab/, /^Avans/);
  await varaqdan(page, /^Kimga/, "Qarzsiz zavod");
  await miqdor(page).fill("1000");
  await expect(tugma(page, /avans berish$/)).toBeEnabled();
  // Until the new one is there, the money has nobody to go to
  await varaqdan(page, /^Kimga/, "Yangi taʻminotchi");
  await expect(tugma(page, /avans berish$/)).toBeDisabled();
  await page.getByLabel("Taʻminotchi nomi").fill("Yangi zavod");
  await page.getByLabel("Telefon").fill(x.mijozlar.find((m) => m.telefon)!.telefon!);
  server.holat.nosozliklar.push({ usul: "POST", yol: "/hamkor", kechikMs: 1000 });
  await tugma(page, "Taʻminotchini qoʻshish").click();
  await expect(page.getByLabel("Taʻminotchi nomi")).not.toBeEditable();
  await expect(page.getByText("Telefon takrorlanmoqda")).toBeVisible();
  await rasm("taminotchi-takror");
  await expect(page.getByText("Saqlandi")).toBeHidden();
  await tugma(page, "Baribir alohida saqlash").click();
  await expect(tugma(page, "Kimga: Yangi zavod")).toBeVisible();
  await expect(tugma(page, /avans berish$/)).toBeEnabled();
  expect(x.taminotchilar).toHaveLength(soni + 1);
});

test("the journal is narrowed, and a filter that fails keeps its controls", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "pulJurnal" });
  await expect(tugma(page, /Tasdiqlangan/).first()).toBeVisible();
  await tugma(page, "Filtrlar").click();
  await varaqdan(page, /^Amal turi/, "Oʻtkazma");
  // A closed sheet gives the focus back: typed before, a key would miss its field
  await expect(tugma(page, /^Amal turi/)).toBeFocused();
  await page.getByLabel("Summadan, soʻm").fill("100");
  await page.getByLabel("Summagacha, soʻm").fill("50");
  await expect(tugma(page, "Natijalarni koʻrsatish")).toBeDisabled();
  await page.getByLabel("Summagacha, soʻm").fill("");
  await tugma(page, "Natijalarni koʻrsatish").click();
  await expect(tugma(page, "Filtrlar, 2 ta tanlangan")).toBeVisible();
  await expect(tugma(page, /Naqd.* → |Bank.* → /).first()).toBeVisible();
  await expect(tugma(page, /Xarid toʻlovi/)).toHaveCount(0);

  server.holat.nosozliklar.push({ yol: "/pul/jurnal", javob: { status: 500 }, marta: 9 });
  await page.getByRole("tab", { name: "Tayyor" }).click();
  await expect(tugma(page, "Qayta urinish")).toBeVisible({ timeout: 15_000 });
  await expect(tugma(page, /→/)).toHaveCount(0);
  await rasm("pulJurnal-xato");
  server.holat.nosozliklar.length = 0;
  await tugma(page, "Qayta urinish").click();
  await expect(tugma(page, /→/).first()).toBeVisible();
});
