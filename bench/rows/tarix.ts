import { kirilgan } from "@/e2e/kirilgan";
import { aylantir, brauzerda, engUzunKadr, mediana, telefon } from "../olchov";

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
      natijalar.push(await engUzunKadr(page, () => aylantir(page)));
      await context.close();
    }
    return mediana(natijalar);
  });

export default { "Longest frame, two years of a flock's water scroll": suvTarixiAylanadi };
