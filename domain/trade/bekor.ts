import type { PulYonalishi } from "./pulHujjat";

/** Longest reason of a cancellation or an edit, trimmed. */
export const BEKOR_SABAB_MAX = 300;

/** Kinds of which a payment may consist and still be cancelled. */
export const BEKOR_TOLOV_BOLAK_TURLARI: readonly string[] = [
  "SALE_PAYMENT",
  "CUSTOMER_ADVANCE",
  "PARTNER_OPENING",
  "PURCHASE",
  "SUPPLIER_ADVANCE",
  "XARAJAT",
  "CUSTOMER_ADVANCE_REFUND",
];
/** Kinds of a single movement that may be cancelled on its own. */
export const BEKOR_YAKKA_TURLARI: readonly string[] = [
  "SALE_PAYMENT",
  "CUSTOMER_ADVANCE",
  "PARTNER_OPENING",
  "PURCHASE",
  "SUPPLIER_ADVANCE",
];
export const BEKOR_CASH_DOC_TURLARI: readonly string[] = ["OTKAZMA", "EGA_KIRITISH", "EGA_OLISH"];

export const BEKOR_HUJJAT_ORQALI = "Bu yozuv oʻz hujjati orqali tuzatiladi — bekor qilinmaydi";
export const BEKOR_ESKI_GURUH = "Eski toʻlov — boʻlaklab bekor qilinmaydi";
export const BEKOR_MIJOZSIZ_SOTUV =
  "Mijozsiz sotuv toʻlovi bekor qilinmaydi — sotuvni qaytarish orqali tuzating";
/** Stands in a list of closed-batch codes for a batch that wasn't found. */
export const PARTIYA_TOPILMADI_KOD = "?";

export type BekorKonteksti = {
  bekor: boolean;
  /** The employee may act in some houses only. */
  cheklangan: boolean;
  bolakTurlari: readonly (string | null)[];
  /** One money movement, a payment, or else a cash document. */
  birlik: "HARAKAT" | "TOLOV" | (string & {});
  guruhSoni: number;
  cashDocTuri: string | null;
  komissiyaTiyin: number | null;
  mijozsizSotuvTolovi: boolean;
  /** A cash check was made after this record. */
  keyingiSverka: boolean;
  /** A later document, as a return, depends on this payment. */
  bogliqHujjat: boolean;
};

export type PulBolagi = {
  hisobId: string;
  summaTiyin: number;
  turi: PulYonalishi;
  hujjatTuri: string | null;
};

/** What a cancellation does to the debts and advances on both sides. */
type QarzTasiri = {
  mijozQarziTiyin: number;
  mijozAvansiTiyin: number;
  taminotchiQarziTiyin: number;
  taminotchiAvansiTiyin: number;
};
export type BekorQadami = QarzTasiri & { hisobId: string; hisobTiyin: number };
export type BekorTasiri = QarzTasiri & { hisoblar: { hisobId: string; tiyin: number }[] };

// biome-ignore lint/suspicious/noControlCharactersInRegex: these are the characters to refuse
const BOSHQARUV_BELGISI = /[\u0000-\u0008\u000b\u000c\u000e-\u001f\u007f]/;

export function bekorSababiXatosi(sabab: unknown, amal = "Bekor qilish"): string | null {
  if (typeof sabab !== "string" || sabab.trim() === "") return `${amal} sababini yozing`;
  if (sabab.trim().length > BEKOR_SABAB_MAX) return `Sabab ${BEKOR_SABAB_MAX} belgidan oshmasin`;
  return BOSHQARUV_BELGISI.test(sabab) ? "Sababda ruxsat etilmagan belgi bor" : null;
}

export function partiyaYopiqXabari(kodlar: readonly string[]): string | null {
  if (kodlar.length === 0) return null;
  if (kodlar.includes(PARTIYA_TOPILMADI_KOD)) return "Partiya topilmadi";
  return `Partiya ${kodlar.join(", ")} yopilgan — avval partiyani qayta oching`;
}

function birlikRaddi(k: BekorKonteksti): string | null {
  const ichida = (turlar: readonly string[], tur: string | null | undefined) => !!tur && turlar.includes(tur);
  if (k.birlik === "HARAKAT") {
    if (k.guruhSoni > 1) return BEKOR_ESKI_GURUH;
    const yakka = k.bolakTurlari.length === 1 && ichida(BEKOR_YAKKA_TURLARI, k.bolakTurlari[0]);
    return yakka ? null : BEKOR_HUJJAT_ORQALI;
  }
  if (k.birlik === "TOLOV") {
    const hammasi = k.bolakTurlari.every((tur) => ichida(BEKOR_TOLOV_BOLAK_TURLARI, tur));
    return hammasi ? null : BEKOR_HUJJAT_ORQALI;
  }
  if (k.cashDocTuri === "BOSHLANGICH")
    return "Boshlangʻich qoldiq bekor qilinmaydi — yangi tuzatish kiriting";
  if (!ichida(BEKOR_CASH_DOC_TURLARI, k.cashDocTuri)) return BEKOR_HUJJAT_ORQALI;
  if ((k.komissiyaTiyin ?? 0) > 0) return "Komissiyali oʻtkazma bekor qilinmaydi — yangi tuzatish kiriting";
  return k.bolakTurlari.every((tur) => tur === "CASH_DOC") ? null : BEKOR_HUJJAT_ORQALI;
}

