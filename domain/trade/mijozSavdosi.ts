/*
 * Turns sale documents into a customer's page: totals, days and one card per document.
 * savdoMijozTafsiloti runs the whole path in memory: it picks the customer's documents, sums them,
 * then has the cards made newest first. savdoMijozSahifasi takes the summary as given, so its
 * totals may cover more documents than its cards. Payments and returns come from the caller and
 * are matched to documents by saleId.
 */
import { kalitBoyicha } from "@/domain/core/jadval";
import { kodTaqqosla } from "@/domain/core/matn";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { sotuvQarzi } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  hisobKgYigma,
  hujjatMiqdori,
  type QatorTafsiloti,
  qatorSofKgi,
  type SavdoHujjati,
  type SavdoKgXulosasi,
  savdoKgXulosasi,
  tafsilotQatori,
} from "./hujjatMiqdori";
import {
  davrHujjatlari,
  type HujjatHolati,
  hujjatChegirmasi,
  hujjatHolati,
  jamiHisobla,
  type OraliqJavobi,
  oraliqJavobi,
  type PartiyaJavobi,
  partiyaJavobi,
  QAYTARISH_ORTIQ,
  SAVDO_NAQD_ID,
  SAVDO_NAQD_ISM,
  type SavdoDavri,
  type SavdoJamlari,
  type SavdoKuni,
  type SavdoMijozi,
  savdoKunlari,
} from "./savdoXulosasi";

export interface SavdoTolovYozuvi {
  saleId: string | null;
  sana: SanaKalit;
  summaTiyin: number;
  usul: string;
  /** Paid into the customer's advance: such payments are not listed on documents. */
  avans: boolean;
}

export interface SavdoQaytarishYozuvi {
  saleId: string | null;
  /** Paid back in money, and put to the customer's advance. */
  pulTiyin: number;
  avansTiyin: number;
}

/**
 * sofTiyin is the total less returns, olindiTiyin the payments less the money that went back. Sums
 * that contradict each other are kept as they are and explained in ogoh.
 */
export interface MijozHujjati {
  id: string;
  raqam: string;
  sana: SanaKalit;
  muddat: SanaKalit | null;
  sofTiyin: number;
  olindiTiyin: number;
  qarzTiyin: number;
  holat: HujjatHolati;
  qatorlar: QatorTafsiloti[];
  chegirma: { tiyin: number; foiz: number | null };
  tolovlar: { sana: SanaKalit; tiyin: number; usul: string }[];
  qaytarildi: { pulTiyin: number; avansTiyin: number };
  /** Paid out of the customer's advance. */
  avansdanTiyin: number;
  /**
   * Date of the latest listed payment, so money paid into the advance doesn't move it; null
   * without payments.
   */
  oxirgiTolovSana: SanaKalit | null;
  ogoh: string | null;
  miqdor: { goshtKg: number; tirikKg: number; jamiKg: number; bosh: number; dona: number };
  kalkBor: boolean;
  versiya: number;
  tahrirSana: string | null;
  hisobKgE7: number | null;
  tahrirMumkin: boolean;
  /** Its weights may be edited: every line is billed by the kilogram. */
  kgTahrirMumkin: boolean;
}

export interface MijozXulosasi {
  jami: SavdoJamlari;
  kunlar: (SavdoKuni & Omit<SavdoKgXulosasi, "jamiKg">)[];
  umumiy: SavdoKgXulosasi;
}

export interface MijozTafsiloti extends MijozXulosasi {
  partiya: PartiyaJavobi | null;
  oraliq: OraliqJavobi | null;
  mijoz: SavdoMijozi;
  oxirgiTolovSana: SanaKalit | null;
  hujjatlar: MijozHujjati[];
}

export function savdoMijozHujjatlari(
  hujjatlar: readonly SavdoHujjati[],
  mijoz: SavdoMijozi,
  davr: SavdoDavri,
): SavdoHujjati[] {
  // Cash sales have no customer of their own: their documents carry a null mijozId, so the
  // stand-alone cash id has to become null before comparing.
  const mijozId = mijoz.id === SAVDO_NAQD_ID ? null : mijoz.id;
  return davrHujjatlari(hujjatlar, davr.oraliq).filter((h) => h.mijozId === mijozId);
}

