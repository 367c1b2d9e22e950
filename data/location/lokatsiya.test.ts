/*
 * Feeds the position reader a made-up source and compares the one answer that comes back. Each row
 * of the table replaces some parts of a source where all goes well, so the row shows just what
 * differs. The clock of the tests is then moved past both waits, and no timer may be left behind.
 */
import { expect, test } from "vitest";
import { soat } from "@/testing/soat";
import { HUDUD_KUTISH_MS, type LokatsiyaManbasi, lokatsiyaOlYadro } from "./lokatsiya";

/**
 * Never settles, so only the reader's own timer can end the wait.
 */
const abadiy = () => new Promise<never>(() => {});
const yiqil = async () => {
  throw new Error("xizmat yo'q");
};
const nuqta = (lat: number, aniqlik: number | null = 20) => ({ lat, lng: 69.2, aniqlik });
const manzil = (viloyat: string | null, shahar: string | null = null) => [{ viloyat, tuman: null, shahar }];

const MANBA: LokatsiyaManbasi = {
  sora: async () => ({ berilgan: true, qaytaSorasa: true }),
  yoqilganmi: async () => true,
  hozirgi: async () => nuqta(41),
  // Known for five minutes
  oxirgi: async (engEski) => (engEski >= 300_000 ? nuqta(40) : null),
  hududlar: async () => manzil("Toshkent viloyati"),
};
const ok = (x: object = {}) => ({
  tur: "ok",
  lat: 41,
  lng: 69.2,
  aniqlik: 20,
  hudud: "Toshkent viloyati",
  ...x,
});

test.each<[string, Partial<LokatsiyaManbasi>, unknown]>([
  ["a position with its region", {}, ok()],
  [
    "refused for good",
    { sora: async () => ({ berilgan: false, qaytaSorasa: false }) },
    { tur: "rad", qaytaSorasa: false },
  ],
  ["GPS off", { yoqilganmi: async () => false }, { tur: "xato", xabar: expect.stringContaining("GPS") }],
  ["nobody knows whether GPS is on", { yoqilganmi: yiqil }, ok()],
  ["no fix in time: the last known place", { hozirgi: abadiy }, ok({ lat: 40 })],
  ["a fix that is no number", { hozirgi: async () => nuqta(Number.NaN) }, ok({ lat: 40 })],
  [
    "no place at all",
    { hozirgi: yiqil, oxirgi: yiqil },
    { tur: "xato", xabar: expect.stringContaining("ochiq joyda") },
  ],
  [
    "the question itself fails",
    { sora: yiqil },
    { tur: "xato", xabar: expect.not.stringContaining("ochiq") },
  ],
  ["a meaningless accuracy", { hozirgi: async () => nuqta(41, -1) }, ok({ aniqlik: null })],
  ["the region's name never comes", { hududlar: abadiy }, ok({ hudud: null })],
  ["a blank region beside a city", { hududlar: async () => manzil(" ", "Toshkent") }, ok({ hudud: null })],
  ["a city alone", { hududlar: async () => manzil(null, "Toshkent") }, ok({ hudud: "Toshkent" })],
  ["an endless name", { hududlar: async () => manzil("a".repeat(120)) }, ok({ hudud: "a".repeat(100) })],
])("%s", async (_nom, manba, kutilgan) => {
  // Not awaited yet: in the rows with `abadiy` the answer comes only once the clock has moved.
  const natija = lokatsiyaOlYadro({ ...MANBA, ...manba }, 1000);
  // The two waits follow each other, 1000 ms for the position and 5000 ms for the name, so 6000 ms
  // covers both.
  await soat.sur(1000 + HUDUD_KUTISH_MS);
  expect(await natija).toEqual(kutilgan);
  // A timer must also go when the position or the name arrives before its time is up.
  expect(soat.taymerSoni()).toBe(0);
});
