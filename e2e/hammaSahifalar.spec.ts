import type { Page } from "@playwright/test";
import { can } from "@/access/ruxsat";
import { expect, och, test } from "./asos";
import { sahifalar } from "./marshrutlar";

/** Titles without a page of their own yet, by design. */
const QURILMAGAN = new Set(["pulAylanma"]);
const PUL = /\d[\d\s.,]*\s*(mln|mlrd|ming)?\s*so['ʻʼ‘]m/;

/** Every amount in an answer of the server, by its path. */
function summalar(x: unknown, yol = ""): string[] {
  if (typeof x !== "object" || x === null) return [];
  return Object.entries(x).flatMap(([k, v]) =>
    /Tiyin$/.test(k) && typeof v === "number" && v !== 0 ? [`${yol}.${k}`] : summalar(v, `${yol}.${k}`),
  );
}

/** What the page asked for has come, and no part of it is still loading. */
async function tinch(page: Page, kutilmoqda: ReadonlySet<unknown>) {
  await page.evaluate(() => new Promise((t) => requestAnimationFrame(() => requestAnimationFrame(t))));
  await expect
    .poll(
      async () =>
        kutilmoqda.size === 0 &&
        (await page.getByText("Yuklanmoqda…").or(page.getByLabel("Yuklanmoqda")).filter({ visible: true }).count()),
      { intervals: [20, 50, 50, 100] },
    )
    .toBe(0);
}

for (const login of ["botir", "dilnoza", "nigora", "zafar", "olim", "jasur"])
  test(`${login}: every page opens, and shows nothing closed to its reader`, async ({
    page,
    kir,
    server,
    xatolar,
  }) => {
    test.setTimeout(240_000);
    const kim = server.holat.foydalanuvchilar.find((f) => f.id === login)!;
    const pulsiz = !can(kim, "pul.korish");
    const topilgan: string[] = [];
    let joyi = "";
    const kutilmoqda = new Set<unknown>();
    page.on("request", (s) => s.url().includes("/api/") && kutilmoqda.add(s));
    page.on("requestfailed", (s) => kutilmoqda.delete(s));
    page.on("requestfinished", async (s) => {
      const javob = await s.response();
      const yol = new URL(s.url()).pathname.replace("/api/v1", "");
      const qayer = `${joyi}: ${s.method()} ${yol}`;
      const status = javob?.status() ?? 0;
      if (status >= 400) topilgan.push(`${qayer} → ${status}`);
      else if (pulsiz)
        for (const s of new Set(summalar(await javob?.json().catch(() => null)).map((y) => y.replace(/\.\d+/g, "[]"))))
          topilgan.push(`${qayer} ${s}`);
      kutilmoqda.delete(s);
    });
    await kir(login);
    await page.goto("/");
    const boshi = Date.now();
    for (const { id, marshrut } of sahifalar(server.holat)) {
      joyi = id;
      await och(page, marshrut);
      await tinch(page, kutilmoqda).catch(() => topilgan.push(`${id}: still loading`));
      const matn = await page.locator("body").innerText();
      if (matn.trim().length < 20) topilgan.push(`${id}: empty`);
      if (matn.includes("ko'rsatib bo'lmadi")) topilgan.push(`${id}: a part was not drawn`);
      if (matn.includes("keyingi bosqichda quriladi") && !QURILMAGAN.has(id)) topilgan.push(`${id}: placeholder`);
      if (/undefined|NaN|\[object/.test(matn)) topilgan.push(`${id}: ${matn.match(/.*(undefined|NaN|\[object).*/)?.[0]}`);
      const summa = pulsiz && matn.match(PUL);
      if (summa) topilgan.push(`${id}: shows ${summa[0]}`);
      for (const x of xatolar.splice(0)) if (!x.startsWith("Failed to load resource")) topilgan.push(`${id}: ${x.slice(0, 200)}`);
    }
    console.log(login, Date.now() - boshi);
    expect(topilgan).toEqual([]);
  });
