import { beforeEach, expect, test, vi } from "vitest";
import { korinishQoy } from "@/platform/ilovaHolati.memory";
import { sirlar } from "@/platform/sirlar.memory";
import { vaqt } from "@/platform/vaqt.memory";
import { qurilmaXotirasi } from "@/platform/xotira";
import { fayllar } from "@/testing/fayllar";
import { sessiyaServeri } from "@/testing/sessiyaServeri";
import { soat } from "@/testing/soat";
import { keshEpoxasi } from "../cache/keshMuhiti";
import { eksportlarniTozala } from "../export/tozala";
import { tarmoqniTiklaTest, tarmoqSignal } from "../net/tarmoq";
import { SorovBekor } from "../net/xato";
import { eslatmalarniTozala } from "../tasks/bildirish";
import { eslatmalarniRejala } from "../tasks/rejala";
import { chiqishOldiSoni } from "./chiqishOldi";
import { BEKOR_KALIT, KUTILAYOTGAN_BEKOR_KALIT, SESSIYA_KALIT, TOKEN_KALIT } from "./disk";
import { SessiyaXizmati } from "./xizmat";

const VAZIFA = { id: "v", nom: "Emlash", muddat: "", holat: "OCHIQ", partiyaKod: null, jojaKuni: null };

/** What may cross on the way: two users on one phone, and answers that come when nobody waits for them. */

let s: ReturnType<typeof sessiyaServeri>;
let tozalash: () => unknown;
const xizmatlar: (() => void)[] = [];

beforeEach(() => {
  for (const uz of xizmatlar.splice(0)) uz();
  fayllar.nolla();
  tarmoqniTiklaTest();
  korinishQoy("active");
  s = sessiyaServeri();
  tozalash = () => {};
});

function ilova() {
  const x = new SessiyaXizmati({
    meta: async () => null,
    navbatSoni: () => 2,
    chiqishdaTozala: [() => tozalash()],
  });
  xizmatlar.push(x.ula());
  return x;
}
async function kirgan(kim: string) {
  const x = ilova();
  await soat.tin();
  await x.qiymat().kir(kim, "parol");
  return x;
}
const saqlangan = (kalit: string) => fayllar.sirlar.get(kalit)?.matn ?? null;

test("three refused requests share one renewal", async () => {
  s.himoyali("POST", "/yozuv", (kim) => ({ kim }));
  const x = await kirgan("ali");
  s.amalda.clear();
  s.amalda.add(JSON.parse(saqlangan(SESSIYA_KALIT)!).refresh);
  const { api } = x.qiymat();
  expect(await Promise.all([1, 2, 3].map((n) => api("POST", "/yozuv", { n })))).toEqual(
    Array(3).fill({ kim: "ali" }),
  );
  expect([s.soni("/auth/yangila"), s.soni("/yozuv")]).toEqual([1, 6]);
  // the function of before the renewal goes on with the newest token
  await api("POST", "/yozuv", {});
  expect(s.soni("/yozuv")).toBe(7);
});

test.each(["answered", "refused"])(
  "a renewal held open over a sign-out and another's sign-in, then %s: nothing of the first user",
  async (oxiri) => {
    s.himoyali("GET", "/pul", (kim) => ({ kim }));
    const x = await kirgan("ali");
    s.tokenMuddat += 86_400_000;
    s.amalda.delete(saqlangan(TOKEN_KALIT)!);
    const aliApi = x.qiymat().api;
    if (oxiri === "refused") s.amalda.delete(JSON.parse(saqlangan(SESSIYA_KALIT)!).refresh);
    s.kech["/auth/yangila"] = 1000;
    const kech = aliApi("GET", "/pul").catch((xato: unknown) => xato);
    await soat.tin();
    expect(s.soni("/auth/yangila")).toBe(1);
    s.kech = {};

    await x.qiymat().chiq();
    await x.qiymat().kir("vali", "parol");
    // refused as well, so the second user asks for a renewal of his own while the first one's still runs
    s.amalda.delete(saqlangan(TOKEN_KALIT)!);
    expect(await x.qiymat().api("GET", "/pul")).toEqual({ kim: "vali" });
    await soat.sur(1000);
    expect(await kech).toMatchObject({ status: 401 });
    expect(saqlangan(TOKEN_KALIT)).toMatch(/^vali\./);
    expect(saqlangan(SESSIYA_KALIT)).toContain("vali-refresh");
    expect(await x.qiymat().api("GET", "/pul")).toEqual({ kim: "vali" });
    expect(x.qiymat().men?.foydalanuvchi.id).toBe("vali");
  },
);