export function savdoMijozJami(hujjatlar: readonly SavdoHujjati[]): SavdoJamlari {
  return jamiHisobla(hujjatlar);
}

/** Takes the documents as they are, without choosing among them. */
export function savdoMijozToliq(hujjatlar: readonly SavdoHujjati[], davr: SavdoDavri): MijozXulosasi {
  const kunHujjatlari = kalitBoyicha(hujjatlar, (h) => h.sana);
  return {
    jami: jamiHisobla(hujjatlar),
    kunlar: savdoKunlari(hujjatlar, davr.oraliq, davr.partiya, "hujjatli").map((kun) => {
      // jamiKg is taken out because the spread below comes after the day's own fields and would
      // overwrite one of that name. A day without documents gets the summary of an empty list.
      const { jamiKg: _, ...kg } = savdoKgXulosasi(kunHujjatlari.get(kun.sana) ?? []);
      return { ...kun, ...kg };
    }),
    umumiy: savdoKgXulosasi(hujjatlar),
  };
}

const BOSH_TOPLAM: ReadonlySet<string> = new Set();

/** Makes the cards of documents, with the payments and returns found by document. */
function kartaYasovchi(
  tolovlar: readonly SavdoTolovYozuvi[],
  qaytarishlar: readonly SavdoQaytarishYozuvi[],
  bugun: SanaKalit,
  kalkli: ReadonlySet<string>,
  tahrirli: ReadonlySet<string>,
): (h: SavdoHujjati) => MijozHujjati {
  // Grouped once for all cards. Payments into the advance go out before grouping, so they touch
  // neither the list, the last payment date nor avansdanTiyin.
  const hujjatTolovlari = kalitBoyicha(
    tolovlar.filter((t) => !t.avans),
    (t) => t.saleId,
  );
  const hujjatQaytarishlari = kalitBoyicha(qaytarishlar, (q) => q.saleId);
  return (h) => {
    // Oldest first: the card's last payment date is read from the end of this list.
    const tolov = (hujjatTolovlari.get(h.id) ?? [])
      .map(({ sana, summaTiyin, usul }) => ({ sana, tiyin: summaTiyin, usul }))
      .sort((a, b) => kodTaqqosla(a.sana, b.sana));
    const qaytarildi = { pulTiyin: 0, avansTiyin: 0 };
    for (const q of hujjatQaytarishlari.get(h.id) ?? []) {
      qaytarildi.pulTiyin += q.pulTiyin;
      qaytarildi.avansTiyin += q.avansTiyin;
    }
    const sofTiyin = h.jamiTiyin - h.qaytarilganTiyin;
    const olindiTiyin = h.tolanganTiyin - h.qaytganPulTiyin;
    // Adding the returns back undoes the subtraction of qaytganPulTiyin, and what the listed
    // payments don't explain came from the advance. With 1000 paid, 300 gone back (200 in money,
    // 100 to the advance) and 600 listed: 700 − 600 + 200 + 100 = 400.
    const avansdanTiyin =
      olindiTiyin - tolov.reduce((s, t) => s + t.tiyin, 0) + qaytarildi.pulTiyin + qaytarildi.avansTiyin;
    // Warnings neither stop the card nor correct its sums. Several can apply at once and are
    // joined; none gives null.
    const ogohlar: string[] = [];
    if (h.qaytarilganTiyin > h.jamiTiyin) ogohlar.push(QAYTARISH_ORTIQ);
    if (olindiTiyin > sofTiyin) ogohlar.push("To'langan summa sof savdodan oshgan — hujjatni tekshiring");
    if (avansdanTiyin < 0) {
      ogohlar.push("To'lovlar ro'yxati hujjat to'lovidan katta — hujjatni tekshiring");
    }
    const qarzTiyin = sotuvQarzi(h);
    const miqdor = hujjatMiqdori(h);
    // Editing weights needs this too, and at least one line: every() alone would be true for a
    // document without lines.
    const tahrirMumkin = tahrirli.has(h.id);
    return {
      id: h.id,
      raqam: h.raqam,
      sana: h.sana,
      muddat: h.muddat,
      sofTiyin,
      olindiTiyin,
      qarzTiyin,
      holat: hujjatHolati(qarzTiyin, h.muddat, bugun),
      qatorlar: h.qatorlar.map(tafsilotQatori),
      chegirma: hujjatChegirmasi(h.qatorlar),
      tolovlar: tolov,
      qaytarildi,
      avansdanTiyin,
      oxirgiTolovSana: tolov[tolov.length - 1]?.sana ?? null,
      ogoh: ogohlar.join("; ") || null,
      miqdor: {
        goshtKg: mingdanBirdanMiqdor(miqdor.goshtMing),
        tirikKg: mingdanBirdanMiqdor(miqdor.tirikMing),
        jamiKg: mingdanBirdanMiqdor(miqdor.kgMing),
        bosh: miqdor.bosh,
        dona: mingdanBirdanMiqdor(miqdor.donaMing),
      },
      kalkBor: kalkli.has(h.id),
      versiya: h.versiya ?? 1,
      tahrirSana: h.tahrirSana ?? null,
      hisobKgE7: hisobKgYigma([h]).hisobKgE7,
      tahrirMumkin,
      kgTahrirMumkin:
        tahrirMumkin &&
        h.qatorlar.length > 0 &&
        h.qatorlar.every((q) => qatorSofKgi(q) && (q.turi !== "TIRIK" || q.narxBirligi === "KG")),
    };
  };
}

