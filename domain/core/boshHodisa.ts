import { kalitBoyicha } from "./jadval";
import { yoshKun } from "./sana";
import { donaMi, foiz, kiritilganmi } from "./son";
import type { BoshHodisasi, BoshHodisaTuri, KalitNom, SanaKalit, SanaOraligi } from "./turlar";

/** In the order in which a day's totals are shown. */
export const BOSH_HODISA_TURLARI: readonly BoshHodisaTuri[] = [
  "KELDI",
  "NOBUD",
  "SARALANDI",
  "TIRIK_SOTILDI",
  "SOYILDI",
  "KOCHIRILIB_KELDI",
  "KOCHIRILIB_KETDI",
];

export const BOSH_YONALISHI: Record<BoshHodisaTuri, 1 | -1> = {
  KELDI: 1,
  NOBUD: -1,
  SARALANDI: -1,
  TIRIK_SOTILDI: -1,
  SOYILDI: -1,
  KOCHIRILIB_KELDI: 1,
  KOCHIRILIB_KETDI: -1,
};

export const BOSH_HODISA_QISQA_NOMI: Record<BoshHodisaTuri, string> = {
  KELDI: "Keldi",
  NOBUD: "Chiqim",
  SARALANDI: "Saralandi",
  TIRIK_SOTILDI: "Sotildi",
  SOYILDI: "So'yildi",
  KOCHIRILIB_KELDI: "Ko'chirib keldi",
  KOCHIRILIB_KETDI: "Ko'chirib ketdi",
};

export const NOBUD_SABABLARI = [
  { kalit: "ANIQLANMOQDA", nom: "Aniqlanmoqda" },
  { kalit: "KASALLIK", nom: "Kasallik" },
  { kalit: "JAROHAT", nom: "Jarohat" },
  { kalit: "ISSIQLIK", nom: "Issiqlik / sovuq stressi" },
  { kalit: "BOSILISH", nom: "Bosilib qolish" },
  { kalit: "ZAIF", nom: "Zaif / rivojlanmagan" },
  { kalit: "BOSHQA", nom: "Boshqa" },
] as const satisfies readonly KalitNom[];

/** Losses that are entered on their own, outside a sale, a slaughter or a move. */
export const ALOHIDA_HODISA_TURLARI = [
  { kalit: "NOBUD", nom: "Chiqim" },
  { kalit: "SARALANDI", nom: "Saralab chiqarildi" },
] as const satisfies readonly KalitNom[];

/** Heads that arrived, with the day and the moment that orders the arrival among that day's events. */
export interface PartiyaKelishi {
  keldi: number;
  sana: SanaKalit;
  lahza: number;
}

export interface BoshJamlari {
  keldi: number | null;
  kochirilibKeldi?: number | null;
  /** Died and culled together; `saralandi` is the culled part of it, shown apart. */
  nobud: number | null;
  saralandi?: number | null;
  tirikSotildi: number | null;
  soyildi: number | null;
  kochirilibKetdi?: number | null;
}

export interface BroylerBalansi {
  kirim: number | null;
  chiqim: number | null;
  tirikBosh: number | null;
  nobudUlush: number | null;
  togrimi: boolean;
  ogohlantirishlar: string[];
}

/** One row of the running history; whatever else the event's record holds travels with it. */
export type BoshTarixQatori<T extends BoshHodisasi = BoshHodisasi> = (
  | T
  | (BoshHodisasi & { id: "kelish"; turi: "KELDI" })
) & {
  ozgarish: number;
  /** Null before the first row: nothing was counted yet. */
  oldin: number | null;
  keyin: number;
};

function boshHodisaTurimi(turi: string): turi is BoshHodisaTuri {
  return (BOSH_HODISA_TURLARI as readonly string[]).includes(turi);
}

function tekshir(h: BoshHodisasi): BoshHodisaTuri {
  if (!boshHodisaTurimi(h.turi)) throw new Error(`Noma'lum bosh hodisasi: ${h.turi}`);
  if (!donaMi(h.bosh)) throw new Error(`Bosh noto'g'ri: ${h.bosh}`);
  return h.turi;
}

export function broylerHodisalardan(keldi: number, hodisalar: readonly BoshHodisasi[]) {
  const j = {
    keldi,
    kochirilibKeldi: 0,
    nobud: 0,
    saralandi: 0,
    tirikSotildi: 0,
    soyildi: 0,
    kochirilibKetdi: 0,
  };
  for (const h of hodisalar) {
    switch (tekshir(h)) {
      case "KELDI":
        j.keldi += h.bosh;
        break;
      case "NOBUD":
        j.nobud += h.bosh;
        break;
      case "SARALANDI":
        j.nobud += h.bosh;
        j.saralandi += h.bosh;
        break;
      case "TIRIK_SOTILDI":
        j.tirikSotildi += h.bosh;
        break;
      case "SOYILDI":
        j.soyildi += h.bosh;
        break;
      case "KOCHIRILIB_KELDI":
        j.kochirilibKeldi += h.bosh;
        break;
      case "KOCHIRILIB_KETDI":
        j.kochirilibKetdi += h.bosh;
        break;
    }
  }
  return j satisfies BoshJamlari;
}

