/*
 * Checks the feed helpers as pure functions: plain numbers and date strings go in, finished texts,
 * shares and colour names come out. Today's date is always an argument, so no clock has to be
 * faked. The tests share only constant fixtures, and a case usually spreads one of them and
 * changes a field or two, which shows what tips the result. Rounding directions and boundary
 * values carry most of the cases, since a slip there still gives a plausible text.
 */
import { describe, expect, test } from "vitest";
import type { SilosHisobi } from "./silos";
import { kirimBirlikMiqdori, qaytarishYollari } from "./yemQaytarish";
import { bolakYorligi, foizRangi, meyorChiziqX, tarixQatorlari, yanaKunBormi } from "./yemTarixi";
import { sarlavhaOsti, verdiktMatn, yetishBelgisi } from "./yemYetishi";
import {
  balansTenglamasi,
  FAZA_TANLOV,
  fazaBloki,
  jamiBalans,
  ortadiKgMatn,
  prognozKgMatn,
  type SilosYemTuri,
  umumiyOmborSatri,
} from "./yemZaxira";

/**
 * The arguments follow the printed equation: received, given, removed, left. The remainder is
 * passed in and not computed, so a case can make it null or let it disagree with the rest.
 */
const balans = (olindiKg: number, berildiKg: number, chiqarildiKg: number, qoldiqKg: number | null) => ({
  olindiKg,
  berildiKg,
  chiqarildiKg,
  qoldiqKg,
});

test("a balance adds up to the gram, says only what moved, and is unknown with one of its feeds", () => {
  // In floating point 1.1 + 2.2 is 3.3000000000000003, which toEqual would reject against 3.3. The
  // totals match because jamiBalans adds whole thousandths.
  const [a, b] = [balans(1.1, 0, 0, 1.1), balans(2.2, 0.5, 0.1, 1.6)].map((x) => ({ balans: x }));
  expect(jamiBalans([a!, b!])).toEqual(balans(3.3, 0.5, 0.1, 2.7));
  // The null is filtered out, one known remainder is left for two feeds, and that shortfall turns
  // the total into null.
  expect(jamiBalans([a!, { balans: balans(1, 0, 0, null) }]).qoldiqKg).toBeNull();
  // With no feeds nothing is unknown, so the remainder is 0 and not null.
  expect(jamiBalans([])).toEqual(balans(0, 0, 0, 0));
  // A removed amount of 0 drops its term. The remainder is printed as given, even negative, and is
  // not worked out from the other figures.
  expect(balansTenglamasi(balans(1500, 20, 0, -3.5))).toBe("1 500 olindi − 20 berildi = −3,5 kg");
  expect(balansTenglamasi(balans(5, 1, 2, null))).toBe("5 olindi − 1 berildi − 2 chiqarildi = ma'lumot yo'q");
});

test("what is missing is rounded up, what is left over down", () => {
  // Null has to skip the rounding: Math.ceil(null) is 0, which would read as nothing missing.
  expect([prognozKgMatn(1234.2), prognozKgMatn(12), prognozKgMatn(null)]).toEqual([
    "1 235 kg",
    "12 kg",
    "Ma'lumot yo'q",
  ]);
  // A negative surplus is clamped to 0, and 7.9 loses its fraction so that no more is promised
  // than there is.
  expect([ortadiKgMatn(-3), ortadiKgMatn(7.9)]).toEqual(["0 kg", "7 kg"]);
  // An empty list of kinds still lets the days show; only a null list hides them. 3.9 days are
  // floored to 3.
  const ombor = { jamiKg: 900, turlar: [], kunYetadi: 3.9 };
  expect(umumiyOmborSatri(ombor)).toBe("Umumiy omborda: 900 kg · ~3 kun");
  expect(umumiyOmborSatri({ ...ombor, cheklangan: true })).toBe("Umumiy omborda: 900 kg");
});

