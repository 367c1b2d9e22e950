import { expect, test } from "vitest";
import type { PulJurnalQatori } from "@/data/money/javoblar";
import { jurnalYoli } from "@/data/money/yollar";
import { BOSH_FILTR } from "@/domain/trade/jurnalFiltri";
import { bekorHolati } from "./bekorHolati";
import { bekorJumlasi, tasirQatorlari } from "./bekorTasiri";
import { jurnalQatoriKorinishi } from "./jurnalQatori";

const tekis = (matn: string) => matn.replaceAll("\u00a0", " ");

const qator: PulJurnalQatori = {
  id: "1",
  harakatIdlar: ["1"],
  sana: "2025-03-05",
  vaqt: "2025-03-05T09:05:00.000Z",
  turi: "CHIQIM",
  holat: "TASDIQLANGAN",
  bekor: false,
  neytral: false,
  summaTiyin: 125_000,
  raqam: "T-1",
  nom: "Xarid toʻlovi",
  chip: "TOLOV",
  hisob: { id: "k", nom: "Kassa" },
  manzilHisob: null,
  kontragent: { id: "t", nom: "Zavod" },
};

test.each<[Partial<PulJurnalQatori>, string, string, string]>([
  [{}, "T-1 • Zavod", "Xarid toʻlovi • Tasdiqlangan", "−1 250"],
  [
    { harakatIdlar: ["1", "2", "3"], turi: "KIRIM" },
    "T-1 +2 • Zavod",
    "Xarid toʻlovi • Tasdiqlangan",
    "+1 250",
  ],
  [
    { neytral: true, kontragent: null, manzilHisob: { id: "b", nom: "Bank" } },
    ...(["T-1 • Kassa → Bank", "Ichki oʻtkazma • Tasdiqlangan", "1 250"] as const),
  ],
  [{ kontragent: null, chip: null }, "T-1 • Xarid toʻlovi", "Kassa • Tasniflanmagan", "−1 250"],
  [{ holat: "BEKOR", chip: null }, "T-1 • Zavod", "Xarid toʻlovi • Bekor qilingan", "1 250"],
  [{ turi: "KIRIM", summaTiyin: null }, "T-1 • Zavod", "Xarid toʻlovi • Tasdiqlangan", "—"],
])("the row of %j", (ozgarish, nom, izoh, summa) => {
  const k = jurnalQatoriKorinishi({ ...qator, ...ozgarish });
  expect([k.nom, k.izoh, tekis(k.summa)]).toEqual([nom, izoh, summa]);
  expect(k.a11y.includes("yashirin")).toBe(summa === "—");
});

test("what the journal asks the server for", () => {
  const yol = (f: object, s: object = {}) =>
    jurnalYoli(
      { ...BOSH_FILTR, ...f },
      { oraliq: { dan: "2025-03-01", gacha: "2025-03-31" }, faqatTayyor: false, q: "", ...s },
    ).replace("/pul/jurnal?", "");
  const oy = "dan=2025-03-01&gacha=2025-03-31";
  expect(yol({ tur: "TOLOV", summaDan: "12,5" })).toBe(`${oy}&tur=TOLOV&summaDan=1250`);
  expect(yol({ partiya: { id: "b", nom: "B" } }, { q: " ali " })).toBe("partiyaId=b&q=ali");
  expect(yol({}, { faqatTayyor: true })).toBe(`${oy}&holat=TASDIQLANGAN`);
  expect(yol({ holat: "BEKOR" }, { faqatTayyor: true })).toBe(`${oy}&holat=BEKOR`);
});

test("what a void undoes", () => {
  const tasir = {
    hisoblar: [{ hisobId: "k", nom: "Kassa", tiyin: -130_000 }],
    mijozQarziTiyin: 100_000,
    mijozAvansiTiyin: -30_000,
    taminotchiQarziTiyin: 0,
    taminotchiAvansiTiyin: 0,
  };
  expect(tekis(bekorJumlasi("Toʻlov", tasir))).toBe(
    "Toʻlov bekor qilinsa, mijoz qarzi 1 000 soʻmga qayta oshadi, mijoz avansi 300 soʻmga kamayadi.",
  );
  expect(tasirQatorlari(tasir).map((q) => [q.yorliq, q.tiyin])).toEqual([
    ["Kassa", -130_000],
    ["Mijoz qarzi", 100_000],
    ["Mijoz avansi", -30_000],
  ]);
  const faqatHisob = { ...tasir, mijozQarziTiyin: 0, mijozAvansiTiyin: 0 };
  expect(bekorJumlasi("Oʻtkazma", faqatHisob)).toContain("hisob qoldiqlari asl holiga qaytadi.");
});

test("why a void can't be", () => {
  const mumkin = { bekorMumkin: { ok: true, sabab: null } };
  const yopiq = { ...mumkin, yopiqPartiyalar: [{ kod: "K-12" }] };
  expect(bekorHolati(mumkin, true)).toEqual({ mumkin: true, sabab: null });
  expect(bekorHolati(mumkin, false).sabab).toBe("Hujjatni bekor qilish ruxsati yoʻq");
  expect(bekorHolati(yopiq, true)).toEqual({
    mumkin: false,
    sabab: "Partiya K-12 yopilgan — avval partiyani qayta oching",
  });
});
