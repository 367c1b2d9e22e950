import { expect, test } from "vitest";
import { matnEmEni, type OlchovShrifti, sigadiganShrift } from "@/ui/theme/matnEni";
import { suvNormalQator } from "@/ui/theme/suvYozuvi";
import { kapsulaBoshSiljishi, kapsulaJoyi, kapsulaYopiladimi } from "./joylashuv";
import { kapsulaMatnJoyi } from "./matnSigdirish";
import { kapsulaPartiyaAlmashdimi } from "./partiya";

test.each<[OlchovShrifti, string, number[]]>([
  ["inter400", " 015,.%aklmW", [281, 631, 407, 593, 288, 288, 982, 562, 549, 242, 876, 985]],
  ["inter700", " 015,.%aklmW", [237, 674, 431, 622, 334, 334, 1016, 581, 580, 271, 913, 1038]],
  ["manrope800", "\u00a0015,.%aklmW", [200, 620, 620, 620, 316, 320, 900, 583, 552, 296, 916, 989]],
  ["manrope800", "ʻ—Ё🐣", [333, 780, 700, 700]],
])("widths of %s", (yuz, harflar, enlar) => {
  expect([...harflar].map((harf) => Math.round(matnEmEni(harf, yuz) * 1000))).toEqual(enlar);
});

test("the size at which a text fits", () => {
  const eni = (olcham: number) => matnEmEni("Saqlandi", "inter700") * olcham;
  expect([
    sigadiganShrift("", "inter700", 10, 11, 20),
    sigadiganShrift("Saqlandi", "inter700", eni(13.74), 11, 20),
    sigadiganShrift("Saqlandi", "inter700", eni(9), 11, 20),
    sigadiganShrift("Saqlandi", "inter700", eni(30), 11, 20),
  ]).toEqual([20, 13.5, 11, 20]);
});

test.each([
  [251, { joylashuv: "ustma", sarlavhaShrift: 15.5, kontekstShrift: 13, qiymatShrift: 15.5 }],
  [283, { joylashuv: "yonma", sarlavhaShrift: 15.5, kontekstShrift: 13, qiymatShrift: 13.5 }],
  [303, { joylashuv: "yonma", sarlavhaShrift: 15.5, kontekstShrift: 13, qiymatShrift: 16 }],
])("a large amount in %i points", (joy, kutilgan) => {
  const natija = kapsulaMatnJoyi({
    sarlavha: "Yuborildi",
    kontekst: "Navbatdagi yozuv saqlandi",
    qiymat: "12\u00a0500\u00a0000\u00a0so'm",
    joy,
    oraliq: 11,
    sarlavhaShrift: 15.5,
    kontekstShrift: 13,
    asos: 20,
    harf: -0.2,
    kontekstKopQator: false,
  });
  expect(natija).toEqual(kutilgan);
});

test.each([
  [
    { insTop: 24, statusBar: 24, oynaTiniq: false },
    { tepa: 26, halqaMarkaz: 12 },
  ],
  [
    { insTop: 0, statusBar: 24, oynaTiniq: false },
    { tepa: 8, halqaMarkaz: -12 },
  ],
  [
    { insTop: 0, statusBar: 24, oynaTiniq: true },
    { tepa: 26, halqaMarkaz: 12 },
  ],
  [
    { insTop: 0, oynaTiniq: false },
    { tepa: 8, halqaMarkaz: 0 },
  ],
])("place of the capsule: %j", (oyna, joy) => {
  expect(kapsulaJoyi({ variant: "teshik", ...oyna })).toEqual(joy);
});

test("the capsule starts in the cut-out", () => {
  const joy = { tepa: 26, halqaMarkaz: 12 };
  expect(kapsulaBoshSiljishi({ ...joy, balandlik: 60, boshY: 0.12 })).toBeCloseTo(-38.72);
});

test.each([
  ["tap", 5, -5, 0, true],
  ["slow drag", 0, -20, -0.1, false],
  ["drag up", 0, -24, 0, true],
  ["flick up", 0, -8, -0.3, true],
  ["drag down", 0, 40, 1, false],
  ["drag aside", 30, 0, 0, false],
])("%s", (_, dx, dy, vy, yopiladi) => expect(kapsulaYopiladimi(dx, dy, vy)).toBe(yopiladi));

test.each([
  ["first load", [null, null], [null, "a"], false],
  ["the default is chosen", [null, "a"], ["a", "a"], false],
  ["another unit", ["a", "a"], ["b", "b"], true],
  ["the unit is gone", ["b", "b"], ["b", "a"], false],
] as const)("%s", (_, [oldinId, oldin], [keyinId, keyin], almashdi) => {
  const juft = (tanlanganId: string | null, joriyId: string | null) => ({ tanlanganId, joriyId });
  expect(kapsulaPartiyaAlmashdimi(juft(oldinId, oldin), juft(keyinId, keyin))).toBe(almashdi);
});

test("line heights", () => {
  expect([12, 13, 14, 15, 16].map((olcham) => suvNormalQator("inter", olcham))).toEqual([15, 16, 17, 19, 20]);
  expect([14, 15, 16, 20].map((olcham) => suvNormalQator("manrope", olcham))).toEqual([19, 21, 22, 27]);
});
