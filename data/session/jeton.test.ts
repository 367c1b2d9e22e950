import { beforeEach, expect, test } from "vitest";
import { sirlar } from "@/platform/sirlar.memory";
import { vaqt } from "@/platform/vaqt.memory";
import { fayllar } from "@/testing/fayllar";
import { soat } from "@/testing/soat";
import { ApiXato } from "../net/xato";
import { bekorYuborgichYarat } from "./bekor";
import { sessiyaniBoshla } from "./boshla";
import {
  BEKOR_KALIT,
  KUTILAYOTGAN_BEKOR_KALIT,
  oxirgiYozuvchi,
  SESSIYA_KALIT,
  sessiyaDiskYarat,
  TOKEN_KALIT,
} from "./disk";
import { juftOqi, sid } from "./jeton";
import { taymerKechikishi } from "./qayta";
import { QAYTA_SAQLASH_MS, yangilagichYarat } from "./yangilagich";

beforeEach(() => fayllar.nolla());

const kalit = (n: number) => `b1.${String(n).padStart(22, "0")}.${"k".repeat(43)}`;
const joy = (nom: string, matn: string) => fayllar.sirlar.set(nom, { matn, himoya: "shuQurilma" });
const JUFT = {
  token: "t",
  refresh: "r",
  tokenMuddat: "2026-01-15T08:00:00Z",
  refreshMuddat: "2027-01-01T00:00:00Z",
};

test.each<[object | null, string | null, object | null]>([
  [{ ...JUFT, bekor: kalit(1) }, kalit(2), { bekor: kalit(1), tokenMuddat: Date.UTC(2026, 0, 15, 8) }],
  [{ ...JUFT, bekor: "b2" }, kalit(2), { bekor: kalit(2) }],
  [
    { ...JUFT, tokenMuddat: "2026-01-15T13:00:00.000000+05" },
    null,
    { tokenMuddat: Date.UTC(2026, 0, 15, 8) },
  ],
  [{ ...JUFT, refresh: "" }, null, null],
  [{ ...JUFT, refreshMuddat: undefined }, null, null],
  [{ ...JUFT, tokenMuddat: 5 }, null, null],
  [null, null, null],
])("pair of %j", (javob, zaxira, kutilgan) => {
  const juft = juftOqi(javob, zaxira);
  if (kutilgan) expect(juft).toMatchObject(kutilgan);
  else expect(juft).toBeNull();
});

const b64 = (x: unknown) => Buffer.from(typeof x === "string" ? x : JSON.stringify(x)).toString("base64url");
test.each([
  [`a.${b64({ sid: "oʻ?>~" })}.c`, "oʻ?>~"],
  [`a.${b64({ sid: "" })}.c`, null],
  [`a.${Buffer.from('{"sid":"ab"} ').toString("base64")}.c`, null],
  [`a.${Buffer.from([0x22, 0xff, 0x22]).toString("base64url")}.c`, null],
  [`a.${b64("null")}.c`, null],
  [`a.${b64({ sid: "x" })}`, null],
  [undefined, null],
])("session id of %j", (token, kutilgan) => expect(sid(token)).toBe(kutilgan));

const DAQIQA = 60_000;
test.each([
  [10 * DAQIQA, 5 * DAQIQA],
  [4 * DAQIQA, 2 * DAQIQA],
  [1, 0],
  [-5, 0],
  [40 * 1440 * DAQIQA, 2147483647],
  [null, null],
])("a token that lives %j ms more is renewed after %j", (qoldi, ms) =>
  expect(taymerKechikishi(qoldi === null ? null : 1000 + qoldi, 5 * DAQIQA, 1000)).toBe(ms),
);

test.each([
  ['{"v":2,"refresh":"r","tokenMuddat":1,"refreshMuddat":2}'],
  ['{"v":1,"refresh":"r","tokenMuddat":"1","refreshMuddat":2}'],
  ["buzuq"],
])("a refresh record %s stands for a login by a single token", async (meta) => {
  joy(TOKEN_KALIT, "t");
  joy(SESSIYA_KALIT, meta);
  expect(await sessiyaDiskYarat(sirlar).davrIO().oqi()).toBeNull();
});

test("what was begun under the session before neither writes nor deletes", async () => {
  const disk = sessiyaDiskYarat(sirlar);
  const eski = disk.davrIO();
  const kirish = disk.kirishTokeniYoz("yangi");
  await expect(eski.yoz(juftOqi(JUFT, null)!)).rejects.toThrow("SESSIYA_DAVRI_ESKI");
  await Promise.all([kirish, eski.ochir()]);
  expect([...fayllar.sirlar].map(([nom, { matn }]) => [nom, matn])).toEqual([[TOKEN_KALIT, "yangi"]]);
});

