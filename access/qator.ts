import { type QatorRuxsati, RUXSAT_TAFSILOTI } from "./qatorKatalogi";
import {
  amaldagiRuxsatlar,
  andozaKalitlari,
  can,
  ROL_STANDARTI,
  RUXSAT_KALITLARI,
  type RuxsatKaliti,
  type RuxsatProfili,
  rolBandi,
} from "./ruxsat";

const ROYXAT: readonly QatorRuxsati[] = RUXSAT_KALITLARI.flatMap((kalit) => RUXSAT_TAFSILOTI[kalit]);
const QATORLAR = new Map(ROYXAT.map((q) => [q.id, q]));
const KALITLAR: ReadonlySet<string> = new Set(RUXSAT_KALITLARI);

/** The keys whose rows can be switched off one by one. */
export const QATORLI_KALITLAR: readonly RuxsatKaliti[] = RUXSAT_KALITLARI.filter(
  (kalit) => !["xojalik.hammasi", "holding.korish", "vazn.tahrir", "vazn.bekor"].includes(kalit),
);
const QATORLI: ReadonlySet<string | null> = new Set<string | null>(QATORLI_KALITLAR);

/** Retired row ids in old ban lists, and the rows that stand for them now. */
export const ESKIRGAN_QATORLAR: Readonly<Record<string, readonly string[]>> = {
  "ombor.tuzatish:orqa-sana": ["ombor.tuzatish:sanash-farq"],
  "taminotchi.tolov:yetkazuvchi": ["taminotchi.tolov:pul-berish"],
};

/** Row bans that come with a role while the user has no key list of his own. */
export const ROL_QATOR_TAQIGI: Readonly<Record<string, readonly string[]>> = {
  KUNLIK_ISHCHI: [
    ...[
      "analitika",
      "soyish",
      "gosht-lot",
      "xulosa",
      "hisobot",
      "hujjat-tarixi",
      "vazifalar",
      "foto",
      "xarid-bolim",
      "xarid-xarajat",
    ].map((nom) => `broyler.korish:${nom}`),
    ...["hodisa", "soyildi", "kelish-nobud", "soyish-tortish", "vazifa-bajarish", "kirimsiz-soyilgan"].map(
      (nom) => `broyler.qayd:${nom}`,
    ),
  ],
};

export const PUL_QOLDIQ_QATORLARI = ["pul.korish:panel", "pul.korish:summalar"] as const;
export const PARTIYA_HISOBOT_QATORLARI = ["pul.korish:partiya-hisobot", "pul.korish:summalar"] as const;

export function barchaQatorlar(): readonly QatorRuxsati[] {
  return ROYXAT;
}

export function qatorKaliti(id: string): RuxsatKaliti | null {
  const kalit = id.slice(0, Math.max(0, id.indexOf(":")));
  return KALITLAR.has(kalit) ? (kalit as RuxsatKaliti) : null;
}

export function qatorIdmi(x: unknown): x is string {
  return typeof x === "string" && QATORLAR.has(x);
}

export function qatorOl(id: string): QatorRuxsati | null {
  return QATORLAR.get(id) ?? null;
}

export function toggleQatormi(id: string): boolean {
  const qator = QATORLAR.get(id);
  return qator !== undefined && qator.tur !== "tavsif" && QATORLI.has(qatorKaliti(id));
}

const TOGGLE_QATORLAR = ROYXAT.filter((q) => toggleQatormi(q.id));
export function toggleQatorlar(): readonly QatorRuxsati[] {
  return TOGGLE_QATORLAR;
}

/** The rows of the catalogue that an id stands for: itself, or what replaced a retired one. */
export function qatorAliasYech(id: string): string[] {
  const korilgan = new Set<string>();
  const natija: string[] = [];
  const yur = (matn: string) => {
    if (korilgan.has(matn)) return;
    korilgan.add(matn);
    if (QATORLAR.has(matn)) natija.push(matn);
    else if (Object.hasOwn(ESKIRGAN_QATORLAR, matn)) ESKIRGAN_QATORLAR[matn]?.forEach(yur);
  };
  yur(id);
  return natija;
}

export function taqiqYech(taqiqlar: readonly string[] | null | undefined): Set<string> {
  return new Set((taqiqlar ?? []).flatMap(qatorAliasYech));
}

type Kalitlar = readonly string[];
type Taqiqlar = readonly string[] | null | undefined;

/** A held key opens its rows, all but the switchable ones among the bans. */
export function qatorOchiqmi(kalitlar: Kalitlar, taqiqlar: Taqiqlar, id: string): boolean {
  const kalit = qatorKaliti(id);
  if (!QATORLAR.has(id) || kalit == null || !kalitlar.includes(kalit)) return false;
  return !toggleQatormi(id) || !taqiqYech(taqiqlar).has(id);
}

export function pulQoldiqOchiqmi(kalitlar: Kalitlar, taqiqlar: Taqiqlar): boolean {
  return PUL_QOLDIQ_QATORLARI.every((id) => qatorOchiqmi(kalitlar, taqiqlar, id));
}

export function partiyaHisobotOchiqmi(kalitlar: Kalitlar, taqiqlar: Taqiqlar): boolean {
  return PARTIYA_HISOBOT_QATORLARI.every((id) => qatorOchiqmi(kalitlar, taqiqlar, id));
}

export function yopiqAsosQatorlar(kalitlar: Kalitlar, taqiqlar: Taqiqlar, kalit: RuxsatKaliti): string[] {
  if (!kalitlar.includes(kalit)) return [];
  return RUXSAT_TAFSILOTI[kalit]
    .filter((q) => q.bolimAsosi && !qatorOchiqmi(kalitlar, taqiqlar, q.id))
    .map((q) => q.id);
}

/** Sorted, without repeats, only bans that can have an effect on the held keys. */
export function taqiqNormal(kalitlar: Kalitlar, taqiqlar: Taqiqlar): string[] {
  return [...taqiqYech(taqiqlar)]
    .filter((id) => toggleQatormi(id) && kalitlar.includes(qatorKaliti(id) as string))
    .sort();
}

export function amaldagiTaqiq(profil: RuxsatProfili): string[] {
  const rolniki = profil.ruxsatlar.length === 0 ? (rolBandi(ROL_QATOR_TAQIGI, profil.rol) ?? []) : [];
  return taqiqNormal(amaldagiRuxsatlar(profil), [...(profil.qatorTaqiqlari ?? []), ...rolniki]);
}

/** The whole check for a profile whose key list may be empty. */
export function qatorMumkin(profil: RuxsatProfili, id: string): boolean {
  const kalit = qatorKaliti(id);
  return kalit != null && can(profil, kalit) && qatorOchiqmi([kalit], amaldagiTaqiq(profil), id);
}

export function andozaTaqiqlari(rol: string): string[] {
  return taqiqNormal(rolBandi(ROL_STANDARTI, rol) ?? [], rolBandi(ROL_QATOR_TAQIGI, rol));
}

/** Whether an employee's keys and bans are just his role's, so that no list of his own need be kept. */
export function andozagaTengmi(kalitlar: Kalitlar, taqiqlar: Taqiqlar, rol: string): boolean {
  const andoza = andozaKalitlari(rol);
  if (kalitlar.length !== andoza.length || !andoza.every((k) => kalitlar.includes(k))) return false;
  return taqiqNormal(kalitlar, taqiqlar).join() === andozaTaqiqlari(rol).join();
}
