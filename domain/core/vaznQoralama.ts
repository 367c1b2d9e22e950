import { kasrliMatn } from "./matn";
import { mingdanBir } from "./miqdor";
import {
  kunVazniG,
  kunVazniXomG,
  VAZN_JOYLARI,
  VAZN_TORTISH_MAX,
  type VaznJoyi,
  type VaznNuqtasi,
  type VaznUsuli,
  vaznCvFoiz,
  vaznHolati,
  vaznJoyiMi,
  vaznOsishi,
} from "./olchash";
import { vaznNamunasiXatosi } from "./partiya";
import { kiritilganQiymat } from "./son";
import { mingdanKgMatn } from "./soyish";
import type { MeyorRangi, SanaKalit } from "./turlar";

/** One weighing on the scale. */
export interface Tortish {
  /** Grams, above zero. */
  ming: number;
  vaqt: string;
  /** What was typed, when it was a sum. */
  ifoda?: string;
}

export interface VaznQoralamaJoyi {
  joy: VaznJoyi;
  bosh: string;
  jamiMatn: string;
  tortishlar: readonly Tortish[];
  /** The place's own idempotency key: a repeated sending is no second weighing. */
  kalit: string;
  yuborildi: boolean;
}

/** What has been typed of a batch's weighing; the phone keeps it as a file in this very form. */
export interface VaznQoralama {
  v: 1;
  batchId: string;
  sana: SanaKalit;
  vaqt: string;
  usul: VaznUsuli;
  /** One for each place, in the order of `VAZN_JOYLARI`. */
  joylar: VaznQoralamaJoyi[];
  /** A sending began and nobody heard its end: what went out keeps its day and time, or its key meets another body. */
  yuborilmoqda?: boolean;
  /** A place's key under which the server holds another body. */
  bandKalit?: string;
  kalkulyator: { joy: VaznJoyi; tortishlar: readonly Tortish[]; joriy: string } | null;
}

/** The request that writes one place's weighing. */
export interface VaznJoyJismi {
  sana: SanaKalit;
  vaqt: string;
  joy: VaznJoyi;
  usul: VaznUsuli;
  jamiVaznKg: string;
  /** Left out when every bird was weighed alone: the server counts the weighings. */
  olchanganBosh?: number;
  tortishlar?: { kg: string; vaqt: string }[];
}

export function vaznQoralamaYangi(
  batchId: string,
  sana: SanaKalit,
  vaqt: string,
  kalitlar: readonly string[],
  usul: VaznUsuli = "GURUH",
): VaznQoralama {
  if (kalitlar.length !== VAZN_JOYLARI.length) {
    throw new Error(`Kalitlar soni ${VAZN_JOYLARI.length} ta bo'lsin`);
  }
  const joylar = VAZN_JOYLARI.map(({ kalit }, i) => ({
    joy: kalit,
    bosh: "",
    jamiMatn: "",
    tortishlar: [],
    kalit: kalitlar[i]!,
    yuborildi: false,
  }));
  return { v: 1, batchId, sana, vaqt, usul, joylar, kalkulyator: null };
}

const matnmi = (x: unknown): x is string => typeof x === "string";
const yozuvmi = (x: unknown): x is Record<string, unknown> => typeof x === "object" && x != null;

function tortishlarYaroqlimi(x: unknown): x is Tortish[] {
  if (!Array.isArray(x) || x.length > VAZN_TORTISH_MAX) return false;
  return x.every((t) => yozuvmi(t) && Number.isInteger(t.ming) && (t.ming as number) > 0 && matnmi(t.vaqt));
}

function joyYaroqlimi(x: unknown, joy: VaznJoyi): boolean {
  return (
    yozuvmi(x) &&
    x.joy === joy &&
    matnmi(x.bosh) &&
    matnmi(x.jamiMatn) &&
    matnmi(x.kalit) &&
    x.kalit !== "" &&
    typeof x.yuborildi === "boolean" &&
    tortishlarYaroqlimi(x.tortishlar)
  );
}

function kalkulyatorYaroqlimi(x: unknown): boolean {
  if (x == null) return true;
  return yozuvmi(x) && vaznJoyiMi(x.joy) && matnmi(x.joriy) && tortishlarYaroqlimi(x.tortishlar);
}

export type VaznQoralamaNatijasi = { ok: true; qoralama: VaznQoralama | null } | { ok: false; xato: string };

