/*
 * Checks the texts and numbers that the analytics sections show for weights and temperatures.
 * `bolim` builds a section's answer from a few partial days, and each test passes it to the
 * functions that make charts, tables, bands and cards. Expected values are written as the user
 * reads them, with decimal commas and day.month dates, so a change of rounding or wording shows up
 * here.
 */
import { expect, test } from "vitest";
import type { VaznNuqtasi } from "@/domain/core/olchash";
import type { AnalitikaKuni, MeyorRangi } from "@/domain/core/turlar";
import { analitikaKunlari } from "@/testing/analitika";
import { haroratDavrStatistikasi, haroratJadvali } from "./haroratBolimi";
import type { AnalitikaBolimJavobi } from "./javoblar";
import { vaznGrafikMalumoti, vaznKartaSarlavhasi, vaznOqYorligi, vaznYShkala } from "./vaznGrafigi";
import { vaznJoySatri, vaznJoyXulosasi, vaznKunSatri } from "./vaznJoylari";
import { vaznOqishQatori } from "./vaznMatni";
import { vaznKiritishMeyorBandi, vaznKunlikMeyorlar } from "./vaznMeyorlari";
import { vaznBugunBandi, vaznJadvali, vaznKeyingiNuqta, vaznOxirgiKarta } from "./vaznOlchovlari";

/**
 * Turns no-break spaces into plain ones, so that the expected texts can be typed normally.
 */
const matn = (m: string | null | undefined) => m?.replaceAll("\u00a0", " ");

type Kun = Partial<AnalitikaKuni> & { holat?: MeyorRangi };

/** Days from 1 March on, their ages from `yosh` on. */
function bolim(kunlar: Kun[], qolgani: Partial<AnalitikaBolimJavobi> = {}, yosh = 1): AnalitikaBolimJavobi {
  // `holatlar` and `kunlar` run parallel by index: a day's colour is found by its place in the
  // list, not by its date.
  return {
    bolim: "vazn",
    nom: "Vazn",
    birlik: "g",
    holatlar: kunlar.map((kun) => kun.holat ?? null),
    kunlar: analitikaKunlari("2025-03-01", yosh, kunlar),
    ...qolgani,
  };
}

test("the weight chart's days stand at their ages, or by date where ages repeat or lack", () => {
  const joylar = (b: AnalitikaBolimJavobi) => vaznGrafikMalumoti(b).nuqtalar.map((n) => n.x);
  const olchandi = { jami: 100 };
  // The ages are 20, 21 and 22, and the first day has no weighing, so points stand at 21 and 22
  // only.
  expect(joylar(bolim([{}, olchandi, olchandi], {}, 20))).toEqual([21, 22]);
  // Age 30 comes twice here, and in the next case an age is null. Both times the points fall back
  // to the day's place in the period, counted from 0: 1 and 2.
  expect(joylar(bolim([{ yosh: 30 }, { ...olchandi, yosh: 30 }, { ...olchandi, yosh: 31 }]))).toEqual([1, 2]);
  expect(joylar(bolim([{}, olchandi, { ...olchandi, yosh: null }]))).toEqual([1, 2]);
  expect(vaznGrafikMalumoti(bolim([]))).toEqual({ nuqtalar: [], meyorNuqtalari: [], xMin: 0, xMax: 0 });
});

