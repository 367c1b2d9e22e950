import type { SanaKalit } from "./turlar";

/** Tashkent is five hours east of UTC all year round. */
export const OZBEKISTON_SILJISH_DAQIQA = 300;

const KUN_MS = 86_400_000;
const DAQIQA_MS = 60_000;
/** Beyond this many milliseconds no calendar date is defined. */
const ENG_UZOQ_MS = 8.64e15;

/** An inclusive start and an exclusive end, in milliseconds since 1970. */
export type LahzaOraligi = { gte: number; lt: number };

export type KalendarKuni = { sana: SanaKalit; kun: number; yoqilgan: boolean; bugunmi: boolean };
/** `boshBosh` is the number of empty cells before the 1st in a week row that starts on Monday. */
export type KalendarOyi = { yil: number; oy: number; boshBosh: number; kunlar: KalendarKuni[] };

export type OraliqTanlovi =
  { tur: "kutilmoqda"; boshi: SanaKalit } | { tur: "tayyor"; dan: SanaKalit; gacha: SanaKalit };

/** The whole number written in `uzunlik` digits from `boshi` on; -1 when one of them is no digit. */
function raqamlar(matn: string, boshi: number, uzunlik: number): number {
  let son = 0;
  for (let i = boshi; i < boshi + uzunlik; i++) {
    const raqam = matn.charCodeAt(i) - 48;
    if (!(raqam >= 0 && raqam <= 9)) return -1;
    son = son * 10 + raqam;
  }
  return son;
}

export function oyUzunligi(yil: number, oy: number): number {
  if (oy === 2) return (yil % 4 === 0 && yil % 100 !== 0) || yil % 400 === 0 ? 29 : 28;
  return oy === 4 || oy === 6 || oy === 9 || oy === 11 ? 30 : 31;
}

/** Days since 1970 of a proleptic Gregorian date. The year is counted from March, so that a leap day ends it. */
function civildan(yil: number, oy: number, kun: number): number {
  const y = oy <= 2 ? yil - 1 : yil;
  const davr = Math.floor(y / 400);
  const davrYili = y - davr * 400;
  const yilKuni = Math.floor((153 * (oy > 2 ? oy - 3 : oy + 9) + 2) / 5) + kun - 1;
  const davrKuni = davrYili * 365 + Math.floor(davrYili / 4) - Math.floor(davrYili / 100) + yilKuni;
  return davr * 146097 + davrKuni - 719468;
}

function kundanKalit(kunSoni: number): SanaKalit {
  const z = kunSoni + 719468;
  const davr = Math.floor(z / 146097);
  const davrKuni = z - davr * 146097;
  const davrYili = Math.floor(
    (davrKuni - Math.floor(davrKuni / 1460) + Math.floor(davrKuni / 36524) - Math.floor(davrKuni / 146096)) /
      365,
  );
  const yilKuni = davrKuni - (365 * davrYili + Math.floor(davrYili / 4) - Math.floor(davrYili / 100));
  const m = Math.floor((5 * yilKuni + 2) / 153);
  const kun = yilKuni - Math.floor((153 * m + 2) / 5) + 1;
  const oy = m < 10 ? m + 3 : m - 9;
  const yil = davrYili + davr * 400 + (oy <= 2 ? 1 : 0);
  return `${String(yil).padStart(4, "0")}-${ikki(oy)}-${ikki(kun)}`;
}

const ikki = (n: number) => String(n).padStart(2, "0");

function kunRaqamiYokiNull(x: unknown): number | null {
  if (typeof x !== "string" || x.length !== 10 || x[4] !== "-" || x[7] !== "-") return null;
  const yil = raqamlar(x, 0, 4);
  const oy = raqamlar(x, 5, 2);
  const kun = raqamlar(x, 8, 2);
  if (yil < 0 || oy < 1 || oy > 12 || kun < 1 || kun > oyUzunligi(yil, oy)) return null;
  return civildan(yil, oy, kun);
}

/** Days from 1970-01-01 to the key's day, negative before it. */
export function kunRaqami(sana: SanaKalit): number {
  const raqam = kunRaqamiYokiNull(sana);
  if (raqam == null) throw new Error(`Sana noto'g'ri: ${sana}`);
  return raqam;
}