test("a write refused late is never repeated under the next user's name", async () => {
  const rad = { status: 401, tana: {} };
  s.server.qoy("POST", "/yozuv", rad);
  const x = await kirgan("ali");
  const { api } = x.qiymat();
  s.server.nosozliklar.push({ kechikish: 1000 });
  const kech = api("POST", "/yozuv", {}).catch((xato: unknown) => xato);
  await x.qiymat().chiq();
  await x.qiymat().kir("vali", "parol");
  await soat.sur(1000);
  expect(await kech).toMatchObject({ status: 401 });
  await expect(api("POST", "/yozuv", {})).rejects.toMatchObject({ status: 401 });
  expect(s.kimlar("/yozuv")).toEqual(["ali"]);
  expect(x.qiymat().holat).toBe("kirilgan");
});

test("a profile that arrives after the sign-out signs nobody in and leaves no file", async () => {
  const x = await kirgan("ali");
  await soat.tin();
  expect([...fayllar.kesh.keys()].some((nom) => nom.endsWith("men.k"))).toBe(true);
  s.server.nosozliklar.push({ kechikish: 1000 });
  for (const nom of ["eksport-1/hisobot.csv", "http-cache/1.0", "ImagePicker/a.jpg"])
    fayllar.kesh.set(nom, "ochiq matn");
  tozalash = eksportlarniTozala;
  const { menniYangila, yuklashSorovi } = x.qiymat();
  const kech = menniYangila();
  const chiqish = x.qiymat().chiq();
  await expect(yuklashSorovi("/pul")).rejects.toBeInstanceOf(SorovBekor);
  await chiqish;
  await soat.sur(1000);
  expect(await kech).toBeNull();
  expect(x.qiymat()).toMatchObject({ holat: "chiqilgan", men: null, kesh: null, keshIzi: null });
  expect(fayllar.kesh.size).toBe(0);
});

test("what the screens still do during a slow sign-out leaves no trace either", async () => {
  const x = await kirgan("ali");
  tozalash = () =>
    Promise.all([eslatmalarniTozala(), new Promise<void>((hal) => void vaqt.taymer(hal, 3000))]);
  const chiqish = x.qiymat().chiq();
  await soat.tin();
  const epoxa = keshEpoxasi();
  await x.qiymat().xojalikTanla("f2");
  await eslatmalarniRejala({
    vazifalar: [{ ...VAZIFA, eslatmaVaqti: new Date(vaqt.hozir() + 60_000).toISOString() }],
    userId: "ali",
    xojalikId: "f2",
    amalda: () => epoxa === keshEpoxasi(),
  });
  expect([fayllar.kesh.size, qurilmaXotirasi.rejalangan.size]).not.toContain(0);
  await soat.sur(3000);
  await chiqish;
  await soat.tin();
  const qolgan = [...fayllar.kesh.keys(), ...fayllar.sirlar.keys(), ...qurilmaXotirasi.rejalangan.keys()];
  expect(qolgan).toEqual(["vexora.xojalik"]);
});

test("a clean-up that hangs doesn't keep the token on the phone", async () => {
  const x = await kirgan("ali");
  tozalash = () => new Promise(() => {});
  const chiqish = x.qiymat().chiq();
  await soat.sur(4999);
  expect(saqlangan(TOKEN_KALIT)).not.toBeNull();
  await soat.sur(1);
  await chiqish;
  expect([saqlangan(TOKEN_KALIT), saqlangan(SESSIYA_KALIT)]).toEqual([null, null]);
  expect(x.qiymat().holat).toBe("chiqilgan");
});

test("a session that the server has ended, the app killed at any step: the next start leaves nothing", async () => {
  for (let n = 0, tirik = false; !tirik; n++) {
    fayllar.nolla();
    const x = await kirgan("ali");
    await soat.tin();
    s.amalda.clear();
    fayllar.olimQoy(n);
    await x
      .qiymat()
      .menniYangila()
      .catch(() => {});
    tirik = fayllar.tirikmi();
    await fayllar.qaytaOch();
    const keyin = ilova();
    await soat.tin();
    if (keyin.qiymat().holat === "kirilgan") continue;
    expect(keyin.qiymat().holat, `step ${n}`).toBe("chiqilgan");
    // the key that ends the session on the server goes with the next sign-in
    const qolgan = [...fayllar.kesh.keys(), ...fayllar.sirlar.keys()].filter((k) => k !== BEKOR_KALIT);
    expect(qolgan, `step ${n}`).toEqual([]);
  }
});

