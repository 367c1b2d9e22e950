import { expect, test } from "vitest";
import { yigimSmenasi } from "./yigim";

const HAMMASI = ["ERTALAB", "TUSHDA", "KECHQURUN", "KUNLIK"];
test.each([
  [[], null, "ERTALAB"],
  [["ERTALAB"], "KECHQURUN", "KECHQURUN"],
  // Somebody else recorded the chosen shift meanwhile
  [["ERTALAB", "KECHQURUN"], "KECHQURUN", "TUSHDA"],
  [HAMMASI, "TUSHDA", null],
])("recorded %j, chosen %j: %j is written", (kiritilganSmenalar, tanlangan, smena) => {
  expect(yigimSmenasi({ kiritilganSmenalar }, tanlangan).smena).toBe(smena);
});
