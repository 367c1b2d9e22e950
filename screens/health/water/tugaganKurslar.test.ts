import { expect, test } from "vitest";
import { qaytaShabloni, tugaganGuruhlari, tugaganIzohi } from "./tugaganKurslar";

const doza = { asos: "L", miqdor: 1, birlik: "g" } as const;
const kurs = (boshlandi: string, tugaydi: string | null, toxtatildi: string | null = null) => ({
  id: boshlandi,
  nom: "Vitamin C",
  rang: "sariq",
  doza,
  boshlandi: `${boshlandi}T08:00:00+05:00`,
  tugaydi: tugaydi && `${tugaydi}T08:00:00+05:00`,
  toxtatildi: toxtatildi && `${toxtatildi}+05:00`,
});

test.each([
  [kurs("2024-03-05", "2024-03-10"), "5 – 9 mar · 5 kun"],
  [kurs("2024-03-05", "2024-03-10", "2024-03-07T11:00:00"), "5 – 7 mar · 3 kun, to'xtatildi"],
  [kurs("2023-02-28", "2023-03-05"), "28 fev – 4 mar · 5 kun"],
  [kurs("2024-03-05", "2024-03-06"), "5 – 5 mar · 1 kun"],
  [kurs("2024-03-05", "2024-03-05"), "5 mar – · 0 kun"],
  [kurs("2024-03-05", null, "2024-03-04T11:00:00"), "5 mar –, to'xtatildi"],
])("when a course ran: %#", (k, izoh) => expect(tugaganIzohi(k)).toBe(izoh));

test("a stopped course begins again with its planned length, months stay in the order of the list", () => {
  const toxtagan = kurs("2024-03-05", "2024-03-10", "2024-03-07T11:00:00");
  expect(qaytaShabloni(toxtagan)).toEqual({ nom: "Vitamin C", doza, muddatKun: 5 });
  const oylar = tugaganGuruhlari([
    toxtagan,
    kurs("2024-03-01", null),
    kurs("2023-03-30", null),
    { ...toxtagan, boshlandi: "?" },
  ]);
  expect(oylar.map((oy) => [oy.sarlavha, oy.kurslar.length])).toEqual([
    ["Mart", 2],
    ["Mart", 1],
    ["—", 1],
  ]);
});
