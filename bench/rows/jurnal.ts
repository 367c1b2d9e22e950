/*
 * Measures how smoothly the money journal scrolls on a phone page slowed by `SEKINLIK`. The rows
 * of the server's own answer are multiplied to 5,000 in the route handler, so the page gets a long
 * list of the real shape. Each run opens its own context and closes it after measuring, and the
 * median of the runs' longest frames is the result.
 */
import type { PulJurnaliJavobi } from "@/data/money/javoblar";
import { kunQosh } from "@/domain/core/sana";
import { och } from "@/e2e/asos";
import { kirilgan } from "@/e2e/kirilgan";
import { aylantir, brauzerda, engUzunKadr, mediana, telefon } from "../olchov";

const SEKINLIK = 4;
const MARTA = 3;
const SONI = 5000;

/** The same few documents again and again, 20 a day. */
function kopaytir({ qatorlar, ...javob }: PulJurnaliJavobi): PulJurnaliJavobi {
  const boshi = qatorlar[0]!.sana;
  // Rows repeat by `i % qatorlar.length` but get their own id, and the date steps back after every
  // 20: rows 0 to 19 keep the first row's date, row 20 is a day earlier, row 4999 is 249 days
  // earlier.
  const hammasi = Array.from({ length: SONI }, (_, i) => ({
    ...qatorlar[i % qatorlar.length]!,
    id: `j-${i}`,
    sana: kunQosh(boshi, -Math.floor(i / 20)),
  }));
  return { ...javob, qatorlar: hammasi, keyingiKursor: null };
}

/** The longest frame while the money journal is scrolled through. */
const jurnalAylanadi = () =>
  brauzerda([""], async (brauzer, [server]) => {
    const natijalar: number[] = [];
    for (let i = 0; i < MARTA; i++) {
      const { context, page } = await telefon(brauzer, server!, SEKINLIK);
      await kirilgan(context, server!, "botir");
      await page.route("**/pul/jurnal?*", async (route) => {
        const response = await route.fetch();
        await route.fulfill({ response, json: kopaytir(await response.json()) });
      });
      await page.goto("/");
      await och(page, { nom: "pulJurnal" });
      await page.getByText("Bugun", { exact: true }).first().waitFor();
      await page
        .getByRole("button", { name: /Tasdiqlangan/ })
        .first()
        .waitFor();
      // The list goes on drawing rows ahead of the finger for a while
      await page.waitForTimeout(3000);
      natijalar.push(await engUzunKadr(page, () => aylantir(page)));
      await context.close();
    }
    return mediana(natijalar);
  });

export default { "Longest frame, a money journal of 5,000 documents scrolls": jurnalAylanadi };