test("a sign-out without a network ends the session on the server later", async () => {
  const x = await kirgan("ali");
  tarmoqSignal({ tur: "tarmoqXato" });
  await x.qiymat().chiq();
  expect([s.soni("/chiqish"), s.soni("/auth/bekor")]).toEqual([0, 0]);
  expect(saqlangan(KUTILAYOTGAN_BEKOR_KALIT)).toContain("b1.ali");
  tarmoqSignal({ tur: "javob", vaqt: 1 });
  await soat.tin();
  expect(s.soni("/auth/bekor")).toBe(1);
  expect(saqlangan(KUTILAYOTGAN_BEKOR_KALIT)).toBeNull();
});

test("a store that doesn't answer at the start is asked again, and loses nothing", async () => {
  await kirgan("ali");
  await fayllar.qaytaOch();
  vi.spyOn(sirlar, "ol").mockRejectedValueOnce(new Error("band"));
  const x = ilova();
  await soat.tin();
  expect(x.qiymat()).toMatchObject({
    holat: "ulanmadi",
    boshlashXatosi: expect.stringContaining("qayta urinib"),
  });
  x.qiymat().qaytaUlan();
  await soat.tin();
  expect(x.qiymat()).toMatchObject({ holat: "kirilgan", men: { foydalanuvchi: { id: "ali" } } });
});

test("a sign-in without a token in its answer leaves the old session alone", async () => {
  const x = await kirgan("ali");
  const oldin = saqlangan(TOKEN_KALIT);
  s.server.qoy("POST", "/auth/kirish", { tana: { token: "" } });
  await expect(x.qiymat().kir("vali", "parol")).rejects.toThrow("Sessiya javobi noto‘g‘ri");
  s.server.qoy("POST", "/profil/parol", {});
  await expect(x.qiymat().parolOrnat("yangi", "eski")).rejects.toThrow("Sessiya javobi noto‘g‘ri");
  expect(saqlangan(TOKEN_KALIT)).toBe(oldin);
});

test("a login token that is being traded is refused elsewhere without ending the session", async () => {
  fayllar.sirlar.set(TOKEN_KALIT, { matn: s.token("ali", false), himoya: "shuQurilma" });
  // the trade is done at once, its answer comes late; the profile is asked for meanwhile
  s.kech["/auth/sessiya"] = 500;
  const x = ilova();
  await soat.sur(500);
  await soat.tin();
  expect(x.qiymat()).toMatchObject({ holat: "kirilgan", oilaKechikish: null });
  expect(saqlangan(TOKEN_KALIT)).toMatch(/^ali\./);
});

test("a phone clock far ahead doesn't renew in a ring", async () => {
  await kirgan("ali");
  soat.qoy(Date.UTC(2030, 0, 1));
  for (let i = 0; i < 5; i++) {
    korinishQoy("active");
    await soat.sur(1000);
  }
  expect(s.soni("/auth/yangila")).toBe(1);
});

test("begun, ended and begun again: one of each timer and listener", async () => {
  const x = await kirgan("ali");
  for (const uz of xizmatlar.splice(0)) uz();
  await soat.sur(10_000);
  expect(soat.taymerSoni()).toBe(0);
  xizmatlar.push(x.ula());
  await soat.tin();
  expect([x.qiymat().holat, soat.taymerSoni(), await chiqishOldiSoni()]).toEqual(["kirilgan", 1, 2]);
});

test("a device without an answer goes on with the login token and trades it later", async () => {
  const x = ilova();
  await soat.tin();
  s.server.nosozliklar.push({}, { orniga: { status: 429, headers: { "retry-after": "30" } } });
  soat.tasodif({ qiymat: 0.5 });
  await x.qiymat().kir("ali", "parol");
  expect(x.qiymat()).toMatchObject({ holat: "kirilgan", oilaKechikish: { cheklangan: true, urinish: 1 } });
  expect(saqlangan(TOKEN_KALIT)).toMatch(/^ali-kirish/);
  await soat.sur(30_000);
  expect(x.qiymat().oilaKechikish).toBeNull();
  expect(saqlangan(TOKEN_KALIT)).toMatch(/^ali\./);
});
