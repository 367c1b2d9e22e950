/*
 * Checks the refund of a customer's advance: the limit on the amount, who is offered it, the texts
 * and the data to send.
 */
import { expect, test } from "vitest";
import {
  avansQatorIzohi,
  avansQaytarishKorinadimi,
  avansQaytarishTanasi,
  avansQaytarishXatosi,
  erkinAvansTiyin,
} from "./avansQaytarish";

const mijoz = { erkinAvansTiyin: 30_000, bandAvansTiyin: 20_000 };

test("only the free part of an advance goes back", () => {
  expect(avansQaytarishXatosi(30_000, 30_000)).toBeNull();
  // The free 30000 tiyin are shown as 300, a hundredth of the number.
  expect(avansQaytarishXatosi(30_100, 30_000)).toMatch(/^Qaytarish mumkin boʻlgan avans: 300\s/);
  // A zero amount is refused for itself, before it is compared with the free part.
  expect(avansQaytarishXatosi(0, 0)).toBe("Summa 0 dan katta bo'lsin");
  expect([12.5, -3, undefined].map((x) => erkinAvansTiyin({ erkinAvansTiyin: x }))).toEqual([0, 0, 0]);
  // `String` stands in for the money format, so the expected text holds the bare number.
  expect(avansQatorIzohi(mijoz, String)).toBe("Avans (mijoz oldindan bergan) · Buyurtmaga band: 20000");
});

test("it is offered to those with both rights, everywhere on the farm", () => {
  const korinadi = (k: object) =>
    avansQaytarishKorinadimi({ mijoz, xonaCheklangan: false, ruxsat: () => true, ...k });
  // Grants one of the two rights, which must not be enough.
  const biri = (kalit: string) => kalit === "pul.yozish:tolov";
  expect([{}, { xonaCheklangan: true }, { ruxsat: biri }, { mijoz: {} }].map(korinadi)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test("an empty note isn't sent", () => {
  const tana = { kassaId: "k", summaTiyin: 1, sana: "2025-03-01" };
  expect(avansQaytarishTanasi({ ...tana, izoh: " " })).toEqual(tana);
  expect(avansQaytarishTanasi({ ...tana, izoh: " a " })).toEqual({ ...tana, izoh: "a" });
});
