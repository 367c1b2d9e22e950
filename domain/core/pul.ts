import { bolYuqoriga, SUMMA_KATTA, xavfsizSon } from "./butun";
import { guruhla, UZILMAS_BOSHLIQ } from "./matn";
import { mingdanBir } from "./miqdor";
import { kiritilganmi, kiritilganQiymat, musbatButunmi, yaxlit } from "./son";
import type { SanaKalit, SotuvSummalari } from "./turlar";

/** Tiyin to the soʻm. All money is a whole number of tiyin. */
export const TIYIN = 100;

/** Incoming money that is a taking from customers. */
export const TUSHUM_KIRIM_TURLARI = ["SALE_PAYMENT", "PARTNER_OPENING", "CUSTOMER_ADVANCE"] as const;
/** Outgoing money that gives takings back. */
export const TUSHUM_QAYTARISH_TURLARI = ["SALE_RETURN", "CUSTOMER_ADVANCE_REFUND"] as const;
/** Incoming money that only moves or corrects the farm's own. */
export const ICHKI_KIRIM_TURLARI = [
  "CASH_DOC",
  "BOSHLANGICH",
  "PURCHASE_TUZATISH",
  "XARAJAT_TUZATISH",
  "XARAJAT",
  "PURCHASE",
] as const;
export const BOSHQA_KIRIM_TURLARI = ["PURCHASE_RETURN", "SVERKA_ORTIQCHA"] as const;
/** Outgoing money that has nothing to do with takings. */
export const TUSHUMGA_ALOQASIZ_CHIQIM_TURLARI = [
  "PURCHASE",
  "XARAJAT",
  "PARTNER_OPENING",
  "SUPPLIER_ADVANCE",
  "CASH_DOC",
  "XODIM_AVANS",
] as const;

export type KirimTasnifi = "TUSHUM" | "BOSHQA" | "ICHKI" | "NOMALUM";
export type ChiqimTasnifi = "QAYTARISH" | "ALOQASIZ" | "NOMALUM";

export type KassaHarakati = { turi: "KIRIM" | "CHIQIM"; hujjatTuri: string | null; summaTiyin: number };

export type KassaTushumi = {
  tushumTiyin: number;
  qaytarilganTiyin: number;
  sofTiyin: number;
  boshqaKirimTiyin: number;
  nomalumKirimTiyin: number;
  nomalumKirimSoni: number;
};

export function somdanTiyin(som: number): number {
  return yaxlit(som * TIYIN);
}

/**
 * The money in a field of soʻm, in whole tiyin. Null while it is empty or doesn't read, which the field says itself;
 * `xato` is for the field of a sum too large to be counted exactly.
 */
export function somniOqi(matn: string): { summaTiyin: number | null; xato: string | null } {
  const oqilgan = kiritilganQiymat(matn, 2);
  if (!oqilgan.ok || oqilgan.qiymat == null) return { summaTiyin: null, xato: null };
  const summaTiyin = somdanTiyin(oqilgan.qiymat);
  return Number.isSafeInteger(summaTiyin)
    ? { summaTiyin, xato: null }
    : { summaTiyin: null, xato: SUMMA_KATTA };
}

export function tiyindanSom(tiyin: number): number {
  return tiyin / TIYIN;
}

/** Cost of one piece, unrounded. */
export function birlikTannarx(
  jami: number | null | undefined,
  soni: number | null | undefined,
): number | null {
  return kiritilganmi(jami) && kiritilganmi(soni) && soni > 0 ? jami / soni : null;
}

/** The amount in soʻm without a currency word; decimals only when it isn't whole. */
export function somMatn(tiyin: number | null | undefined): string {
  if (!kiritilganmi(tiyin)) return "—";
  const butunTiyin = Math.round(Math.abs(tiyin));
  const som = guruhla(String(Math.floor(butunTiyin / TIYIN)), UZILMAS_BOSHLIQ);
  const kasr = tiyin % TIYIN === 0 ? "" : `,${String(butunTiyin % TIYIN).padStart(2, "0")}`;
  return `${tiyin < 0 && butunTiyin > 0 ? "-" : ""}${som}${kasr}`;
}

export function pulMatn(tiyin: number | null | undefined, qoshimcha = "so'm"): string {
  return kiritilganmi(tiyin) ? `${somMatn(tiyin)} ${qoshimcha}` : "—";
}

