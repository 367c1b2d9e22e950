/*
 * Pins down how rights follow from a profile and how far one person may change another's. Key
 * tests come first, with the role defaults that an empty list stands for. Row tests then lay bans
 * over those keys: a row needs its key and no ban in force. The last tests merge a request with
 * the rights of whoever makes it, for bans and then for linked keys.
 */
import { expect, test } from "vitest";
import {
  BOGLIQLIK_ISTISNOLARI,
  BOGLIQLIK_KORISH_KALITLARI,
  bogliqlikQoll,
  RUXSAT_BOGLIQLIGI,
} from "./bogliqlik";
import {
  andozagaTengmi,
  andozaTaqiqlari,
  barchaQatorlar,
  qatorIdmi,
  qatorMumkin,
  qatorOchiqmi,
} from "./qator";
import {
  amaldagiRuxsatlar,
  andozaKalitlari,
  can,
  joyCheklanadimi,
  partiyaKorishKafolati,
  RUXSAT_KALITLARI,
  XODIM_ROLLARI,
} from "./ruxsat";
import { taklifQabulTaqiqlari, taqiqBirlashtir, taqiqTekshir } from "./taqiqTahriri";

test("the catalogue is whole", () => {
  expect(new Set(RUXSAT_KALITLARI).size).toBe(RUXSAT_KALITLARI.length);
  expect(new Set(barchaQatorlar().map((q) => q.id)).size).toBe(barchaQatorlar().length);
  expect(XODIM_ROLLARI.map((rol) => andozaKalitlari(rol).length)).toEqual([
    11,
    8,
    RUXSAT_KALITLARI.length,
    7,
    7,
    20,
  ]);
  // A new key has to enter exactly one of these three tables: in none it would be missing from the
  // joined list, in two it would appear twice.
  const bolingan = [
    ...Object.keys(RUXSAT_BOGLIQLIGI),
    ...BOGLIQLIK_KORISH_KALITLARI,
    ...Object.keys(BOGLIQLIK_ISTISNOLARI),
  ];
  expect(bolingan.sort()).toEqual([...RUXSAT_KALITLARI].sort());
});

test("an empty list means the role's keys, any other replaces them", () => {
  expect(can({ rol: "KUNLIK_ISHCHI", ruxsatlar: [] }, "vazn.tahrir")).toBe(true);
  expect(can({ rol: "KUNLIK_ISHCHI", ruxsatlar: [] }, "tuxum.korish")).toBe(false);
  expect(can({ rol: "EGASI", ruxsatlar: ["pul.korish"] }, "savdo.yozish")).toBe(false);
  // No own entry means no keys. A plain lookup would find the inherited constructor function,
  // which has no `includes`.
  expect(can({ rol: "constructor", ruxsatlar: [] }, "name")).toBe(false);
  expect(
    amaldagiRuxsatlar({ rol: "", ruxsatlar: ["pul.oylik", "begona", "pul.korish", "pul.oylik"] }),
  ).toEqual(["pul.korish", "pul.oylik"]);
});

// EGASI is decided before any key is read, so a short list brings no limit. For other roles either
// xojalik.hammasi or xodim.boshqarish lifts it.
test.each([
  ["EGASI", ["pul.korish"], false],
  ["BOSHQARUVCHI", [], false],
  ["HISOBCHI", [], true],
  ["VETERINAR", ["xodim.boshqarish"], false],
  ["begona", [], true],
])("places limit %s with %j: %s", (rol, ruxsatlar, kutilgan) =>
  expect(joyCheklanadimi({ rol, ruxsatlar })).toBe(kutilgan),
);

test("an employee limited to batches keeps the right to see them", () => {
  expect(partiyaKorishKafolati(["a"], ["broyler.korish"], true)).toEqual(["a", "broyler.korish"]);
  expect(partiyaKorishKafolati(["a"], ["broyler.korish"], false)).toBeNull();
  expect(partiyaKorishKafolati(["a"], [], true)).toBeNull();
});

test.each([
  ["broyler.korish:vazifalar", ["broyler.korish"], [], true],
  ["broyler.korish:vazifalar", ["broyler.korish"], ["broyler.korish:vazifalar"], false],
  ["broyler.korish:vazifalar", [], [], false],
  ["broyler.korish:yoq", ["broyler.korish"], [], false],
  // lines that only explain, and the weight keys, can't be closed
  ["pul.yozish:hisob-tanlov", ["pul.yozish"], ["pul.yozish:hisob-tanlov"], true],
  ["vazn.tahrir:yozuv", ["vazn.tahrir"], ["vazn.tahrir:yozuv"], true],
  // a retired id bans what replaced it, and is itself closed
  ["ombor.tuzatish:sanash-farq", ["ombor.tuzatish"], ["ombor.tuzatish:orqa-sana"], false],
  ["ombor.tuzatish:orqa-sana", ["ombor.tuzatish"], [], false],
])("row %s with keys %j and bans %j: %s", (id, kalitlar, taqiqlar, ochiq) =>
  expect(qatorOchiqmi(kalitlar, taqiqlar, id)).toBe(ochiq),
);

