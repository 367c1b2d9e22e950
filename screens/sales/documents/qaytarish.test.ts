import { expect, test } from "vitest";
import {
  BUZILGAN,
  type QaytariladiganQator,
  qaytarishQiymati,
  qaytarishTanasi,
  savdoQaytarishTaqsimoti,
} from "./qaytarish";

const tuxum = {
  turi: "TUXUM",
  narxBirligi: "DONA",
  miqdor: 3,
  qaytarilganMiqdor: 1,
  qaytarilganSummaTiyin: 333,
  summaTiyin: 1100,
  chegirmaTiyin: 100,
} as QaytariladiganQator;

test.each([
  ["", { qiymatTiyin: null, xato: null }],
  ["1", { qiymatTiyin: 334, xato: null }],
  ["2", { qiymatTiyin: 667, xato: null }],
  ["3", { qiymatTiyin: null, xato: "Sotilgandan ko'p qaytmaydi (qaytarish mumkin: 2)" }],
  ["0", { qiymatTiyin: null, xato: "Qaytgan miqdor 0 dan katta bo'lsin" }],
  ["1,5", { qiymatTiyin: null, xato: "Butun son kiriting" }],
])("eggs returned: '%s'", (yozilgan, kutilgan) => {
  expect(qaytarishQiymati(tuxum, yozilgan)).toEqual(kutilgan);
});

test("the rest of a line comes back after returns whose sum is no exact decimal", () => {
  const gosht = {
    ...tuxum,
    turi: "GOSHT",
    narxBirligi: "KG",
    miqdor: 1,
    qaytarilganMiqdor: 0.1 + 0.2,
  } as const;
  expect(qaytarishQiymati({ ...gosht, qaytarilganSummaTiyin: 300 }, "0,7").qiymatTiyin).toBe(700);
});

test("a return is settled against the debt that is open now, money only up to what was received", () => {
  // 100 sold, 60 paid at once and 40 later
  const tolangan = { tolanganTiyin: 6000, qarzTiyin: 0 };
  expect(savdoQaytarishTaqsimoti(tolangan, "QARZDAN", 3000)).toMatchObject({
    xato: null,
    qarzdanTiyin: 0,
    avansTiyin: 3000,
    yangiQarzTiyin: 0,
  });
  const qarzli = { tolanganTiyin: 6000, qarzTiyin: 4000 };
  expect(savdoQaytarishTaqsimoti(qarzli, "QARZDAN", 3000)).toMatchObject({
    qarzdanTiyin: 3000,
    avansTiyin: 0,
    yangiQarzTiyin: 1000,
  });
  expect(savdoQaytarishTaqsimoti(qarzli, "PUL", 6001).xato).toMatch(/^Olingan summadan ko'p pul qaytmaydi/);
});

test("what was chosen for another state or method isn't sent", () => {
  const t = { lineId: "q", miqdor: "1 200,5", usul: "QARZDAN", kassaId: "h", omborId: "o" } as const;
  expect(qaytarishTanasi({ ...t, holati: BUZILGAN, sabab: " singan " })).toEqual({
    lineId: "q",
    miqdor: "1200.5",
    holati: BUZILGAN,
    omborId: null,
    usul: "QARZDAN",
    kassaId: null,
    sabab: "singan",
  });
});
