import { expect, test } from "vitest";
import { MAXSUS } from "@/access/rolTahriri";
import { andozaKalitlari } from "@/access/ruxsat";
import type { XodimYozuvi } from "./javoblar";
import {
  joyChipBos,
  joyMatni,
  joyniKochir,
  joyTanasi,
  partiyaChipBos,
  partiyaGuruhlari,
  xonaOrqalimi,
} from "./joyTanlovi";
import type { PartiyaVarianti } from "./partiyaCheklovi";
import { qoshGuruhlar } from "./tarixGuruhlari";
import {
  loginHolati,
  type ProfilOzgarishi,
  TAHRIRSIZ_XODIM,
  tahrirHolati,
  xodimTahririniKochir,
  yozuvdaBormi,
} from "./xodimTahriri";
import {
  andozaQoy,
  fermaBos,
  ismYoz,
  kalitlarQoy,
  loginYoz,
  partiyalariYopildi,
  yangiXodimBoshi,
  yangiXodimToliqmi,
  yaratishTanasi,
} from "./yangiXodim";

const xonalar = ["x1", "x2", "x3"].map((id) => ({
  id,
  nom: `${id[1]}-xona`,
  farmId: id === "x3" ? "b" : "a",
}));
const birlik = (id: string, boshqa: Partial<PartiyaVarianti> = {}): PartiyaVarianti => ({
  id,
  tur: "partiya",
  farmId: "a",
  kod: id.toUpperCase(),
  xona: null,
  faol: true,
  ...boshqa,
});
const variantlar = [
  birlik("p1", { roomId: "x1" }),
  birlik("p2", { faol: false }),
  birlik("t1", { tur: "poda" }),
];

test("places in words", () => {
  const matn = (x: string[], partiyalar?: string[]) =>
    joyMatni({ xonalar: x, partiyalar }, xonalar, variantlar, true);
  expect([
    matn([]),
    matn(["x1"], ["p1"]),
    matn(["x1", "yoq"]),
    matn(["x1", "x2", "x3"]),
    matn(["x1", "x2"], ["p1"]),
  ]).toEqual(["Hamma joy", "1-xona, P1", "1-xona, 1 ta xona", "3 ta xona", "2 ta xona · 1 ta partiya"]);
  expect(joyMatni({ xonalar: ["x1"] }, xonalar, variantlar, false)).toBe("Hamma joy");
});

test("presses keep the order of the options, and a batch that is no longer listed", () => {
  expect(joyChipBos(["x3", "yoq"], "x2", xonalar)).toEqual(["x2", "x3"]);
  const tanlov = { xonalar: ["x1"], partiyalar: ["yoq", "p2"] };
  expect(partiyaChipBos(tanlov, "p1", variantlar).partiyalar).toEqual(["p1", "p2", "yoq"]);
  expect(partiyaChipBos(tanlov, "t1", variantlar)).toBe(tanlov);
  expect(partiyaGuruhlari(variantlar, tanlov).partiyalar).toHaveLength(2);
  expect(partiyaGuruhlari(variantlar, { xonalar: [] }).partiyalar).toHaveLength(1);
  expect(variantlar.map((v) => xonaOrqalimi(v, ["x1"]))).toEqual([true, false, false]);
  expect(joyTanasi({ xonalar: ["x1", "x2"] }, { xonalar: ["x2", "x1"], partiyalar: ["p1"] })).toEqual({});
});

const yozuv: XodimYozuvi = {
  xodim: {
    id: "1",
    ism: "Ali Valiyev",
    login: "ali.v",
    identifikator: null,
    rol: "ISHCHI",
    rolNomi: "Xodim",
    andoza: "XODIM",
    qolda: false,
    active: true,
    rasm: null,
    oxirgiKirish: null,
  },
  ruxsatlar: andozaKalitlari("ISHCHI"),
  qatorTaqiqlari: [],
  ruxsatBoshqaradi: true,
  tahrirSababi: null,
  farmIds: ["a"],
  hammasi: false,
  xojaliklar: ["a", "b"].map((id) => ({ id, nom: id })),
  joylar: ["x1"],
  xonalar,
};

