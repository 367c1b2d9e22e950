/*
 * Checks the stage ladder of a batch, the conditions for closing it, and the small measures and
 * input checks around it. The closing cases matter most, because the reasons shown and the
 * permission to close are decided separately.
 */
import { expect, test } from "vitest";
import {
  broylerQiyofasi,
  fcr,
  kelganYoshXatosi,
  ortachaVazn,
  partiyaBosqichlari,
  partiyaYakunlashHolati,
  sigimTekshir,
  vaznNamunasiXatosi,
  yemdanKeyin,
} from "./partiya";

test("the ladder marks what is done", () => {
  const holatlar = (b: string) => partiyaBosqichlari(b).map((q) => q.holat);
  expect(holatlar("TOPSHIRILDI")).toEqual(["BAJARILDI", "BAJARILDI", "JORIY", "KUTILMOQDA"]);
  // A closed batch is past the last step, so no step is left as the current one.
  expect(holatlar("YOPILDI")).toEqual(Array(4).fill("BAJARILDI"));
  expect(() => partiyaBosqichlari("YANGI")).toThrow("Noma'lum bosqich: YANGI");
});

test("closing names every obstacle in order, and a negative debt blocks without one", () => {
  // A batch with nothing in the way of closing; the cases below spread it and change only what
  // they test.
  const tayyor = {
    bosqich: "HISOB_KITOB",
    tirikBosh: 0,
    qoldiqTekshirildi: true,
    xarajatTaqsimlandi: true,
    olinadiganQarzTiyin: 0,
    beriladiganQarzTiyin: 0,
    qabulsizXaridlar: [],
    topshirilmaganBuyurtmalar: [],
    tasdiqlanmaganSoyishlar: [],
  };
  expect(partiyaYakunlashHolati(tayyor)).toEqual({ mumkinmi: true, sabablar: [] });
  // Already closed: there is no reason to list, yet closing again isn't possible.
  expect(partiyaYakunlashHolati({ ...tayyor, bosqich: "YOPILDI" })).toEqual({
    mumkinmi: false,
    sabablar: [],
  });
  expect(partiyaYakunlashHolati({ ...tayyor, olinadiganQarzTiyin: -1 })).toEqual({
    mumkinmi: false,
    sabablar: [],
  });
  // An unknown payable debt is reported as missing information, not taken for zero, and the
  // reasons keep a fixed order.
  expect(
    partiyaYakunlashHolati({
      ...tayyor,
      bosqich: "BOQILDI",
      tirikBosh: 12,
      beriladiganQarzTiyin: null,
      qabulsizXaridlar: ["X-1", "X-2"],
    }).sabablar,
  ).toEqual([
    "Partiya «Hisob-kitob» bosqichida emas",
    "Tirik bosh qoldi: 12",
    "Beriladigan qarz ma'lumoti yo'q",
    "Qabul qilinmagan xarid bor: X-1, X-2 — qabul qiling yoki qoldiqni bekor qiling",
  ]);
});

// 0.3 - 0.1 gives exactly 0.2 because the subtraction runs in thousandths. Age 11.5 is already
// past the chick limit of 11.
test.each([
  [ortachaVazn(10, 3), 3.333],
  [ortachaVazn(10, 0), null],
  [fcr(5, 0), null],
  [yemdanKeyin(10.5, 0.25), 10.25],
  [yemdanKeyin(0.3, 0.1), 0.2],
  [yemdanKeyin(1, 0.0001), null],
  [broylerQiyofasi(11), "JOJA"],
  [broylerQiyofasi(11.5), "OSMIR"],
  [broylerQiyofasi(25), "TOVUQ"],
  [kelganYoshXatosi(60), null],
  [kelganYoshXatosi(2.5), "0–60 kun oralig'ida"],
  [sigimTekshir(100, 90, 15), { ok: false, ortiqcha: 5 }],
  [vaznNamunasiXatosi(51, 100, 50), "O'lchangan bosh tirik boshdan (50) ko'p"],
  [vaznNamunasiXatosi(0, 0, null), "O'lchangan bosh 0 dan katta bo'lsin"],
])("measure %#", (natija, kutilgan) => expect(natija).toEqual(kutilgan));
