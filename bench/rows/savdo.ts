/*
 * Times a key typed into the price of a long sale, once as rules alone and once in a slowed phone
 * page. Both start from the data of `varaqlar`, put in storage before the code that uses it
 * starts. `narxHisobi` then drives the store directly and reckons the sums, while `narxYozish`
 * types into the page's own field and watches the text around it.
 */
import { SAVDO_NAQD_MIJOZ } from "@/data/sales/sheets/varaq";
import { VaraqDokoni } from "@/data/sales/sheets/varaqDokoni";
import { varaqHisobi } from "@/data/sales/sheets/varaqHisobi";
import { savdoVaraqlarNomi } from "@/data/sales/sheets/varaqlarFayli";
import { qatorgaYoz } from "@/data/sales/sheets/varaqQatorlari";
import { SAVDO_VARAQ_MAX, savdoJoriyVaraq } from "@/data/sales/sheets/varaqToplami";
import type { SavdoManbasi } from "@/domain/trade/savdoManbasi";
import { kirilgan } from "@/e2e/kirilgan";
import { fayllar } from "@/testing/fayllar";
import { birChaqiriq, brauzerda, mediana, telefon } from "../olchov";

const SEKINLIK = 4;
const QATORLAR = 50;

const hodisa = (q: string, i: number) => ({
  t: "2026-01-15T08:00:00.000Z",
  q,
  m: "kg",
  a: "qosh",
  v: "12,5",
  n: String(i),
});
const qator = (kalit: string) => ({
  kalit,
  turi: "GOSHT",
  qism: "GOSHT",
  manbaId: null,
  miqdor: "12,5",
  vazn: "",
  narxBirligi: "KG",
  narx: "42000",
  chegirmaFoiz: "2",
});

/** Ten open sales, one of them long, each with the weighings of a morning. */
const varaqlar = (xojalikId: string) => ({
  v: 2,
  xojalikId,
  joriy: "v0",
  varaqlar: Array.from({ length: SAVDO_VARAQ_MAX }, (_, n) => ({
    v: 1,
    xojalikId,
    id: `v${n}`,
    idem: `kalit-${n}`,
    yaratildi: "2026-01-15T08:00:00.000Z",
    qatorlar: Array.from({ length: n === 0 ? QATORLAR : 4 }, (__, i) => qator(`q${i}`)),
    jurnal: Array.from({ length: 100 }, (__, i) => hodisa(`q${i % 4}`, i)),
    chegirma: "",
    mijoz: SAVDO_NAQD_MIJOZ,
    yangiIsm: "",
    sana: "",
  })),
});

/**
 * From a key in the price of a line to the digit in the finished layout, the sheets written to the disk included; and
 * to the frame with the new sums, which come when the field has been served.
 */
const narxYozish = () =>
  brauzerda([""], async (brauzer, [server]) => {
    const { context, page } = await telefon(brauzer, server!, SEKINLIK);
    await kirilgan(context, server!, "botir");
    await context.addInitScript(
      (matn) => localStorage.setItem("hujjat:savdo-varaqlar-oqtepa.json", matn),
      JSON.stringify(varaqlar("oqtepa")),
    );
    await page.goto("/");
    await page.getByRole("tab", { name: "Bugun" }).waitFor();
    await page.evaluate(() => globalThis.__sinov?.och?.({ nom: "yangiSavdo" }));
    const narx = page.getByLabel("Narx (so'm/kg), so'm").nth(1);
    await narx.waitFor();
    await page.waitForTimeout(2000);
    const [raqam, summa] = await narx.evaluate(async (kiritish: HTMLInputElement) => {
      // A framework such as React may shadow `value` on the element itself to track changes. The
      // prototype's setter writes past that, so the event below is taken as a real change.
      const qoy = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")!.set!;
      const raqamlar: number[] = [];
      const summalar: number[] = [];
      const kadr = () => new Promise((tayyor) => requestAnimationFrame(tayyor));
      for (let i = 1; i <= 40; i++) {
        const eski = document.body.textContent;
        const boshi = performance.now();
        // Prices run from 42,001 to 42,040, a new one each time, so the sums have something to
        // change to. If the page's text stayed the same, the wait below would not end.
        qoy.call(kiritish, String(42_000 + i));
        kiritish.dispatchEvent(new Event("input", { bubbles: true }));
        await Promise.resolve();
        // Forces the layout, so the first number covers the handlers, the microtasks and the
        // layout, but not the painting.
        document.body.getBoundingClientRect();
        raqamlar.push(performance.now() - boshi);
        // An input's value isn't part of `textContent`, so the typed digit alone doesn't end this
        // wait; changed text elsewhere on the page does. It is looked at once a frame.
        while (document.body.textContent === eski) await kadr();
        summalar.push(performance.now() - boshi);
        await new Promise((tayyor) => setTimeout(tayyor, 50));
      }
      // Drops the first 10 keys as warm-up and leaves 30 of each measure.
      return [raqamlar.slice(10), summalar.slice(10)] as const;
    });
    return `${mediana([...raqam]).toFixed(0)} ms, its sums after ${mediana([...summa]).toFixed(0)} ms`;
  });

/** All that happens at the key but the drawing: the change, the file's new text, the sums. */
function narxHisobi() {
  fayllar.nolla();
  fayllar.hujjatlar.set(savdoVaraqlarNomi("x"), JSON.stringify(varaqlar("x")));
  const manba = { id: "m", turi: "GOSHT", nom: "Go'sht", qism: "GOSHT", kirimsiz: true, boshMing: null };
  const manbalar: SavdoManbasi[] = [{ ...manba, turi: "GOSHT", izoh: "" }];
  const toldiruvchi = { manbalar, birlik: null, partiyaId: null, partiyaYoq: false };
  const dokon = new VaraqDokoni("x");
  dokon.sahifaOchildi(() => []);
  // Kept outside the returned function, so each call writes a price not used before: 42,001, then
  // 42,002 and so on. Writing the same price again would leave the line as it was.
  let narx = 42_000;
  return () => {
    narx++;
    // `v0` is the current sheet and the only one with 50 lines, q0 to q49, so `q25` lies in its
    // middle.
    dokon.ozgartir("v0", (v) => qatorgaYoz(v, "q25", { narx: String(narx) }, toldiruvchi));
    // Read again after the change, so that the sums are reckoned with the new price.
    const varaq = savdoJoriyVaraq(dokon.holat().toplam)!;
    return varaqHisobi(varaq, manbalar, null, { id: null, kerak: false });
  };
}

export default {
  [`Rules for a key in a sale of ${QATORLAR} lines, ${SAVDO_VARAQ_MAX} sheets open`]: () =>
    birChaqiriq(narxHisobi()),
  [`Key typed into a sale of ${QATORLAR} lines, ${SAVDO_VARAQ_MAX} sheets open, ${SEKINLIK} times slower`]:
    narxYozish,
};
