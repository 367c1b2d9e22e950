import { expect, test } from "vitest";
import { qatorOynasi, qatorTepalari } from "./qatorOynasi";

test.each([
  ["all in view", [10, 20, 30], 0, 100, [0, 3]],
  ["a row that is cut by an edge counts", [10, 20, 30], 15, 31, [1, 3]],
  ["one that only touches the upper edge doesn't", [10, 20, 30], 10, 20, [1, 2]],
  ["above the rows", [10, 20], -50, -10, [0, 1]],
  ["below them", [10, 20], 100, 200, [2, 2]],
  ["none", [], 0, 100, [0, 0]],
])("rows near the screen: %s", (_, boylar, tepa, past, [dan, gacha]) =>
  expect(qatorOynasi(qatorTepalari(boylar), tepa, past)).toEqual({ dan, gacha }),
);
