/*
 * Holds the rules of a batch's life: its stages and their order, what each stage allows, and what
 * still prevents closing. Closing stands apart from the ladder, so it is checked by its own set of
 * conditions, which collects every obstacle instead of stopping at the first. The rest are small
 * calculations and input checks that answer null when a figure they need is missing, with the
 * exception that some checks use null to mean no error.
 */
import { mingdanBir, mingdanBirdanMiqdor } from "./miqdor";
import { kiritilganmi } from "./son";
import type { KalitNom, SanaKalit } from "./turlar";

/**
 * The order of the entries is the order of the stages: progress and the next stage are both found
 * by index, so moving or inserting an entry changes them. The closed state is left out on purpose
 * of the list and added only to the type below.
 */
export const PARTIYA_BOSQICHLARI = [
  { kalit: "JOJA_KELDI", nom: "Jo'ja keldi" },
  { kalit: "BOQILDI", nom: "Boqildi" },
  { kalit: "TOPSHIRILDI", nom: "Topshirildi" },
  { kalit: "HISOB_KITOB", nom: "Hisob-kitob" },
] as const satisfies readonly KalitNom[];
export type PartiyaBosqichi = (typeof PARTIYA_BOSQICHLARI)[number]["kalit"] | "YOPILDI";

/** Stages in which a record is expected every day. */
export const KUNLIK_QAYD_BOSQICHLARI: readonly string[] = ["JOJA_KELDI", "BOQILDI"];
export const PARTIYA_ALLAQACHON_YOPILGAN = "Partiya allaqachon yopilgan";

export const VAZN_USULLARI = [
  { kalit: "GURUH", nom: "Guruh bilan" },
  { kalit: "YAKKA", nom: "Bittalab" },
  { kalit: "AVTOMAT", nom: "Avtomat tarozi" },
] as const satisfies readonly KalitNom[];

/**
 * Both age limits are inclusive and apply to fractional ages too, so 11 is still "JOJA" and 11.5
 * is "OSMIR".
 */
export const JOJA_OXIRGI_KUN = 11;
export const OSMIR_OXIRGI_KUN = 24;
export const KELGAN_YOSH_ENG_KAM = 0;
export const KELGAN_YOSH_ENG_KOP = 60;

export type BosqichHolati = "BAJARILDI" | "JORIY" | "KUTILMOQDA";

export function partiyaBosqichlari(bosqich: string): (KalitNom & { holat: BosqichHolati })[] {
  // A closed batch gets the index just past the end, 4, which makes every step smaller and
  // therefore done. An unknown stage gives -1 and throws below.
  const joriy =
    bosqich === "YOPILDI"
      ? PARTIYA_BOSQICHLARI.length
      : PARTIYA_BOSQICHLARI.findIndex((b) => b.kalit === bosqich);
  if (joriy < 0) throw new Error(`Noma'lum bosqich: ${bosqich}`);
  return PARTIYA_BOSQICHLARI.map((b, i) => ({
    ...b,
    holat: i < joriy ? "BAJARILDI" : i === joriy ? "JORIY" : "KUTILMOQDA",
  }));
}

/**
 * These texts describe the batch as it stands, so two of them differ from the names on the ladder.
 * An unknown stage gives undefined here, not an error.
 */
export function partiyaHolatMatni(bosqich: string): string | undefined {
  switch (bosqich) {
    case "JOJA_KELDI":
      return "Jo'ja keldi";
    case "BOQILDI":
      return "Boqilmoqda";
    case "TOPSHIRILDI":
      return "Topshirilmoqda";
    case "HISOB_KITOB":
      return "Hisob-kitob";
    case "YOPILDI":
      return "Yopilgan";
    default:
      return undefined;
  }
}

/** Closing is no next stage: it has its own conditions. */
export function keyingiBosqich(bosqich: string): PartiyaBosqichi | null {
  const i = PARTIYA_BOSQICHLARI.findIndex((b) => b.kalit === bosqich);
  // The check for -1 is needed because -1 + 1 would point at the first stage, and a closed or
  // unknown batch would seem to start over. The last stage has no successor and gives null.
  return i < 0 ? null : (PARTIYA_BOSQICHLARI[i + 1]?.kalit ?? null);
}

export function partiyaFaolmi(partiya: { bosqich: string }): boolean {
  return partiya.bosqich !== "YOPILDI";
}

export function qaytaOchilganmi(partiya: { bosqich: string; yopilganSana?: SanaKalit | null }): boolean {
  // A closing date on a batch that is back in the accounts stage is the sign that it was closed
  // before.
  return partiya.bosqich === "HISOB_KITOB" && !!partiya.yopilganSana;
}