/** Reads a stored draft whole or not at all: a half-read one could send a place twice. */
export function vaznQoralamaOqi(matn: string | null | undefined, batchId: string): VaznQoralamaNatijasi {
  const rad = (xato: string): VaznQoralamaNatijasi => ({ ok: false, xato });
  if (!matn?.trim()) return { ok: true, qoralama: null };
  let q: unknown;
  try {
    q = JSON.parse(matn);
  } catch (e) {
    return rad(`Qoralama JSON buzuq: ${(e as Error).message}`);
  }
  if (!yozuvmi(q) || q.v !== 1) return rad("Qoralama versiyasi noma'lum");
  if (
    !matnmi(q.batchId) ||
    !matnmi(q.sana) ||
    !matnmi(q.vaqt) ||
    (q.usul !== "GURUH" && q.usul !== "YAKKA")
  ) {
    return rad("Qoralama sarlavhasi noto'g'ri");
  }
  const { joylar } = q;
  if (!Array.isArray(joylar) || joylar.length !== VAZN_JOYLARI.length) {
    return rad("Qoralama joylari noto'g'ri");
  }
  const buzuq = VAZN_JOYLARI.findIndex(({ kalit }, i) => !joyYaroqlimi(joylar[i], kalit));
  if (buzuq >= 0) return rad(`Qoralama ${buzuq + 1}-joyi noto'g'ri`);
  if (!kalkulyatorYaroqlimi(q.kalkulyator)) return rad("Qoralama kalkulyatori noto'g'ri");
  if (q.batchId !== batchId) return { ok: true, qoralama: null };
  return { ok: true, qoralama: { ...q, kalkulyator: q.kalkulyator ?? null } as unknown as VaznQoralama };
}

/** Takes a draft left over from an earlier day along, unless part of it was already sent for that day. */
export function vaznQoralamaSanaMoslashtir(q: VaznQoralama, sana: SanaKalit, vaqt: string): VaznQoralama {
  const yuborilgan = q.yuborilmoqda || q.joylar.some((j) => j.yuborildi);
  return q.sana === sana || yuborilgan ? q : { ...q, sana, vaqt };
}

export function vaznJoyYangila(
  q: VaznQoralama,
  joy: VaznJoyi,
  maydonlar: Partial<Omit<VaznQoralamaJoyi, "joy">>,
): VaznQoralama {
  return { ...q, joylar: q.joylar.map((j) => (j.joy === joy ? { ...j, ...maydonlar } : j)) };
}

export function vaznQoralamaBosmi(q: VaznQoralama): boolean {
  return (
    q.kalkulyator == null &&
    q.joylar.every((j) => !j.bosh.trim() && !j.jamiMatn.trim() && j.tortishlar.length === 0)
  );
}

export interface VaznJoyHisobi {
  joy: VaznJoyi;
  tortishSoni: number;
  cvFoiz: number | null;
  bosh: number | null;
  jamiMing: number | null;
  /** Unrounded grams a head. */
  ortachaG: number | null;
  bosmi: boolean;
  tayyor: boolean;
  xato: string | null;
}

const yigindi = (tortishlar: readonly Tortish[]) => tortishlar.reduce((jami, t) => jami + t.ming, 0);
const kgda = (tortishlar: readonly Tortish[]) => tortishlar.map((t) => t.ming / 1000);

/** The heads and the total that a place holds, with the first field that can't be read. */
function joyQiymatlari(j: VaznQoralamaJoyi, usul: VaznUsuli) {
  const soni = j.tortishlar.length;
  const tortilgan = soni > 0 ? yigindi(j.tortishlar) : null;
  if (usul === "YAKKA") return { bosh: soni || null, jamiMing: tortilgan, xato: null };
  const bosh = kiritilganQiymat(j.bosh, 0);
  const jami = tortilgan == null ? kiritilganQiymat(j.jamiMatn, 3) : null;
  const yozilgan = jami?.ok && jami.qiymat != null ? mingdanBir(jami.qiymat) : null;
  return {
    bosh: bosh.ok ? bosh.qiymat : null,
    jamiMing: tortilgan ?? yozilgan,
    xato: !bosh.ok ? `Bosh: ${bosh.xato}` : jami && !jami.ok ? `Jami kg: ${jami.xato}` : null,
  };
}

export function vaznJoyHisobi(
  j: VaznQoralamaJoyi,
  usul: VaznUsuli,
  tirikBosh: number | null = null,
): VaznJoyHisobi {
  const soni = j.tortishlar.length;
  const { bosh, jamiMing, xato: oqishXatosi } = joyQiymatlari(j, usul);
  const hisob = {
    joy: j.joy,
    tortishSoni: soni,
    cvFoiz: usul === "YAKKA" ? vaznCvFoiz(kgda(j.tortishlar)) : null,
    bosh,
    jamiMing,
    ortachaG: null,
  };
  if (oqishXatosi == null && bosh == null && jamiMing == null) {
    return { ...hisob, bosmi: true, tayyor: false, xato: null };
  }
  const rad = (xato: string) => ({ ...hisob, bosmi: false, tayyor: false, xato });
  if (oqishXatosi != null) return rad(oqishXatosi);
  if (bosh == null) return rad("O'lchangan bosh kiritilmagan");
  if (jamiMing == null) return rad("Jami vazn kiritilmagan");
  if (soni > VAZN_TORTISH_MAX) return rad(`Tortishlar ${VAZN_TORTISH_MAX} tadan ko'p`);
  const namunaXatosi = vaznNamunasiXatosi(bosh, jamiMing / 1000, tirikBosh ?? bosh);
  if (namunaXatosi != null) return rad(namunaXatosi);
  return { ...hisob, ortachaG: jamiMing / bosh, bosmi: false, tayyor: true, xato: null };
}

