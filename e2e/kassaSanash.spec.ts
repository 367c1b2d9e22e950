import type { Page } from "@playwright/test";
import type { NamunaServer } from "@/server/och";
import { expect, och, oqtepa, orqaga, test, tugma } from "./asos";
import { kirilgan } from "./kirilgan";

const pulTabi = (page: Page) => page.getByRole("tab", { name: "Pul", exact: true }).click();

function kim(server: NamunaServer, login: string) {
  return server.holat.foydalanuvchilar.find((f) => f.login === login)!;
}

test("a blind count with a shortage, reviewed by the owner, becomes a movement", async ({
  page,
  browser,
  server,
  kir,
  rasm,
}) => {
  test.setTimeout(90_000);
  kim(server, "jasur-2").ruxsatlar = ["pul.sverka"];
  await kir("jasur-2");
  await page.goto("/");
  await pulTabi(page);
  await expect(page.getByText("Sanagan summangizni masʻul tasdiqlaydi.")).toBeVisible();
  await tugma(page, "Kassani tekshirish").click();
  await expect(page.getByText("Oxirgi tekshiruv")).toBeVisible();
  const sorovlar: Record<string, unknown>[] = [];
  page.on("request", (s) => {
    if (s.method() === "POST" && s.url().endsWith("/pul/sverka")) sorovlar.push(s.postDataJSON());
  });
  await tugma(page, "Yangi tekshiruv").click();
  await page.getByLabel("Sanalgan summa, soʻm").fill("14000000");
  await page.getByLabel("Izoh, ixtiyoriy").fill("Seyf bilan");
  await tugma(page, "Davom etish").click();
  await expect(tugma(page, "Masʻulga yuborish")).toBeEnabled();
  await expect(page.getByText("Tizim boʻyicha")).toBeHidden();

  // The way back keeps what was typed
  await orqaga(page);
  await expect(page.getByLabel("Sanalgan summa, soʻm")).toHaveValue(/^14\s000\s000$/);
  await tugma(page, "Davom etish").click();
  server.holat.nosozliklar.push({ usul: "POST", yol: "/pul/sverka", kechikMs: 1500 });
  await tugma(page, "Masʻulga yuborish").click();
  await orqaga(page);
  await expect(page.getByText("Tekshiruv natijasi: qayta kiritmang")).toBeVisible();
  await expect(page.getByText(/masʻul koʻrib chiqmoqda/)).toBeVisible();
  await expect(tugma(page, /^Yangi tekshiruv/)).toBeDisabled();
  expect(sorovlar).toEqual([
    { hisobId: "h-naqd", versiya: expect.any(String), sanalganTiyin: 1_400_000_000, izoh: "Seyf bilan" },
  ]);

  const egasi = await browser.newContext({ baseURL: server.manzil });
  await kirilgan(egasi, server, "botir");
  const ega = await egasi.newPage();
  await ega.goto("/");
  await pulTabi(ega);
  await och(ega, { nom: "pulBolimlari" });
  await tugma(ega, "Kassani tekshirish, koʻrib chiqilmoqda").click();
  await tugma(ega, /koʻrib chiqishingizni kutmoqda/).click();
  await expect(ega.getByLabel("Kamomad, 350 000 soʻm")).toBeVisible();
  await rasm("ks-korib", ega);
  await tugma(ega, "Qayta sanashga qaytarish").click();
  await expect(ega.getByText("Qayta sanashga qaytarish uchun sababni yozing")).toBeVisible();
  await tugma(ega, "Tasdiqlash").click();
  await expect(ega.getByText(/350\s000\ssoʻm kamomad sifatida yoziladi/)).toBeVisible();
  await tugma(ega, "Tasdiqlash").last().click();
  await expect(tugma(ega, /^Oxirgi tekshiruv, .*, Tasdiqlangan, farq −350\s000\ssoʻm$/)).toBeVisible();
  await och(ega, { nom: "hisobTarixi", hisobId: "h-naqd" });
  await expect(tugma(ega, /^Kassa kamomadi, .*chiqim 350\s000\ssoʻm$/)).toBeVisible();
  await expect(ega.getByLabel("Qoldiq, 14 000 000 soʻm")).toBeVisible();
  await egasi.close();
});

