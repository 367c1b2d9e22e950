import { expect, test } from "vitest";
import { maydonRuxsatimi, tuzatishHukmi } from "./qaydTuzatish";

const yem = { kalit: "yemKg", nom: "Yem", qiymat: "12", birlik: "kg", kasr: 3 };

test("each value of a day has a right of its own", () => {
  const suvchi = (qator: string) => qator === "suv.tahrir:yozuv";
  const ochiqlar = ["yemKg", "suvLitr", "ortachaVaznKg", "haroratC"].filter((kalit) =>
    maydonRuxsatimi({ kalit }, suvchi),
  );
  expect(ochiqlar).toEqual(["suvLitr"]);
});

test.each([
  ["12,5", "xato", { xato: null, farq: "+0,5 kg" }],
  ["11", "xato", { xato: null, farq: "−1 kg" }],
  ["12", "xato", { xato: "Yangi qiymat oldingisi bilan bir xil", farq: null }],
  ["13", " ", { xato: "Tuzatish sababini yozing", farq: null }],
  ["13kg", "xato", { xato: null, farq: null }],
])("12 kg of feed corrected to '%s' because of '%s'", (yozilgan, sabab, hukm) => {
  expect(tuzatishHukmi(yem, yozilgan, sabab)).toEqual(hukm);
});
