/*
 * Types keys into the calculator sheet and checks what comes of it: the display, the journal of
 * events and the blocks of weighings built from that journal. A helper turns a string of keys into
 * the final state, its journal and the same journal with a confirmation at the end. Blocks are
 * made from the confirmed journal, because the replay gives none without a tasdiq event.
 */
import { describe, expect, test } from "vitest";
import { KALK_BOSH, type KalkAmali, type KalkHolat } from "@/domain/core/kalkulyator";
import { type KalkHodisasi, type KalkMaydoni, kalkJurnalTekshir } from "./kalkJurnal";
import {
  kalkMosKelmaslikMatni,
  kalkSatriMatni,
  kalkTorBloklari,
  kalkTorIzohi,
  kalkTorJamiMatni,
  kalkTorSarlavhaMatni,
} from "./kalkTor";
import {
  boshKalkNatijasi,
  boshKalkOstki,
  boshMatni,
  kalkTasdiqHodisasi,
  kalkTugmaHodisasi,
  kalkVaraqAmal,
  matnSigdir,
  varaqKorinishi,
} from "./kalkVaraq";

const T = "2025-03-05T08:30:00Z";
const AMALLAR: Record<string, KalkAmali> = {
  ",": { tur: "vergul" },
  "−": { tur: "ayir" },
  "×": { tur: "kopaytir" },
  "%": { tur: "foizla" },
  "±": { tur: "ishora" },
  "+": { tur: "qosh", vaqt: T },
  "<": { tur: "ochir" },
  A: { tur: "tozala", hammasi: true },
};

/** Presses the keys and keeps the journal, as a caller does. */
function ter(tugmalar: string, m: KalkMaydoni = "kg", q = "q1") {
  let h: KalkHolat = KALK_BOSH;
  const jurnal: KalkHodisasi[] = [];
  for (const t of tugmalar) {
    const amal = AMALLAR[t] ?? { tur: "raqam", r: t };
    const keyingi = kalkVaraqAmal(h, amal, m);
    // The event is made from the states before and after the key, so h may move on only below. A
    // key that makes no event leaves the journal as it was.
    const hodisa = kalkTugmaHodisasi({ m, amal, oldingi: h, keyingi, vaqt: T });
    if (hodisa) jurnal.push({ q, ...hodisa });
    h = keyingi;
  }
  return { h, jurnal, tasdiqlangan: [...jurnal, { q, ...kalkTasdiqHodisasi(h, m, T) }] };
}

test("the display follows what is typed and what was added", () => {
  const korinish = (tugmalar: string) => varaqKorinishi(ter(tugmalar).h);
  expect(korinish("")).toMatchObject({ holat: "bosh", katta: "0", lenta: [], soni: 0, tasdiqOchiq: false });
  // The hanging × isn't reckoned: 5 + 12 = 17, and the 12 still being typed counts as the second
  // weighing.
  expect(korinish("5+12×")).toMatchObject({ holat: "yozilmoqda", katta: "12 ×", soni: 2, natija: "17" });
  expect(korinish("5+12×3+")).toMatchObject({
    holat: "qoshildi",
    katta: "12 × 3",
    lenta: ["5", "12 × 3"],
    izoh: "qo'shildi · keyingisini yozing",
    ifoda: "5 + 12 × 3 +",
  });
});

// A key that would pass 100 or add a third decimal is dropped, as are the signs and the plus, so
// 5−×%±+5 leaves 55.
test.each([
  ["1000", "100"],
  ["100,5", "100,"],
  ["99,999", "99,99"],
  ["5−×%±+5", "55"],
  ["5<", ""],
])("percent: %s leaves %j", (tugmalar, joriy) => {
  expect(ter(tugmalar, "foiz").h).toEqual({ tortishlar: [], joriy });
});

test("a percent of nothing can't be confirmed", () => {
  expect(["", "0", "12,"].map((t) => varaqKorinishi(ter(t, "foiz").h, "foiz"))).toMatchObject([
    { katta: "0", tasdiqOchiq: false, soni: 0 },
    { katta: "0", tasdiqOchiq: false, holat: "yozilmoqda" },
    { katta: "12", tasdiqOchiq: true, soni: 1, birlik: "%" },
  ]);
});

