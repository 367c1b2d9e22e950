import type { DavrKalit } from "@/domain/core/turlar";
import { avansQollashTaqsimoti, type OchiqAvans, type XodimPulDaftari } from "@/domain/trade/xodimPul";
import type { Xojalik } from "../turlar";
import { hujjatJami } from "./hisob";
import type { Hujjat, PulYozuvi } from "./turlar";

/** A month's wage of one employee. */
export interface Oylik {
  hujjat: Hujjat;
  hisoblanganTiyin: number;
  /** Paid in money. */
  naqdTiyin: number;
  /** Withheld for advances. */
  avansTiyin: number;
  qolganTiyin: number;
}

export interface XodimAvansi extends OchiqAvans {
  pul: PulYozuvi;
}

/** All wages and advances of one employee, oldest first. What is still due of a wage withholds the open advances. */
export function xodimOyliklari(x: Xojalik, xodimId: string): { oyliklar: Oylik[]; avanslar: XodimAvansi[] } {
  const pullar = x.daftar.pul.filter((p) => p.xodimId === xodimId && !p.bekor);
  const avanslar = pullar
    .filter((p) => p.pulTuri === "XODIM_AVANS")
    .map((pul): XodimAvansi => {
      const asos = x.daftar.idlar.get(pul.asosId ?? "");
      const raqam = asos?.tur === "HUJJAT" ? asos.raqam : pul.id;
      return { pul, id: pul.id, sana: pul.lahza, raqam, summaTiyin: pul.summaTiyin, qoplanganTiyin: 0 };
    });
  const oyliklar = x.daftar.hujjatlar
    .filter((h) => h.turi === "XARAJAT" && h.xodimId === xodimId && !h.bekor)
    .sort((a, b) => a.lahza - b.lahza)
    .map((hujjat): Oylik => {
      const hisoblanganTiyin = hujjatJami(hujjat);
      const naqdTiyin = pullar
        .filter((p) => p.hujjatId === hujjat.id)
        .reduce((s, p) => s + (p.turi === "CHIQIM" ? p.summaTiyin : -p.summaTiyin), 0);
      const qarz = hisoblanganTiyin - naqdTiyin;
      let avansTiyin = 0;
      for (const { mablagId, summaTiyin } of avansQollashTaqsimoti(avanslar, qarz)) {
        avanslar.find((a) => a.id === mablagId)!.qoplanganTiyin += summaTiyin;
        avansTiyin += summaTiyin;
      }
      return { hujjat, hisoblanganTiyin, naqdTiyin, avansTiyin, qolganTiyin: qarz - avansTiyin };
    });
  return { oyliklar, avanslar };
}

/** The month that a wage is for; one without a month counts for that of its day. */
export const oylikDavri = ({ davr, sana }: Hujjat): DavrKalit => davr ?? sana.slice(0, 7);

/** One employee's month, as the rules of `domain/trade/xodimPul` sum it up. */
export function xodimDaftari(x: Xojalik, xodimId: string, davr: DavrKalit): XodimPulDaftari {
  const { oyliklar, avanslar } = xodimOyliklari(x, xodimId);
  const oyniki = oyliklar.filter((o) => oylikDavri(o.hujjat) === davr);
  const jami = (ol: (o: Oylik) => number) => oyniki.reduce((s, o) => s + ol(o), 0);
  return {
    hisoblangan: jami((o) => o.hisoblanganTiyin),
    tolanganJami: jami((o) => o.naqdTiyin + o.avansTiyin),
    qollangan: jami((o) => o.avansTiyin),
    berilganAvans: avanslar.filter((a) => a.pul.sana.startsWith(davr)).reduce((s, a) => s + a.summaTiyin, 0),
    ochiqAvans: avanslar.reduce((s, a) => s + a.summaTiyin - a.qoplanganTiyin, 0),
    hisobdor: [],
  };
}
