/**
 * Takes the picture of every page: `npm run sahifalar`, or of some areas: `npm run sahifalar money sales`. They go
 * to ../rasmlar/<area>/, beside sheets that show ten pages at a time.
 */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { join, resolve } from "node:path";
import { pathToFileURL } from "node:url";
import { type Browser, type BrowserContext, chromium, type Page } from "@playwright/test";
import { sanaKaliti } from "@/domain/core/sana";
import { harfQoy, OLCHAMLAR, och, tarmoqYarat, temaQoy, tinchlik } from "@/e2e/asos";
import { brauzerSozlamasi } from "@/e2e/brauzer";
import { kirilgan } from "@/e2e/kirilgan";
import { type Sahifa, sahifalar } from "@/e2e/marshrutlar";
import tayyorla from "@/e2e/tayyorla";
import sozlama from "@/playwright.config";
import { yangiFoydalanuvchi, yangiXojalik } from "@/server/ferma";
import type { Holat } from "@/server/holat";
import { Yozuvchi } from "@/server/ledger";
import { type NamunaServer, serverOch } from "@/server/och";

const JOY = resolve("../rasmlar");
const ISHCHILAR = 4;
/** So tall that a long page shows what stands below the edge. */
const UZUN = { width: 360, height: 2000 };
const [KICHIK, KATTA] = OLCHAMLAR as [typeof UZUN, typeof UZUN];

type Tema = "light" | "dark";
const ASOSIY = [KICHIK, KATTA].flatMap((o) => (["light", "dark"] as const).map((t) => [o, t] as const));
/**
 * Relies on the order above: small light, small dark, large light, large dark. The first two are
 * the small size in both themes, and slice(0, 1) of these leaves only light.
 */
const QISQA = ASOSIY.slice(0, 2);
/** Many set their letters so large. */
const KATTA_HARF = 1.3;

/**
 * One state to take pages in. holat serves the log alone; bajar itself gives rasmlar the name that
 * goes into the files.
 */
interface Ish {
  holat: string;
  bajar(oyna: Oyna, royxat: Sahifa[]): Promise<void>;
}

/** One phone at work on one area. */
class Oyna {
  /**
   * Set by kir, which therefore has to run before rasmlar.
   */
  private page!: Page;
  private tinch!: ReturnType<typeof tinchlik>;
  private topilmadi = false;

  constructor(
    private readonly context: BrowserContext,
    private readonly server: NamunaServer,
    private readonly joy: string,
  ) {}

  async kir(login: string, xojalik?: string) {
    await kirilgan(this.context, this.server, login, xojalik);
    this.page = await this.context.newPage();
    this.page.on("response", (j) => {
      // Stays true once an answer was a 404, until rasmlar clears it before the next page.
      this.topilmadi ||= j.status() === 404;
    });
    this.tinch = tinchlik(this.page);
    await this.page.goto(this.server.manzil);
    await this.page.getByRole("tab").first().waitFor();
    await this.tinch();
  }

  async uz() {
    await (await tarmoqYarat(this.context, this.server.manzil)).uz();
  }

  /**
   * Answers the app's requests itself from here on. It is called after kir, so that the first page
   * still loads with real answers.
   */
  async rad(status: number, xabar: string) {
    await this.context.route("**/api/v1/**", (s) =>
      s.fulfill({ status, json: { xato: { kod: "SINOV", xabar } } }),
    );
  }

  /** Pages about something that this farm doesn't have are left out. */
  async rasmlar(royxat: Sahifa[], holat: string, turlar: readonly (readonly [typeof UZUN, Tema])[]) {
    for (const { id, marshrut } of royxat) {
      this.topilmadi = false;
      await och(this.page, marshrut);
      // A page that doesn't settle within the wait is still taken, with a line in the log. The 404
      // is looked at only afterwards, when the answers have had time to come.
      const tayyor = await this.tinch(4000);
      if (this.topilmadi) continue;
      if (!tayyor) console.log(`${id}, ${holat}: still loading`);
      for (const [olcham, tema] of turlar) await this.rasm(`${id}-${holat}`, olcham, tema);
      if (holat === "filled") {
        // Only filled pages get these extras: the tall picture where something scrolls, and one
        // with letters at 1.3, after which the letters go back to 1 for the next page.
        if (await this.uzunmi()) await this.rasm(`${id}-${holat}`, UZUN, "light");
        await harfQoy(this.page, KATTA_HARF);
        await this.rasm(`${id}-letters`, KICHIK, "light");
        await harfQoy(this.page, 1);
      }
      await this.page.setViewportSize(KICHIK);
    }
  }

