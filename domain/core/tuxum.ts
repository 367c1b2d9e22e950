/*
 * Holds the rules for eggs and laying flocks: totals and rates of collections, sorting, packing,
 * limits on what may leave, and stages by week of life. Rates build on yigilganJami, so a missing
 * count makes the total and whatever is derived from it null instead of too low. Checks return a
 * ready message, or null when there is nothing to object to. An entered zero is kept apart from a
 * missing value throughout, and several results depend on that difference.
 */
import { foiz, jamla, kiritilganmi, musbatButunmi, yaxlit } from "./son";
import type { KalitNom } from "./turlar";

export const TUXUM_SMENALARI = [
  { kalit: "ERTALAB", nom: "Ertalab" },
  { kalit: "TUSHDA", nom: "Tushda" },
  { kalit: "KECHQURUN", nom: "Kechqurun" },
  { kalit: "KUNLIK", nom: "Kunlik (bitta yig'im)" },
] as const satisfies readonly KalitNom[];

/** A key that the table lacks stays as it is. */
export const smenaNomi = (kalit: string | null | undefined): string =>
  TUXUM_SMENALARI.find((s) => s.kalit === kalit)?.nom ?? kalit ?? "";

export const TUXUM_QADOQ_TURLARI = [
  { kalit: "LOTOK", nom: "Lotok" },
  { kalit: "KARTON", nom: "Karton" },
  { kalit: "QUTI", nom: "Quti" },
] as const satisfies readonly KalitNom[];

export const ONA_PODA_YONALISHLARI = [
  { kalit: "BROYLER_OTA_ONA", nom: "Broyler ota-ona podasi", qisqa: "Broyler ota-ona" },
  { kalit: "TUXUMCHI_OTA_ONA", nom: "Tuxumchi ota-ona podasi", qisqa: "Tuxumchi ota-ona" },
] as const satisfies readonly (KalitNom & { qisqa: string })[];

/** The last weeks of life of a layer's stages; week 1 is the first. */
export const TUXUMCHI_JOJA_OXIRGI_HAFTA = 6;
export const TUXUMCHI_OSMIR_OXIRGI_HAFTA = 17;
export const TUXUMCHI_KIRISH_OXIRGI_HAFTA = 20;
/**
 * One more than TUXUMCHI_OSMIR_OXIRGI_HAFTA. Change them together, or the countdown will reach 0
 * in a different week from the one in which TUXUMGA_KIRISH begins.
 */
export const TUXUMCHI_BIRINCHI_TUXUM_HAFTA = 18;

type Son = number | null | undefined;

/** The counts of one egg collection, or of a whole day. */
export interface TuxumYigimi {
  butun: number | null;
  singan: number | null;
  /** Absent where defective eggs aren't counted; null is a count that is missing. */
  brak?: number | null;
  tovuqSoni: number | null;
}

export interface TuxumchilikNatijasi {
  yigilganJami: number | null;
  tuxumdorlik: number | null;
  sotishgaYaroqliUlush: number | null;
  singanUlush: number | null;
  ogohlantirishlar: string[];
}

/**
 * The default replaces only an absent `brak`. A null passes through to jamla and makes the total
 * unknown.
 */
export function yigilganJami({ butun, singan, brak = 0 }: TuxumYigimi): number | null {
  return jamla(butun, singan, brak);
}

/** Eggs for every hundred hens. */
export function tuxumdorlik(y: TuxumYigimi): number | null {
  return foiz(yigilganJami(y), y.tovuqSoni);
}

export function sotishgaYaroqliUlush(y: TuxumYigimi): number | null {
  return foiz(y.butun, yigilganJami(y));
}

export function singanUlush(y: TuxumYigimi): number | null {
  // Defective eggs are in the divisor too, so the two shares needn't add up to 100: 900 whole, 20
  // broken and 5 defective give about 97.3% and 2.2%.
  return foiz(y.singan, yigilganJami(y));
}

