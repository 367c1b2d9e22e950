import { expect, test } from "vitest";
import {
  broylerNaslidan,
  COBB500_FCR_MING,
  COBB500_VAZN_G,
  COBB500_YEM_G,
  fcrMeyoriMing,
  haroratMeyoriC,
  naslMeyori,
  ROSS308_FCR_MING,
  ROSS308_VAZN_G,
  ROSS308_YEM_G,
  suvMeyoriMl,
  vaznMeyoriG,
  yemMeyoriG,
} from "./meyor";

test.each([
  [ROSS308_YEM_G, 7730, 1],
  [ROSS308_VAZN_G, 103614, 0],
  [ROSS308_FCR_MING, 69455, 1],
  [COBB500_YEM_G, 8369, 8],
  [COBB500_VAZN_G, 112730, 0],
  [COBB500_FCR_MING, 68445, 7],
])("table %# holds all 57 days", (jadval, yigindi, birinchiKun) => {
  expect(jadval).toHaveLength(57);
  expect(jadval.reduce<number>((s, x) => s + (x ?? 0), 0)).toBe(yigindi);
  expect(jadval.findIndex((x) => x !== null)).toBe(birinchiKun);
  expect(jadval.slice(birinchiKun)).not.toContain(null);
});

test.each([
  ["Cobb 500", "COBB500"],
  ["yangi COBB-500 aralash", "COBB500"],
  ["Ross 308", "ROSS308"],
  [null, "ROSS308"],
])("breed text %j is judged as %s", (nasl, kalit) => expect(naslMeyori(nasl)).toBe(kalit));

test.each([
  [undefined, { nasl: "Ross 308" }],
  ["  ", { nasl: "Ross 308" }],
  [" Cobb 500 ", { nasl: "Cobb 500" }],
  ["cobb 500", { xato: "Zot: Ross 308 yoki Cobb 500" }],
  [308, { xato: "Zot: Ross 308 yoki Cobb 500" }],
])("breed of a new batch %j", (xom, natija) => expect(broylerNaslidan(xom)).toEqual(natija));

test.each([
  [yemMeyoriG("cobb", 5), null],
  [yemMeyoriG("Ross 308", 0), null],
  [fcrMeyoriMing("cobb", 7), 891],
  [vaznMeyoriG("cobb", 56), 4641],
  [vaznMeyoriG(null, 57), null],
  [vaznMeyoriG(null, -1), null],
  [vaznMeyoriG(null, 2.5), null],
  [vaznMeyoriG(null, null), null],
  [suvMeyoriMl("Ross 308", 1), 20],
  [suvMeyoriMl("Ross 308", 4), 41],
  [suvMeyoriMl("cobb", 7), null],
  [haroratMeyoriC(2), 30],
  [haroratMeyoriC(9), 27],
  [haroratMeyoriC(100), 20],
  [haroratMeyoriC(2.5), null],
])("norm %#", (natija, kutilgan) => expect(natija).toBe(kutilgan));
