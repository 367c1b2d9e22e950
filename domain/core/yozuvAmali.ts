import { jadvaldan } from "./jadval";
import { mingdanBirdanMiqdor, miqdorMatn, yaxlitMing, yaxlitMiqdorMatn } from "./miqdor";
import { TUZATISH_SABABI_XATOSI, tuzatishTekshiruvi } from "./qaydTuzatishi";
import { sanaMatn } from "./sana";
import { kiritilganmi, kiritilganQiymat, musbatmi, yaxlit } from "./son";
import type { SanaKalit } from "./turlar";
import { bekorSababXatosi, tahrirAmallariKorinadi, YOZUV_HOLAT_BELGISI } from "./yozuvHolati";

/** What is done to a saved record: one value is corrected, or the whole record is voided. */
export type YozuvRejimi = "tahrir" | "ochirish";

export interface YozuvVakolati {
  tahrir: boolean;
  bekor: boolean;
}

export const YOZUV_AMAL_MATNI = {
  tahrir: "Xato ketdi — tuzataman",
  ochirish: "Keraksiz — o'chiraman",
  ochirishSavol: "Yozuvni o'chirasizmi? U tarixda «o'chirilgan» bo'lib qoladi, jamiga kirmaydi.",
  tahrirSavol: "Yozuvni tuzatamizmi? Asl qiymat tarixda qoladi.",
  tahrirTasdiq: "Ha, saqlash",
  ochirishTasdiq: "Ha, o'chirish",
  xavfsiz: "Bekor qilish",
  tahrirSabab: "Nima xato ketdi?",
  ochirishSabab: "Nega o'chiramiz?",
} as const;
/** Under the reason field, once it was touched and left empty. */
export const YOZUV_SABAB_XATOSI: Readonly<Record<YozuvRejimi, string>> = {
  tahrir: "Nima xato ketganini yozing",
  ochirish: "Nega o'chirilganini yozing",
};
export const YOZUV_TARIX_SARLAVHASI = "O'zgarishlar tarixi";

export function yozuvAmallariKorinadi(yozuv: {
  vakolat: boolean;
  /** The record may still change: its batch is open, its document not locked. */
  ochiq: boolean;
  holat: string;
}): boolean {
  return tahrirAmallariKorinadi({ ...yozuv, bekor: yozuv.holat === "BEKOR" });
}

export function yozuvAmalKartalari({
  vakolat,
  ...yozuv
}: {
  vakolat: YozuvVakolati;
  ochiq: boolean;
  holat: string;
}): Record<YozuvRejimi, boolean> {
  return {
    tahrir: yozuvAmallariKorinadi({ ...yozuv, vakolat: vakolat.tahrir }),
    ochirish: yozuvAmallariKorinadi({ ...yozuv, vakolat: vakolat.bekor }),
  };
}

export function yozuvVakolatBor({ tahrir, bekor }: YozuvVakolati): boolean {
  return tahrir || bekor;
}

// ——— The form ———

/** A check of a new value beyond its digits: a message, or null when it will do. */
export type QiymatTekshiruvi = (qiymat: number) => string | null;

export function yozuvTuzatishTekshiruvi(
  joriy: number,
  matn: string,
  sabab: string,
  kasr: number,
  qoshimcha?: QiymatTekshiruvi | null,
): { qiymat: number | null; xato: string | null } {
  const oqildi = kiritilganQiymat(matn, kasr);
  if (!oqildi.ok) return { qiymat: null, xato: oqildi.xato };
  const { qiymat } = oqildi;
  if (qiymat == null) return { qiymat, xato: "To'g'ri qiymatni kiriting" };
  const qoshimchaXato = qoshimcha?.(qiymat) ?? null;
  if (qoshimchaXato != null) return { qiymat: null, xato: qoshimchaXato };
  return { qiymat, xato: tuzatishTekshiruvi(String(yaxlit(joriy, 3)), qiymat, sabab).xato };
}

