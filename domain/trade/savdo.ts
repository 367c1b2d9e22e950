import { SUMMA_KATTA, summaYokiXato, xavfsizSon } from "@/domain/core/butun";
import { kasrliMatn, qidiruvKaliti } from "@/domain/core/matn";
import { mingdanBir } from "@/domain/core/miqdor";
import { pulMatn, qatorSummasi } from "@/domain/core/pul";
import { foizBp, kiritilganmi, musbatButunmi } from "@/domain/core/son";
import { chegirmaHisobla, chegirmaTaqsimla, GOSHT_MAHSULOTLARI, mingdanKgMatn } from "@/domain/core/soyish";
import type { KalitNom } from "@/domain/core/turlar";
import { ASOSIY_BIRLIKLAR } from "./ombor";

/** Lines of warehouse products carry the kind "MAHSULOT", which nobody picks here. */
export const SAVDO_TURLARI = [
  { kalit: "TUXUM", nom: "Tuxum", birlik: "DONA" },
  { kalit: "TIRIK", nom: "Tirik tovuq", birlik: "BOSH" },
  { kalit: "GOSHT", nom: "Go'sht", birlik: "KG" },
  { kalit: "JOJA", nom: "Jo'ja", birlik: "BOSH" },
] as const satisfies readonly (KalitNom & { birlik: string })[];

/** The product category of sale kinds that users add. */
export const SAVDO_MAHSULOT_TOIFASI = "SAVDO";
export const SAVDO_MAHSULOT_BIRLIKLARI = ["KG", "DONA"] as const;

export type GoshtQismi = (typeof GOSHT_MAHSULOTLARI)[number]["kalit"];

/** The meat parts that always have their own tab on a sale sheet. */
export const SAVDO_TAB_QISMLARI: readonly GoshtQismi[] = ["JIGAR", "OSHQOZON", "ARALASH", "GOSHT"];

export const SAVDO_TUR_NOM_MAX = 40;
/** Names that a user's own sale kind may not take. */
export const SAVDO_TIZIM_NOMLARI: readonly string[] = [
  ...new Set([...SAVDO_TURLARI.map((t) => t.nom), ...GOSHT_MAHSULOTLARI.map((m) => m.nom), "Tirik"]),
];

export const QAYTGAN_MAHSULOT_HOLATI = [
  { kalit: "YAROQLI", nom: "Qayta sotishga yaroqli" },
  { kalit: "BUZILGAN", nom: "Buzilgan / sifatsiz" },
] as const satisfies readonly KalitNom[];

/** The most slaughtered heads that a line without stock receipt may carry. */
export const KIRIMSIZ_BOSH_MAX = 1_000_000;

/** 1/10⁷ kg in a thousandth of a kilogram: the finest step that a percent with two decimals reaches. */
const E7_MINGDA = 10_000;

const goshtQismimi = (qism: string | null | undefined): qism is GoshtQismi =>
  GOSHT_MAHSULOTLARI.some((m) => m.kalit === qism);

export function savdoTabTemplateKey(qism: string): string {
  return `savdo.${qism}`;
}

export function savdoTabQismi(templateKey: string | null | undefined): GoshtQismi | null {
  return GOSHT_MAHSULOTLARI.find((m) => savdoTabTemplateKey(m.kalit) === templateKey)?.kalit ?? null;
}

/** The meat parts that can still be added as tabs. */
export function savdoQoshiladiganQismlar(korsatilgan: readonly string[]): GoshtQismi[] {
  return GOSHT_MAHSULOTLARI.map((m) => m.kalit).filter(
    (qism) => !SAVDO_TAB_QISMLARI.includes(qism) && !korsatilgan.includes(qism),
  );
}

/** Decimals of a line's quantity; an unknown unit counts in whole pieces here. */
export function savdoMiqdorKasri(turi: string, birlik?: string | null): 0 | 3 {
  if (turi === "GOSHT") return 3;
  return turi === "MAHSULOT" ? (ASOSIY_BIRLIKLAR.find((b) => b.kalit === birlik)?.kasr ?? 0) : 0;
}

/** Two names with the same key are the same name. */
export const savdoTurNomKaliti = (nom: string): string => qidiruvKaliti(nom).replace(/\s+/g, " ");

export function savdoTurNomiXatosi(nom: unknown, borNomlar: readonly string[]): string | null {
  const matn = typeof nom === "string" ? nom.trim().replace(/\s+/g, " ") : "";
  if (matn === "") return "Mahsulot nomini kiriting";
  if (Array.from(matn).length > SAVDO_TUR_NOM_MAX) return `Nom ${SAVDO_TUR_NOM_MAX} belgidan oshmasin`;
  const kalit = savdoTurNomKaliti(matn);
  const band = [...SAVDO_TIZIM_NOMLARI, ...borNomlar].some((bor) => savdoTurNomKaliti(bor) === kalit);
  return band ? "Bu nom bor" : null;
}

