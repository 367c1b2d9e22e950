import { expect, test } from "vitest";
import { kursorYoli, sahifalarniUla } from "./sahifalar";

const qatorlar = (...idlar: number[]) => idlar.map((id) => ({ id }));
const birinchi = { yol: "/a", iz: "u1", tayyor: true, kursor: "k1", qatorlar: qatorlar(1, 2) };
const keyingi = {
  yol: "/a",
  iz: "u1",
  boshKursor: "k1",
  boshOxirgiId: 2,
  kursor: "k2",
  qatorlar: qatorlar(2, 3),
};

test.each([
  ["the next pages follow, a repeated row once", birinchi, [1, 2, 3], "k2"],
  ["hidden while the first page loads", { ...birinchi, tayyor: false }, [1, 2], "k1"],
  ["another list", { ...birinchi, yol: "/b" }, [1, 2], "k1"],
  ["another user", { ...birinchi, iz: "u2" }, [1, 2], "k1"],
  // Rows 1 and 2 have moved down: what followed row 2 would leave a hole
  ["a new first page", { ...birinchi, kursor: "k9", qatorlar: qatorlar(8, 9) }, [8, 9], "k9"],
  // The cursor counts rows, and a new row has pushed row 2 off the page
  ["a new row under the same cursor", { ...birinchi, qatorlar: qatorlar(9, 1) }, [9, 1], "k1"],
  ["no list", { ...birinchi, yol: null, kursor: null, qatorlar: [] }, [], null],
])("%s", (_, b, idlar, kursor) => {
  const royxat = sahifalarniUla(b, keyingi);
  expect([royxat.qatorlar.map((q) => q.id), royxat.kursor]).toEqual([idlar, kursor]);
});

test("path of the next page", () => {
  expect([kursorYoli("/a", "x=1"), kursorYoli("/a?limit=50", "x y")]).toEqual([
    "/a?kursor=x%3D1",
    "/a?limit=50&kursor=x%20y",
  ]);
});
