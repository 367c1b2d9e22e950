/*
 * Checks the rules around accounts and their settings: passwords, logins, invitations, support
 * messages, reminders, packaging, quiet hours and stored key lists. Most checks expect the exact
 * message for the first rule that is broken, or null when the input passes, so a change to the
 * wording or the order of the rules shows up here. Random bytes and dates are passed in, which
 * keeps the results fixed.
 */
import { expect, test } from "vitest";
import { kirishMaydonXatosi, loginNomzodlari, loginXatosi, telefonYashir } from "./login";
import { murojaatXatosi, murojaatYuborildiMatni } from "./murojaat";
import { parolXatosi, parolYarat } from "./parol";
import { eslatmaSozlamaXatosi, ozbBboxIchida, qadoqXatosi, tinchVaqtdami } from "./sozlamaQoidalari";
import { kolamBilanBirlashtir, saqlanadiganRuxsatlar, taklifXatosi } from "./taklif";
import { ZAIF_PAROLLAR } from "./zaifParollar";

const ODDIY = "Bu parol juda oddiy — boshqasini tanlang";
// The digits of "a123b45c67" read 1234567, the end of the phone number, so letters in between
// don't hide it. The two-letter word "Oy" from the name is no reason to refuse "oy123456".
test.each([
  ["abc1234", {}, "Parol kamida 8 belgi bo'lsin"],
  ["a1".repeat(129), {}, "Parol 256 belgidan oshmasin"],
  ["tovuqlar", {}, "Parolda harf ham, raqam ham bo'lsin"],
  ["PassWord123", {}, ODDIY],
  ["ali.vali-77!", { login: " Ali.Vali9 " }, "Parol loginingiz bilan bir xil bo'lmasin"],
  ["12karim345", { ism: "Karim Oy" }, "Parol ismingiz bilan bir xil bo'lmasin"],
  ["oy123456", { ism: "Karim Oy" }, null],
  ["a123b45c67", { telefon: "+998 90 123 45 67" }, "Parolda telefon raqamingiz bo'lmasin"],
  ["tovuq2bor", { login: "", ism: 5, telefon: null }, null],
])("password %s %j: %s", (parol, kontekst, xato) => expect(parolXatosi(parol, kontekst)).toBe(xato));

test("weak passwords would pass the other rules; generated ones pass all", () => {
  expect(ZAIF_PAROLLAR.size).toBe(103);
  for (const parol of ZAIF_PAROLLAR) expect(parolXatosi(parol)).toBe(ODDIY);
  // letter, digit, then the mixed alphabet; the last byte turns the text by three places
  expect(parolYarat([48, 9, 55, 56, 1, 2, 3, 4, 5, 6, 13])).toBe("abcdefga39");
  // Ten characters take eleven bytes, the last one for the turn, so a shorter input throws.
  expect(() => parolYarat([1, 2])).toThrow("parolYarat: kamida 11 bayt kerak");
});

test.each([
  ["  Ali.99 ", null],
  ["ab", "Login kamida 3 belgi bo'lsin"],
  ["a".repeat(32), null],
  ["a".repeat(33), "Login 32 belgidan oshmasin"],
  ["9ali", "Login lotin harfi bilan boshlansin"],
  ["ali..v", "Loginda ketma-ket ikki nuqta bo'lmasin"],
  ["ali_", "Login harf yoki raqam bilan tugasin"],
])("login %j: %s", (login, xato) => expect(loginXatosi(login)).toBe(xato));