test("scale and header of the weight chart", () => {
  expect(vaznYShkala([]).torlar).toEqual([0, 25, 50, 75, 100]);
  // The second argument is the top of the axis, and it decides the unit: 513.2 under 950 stays in
  // grams, while 1500 under 2000 is read as 1,5 kilograms.
  expect([vaznOqYorligi(513.2, 950), vaznOqYorligi(1500, 2000), vaznOqYorligi(2000, 2000)]).toEqual([
    "513",
    "1,5",
    "2",
  ]);
  expect(vaznKartaSarlavhasi(bolim([]))).toEqual({ katta: "—", chip: null, birlik: "g" });
  // The unrounded 1234.6 from `xomlar` gives 1,23 kg, where the rounded 1235 would sit right on
  // the edge to 1,24. Against the norm, 34.6 / 1200 is +2,9%.
  const b = bolim([{ jami: 1235, meyor: 1200, holat: "yashil" }, {}], { xomlar: [1234.6] });
  expect(vaznKartaSarlavhasi(b)).toEqual({
    katta: "1,23 kg",
    chip: { holat: "yashil", matn: "Norma +2,9%" },
    birlik: "kg",
  });
  // the axis reaches up to the next weighing, and counts kilograms then
  const yengil = bolim([{ jami: 780, meyor: 800 }]);
  // The weighing of 780 and its norm of 800 keep the axis in grams; a next point at 1010 moves it
  // to kilograms.
  expect([null, { g: 1010 }].map((keyingi) => vaznKartaSarlavhasi(yengil, keyingi).birlik)).toEqual([
    "g",
    "kg",
  ]);
});

test("the line of a day", () => {
  const [kun, bugun] = bolim([
    { jami: 1062, meyor: 1000 },
    { bugunmi: true, yosh: null, meyor: 0 },
  ]).kunlar;
  // 1062 against 1000 is +6,2%, while the weight itself is shown with two decimals as 1,06 kg. The
  // colour is the one passed in, not one reckoned from the difference.
  const qator = vaznOqishQatori(kun!, "sariq", "kun");
  expect([matn(qator.asosiy), matn(qator.ogish), qator.holat]).toEqual([
    "1-kun · 1,06 kg · me'yor 1,00 kg",
    "me'yordan yuqori · +6,2%",
    "sariq",
  ]);
  // A day without an age is named by its date, and a norm of 0 is still printed, not treated as
  // lacking.
  expect(matn(vaznOqishQatori(bugun!, null, "kun").asosiy)).toBe("02.03 · bugun · o'lchanmagan · me'yor 0 g");
});

test("weighings of a batch: growth, and the next one planned", () => {
  const oldingiOlchov: VaznNuqtasi = { yosh: 7, g: 200, meyor: null };
  const kunlar: Kun[] = [{ jami: 480, meyor: 533, holat: "qizil" }, ...Array<Kun>(6).fill({})];
  // Ages start at 14 on 1 March, so today, the eighth day, is 8 March at age 21, a week after the
  // last weighing. That one grew 480 − 200 = 280 g since `oldingiOlchov` at age 7, and 480 against
  // 533 is −9,9%.
  const b = bolim([...kunlar, { bugunmi: true }], { oldingiOlchov }, 14);
  const { qatorlar, kesim } = vaznJadvali(b, "kun", "Ross 308", "HAFTALIK");
  expect(qatorlar).toMatchObject([
    { kalit: "keyingi-21", nom: "keyingi o'lchov", teg: "bugun", meyor: "1,01 kg", sana: "08.03" },
    { kun: "14-kun", holatMatn: "Past −9,9%", holatChip: "−9,9%", osish: "+280 g/hafta (me'yor +320)" },
  ]);
  expect(kesim).toBeNull();
  expect(vaznBugunBandi(b, "HAFTALIK", "Ross 308", "kun")).toMatchObject({
    izoh: "bugun o'lchash kuni",
    meyor: "1,01 kg",
  });
  expect(vaznOxirgiKarta(b, "cobb", "kun")).toMatchObject({
    meyorIzoh: "Cobb 500",
    osishNom: "Haftalik o'sish",
    osish: "+280 g",
  });

  // Once today has a weight, the plan moves a week on, from age 21 to 28 and from 8 to 15 March.
  // Without a breed the planned point has no norm.
  b.kunlar[7]!.jami = 900;
  expect(vaznKeyingiNuqta(b, "HAFTALIK", null)).toEqual({
    yosh: 28,
    farq: 7,
    sana: "2025-03-15",
    meyor: null,
  });
  expect(matn(vaznBugunBandi(b, "HAFTALIK", null, "kun")?.izoh)).toBe("o'lchandi · keyingisi 15.03");
  // With daily weighing the next one is tomorrow, and its row stands first in the table.
  expect(vaznJadvali(b, "kun", null, "HAR_KUNI").qatorlar[0]).toMatchObject({
    nom: "ertaga",
    teg: "har kuni",
  });
});

