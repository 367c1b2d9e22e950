import type { Locator } from "@playwright/test";
import { expect, test } from "./asos";

/** "1 2|34" is the text with the caret. */
async function qoy(maydon: Locator, holat: string) {
  await maydon.fill(holat.replace("|", ""));
  await maydon.evaluate((m: HTMLInputElement, joy) => m.setSelectionRange(joy, joy), holat.indexOf("|"));
}
const holati = (maydon: Locator) =>
  maydon.evaluate((m: HTMLInputElement) => {
    const joy = m.selectionStart ?? -1;
    return `${m.value.slice(0, joy)}|${m.value.slice(joy)}`;
  });

test("a number field keeps the caret by its digit", async ({ page }) => {
  await page.goto("/#galereya/maydonlar");
  const maydon = page.getByLabel("Summa, soʻm");
  const bos = (tugma: string) => () => page.keyboard.press(tugma);
  const yoz = (matn: string) => () => page.keyboard.insertText(matn);
  const holatlar: [string, () => Promise<void>, string][] = [
    ["1 2|34 567", yoz("9"), "12 9|34 567"],
    ["12 9|34 567", bos("Backspace"), "1 2|34 567"],
    ["1 |234", bos("Backspace"), "1| 234"],
    ["1| 234 567", bos("Backspace"), "|234 567"],
    ["12 |345", bos("Delete"), "1 2|45"],
    ["|1 234", yoz("1\u00a0000"), "10 00|1 234"],
    ["1 234| 567", yoz(" "), "1 234| 567"],
    ["1 234,|5", yoz("2"), "1 234,2|5"],
    ["123|", yoz("4"), "1 234|"],
  ];
  for (const [oldin, ish, keyin] of holatlar) {
    await qoy(maydon, oldin);
    await ish();
    expect(await holati(maydon), oldin).toBe(keyin);
  }
});

test("a screen reader meets a field once: by its name, not by its label and unit as well", async ({
  page,
}) => {
  await page.goto("/#galereya/maydonlar");
  await expect(page.getByLabel("Bosh soni, bosh").first()).toBeVisible();
  const oqiladi = await page.locator("#root").ariaSnapshot();
  expect(oqiladi).not.toMatch(/text: .*(Bosh soni|Muddat|Xaridor|Mijoz|litr|dona)/);
});

test("fields say what is wrong and take what is picked", async ({ page }) => {
  await page.goto("/#galereya/maydonlar");
  const vaqt = page.getByLabel("Vaqt", { exact: true });
  await expect(page.getByText("SS:DD ko'rinishida (masalan 08:00)")).toBeVisible();
  await page.evaluate(() => {
    globalThis.__sinov!.qurilma = {
      elonQil(matn) {
        document.title = matn;
      },
    };
  });
  await vaqt.fill("");
  await vaqt.pressSequentially("0800");
  await expect(vaqt).toHaveValue("08:00");
  await expect(page).toHaveTitle("SS:DD ko'rinishida (masalan 08:00)");
  await expect(page.getByText("SS:DD ko'rinishida (masalan 08:00)")).toBeHidden();

  // Without a date the picker opens on today, which here lies behind the last day allowed
  await page.getByRole("button", { name: "Muddat: —" }).click();
  await expect(page.getByText("20.03.2025", { exact: true })).toBeVisible();
  await expect(page.getByRole("button", { name: "Keyingi oy" })).toBeDisabled();
  await expect(page.getByRole("button", { name: "21.03.2025" })).toBeDisabled();
  await page.getByRole("button", { name: "Oldingi oy" }).click();
  await page.getByRole("button", { name: "28.02.2025" }).click();
  await page.getByRole("button", { name: "Tanlash", exact: true }).click();
  await page.getByRole("button", { name: "Muddat: 28.02.2025" }).click();
  await page.getByRole("button", { name: "01.02.2025" }).click();
  await page.getByRole("button", { name: "Bekor" }).click();
  await page.getByRole("button", { name: "Muddat: 28.02.2025" }).click();
  await expect(page.getByText("28.02.2025", { exact: true }).last()).toBeVisible();
  await page.getByRole("button", { name: "Bekor" }).click();

  await page.getByRole("button", { name: "Xaridor: tanlanmagan" }).click();
  await page.getByRole("button", { name: "Botir aka" }).last().click();
  await expect(page.getByRole("button", { name: "Xaridor: Botir aka" })).toBeVisible();
  await expect(page.getByText("Xaridorni tanlang")).toBeHidden();
  await expect(page.getByRole("button", { name: "Yopiq: Botir aka" })).toBeDisabled();
});

test("the chosen tab comes into view once", async ({ page }) => {
  await page.goto("/#galereya/tanlovlar");
  const yol = page.getByRole("tablist").filter({ has: page.getByRole("tab", { name: "Ona poda" }) });
  const chapi = () => yol.evaluate((y) => y.scrollLeft);
  // Not to the very end: in a browser the font may come later, and make the strip longer
  await expect.poll(chapi).toBeGreaterThan(100);
  await yol.evaluate((y) => y.scrollTo({ left: 0 }));
  // Draws the strip again with the same choice
  await page.getByRole("button", { name: "Qidiruvni tozalash" }).click();
  await expect(page.getByRole("button", { name: "Qidiruvni tozalash" })).toBeHidden();
  await page.waitForTimeout(300);
  expect(await chapi()).toBe(0);
  await page.getByRole("tab", { name: "Broyler-2" }).click();
  await expect.poll(chapi).toBeGreaterThan(0);
});

test("a range of two taps in a flock's two years", async ({ page }) => {
  await page.goto("/#galereya/oraliqKalendar");
  const kun = (sana: string) => page.getByRole("button", { name: sana });
  await expect(kun("20.03.2025, bugun")).toBeInViewport();
  expect(await page.getByRole("button", { name: /^\d\d\.\d\d\.\d{4}/ }).count()).toBeLessThan(200);
  await kun("10.03.2025").click();
  await expect(page.getByText("Davr uchun oxirgi kunni bosing")).toBeVisible();
  await kun("05.03.2025").click();
  await expect(page.getByText("05.03 – 10.03")).toBeVisible();
  await page.getByRole("button", { name: "Tayyor" }).click();
  await page.getByRole("button", { name: '"dan":"2025-03-05","gacha":"2025-03-10"' }).click();
  await page.getByRole("button", { name: /^Butun partiya/ }).click();
  await page.getByRole("button", { name: "Tayyor" }).click();
  await expect(page.getByRole("button", { name: '{"tur":"butun"}' })).toBeVisible();
});