test("logins made from names", () => {
  expect(loginNomzodlari("Ғулом Шарипов").slice(0, 4)).toEqual([
    "gulom.s",
    "gulom.sh",
    "gulom.sharipov",
    "gulom.s2",
  ]);
  // "li" itself is below the three-character minimum, so only the numbered forms are left.
  expect(loginNomzodlari("Li")).toEqual(["li2", "li3", "li4", "li5", "li6", "li7", "li8", "li9"]);
  // With a one-letter surname the first three forms are the same, and repeats are removed.
  expect(loginNomzodlari("Anvar Q").slice(0, 2)).toEqual(["anvar.q", "anvar.q2"]);
  // "7xona" begins with a digit, so every login built on it fails the login rules.
  expect([loginNomzodlari("7-xona Ali"), loginNomzodlari(" ")]).toEqual([[], []]);
  // Forty characters pass because the value begins with a plus and not a letter; the limit of 32
  // is for logins.
  expect(kirishMaydonXatosi(`+${"9".repeat(39)}`, "")).toBeNull();
  expect(kirishMaydonXatosi("a".repeat(33), "")).toBe("Login 32 belgidan oshmasin");
  expect([telefonYashir("+998901234567"), telefonYashir("901234567")]).toEqual(["+998 90 *** ** 67", "***"]);
});

test("the forms name the first thing that is wrong", () => {
  const taklif = {
    ism: "Al",
    rol: "ISHCHI",
    farmlar: 1,
    muddat: "2026-05-01",
    bugun: "2026-05-01",
    engKech: "2026-05-31",
  };
  // An invitation may end today, and engKech itself is still allowed; 1 June is one day past it.
  expect(taklifXatosi(taklif)).toBeNull();
  expect(taklifXatosi({ ...taklif, rol: "VETERINAR" })).toBe("Vazifani tanlang");
  expect(taklifXatosi({ ...taklif, muddat: "2026-06-01" })).toBe("Muddat 30 kundan oshmaydi");
  const eslatma = { qaydVaqti: "20:00", yemChegaraKun: null, qarzKun: 1, tinchBoshi: null, tinchOxiri: null };
  expect(eslatmaSozlamaXatosi(eslatma)).toBeNull();
  expect(eslatmaSozlamaXatosi({ ...eslatma, yemChegaraKun: 2.5 })).toBe(
    "Yem chegarasi 1–60 kun oralig'ida butun son",
  );
  expect(eslatmaSozlamaXatosi({ ...eslatma, tinchBoshi: "22:00" })).toMatch(/birga/);
  // Four letters padded with spaces don't count as a message.
  expect(murojaatXatosi({ turi: "MUROJAAT", bolim: "OMBOR", xabar: " abcd  " })).toBe("Muammoni yozing");
  expect(murojaatYuborildiMatni("MUROJAAT", "M-7")).toBe("Murojaat yuborildi · M-7 — javob kutilmoqda");
  // Pieces must be whole, while kilograms may have a fraction.
  expect(qadoqXatosi({ nom: "Fletka", asosiyBirlik: "DONA", sigim: 12.5 })).toBe("Dona — butun son");
  expect(qadoqXatosi({ nom: "Qop", asosiyBirlik: "KG", sigim: 12.5 })).toBeNull();
  expect([ozbBboxIchida(37.1, 69.2), ozbBboxIchida(36.9, 69.2)]).toEqual([true, false]);
});

test("quiet hours may pass midnight", () => {
  // Each time is tested against one range that passes midnight and one that stays within the day.
  // The start belongs to the range and the end doesn't: 13:00 is quiet, 14:00 and 07:00 are not.
  const tinch = (vaqt: string) => [
    tinchVaqtdami(vaqt, "22:00", "07:00"),
    tinchVaqtdami(vaqt, "13:00", "14:00"),
  ];
  expect(["23:30", "06:59", "07:00", "21:59", "13:00", "14:00"].map(tinch)).toEqual([
    [true, false],
    [true, false],
    [false, false],
    [false, false],
    [false, true],
    [false, false],
  ]);
});

test("stored key lists", () => {
  // "x", which only the second list has, is left out; "b", which only the third has, is kept.
  expect(kolamBilanBirlashtir(["a"], ["a", "x"], ["b", "a"])).toEqual(["a", "b"]);
  // The same keys as in the second list are stored as an empty list; any difference stores the
  // full list, sorted and without repeats.
  expect(saqlanadiganRuxsatlar(["b", "a", "b"], ["a", "b"])).toEqual([]);
  expect(saqlanadiganRuxsatlar(["b", "a", "c"], ["a", "b"])).toEqual(["a", "b", "c"]);
});
