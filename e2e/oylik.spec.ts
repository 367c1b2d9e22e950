import type { Page } from "@playwright/test";
import { hisobQoldigi } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { xodimKartasi } from "@/server/views/xodimPuli";
import { expect, och, oqtepa, test, tugma } from "./asos";

const MLN = 100_000_000;
const summa = (page: Page) => page.getByLabel("Summa, soʻm");

/** Jasur is owed 1.5 mln of this month, Zafar all of his 4; Olim has an open advance. */
function xodimlar(server: NamunaServer) {
  const x = oqtepa(server);
  const zafarniki = x.daftar.pul.findLast((p) => p.xodimId === "zafar" && !p.bekor)!;
  zafarniki.bekor = true;
  const davr = zafarniki.sana.slice(0, 7);
  const olgan = (id: string) => {
    const xodim = server.holat.foydalanuvchilar.find((f) => f.id === id)!;
    const { tolanganNaqdTiyin, berilganAvansTiyin } = xodimKartasi(x, xodim, davr).xulosa;
    return tolanganNaqdTiyin + berilganAvansTiyin;
  };
  const hammasi = () => ({ jasur: olgan("jasur"), zafar: olgan("zafar"), olim: olgan("olim") });
  return { x, davr, hammasi };
}

test("on a slow network nobody gets another's wage, and nobody his own twice", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const { hammasi } = xodimlar(server);
  const boshi = hammasi();
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xodimlarPuli" });
  await tugma(page, /^Avanslar/).click();
  await rasm("xodimlarPuli");
  await tugma(page, /^Jasur Toʻxtayev/).click();
  await expect(page.getByText(/^Toʻlanishi kerak •/)).toBeVisible();
  await rasm("xodimPul");
  await tugma(page, "Ish haqi toʻlash").click();
  await expect(summa(page)).toHaveValue(/^1\s500\s000$/);
  await rasm("xodimTolov");

  server.holat.nosozliklar.push({ usul: "GET", yol: "/pul/xodim/zafar", kechikMs: 2500 });
  await tugma(page, /^Xodim: /).click();
  await page
    .getByRole("button", { name: "Zafar Ergashev" })
    .or(page.getByRole("radio", { name: "Zafar Ergashev" }))
    .click();
  await expect(tugma(page, "Xodim: Zafar Ergashev")).toBeVisible();
  await expect(summa(page)).toHaveValue("");
  await expect(tugma(page, "Toʻlovni tasdiqlash")).toBeDisabled();
  await rasm("xodimTolov-kutadi");
  await expect(summa(page)).toHaveValue(/^4\s000\s000$/);

  server.holat.nosozliklar.push({ usul: "POST", yol: /tolov$/, kechikMs: 800 });
  await tugma(page, "Toʻlovni tasdiqlash").dblclick();
  await expect(tugma(page, "Xodim: Zafar Ergashev")).toBeDisabled();
  await expect(page.getByText("Ish haqi · Zafar Ergashev")).toBeVisible();
  expect(hammasi()).toEqual({ ...boshi, zafar: boshi.zafar + 4 * MLN });

  // The answer gets lost: the payment waits in the queue, and goes out again under its own key
  await tugma(page, "Ish haqi toʻlash").click();
  await expect(summa(page)).toHaveValue(/^1\s500\s000$/);
  server.holat.nosozliklar.push({ usul: "POST", yol: /tolov$/, uzil: "keyin" });
  await tugma(page, "Toʻlovni tasdiqlash").click();
  await expect(page.getByText("Yuborilmagan yozuv yoʻq")).toBeVisible({ timeout: 25_000 });
  await och(page, { nom: "xodimTolov", xodimId: "jasur" });
  await expect(page.getByLabel(/^Toʻlanishi kerak 0/)).toBeVisible();
  await expect(tugma(page, "Toʻlovni tasdiqlash")).toBeDisabled();
  expect(hammasi()).toEqual({ ...boshi, zafar: boshi.zafar + 4 * MLN, jasur: boshi.jasur + 1.5 * MLN });
});

