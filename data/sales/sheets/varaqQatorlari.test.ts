import { expect, test } from "vitest";
import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import { kalkJurnalTekshir } from "@/domain/trade/kalkJurnal";
import { PARTIYASIZ, type SavdoManbasi, type SavdoQatori, tirikManbaId } from "@/domain/trade/savdoManbasi";
import type { XojalikBirligi } from "../../today/javoblar";
import { varaqPartiyasi } from "../savdoPartiyasi";
import { savdoVaraqYangi } from "./varaq";
import { faqatYozildimi, partiyaniAlmashtir, qatorgaYoz, qatorniOchir, qatorQosh } from "./varaqQatorlari";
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

const manba = (turi: SavdoManbasi["turi"], id: string, farq: Partial<SavdoManbasi> = {}): SavdoManbasi => ({
  id,
  turi,
  nom: id,
  boshMing: 5000,
  izoh: "",
  ...farq,
});
const tiriki = (id: string) => manba("TIRIK", tirikManbaId(id), { broilerBatchId: id });
const birlik = (id: string): XojalikBirligi => ({ id, turi: "BROYLER", kod: id, xona: null, izoh: null });
const partiyasiz = { birlik: null, partiyaId: null, partiyaYoq: false };
const partiyada = (id: string) => ({ birlik: birlik(id), partiyaId: id, partiyaYoq: false });

test("another line stores what went without saying, and is of the same product", () => {
  const mahsulot = { ...yangiQator("MAHSULOT", "MAHSULOT:p1"), productId: "p1" };
  const toldiruvchi = { ...partiyasiz, manbalar: [manba("TUXUM", "tuxum")] };
  const { qatorlar } = qatorQosh({ qatorlar: [yangiQator("TUXUM"), mahsulot] }, toldiruvchi);
  expect(qatorlar.map((q) => [q.turi, q.manbaId, q.productId])).toEqual([
    ["TUXUM", "tuxum", undefined],
    ["MAHSULOT", "MAHSULOT:p1", "p1"],
    ["MAHSULOT", "MAHSULOT:p1", "p1"],
  ]);
});

test("figures keep the batch and the source that they were typed beside", () => {
  const qatorlar = [qator("TIRIK", {}), qator("GOSHT", { kalit: "q2", manbaId: "g" })];
  const b1da = { ...partiyada("b1"), manbalar: [tiriki("b1"), tiriki("b2")] };
  const yozilgan = qatorgaYoz({ qatorlar }, "q1", { narx: "25000" }, b1da);
  // The first batch is sold out and closed, another one selected
  const b2da = { ...partiyada("b2"), manbalar: [tiriki("b2")] };
  expect(qatorgaYoz(yozilgan, "q1", { miqdor: "5" }, b2da)).toEqual({
    partiya: "b1",
    qatorlar: [
      { ...qatorlar[0], manbaId: tirikManbaId("b1"), narx: "25000", miqdor: "5" },
      { ...qatorlar[1], soyishPartiya: "b1" },
    ],
  });
});

test("with a flock selected, a batch has to be named first, and the birds typed before are that batch's", () => {
  const qatorlar = [qator("TIRIK", {}), qator("GOSHT", { kalit: "q2", manbaId: "g" }), yangiQator("TUXUM")];
  const podada = {
    manbalar: [manba("TIRIK", "PODA:p:URGOCHI", { flockId: "p" }), manba("TUXUM", "tuxum"), tiriki("b1")],
    birlik: { ...birlik("p"), turi: "TUXUMCHI" as const },
    partiyaId: null,
    partiyaYoq: true,
  };
  const yozilgan = qatorgaYoz({ qatorlar }, "q1", { miqdor: "5" }, podada);
  expect(partiyaniAlmashtir(yozilgan, "b1", null).qatorlar).toEqual([
    { ...qatorlar[0], miqdor: "5", manbaId: tirikManbaId("b1") },
    qatorlar[1],
    { ...qatorlar[2], manbaId: "tuxum" },
  ]);
});

test("a sheet is booked to its own batch, else to the one whose birds it names, else to the selected one", () => {
  const birliklar = ["b1", "b2", "b3"].map(birlik);
  const partiyasi = (partiya: string | undefined, manbaId: string | null) =>
    varaqPartiyasi({ partiya, qatorlar: [qator("TIRIK", { manbaId })] }, [tiriki("b2")], birliklar, "b1").id;
  const b2niki = tirikManbaId("b2");
  expect([partiyasi("b3", b2niki), partiyasi(undefined, b2niki), partiyasi(undefined, null)]).toEqual([
    "b3",
    "b2",
    "b1",
  ]);
});

test("another batch for the sheet takes along the birds of the one before, and no others", () => {
  const tirik = (manbaId: string | null) => qator("TIRIK", { manbaId });
  const gosht = (soyishPartiya: string | null) => qator("GOSHT", { manbaId: "g", soyishPartiya });
  const qatorlar = [
    ...["yopilgan", "b1", "b3"].map((id) => tirik(tirikManbaId(id))),
    ...[null, "PODA:p:XOROZ"].map(tirik),
    ...["yopilgan", "b1", "b3", null, PARTIYASIZ].map(gosht),
    qator("TUXUM", { manbaId: "lot" }),
  ];
  const yangi = partiyaniAlmashtir({ partiya: "yopilgan", qatorlar }, "b2", "b1");
  expect(yangi.partiya).toBe("b2");
  expect(yangi.qatorlar.map((q) => (q.turi === "GOSHT" ? q.soyishPartiya : q.manbaId))).toEqual([
    ...["b2", "b2", "b3", "b2"].map(tirikManbaId),
    "PODA:p:XOROZ",
    ...[undefined, undefined, "b3", undefined, PARTIYASIZ],
    "lot",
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