/** A percent takes weight off, so it needs a price per kilogram. */
export function savdoFoizQoyiladimi(turi: string, narxBirligi: string | null | undefined): boolean {
  return turi === "GOSHT" || (turi === "TIRIK" && narxBirligi === "KG");
}

/** Only the carcass line carries slaughtered heads: the other parts come from the same birds. */
export function soyilganBoshYoziladimi(qism: string | null | undefined): boolean {
  return qism === "GOSHT";
}

export function tirikSotuvSummasi(
  narxBirligi: string,
  bosh: number | null | undefined,
  vaznKg: number | null | undefined,
  narxTiyin: number | null | undefined,
): { xato: string | null; summaTiyin: number | null } {
  const rad = (xato: string) => ({ xato, summaTiyin: null });
  if (!musbatButunmi(bosh)) return rad("Sotiladigan boshni kiriting");
  if (!musbatButunmi(narxTiyin)) return rad("Narxni kiriting");
  if (narxBirligi !== "KG") return summaYokiXato(() => xavfsizSon(BigInt(bosh) * BigInt(narxTiyin)));
  if (!kiritilganmi(vaznKg) || vaznKg <= 0) return rad("Kg narxlashda tirik vazn majburiy");
  return summaYokiXato(() => qatorSummasi(vaznKg, narxTiyin));
}

export interface SavdoJamisi {
  xato: string | null;
  /** Before all discounts; only a rough figure when it is refused as too large. */
  yalpiTiyin: number;
  jamiTiyin: number | null;
}

const chegirmaSoni = (chegirmaTiyin: number | null | undefined) =>
  kiritilganmi(chegirmaTiyin) ? chegirmaTiyin : 0;

export function savdoJamisi(
  summalarTiyin: readonly number[],
  chegirmaTiyin: number | null | undefined,
): SavdoJamisi {
  const yalpiTiyin = summalarTiyin.reduce((yalpi, summa) => yalpi + summa, 0);
  const rad = (xato: string): SavdoJamisi => ({ xato, yalpiTiyin, jamiTiyin: null });
  if (summalarTiyin.length === 0) return rad("Kamida bitta qator qo'shing");
  if (!Number.isSafeInteger(yalpiTiyin)) return rad(SUMMA_KATTA);
  const chegirma = chegirmaSoni(chegirmaTiyin);
  if (!Number.isInteger(chegirma) || chegirma < 0) return rad("Chegirma manfiy bo'lmaydi");
  if (chegirma > yalpiTiyin) return rad("Chegirma jamidan ko'p bo'lmaydi");
  return { xato: null, yalpiTiyin, jamiTiyin: yalpiTiyin - chegirma };
}

export interface SavdoJamiQatori {
  foiz: number | null;
  foizTiyin: number | null;
  /** The line's sum less its own percent discount. */
  sofTiyin: number;
  /** The percent discount and the line's share of the whole-sale discount. */
  chegirmaTiyin: number;
}

/** The lines' `chegirmaTiyin` and `jamiTiyin` together make the gross. */
export function savdoQatorlarJamisi(
  qatorlar: readonly { summaTiyin: number; foiz?: number | null }[],
  chegirmaTiyin: number | null | undefined,
): SavdoJamisi & { qatorlar: SavdoJamiQatori[] } {
  const yalpiTiyin = qatorlar.reduce((yalpi, q) => yalpi + q.summaTiyin, 0);
  const rad = (xato: string) => ({ xato, yalpiTiyin, qatorlar: [], jamiTiyin: null });
  if (!Number.isSafeInteger(yalpiTiyin)) return rad(SUMMA_KATTA);
  const hisoblangan: Omit<SavdoJamiQatori, "chegirmaTiyin">[] = [];
  for (const [i, { summaTiyin, foiz }] of qatorlar.entries()) {
    if (!kiritilganmi(foiz) || foiz === 0) {
      hisoblangan.push({ foiz: null, foizTiyin: null, sofTiyin: summaTiyin });
      continue;
    }
    const { xato, chegirmaTiyin: foizTiyin, yangiJamiTiyin } = chegirmaHisobla(summaTiyin, "FOIZ", foiz);
    if (xato != null) return rad(qatorlar.length > 1 ? `${i + 1}-qator: ${xato}` : xato);
    hisoblangan.push({ foiz, foizTiyin, sofTiyin: yangiJamiTiyin! });
  }
  const soflar = hisoblangan.map((q) => q.sofTiyin);
  const jami = savdoJamisi(soflar, chegirmaTiyin);
  if (jami.xato != null) return rad(jami.xato);
  const ulushlar = chegirmaTaqsimla(soflar, chegirmaSoni(chegirmaTiyin));
  return {
    xato: null,
    yalpiTiyin,
    qatorlar: hisoblangan.map((q, i) => ({ ...q, chegirmaTiyin: (q.foizTiyin ?? 0) + ulushlar[i]! })),
    jamiTiyin: jami.jamiTiyin,
  };
}