  private async rasm(nom: string, olcham: typeof UZUN, tema: Tema) {
    await this.page.setViewportSize(olcham);
    await temaQoy(this.page, tema === "dark" ? "qorongi" : "yorug");
    // Gives for example filled-360long-light after the id. The comparison is by identity, so
    // callers must pass UZUN itself, not an equal object.
    const path = join(this.joy, `${nom}-${olcham.width}${olcham === UZUN ? "long" : ""}-${tema}.png`);
    await this.page.screenshot({ path, animations: "disabled" });
  }

  private async uzunmi() {
    await this.page.setViewportSize(KICHIK);
    // Looks for a div that scrolls, not at the document. A visible one counts when its content is
    // over 40 pixels taller than it: 700 in 640 does, 670 in 640 doesn't.
    return this.page.evaluate(() =>
      [...document.querySelectorAll("div")].some(
        (x) =>
          x.scrollHeight > x.clientHeight + 40 &&
          /auto|scroll/.test(getComputedStyle(x).overflowY) &&
          x.checkVisibility(),
      ),
    );
  }
}

/** A farm where nothing was begun, and one whose birds came today. */
function yangiFermalar({ xojaliklar, foydalanuvchilar, soat }: Holat) {
  const namuna = xojaliklar.find((x) => x.id === "oqtepa")!;
  const { yonalishlar, xonalar, apparatlar } = namuna;
  const sana = sanaKaliti(soat());
  const bosh = yangiXojalik({ id: "bosh", nom: "Yangi ferma", hudud: null, yonalishlar });
  const birinchi = yangiXojalik({
    id: "birinchi",
    nom: "Yangi ferma",
    hudud: null,
    yonalishlar,
    xonalar,
    apparatlar,
    partiyalar: namuna.partiyalar.filter((p) => !p.yopilganSana).map((p) => ({ ...p, kelganSana: sana })),
    podalar: namuna.podalar.map((p) => ({ ...p, joylashganSana: sana })),
  });
  // The arrays belong to the holat handed in and are changed in place, so kir can later sign in as
  // yangi on the running server.
  xojaliklar.push(bosh, birinchi);
  foydalanuvchilar.push(
    yangiFoydalanuvchi({
      id: "yangi",
      ism: "Yangi Egasi",
      login: "yangi",
      telefon: "+998900000001",
      parol: "",
      rol: "EGASI",
      xojaliklar: ["bosh", "birinchi"],
    }),
  );
  const d = new Yozuvchi(birinchi, "yangi", soat());
  for (const { id } of [...birinchi.partiyalar, ...birinchi.podalar])
    d.hodisa({ tur: "BOSH", birlikId: id, sana, turi: "KELDI", bosh: 8000 });
}

const ISHLAR: Ish[] = [
  {
    holat: "filled",
    bajar: async (oyna, royxat) => {
      await oyna.kir("botir");
      await oyna.rasmlar(royxat, "filled", ASOSIY);
      // The network goes only now, after the pages were opened once; the offline state further
      // down cuts it right after signing in, so its pages are opened for the first time without
      // it.
      await oyna.uz();
      await oyna.rasmlar(royxat, "offline-copy", QISQA);
    },
  },
  {
    holat: "empty",
    bajar: async (oyna, royxat) => {
      await oyna.kir("yangi", "bosh");
      await oyna.rasmlar(
        royxat.filter((s) => Object.keys(s.marshrut).length === 1),
        "empty",
        QISQA,
      );
    },
  },
  {
    holat: "first",
    bajar: async (oyna, royxat) => {
      await oyna.kir("yangi", "birinchi");
      // These files are named empty too, without overwriting: the state before took the routes
      // with one key, this one takes those with more.
      await oyna.rasmlar(
        royxat.filter((s) => Object.keys(s.marshrut).length > 1),
        "empty",
        QISQA,
      );
    },
  },
  {
    holat: "offline",
    bajar: async (oyna, royxat) => {
      await oyna.kir("botir");
      await oyna.uz();
      await oyna.rasmlar(royxat, "offline", QISQA);
    },
  },
  ...(
    [
      [403, "Bu amal uchun ruxsat yo'q", QISQA],
      [422, "So'rov tanasi noto'g'ri", QISQA.slice(0, 1)],
      [500, "Server xatosi", QISQA.slice(0, 1)],
    ] as const
  ).map(([status, xabar, turlar]) => ({
    holat: `refused${status}`,
    bajar: async (oyna: Oyna, royxat: Sahifa[]) => {
      await oyna.kir("botir");
      await oyna.rad(status, xabar);
      await oyna.rasmlar(royxat, `refused${status}`, turlar);
    },
  })),
];

