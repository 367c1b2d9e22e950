import type { Page } from "@playwright/test";
import { expect, och, test, tinchlik } from "./asos";
import { kirilgan } from "./kirilgan";
import { sahifalar } from "./marshrutlar";

/** Where null and left out mean different things: none was entered, or it isn't for this user. */
const NULLI_QOLADI = ["nobud", "olinganHisobE7"];
const LAHZA = /^\d{4}-\d\d-\d\dT[\d:]{8}\.\d{3}Z$/;
const BESH_SOAT = 5 * 3_600_000;

/** The same answer from a server that leaves out what is null, and writes its times with microseconds and an offset. */
function boshqaShaklda(x: unknown): unknown {
  if (Array.isArray(x)) return x.map(boshqaShaklda);
  if (typeof x === "string" && LAHZA.test(x))
    return new Date(Date.parse(x) + BESH_SOAT).toISOString().replace("Z", "000+05");
  if (typeof x !== "object" || x === null) return x;
  const bor = Object.entries(x).filter(([kalit, v]) => v !== null || NULLI_QOLADI.includes(kalit));
  return Object.fromEntries(bor.map(([kalit, v]) => [kalit, boshqaShaklda(v)]));
}

/** What the page says, line by line; the clock goes on while it is read. */
const matni = async (page: Page) =>
  (await page.locator("body").innerText()).replace(/\d+:\d\d/g, "").split("\n");

/** The first lines in which two texts differ; none when they are equal. */
function farqi(a: (string | undefined)[], b: string[]) {
  const i = [...a, undefined].findIndex((qator, n) => qator !== b[n]);
  return i < 0 ? [] : [a, b].map((x) => x.slice(i, i + 3).join(" | "));
}

for (const login of ["botir", "jasur"])
  test(`${login} reads the same on every page, however the server writes its answers`, async ({
    browser,
    page,
    server,
    kir,
  }) => {
    test.setTimeout(480_000);
    const boshqasi = await browser.newContext();
    await boshqasi.route("**/api/**", async (route) => {
      const response = await route.fetch();
      const json = await response.json().catch(() => undefined);
      await route.fulfill(json === undefined ? { response } : { response, json: boshqaShaklda(json) });
    });
    await kir(login);
    await kirilgan(boshqasi, server, login);

    const ikkisi = [page, await boshqasi.newPage()];
    const tinch = ikkisi.map((p) => tinchlik(p));
    for (const p of ikkisi) {
      await p.goto("/");
      await expect(p.getByRole("tab").first()).toBeVisible();
    }
    for (const { id, marshrut } of sahifalar(server.holat)) {
      await Promise.all(ikkisi.map((p) => och(p, marshrut)));
      await Promise.all(tinch.map((kut) => kut()));
      // Long lists are drawn bit by bit
      await expect
        .configure({ soft: true, timeout: 5000 })
        .poll(
          async () => {
            const [a, b] = await Promise.all(ikkisi.map(matni));
            return farqi(a!, b!);
          },
          { message: id, intervals: [50] },
        )
        .toEqual([]);
    }
    // A request may still be on its way
    await boshqasi.unrouteAll({ behavior: "ignoreErrors" });
    await boshqasi.close();
  });
