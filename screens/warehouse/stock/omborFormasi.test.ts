/*
 * Checks the rules of the warehouse forms on one small farm: which balance a choice refers to,
 * when a form is ready, and what body comes out of it. Most cases go through `hukm`, which fills a
 * blank form, judges it and builds the body at once, so a case states only the fields it is about.
 * Quantities are in thousandths, money in tiyin.
 */
import { expect, test } from "vitest";
import type { OmborMalumotnomasi } from "@/data/warehouse/javoblar";
import type { OmborAmalTuri } from "@/domain/trade/omborHujjati";
import { MAHSULOT_BOSH_FORMASI, mahsulotHukmi } from "./mahsulotFormasi";
import { type OmborFormasi, omborAmalTanasi, omborBoshFormasi, omborHukmi } from "./omborFormasi";

const ombor = (id: string, turi = "UMUMIY") => ({ id, nom: id, turi, asosiy: id === "o1" });
const qoldiq = (productId: string, omborId: string, ming: number | null, lotId: string | null = null) => ({
  productId,
  omborId,
  lotId,
  lotKod: lotId,
  ming,
});
/**
 * Feed lies in o1 both outside of lots (10 kg) and in L1 (40 kg), the balance of `dori` is
 * unknown, and room x2 has no store of its own. The cases below lean on these differences.
 */
const M: OmborMalumotnomasi = {
  omborlar: [ombor("o1"), ombor("x1-yem", "XONA")],
  mahsulotlar: [
    { id: "yem", nom: "Yem", turi: "YEM", birlik: "KG", lotHisobi: false },
    { id: "dori", nom: "Dori", turi: "DORI", birlik: "DONA", lotHisobi: true },
  ],
  xonalar: [
    { id: "x1", nom: "1-xona", omborId: "x1-yem", partiya: { kod: "B-1" } },
    { id: "x2", nom: "2-xona", omborId: null, partiya: null },
  ],
  qoldiqlar: [
    qoldiq("yem", "o1", 10_000),
    qoldiq("yem", "o1", 40_000, "L1"),
    qoldiq("yem", "x1-yem", 5000),
    qoldiq("dori", "o1", null),
  ],
  xodimlar: [{ id: "u", ism: "Zafar" }],
  kataloglar: { toifalar: [], birliklar: [], qadoqlar: [], omborTurlari: [], chiqarishSabablari: [] },
};
const hukm = (amal: OmborAmalTuri, yozilgan: Partial<OmborFormasi>, m = M, keshdan = false) => {
  // `yozilgan` is spread last, so a case can replace the preset product and person too.
  const f = { ...omborBoshFormasi({ amal, productId: "yem" }), masulUserId: "u", ...yozilgan };
  const h = omborHukmi(amal, f, m, { bugun: "2026-03-05", keshdan });
  return { ...h, tana: omborAmalTanasi(amal, f, h) };
};

test("the balance is that of the chosen place and lot, and unknown as soon as a part of it is", () => {
  const chiqim = { omborId: "o1", sabab: "BUZILGAN" };
  // One thousandth more than the 10 kg outside of lots. The 40 kg of L1 in the same store must not
  // cover it.
  expect(hukm("WRITE_OFF", { ...chiqim, miqdor: "10,001" })).toMatchObject({
    hisobdagiMing: 10_000,
    miqdorXatosi: "Omborda yetarli emas: qoldiq 10 kg",
    tayyor: false,
  });
  // These rows have no `lotId` at all, which must count as outside of lots. Taking the whole 10 kg
  // is allowed.
  const lotIdsiz = { ...M, qoldiqlar: [{ productId: "yem", omborId: "o1", lotKod: null, ming: 10_000 }] };
  expect(hukm("WRITE_OFF", { ...chiqim, miqdor: "10" }, lotIdsiz)).toMatchObject({ tayyor: true });
  // Spaces drop out and the comma becomes a point: " 1 2,5 " is sent as "12.5".
  const lotdan = hukm("WRITE_OFF", { ...chiqim, lot: "L1", miqdor: " 1 2,5 " });
  expect(lotdan).toMatchObject({ hisobdagiMing: 40_000, tayyor: true });
  expect(lotdan.tana).toMatchObject({ lotId: "L1", miqdor: "12.5", sana: "2026-03-05" });
  // Used up meanwhile: nothing slips over to the stock outside of all lots
  const tugagan = { ...M, qoldiqlar: M.qoldiqlar.filter((q) => q.lotId === null) };
  // Counting 5 against a balance of 0 is an ordinary difference, so the vanished lot has to block
  // the form by itself.
  for (const amal of ["WRITE_OFF", "STOCK_COUNT"] as const)
    expect(hukm(amal, { ...chiqim, lot: "L1", miqdor: "5", sababMatni: "Oy oxiri" }, tugagan)).toMatchObject({
      lot: "L1",
      hisobdagiMing: 0,
      tayyor: false,
    });
  expect(hukm("WRITE_OFF", { ...chiqim, productId: "dori", miqdor: "1" })).toMatchObject({
    hisobdagiMing: null,
    tayyor: false,
    miqdorXatosi: "Qoldiq noma'lum — avval ombor harakatlarini tekshiring",
  });
});

