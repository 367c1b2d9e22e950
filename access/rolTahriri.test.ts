/*
 * Checks the body that an edit of role, keys and row bans turns into, and the role label shown for
 * the same edit. Each case pairs a record with an edit, and an edit that changes nothing must send
 * nothing. Later cases guard the points where record and edit can drift apart: role bans under an
 * own key list, an empty list, a newer record and retired row ids.
 */
import { describe, expect, test } from "vitest";
import { katakAlmashtir } from "./matritsa";
import { amaldagiTaqiq, andozaTaqiqlari } from "./qator";
import {
  andozaTanla,
  koringanTaqiqlar,
  MAXSUS,
  type RuxsatEgasi,
  type RuxsatTahriri,
  ruxsatsizmi,
  ruxsatTanasi,
  TAHRIRSIZ,
  tahrirniKochir,
  tanlovRolMatni,
} from "./rolTahriri";
import { andozaKalitlari } from "./ruxsat";

/**
 * Keys and bans default to the role's own. Only an override of `ruxsatlar` sets `qolda`;
 * overriding the bans alone leaves it false.
 */
const egasi = (rol: string, andoza: string, boshqa: Partial<RuxsatEgasi> = {}): RuxsatEgasi => ({
  xodim: { rol, rolNomi: rol, andoza, qolda: boshqa.ruxsatlar !== undefined },
  ruxsatlar: andozaKalitlari(rol),
  qatorTaqiqlari: andozaTaqiqlari(rol),
  ...boshqa,
});
const xodim = egasi("ISHCHI", "XODIM");
/**
 * ISHCHI is a role key on the line above but a template key here, where it goes with the role
 * KUNLIK_ISHCHI.
 */
const ishchi = egasi("KUNLIK_ISHCHI", "ISHCHI");
const qolda = egasi("ISHCHI", MAXSUS, { ruxsatlar: ["pul.korish"], qatorTaqiqlari: [] });
const yoq = (x: RuxsatEgasi, kalitlar: readonly string[]): RuxsatTahriri => ({
  ...TAHRIRSIZ,
  ruxsatlar: [...x.ruxsatlar, ...kalitlar],
});

// Returning to the template's keys on a `qolda` record must send the role although it is the same
// one; on `xodim` the same pick sends nothing. Picking by hand copies the visible keys and bans
// into the edit, and as they still equal the role's, the body stays empty.
test.each<[string, RuxsatEgasi, RuxsatTahriri, object, string]>([
  ["another template", xodim, { ...TAHRIRSIZ, andoza: "MENEJER" }, { rol: "BOSHQARUVCHI" }, "Menejer"],
  ["the own template", xodim, { ...TAHRIRSIZ, andoza: "XODIM" }, {}, "Xodim"],
  [
    "the own template over bans laid on it",
    { ...xodim, qatorTaqiqlari: ["ombor.korish:qoldiq"] },
    { ...TAHRIRSIZ, andoza: "XODIM" },
    { qatorTaqiqlari: [], qatorSxema: 2 },
    "Xodim",
  ],
  ["picked keys back to the template", qolda, { ...TAHRIRSIZ, andoza: "XODIM" }, { rol: "ISHCHI" }, "Xodim"],
  [
    "keys edited back to the role's",
    qolda,
    { ...TAHRIRSIZ, ruxsatlar: xodim.ruxsatlar },
    { rol: "ISHCHI" },
    "Xodim",
  ],
  ["keys switched away and back", qolda, { ...TAHRIRSIZ, ruxsatlar: ["pul.korish"] }, {}, "Maxsus"],
  ["picking by hand, nothing switched", ishchi, andozaTanla(ishchi, TAHRIRSIZ, MAXSUS), {}, "Ishchi"],
])("%s", (_, x, tahrir, tana, rolMatni) => {
  expect(ruxsatTanasi(x, tahrir)).toEqual(tana);
  expect(tanlovRolMatni(x, tahrir)).toBe(rolMatni);
});

