/*
 * Checks the version rules on plain values first, then runs the whole service against a scripted
 * server and a clock moved by hand. The service test goes through one sequence of returns to the
 * app, so each expectation depends on the ones before it.
 */
import { expect, test } from "vitest";
import { korinishQoy } from "@/platform/ilovaHolati.memory";
import { skriptServer } from "@/testing/skriptServer";
import { soat } from "@/testing/soat";
import {
  ilovaIziMatni,
  TEKSHIRUV_ORALIQ_MS,
  versionCodeOqi,
  versiyaJavobiniOqi,
  versiyaQarori,
} from "./qoidalar";
import { yangilanishXizmati } from "./xizmat";

/**
 * The upper-case scheme shows that the address check ignores case.
 */
const apkUrl = "HTTPS://yuklash.sinov/a.apk";

// The minimum is compared first: build 47 is above the newest, 45, yet below 50, so the update is
// mandatory. Numbers that aren't positive integers count as not named, and without a usable https
// address there is no decision to act on.
test.each([
  [40, { songgiVersionCode: 45, minVersionCode: 42, apkUrl }, "majburiy"],
  [42, { songgiVersionCode: 45, minVersionCode: 42, apkUrl }, "bor"],
  [45, { songgiVersionCode: 45, minVersionCode: 42, apkUrl }, "yoq"],
  [40, { minVersionCode: 41, apkUrl }, "majburiy"],
  [47, { songgiVersionCode: 45, minVersionCode: 50, apkUrl }, "majburiy"],
  [1, { songgiVersionCode: 44.5, minVersionCode: "45", apkUrl }, "yoq"],
  [1, { songgiVersionCode: -3, minVersionCode: 0, apkUrl }, "yoq"],
  [1, { minVersionCode: 9, apkUrl: "http://yuklash.sinov/a.apk" }, "yoq"],
  [1, { minVersionCode: 9, apkUrl: "https://yuklash.sinov/a.apk " }, "yoq"],
  [1, { minVersionCode: 9, apkUrl: "https://" }, "yoq"],
  [null, { minVersionCode: 9, apkUrl }, "yoq"],
])("build %j, answer %j: %s", (kod, javob, tur) => {
  expect(versiyaQarori(kod, versiyaJavobiniOqi(javob)).tur).toBe(tur);
});

test.each([
  [" 0041 ", 41],
  ["0", null],
  ["12345678901", null],
  ["41a", null],
  [null, null],
])("build number %j is %j", (matn, kod) => expect(versionCodeOqi(matn)).toBe(kod));

test("the trace names version and bundle", () => {
  const asl = { versiya: "2.3.0", versionCode: 41, updateId: null, embedded: true, createdAt: null };
  const ota = { ...asl, updateId: "abcdef-123", embedded: false };
  // Months count from zero, so 2 is March; the local time matches the local getters that print it.
  const createdAt = new Date(2026, 2, 5, 7, 9).getTime();
  expect([
    ilovaIziMatni(asl),
    ilovaIziMatni({ ...asl, versiya: null, versionCode: null }),
    ilovaIziMatni({ ...ota, createdAt }),
    ilovaIziMatni({ ...ota, createdAt: Number.NaN }),
  ]).toEqual([
    "2.3.0 (41) · APK-asl",
    "? · APK-asl",
    "2.3.0 (41) · OTA 05.03 07:09 · abcdef",
    "2.3.0 (41) · OTA · abcdef",
  ]);
});

test("asks at the start and at a return a quarter of an hour later; a failure keeps the decision", async () => {
  const server = skriptServer();
  // The handler returns this same object, so changing a field later changes the next answer.
  const javob = { songgiVersionCode: 9, minVersionCode: 5, apkUrl: apkUrl as string | null };
  server.qoy("GET", "/ilova/versiya", () => ({ tana: javob }));
  const xizmat = yangilanishXizmati();
  // Leaves the app, lets the time pass and returns; gives the number of requests so far and the
  // decision.
  const qaytgach = async (ms: number) => {
    korinishQoy("background");
    await soat.sur(ms);
    korinishQoy("active");
    await soat.tin();
    return [server.sorovlar.length, xizmat.qiymat().versiya.tur];
  };
  const uz = xizmat.ula();
  await soat.tin();
  expect(server.sorovlar[0]?.headers.authorization).toBeUndefined();
  // One millisecond short of the interval nothing is sent; the next one reaches it exactly, which
  // is enough.
  expect(await qaytgach(TEKSHIRUV_ORALIQ_MS - 1)).toEqual([1, "majburiy"]);
  expect(await qaytgach(1)).toEqual([2, "majburiy"]);
  // The lost request is counted, but the mandatory decision stands.
  server.nosozliklar.push({ uzilish: "javobsiz" });
  expect(await qaytgach(TEKSHIRUV_ORALIQ_MS)).toEqual([3, "majburiy"]);
  // With the minimum lowered the build may run again, and only the newer one is offered.
  javob.minVersionCode = 1;
  expect(await qaytgach(TEKSHIRUV_ORALIQ_MS)).toEqual([4, "bor"]);
  // Once disconnected, a return sends nothing, while the last value stays readable.
  uz();
  expect(await qaytgach(TEKSHIRUV_ORALIQ_MS)).toEqual([4, "bor"]);
});
