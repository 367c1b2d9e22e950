/*
 * Checks the whole course of an incubation: the hatch result and its form, room in the machines,
 * candling and moving, and the timeline from setting to result. Most tables start from one valid
 * record and change a field or two per row, so a row shows which rule answers to that change, and
 * often which rule comes first when several are broken.
 */
import { describe, expect, test } from "vitest";
import { inkubatorNatijasi, taqsimlashMumkinmi, taqsimotXatosi } from "./inkubatorNatijasi";
import {
  apparatBandligi,
  chiqishXatosi,
  inkubatorKochirishXatosi,
  inkubatsiyaAsosiyAmali,
  inkubatsiyaHolati,
  inkubatsiyaJarayoni,
  inkubatsiyaQoldi,
  qoyishXatosi,
  tekshiruvNatijasi,
  zanjirHolatlari,
} from "./inkubatsiya";

/**
 * The counts agree with each other: 800 + 10 = 810 hatched, which is no more than the 900 fertile
 * eggs, and those are no more than the 1000 set. Changing one of them breaks a known rule.
 */
const chiqish = {
  qoyilgan: 1000,
  uruglangan: 900,
  uruglanganBahoMi: false,
  chiqqanJami: 810,
  soglom: 800,
  saralangan: 10,
  apparatdagi: 900,
};

describe("hatch result", () => {
  test("percentages and what did not hatch", () => {
    // Hatched of set is 810 / 1000 = 81, hatched of fertile 810 / 900 = 90. The 190 eggs without a
    // chick split into 100 infertile and 90 fertile ones.
    expect(inkubatorNatijasi(chiqish)).toEqual({
      jamiChiqish: 81,
      uruglanish: 90,
      uruglangandanChiqish: 90,
      soglomChiqish: 80,
      chiqmagan: 190,
      uruglanmagan: 100,
      uruglanganLekinChiqmagan: 90,
      ogohlantirishlar: [],
    });
  });

  // The row with 700 breaks two rules at once and fixes their order: the contradiction comes
  // before the note on the estimate.
  test.each([
    [{ soglom: 795 }, ["Sog'lom (795) + saralangan (10) = 805, chiqqan jami esa 810. Qaydni tekshiring."]],
    [{ uruglangan: null }, ["Urug'lanish tekshirilmagan — urug'langandan chiqish hisoblanmaydi."]],
    [
      { uruglangan: 700, uruglanganBahoMi: true },
      [
        "Chiqqan jo'ja urug'langan tuxumdan ko'p. Urug'lanish bahosi past baholangan bo'lishi mumkin.",
        "Urug'lanish namuna tekshiruvidan olingan BAHO — aniq sanoq emas.",
      ],
    ],
    [{ uruglangan: 1001 }, ["Urug'langan tuxum qo'yilgandan ko'p bo'lishi mumkin emas."]],
  ])("warns: %j", (x, ogohlar) => {
    expect(inkubatorNatijasi({ ...chiqish, ...x }).ogohlantirishlar).toEqual(ogohlar);
  });

  // The form gives one error or null where the result above collects warnings. 809 fertile eggs
  // are one fewer than the 810 chicks, the closest value that fails.
  test.each([
    [{}, null],
    [{ chiqqanJami: null }, "Chiqqan jami jo'jani kiriting"],
    [{ soglom: 795 }, "Sog'lom + saralangan (805) chiqqan jamiga (810) teng emas"],
    [{ apparatdagi: 800 }, "Chiqqan jo'ja apparatdagi tuxumdan (800) ko'p bo'lmaydi"],
    [{ uruglangan: 1001 }, "Urug'langan qo'yilgandan ko'p bo'lmaydi"],
    [{ uruglangan: 809 }, "Chiqqan jo'ja urug'langandan ko'p bo'lmaydi"],
  ])("form: %j", (x, xato) => expect(chiqishXatosi({ ...chiqish, ...x })).toBe(xato));

  // The first row uses up all 12,500 chicks and is allowed; 3000 in place of 2500 makes 13,000.
  // The number in that message is grouped with a no-break space, which looks like a normal one in
  // a failed comparison.
  test.each([
    [12_500, 10_000, 2500, null],
    [12_500, 10_000, 3000, "Qoldiqdan oshdi: 12\u00a0500 bosh qolgan"],
    [12_500, 0, 0, "Kamida bittasi 0 dan katta bo'lsin"],
    [12_500, 1.5, 0, "Bosh soni butun va manfiy bo'lmasin"],
    [12_500, null, 0, "Partiyaga va sotishga sonini kiriting (yo'q bo'lsa 0)"],
    [null, 1, 0, "Sog'lom jo'ja soni kiritilmagan"],
  ])("%j chicks left, %j to the batch, %j to sale", (qoldiq, partiyaga, sotishga, xato) => {
    expect(taqsimotXatosi(qoldiq, partiyaga, sotishga)).toBe(xato);
  });

  test("whole chicks go out, as many as are left", () => {
    expect([taqsimlashMumkinmi(50, 50), taqsimlashMumkinmi(50, 2.5), taqsimlashMumkinmi(null, 1)]).toEqual([
      true,
      false,
      false,
    ]);
  });
});

