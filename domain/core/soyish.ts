/*
 * Holds the rules for weighing a slaughter, balancing it, and pricing and cancelling it. Typed
 * weights are turned into thousandths of a kilogram first and then added and compared in that
 * unit, so decimal fractions don't pile up errors; money is counted in tiyin. Functions that check
 * user input return a result with the message in xato and null amounts on failure, rather than
 * throwing for a bad entry. Nothing here stores state: callers pass in the weights, movements and
 * sums and get new values back.
 */
import { bolYuqoriga } from "./butun";
import { kasrliMatn } from "./matn";
import { mingdanBir, yaxlitMing } from "./miqdor";
import { taqsimla } from "./pul";
import { foizBp, kiritilganmi, musbatButunmi } from "./son";
import type { KalitNom, OmborHarakati } from "./turlar";

/** In the order in which products are listed everywhere; unknown ones come last. */
export const GOSHT_MAHSULOTLARI = [
  { kalit: "GOSHT", nom: "Go'sht" },
  { kalit: "JIGAR", nom: "Jigar" },
  { kalit: "OSHQOZON", nom: "Oshqozon" },
  { kalit: "ARALASH", nom: "Aralash" },
  { kalit: "OYOQ", nom: "Oyoq" },
  { kalit: "ICHAK", nom: "Ichak" },
  { kalit: "BOSHQA", nom: "Boshqa mahsulot" },
] as const satisfies readonly KalitNom[];

/** The product whose weight counts as the slaughter's meat yield. */
export const SOYISH_CHIQISH_QISMI = "GOSHT";
/** The meat went to the warehouse, or was sold. */
export const SOYISH_TASDIQLANGAN: readonly string[] = ["OMBORGA", "SOTILDI"];
/**
 * The type below is derived from this list, so a choice added here also reaches
 * soyishBekorXarajati, where whatever is neither null nor QAYTARILDI counts as the fee staying.
 */
export const SOYISH_XARAJAT_TANLOVLARI = ["QAYTARILDI", "QOLADI"] as const;
export type SoyishXarajatTanlovi = (typeof SOYISH_XARAJAT_TANLOVLARI)[number];
export const SOYISH_XARAJAT_TOLANGAN =
  "So'yish xarajati to'langan — pul kassaga qaytdimi (Qaytarildi) yoki xizmat haqi sifatida qoladimi (Qoladi), tanlang";

type Amal = "+" | "-";
/**
 * On success amallar is one shorter than operandlar: amallar[i] stands between operands i and i +
 * 1.
 */
export type IfodaNatijasi =
  { ok: true; ming: number; operandlar: string[]; amallar: Amal[] } | { ok: false; xato: string };

/** A sum typed at the scale, as 12,5+3.25-0,75, read exactly into thousandths of a kilogram. */
export function ifodaHisobla(matn: string): IfodaNatijasi {
  // Spaces go first, no-break ones included, and the typographic minus becomes a hyphen, so pasted
  // text works. Array.from splits by code point, which lets the error below quote an unusual
  // character whole.
  const belgilar = Array.from(matn.replace(/\s/g, "").replace(/−/g, "-"));
  if (belgilar.length === 0) return { ok: false, xato: "Ifoda bo'sh" };
  const operandlar: string[] = [];
  const amallar: Amal[] = [];
  let operand = "";
  for (const [i, b] of belgilar.entries()) {
    if (/[0-9.,]/.test(b)) {
      operand += b;
    } else if (b === "+" || b === "-") {
      // The operand is empty only at the very start or right after another operator, so the
      // position alone tells the two errors apart. A leading sign is therefore refused.
      if (operand === "") {
        return { ok: false, xato: i === 0 ? "Ifoda son bilan boshlansin" : "Ketma-ket ikki amal" };
      }
      operandlar.push(operand);
      amallar.push(b);
      operand = "";
    } else {
      return { ok: false, xato: `Ruxsat etilmagan belgi: ${b}` };
    }
  }
  // Empty input has already returned, so an empty operand here means that the last character was
  // an operator.
  if (operand === "") return { ok: false, xato: "Ifoda amal bilan tugamasin" };
  operandlar.push(operand);
  let ming = 0;
  for (const [i, o] of operandlar.entries()) {
    // The loop above lets any run of digits, points and commas through; this is where 1.2.3, 5.
    // and .5 are refused. The limit of three decimals keeps the sum exact in thousandths.
    if (!/^\d+([.,]\d{1,3})?$/.test(o)) {
      return { ok: false, xato: `Son noto'g'ri yoki 3 kasrdan ko'p: ${o}` };
    }
    // The first operand has no operator before it, so the lookup gives undefined and it is added.
    // 12,5+3.25-0,75 becomes 12500 + 3250 - 750 = 15000. The total may be negative: 2-5 gives
    // -3000.
    ming += amallar[i - 1] === "-" ? -mingdanBir(o) : mingdanBir(o);
  }
  return { ok: true, ming, operandlar, amallar };
}

