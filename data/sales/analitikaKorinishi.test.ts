/*
 * Checks the sales view from the server's answer to the finished texts, with a few direct checks
 * of the text helpers. yol builds one path of ten birds and javob wraps it in a full answer, so
 * each test states only what differs. The cases are a batch with both paths, hidden money, an
 * unknown profit and no batch at all.
 */
import { expect, test } from "vitest";
import type { SavdoKunPartiyaBloki, TovuqYoli } from "@/domain/trade/savdoKuni";
import { analitikaKorinishi } from "./analitikaKorinishi";
import { ishoraliPul, oraliqQisqa, vaznChegirmaChipi } from "./analitikaMatnlari";
import type { SavdoKunHisobotJavobi } from "./javoblar";

/**
 * Thousands are parted by a no-break space, which looks like a plain one in a failing comparison.
 */
const N = "\u00a0";
/**
 * Masses are whole numbers of 1/10⁷ kg, so this is one kilogram.
 */
const KG = 10_000_000;

test.each([
  [250, 5, "−5 % = 12,5 kg"],
  [300, 1.76, "−1,76 % = 5,28 kg"],
  [0, 0, "chegirmasiz"],
])("%s kg less %s %%", (kg, foiz, matn) => {
  expect(vaznChegirmaChipi(Math.round((kg * KG * foiz) / 100), kg * KG).matn).toBe(matn);
});

test("a discount of several percents is a mean; days and signs", () => {
  // 1,76 % of 632,905 kg would be 11,139128 kg and not 11,1181, so no single percent explains the
  // discount and it is marked o'rt.
  expect(vaznChegirmaChipi(111_181_000, 632.905 * KG).matn).toBe("o'rt. −1,76 % = 11,1181 kg");
  expect(oraliqQisqa("2025-03-05", "2025-03-12")).toBe("05–12.03");
  expect(oraliqQisqa("2025-02-28", "2025-03-05")).toBe("28.02–05.03");
  expect(oraliqQisqa("2025-03-05", "2025-03-05")).toBe("05.03");
  // a third of a tiyin more would otherwise read 1 500,00
  expect([0, -150_000, 150_000.3, null].map(ishoraliPul)).toEqual(["0", `−1${N}500`, `+1${N}500`, "—"]);
});

/** 10 birds of 2 kg: cost 300, sold for 500 soʻm each. */
const yol = (foyda: number | null): TovuqYoli => ({
  bosh: 10,
  boshTannarxTiyin: 30_000,
  yalpiKg: 2,
  hisobKg: 1.9,
  chegirmaFoiz: 5,
  narxKgTiyin: 26_315,
  karkasTiyin: 50_000,
  qismTiyin: 0,
  qoshimchaChegirmaTiyin: 0,
  sotuvTiyin: 50_000,
  soyimTiyin: 0,
  foydaTiyin: foyda && foyda / 10,
  jami: {
    yalpiE7: 20 * KG,
    chegirmaE7: KG,
    hisobE7: 19 * KG,
    sofTiyin: 500_000,
    tannarxTiyin: 300_000,
    soyimTiyin: 0,
    foydaTiyin: foyda,
  },
  ogohlar: ["So'yish hujjatlari 9 bosh, jo'ja chiqimi 10 bosh"],
});

/**
 * partiya is written after the spread of a, so the batch comes from the first argument alone, and
 * null there means no batch. The default remainder holds one return of 200 so'm, so a receipt with
 * money has at least one side row.
 */
