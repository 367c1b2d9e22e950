import { expect, test } from "vitest";
import type { SavdoManbasi, SavdoQatori } from "@/domain/trade/savdoManbasi";
import type { SavdoMalumotnomasi } from "../javoblar";
import { SAVDO_NAQD_MIJOZ, SAVDO_YANGI_MIJOZ, type SavdoVaragi, savdoVaraqYangi } from "./varaq";
import { boshqalarKunBoshi, varaqHisobi } from "./varaqHisobi";
import { boshTolov, savdoTanasi, type TolovKiritmasi, tolovHisobi } from "./varaqTolovi";
import { yangiQator } from "./yangiQator";

const manba = (id: string, turi: SavdoManbasi["turi"], farq: Partial<SavdoManbasi> = {}): SavdoManbasi => ({
  id,
  turi,
  nom: id,
  boshMing: 1_000_000,
  izoh: "dona",
  ...farq,
});
const manbalar = [
  manba("tuxum", "TUXUM", { lotId: "l1" }),
  manba("tirik", "TIRIK", { boshMing: 5000, broilerBatchId: "b1" }),
  manba("gosht", "GOSHT", { kirimsiz: true, qism: "GOSHT", boshMing: null }),
  manba("MAHSULOT:p1", "MAHSULOT", { productId: "p1", birlik: "KG", boshMing: null }),
];
const d = {
  manbalar,
  mijozlar: [{ id: "m1", ism: "Ali" }],
  kassalar: [{ id: "k1", nom: "Naqd", qoldiqTiyin: null }],
} as unknown as SavdoMalumotnomasi;
const PARTIYA = { id: "b1", kerak: true };

const qator = (turi: SavdoQatori["turi"], farq: Partial<SavdoQatori>) => ({
  ...yangiQator(turi, null, turi),
  ...farq,
});
const varaq = (qatorlar: SavdoQatori[], farq: Partial<SavdoVaragi> = {}): SavdoVaragi => ({
  ...savdoVaraqYangi("x1", "", { id: "v", idem: "i", yaratildi: "t" }, qatorlar),
  ...farq,
});
const hisobla = (v: SavdoVaragi) => varaqHisobi(v, manbalar, null, PARTIYA);

test.each<[string, SavdoQatori, string, number | null, boolean]>([
  ["eggs take their only source", qator("TUXUM", { miqdor: "1000", narx: "1200,5" }), "", 120_050_000, true],
  ["more than is free", qator("TUXUM", { miqdor: "1001", narx: "1" }), "", 100_100, false],
  ["a price of nothing", qator("TUXUM", { miqdor: "1", narx: "0" }), "", null, false],
  ["a sum beyond counting", qator("TUXUM", { miqdor: "1000", narx: "999999999999999" }), "", null, false],
  ["meat, 2 %", qator("GOSHT", { miqdor: "12,5", narx: "30000", chegirmaFoiz: "2" }), "", 36_750_000, true],
  [
    "money times weight is exact",
    qator("GOSHT", { miqdor: "12,345", narx: "33333,33" }),
    "",
    41_149_996,
    true,
  ],
  ["birds by weight need one", qator("TIRIK", { miqdor: "5", narx: "25000" }), "", null, false],
  [
    "five birds are free, six typed",
    qator("TIRIK", { miqdor: "6", narxBirligi: "BOSH", narx: "1" }),
    "",
    600,
    false,
  ],
  [
    "a percent left behind by a price per bird",
    qator("TIRIK", { miqdor: "5", narxBirligi: "BOSH", narx: "50000", chegirmaFoiz: "1x" }),
    "",
    25_000_000,
    true,
  ],
  ["discount above the sum", qator("TUXUM", { miqdor: "1", narx: "10" }), "11", null, false],
  ["discount with three decimals", qator("TUXUM", { miqdor: "1", narx: "10" }), "1,005", 1000, false],
  [
    "a line of a sent sale gets no source",
    qator("TUXUM", { miqdor: "1", narx: "1", hujjatdan: true }),
    "",
    100,
    false,
  ],
])("%s", (_, q, chegirma, jami, tayyor) => {
  const h = hisobla(varaq([q], { chegirma }));
  expect([h.jamiTiyin, h.tayyor]).toEqual([jami, tayyor]);
});

test("two lines can't sell the same eggs", () => {
  const ikkovi = (miqdor: string) =>
    hisobla(
      varaq([qator("TUXUM", { miqdor: "600", narx: "1200" }), qator("TUXUM", { miqdor, narx: "900" })]),
    );
  expect(ikkovi("400")).toMatchObject({ qoldiqXato: null, tayyor: true });
  expect(ikkovi("401")).toMatchObject({ qoldiqXato: expect.stringContaining("tuxum: "), tayyor: false });
});

const tiriklar = (miqdor: string) => qator("TIRIK", { miqdor, narxBirligi: "BOSH", narx: "50000" });
const soyilgan = (soyilganBosh: string, soyishPartiya = "b1") =>
  qator("GOSHT", { miqdor: "4", narx: "30000", soyilganBosh, soyishPartiya });

test.each<[string, SavdoQatori[], boolean]>([
  ["two alive, three slaughtered", [tiriklar("2"), soyilgan("3")], true],
  ["one more alive", [tiriklar("3"), soyilgan("3")], false],
  ["slaughtered for two lines", [soyilgan("3"), soyilgan("3")], false],
  ["of another batch, whose birds nobody has counted", [soyilgan("3"), soyilgan("3", "b2")], true],
])("a batch of five birds gives no more, alive or slaughtered: %s", (_, qatorlar, tayyor) => {
  const qoldiqXato = tayyor ? null : "tirik: sotishga bo'sh qoldiq 5 (rezervlar ayirilgan)";
  expect(hisobla(varaq(qatorlar))).toMatchObject({ tayyor, qoldiqXato });
});

