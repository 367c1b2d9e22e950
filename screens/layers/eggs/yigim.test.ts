import { expect, test } from "vitest";
import { saqlanganYozuv } from "@/testing/navbat";
import { navbatdagiSmenalar, yigimSmenasi } from "./yigim";

const HAMMASI = ["ERTALAB", "TUSHDA", "KECHQURUN", "KUNLIK"];
test.each([
  [[], null, "ERTALAB"],
  [["ERTALAB"], "KECHQURUN", "KECHQURUN"],
  // Somebody else recorded the chosen shift meanwhile
  [["ERTALAB", "KECHQURUN"], "KECHQURUN", "TUSHDA"],
  [HAMMASI, "TUSHDA", null],
])("recorded %j, chosen %j: %j is written", (kiritilganlar, tanlangan, smena) => {
  expect(yigimSmenasi(kiritilganlar, tanlangan)).toBe(smena);
});

test("a shift whose eggs still wait on the phone is taken, unless the server has refused them", () => {
  const yigim = (id: string, smena: string, farq = {}) =>
    saqlanganYozuv({
      id,
      marshrut: "/tuxum/yigim",
      tana: { flockId: "t", sana: "2026-01-15", smena },
      ...farq,
    });
  const navbat = [
    yigim("1", "ERTALAB"),
    yigim("2", "TUSHDA", { holat: "XATO" }),
    yigim("3", "KECHQURUN"),
    saqlanganYozuv({ id: "4", tana: { flockId: "t", sana: "2026-01-15" } }),
  ];
  expect(navbatdagiSmenalar(navbat, "t", "2026-01-15", "3")).toEqual(["ERTALAB"]);
  expect(navbatdagiSmenalar(navbat, "t", "2026-01-16", null)).toEqual([]);
  expect(navbatdagiSmenalar(navbat, "t2", "2026-01-15", null)).toEqual([]);
});
