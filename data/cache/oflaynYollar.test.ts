import { expect, test } from "vitest";
import { butungaQayt, davrChipi, joriyDavr, kunTanla, oylikYozishOyi, qaydSarlavhasi } from "../period/davr";
import { savdoRoyxatSorovi } from "../period/savdoRoyxati";
import {
  type KunlikToplamSorovi,
  oflaynToplam01,
  oflaynToplam06,
  oflaynToplamBugun,
  oflaynToplamKunlik,
  oflaynToplamUylar,
} from "./oflaynYollar";

const hammasi = () => true;
const oraliq = (dan: string, gacha: string) => ({ tur: "oraliq" as const, dan, gacha });

test("money screens", () => {
  expect(oflaynToplamBugun(hammasi, false)).toEqual([
    "/pul/qarzdorlar",
    "/pul/hisoblar",
    "/bugun",
    "/pul/kreditorlar",
    "/xarajat/katalog",
    "/savdo/malumotnoma",
  ]);
  expect(oflaynToplam06(hammasi, true, "t1")).toEqual(["/pul/hisoblar", "/bugun"]);
  const panel = { ruxsat: hammasi, menCheklangan: true, panelCheklangan: null };
  expect(oflaynToplam01(panel).kreditorlar).toBeNull();
  expect(oflaynToplam01({ ...panel, panelCheklangan: false }).kreditorlar).toBe("/pul/kreditorlar");
  expect(oflaynToplam01({ ...panel, ruxsat: (k) => k === "pul.yozish" })).toEqual({
    panel: null,
    hisoblar: "/pul/hisoblar",
    kreditorlar: null,
    qarzdorlar: "/pul/qarzdorlar",
  });
});

test("the day's screens of a unit", () => {
  const asos: KunlikToplamSorovi = {
    ruxsat: hammasi,
    qatorTaqiqlari: null,
    birlik: { id: "b", turi: "BROYLER" },
    kun: null,
    bugun: "2026-03-05",
    davr: { tur: "butun" },
    yemSuvQatori: true,
  };
  expect(oflaynToplamKunlik(asos)).toEqual([
    "/bugun",
    "/broyler/b/tovuq-soni",
    "/broyler/b?sana=2026-03-05",
    "/broyler/b",
    "/broyler/b/yem?kun=hammasi",
    "/broyler/b/suv?kun=hammasi",
    "/broyler/b/harorat",
    "/suv/partiya/b",
    "/veterinariya/malumotnoma",
  ]);
  const kecha = oflaynToplamKunlik({ ...asos, kun: "2026-03-04", davr: oraliq("2026-03-01", "2026-03-04") });
  expect(kecha).toContain("/broyler/b/tovuq-soni?sana=2026-03-04&dan=2026-03-01&gacha=2026-03-04");
  const poda = { ...asos, birlik: { id: "p", turi: "TUXUMCHI" as const } };
  expect(oflaynToplamKunlik(poda)).toHaveLength(14);
  expect(oflaynToplamKunlik(poda)).toContain("/podalar?yonalish=TUXUMCHI");
  expect(oflaynToplamKunlik({ ...poda, ruxsat: (k) => k !== "tuxum.yigim" })).toEqual([
    "/bugun",
    "/veterinariya/malumotnoma",
  ]);
});

test("the least of every house", () => {
  const uylar = (["BROYLER", "TUXUMCHI", "INKUBATOR"] as const).map((turi) => ({ id: turi[0]!, turi }));
  expect(oflaynToplamUylar(hammasi, uylar)).toEqual([
    "/malumotnoma",
    "/podalar",
    ...["BROYLER", "TUXUMCHI", "ONA_PODA"].map((y) => `/podalar?yonalish=${y}`),
    "/broyler/B",
    "/broyler/B/tovuq-soni",
    "/tuxum/T",
    "/podalar/T/kunlik-qayd",
    "/suv/partiya/B",
    "/podalar/T/sarf",
    "/suv/poda/T",
  ]);
  expect(oflaynToplamUylar((k) => k === "broyler.qayd", uylar)).toHaveLength(2);
});

test("day and period", () => {
  expect(
    [
      oraliq("2026-03-05", "2026-03-10"),
      oraliq("2026-02-28", "2026-03-03"),
      oraliq("2026-12-07", "2026-12-07"),
    ].map((d) => davrChipi(d).matn),
  ).toEqual(["5–10-mar", "28-fev – 3-mar", "7-dek"]);
  expect(
    [oraliq("2026-03-01", "2026-03-31"), oraliq("2026-03-15", "2026-04-02")].map(oylikYozishOyi),
  ).toEqual(["2026-03", null]);
  expect([null, "2026-03-05"].map(qaydSarlavhasi)).toEqual(["Bugungi qayd", "5-mar qaydi"]);
  kunTanla("2026-03-09", "2026-03-05");
  expect(joriyDavr()).toEqual(oraliq("2026-03-05", "2026-03-05"));
  butungaQayt();
  expect(savdoRoyxatSorovi({ mijozId: null, holat: "HAMMASI", q: " ", davr: joriyDavr() })).toBe(
    "/sotuvlar?dan=&gacha=",
  );
  expect(savdoRoyxatSorovi({ mijozId: "a/b", holat: "QARZ", q: "x", davr: joriyDavr() })).toBe(
    "/sotuvlar?mijoz=a%2Fb&holat=QARZ",
  );
});
