import type { Page } from "@playwright/test";
import { somMatn } from "@/domain/core/pul";
import { sonMatn } from "@/domain/core/son";
import { hisobQoldigi, qoldiqMing } from "@/server/ledger";
import { expect, och, oqtepa, orqaga, tanla, test, tugma } from "./asos";

async function toldir(page: Page, maydonlar: Record<string, string>) {
  for (const [nom, matn] of Object.entries(maydonlar))
    await page.getByRole("textbox", { name: new RegExp(`^${nom}`) }).fill(matn);
}

test("a hatchery's day: eggs collected, set, candled, hatched, chicks kept and sold; all pages agree", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  test.setTimeout(180_000);
  const x = oqtepa(server);
  const ahvol = () => ({
    oziq: qoldiqMing(x, "tx-1") / 1000,
    naslli: qoldiqMing(x, "tx-2") / 1000,
    kassa: hisobQoldigi(x, "h-naqd"),
  });
  const oldin = ahvol();
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "podalar" });
  await tugma(page, "Partiya boshlash").click();
  await expect(page.getByText("B-027 · Partiya")).toBeVisible();

  await och(page, { nom: "onaYigim", flockId: "o-03" });
  await toldir(page, { Inkubatsiyaga: "500", Oziq: "40", Singan: "2" });
  await tugma(page, "Yig'imni saqlash").click();
  await tugma(page, "Inkubatorga ajratish").click();
  await toldir(page, { Miqdor: "200", Lotok: "N-01" });
  await tanla(page, "Inkubator", "Inkubator 2");
  await tugma(page, "Ajratishni saqlash").click();
  await expect(page.getByText(/^200 dona · Inkubator 2/)).toBeVisible();
  const lot = x.lotlar.findLast((l) => l.mahsulotId === "tx-2")!;
  await och(page, { nom: "tuxum", flockId: "o-03" });
  await tugma(page, "Boshqa amallar").click();
  await tugma(page, /^Tuxum partiyalari/).click();
  await page
    .locator("[aria-modal]")
    .getByText(/ 40 butun/)
    .click();
  await tugma(page, "Saralash").click();
  await toldir(page, { Yirik: "30", "O'rta": "10", Mayda: "0" });
  await tugma(page, "Saralashni tasdiqlash").click();
  await expect(page.getByText("Yirik 30 · O'rta 10 · Mayda 0")).toBeVisible();
  expect(ahvol()).toEqual({ ...oldin, oziq: oldin.oziq + 40, naslli: oldin.naslli + 500 });

  await och(page, { nom: "tuxumQoyish" });
  await tanla(page, "Apparat", /^Inkubator 2/);
  await toldir(page, {
    [`${lot.kod} .*rezerv N-01`]: "200",
    [`${lot.kod} .*qo'yilishga tayyor 300`]: "300",
    Lotoklar: "N",
  });
  await tugma(page, "Qo'yishni tasdiqlash").click();
  await expect(tugma(page, "Tekshiruv yozish")).toBeVisible();
  await och(page, { nom: "inkMuhit", batchId: x.inkubatsiyalar.at(-1)!.id });
  await toldir(page, { Vaqt: "07:30", "O'lchangan harorat": "37,55", "O'lchangan namlik": "0" });
  await tanla(page, "Aylantirish holati", "Tekshirildi");
  await tugma(page, "Qaydni saqlash").click();
  await tugma(page, "Tekshiruv yozish").click();
  await tanla(page, "Qamrov", "To'liq");
  await toldir(page, { Lotok: "N", Tekshirilgan: "500", Tiniq: "40", Rivojlanish: "10" });
  await tugma(page, "Tekshiruvni saqlash").click();
  await tugma(page, /^Holat: /).click();
  await tugma(page, "Chiqarishga ko'chirish").click();
  await tanla(page, "Qabul apparati", /^Chiqarish 1/);
  await toldir(page, { "Ko'chirilgan": "450", Lotoklar: "H" });
  await tugma(page, "Ko'chirishni tasdiqlash").click();
  await tugma(page, /^Jo'ja chiqishi/).click();
  await toldir(page, { "Urug'langan": "460", Chiqqan: "420", "Sog'lom": "400", Saralangan: "20" });
  await tugma(page, "Natijani tasdiqlash").click();
  await expect(tugma(page, "Natijani tasdiqlash")).toBeHidden();
  await orqaga(page);

  await tugma(page, "Jo'jalarni taqsimlash").click();
  await tanla(page, "Broyler partiyasi", "B-027");
  await tanla(page, "Mas'ul", /^Olim/);
  await toldir(page, { Partiyaga: "301", Sotishga: "100" });
  await expect(tugma(page, "Taqsimlashni tasdiqlash")).toBeDisabled();
  await toldir(page, { Partiyaga: "250" });
  await tugma(page, "Taqsimlashni tasdiqlash").click();
  await expect(page.getByLabel("Miqdor (bosh), bosh")).toHaveValue("100");
  await page.getByLabel("Narx (so'm/bosh), so'm").fill("9000");
  await tugma(page, "To'lovga o'tish").click();
  await tanla(page, "Pul hisobi", /^Naqd/);
  await tugma(page, "Savdoni tasdiqlash").click();
  await expect(page.getByRole("group", { name: "Jami: 900 000 so'm" })).toBeVisible();

  const { id: batchId } = x.inkubatsiyalar.at(-1)!;
  await och(page, { nom: "inkZanjir", batchId });
  for (const [nom, izoh] of [
    ["Ona poda", "O-03"],
    [`Tuxum partiyasi ${lot.kod}`, "O-03 · 500 dona"],
    ["Inkubator partiyasi I-06", "500 tuxum"],
    ["Sog'lom jo'ja", "400 bosh"],
    ["B-027 ga", "250 bosh"],
    ["Sotilgan", "100 bosh"],
    ["Taqsimlanmagan", "50 bosh"],
  ])
    await expect(page.getByLabel(`${nom}, ${izoh}`, { exact: true })).toBeVisible();
  await rasm("nasl-zanjir");
  await tugma(page, /^B-027 ga/).click();
  await expect(page.getByText(/^250 keldi/)).toBeVisible();
  // The farm's own chicks were bought from nobody: no price is missing, and their number isn't the purchase's
  await expect(page.getByText(/Jo'ja narxi kiritilmagan/)).toBeHidden();
  await och(page, { nom: "jojaTuzatish", batchId: x.partiyalar.at(-1)!.id });
  await expect(page.getByText("Jo'ja o'z inkubatoringizdan kelgan")).toBeVisible();

  const hozir = ahvol();
  expect(hozir).toEqual({ oziq: oldin.oziq + 40, naslli: oldin.naslli, kassa: oldin.kassa + 90_000_000 });
  await och(page, { nom: "tuxum", flockId: "o-03" });
  await expect(page.getByLabel(new RegExp(`^Ombor, ${sonMatn(hozir.oziq)} dona`))).toBeVisible();
  await och(page, { nom: "tuxumPartiya", lotId: lot.id });
  await expect(page.getByText("To'liq ajratilgan")).toBeVisible();
  await och(page, { nom: "pulHisoblari" });
  await expect(page.getByText(somMatn(hozir.kassa)).first()).toBeVisible();
  // The last reading of this machine was of eggs that have left it
  await och(page, { nom: "inkubatorApparat", id: "a-2" });
  await expect(page.getByText("38 °C")).toBeVisible();
  await tugma(page, "Muhit yozish").click();
  await expect(page.getByText("Inkubator 2 · I-04")).toBeVisible();
});