/**
 * Either xato is set and all weights are null, or xato is null and sofMing is above the tare.
 * Gross and tare stay null when the net weight was typed directly.
 */
export interface TortishNatijasi {
  xato: string | null;
  sofMing: number | null;
  bruttoMing: number | null;
  taraMing: number | null;
}

/**
 * Any mode other than SOF is handled as gross and tare. A tare of 0 is valid but must be entered,
 * so that a forgotten tare isn't taken for none.
 */
export function tortishHisobla(
  rejim: string,
  vazn: { sofKg?: number | null; bruttoKg?: number | null; taraKg?: number | null },
): TortishNatijasi {
  const rad = (xato: string): TortishNatijasi => ({ xato, sofMing: null, bruttoMing: null, taraMing: null });
  if (rejim === "SOF") {
    if (!kiritilganmi(vazn.sofKg)) return rad("Sof vaznni kiriting");
    if (vazn.sofKg <= 0) return rad("Sof vazn 0 dan katta bo'lsin");
    return { xato: null, sofMing: mingdanBir(vazn.sofKg), bruttoMing: null, taraMing: null };
  }
  if (!kiritilganmi(vazn.bruttoKg)) return rad("Bruttoni kiriting");
  if (!kiritilganmi(vazn.taraKg)) return rad("Tarani kiriting (tara yo'q bo'lsa 0)");
  if (vazn.taraKg < 0) return rad("Tara manfiy bo'lmaydi");
  // Both weights are converted before they are compared, so the check uses the very numbers that
  // are subtracted: 25.5 and 0.5 kg give 25500 - 500 = 25000.
  const bruttoMing = mingdanBir(vazn.bruttoKg);
  const taraMing = mingdanBir(vazn.taraKg);
  if (bruttoMing < taraMing) return rad("Brutto taradan kam bo'lmaydi");
  if (bruttoMing === taraMing) return rad("Sof vazn 0 dan katta bo'lsin");
  return { xato: null, sofMing: bruttoMing - taraMing, bruttoMing, taraMing };
}

/**
 * Only weighings with the state FAOL count, in the sum and in the number alike. Each is converted
 * before adding; an empty list gives zeros.
 */
export function tortishlarJami(tortishlar: readonly { holat: string; sofKg: string | number }[]): {
  ming: number;
  soni: number;
} {
  const faol = tortishlar.filter((t) => t.holat === "FAOL");
  return { ming: faol.reduce((s, t) => s + yaxlitMing(t.sofKg), 0), soni: faol.length };
}

/** A quantity as the server takes it: a point, a plain hyphen, no groups. */
export function mingdanKgMatn(ming: number): string {
  return kasrliMatn(ming, 3, { guruh: "", vergul: ".", minus: "-" });
}

/**
 * farqMing is the weight still unexplained: positive when some is missing, negative when products
 * and loss exceed the live weight. It is null when no product was weighed or the loss is negative.
 */
export interface SoyishBalansi {
  togrimi: boolean;
  mahsulotMing: number;
  farqMing: number | null;
  xato: string | null;
}