test("an advance that waits on the phone is warned of before it is given twice", async ({
  page,
  kir,
  server,
  tarmoq,
  rasm,
}) => {
  const { hammasi } = xodimlar(server);
  const boshi = hammasi();
  const forma = { nom: "xodimTolov", xodimId: "zafar", segment: "AVANS" };
  await kir("botir");
  await page.goto("/");
  await och(page, forma);
  await summa(page).fill("1000000");
  await tarmoq.uz();
  await tugma(page, "Toʻlovni tasdiqlash").click();
  await expect(page.getByText("Qoralama saqlandi")).toBeVisible();
  await och(page, forma);
  await expect(page.getByText(/^1 ta yozuv navbatda/)).toBeInViewport({ ratio: 1 });
  await rasm("xodimTolov-navbatda");
  await tarmoq.ula();
  await expect(page.getByText(/yozuv navbatda/)).toBeHidden({ timeout: 25_000 });
  expect(hammasi()).toEqual({ ...boshi, zafar: boshi.zafar + MLN });
});

test("an account that can't pay leaves the form open, and the next press pays once", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const { x, hammasi } = xodimlar(server);
  const boshi = hammasi();
  await kir("botir");
  await page.goto("/");
  // Whether the account may go below zero isn't known, so only the server can tell
  server.holat.nosozliklar.push({ yol: "/pul/hisoblar", javob: { status: 503 }, marta: 99 });
  await och(page, { nom: "xodimTolov", xodimId: "olim", segment: "AVANS" });
  await summa(page).fill(String(hisobQoldigi(x, "h-naqd") / 100 + 1));
  await tugma(page, "Toʻlovni tasdiqlash").click();
  await expect(page.getByText(/1\ssoʻm yetishmayapti/)).toBeVisible();
  await rasm("xodimTolov-mablag");
  await tugma(page, "Summani oʻzgartirish").click();
  await expect(summa(page)).toBeFocused();
  await summa(page).fill("100000");
  await expect(page.getByText(/yetishmayapti/)).toBeHidden();
  await tugma(page, "Toʻlovni tasdiqlash").click();
  await expect(summa(page)).toBeHidden();
  expect(hammasi()).toEqual({ ...boshi, olim: boshi.olim + MLN / 10 });
});

test("a month that can't be loaded leaves the search and the month to go back with", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xodimlarPuli" });
  await page.getByLabel("Xodimni qidirish…").fill("olim");
  await expect(tugma(page, /^Olim/)).toBeVisible();
  await expect(tugma(page, /^Jasur/)).toBeHidden();
  server.holat.nosozliklar.push({ yol: "/pul/xodimlar", javob: { status: 500 }, marta: 3 });
  const oy = page.getByRole("button", { name: /^[A-Z][a-z]+ \d{4}$/ });
  const hozirgi = (await oy.textContent())!;
  await oy.click();
  await page.locator("[aria-modal]").getByRole("button").nth(4).click();
  await expect(tugma(page, "Qayta urinish")).toBeVisible();
  await expect(page.getByLabel("Xodimni qidirish…")).toHaveValue("olim");
  await rasm("xodimlarPuli-xato");
  server.holat.nosozliklar.length = 0;
  await oy.click();
  await page
    .locator("[aria-modal]")
    .getByRole("button", { name: hozirgi.slice(0, 8) })
    .click();
  await expect(tugma(page, /^Olim/)).toBeVisible();
  await tugma(page, "Hisoblash uchun: Oylik yozish").click();
  await expect(tugma(page, `Davr: ${hozirgi.slice(0, 8)}`)).toBeVisible();
});

test("the owner's money: both sides, and back from a loan's form to the loans", async ({
  page,
  kir,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "egaMablagi" });
  await expect(page.getByText("Davrda sof kiritilgan")).toBeVisible();
  await rasm("ega-kapital");
  await page.getByRole("tab", { name: "Egadan qarz" }).click();
  await rasm("ega-qarz");
  await tugma(page, "Qarz olish").click();
  await tugma(page, "Yopish").click();
  await expect(page.getByText("Egaga qaytarilishi kerak")).toBeVisible();
});
