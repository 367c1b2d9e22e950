import { boshBalansi } from "@/server/ledger";
import { expect, oqtepa, test, tugma } from "./asos";

test("a mortality entry is corrected, then voided, and the live heads follow", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await tugma(page, "Tovuq sonini kiritish va tarixini ko'rish").click();
  const tirik = boshBalansi(oqtepa(server), "b-024").tirikBosh!;
  await tugma(page, /Chiqim/)
    .first()
    .click();
  await expect(page.getByText("Kim yozdi")).toBeVisible();
  await rasm("hodisa");
  await tugma(page, "Xato ketdi — tuzataman").click();
  await page.getByLabel("To'g'ri qiymat").fill("99999");
  await page.getByLabel("Nima xato ketdi?").fill("Adashibman");
  await expect(page.getByText(/^Tirik boshdan ko'p: /)).toBeVisible();
  await page.getByLabel("To'g'ri qiymat").fill("1");
  await tugma(page, "Davom etish").click();
  await tugma(page, "Ha, saqlash").click();
  await expect(page.getByText("Asl soni")).toBeVisible();

  // The answer is lost, and the page's own slow reload shows the record corrected: the question doesn't come back
  await tugma(page, "Orqaga").last().click();
  server.holat.nosozliklar.push({ usul: "GET", yol: /\/hodisa\//, kechikMs: 3000 });
  await tugma(page, /Chiqim/)
    .first()
    .click();
  await tugma(page, "Xato ketdi — tuzataman").click();
  await page.getByLabel("To'g'ri qiymat").fill("2");
  await page.getByLabel("Nima xato ketdi?").fill("Ikkita edi");
  await tugma(page, "Davom etish").click();
  server.holat.nosozliklar.push({ usul: "POST", uzil: "keyin" });
  await tugma(page, "Ha, saqlash").click();
  await expect(page.getByText("Yangi qiymat oldingisi bilan bir xil")).toBeVisible();
  await page.getByLabel("To'g'ri qiymat").fill("3");
  await expect(tugma(page, "Davom etish")).toBeEnabled();
  await expect(page.locator("[aria-modal]")).toHaveCount(0);
  await tugma(page, "Yopish").click();
  await tugma(page, "Keraksiz — o'chiraman").click();
  await page.getByLabel("Nega o'chiramiz?").fill("Boshqa partiyaga yozilgan");
  await tugma(page, "Davom etish").click();
  await tugma(page, "Ha, o'chir").click();
  await expect(page.getByText("O'chirilgan — tirik boshga ta'sir qilmaydi")).toBeVisible();
  expect(boshBalansi(oqtepa(server), "b-024").tirikBosh).toBeGreaterThan(tirik);
});
