/*
 * Checks the PIN lock from the stored record to the notification actions that wait behind it. The
 * record tests work on the test store, which is reset before each test. Several tests are one long
 * story: each step builds on the count or the waiting actions that the step before left, so their
 * order can't be changed freely.
 */
import { beforeEach, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { qulfKutgichi } from "./kutgich";
import { qulfMuhiti as m, oraliqQoy, pinOrnat, pinTekshir, sozlamaYukla } from "./pin";
import { qulfIzohi, qulfKalit, qulfKerakmi, sozlamaOqi, startQarori, xatoMatni } from "./qoidalar";
import { tashqiAmal, tashqiFonIzi } from "./tashqiAmal";

beforeEach(() => fayllar.nolla());

/**
 * Valid as it stands; the rows below that spread it spoil one field each.
 */
const yozuv = { yoqilgan: true, tuz: "a".repeat(32), xesh: "b".repeat(64), oraliqMs: 60_000, xato: 0 };
test.each([
  ["", "yoq"],
  ["{", "buzuq"],
  ["null", "buzuq"],
  ["[1]", "buzuq"],
  [JSON.stringify({ ...yozuv, tuz: "A".repeat(32) }), "buzuq"],
  [JSON.stringify({ ...yozuv, xato: 4.5 }), "buzuq"],
  [JSON.stringify({ ...yozuv, xato: 7 }), "chekka"],
  [JSON.stringify(yozuv), "bor"],
])("the stored record %s reads as %s", (matn, tur) => expect(sozlamaOqi(matn).tur).toBe(tur));

test("five wrong PINs sign out, a right one forgives them", async () => {
  const s = await pinOrnat(m, "u 1", "1234", 120_000);
  // 120 000 is not among the offered intervals, so 0 is stored.
  expect([s.oraliqMs, fayllar.sirlar.get(qulfKalit("u 1"))?.himoya]).toEqual([0, "shuQurilma"]);
  // The same PIN gets a new salt, and with it another hash.
  expect((await pinOrnat(m, "u 1", "1234", 0)).xesh).not.toBe(s.xesh);
  const urin = (pin: string) => pinTekshir(m, "u 1", pin);
  // The calls run one after the other. "12a4" costs a try although it can't be a PIN, and "1234"
  // sets the count to 0, so the last one has 4 left again.
  expect([await urin("1111"), await urin("12a4"), await urin("1234"), await urin("1111")]).toMatchObject([
    { tur: "xato", qoldi: 4 },
    { tur: "xato", qoldi: 3 },
    { tur: "togri", s: { xato: 0 } },
    { tur: "xato", qoldi: 4 },
  ]);
  // typed faster than they are checked
  const oxirgilar = await Promise.all(["1", "2", "3", "4", "5"].map(urin));
  // One failure is already counted. The first three raise it to 2, 3 and 4, the fourth reaches 5,
  // and the fifth finds the limit stored. Without the queue, several could read the same count.
  expect(oxirgilar.map((n) => n.tur)).toEqual(["xato", "xato", "xato", "chiqish", "chiqish"]);
  expect(await urin("1234")).toEqual({ tur: "chiqish" });
  // A record at the limit is not "bor", so its interval can't be changed either.
  await expect(oraliqQoy(m, "u 1", 0)).rejects.toThrow("Qurilma qulfi sozlamasi topilmadi");
  const yozmaydi = { ...m, yoz: () => Promise.reject(new Error("to'la")) };
  await pinOrnat(m, "u2", "1234", 0);
  // Signs out at the first wrong PIN, because the failure could not be stored.
  expect(await pinTekshir(yozmaydi, "u2", "0000")).toEqual({ tur: "chiqish" });
  expect(await sozlamaYukla({ ...m, oqi: () => Promise.reject(new Error()) }, "u2")).toEqual({
    tur: "buzuq",
  });
});

const S = 1000;
// The columns are the time passed on the wall clock and on the monotonic one, the interval,
// whether a system screen was open, and whether it locks.
test.each([
  ["59 s", 59 * S, 59 * S, 60 * S, false, false],
  ["60 s", 60 * S, 60 * S, 60 * S, false, true],
  ["the clock set back", -1, 5 * S, 60 * S, false, true],
  ["the clock held back", 10 * S, 70 * S, 60 * S, false, true],
  ["at once", 0, 0, 0, false, true],
  ["4 minutes in the camera", 240 * S, 240 * S, 0, true, false],
  ["5 minutes in the camera", 300 * S, 300 * S, 0, true, true],
])("back after %s", (_, devor, monoton, oraliqMs, tashqi, qulf) => {
  // The two clocks start from different values, so only differences within one clock give the
  // right result.
  const fon = { devor: 1000, monoton: 50, tashqi };
  expect(qulfKerakmi({ fon, hozirDevor: 1000 + devor, hozirMonoton: 50 + monoton, oraliqMs })).toBe(qulf);
});

test("what a start does, and what the texts say", () => {
  const bor = sozlamaOqi(JSON.stringify(yozuv));
  // A fresh sign-in opens even with a valid record, and asks for that record to be removed.
  expect(startQarori(bor, true)).toEqual({ holat: "ochiq", ochirilsin: true });
  expect(
    [bor, { tur: "buzuq" } as const, { tur: "chekka" } as const, { tur: "yoq" } as const].map(
      (n) => startQarori(n, false).holat,
    ),
  ).toEqual(["qulfli", "buzuq", "chiqish", "ochiq"]);
  expect([null, yozuv, { oraliqMs: 0 }].map(qulfIzohi)).toEqual([
    "O'chiq",
    "PIN · 1 daqiqadan keyin",
    "PIN · darhol",
  ]);
  expect(xatoMatni(1)).toMatch(/^Noto'g'ri PIN\. Oxirgi/);
});

test("a trip to the camera counts while it lasts, at most five minutes", async () => {
  let tugat = () => {};
  const amal = tashqiAmal(
    () => new Promise<void>((hal) => (tugat = hal)),
    () => 100,
  );
  // The trip began at 100: 99 lies before it, 300 100 is exactly five minutes later and still
  // counts, 300 101 is too late.
  expect([tashqiFonIzi(99), tashqiFonIzi(300_100), tashqiFonIzi(300_101)]).toEqual([false, true, false]);
  tugat();
  await amal;
  // The time is within the window, but the trip has ended.
  expect(tashqiFonIzi(100)).toBe(false);
});

test("a notification's button waits for the lock, and after it for a word", () => {
  const bajarildi: string[] = [];
  const soralgan: string[][] = [];
  const k = qulfKutgichi((nomlar) => soralgan.push(nomlar));
  const bajar = (kalit: string, nima = kalit) => k.bajar(kalit, () => bajarildi.push(nima), nima);
  // Asked for while the lock is still being checked. No lock is seen before the opening, so it
  // runs without a question.
  bajar("a");
  k.holat("ochiq");
  // `splice(0)` also empties the list, so later checks see only what came after.
  expect(bajarildi.splice(0)).toEqual(["a"]);
  k.holat("qulf");
  bajar("a", "eski");
  bajar("b");
  // The same key replaces the waiting action but keeps its place, so "yangi" is still named before
  // "b".
  bajar("a", "yangi");
  k.holat("ochiq");
  expect([bajarildi, soralgan.splice(0)]).toEqual([[], [["yangi", "b"]]]);
  k.holat("qulf");
  k.holat("ochiq");
  // Runs at once, since the lock is open, and takes the older "b" out of the question, which is
  // asked again with "yangi" alone.
  bajar("b", "b2");
  k.tasdiqla();
  // The empty list at the end withdraws the question before the confirmed action runs.
  expect([bajarildi.splice(0), soralgan.splice(0)]).toEqual([
    ["b2", "yangi"],
    [["yangi", "b"], ["yangi"], []],
  ]);
  k.holat("qulf");
  bajar("c");
  k.holat("ochiq");
  k.bekor();
  // Opening again finds nothing, as `bekor` dropped the waiting action.
  k.holat("ochiq");
  expect(bajarildi).toEqual([]);
});
