/*
 * Signs in, moves an order's delivery date to the 15th of next month, then starts cancelling what
 * is left of that order, logging network traffic and dialog state against one clock. The log is
 * the main result: the last loop asserts nothing.
 */
import { expect, och, test } from "./asos";
test("tmp", async ({ page, kir }) => {
  const tugma = (name: string | RegExp) => page.getByRole("button", { name });
  await kir("botir");
  await page.goto("/");
  await expect(page.getByRole("tab", { name: "Bugun", exact: true })).toBeVisible();
  await och(page, { nom: "buyurtmalar" });
  await tugma(/^Yangiyo'l/).click();
  await tugma("Boshqa amallar").click();
  await tugma(/^Muddatni surish/).click();
  await tugma(/^Yangi topshirish sanasi: /).click();
  await tugma("Keyingi oy").click();
  await tugma(/^15\./).click();
  await tugma("Tanlash").click();
  await tugma("Davom etish").click();
  // Clock and listeners are set up before the confirming click, so its request is logged too.
  const t0 = Date.now();
  page.on("request", (r) => console.log(Date.now() - t0, "req", r.method(), r.url().slice(-40)));
  page.on("response", (r) => console.log(Date.now() - t0, "res", r.status(), r.url().slice(-40)));
  await tugma("Ha, muddatni surish").click();
  // Prints elapsed time, a label, the number of modals and whether each of three texts is on the
  // page, such as "1,false,true,false".
  const h = async (n: string) => console.log(Date.now() - t0, n, await page.evaluate(() => [document.querySelectorAll("[aria-modal]").length, document.body.innerText.includes("Muddati o'tgan"), document.body.innerText.includes("Bekor qilish sababi"), document.body.innerText.includes("Ha, qoldiqni")].join()));
  await expect(page.getByText("Muddati o'tgan")).toBeHidden();
  await h("a");
  await tugma("Boshqa amallar").click();
  await h("b");
  await tugma(/^Qoldiqni bekor qilish/).click();
  await h("c");
  await page.getByLabel("Bekor qilish sababi").fill("Mijoz olmaydi");
  await h("d");
  await tugma("Davom etish").click();
  // Samples about once every 50 ms, twenty times, to catch short-lived states.
  for (let i = 0; i < 20; i++) {
    await h("e");
    await page.waitForTimeout(50);
  }
});
