import { beforeEach, describe, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { hozirIso, saqlanganYozuv } from "@/testing/navbat";
import { navbatBosh } from "./hujjat";
import {
  kunlikFormaFiltri,
  kunlikKorinish,
  kunlikMarshruti,
  kunlikNavbatOgohi,
  kunlikNavbatQatorlari,
  kunlikNavbatQatorMatni,
  kunlikNavbatSarlavha,
} from "./kunlik";
import { navbatReyestri } from "./marshrut";
import { NAVBAT_MARSHRUTLARI } from "./marshrutlar";
import * as M from "./matnlar";
import { yuborilmaganQatorlari } from "./qatorlar";
import { navbatRoyxatYorligi, navbatXatoJamiMatni } from "./royxatMatni";
import type { NavbatYozuvi } from "./turlar";

const REYESTR = navbatReyestri(NAVBAT_MARSHRUTLARI);
const hujjat = (...royxat: Partial<NavbatYozuvi>[]) => ({
  ...navbatBosh({ userId: "u", xojalikId: "x" }),
  royxat: royxat.map((y, i) => saqlanganYozuv({ id: `${i + 1}`, seq: i + 1, ...y })),
});

beforeEach(() => fayllar.nolla());

const rad: Partial<NavbatYozuvi> = {
  holat: "XATO",
  urinishlar: 1,
  oxirgiStatus: 422,
  oxirgiKod: "NOTOGRI",
  xato: "Yem yetmaydi!! ",
};
const tekshirilgan: Partial<NavbatYozuvi> = {
  ...rad,
  noaniq: true,
  tekshiruv: 3,
  noaniqVaqt: "2026-01-15T06:00:00.000Z",
  oxirgiUrinish: "2026-01-15T06:02:00.000Z",
};
const yiqilgan: Partial<NavbatYozuvi> = {
  urinishlar: 1,
  noaniq: true,
  oxirgiStatus: 500,
  oxirgiKod: "XATO",
  serverXatosi: 1,
  xato: "Xato 500",
};
const PUL = { marshrut: "/pul/otkazma", yol: "/pul/otkazma" };
const RAD_MATNI = "Yuborilmadi — Yem yetmaydi.";

describe("what the user reads of an unsent record", () => {
  test.each<[string, Partial<NavbatYozuvi>, M.DaftarHolati, string[], string | undefined, string]>([
    ["new", {}, "YOQ", [], undefined, M.NAVBAT_OCHIR_ODDIY],
    [
      "no answer",
      { urinishlar: 1, noaniq: true },
      "MUMKIN",
      [M.NAVBAT_DAFTARDA_MUMKIN],
      undefined,
      M.NAVBAT_OCHIR_NOANIQ,
    ],
    [
      "the server failed at it",
      yiqilgan,
      "MUMKIN",
      ["Xato 500", M.NAVBAT_DAFTARDA_MUMKIN],
      undefined,
      M.NAVBAT_OCHIR_NOANIQ,
    ],
    [
      "refused",
      rad,
      "YOQ",
      [`${RAD_MATNI} ${M.NAVBAT_KOD_KORSATMA.NOTOGRI}`, M.NAVBAT_DAFTARDA_YOQ],
      M.NAVBAT_TAHRIR_OCHIR_QAYTA,
      M.NAVBAT_OCHIR_ODDIY,
    ],
    [
      "key used with another body",
      { ...rad, oxirgiKod: "IDEM_TANA_FARQ", xato: " " },
      "BOR",
      [`Yuborilmadi — server rad etdi. ${M.NAVBAT_XATO_AMAL_OCHIR}`, M.NAVBAT_DAFTARDA_BOR],
      M.NAVBAT_TAHRIR_TANA_FARQ,
      M.NAVBAT_OCHIR_BOR,
    ],
    [
      "money, refused after enough checks",
      { ...tekshirilgan, ...PUL },
      "YOQ",
      [`${RAD_MATNI} ${M.NAVBAT_KOD_KORSATMA.NOTOGRI}`, M.NAVBAT_DAFTARDA_YOQ],
      M.NAVBAT_TAHRIR_OCHIR_QAYTA,
      M.NAVBAT_OCHIR_ODDIY,
    ],
    [
      "feed, refused after enough checks",
      tekshirilgan,
      "MUMKIN",
      [`${RAD_MATNI} ${M.NAVBAT_XATO_AMAL_QAYTA_JURNAL}`, M.NAVBAT_DAFTARDA_MUMKIN],
      M.NAVBAT_TAHRIR_NOANIQ_QAYTA,
      M.NAVBAT_OCHIR_NOANIQ,
    ],
    [
      "too old to be sent",
      {
        ...rad,
        oxirgiKod: "NAVBAT_ESKIRGAN",
        oxirgiStatus: null,
        urinishlar: 0,
        yaratildi: "2025-01-15T07:00:00.000Z",
      },
      "YOQ",
      [`${RAD_MATNI} ${M.NAVBAT_XATO_AMAL_OCHIR}`, M.NAVBAT_DAFTARDA_YOQ],
      M.NAVBAT_TAHRIR_ESKIRGAN,
      M.NAVBAT_OCHIR_ODDIY,
    ],
    [
      "too old, since the server kept failing at it",
      { ...yiqilgan, holat: "XATO", oxirgiKod: "NAVBAT_ESKIRGAN", yaratildi: "2025-01-15T07:00:00.000Z" },
      "MUMKIN",
      [`Yuborilmadi — Xato 500. ${M.NAVBAT_XATO_AMAL_OCHIR}`, M.NAVBAT_DAFTARDA_MUMKIN],
      M.NAVBAT_TAHRIR_ESKIRGAN,
      M.NAVBAT_OCHIR_NOANIQ,
    ],
  ])("%s", (_, yozuv, daftar, holatMatnlari, tahrir, ochirishOgohi) => {
    const [q] = yuborilmaganQatorlari(hujjat(yozuv), REYESTR);
    expect(q).toMatchObject({ daftar, holatMatnlari, ochirishOgohi });
    expect(q!.tahrir && "matn" in q!.tahrir ? q!.tahrir.matn : undefined).toBe(tahrir);
  });

  test.each([
    [12_300, "Tekshirilmoqda — 13 s ichida qayta", "Tekshirilmoqda · 13 s"],
    [0, "Tekshirilmoqda — hozir qayta", "Tekshirilmoqda · hozir"],
    [null, "Tekshirilmoqda", "Tekshirilmoqda"],
  ])("next check in %s ms", (ms, sarlavha, yorliq) => {
    const keyingi = ms === null ? null : Date.parse(hozirIso(ms));
    const [q] = yuborilmaganQatorlari(hujjat({ tekshiruv: 1 }), REYESTR, null, hozirIso(), keyingi);
    expect(q!.holatSarlavha.sarlavha).toBe(sarlavha);
    expect(navbatRoyxatYorligi(q!.holat, q!.tekshiruv, q!.tekshiruvQolganS)).toBe(yorliq);
  });

  test("the summary warns as soon as one of the failed may be in the journal", () => {
    const jami = (...y: Partial<NavbatYozuvi>[]) =>
      navbatXatoJamiMatni(yuborilmaganQatorlari(hujjat(...y), REYESTR));
    expect(jami({})).toBeNull();
    expect(jami(rad, {})).toBe("1 ta yozuv yuborilmadi — ochib, hal qiling (daftarda YOʻQ)");
    expect(jami(rad, tekshirilgan)).toContain("(ayrimlari daftarda boʻlishi mumkin");
  });
});

describe("daily records", () => {
  const tuxum = (flockId: string, sana = "2026-01-15") => ({
    marshrut: "/tuxum/yigim",
    yol: "/tuxum/yigim",
    tana: { sana, flockId },
  });
  const h = hujjat(
    { yol: "/broyler/b1/yem" },
    { yol: "/broyler/b10/yem" },
    tuxum("f1"),
    tuxum("f2"),
    tuxum("f1", "2026-01-14"),
    { ...tuxum("f1"), tana: null },
    { ...PUL, yol: "/broyler/b1/x" },
  );

  test.each([
    [{ tur: "partiya", id: "b1" }, undefined, undefined, ["1"]],
    [{ tur: "poda", id: "f1" }, "2026-01-15", ["/tuxum/yigim"], ["3"]],
    [{ tur: "poda", id: "f1" }, null, null, ["3", "5"]],
  ])("of %j on %s", (obyekt, sana, marshrutlar, kutilgan) => {
    const filtr = kunlikFormaFiltri(obyekt, sana, marshrutlar);
    expect(kunlikNavbatQatorlari(h, REYESTR, filtr).map((q) => q.id)).toEqual(kutilgan);
    expect(kunlikNavbatQatorlari(h, REYESTR, filtr, kutilgan[0])).toHaveLength(kutilgan.length - 1);
  });

  test("a money write is found by its own path, and warned of without a day", () => {
    const ogoh = (yol: string) => kunlikNavbatOgohi(kunlikNavbatQatorlari(h, REYESTR, { yol }));
    expect(ogoh("/broyler/b1/x")).toMatch(/^1 ta yozuv navbatda/);
    expect(ogoh("/broyler/b1/yem")).toMatch(/^Shu kun uchun 1 ta/);
    expect(ogoh("/broyler/b1")).toBeNull();
  });

  test("a refused record isn't said to be on its way", () => {
    const ogoh = (...y: Partial<NavbatYozuvi>[]) =>
      kunlikNavbatOgohi(kunlikNavbatQatorlari(hujjat(...y), REYESTR));
    expect(ogoh(rad)).toMatch(/^1 ta yozuv yuborilmadi/);
    expect(ogoh({ ...rad, noaniq: true }, {})).toMatch(
      /^Shu kun uchun 1 ta yozuv navbatda .* 1 ta yozuv yuborilmadi .* boʻlishi mumkin/,
    );
  });

  test("texts, routes and readable copies", () => {
    const qatorlar = kunlikNavbatQatorlari(hujjat(rad, {}, {}), REYESTR);
    expect(kunlikNavbatSarlavha(qatorlar)).toBe("⏳ 3 ta yuborilmagan · 1 xato");
    const korinish = kunlikKorinish("Yem", [
      ["Miqdor", "0"],
      ["Izoh", ""],
      ["Joy", null],
    ]);
    const [q] = kunlikNavbatQatorlari(hujjat({ korinish }), REYESTR);
    expect(kunlikNavbatQatorMatni(q!)).toBe("Yem · 15.01.2026 · Miqdor: 0 · kiritildi 12:00");
    // What the form didn't name is read off the body
    const qabul = { tolanganTiyin: 1_000_000, transportTiyin: null, muddat: "2026-01-20" };
    const tana = { sana: "2026-01-15", chegirmaTiyin: 0, izoh: "Chap qanot", qabul };
    const [x] = yuborilmaganQatorlari(hujjat({ korinish, tana }), REYESTR);
    expect(x?.qatorlar.map((r) => `${r.yorliq}: ${r.qiymat}`)).toEqual([
      "Miqdor: 0",
      "To'landi: 10\u00a0000 so'm",
      "Qarz muddati: 20.01.2026",
      "Izoh: Chap qanot",
    ]);
    expect(kunlikMarshruti(REYESTR, "/broyler/b1/yem")).toBe("/broyler/:id/yem");
    expect(kunlikMarshruti(REYESTR, "/xarid")).toBeNull();
  });
});
