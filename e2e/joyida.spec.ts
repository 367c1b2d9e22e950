import type { Page, Route } from "@playwright/test";
import { expect, och, test, tinchlik } from "./asos";
import { sahifalar } from "./marshrutlar";

/** Pages by their `id` in `marshrutlar.ts`. */
const SAHIFALAR = {
  money: [
    "pulHisoblari",
    "hisobTarixi",
    "pulSverka",
    "pulOqim",
    "pulQarzlar",
    "xodimlarPuli",
    "xodimPul",
    "tolov-2",
    "pulBerish-2",
  ],
  trade: ["xaridlar", "xaridBolimi", "yangiSavdo", "savdoMijoz"],
  farm: [
    "podalar",
    "partiya",
    "vaznOlchash",
    "podaQayd",
    "tuxumYigim",
    "onaYigim",
    "soyishlar",
    "analitika",
    "hisobotlar",
    "umumiyStat",
    "fermalar",
    "xodimParol",
  ],
};

interface Boshqaruv {
  x: Element;
  nom: string;
  quti: DOMRect;
}

/** Which controls have moved, or given their place to others, since the last look. */
const siljiganlar = (page: Page): Promise<string[]> =>
  page.evaluate(async () => {
    const ENG_KOP = 10;
    const BOSHQARUV =
      "[role=button],[role=link],[role=tab],[role=radio],[role=checkbox],[role=switch],input,textarea";
    const nomi = (x: Element) => x.getAttribute("aria-label") ?? x.textContent;
    const hammasi = (): Boshqaruv[] =>
      [...document.querySelectorAll(BOSHQARUV)].map((x) => {
        return { x, nom: nomi(x), quti: x.getBoundingClientRect() };
      });
    const ustidagi = ({ x, y, width, height }: DOMRect) =>
      document.elementFromPoint(x + width / 2, y + height / 2)?.closest(BOSHQARUV);

    // What has just come finds its place in the first frames, once its size has been told by a timer
    let oxirgi = "";
    for (let turgan = 0; turgan < 3; turgan++) {
      await new Promise((hal) => requestAnimationFrame(() => setTimeout(hal)));
      const hozir = hammasi()
        .map(({ quti }) => [quti.x, quti.y])
        .join();
      if (hozir !== oxirgi) turgan = 0;
      oxirgi = hozir;
    }

    const xotira = globalThis as { boshqaruvlar?: Boshqaruv[] };
    const topilgan = (xotira.boshqaruvlar ?? []).flatMap(({ x, nom, quti }) => {
      if (!x.isConnected) {
        const yangi = ustidagi(quti);
        return yangi && nomi(yangi) !== nom ? [`${nom}: now ${nomi(yangi)}`] : [];
      }
      const hozir = x.getBoundingClientRect();
      const [dx, dy] = [Math.round(hozir.x - quti.x), Math.round(hozir.y - quti.y)];
      return Math.abs(dx) > ENG_KOP || Math.abs(dy) > ENG_KOP ? [`${nom}: ${dx}, ${dy}`] : [];
    });
    // What is off the screen or under something else can't be pressed
    xotira.boshqaruvlar = hammasi().filter(({ x, quti }) => ustidagi(quti) === x);
    return topilgan;
  });

for (const [soha, idlar] of Object.entries(SAHIFALAR))
  test(`${soha}: what can be pressed stays in its place while the answers come one by one`, async ({
    page,
    kir,
    server,
  }) => {
    const tinch = tinchlik(page);
    await kir("botir");
    await page.goto("/");
    await page.getByRole("tab").first().waitFor();
    await tinch();
    const ushlangan: Route[] = [];
    await page.route("**/api/**", (sorov) => void ushlangan.push(sorov));

    const hammasi = sahifalar(server.holat);
    const topilgan: string[] = [];
    // The second time each page opens with its stored copies
    for (const id of [...idlar, ...idlar]) {
      await och(page, hammasi.find((s) => s.id === id)!.marshrut);
      await siljiganlar(page);
      while (!(await tinch(0))) {
        const sorov = ushlangan.shift();
        await sorov?.continue();
        await (await sorov?.request().response())?.finished();
        for (const x of await siljiganlar(page)) topilgan.push(`${id}, ${sorov?.request().url()}: ${x}`);
      }
    }
    expect(topilgan).toEqual([]);
  });
