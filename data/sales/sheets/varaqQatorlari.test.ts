import { expect, test } from "vitest";
import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import { kalkJurnalTekshir } from "@/domain/trade/kalkJurnal";
import { PARTIYASIZ, type SavdoManbasi, type SavdoQatori } from "@/domain/trade/savdoManbasi";
import { savdoVaraqYangi } from "./varaq";
import { faqatYozildimi, partiyaniAlmashtir, qatorniOchir, qatorQosh } from "./varaqQatorlari";
import { yangiQator } from "./yangiQator";

const T = "2026-01-15T08:00:00.000Z";
const qator = (turi: SavdoQatori["turi"], farq: Partial<SavdoQatori>) => ({
  ...yangiQator(turi, null, "q1"),
  ...farq,
});
const hodisa: KalkHodisasi = { t: T, q: "q1", m: "kg", a: "qosh", v: "12" };

test.each<[string, SavdoQatori, KalkHodisasi[], object | null]>([
  ["meat leaves its weight", qator("GOSHT", { miqdor: "1250,5" }), [], { n: "1 250,5" }],
  ["text that the server would refuse stays out", qator("GOSHT", { miqdor: "12kg" }), [], {}],
  [
    "weighed birds leave their live weight",
    qator("TIRIK", { miqdor: "5", vazn: "12" }),
    [hodisa],
    { n: "12" },
  ],
  ["eggs leave nothing", qator("TUXUM", { miqdor: "100" }), [], null],
])("a line taken out: %s", (_, q, jurnal, iz) => {
  const boshqa = yangiQator("TUXUM", null, "q2");
  const yangi = qatorniOchir({ qatorlar: [q, boshqa], jurnal }, "q1", T);
  expect(yangi.qatorlar).toEqual([boshqa]);
  const kutilgan = { t: T, q: "q1", m: "kg", a: "qator_ochirildi", ...iz };
  expect(yangi.jurnal).toEqual(iz ? [...jurnal, kutilgan] : undefined);
  expect(kalkJurnalTekshir(yangi.jurnal ?? []).xato).toBeNull();
  // the last line stays
  expect(qatorniOchir({ qatorlar: [q], jurnal }, "q1", T)).toEqual({});
});

test("another line stores what went without saying, and is of the same product", () => {
  const manba = { id: "tuxum", turi: "TUXUM", nom: "", boshMing: 5000, izoh: "dona" } satisfies SavdoManbasi;
  const mahsulot = { ...yangiQator("MAHSULOT", "MAHSULOT:p1"), productId: "p1" };
  const { qatorlar } = qatorQosh({ qatorlar: [yangiQator("TUXUM"), mahsulot] }, [manba], null);
  expect(qatorlar.map((q) => [q.turi, q.manbaId, q.productId])).toEqual([
    ["TUXUM", "tuxum", undefined],
    ["MAHSULOT", "MAHSULOT:p1", "p1"],
    ["MAHSULOT", "MAHSULOT:p1", "p1"],
  ]);
});

test("another batch for the sheet takes along the birds of the one before, and no others", () => {
  const manba = (id: string) =>
    ({ id, turi: "TIRIK", nom: "", boshMing: 5000, izoh: "bosh", broilerBatchId: id }) satisfies SavdoManbasi;
  const qatorlar = [
    qator("TIRIK", { manbaId: "b1" }),
    qator("TIRIK", { manbaId: "b3" }),
    qator("TIRIK", { manbaId: "sotilgan" }),
    qator("GOSHT", { manbaId: "g", soyishPartiya: "b1" }),
    qator("GOSHT", { manbaId: "g", soyishPartiya: PARTIYASIZ }),
  ];
  const yangi = partiyaniAlmashtir({ qatorlar }, "b2", [manba("b1"), manba("b2"), manba("b3")], "b1");
  expect(yangi.partiya).toBe("b2");
  expect(yangi.qatorlar.map((q) => [q.manbaId, q.soyishPartiya])).toEqual([
    [null, undefined],
    ["b3", undefined],
    [null, undefined],
    ["g", undefined],
    ["g", PARTIYASIZ],
  ]);
});

test("only what is typed into a line may reach the page late", () => {
  const v = savdoVaraqYangi("x", "", { id: "v", idem: "k", yaratildi: T }, [
    yangiQator("GOSHT", null, "q1"),
    yangiQator("GOSHT", null, "q2"),
  ]);
  const [q1, q2] = v.qatorlar as [SavdoQatori, SavdoQatori];
  expect(faqatYozildimi(v, { ...v, qatorlar: [q1, { ...q2, narx: "42000", miqdor: "5" }] })).toBe(true);
  for (const boshqa of [
    v,
    { ...v, yangiIsm: "A" },
    { ...v, chegirma: "5" },
    { ...v, qatorlar: [q1] },
    { ...v, qatorlar: [q2, q1] },
    { ...v, qatorlar: [q1, { ...q2, narx: "42000", manbaId: "m" }] },
    { ...v, qatorlar: [q1, { ...q2, soyilganBosh: "5" }] },
  ]) {
    expect(faqatYozildimi(v, boshqa)).toBe(false);
  }
});
