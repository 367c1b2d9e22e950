import type { PodaKunlikQaydKorinishi, PodaKunQiymatlari, PodaQaydTanasi } from "@/data/layers/javoblar";
import { haroratKiritishXatosi } from "@/domain/core/harorat";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { SARF_NOL_XATOSI, sarfKiritishXatosi, yemTuriOgohi, type ZaxiraOgohi } from "@/domain/core/sarf";
import { kiritilganmi } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

type Maydon = keyof PodaKunQiymatlari;

/** Feed and water add to the day's total, as often as there is some; the others have one value a day. */
export const PODA_QAYD_MAYDONLARI = [
  { kalit: "yemKg", nom: "Yem qo'shish", qisqa: "Yem", birlik: "kg", kasr: 3, qoshiladi: true },
  { kalit: "suvLitr", nom: "Suv qo'shish", qisqa: "Suv", birlik: "l", kasr: 3, qoshiladi: true },
  {
    kalit: "ortachaVaznKg",
    nom: "O'rtacha vazn",
    qisqa: "O'rtacha vazn",
    birlik: "kg/bosh",
    kasr: 3,
    qoshiladi: false,
  },
  {
    kalit: "haroratC",
    nom: "Xona harorati",
    qisqa: "Xona harorati",
    birlik: "°C",
    kasr: 2,
    qoshiladi: false,
  },
] as const satisfies readonly {
  kalit: Maydon;
  nom: string;
  qisqa: string;
  birlik: string;
  kasr: number;
  qoshiladi: boolean;
}[];
export type PodaQaydMaydoni = (typeof PODA_QAYD_MAYDONLARI)[number];

export type PodaQaydMatnlari = Record<Maydon, string>;
export const BOSH_PODA_QAYDI: PodaQaydMatnlari = { yemKg: "", suvLitr: "", ortachaVaznKg: "", haroratC: "" };

const YANGI_KUN: PodaKunQiymatlari = { yemKg: null, suvLitr: null, ortachaVaznKg: null, haroratC: null };

/**
 * The stored answer about "today" may be an earlier day's: of the new day nothing is entered as far as it knows, and
 * its totals aren't known (`jamisiz`).
 */
export function podaQaydKuni(
  k: PodaKunlikQaydKorinishi,
  kun: SanaKalit,
): [PodaKunlikQaydKorinishi, jamisiz: boolean] {
  if (k.sana === kun) return [k, false];
  return [{ ...k, sana: kun, qayd: YANGI_KUN, yemSoni: 0, suvSoni: 0 }, true];
}

export interface PodaQaydHukmi {
  yemTuriId: string | null;
  yemTuriMajburiy: boolean;
  /** Of feed, water and temperature: for one wrong figure the server refuses the whole day. */
  xatolar: Partial<Record<Maydon, string | null>>;
  zaxira: ZaxiraOgohi | null;
  /** What the record carries. */
  qiymatlar: Partial<Record<Maydon, number>>;
  tugma: { matn: string; ochiq: boolean };
}

export function podaQaydHukmi(
  matnlar: PodaQaydMatnlari,
  k: Pick<PodaKunlikQaydKorinishi, "qayd" | "yemlar">,
  tanlanganYem: string | null,
): PodaQaydHukmi {
  const xatolar: PodaQaydHukmi["xatolar"] = {};
  const qiymatlar: PodaQaydHukmi["qiymatlar"] = {};
  let oqildi = true;
  for (const { kalit, kasr, qoshiladi } of PODA_QAYD_MAYDONLARI) {
    if (!qoshiladi && kiritilganmi(k.qayd[kalit])) continue;
    const o = maydonniOqi(matnlar[kalit], kasr);
    if (!o.ok) oqildi = false;
    else if (o.qiymat != null) {
      qiymatlar[kalit] = o.qiymat;
      if (qoshiladi) xatolar[kalit] = sarfKiritishXatosi(o.qiymat);
      else if (kalit === "haroratC") xatolar[kalit] = haroratKiritishXatosi(o.qiymat);
    }
  }
  const { haroratC: haroratXatosi, ...sarfXatolari } = xatolar;
  const sarfXatosi = Object.values(sarfXatolari).some((xato) => xato != null);
  const yemTuriMajburiy = matnlar.yemKg.trim() !== "";
  const tur = k.yemlar.find((y) => y.id === tanlanganYem);
  const { yemKg } = qiymatlar;
  return {
    yemTuriId: tur?.id ?? null,
    yemTuriMajburiy,
    xatolar,
    zaxira: tur && yemKg !== undefined && !xatolar.yemKg ? yemTuriOgohi(tur, yemKg) : null,
    qiymatlar,
    tugma: {
      matn: sarfXatosi ? `Majburiy: ${SARF_NOL_XATOSI}` : (haroratXatosi ?? "Qaydni saqlash"),
      ochiq:
        oqildi &&
        !sarfXatosi &&
        haroratXatosi == null &&
        Object.keys(qiymatlar).length > 0 &&
        (!yemTuriMajburiy || tur !== undefined),
    },
  };
}

export const podaQaydTanasi = (
  { yemTuriId, qiymatlar }: PodaQaydHukmi,
  { sana, izoh }: { sana: SanaKalit; izoh: string },
): PodaQaydTanasi => ({ sana, yemMahsulotId: yemTuriId, izoh: izoh.trim() || null, ...qiymatlar });

/** An earlier day in one line: what was entered of it. */
export const podaTarixMatni = (kun: PodaKunQiymatlari): string =>
  PODA_QAYD_MAYDONLARI.flatMap(({ kalit, qisqa, birlik }) => {
    const qiymat = kun[kalit];
    return kiritilganmi(qiymat) ? `${qisqa}: ${yaxlitMiqdorMatn(qiymat)} ${birlik}` : [];
  }).join(" · ");