function bekorRaddi(k: BekorKonteksti): string | null {
  if (k.bekor) return "Hujjat allaqachon bekor qilingan";
  if (k.cheklangan) return "Xona cheklovi bor xodim pul hujjatini bekor qila olmaydi";
  if (k.bolakTurlari.length === 0) return "Pul harakati topilmadi";
  const rad = birlikRaddi(k);
  if (rad != null) return rad;
  if (k.mijozsizSotuvTolovi) return BEKOR_MIJOZSIZ_SOTUV;
  if (k.keyingiSverka) return "Bu yozuvdan keyin kassa tekshiruvi qilingan — yangi tuzatish kiriting";
  if (k.bogliqHujjat) return "Bu toʻlovga bogʻliq keyingi hujjat bor (qaytarish) — yangi tuzatish kiriting";
  return null;
}

/** Whether a money document may be cancelled; the first refusal is the one shown. */
export function bekorMumkinmi(kontekst: BekorKonteksti): { ok: boolean; sabab: string | null } {
  const sabab = bekorRaddi(kontekst);
  return { ok: sabab == null, sabab };
}

/** Cancelling takes received money out of the account again and puts the debt back. */
export function bekorQadami({ hisobId, summaTiyin, turi, hujjatTuri }: PulBolagi): BekorQadami {
  if (!Number.isSafeInteger(summaTiyin) || summaTiyin < 0) {
    throw new RangeError(`summa notoʻgʻri: ${summaTiyin}`);
  }
  const tasir: BekorQadami = {
    hisobId,
    hisobTiyin: turi === "KIRIM" ? 0 - summaTiyin : summaTiyin,
    mijozQarziTiyin: 0,
    mijozAvansiTiyin: 0,
    taminotchiQarziTiyin: 0,
    taminotchiAvansiTiyin: 0,
  };
  switch (`${turi}:${hujjatTuri}`) {
    case "KIRIM:SALE_PAYMENT":
    case "KIRIM:PARTNER_OPENING":
      tasir.mijozQarziTiyin = summaTiyin;
      break;
    case "KIRIM:CUSTOMER_ADVANCE":
      tasir.mijozAvansiTiyin = 0 - summaTiyin;
      break;
    case "CHIQIM:PURCHASE":
    case "CHIQIM:PARTNER_OPENING":
    case "CHIQIM:XARAJAT":
      tasir.taminotchiQarziTiyin = summaTiyin;
      break;
    case "CHIQIM:SUPPLIER_ADVANCE":
      tasir.taminotchiAvansiTiyin = 0 - summaTiyin;
      break;
    case "CHIQIM:CUSTOMER_ADVANCE_REFUND":
      tasir.mijozAvansiTiyin = summaTiyin;
      break;
  }
  return tasir;
}

export function bekorTasiri(bolaklar: readonly PulBolagi[]): BekorTasiri {
  const hisoblar = new Map<string, number>();
  const jami = { mijozQarziTiyin: 0, mijozAvansiTiyin: 0, taminotchiQarziTiyin: 0, taminotchiAvansiTiyin: 0 };
  for (const bolak of bolaklar) {
    const qadam = bekorQadami(bolak);
    hisoblar.set(qadam.hisobId, (hisoblar.get(qadam.hisobId) ?? 0) + qadam.hisobTiyin);
    jami.mijozQarziTiyin += qadam.mijozQarziTiyin;
    jami.mijozAvansiTiyin += qadam.mijozAvansiTiyin;
    jami.taminotchiQarziTiyin += qadam.taminotchiQarziTiyin;
    jami.taminotchiAvansiTiyin += qadam.taminotchiAvansiTiyin;
  }
  return { hisoblar: [...hisoblar].map(([hisobId, tiyin]) => ({ hisobId, tiyin })), ...jami };
}

/** Whether a cancellation would take an account below zero; accounts of unknown balance aren't judged. */
export function bekorQoldiqManfiymi(
  hisoblar: BekorTasiri["hisoblar"],
  qoldiqlar: ReadonlyMap<string, number>,
): boolean {
  return hisoblar.some(({ hisobId, tiyin }) => {
    const qoldiq = qoldiqlar.get(hisobId);
    return qoldiq !== undefined && qoldiq + tiyin < 0;
  });
}
