import { expect, test } from "vitest";
import { otganChegara, soatOtganmi, soatQatoriOtganmi, soatQismlari, soatYasa } from "./soat";
import {
  kimgaVariantlari,
  partiyaVariantlari,
  samaraliSoat,
  standartPartiyaId,
  standartVaqt,
  vazifaOyTori,
} from "./vazifaFormasi";

const BUGUN = "2026-03-14";
const ERTAGA = "2026-03-15";
const PARTIYA = { id: "p", kod: "BR-1", kelganSana: "2026-03-10", jojaYoshiKun: 1 };

test("times are made and read", () => {
  expect([soatYasa(7.9, 5), soatYasa(25, -3)]).toEqual(["07:05", "23:00"]);
  expect(soatQismlari("07:10")).toEqual({ soat: 7, daqiqa: 10 });
  expect(["7:05", "24:00", "12:60"].map(soatQismlari)).toEqual([null, null, null]);
});

test("an hour is over when its last quarter is", () => {
  const chegara = otganChegara(BUGUN, BUGUN, "10:20");
  expect([9, 10].map((soat) => soatQatoriOtganmi(soat, chegara))).toEqual([true, false]);
  expect(["10:15", "10:20", "10:30"].map((soat) => soatOtganmi(soat, chegara))).toEqual([true, true, false]);
  expect(soatOtganmi("00:00", otganChegara(BUGUN, ERTAGA, "10:20"))).toBe(false);
});

test.each([
  [null, BUGUN, "08:00"],
  ["07:59", BUGUN, "08:00"],
  ["08:00", BUGUN, "12:00"],
  ["17:59", BUGUN, "18:00"],
  ["18:00", ERTAGA, "08:00"],
])("at %s a new task is due on %s at %s", (hozir, sana, soat) =>
  expect(standartVaqt(BUGUN, hozir)).toEqual({ sana, soat }),
);

test.each([
  ["06:00", BUGUN, "10:20", "12:00"],
  ["06:00", ERTAGA, "10:20", "06:00"],
  ["08:00", BUGUN, "19:30", "08:00"],
  [null, BUGUN, "19:30", "08:00"],
])("%s picked for %s at %s counts as %s", (tanlangan, kun, hozir, soat) =>
  expect(samaraliSoat(tanlangan, BUGUN, kun, hozir)).toBe(soat),
);

test("employees who share a first name are shown with the whole", () => {
  const xodimlar = [
    { id: "men", ism: "Botir" },
    { id: "1", ism: " Ali  Valiyev " },
    { id: "2", ism: "ALI Karimov" },
    { id: "3", ism: "oybek Soliyev" },
    { id: "4", ism: "  " },
  ];
  expect(kimgaVariantlari(xodimlar, "men").map((k) => [k.nom, k.harf])).toEqual([
    ["Menga", null],
    ["Hammaga", null],
    ["Ali Valiyev", "A"],
    ["ALI Karimov", "A"],
    ["oybek", "O"],
  ]);
});

test("only a batch of known age is offered, and a lone one is chosen", () => {
  const birlik = { turi: "BROYLER", xona: "7-xona", izoh: null } as const;
  const variantlar = partiyaVariantlari([
    { ...birlik, ...PARTIYA },
    { ...birlik, id: "q", kod: "BR-2" },
    { ...birlik, ...PARTIYA, turi: "TUXUMCHI" },
  ]);
  expect(variantlar).toEqual([{ partiya: PARTIYA, matn: "BR-1 · 7-xona" }]);
  expect(standartPartiyaId("boshqa", variantlar)).toBe("p");
  expect(standartPartiyaId("boshqa", [...variantlar, ...variantlar])).toBeNull();
});

test("the calendar of a month", () => {
  const tor = vazifaOyTori("2026-03", BUGUN, ERTAGA, PARTIYA);
  expect(tor).toMatchObject({ sarlavha: "Mart 2026", boshBosh: 6, oldingi: false, keyingi: true });
  const kun = (n: number) => tor.kataklar[n - 1];
  expect(kun(9)).toMatchObject({ yozuv: null, otgan: true, fon: null });
  expect(kun(10)).toMatchObject({ yozuv: "1-k", otgan: true, fon: null });
  expect(kun(14)).toMatchObject({ yozuv: "5-k", otgan: false, fon: null, ramka: "matn" });
  expect(kun(15)).toMatchObject({ tanlangan: true, fon: "urgu", ramka: null });
  expect(kun(16)).toMatchObject({ tanlangan: false, fon: "belgilangan" });
  expect(vazifaOyTori("2026-04", BUGUN, null, null).oldingi).toBe(true);
});