/** Live weight = products + recorded loss. The loss is never filled in by itself: it would hide theft. */
export function soyishBalansi(
  tirikKg: string,
  mahsulotlarMing: readonly number[],
  yoqotishKg: number | null | undefined,
): SoyishBalansi {
  const tirikMing = mingdanBir(tirikKg);
  const mahsulotMing = mahsulotlarMing.reduce((jami, ming) => jami + ming, 0);
  const natija = (farqMing: number | null, xato: string | null): SoyishBalansi => ({
    togrimi: xato == null,
    mahsulotMing,
    farqMing,
    xato,
  });
  if (mahsulotMing <= 0) return natija(null, "Hech qanday mahsulot tortilmagan");
  const qoldi = tirikMing - mahsulotMing;
  // The gap is returned along with the error, so the caller can show how much loss is left to
  // record.
  if (!kiritilganmi(yoqotishKg)) return natija(qoldi, "Yo'qotishni qayd eting (avtomatik to'ldirilmaydi)");
  const yoqotishMing = mingdanBir(yoqotishKg);
  if (yoqotishMing < 0) return natija(null, "Yo'qotish manfiy bo'lmaydi");
  // No tolerance is allowed: 100 kg live, 95 kg of products and 4.5 kg of loss leave 500, and even
  // a gap of one thousandth fails.
  const farq = qoldi - yoqotishMing;
  if (farq === 0) return natija(0, null);
  const [m, y, t, f] = [mahsulotMing, yoqotishMing, tirikMing, farq].map(mingdanKgMatn);
  return natija(farq, `Balans teng emas: ${m} + ${y} ≠ ${t} kg (farq ${f} kg)`);
}

/** Meat yield in percent with two decimals. */
export function soyishChiqishi(tirik: number | null, gosht: number | null): number | null {
  if (tirik == null || gosht == null || tirik <= 0 || gosht < 0) return null;
  // Rounds in hundredths of a percent and then scales back: 1455 of 2000 gives 7275, hence 72.75.
  return Math.round((gosht * 10_000) / tirik) / 100;
}

/**
 * Divides the summed meat by the summed live weight, so large slaughters weigh more than in an
 * average of percentages. With no usable slaughter the live sum stays 0 and the answer is null.
 */
export function soyishlarChiqishi(
  soyishlar: readonly { tirikMing: number | null; goshtMing: number | null }[],
): number | null {
  let tirik = 0;
  let gosht = 0;
  for (const s of soyishlar) {
    // Both weights are skipped together; adding only the live one would lower the yield.
    if (s.tirikMing == null || s.goshtMing == null || s.tirikMing <= 0) continue;
    tirik += s.tirikMing;
    gosht += s.goshtMing;
  }
  return soyishChiqishi(tirik, gosht);
}

/**
 * Net meat from stock movements: receipts from slaughter minus issues that cancel one. Other
 * movements, such as sales, leave the sum unchanged.
 */
export function soyishGoshtMing(harakatlar: readonly OmborHarakati[]): number {
  let ming = 0;
  for (const h of harakatlar) {
    if (h.turi === "KIRIM" && h.hujjatTuri === "SLAUGHTER") ming += mingdanBir(h.miqdor);
    else if (h.turi === "CHIQIM" && h.hujjatTuri === "SOYISH_BEKOR") ming -= mingdanBir(h.miqdor);
  }
  return ming;
}

export function soyishTasdiqlanganmi(holat: string): boolean {
  return SOYISH_TASDIQLANGAN.includes(holat);
}

/** What stays of a slaughter's fee once the slaughter is cancelled; null while the user must still choose. */
export function soyishBekorXarajati(
  summaTiyin: number,
  tolanganTiyin: number,
  tanlov: SoyishXarajatTanlovi | null,
): { summaTiyin: number; tolanganTiyin: number; qaytimTiyin: number } | null {
  // With nothing paid there is no money to decide about, so the answer doesn't wait for a choice.
  if (tolanganTiyin <= 0) return { summaTiyin: 0, tolanganTiyin: 0, qaytimTiyin: 0 };
  if (tanlov == null) return null;
  if (tanlov === "QAYTARILDI") return { summaTiyin: 0, tolanganTiyin: 0, qaytimTiyin: tolanganTiyin };
  // The fee shrinks to what was paid, and an unpaid rest is dropped: of 300_000 with 200_000 paid,
  // 200_000 stays.
  return { summaTiyin: Math.min(summaTiyin, tolanganTiyin), tolanganTiyin, qaytimTiyin: 0 };
}

