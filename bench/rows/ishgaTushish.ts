import type { Browser } from "@playwright/test";
import { kirilgan } from "@/e2e/kirilgan";
import type { NamunaServer } from "@/server/och";
import { brauzerda, mediana, telefon } from "../olchov";

const MARTA = 11;
const BELGI = "mazmun ";

/** What a phone keeps of somebody who is signed in and has looked round. */
async function ishlatilganTelefon(brauzer: Browser, server: NamunaServer) {
  const { context, page } = await telefon(brauzer, server, 1);
  await kirilgan(context, server, "botir");
  await page.goto("/");
  await page.getByText("Bugungi qayd").waitFor();
  // The copies for the next start are written once the page stands
  await page.waitForTimeout(5000);
  const sirlar = await page.evaluate(() => ({ ...sessionStorage }));
  const holat = await context.storageState({ indexedDB: true });
  await context.close();
  return { holat, sirlar };
}

type Xotira = Partial<Awaited<ReturnType<typeof ishlatilganTelefon>>>;

/**
 * Milliseconds from each start to the moment when text stands on the screen, and no spinner. From the third start on
 * the browser has the code compiled, as a phone always has.
 */
async function mazmungacha(
  brauzer: Browser,
  server: NamunaServer,
  sekinlik: number,
  { holat, sirlar }: Xotira = {},
  marta = 1,
): Promise<number[]> {
  const { context, page } = await telefon(brauzer, server, sekinlik, holat);
  await context.addInitScript(
    ([yozuvlar, belgi]) => {
      Object.assign(sessionStorage, yozuvlar);
      const kuzatuvchi = new MutationObserver(() => {
        const ildiz = document.getElementById("root");
        if (!ildiz?.textContent || ildiz.querySelector("[role=progressbar]")) return;
        kuzatuvchi.disconnect();
        const matnBor = performance.now();
        new PerformanceObserver((chizilganlar) => {
          const kadr = chizilganlar.getEntries().find(({ startTime }) => startTime >= matnBor);
          if (kadr) console.info(belgi + kadr.startTime);
        }).observe({ type: "largest-contentful-paint", buffered: true });
      });
      kuzatuvchi.observe(document, { childList: true, subtree: true });
    },
    [sirlar ?? {}, BELGI] as const,
  );
  // Told by the page: to ask it would slow it down
  const natija: number[] = [];
  for (let i = 0; i < marta; i++) {
    if (i > 0) await page.waitForTimeout(2500);
    const xabar = page.waitForEvent("console", (m) => m.text().startsWith(BELGI));
    await page.goto("/", { waitUntil: "commit" });
    natija.push(Number((await xabar).text().slice(BELGI.length)));
  }
  await context.close();
  return natija;
}

/** The app beside one of the same libraries that does nothing, turn by turn. */
const solishtir = (sekinlik: number, tayyorKod = false) =>
  brauzerda(["", "bench/emptyApp"], async (brauzer, [ilova, bosh]) => {
    const xotira = await ishlatilganTelefon(brauzer, ilova!);
    // It can be reached, but no answer comes in time
    ilova!.holat.nosozliklar.push({ marta: Number.POSITIVE_INFINITY, kechikMs: 3000 });
    const natija: [number[], number[]] = [[], []];
    const [turlar, marta] = tayyorKod ? [1, MARTA] : [MARTA + 1, 1];
    for (let i = 0; i < turlar; i++) {
      natija[0].push(...(await mazmungacha(brauzer, ilova!, sekinlik, xotira, marta)));
      natija[1].push(...(await mazmungacha(brauzer, bosh!, sekinlik, {}, marta)));
    }
    // The first ones warm the browser up
    const [a, b] = natija.map((xs) => mediana(xs.slice(tayyorKod ? 3 : 1))) as [number, number];
    return `${a.toFixed(0)} ms, empty app ${b.toFixed(0)} ms: ${(a / b).toFixed(2)} times`;
  });

export default {
  "Start to first content, signed in, slowed 4 times": () => solishtir(4),
  "Start to first content, signed in, slowed 6 times": () => solishtir(6),
  "The same with compiled code, slowed 4 times": () => solishtir(4, true),
};
