/*
 * Exercises the rules for editing and deleting an expense, mostly as small changes to one base
 * record. The table of edits also fixes the order of the checks, since several cases break more
 * than one condition. The last group covers the split of returned money between accounts.
 */
import { describe, expect, test } from "vitest";
import {
  XARAJAT_TAHRIR_MATNI as MATN,
  type TahrirXarajati,
  tizimXarajatiMatni,
  xarajatBekorTosigi,
  xarajatKassaQaytishi,
  xarajatOzgarishlari,
  xarajatTahrirXatosi,
} from "./xarajatTahriri";

/**
 * A plain expense of 150_000 tied to a flock, with no supplier, employee or due date. Since it
 * names nobody to owe, it is acceptable just when fully paid.
 */
const eski: TahrirXarajati = {
  sana: "2025-03-10",
  expenseCategoryId: "1",
  toifa: "Gaz",
  hisoblash: "JAMI",
  summaTiyin: 150_000,
  miqdor: null,
  birlikNarxTiyin: null,
  broilerBatchId: null,
  flockId: "p",
  xodimUserId: null,
  supplierId: null,
  davr: null,
  muddat: null,
  izoh: null,
  oylikmi: false,
};
const ochiq = { kapitallashgan: null, eski: false, yangi: false };

test("changes come in their order, as texts", () => {
  // Both categories are called "Gaz", yet the change is listed, because the ids differ. The flock
  // stays set, but the batch takes precedence, so the link moves from PODA to BROYLER.
  expect(
    xarajatOzgarishlari(eski, {
      ...eski,
      sana: "2025-03-11",
      expenseCategoryId: "2",
      broilerBatchId: "b",
      miqdor: 1.5,
    }),
  ).toEqual([
    { maydon: "sana", oldingi: "2025-03-10", yangi: "2025-03-11" },
    { maydon: "toifa", oldingi: "Gaz", yangi: "Gaz" },
    { maydon: "miqdor", oldingi: null, yangi: "1.5" },
    { maydon: "bog", oldingi: "PODA:p", yangi: "BROYLER:b" },
  ]);
});

/**
 * 150_000 tiyin prints as 1 500 so'm. The group separator is a no-break space, written as an
 * escape because it looks like an ordinary one.
 */
const kam = "To'langan 1\u00a0500 so'm — summani undan kam qilib bo'lmaydi. Avval to'lovni qaytaring";
const kapital =
  "Bu xarajat YI-7 yem ishlab chiqarish tannarxiga kiritilgan — faqat izohni o'zgartirish mumkin";
// The number is what has been paid so far; the fourth column overrides the open state. Switching
// to payroll alone gives "nothing changed", because that flag isn't among the listed fields; a
// note beside it brings out the payroll refusal.
test.each<
  [string, Partial<TahrirXarajati>, number, Partial<typeof ochiq> | { kapitallashgan: string }, string | null]
>([
  ["nothing", {}, 0, {}, MATN.OZGARISH_YOQ],
  ["the note of a capitalised one", { izoh: "x" }, 150_000, { kapitallashgan: "YI-7" }, null],
  ["the date of a capitalised one", { sana: "2025-03-11" }, 150_000, { kapitallashgan: "YI-7" }, kapital],
  ["into payroll", { oylikmi: true }, 0, {}, MATN.OZGARISH_YOQ],
  ["into payroll, with a note", { oylikmi: true, izoh: "x" }, 0, {}, MATN.OYLIK],
  ["out of a closed batch", { broilerBatchId: "b" }, 0, { eski: true }, MATN.PARTIYA_KOCHIRISH],
  ["in a closed batch", { summaTiyin: 1 }, 0, { eski: true }, MATN.PARTIYA_YOPIQ],
  ["below what was paid", { summaTiyin: 100_000 }, 150_000, {}, kam],
  ["the supplier of a paid one", { supplierId: "s" }, 150_000, {}, MATN.KONTRAGENT_TOLOVLI],
  ["a debt to nobody", { summaTiyin: 150_001 }, 150_000, {}, "Qarz qolsa kontragentni tanlang"],
  ["a debt without a date", { supplierId: "s" }, 0, {}, "Qarz qolsa to'lov muddatini kiriting"],
  ["due too early", { supplierId: "s", muddat: "2025-03-09" }, 0, {}, "Muddat sanadan oldin bo'lmaydi"],
  ["due on the day", { supplierId: "s", muddat: "2025-03-10" }, 0, {}, null],
])("editing %s", (_, ozgarish, tolangan, holat, xato) => {
  expect(xarajatTahrirXatosi(eski, { ...eski, ...ozgarish }, tolangan, { ...ochiq, ...holat })).toBe(xato);
});

test("deleting", () => {
  expect(xarajatBekorTosigi({ kapitalRaqam: "YI-7", avansTiyin: 5 })).toContain("YI-7");
  expect(xarajatBekorTosigi({ kapitalRaqam: null, avansTiyin: 50_000 })).toBe(
    "Bu oylikka 500 so'm avans qo'llangan — o'chirib bo'lmaydi",
  );
  expect(xarajatBekorTosigi({ kapitalRaqam: null, avansTiyin: 0 })).toBeNull();
  // "toString" is a name that plain objects inherit; it must not be taken for an entry of the
  // table, so it is printed as given.
  expect([tizimXarajatiMatni("SOYISH"), tizimXarajatiMatni("toString")]).toEqual([
    "Bu xarajat so'yish hujjatidan yaratilgan — o'sha hujjat orqali o'zgartiring",
    "Bu xarajat toString hujjatidan yaratilgan — o'sha hujjat orqali o'zgartiring",
  ]);
});

describe("money back to the accounts", () => {
  const h = (turi: string, kassaId: string, summaTiyin: number) => ({ turi, kassaId, summaTiyin });
  const rad = { xato: MATN.TOLOV_MOS_EMAS, qatorlar: [] };
  // In the first case A nets 100 - 30 = 70 and B drops out at zero. The third adds up to the
  // expected 70 as well, but B stands at -30, so the total alone isn't enough. The fourth fails on
  // its unknown kind.
  test.each([
    [
      [h("CHIQIM", "A", 100), h("KIRIM", "A", 30), h("CHIQIM", "B", 5), h("KIRIM", "B", 5)],
      70,
      { xato: null, qatorlar: [{ kassaId: "A", summaTiyin: 70 }] },
    ],
    [[h("CHIQIM", "A", 100), h("KIRIM", "A", 30)], 80, rad],
    [[h("CHIQIM", "A", 100), h("KIRIM", "B", 30)], 70, rad],
    [[h("OTKAZMA", "A", 100)], 0, rad],
  ])("%#", (harakatlar, tolangan, kutilgan) => {
    expect(xarajatKassaQaytishi(harakatlar, tolangan)).toEqual(kutilgan);
  });
});
