import { expect, test } from "vitest";
import type { PodaSarfOynasi } from "../daily/javoblar";
import type { SuvKursi, SuvOynaJavobi } from "./javoblar";
import { KalitliQism } from "./kalitliQism";
import {
  ekrandagiKurslar,
  formaKursIzohi,
  formaKursNomalum,
  formaSuvTanasi,
  OFLAYN_KURS_MATNI,
  VAKSINA_KURS_MATNI,
  vaksinaSaqlashniTosadimi,
} from "./kurslar";
import { kunsizOyna, oflaynSuvOynasi } from "./oynalar";
import { aralashmaQatorlari, kunKorinishi } from "./tarix";

const soat = (s: number) => new Date(Date.UTC(2026, 5, 10, s)).toISOString();
const ms = (s: number) => Date.parse(soat(s));
const KUN = "2026-06-10";

const kurs = (id: string, boshi: number, oxiri: number | null, toxtatildi: number | null = null) =>
  ({
    id,
    boshlandi: soat(boshi),
    tugaydi: oxiri === null ? null : soat(oxiri),
    toxtatildi: toxtatildi === null ? null : soat(toxtatildi),
  }) as SuvKursi;
const KURSLAR = [
  kurs("a", 2, 10),
  kurs("cheksiz", 2, null),
  kurs("ertaroq", 2, 20, 6),
  kurs("keyin", 12, 20),
];
const oyna = (o: Partial<SuvOynaJavobi> = {}) =>
  ({
    serverVaqt: soat(8),
    bugunmi: true,
    kursQaytish: null,
    vaksina: null,
    faolKurslar: KURSLAR,
    ...o,
  }) as SuvOynaJavobi;
const vaksina = (berish: boolean) =>
  ({ amallar: { berish, tugatish: false, bekor: false } }) as SuvOynaJavobi["vaksina"];

/** The phone's clock is an hour slow: the window came at 7 on it, at 8 on the server's. */
const yoz = (o: SuvOynaJavobi, qurilma: number, kun = KUN) =>
  formaSuvTanasi(o, { kun, bugun: KUN, olingan: ms(7), qurilmaHozir: ms(qurilma) });

test.each([
  ["runs by the server's clock", oyna(), 8, KUN, ["a", "cheksiz"]],
  ["ended while the page stood open", oyna(), 9, KUN, ["cheksiz"]],
  [
    "a server that leaves nulls out",
    oyna({
      kursQaytish: undefined,
      vaksina: undefined,
      faolKurslar: [{ id: "cheksiz", boshlandi: soat(2) } as SuvKursi],
    }),
    8,
    KUN,
    ["cheksiz"],
  ],
  ["pause after a vaccination", oyna({ kursQaytish: { gacha: soat(10) } }), 8, KUN, []],
  ["the pause is over", oyna({ kursQaytish: { gacha: soat(10) } }), 9, KUN, ["cheksiz"]],
  ["vaccine in the water", oyna({ vaksina: vaksina(false) }), 8, KUN, []],
  ["a vaccination of the user's own, in the day's form", oyna({ vaksina: vaksina(true) }), 8, KUN, []],
  [
    "a past day takes all of its courses",
    oyna({ bugunmi: false }),
    8,
    "2026-06-09",
    KURSLAR.map((k) => k.id),
  ],
])("courses of a record: %s", (_nom, o, qurilma, kun, kurslar) => {
  expect(yoz(o, qurilma, kun)).toEqual({ kurslar, yozildi: soat(qurilma + 1) });
});

test("an open card stays; an open vaccination of one's own blocks the record", () => {
  const idlar = ekrandagiKurslar(KURSLAR, { kun: KUN, bugun: KUN, hozir: ms(11), ochiqKurs: "a" });
  expect(idlar.map((k) => k.id)).toEqual(["a", "cheksiz"]);
  expect(vaksinaSaqlashniTosadimi(vaksina(true), true)).toBe(true);
  expect(vaksinaSaqlashniTosadimi(vaksina(true), false)).toBe(false);
  expect(vaksinaSaqlashniTosadimi(vaksina(false), true)).toBe(false);
});

test("a repeat carries the part that was built first, though the window has come since", () => {
  const qismlar = new KalitliQism<ReturnType<typeof formaSuvTanasi>>();
  const kunlar = { kun: KUN, bugun: KUN, olingan: null, qurilmaHozir: ms(8) };
  const birinchi = qismlar.ol("k1", () => formaSuvTanasi(null, kunlar));
  expect(birinchi).toEqual({ yozildi: soat(8) });
  expect(qismlar.ol("k1", () => yoz(oyna(), 9))).toBe(birinchi);
  expect(formaKursNomalum(true, oyna(), qismlar.oxirgi())).toBe(true);
  expect(qismlar.ol("k2", () => yoz(oyna(), 8)).kurslar).toHaveLength(2);
  expect(formaKursNomalum(true, null, qismlar.oxirgi())).toBe(false);
  expect(formaKursNomalum(false, null, null)).toBe(false);
});

