import { describe, expect, test } from "vitest";
import { ApiXato } from "../net/xato";
import {
  birinchiQadamXatosi,
  kodJavobOqi,
  kodKiritish,
  kutishChegarasi,
  qaytaYuborishHolati,
  telefonXatoMatni,
} from "./telefon";

const HOZIR = Date.parse("2026-03-01T10:00:00Z");
const MUDDAT = "2026-03-01T10:05:00Z";

test.each([
  ["", "901112233", "Joriy parolni kiriting"],
  ["p", " ", "Yangi raqamni kiriting"],
  ["p", "90111223", "Format: +998 XX XXX XX XX"],
  ["p", "90 123 45 67", "Bu sizning joriy raqamingiz"],
  ["p", "90 111 22 33", null],
])("first step: %j, %j → %j", (joriyParol, yangiTelefon, xato) =>
  expect(birinchiQadamXatosi({ joriyParol, yangiTelefon, joriyTelefon: "+998901234567" })).toBe(xato),
);

describe("the answer to a request for a code", () => {
  test.each([
    [90, "Kodni yana yuborish 1:30"],
    [0, "Kodni yana yuborish"],
    ["2026-03-01T10:00:05Z", "Kodni yana yuborish 0:05"],
  ])("resend %j", (qaytaYuborish, matn) => {
    const javob = kodJavobOqi({ muddat: MUDDAT, qaytaYuborish }, HOZIR);
    expect(javob?.muddat).toBe(HOZIR + 300_000);
    expect(qaytaYuborishHolati(javob!.qaytaYuborish, HOZIR).matn).toBe(matn);
  });
  test.each([
    null,
    { muddat: MUDDAT, qaytaYuborish: -1 },
    { muddat: "ertaga", qaytaYuborish: 9 },
    { muddat: MUDDAT },
  ])("%j is unusable", (javob) => expect(kodJavobOqi(javob, HOZIR)).toBeNull());
});

test("a code keeps its digits alone", () => expect(kodKiritish("12-34 567890")).toBe("123456"));

test("a failure names its cause, and a 429 holds the next code back", () => {
  expect(telefonXatoMatni(new ApiXato(503, "SMS_ULANMAGAN", "x"))).toBe("SMS xizmati hali ulanmagan");
  expect(telefonXatoMatni(new ApiXato(null, "TARMOQ", "x"))).toContain("internetni tekshirib");
  expect(telefonXatoMatni(new Error(" "))).toContain("Amal bajarilmadi");
  expect(kutishChegarasi(new ApiXato(429, "KOP", "x", null, 5000), HOZIR)).toBe(HOZIR + 5000);
  expect(kutishChegarasi(new ApiXato(422, "KOD", "x", null, 5000), HOZIR)).toBeNull();
});
