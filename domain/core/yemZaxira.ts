import { mingdanBir, mingdanBirdanMiqdor, yaxlitMiqdorMatn } from "./miqdor";
import type { SilosHisobi } from "./silos";
import { kiritilganmi, musbatmi, sonMatn } from "./son";
import type { KalitNom } from "./turlar";
import { BROYLER_YEM_FAZALARI } from "./yemFazasi";
import type { YemIstemoli, YemTurBalansi } from "./yemIstemoli";
import { uchXona } from "./yemPrognozi";

// The feed of a batch in words, colours and shares. Colours are names of theme colours.

export const MALUMOT_YOQ = "Ma'lumot yo'q";

/** Receipt documents listed before the user asks for all. */
export const KIRIM_HUJJAT_BOSH = 5;

const FAZALAR: Readonly<Record<string, string>> = {
  "feed.broyler.start": "Start",
  "feed.broyler.grow": "Rost",
  "feed.broyler.finish": "Finish",
};

/** Name of a broiler feed's phase; null for any other feed. */
export function fazaNomi(templateKey: string | null | undefined): string | null {
  return templateKey && Object.hasOwn(FAZALAR, templateKey) ? (FAZALAR[templateKey] as string) : null;
}

export const FAZA_TANLOV: readonly KalitNom[] = BROYLER_YEM_FAZALARI.map(({ templateKey }) => ({
  kalit: templateKey,
  nom: fazaNomi(templateKey) ?? templateKey,
}));

/** A feed kind of a batch, with what became of it. */
export interface SilosYemTuri {
  productId: string;
  nom: string;
  templateKey: string | null;
  /** The phase chosen by hand for a feed without a template. */
  fazaKalit?: string | null;
  /** Neither template nor phase: such a feed isn't counted until somebody names its phase. */
  fazaBelgilanmagan?: boolean;
  holat: string;
  balans: YemTurBalansi;
  /** What the batch ate of it. */
  yedi: { [K in keyof YemIstemoli]: YemIstemoli[K] | null } | null;
  hisob: SilosHisobi | null;
  kirimlar: readonly QaytarKirimi[];
}

/** A receipt that the feed can be returned against. */
export interface QaytarKirimi {
  lineId: string;
  purchaseId: string;
  raqam: string;
  sana: string;
  taminotchi: string | null;
  qolganKg: number | null;
}

const TUR_RANGLARI = {
  "feed.broyler.start": { to: "quyosh", pastel: "ogohYumshoq" },
  "feed.broyler.grow": { to: "ustunVaznTo", pastel: "ustunVaznPastel" },
  "feed.broyler.finish": { to: "ustunYemTo", pastel: "ustunYemPastel" },
} as const;
const BOSHQA_RANG = { to: "urgu", pastel: "urguYumshoq" } as const;

/** The strong and the soft colour of a feed. */
export function turRangi(templateKey: string | null): (typeof TUR_RANGLARI)[YemFazasi] | typeof BOSHQA_RANG {
  return templateKey != null && Object.hasOwn(TUR_RANGLARI, templateKey)
    ? TUR_RANGLARI[templateKey as YemFazasi]
    : BOSHQA_RANG;
}
type YemFazasi = keyof typeof TUR_RANGLARI;

export type FazaBloki =
  | { tur: "yoq" }
  | { tur: "tanlov"; joriy: string | null; joriyNom: string | null }
  | { tur: "izoh"; joriyNom: string | null; matn: string };

/** What a feed's sheet shows of its phase. A feed from a template has it by its key. */
export function fazaBloki(
  { templateKey, fazaKalit, fazaBelgilanmagan }: SilosYemTuri,
  belgilaydi: boolean,
): FazaBloki {
  const joriy = fazaKalit || null;
  if (templateKey != null || (joriy == null && fazaBelgilanmagan !== true)) return { tur: "yoq" };
  const joriyNom = fazaNomi(joriy) ?? joriy;
  return belgilaydi
    ? { tur: "tanlov", joriy, joriyNom }
    : { tur: "izoh", joriyNom, matn: "Fazani rahbar belgilaydi" };
}

