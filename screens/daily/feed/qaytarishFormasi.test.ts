/*
 * Checks the verdict of qaytarishHukmi on a form for giving feed back or writing it off: whether
 * it is ready, which amount it reads and which errors it names. Each case lays a few fields over
 * the starting form and leaves the rest to the shared fixtures.
 */
import { expect, test } from "vitest";
import { hammasiMiqdor } from "@/domain/core/yemQaytarish";
import { type QaytarishFormasi, qaytarishBoshHolati, qaytarishHukmi } from "./qaytarishFormasi";

const kirim = {
  lineId: "l",
  purchaseId: "p",
  raqam: "X-1",
  sana: "2026-03-05",
  taminotchi: null,
  qolganKg: 40,
};
/**
 * The numbers agree: 50 − 10 − 0 leaves 40, which is also what remains of the single delivery.
 */
const tur = { balans: { olindiKg: 50, berildiKg: 10, chiqarildiKg: 0, qoldiqKg: 40 }, kirimlar: [kirim] };
const xona = {
  joy: { turi: "XONA", omborId: "o-1", asosiyOmborId: "o-0" },
  roomId: "x-1",
  masulId: "u",
} as const;
/**
 * Differs from xona in turi alone, so a different verdict can only come from that.
 */
const xojalik = { ...xona, joy: { ...xona.joy, turi: "XOJALIK" } } as const;
/**
 * The starting form is built from the same feed that is judged, so a case that passes its own t
 * changes both.
 */
const hukm = (f: Partial<QaytarishFormasi>, joy: Parameters<typeof qaytarishHukmi>[2] = xona, t = tur) =>
  qaytarishHukmi({ ...qaytarishBoshHolati(t), ...f }, t, joy);

test("feed of a house goes through the store first, so its quantity is asked for", () => {
  expect(hukm({ yol: "TAMINOTCHI" })).toMatchObject({ miqdorKerak: true, tayyor: false, faqatMiqdor: true });
  expect(hukm({ yol: "TAMINOTCHI", miqdor: "12,5" })).toMatchObject({ tayyor: true, kg: 12.5 });
  expect(hukm({ yol: "TAMINOTCHI" }, xojalik)).toMatchObject({ miqdorKerak: false, tayyor: true });
  const ikkita = { ...tur, kirimlar: [kirim, { ...kirim, lineId: "l2" }] };
  expect(hukm({ yol: "TAMINOTCHI", miqdor: "1" }, xona, ikkita).xatolar).toEqual([
    "Qaysi kirimdan qaytarilishini tanlang",
  ]);
});

// An amount of 40,001 is over the balance by 0.001. The last row isn't ready either, but has no
// message of its own.
test.each([
  ["", "Miqdorni kiriting"],
  ["0", "Miqdor 0 dan katta bo'lsin"],
  ["40,001", "Omborda yetarli emas: qoldiq 40 kg"],
  ["1,2345", null],
])("a write-off of %j isn't sent", (miqdor, xato) => {
  const h = hukm({ yol: "BUZILDI", miqdor, tegildi: true });
  expect(h).toMatchObject({ miqdorXatosi: xato, tayyor: false, faqatMiqdor: false });
});

test("all that is left can be written off, also where the server's sum trails decimals", () => {
  // In floating point this sum falls just below 12.3, so the 12.3 that is typed exceeds the
  // balance by a hair and must still pass.
  const qoldiqKg = 12.1 + 0.2;
  const t = { ...tur, balans: { ...tur.balans, qoldiqKg } };
  expect(hukm({ yol: "BUZILDI", miqdor: hammasiMiqdor(qoldiqKg) }, xona, t)).toMatchObject({
    kg: 12.3,
    tayyor: true,
  });
});

test("without a reason, a store or a person nothing is sent", () => {
  // The route OMBOR needs a reason, while the BUZILDI case above is ready without one.
  expect(hukm({ yol: "OMBOR", miqdor: "5" })).toMatchObject({ izohXatosi: "Sababni yozing", tayyor: false });
  const f = { yol: "OMBOR", miqdor: "5", izoh: "keyingi partiyaga" } as const;
  expect(hukm(f).tayyor).toBe(true);
  expect(hukm(f, { ...xona, masulId: null }).xatolar).toEqual([
    "Mas'ul foydalanuvchi aniqlanmadi — qayta kiring",
  ]);
  expect(hukm(f, { ...xona, joy: null }).xatolar).toEqual(["Xo'jalik asosiy ombori topilmadi"]);
});
