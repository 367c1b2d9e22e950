import type { SuvOynaJavobi } from "@/data/water/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { foizMatn, kiritilganmi, kiritilganQiymat, musbatmi, sonMatn } from "@/domain/core/son";
import {
  bakkaMiqdor,
  DOZA_ASOSLARI,
  type DozaAsosi,
  type KursDozasi,
  type KursKonteksti,
  kunlikMiqdor,
  tirikMassaKg,
} from "@/domain/core/suvKursi";

// How much of a medicine goes into a tank and into a day's water. Nothing is sent from here.

export const HISOB_SEGMENTLARI = DOZA_ASOSLARI.map(({ kalit, nom }) => ({ kalit, nom }));

const DOZA_YORLIQLARI: Record<DozaAsosi, string> = {
  KG: "Doza, mg",
  L: "Doza, g / 1 l",
  MING_BOSH: "Doza, g / 1000 bosh",
};
export const dozaYorligi = (asos: DozaAsosi): string => DOZA_YORLIQLARI[asos];

/** Only a dose by live weight counts the active substance alone. */
export const kuchKerakmi = (asos: DozaAsosi): boolean => asos === "KG";

export interface HisobKirishi {
  asos: DozaAsosi;
  /** Each basis keeps what was typed for it. */
  doza: Record<DozaAsosi, string>;
  kuch: string;
  bak: string;
}

export const HISOB_BOSHLANGICH_KIRISH: HisobKirishi = {
  asos: "KG",
  doza: { KG: "", L: "", MING_BOSH: "" },
  kuch: "",
  bak: "",
};

export const dozaYozildi = (k: HisobKirishi, matn: string): HisobKirishi => ({
  ...k,
  doza: { ...k.doza, [k.asos]: matn },
});

/** Null until both dose and strength can be read: a strength that can't mustn't pass for 100 %. */
export function hisoblagichDozasi(asos: DozaAsosi, dozaMatni: string, kuchMatni: string): KursDozasi | null {
  const doza = kiritilganQiymat(dozaMatni, 3);
  if (!doza.ok || doza.qiymat == null) return null;
  const natija = { asos, miqdor: doza.qiymat, birlik: "g" } as const;
  if (!kuchKerakmi(asos)) return natija;
  const kuch = kiritilganQiymat(kuchMatni, 2);
  return kuch.ok ? { ...natija, kuchFoiz: kuch.qiymat } : null;
}

function bakLitri(matn: string): number | null {
  const bak = kiritilganQiymat(matn, 3);
  return bak.ok ? bak.qiymat : null;
}

export function hisobNatijasi(
  doza: KursDozasi | null,
  bakMatni: string,
  kontekst: KursKonteksti,
): { bakka: number | null; kuniga: number | null } {
  if (doza == null) return { bakka: null, kuniga: null };
  const bak = bakLitri(bakMatni);
  return {
    bakka: bak == null ? null : bakkaMiqdor(doza, bak, kontekst),
    kuniga: kunlikMiqdor(doza, kontekst),
  };
}

/** How the tank's amount came about; empty while a part of it is missing. */
export function formulaMatni(doza: KursDozasi | null, bakMatni: string, kontekst: KursKonteksti): string {
  const bak = bakLitri(bakMatni);
  if (doza == null || bak == null) return "";
  const { bosh, ortachaVaznKg, kechaSuvL } = kontekst;
  const miqdor = yaxlitMiqdorMatn(doza.miqdor);
  if (doza.asos === "L") return `${miqdor} g × ${yaxlitMiqdorMatn(bak)} l`;
  if (!kiritilganmi(kechaSuvL)) return "";
  const bakka = `keyin ${yaxlitMiqdorMatn(bak)} ÷ ${yaxlitMiqdorMatn(kechaSuvL)} l`;
  if (doza.asos === "MING_BOSH")
    return kiritilganmi(bosh) ? `${miqdor} g × ${sonMatn(bosh)} ÷ 1000, ${bakka}` : "";
  const massa = tirikMassaKg(bosh, ortachaVaznKg);
  const kuch = yaxlitMiqdorMatn(doza.kuchFoiz ?? 100);
  return massa == null ? "" : `${sonMatn(massa)} kg × ${miqdor} mg ÷ ${kuch}%, ${bakka}`;
}

export function massaMatni({ bosh, ortachaVaznKg }: KursKonteksti): string {
  const massa = tirikMassaKg(bosh, ortachaVaznKg);
  return massa == null ? "—" : `${sonMatn(massa)} kg`;
}

export function meyorQatori(meyor: SuvOynaJavobi["meyor"], bosh: number | null): string {
  if (meyor == null || !kiritilganmi(bosh)) return "—";
  return `${sonMatn(meyor.mlBoshga)} ml × ${sonMatn(bosh)} = ${sonMatn(meyor.litr)} l`;
}

export function bugunQatori(litr: number | null, meyorLitr: number | null | undefined): string {
  if (!kiritilganmi(litr)) return "—";
  const ulushi = musbatmi(meyorLitr) ? ` · ${foizMatn((litr / meyorLitr) * 100, 0)}` : "";
  return `${yaxlitMiqdorMatn(litr)} l${ulushi}`;
}
