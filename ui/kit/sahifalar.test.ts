/*
 * Checks how the first page joins the pages loaded after it, and how a cursor enters a path.
 */
import { expect, test } from "vitest";
import { kursorYoli, sahifalarniUla } from "./sahifalar";

const qatorlar = (...idlar: number[]) => idlar.map((id) => ({ id }));
/**
 * Shares `yol` and `iz` with `keyingi`; the cases change one or the other to break the match.
 */
const birinchi = { yol: "/a", iz: "u1", kursor: "k1", qatorlar: qatorlar(1, 2) };
const keyingi = { yol: "/a", iz: "u1", bosh: null, kursor: "k2", qatorlar: qatorlar(1, 2, 3) };

test.each([
  ["the next pages follow, a repeated row once", birinchi, [1, 2, 3], "k2"],
  ["another list", { ...birinchi, yol: "/b" }, [1, 2], "k1"],
  ["another user", { ...birinchi, iz: "u2" }, [1, 2], "k1"],
  [
    "a new row on top: none is missing in between",
    { ...birinchi, qatorlar: qatorlar(9, 1) },
    [9, 1, 2, 3],
    "k2",
  ],
  ["no list", { ...birinchi, yol: null, kursor: null, qatorlar: [] }, [], null],
])("%s", (_, b, idlar, kursor) => {
  // With 9 new on top, [9, 1] and [1, 2, 3] join to [9, 1, 2, 3]: the first copy of 1 stays.
  const royxat = sahifalarniUla(b, keyingi);
  expect([royxat.qatorlar.map((q) => q.id), royxat.kursor]).toEqual([idlar, kursor]);
});

test("path of the next page", () => {
  expect([kursorYoli("/a", "x=1"), kursorYoli("/a?limit=50", "x y")]).toEqual([
    "/a?kursor=x%3D1",
    "/a?limit=50&kursor=x%20y",
  ]);
});
