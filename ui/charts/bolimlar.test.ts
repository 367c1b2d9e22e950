/*
 * Checks the texts, colours and numbers that the section charts, the table of days and the day
 * card make from the same kind of day records. `bolim` builds a section from partial days, and
 * `oqish` runs one of its days through the reading line the way a caller must, with the comparison
 * mode taken from the whole section. The last test goes further along the path: sections become
 * table rows through `kunJadvali`, and those rows become cards.
 */
import { expect, test } from "vitest";
import type { AnalitikaBolimJavobi, AnalitikaJavobi } from "@/data/analytics/javoblar";
import { kunJadvali } from "@/data/analytics/kunJadvali";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import type { AnalitikaKuni, MeyorRangi } from "@/domain/core/turlar";
import { analitikaKunlari } from "@/testing/analitika";
import { bolimGrafigi, bolimSarlavhasi } from "./bolimGrafigi";
import { bolimOqishQatori, bolimSolishtirishRejimi } from "./bolimOqishi";
import { haroratChipi, haroratGrafigi, haroratOqishQatori } from "./haroratGrafigi";
import { haroratX, kunKartaQatorlari, kunKartaSarlavhasi } from "./kunKartasi";

/**
 * Formatted numbers contain non-breaking spaces; they become plain ones here so that expected
 * strings can be typed normally. A missing text becomes null.
 */
const matn = (m: string | null | undefined) => m?.replaceAll("\u00a0", " ") ?? null;

const NOM = { suv: ["Suv", "l"], yem: ["Yem", "kg"], nobud: ["Chiqim", "bosh"] } as const;

/** Days from 7 May on, the first 12 days old. */
function bolim(kalit: AnalitikaBolimi, kunlar: Partial<AnalitikaKuni>[], holatlar?: MeyorRangi[]) {
  // A section outside `NOM` uses its key as its name and gets °C, so the weight section below
  // carries that unit too.
  const [nom, birlik] = kalit in NOM ? NOM[kalit as keyof typeof NOM] : [kalit, "°C"];
  return {
    bolim: kalit,
    nom,
    birlik,
    ...(holatlar && { holatlar }),
    kunlar: analitikaKunlari("2025-05-07", 12, kunlar),
  } satisfies AnalitikaBolimJavobi;
}

function oqish(b: AnalitikaBolimJavobi, i: number, holat: MeyorRangi | null = null) {
  const sozlama = { bolim: b.bolim, birlik: b.birlik, solishtir: bolimSolishtirishRejimi(b), holat };
  const { asosiy, ogish, ...qolgani } = bolimOqishQatori(b.kunlar[i]!, { ...sozlama, yoshBirlik: "kun" });
  return [matn(asosiy), matn(ogish), qolgani.holat];
}

test("water: per head as soon as one day has heads", () => {
  // The second day has a total but no value per head, and the third is today with a norm that must
  // stay out of its texts.
  const b = bolim("suv", [
    { jami: 1234.5, boshga: 85, meyor: 90 },
    { jami: 1300.1000000000001, farq: 65.60000000000014 },
    { jami: 600, boshga: 40, meyor: 95, bugunmi: true },
  ]);
  const g = bolimGrafigi(b, "kun");
  // The day without heads is a gap, not 1300.1, because litres can't stand on an axis of ml per
  // head.
  expect([g.sarlavha, g.meyorBor, g.nuqtalar.map((n) => n.qiymat)]).toEqual([
    "Suv · ml / bosh",
    true,
    [85, null, 40],
  ]);
  expect(g.nuqtalar.map((n) => matn(n.izoh))).toEqual([
    "07.05 · 12-kun · 85 ml / bosh · 1 234,5 l · me'yor 90 ml",
    "08.05 · 13-kun · 1 300,1 l",
    "Bugun · 14-kun · 40 ml / bosh · 600 l (hozircha)",
  ]);
  // The change is a share of the day before: 1300.1 − 65.6 = 1234.5, and 65.6 / 1234.5 is 5.3%.
  // The other two days have no `farq` and show a dash.
  expect(b.kunlar.map(g.chipMatn)).toEqual(["—", "▲ 5,3%", "—"]);
  // 85 against 90 is −5.6%. The second day falls back to its total, and today gets no deviation
  // although 40 is far below 95.
  expect([0, 1, 2].map((i) => oqish(b, i))).toEqual([
    ["12-kun · 85 ml / bosh · me'yor 90 ml", "me'yordan past · −5,6%", "yashil"],
    ["13-kun · 1 300,1 l", null, null],
    ["14-kun · bugun · 40 ml / bosh (hozircha)", null, null],
  ]);
  // No day has a value per head here, so the chart shows totals and the norm of 90 disappears from
  // the point.
  const jamida = bolim("yem", [{ jami: 12.5, meyor: 90 }, {}]);
  expect(bolimGrafigi(jamida, "hafta").nuqtalar[0]).toMatchObject({
    qiymat: 12.5,
    meyor: null,
    xYorliq: "07.05",
  });
  expect([bolimSarlavhasi(jamida, "kun"), oqish(jamida, 1)[0]]).toEqual([
    "Yem · kg",
    "13-kun · kiritilmagan",
  ]);
});

