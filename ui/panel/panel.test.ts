import { expect, test } from "vitest";
import { panelKoeffitsiyenti } from "@/ui/page/sigdirish";
import { kundalikPanel } from "@/ui/theme/tokenlar";
import { qaydBlokH, qaydKorinarQatorlar, vaznKartaBalandligi } from "./balandlik";
import { bosishKengaytmasi, koeffitsiyent } from "./olch";
import { podaSarfManzili } from "./podaManzillari";
import { chiqimIzohi, chiqimJami, oqimQatoriKorinadi, vaznBanneri, vaznBugunKartasi } from "./vaznKartasi";
import { type YemZaxirasi, yemZaxiraKorinishi } from "./yemPlitkasi";

test.each([
  [640, 360, 1, 1, false],
  [640, 320, 1, 320 / 360, false],
  [2000, 900, 1, 1.12, false],
  [380, 360, 1, 0.6, true],
  [380, 360, 1.5, 0.81, true],
  [634, 360, 1.1, 1, false],
  [634, 360, 1.2, 1.08, true],
])("a room of %d × %d with letters ×%d: scale %d, scrolls %j", (h, w, shrift, kk, aylanadi) => {
  const { tanlov, holat, hero, qaydVazn, statlar, amal } = kundalikPanel.broyler;
  const bloklar = [tanlov, holat, hero, qaydVazn, statlar, amal].map((b) => ({ h: b }));
  const natija = panelKoeffitsiyenti(koeffitsiyent(h, w, bloklar), shrift, kundalikPanel.kMin);
  expect(natija).toEqual({ kk: expect.closeTo(kk), aylanadi });
});

test("heights of the cards, and how far a thumb may miss", () => {
  const qaydlar = [{}, { nobud: null }, { yemKg: null, nobud: 3 }, { yemKg: 1, suvLitr: 2, nobud: null }];
  expect(qaydlar.map((q) => qaydBlokH(qaydKorinarQatorlar(q)))).toEqual([108, 146, 184, 228]);
  expect(vaznKartaBalandligi()).toBeCloseTo(83.2);
  expect([32, 33, 48].map((h) => bosishKengaytmasi(h)?.top)).toEqual([8, 8, undefined]);
});

const kun = {
  bugungiVazn: null,
  otganKun: false,
  nasl: "Ross 308",
  yosh: 21,
  faol: true,
  bugun: "2026-03-05",
};
const vazn = { g: 1062, meyorG: 1000, holat: "sariq", matn: "1,06 kg" } as const;

test.each([
  [{ yosh: 21 }, { tur: "kun", qiymat: "bugun o'lchanmagan", izoh: "me'yor 1,01 kg" }],
  [{ yosh: 23 }, { tur: "oddiy", izoh: "me'yor 1,17 kg · keyingi 10.03" }],
  [{ yosh: 23, rejim: "HAR_KUNI" }, { tur: "kun" }],
  [
    { yosh: null, rejim: "HAR_KUNI" },
    { tur: "oddiy", izoh: null, a11y: "O'rtacha vazn: bugun o'lchanmagan" },
  ],
  [
    { faol: false, otganKun: true },
    { tur: "oddiy", qiymat: "o'lchanmagan", izoh: "me'yor 1,01 kg" },
  ],
  [
    { bugungiVazn: vazn },
    {
      chip: "▲ 6,2%",
      olchagich: {
        bandChap: expect.closeTo(33.33),
        bandEni: expect.closeTo(33.33),
        nuqta: expect.closeTo(70.67),
      },
      a11y: "O'rtacha vazn: bugun, 1,06 kg, ▲ 6,2% yuqori, me'yor 1,00 kg",
    },
  ],
  [{ bugungiVazn: { ...vazn, g: 800, holat: "qizil" } }, { chip: "▼ 20,0%", olchagich: { nuqta: 0 } }],
  [{ bugungiVazn: { ...vazn, g: 1034, holat: "yashil" } }, { chip: "me'yorda" }],
  [{ bugungiVazn: { ...vazn, meyorG: null } }, { chip: null, olchagich: null, meyorMatn: null }],
])("the weight card of %j", (farq, kutilgan) => {
  const karta = vaznBugunKartasi({ ...kun, rejim: "HAFTALIK", ...farq } as Parameters<
    typeof vaznBugunKartasi
  >[0]);
  expect(karta).toMatchObject(kutilgan);
});

