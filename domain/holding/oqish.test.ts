/*
 * Feeds readers of server answers one whole answer each, then broken copies of it, and checks
 * which path the error names. The constants up front are those whole answers, and a broken copy
 * replaces top-level fields through a shallow spread, so a nested object has to be given in full.
 * The later tests cover hidden values, the order of houses, and the pages and sums of the group's
 * list.
 */
import { expect, test } from "vitest";
import { ishStoliOqi } from "./ishStoliOqish";
import { panelOqi, podalarOqi } from "./panel";
import { holdingPartiyalar } from "./partiyalar";
import { holdingPartiyalarOqi } from "./partiyalarOqish";
import { partiyaHisobotOqi, partiyaOqi, partiyaTarixOqi } from "./partiyaOqish";
import { podaAnalitikaOqi, podalarRoyxatiOqi, podaOqi, tuxumKunlarOqi, xonalarBoyicha } from "./podaOqish";

/**
 * The null amounts belong to a valid answer, so the reader has to let them through. Spread into
 * bugungiQayd, which may also come without these fields.
 */
const qayd = {
  yemKg: null,
  suvLitr: 5,
  yemSoni: 0,
  suvSoni: 1,
  nobud: 0,
  alohidaNobud: null,
  alohidaSaralandi: null,
};
/**
 * balans is left out and the answer is still whole, since its absence means that the user may not
 * see it. A balans of null is an error, as the first broken case shows.
 */
const PARTIYA = {
  partiya: {
    id: "b",
    kod: "B-1",
    boshlanganSana: "x",
    bosqich: "x",
    holatMatni: "x",
    kunlikQaydKutiladi: true,
  },
  bugungiQayd: { sana: "x", ...qayd },
  yopish: { qoldiqTekshirildi: true, xarajatTaqsimlandi: true, qarzlarYopildi: true, mumkinmi: true },
  bosqichlar: [{ kalit: "a", nom: "A", holat: "JORIY" }],
  yemTurlari: [],
};
const HISOBOT = {
  dastlabki: true,
  sofSavdoTiyin: 1,
  foydaTiyin: null,
  qoldiq: {},
  tannarx: { jamiTiyin: 5 },
  usul: { joja: "", yem: "", xizmat: "", umumiy: "" },
  hujjatlar: { sotuvlar: [1], xarajatlar: [], xaridlar: [] },
};
/**
 * One unit shared by the list, house and paging tests; its 5 heads are the base of the sums in the
 * last one.
 */
const birlik = { turi: "BROYLER", id: "b", kod: "B", faol: true, holatMatni: "", tirikBosh: 5, yoshHafta: 3 };
const PODA = {
  poda: { id: "t", kod: "T", turi: "TUXUMCHI", ochiq: true, holatMatni: "" },
  bugun: { sana: "x", ogohlantirishlar: [], kiritilganSmenalar: [] },
  kunlikQayd: { yemSoni: 0, suvSoni: 0 },
};
const bolim = (nom: string) => ({ bolim: nom, kunlar: [], xulosa: { jami: 1 } });
/**
 * The rows and sums come from holdingPartiyalar itself, so the reader is held to what that
 * function really gives out. The fields added below describe the query.
 */
const GURUH = {
  ...holdingPartiyalar([{ farmId: "f", nom: "F", qatorlar: [] }]),
  bugun: "2026-03-10",
  holat: "faol",
  yonalish: null,
  sahifa: 0,
  hajm: 20,
};
/**
 * The four money cards may be null but not absent: the first broken case sets one to undefined and
 * has to fail.
 */
const STOL = {
  bugun: "x",
  xojalikSoni: 1,
  jadval: [],
  xatoliXojaliklar: [],
  nomlar: {},
  sotuvTiyin: null,
  tushumTiyin: null,
  boshqaKirimTiyin: null,
  olinadiganTiyin: null,
};

