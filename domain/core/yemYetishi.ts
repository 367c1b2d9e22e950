import { kunOy, kunQosh, qisqaSana, sanaKalitMi } from "./sana";
import type { SilosHisobi } from "./silos";
import { kiritilganmi, sonMatn } from "./son";
import { fazaNomi, MALUMOT_YOQ, ortadiKgMatn, prognozKgMatn } from "./yemZaxira";

// Whether a batch's feed lasts until the next phase or until slaughter, in one line or in a badge.

const butunKun = (kun: number) => Math.max(0, Math.floor(kun));

function qachongacha(keyingiKalit: string | null): string {
  const faza = fazaNomi(keyingiKalit);
  return faza == null ? "so'yishgacha" : `${faza}ga o'tguncha`;
}

export function verdiktMatn(hisob: SilosHisobi | null, keyingiKalit: string | null): string {
  if (hisob == null) return "Ma'lumot yo'q — qoldiq yoki tirik bosh kiritilmagan";
  const { yetadi, kun, tugashSana, borKg, ortadiKg } = hisob;
  if (yetadi) {
    const boshi = qachongacha(keyingiKalit);
    return `${boshi[0]!.toUpperCase()}${boshi.slice(1)} yetadi · ${ortadiKgMatn(ortadiKg)} ortadi`;
  }
  if (kun == null || tugashSana == null) return MALUMOT_YOQ;
  if (borKg <= 0) return `Yem qolmagan · ${qisqaSana(tugashSana)} dan kerak`;
  return `${butunKun(kun)} kunga yetadi · ${qisqaSana(tugashSana)} tugaydi`;
}

export interface YetishBelgisi {
  yetadi: boolean;
  sarlavha: string;
  osti: string;
}

interface YetishKonteksti {
  bugun: string | null;
  yoshKun: number | null;
  /** The age at which the current phase ends. */
  fazaGacha: number | null;
}

export function yetishBelgisi(
  hisob: SilosHisobi | null,
  keyingiKalit: string | null,
  kontekst: YetishKonteksti | null = null,
): YetishBelgisi | null {
  if (hisob == null) return null;
  return hisob.yetadi
    ? { yetadi: true, sarlavha: "✓ Yetadi", osti: fazaOxiri(kontekst) ?? qachongacha(keyingiKalit) }
    : { yetadi: false, sarlavha: "✕ Yetmaydi", osti: yetmasligi(hisob) };
}

function yetmasligi({ borKg, kun, tugashSana, kamKg }: SilosHisobi): string {
  if (borKg <= 0) return "yem qolmagan";
  if (kun == null || tugashSana == null) return `${prognozKgMatn(kamKg)} kam`;
  return `${butunKun(kun)} kun · ${kunOy(tugashSana)} gacha`;
}

/** Days left of the phase, today among them, and its last day. */
function fazaOxiri(k: YetishKonteksti | null): string | null {
  if (!k || !sanaKalitMi(k.bugun) || k.yoshKun == null || k.fazaGacha == null) return null;
  const qoldi = k.fazaGacha - k.yoshKun;
  return qoldi < 0 ? null : `${qoldi + 1} kun · ${kunOy(kunQosh(k.bugun, qoldi))} gacha`;
}

export function sarlavhaOsti(
  partiya: { kod: string; xona: string | null; yoshKun: number | null; tirikBosh: number | null },
  bugun: string | null,
): string {
  const { kod, xona, yoshKun, tirikBosh } = partiya;
  return [
    kod,
    xona?.trim() ? xona : null,
    kiritilganmi(yoshKun) ? `${yoshKun}-kun` : null,
    kiritilganmi(tirikBosh) ? `${sonMatn(tirikBosh)} bosh tirik` : null,
    bugun == null ? null : kunOy(bugun),
  ]
    .filter((qism) => qism != null)
    .join(" · ");
}

/** The batch whose chip is marked: the one asked for, else the one that the server chose. */
export const silosTanlovi = (tanlov: string | null | undefined, korsatilgan: string): string =>
  tanlov || korsatilgan;

/** While another path's answer shows: whether it is another batch's, too. */
export const silosEskimi = (
  tanlov: string | null | undefined,
  korsatilgan: string,
  yuklanmoqda: boolean,
): boolean => yuklanmoqda && !!tanlov && tanlov !== korsatilgan;