test("the balance moves during a count, the surplus is confirmed, the answer is lost: one movement", async ({
  page,
  server,
  kir,
}) => {
  for (const f of server.holat.foydalanuvchilar) if (f.login !== "botir") f.ruxsatlar = ["broyler.korish"];
  const { pul } = oqtepa(server).daftar;
  const kalitlar: (string | undefined)[] = [];
  page.on("request", (s) => {
    if (s.method() === "POST" && s.url().endsWith("/pul/sverka"))
      kalitlar.push(s.headers()["idempotency-key"]);
  });
  await kir("botir");
  await page.goto("/");
  await pulTabi(page);
  await och(page, { nom: "pulSverka" });
  await tugma(page, "Yangi tekshiruv").click();
  await page.getByLabel("Sanalgan summa, soʻm").fill("15000000");
  await tugma(page, "Natijani koʻrish").click();
  await expect(page.getByLabel("Ortiqcha, 650 000 soʻm")).toBeVisible();
  const kirim = pul.find((p) => p.hisobId === "h-naqd" && p.turi === "KIRIM" && !p.bekor)!;
  pul.push({ ...kirim, id: "sinov-kirim", summaTiyin: 15_000_000 });

  const tasdiqla = async () => {
    await expect(page.locator("[aria-modal]")).toHaveCount(0);
    await tugma(page, /^Tasdiqlash$/).click();
    await tugma(page, /^Tasdiqlash$/)
      .last()
      .click();
  };
  await tasdiqla();
  await expect(page.getByText("Hisob qoldig'i o'zgardi — qayta sanang")).toBeVisible();
  await expect(page.getByLabel("Tizim boʻyicha, 14 500 000 soʻm")).toBeVisible();
  await tasdiqla();
  await expect(page.getByText("Ortiqchani tasdiqlaysizmi?")).toBeVisible();
  server.holat.nosozliklar.push({ usul: "POST", yol: "/pul/sverka", uzil: "keyin" });
  await tugma(page, "Ortiqchani tasdiqlash").click();
  await expect(page.getByText("Serverga ulanib bo'lmadi — internetni tekshiring").first()).toBeVisible();
  await tasdiqla();
  await expect(tugma(page, /^Oxirgi tekshiruv, .*, Tasdiqlangan, farq \+500\s000\ssoʻm$/)).toBeVisible();
  expect([kalitlar.length, new Set(kalitlar).size, kalitlar[3]]).toEqual([4, 3, kalitlar[2]]);
  expect(pul.filter((p) => p.pulTuri === "SVERKA_ORTIQCHA" && !p.bekor)).toHaveLength(1);
});

test("another account on a slow network: no count against the last one's balance, nor against a stored one", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  const { hisoblar } = oqtepa(server);
  hisoblar.push({ ...hisoblar.find((h) => h.id === "h-naqd")!, id: "h-dokon", nom: "Doʻkon kassasi" });
  await kir("botir");
  await page.goto("/");
  await pulTabi(page);
  await och(page, { nom: "pulSverka" });
  await expect(tugma(page, /^Yangi tekshiruv/)).toBeEnabled();
  server.holat.nosozliklar.push({ yol: "/pul/sverka", kechikMs: 1500, marta: 2 });
  await tugma(page, /^Hisob: /).click();
  await tugma(page, "Doʻkon kassasi").click();
  await expect(tugma(page, "Hisob: Doʻkon kassasi. Almashtirish")).toBeVisible();
  await expect(tugma(page, /^Yangi tekshiruv/)).toBeHidden();
  await tugma(page, /^Yangi tekshiruv/).click();
  await page.getByLabel("Sanalgan summa, soʻm").fill("0");
  await tugma(page, "Natijani koʻrish").click();
  await expect(page.getByText(/^Doʻkon kassasi • /)).toBeVisible();
  await expect(page.getByLabel("Tizim boʻyicha, 0 soʻm")).toBeVisible();

  await tarmoq.uz();
  await och(page, { nom: "pulSanash", hisobId: "h-dokon" });
  await expect(page.getByText("Internet kerak — bu amal navbatga tushmaydi")).toBeVisible();
  await expect(tugma(page, "Natijani koʻrish")).not.toHaveAttribute("aria-busy", "true");
});
