import { expect, test } from "vitest";
import type { PulJurnalQatori } from "@/data/money/javoblar";
import type { PulHisobi } from "@/domain/trade/mablag";
import { harakatKorinishi, hisobIzohi, hisoblarniSarala } from "./hisobMatnlari";
import { summaKorinishi } from "./summaKorinishi";

const hisob = (turi: string, qoshimcha: Partial<PulHisobi> = {}) =>
  ({ id: turi, turi, active: true, valyuta: "UZS", ...qoshimcha }) as PulHisobi;

test("accounts: cash first, cards with the banks, the archive apart", () => {
  const hisoblar = [
    hisob("KARTA"),
    hisob("BANK"),
    hisob("NAQD"),
    hisob("BANK", { id: "eski", active: false }),
  ];
  const idlar = (arxiv: boolean, filtr: "HAMMASI" | "NAQD" | "BANK") =>
    hisoblarniSarala(hisoblar, { arxiv, filtr }).map(({ id }) => id);
  expect(idlar(false, "HAMMASI")).toEqual(["NAQD", "BANK", "KARTA"]);
  expect(idlar(false, "BANK")).toEqual(["BANK", "KARTA"]);
  expect([idlar(true, "HAMMASI"), idlar(true, "NAQD")]).toEqual([["eski"], []]);
});

test.each([
  [hisob("KARTA", { rekvizit: "8600 1234 5678 9012" }), "•••• 9012 • UZS"],
  [hisob("BANK", { rekvizit: "12-3" }), "Bank • UZS"],
  [hisob("NAQD", { rekvizit: "123456" }), "NAQD • UZS"],
])("%j is told apart by its number", (h, izoh) =>
  expect(hisobIzohi(h, [{ kalit: "BANK", nom: "Bank" }])).toBe(izoh),
);

test("a movement of the account, written and spoken", () => {
  const h = {
    nom: "Sotuv toʻlovi",
    turi: "KIRIM",
    chip: "SOTUV",
    vaqt: "2024-03-05T09:00:00Z",
    bekor: false,
    kontragent: { id: "m", nom: "Lazzat" },
    summaTiyin: 150_000,
  } as PulJurnalQatori;
  const korinish = (x: Partial<PulJurnalQatori>) => {
    const { summa, summaTur, a11y } = harakatKorinishi({ ...h, ...x });
    return [summa, summaTur, a11y].join(" | ").replaceAll("\u00a0", " ");
  };
  const boshi = "Lazzat, Sotuv toʻlovi • 14:00";
  expect(korinish({})).toBe(`+1 500 | kirim | ${boshi}, kirim 1 500 soʻm`);
  expect(korinish({ chip: "OTKAZMA" })).toBe(`+1 500 | oddiy | ${boshi}, kirim 1 500 soʻm`);
  expect(korinish({ bekor: true })).toBe(`+1 500 | bekor | ${boshi}, kirim 1 500 soʻm, bekor qilingan`);
  expect(korinish({ turi: "CHIQIM", summaTiyin: null })).toBe(`−— | oddiy | ${boshi}, chiqim yashirin`);
});

test.each([
  [100, { yashirin: true }, "•••", "Naqd, yashirin"],
  [null, { yashirin: false }, "—", "Naqd, yashirin"],
  [null, { yashirin: true, kutilmoqda: true }, "…", "Naqd, yuklanmoqda"],
  [-150_000_000, { yashirin: false }, "−1,5 mln", "Naqd, −1 500 000 soʻm"],
])("the centre shows %s with %j as %s", (tiyin, sozlama, qiymat, a11y) => {
  const korinish = summaKorinishi("Naqd", tiyin, sozlama);
  expect(korinish.qiymat).toBe(qiymat);
  expect(korinish.a11y.replaceAll("\u00a0", " ")).toBe(a11y);
});
