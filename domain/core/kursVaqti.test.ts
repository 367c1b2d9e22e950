import { expect, test } from "vitest";
import {
  KURS_KUN_MS,
  type KursVaqti,
  kursFaolmi,
  kursHolati,
  kursJamiKun,
  kursKundaFaolmi,
  kursKuni,
  kursNuqtalari,
  kursOxiri,
  kursQaytishKutilmoqda,
  oraliqBolaklari,
  oraliqMatn,
} from "./kursVaqti";

const BOSH = Date.parse("2024-05-01T03:00:00Z");
const SOAT = 3_600_000;
const kun = (n: number) => BOSH + n * KURS_KUN_MS;
const kurs = (kunlar: number): KursVaqti => ({ bosh: BOSH, oxir: kun(kunlar) });
const cheksiz: KursVaqti = { bosh: BOSH, oxir: null };
const oxirsiz = { bosh: BOSH } as KursVaqti;

test("a course day begins at the start's time of day", () => {
  const bosh = "2024-05-01T08:00:00+05:00";
  const kunlar = [BOSH - 1, BOSH, kun(1) - 1, new Date(kun(1)), "2024-05-02"].map((h) => kursKuni(bosh, h));
  expect(kunlar).toEqual([0, 1, 1, 2, null]);
  expect(
    [kurs(5), { ...kurs(5), oxir: kun(5) + 60_000 }, kurs(0), kurs(-1), cheksiz].map(kursJamiKun),
  ).toEqual([5, 6, 0, null, null]);
  expect([3, 0, 2.5].map((n) => kursOxiri(bosh, n))).toEqual([kun(3), null, null]);
});

test.each([
  [kurs(3), BOSH - SOAT, { tur: "BOSHLANMAGAN", ms: SOAT, sinf: "", izoh: "boshlanmagan" }],
  [cheksiz, BOSH + SOAT, { tur: "DAVOM", ms: SOAT, sinf: "", izoh: "davom etmoqda" }],
  [kurs(3), kun(3), { tur: "TUGADI", ms: 0, sinf: "oxir", izoh: "tugadi" }],
  [kurs(3), kun(1), { tur: "QOLDI", ms: 48 * SOAT, sinf: "", izoh: "qoldi" }],
  [kurs(3), kun(1) + SOAT, { tur: "QOLDI", ms: 47 * SOAT, sinf: "yaqin", izoh: "qoldi" }],
  [kurs(3), kun(2) + SOAT, { tur: "QOLDI", ms: 23 * SOAT, sinf: "oxir", izoh: "qoldi" }],
  [oxirsiz, BOSH, null],
])("state %#", (vaqt, hozir, holat) => expect(kursHolati(vaqt, hozir)).toEqual(holat));

test("one dot a day", () => {
  const nuqtalar = (vaqt: KursVaqti, hozir: number) => {
    const natija = kursNuqtalari(vaqt, hozir);
    return natija && natija.nuqtalar.map((n) => n[0]).join("") + (natija.kesilgan ? "…" : "");
  };
  expect([BOSH - 1, kun(1), kun(4)].map((h) => nuqtalar(kurs(3), h))).toEqual(["KKK", "OBK", "OOO"]);
  expect([BOSH - 1, kun(13), kun(19)].map((h) => nuqtalar(cheksiz, h))).toEqual([
    "",
    `${"O".repeat(13)}B`,
    `${"O".repeat(13)}B…`,
  ]);
  expect([kurs(180), kurs(181), oxirsiz].map((v) => nuqtalar(v, BOSH)?.length)).toEqual([
    180,
    undefined,
    undefined,
  ]);
});

test("running now, on a day, or waiting", () => {
  expect([BOSH - 1, BOSH, kun(3) - 1, kun(3)].map((h) => kursFaolmi(kurs(3), h))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect([cheksiz, oxirsiz].map((v) => kursFaolmi(v, kun(100)))).toEqual([true, false]);
  const kunlar = [-1, 0, 2, 3].map((n) => kursKundaFaolmi(kurs(3), kun(n), kun(n + 1)));
  expect(kunlar).toEqual([false, true, true, false]);
  expect([kun(1), BOSH, null].map((g) => kursQaytishKutilmoqda(g, BOSH))).toEqual([true, false, false]);
});

test("durations", () => {
  expect(oraliqBolaklari(90_000_000)).toEqual([
    [1, "kun"],
    [1, "soat"],
  ]);
  expect([3_720_000, 59_999, -5].map(oraliqMatn)).toEqual(["1 soat 2 daq", "0 soat 0 daq", "0 soat 0 daq"]);
});
