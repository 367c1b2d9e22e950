import { pulMatn } from "@/domain/core/pul";
import { sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  EGA_QARZ_QAYTARISH,
  EGA_QARZ_SANA_OLDIN,
  egaGuruhi,
  egaHisobi,
  egaQarzQaytarishXatosi,
  egaQarzSanaXatosi,
} from "@/domain/trade/ega";
import {
  MIJOZ_QARZDAN_ORTIQ_KOD,
  mablagYetishmaydiMatni,
  otkazmaXatosi,
  taminotchiTolovPrevyu,
  tolovPrevyu,
} from "@/domain/trade/tolov";
import {
  HUJJAT_TOMONI,
  type Hujjat,
  type HujjatTuri,
  hamkorHisobi,
  hisobQoldigi,
  type PulYozuvi,
  type Tomon,
  type Yozuvchi,
} from "../ledger";
import { egaHarakatlari } from "../views/pul";
import { notogri, Rad } from "../xato";

/** Money that moves with a document: the account, and how much of the total. */
export interface Tolov {
  hisobId: string;
  summaTiyin: number;
}

/** How the money of each document is called in the journal. */
const PUL_TURI: Partial<Record<HujjatTuri, PulYozuvi["pulTuri"]>> = {
  SAVDO: "SALE_PAYMENT",
  XARID: "PURCHASE",
  XARAJAT: "XARAJAT",
  OLINADIGAN_QARZ: "PARTNER_OPENING",
  BERILADIGAN_QARZ: "PARTNER_OPENING",
};

/** Refuses to take more from an account than it holds. */
export function mablagTekshir(d: Yozuvchi, hisobId: string, summaTiyin: number): void {
  const hisob = d.x.hisoblar.find((h) => h.id === hisobId && h.active);
  if (!hisob) throw notogri("Hisobni tanlang");
  const mavjudTiyin = hisobQoldigi(d.x, hisobId);
  if (hisob.manfiyRuxsat || mavjudTiyin >= summaTiyin) return;
  const yetishmaydiTiyin = summaTiyin - mavjudTiyin;
  throw new Rad(422, "MABLAG_YETARLI_EMAS", mablagYetishmaydiMatni(yetishmaydiTiyin), {
    hisobId,
    mavjudTiyin,
    yetishmaydiTiyin,
  });
}

/** Money for a document, written along with it or as part of a later payment (`asosId`). */
export function hujjatgaTolov(
  d: Yozuvchi,
  hujjat: Hujjat,
  t: Tolov,
  { sana = hujjat.sana, asosId = hujjat.id } = {},
): PulYozuvi {
  const mijoz = HUJJAT_TOMONI[hujjat.turi] === "MIJOZ";
  if (!mijoz) mablagTekshir(d, t.hisobId, t.summaTiyin);
  const { hamkorId, xodimId, id: hujjatId } = hujjat;
  const pulTuri = PUL_TURI[hujjat.turi] ?? "CASH_DOC";
  return d.pul({
    ...t,
    sana,
    turi: mijoz ? "KIRIM" : "CHIQIM",
    pulTuri,
    hujjatId,
    hamkorId,
    xodimId,
    asosId,
  });
}

/** Money beyond all debts: it waits for the party's next documents. */
export function avansYoz(
  d: Yozuvchi,
  tomon: Tomon,
  a: Tolov & { sana: SanaKalit; hamkorId: string; asosId: string },
): PulYozuvi {
  if (tomon === "MIJOZ") return d.pul({ ...a, turi: "KIRIM", pulTuri: "CUSTOMER_ADVANCE" });
  mablagTekshir(d, a.hisobId, a.summaTiyin);
  return d.pul({ ...a, turi: "CHIQIM", pulTuri: "SUPPLIER_ADVANCE" });
}

/** A payment from a customer or to a supplier: over the ticked documents first, then the oldest. */
export function hamkorTolovi(
  d: Yozuvchi,
  tomon: Tomon,
  t: Tolov & {
    hamkorId: string;
    sana: SanaKalit;
    hujjatlar?: string[];
    /** Whether money beyond the debt may become an advance; a supplier gets one only when nothing is owed. */
    avans?: boolean;
    izoh?: string | null;
  },
): { hujjat: Hujjat; avansTiyin: number } {
  const { hamkorId, sana, hisobId, summaTiyin, izoh } = t;
  const { ochiq } = hamkorHisobi(d.x, tomon, hamkorId);
  const mijoz = tomon === "MIJOZ";
  if (!mijoz && t.avans && ochiq.length > 0) throw notogri("Avval ochiq qarzni to'lang");
  const reja =
    mijoz || t.avans
      ? tolovPrevyu(ochiq, summaTiyin, t.avans === true, t.hujjatlar)
      : taminotchiTolovPrevyu(ochiq, summaTiyin, t.hujjatlar);
  if (reja.xato !== null)
    throw mijoz && reja.taqsimot.length === 0 && summaTiyin > reja.qoladiTiyin
      ? new Rad(422, MIJOZ_QARZDAN_ORTIQ_KOD, reja.xato)
      : notogri(reja.xato);
  const tolov = d.hujjat({ turi: "TOLOV", sana, hamkorId, izoh, qatorlar: [] });
  for (const { id, summaTiyin: qism } of reja.taqsimot)
    hujjatgaTolov(
      d,
      ochiq.find((h) => h.id === id)!,
      { hisobId, summaTiyin: qism },
      { sana, asosId: tolov.id },
    );
  const { avansTiyin } = reja;
  if (avansTiyin > 0)
    avansYoz(d, tomon, { sana, hisobId, summaTiyin: avansTiyin, hamkorId, asosId: tolov.id });
  return { hujjat: tolov, avansTiyin };
}

