import { istalganLahza } from "@/domain/core/lahza";
import { jojaKuniSana, sanaJojaKuni } from "@/domain/core/salomatlik";
import {
  kunFarqi,
  kunQosh,
  OZBEKISTON_SILJISH_DAQIQA,
  qisqaSana,
  sanaKaliti,
  sanaKalitMi,
  sanaMatn,
  soatMinutMi,
} from "@/domain/core/sana";
import { type EslatmaVazifa, eslatmaMatni, NOMALUM_MASUL } from "./eslatma";
import type { VazifaYozuvi, YangiVazifa } from "./javoblar";

export const MAHALLIY_SILJISH = OZBEKISTON_SILJISH_DAQIQA;

const HAFTA_KUNLARI = ["yakshanba", "dushanba", "seshanba", "chorshanba", "payshanba", "juma", "shanba"];

export const ESLATMA_TANLOV = [
  { kalit: "yoq", nom: "Yo'q", daqiqa: null },
  { kalit: "0", nom: "Vaqtida", daqiqa: 0 },
  { kalit: "30", nom: "30 daq oldin", daqiqa: 30 },
  { kalit: "60", nom: "1 soat oldin", daqiqa: 60 },
  { kalit: "1440", nom: "1 kun oldin", daqiqa: 1440 },
] as const;
export const ESLATMA_STANDART = "0";

export const TEZ_KUNLAR = [
  { kalit: "BUGUN", nom: "Bugun", kun: 0 },
  { kalit: "ERTAGA", nom: "Ertaga", kun: 1 },
  { kalit: "HAFTA", nom: "+7 kun", kun: 7 },
] as const;

export const OTGAN_VAQT_XATOSI = "Vaqt o'tib ketgan";
const OTGAN_KUN_XATOSI = "Bu kun o'tib ketgan";

export interface FormaPartiyasi {
  id: string;
  kod: string;
  kelganSana: string;
  jojaYoshiKun: number;
}

export interface VazifaFormasi {
  nom: string;
  partiya: FormaPartiyasi | null;
  /** A chick day chosen in place of a date; only with a batch. */
  jojaKuni: number | null;
  sana: string;
  soat: string;
  /** A key of ESLATMA_TANLOV. */
  eslatma: string;
  masulUserId: string | null;
  takror: string;
  izoh: string;
}

/** The Tashkent day of a time, whatever zone the phone is in. */
export function vazifaKuni(iso: string, siljish = MAHALLIY_SILJISH): string | null {
  const lahza = istalganLahza(iso);
  return lahza == null ? null : sanaKaliti(lahza, siljish);
}

/** 5-mar, payshanba */
export function haftaliSana(sana: string): string {
  return `${qisqaSana(sana)}, ${HAFTA_KUNLARI[new Date(sana).getUTCDay()]}`;
}

export function kunSarlavhasi(sana: string, bugun: string): string {
  const farq = kunFarqi(bugun, sana);
  return farq === 0 ? "Bugun" : farq === 1 ? "Ertaga" : haftaliSana(sana);
}

export const ochiqmi = (v: Pick<VazifaYozuvi, "holat">): boolean =>
  v.holat === "OCHIQ" || v.holat === "KECHIKDI";

export function kechikkanmi(v: VazifaYozuvi, bugun: string): boolean {
  const kun = vazifaKuni(v.muddat);
  return v.holat === "KECHIKDI" || (kun != null && kun < bugun);
}

export function tezKunSana(bugun: string, kalit: string): string {
  return kunQosh(bugun, TEZ_KUNLAR.find((k) => k.kalit === kalit)?.kun ?? 0);
}

type PartiyaYoshi = Pick<FormaPartiyasi, "kelganSana" | "jojaYoshiKun">;

export function jojaKuniKorinish(p: PartiyaYoshi, jojaKuni: number): { sana: string; matn: string } | null {
  const sana = jojaKuniSana(p.kelganSana, p.jojaYoshiKun, jojaKuni);
  return sana == null ? null : { sana, matn: `${jojaKuni}-kun · ${sanaMatn(sana).slice(0, 5)}` };
}

export const sanadanJojaKuni = (p: PartiyaYoshi, sana: string): number | null =>
  sanaJojaKuni(p.kelganSana, p.jojaYoshiKun, sana);

export function eslatmaVazifaga(v: VazifaYozuvi): EslatmaVazifa {
  const { id, nom, muddat, eslatmaVaqti, holat, jojaKuni } = v;
  return {
    id,
    nom,
    muddat,
    eslatmaVaqti,
    holat,
    jojaKuni,
    partiyaKod: v.partiya?.kod ?? null,
    masulId: v.masulId !== undefined ? v.masulId : v.masul == null ? null : NOMALUM_MASUL,
  };
}

