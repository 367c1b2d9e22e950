/*
 * Measures how smoothly the feed chart follows a drag. Every round takes a new browser context on
 * the same sample server, signs in, opens the chart and drags across it; the median of the rounds
 * is the answer, so one odd round doesn't decide it.
 */
import { och } from "@/e2e/asos";
import { kirilgan } from "@/e2e/kirilgan";
import { brauzerda, engUzunKadr, mediana, telefon } from "../olchov";

const SEKINLIK = 4;
const MARTA = 3;

/** The longest frame while a finger goes over the chart of a flock's two years. */
const grafikUstida = () =>
  brauzerda([""], async (brauzer, [server]) => {
    const poda = server!.holat.xojaliklar.find((x) => x.id === "chirchiq")!.podalar[0]!;
    const natijalar: number[] = [];
    for (let i = 0; i < MARTA; i++) {
      const { context, page } = await telefon(brauzer, server!, SEKINLIK);
      await kirilgan(context, server!, "botir", "chirchiq");
      await page.goto("/");
      await och(page, { nom: "analitika", manba: "poda", id: poda.id, bolim: "yem" });
      await page.getByRole("tab", { name: "Grafik" }).click();
      const grafik = page.getByRole("slider").first();
      await grafik.waitFor();
      // Drawing left over from opening the page would otherwise count as the longest frame.
      await page.waitForTimeout(2000);
      const { x, y, width, height } = (await grafik.boundingBox())!;
      natijalar.push(
        await engUzunKadr(page, async () => {
          await page.mouse.move(x + width * 0.9, y + height / 2);
          await page.mouse.down();
          // On a chart 300 wide this goes from 270 to 30, 4 pixels a step.
          await page.mouse.move(x + width * 0.1, y + height / 2, { steps: 60 });
          await page.mouse.up();
        }),
      );
      await context.close();
    }
    return mediana(natijalar);
  });

export default { "Longest frame, a finger over the chart of two years": grafikUstida };