describe("machines and steps", () => {
  test("a moved batch takes room in the receiving machine", () => {
    const p = (holat: string) => ({ holat, apparatId: "a", qabulApparatId: "b", apparatdagi: 10 });
    const partiyalar = ["QOYILDI", "TEKSHIRILDI", "KOCHIRILDI", "CHIQDI"].map(p);
    // The batches set and candled fill their first machine, 2 × 10 = 20. The moved one counts only
    // in the receiving machine, and the hatched one in neither.
    expect([apparatBandligi("a", partiyalar), apparatBandligi("b", partiyalar)]).toEqual([20, 10]);
  });

  // The base record has 9600 − 6000 = 3600 free places for 4000 eggs. With 5600 taken there are
  // exactly 4000, which is enough. The rows with bad sources keep the full machine, so they also
  // show that sources are checked before room.
  test.each([
    [{}, "Apparatda bo'sh joy 3600 tuxum"],
    [{ band: 5600 }, null],
    [{ manbalar: [] }, "Kamida bitta manba tanlang"],
    [{ manbalar: [4000, 0] }, "Har manba soni 0 dan katta bo'lsin"],
    [{ manbalar: [2500] }, "Manbalar yig'indisi (2500) jamiga (4000) teng emas"],
    [{ jami: null }, "Jami qo'yiladigan sonni kiriting"],
  ])("setting %j", (x, xato) => {
    const qoyish = { jami: 4000, manbalar: [2500, 1500], sigim: 9600, band: 6000, ...x };
    expect(qoyishXatosi(qoyish)).toBe(xato);
  });

  // Removed eggs are the clear and the stopped ones, 60 + 20 = 80, but only for a full check; a
  // sample removes none. An error also sets the number to 0. With 990 clear eggs, 990 + 20 is more
  // than the 1000 checked.
  test.each([
    [{}, null, 80],
    [{ qamrov: "NAMUNA" }, null, 0],
    [{ tekshirilgan: 5000 }, "Apparatda 4800 tuxum bor", 0],
    [{ tekshirilgan: 5000, qamrov: "NAMUNA" }, "Namuna apparatdagidan (4800) ko'p bo'lmaydi", 0],
    [{ tiniq: 990 }, "Tiniq + to'xtagan tekshirilgandan ko'p bo'lmaydi", 0],
    [{ toxtagan: null }, "Rivojlanish to'xtagan sonni kiriting (bo'lmasa 0)", 0],
  ])("candling %j", (x, xato, ajratilgan) => {
    const t = { qamrov: "TOLIQ", tekshirilgan: 1000, tiniq: 60, toxtagan: 20, apparatdagi: 4800, ...x };
    expect(tekshiruvNatijasi(t)).toEqual({ xato, ajratilgan });
  });

  test("moving", () => {
    // 11 eggs are one more than the machine holds. The variants with a wrong or missing receiving
    // machine keep that 11, so they show that the machine is checked before the number.
    const k = { manbaApparatId: "a", qabulApparatId: "b", kochirilgan: 11, apparatdagi: 10 };
    expect(
      [k, { ...k, qabulApparatId: "a" }, { ...k, qabulApparatId: null }, { ...k, kochirilgan: 10 }].map(
        inkubatorKochirishXatosi,
      ),
    ).toEqual([
      "Apparatda 10 tuxum bor",
      "Qabul apparati manbadan boshqa bo'lsin",
      "Qabul apparatini tanlang",
      null,
    ]);
  });
});