export function tuxumchilikNatijasi(y: TuxumYigimi): TuxumchilikNatijasi {
  const daraja = tuxumdorlik(y);
  const ogohlantirishlar: string[] = [];
  // A rate above 100 is still returned; it only adds a warning. yaxlit comes before toFixed
  // because 401 eggs from 400 hens can come out a hair under 100.25, which toFixed alone would
  // print as 100.2.
  if (daraja != null && daraja > 100) {
    ogohlantirishlar.push(
      `Tuxumdorlik ${yaxlit(daraja, 1).toFixed(1)}% — 100% dan yuqori. Tovuq soni yoki yig'im qaydini tekshiring.`,
    );
  }
  // A hen count that wasn't entered gives no warning here, only one of zero or less.
  if (kiritilganmi(y.tovuqSoni) && y.tovuqSoni <= 0) {
    ogohlantirishlar.push("Tirik tovuq soni 0 — tuxumdorlik hisoblanmaydi.");
  }
  return {
    yigilganJami: yigilganJami(y),
    tuxumdorlik: daraja,
    sotishgaYaroqliUlush: sotishgaYaroqliUlush(y),
    singanUlush: singanUlush(y),
    ogohlantirishlar,
  };
}

/** The day's collections as one; the hens are those of the last. */
export function kunlikYigim(yigimlar: readonly TuxumYigimi[]): Required<TuxumYigimi> {
  // The last element is taken as the latest collection, so the caller must pass them in order of
  // time. Hens aren't summed, because each collection counts the same flock again.
  const oxirgi = yigimlar[yigimlar.length - 1];
  if (!oxirgi) return { butun: null, singan: null, brak: null, tovuqSoni: null };
  return {
    butun: jamla(...yigimlar.map((y) => y.butun)),
    singan: jamla(...yigimlar.map((y) => y.singan)),
    brak: jamla(...yigimlar.map((y) => y.brak)),
    tovuqSoni: oxirgi.tovuqSoni,
  };
}

export function lotokdanDona(lotok: Son, sigim: Son): number | null {
  // No trays give 0 eggs, while a capacity of 0 gives null.
  return kiritilganmi(lotok) && kiritilganmi(sigim) && sigim > 0 ? lotok * sigim : null;
}

export function saralashTekshir(
  kirim: number,
  { yirik, orta, mayda }: { yirik: Son; orta: Son; mayda: Son },
): { jami: number | null; qoldiq: number | null; xato: string | null } {
  const jami = jamla(yirik, orta, mayda);
  if (jami == null) {
    return { jami: null, qoldiq: null, xato: "Yirik, o'rta va mayda sonini kiriting (yo'q bo'lsa 0)" };
  }
  // This comes before the checks on the total, where a negative count could hide behind the
  // others. The `!` holds because jamla has already given null for a missing count.
  if ([yirik, orta, mayda].some((x) => x! < 0)) {
    return { jami: null, qoldiq: null, xato: "Manfiy son bo'lmaydi" };
  }
  let xato: string | null = null;
  if (jami <= 0) xato = "Saralangan tuxum 0 dan katta bo'lsin";
  else if (jami > kirim) xato = `Saralangan jami (${jami}) butun kirimdan (${kirim}) ko'p`;
  // The figures are returned even with an error: 600 sorted out of 500 leaves -100. Sorting fewer
  // than came in is no error, and the rest stays in `qoldiq`.
  return { jami, qoldiq: kirim - jami, xato };
}

export function qadoqlash(dona: Son, sigim: Son): { toliq: number; qoldiqDona: number } | null {
  // A capacity of 0 has to stop here, or the division would give Infinity or NaN.
  if (!kiritilganmi(dona) || !kiritilganmi(sigim) || sigim <= 0 || dona < 0) return null;
  // 95 eggs at 30 to a pack make 3 full packs and 5 loose eggs.
  return { toliq: Math.floor(dona / sigim), qoldiqDona: dona % sigim };
}

export type TuxumPartiyaHolati = "SARALANMAGAN" | "QISMAN_SARALANGAN" | "SOTISHGA_TAYYOR";

