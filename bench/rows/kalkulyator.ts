import { type KalkAmali, type KalkHolat, kalkReduktor } from "@/domain/core/kalkulyator";
import { kalkDonalabMatni } from "@/domain/core/vaznKiritish";
import { varaqKorinishi } from "@/domain/trade/kalkVaraq";
import { birChaqiriq, brauzerda, mediana, telefon } from "../olchov";

const SEKINLIK = 4;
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

/** From the press to the finished layout, on the gallery's page. */
const tugmaBosish = () =>
  brauzerda([""], async (brauzer, [server]) => {
    const { page } = await telefon(brauzer, server!, SEKINLIK);
    await page.goto("/#galereya/kalkulyator");
    await page.getByRole("button", { name: "1000 tortish" }).click();
    await page.getByRole("button", { name: "O'chirish" }).click();
    await page.waitForTimeout(1000);
    const natijalar = await page.evaluate(async () => {
      const tugma = (nom: string) => document.querySelector<HTMLElement>(`[aria-label="${nom}"]`)!;
      const vaqtlar: number[] = [];
      for (let i = 0; i < 40; i++) {
        const bosiladigan = tugma(i % 2 === 0 ? "Ko'paytirish" : "O'chirish");
        const boshi = performance.now();
        bosiladigan.click();
        await Promise.resolve();
        document.body.getBoundingClientRect();
        vaqtlar.push(performance.now() - boshi);
        await new Promise((tayyor) => setTimeout(tayyor, 50));
      }
      return vaqtlar.slice(10);
    });
    return mediana(natijalar);
  });

export default {
  "Calculator's rules for a key, 1,000 weighings": async () => {
    const tortishlar = Array.from({ length: 999 }, (_, i) => ({ ming: 1800 + (i % 400), vaqt: "" }));
    return (await birChaqiriq(() => birTortish({ tortishlar, joriy: "" }))) / AMALLAR.length;
  },
  [`Calculator key drawn, 1,000 weighings, ${SEKINLIK} times slower`]: tugmaBosish,
};
