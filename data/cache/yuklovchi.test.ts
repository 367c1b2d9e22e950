import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { soat } from "@/testing/soat";
import { ApiXato, SorovBekor, tarmoqXatosi } from "../net/xato";
import { keshEngEskiOlingan } from "./engEski";
import { kechikkanlarniTozala, keshOchildi } from "./kechikkanYozuvlar";
import { KeshEga } from "./keshEga";
import { keshEpoxasi, keshMuhiti, keshShredla } from "./keshMuhiti";
import { OFLAYN_ISIT_MS } from "./oflaynYollar";
import { onlaynYangilaIshga } from "./onlaynYangila";
import { Ushlagich } from "./ushlagich";
import {
  xotiraEgalariniQoldir,
  xotiraEgalarSoni,
  xotiraEgasi,
  xotiraKeshiniTozala,
  xotiraNusxasi,
  yozuvQabulQilindi,
} from "./xotira";
import { begonami, type YuklashSessiyasi, Yuklovchi } from "./yuklovchi";

interface Kutilgan {
  yol: string;
  ber: (data: unknown, keshlansin?: boolean) => Promise<void>;
  rad: (xato: unknown) => Promise<void>;
}

let javobsizlar: Kutilgan[] = [];
afterEach(async () => {
  // What is loaded ahead waits for them
  for (const s of javobsizlar) await s.rad(new SorovBekor());
  javobsizlar = [];
});

/** A session whose answers the test gives by hand. */
function sessiyaYasa() {
  const sorovlar: Kutilgan[] = [];
  let menSoni = 0;
  const sessiya = {
    api: async () => null,
    keshIzi: "iz1",
    menniYangila: async () => {
      menSoni++;
      return null;
    },
    yuklashSorovi: (yol: string) =>
      new Promise((hal, rad) => {
        const sorov: Kutilgan = {
          yol,
          ber: (data, keshlansin = true) => {
            hal({ data, keshlansin });
            return soat.tin();
          },
          rad: (xato) => {
            rad(xato);
            return soat.tin();
          },
        };
        sorovlar.push(sorov);
        javobsizlar.push(sorov);
      }),
  } as unknown as YuklashSessiyasi;
  return { sessiya, sorovlar, menSoni: () => menSoni };
}

const kim = {
  api: "https://a.uz",
  userId: "u",
  xojalikId: "x",
  rol: "EGASI",
  ruxsatlar: [],
  qatorTaqiqlari: [],
  joylar: [],
  xojaliklar: [],
};
const koring = (y: Yuklovchi) => {
  const { holat, data, xato, keshdan } = y.holati();
  return [holat, data, xato, keshdan];
};
const och = (sessiya: YuklashSessiyasi, yol: string | null, ushlagich: Ushlagich | null = null) => {
  const y = new Yuklovchi(sessiya, yol, { ushlagich });
  const yop = y.ulan();
  y.boshla(yol);
  return Object.assign(y, { yop });
};

beforeEach(async () => {
  xotiraKeshiniTozala();
  kechikkanlarniTozala();
  fayllar.nolla();
});

test("the disk's copy shows while the server is asked, and the answer replaces both", async () => {
  const ega = (await KeshEga.och(keshMuhiti, kim)) as KeshEga;
  await ega.yoz("/a", "diskda", keshMuhiti.hozir() - 5, keshEpoxasi());
  const { sessiya, sorovlar } = sessiyaYasa();
  const y = och(sessiya, "/a");
  expect(koring(y)).toEqual(["yuklanmoqda", null, null, false]);
  // the cache opens after the screen
  keshOchildi("iz1", ega);
  await soat.tin();
  expect(koring(y)).toEqual(["tayyor", "diskda", null, true]);
  expect(keshEngEskiOlingan()).toBe(keshMuhiti.hozir() - 5);
  await sorovlar[0]?.ber("yangi");
  expect(koring(y)).toEqual(["tayyor", "yangi", null, false]);
  expect(await ega.oqi("/a")).toMatchObject({ data: "yangi" });
  y.yop();
  expect(keshEngEskiOlingan()).toBeNull();
  // "no-store" is shown, not kept
  const z = och(sessiya, "/a");
  expect(koring(z)).toEqual(["tayyor", "yangi", null, true]);
  // The page, drawn with the copy already, isn't drawn again for it
  const chizildi = vi.fn();
  z.obuna(chizildi);
  z.boshla("/a");
  expect(chizildi).not.toHaveBeenCalled();
  await sorovlar[2]?.ber("sir", false);
  expect([koring(z)[1], await ega.oqi("/a")]).toEqual(["sir", null]);
  z.yop();
});

test.each(["before", "after"])(
  "a page that was left %s its answer came keeps it once the cache opens",
  async (qachon) => {
    const { sessiya, sorovlar } = sessiyaYasa();
    const y = och(sessiya, "/a");
    if (qachon === "before") y.yop();
    await sorovlar[0]!.ber("kun");
    y.yop();
    const ega = (await KeshEga.och(keshMuhiti, kim)) as KeshEga;
    keshOchildi("iz1", ega);
    await soat.tin();
    expect(await ega.oqi("/a")).toMatchObject({ data: "kun" });
    ega.bekor();
  },
);

