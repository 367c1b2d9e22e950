/*
 * Checks how switching one permission moves others, in the section matrix and in the money
 * switches, and what the user then sees. Expected lists are written out in full, so a changed link
 * between actions or a key moved to another cell shows up as a difference. The last part covers
 * the tabs, the lock and the cashier's entry.
 */
import { expect, test } from "vitest";
import {
  BOLIMLAR,
  bolimIzohi,
  katakAlmashtir,
  katakBerishMumkin,
  katakHolati,
  katakTalabNomlari,
  matritsadagiKalitlar,
  rolAndozasi,
  ruxsatliBolimlarSoni,
} from "./matritsa";
import {
  boshlangichJami,
  kalitlarOzgardimi,
  pulVakolatAlmashtir,
  pulVakolatBerishMumkin,
} from "./pulVakolati";
import { andozaKalitlari, RUXSAT_KALITLARI } from "./ruxsat";
import { bandKorinishi, bolimKorinishi, kassirKirishi } from "./tablar";

// yemBekor brings yemTahrir and korish, while yemTahrir switched off takes yemBekor along. Export
// stays when the finance view goes, as it needs no other action. partiyalar.ochirish has no keys,
// so the list is only sorted and freed of repeats.
test.each([
  ["olchovlar", "yemBekor", true, [], ["olchov.korish", "yem.bekor", "yem.tahrir"]],
  ["olchovlar", "yemTahrir", false, ["olchov.korish", "yem.bekor", "yem.tahrir"], ["olchov.korish"]],
  ["moliya", "savdoBekor", true, [], ["pul.korish", "savdo.bekor", "savdo.yozish"]],
  ["moliya", "toifa", true, [], ["pul.korish", "pul.oylik", "xarajat.toifa", "xarajat.yozish"]],
  ["moliya", "korish", false, ["pul.yozish", "hisobot.eksport", "savdo.bekor"], ["hisobot.eksport"]],
  ["sozlamalar", "xodimlar", false, ["ruxsat.boshqarish", "xodim.boshqarish", "a"], ["a"]],
  ["partiyalar", "ochirish", true, ["b", "a", "b"], ["a", "b"]],
] as const)("%s.%s switched %s", (bolim, amal, yoqilsin, oldin, keyin) =>
  expect(katakAlmashtir(oldin, bolim, amal, yoqilsin)).toEqual(keyin),
);

test("cells share keys, and the summaries say what is on", () => {
  // A key that is in no cell and not in MATRITSADAN_TASHQARI fails here.
  expect(matritsadagiKalitlar(RUXSAT_KALITLARI)).toHaveLength(RUXSAT_KALITLARI.length);
  // This takes broyler.boshqarish and poda.boshqarish, which "kiritish" also uses; its three
  // incubator keys remain, so it is partly on.
  const keyin = katakAlmashtir(RUXSAT_KALITLARI, "partiyalar", "tahrirlash", false);
  expect(katakHolati(keyin, "partiyalar", "kiritish")).toBe("qisman");
  // The giver lacks poda.boshqarish, the cell's second key.
  expect(katakBerishMumkin(["broyler.boshqarish"], "partiyalar", "tahrirlash")).toBe(false);
  expect(katakBerishMumkin(RUXSAT_KALITLARI, "partiyalar", "ochirish")).toBe(false);
  expect(katakTalabNomlari("moliya", "toifa")).toEqual(["Ko'rish", "Xarajat yozish"]);
  const izohlar = (rol: string) => BOLIMLAR.map((b) => bolimIzohi(andozaKalitlari(rol), b.kalit));
  expect(izohlar("ISHCHI")).toEqual([
    "Ko'rish va kiritish",
    "Faqat ko'rish",
    "Ko'rish va kiritish",
    "To'liq ruxsat",
    "Ruxsat yo'q",
    "Ruxsat yo'q",
  ]);
  expect(izohlar("EGASI").every((izoh) => izoh === "To'liq ruxsat")).toBe(true);
  expect(ruxsatliBolimlarSoni(andozaKalitlari("KUNLIK_ISHCHI"))).toBe(2);
  expect(() => katakHolati([], "moliya", "ochirish")).toThrow("Noma'lum amal: moliya.ochirish");
  // A list picked by hand outweighs even the owner's role.
  expect([rolAndozasi("OMBORCHI", []), rolAndozasi("EGASI", ["x"]), rolAndozasi("ISHCHI", [])]).toEqual([
    "BOSHQA",
    "MAXSUS",
    "XODIM",
  ]);
});