test("a phase is named by hand only where no template names it", () => {
  // The cast is enough because fazaBloki reads just these three fields.
  const tur = { templateKey: null, fazaKalit: null, fazaBelgilanmagan: true } as SilosYemTuri;
  expect(FAZA_TANLOV.map((f) => f.nom)).toEqual(["Start", "Rost", "Finish"]);
  expect(fazaBloki(tur, true)).toEqual({ tur: "tanlov", joriy: null, joriyNom: null });
  // "x" is no known phase key, so the key itself serves as the name. Without the right to choose,
  // the result is a note.
  expect(fazaBloki({ ...tur, fazaKalit: "x" }, false)).toMatchObject({ tur: "izoh", joriyNom: "x" });
  expect(fazaBloki({ ...tur, fazaBelgilanmagan: false }, true).tur).toBe("yoq");
  // A template key wins even though the unnamed-phase flag is still true here.
  expect(fazaBloki({ ...tur, templateKey: "feed.broyler.start" }, true).tur).toBe("yoq");
});

describe("whether the feed lasts", () => {
  // The null day count and end date do no harm: when the feed lasts, both texts return before
  // reading them.
  const yetadi: SilosHisobi = {
    borKg: 500,
    kerakKg: 379.3,
    yetadi: true,
    kamKg: 0,
    ortadiKg: 120.7,
    kun: null,
    tugashSana: null,
  };
  const yetmaydi = { ...yetadi, yetadi: false, kamKg: 80.2, kun: 2.9, tugashSana: "2024-05-16" };

  // The row with no stock keeps its end date on purpose: verdiktMatn checks for a missing date
  // first and would otherwise answer that there is no data.
  test.each([
    [yetadi, "feed.broyler.grow", "Rostga o'tguncha yetadi · 120 kg ortadi"],
    [yetadi, null, "So'yishgacha yetadi · 120 kg ortadi"],
    [yetmaydi, null, "2 kunga yetadi · 16-may tugaydi"],
    [{ ...yetmaydi, borKg: 0 }, null, "Yem qolmagan · 16-may dan kerak"],
    [null, null, "Ma'lumot yo'q — qoldiq yoki tirik bosh kiritilmagan"],
  ])("in a line: %#", (hisob, keyingi, matn) => expect(verdiktMatn(hisob, keyingi)).toBe(matn));

  // 24 − 20 leaves 4 days after today; today counts too, which makes 5, and 14 May plus 4 is the
  // 18th.
  const bugun = { bugun: "2024-05-14", yoshKun: 20, fazaGacha: 24 };
  // A phase end already past (19 − 20 = −1) or an unknown today falls back to the phase wording.
  // Here empty stock is tested before the missing date, the reverse of the one-line text, so the
  // last row needs no date.
  test.each([
    [yetadi, bugun, "5 kun · 18.05 gacha"],
    [yetadi, { ...bugun, fazaGacha: 19 }, "Finishga o'tguncha"],
    [yetadi, { ...bugun, bugun: null }, "Finishga o'tguncha"],
    [yetmaydi, bugun, "2 kun · 16.05 gacha"],
    [{ ...yetmaydi, kun: null }, bugun, "81 kg kam"],
    [{ ...yetmaydi, kun: null, borKg: 0 }, bugun, "yem qolmagan"],
  ])("in a badge: %#", (hisob, kontekst, osti) =>
    expect(yetishBelgisi(hisob, "feed.broyler.finish", kontekst)?.osti).toBe(osti),
  );

  test("under the title stands only what is known", () => {
    const partiya = { kod: "B-12", xona: "3-xona", yoshKun: 23, tirikBosh: 4980 };
    // The thousands separator is a no-break space, written as an escape because it looks like an
    // ordinary one.
    expect(sarlavhaOsti(partiya, "2024-05-14")).toBe(
      "B-12 · 3-xona · 23-kun · 4\u00a0980 bosh tirik · 14.05",
    );
    expect(sarlavhaOsti({ ...partiya, xona: " ", yoshKun: null, tirikBosh: null }, null)).toBe("B-12");
  });
});

test("ways to give feed back: by where it lies and what it came with", () => {
  // Ways come first and notes after them, so one array checks both along with their order.
  const taklif = (...x: Parameters<typeof qaytarishYollari>) => {
    const { yollar, izohlar } = qaytarishYollari(...x);
    return [...yollar.map((y) => y.yol), ...izohlar];
  };
  expect(taklif("XONA", 0, 40)).toEqual(["OMBOR", "BUZILDI", "Ta'minotchiga: xarid hujjati yo'q"]);
  expect(taklif("XOJALIK", 2, 40)).toEqual(["TAMINOTCHI", "BUZILDI", "Yem allaqachon umumiy omborda"]);
  expect(taklif("XONA", 2, 0)).toEqual([]);
});

