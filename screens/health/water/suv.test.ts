import { expect, test } from "vitest";
import { bakLitri } from "./bakLitri";
import { litrOlchami } from "./joylashuv";
import { suvSaqlashKapsulasi } from "./kapsula";
import { boshKunQoy, doriTanla, kursFormaHolati, kursFormasi } from "./kursFormasi";
import { idishSathi, miqdorKorinishi, omborNomiMosmi, qisqaKasr } from "./matnlar";
import { yangiKursRangi } from "./ranglar";
import { kursQaytishMatni } from "./vaqtMatnlari";

test.each([
  [qisqaKasr(0.1 + 0.2, 3), "0,3"],
  [qisqaKasr(1.15, 3), "1,15"],
  [qisqaKasr(1234.567, 3), "1 234,567"],
  [qisqaKasr(null, 3), "—"],
  [miqdorKorinishi(999.96, "g"), "1 000 g"],
  [miqdorKorinishi(1000, "ml"), "1 l"],
  [miqdorKorinishi(1250, "g"), "1,25 kg"],
  [miqdorKorinishi(4.98e12, "g"), "—"],
  [idishSathi(0.5, 200), 44],
  [idishSathi(0, 200), 0],
  [idishSathi(300, 200), 150],
  [idishSathi(10, null), 44],
  [yangiKursRangi("sariq", ["sariq", "binafsha"]), "qizil"],
  [omborNomiMosmi(" vitamin c", ["Tilozin", "Vitamin C"]), "Vitamin C"],
  [omborNomiMosmi(" ", [""]), null],
  [litrOlchami("1 234,567", 10).shrift, 16],
])("figure %#", (natija, kutilgan) => expect(natija).toBe(kutilgan));

test.each([
  ["", { litr: null, xato: null, talab: "Majburiy: bak litri" }],
  ["12,5", { litr: 12.5, xato: null, talab: null }],
  ["0", { litr: null, xato: "0 dan katta son kiriting", talab: "Majburiy: 0 dan katta son kiriting" }],
  ["1,2345", { litr: null, xato: "Ko'pi bilan 3 xona kasr", talab: "Majburiy: bak litri" }],
])("tank of %j", (matn, kutilgan) => expect(bakLitri(matn)).toEqual(kutilgan));

// In the phone's own zone, as the page tells times
const soat = (kun: number, s: number) => new Date(2026, 11, kun, s).getTime();
const qaytish = { kursQaytish: { gacha: new Date(soat(24, 16)).toISOString() }, bugunmi: true };

test.each([
  [qaytish, soat(24, 15), "Kurslar 16:00 da qaytadi"],
  [qaytish, soat(23, 22), "Kurslar 24 dek, 16:00 da qaytadi"],
  [qaytish, soat(24, 16), ""],
  [{ ...qaytish, bugunmi: false }, soat(24, 15), ""],
  [{ ...qaytish, kursQaytish: null }, soat(24, 15), ""],
])("courses that wait after a vaccination %#", (oyna, hozir, kutilgan) =>
  expect(kursQaytishMatni(oyna, hozir)).toBe(kutilgan),
);

test("the toast of water: the day's total, warnings after it, and a refusal of the queue", () => {
  const suv = { litr: 50, kunLitr: 250, kunYorligi: "bugun" };
  expect(suvSaqlashKapsulasi({ ...suv, navbatda: false })).toMatchObject({
    turi: "saqlandi",
    kontekst: "Suv · bugun 250 l",
    qiymat: "+50 l",
  });
  const ogoh = ["Vitamin C yetmadi: 0,4 kg"];
  const ogohli = suvSaqlashKapsulasi({ ...suv, navbatda: false, ogoh });
  expect(ogohli.turi).toBe("ogoh");
  expect(ogohli.kontekst).toMatch(/^Suv · bugun 250\sl · Vitamin C yetmadi: 0,4\skg$/);
  expect(suvSaqlashKapsulasi({ ...suv, navbatda: true, holat: "XATO" })).toMatchObject({ muammo: true });
});

const BUGUN = "2026-06-10";
const forma = () => ({ ...kursFormasi(null, BUGUN, Date.UTC(2026, 5, 10, 3)), nom: " Tilozin ", doza: "10" });

test("a strength that can't be read is an error, and never 100 %", () => {
  const vaznga = { ...forma(), asos: "KG" as const };
  expect(kursFormaHolati({ ...vaznga, kuch: "" }, []).tana?.doza.kuchFoiz).toBeNull();
  expect(kursFormaHolati({ ...vaznga, kuch: "10,125" }, [])).toMatchObject({
    tana: null,
    dozaXatosi: "Ko'pi bilan 2 xona kasr",
  });
});

test("the add-course form is complete only with a name, a dose, a fitting unit and an end after the start", () => {
  expect(kursFormaHolati(forma(), ["qizil"]).tana).toMatchObject({
    nom: "Tilozin",
    harf: "T",
    rang: "pushti",
    productId: null,
  });
  const litrli = { id: "d", nom: "Dori", birlik: "LITR" };
  const tanlangan = doriTanla(forma(), litrli);
  expect(kursFormaHolati(tanlangan, []).tana?.doza.birlik).toBe("ml");
  for (const chala of [
    { ...forma(), nom: " " },
    { ...forma(), doza: "" },
    { ...forma(), oxirKun: BUGUN },
    { ...tanlangan, asos: "KG" as const },
  ])
    expect(kursFormaHolati(chala, []).tana).toBeNull();
  expect(boshKunQoy({ ...forma(), oxirKun: "2026-06-05" }, "2026-06-05").oxirKun).toBe("2026-06-11");
});