describe("nobody gains or loses a right that the editor didn't show", () => {
  test("a role without a template survives the role sheet", () => {
    const hisobchi = egasi("HISOBCHI", "BOSHQA");
    // BOSHQA names no template, so `andozaTanla` hands back the untouched edit.
    expect(ruxsatTanasi(hisobchi, andozaTanla(hisobchi, TAHRIRSIZ, "BOSHQA"))).toEqual({});
  });

  test.each([
    ["a template with one more cell", xodim, andozaTanla(xodim, TAHRIRSIZ, "ISHCHI")],
    ["the employee's own template with one more cell", ishchi, TAHRIRSIZ],
  ])("%s keeps the role's closed rows", (_, x, tahrir) => {
    const ruxsatlar = katakAlmashtir(andozaKalitlari("KUNLIK_ISHCHI"), "salomatlik", "korish", true);
    const yangi = { ...tahrir, ruxsatlar };
    const tana = ruxsatTanasi(x, yangi);
    expect(tana.qatorTaqiqlari).toEqual(koringanTaqiqlar(x, yangi));
    expect(tana.qatorTaqiqlari).toHaveLength(16);
    // A profile with its own keys no longer gets the role's bans by default, so all 16 must have
    // travelled in the body.
    const saqlangan = { rol: "KUNLIK_ISHCHI", ruxsatlar, qatorTaqiqlari: tana.qatorTaqiqlari };
    expect(amaldagiTaqiq(saqlangan)).toEqual(andozaTaqiqlari("KUNLIK_ISHCHI"));
    expect(tana.qatorSxema).toBe(2);
  });

  test("row bans that aren't offered are neither shown nor sent", () => {
    const bansiz = { ...ishchi, qatorTaqiqlari: undefined };
    const tahrir = yoq(bansiz, ["pul.korish"]);
    expect(koringanTaqiqlar(bansiz, tahrir)).toBeNull();
    expect(ruxsatTanasi(bansiz, tahrir)).toEqual({ ruxsatlar: tahrir.ruxsatlar });
  });

  test("an empty key list, which would stand for the role's keys, is told apart", () => {
    // An empty array is truthy, so it counts as an edited list and reaches the body.
    expect(ruxsatsizmi(ruxsatTanasi(xodim, { ...TAHRIRSIZ, ruxsatlar: [] }))).toBe(true);
    expect(ruxsatsizmi(ruxsatTanasi(xodim, { ...TAHRIRSIZ, andoza: "MENEJER" }))).toBe(false);
  });

  test("a right that another phone withdrew during the edit doesn't come back with the list", () => {
    const eski = egasi("ISHCHI", MAXSUS, { ruxsatlar: ["pul.korish", "ombor.korish"], qatorTaqiqlari: [] });
    const taqiq = "ombor.korish:qoldiq";
    const yangi = { ...eski, ruxsatlar: ["ombor.korish"], qatorTaqiqlari: [taqiq] };
    const tahrir = { ...yoq(eski, ["olchov.korish"]), taqiqlar: [] };
    // pul.korish was in the old list and is gone from the new one, so it drops out; olchov.korish
    // was in neither and stays as the user's addition. The ban is new in the record, so it joins
    // the edited empty list.
    const { ruxsatlar, taqiqlar } = tahrirniKochir(tahrir, eski, yangi);
    expect([ruxsatlar, taqiqlar]).toEqual([["ombor.korish", "olchov.korish"], [taqiq]]);
  });

  test("a ban under a retired id shows as the row's and can be lifted", () => {
    const eski = egasi("ISHCHI", MAXSUS, {
      ruxsatlar: ["taminotchi.tolov"],
      qatorTaqiqlari: ["taminotchi.tolov:yetkazuvchi"],
    });
    expect(koringanTaqiqlar(eski, TAHRIRSIZ)).toEqual(["taminotchi.tolov:pul-berish"]);
    expect(ruxsatTanasi(eski, { ...TAHRIRSIZ, taqiqlar: [] })).toEqual({ qatorTaqiqlari: [], qatorSxema: 2 });
  });
});