export function tuxumPartiyaHolati(dona: number, saralangan: Son): TuxumPartiyaHolati {
  // Null means that sorting hasn't begun, whereas 0 falls through to partly sorted.
  if (!kiritilganmi(saralangan)) return "SARALANMAGAN";
  return saralangan < dona ? "QISMAN_SARALANGAN" : "SOTISHGA_TAYYOR";
}

/**
 * Unlike smenaNomi, an unknown key gives undefined, so the caller chooses the fallback.
 */
export function tuxumPartiyaHolatMatni(holat: string): string | undefined {
  switch (holat) {
    case "SARALANMAGAN":
      return "Saralanmagan";
    case "QISMAN_SARALANGAN":
      return "Qisman saralangan";
    case "SOTISHGA_TAYYOR":
      return "Sotishga tayyor";
    default:
      return undefined;
  }
}

export function onaYigimJami(a: Son, b: Son, c: Son): number | null {
  return jamla(a, b, c);
}

export function podaChiqimXatosi(podada: number, soni: Son): string | null {
  if (!kiritilganmi(soni)) return "Bosh soni kiritilmagan";
  // Tested after the missing case, so that an empty field gets its own message. Taking out the
  // whole flock is allowed.
  if (!musbatButunmi(soni)) return "Bosh soni 0 dan katta butun son bo'lsin";
  return soni > podada ? `Podada ${podada} bosh bor — ${soni} chiqarib bo'lmaydi` : null;
}

/** Hatching eggs set aside from those ready for the incubator. */
export function rezervXatosi(tayyor: number, soni: Son): string | null {
  if (!kiritilganmi(soni)) return "Miqdor kiritilmagan";
  if (!musbatButunmi(soni)) return "Miqdor 0 dan katta butun son bo'lsin";
  return soni > tayyor ? `Qo'yilishga tayyor ${tayyor} dona — ${soni} ajratib bo'lmaydi` : null;
}

/** Unchecked: more may have been given out than there is. */
export function naslliQoldiq(tayyor: number, miqdorlar: readonly number[]): number {
  // Goes below zero when too much was given out: 10 less 7 and 5 is -2.
  return miqdorlar.reduce((qoldiq, miqdor) => qoldiq - miqdor, tayyor);
}

export type TuxumchiBosqichi = "JOJA" | "OSMIR" | "TUXUMGA_KIRISH" | "TUXUMDOR";

export function tuxumchiBosqichi(hafta: Son): TuxumchiBosqichi | null {
  // Each test below relies on the ones before it having returned, so the limits must stay in
  // rising order.
  if (!kiritilganmi(hafta) || hafta < 1) return null;
  if (hafta <= TUXUMCHI_JOJA_OXIRGI_HAFTA) return "JOJA";
  if (hafta <= TUXUMCHI_OSMIR_OXIRGI_HAFTA) return "OSMIR";
  return hafta <= TUXUMCHI_KIRISH_OXIRGI_HAFTA ? "TUXUMGA_KIRISH" : "TUXUMDOR";
}

/** Young birds are shown as being reared until the first eggs are entered. */
export function tuxumchiEkranRejimi(hafta: Son, bugungiTuxum: Son): "YIGIM" | "OSTIRISH" {
  // An entered 0 counts as an entry and switches the screen too. An unknown week also ends in
  // "YIGIM", since it has no stage.
  if (kiritilganmi(bugungiTuxum)) return "YIGIM";
  const bosqich = tuxumchiBosqichi(hafta);
  return bosqich === "JOJA" || bosqich === "OSMIR" ? "OSTIRISH" : "YIGIM";
}

export function tuxumgaKirishigaHafta(hafta: Son): number | null {
  // Weeks past the first egg are held at 0. The `!` holds because a missing week has no stage and
  // has already given null.
  return tuxumchiBosqichi(hafta) == null ? null : Math.max(0, TUXUMCHI_BIRINCHI_TUXUM_HAFTA - hafta!);
}
