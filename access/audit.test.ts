/*
 * Compares the results of ./audit and ./ism with exact expected values. The audit half runs stored
 * records, some of them empty or damaged, through the sentence builder, then checks permission
 * differences and day names. The name half covers initials, match positions, highlighting, sorting
 * and search. Today's date is passed in as an argument, so no result depends on the clock.
 */
import { expect, test } from "vitest";
import { auditMatni, oxirgiKirishMatni, pulRuxsatFarqi, tarixGuruhlari } from "./audit";
import { initsiallar, ismBolaklari, ismMosIndeksi, mijozlarniSarala, xodimQidir } from "./ism";

// An amount of 1.5 is not whole, so the sentence goes without it. "constructor" must come back as
// itself and not as something inherited from Object.prototype.
test.each([
  ["XODIM_HOLAT", null, { active: true }, null, "Qayta faollashtirildi"],
  ["XODIM_HOLAT", null, null, null, "Kirish to'xtatildi"],
  ["HISOB_ARXIV", null, null, "Kassa", "Pul hisobi arxivdan qaytarildi: «Kassa»"],
  ["XODIM_TAHRIR", {}, { rol: "HISOBCHI", ism: "" }, null, "Tahrirlandi: ism o'zgardi, rol: — → Hisobchi"],
  ["SOTUV_BEKOR", 7, { raqam: "S-5", tuzatish: "T-1", sabab: "" }, null, "Sotuv bekor qilindi: S-5 (T-1)"],
  [
    "BOSHLANGICH_KIRITILDI",
    [],
    { summaTiyin: 150000 },
    null,
    "Boshlangʻich qoldiq kiritildi — 1\u00a0500 soʻm",
  ],
  ["BOSHLANGICH_KIRITILDI", [], { summaTiyin: 1.5 }, " Ali ", "Boshlangʻich qoldiq kiritildi: Ali"],
  [
    "HISOB_TAHRIR",
    { nom: "A" },
    { nom: "B", rekvizit: null },
    "K",
    "Pul hisobi tahrirlandi: «K» — nom «A» → «B», rekvizitlar tozalandi",
  ],
  ["PUL_RUXSAT", {}, { ruxsatlar: ["pul.ega"] }, "", "Pul ruxsatlari oʻzgartirildi: Ega mablagʻi yoqildi"],
  ["constructor", {}, {}, null, "constructor"],
])("%s %j → %j (%s)", (turi, oldin, keyin, nom, matn) =>
  expect(auditMatni(turi, oldin, keyin, nom)).toBe(matn),
);

test("what changed between two permission lists", () => {
  const r = (...ruxsatlar: string[]) => ({ ruxsatlar });
  expect(pulRuxsatFarqi(r("pul.korish"), r("pul.korish", "pul.sverka", "pul.ega"))).toBe(
    "Kassa farqini tasdiqlash yoqildi, Ega mablagʻi yoqildi",
  );
  // Order and repeats don't count as a change.
  expect(pulRuxsatFarqi(r("a", "b"), r("b", "a", "a"))).toBeNull();
});

test("days and last sign-in in Tashkent time", () => {
  const bugun = "2026-05-10";
  expect(oxirgiKirishMatni("2026-05-10T13:30:00Z", bugun)).toBe("Bugun, 18:30");
  // Tashkent is five hours ahead of UTC, so 20:00 on 8 May is already 01:00 on 9 May, which is
  // yesterday.
  expect(oxirgiKirishMatni("2026-05-08T20:00:00Z", bugun)).toBe("Kecha, 01:00");
  expect(oxirgiKirishMatni("kecha", bugun)).toBe("Hali kirmagan");
  // Only neighbouring rows join, so the last date opens a second "Bugun" group.
  const sanalar = ["2026-05-10", "2026-05-09", "2026-05-09", "2026-05-01", "2026-05-10"];
  const guruhlar = tarixGuruhlari(
    sanalar.map((sana) => ({ sana })),
    bugun,
  );
  expect(guruhlar.map((g) => `${g.sarlavha} ${g.qatorlar.length}`)).toEqual([
    "Bugun 1",
    "Kecha 2",
    "2026-05-01 1",
    "Bugun 1",
  ]);
});

test("names", () => {
  // "1-Ali" begins with a digit and is skipped, which leaves only the V of "vali".
  expect([" ", "1-Ali vali", "ʻ", "Ali Vali Gʻani", "ўткир"].map(initsiallar)).toEqual([
    "?",
    "V",
    "ʻ".toUpperCase(),
    "AV",
    "Ў",
  ]);
  // A match counts after a hyphen, apostrophe or space, but "li" in the middle of "Salim" gives
  // -1.
  expect(
    ["Abdu-rahim", "O'ktam", "Salim Ota", "Salim"].map((ism) =>
      ismMosIndeksi(ism, { "Abdu-rahim": "RA", "O'ktam": "kt", "Salim Ota": "ot", Salim: "li" }[ism] ?? ""),
    ),
  ).toEqual([5, 2, 6, -1]);
  expect(ismBolaklari("Salim Ota", " ot ")).toEqual([
    { matn: "Salim ", belgi: false },
    { matn: "Ot", belgi: true },
    { matn: "a", belgi: false },
  ]);
  // An empty query matches everyone at position 0, which leaves plain name order.
  const ismlar = (sorov: string) =>
    mijozlarniSarala([{ ism: "Zokir Ali" }, { ism: "Vali" }, { ism: "Alisher" }], sorov).map((m) => m.ism);
  expect([ismlar("al"), ismlar("")]).toEqual([
    ["Alisher", "Zokir Ali"],
    ["Alisher", "Vali", "Zokir Ali"],
  ]);
  expect(
    xodimQidir(
      [
        { ism: "Ali", login: null },
        { ism: "Vali", login: "bosh" },
      ],
      "BO ",
    ),
  ).toHaveLength(1);
});