/** By due time; where times are equal or can't be read, by id. */
export function muddatBoyicha(a: VazifaYozuvi, b: VazifaYozuvi): number {
  const lahza = (v: VazifaYozuvi) => istalganLahza(v.muddat) ?? Number.NaN;
  return lahza(a) - lahza(b) || (a.id < b.id ? -1 : a.id > b.id ? 1 : 0);
}

export function vazifaGuruhlari(
  vazifalar: readonly VazifaYozuvi[],
  bugun: string,
): { kalit: string; sarlavha: string; vazifalar: VazifaYozuvi[] }[] {
  const ochiq = vazifalar.filter(ochiqmi).sort(muddatBoyicha);
  const kechikkan = ochiq.filter((v) => kechikkanmi(v, bugun));
  const kunlar = new Map<string, VazifaYozuvi[]>();
  for (const v of ochiq) {
    const kun = vazifaKuni(v.muddat);
    if (kun != null && !kechikkanmi(v, bugun)) kunlar.set(kun, [...(kunlar.get(kun) ?? []), v]);
  }
  const kunGuruhlari = [...kunlar.keys()]
    .sort()
    .map((kun) => ({ kalit: kun, sarlavha: kunSarlavhasi(kun, bugun), vazifalar: kunlar.get(kun) ?? [] }));
  if (kechikkan.length === 0) return kunGuruhlari;
  return [{ kalit: "kechikkan", sarlavha: "Kechikkan", vazifalar: kechikkan }, ...kunGuruhlari];
}

export function vazifaIzohi(v: VazifaYozuvi, bugun: string, sanali: boolean): string {
  const kun = vazifaKuni(v.muddat);
  const sana = sanali && kun != null && kun !== bugun ? qisqaSana(kun) : null;
  return [sana, eslatmaMatni(eslatmaVazifaga(v), MAHALLIY_SILJISH)].filter(Boolean).join(" · ");
}

export function qongiroqSoni(
  avtoSoni: number,
  vazifalar: readonly VazifaYozuvi[] | null,
  bugun: string | null,
): number {
  if (!vazifalar || !bugun) return avtoSoni;
  const hozirgi = vazifalar.filter(
    (v) => ochiqmi(v) && (kechikkanmi(v, bugun) || vazifaKuni(v.muddat) === bugun),
  );
  return avtoSoni + hozirgi.length;
}

/** Null when the form may be saved; else the name of an empty or malformed field, or a message. */
export function formaXatosi(f: VazifaFormasi, bugun: string, hozir?: string | null): string | null {
  if (!f.nom.trim()) return "nom";
  if (!soatMinutMi(f.soat)) return "soat";
  if (f.partiya && f.jojaKuni != null) {
    const kun = jojaKuniKorinish(f.partiya, f.jojaKuni);
    if (!kun) return `${f.partiya.kod} ${f.partiya.jojaYoshiKun}-kunlik keldi`;
    return kun.sana < bugun ? OTGAN_KUN_XATOSI : null;
  }
  if (!sanaKalitMi(f.sana)) return "sana";
  if (f.sana < bugun) return OTGAN_KUN_XATOSI;
  if (f.sana === bugun && soatMinutMi(hozir) && f.soat <= hozir) return OTGAN_VAQT_XATOSI;
  if (f.partiya && sanadanJojaKuni(f.partiya, f.sana) == null)
    return `Sana ${f.partiya.kod} kelishidan oldin`;
  return null;
}

export function vazifaTanasi(f: VazifaFormasi, bugun: string): YangiVazifa {
  const izoh = f.izoh.trim();
  return {
    sana: bugun,
    nom: f.nom.trim(),
    muddatSoat: f.soat,
    takror: f.takror || "YOQ",
    ...(f.partiya && { broilerBatchId: f.partiya.id }),
    ...(f.partiya && f.jojaKuni != null ? { jojaKuni: f.jojaKuni } : { muddatSana: f.sana }),
    eslatmaDaqiqa: ESLATMA_TANLOV.find((t) => t.kalit === f.eslatma)?.daqiqa ?? null,
    ...(f.masulUserId != null && { masulUserId: f.masulUserId }),
    ...(izoh && { izoh }),
  };
}

/** Marks a task as done. */
export const bajarildiYozuvi = (id: string, bugun: string) => ({
  yol: `/vazifa/${encodeURIComponent(id)}/bajarildi`,
  tana: { sana: bugun },
});

export function formaSanasi(f: VazifaFormasi): string | null {
  if (f.partiya && f.jojaKuni != null) return jojaKuniKorinish(f.partiya, f.jojaKuni)?.sana ?? null;
  return sanaKalitMi(f.sana) ? f.sana : null;
}