export function sanaKalitMi(x: unknown): x is SanaKalit {
  return kunRaqamiYokiNull(x) != null;
}

/** Days from the first key to the second, positive when the second is later. */
export function kunFarqi(dan: SanaKalit, gacha: SanaKalit): number {
  const oxir = kunRaqami(gacha);
  return oxir - kunRaqami(dan);
}

export function kunQosh(sana: SanaKalit, n: number): SanaKalit {
  return kundanKalit(kunRaqami(sana) + n);
}

/** Age in days; null before the start. */
export function yoshKun(boshi: SanaKalit, sana: SanaKalit, boshidagiYosh: number): number | null {
  const kunlar = kunFarqi(boshi, sana);
  return kunlar < 0 ? null : kunlar + boshidagiYosh;
}

/** Week of life, the first seven days being week 1. */
export function yoshHafta(boshi: SanaKalit | null, sana: SanaKalit): number | null {
  if (boshi == null) return null;
  const kunlar = kunFarqi(boshi, sana);
  return kunlar < 0 ? null : Math.floor(kunlar / 7) + 1;
}

/** The calendar day of an instant in the zone that many minutes east of UTC: today's key, given the clock. */
export function sanaKaliti(lahza: number, siljish = OZBEKISTON_SILJISH_DAQIQA): SanaKalit {
  return datedanSanaKalit(lahza + siljish * DAQIQA_MS);
}

/** The calendar day of an instant in UTC. */
export function datedanSanaKalit(lahza: number): SanaKalit {
  return kundanKalit(Math.floor(yaroqliLahza(lahza) / KUN_MS));
}

function yaroqliLahza(lahza: number): number {
  if (!(Math.abs(lahza) <= ENG_UZOQ_MS)) throw new RangeError(`Vaqt noto'g'ri: ${lahza}`);
  return lahza;
}

/** 00:00 UTC of the day. */
export function sanaKalitdanDate(sana: SanaKalit): number {
  return kunRaqami(sana) * KUN_MS;
}

/** 00:00 UTC of the following day. */
export function kunOxiri(sana: SanaKalit): number {
  return sanaKalitdanDate(sana) + KUN_MS;
}

/** 00:00 of the day in the zone. */
export function kunBoshiLahza(sana: SanaKalit, siljish = OZBEKISTON_SILJISH_DAQIQA): number {
  return sanaKalitdanDate(sana) - siljish * DAQIQA_MS;
}

/** 00:00 of the following day in the zone. */
export function kunOxiriLahza(sana: SanaKalit, siljish = OZBEKISTON_SILJISH_DAQIQA): number {
  return kunBoshiLahza(sana, siljish) + KUN_MS;
}

export function davrLahzaOraligi(dan: SanaKalit, gacha: SanaKalit): LahzaOraligi {
  return { gte: kunBoshiLahza(dan), lt: kunOxiriLahza(gacha) };
}

export function davrSanaOraligi(dan: SanaKalit, gacha: SanaKalit): LahzaOraligi {
  return { gte: sanaKalitdanDate(dan), lt: kunOxiri(gacha) };
}

/** Filter conditions on a date field; none while one end of the range is open. */
export function davrSanaSharti(
  dan: SanaKalit | null,
  gacha: SanaKalit | null,
  maydon = "sana",
): Record<string, LahzaOraligi>[] {
  return dan == null || gacha == null ? [] : [{ [maydon]: davrSanaOraligi(dan, gacha) }];
}

/** DD.MM.YYYY, or a dash for anything that is no date. */
export function sanaMatn(sana: unknown): string {
  if (!sanaKalitMi(sana)) return "—";
  return `${sana.slice(8)}.${sana.slice(5, 7)}.${sana.slice(0, 4)}`;
}

/** DD.MM, or a dash. */
export function kunOy(sana: unknown): string {
  return sanaMatn(sana).slice(0, 5);
}

const OY_QISQA = ["yan", "fev", "mar", "apr", "may", "iyun", "iyul", "avg", "sen", "okt", "noy", "dek"];

export const qisqaOy = (sana: string): string => OY_QISQA[Number(sana.slice(5, 7)) - 1] ?? "";

/** "2026-03-05" as 5-mar. */
export const qisqaSana = (sana: string): string => `${Number(sana.slice(8, 10))}-${qisqaOy(sana)}`;

