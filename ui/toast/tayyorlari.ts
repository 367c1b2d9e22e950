import { tarmoqHozirOflaynmi } from "@/data/net/tarmoq";
import { sonlarBirSatrda, UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import { pulMatn } from "@/domain/core/pul";
import { NAVBAT_SARLAVHA_BLOK, NAVBAT_SARLAVHA_XATO } from "@/queue/matnlar";
import { navbatDaftarHolati } from "@/queue/qatorlar";
import { navbatXatoJamiMatni } from "@/queue/royxatMatni";
import type { NavbatHolati, NavbatReyestri, NavbatYozuvi } from "@/queue/turlar";
import { KAPSULA_SARLAVHA, KAPSULA_STANDART_KONTEKST } from "./dokon";
import type { Kapsula } from "./turlar";

const AJRATGICH = " · ";

export interface SaqlashMalumoti {
  /** What was saved: "Partiya". */
  bolim: string;
  /** A short note of it. */
  qisqa?: string | null;
  qiymat?: string | null;
  /** Notes of the form. */
  izoh?: string[] | null;
  /** Warnings of the server. */
  ogoh?: string[] | null;
  navbatda?: boolean;
  holat?: NavbatHolati;
}

/**
 * The toast of a saved record. A record that may have gone to the queue gives its sender's whole answer,
 * `saqlashKapsulasi({ bolim: "Suv", ...natija })`: a queued one may have been refused already.
 */
export function saqlashKapsulasi(s: SaqlashMalumoti): Kapsula {
  const qiymat = s.qiymat ?? null;
  const izohlar = s.izoh ?? [];
  if (s.navbatda) {
    if (s.holat === "XATO") {
      const { matn: kontekst } = NAVBAT_SARLAVHA_XATO;
      return { turi: "ogoh", muammo: true, sarlavha: "Navbatda qoldi", kontekst, qiymat };
    }
    if (s.holat === "BLOK") {
      const { sarlavha, matn } = NAVBAT_SARLAVHA_BLOK;
      return { turi: "ogoh", muammo: true, sarlavha, kontekst: matn, qiymat };
    }
    // With a network it waits for its turn, or for a server in trouble
    const kutadi = tarmoqHozirOflaynmi() ? KAPSULA_STANDART_KONTEKST.navbat : null;
    if (izohlar.length === 0) return { turi: "navbat", kontekst: kutadi, qiymat };
    const kontekst = [kutadi, ogohKontekstMatni(izohlar)].filter(Boolean).join(AJRATGICH);
    return { turi: "ogoh", sarlavha: KAPSULA_SARLAVHA.navbat, kontekst, qiymat };
  }
  const ogohlar = [...(s.ogoh ?? []), ...izohlar];
  if (ogohlar.length > 0) return { turi: "ogoh", kontekst: ogohKontekstMatni(ogohlar), qiymat };
  return { turi: "saqlandi", kontekst: s.qisqa ? s.bolim + AJRATGICH + s.qisqa : s.bolim, qiymat };
}

/** Shortages first; a number never breaks away from its groups or its unit. */
export function ogohKontekstMatni(matnlar: string[]): string {
  const yetmadimi = (matn: string) => matn.includes("yetmadi:");
  return [...matnlar.filter(yetmadimi), ...matnlar.filter((matn) => !yetmadimi(matn))]
    .map((matn) => sonlarBirSatrda(matn).replace(/(?<=\d) (?=[^\s\d]\S*$)/, UZILMAS_BOSHLIQ))
    .join(AJRATGICH);
}

const MIQDOR = /^\d[\d\s.,]*(?:\s?(?:l|kg|g|bosh|°C|dona|ta|%))?$/;

/** The toast of a record that the queue has sent. */
export function navbatYuborildiKapsulasi(yozuv: NavbatYozuvi): Kapsula {
  return { turi: "yuborildi", qiymat: yuborilganQiymat(yozuv) };
}

function yuborilganQiymat({ marshrut, korinish }: NavbatYozuvi): string | null {
  if (!korinish || marshrut === "/xarid") return null;
  if (typeof korinish.summaTiyin === "number") return pulMatn(korinish.summaTiyin);
  const miqdor = korinish.qatorlar.find((qator) => MIQDOR.test(qator.qiymat))?.qiymat ?? null;
  return miqdor && /\/(?:suv|yem)$/.test(marshrut) ? `+${miqdor}` : miqdor;
}

/** The toast of one run of the queue; none when it sent nothing. */
export function navbatPaketKapsulasi(yozuvlar: NavbatYozuvi[]): Kapsula | null {
  const [birinchi] = yozuvlar;
  if (!birinchi) return null;
  if (yozuvlar.length === 1) return navbatYuborildiKapsulasi(birinchi);
  return { turi: "yuborildi", kontekst: `${yozuvlar.length} ta yozuv` };
}

/** The toast of records that a run of the queue won't send again: their user was told that they would leave. */
export function navbatRadKapsulasi(yozuvlar: NavbatYozuvi[], { marshrutlar }: NavbatReyestri): Kapsula {
  const qatorlar = yozuvlar.map((y) => ({
    holat: y.holat,
    daftar: navbatDaftarHolati(y, marshrutlar.get(y.marshrut)?.ertaTakror),
  }));
  const { sarlavha } = NAVBAT_SARLAVHA_XATO;
  return { turi: "ogoh", muammo: true, sarlavha, kontekst: navbatXatoJamiMatni(qatorlar) ?? undefined };
}