test("the toast names why a record goes without medicine that is being given", () => {
  const izoh = (o: SuvOynaJavobi | null, qurilma = 8) => {
    const lahza = { kun: KUN, bugun: KUN, olingan: ms(7), qurilmaHozir: ms(qurilma) };
    return formaKursIzohi(true, o, formaSuvTanasi(o, lahza), lahza);
  };
  expect(izoh(null)).toEqual([OFLAYN_KURS_MATNI]);
  expect(izoh(oyna())).toBeNull();
  expect(izoh(oyna({ vaksina: vaksina(false) }))).toEqual([VAKSINA_KURS_MATNI]);
  expect(izoh(oyna({ vaksina: vaksina(true), faolKurslar: [kurs("a", 2, 10)] }), 9)).toBeNull();
});

test("the substitute window takes water without courses; of yesterday's copy the day's own goes, the age counts on", () => {
  const sarf = {
    poda: { kod: "T-02", xona: null, yosh: 30 },
    yoshBirlik: "hafta",
    bugungiQayd: { sana: KUN, suvLitr: null },
  } as unknown as PodaSarfOynasi;
  expect(oflaynSuvOynasi(sarf, true, soat(8))).toMatchObject({
    sarlavha: { kod: "T-02", xona: "", yosh: 30, yoshBirlik: "hafta" },
    kun: { litr: null, marta: 0 },
    amallar: { kurs: false, vaksina: false, suv: true },
    oflaynZaxira: true,
  });
  const nusxa = (yoshBirlik: "kun" | "hafta") => {
    const sarlavha = { kod: "B-024", xona: "", yosh: 27, yoshBirlik };
    return kunsizOyna(oyna({ sana: KUN, sarlavha, vaksina: vaksina(true) }), "2026-06-12");
  };
  expect([nusxa("kun"), nusxa("hafta")].map((o) => o.sarlavha.yosh)).toEqual([29, 27]);
  // Open when the network went, and nobody can finish it without one
  expect(vaksinaSaqlashniTosadimi(nusxa("kun").vaksina, true)).toBe(false);
});

test("a day of the history: latest first, unreadable times last, a record before a withdrawal of its minute", () => {
  const yozuv = { yozilganSana: KUN, miqdor: 28.466_666, holat: "FAOL" };
  const kun = kunKorinishi(
    {
      sana: KUN,
      jami: 1250,
      soni: 2,
      yosh: 30,
      yozuvlar: [
        { ...yozuv, id: "1", yozilganSoat: "08:00" },
        { ...yozuv, id: "2", yozilganSoat: "09:00", suvTuri: "VAKSINA", holat: "BEKOR" },
      ],
      suvsizlar: [
        { boshlandi: soat(4), daqiqa: 90 },
        { boshlandi: "?", daqiqa: 0 },
      ],
    } as unknown as Parameters<typeof kunKorinishi>[0],
    "2026-06-11",
    "hafta",
  );
  expect(kun).toMatchObject({ sarlavha: "10 iyun", yosh: "30-hafta" });
  expect(kun.qatorlar.map((q) => [q.soat, q.matn, q.qoshimcha, q.bekor])).toEqual([
    ["09:00", "28,467 l", "vaksina", true],
    ["09:00", "Suv to'xtatildi", "1 soat 30 daq", false],
    ["08:00", "28,467 l", null, false],
    ["—", "Suv to'xtatildi", null, false],
  ]);
});

test("a shortage has a line of its own under its additive", () => {
  const aralashma = { nom: "Vitamin C", rang: "sariq", dozaMatn: "1 g / 1 l", birlik: "g" } as const;
  expect(
    aralashmaQatorlari({
      aralashma: [
        { ...aralashma, miqdor: 1250.5, kamomadMatn: "Vitamin C yetmadi: 0,4 kg" },
        { ...aralashma, miqdor: 0.1 + 0.2 },
      ],
    }),
  ).toEqual([
    { nom: "Vitamin C", qiymat: "1 g / 1 l · 1 250,5 g" },
    { nom: "Vitamin C yetmadi", qiymat: "0,4 kg" },
    { nom: "Vitamin C", qiymat: "1 g / 1 l · 0,3 g" },
  ]);
});