test("a list of daily weighings is cut after the seventh", () => {
  const kunlar = (soni: number) => bolim(Array<Kun>(soni).fill({ jami: 100, meyor: 100 }));
  const kesim = (b: AnalitikaBolimJavobi) => vaznJadvali(b, "kun", null, "HAR_KUNI").kesim;
  const bugunBilan = bolim([...Array<Kun>(7).fill({ jami: 9 }), { jami: 9, bugunmi: true }]);
  // Seven rows need no cut and eight are cut after 7. In the third list today is already weighed,
  // so the row for tomorrow comes on top and the seventh weighing is row 8.
  expect([kesim(kunlar(7)), kesim(kunlar(8)), kesim(bugunBilan)]).toEqual([null, 7, 8]);
});

test("a flock is weighed by weeks: no plan, no broiler norms, seven days a week", () => {
  // Ages are weeks here: from 30 to 34 is 4 weeks, or 28 days, although the two entries are
  // neighbours in the list. Growth is 1850 − 1800 = 50, and the norm's is 1840 − 1790 = 50.
  const b = bolim([
    { yosh: 30, jami: 1800, meyor: 1790 },
    { yosh: 34, jami: 1850, meyor: 1840, bugunmi: true },
  ]);
  const { qatorlar } = vaznJadvali(b, "hafta", "Ross 308", "HAFTALIK");
  expect(qatorlar.map((q) => [q.kun, q.osish])).toEqual([
    ["34-hafta", "+50 g · 28 kun (me'yor +50)"],
    ["30-hafta", null],
  ]);
  // The norm itself is still listed for a flock, but its growth per day is left null.
  expect(vaznKunlikMeyorlar(b, "hafta", "Ross 308")[0]).toMatchObject({ meyor: "1,84 kg", osish: null });
  expect(vaznBugunBandi(b, "HAFTALIK", "Ross 308", "hafta")).toMatchObject({ izoh: "o'lchandi" });
  expect(vaznOxirgiKarta(b, "Ross 308", "hafta")?.meyorIzoh).toBeNull();
});

test("norms day by day", () => {
  // Growth of the norm is the step from the day before: 81 − 62 = 19 on day 2. The newest day
  // comes first, and the third day, which has no norm, gets no row.
  const b = bolim([{ jami: 60, meyor: 62, holat: "yashil" }, { meyor: 81, bugunmi: true }, {}]);
  expect(vaznKunlikMeyorlar(b, "kun", null)).toMatchObject([
    { kun: "2-kun", osish: "+19 g/kun", haqiqiy: null, holat: null },
    { kun: "1-kun", osish: "+18 g/kun", haqiqiy: "60 g", holat: "yashil" },
  ]);
  const band = vaznKiritishMeyorBandi(b.kunlar[1], null);
  expect([band?.sarlavha, matn(band?.izoh)]).toEqual(["Bugungi me'yor", "2-kun · +19 g/kun"]);
  expect(vaznKiritishMeyorBandi(b.kunlar[2], null)).toBeNull();
});

