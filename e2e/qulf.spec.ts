import { createHash } from "node:crypto";
import type { Page } from "@playwright/test";
import { qulfKalit } from "@/data/qulf/qoidalar";
import type { QulfSozlamasi } from "@/data/qulf/turlar";
import { navbatFaylNomi } from "@/queue/ega";
import { saqlanganYozuv } from "@/testing/navbat";
import { expect, test } from "./asos";

const PIN = "2580";
const tuz = "0123456789abcdef".repeat(2);
const SOZLAMA: QulfSozlamasi = {
  yoqilgan: true,
  tuz,
  xesh: createHash("sha256").update(tuz + PIN).digest("hex"),
  oraliqMs: 0,
  xato: 0,
};

const UNUTDIM = "PINni unutdim — parol bilan kirish";

/** Signed in, with the PIN record as the settings leave it. */
const qulfliKir = (page: Page, userId: string) =>
  page.addInitScript(
    ([kalit, matn]) => {
      if (sessionStorage.getItem("sinov-pin")) return;
      sessionStorage.setItem("sinov-pin", "1");
      sessionStorage.setItem(kalit!, matn!);
    },
    [`sir:${qulfKalit(userId)}`, JSON.stringify(SOZLAMA)],
  );

const yozuv = (page: Page, userId: string) =>
  page.evaluate((kalit) => sessionStorage.getItem(kalit), `sir:${qulfKalit(userId)}`);

async function ter(page: Page, pin: string) {
  for (const raqam of pin) await page.getByRole("button", { name: raqam, exact: true }).click();
}

const korinish = (page: Page, holat: "hidden" | "visible") =>
  page.evaluate((h) => {
    Object.defineProperty(document, "visibilityState", { value: h, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
  }, holat);

/** What a finger would hit, and so what the eye sees, in the middle of the page and near its lower edge. */
const yopiqmi = () =>
  [innerHeight / 2, innerHeight - 60].every((y) => {
    const ustki = document.elementFromPoint(innerWidth / 2, y)?.closest("[aria-hidden=true]");
    return ustki?.textContent === "vexora poultry";
  });

test.beforeEach(async ({ page, kir, server }) => {
  const kim = server.holat.foydalanuvchilar.find((f) => f.login === "botir")!;
  await kir("botir");
  await qulfliKir(page, kim.id);
});

test("wrong PINs count over a restart; the fifth signs out and takes the record along", async ({
  page,
  rasm,
}) => {
  await page.goto("/");
  for (const qoldi of [4, 3, 2]) {
    await ter(page, "1111");
    await expect(page.getByText(`Yana ${qoldi} ta urinish qoldi`)).toBeVisible();
  }
  await rasm("qulf");
  await page.reload();
  await ter(page, "1111");
  await expect(page.getByText("Oxirgi urinish")).toBeVisible();
  await ter(page, "1111");
  await expect(page.getByLabel("Parol")).toBeVisible();
  expect(await yozuv(page, "botir")).toBeNull();
});