/** Sheets of ten pages of one state, size and theme, in the order of the table. */
async function varaqlar(brauzer: Browser, soha: string, tartib: string[]) {
  const joy = join(JOY, soha);
  const turlar = new Map<string, string[]>();
  for (const fayl of readdirSync(joy).filter((f) => f.endsWith(".png"))) {
    // Splits a name such as eggs-12-filled-360-light.png into the id eggs-12 and the rest,
    // filled-360-light. A number right after the first word counts as part of the id, so a state
    // can't be named by digits alone.
    const [, id, tur] = /^(\w+(?:-\d+)?)-(.+)\.png$/.exec(fayl)!;
    turlar.set(tur!, [...(turlar.get(tur!) ?? []), id!]);
  }
  const page = await brauzer.newPage({ viewport: { width: 1560, height: 800 } });
  const html = join(joy, "varaq.html");
  for (const [tur, idlar] of turlar) {
    idlar.sort((a, b) => tartib.indexOf(a) - tartib.indexOf(b));
    const uzun = tur.includes("long");
    // Five columns of 300 with gaps of 10 and margins of 8 make 1556, within the viewport's 1560.
    // So ten pictures fill two rows and five tall ones fill one.
    const soni = uzun ? 5 : 10;
    for (let i = 0; i < idlar.length; i += soni) {
      const kataklar = idlar
        .slice(i, i + soni)
        .map((id) => `<figure><figcaption>${id}</figcaption><img src="${id}-${tur}.png"></figure>`);
      writeFileSync(
        html,
        `<style>body{margin:8px;display:grid;grid-template-columns:repeat(5,300px);gap:10px;font:14px sans-serif;background:#888}
        figure{margin:0}img{width:300px;display:block}</style>${kataklar.join("")}`,
      );
      // The sheet is opened from a file in the same folder so that the img names resolve; goto
      // waits until the pictures have loaded.
      await page.goto(pathToFileURL(html).href);
      await page.screenshot({ path: join(joy, `_${tur}-${i / soni + 1}.png`), fullPage: true });
    }
  }
  rmSync(html);
  await page.close();
}

/** Several at a time, each in a browser of its own: of two pages in one browser only one draws its frames. */
async function hammaga<T>(ishlar: T[], bajar: (brauzer: Browser, ish: T) => Promise<void>) {
  const navbat = [...ishlar];
  const ishchi = async () => {
    const brauzer = await chromium.launch(brauzerSozlamasi(process.env.CHROMIUM_PATH ?? ""));
    // The workers share one queue; shift runs without a pause in between, so no item is taken
    // twice. An empty queue ends the loop, and so would a falsy item.
    for (let ish = navbat.shift(); ish; ish = navbat.shift()) await bajar(brauzer, ish);
    await brauzer.close();
  };
  await Promise.all(Array.from({ length: ISHCHILAR }, ishchi));
}

async function yurgiz() {
  await tayyorla();
  const server = await serverOch({ veb: process.env.VEXORA_VEB });
  const hammasi = sahifalar(server.holat);
  // Comes after sahifalar, so the table is made from the holat as it was before the new farms
  // joined.
  yangiFermalar(server.holat);
  const tanlov = process.argv.slice(2);
  const sohalar = [...new Set(hammasi.map((s) => s.soha))].filter(
    (s) => !tanlov.length || tanlov.includes(s),
  );
  for (const soha of sohalar) {
    // varaqlar reads whatever PNG files lie in the folder, so pictures and sheets of an earlier
    // run have to go first.
    rmSync(join(JOY, soha), { recursive: true, force: true });
    mkdirSync(join(JOY, soha), { recursive: true });
  }
  // The longest first: the filled pages have the most pictures
  await hammaga(
    ISHLAR.flatMap((ish) => sohalar.map((soha) => ({ soha, ...ish }))),
    async (brauzer, { soha, holat, bajar }) => {
      // A context for each state and area keeps the sign-in, the cut network and the refused
      // answers from reaching the next one.
      const context = await brauzer.newContext({ ...sozlama.use, reducedMotion: "reduce" });
      // What tsx wraps named functions in. Pages don't know it, and would live on another day than the server
      await context.addInitScript({ content: "globalThis.__name = (x) => x;" });
      const royxat = hammasi.filter((s) => s.soha === soha);
      // A failure is logged and the rest goes on; let through, it would reject the whole hammaga
      // call before the sheets were made.
      await bajar(new Oyna(context, server, join(JOY, soha)), royxat).catch((xato) =>
        console.log(`${soha}, ${holat}: ${xato}`),
      );
      await context.close();
    },
  );
  const tartib = hammasi.map((s) => s.id);
  await hammaga(sohalar, (brauzer, soha) => varaqlar(brauzer, soha, tartib));
  await server.yop();
  console.log(JOY);
}

void yurgiz();