test("the week's weighing asks for a hundred birds, or all there are", () => {
  const matn = (tirikBosh: number | null) => vaznBanneri({ ...kun, rejim: "HAFTALIK", tirikBosh })?.matn;
  expect([40, null, 9000].map(matn)).toEqual([
    "40 bosh · 3 joydan · donalab",
    "100 bosh · 3 joydan · donalab",
    "100 bosh · 3 joydan · donalab",
  ]);
});

test("heads lost and moved", () => {
  const kunlar = [
    { nobud: 3, alohidaNobud: 2, alohidaSaralandi: 1 },
    { nobud: 0 },
    { nobud: null, alohidaNobud: 4 },
    {},
  ];
  expect(kunlar.map(chiqimJami)).toEqual([6, 0, null, undefined]);
  expect(chiqimIzohi({ saralandi: 2, kochirilibKetdi: 1500 })).toBe(
    "shundan saralandi 2 · Ko'chib ketdi −1\u00a0500",
  );
  expect(chiqimIzohi({ saralandi: 0, kochirilibKetdi: 0 })).toBeNull();
  const qatorlar = [
    { kalit: "nobud", son: 0 },
    { kalit: "kochdi", son: 0 },
    { kalit: "kochdi", son: 5 },
    { kalit: "nobud" },
  ];
  expect(qatorlar.map(oqimQatoriKorinadi)).toEqual([true, false, true, false]);
});

test.each<[YemZaxirasi, object]>([
  [
    { qoldiqKg: 1250.5, kun: 12.7, kam: false },
    { nom: "Yem zaxirasi", qiymat: "1 250,5 kg", osti: ["12 kunga yetadi"], ostiRanglar: ["yaxshi"] },
  ],
  [
    { qoldiqKg: 80, kun: 0.4, kam: true, xonaKg: 20, yemNom: " Start " },
    { nom: "Start", osti: ["1 kundan kam qoldi", "Xonada 20 kg"], ostiRanglar: ["yomon", "yomon"] },
  ],
  [
    { qoldiqKg: -12.5, xonaKg: 5, kam: false },
    { nom: "Yem minusda", qiymat: "−12,5 kg", minus: true, ostiRanglar: ["yomon"] },
  ],
  [
    { qoldiqKg: 9, yetadi: true, kam: true },
    { osti: ["so'yishgacha yetadi"], rang: "yaxshi" },
  ],
  [
    { qoldiqKg: 300, cheklangan: true, xonaKg: -4, kun: 3 },
    { qiymat: "300 kg", osti: ["Xonada −4 kg"], rang: null, ostiRanglar: ["yomon"] },
  ],
  [{ yemNom: "  " }, { nom: "Yem zaxirasi", qiymat: "Ma'lumot yo'q", soz: true, rang: null, osti: [] }],
  // a figure that the server divided
  [{ qoldiqKg: -1.8333333 }, { qiymat: "−1,833 kg" }],
])("the feed tile of %j", (zaxira, kutilgan) => expect(yemZaxiraKorinishi(zaxira)).toMatchObject(kutilgan));

test("a flock's feed of a past day goes to that day's record", () => {
  expect(podaSarfManzili("podaYem", "t-1", null)).toEqual({ nom: "podaYem", flockId: "t-1" });
  expect(podaSarfManzili("podaYem", "t-1", "2026-03-04")).toEqual({
    nom: "podaQayd",
    flockId: "t-1",
    sana: "2026-03-04",
  });
});
