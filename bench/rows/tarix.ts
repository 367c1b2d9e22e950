import { kirilgan } from "@/e2e/kirilgan";
import { brauzerda, mediana, telefon } from "../olchov";

const SEKINLIK = 4;
const MARTA = 3;

/** The longest frame while a flock's two years of water are scrolled through. */
const suvTarixiAylanadi = () =>
  brauzerda([""], async (brauzer, [server]) => {
    const natijalar: number[] = [];
    for (let i = 0; i < MARTA; i++) {
      const { context, page } = await telefon(brauzer, server!, SEKINLIK);
      await kirilgan(context, server!, "botir", "chirchiq");
      await page.goto("/");
      await page.getByRole("button", { name: /^Suv/ }).first().click();
      await page
        .getByRole("button", { name: /[Tt]arix/ })
        .first()
        .click();
      await page.getByText("Suv tarixi").waitFor();
      // The list goes on drawing rows ahead of the finger for a while
      await page.waitForTimeout(3000);
      await page.evaluate(() => {
        globalThis.kadrlar = [];
        let oldingi = performance.now();
        const kadr = () => {
          const hozir = performance.now();
          globalThis.kadrlar.push(hozir - oldingi);
          oldingi = hozir;
          requestAnimationFrame(kadr);
        };
        requestAnimationFrame(kadr);
      });
      await page.mouse.move(180, 500);
      for (let k = 0; k < 30; k++) await page.mouse.wheel(0, 400);
      await page.waitForTimeout(500);
      natijalar.push(await page.evaluate(() => Math.max(...globalThis.kadrlar)));
      await context.close();
    }
    return mediana(natijalar);
  });

export default { "Longest frame, two years of a flock's water scroll": suvTarixiAylanadi };
