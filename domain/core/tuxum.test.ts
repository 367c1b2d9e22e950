/*
 * Checks the egg rules from collection through sorting and packing to a flock's stages. Most cases
 * sit on a boundary or tell a missing number from an entered zero, since the two lead to different
 * results. Messages are compared word for word, so rewording one in the code breaks its test.
 */
import { describe, expect, test } from "vitest";
import {
  kunlikYigim,
  podaChiqimXatosi,
  qadoqlash,
  rezervXatosi,
  saralashTekshir,
  tuxumchiBosqichi,
  tuxumchiEkranRejimi,
  tuxumchilikNatijasi,
  tuxumgaKirishigaHafta,
  tuxumPartiyaHolati,
  yigilganJami,
} from "./tuxum";

/**
 * With 1000 hens the rate is easy to read: 920 eggs are 92%, and 5 defective ones more make 92.5%.
 */
const yigim = { butun: 900, singan: 20, tovuqSoni: 1000 };

describe("collections", () => {
  test("uncounted defective eggs are left out, missing ones make the total unknown", () => {
    expect([yigim, { ...yigim, brak: 5 }, { ...yigim, brak: null }].map(yigilganJami)).toEqual([
      920,
      925,
      null,
    ]);
    // An absent `brak` counts as 0 within one collection but makes the day's defective count
    // unknown. The hens are 990, from the last collection, not a sum.
    expect(kunlikYigim([yigim, { ...yigim, brak: 5, tovuqSoni: 990 }])).toEqual({
      butun: 1800,
      singan: 40,
      brak: null,
      tovuqSoni: 990,
    });
    expect(kunlikYigim([])).toEqual({ butun: null, singan: null, brak: null, tovuqSoni: null });
  });

  test("an impossible laying rate is pointed out", () => {
    expect(tuxumchilikNatijasi({ ...yigim, brak: 5 })).toMatchObject({
      tuxumdorlik: 92.5,
      ogohlantirishlar: [],
    });
    // 100.25 is a hair below itself in binary
    expect(tuxumchilikNatijasi({ butun: 401, singan: 0, tovuqSoni: 400 }).ogohlantirishlar).toEqual([
      "Tuxumdorlik 100.3% — 100% dan yuqori. Tovuq soni yoki yig'im qaydini tekshiring.",
    ]);
    expect(tuxumchilikNatijasi({ ...yigim, tovuqSoni: 0 })).toMatchObject({
      tuxumdorlik: null,
      ogohlantirishlar: ["Tirik tovuq soni 0 — tuxumdorlik hisoblanmaydi."],
    });
  });
});

// The row with 9, -1 and 0 adds up to 8, which would fit into 500, so the sign has to be checked
// apart from the total.
test.each([
  [200, 200, 100, { jami: 500, qoldiq: 0, xato: null }],
  [300, 200, 100, { jami: 600, qoldiq: -100, xato: "Saralangan jami (600) butun kirimdan (500) ko'p" }],
  [0, 0, 0, { jami: 0, qoldiq: 500, xato: "Saralangan tuxum 0 dan katta bo'lsin" }],
  [9, -1, 0, { jami: null, qoldiq: null, xato: "Manfiy son bo'lmaydi" }],
  [9, null, 0, { jami: null, qoldiq: null, xato: "Yirik, o'rta va mayda sonini kiriting (yo'q bo'lsa 0)" }],
])("500 eggs sorted into %j, %j, %j", (yirik, orta, mayda, natija) => {
  expect(saralashTekshir(500, { yirik, orta, mayda })).toEqual(natija);
});

test("packing and lots", () => {
  expect([qadoqlash(95, 30), qadoqlash(95, 0), qadoqlash(null, 30)]).toEqual([
    { toliq: 3, qoldiqDona: 5 },
    null,
    null,
  ]);
  // A sorted count of 0 already means partly sorted; only null means not sorted.
  expect([null, 0, 99, 100].map((saralangan) => tuxumPartiyaHolati(100, saralangan))).toEqual([
    "SARALANMAGAN",
    "QISMAN_SARALANGAN",
    "QISMAN_SARALANGAN",
    "SOTISHGA_TAYYOR",
  ]);
});

test("no more heads or eggs leave than there are", () => {
  expect([null, 0, 11, 10].map((soni) => podaChiqimXatosi(10, soni))).toEqual([
    "Bosh soni kiritilmagan",
    "Bosh soni 0 dan katta butun son bo'lsin",
    "Podada 10 bosh bor — 11 chiqarib bo'lmaydi",
    null,
  ]);
  expect(rezervXatosi(10, 11)).toBe("Qo'yilishga tayyor 10 dona — 11 ajratib bo'lmaydi");
});

test("a layer's stages by week of life", () => {
  // The weeks stand on both sides of each limit: 6 and 7, 17 and 18, 20 and 21.
  expect([0, 1, 6, 7, 17, 18, 20, 21].map(tuxumchiBosqichi)).toEqual([
    null,
    "JOJA",
    "JOJA",
    "OSMIR",
    "OSMIR",
    "TUXUMGA_KIRISH",
    "TUXUMGA_KIRISH",
    "TUXUMDOR",
  ]);
  // Week 12 is 18 - 12 = 6 weeks away, week 19 stops at 0 instead of -1, and week 0 has no stage.
  expect([12, 19, 0].map(tuxumgaKirishigaHafta)).toEqual([6, 0, null]);
  expect([
    tuxumchiEkranRejimi(10, null),
    tuxumchiEkranRejimi(10, 0),
    tuxumchiEkranRejimi(null, null),
  ]).toEqual(["OSTIRISH", "YIGIM", "YIGIM"]);
});
