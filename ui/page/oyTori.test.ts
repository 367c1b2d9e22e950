import { expect, test } from "vitest";
import { butunIzohi } from "@/domain/core/davr";
import {
  type DavrTanlovi,
  kalendardanLenta,
  kunBosildi,
  kunTanlovidaBugungaOtsinmi,
  tanlovMatni,
} from "./davrTanlovi";
import { bittaOyTori, kalendarLentasi, lentaKatagi, oyQosh } from "./oyTori";

test("a month's grid starts on Monday and knows its limits", () => {
  const chegara = { engErta: "2025-03-05", engKech: "2025-03-20" };
  const { oy, oldingi, keyingi } = bittaOyTori("2025-03", chegara, "2025-03-20");
  expect([oy.boshBosh, oy.kunlar.length, oldingi, keyingi]).toEqual([5, 31, false, false]);
  expect(oy.kunlar.filter((k) => k.yoqilgan).map((k) => k.kun)).toEqual(
    Array.from({ length: 16 }, (_, i) => i + 5),
  );
  expect(oy.kunlar.find((k) => k.bugunmi)?.kun).toBe(20);
  expect(bittaOyTori("2025-04", chegara, "2025-03-20").oldingi).toBe(true);
  expect(bittaOyTori("2025-02", { engKech: "2025-03-01" }, "2025-03-20")).toMatchObject({
    oldingi: true,
    keyingi: true,
  });
  expect([oyQosh("2025-12", 1), oyQosh("2025-01", -1), oyQosh("2025-01", -13)]).toEqual([
    "2026-01",
    "2024-12",
    "2023-12",
  ]);
});

test("the band rounds its outer corners", () => {
  const lenta = kalendarLentasi({ tur: "butun" }, "2025-03-05", "2025-03-10");
  const katak = (sana: string) => {
    const { fon, radius, ichida } = lentaKatagi(lenta, sana, 10);
    return [fon, radius.join(), ichida];
  };
  expect(["2025-03-04", "2025-03-05", "2025-03-07", "2025-03-10"].map(katak)).toEqual([
    [null, "0,0,0,0", false],
    ["urgu", "10,0,0,10", true],
    ["urguYumshoq", "0,0,0,0", true],
    ["urgu", "0,10,10,0", true],
  ]);
  expect(lentaKatagi({ dan: "2025-03-05", gacha: "2025-03-05" }, "2025-03-05", 10).radius).toEqual([
    10, 10, 10, 10,
  ]);
});

test("two taps make a period, in either order", () => {
  const bosh: DavrTanlovi = { davr: { tur: "butun" }, boshi: null };
  const matn = (t: DavrTanlovi) => Object.values(tanlovMatni(t, "Butun partiya"));
  expect(matn(bosh)).toEqual(["Butun partiya", "Boshidan bugungacha"]);
  const bir = kunBosildi(bosh, "2025-03-10");
  expect(bir.davr).toEqual({ tur: "oraliq", dan: "2025-03-10", gacha: "2025-03-10" });
  expect(matn(bir)).toEqual(["10.03", "Davr uchun oxirgi kunni bosing"]);
  expect(matn(kunBosildi(bir, "2025-03-05"))).toEqual(["05.03 – 10.03", "6 kun"]);
  expect(matn(kunBosildi(bir, "2025-03-10"))).toEqual(["10.03", "1 kun"]);
  expect(tanlovMatni(kunBosildi(bir, "2025-03-11"), "", () => "12-kun").izoh).toBe("2 kun · 12-kun");
  expect(kunBosildi(kunBosildi(bir, "2025-03-05"), "2025-03-07").boshi).toBe("2025-03-07");
});

test("the whole period's caption", () => {
  expect(butunIzohi(null, "2025-03-01", "2025-04-15")).toBe("01.03 – 15.04 · 46 kun");
  expect(butunIzohi(" B-7 ", "2025-03-01", "2025-03-01")).toBe("B-7 · 01.03 – 01.03 · 1 kun");
});

test("what a picked period does to the screen below", () => {
  expect([
    kunTanlovidaBugungaOtsinmi("bugun", "bugun"),
    kunTanlovidaBugungaOtsinmi("bugun", "eslatmalar"),
    kunTanlovidaBugungaOtsinmi("pul", "pul"),
  ]).toEqual([true, false, false]);
  const lenta = (dan: string, gacha: string) => kalendardanLenta({ tur: "oraliq", dan, gacha });
  expect(kalendardanLenta({ tur: "butun" })).toBeNull();
  expect(lenta("", "")).toBeNull();
  expect(lenta("2025-03-05", "2025-03-10")).toEqual({ sana: "2025-03-05", kun: null });
  expect(lenta("2025-03-05", "2025-03-05")).toEqual({ sana: "2025-03-05", kun: "2025-03-05" });
});
