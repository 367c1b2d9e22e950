import { expect, test } from "vitest";
import type { RuxsatKaliti } from "@/access/ruxsat";
import { ApiXato } from "../net/xato";
import { bugunBoshTuri, partiyaBoshHolati, partiyaHolatQoshimchasi } from "./boshHolat";
import { nomTahrirAmallari, nomTahrirOchiq, nomTahrirXatoMatni, nomTahrirXatosi } from "./nomTahriri";

const KORISH = "broyler.korish";
const OCHISH = "broyler.boshqarish";

test.each<[RuxsatKaliti[], string[], string, string | null]>([
  [[OCHISH], [], "yopiq", "· partiyalar yopiq"],
  [[KORISH, OCHISH], ["broyler.korish:podalar"], "yopiq", "· partiyalar yopiq"],
  [[KORISH, OCHISH], ["broyler.boshqarish:ochish"], "yoq", "· partiya yo'q"],
  [[KORISH], [], "yoq", "· partiya yo'q"],
  [[KORISH, OCHISH], [], "qoshish", null],
])("no batches with %j but %j: %s", (kalitlar, taqiqlar, holat, qoshimcha) => {
  const bormi = (kalit: RuxsatKaliti) => kalitlar.includes(kalit);
  expect(partiyaBoshHolati(bormi, taqiqlar)).toBe(holat);
  expect(partiyaHolatQoshimchasi(partiyaBoshHolati(bormi, taqiqlar))).toBe(qoshimcha);
});

test("the first tab's empty page", () => {
  const yopiq = ["broyler.korish:podalar"];
  expect([
    bugunBoshTuri(true, () => false, yopiq),
    bugunBoshTuri(false, () => true, yopiq),
    bugunBoshTuri(false, () => false, yopiq),
    bugunBoshTuri(false, () => true),
  ]).toEqual(["partiya", "yopiq", "poda", "poda"]);
});

test("renaming", () => {
  expect([" ", "a".repeat(61), ` ${"a".repeat(60)} `].map(nomTahrirXatosi)).toEqual([
    "Nomini kiriting",
    "Nom 60 belgidan oshmasin",
    null,
  ]);
  expect([nomTahrirOchiq(" B-1 ", "B-1"), nomTahrirOchiq("B-2", null), nomTahrirOchiq("", "B-1")]).toEqual([
    false,
    true,
    false,
  ]);
  const men = { ruxsatlar: ["broyler.boshqarish", "xona.boshqarish"] as RuxsatKaliti[] };
  expect([
    nomTahrirAmallari(men, { xonaId: "x" }),
    nomTahrirAmallari(men, { xonaId: null }),
    nomTahrirAmallari(men, {}),
    nomTahrirAmallari({ ...men, qatorTaqiqlari: ["broyler.boshqarish:nom"] }, { xonaId: "x" }),
    nomTahrirAmallari(null, { xonaId: "x" }),
  ]).toEqual([["partiyaNom", "xonaNom"], ["partiyaNom"], [], ["xonaNom"], []]);
  const rad = (status: number, kod: string) => nomTahrirXatoMatni(new ApiXato(status, kod, ""));
  expect([rad(409, "IDEM_TANA_FARQ"), rad(404, "TOPILMADI"), nomTahrirXatoMatni("x")]).toEqual([
    null,
    null,
    null,
  ]);
  expect([rad(409, "NOM_BAND"), rad(404, "XATO")]).toEqual([
    expect.stringContaining("band"),
    expect.stringContaining("qo'llamaydi"),
  ]);
});
