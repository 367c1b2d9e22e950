import type { Page } from "@playwright/test";
import { kunQosh, qisqaSana, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { Yozuvchi } from "@/server/ledger";
import { expect, oqtepa, orqaga, test, tugma } from "./asos";

const BUGUN = sanaKaliti(Date.now());
const KECHA = kunQosh(BUGUN, -1);

const sahifa = (page: Page, nom: string) => page.getByRole("heading", { name: nom, exact: true });

async function birlikTanla(page: Page, kod: string) {
  await tugma(page, /^Poda: /).click();
  await tugma(page, new RegExp(kod)).click();
  await expect(tugma(page, new RegExp(`^Poda: .*${kod}`))).toBeVisible();
}

async function kunTanla(page: Page, kun: string) {
  await tugma(page, /^Davr: /).click();
  await tugma(page, sanaMatn(kun)).click();
  await tugma(page, "Tayyor").click();
}

test("the day's feed is one press away; a chosen day names its own figures", async ({ page, kir, rasm }) => {
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await rasm("bugun-broyler");
  await tugma(page, /^Yem: /).click();
  await expect(sahifa(page, "Yem")).toBeVisible();
  await orqaga(page);

  await kunTanla(page, KECHA);
  await expect(page.getByText(`${qisqaSana(KECHA)} qaydi`)).toBeVisible();
  await rasm("bugun-kecha");
  await tugma(page, /^Suv: /).click();
  await expect(page.getByText(new RegExp(`-kun · ${sanaMatn(KECHA)}$`))).toBeVisible();
  await rasm("suv-kecha");
  await orqaga(page);
  await birlikTanla(page, "T-07");
  await expect(page.getByText(`${qisqaSana(KECHA)} yig'ildi`)).toBeVisible();
  await rasm("bugun-poda-kecha");
  // Yesterday's feed of a flock belongs to its record; today's has a page of its own
  await tugma(page, /^Yem · /).click();
  await expect(sahifa(page, "Poda kunlik qaydi")).toBeVisible();
  await orqaga(page);
  await kunTanla(page, BUGUN);
  await tugma(page, /^Yem · /).click();
  await expect(sahifa(page, "Yem")).toBeVisible();
});

test("on a morning without a network yesterday's record keeps its name, and today's is still to be entered", async ({
  page,
  server,
  kir,
  tarmoq,
  rasm,
}) => {
  new Yozuvchi(oqtepa(server), "jasur", Date.now()).hodisa({
    tur: "BOSH",
    birlikId: "b-024",
    sana: BUGUN,
    turi: "NOBUD",
    bosh: 4,
    kunlik: true,
  });
  await page.clock.install();
  await kir("botir");
  // What the morning needs is on the phone by then
  await page.goto("/", { waitUntil: "networkidle" });
  const chiqim = tugma(page, "Chiqim: 4 bosh");
  await chiqim.click();
  await expect(sahifa(page, "Tovuq soni")).toBeVisible();
  await orqaga(page);
  // The copies are written to the disk behind the answers
  await page.waitForTimeout(1000);

  await tarmoq.uz();
  await page.clock.fastForward("24:00:00");
  const eskiQayd = page.getByText(`${qisqaSana(BUGUN)} qaydi`);
  await expect(eskiQayd).toBeVisible();
  await page.reload();
  await expect(eskiQayd).toBeVisible();
  await rasm("bugun-oflayn-tong");
  await chiqim.click();
  await expect(sahifa(page, "Chiqim")).toBeVisible();
});

test("a young flock is shown growing, an incubation by its day and then by what hatched", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  const x = oqtepa(server);
  const chiqqanSana = kunQosh(BUGUN, -12 * 7 + 1);
  x.podalar[0] = { ...x.podalar[0]!, id: "t-09", kod: "T-09", chiqqanSana, joylashganSana: chiqqanSana };
  new Yozuvchi(x, "jasur", Date.now()).hodisa({
    tur: "BOSH",
    birlikId: "t-09",
    sana: chiqqanSana,
    turi: "KELDI",
    bosh: 4720,
  });
  const kochadigan = x.inkubatsiyalar.find((i) => i.kod === "I-03")!;
  Object.assign(kochadigan, { qoyilganSana: kunQosh(BUGUN, -18), chiqishReja: kunQosh(BUGUN, 3) });
  await kir("botir");
  await page.goto("/");
  await birlikTanla(page, "T-09");
  await expect(page.getByText("12-hafta · O'stirish davri")).toBeVisible();
  await rasm("bugun-ostirish");
  await birlikTanla(page, "I-03");
  await expect(tugma(page, "Chiqarishga ko'chirish")).toBeVisible();
  await rasm("bugun-inkubatsiya");
  await birlikTanla(page, "I-02");
  await expect(tugma(page, "Jo'jalarni taqsimlash")).toBeVisible();
  await rasm("bugun-natija");
});
