import { expect, test } from "vitest";
import { BOSH_JOJA_XARIDI, type JojaXaridiMaydonlari, jojaXaridiHukmi } from "./jojaXaridiHukmi";
import { yigindiMatni } from "./tovuqSoni";

const HUQUQ = { tolov: true, tashish: true, tashuvchiTolovi: true };

// typed, accounts → still missing, ready
test.each([
  [{}, ["k1"], [], true],
  [{ taminotchiId: "__yangi__" }, ["k1"], ["ta'minotchi nomi"], false],
  [{ narx: "8000" }, ["k1"], ["ta'minotchi"], false],
  [{ narx: "8000", taminotchiId: "t" }, ["k1"], [], true],
  [{ narx: "80,001", taminotchiId: "t" }, ["k1"], ["jo'ja narxi"], false],
  // The only account needs no choice; one of two does
  [{ narx: "8000", taminotchiId: "t", tolanadi: "1" }, ["k1"], [], true],
  [{ narx: "8000", taminotchiId: "t", tolanadi: "1" }, ["k1", "k2"], ["hisob"], false],
  [{ narx: "1", taminotchiId: "t", tashish: "9" }, ["k1"], ["tashuvchi", "tashish muddati"], false],
  // Due before the chicks arrived, and a payment typed for a transport that was taken back
  [
    { narx: "1", taminotchiId: "t", tashish: "9", tashuvchi: "A", tashishMuddat: "2026-03-09" },
    ["k1"],
    ["tashish muddati"],
    false,
  ],
  [{ narx: "1", taminotchiId: "t", tashishTolanadi: "1,234" }, ["k1"], [], true],
  // What was typed before the chicks became free counts no more
  [{ narx: "0", taminotchiId: "t", tolanadi: "xato" }, ["k1"], [], true],
] as [Partial<JojaXaridiMaydonlari>, string[], string[], boolean][])(
  "the purchase %j with accounts %j lacks %j",
  (m, kassaIdlari, kerakli, tayyor) => {
    const kirim = { bosh: 100, engErta: "2026-03-10", kassaIdlari, huquq: HUQUQ };
    const hukm = jojaXaridiHukmi({ ...BOSH_JOJA_XARIDI, ...m }, kirim);
    expect([hukm.kerakli, hukm.tayyor]).toEqual([kerakli, tayyor]);
  },
);

test("the history as a sum", () => {
  const turlar = [
    { turi: "KELDI", bosh: 9800 },
    { turi: "NOBUD", bosh: 20 },
    { turi: "KOCHIRILIB_KETDI", bosh: 100 },
  ];
  expect(
    [
      yigindiMatni({ turlar, natija: 9680, tengmi: true }),
      yigindiMatni({ turlar: { KELDI: 9800, NOBUD: 234 }, natija: 9566, tengmi: true }),
      yigindiMatni({ turlar: [], natija: null, tengmi: true }),
    ].map((m) => m.replace(/\s/g, " ")),
  ).toEqual([
    "+9 800 − 20 nobud − 0 so'yildi − 0 sotildi − 100 ko'chib ketdi = 9 680",
    "+9 800 − 234 nobud − 0 so'yildi − 0 sotildi = 9 566",
    "− 0 nobud − 0 so'yildi − 0 sotildi = —",
  ]);
});