test("what a page left behind is forgotten at a sign-out", async () => {
  const { sessiya, sorovlar } = sessiyaYasa();
  const y = och(sessiya, "/a");
  await sorovlar[0]!.ber("kun");
  y.yop();
  kechikkanlarniTozala();
  const ega = (await KeshEga.och(keshMuhiti, kim)) as KeshEga;
  keshOchildi("iz1", ega);
  await soat.tin();
  expect(await ega.oqi("/a")).toBeNull();
  ega.bekor();
});

test("a retry pressed before the disk has answered still gets its copy", async () => {
  const ega = (await KeshEga.och(keshMuhiti, kim)) as KeshEga;
  await ega.yoz("/a", "diskda", keshMuhiti.hozir(), keshEpoxasi());
  const { sessiya, sorovlar } = sessiyaYasa();
  const y = och(sessiya, "/a");
  await sorovlar[0]?.rad(tarmoqXatosi());
  y.qayta();
  keshOchildi("iz1", ega);
  await sorovlar[1]?.rad(tarmoqXatosi());
  expect(koring(y)).toEqual(["tayyor", "diskda", null, true]);
  y.yop();
});

test("another path never keeps the first one's answer or error", async () => {
  const { sessiya, sorovlar } = sessiyaYasa();
  const y = och(sessiya, "/a");
  await sorovlar[0]?.ber("A");
  y.qayta();
  expect(begonami(y.holati(), "/a")).toBe(false);
  y.boshla("/b");
  expect(koring(y)).toEqual(["yuklanmoqda", "A", null, false]);
  expect(begonami(y.holati(), "/b")).toBe(true);
  await sorovlar[1]?.ber("A2");
  expect(koring(y)).toEqual(["yuklanmoqda", "A", null, false]);
  await sorovlar[2]?.rad(tarmoqXatosi());
  expect(koring(y)).toEqual(["xato", null, tarmoqXatosi().message, false]);
  expect(begonami(y.holati(), "/b")).toBe(false);
  // what came late was kept for its own path all the same
  y.boshla("/a");
  expect(koring(y)).toEqual(["tayyor", "A2", null, true]);
  y.boshla(null);
  expect(koring(y)[1]).toBe("A2");
  y.yop();
});

test("a saved change isn't undone by a question asked before it", async () => {
  const { sessiya, sorovlar } = sessiyaYasa();
  const y = och(sessiya, "/a");
  const qoshni = och(sessiya, "/a");
  y.ornat("saqlangan");
  await sorovlar[0]?.ber("eski");
  await sorovlar[1]?.ber("eski");
  expect([koring(y)[1], koring(qoshni)[1], xotiraEgasi("iz1").get("/a")?.data]).toEqual(
    Array(3).fill("saqlangan"),
  );
  // One that was accepted without a word about it
  y.ornat(undefined);
  await sorovlar[2]?.ber("keyingi");
  expect(koring(y)[1]).toBe("keyingi");
  y.yop();
  qoshni.yop();
});

test("failures: the network keeps the data, a refusal takes it", async () => {
  const { sessiya, sorovlar, menSoni } = sessiyaYasa();
  const y = och(sessiya, "/a");
  await sorovlar[0]?.ber(1);
  y.qayta();
  await sorovlar[1]?.rad(tarmoqXatosi());
  expect(koring(y)).toEqual(["tayyor", 1, null, false]);
  y.qayta();
  await sorovlar[2]?.rad(new ApiXato(500, "XATO", "Server xatosi"));
  expect(koring(y)).toEqual(["xato", 1, "Server xatosi", false]);
  y.qayta();
  await sorovlar[3]?.rad(new SorovBekor());
  expect(koring(y)[0]).toBe("yuklanmoqda");
  y.qayta();
  await sorovlar[4]?.rad(new ApiXato(403, "XATO", "Server xatosi (403)"));
  expect(koring(y)[1]).toBe(1);
  y.qayta();
  await sorovlar[5]?.rad(new ApiXato(403, "RUXSAT_YOQ", "Ruxsat yo'q"));
  expect(koring(y)).toEqual(["xato", null, "Ruxsat yo'q", false]);
  expect([menSoni(), xotiraEgasi("iz1").has("/a")]).toEqual([1, false]);
  y.yop();
});

test("when the network returns, what failed for it loads again without a sign", async () => {
  const { sessiya, sorovlar } = sessiyaYasa();
  const y = och(sessiya, "/a");
  await sorovlar[0]?.ber(1);
  expect(onlaynYangilaIshga()).toBe(0);
  y.qayta();
  await sorovlar[1]?.rad(tarmoqXatosi());
  expect([onlaynYangilaIshga(), onlaynYangilaIshga()]).toEqual([1, 0]);
  await soat.tin();
  expect(koring(y)).toEqual(["tayyor", 1, null, false]);
  await sorovlar[2]?.ber(2);
  expect(koring(y)).toEqual(["tayyor", 2, null, false]);
  y.yop();
});

