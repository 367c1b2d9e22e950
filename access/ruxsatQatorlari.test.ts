/*
 * Checks how actions are paired into lines, how rows are grouped and switched, and how bans are
 * counted and sent. The tests run on the real section catalogue, not on a mock, so the titles and
 * totals below move when rows or actions are added there. Each sheet test starts from `holat`, an
 * editor state that holds every key, has no bans and may edit, and overrides the parts it is
 * about.
 */
import { expect, test } from "vitest";
import { BOLIMLAR } from "./matritsa";
import { RUXSAT_KALITLARI } from "./ruxsat";
import {
  asosOgohlantirishi,
  bogliqlikBilan,
  cheklanganSoni,
  hammasiniYoqish,
  hammasiniYoqishMumkin,
  katakAmallari,
  qatorAlmashtir,
  ruxsatQatorlari,
  SIZDA_YOPIQ,
  tabGuruhlarmi,
  taqiqTanasi,
  toggleBormi,
  type VaraqHolati,
  varaqGuruhlari,
  yoqilganHisobi,
} from "./ruxsatQatorlari";

const amallar = (bolim: string) => BOLIMLAR.find((b) => b.kalit === bolim)?.amallar ?? [];
const holat = (h: Partial<VaraqHolati> = {}): VaraqHolati => ({
  kalitlar: RUXSAT_KALITLARI,
  taqiq: [],
  berishMumkin: () => true,
  tahrirMumkin: true,
  ...h,
});

test("an edit and its void share a line and a sheet", () => {
  const turlar = (bolim: string) => ruxsatQatorlari(amallar(bolim)).map((q) => q.tur);
  expect(turlar("yem")).toEqual(["yakka", "yakka", "yakka", "yakka", "juft"]);
  expect(turlar("olchovlar")).toEqual([...Array(3).fill("yakka"), ...Array(5).fill("juft")]);
  // Pairing works from the edit's side alone: asked for the edit, the sheet covers both actions,
  // asked for the void it covers just that one.
  expect(katakAmallari(amallar("yem"), "kirimTahrir")).toEqual(["kirimTahrir", "kirimBekor"]);
  expect(katakAmallari(amallar("yem"), "kirimBekor")).toEqual(["kirimBekor"]);
});

test.each([
  ["partiyalar", ["korish"], ["Broyler", "Tuxumchilik", "Inkubator"], true, true],
  [
    "partiyalar",
    ["kiritish"],
    [
      "Partiya ochish va yopish",
      "Poda boshqarish",
      "Inkubatsiya amallari",
      "Apparat va mijoz tuxumi",
      "Jo'ja taqsimlash",
    ],
    true,
    false,
  ],
  ["yem", ["kirimTahrir", "kirimBekor"], ["Tahrirlash", "O'chirish"], false, false],
  ["sozlamalar", ["ruxsatlar"], [null], false, false],
])("%s %j in groups", (bolim, amal, sarlavhalar, ulagichli, tabli) => {
  const guruhlar = varaqGuruhlari(bolim, amal, holat());
  expect(guruhlar.map((g) => g.sarlavha)).toEqual(sarlavhalar);
  expect([toggleBormi(guruhlar), tabGuruhlarmi(guruhlar)]).toEqual([ulagichli, tabli]);
  // Without a ban list no row becomes a switch, even where the same groups had some a line
  // earlier.
  expect(toggleBormi(varaqGuruhlari(bolim, amal, holat({ taqiq: null })))).toBe(false);
});

test("a row that the editor lacks stays closed, also when all are opened at once", () => {
  const taqiq = ["broyler.korish:foto", "broyler.korish:vazifalar"];
  // One key is held and two of its rows are banned; the editor may grant the second row but not
  // the first.
  const guruhlar = varaqGuruhlari(
    "partiyalar",
    "korish",
    holat({ taqiq, kalitlar: ["broyler.korish"], berishMumkin: (id) => id !== taqiq[0] }),
  );
  const foto = guruhlar[0]?.qatorlar.find((q) => q.id === taqiq[0]);
  expect(foto).toMatchObject({ toggle: true, yoqiq: false, nofaol: true, sabab: SIZDA_YOPIQ });
  // Rows of keys that aren't held are no switches and stay out of the total, so 14 switches less
  // the two banned ones leaves 12.
  expect(yoqilganHisobi(guruhlar)).toEqual({ yoqilgan: 12, jami: 14 });
  expect(guruhlar[1]?.izoh).toBe("Avval «Tuxumchilikni ko'rish» yoqilsin");
  expect(hammasiniYoqishMumkin(guruhlar)).toBe(true);
  // The ban on the second row is lifted, the one the editor can't grant survives.
  expect(hammasiniYoqish(guruhlar, taqiq)).toEqual([taqiq[0]]);
});

test("bans count, warn and travel only for held keys", () => {
  const taqiq = qatorAlmashtir(["pul.korish:panel"], "broyler.korish:podalar", false);
  expect(taqiq).toEqual(["broyler.korish:podalar", "pul.korish:panel"]);
  const kalitlar = ["broyler.korish"];
  expect(cheklanganSoni("partiyalar", "korish", kalitlar, taqiq)).toBe(1);
  // The finance ban is in the list, but its key isn't among the held ones, so it counts for
  // nothing.
  expect(cheklanganSoni("moliya", "korish", kalitlar, taqiq)).toBe(0);
  expect(asosOgohlantirishi(kalitlar, taqiq, "partiyalar", "korish")).toBe(
    "«Podalar ro'yxati» yopildi — endi xodim telefonidagi Bugun tanlovida broyler partiyasi umuman chiqmaydi.",
  );
  // This row has no consequence text of its own, so the general sentence with the section's name
  // is used.
  expect(asosOgohlantirishi(["pul.korish"], taqiq, "moliya", "korish")).toContain(
    "Moliya va hisobot bo'limining",
  );
  expect(taqiqTanasi([], taqiq, kalitlar)).toEqual({
    qatorTaqiqlari: ["broyler.korish:podalar"],
    qatorSxema: 2,
  });
  // With no keys to save, both lists come down to nothing, so they compare equal and nothing is
  // sent.
  expect(taqiqTanasi(taqiq, ["pul.korish:panel"], [])).toEqual({});
  expect(taqiqTanasi(undefined, taqiq, kalitlar)).toEqual({});
});

test("a cell tells what it switched elsewhere, and never touches keys that the editor lacks", () => {
  const oldin = ["broyler.korish", "vazifa.yozish"];
  expect(bogliqlikBilan(oldin, ["vazifa.yozish"], RUXSAT_KALITLARI)).toEqual({
    kalitlar: [],
    izoh: "O'zi o'chdi: Vazifa yaratish (ko'rishsiz ishlamaydi)",
  });
  expect(bogliqlikBilan([], ["vazifa.yozish"], RUXSAT_KALITLARI)).toEqual({
    kalitlar: oldin,
    izoh: "O'zi yoqildi: Broylerni ko'rish (busiz ishlamaydi)",
  });
  // An editor who holds no keys gets the list back as it was, although the viewing key it depends
  // on is gone.
  expect(bogliqlikBilan(oldin, ["vazifa.yozish"], [])).toEqual({ kalitlar: ["vazifa.yozish"], izoh: null });
});