// The first field found wrong is named, in the order of the checks
test.each<[(x: unknown) => unknown, object, [object, string][]]>([
  [
    panelOqi,
    { sana: "x", broyler: [] },
    [
      [{ sana: 1, broyler: {} }, "panel.sana"],
      [{ broyler: { tirikBosh: 5 } }, "broyler.partiyalar"],
      [{ pul: { olinadiganTiyin: 12.5 } }, "pul.olinadiganTiyin"],
    ],
  ],
  [
    podalarOqi,
    { birliklar: [{ turi: "INKUBATOR", tirikBosh: "x" }] },
    [
      [{ birliklar: {} }, "podalar.birliklar"],
      [{ birliklar: [{ turi: "BROYLER", tirikBosh: "5" }] }, "podalar.tirikBosh"],
    ],
  ],
  [
    ishStoliOqi,
    STOL,
    [
      [{ sotuvTiyin: undefined }, "ish-stoli.sotuvTiyin"],
      [{ sotuvTiyin: { toliq: 12.5, xatoNomlari: [] } }, "ish-stoli.sotuvTiyin.toliq"],
    ],
  ],
  [
    partiyaOqi,
    PARTIYA,
    [
      [{ balans: null }, "broyler.balans"],
      [{ balans: { tirikBosh: 1, keldi: 2 } }, "broyler.balans.ogohlantirishlar"],
      [{ bugungiQayd: { sana: "x", nobud: 1 } }, "broyler.bugungiQayd.yemSuv"],
      [
        { bugungiQayd: { sana: "x", ...qayd, yemSoni: 2.5 }, bosqichlar: [{}] },
        "broyler.bugungiQayd.yemSoni",
      ],
      [{ bosqichlar: [{ holat: "TUGADI" }] }, "broyler.bosqichlar[0].holat"],
      [{ yopish: { ...PARTIYA.yopish, qabulsizXaridlar: null } }, "broyler.yopish.qabulsizXaridlar"],
    ],
  ],
  [
    partiyaTarixOqi,
    { kod: "B", boshlanganSana: "x", hodisalar: [] },
    [[{ hodisalar: [{ id: "1" }] }, "tarix.hodisalar[0].sana"]],
  ],
  [
    partiyaHisobotOqi,
    HISOBOT,
    [
      [{ tannarx: { xaridTiyin: 2 ** 53 }, muhr: {} }, "hisobot.tannarx.xaridTiyin"],
      [{ muhr: { holat: "YOPIQ" } }, "hisobot.muhr.holat"],
      [{ usul: { ...HISOBOT.usul, xarid: null } }, "hisobot.usul.xarid"],
    ],
  ],
  [
    podalarRoyxatiOqi,
    { birliklar: [birlik] },
    [
      [{ boshXonalar: null }, "podalar.boshXonalar"],
      [{ birliklar: [{ ...birlik, turi: "INKUBATOR" }] }, "podalar.birliklar[0].turi"],
    ],
  ],
  [
    podaOqi,
    PODA,
    [
      [{ poda: { ...PODA.poda, turi: "BROYLER" } }, "tuxum.poda.turi"],
      [{ kunlikQayd: {} }, "tuxum.kunlikQayd.yemSoni"],
    ],
  ],
  [
    podaAnalitikaOqi,
    { bolimlar: [bolim("yem"), bolim("suv"), bolim("nobud"), { bolim: "harorat" }] },
    [
      [{ bolimlar: [bolim("yem"), bolim("nobud")] }, "analitika.bolimlar.suv"],
      [{ bolimlar: [5] }, "analitika.bolimlar[0]"],
    ],
  ],
  [
    tuxumKunlarOqi,
    { dan: "x", gacha: "x", qatorlar: [], jami: 0, yozilgan: 0, yozilmagan: 0 },
    [
      [{ dan: null }, "tuxumKunlar.dan"],
      [{ jami: 1.5, yozilgan: -1 }, "tuxumKunlar.jami"],
    ],
  ],
  [
    holdingPartiyalarOqi,
    GURUH,
    [
      [{ bugun: "2026-02-30" }, "partiyalar.bugun"],
      [{ yonalish: undefined }, "partiyalar.yonalish"],
      [{ hajm: -1 }, "partiyalar.hajm"],
      [{ qatorlar: [{ turi: "TUXUMCHI", yosh: { birlik: "kun" } }] }, "partiyalar.qatorlar[0].yosh.birlik"],
      [{ jami: { ...GURUH.jami, partiya: { malum: 1 } } }, "partiyalar.jami.partiya.toliq"],
    ],
  ],
])("%o reads its answer and names what is wrong", (oqi, butun, buziqlar) => {
  // The whole answer has to pass first, or a broken copy could fail because of the fixture and not
  // of the field under test.
  expect(() => oqi(butun)).not.toThrow();
  // A key set to undefined overwrites the good value, so it stands for an absent field. toThrow
  // with a string looks for a part of the message, so a longer path with the same beginning would
  // pass as well.
  for (const [buziq, yol] of buziqlar)
    expect(() => oqi({ ...butun, ...buziq })).toThrow(`API javobi kutilgan shaklda emas: ${yol}`);
});