test("where birds were weighed; voided weighings don't count", () => {
  const olchov = {
    sana: "2025-03-01",
    usul: "GURUH",
    joy: "ORTA",
    olchanganBosh: 1000,
    bekor: false,
  } as const;
  // Only the first two count for 1 March: 1000 + 20 = 1 020 birds at two places. The voided one
  // adds neither birds nor its place.
  const joylar = vaznJoyXulosasi([
    olchov,
    { ...olchov, joy: "ESHIK", olchanganBosh: 20 },
    { ...olchov, joy: "OXIRI", bekor: true },
    { ...olchov, sana: "2025-03-02", bekor: true },
  ]);
  expect(matn(vaznJoySatri(joylar.get("2025-03-01")))).toBe("1 020 bosh · guruh bilan · eshik oldi · o'rta");
  const b = bolim([{}, {}, {}], { boshlar: [5, 30] });
  // On 2 March the only weighing is voided, so the count comes from `boshlar[1]`, 30. On 3 March
  // `boshlar` has no entry, and 1 April lies outside the period; both give null.
  expect(["2025-03-02", "2025-03-03", "2025-04-01"].map((sana) => vaznKunSatri(joylar, b, sana))).toEqual([
    "30 bosh",
    null,
    null,
  ]);
});

test("temperatures: period and table", () => {
  // The fourth day has a range but no mean, and the fifth is today; their extremes, 1 to 99 and 0
  // to 60, are wide on purpose to show if either slips into the period's summary.
  const b = bolim(
    [
      { jami: 28.5, meyor: 26, holat: "sariq", farq: 0.8000000000000007 },
      { jami: 23, meyor: 26, holat: "qizil" },
      { jami: 27.999999999999996, meyor: 26, holat: "yashil" },
      { meyor: 26 },
      { jami: 35, meyor: 26, bugunmi: true, holat: "qizil" },
    ],
    {
      haroratKunlari: [
        { min: 21, max: 31, soni: 4 },
        { min: 21, max: 25 },
        null,
        { min: 1, max: 99 },
        { min: 0, max: 60 },
      ],
    },
  );
  // Four finished days, one of them without a reading. Both of the first two days go down to 21,
  // and the earlier date is kept.
  expect(haroratDavrStatistikasi(b)).toMatchObject({
    kunSoni: 4,
    kiritilmagan: 1,
    min: { qiymat: 21, sana: "2025-03-01" },
    maks: { qiymat: 31, sana: "2025-03-01" },
  });
  // Today alone makes no period.
  expect(haroratDavrStatistikasi(bolim([{ jami: 5, bugunmi: true }]))).toBeNull();

  const { qatorlar } = haroratJadvali(b, "kun");
  // The norm of 26 shows as a band of 2 degrees either way, and 28.5 − 26 gives +2,5. A mean of
  // 27.999999999999996 is printed as 28 and stays in the norm. Today's row shows neither a verdict
  // nor its colour, although the answer has `qizil` for it.
  expect(qatorlar.map((q) => [q.haqiqiy, q.uchinchi, q.holatMatn, q.holat])).toEqual([
    ["28,5 °C", "24–28 °C", "Issiq +2,5", "sariq"],
    ["23 °C", "24–28 °C", "Sovuq −3", "qizil"],
    ["28 °C", "24–28 °C", "Norma", "yashil"],
    ["—", "24–28 °C", null, null],
    ["35 °C", "24–28 °C", "davom etmoqda", null],
  ]);
  // The day without a mean loses its range, while today's is shown: only the period's summary
  // leaves it out.
  expect(qatorlar.map((q) => q.diapazonMatn)).toEqual([
    "eng past 21 °C · eng yuqori 31 °C · 4 marta",
    "eng past 21 °C · eng yuqori 25 °C",
    null,
    null,
    "eng past 0 °C · eng yuqori 60 °C",
  ]);

  // Without norms the third column turns into the change since the day before, where
  // 0.8000000000000007 must read +0,8. Without ages the date names the day, so the note beside it
  // is free, save for today's.
  const meyorsiz = b.kunlar.map((kun) => ({ ...kun, meyor: null, yosh: null }));
  const jadval = haroratJadvali({ ...b, kunlar: meyorsiz }, "kun");
  expect(
    jadval.qatorlar.map((q) => [q.kun, q.kunIzoh, q.uchinchi]).filter((_, i) => i === 0 || i === 4),
  ).toEqual([
    ["01.03", null, "+0,8 °C"],
    ["05.03", "davom etmoqda", "—"],
  ]);
});
