/*
 * Checks the session helpers as pure rules first: how long a stored profile serves, how a device
 * names itself and is listed, and how a login token's trade is spaced out. Most cases are tables
 * whose rows sit at or near a limit, and times are offsets from one fixed moment, so the real
 * clock plays no part. The registration cases start from one valid form and spoil a part of it at
 * a time. The last test alone uses a scripted server, and checks what reaches the callback that
 * takes the session.
 */
import { afterEach, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { skriptServer } from "@/testing/skriptServer";
import { ApiXato } from "../net/xato";
import {
  boshqaEgaSanagichQosh,
  boshqaEgaSoni,
  chiqishOldiSanagichQosh,
  chiqishOldiSoni,
} from "./chiqishOldi";
import type { MenProfili } from "./javoblar";
import { eskiKirishMatni, type OilaKechikishi, oilaKechikishKeyingi } from "./oila";
import { menKeshiHolati } from "./qaror";
import {
  faollikMatni,
  kirganSana,
  type Qurilma,
  qurilmaAmalHolati,
  qurilmaAmalXatosi,
  qurilmaIzohi,
  qurilmalarOqi,
} from "./qurilmalar";
import { brauzerNomi, metaMatn, qurilmaMetaYasa, sessiyaTanasi } from "./qurilmaMeta";
import {
  lokatsiyaHolati,
  type RoyxatFormasi,
  royxatdanOt,
  royxatLokatsiyaRadmi,
  royxatOchiq,
  royxatTana,
  royxatXabari,
} from "./royxat";

const KUN = 86_400_000;
/**
 * Months count from zero, so this is 10 March 2026, 07:00 UTC.
 */
const HOZIR = Date.UTC(2026, 2, 10, 7);

// The two numbers are offsets from HOZIR: the server's time of the copy, then the phone's time of
// writing it. An age of exactly 259200000 ms still serves, because only a greater one expires. A
// server time 90 s ahead is within the 120 s tolerance, 180 s is not. The phone's own time has no
// tolerance: 1 ms ahead is enough for "soatOrqaga".
test.each<[string, Partial<MenProfili>, number, number, string]>([
  ["two days old", {}, -2 * KUN, -2 * KUN, "yaroqli"],
  ["three days to the millisecond", {}, -3 * KUN, -3 * KUN, "yaroqli"],
  ["a millisecond more", {}, -3 * KUN - 1, -3 * KUN, "muddat"],
  ["the phone 90 s behind the server", {}, 90_000, 0, "yaroqli"],
  ["the phone 3 minutes behind", {}, 180_000, 0, "soatOrqaga"],
  ["the phone's clock set back", {}, -KUN, 1, "soatOrqaga"],
  ["without the server's time", {}, Number.NaN, 0, "muddat"],
  ["a password to change", { parolAlmashtirsin: true }, 0, 0, "parol"],
])("a copy of the profile, %s: %j", (_nom, men, sana, qurilma, holat) =>
  expect(
    menKeshiHolati({ men: men as MenProfili, sana: HOZIR + sana, qurilma: HOZIR + qurilma }, HOZIR),
  ).toBe(holat),
);

// Only 2.7 is a usable count here, and the expected total of 2 drops its fraction. The rejected
// promise must not make the whole sum fail.
test("a counter that fails or makes no sense counts nothing", async () => {
  const sonlar = [() => 2.7, () => -1, () => Promise.reject(new Error("x")), () => Number.NaN];
  const olibTashla = sonlar.map((ish) => chiqishOldiSanagichQosh(ish));
  expect(await chiqishOldiSoni()).toBe(2);
  // Registered counters outlive the call, so they are removed again; the 0 below proves that the
  // removers work.
  for (const ish of olibTashla) ish();
  expect(await chiqishOldiSoni()).toBe(0);

  const ega = { tenantId: null, userId: "a" };
  // The first remover runs after the second counter was registered and must not take that one
  // away. The 1 is the length of the user id "a", which also shows that the owner reaches the
  // counter.
  const eskisi = boshqaEgaSanagichQosh(() => 4);
  const yangisi = boshqaEgaSanagichQosh((e) => e.userId.length);
  eskisi();
  expect(await boshqaEgaSoni(ega)).toBe(1);
  yangisi();
  expect(await boshqaEgaSoni(ega)).toBe(0);
});

// The brand is put before the model unless the model already starts with it in any letter case, so
// "nova 7" stays as it is. Control characters become one space. The Edge row also names Chrome and
// Safari, so it fails if the browser table is reordered.
test.each([
  [{ os: "android", constants: { Brand: "nova", Model: "X5" } }, "Nova X5", "ANDROID"],
  [{ os: "android", constants: { Brand: "Nova", Model: "nova 7" } }, "nova 7", "ANDROID"],
  [{ os: "android", constants: { Manufacturer: " no\tva\n" } }, "No va", "ANDROID"],
  [{ os: "android", constants: null }, null, "ANDROID"],
  [{ os: "ios", constants: { interfaceIdiom: "pad", osVersion: "17.2" } }, "iPad · iOS 17.2", "IOS"],
  [{ os: "ios", version: 17 }, "iPhone · iOS 17", "IOS"],
  [{ os: "web", userAgent: "Linux Chrome/1 Safari/1 Edg/1" }, "Edge · Linux", "WEB"],
  [{ os: "tv" }, null, null],
])("device %j", (kirish, qurilma, platforma) =>
  expect(qurilmaMetaYasa(kirish)).toEqual({ qurilma, platforma, ilovaVersiya: null }),
);

test("only what is known of the device is sent, cut by whole characters", () => {
  // The emoji takes two UTF-16 units, so a plain slice at 60 would keep only 30 of them.
  expect(metaMatn("😀".repeat(70), 60)).toBe("😀".repeat(60));
  expect(brauzerNomi("")).toBe("Brauzer");
  expect(sessiyaTanasi({ qurilma: null, platforma: null, ilovaVersiya: null })).toBeNull();
  expect(sessiyaTanasi({ qurilma: "X", platforma: null, ilovaVersiya: "1" })).toEqual({
    qurilma: "X",
    ilovaVersiya: "1",
  });
});

test("the list of devices: the asking one first, broken entries left out", () => {
  // The defaults are all unusable on purpose: a blank name, an unknown platform, an unreadable
  // date and a 1 where only true counts.
  const q = (id: string, x = {}) => ({ id, qurilma: " ", platforma: "TV", kirgan: "kecha", joriy: 1, ...x });
  const royxat = qurilmalarOqi({
    qurilmalar: [q("a"), q(""), 5, q("b"), q("c", { joriy: true })],
    eskiKirish: 1,
  });
  // The entry with an empty id and the bare 5 are dropped, "c" moves to the front, and "a" and "b"
  // keep the server's order.
  expect(royxat?.qurilmalar.map((x) => x.id)).toEqual(["c", "a", "b"]);
  expect(royxat?.eskiKirish).toBe(false);
  expect(royxat?.qurilmalar[1]).toEqual({
    id: "a",
    qurilma: null,
    platforma: null,
    ilovaVersiya: null,
    kirgan: null,
    oxirgiFaollik: null,
    joriy: false,
  });
  // A list that is no array makes the whole answer unreadable, which differs from an empty list.
  expect(qurilmalarOqi({ qurilmalar: {} })).toBeNull();
});

const SOAT = 3_600_000;
// The first row lies 30 s in the future and still reads as now. From 24 hours on calendar days
// count: 30 hours before HOZIR is 9 March, 50 hours before is 8 March.
test.each([
  [-30_000, "hozir"],
  [59 * 60_000, "59 daqiqa oldin"],
  [23 * SOAT, "23 soat oldin"],
  [30 * SOAT, "kecha"],
  [50 * SOAT, "2 kun oldin"],
])("last active %i ms ago: %s", (oldin, matn) => expect(faollikMatni(HOZIR - oldin, HOZIR)).toBe(matn));

test("a device's second line", () => {
  const q: Qurilma = {
    id: "a",
    qurilma: "Nova X5",
    platforma: "ANDROID",
    ilovaVersiya: "1.2",
    kirgan: Date.UTC(2024, 11, 27, 20),
    oxirgiFaollik: HOZIR - 60_000,
    joriy: false,
  };
  // The sign-in was at 20:00 UTC on 27 December yet shows the 28th, so the day is not taken in
  // UTC.
  expect(qurilmaIzohi(q, HOZIR, true)).toBe("Android · ilova 1.2 · 1 daqiqa oldin · kirgan 28-dek 2024");
  expect(qurilmaIzohi({ ...q, joriy: true }, HOZIR, true)).toBe("Android · ilova 1.2 · hozir faol");
  // The platform is left out because it equals the device's name, and "hozir faol" because the
  // list is unconfirmed.
  expect(qurilmaIzohi({ ...q, joriy: true, qurilma: "Android" }, HOZIR, false)).toBe("ilova 1.2");
  expect(kirganSana(Date.UTC(2026, 2, 5), HOZIR)).toBe("5-mar");
});

test("device actions wait for a list that the server confirmed", () => {
  const ochiq = { nofaol: false, sabab: null };
  // The gate's reason wins over the one for a cached list.
  expect(qurilmaAmalHolati({ darvoza: { nofaol: true, sabab: "Internet" }, keshdan: true }).sabab).toBe(
    "Internet",
  );
  expect(qurilmaAmalHolati({ darvoza: ochiq, keshdan: true }).ochiq).toBe(false);
  expect(qurilmaAmalHolati({ darvoza: ochiq, keshdan: false })).toEqual({ ochiq: true, sabab: null });
  // A blank message falls back to the general text, while a known code wins over the message "x".
  expect(qurilmaAmalXatosi(new Error("  "))).toContain("Amal bajarilmadi");
  expect(qurilmaAmalXatosi(new ApiXato(409, "JORIY_QURILMA", "x"))).toContain("«Chiqish»");
});

test("the trade of a login token is tried again five times", () => {
  let k: OilaKechikishi | null = null;
  // The first wait is the 90 s that the server asked for, the next four are 60 s, and the sixth
  // call gives null: no more tries.
  const keyingilar = Array.from({ length: 6 }, (_, i) => {
    k = oilaKechikishKeyingi(k, i === 0 ? 90_000 : null, 0);
    return k.keyingi;
  });
  expect(keyingilar).toEqual([90_000, 60_000, 60_000, 60_000, 60_000, null]);
  expect(eskiKirishMatni(k, 0)).toContain("keyinroq qayta oching");
  // `keyingi` is a moment, not a length. At 0 the 90 s left are rounded up to 2 minutes; at 90001
  // it has passed, so no number is named.
  const cheklangan = { cheklangan: true, urinish: 1, keyingi: 90_000 };
  expect(eskiKirishMatni(cheklangan, 0)).toContain("ro'yxatga 2 daqiqadan keyin o'zi");
  expect(eskiKirishMatni(cheklangan, 90_001)).toContain("ro'yxatga birozdan keyin o'zi");
});

/**
 * Valid, but with parts that must be cleaned away: outer spaces, a negative accuracy and a blank
 * region.
 */
const FORMA: RoyxatFormasi = {
  ism: " Ali Valiyev ",
  tashkilot: "Parranda",
  telefon: "90 123-45-67",
  parol: "qizil7tovuq",
  takror: "qizil7tovuq",
  lokatsiya: { lat: 41, lng: 69, aniqlik: -1 },
  hudud: " ",
};

// The short password comes with an empty repeat, which shows that the password rule is checked
// before the comparison. The last row shows that a region doesn't replace the position on Android.
// An Error object compares the whole message, where a string would accept a part of it.
test.each<[Partial<RoyxatFormasi>, string]>([
  [{ ism: " A " }, "Ism 2–100 belgidan iborat bo‘lsin"],
  [{ tashkilot: "x".repeat(151) }, "Tashkilot nomi 2–150 belgidan iborat bo‘lsin"],
  [{ telefon: "+998 90 123 45 678" }, "Telefon raqamini to‘g‘ri kiriting"],
  [{ parol: "qisqa1", takror: "" }, "Parol kamida 8 belgi bo'lsin"],
  [{ takror: "boshqa" }, "Parollar bir xil emas"],
  [{ lokatsiya: null, hudud: "Buxoro viloyati" }, "Lokatsiyani aniqlang"],
])("registration with %j: %s", (qism, xabar) =>
  expect(() => royxatTana({ ...FORMA, ...qism }, "android")).toThrow(new Error(xabar)),
);

test("the registration's body", () => {
  const asos = { ism: "Ali Valiyev", tashkilot: "Parranda", telefon: "+998901234567", parol: FORMA.parol };
  // The accuracy of -1 and the blank region are gone from the body.
  expect(royxatTana(FORMA, "android")).toEqual({ ...asos, lokatsiya: { lat: 41, lng: 69 } });
  const aniq = {
    ...FORMA,
    ism: "x".repeat(100),
    lokatsiya: { lat: 41, lng: 69, aniqlik: 0 },
    hudud: " Andijon ",
  };
  // An accuracy of 0 is a real value and must survive, and a name of exactly 100 characters
  // passes.
  expect(royxatTana(aniq, "android")).toMatchObject({ lokatsiya: { aniqlik: 0 }, hudud: "Andijon" });
  const hududli = { ...FORMA, lokatsiya: null, hudud: "Buxoro viloyati" };
  expect(royxatTana(hududli, "ios")).toEqual({ ...asos, hudud: "Buxoro viloyati" });
});

test("where a region would do, a point abroad or a refused one asks for it", () => {
  const london = { tur: "ok", lat: 51, lng: 0, aniqlik: null, hudud: null } as const;
  // `toBe` asks for the very same object: where the position is required, the result passes
  // through untouched.
  expect(lokatsiyaHolati(london, "android")).toBe(london);
  expect(lokatsiyaHolati(london, "ios")).toEqual({ tur: "tashqarida" });
  const rad = new ApiXato(422, "NOTOGRI", "Lokatsiya noto'g'ri");
  // The refusal is recognised by status 422 and the word "lokatsiya" in the message, and only on
  // iOS.
  expect([royxatLokatsiyaRadmi(rad, "ios"), royxatLokatsiyaRadmi(rad, "android")]).toEqual([true, false]);
});

// A wait of 2500 ms is rounded up to 3 seconds, so nobody is told to retry too early. The null
// status stands for a lost connection, after which the account may exist.
test.each<[unknown, string]>([
  [new ApiXato(409, "X", ""), "Bu telefon band"],
  [new ApiXato(404, "X", ""), "yopiq"],
  [new ApiXato(429, "X", "", null, 2500), "— 3 soniya kutib"],
  [new ApiXato(429, "X", ""), "biroz kutib"],
  [new ApiXato(null, "TARMOQ", ""), "Hisob ochilganini tasdiqlab bo‘lmadi"],
  [new ApiXato(422, "X", "Serverning gapi"), "Serverning gapi"],
  ["?", "Ro‘yxatdan o‘tib bo‘lmadi"],
])("a failed registration says %#", (xato, qism) => expect(royxatXabari(xato)).toContain(qism));

// Registered at the top level, so it runs after every test here, not just the one below.
afterEach(() => fayllar.nolla());
test("registration hands the ready session over, or stores nothing", async () => {
  const server = skriptServer();
  // The text "true" is not the boolean, so registration counts as closed.
  server.qoy("GET", "/auth/royxat", { tana: { ochiq: "true" } });
  expect(await royxatOchiq()).toBe(false);
  const olingan: unknown[] = [];
  const ol = async (...x: unknown[]) => void olingan.push(x);
  // A session with nothing but a token is refused before the callback is reached.
  server.qoy("POST", "/auth/royxat", { tana: { sessiya: { token: "t" }, xojalikId: "f" } });
  await expect(royxatdanOt(FORMA, ol, "android")).rejects.toThrow("kirish ekranidan kiring");
  const sessiya = { token: "t", refresh: "r", tokenMuddat: "2026-01-15", refreshMuddat: "2026-02-15" };
  server.qoy("POST", "/auth/royxat", { tana: { sessiya, xojalikId: "" } });
  await royxatdanOt(FORMA, ol, "android");
  // One entry only: the refused answer above left none. The empty farm id became false.
  expect(olingan).toEqual([[sessiya, false]]);
});