test("what a user may not see is told from what nobody wrote", () => {
  // No balans at all: the count is hidden from this user.
  expect(partiyaOqi(PARTIYA).tirik).toEqual({ yashirin: true, qiymat: null });
  // Here balans came and only its count is null, so the user may see it and nobody wrote it.
  expect(partiyaOqi({ ...PARTIYA, balans: { tirikBosh: null } }).tirik.yashirin).toBe(false);
  // The missing feed and water fields are filled in, yemSoni with 0, so yemSuvYashirin has to be
  // read before that 0 is taken for a real count.
  expect(partiyaOqi({ ...PARTIYA, bugungiQayd: { sana: "x" } }).bugungiQayd).toMatchObject({
    yemSuvYashirin: true,
    yemSoni: 0,
  });
  // A cost that the answer leaves out reads as 0, and the documents come back as counts: the one
  // sale gives 1.
  expect(partiyaHisobotOqi(HISOBOT)).toMatchObject({
    tannarx: { xaridTiyin: 0 },
    hujjatSoni: { sotuvlar: 1, boshqaXaridlar: 0 },
  });
});

test("houses come in the order that people count them, units without one last", () => {
  const xonada = (roomId: string | null, xona: string | null, tirikBosh: number | null = 1) => ({
    ...birlik,
    roomId,
    xona,
    tirikBosh,
  });
  // The units come out of order, one has a house id without a name, and one has no house. House 2
  // is also in boshXonalar under another name, and house 4 is only there.
  const x = xonalarBoyicha(
    podalarRoyxatiOqi({
      birliklar: [xonada(null, null, null), xonada("1", "10-xona"), xonada("3", null), xonada("2", "2-xona")],
      boshXonalar: [
        { id: "2", nom: "boshqa" },
        { id: "4", nom: "3-xona" },
      ],
    }),
  );
  // Names are ordered by their number; as plain text, 10-xona would come first. House 2 keeps the
  // name from its unit and not "boshqa", and house 4 shows with 0 heads though no unit is in it.
  // The unnamed house follows the named ones, and the unit without a house is last.
  expect(x.guruhlar.map((g) => [g.xona, g.bosh, g.tirikJami])).toEqual([
    ["2-xona", true, 1],
    ["3-xona", true, 0],
    ["10-xona", false, 1],
    [null, false, 1],
    [null, false, null],
  ]);
  // One unknown count makes the total of heads null, while birlikSoni still counts the four units;
  // house 4 adds none.
  expect([x.tirikJami, x.birlikSoni]).toEqual([null, 4]);
});

test("the group's list: pages of the whole, sums of all farms", () => {
  // Passed through the reader so that the row has the full shape that holdingPartiyalar takes.
  const q = { ...podalarRoyxatiOqi({ birliklar: [birlik] }).birliklar[0]!, holat: "faol" as const };
  // Null rows at b mean that its list couldn't be worked out, which isn't the same as an empty
  // list.
  const xojaliklar = [
    { farmId: "a", nom: "A", qatorlar: [q, q, q] },
    { farmId: "b", nom: "B", qatorlar: null },
    { farmId: "c", nom: "C", qatorlar: [q, { ...q, tirikBosh: null }] },
  ];
  const soni = (sahifa: number) => holdingPartiyalar(xojaliklar, { sahifa, hajm: 2 }).qatorlar.length;
  // Pages count from 1: five rows by two leave one on page 3. Page 0 and a page past the end are
  // empty and don't throw.
  expect([0, 1, 3, 4].map(soni)).toEqual([0, 2, 1, 0]);
  // The 15 is three times 5 from farm a. One unknown count in c makes that whole farm missing, so
  // the 5 of its other row isn't added. No known row is a TUXUMCHI, so a and c drop out there and
  // only b is left in jami.
  expect(holdingPartiyalar(xojaliklar)).toMatchObject({
    jamiQator: 5,
    toliq: false,
    hisoblanganXojalikSoni: 2,
    nomalumXojaliklar: [{ farmId: "b", sabab: "hisoblanmadi" }],
    jami: {
      tirik: { malum: 15, nomalumXojaliklar: ["b", "c"] },
      yonalish: { TUXUMCHI: { partiya: { malum: 0 }, tirik: { jami: 1 } } },
    },
  });
});