/** Gives a customer back what no debt and no order holds of his advance. */
export function avansQaytar(
  d: Yozuvchi,
  a: {
    mijozId: string;
    hisobId: string;
    sana: string;
    summaTiyin: number;
    erkinTiyin: number;
    izoh: string | null;
  },
): Hujjat {
  const { mijozId: hamkorId, hisobId, sana, summaTiyin, izoh } = a;
  if (summaTiyin > a.erkinTiyin) throw notogri(`Erkin avansdan ${pulMatn(summaTiyin - a.erkinTiyin)} ko'p`);
  mablagTekshir(d, hisobId, summaTiyin);
  const hujjat = d.hujjat({ turi: "TOLOV", sana, hamkorId, izoh, qatorlar: [] });
  const turi = "CHIQIM";
  d.pul({ sana, hisobId, turi, summaTiyin, pulTuri: "CUSTOMER_ADVANCE_REFUND", hamkorId, asosId: hujjat.id });
  return hujjat;
}

/** Money from one account of the farm to another; the bank's fee leaves the first one too. */
export function otkazma(
  d: Yozuvchi,
  o: {
    sana: SanaKalit;
    manbaId: string;
    manzilId: string;
    summaTiyin: number;
    komissiyaTiyin?: number;
    izoh?: string | null;
  },
): Hujjat {
  const { sana, manbaId, manzilId, summaTiyin, komissiyaTiyin = 0, izoh } = o;
  const xato = otkazmaXatosi({ manbaId, manzilId, summaTiyin, komissiyaTiyin });
  if (xato) throw notogri(xato);
  mablagTekshir(d, manbaId, summaTiyin + komissiyaTiyin);
  const hujjat = d.hujjat({ turi: "PUL", pulTuri: "OTKAZMA", sana, izoh, qatorlar: [] });
  const yoz = (hisobId: string, turi: "KIRIM" | "CHIQIM", tiyin: number) =>
    d.pul({ sana, hisobId, turi, summaTiyin: tiyin, pulTuri: "CASH_DOC", asosId: hujjat.id });
  yoz(manbaId, "CHIQIM", summaTiyin);
  yoz(manzilId, "KIRIM", summaTiyin);
  if (komissiyaTiyin > 0) yoz(manbaId, "CHIQIM", komissiyaTiyin);
  return hujjat;
}

/** The owner gets back no more than he has lent, and not before he lent it. */
function egaQarziTekshir(d: Yozuvchi, sana: SanaKalit, summaTiyin: number): void {
  const harakatlar = egaHarakatlari(d.x);
  const qoldiq = (kun: SanaKalit) => egaHisobi(harakatlar, kun, kun).qarz.qoldiqTiyin;
  const ortiq = egaQarzQaytarishXatosi(qoldiq(sanaKaliti(d.lahza)), summaTiyin);
  if (ortiq) throw notogri(ortiq);
  const erta = egaQarzSanaXatosi(qoldiq(sana), summaTiyin);
  if (erta) throw new Rad(422, EGA_QARZ_SANA_OLDIN, erta);
}

/** The owner's money: put in, taken out, lent or paid back, by a key of `EGA_HUJJAT_TURLARI`. */
export function egaPuli(
  d: Yozuvchi,
  e: Tolov & { sana: SanaKalit; pulTuri: string; egaId?: string; izoh?: string | null },
): Hujjat {
  const { sana, pulTuri, hisobId, summaTiyin, egaId, izoh } = e;
  if (egaGuruhi(pulTuri) === null) throw notogri("Amal turini tanlang");
  const kirim = pulTuri === "EGA_KIRITISH" || pulTuri === "EGA_QARZ_KIRITISH";
  if (pulTuri === EGA_QARZ_QAYTARISH) egaQarziTekshir(d, sana, summaTiyin);
  if (!kirim) mablagTekshir(d, hisobId, summaTiyin);
  const hujjat = d.hujjat({ turi: "PUL", pulTuri, sana, izoh, qatorlar: [], tafsilot: { egaId } });
  d.pul({
    sana,
    hisobId,
    turi: kirim ? "KIRIM" : "CHIQIM",
    summaTiyin,
    pulTuri: "CASH_DOC",
    asosId: hujjat.id,
  });
  return hujjat;
}
