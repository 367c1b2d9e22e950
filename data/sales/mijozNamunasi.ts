/*
 * Builds sample documents from a few parameters and passes them through savdoMijozTafsiloti, so
 * that the fixture has the shape of a computed answer. It is computed once, when the module loads,
 * and its users share the same objects.
 */
import type { SanaKalit } from "@/domain/core/turlar";
import type { SavdoHujjati, SavdoHujjatQatori } from "@/domain/trade/hujjatMiqdori";
import { savdoMijozTafsiloti } from "@/domain/trade/mijozSavdosi";
import type { MijozHujjati, SavdoMijozTafsiloti } from "./javoblar";

/** A customer's answer for galleries and tests: one customer, a batch, three documents on three days. */

const MIJOZ = { id: "namuna", ism: "Anvar Qodirov", telefon: "935557788" };

/**
 * Derives the sums from the kilograms: 120 × 3 400 000 = 408 000 000 tiyin, of which 2% is 8 160
 * 000. A null percent stays null instead of becoming 0.
 */
const gosht = (kg: string, chegirmaFoiz: number | null): SavdoHujjatQatori => {
  const summaTiyin = Number(kg) * 3_400_000;
  const foizChegirmaTiyin = chegirmaFoiz && (summaTiyin * chegirmaFoiz) / 100;
  return {
    turi: "GOSHT",
    nom: "Go'sht",
    miqdor: kg,
    qaytarilganMiqdor: "0",
    bosh: null,
    vaznKg: null,
    narxTiyin: 3_400_000,
    narxBirligi: "KG",
    summaTiyin,
    chegirmaFoiz,
    foizChegirmaTiyin,
    chegirmaTiyin: foizChegirmaTiyin,
  };
};

/**
 * The day goes into the id, number and date as it stands, so it must have two digits.
 */
function hujjat(
  kun: string,
  qator: SavdoHujjatQatori,
  tolanganUlush: number,
  muddat: SanaKalit | null,
): SavdoHujjati {
  const jamiTiyin = qator.summaTiyin - (qator.chegirmaTiyin ?? 0);
  return {
    id: `s-${kun}`,
    raqam: `S-00${kun}`,
    sana: `2026-03-${kun}`,
    holat: "TASDIQLANGAN",
    muddat,
    mijozId: MIJOZ.id,
    jamiTiyin,
    tolanganTiyin: jamiTiyin * tolanganUlush,
    qaytarilganTiyin: 0,
    qaytganPulTiyin: 0,
    qatorlar: [qator],
  };
}

/**
 * Paid in full, half paid and late, unpaid but not yet due.
 */
const HUJJATLAR = [
  hujjat("05", gosht("120", 2), 1, null),
  hujjat("08", gosht("80", null), 0.5, "2026-03-10"),
  hujjat("12", gosht("45.5", 2.5), 0, "2026-03-26"),
];

/**
 * Payments are derived from the documents, so the two can't disagree, and unpaid ones add none.
 * The fixed bugun keeps the 10 March debt two days late whenever the tests run.
 */
export const SAVDO_MIJOZ_FIXTURE: SavdoMijozTafsiloti = savdoMijozTafsiloti(
  HUJJATLAR,
  HUJJATLAR.filter((h) => h.tolanganTiyin > 0).map((h) => ({
    saleId: h.id,
    sana: h.sana,
    summaTiyin: h.tolanganTiyin,
    usul: "Naqd kassa",
    avans: false,
  })),
  [],
  MIJOZ,
  {
    rejim: "butun",
    oraliq: { dan: "2026-02-06", gacha: "2026-03-12" },
    partiya: { id: "b-7", kod: "B-7", boshi: "2026-02-06", boshlangichYosh: 1 },
    bugun: "2026-03-12",
  },
);

export const fixtureHujjatlari = (sana: SanaKalit | null): MijozHujjati[] =>
  SAVDO_MIJOZ_FIXTURE.hujjatlar.filter((h) => sana == null || h.sana === sana);