function javob(partiya: Partial<SavdoKunPartiyaBloki> | null, a: Partial<SavdoKunHisobotJavobi> = {}) {
  const qoldiq = {
    boshsizGosht: { yalpiE7: 0, tiyin: 0 },
    boshqaKunGosht: { yalpiE7: 0, tiyin: 0 },
    boshqaTurTiyin: 0,
    yolsizSotuvTiyin: 0,
    yolsizSoyimTiyin: 0,
    qaytarishTiyin: 20_000,
    qaytarishSoni: 1,
    qatorlar: [],
  };
  return analitikaKorinishi({
    rejim: "umumiy",
    sana: null,
    oraliq: { dan: "2025-03-01", gacha: "2025-03-12" },
    pulKorinadi: true,
    sotuv: { hujjat: 3, sofTiyin: 620_000, qarzTiyin: 0 },
    partiyasizBosh: 0,
    balans: null,
    kunlar: [
      { sana: "2025-03-05", soyildi: 10, sotildi: 0, goshtFoydaTiyin: 200_000, tirikFoydaTiyin: null },
      { sana: "2025-03-06", soyildi: 0, sotildi: 4, goshtFoydaTiyin: null, tirikFoydaTiyin: 40_000 },
    ],
    ...a,
    partiya: partiya && {
      kod: "B-7",
      soyildi: 10,
      sotildi: 4,
      boshTannarxTiyin: 30_000,
      chiqqanTannarxTiyin: 400_000,
      sofSavdoTiyin: 620_000,
      foydaTiyin: 220_000,
      goshtYoli: null,
      tirikYoli: null,
      qoldiq,
      dastlabki: null,
      ogoh: "So'yish hujjatlari 9 bosh, jo'ja chiqimi 10 bosh",
      ...partiya,
    },
  });
}
/**
 * Keeps the rows that have a name and drops headings, notes and rules. Two rows of the same name
 * would collapse into the later one.
 */
const qiymatlar = (k: ReturnType<typeof javob>) =>
  Object.fromEntries(k.chek!.qatorlar.flatMap((q) => ("nom" in q ? [[q.nom, q.qiymat]] : [])));

test("slaughtered birds lead, those sold alive and the returns join the batch's profit", () => {
  const k = javob({ goshtYoli: yol(200_000), tirikYoli: { ...yol(40_000), bosh: 4 } });
  // The price is per weighed kilogram: 500 so'm over 2 kg gives 250, and not the 263,15 of
  // narxKgTiyin, which the discounted weight would give.
  expect(k.tarozi).toMatchObject({ chip: "10 so'yildi", kgNarx: "2 kg × 250", farq: "+200", yaxshi: true });
  expect(k.natija).toEqual({
    matn: "10 tovuq + boshqa sotuvlar = sotuvdan foyda",
    qiymat: `+2${N}200`,
    yaxshi: true,
  });
  expect(qiymatlar(k)).toMatchObject({
    "05.03 · 10": `+2${N}000`,
    "Chegirma −5 %": "−0,1 kg",
    "Tirik sotuv foydasi": "+400",
    Qaytarishlar: "−200",
    "SOTUVDAN FOYDA": `+2${N}200`,
    "Sotuv jami": `6${N}200 · ✅ olindi`,
  });
  // The dates come from the listed days, not from the range of 1–12 March, and the seal is 220 000
  // of 400 000.
  expect(k.chek).toMatchObject({ izoh: "05–06.03 · B-7 · 3 sotuv", muhr: { nom: "FOYDA", foiz: "+55,0 %" } });
  // the batch and its path name the same trouble
  expect(k.ogohlar).toHaveLength(1);
});

test("hidden money shows nowhere, and an unknown profit draws none", () => {
  const yashirin = javob(
    { goshtYoli: yol(null), tirikYoli: yol(null), foydaTiyin: null, chiqqanTannarxTiyin: null },
    { pulKorinadi: false, sotuv: { hujjat: 3, sofTiyin: null, qarzTiyin: null } },
  );
  expect(yashirin).toMatchObject({ pul: false, natija: null, pastki: { summa: null, olindi: null } });
  // toEqual, unlike toMatchObject, also proves that no other named row is left, so a money row
  // that slipped through would fail here.
  expect(qiymatlar(yashirin)).toEqual({
    "So'yildi": "10 bosh",
    "05.03 · 10": "10 bosh",
    Tarozida: "2 kg",
    "Chegirma −5 %": "−0,1 kg",
    Hisobga: "1,9 kg",
  });
  expect(yashirin.ogohlar).toContain("Tirik sotuv: 10 bosh");
  // The batch's own profit is still 220 000 here; the unknown profit of the path is enough to
  // withhold the result and the seal.
  expect(javob({ goshtYoli: yol(null) })).toMatchObject({ pul: false, natija: null, chek: { muhr: null } });
  expect(javob(null)).toMatchObject({ tarozi: null, vazn: null, chek: null, pastki: { sotuv: "3 sotuv" } });
});