test("cancel keys wait in line, the newest five, each once", async () => {
  const disk = sessiyaDiskYarat(sirlar);
  joy(KUTILAYOTGAN_BEKOR_KALIT, JSON.stringify([7, ...[1, 2, 3, 4, 5].map(kalit)]));
  for (const n of [6, 3]) {
    joy(BEKOR_KALIT, kalit(n));
    await disk.kirishTokeniYoz("t");
  }
  const royxat = () => JSON.parse(fayllar.sirlar.get(KUTILAYOTGAN_BEKOR_KALIT)?.matn ?? "null");
  expect(royxat()).toEqual([2, 4, 5, 6, 3].map(kalit));
  await Promise.all([2, 4, 5].map((n) => disk.bekorOchir(kalit(n))));
  expect(royxat()).toEqual([6, 3].map(kalit));
});

test("the cancel sender drops refused keys, goes on, and comes back when the server is busy", async () => {
  const disk = sessiyaDiskYarat(sirlar);
  joy(KUTILAYOTGAN_BEKOR_KALIT, JSON.stringify([1, 2, 3].map(kalit)));
  const statuslar: (number | null)[] = [400, 503, null, 200, 200];
  const yuborilgan: string[] = [];
  const { yubor } = bekorYuborgichYarat(
    disk,
    async ({ bekor }) => {
      yuborilgan.push(bekor);
      const status = statuslar.shift()!;
      if (status !== 200) throw new ApiXato(status, "X", "");
    },
    vaqt,
  );
  expect(await Promise.all([yubor(), yubor()])).toEqual(["keyin", "keyin"]);
  expect(await yubor()).toBe("keyin");
  expect(yuborilgan).toEqual([1, 2].map(kalit));
  await soat.sur(30_000);
  expect(yuborilgan).toHaveLength(3);
  expect(await yubor()).toBe("yuborildi");
  expect(yuborilgan).toEqual([1, 2, 2, 2, 3].map(kalit));
  expect(fayllar.sirlar.has(KUTILAYOTGAN_BEKOR_KALIT)).toBe(false);
});

test("a renewal waits as long as a 429 asks; a lost one is tried again, a refused one is not", async () => {
  const disk = sessiyaDiskYarat(sirlar);
  await disk.davrIO().yoz(juftOqi(JUFT, null)!);
  const javoblar = [
    // the answer broke off before its body
    null,
    new ApiXato(429, "X", "", null, 12_000),
    new ApiXato(429, "X", ""),
    new ApiXato(401, "X", ""),
  ];
  let soni = 0;
  const post = async () => {
    soni++;
    const javob = javoblar.shift();
    if (javob) throw javob;
    return null;
  };
  const y = yangilagichYarat(disk, post, vaqt);
  const turlar: string[] = [];
  for (const ms of [0, 0, 11_999, 1, 29_999, 1, 0]) {
    await soat.sur(ms);
    turlar.push(`${(await y.yangila()).tur} ${soni}`);
  }
  expect(turlar.join()).toBe("tarmoq 1,tarmoq 2,tarmoq 2,tarmoq 3,tarmoq 3,rad 4,rad 4");
  expect(fayllar.sirlar.has(TOKEN_KALIT)).toBe(false);
});

test("on a full phone the session goes on with its newest pair, and stores it once there is room", async () => {
  const disk = sessiyaDiskYarat(sirlar);
  let joyBor = false;
  const toliqDisk = {
    davrIO() {
      const io = disk.davrIO();
      const yoz: typeof io.yoz = async (juft) => {
        if (!joyBor) throw new Error("joy yo'q");
        await io.yoz(juft);
      };
      return { ...io, yoz };
    },
  };
  const ketgan: unknown[] = [];
  const post: Parameters<typeof yangilagichYarat>[1] = async (_yol, sorov) => {
    ketgan.push(sorov?.tana);
    return { ...JUFT, token: `t${ketgan.length}`, refresh: `r${ketgan.length}` };
  };
  const y = yangilagichYarat(toliqDisk, post, vaqt);
  const saqlangan = () => fayllar.sirlar.get(TOKEN_KALIT)?.matn;
  // The login token is gone once it was traded
  const kirish = sessiyaniBoshla({ post, disk: toliqDisk, y, meta: async () => null }, "kirish");
  expect(await kirish).toEqual({ tur: "token", token: "t1" });
  expect(await y.yangila()).toMatchObject({ tur: "ok", token: "t2" });
  expect(await y.yangila()).toMatchObject({ tur: "ok", token: "t3" });
  expect(ketgan).toEqual([null, { refresh: "r1" }, { refresh: "r2" }]);
  expect(await y.yukla()).toMatchObject({ refresh: "r3" });
  joyBor = true;
  await soat.sur(QAYTA_SAQLASH_MS);
  expect(saqlangan()).toBe("t3");

  // A sign-out ends it, stored or not
  joyBor = false;
  await y.yangila();
  await disk.hammasiniOchir();
  joyBor = true;
  await soat.sur(QAYTA_SAQLASH_MS);
  expect([saqlangan(), await y.yukla()]).toEqual([undefined, null]);
});

test("of the values handed in during one write only the last is written", async () => {
  const yozilgan: string[] = [];
  const yoz = oxirgiYozuvchi(async (x: string) => {
    yozilgan.push(x);
    await soat.tin();
    if (x === "a") throw new Error("disk");
  });
  await Promise.all(["a", "b", "c"].map(yoz));
  expect(yozilgan).toEqual(["a", "c"]);
});