/** The number and its unit apart, for large figures; whole millions are counted in millions. */
export function pulQismlari(tiyin: number | null | undefined): { son: string; birlik: string } {
  if (!kiritilganmi(tiyin)) return { son: "—", birlik: "" };
  const mln = tiyin / (1_000_000 * TIYIN);
  if (mln !== 0 && Number.isInteger(mln)) return { son: somMatn(mln * TIYIN), birlik: "mln so'm" };
  return { son: somMatn(tiyin), birlik: "so'm" };
}

/** Millions of soʻm with one decimal. */
export function pulMlnMatn(tiyin: number | null | undefined): string {
  if (!kiritilganmi(tiyin)) return "—";
  const ondan = Math.round(Math.abs(tiyin) / (100_000 * TIYIN));
  const minus = tiyin < 0 && ondan > 0 ? "-" : "";
  return `${minus}${guruhla(String(Math.floor(ondan / 10)), " ")},${ondan % 10}`;
}

/** Whole shares by weight that add up to the total; what is left goes to the largest remainders. */
export function taqsimla(jami: number, vaznlar: readonly number[]): number[] {
  if (jami < 0) return taqsimla(-jami, vaznlar).map((ulush) => 0 - ulush);
  const vaznJami = vaznlar.reduce((a, b) => a + b, 0);
  const aniq = vaznlar.map((vazn) => (vaznJami > 0 ? (jami * vazn) / vaznJami : jami / vaznlar.length));
  const ulushlar = aniq.map(Math.floor);
  let qoldiq = jami - ulushlar.reduce((a, b) => a + b, 0);
  const tartib = aniq.map((_, i) => i);
  if (vaznJami > 0) {
    const kasr = aniq.map((ulush, i) => ulush - ulushlar[i]!);
    tartib.sort((a, b) => kasr[b]! - kasr[a]! || a - b);
  }
  for (const i of tartib) {
    if (qoldiq < 1) break;
    ulushlar[i]! += 1;
    qoldiq -= 1;
  }
  // Only past 10^14, where a double can miss a share by whole units: the largest share makes up for it
  if (qoldiq !== 0 && ulushlar.length > 0) ulushlar[ulushlar.indexOf(Math.max(...ulushlar))]! += qoldiq;
  return ulushlar;
}

/** Takes `kerak` from what each has, in their order; `qoldi` is what they could not give. */
export function tartibdaOl<T>(
  joylar: readonly T[],
  bori: (joy: T) => number,
  kerak: number,
): { ulushlar: [joy: T, ulush: number][]; qoldi: number } {
  const ulushlar: [T, number][] = [];
  let qoldi = kerak;
  for (const joy of joylar) {
    if (qoldi === 0) break;
    const ulush = Math.min(bori(joy), qoldi);
    if (ulush <= 0) continue;
    ulushlar.push([joy, ulush]);
    qoldi -= ulush;
  }
  return { ulushlar, qoldi };
}

/** Pays the debts in the order given; `ortiqcha` is what no debt took. */
export function tolovniTaqsimla(
  qarzlar: readonly { id: string; qarzTiyin: number }[],
  tolovTiyin: number,
): { taqsimot: { id: string; summaTiyin: number }[]; ortiqcha: number } {
  if (!musbatButunmi(tolovTiyin)) {
    throw new Error(`To'lov summasi noto'g'ri: ${tolovTiyin}`);
  }
  const { ulushlar, qoldi } = tartibdaOl(qarzlar, ({ qarzTiyin }) => qarzTiyin, tolovTiyin);
  return { taqsimot: ulushlar.map(([{ id }, summaTiyin]) => ({ id, summaTiyin })), ortiqcha: qoldi };
}

/** Quantity × price, exact, a half tiyin going up. */
export function qatorSummasi(miqdor: string | number, narxTiyin: number): number {
  if (!Number.isInteger(narxTiyin) || narxTiyin < 0) throw new Error(`Narx noto'g'ri: ${narxTiyin}`);
  const ming = mingdanBir(miqdor);
  if (ming < 0) throw new Error(`Miqdor manfiy: ${miqdor}`);
  return xavfsizSon(bolYuqoriga(BigInt(ming) * BigInt(narxTiyin), 1000n));
}

type SotuvPullari = Omit<SotuvSummalari, "muddat" | "mijozId">;