const MOLIYA = BOLIMLAR.find((b) => b.kalit === "moliya")?.amallar.flatMap((a) => a.kalitlar) ?? [];

// The last column holds what disappears when the switch goes off in a full finance list. These
// switches work on single keys, whereas one matrix cell groups pul.otkazma and pul.sverka with
// four others.
test.each([
  ["pul.korish", ["pul.korish"], MOLIYA.filter((k) => k !== "hisobot.eksport")],
  ["pul.otkazma", ["pul.korish", "pul.otkazma"], ["pul.otkazma"]],
  ["savdo.bekor", ["pul.korish", "savdo.bekor", "savdo.yozish"], ["savdo.bekor"]],
  ["pul.sverka", ["pul.korish", "pul.sverka"], ["pul.sverka"]],
] as const)("the money switch %s", (kalit, yoqilganda, ochirilganda) => {
  expect(pulVakolatAlmashtir([], kalit, true)).toEqual(yoqilganda);
  const qoldi = pulVakolatAlmashtir(MOLIYA, kalit, false);
  expect(MOLIYA.filter((k) => !qoldi.includes(k)).sort()).toEqual([...ochirilganda].sort());
});

test("a money switch is granted only by who holds all that it changes", () => {
  // Switching pul.sverka on would also bring pul.korish, which the giver lacks. Once the user has
  // pul.korish, only pul.sverka changes.
  expect(pulVakolatBerishMumkin(["pul.sverka"], [], "pul.sverka")).toBe(false);
  expect(pulVakolatBerishMumkin(["pul.sverka"], ["pul.korish"], "pul.sverka")).toBe(true);
  // Switching pul.korish off would take pul.hisob along, and the giver doesn't hold it.
  expect(pulVakolatBerishMumkin(["pul.korish"], ["pul.korish", "pul.hisob"], "pul.korish")).toBe(false);
  expect(kalitlarOzgardimi(["a", "b"], ["b", "a", "a"])).toBe(false);
  expect(kalitlarOzgardimi(["a"], ["a", "b"])).toBe(true);
  // Missing amounts are skipped; a fraction, or a sum beyond the safe integer range, makes the
  // total null.
  expect(
    [[null, undefined], [1.5], [Number.MAX_SAFE_INTEGER, 1], [5, null, -2]].map(boshlangichJami),
  ).toEqual([0, null, null, 3]);
});

test("tabs are taken away from the daily worker alone", () => {
  const tablar = (rol: string, ...amaldagi: string[]) => bolimKorinishi({ rol, amaldagi }).join(" ");
  expect(tablar("BOSHQARUVCHI")).toBe("bugun xarid savdo pul yana");
  expect(tablar("KUNLIK_ISHCHI", "broyler.qayd")).toBe("bugun yana");
  expect(tablar("KUNLIK_ISHCHI", "taminotchi.tolov")).toBe("bugun xarid pul yana");
  // The same refusal shows as a lock to others but as nothing to the daily worker.
  expect([bandKorinishi({ rol: "" }, false), bandKorinishi({ rol: "KUNLIK_ISHCHI" }, false)]).toEqual([
    "qulf",
    "yashirin",
  ]);
  expect(kassirKirishi((k) => k === "pul.yozish")).toBe(true);
  expect(kassirKirishi((k) => k === "pul.yozish" || k === "pul.korish")).toBe(false);
});
