import { kodTaqqosla, qidiruvKaliti } from "@/domain/core/matn";
import { TIYIN } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import { type PulHarakati, pulHarakatiTekshir } from "./pulOqimi";

/** Journal records on the same basis join one action while they follow each other within this time. */
export const JURNAL_AMAL_OYNA_MS = 5000;

export type JurnalJami = { soni: number; kirimTiyin: number; chiqimTiyin: number; sofTiyin: number };

export type JurnalHarakati = Pick<PulHarakati, "summaTiyin" | "turi"> & {
  sana: SanaKalit;
  /** An internal move that changes no total. */
  neytral?: boolean | null;
  bekor?: boolean | null;
};

export type JurnalQidiruvMatnlari = {
  summaTiyin: number;
  raqam?: string | null;
  nom?: string | null;
  kontragent?: string | null;
  izoh?: string | null;
};

export type JurnalYozuvi = {
  id: string;
  vaqtMs: number;
  amalId?: string | null;
  /** The basis, as the document concerned. */
  asos?: string | null;
};

/** Day totals, newest day first; voided and neutral movements are counted but not summed. */
export function jurnalKunlari(harakatlar: readonly JurnalHarakati[]): {
  kunlar: (JurnalJami & { sana: SanaKalit })[];
  jami: JurnalJami;
} {
  const bosh = (): JurnalJami => ({ soni: 0, kirimTiyin: 0, chiqimTiyin: 0, sofTiyin: 0 });
  const kunlar = new Map<SanaKalit, JurnalJami & { sana: SanaKalit }>();
  const jami = bosh();
  for (const harakat of harakatlar) {
    pulHarakatiTekshir(harakat);
    const { sana, turi, summaTiyin, neytral, bekor } = harakat;
    const kun = kunlar.get(sana) ?? { sana, ...bosh() };
    kunlar.set(sana, kun);
    for (const qator of [kun, jami]) {
      qator.soni++;
      if (neytral || bekor) continue;
      qator[turi === "KIRIM" ? "kirimTiyin" : "chiqimTiyin"] += summaTiyin;
      qator.sofTiyin += turi === "KIRIM" ? summaTiyin : -summaTiyin;
    }
  }
  return { kunlar: [...kunlar.values()].sort((a, b) => kodTaqqosla(b.sana, a.sana)), jami };
}

const qidiruvMatni = (matn: string) => qidiruvKaliti(matn).replace(/\s+/g, " ");

/** Finds by any text of the movement, or by three and more digits of its whole soʻm. */
export function jurnalQidiruvMosmi(qidiruv: string, harakat: JurnalQidiruvMatnlari): boolean {
  const izlangan = qidiruvMatni(qidiruv);
  if (izlangan === "") return true;
  const matnlar = [harakat.raqam, harakat.nom, harakat.kontragent, harakat.izoh];
  if (matnlar.some((matn) => matn && qidiruvMatni(matn).includes(izlangan))) return true;
  const raqamlar = izlangan.replace(/[ .,]/g, "");
  return /^\d{3,}$/.test(raqamlar) && String(Math.trunc(harakat.summaTiyin / TIYIN)).includes(raqamlar);
}

export function jurnalSummaOraligidami(
  summaTiyin: number,
  dan: number | null,
  gacha: number | null,
): boolean {
  return (dan == null || summaTiyin >= dan) && (gacha == null || summaTiyin <= gacha);
}

/** Groups records into the user's actions: by action id, else by a chain of records on one basis. */
export function jurnalAmallari<Y extends JurnalYozuvi>(
  yozuvlar: readonly Y[],
  oynaMs = JURNAL_AMAL_OYNA_MS,
): Y[][] {
  const amallar: Y[][] = [];
  const amalBoyicha = new Map<string, Y[]>();
  const asosBoyicha = new Map<string, Y[]>();
  const yangi = (yozuv: Y) => {
    const amal = [yozuv];
    amallar.push(amal);
    return amal;
  };
  const tartibli = [...yozuvlar].sort((a, b) => a.vaqtMs - b.vaqtMs || kodTaqqosla(a.id, b.id));
  for (const yozuv of tartibli) {
    if (yozuv.amalId) {
      const amal = amalBoyicha.get(yozuv.amalId);
      if (amal) amal.push(yozuv);
      else amalBoyicha.set(yozuv.amalId, yangi(yozuv));
    } else if (!yozuv.asos) {
      yangi(yozuv);
    } else {
      const zanjir = asosBoyicha.get(yozuv.asos);
      if (zanjir && yozuv.vaqtMs - zanjir.at(-1)!.vaqtMs <= oynaMs) zanjir.push(yozuv);
      else asosBoyicha.set(yozuv.asos, yangi(yozuv));
    }
  }
  return amallar;
}
