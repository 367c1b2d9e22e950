import { beforeEach, describe, expect, test, vi } from "vitest";
import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import { fayllar } from "@/testing/fayllar";
import { soat } from "@/testing/soat";
import { rejimXotirasi, TEMA_KALITI } from "./rejimXotirasi";
import { type ShriftHolati, shriftKutish } from "./shriftKutish";
import { shriftTanla } from "./shriftTanla";
import { temaRang, temaRangi } from "./tokenlar";

beforeEach(() => {
  fayllar.nolla();
  vi.restoreAllMocks();
});

const keyin = <T>(ms: number, ish: () => T) =>
  new Promise<T>((hal, rad) => {
    vaqt.taymer(() => {
      try {
        hal(ish());
      } catch (x) {
        rad(x);
      }
    }, ms);
  });

describe("the stored mode", () => {
  test.each([
    ["qorongi", "qorongi"],
    ["QORONGI", "yorug"],
    [null, "yorug"],
  ])("%s opens the app %s", async (saqlangan, rejim) => {
    if (saqlangan) await sirlar.qoy(TEMA_KALITI, saqlangan, "odatiy");
    const x = rejimXotirasi();
    x.boshla();
    expect(x.ol()).toBeNull();
    await soat.tin();
    expect(x.ol()).toBe(rejim);
  });

  test("a store that can't be read means light", async () => {
    vi.spyOn(sirlar, "ol").mockRejectedValue(new Error("o'qilmadi"));
    const x = rejimXotirasi();
    x.boshla();
    await soat.tin();
    expect(x.ol()).toBe("yorug");
  });

  test("a slow store holds the app back for 800 ms; a late dark counts, unless the user has chosen", async () => {
    vi.spyOn(sirlar, "ol").mockImplementation(() => keyin(2000, () => "qorongi"));
    const [x, tanlangan] = [rejimXotirasi(), rejimXotirasi()];
    x.boshla();
    tanlangan.boshla();
    await soat.sur(799);
    expect(x.ol()).toBeNull();
    await soat.sur(1);
    expect(x.ol()).toBe("yorug");
    tanlangan.qoy("yorug");
    await soat.sur(1200);
    expect([x.ol(), tanlangan.ol()]).toEqual(["qorongi", "yorug"]);
    expect(fayllar.sirlar.get(TEMA_KALITI)?.matn).toBe("yorug");
  });
});

test("fonts hold the app back for 400 ms at most, and a late failure is still told", async () => {
  const xato = new Error("yuklanmadi");
  const holatlar: ShriftHolati[] = [];
  shriftKutish(
    keyin(600, () => {
      throw xato;
    }),
    (h) => holatlar.push(h),
  );
  await soat.sur(399);
  expect(holatlar).toEqual([]);
  await soat.sur(201);
  await soat.tin();
  expect(holatlar).toEqual([
    [true, null],
    [false, xato],
  ]);
});

test.each([
  ["bold", "VexoraBold"],
  [600, "VexoraSemiBold"],
  ["500", "VexoraSemiBold"],
  [900, "VexoraExtraBold"],
  ["300", "VexoraRegular"],
  ["normal", "VexoraRegular"],
  [undefined, "VexoraRegular"],
])("weight %s draws %s", (ogirlik, oila) => expect(shriftTanla(ogirlik)).toBe(oila));

test("colours: both modes hold the same names; only the accent has a text colour of its own", () => {
  const r = temaRang.yorug;
  const rang = /^(#[0-9A-F]{6}|rgba\(\d+, \d+, \d+, [\d.]+\))$/;
  for (const toplam of Object.values(temaRang)) {
    expect(Object.keys(toplam)).toEqual(Object.keys(r));
    expect(Object.values(toplam).filter((x) => !rang.test(x))).toEqual([]);
  }
  expect([temaRangi(r, "asosiy"), temaRangi(r, "asosiy", "matn")]).toEqual([r.urgu, r.urguMatn]);
  expect([temaRangi(r, "matnIkkilamchi", "matn"), temaRangi(r, "ochiq")]).toEqual([r.matn2, r.ustun]);
});
