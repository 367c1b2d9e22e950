import { beforeEach, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { soat } from "@/testing/soat";
import type { MenProfili } from "../session/javoblar";
import { ESKI_MS, KeshEga, KORSATISH_MAX_MS } from "./keshEga";
import { keshEpoxasi, keshShredla, keshMuhiti as m } from "./keshMuhiti";
import { apiKeshgaYaroqlimi, keshlanadimi } from "./keshNomlari";
import { menKeshOqi, menKeshQaytaBogla } from "./menKeshi";

const kim = (ozgarish = {}) => ({
  api: "https://a.uz",
  userId: "u1",
  xojalikId: "x1",
  rol: "EGASI",
  ruxsatlar: ["b", "a"],
  qatorTaqiqlari: [] as string[],
  joylar: [],
  xojaliklar: ["x1"],
  ...ozgarish,
});
const och = async (ozgarish = {}) => {
  const ega = await KeshEga.och(m, kim(ozgarish));
  if (!ega) throw new Error("ochilmadi");
  return ega;
};
const yozuvlar = () => [...fayllar.kesh.keys()].filter((f) => /[0-9a-f]{64}\.k$/.test(f));

beforeEach(() => fayllar.nolla());

test("records come back after a restart, fresh, stale, then not at all", async () => {
  const ega = await och();
  const data = { summa: 5, ism: "Oʻktam 🐣" };
  expect(await ega.yoz("/pul?a=1", data, m.hozir(), keshEpoxasi())).toBe(true);
  const [matn] = yozuvlar().map((f) => fayllar.kesh.get(f));
  expect(matn).not.toContain("summa");
  await fayllar.qaytaOch();
  const keyin = await och({ ruxsatlar: ["a", "b"] });
  expect(await keyin.oqi("/pul?a=1")).toMatchObject({ data, eski: false });
  expect(await keyin.oqi("/pul")).toBeNull();
  soat.uxla(ESKI_MS + 1);
  expect(await keyin.oqi("/pul?a=1")).toMatchObject({ eski: true });
  soat.uxla(KORSATISH_MAX_MS - ESKI_MS - 1);
  expect(await keyin.oqi("/pul?a=1")).not.toBeNull();
  soat.uxla(1);
  expect(await keyin.oqi("/pul?a=1")).toBeNull();
  expect(yozuvlar()).toEqual([]);
});

test("a changed, swapped or foreign record reads as nothing", async () => {
  const ega = await och();
  for (const yol of ["/a", "/b", "/c"]) await ega.yoz(yol, yol, m.hozir(), keshEpoxasi());
  const [a, b, c] = yozuvlar() as [string, string, string];
  const [matnA, matnB, matnC] = [a, b, c].map((f) => fayllar.kesh.get(f) as string) as [
    string,
    string,
    string,
  ];
  expect(new Set([matnA, matnB, matnC]).size).toBe(3);
  await ega.yoz("/a", "/a", m.hozir(), keshEpoxasi());
  expect(fayllar.kesh.get(a)).not.toBe(matnA);
  fayllar.kesh
    .set(a, matnB)
    .set(b, matnA)
    .set(c, `${matnC.slice(0, 40)}${matnC[40] === "A" ? "B" : "A"}${matnC.slice(41)}`);
  expect(await Promise.all(["/a", "/b", "/c"].map((yol) => ega.oqi(yol)))).toEqual([null, null, null]);
  await ega.yoz("/a", 1, m.hozir(), keshEpoxasi());
  // a right taken away makes the old records unreadable
  expect(await (await och({ qatorTaqiqlari: ["pul.korish:panel"] })).oqi("/a")).toBeNull();
  expect(yozuvlar()).toEqual([]);
});

test("an older answer never replaces a newer one, a huge one takes the old copy away", async () => {
  const ega = await och();
  const epoxa = keshEpoxasi();
  const hozir = m.hozir();
  await Promise.all([ega.yoz("/a", "yangi", hozir, epoxa), ega.yoz("/a", "eski", hozir - 1, epoxa)]);
  expect(await ega.oqi("/a")).toMatchObject({ data: "yangi" });
  // kept while the phone's clock was ahead
  await ega.yoz("/b", "ertangi", hozir + 9, epoxa);
  expect(await ega.yoz("/b", "bugungi", hozir, epoxa)).toBe(true);
  expect(await ega.yoz("/a", "x".repeat(262_144), hozir, epoxa)).toBe(false);
  expect(await ega.oqi("/a")).toBeNull();
});

test("what was used longest ago makes room", async () => {
  const ega = await och();
  for (let i = 0; i < 300; i++) {
    soat.uxla(1);
    await ega.yoz(`/a/${i}`, i, m.hozir(), keshEpoxasi());
  }
  soat.uxla(1);
  await ega.oqi("/a/0");
  await ega.yoz("/a/300", 300, m.hozir(), keshEpoxasi());
  expect(ega.hajmi().son).toBe(300);
  expect([await ega.oqi("/a/0"), await ega.oqi("/a/1")]).toMatchObject([{ data: 0 }, null]);
});

test("what pages have shown without a network is still known after a kill, until it is fetched anew or too old", async () => {
  const ega = await och();
  const yoz = (e: KeshEga, ...yollar: string[]) =>
    Promise.all(yollar.map((yol) => e.yoz(yol, 1, m.hozir(), keshEpoxasi())));
  await yoz(ega, "/a");
  soat.uxla(1);
  await yoz(ega, "/b", "/c", "/d");
  for (const yol of ["/a", "/b", "/c", "/yoq"]) await ega.oflaynKorildi(yol);
  await fayllar.qaytaOch();
  const keyin = await och();
  expect(await keyin.oflaynKorilganlar()).toEqual(["/a", "/b", "/c"]);
  await yoz(keyin, "/b");
  soat.uxla(KORSATISH_MAX_MS);
  expect(await keyin.oflaynKorilganlar()).toEqual(["/c"]);
});

test("a kill at any step of a write loses neither this record nor another", async () => {
  for (let qadam = 0; ; qadam++) {
    fayllar.nolla();
    const ega = await och();
    for (const yol of ["/a", "/b"]) await ega.yoz(yol, "eski", m.hozir(), keshEpoxasi());
    soat.uxla(1);
    fayllar.olimQoy(qadam);
    await ega.yoz("/a", "yangi", m.hozir(), keshEpoxasi()).catch(() => {});
    const yozildi = fayllar.tirikmi();
    await fayllar.qaytaOch();
    const keyin = await och();
    expect(await keyin.oqi("/b"), `qadam ${qadam}`).toMatchObject({ data: "eski" });
    const a = await keyin.oqi("/a");
    expect(yozildi ? ["yangi"] : ["yangi", "eski"], `qadam ${qadam}`).toContain(a?.data);
    if (yozildi) break;
  }
});

test.each<[string, (ega: KeshEga) => Promise<boolean>]>([
  ["a record", (ega) => ega.yoz("/a", 1, m.hozir(), keshEpoxasi())],
  ["the profile", (ega) => ega.menYoz(jwt("s1", 1), men(), 5, keshEpoxasi())],
])("signing out leaves nothing, not even %s that is being written", async (_, yoz) => {
  const sekin: typeof m.fayl.yoz = async (...qismlar) => {
    await soat.tin();
    await m.fayl.yoz(...qismlar);
  };
  const ega = await KeshEga.och({ ...m, fayl: { ...m.fayl, yoz: sekin } }, kim());
  if (!ega) throw new Error("ochilmadi");
  const yozish = yoz(ega);
  for (let i = 0; i < 30; i++) await null;
  await keshShredla(m);
  expect([await yozish, ega.faol, await yoz(ega)]).toEqual([false, false, false]);
  expect([...fayllar.kesh.keys(), ...fayllar.sirlar.keys()]).toEqual([]);
});

test("a second user finds nothing of the first, and only his own key stays", async () => {
  await (await och()).yoz("/a", 1, m.hozir(), keshEpoxasi());
  expect(await (await och({ userId: "u2" })).oqi("/a")).toBeNull();
  expect([yozuvlar().length, fayllar.sirlar.size]).toEqual([0, 1]);
  expect([...fayllar.sirlar.values()][0]?.himoya).toBe("birinchiOchilgach");
});

test("a cache that was being opened, or was killed at any step of it, leaves no key behind a sign-out", async () => {
  await Promise.all([och().catch(() => {}), keshShredla(m)]);
  expect([fayllar.kesh.size, fayllar.sirlar.size]).toEqual([0, 0]);
  for (let qadam = 0, tirik = false; !tirik; qadam++) {
    fayllar.olimQoy(qadam);
    await och().catch(() => {});
    tirik = fayllar.tirikmi();
    await fayllar.qaytaOch();
    await keshShredla(m);
    expect([fayllar.kesh.size, fayllar.sirlar.size], `qadam ${qadam}`).toEqual([0, 0]);
  }
});

test("a shredding that fails at any step is finished by the next one", async () => {
  for (let qadam = 0; qadam < 8; qadam++) {
    await (await och()).yoz("/a", 1, m.hozir(), keshEpoxasi());
    fayllar.xatoQoy(qadam);
    await keshShredla(m).catch(() => {});
    fayllar.xatoQoy(Number.POSITIVE_INFINITY);
    await keshShredla(m);
    expect([...fayllar.kesh.keys(), ...fayllar.sirlar.keys()], `qadam ${qadam}`).toEqual([]);
  }
});

test("a store that doesn't answer costs no files", async () => {
  await (await och()).yoz("/a", 1, m.hozir(), keshEpoxasi());
  const sirlar = { ...m.sirlar, ol: () => Promise.reject(new Error("band")) };
  expect(await KeshEga.och({ ...m, sirlar }, kim())).toBeNull();
  expect(await (await och()).oqi("/a")).toMatchObject({ data: 1 });
});

const jwt = (sid: string, son: number) => `a${son}.${btoa(JSON.stringify({ sid })).replace(/=/g, "")}.c`;
const men = (ozgarish = {}) =>
  ({ foydalanuvchi: { id: "u1" }, parolAlmashtirsin: false, ...ozgarish }) as unknown as MenProfili;

test("the profile's copy opens for the session that wrote it", async () => {
  const ega = await och();
  const epoxa = keshEpoxasi();
  expect(await ega.menYoz(jwt("s1", 1), men(), 5, epoxa)).toBe(true);
  expect(await menKeshOqi(m, "https://a.uz", jwt("s1", 2))).toMatchObject({ sana: 5, men: men() });
  expect(await menKeshOqi(m, "https://a.uz", jwt("s2", 1))).toBeNull();
  expect(await menKeshOqi(m, "https://a.uz", jwt("s1", 1))).not.toBeNull();
  expect(await menKeshOqi(m, "https://b.uz", jwt("s1", 1))).toBeNull();
  // a login token's copy goes on serving the device session that it became
  await ega.menYoz("login", men(), 6, epoxa);
  expect(await menKeshQaytaBogla(m, "https://a.uz", "login", jwt("s3", 1), epoxa)).toBe(true);
  expect(await menKeshOqi(m, "https://a.uz", jwt("s3", 9))).toMatchObject({ sana: 6 });
  // an answer without a date, or a password to change, leaves no copy
  expect(await ega.menYoz(jwt("s3", 1), men({ parolAlmashtirsin: true }), 7, epoxa)).toBe(false);
  expect(await menKeshOqi(m, "https://a.uz", jwt("s3", 9))).toBeNull();
});

test("people's data and secrets aren't cached; plain http only at home", () => {
  const yollar = [
    "/profil/parol",
    "/xodimlar",
    "/pul/sverka/3",
    "/hamkor/m/7/sverka",
    "/x/foto",
    "/eksport?x=1",
    "bugun",
  ];
  expect(yollar.filter(keshlanadimi)).toEqual([]);
  expect(["/pul/hisoblar?foto", "/hamkor/t/7"].every(keshlanadimi)).toBe(true);
  const manzillar = [
    "HTTPS://x.uz",
    "http://192.168.1.5:80",
    "http://172.31.0.1",
    "http://10.0.2.2/",
    "http://[::1]:1",
  ];
  expect(manzillar.every(apiKeshgaYaroqlimi)).toBe(true);
  expect(
    ["", "http://192.169.1.5", "http://172.32.0.1", "http://x.uz", "ftp://a"].some(apiKeshgaYaroqlimi),
  ).toBe(false);
});