test("a daily worker's default bans go with his default keys", () => {
  const ishchi = { rol: "KUNLIK_ISHCHI", ruxsatlar: [] as string[] };
  expect(qatorMumkin(ishchi, "broyler.qayd:yem")).toBe(true);
  expect(qatorMumkin(ishchi, "broyler.qayd:hodisa")).toBe(false);
  // An own list ends the role's bans too: analitika, first of the 16 below, is open here.
  expect(qatorMumkin({ ...ishchi, ruxsatlar: ["broyler.korish"] }, "broyler.korish:analitika")).toBe(true);
  const taqiqlar = andozaTaqiqlari("KUNLIK_ISHCHI");
  expect([taqiqlar.length, taqiqlar[0], taqiqlar.at(-1)]).toEqual([
    16,
    "broyler.korish:analitika",
    "broyler.qayd:vazifa-bajarish",
  ]);
  const kalitlar = andozaKalitlari("KUNLIK_ISHCHI").reverse();
  // Order doesn't count, nor does a ban whose key isn't in the list. `reverse` changes `taqiqlar`
  // itself, so `slice(1)` below leaves out the ban that used to be last.
  expect(andozagaTengmi(kalitlar, [...taqiqlar.reverse(), "pul.korish:panel"], "KUNLIK_ISHCHI")).toBe(true);
  expect(andozagaTengmi(kalitlar, taqiqlar.slice(1), "KUNLIK_ISHCHI")).toBe(false);
  expect(andozagaTengmi([...kalitlar, "pul.korish"], taqiqlar, "KUNLIK_ISHCHI")).toBe(false);
});

test("requested bans are checked by their words", () => {
  expect(taqiqTekshir("x")).toEqual({ ok: false, notogri: ["x"] });
  // A row that can't be closed is refused like an unknown one, and a repeated entry is named once.
  expect(taqiqTekshir(["yoq", "pul.yozish:hisob-tanlov", 5, "yoq", "vazn.tahrir:yozuv"])).toEqual({
    ok: false,
    notogri: ["yoq", "pul.yozish:hisob-tanlov", "5", "vazn.tahrir:yozuv"],
  });
  expect(qatorIdmi("ombor.tuzatish:orqa-sana")).toBe(false);
  expect(taqiqTekshir(["ombor.tuzatish:orqa-sana", "broyler.korish:foto"])).toEqual({
    ok: true,
    qiymat: ["broyler.korish:foto", "ombor.tuzatish:sanash-farq"],
  });
});

test("nobody opens for another what is closed for himself", () => {
  const foto = "broyler.korish:foto";
  const mijozlar = "savdo.yozish:mijozlar";
  const asos = {
    aktyorAmaldagi: ["broyler.korish", "savdo.yozish"],
    aktyorTaqiq: [foto],
    soralgan: [] as string[],
    mavjud: [] as string[],
    yangiAmaldagi: ["broyler.korish", "savdo.yozish"],
  };
  // The actor's own ban is laid on the other person unasked. Once it is in `mavjud`, leaving it
  // out of the request counts as lifting it, which is refused and reported in `rad`.
  expect(taqiqBirlashtir(asos)).toEqual({ taqiqlar: [foto], rad: [] });
  expect(taqiqBirlashtir({ ...asos, mavjud: [foto] })).toEqual({ taqiqlar: [foto], rad: [foto] });
  // an incomplete list speaks only of the batch rows
  const eski = { ...asos, aktyorTaqiq: [], soralgan: [foto, mijozlar] };
  expect(taqiqBirlashtir(eski).taqiqlar).toEqual([foto]);
  expect(taqiqBirlashtir({ ...eski, toliqRoyxat: true }).taqiqlar).toEqual([foto, mijozlar]);
  // a key that the editor lacks keeps its rows; a key that the person loses drops them
  expect(taqiqBirlashtir({ ...eski, aktyorAmaldagi: [], mavjud: [mijozlar] }).taqiqlar).toEqual([mijozlar]);
  expect(taqiqBirlashtir({ ...eski, yangiAmaldagi: [] }).taqiqlar).toEqual([]);
  // The panel ban drops because pul.korish isn't among the new keys; foto is added from the second
  // argument's own ban.
  expect(
    taklifQabulTaqiqlari(
      [mijozlar, "pul.korish:panel"],
      { amaldagi: ["broyler.korish"], taqiq: [foto] },
      asos.yangiAmaldagi,
    ),
  ).toEqual([foto, mijozlar]);
});

test("write keys and view keys go together", () => {
  const aktyorda = ["broyler.qayd", "vazifa.yozish", "broyler.korish"];
  expect(bogliqlikQoll(["vazifa.yozish", "broyler.qayd"], { aktyorda, oldingi: [] })).toEqual({
    kalitlar: ["broyler.korish", "broyler.qayd", "vazifa.yozish"],
    qoshildi: ["broyler.korish"],
    olindi: [],
  });
  // The view key was in `oldingi`, so its absence now means that it was taken away, and
  // broyler.qayd goes with it instead of bringing it back.
  expect(bogliqlikQoll(["broyler.qayd", "pul.yozish"], { aktyorda, oldingi: ["broyler.korish"] })).toEqual({
    kalitlar: ["pul.yozish"],
    qoshildi: [],
    olindi: ["broyler.qayd"],
  });
  // The actor lacks the view key and can't add it, so the write key stays alone.
  expect(bogliqlikQoll(["broyler.qayd"], { aktyorda: [], oldingi: [] }).kalitlar).toEqual(["broyler.qayd"]);
});