/** One page of a customer's documents under a summary computed beforehand. */
export function savdoMijozSahifasi(
  hujjatlar: readonly SavdoHujjati[],
  tolovlar: readonly SavdoTolovYozuvi[],
  qaytarishlar: readonly SavdoQaytarishYozuvi[],
  mijoz: SavdoMijozi,
  davr: SavdoDavri,
  xulosa: MijozXulosasi & { oxirgiTolovSana: SanaKalit | null },
  kalkli: ReadonlySet<string> = BOSH_TOPLAM,
  tahrirli: ReadonlySet<string> = BOSH_TOPLAM,
): MijozTafsiloti {
  // The cash page shows the fixed name and no phone, whatever the given customer holds.
  const naqdmi = mijoz.id === SAVDO_NAQD_ID;
  return {
    partiya: partiyaJavobi(davr),
    oraliq: oraliqJavobi(davr),
    mijoz: {
      id: mijoz.id,
      ism: naqdmi ? SAVDO_NAQD_ISM : mijoz.ism,
      telefon: naqdmi ? null : mijoz.telefon,
    },
    jami: xulosa.jami,
    oxirgiTolovSana: xulosa.oxirgiTolovSana,
    hujjatlar: hujjatlar.map(kartaYasovchi(tolovlar, qaytarishlar, davr.bugun, kalkli, tahrirli)),
    kunlar: xulosa.kunlar,
    umumiy: xulosa.umumiy,
  };
}

/** The customer's whole page, newest documents first. */
export function savdoMijozTafsiloti(
  hujjatlar: readonly SavdoHujjati[],
  tolovlar: readonly SavdoTolovYozuvi[],
  qaytarishlar: readonly SavdoQaytarishYozuvi[],
  mijoz: SavdoMijozi,
  davr: SavdoDavri,
  kalkli?: ReadonlySet<string>,
  tahrirli?: ReadonlySet<string>,
): MijozTafsiloti {
  const uniki = savdoMijozHujjatlari(hujjatlar, mijoz, davr);
  // Swapped arguments give descending order; documents of one day fall back to their number.
  // Sorting a copy keeps uniki in its order for the summary.
  const yangidan = [...uniki].sort((a, b) => kodTaqqosla(b.sana, a.sana) || kodTaqqosla(b.raqam, a.raqam));
  // The null only fills the required field: the last payment date is known once the cards exist,
  // and the return below replaces it.
  const xulosa = { ...savdoMijozToliq(uniki, davr), oxirgiTolovSana: null };
  const sahifa = savdoMijozSahifasi(yangidan, tolovlar, qaytarishlar, mijoz, davr, xulosa, kalkli, tahrirli);
  // Cards without payments drop out through the empty array. All dates are sorted again because
  // cards follow the date of sale, and an older document may have been paid last.
  const tolovSanalari = sahifa.hujjatlar.flatMap((h) => h.oxirgiTolovSana ?? []).sort(kodTaqqosla);
  return { ...sahifa, oxirgiTolovSana: tolovSanalari[tolovSanalari.length - 1] ?? null };
}