/** The weight that a percent takes off and the weight that is billed, both in 1/10⁷ kg. */
export function foizKgHosilasi(
  sofMing: number,
  foiz: number | null | undefined,
): { chegirmaE7: number; hisobE7: number } | null {
  if (!Number.isSafeInteger(sofMing) || sofMing < 0) return null;
  if (!kiritilganmi(foiz) || foiz <= 0 || foiz > 100) return null;
  const bp = foizBp(foiz);
  if (bp == null) return null;
  const chegirmaE7 = sofMing * bp;
  return { chegirmaE7, hisobE7: sofMing * E7_MINGDA - chegirmaE7 };
}

/** Kilograms of a whole number of 1/10⁷ kg, without the unit. */
export function kgE7Matn(e7: number): string {
  return kasrliMatn(e7, 7);
}

export function savdoMiqdori(
  yozilgan: string,
  butunmi: boolean,
): { xato: string | null; ming: number | null } {
  const rad = (xato: string) => ({ xato, ming: null });
  let ming: number;
  try {
    ming = mingdanBir(yozilgan);
  } catch {
    return rad("Miqdor noto'g'ri");
  }
  if (!Number.isSafeInteger(ming)) return rad("Miqdor noto'g'ri");
  if (butunmi && ming % 1000 !== 0) return rad("Butun son kiriting");
  return ming > 0 ? { xato: null, ming } : rad("Miqdor 0 dan katta bo'lsin");
}

export interface SotuvTolovi {
  xato: string | null;
  sotuvgaTiyin: number;
  avansTiyin: number;
  qarzTiyin: number;
}

/** Splits the money received into what pays the sale, what stays as the customer's advance, and the debt. */
export function sotuvTolovi(
  jamiTiyin: number,
  qollanganAvansTiyin: number,
  olinganTiyin: number,
  ortiqchasiAvansmi: boolean,
): SotuvTolovi {
  const rad = (xato: string): SotuvTolovi => ({ xato, sotuvgaTiyin: 0, avansTiyin: 0, qarzTiyin: 0 });
  if (!Number.isInteger(olinganTiyin) || olinganTiyin < 0) return rad("Olingan summa noto'g'ri");
  const kerakTiyin = jamiTiyin - qollanganAvansTiyin;
  const sotuvgaTiyin = Math.min(olinganTiyin, kerakTiyin);
  const avansTiyin = olinganTiyin - sotuvgaTiyin;
  if (avansTiyin > 0 && !ortiqchasiAvansmi) {
    return rad(
      `Olingan pul jamidan ${pulMatn(avansTiyin)} ko'p — ortiqchasini avans sifatida yozishni tanlang`,
    );
  }
  return { xato: null, sotuvgaTiyin, avansTiyin, qarzTiyin: kerakTiyin - sotuvgaTiyin };
}

/** Checks a meat line sold without a stock receipt. Its heads are null for none: absent is a refusal. */
export function kirimsizQatorXatosi(qator: {
  qism: string | null | undefined;
  lotId?: string | null;
  soyilganBosh: number | null | undefined;
}): string | null {
  const { qism, lotId, soyilganBosh: bosh } = qator;
  if (!goshtQismimi(qism)) return "Go'sht qismini tanlang";
  if (lotId != null) return "Kirimsiz qatorda lot tanlanmaydi";
  // biome-ignore lint/plugin: null is no birds; left out is a refusal
  if (bosh === null) return null;
  if (bosh === undefined || !Number.isSafeInteger(bosh) || bosh < 0) {
    return "So'yilgan bosh butun musbat son bo'lsin";
  }
  if (bosh > KIRIMSIZ_BOSH_MAX) return "So'yilgan bosh juda katta (≤ 1 000 000)";
  if (bosh > 0 && !soyilganBoshYoziladimi(qism)) {
    return "So'yilgan bosh faqat go'sht (karkas) qatorida yoziladi";
  }
  return null;
}

/** Thousandths still free to sell of each meat part. */
export function qismQoldiqlari(
  manbalar: readonly { qism?: string | null; boshMing: number | null }[],
): Map<GoshtQismi, number> {
  const qoldiqlar = new Map<GoshtQismi, number>(GOSHT_MAHSULOTLARI.map((m) => [m.kalit, 0]));
  for (const { qism, boshMing } of manbalar) {
    if (boshMing == null || !goshtQismimi(qism)) continue;
    qoldiqlar.set(qism, qoldiqlar.get(qism)! + Math.max(boshMing, 0));
  }
  return qoldiqlar;
}

/** All three in thousandths. */
export function savdoQaytarishXatosi(
  qaytganMing: number,
  sotilganMing: number,
  avvalQaytganMing: number,
): string | null {
  if (!musbatButunmi(qaytganMing)) return "Qaytgan miqdor 0 dan katta bo'lsin";
  const mumkinMing = sotilganMing - avvalQaytganMing;
  if (qaytganMing <= mumkinMing) return null;
  return `Sotilgandan ko'p qaytmaydi (qaytarish mumkin: ${mingdanKgMatn(mumkinMing)})`;
}
