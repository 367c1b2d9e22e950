/*
 * Checks the joint ratios, the cost and profit totals, and the matching of transfers between
 * farms. The cases mix usable rows with ones that have to be left out or reported, and the
 * expected sums show which rows took part.
 */
import { expect, test } from "vitest";
import { ichkiOtkazmaFarqi, type OtkazmaHarakati } from "./ichkiOtkazma";
import { holdingFcr, holdingFoiz, holdingNobudMaxraji, holdingTannarxFoyda } from "./korsatkichlar";

test("ratios come of summed parts; a farm without the production is no missing one", () => {
  // Farm b has a denominator of 0. With a numerator of 0 it drops out of jami; with 5 the pair
  // contradicts itself, so b is named as unknown. The 90 stays the same both times.
  const foizi = (surat: number) =>
    holdingFoiz([
      { farmId: "a", surat: 900, maxraj: 1000 },
      { farmId: "b", surat, maxraj: 0 },
    ]);
  expect(foizi(0)).toMatchObject({ foiz: 90, qamrov: { jami: 1, toliq: 900 } });
  expect(foizi(5)).toMatchObject({ foiz: 90, qamrov: { toliq: null, nomalumXojaliklar: ["b"] } });
  const p = (partiyaId: string, yemKg: number, tirikVaznKg: number, yakuniy = true) => ({
    partiyaId,
    yemKg,
    tirikVaznKg,
    yakuniy,
  });
  // Batch 3 has no live weight and is named, batch 4 isn't final and is only counted, so two
  // batches give 5000 / 3000.
  expect(
    holdingFcr([p("1", 4000, 2500), p("2", 1000, 500), p("3", 9, 0), p("4", 9, 9, false)]),
  ).toMatchObject({
    fcr: 5000 / 3000,
    partiyalar: 2,
    dastlabkiSoni: 1,
    hisoblanmadi: ["3"],
  });
  const bosh = (partiyaId: string, farmId: string, davrBoshiTirik: number | null) => ({
    partiyaId,
    farmId,
    davrBoshiTirik,
    davrIchidaKeldi: 200,
  });
  // Farm a has 1000 + 200 + 500 + 200 = 1900. Batch 2 makes farm b null, and batch 4 after it
  // can't bring a number back.
  expect(
    holdingNobudMaxraji([bosh("1", "a", 1000), bosh("2", "b", null), bosh("3", "a", 500), bosh("4", "b", 1)]),
  ).toEqual([
    { farmId: "a", maxraj: 1900 },
    { farmId: "b", maxraj: null },
  ]);
});

test("cost: running batches apart, and a closed one without weight only out of the cost per kilogram", () => {
  const p = (
    partiyaId: string,
    yakunlangan: boolean,
    tannarxTiyin: number | null,
    chiqarilganKg: number | null,
  ) => ({
    partiyaId,
    farmId: "a",
    sofSavdoTiyin: 1000,
    tannarxTiyin,
    yakunlangan,
    chiqarilganKg,
  });
  // Batch 2 adds its 100 to the cost of 700, but the cost per kilogram stays 600 / 3 = 200. Batch
  // 3 empties the cost and profit of the running half only.
  const x = holdingTannarxFoyda([p("1", true, 600, 3), p("2", true, 100, null), p("3", false, null, 5)]);
  expect(x).toMatchObject({
    yakuniy: { sofSavdoTiyin: 2000, tannarxTiyin: 700, foydaTiyin: 1300, tannarxKgTiyin: 200, partiyalar: 2 },
    dastlabki: { sofSavdoTiyin: 1000, tannarxTiyin: null, foydaTiyin: null, tannarxKgTiyin: null },
    hisoblanmadi: ["3"],
    kgNomalum: ["2"],
  });
  expect(x.xojalikBoyicha).toMatchObject([{ farmId: "a", yakuniy: x.yakuniy }]);
});

test("transfers between farms: what was sent, received and written must agree", () => {
  const hujjat = { id: "o", raqam: "O-1", farmId: "a", qabulFarmId: "b", jamiQiymatTiyin: 500 };
  const qator = { otkazmaId: "o", qiymatTiyin: 500, gramm: 2500 };
  const h = (turi: "KIRIM" | "CHIQIM", farmId: string, hujjatId: string | null = "o"): OtkazmaHarakati => ({
    hujjatId,
    farmId,
    turi,
    miqdor: "2.5",
    qiymatTiyin: 500,
  });
  const farqi = (...harakatlar: OtkazmaHarakati[]) =>
    ichkiOtkazmaFarqi([hujjat], [qator], harakatlar, new Set(["a", "b"]));
  expect(farqi(h("CHIQIM", "a"), h("KIRIM", "b"))).toMatchObject({ farqSoni: 0, soni: 1, jamiGramm: 2500 });
  // A receipt booked at the sender isn't taken as b's, so the value and the weight differ as well.
  expect(farqi(h("CHIQIM", "a"), h("KIRIM", "a")).hujjatlar[0]?.farq).toEqual([
    "kirim qabul xo'jaligida emas",
    "qatorlar ≠ qabul kirimi",
    "qatorlar kg ≠ qabul kirimi kg",
  ]);
  const begona = farqi(
    h("CHIQIM", "a"),
    h("KIRIM", "b"),
    h("KIRIM", "b", "x"),
    h("CHIQIM", "a", "x"),
    h("KIRIM", "b", null),
  );
  expect(begona).toMatchObject({ tashqaridanSoni: 1, tashqaridanTiyin: 500, farqSoni: 2 });
  // With b out of the set the document is no longer internal: soni is 0 and its 500 counts as sent
  // outside.
  expect(ichkiOtkazmaFarqi([hujjat], [qator], [], new Set(["a"]))).toMatchObject({
    soni: 0,
    tashqarigaTiyin: 500,
  });
});