test("a worker of one house who moves to another farm doesn't get the whole of it", () => {
  const kochdi = { ...TAHRIRSIZ_XODIM, farmIds: ["b"] };
  expect(tahrirHolati(yozuv, kochdi)).toMatchObject({ joyTanlansin: true, toliq: false });
  const hammaJoy = tahrirHolati(yozuv, { ...kochdi, joy: { xonalar: [] } });
  expect(hammaJoy).toMatchObject({ toliq: true, tana: { farmIds: ["b"], joylar: [] } });
  expect(tahrirHolati(yozuv, { ...kochdi, joy: { xonalar: ["x3"] } }).tana).toEqual({
    farmIds: ["b"],
    joylar: ["x3"],
  });
  expect(tahrirHolati({ ...yozuv, joyCheklanadi: false }, kochdi).tana).toEqual({ farmIds: ["b"] });
});

test("a farm that the sheet doesn't show, and the places on it, survive a look at the sheet", () => {
  const begonaFermali = { ...yozuv, farmIds: ["a", "z"], joylar: ["x1", "xz"] };
  expect(tahrirHolati(begonaFermali, { ...TAHRIRSIZ_XODIM, farmIds: ["a"] }).tana).toEqual({});
  const kochgan = tahrirHolati(
    { ...yozuv, farmIds: ["b"] },
    { ...TAHRIRSIZ_XODIM, ism: "Vali", joy: { xonalar: ["x1"] } },
  );
  expect(kochgan).toMatchObject({ toliq: true, tana: { ism: "Vali" }, joy: { xonalar: ["x1"] } });
});

test.each([
  [{ rol: "ISHCHI" }, {}, true],
  // Back from rights picked by hand
  [{ rol: "ISHCHI" }, { xodim: { ...yozuv.xodim, qolda: true } }, false],
  [{ farmIds: ["a"] }, { farmIds: ["a", "z"] }, true],
  [{ farmIds: ["b"] }, {}, false],
  [{ joylar: ["x1"], podalar: [] }, {}, true],
  [{ joylar: [] }, {}, false],
] satisfies [ProfilOzgarishi, Partial<XodimYozuvi>, boolean][])(
  "a change %j whose answer got lost stands in the record with %j: %j",
  (ozgarish, hozir, bor) => expect(yozuvdaBormi({ ...yozuv, ...hozir }, ozgarish)).toBe(bor),
);

test.each([
  ["a place given elsewhere stays beside mine", ["1"], ["1", "2"], ["1", "3"], ["1", "2", "3"]],
  ["one taken away elsewhere doesn't come back", ["1", "2"], ["1", "2", "3"], ["1"], ["1", "3"]],
  ["of an employee who may go everywhere by now", ["1"], ["1", "2"], [], ["1", "2"]],
])("places chosen while another phone changes them: %s", (_, eski, meniki, yangi, kutilgan) =>
  expect(joyniKochir({ xonalar: meniki }, { xonalar: eski }, { xonalar: yangi })).toEqual({
    xonalar: kutilgan,
  }),
);

test("with no place left of a choice it is dropped: it would mean everywhere", () => {
  const tahrir = { ...TAHRIRSIZ_XODIM, ism: "Vali", joy: { xonalar: ["x1"] } };
  const hozir = { ...yozuv, joylar: ["x2"] };
  const kochgan = xodimTahririniKochir(tahrir, { ...yozuv, joylar: ["x1", "x2"] }, hozir);
  expect(tahrirHolati(hozir, kochgan).tana).toEqual({ ism: "Vali" });
});

test.each([
  ["nothing changed", { ism: " Ali Valiyev ", login: " ALI.V" }, {}, false],
  ["a name", { ism: "Vali" }, { ism: "Vali" }, true],
  ["a name too short", { ism: " V " }, { ism: "V" }, false],
  ["the same farms", { farmIds: ["a"] }, {}, false],
  ["every right taken away", { huquq: { andoza: null, ruxsatlar: [], taqiqlar: null } }, null, false],
])("an edit: %s", (_, tahrir, tana, toliq) => {
  const holat = tahrirHolati(yozuv, { ...TAHRIRSIZ_XODIM, ...tahrir });
  if (tana) expect(holat.tana).toEqual(tana);
  expect(holat.toliq).toBe(toliq);
});

