/*
 * Sets eggs in the incubators on fixed days before today, then writes the checks, moves, hatch and
 * climate readings that followed. The two halves meet only through the farm's list of incubations:
 * the second takes them by position, so the placements must have been written from the oldest day
 * to the newest. Counts are read back from the farm between steps, so each step starts from what
 * the earlier ones left.
 */
import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { tirikBosh } from "../ledger";
import type { Inkubatsiya, Xojalik } from "../turlar";
import { inkubatsiyaAhvoli } from "../views/inkubatsiyaAhvoli";
import { inkChiqishYoz, inkKochirishYoz, muhitYoz, taqsimlashYoz, tekshiruvYoz } from "../writes/inkubator";
import { mijozTuxumYoz, qoyishYoz } from "../writes/qoyish";
import { nasllimi, qoyilishgaTayyor } from "../writes/tuxum";
import type { Hayot } from "./hayot";

/** Days before today: one hatch is overdue, one has chicks left, one is a customer's, one awaits its hatcher. */
export const QOYISHLAR: Record<number, (h: Hayot, sana: SanaKalit) => void> = {
  [-24]: (h, sana) => qoy(h, sana, "a-1", 4_200, "A-01 — A-28"),
  [-23]: (h, sana) => qoy(h, sana, "a-2", 2_400, "B-01 — B-16"),
  [-19]: (h, sana) => qoy(h, sana, "a-1", 4_500, "A-31 — A-60"),
  [-16]: (h, sana) => mijoznikiniQoy(h, sana),
  [-12]: (h, sana) => qoy(h, sana, "a-1", 7_800, "A-61 — A-112"),
};

/** The farm's own eggs, the oldest first. */
function qoy(h: Hayot, sana: SanaKalit, apparatId: string, jami: number, lotoklar: string): void {
  // What is still to be found, lowered as the lots are walked. For 4,200 eggs and lots with 3,000
  // and 2,500 ready, the first gives 3,000, the second 1,200 and later ones nothing.
  let kerak = jami;
  const manbalar = h.x.lotlar.flatMap((lot) => {
    const miqdor = kerak > 0 && nasllimi(h.x, lot) ? Math.min(kerak, qoyilishgaTayyor(h.x, lot)) : 0;
    kerak -= miqdor;
    return miqdor > 0 ? { eggLotId: lot.id, miqdor } : [];
  });
  // When the lots run short, the total falls to what was really gathered, so it stays equal to the
  // sum of the sources.
  const tana = { egasi: "OZ", soat: "08:00", apparatId, jami: jami - kerak, lotoklar, manbalar };
  qoyishYoz(h.yozuvchi(sana, 12, "olim"), { ...tana, sana });
}

function mijoznikiniQoy(h: Hayot, sana: SanaKalit): void {
  // The receipt comes first because the placement names its id as the source. Of the 1,200 eggs
  // received, 1,000 are set.
  const qabul = mijozTuxumYoz(h.yozuvchi(sana, 9, "dilnoza"), {
    mijozId: "m-2",
    sana,
    soni: 1_200,
    nasl: "Mahalliy zot",
    lot: "MX-007",
    xizmatHaqiTiyin: 180_000_000,
  });
  qoyishYoz(h.yozuvchi(sana, 12, "olim"), {
    sana,
    egasi: "MIJOZ",
    soat: "14:30",
    apparatId: "a-2",
    jami: 1_000,
    lotoklar: "B-40 — B-46",
    manbalar: [{ mijozQabulId: qabul.id, miqdor: 1_000 }],
  });
}

/** What has been done to the eggs since. */
export function inkubatsiyaIshlari(h: Hayot, x: Xojalik, bugun: SanaKalit): void {
  // Same order as the placements: days -24, -23, -19, -16 and -12. The cast checks nothing, so
  // with fewer than five the missing ones would be undefined.
  const [kechikkan, chiqqan, kochadigan, mijozniki, yangi] = x.inkubatsiyalar as [
    Inkubatsiya,
    Inkubatsiya,
    Inkubatsiya,
    Inkubatsiya,
    Inkubatsiya,
  ];
  const kuni = (i: Inkubatsiya, kun: number) => kunQosh(i.qoyilganSana, kun);
  const ol = (kun: SanaKalit) => h.yozuvchi(kun, 10, "olim");
  // The newest batch is left out and gets no check. From 4,200 eggs, 252 are written as clear and
  // 84 as stopped.
  for (const i of [kechikkan, chiqqan, kochadigan, mijozniki]) {
    const sana = kuni(i, 10);
    const tekshirilgan = inkubatsiyaAhvoli(x, i).apparatdagi;
    const tiniq = Math.round(tekshirilgan * 0.06);
    const toxtagan = Math.round(tekshirilgan * 0.02);
    const tana = { sana, soat: "09:00", lotok: i.lotoklar, usul: "YORUG", qamrov: "TOLIQ" };
    tekshiruvYoz(ol(sana), i, { ...tana, tekshirilgan, tiniq, toxtagan });
  }
  // The batch of day -19 would reach its day 18 only yesterday and is left unmoved, which is why
  // it still awaits its hatcher.
  for (const i of [kechikkan, chiqqan]) {
    const sana = kuni(i, 18);
    const kochirilgan = inkubatsiyaAhvoli(x, i).apparatdagi;
    const tana = { sana, soat: "08:00", qabulApparatId: "a-3", kochirilgan, lotoklar: "H guruh" };
    inkKochirishYoz(ol(sana), i, tana);
  }
  // Only the second batch hatches, two days ago. The first passed day 21 three days ago with no
  // hatch written, and so is overdue.
  const sana = kuni(chiqqan, 21);
  const uruglangan = inkubatsiyaAhvoli(x, chiqqan).apparatdagi;
  const chiqqanJami = Math.round(uruglangan * 0.93);
  const saralangan = 38;
  // Healthy chicks are the remainder, so the two parts add up to the hatch: 2,000 eggs give 1,860
  // chicks, 38 culled and 1,822 healthy.
  const son = { uruglangan, chiqqanJami, saralangan, soglom: chiqqanJami - saralangan };
  inkChiqishYoz(ol(sana), chiqqan, { sana, ...son });
  // Read after the hatch is written, and capped so that no more chicks are lost than are alive.
  taqsimlashYoz(ol(sana), chiqqan, { turi: "NOBUD", bosh: Math.min(12, tirikBosh(x, chiqqan.id) ?? 0) });
  for (const [i, haroratC, namlik] of [
    [yangi, "37.6", "55"],
    [kochadigan, "37.5", "54.5"],
    [kechikkan, "37.1", "68"],
  ] as const) {
    const kecha = kunQosh(bugun, -1);
    const tana = { sana: kecha, soat: "18:00", haroratC, namlik, aylantirish: "TEKSHIRILDI" };
    muhitYoz(ol(kecha), i, { ...tana, favqulodda: "YOQ" });
  }
}
