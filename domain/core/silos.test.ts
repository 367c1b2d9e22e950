/*
 * Checks how long feed lasts: first one feed in one silo, then a small farm with two pools and
 * several batches. The same round numbers recur throughout: 1000 birds at 100 g eat 100 kg a day,
 * so 250 kg lasts them 2.5 days. The helpers build a complete input, and a case overrides just the
 * fields it is about. Dates are counted from one fixed day, so the clock has no say in the
 * results.
 */
import { describe, expect, test } from "vitest";
import {
  type SilosIstemolchisi,
  silosHisobi,
  silosHolati,
  type YemPartiyasi,
  type YemZaxiraHolati,
} from "./silos";
import { broylerYemFazasi } from "./yemFazasi";
import {
  fermaKirishi,
  keyingiYemMatni,
  keyingiYemOgohi,
  umumiyOmborZaxirasi,
  xojalikBugungiEhtiyoji,
  yemZaxiraXulosasi,
} from "./yemXulosasi";

const bugun = "2024-05-10";

describe("one feed in one silo", () => {
  // From age 20 to the last age of 24 there are five days, today included, so the need is 5 × 100
  // = 500 kg. The norm table has a single entry, and it still yields 100 g at these ages.
  const guruh: SilosIstemolchisi = { tirikBosh: 1000, yoshBugun: 20, dan: 11, gacha: 24, meyorG: [100] };
  const hisob = (qoldiqKg: number | null, ustiga: Partial<SilosIstemolchisi> = {}, doimiyKg = 0) =>
    silosHisobi({ qoldiqKg, istemolchilar: [{ ...guruh, ...ustiga }], doimiyKg, bugun });

  test("runs out or lasts to the end of the phase", () => {
    // 250 kg covers today, tomorrow and half of the third day, hence 2.5. The date uses the whole
    // part, 2, which gives 12 May.
    expect(hisob(250)).toEqual({
      borKg: 250,
      kerakKg: 500,
      yetadi: false,
      kamKg: 250,
      ortadiKg: 0,
      kun: 2.5,
      tugashSana: "2024-05-12",
    });
    expect(hisob(600)).toMatchObject({ yetadi: true, ortadiKg: 100, kun: null, tugashSana: null });
    // A negative stock is taken as zero, so the feed ends today.
    expect(hisob(-30)).toMatchObject({ borKg: 0, kun: 0, tugashSana: bugun });
  });

  test("takes off what was given today and adds what is always taken", () => {
    // Today needs just 60 kg more, which leaves 190 kg: one full day, then 90 of the next 100, so
    // 2.9 days.
    expect(hisob(250, { bugunFaktKg: 40 })).toMatchObject({ kerakKg: 460, kun: 2.9 });
    // Giving too much today lowers today's need to zero and no further; the four later days still
    // need 400 kg.
    expect(hisob(250, { bugunFaktKg: 400 })).toMatchObject({ kerakKg: 400 });
    expect(hisob(250, {}, 10)).toMatchObject({ kerakKg: 550 });
    // Without birds there is no last day to walk to, so even the constant 10 kg a day isn't taken
    // off.
    expect(silosHisobi({ qoldiqKg: 90, istemolchilar: [], doimiyKg: 10, bugun })).toMatchObject({
      kerakKg: 0,
      yetadi: true,
      ortadiKg: 90,
    });
  });

  test("just enough lasts, whatever fractions add up to", () => {
    // The total handed back as stock has been rounded, while the walk subtracts unrounded daily
    // needs, so the last day may miss by a hair. A tolerance of half a gram absorbs that, yet one
    // missing gram must still show.
    for (const g of [12.3, 0.7, 33.1]) {
      const kerakKg = hisob(0, { meyorG: [g] })!.kerakKg;
      expect(hisob(kerakKg, { meyorG: [g] })).toMatchObject({ yetadi: true, ortadiKg: 0 });
      expect(hisob(kerakKg - 0.001, { meyorG: [g] })).toMatchObject({ yetadi: false, kamKg: 0.001 });
    }
  });

  test("can't be told without stock, heads or age", () => {
    expect([hisob(null), hisob(1, { tirikBosh: -1 }), hisob(1, { yoshBugun: 2.5 })]).toEqual([
      null,
      null,
      null,
    ]);
  });

  test("in a word", () => {
    const rost = broylerYemFazasi(15);
    // At age 30 the phase is over and the stock alone decides; the account isn't looked at.
    expect([12, 0, null].map((kg) => silosHolati(rost, 30, kg, null))).toEqual([
      "ORTIB_QOLDI",
      "TUGADI",
      "NOMALUM",
    ]);
    // At age 20 the account decides, and the stock of 5 kg has no effect.
    expect([hisob(600), hisob(1), null].map((h) => silosHolati(rost, 20, 5, h))).toEqual([
      "YETADI",
      "YETMAYDI",
      "NOMALUM",
    ]);
  });
});

