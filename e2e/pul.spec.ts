import type { Locator } from "@playwright/test";
import { expect, test } from "./asos";

/** The text with the caret as "|"; money texts group their digits with no-break spaces. */
const holati = (maydon: Locator) =>
  maydon.evaluate((m: HTMLInputElement) => {
    const joy = m.selectionStart ?? -1;
    return `${m.value.slice(0, joy)}|${m.value.slice(joy)}`.replaceAll("\u00a0", " ");
  });

test("an amount keeps to its form and the caret to its digit", async ({ page }) => {
  await page.goto("/#galereya/pulForma");
  const maydon = page.getByLabel("Summa, soʻm");
  const bos = (tugma: string) => () => page.keyboard.press(tugma);
  const yoz = (matn: string) => () => page.keyboard.insertText(matn);
  const holatlar: [string, () => Promise<void>, string][] = [
    ["|", yoz("0"), "0|"],
    ["0|", yoz("7"), "7|"],
    ["|", yoz(","), "0,|"],
    ["12|", yoz("."), "12,|"],
    ["123|", yoz("4"), "1 234|"],
    ["1 2|34", yoz("9"), "12 9|34"],
    ["1 |234", bos("Backspace"), "1| 234"],
    ["1| 005", bos("Backspace"), "|5"],
    // pasted
    ["|", yoz(" 1 250\u202f000.50 "), "1 250 000,50|"],
    ["1 |234", yoz("5\u00a06"), "156| 234"],
    // refused: the caret too stays where it was
    ["1 2|34", yoz("a"), "1 2|34"],
    ["12|", yoz("-5"), "12|"],
    ["1 234,5|0", yoz("7"), "1 234,5|0"],
    ["123 456| 789 012", yoz("3"), "123 456| 789 012"],
    ["123 456 789 012,|5", bos("Backspace"), "123 456 789 012,|5"],
  ];
  for (const [oldin, ish, keyin] of holatlar) {
    await maydon.fill(oldin.replace("|", ""));
    await maydon.evaluate((m: HTMLInputElement, joy) => m.setSelectionRange(joy, joy), oldin.indexOf("|"));
    await ish();
    expect(await holati(maydon), oldin).toBe(keyin);
  }

  // Billions lie wholly inside the field, the clear button and the unit beside it
  for (const xom of ["1234567890", "999999999999,99"]) {
    await maydon.fill(xom);
    await expect.poll(() => maydon.evaluate((m) => m.scrollWidth - m.clientWidth), xom).toBe(0);
  }
  await maydon.press("Enter");
  await expect(maydon).not.toBeFocused();
  await page.getByRole("button", { name: "Tozalash" }).first().click();
  await expect(maydon).toHaveValue("");
  await expect(page.getByRole("button", { name: "Tozalash" })).toHaveCount(0);
});

test("a shortage blocks by fresh balances and only warns by cached ones", async ({ page, tarmoq }) => {
  await page.goto("/#galereya/pulForma");
  const saqla = page.getByRole("button", { name: "Saqlash" });
  const toliq = page.getByText("100 000 soʻm yetishmayapti", { exact: true });
  const yumshoq = page.getByText("Oxirgi maʻlum qoldiq 09.03 14:05 boʻyicha: 100 000 soʻm yetishmayapti");
  await page.getByLabel("Summa, soʻm").fill("300000");
  await expect(toliq).toBeVisible();
  await expect(saqla).toBeDisabled();

  // Without a network the very same balance is only the last one known
  await tarmoq.uz();
  await expect(yumshoq).toBeVisible();
  await expect(saqla).toBeEnabled();
  await tarmoq.ula();
  await expect(saqla).toBeDisabled();

  await page.getByRole("tab", { name: "Keshdan" }).click();
  await expect(yumshoq).toBeVisible();
  await expect(toliq).toBeHidden();
  await saqla.click();
  await expect(page.getByRole("button", { name: "Saqlandi" })).toBeVisible();

  await page.getByRole("button", { name: /^Asosiy kassa/ }).click();
  await page
    .getByRole("button", { name: /^Ferma kassasi, Qoldiq 200 000 soʻm · 09.03 14:05 holati · eski/ })
    .click();
  await expect(
    page.getByText("Oxirgi maʻlum qoldiq 09.03 14:05 boʻyicha hisobda 200 000 soʻm bor — saqlansa −100 000"),
  ).toBeVisible();
});

test("a money page: compact header, buttons above the keyboard", async ({ page }) => {
  await page.goto("/#galereya/pulForma");
  const sarlavha = page.getByRole("heading", { name: "Taʼminotchiga pul berish" });
  const saqla = page.getByRole("button", { name: "Saqlash" });
  const pasti = async () => {
    const quti = await saqla.boundingBox();
    return quti!.y + quti!.height;
  };
  await expect(sarlavha).toHaveCount(1);
  const joyi = await pasti();
  await page.getByLabel("Komissiya, soʻm").click();
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(300));
  await expect.poll(pasti).toBe(740 - 300 - 14);
  await expect(page.getByLabel("Komissiya, soʻm")).toBeInViewport({ ratio: 1 });
  await expect(sarlavha).toHaveCount(2);
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(0));
  await expect.poll(pasti).toBe(joyi);
});

test("a picker searches long lists and starts each time anew", async ({ page }) => {
  await page.goto("/#galereya/pulRoyxat");
  const qidiruv = page.getByLabel("Qidirish…");
  await page.getByText("500 ta mijoz").click();
  await qidiruv.fill("3 450 000 ");
  await expect(
    page.getByRole("button", { name: "Botir Karimov 4, Qarzi 3 450 000 soʻm, tanlangan" }),
  ).toBeVisible();
  await qidiruv.fill("yoʻq odam");
  await expect(page.getByText("Topilmadi")).toBeVisible();
  await expect(page.getByRole("button", { name: "Yangi mijoz" })).toBeVisible();
  await page.getByRole("button", { name: "Varaqni yopish" }).click({ position: { x: 20, y: 20 } });
  await expect(qidiruv).toBeHidden();
  await page.getByText("500 ta mijoz").click();
  await expect(qidiruv).toHaveValue("");
  await page.getByRole("button", { name: "Toʻychi Ergashev 2", exact: true }).click();
  await expect(qidiruv).toBeHidden();

  await page.getByText("6 ta mijoz").click();
  await expect(page.getByRole("button", { name: "Toʻychi Ergashev 2, tanlangan" })).toBeVisible();
  await expect(qidiruv).toBeHidden();
});
