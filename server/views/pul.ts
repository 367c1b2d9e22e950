/*
 * Prepares the money pages: account balances, customers and suppliers with open debts, and single
 * money documents. Both debt lists come from one function that searches, drops parties without
 * debt and sorts, and each then adds its own fields and totals. Rights decide whether totals and
 * balances are given; a hidden sum is null, so it can't be taken for zero. The owner's debt is
 * worked out apart, from the journal of money moves.
 */
import { qatorMumkin } from "@/access/qator";
import type {
  KreditorlarRoyxati,
  PulHisoblariJavobi,
  PulHujjati,
  QarzdorlarRoyxati,
} from "@/data/money/javoblar";
import { qidiruvKaliti } from "@/domain/core/matn";
import type { SanaKalit } from "@/domain/core/turlar";
import { egaHisobi } from "@/domain/trade/ega";
import { MIJOZ_IKONKASI, TAMINOTCHI_STANDART_IKONKA } from "@/domain/trade/hamkorKorinishi";
import { qarzdorSaralash, qarzHolati } from "@/domain/trade/qarzMuddati";
import { PUL_HISOB_TURLARI } from "@/domain/trade/tolov";
import type { Holat } from "../holat";
import { type Hujjat, hamkorHisoblari, hisobQoldigi, type Tomon } from "../ledger";
import type { Foydalanuvchi, Xojalik } from "../turlar";

/** Sums of the money pages are closed by one row for all of them. */
export const summalarOchiq = (kim: Foydalanuvchi) => qatorMumkin(kim, "pul.korish:summalar");

/** Held to some houses or batches. */
export const joyCheklanganmi = (kim: Foydalanuvchi) =>
  Object.values(kim.joylar).some((joylar) => joylar.length > 0);

/** Who is held to some houses doesn't see what the whole farm has. */
export const qoldiqlarOchiq = (kim: Foydalanuvchi) => summalarOchiq(kim) && !joyCheklanganmi(kim);

export function pulHisoblari(x: Xojalik, kim: Foydalanuvchi): PulHisoblariJavobi {
  const ochiq = qoldiqlarOchiq(kim);
  // `ochildi` is taken out here so that it isn't sent with the account.
  const hisoblar = x.hisoblar.map(({ ochildi: _, ...h }) => ({
    ...h,
    qoldiqTiyin: ochiq ? hisobQoldigi(x, h.id) : null,
    valyuta: "UZS",
  }));
  // `jamiTiyin` follows the same right as the balances. The list of kinds is copied, so a change
  // to the answer can't reach the shared constant.
  return {
    hisoblar,
    jamiTiyin: ochiq ? hisoblar.reduce((s, h) => s + (h.qoldiqTiyin ?? 0), 0) : null,
    turlar: [...PUL_HISOB_TURLARI],
  };
}

/** The parties of one side with open debts, the most pressing first. */
function qarzlar(x: Xojalik, tomon: Tomon, bugun: SanaKalit, q: string) {
  const hisoblar = hamkorHisoblari(x, tomon);
  // The search text and the names go through the same `qidiruvKaliti`, so they are compared in one
  // form.
  const izlanadi = qidiruvKaliti(q);
  return (tomon === "MIJOZ" ? x.mijozlar : x.taminotchilar)
    .filter((h) => qidiruvKaliti(h.nom).includes(izlanadi))
    .flatMap(({ id, nom }) => {
      const hisob = hisoblar.get(id);
      // Skips a party with no account as well as one whose debt is 0.
      if (!hisob?.qarzTiyin) return [];
      const { qarzTiyin, muddat } = hisob;
      // The status from `qarzHolati` is added before sorting, as `qarzdorSaralash` works on the
      // finished rows.
      return { id, ism: nom, qarzTiyin, engYaqinMuddat: muddat, ...qarzHolati(muddat, bugun) };
    })
    .sort(qarzdorSaralash);
}
const jami = (qatorlar: { qarzTiyin: number }[]) => qatorlar.reduce((s, q) => s + q.qarzTiyin, 0);

/**
 * The search narrows the rows before anything is counted, so the total and both counts describe
 * the parties found, not all customers. Without the right to sums the total is null while the
 * counts remain.
 */
export function qarzdorlar(x: Xojalik, kim: Foydalanuvchi, bugun: SanaKalit, q = ""): QarzdorlarRoyxati {
  const mijozlar = qarzlar(x, "MIJOZ", bugun, q).map((m) => ({ ...m, ikonka: MIJOZ_IKONKASI }));
  return {
    jami: {
      qarzTiyin: summalarOchiq(kim) ? jami(mijozlar) : null,
      kechikkanSoni: mijozlar.filter((m) => m.holat === "KECHIKDI").length,
      mijozSoni: mijozlar.length,
    },
    mijozlar,
  };
}

