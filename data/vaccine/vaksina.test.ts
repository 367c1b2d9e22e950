import { describe, expect, test } from "vitest";
import { ApiXato } from "../net/xato";
import {
  BOSHLANGICH_FORMA,
  BOSHLANGICH_KEYIN,
  boyalganniOqi,
  keyingiButunSoat,
  litrniOqi,
  qaytishIso,
  type TugatishHolati,
  tayyorlashTanasi,
  tugatishTanasi,
} from "./formalar";
import { VAKSINA_EKRAN_YANGILANDI, vaksinaEskirganMatni } from "./manba";
import { qisqaOraliq, sanoqMatni } from "./matnlar";

const DAQIQA = 60_000;
const soatda = (soat: number, daqiqa: number) => new Date(2026, 0, 15, soat, daqiqa).getTime();

test.each([
  [null, "—"],
  [0, "00:00"],
  [1, "00:01"],
  [59_999, "01:00"],
  [3_599_001, "1:00:00"],
  [36_061_000, "10:01:01"],
])("countdown of %j ms: %s", (ms, matn) => expect(sanoqMatni(ms)).toBe(matn));

test.each([
  [0, "1 daq dan kam"],
  [90, "1 soat 30 daq"],
  [1440, "1 kun"],
  [1500, "1 kun 1 soat"],
])("%i minutes: %s", (daqiqa, matn) => expect(qisqaOraliq(daqiqa * DAQIQA)).toBe(matn));

test.each([
  ["12,5", 12.5],
  ["1 200", 1200],
  ["0,000", null],
  ["1,2345", null],
  ["1.2.3", null],
  ["9".repeat(400), null],
])("litres typed as %s", (matn, litr) => expect(litrniOqi(matn)).toBe(litr));

describe("the start", () => {
  const f = { ...BOSHLANGICH_FORMA, nom: " Gumboro ", litr: "150" };
  test("grams and vials follow the litres and the heads", () => {
    expect(tayyorlashTanasi(f, 12_001)).toMatchObject({
      tana: { vaksinaNom: "Gumboro", litr: 150, flakonSoni: 5, neyt: { gramm: 15 } },
    });
    expect(tayyorlashTanasi(f, null)).toMatchObject({ tana: { flakonSoni: 0 } });
  });
  test.each([
    [{ nom: "x".repeat(101), litr: "" }, "Vaksina nomi 100 belgidan oshmasin"],
    [{ litr: "" }, "Majburiy: vaksina suvi, litr"],
    [{ neytKalit: "YANGI" }, "Majburiy: neytrallovchi nomi"],
  ])("%j is refused", (yangi, xato) =>
    expect(tayyorlashTanasi({ ...f, ...yangi }, 100)).toEqual({ ok: false, xato }),
  );
});

describe("the finish", () => {
  const h: TugatishHolati = {
    versiya: 3,
    ichildi: soatda(10, 0),
    ichildiYuborilsin: true,
    hozir: soatda(10, 20),
    kursBor: true,
  };
  test("clean water goes out with the hour at which the additives come back", () =>
    expect(tugatishTanasi(BOSHLANGICH_KEYIN, h)).toEqual({
      ok: true,
      tana: {
        versiya: 3,
        boyalgan100: null,
        keyin: "TOZA",
        tozaLitr: null,
        ichildi: new Date(soatda(10, 0)).toISOString(),
        kurslargaQaytish: new Date(soatda(11, 0)).toISOString(),
      },
    }));
  test.each([
    ["abc", "0 dan 100 gacha butun son"],
    ["101", "100 dan oshmasin"],
  ])("%s coloured chicks of a hundred", (boyalgan, xato) => {
    expect(boyalganniOqi(boyalgan)).toEqual({ ok: false, xato });
    expect(tugatishTanasi({ ...BOSHLANGICH_KEYIN, boyalgan }, h)).toEqual({
      ok: false,
      xato: `Bo‘yalgan: ${xato}`,
    });
  });
  test("only the next whole hour may fall on tomorrow", () => {
    const kech = soatda(23, 40);
    const ertaga = { ok: true, tana: new Date(soatda(24, 0)).toISOString() };
    expect(keyingiButunSoat(kech).matn).toBe("00:00");
    expect([null, "00:00"].map((soat) => qaytishIso(soat, kech))).toEqual([ertaga, ertaga]);
    expect(qaytishIso("23:00", kech)).toMatchObject({ xato: "Kurslarga qaytish soati o‘tib ketdi" });
    expect(qaytishIso("24:00", kech)).toMatchObject({ xato: "Kurslarga qaytish soati noto‘g‘ri" });
  });
});

test.each([
  [409, "X", "VERSIYA_ESKI", VAKSINA_EKRAN_YANGILANDI],
  [409, "X", "", VAKSINA_EKRAN_YANGILANDI],
  [409, "X", "Jarayon o'zgargan, yangilang", VAKSINA_EKRAN_YANGILANDI],
  [409, "X", "Vaksina allaqachon berilgan", "Vaksina allaqachon berilgan"],
  [409, "IDEM_TANA_FARQ", "Kalit band", null],
  [422, "X", "Litr noto'g'ri", null],
  [null, "TARMOQ", "Ulanib bo'lmadi", null],
])("a refusal %j %s «%s»", (status, kod, xabar, matn) =>
  expect(vaksinaEskirganMatni(new ApiXato(status, kod, xabar))).toBe(matn),
);