describe("the journal", () => {
  test("holds weighings added, taken back and cleared, and passes the sale's own check", () => {
    // The result beside a weighing taken back still holds it: 41,5 is 37,5 + 4. Clearing carries
    // no result.
    const { tasdiqlangan, jurnal } = ter("12,5×3+4+−<<<A7+");
    expect(tasdiqlangan.map(({ a, v, n }) => [a, v, n])).toEqual([
      ["qosh", "12,5×3", "37,5"],
      ["qosh", "4", "41,5"],
      ["ochir", "4", "41,5"],
      ["ochir", "12,5×3", "37,5"],
      ["tozala", "12,5 × 3", undefined],
      ["qosh", "7", "7"],
      ["tasdiq", "7", undefined],
    ]);
    expect(kalkJurnalTekshir(tasdiqlangan).xato).toBeNull();
    // toEqual treats a missing key and an undefined one alike, so this asks that n be left out.
    expect(jurnal.every((h) => !("n" in h) || h.n !== undefined)).toBe(true);
    expect(kalkTasdiqHodisasi(ter("5", "foiz").h, "foiz", T)).toEqual({ t: T, m: "foiz", a: "foiz", v: "5" });
  });

  test("a weighing typed with a needless zero is found again when it is taken back", () => {
    // The replay finds a weighing by equal text, so both events must say 12,5; with 12,50 in one
    // of them it would stay among the terms.
    const [blok] = kalkTorBloklari(ter("12,50+<<<<<9+").tasdiqlangan, []);
    expect(blok?.tortishlar).toEqual([
      { had: "12,5", ochirilgan: true },
      { had: "9", ochirilgan: false },
    ]);
  });

  test("long texts are cut at a whole term", () => {
    // The last 10 characters would begin with a bare plus, so the cut moves on to 100. A lone
    // number just loses its front digits.
    expect(matnSigdir("12,5 × 3 + 100 + 7", 10)).toBe("100 + 7");
    expect(matnSigdir("12345678", 4)).toBe("5678");
    expect(matnSigdir("1 + 2", 5)).toBe("1 + 2");
  });
});

test("heads are whole", () => {
  const natija = (t: string) => boshKalkNatijasi(ter(t, "bosh").h);
  expect([natija("10×3"), natija("2,5"), natija("")]).toEqual([
    { bosh: 30, xato: null },
    { bosh: null, xato: "Bosh butun son bo'lsin" },
    { bosh: 0, xato: null },
  ]);
  expect([
    boshMatni(0),
    boshMatni(1200),
    boshKalkOstki("miqdor", "Tovuq"),
    boshKalkOstki("x", "Tovuq"),
  ]).toEqual(["", "1200", "Tovuq · sotiladigan bosh", "Tovuq · so'yilgan bosh"]);
});

test("the weighings of a sent sale, line by line", () => {
  // A TIRIK line is compared by vaznKg, so 118 is told against 120,5. The other goes by miqdor,
  // which rounds to 120.5 at three decimals and so matches.
  const qatorlar = [
    { id: "q1", nom: "Tirik tovuq", turi: "TIRIK", vaznKg: "118", miqdor: "50" },
    { id: "q2", nom: "Go'sht", turi: "GOSHT", vaznKg: null, miqdor: "120.50000000000001" },
  ];
  const bir = kalkTorBloklari(ter("120,5+3+<<").tasdiqlangan, qatorlar);
  expect(bir).toMatchObject([{ sarlavha: "Tirik tovuq", birlik: "kg", jami: "120,5", hadlar: ["120,5"] }]);
  expect(kalkTorIzohi(bir)).toBe("1 ta qo'shildi · 1 ta o'chirildi");
  expect(kalkMosKelmaslikMatni(bir, qatorlar)).toBe("tarozi 120,5 kg · hujjat 118 kg — tahrirda o'zgardi");
  const ikkinchi = kalkTorBloklari(ter("120,5+", "kg", "q2").tasdiqlangan, qatorlar);
  expect(kalkMosKelmaslikMatni(ikkinchi, qatorlar)).toBeNull();
  const bosh = kalkTorBloklari(ter("25+", "bosh", "yoq").tasdiqlangan, qatorlar);
  expect(bosh).toMatchObject([{ sarlavha: "o'chirilgan qator", jami: "25" }]);
  // Two blocks in kg have no common total. Beside heads the single kg block is told, and heads
  // only when they stand alone.
  expect([[...bir, ...ikkinchi], [...bir, ...bosh], bosh, []].map(kalkTorJamiMatni)).toEqual([
    null,
    "120,5 kg",
    "25 bosh",
    null,
  ]);
  // Without a kg block the document's 12.5 steps in; with one, its own 120,5 wins over 118.
  expect([kalkSatriMatni([], 12.5), kalkSatriMatni(null, null), kalkSatriMatni(bir, 118)]).toEqual([
    "0 tortish · = 12,5 kg",
    "Urilgan kg",
    "1 tortish · = 120,5 kg",
  ]);
  expect(kalkTorSarlavhaMatni({ hujjatSana: "2025-03-05", tasdiqVaqt: T, sotuvchi: " Ali " })).toBe(
    "05.03 · yozildi 13:30 · Ali",
  );
});
