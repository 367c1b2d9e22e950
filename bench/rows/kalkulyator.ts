/*
 * Times one calculator key in three settings: the rules alone, a gallery page, and a weighing page
 * with a stored draft. The first runs the reducer and the text functions without a browser. The
 * other two bring a slowed phone page to its calculator and then share `tugmaBosish`, which clicks
 * inside the page itself and returns the median.
 */
import type { Page } from "@playwright/test";
import { type KalkAmali, type KalkHolat, kalkReduktor } from "@/domain/core/kalkulyator";
import { sanaKaliti } from "@/domain/core/sana";
import { kalkDonalabMatni } from "@/domain/core/vaznKiritish";
import { type VaznQoralama, vaznJoyYangila, vaznQoralamaYangi } from "@/domain/core/vaznQoralama";
import { varaqKorinishi } from "@/domain/trade/kalkVaraq";
import { kirilgan } from "@/e2e/kirilgan";
import { birChaqiriq, brauzerda, mediana, telefon } from "../olchov";

const SEKINLIK = 4;
/**
 * Four keys make up one weighing, 5 × 3 and then the add; the first bench divides by this length
 * to get the time of a single key.
 */
const AMALLAR: KalkAmali[] = [
  { tur: "raqam", r: "5" },
  { tur: "kopaytir" },
  { tur: "raqam", r: "3" },
  { tur: "qosh", vaqt: "2026-03-14T08:30:00Z" },
];

/** Types one more weighing, and reckons at each key all that the sheet shows. */
function birTortish(boshi: KalkHolat) {
  let h = boshi;
  for (const amal of AMALLAR) {
    h = kalkReduktor(h, amal);
    varaqKorinishi(h);
    kalkDonalabMatni(h);
  }
}

/** From a key's press to the finished layout. */
async function tugmaBosish(page: Page): Promise<number> {
  await page.waitForTimeout(1000);
  const natijalar = await page.evaluate(async () => {
    const tugma = (nom: string) => document.querySelector<HTMLElement>(`[aria-label="${nom}"]`)!;
    const vaqtlar: number[] = [];
    // The first 10 of the 40 clicks are dropped as warm-up, which leaves 15 of each button.
    for (let i = 0; i < 40; i++) {
      // An erase follows each multiply, so the input doesn't grow from click to click.
      const bosiladigan = tugma(i % 2 === 0 ? "Ko'paytirish" : "O'chirish");
      const boshi = performance.now();
      bosiladigan.click();
      // Lets the microtasks queued by the click run; reading the rectangle then forces the layout,
      // so both fall inside the measured time.
      await Promise.resolve();
      document.body.getBoundingClientRect();
      vaqtlar.push(performance.now() - boshi);
      await new Promise((tayyor) => setTimeout(tayyor, 50));
    }
    return vaqtlar.slice(10);
  });
  return mediana(natijalar);
}

const galereyada = () =>
  brauzerda([""], async (brauzer, [server]) => {
    const { page } = await telefon(brauzer, server!, SEKINLIK);
    await page.goto("/#galereya/kalkulyator");
    await page.getByRole("button", { name: "1000 tortish" }).click();
    await page.getByRole("button", { name: "O'chirish" }).click();
    return tugmaBosish(page);
  });

/** On the page of a weighing, which puts its whole draft on the disk at every key. */
const vaznda = () =>
  brauzerda([""], async (brauzer, [server]) => {
    const { context, page } = await telefon(brauzer, server!, SEKINLIK);
    await kirilgan(context, server!, "botir");
    const vaqt = new Date().toISOString();
    const tortishlar = Array.from({ length: 1000 }, (_, i) => ({ ming: 1500 + (i % 400), vaqt }));
    const bosh = vaznQoralamaYangi("b-024", sanaKaliti(Date.now()), "08:00", ["a", "b", "c"], "YAKKA");
    // The same 1,000 weighings stand under `ESHIK` and in the calculator, which makes the 2,000 of
    // the bench's name.
    const qoralama: VaznQoralama = {
      ...vaznJoyYangila(bosh, "ESHIK", { tortishlar }),
      kalkulyator: { joy: "ORTA", tortishlar, joriy: "1" },
    };
    // An init script runs before the page's own scripts, so the draft is in storage when the app
    // starts. It has to be added before `goto`.
    await context.addInitScript(
      (matn) => localStorage.setItem("hujjat:vazn-qoralama-b-024.json", matn),
      JSON.stringify(qoralama),
    );
    await page.goto("/");
    await page.getByRole("button", { name: /vazn/i }).first().click();
    await page.getByRole("button", { name: "O'chirish" }).waitFor();
    return tugmaBosish(page);
  });

export default {
  "Calculator's rules for a key, 1,000 weighings": async () => {
    // These 999 and the one that `birTortish` types come to 1,000.
    const tortishlar = Array.from({ length: 999 }, (_, i) => ({ ming: 1800 + (i % 400), vaqt: "" }));
    return (await birChaqiriq(() => birTortish({ tortishlar, joriy: "" }))) / AMALLAR.length;
  },
  [`Calculator key drawn, 1,000 weighings, ${SEKINLIK} times slower`]: galereyada,
  [`… with the draft of 2,000 written, ${SEKINLIK} times slower`]: vaznda,
};
