import { describe, expect, test } from "vitest";
import {
  tortishlarIzohi,
  type VaznQoralama,
  vaznJoyHisobi,
  vaznJoyPostJismi,
  vaznJoyYangila,
  vaznKiritishNatijasi,
  vaznQoralamaBosmi,
  vaznQoralamaOqi,
  vaznQoralamaSanaMoslashtir,
  vaznQoralamaYangi,
} from "./vaznQoralama";

const yangi = (usul?: "YAKKA") => vaznQoralamaYangi("7", "2024-05-16", "08:30", ["a", "b", "c"], usul);
const tortishlar = (...gramm: number[]) => gramm.map((ming) => ({ ming, vaqt: "08:31" }));
const [ESHIK, ORTA] = yangi().joylar as [VaznQoralama["joylar"][0], VaznQoralama["joylar"][0]];

describe("stored draft", () => {
  test("comes back whole, with fields that this version doesn't know", () => {
    const q = { ...vaznJoyYangila(yangi(), "ORTA", { tortishlar: tortishlar(2100) }), izoh: "x" };
    const { kalkulyator: _, ...kalkulyatorsiz } = q;
    expect(vaznQoralamaOqi(JSON.stringify(kalkulyatorsiz), "7")).toEqual({ ok: true, qoralama: q });
    expect(vaznQoralamaOqi(JSON.stringify(q), "8")).toEqual({ ok: true, qoralama: null });
    expect(vaznQoralamaOqi(" \n", "7")).toEqual({ ok: true, qoralama: null });
  });

  const bilan = (ozgarish: object) => JSON.stringify({ ...yangi(), ...ozgarish });
  const joyBilan = (ozgarish: object) =>
    bilan({ joylar: [ESHIK, { ...ORTA, ...ozgarish }, yangi().joylar[2]] });
  test.each([
    ["{", /^Qoralama JSON buzuq: ./],
    ["null", "Qoralama versiyasi noma'lum"],
    [bilan({ v: "1" }), "Qoralama versiyasi noma'lum"],
    [bilan({ usul: "BOSHQA" }), "Qoralama sarlavhasi noto'g'ri"],
    [bilan({ joylar: [ESHIK] }), "Qoralama joylari noto'g'ri"],
    [bilan({ joylar: [ORTA, ESHIK, yangi().joylar[2]] }), "Qoralama 1-joyi noto'g'ri"],
    [joyBilan({ kalit: "" }), "Qoralama 2-joyi noto'g'ri"],
    [joyBilan({ tortishlar: tortishlar(0) }), "Qoralama 2-joyi noto'g'ri"],
    [joyBilan({ tortishlar: tortishlar(2.5) }), "Qoralama 2-joyi noto'g'ri"],
    [
      bilan({ kalkulyator: { joy: "ORTA", joriy: "", tortishlar: tortishlar(...Array(1001).fill(1)) } }),
      "Qoralama kalkulyatori noto'g'ri",
    ],
  ])("refusal %#", (matn, xato) => {
    expect(vaznQoralamaOqi(matn, "7")).toEqual({ ok: false, xato: expect.stringMatching(xato) });
  });
});

test("an unsent draft moves on to the new day, a partly sent one stays", () => {
  const q = yangi();
  expect(vaznQoralamaSanaMoslashtir(q, "2024-05-17", "07:00")).toEqual({
    ...q,
    sana: "2024-05-17",
    vaqt: "07:00",
  });
  const yuborilgan = vaznJoyYangila(q, "ESHIK", { yuborildi: true });
  expect(vaznQoralamaSanaMoslashtir(yuborilgan, "2024-05-17", "07:00")).toBe(yuborilgan);
  expect([q, vaznJoyYangila(q, "ORTA", { bosh: "1" })].map(vaznQoralamaBosmi)).toEqual([true, false]);
});

describe("one place", () => {
  test.each([
    ["50", "105,5", null, { tayyor: true, jamiMing: 105500, ortachaG: 2110 }],
    ["", " ", null, { bosmi: true, tayyor: false, xato: null }],
    ["50", "", null, { xato: "Jami vazn kiritilmagan" }],
    ["", "5", null, { xato: "O'lchangan bosh kiritilmagan" }],
    ["1,5", "x", null, { xato: "Bosh: Butun son kiriting", bosh: null }],
    ["5", "1.2345", null, { xato: "Jami kg: Ko'pi bilan 3 xona kasr" }],
    ["60", "100", 50, { xato: "O'lchangan bosh tirik boshdan (50) ko'p", tayyor: false }],
  ])("%j heads, %j kg, %s alive", (bosh, jamiMatn, tirik, natija) => {
    expect(vaznJoyHisobi({ ...ESHIK, bosh, jamiMatn }, "GURUH", tirik)).toMatchObject(natija);
  });

  test("birds weighed alone are counted, not typed", () => {
    const q = vaznJoyYangila(yangi("YAKKA"), "ESHIK", {
      bosh: "x",
      tortishlar: tortishlar(2100, 2200, 2300),
    });
    expect(vaznJoyHisobi(q.joylar[0]!, "YAKKA")).toMatchObject({ bosh: 3, jamiMing: 6600, cvFoiz: 4.5 });
    expect(JSON.stringify(vaznJoyPostJismi(q, "ESHIK"))).toBe(
      '{"sana":"2024-05-16","vaqt":"08:30","joy":"ESHIK","usul":"YAKKA","jamiVaznKg":"6.6",' +
        '"tortishlar":[{"kg":"2.1","vaqt":"08:31"},{"kg":"2.2","vaqt":"08:31"},{"kg":"2.3","vaqt":"08:31"}]}',
    );
  });
});

test("the day takes in sent places, and sends only the others", () => {
  const partiya = { tirikBosh: 1000, yosh: 28, meyorG: 1616, oldingi: { yosh: 21, g: 1000, meyor: 1012 } };
  let q = vaznJoyYangila(yangi(), "ESHIK", { bosh: "10", jamiMatn: "16", yuborildi: true });
  q = vaznJoyYangila(q, "ORTA", { bosh: "10", jamiMatn: "17" });
  expect(vaznKiritishNatijasi(q, partiya)).toMatchObject({
    bosh: 20,
    jamiMing: 33000,
    ortachaG: 1650,
    holat: "yashil",
    ogishFoiz: 2.1,
    yuboriladi: ["ORTA"],
    tayyor: true,
  });
  expect(vaznJoyPostJismi(q, "ESHIK")).toBeNull();
  expect(vaznJoyPostJismi(q, "ORTA")).toMatchObject({ jamiVaznKg: "17", olchanganBosh: 10 });
  q = vaznJoyYangila(q, "ORTA", { jamiMatn: "" });
  expect(vaznKiritishNatijasi(q, partiya)).toMatchObject({
    bosh: 10,
    tayyor: false,
    xato: "O'rta: Jami vazn kiritilmagan",
  });
  expect(vaznKiritishNatijasi(yangi(), partiya)).toMatchObject({ bosh: null, ortachaG: null, tayyor: false });
});

test("weighings as a sum", () => {
  expect(tortishlarIzohi([2100, 2400])).toBe("2,1 + 2,4 = 4,5 kg · 2 tortish");
  expect(tortishlarIzohi([])).toBe("");
});