describe("a farm", () => {
  const partiya = (id: string, ustiga: Partial<YemPartiyasi> = {}): YemPartiyasi => ({
    id,
    havza: "A",
    yoshBugun: 20,
    tirikBosh: 1000,
    oxirgiYemId: null,
    tuzatish: 1,
    pasayish: null,
    bugunFaktKg: null,
    meyorG: [100],
    ...ustiga,
  });
  // The name doubles as the product id, so the stock records below can be keyed by it.
  const yem = (nom: string, faza: string) => ({
    productId: nom,
    nom,
    templateKey: `feed.broyler.${faza}`,
  });
  const ferma = (partiyalar: YemPartiyasi[], ustiga: Partial<YemZaxiraHolati> = {}): YemZaxiraHolati => ({
    bugun,
    yemlar: [yem("Start", "start"), yem("Rost", "grow")],
    havzalar: [
      { kalit: "A", qoldiqKg: { Start: 50, Rost: 250 } },
      { kalit: "B", qoldiqKg: { Rost: 9000 } },
    ],
    partiyalar,
    ...ustiga,
  });

  test("names the batch whose feed ends first, and those that can't be told", () => {
    const holat = ferma([
      partiya("toq", { havza: "B" }),
      partiya("kam"),
      partiya("katta", { yoshBugun: 30 }),
      partiya("bosh", { havza: "B", yoshBugun: 30, tirikBosh: 0 }),
    ]);
    const xulosa = yemZaxiraXulosasi(holat);
    expect(xulosa.xojalik).toMatchObject({ partiyaId: "kam", kun: 2.5, qoldiqKg: 250, jamiKg: 300 });
    expect(xulosa.nomalumPartiyalar).toEqual(["katta", "bosh"]);
    expect(xulosa.partiyalar.get("toq")).toMatchObject({
      yetadi: true,
      bugungiEhtiyojKg: 100,
      hozirgi: null,
    });
    // One batch with an unknown need makes the farm's total unknown. The batch without birds
    // doesn't, and the other two need 100 kg each.
    expect(xojalikBugungiEhtiyoji(holat, xulosa)).toBeNull();
    const bosh = ferma(holat.partiyalar.filter((p) => p.id !== "katta"));
    expect(xojalikBugungiEhtiyoji(bosh, yemZaxiraXulosasi(bosh))).toBe(200);
  });

  test("what was given today is taken off today's need", () => {
    const { partiyalar } = yemZaxiraXulosasi(ferma([partiya("p", { bugunFaktKg: 40 })]));
    expect(partiyalar.get("p")).toMatchObject({ kun: 2.9 });
  });

  test("after a drop the stock is reckoned both ways", () => {
    // At half the intake five days take 250 kg, exactly what pool A holds of Rost; at the full
    // norm it still ends after 2.5 days.
    const pasayish = { oldingi: 1, oxirgi: 0.5, foiz: 50, pasaydi: true };
    const { partiyalar } = yemZaxiraXulosasi(ferma([partiya("p", { pasayish })]));
    expect(partiyalar.get("p")).toMatchObject({
      hisob: { kun: 2.5 },
      hozirgi: { yetadi: true, ortadiKg: 0 },
    });
  });

  test("as one pool", () => {
    const holat = ferma([partiya("p", { havza: "B" })]);
    expect(fermaKirishi(holat)).toMatchObject({
      havzalar: [{ kalit: "ferma", qoldiqKg: { Start: 50, Rost: 9250 } }],
      partiyalar: [{ id: "p", havza: "ferma" }],
    });
    // An unknown stock in one pool makes the sum unknown, whereas Start, now listed in neither
    // pool, is a known zero.
    const nomalum = { ...holat, havzalar: [{ kalit: "A", qoldiqKg: { Rost: null } }, holat.havzalar[1]!] };
    expect(fermaKirishi(nomalum).havzalar[0]!.qoldiqKg).toEqual({ Start: 0, Rost: null });
    // a common store feeds batches of other pools too
    expect(umumiyOmborZaxirasi(holat, "A")).toMatchObject({ jamiKg: 300, kunYetadi: 2.5, yetadi: false });
    expect(umumiyOmborZaxirasi(holat, "C")).toBeNull();
  });

  describe("the feed of the next phase", () => {
    const ogoh = (ustiga: Partial<YemPartiyasi>, holat: Partial<YemZaxiraHolati> = {}) =>
      keyingiYemOgohi(ferma([partiya("p", { yoshBugun: 8, ...ustiga })], holat), "p");

    test("is missed some days ahead", () => {
      // The next phase opens at age 11, three days from now. Its 14 days up to age 24 need 1400
      // kg, of which the Rost in stock covers 250.
      expect(ogoh({})).toEqual({
        templateKey: "feed.broyler.grow",
        yemNom: "Rost",
        otishSana: "2024-05-13",
        qolganKun: 3,
        kamKg: 1150,
      });
      expect(ogoh({}, { yemlar: [yem("Start", "start")] })).toMatchObject({ yemNom: null, kamKg: 1400 });
      // No warning in these cases: the change is still seven days off, slaughter comes first, no
      // phase follows, pool B holds plenty, and pool C doesn't exist.
      const yoq = [{ yoshBugun: 4 }, { soyishKun: 10 }, { yoshBugun: 30 }, { havza: "B" }, { havza: "C" }];
      expect(yoq.map((p) => ogoh(p))).toEqual([null, null, null, null, null]);
    });

    test("in words", () => {
      const matn = (yemNom: string | null, qolganKun: number) =>
        keyingiYemMatni("1-partiya", { yemNom, qolganKun, templateKey: "feed.broyler.grow" });
      // Without a product the phase's own name stands in for it.
      expect(matn(null, 3)).toBe("1-partiya: 3 kundan keyin Rost yemi kerak — yetmaydi");
      expect(matn("O'sish YEMI", 1)).toBe("1-partiya: ertaga O'sish YEMI kerak — yetmaydi");
    });
  });
});