export const fazaSaqlandiXabar = (kalit: string | null): string =>
  kalit == null ? "Faza belgisi olib tashlandi" : `Faza belgilandi: ${fazaNomi(kalit) ?? kalit}`;

const HOLAT_SOZLARI = {
  YETADI: { soz: "yetadi", rang: "yaxshiMatn" },
  YETMAYDI: { soz: "yetmaydi", rang: "yomon" },
  ORTIB_QOLDI: { soz: "ortib qoldi", rang: "ogohMatn" },
  TUGADI: { soz: "tugadi", rang: "matn2" },
  KEYINGI: { soz: "keyingi", rang: "matn2" },
  ISHLATILMAYDI: { soz: "ishlatilmaydi", rang: "matn3" },
} as const;
const HOLAT_NOMALUM = { soz: "ma'lumot yo'q", rang: "kiritilmaganMatn" } as const;
const FAZASIZ = { soz: "faza belgilanmagan", rang: "ogohMatn" } as const;

export function holatSoz(holat: string) {
  return Object.hasOwn(HOLAT_SOZLARI, holat)
    ? HOLAT_SOZLARI[holat as keyof typeof HOLAT_SOZLARI]
    : HOLAT_NOMALUM;
}

export const turBelgisi = (tur: Pick<SilosYemTuri, "fazaBelgilanmagan" | "holat">) =>
  tur.fazaBelgilanmagan === true ? FAZASIZ : holatSoz(tur.holat);

/** Null for goods that have all come in. */
export function kirimHolatYorligi(holat: string) {
  if (holat === "KUTILMOQDA") return { matn: "Kutilmoqda", rang: "ogohMatn" } as const;
  return holat === "QISMAN" ? ({ matn: "Qisman", rang: "ogohMatn" } as const) : null;
}

/** Feed is ordered by whole kilograms, never less than is missing. */
export const prognozKg = (kg: number): number => Math.ceil(kg);

export const yemKgMatn = (kg: number | null | undefined): string =>
  kiritilganmi(kg) ? `${yaxlitMiqdorMatn(kg)} kg` : MALUMOT_YOQ;

export const prognozKgMatn = (kg: number | null | undefined): string =>
  yemKgMatn(kiritilganmi(kg) ? prognozKg(kg) : null);

/** A surplus is never promised in full. */
export const ortadiKgMatn = (kg: number | null | undefined): string =>
  yemKgMatn(kiritilganmi(kg) ? Math.max(0, Math.floor(kg)) : null);

export const gBoshMatn = (yedi: { gBosh: number | null } | null | undefined): string =>
  `${sonMatn(yedi?.gBosh)} g/bosh`;

export function balansTenglamasi(b: YemTurBalansi): string {
  const chiqarildi = b.chiqarildiKg > 0 ? ` − ${yaxlitMiqdorMatn(b.chiqarildiKg)} chiqarildi` : "";
  const qoldi = kiritilganmi(b.qoldiqKg) ? yemKgMatn(b.qoldiqKg) : HOLAT_NOMALUM.soz;
  return `${yaxlitMiqdorMatn(b.olindiKg)} olindi − ${yaxlitMiqdorMatn(b.berildiKg)} berildi${chiqarildi} = ${qoldi}`;
}

/** Added up in thousandths, so that no rounding error creeps in. */
function jamiKg(kglar: readonly number[]): number {
  return mingdanBirdanMiqdor(kglar.reduce((jami, kg) => jami + mingdanBir(uchXona(kg)), 0));
}

/** The stock of all feeds; unknown as soon as one of them is. */
export function jamiBalans(turlar: readonly Pick<SilosYemTuri, "balans">[]): YemTurBalansi {
  const balanslar = turlar.map((t) => t.balans);
  const qoldiqlar = balanslar.map((b) => b.qoldiqKg).filter((kg) => kiritilganmi(kg));
  return {
    olindiKg: jamiKg(balanslar.map((b) => b.olindiKg)),
    berildiKg: jamiKg(balanslar.map((b) => b.berildiKg)),
    chiqarildiKg: jamiKg(balanslar.map((b) => b.chiqarildiKg)),
    qoldiqKg: qoldiqlar.length < balanslar.length ? null : jamiKg(qoldiqlar),
  };
}

