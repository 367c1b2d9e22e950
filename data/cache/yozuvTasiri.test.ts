import { expect, test } from "vitest";
import { yozuvOzgartirarmi } from "./yozuvTasiri";

const SAHIFALAR = [
  "/bugun",
  "/broyler/b",
  "/broyler/b?sana=2026-03-05",
  "/broyler/b/yem?kun=hammasi",
  "/suv/partiya/b",
  "/broyler/b/harorat",
  "/broyler/b/tovuq-soni",
  "/savdo/malumotnoma",
  "/pul/qarzdorlar",
  "/veterinariya/malumotnoma",
];

// What is left out is surely the same as before
test.each([
  ["/broyler/b/yem", [0, 1, 2, 3]],
  ["/podalar/p/suv", [0, 1, 2, 4]],
  ["/broyler/b/harorat", [0, 1, 2, 5]],
  ["/broyler/b/nobud", [0, 1, 2, 3, 4, 5, 6, 7]],
  ["/tuxum/yigim", [0, 1, 2, 3, 4, 5, 6, 7]],
  ["/broyler/b/yopish", [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
  ["/savdo", [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
])("a record sent to %s may change pages %j", (yozuvYoli, ozgaradi) =>
  expect(SAHIFALAR.filter((yol) => yozuvOzgartirarmi(yozuvYoli, yol))).toEqual(
    ozgaradi.map((i) => SAHIFALAR[i]),
  ),
);