export function kunlikQaydKutiladimi(bosqich: string): boolean {
  return KUNLIK_QAYD_BOSQICHLARI.includes(bosqich);
}

/**
 * Live sales stay open one stage longer than daily records are expected, through "TOPSHIRILDI".
 */
export function tirikSotuvOchiqmi(bosqich: string): boolean {
  return bosqich === "JOJA_KELDI" || bosqich === "BOQILDI" || bosqich === "TOPSHIRILDI";
}

export function qabulsizXaridSababi(kodlar: readonly string[]): string {
  return `Qabul qilinmagan xarid bor: ${kodlar.join(", ")} — qabul qiling yoki qoldiqni bekor qiling`;
}

export function topshirilmaganBuyurtmaSababi(kodlar: readonly string[]): string {
  return `Topshirilmagan buyurtma bor: ${kodlar.join(", ")} — qoldiqni bekor qiling`;
}

export function tasdiqlanmaganSoyishSababi(kodlar: readonly string[]): string {
  return `Tasdiqlanmagan so'yish bor: ${kodlar.join(", ")} — tasdiqlang yoki bekor qiling`;
}

export interface YakunlashShartlari {
  bosqich: string;
  tirikBosh: number | null;
  qoldiqTekshirildi: boolean;
  xarajatTaqsimlandi: boolean;
  olinadiganQarzTiyin: number;
  /** Null while it isn't known. */
  beriladiganQarzTiyin: number | null;
  qabulsizXaridlar: readonly string[];
  topshirilmaganBuyurtmalar: readonly string[];
  tasdiqlanmaganSoyishlar: readonly string[];
}

/**
 * Gathers every reason in a fixed order, so the user sees all that is left to do at once. The
 * permission isn't simply the absence of reasons: a closed batch and a negative debt both give an
 * empty list with mumkinmi false.
 */
export function partiyaYakunlashHolati(p: YakunlashShartlari): { mumkinmi: boolean; sabablar: string[] } {
  const sabablar: string[] = [];
  if (p.bosqich !== "HISOB_KITOB" && p.bosqich !== "YOPILDI") {
    sabablar.push("Partiya «Hisob-kitob» bosqichida emas");
  }
  // An unknown head count has its own reason. Any other count than zero blocks, a negative one
  // included.
  if (p.tirikBosh == null) sabablar.push("Tirik bosh balansi to'liq emas");
  else if (p.tirikBosh !== 0) sabablar.push(`Tirik bosh qoldi: ${p.tirikBosh}`);
  if (!p.qoldiqTekshirildi) sabablar.push("Tirik bosh va mahsulot qoldig'i tekshirilmagan");
  if (!p.xarajatTaqsimlandi) sabablar.push("Yem va xarajatlar taqsimlanmagan");
  if (p.olinadiganQarzTiyin > 0) sabablar.push("Olinadigan qarz yopilmagan");
  // Null has to be caught before the comparison, because null > 0 is false and an unknown debt
  // would go unreported.
  if (p.beriladiganQarzTiyin == null) sabablar.push("Beriladigan qarz ma'lumoti yo'q");
  else if (p.beriladiganQarzTiyin > 0) sabablar.push("Beriladigan qarz yopilmagan");
  if (p.qabulsizXaridlar.length > 0) sabablar.push(qabulsizXaridSababi(p.qabulsizXaridlar));
  if (p.topshirilmaganBuyurtmalar.length > 0) {
    sabablar.push(topshirilmaganBuyurtmaSababi(p.topshirilmaganBuyurtmalar));
  }
  if (p.tasdiqlanmaganSoyishlar.length > 0)
    sabablar.push(tasdiqlanmaganSoyishSababi(p.tasdiqlanmaganSoyishlar));
  return {
    // A debt below zero gives no reason to show, and still nothing may be closed over it.
    mumkinmi:
      p.bosqich === "HISOB_KITOB" &&
      sabablar.length === 0 &&
      p.olinadiganQarzTiyin === 0 &&
      p.beriladiganQarzTiyin === 0,
    sabablar,
  };
}

export function yakunlashMumkinmi(p: {
  qoldiqTekshirildi: boolean;
  xarajatTaqsimlandi: boolean;
  qarzlarYopildi: boolean;
}): boolean {
  return p.qoldiqTekshirildi && p.xarajatTaqsimlandi && p.qarzlarYopildi;
}