export function kreditorlar(x: Xojalik, kim: Foydalanuvchi, bugun: SanaKalit, q = ""): KreditorlarRoyxati {
  const royxat = qarzlar(x, "TAMINOTCHI", bugun, q).map(({ ism: nom, ...t }) => ({
    ...t,
    nom,
    ikonka: TAMINOTCHI_STANDART_IKONKA,
  }));
  const ega = egaHarakatlari(x);
  // The owner's debt doesn't depend on the search and isn't part of `hamkorJamiTiyin`, which sums
  // suppliers only.
  const egaQarzi = egaHisobi(ega, bugun, bugun).qarz.qoldiqTiyin;
  // An owner's balance of 0 or below gives null, so no owner row is shown.
  return {
    hamkorJamiTiyin: summalarOchiq(kim) ? jami(royxat) : null,
    hamkorSoni: royxat.length,
    taminotchi: { royxat },
    ega: egaQarzi > 0 ? { qarzTiyin: egaQarzi } : null,
  };
}

/** The owner's money as `egaHisobi` reads it. */
export function egaHarakatlari(x: Xojalik): { turi: string; sana: SanaKalit; summaTiyin: number }[] {
  return x.daftar.pul.flatMap((p) => {
    const hujjat = x.daftar.idlar.get(p.asosId ?? "") as Hujjat | undefined;
    // Keeps uncancelled cash rows whose base document has a money kind. The cast above checks
    // nothing at run time, so the test of `pulTuri` is what rules out other records. The kind
    // comes from the document, the date and sum from the row.
    if (p.bekor || p.pulTuri !== "CASH_DOC" || !hujjat?.pulTuri) return [];
    return { turi: hujjat.pulTuri, sana: p.sana, summaTiyin: p.summaTiyin };
  });
}

/**
 * Names by `pulTuri`; a kind without an entry is shown under the general name set in `pulHujjati`.
 */
export const PUL_HUJJATI_NOMI: Record<string, string> = {
  OTKAZMA: "Oʻtkazma",
  EGA_KIRITISH: "Ega puli kiritildi",
  EGA_OLISH: "Ega pul oldi",
  EGA_QARZ_KIRITISH: "Ega qarzi olindi",
  EGA_QARZ_QAYTARISH: "Ega qarzi qaytarildi",
  BOSHLANGICH: "Boshlangʻich qoldiq",
};

/** One transfer, opening balance or move of the owner's money. */
export function pulHujjati(holat: Holat, x: Xojalik, kim: Foydalanuvchi, h: Hujjat): PulHujjati {
  const bolaklar = x.daftar.pul.filter((p) => p.asosId === h.id);
  // Finds the account on one side of the document. A document with only a KIRIM row has no source,
  // so `qayerdan` is null, and the reverse holds for `qayerga`.
  const nomi = (turi: string) => {
    const hisobId = bolaklar.find((p) => p.turi === turi)?.hisobId;
    return x.hisoblar.find((y) => y.id === hisobId)?.nom ?? null;
  };
  // Rows are read by position: the first gives the sum, the second is skipped and the third is the
  // commission. Whoever writes these rows must keep that order, or the commission would show
  // another row's sum.
  const [asosiy, , komissiya] = bolaklar;
  const ochiq = summalarOchiq(kim);
  // `tafsilot` is cast without a check, and a document without details gives no proof and no
  // owner.
  const { dalil = null, egaId } = (h.tafsilot ?? {}) as { dalil?: string; egaId?: string };
  // `komissiyaTiyin` is null both when sums are hidden and when there was no commission.
  // `summaTiyin` tells the two apart, since it falls back to 0 when sums are open.
  return {
    raqam: h.raqam,
    turiNomi: PUL_HUJJATI_NOMI[h.pulTuri ?? ""] ?? "Pul hujjati",
    summaTiyin: ochiq ? (asosiy?.summaTiyin ?? 0) : null,
    sana: h.sana,
    qayerdan: nomi("CHIQIM"),
    qayerga: nomi("KIRIM"),
    komissiyaTiyin: ochiq ? (komissiya?.summaTiyin ?? null) : null,
    ega: holat.foydalanuvchilar.find((f) => f.id === egaId)?.ism ?? null,
    dalil,
    izoh: h.izoh,
  };
}
