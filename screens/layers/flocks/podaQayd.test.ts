import { expect, test } from "vitest";
import type { PodaKunlikQaydKorinishi } from "@/data/layers/javoblar";
import { BOSH_PODA_QAYDI, podaQaydHukmi, podaQaydKuni } from "./podaQayd";

const yem = (id: string, qoldiqKg: number | null = 900) => ({ id, nom: id, qoldiqKg });
const K: PodaKunlikQaydKorinishi = {
  sana: "2025-03-01",
  poda: { kod: "T-07", ochiq: true, joylashganSana: null },
  qayd: { yemKg: 500, suvLitr: null, ortachaVaznKg: 1.7, haroratC: null },
  yemSoni: 1,
  suvSoni: 0,
  yemlar: [yem("a"), yem("b")],
  oxirgiYemMahsulotId: null,
  tarix: [],
};

const SAQLA = "Qaydni saqlash";
const NOL = "Majburiy: 0 dan katta son kiriting";
const ISSIQ = "Harorat −40…60 °C oralig'ida bo'lsin";
test.each([
  [{}, null, {}, SAQLA, false],
  [{ suvLitr: "12,5" }, null, { suvLitr: 12.5 }, SAQLA, true],
  // Which of two feeds it was must be said
  [{ yemKg: "30" }, null, { yemKg: 30 }, SAQLA, false],
  [{ yemKg: "30" }, "b", { yemKg: 30 }, SAQLA, true],
  [{ yemKg: "0", suvLitr: "5" }, "b", { yemKg: 0, suvLitr: 5 }, NOL, false],
  // The day has its weight; the temperature may be 0, but not unreadable
  [{ ortachaVaznKg: "1,9" }, null, {}, SAQLA, false],
  [{ haroratC: "0" }, null, { haroratC: 0 }, SAQLA, true],
  [{ haroratC: "20,123", suvLitr: "5" }, null, { suvLitr: 5 }, SAQLA, false],
  // Without its comma the server would refuse it, and the day's water with it
  [{ haroratC: "225", suvLitr: "5" }, null, { haroratC: 225, suvLitr: 5 }, ISSIQ, false],
])("typed %j with feed %j: the record carries %j", (matnlar, yemTuri, qiymatlar, matn, ochiq) => {
  const hukm = podaQaydHukmi({ ...BOSH_PODA_QAYDI, ...matnlar }, K, yemTuri);
  expect([hukm.qiymatlar, hukm.tugma]).toEqual([qiymatlar, { matn, ochiq }]);
});

test("yesterday's stored day closes nothing today; its totals are unknown, its feeds are not", () => {
  const [k, jamisiz] = podaQaydKuni(K, "2025-03-02");
  expect([k.qayd.ortachaVaznKg, jamisiz, k.yemlar]).toEqual([null, true, K.yemlar]);
  // A server may also leave out what isn't entered
  for (const kun of [k, { ...k, qayd: {} }])
    expect(podaQaydHukmi({ ...BOSH_PODA_QAYDI, ortachaVaznKg: "1,9" }, kun, null).tugma.ochiq).toBe(true);
});