test("an answer about an older login doesn't mark the current one", () => {
  const javob = { login: "vali", togri: true, band: true, xato: null, tavsiya: null };
  const yangi = (login: string) => ({ login, asli: "ali.v", ozgardi: login !== "ali.v" });
  expect(loginHolati(yangi("vali"), javob, null)).toMatchObject({
    togri: false,
    xato: expect.stringContaining("band"),
  });
  expect(loginHolati(yangi("vali.2"), javob, null)).toEqual({ xato: null, togri: false });
  expect(loginHolati(yangi("vali.2"), null, "vali.2").xato).toContain("band");
  expect(loginHolati(yangi("ali.v"), null, null)).toEqual({ xato: null, togri: true });
  expect(loginHolati(yangi(""), null, null).xato).toBe("Login kiriting");
});

test("a new account: the login follows the name until it is typed by hand", () => {
  const bosh = yangiXodimBoshi([{ id: "a" }, { id: "b" }], "b");
  const nomli = ismYoz(bosh, "Sherzod Qodirov");
  expect([bosh.farmIds, nomli.login]).toEqual([["b"], "sherzod.q"]);
  expect(ismYoz(loginYoz(nomli, "sher"), "Vali").login).toBe("sher");
  expect(ismYoz(loginYoz(nomli, ""), "Vali").login).toBe("vali");
});

test("a new account sends rights only where they differ from the role's", () => {
  const bosh = ismYoz(yangiXodimBoshi([{ id: "a" }], "a"), "Ali Valiyev");
  const tana = (f: typeof bosh) => yaratishTanasi(f, { parol: "x", taqiqTahrirlanadi: true }, variantlar);
  const kalitlar = andozaKalitlari("ISHCHI");
  const qoshildi = kalitlarQoy(bosh, [...kalitlar, "pul.korish"]);
  expect(tana(qoshildi).ruxsatlar).toContain("pul.korish");
  expect(tana(kalitlarQoy(qoshildi, kalitlar))).not.toHaveProperty("ruxsatlar");
  expect(tana(andozaQoy(bosh, MAXSUS))).not.toHaveProperty("ruxsatlar");
  const ishchidan = tana(andozaQoy(andozaQoy(bosh, "ISHCHI"), MAXSUS));
  expect(ishchidan).toMatchObject({ rol: "ISHCHI", ruxsatlar: andozaKalitlari("KUNLIK_ISHCHI") });
  expect(ishchidan.qatorTaqiqlari).toHaveLength(16);
  expect([bosh, kalitlarQoy(bosh, [])].map(yangiXodimToliqmi)).toEqual([true, false]);

  const cheklangan = { ...bosh, partiyalar: ["p1", "p2"] };
  expect(tana(cheklangan).partiyalar).toEqual(["p1"]);
  expect(tana(andozaQoy(cheklangan, "MENEJER"))).not.toHaveProperty("partiyalar");
  const yopilgan = { ...bosh, partiyalar: ["p2"] };
  expect(
    [bosh, cheklangan, yopilgan, andozaQoy(yopilgan, "MENEJER")].map((f) =>
      partiyalariYopildi(f, variantlar),
    ),
  ).toEqual([false, false, true, false]);
  expect(fermaBos(cheklangan, "a", [{ id: "a" }], variantlar).partiyalar).toEqual([]);
});

test("a day split between two pages is one again", () => {
  const kun = (sana: string, ...idlar: string[]) => ({
    sana,
    sarlavha: sana,
    qatorlar: idlar.map((id) => ({ id, turi: "", matn: "", vaqt: "", kim: "" })),
  });
  const birinchi = [kun("2026-01-02", "a")];
  const jami = qoshGuruhlar(birinchi, [kun("2026-01-02", "b"), kun("2026-01-01", "c")]);
  expect(jami.map((g) => g.qatorlar.map((q) => q.id))).toEqual([["a", "b"], ["c"]]);
  expect(birinchi[0]?.qatorlar).toHaveLength(1);
});
