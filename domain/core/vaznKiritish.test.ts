/*
 * Exercises the weighing form's logic with hand-made drafts and measurements, from sending places
 * and switching methods to the texts shown for results and the calculator. The shared drafts
 * `bosh` and `toliq` are starting points: tests derive changed copies from them, so the order of
 * the tests doesn't matter. Sending is driven by callbacks passed in, which lets a failure be
 * staged without a network.
 */
import { expect, test } from "vitest";
import {
  kalkDonalabMatni,
  kalkOstkiMatni,
  natijaChipMatni,
  natijaOstkiMatni,
  ogishChipMatni,
  tortishQatorlari,
  vaznHammasiYuborildimi,
  vaznJoylarniYubor,
  vaznSonBirlik,
  vaznUsulAlmashtir,
  yuborilganOlchov,
} from "./vaznKiritish";
import { type VaznQoralama, vaznJoyYangila, vaznKiritishNatijasi, vaznQoralamaYangi } from "./vaznQoralama";
import type { VaznOlchovi } from "./vaznTuzatishi";

const KUN = "2025-12-17";
/**
 * The three keys go to the places in order: "a" to ESHIK, "b" to ORTA and "c" to OXIRI.
 */
const bosh = vaznQoralamaYangi("7", KUN, "08:30", ["a", "b", "c"]);
const toliq: VaznQoralama = {
  ...bosh,
  joylar: bosh.joylar.map((j) => ({ ...j, bosh: "10", jamiMatn: "12,5" })),
};
const yuborilganlar = (q: VaznQoralama) => q.joylar.map((j) => j.yuborildi);
/**
 * "?" can't be read as a time, so the row texts expected below carry the name alone.
 */
const tortishlar = (...mingliklar: number[]) => mingliklar.map((ming) => ({ ming, vaqt: "?" }));

test("places go out one by one, and a failure keeps what was accepted", async () => {
  const kalitlar: string[] = [];
  const saqlangan: boolean[][] = [];
  const uzilgan = new Error("tarmoq");
  const natija = await vaznJoylarniYubor(
    toliq,
    100,
    async (_, __, kalit) => {
      // Recorded before the throw, so the list shows attempts, not successes: "b" is in it and "c"
      // was never tried.
      kalitlar.push(kalit);
      if (kalit === "b") throw uzilgan;
    },
    (q) => saqlangan.push(yuborilganlar(q)),
  );
  expect(natija).toMatchObject({ yuborildi: 1, xato: uzilgan });
  expect(kalitlar).toEqual(["a", "b"]);
  // The first row is the draft stored after "a", the second the one returned. The failure on "b"
  // stores nothing further.
  expect([...saqlangan, yuborilganlar(natija.q)]).toEqual([
    [true, false, false],
    [true, false, false],
  ]);
  expect(vaznHammasiYuborildimi(natija.q)).toBe(false);

  // Emptying ORTA leaves it nothing to send. ESHIK has already gone, so the second run sends OXIRI
  // alone, and the blank place doesn't keep the draft from counting as fully sent.
  const ortasiBosh = vaznJoyYangila(natija.q, "ORTA", { bosh: "", jamiMatn: "" });
  const qolgani = await vaznJoylarniYubor(
    ortasiBosh,
    100,
    async (joy) => kalitlar.push(joy),
    () => {},
  );
  expect(qolgani).toMatchObject({ yuborildi: 1, xato: null });
  expect(kalitlar.slice(2)).toEqual(["OXIRI"]);
  expect(vaznHammasiYuborildimi(qolgani.q)).toBe(true);
});

test("another method clears the places that weren't sent", () => {
  const q = vaznJoyYangila({ ...toliq, kalkulyator: { joy: "ORTA", tortishlar: [], joriy: "5" } }, "ESHIK", {
    yuborildi: true,
  });
  // `toBe` asks for the very same object: choosing the current method again must not wipe the
  // typing or close the calculator.
  expect(vaznUsulAlmashtir(q, "GURUH")).toBe(q);
  const yakka = vaznUsulAlmashtir(q, "YAKKA");
  expect(yakka).toMatchObject({ usul: "YAKKA", kalkulyator: null });
  // The cleared places keep their keys; only what was typed is gone.
  expect(yakka.joylar.map((j) => [j.bosh, j.kalit])).toEqual([
    ["10", "a"],
    ["", "b"],
    ["", "c"],
  ]);
});

test("a place sent bird by bird doesn't stop the others from being sent as groups", () => {
  // ESHIK keeps its single-bird weighing through the switch because it was sent. The draft must
  // still be ready, with ORTA alone left to send.
  const yakka = vaznJoyYangila({ ...bosh, usul: "YAKKA" }, "ESHIK", {
    tortishlar: tortishlar(1850),
    yuborildi: true,
  });
  const q = vaznJoyYangila(vaznUsulAlmashtir(yakka, "GURUH"), "ORTA", { bosh: "10", jamiMatn: "12,5" });
  const partiya = { tirikBosh: 100, yosh: 20, meyorG: 1000, oldingi: null };
  expect(vaznKiritishNatijasi(q, partiya)).toMatchObject({ xato: null, tayyor: true, yuboriladi: ["ORTA"] });
});