test("a place that the form doesn't offer is none that was chosen", () => {
  // The blank form keeps the room's store as it was given; it is the verdict that drops it,
  // because a write-off doesn't offer stores of the kind XONA.
  const xonaniki = omborBoshFormasi({ amal: "WRITE_OFF", productId: "yem", omborId: "x1-yem" });
  expect(hukm("WRITE_OFF", { ...xonaniki, masulUserId: "u", sabab: "BUZILGAN", miqdor: "1" })).toMatchObject({
    ombor: null,
    joyMalum: false,
    tayyor: false,
  });
  // The farm's only store needn't be chosen; of two one has to be
  const berish = { roomId: "x2", miqdor: "1" };
  // With nothing chosen, or a store that isn't offered, the issue falls back to o1, the one left
  // once the room's store is out.
  for (const omborId of [null, "x1-yem"])
    expect(hukm("ROOM_ISSUE", { ...berish, omborId })).toMatchObject({
      tayyor: true,
      tana: { manbaOmborId: "o1" },
    });
  const ikkita = { ...M, omborlar: [...M.omborlar, ombor("o2")] };
  expect(hukm("ROOM_ISSUE", berish, ikkita)).toMatchObject({ ombor: null, tayyor: false });
  // Room x2 has no store, so there is nothing to return from it, though it could receive feed
  // above.
  expect(hukm("ROOM_RETURN", { roomId: "x2" }).xona).toBeNull();
});

test("goods don't move to where they are", () => {
  const joyida = { omborId: "o1", manzilOmborId: "o1", miqdor: "1" };
  expect(hukm("TRANSFER", joyida)).toMatchObject({
    xatolar: ["Manba va manzil ombor bir xil bo'lmaydi"],
    tayyor: false,
  });
  expect(hukm("ROOM_TRANSFER", { roomId: "x1", manzilRoomId: "x1", miqdor: "1" })).toMatchObject({
    xatolar: ["Manba va manzil xona bir xil bo'lmaydi"],
    tayyor: false,
  });
});

// An empty field is neither an error nor ready, while 0 is a real count: all 10 kg are missing,
// hence -10_000. 12,5 against 10 leaves 2500 over.
test.each([
  ["", null, null, false],
  ["0", null, -10_000, true],
  ["10", null, 0, true],
  ["12,5", null, 2500, true],
  ["x", "Faqat son kiriting", null, false],
])("a count of %j", (miqdor, miqdorXatosi, farqMing, tayyor) => {
  const sanoq = { omborId: "o1", sababMatni: "Oy oxiri", miqdor };
  expect(hukm("STOCK_COUNT", sanoq)).toMatchObject({ miqdorXatosi, sanash: { farqMing }, tayyor });
  // Never against a stored copy of the stock
  expect(hukm("STOCK_COUNT", sanoq, M, true)).toMatchObject({ sanash: { farqMing: null }, tayyor: false });
});

// Totals are rounded to whole tiyin: 1.005 × 99 is 99.495 and gives 99, 1.006 × 99 is 99.594 and
// gives 100. A total that is too large comes back as a message instead of a number.
test.each([
  ["1,005", "0,99", 99, null],
  ["1,006", "0,99", 100, null],
  ["999999999", "999999999", null, "Summa juda katta"],
])("an opening stock of %j at %j", (miqdor, tannarx, jamiTiyin, tannarxXatosi) => {
  const h = hukm("OPENING", { omborId: "o1", dalil: "Sanoq", miqdor, tannarx });
  expect(h).toMatchObject({ jamiTiyin, tannarxXatosi, tayyor: tannarxXatosi === null });
});

test("a new product is sent with its package or with none", () => {
  // The capacity is filled in but no package is chosen, so it must be left out of the body.
  const f = { ...MAHSULOT_BOSH_FORMASI, nom: " Yem ", turi: "YEM", birlik: "KG", sigim: "25,5" };
  expect(mahsulotHukmi(f)).toMatchObject({ tayyor: true, tana: { nom: "Yem", qadoq: null, sigim: null } });
  expect(mahsulotHukmi({ ...f, qadoq: "QOP" }).tana).toMatchObject({ sigim: "25.5", minimalZaxira: null });
  expect(mahsulotHukmi({ ...f, qadoq: "QOP", sigim: "0" })).toMatchObject({
    sigimXatosi: "0 dan katta bo'lsin",
    tayyor: false,
  });
  // 25,5 is fine for kilograms, but a package can't hold half a piece.
  expect(mahsulotHukmi({ ...f, qadoq: "QOP", birlik: "DONA" }).tayyor).toBe(false);
});