export function sanaMatndan(matn: string): SanaKalit | null {
  const bolak = /^\s*(\d{1,2})\.(\d{1,2})\.(\d{4})\s*$/.exec(matn);
  if (!bolak) return null;
  const [, kun = "", oy = "", yil] = bolak;
  const sana = `${yil}-${oy.padStart(2, "0")}-${kun.padStart(2, "0")}`;
  return sanaKalitMi(sana) ? sana : null;
}

export function soatMinutMi(x: unknown): x is string {
  return typeof x === "string" && /^(?:[01]\d|2[0-3]):[0-5]\d$/.test(x);
}

/** The typing mask of a time field; whether the result is a time is for `soatMinutMi` to say. */
export function soatKiritish(matn: string): string {
  const raqamlari = (m: string) => m.replace(/\D/g, "");
  const ajralish = matn.indexOf(":");
  if (ajralish >= 0) {
    return `${raqamlari(matn.slice(0, ajralish)).slice(0, 2)}:${raqamlari(matn.slice(ajralish)).slice(0, 2)}`;
  }
  const hammasi = raqamlari(matn).slice(0, 4);
  return hammasi.length > 2 ? `${hammasi.slice(0, 2)}:${hammasi.slice(2)}` : hammasi;
}

/** The day and time of day, both read as UTC. */
export function sanaVaqtdanDate(sana: SanaKalit, vaqt: string): number {
  if (!sanaKalitMi(sana) || !soatMinutMi(vaqt)) throw new Error(`Sana/vaqt noto'g'ri: ${sana} ${vaqt}`);
  return sanaKalitdanDate(sana) + (Number(vaqt.slice(0, 2)) * 60 + Number(vaqt.slice(3))) * DAQIQA_MS;
}

/** HH:MM of an instant in UTC. */
export function datedanSoat(lahza: number): string {
  const daqiqa = Math.floor(yaroqliLahza(lahza) / DAQIQA_MS);
  const kunDaqiqasi = ((daqiqa % 1440) + 1440) % 1440;
  return `${ikki(Math.floor(kunDaqiqasi / 60))}:${ikki(kunDaqiqasi % 60)}`;
}

/** HH:MM of an instant in the zone. */
export function mahalliySoat(lahza: number, siljish = OZBEKISTON_SILJISH_DAQIQA): string {
  return datedanSoat(lahza + siljish * DAQIQA_MS);
}

/** One grid for each month that the range touches; the range's last day is marked as today. */
export function kalendarOylari(dan: SanaKalit, gacha: SanaKalit): KalendarOyi[] {
  if (!sanaKalitMi(dan) || !sanaKalitMi(gacha) || dan > gacha) return [];
  const oylar: KalendarOyi[] = [];
  const oxirgiYil = Number(gacha.slice(0, 4));
  const oxirgiOy = Number(gacha.slice(5, 7));
  let yil = Number(dan.slice(0, 4));
  let oy = Number(dan.slice(5, 7));
  while (yil < oxirgiYil || (yil === oxirgiYil && oy <= oxirgiOy)) {
    const birinchi = civildan(yil, oy, 1);
    const kunlar: KalendarKuni[] = [];
    for (let kun = 1; kun <= oyUzunligi(yil, oy); kun++) {
      const sana = kundanKalit(birinchi + kun - 1);
      kunlar.push({ sana, kun, yoqilgan: sana >= dan && sana <= gacha, bugunmi: sana === gacha });
    }
    // 1970-01-01 was a Thursday
    oylar.push({ yil, oy, boshBosh: (((birinchi + 3) % 7) + 7) % 7, kunlar });
    if (oy === 12) {
      yil++;
      oy = 1;
    } else {
      oy++;
    }
  }
  return oylar;
}

/** Two taps pick a range, whichever of the days is tapped first. */
export function oraliqBosish(boshi: SanaKalit | null, bosilgan: SanaKalit): OraliqTanlovi {
  if (boshi == null) return { tur: "kutilmoqda", boshi: bosilgan };
  return boshi <= bosilgan
    ? { tur: "tayyor", dan: boshi, gacha: bosilgan }
    : { tur: "tayyor", dan: bosilgan, gacha: boshi };
}
