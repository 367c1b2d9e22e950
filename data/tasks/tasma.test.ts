import { describe, expect, test } from "vitest";
import type { VazifaYozuvi } from "./javoblar";
import { royxatGuruhlari } from "./royxat";
import {
  haftaBoshi,
  haftaOyi,
  kunBoyicha,
  kunKataklari,
  ODAM_AVTO,
  ODAM_MEN,
  odamlar,
  tasmaFiltri,
} from "./tasma";

const BUGUN = "2026-03-05";

let raqam = 0;
const v = (
  kun: string,
  masulId: string | null = null,
  qolgani: Partial<VazifaYozuvi> = {},
): VazifaYozuvi => ({
  id: `v${++raqam}`,
  nom: "Vazifa",
  muddat: `${kun}T03:00:00Z`,
  eslatmaVaqti: null,
  eslatmaDaqiqa: null,
  holat: "OCHIQ",
  partiya: null,
  jojaKuni: null,
  masul: masulId && `${masulId} ismi`,
  masulId,
  ...qolgani,
});

test.each([
  ["2026-12-28", "Dekabr – Yanvar 2027"],
  ["2026-06-01", "Iyun 2026"],
  ["2026-09-06", "Avgust – Sentyabr 2026"],
])("the week of %s is labelled %s", (kun, oy) => expect(haftaOyi(haftaBoshi(kun))).toBe(oy));

test("a day shows three dots at most, red for what is overdue, and the age of the batch", () => {
  const partiya = { id: "b", kod: "B", kelganSana: BUGUN, jojaYoshiKun: 1 };
  const vazifalar = [
    v("2026-03-04"),
    v("2026-03-04", null, { holat: "BAJARILDI" }),
    ...Array.from({ length: 5 }, () => v(BUGUN)),
    // Half past midnight in Tashkent
    v("", null, { muddat: "2026-03-05T19:30:00Z" }),
  ];
  expect(
    kunKataklari("2026-03-04", 3, BUGUN, vazifalar, partiya).map((k) => [
      `${k.kunNomi} ${k.raqam}`,
      k.jojaKuni,
      k.ochiq,
      k.nuqtalar,
      k.qizil,
    ]),
  ).toEqual([
    ["Ch 4", null, 1, 1, true],
    ["Pa 5", "1-k", 5, 3, false],
    ["Ju 6", "2-k", 1, 1, false],
  ]);
});

describe("people", () => {
  const vazifalar = [v("2026-03-04", "ali"), v(BUGUN), v(BUGUN, "men"), v(BUGUN, "ketgan")];

  test("everybody's task counts for each; an owner who has left stands after the employees", () => {
    const xodimlar = [
      { id: "men", ism: "Men Oʻzim" },
      { id: "ali", ism: " ali Valiyev" },
      { id: "soli", ism: "" },
    ];
    expect(
      odamlar(vazifalar, xodimlar, "men", 4, BUGUN).map((o) => [o.kalit, o.harf, o.soni, o.qizil]),
    ).toEqual([
      [ODAM_MEN, "M", 2, false],
      ["ali", "A", 2, true],
      ["soli", "?", 1, false],
      ["ketgan", "K", 2, false],
      [ODAM_AVTO, null, 4, false],
    ]);
  });

  test("the list follows the chosen one", () => {
    const soni = (odam: string | null) => tasmaFiltri(vazifalar, null, odam, "men").length;
    expect([null, ODAM_MEN, "ali", ODAM_AVTO].map(soni)).toEqual([4, 2, 2, 0]);
  });
});

test.each([
  [null, ["Kechikkan 3", "Bugun 1", "Ertaga 1"]],
  [BUGUN, ["Kechikkan 3", "Bugun 1"]],
  ["2026-03-06", ["Ertaga 1"]],
  ["2026-03-03", ["Kechikkan 2"]],
  ["2026-03-01", []],
])("the day %s shows %j", (kun, kutilgan) => {
  const kunlar = ["2026-03-03", "2026-03-03", "2026-03-04", BUGUN, "2026-03-06"];
  const guruhlar = royxatGuruhlari(
    kunlar.map((k) => v(k)),
    BUGUN,
    null,
  );
  expect(kunBoyicha(guruhlar, kun, BUGUN).map((g) => `${g.sarlavha} ${g.vazifalar.length}`)).toEqual(
    kutilgan,
  );
});