/** What the customer still owes on the sale; an overpaid sale owes nothing. */
export function sotuvQarzi(sotuv: SotuvPullari): number {
  const sofTolov = sotuv.tolanganTiyin - sotuv.qaytganPulTiyin;
  return Math.max(0, sotuv.jamiTiyin - sotuv.qaytarilganTiyin - sofTolov);
}

export function davrSavdoJamlanmasi(sotuvlar: readonly SotuvPullari[]): {
  sofSotuvTiyin: number;
  tushganTiyin: number;
  qarzTiyin: number;
} {
  const jamlanma = { sofSotuvTiyin: 0, tushganTiyin: 0, qarzTiyin: 0 };
  for (const sotuv of sotuvlar) {
    jamlanma.sofSotuvTiyin += sotuv.jamiTiyin - sotuv.qaytarilganTiyin;
    jamlanma.tushganTiyin += sotuv.tolanganTiyin - sotuv.qaytganPulTiyin;
    jamlanma.qarzTiyin += sotuvQarzi(sotuv);
  }
  return jamlanma;
}

/** Open debts whose due day is today or past. */
export function muddatiKelganQarzlar(
  sotuvlar: readonly SotuvSummalari[],
  bugun: SanaKalit,
): { mijozlarSoni: number; sotuvlarSoni: number; jamiQarzTiyin: number } {
  const mijozlar = new Set<string>();
  let sotuvlarSoni = 0;
  let jamiQarzTiyin = 0;
  for (const sotuv of sotuvlar) {
    const qarz = sotuvQarzi(sotuv);
    if (sotuv.muddat == null || sotuv.muddat > bugun || qarz === 0) continue;
    sotuvlarSoni++;
    jamiQarzTiyin += qarz;
    if (sotuv.mijozId != null) mijozlar.add(sotuv.mijozId);
  }
  return { mijozlarSoni: mijozlar.size, sotuvlarSoni, jamiQarzTiyin };
}

const ichida = (turlar: readonly string[], tur: string | null) => tur != null && turlar.includes(tur);

export function kirimTasnifi(hujjatTuri: string | null): KirimTasnifi {
  if (ichida(TUSHUM_KIRIM_TURLARI, hujjatTuri)) return "TUSHUM";
  if (ichida(BOSHQA_KIRIM_TURLARI, hujjatTuri)) return "BOSHQA";
  return ichida(ICHKI_KIRIM_TURLARI, hujjatTuri) ? "ICHKI" : "NOMALUM";
}

export function chiqimTasnifi(hujjatTuri: string | null): ChiqimTasnifi {
  if (ichida(TUSHUM_QAYTARISH_TURLARI, hujjatTuri)) return "QAYTARISH";
  return ichida(TUSHUMGA_ALOQASIZ_CHIQIM_TURLARI, hujjatTuri) ? "ALOQASIZ" : "NOMALUM";
}

/** Sorts cash movements into takings, refunds and other money; the farm's own moves are left out. */
export function kassaTushumi(harakatlar: readonly KassaHarakati[]): KassaTushumi {
  const jami: KassaTushumi = {
    tushumTiyin: 0,
    qaytarilganTiyin: 0,
    sofTiyin: 0,
    boshqaKirimTiyin: 0,
    nomalumKirimTiyin: 0,
    nomalumKirimSoni: 0,
  };
  for (const { turi, hujjatTuri, summaTiyin } of harakatlar) {
    if (!Number.isSafeInteger(summaTiyin)) {
      throw new Error(`kassaTushumi: summa butun tiyin emas: ${summaTiyin}`);
    }
    if (turi === "KIRIM") {
      const tasnif = kirimTasnifi(hujjatTuri);
      if (tasnif === "TUSHUM") jami.tushumTiyin += summaTiyin;
      else if (tasnif === "BOSHQA") jami.boshqaKirimTiyin += summaTiyin;
      else if (tasnif === "NOMALUM") {
        jami.nomalumKirimTiyin += summaTiyin;
        jami.nomalumKirimSoni++;
      }
    } else if (turi === "CHIQIM") {
      if (chiqimTasnifi(hujjatTuri) === "QAYTARISH") jami.qaytarilganTiyin += summaTiyin;
    } else {
      throw new Error(`kassaTushumi: kutilmagan harakat turi: ${turi}`);
    }
  }
  jami.sofTiyin = jami.tushumTiyin - jami.qaytarilganTiyin;
  if (!Object.values(jami).every(Number.isSafeInteger)) throw new Error("kassaTushumi: tiyin chegarasi");
  return jami;
}
