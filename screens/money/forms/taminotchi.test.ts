import { expect, test } from "vitest";
import type { HamkorKartasi } from "@/data/money/hamkorJavoblari";
import type { KreditorlarRoyxati } from "@/data/money/javoblar";
import type { PulHisobi } from "@/domain/trade/mablag";
import { BOSH_SANA_IZOH } from "./sanaIzoh";
import { type TaminotchiMaydonlari, taminotchiTanasi, taminotchiTolovi } from "./taminotchi";

const hujjat = (id: string, qarzTiyin: number) => ({
  id,
  raqam: id,
  tur: "PURCHASE" as const,
  sana: "2025-03-01",
  qarzTiyin,
});
const karta = {
  kind: "t",
  id: "t1",
  nom: "Zavod",
  taminotchi: {
    supplierId: "t1",
    beriladiTiyin: 80_000,
    hujjatlar: [hujjat("a", 30_000), hujjat("b", 50_000)],
  },
} as HamkorKartasi;
const kassa = { id: "k", nom: "Kassa", turi: "NAQD", qoldiqTiyin: 70_000, manfiyRuxsat: false } as PulHisobi;

function hisobla(maydon: Partial<TaminotchiMaydonlari>, manba: object = {}) {
  const m = {
    ...BOSH_SANA_IZOH,
    avansmi: false,
    kalit: "t:t1",
    hujjatId: null,
    xom: "600",
    hisobId: null,
    ...maydon,
  };
  const t = taminotchiTolovi(m, {
    boshKalit: null,
    hamkorlar: [],
    karta,
    kartaHolati: "tayyor",
    hisoblar: [kassa],
    kreditorlar: { taminotchi: { royxat: [] } } as unknown as KreditorlarRoyxati,
    hisobKeshi: { yangi: true },
    ...manba,
  });
  return { ...t, tana: taminotchiTanasi(m, t, "2025-03-05") };
}

test("a chosen document is paid first; one that is paid by now is forgotten", () => {
  expect(hisobla({ hujjatId: "b" })).toMatchObject({ tayyor: true, qoladi: 20_000, tana: { hujjatId: "b" } });
  expect(hisobla({ hujjatId: "eski" })).toMatchObject({ tayyor: true, tana: { hujjatId: null } });
  // Paid by another phone under the user's eyes, it takes its money along
  expect(hisobla({ hujjatId: "eski" }, { korilganHujjat: "eski" }).tayyor).toBe(false);
  expect(hisobla({ xom: "900" }, { hisobKeshi: { yangi: false } })).toMatchObject({
    tayyor: false,
    summaXatosi: expect.stringContaining("ortiqcha: 100"),
  });
});

test("balances block when fresh, and only warn when they are copies", () => {
  const kam = [{ ...kassa, qoldiqTiyin: 1 }];
  expect(hisobla({}, { hisoblar: kam }).tayyor).toBe(false);
  expect(hisobla({}, { hisoblar: kam, hisobKeshi: { yangi: false } }).tayyor).toBe(true);
});

test("another supplier's card is no card; once its load failed the server spreads the money", () => {
  expect(hisobla({ kalit: "t:t2" }, { kartaHolati: "yuklanmoqda" })).toMatchObject({
    tayyor: false,
    hujjatlar: null,
  });
  const fifo = hisobla({ kalit: "t:t2" }, { kartaHolati: "xato" });
  expect(fifo).toMatchObject({ tayyor: true, supplierId: "t2" });
  expect(fifo.tana).not.toHaveProperty("hujjatId");
});

test("no advance while something is owed", () => {
  expect(hisobla({ avansmi: true })).toMatchObject({ tayyor: false, ochiqQarz: 80_000 });
  const qarzsiz = { ...karta, taminotchi: { ...karta.taminotchi, beriladiTiyin: 0, hujjatlar: [] } };
  expect(hisobla({ avansmi: true }, { karta: qarzsiz })).toMatchObject({
    tayyor: true,
    tana: { sabab: "AVANS", summaTiyin: 60_000, kassaId: "k" },
  });
});