const TUXUM = [qator("TUXUM", { miqdor: "10", narx: "100" })];
const tolov = (farq: Partial<TolovKiritmasi>): TolovKiritmasi => ({ ...boshTolov(), ...farq });

test.each<[string, Partial<SavdoVaragi>, Partial<TolovKiritmasi>, boolean, Record<string, unknown>]>([
  [
    "cash, no customer",
    {},
    {},
    true,
    { tolanganTiyin: 100_000, kassaId: "k1", muddat: null, avansga: false },
  ],
  [
    "a part that covers all asks no due date",
    {},
    { rejim: "QISMAN", olingan: "1000" },
    true,
    { muddat: null },
  ],
  ["no credit without a customer", {}, { rejim: "QARZ" }, false, {}],
  [
    "credit",
    { mijoz: "m1" },
    { rejim: "QARZ", izoh: " ertaga " },
    true,
    { mijozId: "m1", tolanganTiyin: 0, kassaId: null, muddat: "2026-02-01", izoh: "ertaga" },
  ],
  ["too much, undecided", { mijoz: "m1" }, { rejim: "QISMAN", olingan: "1500" }, false, {}],
  [
    "too much, kept for a new customer",
    { mijoz: SAVDO_YANGI_MIJOZ, yangiIsm: " Vali " },
    { rejim: "QISMAN", olingan: "1500", avansga: true },
    true,
    { yangiMijoz: { ism: "Vali" }, tolanganTiyin: 150_000, avansga: true },
  ],
])("payment: %s", (_, farq, kiritma, tayyor, kutilgan) => {
  const v = varaq(TUXUM, farq);
  const hisob = hisobla(v);
  const t = tolov(kiritma);
  const tolovi = tolovHisobi(t, v, hisob, d);
  expect(tolovi.tayyor).toBe(tayyor);
  if (!tayyor) return;
  const tana = savdoTanasi({
    varaq: v,
    sana: "2026-01-15",
    partiyaId: "b1",
    hisob,
    tolov: t,
    tolovi,
    muddat: "2026-02-01",
    manbalar,
  });
  expect(tana).toMatchObject({
    kutilganJamiTiyin: 100_000,
    chegirmaTiyin: null,
    kalkJurnal: null,
    ...kutilgan,
  });
  expect("mijozId" in tana).toBe(v.mijoz === "m1");
});

test("an edit below the money received leaves the rest as an advance, in the edit's own words", () => {
  const tahrir = {
    saleId: "s",
    raqam: "S",
    versiya: 1,
    sabab: "Xato",
    tolanganTiyin: 150_050,
    kassaId: "k1",
  };
  const v = varaq(TUXUM, { mijoz: "m1", tahrir: { ...tahrir, muddat: null, izoh: null } });
  const hisob = hisobla(v);
  const t = { ...boshTolov(v.tahrir), avansga: true };
  expect([t.rejim, t.olingan]).toEqual(["QISMAN", "1500,5"]);
  const tolovi = tolovHisobi(t, v, hisob, d);
  const asos = {
    varaq: v,
    sana: "2026-01-15",
    partiyaId: null,
    hisob,
    tolov: t,
    tolovi,
    muddat: null,
    manbalar,
  };
  const tana = savdoTanasi(asos);
  expect(tana).toMatchObject({ sabab: "Xato", ortiqcha: { usul: "AVANS" } });
  expect(tana).not.toHaveProperty("avansga");
  expect(boshTolov({ ...v.tahrir!, tolanganTiyin: 0 }).rejim).toBe("QARZ");
  expect(
    tolovHisobi(tolov({}), varaq(TUXUM, { mijoz: SAVDO_NAQD_MIJOZ }), hisob, { ...d, kassalar: [] }).tayyor,
  ).toBe(false);
});

test("an edited sale that was paid off since owes nothing, and takes no money twice", () => {
  const belgi = {
    saleId: "s",
    raqam: "S",
    versiya: 1,
    sabab: "Xato",
    kassaId: "k1",
    muddat: null,
    izoh: null,
  };
  const v = varaq(TUXUM, { mijoz: "m1", tahrir: { ...belgi, tolanganTiyin: 60_000, keyinTiyin: 40_000 } });
  const hisob = hisobla(v);
  for (const t of [boshTolov(v.tahrir), tolov({ kassaId: "k1" })])
    expect(tolovHisobi(t, v, hisob, d)).toMatchObject({ tolanganTiyin: 60_000, qarzli: false, tayyor: true });
  const hammasi = tolov({ rejim: "QISMAN", olingan: "1000" });
  expect(tolovHisobi(hammasi, v, hisob, d)).toMatchObject({ ortiqcha: true, tayyor: false });
});

test("the birds of a sale that is being edited count once", () => {
  const kun = { sana: "2026-03-05", savdo: 120, qolda: 30 };
  const asli = (sana: string) => ({ sana, qatorlar: [{ soyish: { bosh: 100 } }, { soyish: null }] }) as never;
  const boshi = (...a: [tahrirda?: never]) => boshqalarKunBoshi(kun, kun.sana, ...a)?.savdo;
  // A new sale; one of that day; one moved to it; one not yet loaded
  expect([boshi(), boshi(asli(kun.sana)), boshi(asli("2026-03-04")), boshi(null as never)]).toEqual([
    120,
    20,
    120,
    undefined,
  ]);
  expect(boshqalarKunBoshi(kun, "2026-03-06")).toBeNull();
});
