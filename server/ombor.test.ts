/*
 * Takes one new product through the stock routes of a sample server and checks that the forms'
 * data, the product's page and the list agree. The steps share one server state, so each expected
 * figure rests on the writes before it, and a changed amount or order shifts those that follow.
 */
import { expect, test } from "vitest";
import type {
  MahsulotHarakatJavobi,
  OmborHujjati,
  OmborJavobi,
  OmborMalumotnomasi,
} from "@/data/warehouse/javoblar";
import { sinovServeri } from "@/testing/namunaSorovi";

const server = sinovServeri();
const { sorov } = server;

const MARKAZ = "oqtepa-ombor";

test("whatever is moved, counted or written off, every answer tells the same stock", async () => {
  const { id: sovutkich } = await sorov<{ id: string }>("POST", "/ombor/omborlar", {
    nom: "Sovutkich 1",
    turi: "SOVUTKICH",
  });
  const { id: productId } = await sorov<{ id: string }>("POST", "/ombor/mahsulot", {
    nom: "Sinov yemi",
    turi: "YEM",
    birlik: "KG",
    qadoq: "QOP",
    sigim: "25",
    minimalZaxira: "150",
    lotHisobi: true,
    omborId: null,
  });
  // A call's own fields come last, so it can replace the null lotId. A refusal comes back as xato
  // in the result, which only the calls that expect one look at.
  const yoz = (yol: string, tana: object) =>
    sorov<{ id: string }>("POST", `/ombor/${yol}`, { productId, lotId: null, ...tana });
  /** By place, first from what the forms read, then from the product's own page. */
  const joylar = async () => {
    const { qoldiqlar } = await sorov<OmborMalumotnomasi>("GET", "/ombor/malumotnoma");
    const m = await sorov<MahsulotHarakatJavobi>("GET", `/ombor/mahsulot/${productId}`);
    const shu = qoldiqlar.filter((q) => q.productId === productId);
    // Keys are "store/lot", with nothing after the slash for stock outside of lots. Empty places
    // are dropped, so one that was used up equals one that was never listed.
    const jadval = (qatorlar: { omborId: string; lotKod: string | null; ming: number | null }[]) =>
      Object.fromEntries(
        qatorlar.filter((j) => j.ming).map((j) => [`${j.omborId}/${j.lotKod ?? ""}`, (j.ming ?? 0) / 1000]),
      );
    expect(jadval(m.joylar)).toEqual(jadval(shu));
    const royxat = await sorov<OmborJavobi>("GET", "/ombor?q=sinov");
    // The array must match in length too, so the search has to find this product and no other.
    expect(royxat.mahsulotlar).toMatchObject([{ id: productId, qoldiqMing: m.qoldiqMing }]);
    return jadval(shu);
  };

  const boshi = { omborId: MARKAZ, birlikTannarxTiyin: 500_000, dalil: "Sanoq" };
  await yoz("boshlangich", { ...boshi, miqdor: "100", lotKod: null });
  await yoz("boshlangich", { ...boshi, miqdor: "40", lotKod: "E-020" });
  expect(await joylar()).toEqual({ [`${MARKAZ}/`]: 100, [`${MARKAZ}/E-020`]: 40 });

  // What lies in a lot is none of what lies outside of it
  const xonaga = { masulUserId: "zafar", manbaOmborId: MARKAZ, roomId: "oqtepa-x1" };
  // The store holds 140 kg in all, but only 100 outside of lots, so 100.5 is refused. The refusal
  // must leave the stock alone, as the sums below start from 100.
  const kop = await yoz("xonaga", { ...xonaga, miqdor: "100.5" });
  expect(kop.xato?.xabar).toBe("Omborda yetarli emas: qoldiq 100 kg");
  await yoz("xonaga", { ...xonaga, miqdor: "60.5" });
  await yoz("xonalararo", { manbaRoomId: "oqtepa-x1", manzilRoomId: "oqtepa-x2", miqdor: "20" });
  await yoz("xonadan", { roomId: "oqtepa-x1", manzilOmborId: MARKAZ, miqdor: "10.5", sabab: "Ortdi" });
  // The opening stock for E-020 made the newest lot, so its id is read from the server's state.
  const lotId = server.holat.xojaliklar[0]!.lotlar.at(-1)!.id;
  await yoz("kochirish", { manbaOmborId: MARKAZ, manzilOmborId: sovutkich, miqdor: "15", lotId });
  await yoz("chiqarish", { omborId: MARKAZ, miqdor: "5", sabab: "BUZILGAN" });
  // Loose stock is 100 - 60.5 + 10.5 - 5 = 45 and the lot keeps 40 - 15 = 25. The first house has
  // 60.5 - 20 - 10.5 = 30.
  const kutilgan = {
    [`${MARKAZ}/`]: 45,
    [`${MARKAZ}/E-020`]: 25,
    [`${sovutkich}/E-020`]: 15,
    "oqtepa-x1-yem/": 30,
    "oqtepa-x2-yem/": 20,
  };
  expect(await joylar()).toEqual(kutilgan);
  // The farm received nothing by moving its feed about, but the house did
  const kirimSarf = async (joy: string) => {
    const m = await sorov<MahsulotHarakatJavobi>("GET", `/ombor/mahsulot/${productId}${joy}`);
    return [m.davrKirimMing, m.davrSarfMing];
  };
  // Income is the two openings, 100 + 40. The 5 kg written off as spoiled don't count as use.
  expect(await kirimSarf("")).toEqual([140_000, 0]);
  // For the house, what it passed on counts as use: 20 + 10.5 = 30.5.
  expect(await kirimSarf("?omborId=oqtepa-x1-yem")).toEqual([60_500, 30_500]);

  const sanoq = { omborId: MARKAZ, sanalgan: "47.25", sabab: "Oy oxiri" };
  // The form names the book stock it saw, in thousandths; 50 against the real 45 is refused as out
  // of date. The count with the right figure then goes through and adds 47.25 - 45 = 2.25.
  expect((await yoz("sanash", { ...sanoq, hisobdagiMing: 50_000 })).xato?.kod).toBe("QOLDIQ_OZGARDI");
  const { id } = await yoz("sanash", { ...sanoq, hisobdagiMing: 45_000 });
  expect(await joylar()).toEqual({ ...kutilgan, [`${MARKAZ}/`]: 47.25 });
  expect(await sorov<OmborHujjati>("GET", `/ombor/hujjat/${id}`)).toMatchObject({
    mahsulot: "Sinov yemi",
    miqdor: 2.25,
    hisobdagi: 45,
    sanalgan: 47.25,
    sabab: "Oy oxiri",
  });
});