export function broylerBalansi(jamlar: BoshJamlari): BroylerBalansi {
  // Absent means 0, null means unknown: the defaults below only fill in what is absent.
  const {
    keldi,
    kochirilibKeldi = 0,
    nobud,
    saralandi = 0,
    tirikSotildi,
    soyildi,
    kochirilibKetdi = 0,
  } = jamlar;
  if (
    !kiritilganmi(keldi) ||
    !kiritilganmi(kochirilibKeldi) ||
    !kiritilganmi(nobud) ||
    !kiritilganmi(saralandi) ||
    !kiritilganmi(tirikSotildi) ||
    !kiritilganmi(soyildi) ||
    !kiritilganmi(kochirilibKetdi)
  ) {
    return {
      kirim: null,
      chiqim: null,
      tirikBosh: null,
      nobudUlush: null,
      togrimi: false,
      ogohlantirishlar: ["Partiya hodisalarining bir qismi kiritilmagan — balans hisoblanmaydi."],
    };
  }
  const kirim = keldi + kochirilibKeldi;
  const chiqim = nobud + tirikSotildi + soyildi + kochirilibKetdi;
  const tirikBosh = kirim - chiqim;
  const togrimi = tirikBosh >= 0;
  return {
    kirim,
    chiqim,
    tirikBosh,
    nobudUlush: foiz(nobud, kirim),
    togrimi,
    ogohlantirishlar: togrimi
      ? []
      : [
          `Tirik bosh manfiy (${tirikBosh}). Chiqim (${chiqim}) kirimdan (${kirim}) ko'p — qaydni tekshiring.`,
        ],
  };
}

/** Oldest first; the arrival leads whatever its date is. */
function tarixEskidan<T extends BoshHodisasi>(
  kelish: PartiyaKelishi | null,
  hodisalar: readonly T[],
): BoshTarixQatori<T>[] {
  const tartibli = [...hodisalar].sort((a, b) =>
    a.sana === b.sana ? a.lahza - b.lahza : a.sana < b.sana ? -1 : 1,
  );
  const qatorlar: BoshTarixQatori<T>[] = [];
  let tirik: number | null = null;
  if (kelish != null && kelish.keldi > 0) {
    const { keldi, sana, lahza } = kelish;
    tirik = keldi;
    qatorlar.push({
      id: "kelish",
      turi: "KELDI",
      sana,
      lahza,
      bosh: keldi,
      ozgarish: keldi,
      oldin: null,
      keyin: keldi,
    });
  }
  for (const h of tartibli) {
    const turi = tekshir(h);
    // A death entry of 0 heads must not become −0.
    const ozgarish = h.bosh === 0 ? 0 : BOSH_YONALISHI[turi] * h.bosh;
    const keyin: number = (tirik ?? 0) + ozgarish;
    qatorlar.push({ ...h, ozgarish, oldin: tirik, keyin });
    tirik = keyin;
  }
  return qatorlar;
}

export function boshTarixi<T extends BoshHodisasi>(
  kelish: PartiyaKelishi | null,
  hodisalar: readonly T[],
): BoshTarixQatori<T>[] {
  return tarixEskidan(kelish, hodisalar).reverse();
}

/** Builds the history once and answers for any day: live heads when that day began. */
export function kunBoshiTirikBosh(
  kelish: PartiyaKelishi | null,
  hodisalar: readonly BoshHodisasi[],
): (sana: SanaKalit) => number | null {
  const qatorlar = tarixEskidan(kelish, hodisalar);
  const birinchi = qatorlar[0];
  return (sana) => {
    if (!birinchi) return null;
    // Only the rows after the first are sure to be in date order: halve over those.
    let past = 1;
    let yuqori = qatorlar.length;
    while (past < yuqori) {
      const orta = (past + yuqori) >> 1;
      if (qatorlar[orta]!.sana < sana) past = orta + 1;
      else yuqori = orta;
    }
    if (past > 1) return qatorlar[past - 1]!.keyin;
    if (birinchi.sana < sana) return birinchi.keyin;
    return birinchi.sana === sana && birinchi.ozgarish > 0 ? birinchi.keyin : null;
  };
}