/** A place that was sent stays as it was weighed, whatever method the others take now. */
export function vaznJoyUsuli(j: VaznQoralamaJoyi, usul: VaznUsuli): VaznUsuli {
  if (!j.yuborildi) return usul;
  return j.bosh.trim() ? "GURUH" : "YAKKA";
}

export interface VaznKiritishNatijasi {
  joylar: VaznJoyHisobi[];
  bosh: number | null;
  jamiMing: number | null;
  ortachaG: number | null;
  cvFoiz: number | null;
  holat: MeyorRangi | null;
  ogishFoiz: number | null;
  /** Places still to be sent. */
  yuboriladi: VaznJoyi[];
  tayyor: boolean;
  xato: string | null;
}

export function vaznKiritishNatijasi(
  q: VaznQoralama,
  partiya: {
    tirikBosh: number | null;
    yosh: number | null;
    meyorG: number | null;
    /** The last weighing before today. */
    oldingi: VaznNuqtasi | null;
  },
): VaznKiritishNatijasi {
  const { yosh, meyorG } = partiya;
  const joylar = q.joylar.map((j) => vaznJoyHisobi(j, vaznJoyUsuli(j, q.usul), partiya.tirikBosh));
  const tayyorlar = joylar.filter((j) => j.tayyor);
  const namunalar = tayyorlar.map((j) => ({
    jamiVaznKg: mingdanKgMatn(j.jamiMing!),
    olchanganBosh: j.bosh!,
  }));
  const g = kunVazniG(namunalar);
  const osish = g == null ? null : vaznOsishi({ yosh, g, meyor: meyorG }, partiya.oldingi);
  // live heads may have sunk below what was weighed since
  const xatoli = joylar.find((j, i) => !q.joylar[i]!.yuborildi && !j.bosmi && j.xato != null);
  const joyNomi = VAZN_JOYLARI.find((j) => j.kalit === xatoli?.joy)?.nom;
  const yuboriladi = tayyorlar
    .filter((hisob) => !q.joylar.some((j) => j.joy === hisob.joy && j.yuborildi))
    .map((hisob) => hisob.joy);
  const jami = (maydon: "bosh" | "jamiMing") =>
    tayyorlar.length === 0 ? null : tayyorlar.reduce((s, j) => s + j[maydon]!, 0);
  return {
    joylar,
    bosh: jami("bosh"),
    jamiMing: jami("jamiMing"),
    ortachaG: kunVazniXomG(namunalar),
    cvFoiz: q.usul === "YAKKA" ? vaznCvFoiz(kgda(q.joylar.flatMap((j) => j.tortishlar))) : null,
    holat: vaznHolati(g, meyorG, yosh, osish),
    ogishFoiz:
      g == null || meyorG == null || meyorG <= 0 ? null : Math.round((1000 * (g - meyorG)) / meyorG) / 10,
    yuboriladi,
    tayyor: !xatoli && yuboriladi.length > 0,
    xato: xatoli ? `${joyNomi}: ${xatoli.xato}` : null,
  };
}

/** The body that sends one place; null while it isn't ready, and once it was sent. */
export function vaznJoyPostJismi(
  q: VaznQoralama,
  joy: VaznJoyi,
  tirikBosh: number | null = null,
): VaznJoyJismi | null {
  const j = q.joylar.find((x) => x.joy === joy);
  if (!j || j.yuborildi) return null;
  const { tayyor, bosh, jamiMing } = vaznJoyHisobi(j, q.usul, tirikBosh);
  if (!tayyor || bosh == null || jamiMing == null) return null;
  const jism: VaznJoyJismi = {
    sana: q.sana,
    vaqt: q.vaqt,
    joy,
    usul: q.usul,
    jamiVaznKg: mingdanKgMatn(jamiMing),
  };
  if (q.usul === "GURUH") jism.olchanganBosh = bosh;
  if (j.tortishlar.length > 0) {
    jism.tortishlar = j.tortishlar.map((t) => ({ kg: mingdanKgMatn(t.ming), vaqt: t.vaqt }));
  }
  return jism;
}

export function vaznKgMatn(ming: number): string {
  return kasrliMatn(ming, 3);
}

/** The weighings as a sum, in thousandths of a kilogram each. */
export function tortishlarIzohi(mingliklar: readonly number[]): string {
  if (mingliklar.length === 0) return "";
  const jami = mingliklar.reduce((s, m) => s + m, 0);
  return `${mingliklar.map(vaznKgMatn).join(" + ")} = ${vaznKgMatn(jami)} kg · ${mingliklar.length} tortish`;
}