test("mortality: percent of the live heads", () => {
  // The norm of 17 is in hundredths of a percent. The second day has no percentage, so only its
  // count can be shown.
  const b = bolim("nobud", [{ jami: 3, foiz: 0.25, meyor: 17, tirikBosh: 1200 }, { jami: 2 }]);
  const g = bolimGrafigi(b, "kun");
  expect([g.sarlavha, g.nuqtalar[0]!.meyor, g.oqMatn(0.25), g.holatlar]).toEqual([
    "Chiqim · % tirikdan",
    0.17,
    "0,25",
    ["qizil", null],
  ]);
  expect(matn(g.nuqtalar[0]!.izoh)).toBe("07.05 · 12-kun · 0,25% · 3 bosh · me'yor 0,17%");
  // Mortality takes its colour from the argument, hence the "qizil" passed in. The deviation is
  // (0.25 − 0.17) / 0.17, or 47.1%.
  expect([oqish(b, 0, "qizil"), oqish(b, 1)]).toEqual([
    ["12-kun · 0,25% / kun · me'yor 0,17%", "me'yordan yuqori · +47,1%", "qizil"],
    ["13-kun · 2 bosh", null, null],
  ]);
});

test("temperature: chips with a norm and without", () => {
  // One day for each way through `haroratChipi`: below the norm, exactly on it, no norm but a
  // change from the day before, and no temperature at all.
  const b = bolim("harorat", [
    { jami: 24.5, meyor: 26 },
    { jami: 26, meyor: 26 },
    { jami: 20, farq: 0.8000000000000007 },
    { meyor: 26 },
  ]);
  // The third day loses the "yashil" passed in, since a change from yesterday says nothing about a
  // norm. Its floating-point tail is rounded away.
  expect(b.kunlar.map((kun) => haroratChipi(kun, "yashil"))).toEqual([
    { holat: "yashil", matn: "−1,5 °C" },
    { holat: "yashil", matn: "0 °C" },
    { holat: null, matn: "▲ 0,8 °C" },
    null,
  ]);
  const { nuqtalar } = haroratGrafigi({ ...b, haroratKunlari: [{ min: 21, max: 27.5, soni: 3 }] }, "kun");
  expect(matn(nuqtalar[0]!.izoh)).toBe(
    "07.05 · 12-kun · 24,5 °C · me'yor 26 °C · eng past 21 °C · eng yuqori 27,5 °C · 3 marta",
  );
  const { asosiy, ogish } = haroratOqishQatori(b.kunlar[0]!, "yashil", "kun");
  expect([matn(asosiy), matn(ogish)]).toEqual([
    "12-kun · 24,5 °C · me'yor 26 °C",
    "me'yordan past · −1,5 °C",
  ]);
});