export interface YozuvAmalHolati {
  tayyor: boolean;
  qiymat: number | null;
  xato: string | null;
}

export function yozuvAmalHolati(forma: {
  rejim: YozuvRejimi | null;
  joriy: number;
  matn: string;
  sabab: string;
  kasr: number;
  qoshimcha?: QiymatTekshiruvi | null;
  tahrirTosigi?: string | null;
  ochirishTosigi?: string | null;
}): YozuvAmalHolati {
  const { rejim, sabab } = forma;
  if (rejim == null) return { tayyor: false, qiymat: null, xato: null };
  if (rejim === "ochirish") {
    const xato = bekorSababXatosi(sabab);
    return { tayyor: xato == null && !forma.ochirishTosigi, qiymat: null, xato };
  }
  const { qiymat, xato } = yozuvTuzatishTekshiruvi(
    forma.joriy,
    forma.matn,
    sabab,
    forma.kasr,
    forma.qoshimcha,
  );
  return { tayyor: qiymat != null && xato == null && !forma.tahrirTosigi, qiymat, xato };
}

/** Where the one message of the judgement stands. A form that was just opened shows none. */
export function yozuvFormaXatolari({
  rejim,
  xato,
  matn,
  sabab,
  sababTegildi,
}: {
  rejim: YozuvRejimi | null;
  xato: string | null;
  matn: string;
  sabab: string;
  sababTegildi: boolean;
}): { qiymat: string | null; sabab: string | null } {
  if (rejim == null || xato == null) return { qiymat: null, sabab: null };
  const sababsiz = sabab.trim() === "";
  if (rejim === "tahrir" && !(sababsiz && xato === TUZATISH_SABABI_XATOSI)) {
    return { qiymat: matn.trim() === "" ? null : xato, sabab: null };
  }
  if (!sababTegildi) return { qiymat: null, sabab: null };
  return { qiymat: null, sabab: sababsiz ? YOZUV_SABAB_XATOSI[rejim] : xato };
}

/** POST "{record}/tuzatish", of records with a single value. */
export interface QiymatTuzatishTanasi {
  oldingi: number;
  qiymat: number;
  sabab: string;
}

/** POST "{record}/bekor". */
export interface BekorTanasi {
  sabab: string;
}

/** Builds the body of a correction for records whose values travel under names of their own. */
export type TuzatishTanasi = (qiymat: number, sabab: string) => unknown;

/** A request that corrects or voids a record. */
export interface YozuvAmalTanasi {
  yol: string;
  tana: unknown;
}

export function yozuvAmalSorovi(amal: {
  rejim: YozuvRejimi;
  /** Of the record. */
  yoli: string;
  joriy: number;
  qiymat: number | null;
  sabab: string;
  tuzatishTanasi?: TuzatishTanasi | null;
}): YozuvAmalTanasi {
  const { yoli, joriy, qiymat } = amal;
  const sabab = amal.sabab.trim();
  if (amal.rejim === "ochirish") return { yol: `${yoli}/bekor`, tana: { sabab } satisfies BekorTanasi };
  if (qiymat == null) throw new Error("Tuzatish qiymatsiz yuborilmaydi");
  const tana: QiymatTuzatishTanasi = { oldingi: joriy, qiymat, sabab };
  return { yol: `${yoli}/tuzatish`, tana: amal.tuzatishTanasi?.(qiymat, sabab) ?? tana };
}

/** What the action will do beside the record itself. */
export function yozuvTasirMatni(
  rejim: YozuvRejimi,
  matnlar: { tahrir?: ((qiymat: number) => string | null) | null; ochirish?: string | null },
  qiymat: number | null,
): string | null {
  if (rejim === "ochirish") return matnlar.ochirish ?? null;
  return qiymat == null ? null : (matnlar.tahrir?.(qiymat) ?? null);
}

// ——— The history ———

