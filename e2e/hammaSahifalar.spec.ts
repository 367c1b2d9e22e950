import { can } from "@/access/ruxsat";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { formami } from "@/ui/nav/toplamlar";
import { expect, och, test, tinchlik } from "./asos";
import { boshqaruvXatolari } from "./boshqaruvlar";
import { sahifalar } from "./marshrutlar";

/** Announced for a later stage, on purpose. */
const KEYINGI_BOSQICH = ["pulAylanma"];
/** Without a date of their own, they are opened for another day by the header. Other forms a pick there would only close. */
const KUNI_BOSHDA =
  /^(tovuqSoni|vaznOlchash|yemKiritish|podaYem|nobudKiritish|harorat|haroratKiritish|analitika|.+Tafsiloti)$/;
const PUL = /\d[\d.,\u00a0 ]*(mln |mlrd )?so['ʻ]m/;

/** Where in an answer of the server an amount stands. */
function summalar(x: unknown, yol = ""): string[] {
  if (typeof x !== "object" || x === null) return [];
  return Object.entries(x).flatMap(([kalit, v]) => {
    const joy = Array.isArray(x) ? `${yol}[]` : `${yol}.${kalit}`;
    return /Tiyin$/.test(kalit) && typeof v === "number" && v !== 0 ? [joy] : summalar(v, joy);
  });
}

// The owner, a manager, an accountant, a storekeeper, a vet and a worker
for (const login of ["botir", "dilnoza", "nigora", "zafar", "olim", "jasur"])
  test(`${login} opens every page: each is drawn whole, and none shows money to who may see none`, async ({
    page,
    kir,
    server,
    xatolar,
  }) => {
    test.setTimeout(240_000);
    const kim = server.holat.foydalanuvchilar.find((f) => f.id === login)!;
    const [pulsiz, hammasi] = [!can(kim, "pul.korish"), can(kim, "xojalik.hammasi")];
    const topilgan = new Set<string>();
    let joyi = "Bugun";
    const tinch = tinchlik(page);
    page.on("response", async (javob) => {
      const yol = new URL(javob.url()).pathname;
      if (!yol.startsWith("/api/")) return;
      const qayer = `${joyi}: ${yol}`;
      const status = javob.status();
      // Who opens a page that no menu offers him is refused by the server
      if (status >= 400 && (hammasi || status !== 403)) topilgan.add(`${qayer} ${status}`);
      else if (pulsiz)
        for (const s of summalar(await javob.json().catch(() => null))) topilgan.add(`${qayer} ${s}`);
    });
    const korib = async () => {
      const sarlavha = page.getByRole("heading").filter({ visible: true }).first();
      await sarlavha.waitFor({ timeout: 10_000 }).catch(() => topilgan.add(`${joyi}: has no heading`));
      if (!(await tinch())) topilgan.add(`${joyi}: loads for ever`);
      for (const x of await boshqaruvXatolari(page)) topilgan.add(`${joyi}: ${x}`);
      const matn = await page.locator("body").innerText();
      const xato = matn.match(/.*(Bu qismni ko'rsatib bo'lmadi|undefined|NaN|\[object).*/);
      if (xato) topilgan.add(`${joyi}: ${xato[0]}`);
      if (matn.includes("keyingi bosqichda quriladi") && !KEYINGI_BOSQICH.includes(joyi))
        topilgan.add(`${joyi}: has no page`);
      if (pulsiz && PUL.test(matn)) topilgan.add(`${joyi}: ${matn.match(PUL)?.[0]}`);
      for (const x of xatolar.splice(0)) if (!x.startsWith("Failed to load")) topilgan.add(`${joyi}: ${x}`);
    };

    await kir(login);
    await page.goto("/");
    await korib();
    await page.getByRole("tab").first().waitFor();
    for (const tab of await page.getByRole("tab").all()) {
      joyi = (await tab.textContent()) ?? "";
      await tab.click();
      await korib();
    }
    for (const { id, marshrut } of sahifalar(server.holat)) {
      joyi = id;
      await och(page, marshrut);
      await korib();
      if (!formami(marshrut as EkranMarshruti) || KUNI_BOSHDA.test(marshrut.nom)) continue;
      if (await page.getByRole("button", { name: "Davr: Butun partiya" }).isVisible())
        topilgan.add(`${joyi}: has a period to choose`);
    }
    expect([...topilgan]).toEqual([]);
  });