test("what was on its way as a record was saved is asked for once more: it may lack that", async () => {
  const { sessiya, sorovlar } = sessiyaYasa();
  const y = och(sessiya, "/a");
  await sorovlar[0]?.ber(1);
  onlaynYangilaIshga(true);
  await soat.tin();
  onlaynYangilaIshga(true);
  await sorovlar[1]?.ber(1);
  await sorovlar[2]?.ber(2);
  expect([sorovlar.length, ...koring(y)]).toEqual([3, "tayyor", 2, null, false]);
  y.yop();
});

test("a page whose form waits for an answer stays as it is, drawn anew too, and is renewed then", async () => {
  const { sessiya, sorovlar } = sessiyaYasa();
  const ushlagich = new Ushlagich();
  const y = och(sessiya, "/a", ushlagich);
  await sorovlar[0]?.ber(100);
  ushlagich.ushla();
  onlaynYangilaIshga(true);
  await soat.tin();
  await sorovlar[1]?.ber(40);
  expect(koring(y)).toEqual(["tayyor", 100, null, false]);
  y.yop();
  const z = och(sessiya, "/a", ushlagich);
  await sorovlar[2]?.ber(40);
  expect(koring(z)).toEqual(["tayyor", 100, null, false]);
  ushlagich.boshat();
  await sorovlar[3]?.ber(40);
  expect(koring(z)).toEqual(["tayyor", 40, null, false]);
  z.yop();
});

test("loaded ahead is what isn't fresh, and what a record may have changed", async () => {
  const ega = (await KeshEga.och(keshMuhiti, kim)) as KeshEga;
  keshOchildi("iz1", ega);
  const yol = "/broyler/b/yem?kun=hammasi";
  await ega.yoz(yol, "diskda", keshMuhiti.hozir(), keshEpoxasi());
  const { sessiya, sorovlar } = sessiyaYasa();
  const y = new Yuklovchi(sessiya, yol, { fon: true });
  const yop = y.ulan();
  y.boshla(yol);
  /** How often it has been asked for, after one more look. */
  const qara = async (ozgarish: () => void) => {
    ozgarish();
    onlaynYangilaIshga();
    await soat.tin();
    const soni = sorovlar.length;
    await sorovlar.at(-1)?.ber(soni);
    return soni;
  };
  await soat.tin();
  await sorovlar[0]?.ber(1);
  expect(await qara(() => {})).toBe(1);
  expect(await qara(() => yozuvQabulQilindi("/broyler/b/suv"))).toBe(1);
  expect(await qara(() => yozuvQabulQilindi("/broyler/b/yem"))).toBe(2);
  expect(await qara(() => soat.uxla(OFLAYN_ISIT_MS - 1))).toBe(2);
  expect(await qara(() => soat.uxla(1))).toBe(3);
  yop();
});

test.each(["before", "after"])(
  "a page whose request fails %s its copy has come has been seen without a network; one loaded ahead hasn't",
  async (qachon) => {
    const ega = (await KeshEga.och(keshMuhiti, kim)) as KeshEga;
    for (const yol of ["/a", "/b"]) await ega.yoz(yol, 1, keshMuhiti.hozir(), keshEpoxasi());
    const { sessiya, sorovlar } = sessiyaYasa();
    const sahifa = och(sessiya, "/a");
    const fon = new Yuklovchi(sessiya, "/b", { fon: true });
    fon.boshla("/b");
    const uz = () => Promise.all(sorovlar.map((s) => s.rad(tarmoqXatosi())));
    if (qachon === "before") await uz();
    keshOchildi("iz1", ega);
    await soat.tin();
    if (qachon === "after") await uz();
    await soat.tin();
    expect([koring(sahifa)[1], await ega.oflaynKorilganlar()]).toEqual([1, ["/a"]]);
    sahifa.yop();
    fon.toxtat();
  },
);

test("an answer from before a sign-out is stored nowhere", async () => {
  const { sessiya, sorovlar } = sessiyaYasa();
  const y = och(sessiya, "/a");
  await keshShredla(keshMuhiti);
  xotiraKeshiniTozala();
  y.yop();
  await sorovlar[0]?.ber("A");
  expect(xotiraEgalarSoni() === 0 || !xotiraEgasi("iz1").has("/a")).toBe(true);
});

test("memory holds four identities of 64 paths", () => {
  for (const iz of ["1", "2", "3", "4"]) xotiraEgasi(iz).set("/a", xotiraNusxasi(iz, 0));
  xotiraEgasi("1");
  xotiraEgasi("5");
  expect(["1", "2"].map((iz) => xotiraEgasi(iz).has("/a"))).toEqual([true, false]);
  for (let i = 0; i < 64; i++) xotiraEgasi("1").set(`/${i}`, xotiraNusxasi(i, 0));
  expect(["/a", "/0"].map((yol) => xotiraEgasi("1").has(yol))).toEqual([false, true]);
  xotiraEgalariniQoldir(["1"]);
  expect(xotiraEgalarSoni()).toBe(1);
});