test("the table of days, and one of them as a card", () => {
  const bugun = { bugunmi: true };
  // Only the sections are filled in, so the cast goes through `Partial`; anything else the table
  // came to read would be undefined here.
  const javob = {
    bolimlar: [
      bolim("suv", [
        { jami: 12.3, tirikBosh: 5000, meyor: 250, boshga: 280 },
        { jami: 45.6, tirikBosh: 5000, meyor: 250, boshga: 220 },
        { jami: 50, meyor: 250, tirikBosh: 5000, boshga: 10, ...bugun },
      ]),
      bolim("nobud", [{ jami: 6, foiz: 0.12, tirikBosh: 5000, meyor: 10 }]),
      bolim("harorat", [
        { jami: 29.5, meyor: 30 },
        { jami: 24.35, meyor: 28 },
        bugun,
        { yosh: null, jami: 22, meyor: 28 },
      ]),
      bolim("vazn", [{ jami: 1235, meyor: 1200 }], ["yashil"]),
    ],
  } as Partial<AnalitikaJavobi> as AnalitikaJavobi;
  // Today's row comes last, even after 10.05. That day has no age, so its date takes the place of
  // the age and `sana` is null.
  const { qatorlar, jami } = kunJadvali(javob, "kun");
  expect(qatorlar.map((q) => [q.kun, q.sana])).toEqual([
    ["12-kun", "07.05"],
    ["13-kun", "08.05"],
    ["10.05", null],
    ["14-kun", "09.05"],
  ]);
  // The norm is for the whole flock: 250 ml × 5000 heads = 1250 l. The colours fit the per-head
  // values instead, 280 and 220 against 250, and today has none.
  const { suv, nobud, gradus, vazn } = qatorlar[0]!.katak;
  expect([matn(suv.n), suv.holat, qatorlar[1]!.katak.suv.holat, qatorlar[3]!.katak.suv.holat]).toEqual([
    "1 250",
    "sariq",
    "qizil",
    null,
  ]);
  // A norm of 10 is 0.10%, which for 5000 heads allows 5 deaths.
  expect([nobud.f, nobud.fIzoh, nobud.n, nobud.nIzoh, nobud.holat]).toEqual([
    "6",
    "0,12%",
    "5",
    "0,10%",
    "sariq",
  ]);
  expect([gradus.f, gradus.n, qatorlar[1]!.katak.gradus.f, vazn.f]).toEqual([
    "29,5",
    "28–32",
    "24,4",
    "1,24 kg",
  ]);
  // Today's 50 l are left out of the sum: 12.3 + 45.6 = 57.9. The temperature norm is a mean, (30
  // + 28 + 28) / 3 = 28.7, and weight shows its latest value.
  expect([jami.suv.f, jami.gradus.n, jami.vazn.fIzoh, jami.vazn.nIzoh, jami.yem.f]).toEqual([
    "57,9",
    "28,7",
    "Oxirgi",
    "12-kun",
    "—",
  ]);

  expect(kunKartaSarlavhasi(qatorlar[0]!)).toBe("07.05 · 12-KUN");
  // The norm stands at 0.62 of the bar, so 6 deaths against 5 fill 6 / 5 × 0.62 = 0.74.
  // Temperature has no filling, as it is drawn as a point.
  expect(
    kunKartaQatorlari(qatorlar[0]!).map((q) => [matn(q.meyor), q.toldirish?.toFixed(2), q.chip?.matn]),
  ).toEqual([
    ["me'yor 1 250 l", "0.01", "▼ 99,0%"],
    [null, undefined, undefined],
    ["me'yor ≤ 5 bosh", "0.74", "0,12%"],
    ["me'yor 28–32 °C", undefined, undefined],
    ["me'yor 1,20 kg", "0.64", "▲ 2,9%"],
  ]);
  expect(kunKartaQatorlari(qatorlar[3]!)[0]).toMatchObject({ hozircha: true, chip: null });
  // Values beyond either end are held at 1 and 0, and a value equal to its norm lands on the
  // norm's mark.
  expect([haroratX(36, 30), haroratX(99, 30), haroratX(30, 30), haroratX(0, 30)]).toEqual([1, 1, 0.62, 0]);
});
