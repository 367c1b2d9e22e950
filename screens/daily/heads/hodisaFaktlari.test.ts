import { expect, test } from "vitest";
import type { BoshHodisaTafsiloti } from "@/data/daily/javoblar";
import { hodisaFaktlari, hodisaSoni } from "./hodisaFaktlari";

const d = {
  holat: "BEKOR",
  sabab: "Kasallik",
  qator: {
    turi: "NOBUD",
    nom: "Chiqim",
    hujjat: "CH-7",
    bosh: 0,
    asliBosh: 9,
    bekorOldingi: 7,
    oldin: 100,
    keyin: 100,
    partiyaKuni: null,
    yozilganSana: "2026-03-14",
    yozilganSoat: "08:30",
    kim: null,
  },
} as BoshHodisaTafsiloti;
const ranglar = { matn2: "kulrang", yomon: "qizil" };

test("a voided event keeps the heads that it had and says that none are missing", () => {
  expect(hodisaSoni(d)).toBe(7);
  expect(hodisaFaktlari(d, ranglar).map((f) => `${f.nom}: ${f.qiymat}`)).toEqual([
    "Sabab: Chiqim · Kasallik",
    "Hujjat: CH-7",
    "Asl soni: 9 bosh",
    "Holat: O'chirilgan — tirik boshga ta'sir qilmaydi",
    "Soni: 7 bosh",
    "Partiya kuni: —",
    "Qachon: 14.03.2026 08:30",
    "Kim yozdi: noma'lum",
    "Tirik bosh: 100 (o'zgarmadi)",
  ]);
  const hujjatsiz = { ...d, qator: { ...d.qator, hujjat: null } };
  const nomlar = hodisaFaktlari(hujjatsiz, ranglar).map((f) => f.nom);
  expect(nomlar.slice(0, 4)).toEqual(["Sabab", "Soni", "Asl soni", "Holat"]);
});
