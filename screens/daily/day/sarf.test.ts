import { expect, test } from "vitest";
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import { hodisaHukmi } from "./boshHodisa";
import { sarfAmalMatnlari } from "./sarfTasiri";
import { yemHukmi, yemOynasi } from "./yemOynasi";

const javob = {
  partiya: { kod: "B-024", xona: "1-xona", yoshKun: 23, holatMatni: "So'yishda", kunlikQaydKutiladi: true },
  bugungiQayd: { sana: "2026-03-14", yemKg: 480, yemSoni: 2 },
  yemTurlari: [
    { id: "a", nom: "A", qoldiqKg: 100 },
    { id: "b", nom: "B", qoldiqKg: null },
  ],
  oxirgiYemMahsulotId: "b",
  kunMeyori: { yemKg: 900, suvLitr: null },
} as unknown as PartiyaKorinishi;
const BUGUN = { sana: null, bugun: "2026-03-14", kechagi: false };

test("yesterday's figures never stand as today's, and hidden ones stay hidden", () => {
  expect(yemOynasi(javob, BUGUN)).toMatchObject({
    pastSatr: "B-024 · 1-xona · 23-kun · bugun 14.03.2026",
    jami: { jami: 480, soni: 2 },
    meyorKg: 900,
  });
  expect(yemOynasi(javob, { sana: null, bugun: "2026-03-15", kechagi: true })).toMatchObject({
    pastSatr: "B-024 · 1-xona · 24-kun · bugun 15.03.2026",
    jami: null,
    meyorKg: null,
    turlar: javob.yemTurlari,
  });
  const yashirin = { ...javob, bugungiQayd: { ...javob.bugungiQayd, yemKg: undefined } };
  expect(yemOynasi(yashirin, BUGUN).jami).toBeNull();
});

test.each([
  [{}, {}, "Majburiy: berilgan yem", false],
  [{ matn: "12,5" }, {}, "Yemni saqlash", true],
  [{ matn: "0" }, {}, "Majburiy: 0 dan katta son kiriting", false],
  [{ matn: "5", turId: null }, {}, "Majburiy: yem turi", false],
  [{ matn: "5" }, { turlar: [] }, "Yem mahsuloti yo'q", false],
  [{ matn: "5" }, { yopiqMatni: "yopiq" }, "Yozuv yopiq", false],
  [{ matn: "5", ruxsat: false }, {}, "Yozish ruxsati yo'q", false],
])("the feed page with %j and %j", (kiritilgan, oyna, matn, ochiq) => {
  const hukm = yemHukmi(
    { ...yemOynasi(javob, BUGUN), ...oyna },
    { matn: "", turId: "b", ruxsat: true, ...kiritilgan },
  );
  expect(hukm.tugma).toEqual({ matn, ochiq });
});

test.each([
  [{}, null, "Hodisani yozish", true],
  [{ bosh: "101" }, "Tirik boshdan (100) ko'p", "Hodisani yozish", false],
  [{ bosh: "101", tirik: null }, null, "Hodisani yozish", true],
  [{ bosh: "0" }, "0 dan katta bo'lsin", "Hodisani yozish", false],
  [{ bosh: "1,5" }, null, "Tur, bosh va sababni kiriting", false],
  [{ kunlikQaydKutiladi: false }, null, "Yozuv yopiq", false],
])("a loss of its own with %j", (ozgacha, boshXatosi, matn, ochiq) => {
  const asos = {
    turi: "NOBUD",
    bosh: "100",
    sabab: "KASALLIK",
    tirik: 100,
    kunlikQaydKutiladi: true,
  } as const;
  expect(hodisaHukmi({ ...asos, ...ozgacha })).toMatchObject({ boshXatosi, tugma: { matn, ochiq } });
});

test("a change of a record tells the day's total and the stock after it", () => {
  const yem = sarfAmalMatnlari("yem", { jami: 80, soni: 2 }, 50);
  expect([yem.tahrirTasiri?.(40), yem.tahrirTasiri?.(60), yem.ochirishTasiri]).toEqual([
    "Kunlik jami 80 kg · 2 marta → 70 kg · omborga 10 kg qaytadi",
    "Kunlik jami 80 kg · 2 marta → 90 kg · ombordan 10 kg olinadi",
    "50 kg omborga qaytadi · kunlik jami 80 kg · 2 marta → 30 kg",
  ]);
  const suv = sarfAmalMatnlari("suv", { jami: 0.3, soni: 1 }, 0.3);
  expect(suv.ochirishTasiri).toBe("Yozuv kunlik jamiga kirmaydi: 0,3 l · 1 marta → kiritilmagan");
});