/** One change of a saved record, as the server tells it. */
export interface YozuvIzi {
  id: string;
  raqam: string | number;
  /** "BEKOR" is a void, all others are corrections. */
  turi: string;
  oldingi: number | string | null;
  yangi: number | string | null;
  sabab: string;
  kim: string | null;
  yozilganSana: SanaKalit;
  yozilganSoat: string;
  maydon?: string | null;
}

export interface YozuvIzKorinishi {
  sarlavha: string;
  ozgarish: string;
  sabab: string;
  kimQachon: string;
}

type IzQiymati = number | string | null | undefined;

const izSoni = (x: IzQiymati) => (x == null || x === "" ? null : Number(x));

export function yozuvIzKorinishi(
  iz: Omit<YozuvIzi, "id" | "maydon">,
  qiymatMatni: (qiymat: number) => string,
): YozuvIzKorinishi {
  const bekor = iz.turi === "BEKOR";
  const toliq = (x: IzQiymati) => {
    const son = izSoni(x);
    return kiritilganmi(son) ? qiymatMatni(son) : "—";
  };
  return {
    sarlavha: `${iz.raqam} · ${bekor ? "O'chirildi" : "Tuzatildi"}`,
    ozgarish: bekor
      ? `${toliq(iz.oldingi)} edi`
      : `${yaxlitMiqdorMatn(izSoni(iz.oldingi))} → ${toliq(iz.yangi)}`,
    sabab: iz.sabab,
    kimQachon: `${iz.kim || "noma'lum"} · ${sanaMatn(iz.yozilganSana)} ${iz.yozilganSoat}`,
  };
}

export function yozuvQatorBezagi(holat: string): { chizilgan: boolean; belgi: string | null } {
  return { chizilgan: holat === "BEKOR", belgi: jadvaldan(YOZUV_HOLAT_BELGISI, holat) };
}

// ——— Effects ———

/** The day's total once the old value has given way to the new one; a void leaves 0 of it. */
export function kunJamiKeyin(jami: number | null, eski: number, yangi: number): number {
  return mingdanBirdanMiqdor(yaxlitMing(jami ?? 0) - yaxlitMing(eski) + yaxlitMing(yangi));
}

export function nobudTirikKeyin(tirik: number | null, eski: number, yangi: number): number | null {
  return tirik == null ? null : tirik - (yangi - eski);
}

/** No fewer birds are left alive than before. */
export function nobudTasirNeytral(rejim: YozuvRejimi, eski: number, yangi: number | null): boolean {
  return rejim === "ochirish" || (yangi != null && yangi < eski);
}

export function nobudTahrirOldiXatosi(tirik: number | null, eski: number, yangi: number): string | null {
  const keyin = nobudTirikKeyin(tirik, eski, yangi);
  if (keyin == null || keyin >= 0) return null;
  return `Tirik boshdan ko'p: tirik ${miqdorMatn(tirik)} bosh → ${miqdorMatn(keyin)} bo'lib qoladi`;
}

export function yemOmborTasiri(
  eskiKg: number,
  yangiKg: number,
  miqdorMatni: (kg: number) => string,
): string | null {
  const farqMing = yaxlitMing(yangiKg) - yaxlitMing(eskiKg);
  if (farqMing === 0) return null;
  const farq = miqdorMatni(mingdanBirdanMiqdor(Math.abs(farqMing)));
  return farqMing < 0 ? `omborga ${farq} qaytadi` : `ombordan ${farq} olinadi`;
}

export function bekorTolovMatni(
  qarzBekor: boolean,
  qaytganTiyin: number | null | undefined,
  pulMatni: (tiyin: number) => string,
): string | null {
  if (!qarzBekor) return null;
  const qaytgan = musbatmi(qaytganTiyin) ? ` · ${pulMatni(qaytganTiyin)} qaytarildi` : "";
  return `Qarz bekor qilindi${qaytgan}`;
}
