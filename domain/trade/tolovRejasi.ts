/*
 * Turns a list of open documents into a day-by-day cash forecast from today to a horizon. A single
 * pass checks the documents and sorts them into overdue, undated, or a line under their due date;
 * a second pass walks the days in date order and carries the balance forward. Overdue and undated
 * sums are reported apart, and of these just the overdue payables can touch the balance. One bad
 * document throws, so no partial plan is returned.
 */
import { kodTaqqosla } from "@/domain/core/matn";
import { kunQosh, sanaKalitMi } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";

/** Whether overdue payables count as payments due now. */
export const KECHIKKAN_TOLOV_REJAGA_KIRADI = true;

type Kontragent = { id: string; nom: string };

/** One open document; the amount is never negative, its direction is in `yonalish`. */
export type RejaHujjati = {
  id: string;
  nom: string;
  kontragent: Kontragent;
  yonalish: "OLINADIGAN" | "BERILADIGAN";
  qoldiqTiyin: number;
  muddat: SanaKalit | null;
};

/**
 * Documents of one day that share direction, counterparty id and name, added up; `hujjatIdlar`
 * keeps their ids in input order.
 */
export type RejaQatori = {
  tur: "KIRIM" | "TOLOV";
  nom: string;
  kontragent: Kontragent;
  summaTiyin: number;
  hujjatSoni: number;
  hujjatIdlar: string[];
};

export type RejaKuni = {
  sana: SanaKalit;
  qatorlar: RejaQatori[];
  kirimTiyin: number;
  tolovTiyin: number;
  qoldiqKeyinTiyin: number;
};

type Jami = { kirimTiyin: number; tolovTiyin: number; soni: number };

/**
 * `kunlar` holds just the days that have a line, so a day without movement is absent, not zero.
 */
export type TolovRejasi = {
  bugun: SanaKalit;
  kun: number;
  gacha: SanaKalit;
  hozirTiyin: number;
  kutilganKirimTiyin: number;
  rejadagiTolovTiyin: number;
  kutiladiganQoldiqTiyin: number;
  kechikkan: Jami;
  muddatsiz: Jami;
  kunlar: RejaKuni[];
};

function hujjatTekshir({ qoldiqTiyin, yonalish, muddat }: RejaHujjati): void {
  if (!Number.isSafeInteger(qoldiqTiyin)) {
    throw new RangeError(`qoldiq: tiyin butun son bo'lishi shart (${qoldiqTiyin})`);
  }
  if (qoldiqTiyin < 0) {
    throw new RangeError(`tolovRejasi: qoldiq manfiy bo'lmaydi (${qoldiqTiyin}) — yo'nalish \`yonalish\` da`);
  }
  // Checked at run time too, because the plan treats whatever isn't "OLINADIGAN" as a payment.
  if (yonalish !== "OLINADIGAN" && yonalish !== "BERILADIGAN") {
    throw new RangeError(`tolovRejasi: noma'lum yonalish ${yonalish}`);
  }
  if (muddat != null && !sanaKalitMi(muddat)) {
    throw new RangeError(`tolovRejasi: muddat kaliti buzuq (${muddat})`);
  }
}

/** Expected receipts and payments of the coming days, and the balance after each. */
export function tolovRejasi(
  hujjatlar: readonly RejaHujjati[],
  bugun: SanaKalit,
  kun: number,
  hozirTiyin: number,
  kechikkanKiradi = KECHIKKAN_TOLOV_REJAGA_KIRADI,
): TolovRejasi {
  if (!sanaKalitMi(bugun)) throw new RangeError(`tolovRejasi: bugun kaliti buzuq (${bugun})`);
  if (!Number.isSafeInteger(kun) || kun < 0) {
    throw new RangeError(`tolovRejasi: kun manfiy bo'lmagan butun son (${kun})`);
  }
  if (!Number.isSafeInteger(hozirTiyin)) {
    throw new RangeError(`hozir: tiyin butun son bo'lishi shart (${hozirTiyin})`);
  }
  // The last day belongs to the window: with `kun` 0 the plan covers today alone.
  const gacha = kunQosh(bugun, kun);
  const kechikkan: Jami = { kirimTiyin: 0, tolovTiyin: 0, soni: 0 };
  const muddatsiz: Jami = { kirimTiyin: 0, tolovTiyin: 0, soni: 0 };
  const kunlar = new Map<SanaKalit, Map<string, RejaQatori>>();
  for (const hujjat of hujjatlar) {
    hujjatTekshir(hujjat);
    const { id, nom, kontragent, yonalish, qoldiqTiyin, muddat } = hujjat;
    if (qoldiqTiyin === 0) continue;
    const tur = yonalish === "OLINADIGAN" ? "KIRIM" : "TOLOV";
    // Date keys compare as text, which gives calendar order for the year-month-day form. A
    // document due today isn't overdue.
    if (muddat == null || muddat < bugun) {
      const jami = muddat == null ? muddatsiz : kechikkan;
      jami[tur === "KIRIM" ? "kirimTiyin" : "tolovTiyin"] += qoldiqTiyin;
      jami.soni++;
      continue;
    }
    // Documents past the horizon are dropped without entering any total.
    if (muddat > gacha) continue;
    const qatorlar = kunlar.get(muddat) ?? new Map<string, RejaQatori>();
    kunlar.set(muddat, qatorlar);
    // Encoding the parts as a JSON array keeps their borders, so no character inside a name can
    // make two different lines share a key.
    const kalit = JSON.stringify([tur, kontragent.id, nom]);
    const qator = qatorlar.get(kalit) ?? {
      tur,
      nom,
      kontragent,
      summaTiyin: 0,
      hujjatSoni: 0,
      hujjatIdlar: [],
    };
    qatorlar.set(kalit, qator);
    qator.summaTiyin += qoldiqTiyin;
    qator.hujjatSoni++;
    qator.hujjatIdlar.push(id);
  }

  const kechikkanTolov = kechikkanKiradi ? kechikkan.tolovTiyin : 0;
  // Overdue payables leave the balance before the first day, so `qoldiqKeyinTiyin` already
  // reflects them there. Overdue receipts aren't counted on.
  let qoldiq = hozirTiyin - kechikkanTolov;
  let kutilganKirimTiyin = 0;
  let rejadagiTolovTiyin = kechikkanTolov;
  // The callback changes the running balance and totals, so the days must be sorted before they
  // are mapped.
  const rejaKunlari = [...kunlar.keys()].sort().map((sana): RejaKuni => {
    const qatorlar = [...kunlar.get(sana)!.values()].sort(
      (a, b) =>
        kodTaqqosla(a.tur, b.tur) ||
        b.summaTiyin - a.summaTiyin ||
        kodTaqqosla(a.kontragent.nom, b.kontragent.nom) ||
        kodTaqqosla(a.nom, b.nom),
    );
    const jami = { KIRIM: 0, TOLOV: 0 };
    for (const { tur, summaTiyin } of qatorlar) jami[tur] += summaTiyin;
    kutilganKirimTiyin += jami.KIRIM;
    rejadagiTolovTiyin += jami.TOLOV;
    qoldiq += jami.KIRIM - jami.TOLOV;
    return { sana, qatorlar, kirimTiyin: jami.KIRIM, tolovTiyin: jami.TOLOV, qoldiqKeyinTiyin: qoldiq };
  });
  return {
    bugun,
    kun,
    gacha,
    hozirTiyin,
    kutilganKirimTiyin,
    rejadagiTolovTiyin,
    kutiladiganQoldiqTiyin: qoldiq,
    kechikkan,
    muddatsiz,
    kunlar: rejaKunlari,
  };
}
