import { expect, orqaga, test } from "./asos";

test("a money form asks before it drops what was typed, and shows why the account can't pay", async ({
  page,
}) => {
  await page.goto("/#galereya/pulFormasi");
  await page.getByLabel("Miqdor, soʻm").fill("300000");
  await page.getByRole("button", { name: /^Qayerdan/ }).click();
  await page.getByRole("button", { name: /^Asosiy kassa/ }).click();
  // while the closed sheet still fades
  expect(await orqaga(page)).toBe(true);
  await expect(page.getByText("Kiritilganlar saqlanmasinmi?")).toBeVisible();
  await page.getByRole("button", { name: "Davom etish" }).click();
  await expect(page.getByLabel("Miqdor, soʻm")).toHaveValue(/^300\s000$/);

  await expect(page.getByRole("alert")).toContainText("100 000 soʻm yetishmayapti");
  await expect(page.getByRole("button", { name: "Saqlash" })).toBeDisabled();

  await page.getByLabel("Miqdor, soʻm").fill("1000");
  await page.getByRole("button", { name: "Saqlash" }).click();
  await expect(page.getByRole("alert")).toContainText("1 500 soʻm yetishmayapti");

  await page.getByRole("button", { name: "Mart", exact: true }).click();
  await page.getByRole("tab", { name: "Kun" }).click();
  await page.getByRole("tab", { name: "Partiya" }).click();
  await page.getByRole("button", { name: /^B-16/ }).click();
  await expect(page.getByRole("button", { name: "B-16 partiya" })).toBeVisible();
});
