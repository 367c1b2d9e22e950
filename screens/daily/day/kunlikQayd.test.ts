import { expect, test } from "vitest";
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import { BOSH_KUNLIK_MATNLAR, kunlikHukm, kunlikNusxa, kunlikTana, nobudNavbatdami } from "./kunlikQayd";
import { saqlanganKun } from "./partiyaKuni";

const START = { id: "start", nom: "Start", qoldiqKg: 100 };
const GROWER = { id: "grower", nom: "Grower", qoldiqKg: null };
const SHAROIT = {
  kunlikQaydKutiladi: true,
  qayd: { yemKg: null, nobud: null, izoh: null },
  yemTurlari: [START],
  nobudYozilgan: false,
  yemTuriId: START.id,
};
const NOBUDLI = { ...SHAROIT, qayd: { yemKg: 5, nobud: 0, izoh: null } };
const IKKI_TUR = { ...SHAROIT, yemTurlari: [START, GROWER] };

test.each([
  // the day's first figure of deaths: 0 is one, nothing is none
  [{ nobud: "0" }, SHAROIT, { nobud: 0 }, "Qaydni saqlash", true],
  [{ izoh: "Yo'tal" }, SHAROIT, { izoh: "Yo'tal" }, "Majburiy: chiqim", false],
  // later ones are added
  [{ nobud: "0" }, NOBUDLI, { nobudQoshish: 0 }, "Qo'shiladigan chiqim 0 dan katta bo'lsin", false],
  [{ izoh: " Yo'tal " }, NOBUDLI, { izoh: "Yo'tal" }, "Qaydni saqlash", true],
  [{ nobud: "2" }, { ...SHAROIT, nobudYozilgan: true }, { nobudQoshish: 2 }, "Qaydni saqlash", true],
  // Typed before anybody else's came: the server asks whether they are the same
  [{ nobud: "2" }, { ...NOBUDLI, nobudBirinchi: true }, { nobud: 2 }, "Qaydni saqlash", true],
  [{ izoh: "x" }, { ...NOBUDLI, qayd: { nobud: 1, izoh: "Bor" } }, {}, "Yangi qiymat kiritilmagan", false],
  // feed carries its kind, and one that is no longer on offer counts for nothing
  [{ yem: "12,5" }, NOBUDLI, { yemKg: 12.5, yemMahsulotId: "start" }, "Qaydni saqlash", true],
  [
    { yem: "1", nobud: "0" },
    { ...IKKI_TUR, yemTuriId: "begona" },
    { yemKg: 1, nobud: 0 },
    "Majburiy: yem turi",
    false,
  ],
  [{ yem: "1" }, { ...NOBUDLI, yemTuriId: "begona" }, { yemKg: 1 }, "Majburiy: yem turi", false],
  [{ yem: "1" }, { ...NOBUDLI, yemTurlari: [] }, { yemKg: 1 }, "Qaydni saqlash", true],
  [{ suv: "0" }, NOBUDLI, { suvLitr: 0 }, "Majburiy: 0 dan katta son kiriting", false],
  // 28,5 without its comma
  [{ harorat: "285" }, NOBUDLI, { haroratC: 285 }, "Harorat −40…60 °C oralig'ida bo'lsin", false],
  [{ harorat: "0", suv: "1,2345" }, NOBUDLI, { haroratC: 0 }, "Qaydni saqlash", false],
  [
    { nobud: "1" },
    { ...NOBUDLI, kunlikQaydKutiladi: false },
    { nobudQoshish: 1 },
    "Kunlik qayd yopiq",
    false,
  ],
])("%j", (matnlar, sharoit, maydonlar, matn, ochiq) => {
  const hukm = kunlikHukm({ ...BOSH_KUNLIK_MATNLAR, ...matnlar }, sharoit);
  expect([hukm.maydonlar, hukm.tugma]).toEqual([maydonlar, { matn, ochiq }]);
});

test("a feed is asked for while the day has none, and again once some is typed; a shortage is told", () => {
  const hukm = (yem: string, yemKg: number | null | undefined, yemTuriId: string) =>
    kunlikHukm(
      { ...BOSH_KUNLIK_MATNLAR, yem },
      { ...IKKI_TUR, qayd: { yemKg, nobud: 0, izoh: null }, yemTuriId },
    );
  expect([hukm("", null, ""), hukm("", 5, ""), hukm("", undefined, ""), hukm("1", 5, "")]).toMatchObject([
    { yemTuriKorinadi: true },
    { yemTuriKorinadi: false },
    { yemTuriKorinadi: false },
    { yemTuriKorinadi: true },
  ]);
  expect(hukm("100,5", 5, "start").zaxira).toMatchObject({ tur: "ZAXIRA_MANFIY", keyinKg: -0.5 });
  expect(hukm("1", 5, "grower").zaxira).toMatchObject({ tur: "ZAXIRA_NOMALUM" });
});

test("the body ends with the day and the consent; the readable copy tells first deaths from added ones", () => {
  const suvQismi = { kurslar: ["k1"], yozildi: "2026-03-14T05:00:00.000Z" };
  const tana = kunlikTana(
    { suvLitr: 900.5, nobudQoshish: 2 },
    { sana: "2026-03-14", tasdiq: true, suvQismi },
  );
  expect(Object.keys(tana)).toEqual([
    "suvLitr",
    "nobudQoshish",
    "kurslar",
    "yozildi",
    "sana",
    "ziddiyatTasdiq",
  ]);
  const nusxa = (m: object) => kunlikNusxa("B-024", m, []).qatorlar.map((q) => q.qiymat);
  expect([nusxa({ yemKg: 1200.5, nobud: 0 }), nusxa({ nobudQoshish: 2 })]).toEqual([
    ["1200.5 kg", "0 bosh"],
    ["+2 bosh"],
  ]);
});

test("only a first figure of this batch and day that still goes out makes the next one an addition", () => {
  const yol = "/broyler/b1/kunlik-qayd";
  const yozuv = { id: "1", yol, tana: { nobud: 0, sana: "2026-03-14" }, holat: "KUTMOQDA" as const };
  const bormi = (y: object, yuborilmoqda: string | null = null) =>
    nobudNavbatdami([{ ...yozuv, ...y }], "b1", "2026-03-14", yuborilmoqda);
  expect([bormi({}), bormi({ yol: "/broyler/b1/nobud" })]).toEqual([true, true]);
  expect([
    bormi({ holat: "XATO" }),
    bormi({}, "1"),
    bormi({ yol: "/broyler/b2/kunlik-qayd" }),
    bormi({ tana: { nobud: 1, sana: "2026-03-13" } }),
    bormi({ tana: { nobudQoshish: 1, sana: "2026-03-14" } }),
  ]).toEqual([false, false, false, false, false]);
});

test("of a kept copy of an earlier day the stock stays; its figures aren't today's", () => {
  const nusxa = {
    yemTurlari: [START],
    bugungiQayd: { sana: "2026-03-13", yemKg: 480, nobud: 4, izoh: "Kechagi" },
  } as unknown as PartiyaKorinishi;
  expect(saqlanganKun(nusxa, "2026-03-13")).toEqual([nusxa, false]);
  const [bugun, jamisiz] = saqlanganKun(nusxa, "2026-03-14");
  expect(jamisiz).toBe(true);
  expect(bugun).toMatchObject({ yemTurlari: [START], bugungiQayd: { nobud: null, izoh: null } });
  expect(bugun.bugungiQayd.yemKg).toBeUndefined();
});
