import { expect, test } from "vitest";
import { izohBalandligi } from "./izohBalandligi";
import { meyorChizigi } from "./meyorQatori";
import { qaydQatoriMarshruti, suvOynasiOchiqmi } from "./qaydQatorlari";

test("a row of the daily record leads to its entry, its correction or its analytics", () => {
  expect([
    qaydQatoriMarshruti("yem", "7", true, "2026-03-13"),
    qaydQatoriMarshruti("yem", "7", true, null),
    qaydQatoriMarshruti("nobud", "7", true, "2026-03-13", true),
    qaydQatoriMarshruti("nobud", "7", false, null, true),
  ]).toEqual([
    { nom: "yemKiritish", batchId: "7", sana: "2026-03-13" },
    { nom: "yemKiritish", batchId: "7" },
    { nom: "tovuqSoni", batchId: "7" },
    { nom: "analitika", manba: "partiya", id: "7", bolim: "nobud" },
  ]);
  const shart = { kunlikQaydKutiladi: true, qaydRuxsati: false, salomatlikYozish: true };
  expect(suvOynasiOchiqmi(shart)).toBe(true);
  expect(suvOynasiOchiqmi({ ...shart, kunlikQaydKutiladi: false })).toBe(false);
});

test("the norm line shows where the day will stand", () => {
  expect(meyorChizigi("suv", 95, 20, 100, "l")).toMatchObject({
    matn: "me'yor 100 l",
    tolish: { foiz: 95, holat: "yashil" },
    keyin: { foiz: 115, eni: 100, holat: "sariq" },
  });
  expect(meyorChizigi("nobud", 12, null, 10, "bosh")).toMatchObject({
    tolish: { holat: "qizil" },
    keyin: null,
  });
  expect(meyorChizigi("nobud", 0, null, 0.4, "bosh")?.matn).toBe("me'yor 0,4 bosh");
  expect([meyorChizigi("yem", 5, 1, 0, "kg"), meyorChizigi("yem", 5, 1, null, "kg")]).toEqual([null, null]);
});

test("the note's box grows with its text, and never below its first height", () => {
  expect([izohBalandligi(22, 68, 24, "android"), izohBalandligi(87.2, 68, 24, "android")]).toEqual([68, 112]);
  expect(izohBalandligi(112, 68, 24, "web")).toBe(112);
});