export function goshtTemplateKey(mahsulot: string): string {
  return `meat.${mahsulot.toLowerCase()}`;
}

/**
 * Reverses goshtTemplateKey by building the key of each listed product and comparing exactly. A
 * bare "meat", an unknown product or null gives null.
 */
export function goshtQismi(templateKey: string | null | undefined): string | null {
  return GOSHT_MAHSULOTLARI.find((m) => goshtTemplateKey(m.kalit) === templateKey)?.kalit ?? null;
}

export interface ChegirmaNatijasi {
  xato: string | null;
  chegirmaTiyin: number | null;
  yangiJamiTiyin: number | null;
}

/**
 * FOIZ reads qiymat as a percentage; any other kind reads it as a sum in tiyin. The total must be
 * a whole number, since BigInt throws on a fraction.
 */
export function chegirmaHisobla(
  jamiTiyin: number,
  turi: string,
  qiymat: number | null | undefined,
): ChegirmaNatijasi {
  const rad = (xato: string): ChegirmaNatijasi => ({ xato, chegirmaTiyin: null, yangiJamiTiyin: null });
  if (!kiritilganmi(qiymat)) return rad("Chegirmani kiriting");
  let chegirmaTiyin: number;
  if (turi === "FOIZ") {
    if (qiymat < 0 || qiymat > 100) return rad("Foiz 0 dan 100 gacha bo'lsin");
    const bp = foizBp(qiymat);
    if (bp == null) return rad("Foiz 2 kasrdan oshmasin");
    // Total times basis points can pass the range in which a double is exact, hence BigInt. Halves
    // go up: 1_000_050 at 5% is 50_002.5 and gives 50_003.
    chegirmaTiyin = Number(bolYuqoriga(BigInt(jamiTiyin) * BigInt(bp), 10_000n));
  } else {
    if (!Number.isInteger(qiymat) || qiymat < 0) return rad("Chegirma summasi manfiy bo'lmaydi");
    // Keeps the new total from going below zero; a discount equal to the total is allowed.
    if (qiymat > jamiTiyin) return rad("Chegirma jamidan ko'p bo'lmaydi");
    chegirmaTiyin = qiymat;
  }
  return { xato: null, chegirmaTiyin, yangiJamiTiyin: jamiTiyin - chegirmaTiyin };
}

/** The discount of each line, in proportion to the line totals. */
export function chegirmaTaqsimla(qatorlarTiyin: readonly number[], chegirmaTiyin: number): number[] {
  // A zero discount is answered without taqsimla, so it also works when all lines total zero.
  return chegirmaTiyin === 0 ? qatorlarTiyin.map(() => 0) : taqsimla(chegirmaTiyin, qatorlarTiyin);
}

export interface TolovRejimiNatijasi {
  xato: string | null;
  olinganTiyin: number | null;
  qarzTiyin: number | null;
}

/**
 * In each successful result the received sum and the debt add up to the total. TOLIQ and QARZGA
 * ignore the typed amount; any other mode is taken as a partial payment and needs one.
 */
export function tolovRejimi(
  rejim: string,
  jamiTiyin: number,
  olinganTiyin: number | null | undefined,
): TolovRejimiNatijasi {
  const rad = (xato: string): TolovRejimiNatijasi => ({ xato, olinganTiyin: null, qarzTiyin: null });
  if (rejim === "TOLIQ") return { xato: null, olinganTiyin: jamiTiyin, qarzTiyin: 0 };
  if (rejim === "QARZGA") return { xato: null, olinganTiyin: 0, qarzTiyin: jamiTiyin };
  if (!kiritilganmi(olinganTiyin)) return rad("Olingan summani kiriting");
  if (!musbatButunmi(olinganTiyin)) {
    return rad("Qisman to'lovda olingan summa 0 dan katta bo'lsin");
  }
  // An equal amount is refused too, so a partial payment always leaves a debt.
  if (olinganTiyin >= jamiTiyin) {
    return rad("Qisman to'lov jamidan kam bo'lsin (to'liq bo'lsa «To'liq»ni tanlang)");
  }
  return { xato: null, olinganTiyin, qarzTiyin: jamiTiyin - olinganTiyin };
}