export const hujjatlarJamiKg = (qatorlar: readonly { qabulKg: number }[]): number =>
  jamiKg(qatorlar.map((q) => q.qabulKg));

/** Between 0 and 1; null when the part isn't known. */
export function ulush(qism: number | null | undefined, butun: number | null | undefined): number | null {
  if (!kiritilganmi(qism)) return null;
  return musbatmi(butun) ? Math.min(1, Math.max(0, qism / butun)) : 0;
}

/** The share of the received feed that is still there. */
export const qoldiqUlushi = ({ qoldiqKg, olindiKg }: YemTurBalansi): number => ulush(qoldiqKg, olindiKg) ?? 0;

type Yedi = { kg: number | null } | null | undefined;
export const yeganiUlushi = (qism: Yedi, butun: Yedi): number => ulush(qism?.kg, butun?.kg) ?? 0;

/** Room above the higher of stock and need in a drawn silo. */
const SILOS_ZAXIRASI = 1.1;

/** How high a silo is filled, and where the line of the need lies. */
export function silosUlushlari(
  hisob: { borKg: number | null; kerakKg: number | null } | null,
): { toldirish: number; chiziq: number } | null {
  if (hisob == null) return null;
  const shkala = SILOS_ZAXIRASI * Math.max(hisob.kerakKg ?? 0, hisob.borKg ?? 0);
  return { toldirish: ulush(hisob.borKg, shkala) ?? 0, chiziq: ulush(hisob.kerakKg, shkala) ?? 0 };
}

/** The farm's general store. */
export interface UmumiyOmborXulosasi {
  jamiKg: number | null;
  /** The forecast isn't for this user's eyes. */
  cheklangan?: boolean;
  turlar: readonly unknown[] | null;
  kunYetadi: number | null;
}

export function umumiyOmborSatri(ombor: UmumiyOmborXulosasi | null | undefined): string | null {
  if (!ombor || !kiritilganmi(ombor.jamiKg)) return null;
  const jami = `Umumiy omborda: ${yemKgMatn(ombor.jamiKg)}`;
  const { cheklangan, turlar, kunYetadi } = ombor;
  if (cheklangan === true || !turlar || !kiritilganmi(kunYetadi)) return jami;
  return `${jami} · ${kunYetadi < 1 ? "1 kundan kam" : `~${Math.floor(kunYetadi)} kun`}`;
}

interface KunQoldigi {
  productId: string;
  nom: string;
  qiymat: string;
  rang: "yomon" | "kiritilmaganMatn" | null;
}
export type KunQoldiqKorinishi =
  | { tur: "yoq" }
  | { tur: "bitta"; sarlavha: string; qator: KunQoldigi }
  | { tur: "kop"; sarlavha: string; qatorlar: KunQoldigi[] };

/** The feed left at the end of a day, or now. */
export function kunQoldiqKorinishi(
  kun:
    | { qoldiqlar?: readonly { productId: string; nom: string; kg: number | null }[] | null }
    | null
    | undefined,
  hozirmi: boolean,
): KunQoldiqKorinishi {
  const qatorlar = (kun?.qoldiqlar ?? []).map(({ productId, nom, kg }): KunQoldigi => {
    const rang = kiritilganmi(kg) ? (kg < 0 ? "yomon" : null) : "kiritilmaganMatn";
    return { productId, nom, qiymat: yemKgMatn(kg), rang };
  });
  const [qator] = qatorlar;
  if (!qator) return { tur: "yoq" };
  const sarlavha = hozirmi ? "Qoldiq · hozir" : "Kun oxirida qoldiq";
  return qatorlar.length === 1 ? { tur: "bitta", sarlavha, qator } : { tur: "kop", sarlavha, qatorlar };
}