/** A day that dips below zero and ends at zero or more is no fault. */
export function boshManfiyKuni(
  kelish: PartiyaKelishi | null,
  hodisalar: readonly BoshHodisasi[],
): { sana: SanaKalit; tirik: number } | null {
  const kunOxiri = new Map<SanaKalit, number>();
  for (const q of tarixEskidan(kelish, hodisalar)) kunOxiri.set(q.sana, q.keyin);
  for (const [sana, tirik] of kunOxiri) if (tirik < 0) return { sana, tirik };
  return null;
}

/** Worked back from today's count: what came later is taken away, what was lost later given back. */
export function sanaOxiriTovuqSoni(
  bugungiSoni: number,
  hodisalar: readonly BoshHodisasi[],
  sana: SanaKalit,
): number | null {
  let soni = bugungiSoni;
  for (const h of hodisalar) {
    if (h.sana > sana && h.jins !== "XOROZ" && boshHodisaTurimi(h.turi))
      soni -= BOSH_YONALISHI[h.turi] * h.bosh;
  }
  return soni < 0 ? null : soni;
}

export interface TurBoshi {
  turi: string;
  bosh: number;
}

/** Kinds in the order in which they first appear. */
function turlarBoyicha(qatorlar: readonly TurBoshi[]): TurBoshi[] {
  const jami = new Map<string, number>();
  for (const q of qatorlar) jami.set(q.turi, (jami.get(q.turi) ?? 0) + q.bosh);
  return Array.from(jami, ([turi, bosh]) => ({ turi, bosh }));
}

export function tarixYigindisi(qatorlar: readonly (TurBoshi & { ozgarish: number })[]): {
  turlar: TurBoshi[];
  natija: number | null;
} {
  return {
    turlar: turlarBoyicha(qatorlar),
    natija: qatorlar.length === 0 ? null : qatorlar.reduce((s, q) => s + q.ozgarish, 0),
  };
}

export interface BoshKunJami extends TurBoshi {
  nom: string;
}
export interface BoshTarixKuni<Q> {
  sana: SanaKalit;
  partiyaKuni: number | null;
  jami: BoshKunJami[];
  yozuvlar: Q[];
}

export function boshTarixKunlari<Q extends TurBoshi & { sana: SanaKalit }>(
  qatorlar: readonly Q[],
  oraliq: SanaOraligi | null,
  kelganSana: SanaKalit,
  kelganYosh: number,
): BoshTarixKuni<Q>[] {
  const oraliqda = qatorlar.filter((q) => !oraliq || (q.sana >= oraliq.dan && q.sana <= oraliq.gacha));
  const kunlar = kalitBoyicha(oraliqda, (q) => q.sana);
  const orni = (turi: string) =>
    boshHodisaTurimi(turi) ? BOSH_HODISA_TURLARI.indexOf(turi) : BOSH_HODISA_TURLARI.length;
  return Array.from(kunlar, ([sana, yozuvlar]) => ({
    sana,
    partiyaKuni: yoshKun(kelganSana, sana, kelganYosh),
    jami: turlarBoyicha(yozuvlar)
      .sort((a, b) => orni(a.turi) - orni(b.turi))
      .map(({ turi, bosh }) => ({
        turi,
        nom: boshHodisaTurimi(turi) ? BOSH_HODISA_QISQA_NOMI[turi] : turi,
        bosh,
      })),
    yozuvlar,
  })).sort((a, b) => (a.sana < b.sana ? 1 : -1));
}

export function boshKunJamiMatn(
  jami: readonly { nom: string; bosh: number }[],
  sonYoz: (bosh: number) => string,
): string {
  return jami.map((j) => `${j.nom.toLowerCase()} ${sonYoz(j.bosh)}`).join(" · ");
}

/** Folds the middle of a long history; at least two rows, or folding would save nothing. */
export function tarixQisqartmasi<Q extends TurBoshi>(
  qatorlar: readonly Q[],
  yuqoriSoni = 4,
): { yuqori: Q[]; yashirin: { soni: number; turlar: TurBoshi[] } | null; pastki: Q | null } {
  if (qatorlar.length < yuqoriSoni + 3) return { yuqori: [...qatorlar], yashirin: null, pastki: null };
  const orta = qatorlar.slice(yuqoriSoni, -1);
  return {
    yuqori: qatorlar.slice(0, yuqoriSoni),
    yashirin: { soni: orta.length, turlar: turlarBoyicha(orta) },
    pastki: qatorlar[qatorlar.length - 1]!,
  };
}

export function nobudNolZiddiyati(bosh: number | null, turi: string): boolean {
  return turi === "NOBUD" && bosh === 0;
}

export function kelishKiritilganmi(keldi: number, kochirilibKeldi: number): boolean {
  return keldi > 0 || kochirilibKeldi > 0;
}

export function nobuddanKeyin(
  tirikBosh: number | null | undefined,
  nobud: number | null | undefined,
): number | null {
  return kiritilganmi(tirikBosh) && kiritilganmi(nobud) ? tirikBosh - nobud : null;
}
