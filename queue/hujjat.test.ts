import { beforeEach, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { saqlanganYozuv } from "@/testing/navbat";
import { soat } from "@/testing/soat";
import { navbatFaylNomi } from "./ega";
import { navbatFaylNomlari, navbatIO, navbatSaqlaOqim, navbatYuklaOqim } from "./fayl";
import { navbatBosh, navbatTikla } from "./hujjat";
import type { NavbatHujjati, NavbatKaliti, NavbatYozuvi } from "./turlar";

const EGA: NavbatKaliti = { userId: "u1", xojalikId: "x1" };
const NOM = "yozuv-navbati-u1-x1.json";

beforeEach(() => fayllar.nolla());

const hujjat = (...royxat: NavbatYozuvi[]): NavbatHujjati => ({ ...navbatBosh(EGA), royxat });
const buzuqlar = () => navbatFaylNomlari().filter((n) => n.includes(".buzuq-"));

test("entries come back as they were saved, damaged ones are dropped one by one", () => {
  const butun = saqlanganYozuv({ id: "a", seq: 9 });
  const buzuq = [
    { ...butun, id: "b", seq: 0 },
    { ...butun, id: "c", usul: "DELETE" },
    { ...butun, id: "d", korinish: { sarlavha: "", qatorlar: [], summaTiyin: 12.5 } },
    { ...butun, id: "e", oxirgiStatus: undefined },
    null,
  ] as NavbatYozuvi[];
  const r = navbatTikla(JSON.stringify({ ...hujjat(butun, ...buzuq), keyingiSeq: 5 }), EGA);
  expect(r).toEqual({ holat: "OK", qiymat: { ...hujjat(butun), keyingiSeq: 10 }, tashlangan: 5 });
});

test("fields that older entries lack get their meaning from the others", () => {
  const { noaniqVaqt, tekshiruv, ...eski } = saqlanganYozuv({ noaniq: true, oxirgiUrinish: "t" });
  const r = navbatTikla(JSON.stringify(hujjat(eski as NavbatYozuvi)), EGA);
  expect(r.qiymat.royxat[0]).toMatchObject({ noaniqVaqt: "t", tekshiruv: 0 });
});

test.each([
  ["{", /^JSON: /],
  ['{"v":2}', /^versiya 2$/],
  ["null", /^versiya undefined$/],
  ['{"v":3,"userId":"u1","xojalikId":"x2"}', /xo'jalik/],
  ['{"v":3,"userId":"u1","xojalikId":"x1","tenantId":"t"}', /tenant/],
  ['{"v":3,"userId":"u1","xojalikId":"x1","royxat":{}}', /ro'yxat/],
])("%s can't be read", (matn, sabab) => {
  expect(navbatTikla(matn, EGA)).toEqual({
    holat: "BUZUQ",
    qiymat: navbatBosh(EGA),
    xato: expect.stringMatching(sabab),
  });
});

test("what can't be read is kept aside once and told once, before a save replaces it", async () => {
  const kesik = JSON.stringify(hujjat(saqlanganYozuv())).slice(0, -20);
  fayllar.hujjatlar.set(NOM, kesik);
  let aytildi = 0;
  for (let i = 0; i < 3; i++) {
    expect(navbatYuklaOqim(navbatIO, EGA, () => aytildi++)).toEqual(navbatBosh(EGA));
    await soat.sur(1000);
  }
  expect(aytildi).toBe(1);
  navbatSaqlaOqim(navbatIO, hujjat());
  fayllar.tokUz();
  expect(buzuqlar().map((n) => fayllar.hujjatlar.get(n))).toEqual([kesik]);

  const qisman = JSON.stringify(hujjat(saqlanganYozuv({ id: "a" }), saqlanganYozuv({ id: "" })));
  fayllar.hujjatlar.set(NOM, qisman);
  for (let i = 0; i < 2; i++) {
    expect(navbatYuklaOqim(navbatIO, EGA, () => aytildi++).royxat.map((y) => y.id)).toEqual(["a"]);
  }
  expect(aytildi).toBe(2);
  expect(buzuqlar().map((n) => fayllar.hujjatlar.get(n))).toContain(qisman);
});

test("a file that a power cut left empty is told of, each time it happens", () => {
  let aytildi = 0;
  for (const kutilgan of [1, 2]) {
    fayllar.hujjatlar.set(NOM, "");
    for (let i = 0; i < 2; i++) navbatYuklaOqim(navbatIO, EGA, () => aytildi++);
    expect(aytildi).toBe(kutilgan);
  }
  expect(buzuqlar()).toEqual([]);
});

test("owners whose cleaned names are equal keep a file each", () => {
  const a = { userId: "a.b", xojalikId: "x/1" };
  const b = { userId: "a_b", xojalikId: "x_1" };
  const c = { userId: "a_b", xojalikId: "x.1" };
  expect(new Set([a, b, c].map(navbatFaylNomi)).size).toBe(1);
  for (const ega of [a, b, c]) {
    navbatSaqlaOqim(navbatIO, { ...navbatBosh(ega), royxat: [saqlanganYozuv({ id: JSON.stringify(ega) })] });
  }
  for (const ega of [a, b, c]) {
    expect(navbatYuklaOqim(navbatIO, ega).royxat.map((y) => y.id)).toEqual([JSON.stringify(ega)]);
  }
  expect(buzuqlar()).toEqual([]);
  expect(fayllar.hujjatlar.size).toBe(3);
});
