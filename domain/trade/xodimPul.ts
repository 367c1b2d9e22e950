import { serverLahzasi } from "@/domain/core/lahza";
import { kodTaqqosla } from "@/domain/core/matn";
import { sanaKalitdanDate, sanaKalitMi } from "@/domain/core/sana";

/** An advance on the salary, or accountable money handed out to be spent for the farm. */
export const XODIM_MABLAG_TURLARI = ["AVANS", "HISOBDOR"] as const;

/** Numbering key, number prefix and money document kind of each. */
export const XODIM_MABLAG_RAQAMI = {
  AVANS: { kalit: "XODIM_AVANS", prefiks: "AV", hujjatTuri: "XODIM_AVANS" },
  HISOBDOR: { kalit: "XODIM_HISOBDOR", prefiks: "HB", hujjatTuri: "XODIM_HISOBDOR" },
} as const;

/** Money handed out and the part of it already covered. */
export type QoplanadiganMablag = { summaTiyin: number; qoplanganTiyin: number };

/** All in tiyin; one employee's, or the sum of several. */
export type XodimPulDaftari = {
  hisoblangan: number;
  /** Money and withheld advances together. */
  tolanganJami: number;
  /** Advances withheld from the salary. */
  qollangan: number;
  berilganAvans: number;
  /** Given and not yet withheld. */
  ochiqAvans: number;
  hisobdor: readonly QoplanadiganMablag[];
};

export type XodimPulHisobi = {
  hisoblanganTiyin: number;
  qollanganAvansTiyin: number;
  tolanganNaqdTiyin: number;
  tolanganJamiTiyin: number;
  qoldiqTiyin: number;
  berilganAvansTiyin: number;
  ochiqAvansTiyin: number;
  /** What the farm owes once the open advances are counted; negative when the employee owes. */
  sofTiyin: number;
  hisobdorOchiqTiyin: number;
};

export type OchiqAvans = QoplanadiganMablag & {
  id: string;
  /** A date key, a date-time text or milliseconds. */
  sana: string | number;
  raqam: string;
};

function butunTiyin(nom: string, tiyin: number): void {
  if (!Number.isSafeInteger(tiyin)) throw new RangeError(`xodimPul: ${nom} butun tiyin emas (${tiyin})`);
}

function mablagTekshir(nom: string, { summaTiyin, qoplanganTiyin }: QoplanadiganMablag): void {
  butunTiyin(`${nom}.summaTiyin`, summaTiyin);
  butunTiyin(`${nom}.qoplanganTiyin`, qoplanganTiyin);
  if (qoplanganTiyin < 0 || qoplanganTiyin > summaTiyin) {
    throw new RangeError(`xodimPul: I-P10 buzildi — ${nom} qoplangan ${qoplanganTiyin} ∉ [0, ${summaTiyin}]`);
  }
}

/** An employee's money with the farm; a ledger that contradicts itself is refused. */
export function xodimHisobi(daftar: XodimPulDaftari): XodimPulHisobi {
  const { hisoblangan, tolanganJami, qollangan, berilganAvans, ochiqAvans, hisobdor } = daftar;
  for (const [nom, tiyin] of Object.entries({
    hisoblangan,
    tolanganJami,
    qollangan,
    berilganAvans,
    ochiqAvans,
  })) {
    butunTiyin(nom, tiyin);
  }
  for (const [i, mablag] of hisobdor.entries()) mablagTekshir(`hisobdor[${i}]`, mablag);
  const naqd = tolanganJami - qollangan;
  if (qollangan < 0 || naqd < 0) {
    throw new RangeError(`xodimPul: I-P3′ buzildi — qo'llangan ${qollangan} > to'langan ${tolanganJami}`);
  }
  const qoldiqTiyin = hisoblangan - tolanganJami;
  if (qoldiqTiyin < 0) {
    throw new RangeError(`xodimPul: I-P3′ buzildi — to'langan ${tolanganJami} > hisoblangan ${hisoblangan}`);
  }
  return {
    hisoblanganTiyin: hisoblangan,
    qollanganAvansTiyin: qollangan,
    tolanganNaqdTiyin: naqd,
    tolanganJamiTiyin: tolanganJami,
    qoldiqTiyin,
    berilganAvansTiyin: berilganAvans,
    ochiqAvansTiyin: ochiqAvans,
    sofTiyin: qoldiqTiyin - ochiqAvans,
    hisobdorOchiqTiyin: hisobdor.reduce((jami, m) => jami + m.summaTiyin - m.qoplanganTiyin, 0),
  };
}

export function xodimPulQatori(daftar: XodimPulDaftari): XodimPulHisobi {
  return xodimHisobi(daftar);
}

/** The summary of all employees together. */
export function xodimPulJami(daftarlar: readonly XodimPulDaftari[]): XodimPulHisobi {
  const jami = (maydon: Exclude<keyof XodimPulDaftari, "hisobdor">) =>
    daftarlar.reduce((yigindi, daftar) => yigindi + daftar[maydon], 0);
  return xodimHisobi({
    hisoblangan: jami("hisoblangan"),
    tolanganJami: jami("tolanganJami"),
    qollangan: jami("qollangan"),
    berilganAvans: jami("berilganAvans"),
    ochiqAvans: jami("ochiqAvans"),
    hisobdor: daftarlar.flatMap((daftar) => daftar.hisobdor),
  });
}

/** What a payroll expense paid in money, apart from the advance it withheld. */
export function tolanganNaqdTiyin(expenseTolanganTiyin: number, qollanganTiyin: number): number {
  butunTiyin("expenseTolanganTiyin", expenseTolanganTiyin);
  butunTiyin("qollanganTiyin", qollanganTiyin);
  return expenseTolanganTiyin - qollanganTiyin;
}

function avansVaqti({ sana }: OchiqAvans): number {
  const lahza =
    typeof sana === "number" ? sana : sanaKalitMi(sana) ? sanaKalitdanDate(sana) : serverLahzasi(sana);
  if (lahza == null || !Number.isFinite(lahza)) throw new RangeError(`xodimPul: sana noto'g'ri (${sana})`);
  return lahza;
}

/** Oldest advance first; on one day by number, AV-2 before AV-10. */
export function avansFifoTartibi(a: OchiqAvans, b: OchiqAvans): number {
  return (
    avansVaqti(a) - avansVaqti(b) ||
    a.raqam.localeCompare(b.raqam, "uz", { numeric: true }) ||
    kodTaqqosla(a.id, b.id)
  );
}

/** Withholds open advances from the salary still due, the oldest first. */
export function avansQollashTaqsimoti(
  ochiqAvanslar: readonly OchiqAvans[],
  oylikQolganTiyin: number,
): { mablagId: string; summaTiyin: number }[] {
  butunTiyin("oylikQolganTiyin", oylikQolganTiyin);
  for (const [i, avans] of ochiqAvanslar.entries()) mablagTekshir(`ochiqAvanslar[${i}]`, avans);
  const taqsimot: { mablagId: string; summaTiyin: number }[] = [];
  let qolgan = Math.max(0, oylikQolganTiyin);
  for (const avans of [...ochiqAvanslar].sort(avansFifoTartibi)) {
    const summaTiyin = Math.min(qolgan, avans.summaTiyin - avans.qoplanganTiyin);
    if (summaTiyin === 0) continue;
    taqsimot.push({ mablagId: avans.id, summaTiyin });
    qolgan -= summaTiyin;
  }
  return taqsimot;
}