/** Divides what was entered; unknown over or under the line, or nothing under it, gives null. */
function nisbat(x: number | null | undefined, y: number | null | undefined): number | null {
  // A zero above the line is a valid 0, while a zero or negative divisor gives null instead of
  // Infinity or a reversed sign.
  return kiritilganmi(x) && kiritilganmi(y) && y > 0 ? x / y : null;
}

export function fcr(yemKg: number | null | undefined, vaznKg: number | null | undefined): number | null {
  return nisbat(yemKg, vaznKg);
}

export function ortachaVazn(
  jamiKg: number | null | undefined,
  bosh: number | null | undefined,
): number | null {
  // The total is rounded to whole grams before dividing and the average again after it: 10 kg over
  // 3 heads is 10000 / 3, then 3333 g, then 3.333 kg.
  const gramm = nisbat(kiritilganmi(jamiKg) ? Math.round(jamiKg * 1000) : null, bosh);
  return gramm == null ? null : Math.round(gramm) / 1000;
}

export function yemZaxiraKun(
  zaxiraKg: number | null | undefined,
  kunlikSarfKg: number | null | undefined,
): number | null {
  return nisbat(zaxiraKg, kunlikSarfKg);
}

export function yemdanKeyin(
  zaxira: number | null | undefined,
  sarf: number | null | undefined,
): number | null {
  if (!kiritilganmi(zaxira) || !kiritilganmi(sarf)) return null;
  try {
    // Subtracts whole thousandths, so 10.5 and 0.25 give exactly 10.25. The result may be negative
    // when consumption exceeds the stock.
    return mingdanBirdanMiqdor(mingdanBir(zaxira) - mingdanBir(sarf));
  } catch {
    // A fourth decimal while the user is still typing: there is nothing to show yet.
    return null;
  }
}

export function broylerQiyofasi(yoshKuni: number | null | undefined): "JOJA" | "OSMIR" | "TOVUQ" | null {
  if (!kiritilganmi(yoshKuni) || yoshKuni < 0) return null;
  if (yoshKuni <= JOJA_OXIRGI_KUN) return "JOJA";
  return yoshKuni <= OSMIR_OXIRGI_KUN ? "OSMIR" : "TOVUQ";
}

export function kelganYoshYaroqlimi(yosh: number | null): boolean {
  // Number.isInteger is false for null, so the assertions after it are only reached with a number.
  // Both ends of the range are allowed.
  return Number.isInteger(yosh) && yosh! >= KELGAN_YOSH_ENG_KAM && yosh! <= KELGAN_YOSH_ENG_KOP;
}

export function kelganYoshXatosi(yosh: number | null): string | null {
  // An empty field gives no message, although the validity check above rejects null; a caller that
  // requires an age must test for that itself.
  return yosh == null || kelganYoshYaroqlimi(yosh)
    ? null
    : `${KELGAN_YOSH_ENG_KAM}–${KELGAN_YOSH_ENG_KOP} kun oralig'ida`;
}

export function sigimTekshir(
  sigim: number | null,
  bor: number,
  qoshiladi: number,
): { ok: boolean; ortiqcha: number } | null {
  if (sigim == null) return null;
  // With room for 100, 90 present and 15 to add, the excess is 5. Filling up exactly is allowed,
  // and spare room is reported as 0, not as a negative excess.
  const ortiqcha = bor + qoshiladi - sigim;
  return { ok: ortiqcha <= 0, ortiqcha: Math.max(0, ortiqcha) };
}

export function vaznNamunasiXatosi(
  olchanganBosh: number | null | undefined,
  jamiKg: number | null | undefined,
  tirikBosh: number | null | undefined,
): string | null {
  // The first failing check decides the message, so both fields must be entered before their
  // values are judged, and heads come before weight. An unknown live count is an error too, since
  // the last check depends on it.
  if (!kiritilganmi(olchanganBosh)) return "O'lchangan bosh kiritilmagan";
  if (!kiritilganmi(jamiKg)) return "Jami vazn kiritilmagan";
  if (olchanganBosh <= 0) return "O'lchangan bosh 0 dan katta bo'lsin";
  if (jamiKg <= 0) return "Jami vazn 0 dan katta bo'lsin";
  if (!kiritilganmi(tirikBosh)) return "Tirik bosh noma'lum — o'lchovni tekshirib bo'lmaydi";
  // Weighing every live bird is allowed; only a larger number is refused.
  if (olchanganBosh > tirikBosh) return `O'lchangan bosh tirik boshdan (${tirikBosh}) ko'p`;
  return null;
}