test("the day's measurements on the server", () => {
  const olchov: VaznOlchovi = {
    id: "1",
    sana: KUN,
    vaqt: "08:30",
    joy: "ORTA",
    usul: "YAKKA",
    jamiVaznKg: 3.1,
    olchanganBosh: 2,
    bekor: false,
    kim: null,
    tortishlar: [{ tartib: 1, kg: 1.55, vaqt: "buzuq", kim: { ism: "Ali" } }],
  };
  // An unknown place shows as a dash, and 25:00 is dropped as no valid time. With `kim` null, the
  // name comes from the first weighing.
  const bekor = { ...olchov, id: "2", bekor: true, joy: "X", vaqt: "25:00" };
  const ertangi = { ...olchov, id: "3", sana: "2025-12-18" };
  // The cancelled row stays listed, while the one from the next day is filtered out. The value is
  // the 1550 g passed in, which agrees with 3.1 kg over 2 birds.
  const blok = yuborilganOlchov([olchov, bekor, ertangi], 1550, toliq, KUN);
  expect(blok).toMatchObject({ sarlavha: "bugun o'lchangan", qiymat: "1,55 kg", qoshimcha: true });
  expect(blok?.qatorlar).toMatchObject([
    { nom: "O'rta", kg: "3,1 kg · 2 bosh", izoh: "08:30 · Ali", bekor: false },
    { nom: "—", izoh: "Ali", bekor: true },
  ]);
  expect(blok?.qatorlar[0]?.tortishlar).toEqual([{ nom: "1-tortish", kg: "1,55 kg", izoh: "Ali" }]);

  // Once a place of this draft has been sent, the day's measurements may be its own, so they no
  // longer count as an earlier weighing being added to.
  const yuborilgan = vaznJoyYangila(toliq, "ESHIK", { yuborildi: true });
  expect(yuborilganOlchov([olchov], 1550, yuborilgan, KUN)?.qoshimcha).toBe(false);
  // With cancelled measurements alone, a missing day weight is no obstacle: the block still
  // appears, with a text in place of the weight.
  expect(yuborilganOlchov([bekor], null, toliq, "2025-12-20")).toMatchObject({
    sarlavha: "17.12 o'lchangan",
    qiymat: "o'chirilgan",
    qoshimcha: false,
  });
  // No list, nothing on the draft's day, and a valid measurement whose day weight is unknown: each
  // gives no block.
  expect([
    yuborilganOlchov(null, 1, toliq, KUN),
    yuborilganOlchov([ertangi], 1, toliq, KUN),
    yuborilganOlchov([olchov], null, toliq, KUN),
  ]).toEqual([null, null, null]);
});

test("result texts", () => {
  expect(natijaOstkiMatni(1600, 1760, { g: 1450 })).toEqual({
    meyor: "1,60 kg",
    oldingi: "o'tgan safar 1,45 kg (+310 g)",
  });
  // The difference of −0.3 g rounds to zero and must then show no minus sign.
  expect(natijaOstkiMatni(null, 999.7, { g: 1000 }).oldingi).toBe("o'tgan safar 1,00 kg (0 g)");
  expect([
    natijaChipMatni("qizil", -12.3),
    natijaChipMatni("yashil", 2),
    natijaChipMatni(null, null),
  ]).toEqual(["!! −12,3%", "+2,0%", null]);
  // A deviation of 0 reads as normal even when no colour is known.
  expect([
    ogishChipMatni("qizil", -12.3),
    ogishChipMatni("sariq", 6.2),
    ogishChipMatni("yashil", 2),
    ogishChipMatni(null, 0),
  ]).toEqual(["▼ 12,3% past", "▲ 6,2% yuqori", "me'yorda", "me'yorda"]);
  // The dash has no unit to split off, so it stays whole.
  expect(["1,25 kg", "—", "850 g"].map(vaznSonBirlik)).toEqual([
    { son: "1,25", birlik: "kg" },
    { son: "—", birlik: "" },
    { son: "850", birlik: "g" },
  ]);
});

test("the calculator's rows and summary", () => {
  // The typed product is shown with spaces around its sign; a plain weight has nothing to add, so
  // `had` is null. The total is 3600 + 1850 = 5450 thousandths.
  const ikki = [{ ming: 3600, vaqt: "?", ifoda: "1,2×3" }, ...tortishlar(1850)];
  expect(tortishQatorlari(ikki, "Ali")).toEqual({
    qatorlar: [
      { nom: "1-tortish", kg: "3,6 kg", izoh: "Ali", had: "1,2 × 3" },
      { nom: "2-tortish", kg: "1,85 kg", izoh: "Ali", had: null },
    ],
    jami: "5,45 kg",
    jamiYorliq: "Jami · 2 tortish",
    pastki: "kalkulyator · Ali",
  });
  // The mean is 5800 / 3 ≈ 1933 g. The spread divides by n − 1: √(21 667 / 2) ≈ 104 g, or 5.4% of
  // the mean; dividing by n would give 4.4%.
  expect(kalkDonalabMatni({ tortishlar: tortishlar(1850, 1900, 2050), joriy: "" })).toEqual({
    bosh: 3,
    ortacha: "1,93 kg",
    cvFoiz: 5.4,
  });
  // The number still being typed counts as a bird, but one bird has no spread.
  expect(kalkDonalabMatni({ tortishlar: [], joriy: "1,9" })).toEqual({
    bosh: 1,
    ortacha: "1,90 kg",
    cvFoiz: null,
  });
  // The head count is trimmed, and a blank one drops its part entirely. An empty place name still
  // leaves its separator.
  expect([
    kalkOstkiMatni("YAKKA", "O'rta", "50"),
    kalkOstkiMatni("GURUH", "O'rta", " 50 "),
    kalkOstkiMatni("GURUH", "", " "),
  ]).toEqual(["O'rta · har jo'ja alohida", "O'rta · jami kg · 50 bosh", " · jami kg"]);
});
