import { expect, test } from "vitest";
import type { ToifaSozlamasi, XarajatKatalogi } from "@/data/expenses/javoblar";
import { katalogQosh } from "@/data/expenses/katalog";
import { almashtir, ozgarishBormi, patchTanasi, yangiYashirilganlar } from "@/data/expenses/toifaSozlash";
import { xarajatSanaOgohi } from "@/domain/trade/xarajatStatistikasi";
import {
  boshXarajat,
  type XarajatMaydonlari,
  xarajatHisobi,
  xarajatTanasi,
  YANGI_HAMKOR,
} from "./xarajatFormasi";

const quyi = (id: string) => ({ id, nom: id, templateKey: null, ikonka: null });
const katalog: XarajatKatalogi = {
  toifalar: [{ ...quyi("kommunal"), oylikmi: false, quyi: [quyi("gaz")] }],
  yorliqlar: [],
  kop: [],
  boglar: [{ turi: "UMUMIY", nom: "Umumiy" }],
  kassalar: [{ id: "naqd", nom: "Naqd", qoldiqTiyin: 0 }],
  hamkorlar: [{ id: "t", nom: "T" }],
  odamlar: [],
  yashirinSoni: 0,
};

const tana = (m: Partial<XarajatMaydonlari>, { birlikli = false, tolovRuxsati = true } = {}) => {
  const maydonlar = { ...boshXarajat("gaz", "JAMI"), jami: "500", ...m };
  const muhit = { katalog, boglar: katalog.boglar, bog: "UMUMIY", sana: "2026-03-01", pulda: false };
  const hisob = xarajatHisobi(maydonlar, { ...muhit, birlikli, tolovRuxsati });
  return { hisob, tana: xarajatTanasi(maydonlar, hisob, muhit.sana) };
};

test.each<[string, Partial<XarajatMaydonlari>, Parameters<typeof tana>[1], object | null]>([
  ["paid in full from the only account", {}, {}, { tolanganTiyin: 50000, kassaId: "naqd", muddat: null }],
  ["a partner without a name", { hamkorId: YANGI_HAMKOR }, {}, null],
  ["a partner who is gone meanwhile", { hamkorId: "ketgan" }, {}, null],
  ["a debt without a due date", { hamkorId: "t", rejim: "QARZ" }, {}, null],
  [
    "no right to pay suppliers",
    { hamkorId: "t", muddat: "2026-03-08" },
    { tolovRuxsati: false },
    { tolanganTiyin: 0, kassaId: null, supplierId: "t", muddat: "2026-03-08" },
  ],
  [
    "partly, up to the whole",
    { hamkorId: "t", rejim: "QISMAN", hozir: "500", muddat: "2026-03-08" },
    {},
    { tolanganTiyin: 50000, muddat: null },
  ],
  ["more than the sum", { hamkorId: "t", rejim: "QISMAN", hozir: "501" }, {}, null],
  ["a service without its provider", {}, { birlikli: true }, null],
])("%s", (_, m, muhit, kutilgan) => {
  const natija = tana(m, muhit).tana;
  if (kutilgan) expect(natija).toMatchObject(kutilgan);
  else expect(natija).toBeNull();
});

test("a sum beyond counting closes the form and breaks nothing", () => {
  const { hisob } = tana(
    { hisoblash: "BOSHIGA", miqdor: "999999999", narx: "999999999" },
    { birlikli: true },
  );
  expect(hisob).toMatchObject({ summaXatosi: "Summa juda katta", tayyor: false });
});

test("what was just created joins the catalogue once", () => {
  const javob = { ota: quyi("yangi"), quyi: quyi("umumiy") };
  const bilan = katalogQosh(katalog, javob)!;
  expect(bilan.toifalar[1]).toMatchObject({ id: "yangi", oylikmi: false, quyi: [{ id: "umumiy" }] });
  expect(katalogQosh(bilan, javob)).toBe(bilan);
});

test("only what changed is sent, and the system's categories can only be shown", () => {
  const toifa = (id: string, yashirishMumkin: boolean, yashirin: boolean) =>
    ({ id, yashirishMumkin, yashirin, tartib: 3 }) as ToifaSozlamasi;
  const [oziniki, tizim, yopiq] = [
    toifa("a", true, false),
    toifa("b", false, false),
    toifa("c", false, true),
  ];
  const hammasi = [oziniki, tizim, yopiq];
  const yashirildi = almashtir(almashtir({}, oziniki, false), tizim, false);
  expect(yangiYashirilganlar(hammasi, yashirildi)).toEqual([oziniki]);
  expect(ozgarishBormi(hammasi, almashtir(yashirildi, oziniki, true))).toBe(false);
  expect(patchTanasi(hammasi, almashtir({}, yopiq, true))).toEqual({
    toifalar: [{ id: "c", yashirin: false, tartib: 3 }],
  });
});

test.each([
  ["2026-03-07", null],
  ["2026-03-06", "Sana bugundan 4 kun oldin — toʻgʻri tanlanganini tekshiring."],
  ["2026-03-20", "Sana bugundan 10 kun keyin — toʻgʻri tanlanganini tekshiring."],
  ["bugun", null],
])("dated %s", (sana, ogoh) => expect(xarajatSanaOgohi(sana, "2026-03-10")).toBe(ogoh));