describe("timeline", () => {
  // kun is put into the date as it is, so it needs two digits, as the test with "5" shows.
  const holati = (kun: string, holat: string, chiqishReja: string | null = null) =>
    inkubatsiyaHolati({ qoyilganSana: "2024-05-01", bugun: `2024-05-${kun}`, chiqishReja, holat });

  // Without a plan the hatch is due 21 days after 1 May, on 22 May. On the 5th, day 4, 17 days are
  // left and candling on day 10 comes next; on the 11th that day has come and the move on day 18
  // is named. On the 21st the move is 2 days late. Being past the due date counts only until the
  // hatch is recorded: on the 24th it is 2 for a moved batch and null for a hatched one.
  test.each([
    ["05", "QOYILDI", "INKUBATSIYA", "Inkubatsiya", "Ovoskop · 10-kun", 17, null],
    ["11", "QOYILDI", "INKUBATSIYA", "Inkubatsiya", "Ko'chirish · 18-kun", 11, null],
    ["19", "TEKSHIRILDI", "TAYYORLOV", "Ko'chirish kutilmoqda", "Ko'chirish · bugun", 3, null],
    ["21", "TEKSHIRILDI", "CHATNASH", "Ko'chirish kutilmoqda", "Ko'chirish · 2 kun kechikdi", 1, null],
    ["22", "KOCHIRILDI", "OCHILISH", "Jo'ja chiqmoqda", "Chiqarish · bugun", 0, null],
    ["24", "KOCHIRILDI", "OCHILISH", "Chiqarish yozilmagan", "Chiqarish · 2 kun kechikdi", 0, 2],
    ["24", "CHIQDI", "NATIJA", "Natija", undefined, 0, null],
  ])("May %s, %s", (kun, holat, bosqich, holatMatni, qadam, qolganKun, muddatOtganKun) => {
    const h = holati(kun, holat);
    expect(h).toMatchObject({ bosqich, holatMatni, qolganKun, muddatOtganKun });
    // The last row has no next step, so the optional chain gives undefined.
    expect(h.keyingiQadam?.matn).toBe(qadam);
  });

  test("a plan of three days is ignored, one of 22 moves every stage", () => {
    // A hatch planned after 3 days isn't believed, and the usual 21 days are used.
    expect(holati("05", "QOYILDI", "2024-05-04").jarayonKun).toBe(21);
    // With 22 days the stages begin a day later: the 19th, which counts as TAYYORLOV in the table
    // above, is still INKUBATSIYA, and the 20th is the first day of TAYYORLOV.
    expect(["19", "20"].map((kun) => holati(kun, "KOCHIRILDI", "2024-05-23").bosqich)).toEqual([
      "INKUBATSIYA",
      "TAYYORLOV",
    ]);
    expect(() => holati("5", "QOYILDI")).toThrow("Sana noto'g'ri: 2024-05-5");
  });

  test("progress, main action and the chain of steps", () => {
    expect(inkubatsiyaJarayoni("2024-05-01", "2024-05-21", "2024-05-06")).toEqual({
      kun: 5,
      jamiKun: 20,
      ulush: 25,
    });
    // An unreadable end date doesn't throw; the days passed are still given, and only the parts
    // that need the end are null.
    expect(inkubatsiyaJarayoni("2024-05-01", "buzuq", "2024-05-06")).toEqual({
      kun: 5,
      jamiKun: null,
      ulush: null,
    });
    // Day 25 of 20 is held at 100 and 0 days left. A total of 0 days gives the same and not a
    // division by zero.
    expect([inkubatsiyaQoldi(25, 20), inkubatsiyaQoldi(1, 0)]).toEqual(
      Array(2).fill({ qolganKun: 0, ulush: 100 }),
    );
    // Null means that the stage has no main action, undefined that the stage isn't known.
    expect(
      ["INKUBATSIYA", "TAYYORLOV", "OCHILISH", "NATIJA", "?"].map((b) =>
        inkubatsiyaAsosiyAmali(b, "QOYILDI"),
      ),
    ).toEqual(["TEKSHIRUV", "KOCHIRISH", "CHIQISH", null, undefined]);
    // An undone step before a later finished one counts as skipped. The first undone step after
    // the last finished one is the current one, and the rest wait.
    expect(zanjirHolatlari([true, false, true, false, false])).toEqual([
      "BAJARILDI",
      "OTKAZILDI",
      "BAJARILDI",
      "JORIY",
      "KUTILMOQDA",
    ]);
    // With nothing finished there is nothing to skip, so the chain starts at its first step.
    expect(zanjirHolatlari([false, false])).toEqual(["JORIY", "KUTILMOQDA"]);
  });
});