// Only a plain number is converted: "1 500" with its space and the empty text come back as typed,
// and so does everything when the flag is false.
test.each([
  ["1500", "kg", "t", true, "1,5"],
  ["2,25", "t", "kg", true, "2250"],
  ["1 500", "kg", "t", true, "1 500"],
  ["", "kg", "t", true, ""],
  ["1500", "kg", "t", false, "1500"],
] as const)("a receipt of %j %s in %s", (matn, eski, yangi, aylantir, kutilgan) =>
  expect(kirimBirlikMiqdori(matn, eski, yangi, aylantir)).toBe(kutilgan),
);

describe("feed day by day", () => {
  test("85 to 110 percent is good; a day that isn't over is never underfed", () => {
    // The values sit on each bound and just outside it, so both bounds count as good. The arrow
    // function keeps map from passing the index as the second argument.
    const ranglar = [84.9, 85, 110, 110.1].map((foiz) => foizRangi(foiz));
    expect(ranglar).toEqual(["yomon", "yaxshiMatn", "yaxshiMatn", "ogohMatn"]);
    expect([foizRangi(60, true), foizRangi(111, true)]).toEqual(["matnOrta", "ogohMatn"]);
  });

  test("a day's bar holds the records in force, in the order of writing", () => {
    const kun = { sana: "2024-05-14", yosh: 20, faktKg: 60, meyorKg: 80, foiz: 75 };
    const yozuv = (id: string, yozilganSoat: string, miqdor: number, tuzatish: unknown = null) => ({
      id,
      yozilganSoat,
      miqdor,
      yemTuri: "Start yem",
      tuzatish,
    });
    // Written out of time order on purpose. "c" has no amount and "d" has a correction, so both
    // drop out; 40 + 20 matches the day's 60 kg.
    const yozuvlar = [
      yozuv("b", "18:00", 40),
      yozuv("a", "07:30", 20),
      yozuv("c", "08:00", 0),
      yozuv("d", "09:00", 5, {}),
    ];
    const [qator, bosh] = tarixQatorlari(
      [kun, { ...kun, sana: "2024-05-13", faktKg: null }],
      [{ sana: kun.sana, yozuvlar }],
      kun.sana,
      [{ nom: "Start yem", templateKey: "feed.broyler.start" }],
    );
    // The row is today's, so 75% is marked as provisional and isn't coloured as underfed. The norm
    // of 80 exceeds the 60 eaten and sets the full width, hence the share of 1.
    expect(qator).toMatchObject({ foizYorligi: "hozircha 75%", rang: "matnOrta", meyorUlush: 1 });
    // Shares are of the 80 kg norm: 20 / 80 and 40 / 80. The template key is found through the
    // feed's name.
    expect(qator!.bolaklar.map((b) => [b.id, b.ulush, b.templateKey])).toEqual([
      ["a", 0.25, "feed.broyler.start"],
      ["b", 0.5, "feed.broyler.start"],
    ]);
    // The spread leaves foiz at 75, yet without an eaten amount no percentage is shown.
    expect(bosh).toMatchObject({ foizYorligi: null, rang: "kiritilmaganMatn", bolaklar: [] });
  });

  test("the window grows while the batch has earlier days", () => {
    // Each triple is days received, days asked for and the batch's age. A full window of 14 ends
    // at age 13 but leaves more at 14; a short answer ends the growth, and so does a window of
    // 120.
    const holatlar = [
      [14, 14, 13],
      [14, 14, 14],
      [10, 14, 20],
      [120, 120, 300],
    ] as const;
    expect(holatlar.map(([keldi, soralgan, yosh]) => yanaKunBormi(keldi, soralgan, yosh))).toEqual([
      false,
      true,
      false,
      false,
    ]);
  });

  test("labels and the norm's line stay inside the bar", () => {
    expect([104, 100, 39].map((eni) => bolakYorligi("Start", 12.5, eni))).toEqual([
      "Start · 12,5",
      "12,5",
      "",
    ]);
    expect([meyorChiziqX(1, 200, 2), meyorChiziqX(0.5, 200, 2), meyorChiziqX(1, 0, 2)]).toEqual([
      198, 100, 0,
    ]);
  });
});
