/*
 * Collects one batch's purchases and expenses from the farm's ledger and shapes them into a
 * summary, a single category or a page of documents. partiyaSarfi does the collecting, and its
 * PartiyaSarfi is the input of the three exported functions after it. That object holds the real
 * amounts next to ochiq, whether this user may see them. Hiding is therefore the last step of
 * those functions, and a new answer built from natija has to do it too.
 */
import type {
  HujjatElementi,
  HujjatSahifasi,
  XaridXarajatIchiJavobi,
  XaridXarajatJavobi,
} from "@/data/purchases/xaridXarajat";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { JOJA_TASHISH_KALITI } from "@/domain/core/shablonlar";
import type { SanaKalit } from "@/domain/core/turlar";
import type { JojaTashishi, XaridHujjati, XaridQatori } from "@/domain/trade/xaridBolimi";
import {
  hujjatlarRoyxati,
  hujjatlarSahifasi,
  ichiTanla,
  kategoriyaYopiq,
  type XarajatHujjati,
  type XaridXarajatElementi,
  type XaridXarajatNatijasi,
  type XaridXarajatTomoni,
  xaridXarajatHisobi,
  xaridXarajatYopiq,
} from "@/domain/trade/xaridXarajat";
import type { Holat } from "../holat";
import { hujjatJami, hujjatlarPuli } from "../ledger";
import type { Foydalanuvchi, Partiya, Xojalik } from "../turlar";
import { summalarOchiq } from "./pul";
import { qatorMingi, xaridHolati, xaridTarixi, xaridTuri } from "./xarid";
import { ism } from "./yozuv";

/** One batch's purchases and expenses of a period, as one user may see them. */
export interface PartiyaSarfi {
  asos: { partiya: { id: string; kod: string }; bugun: SanaKalit };
  natija: XaridXarajatNatijasi;
  ochiq: boolean;
}

/**
 * Walks the ledger once and sorts the batch's documents into purchases, purchase lines, chick
 * transport and other expenses, then lets xaridXarajatHisobi work out the result. The user affects
 * ochiq alone, not which documents are counted.
 */
export function partiyaSarfi(
  holat: Holat,
  x: Xojalik,
  kim: Foydalanuvchi,
  p: Partiya,
  bugun: SanaKalit,
  { dan, gacha }: { dan?: string; gacha?: string },
): PartiyaSarfi {
  const tarix = xaridTarixi(x);
  const pullar = hujjatlarPuli(x);
  const tashish = x.toifalar.find((t) => t.templateKey === JOJA_TASHISH_KALITI)?.id;
  const hujjatlar: XaridHujjati[] = [];
  const qatorlar: XaridQatori[] = [];
  const tashishlar: JojaTashishi[] = [];
  const xarajatlar: XarajatHujjati[] = [];
  for (const h of x.daftar.hujjatlar) {
    if (h.bekor || (h.turi !== "XARID" && h.turi !== "XARAJAT")) continue;
    // Both ends are inclusive and a missing bound leaves that side open. With dan 2025-03-01, a
    // document of that same day stays and one of 2025-02-28 is dropped.
    if ((dan && h.sana < dan) || (gacha && h.sana > gacha)) continue;
    // One line charged to this batch is enough to take the document in, and the totals below are
    // those of the whole document.
    if (!h.qatorlar.some((q) => q.birlikId === p.id)) continue;
    // Relies on hujjatlarPuli having an entry for this document; without one, reading
    // tolanganTiyin below would throw.
    const pul = pullar.get(h.id)!;
    const taminotchi = x.taminotchilar.find((t) => t.id === h.hamkorId)?.nom ?? null;
    const asos = { id: h.id, raqam: h.raqam, sana: h.sana, muddat: h.muddat };
    // An expense in the chick transport category is kept out of this pile, because it is counted
    // with the purchases further down.
    if (h.turi === "XARAJAT" && h.toifaId !== tashish) {
      xarajatlar.push({
        ...asos,
        expenseCategoryId: h.toifaId ?? null,
        toifaNomi: h.qatorlar[0]?.nom ?? "Xarajat",
        izoh: h.izoh,
        tolovUsullari: tolovUsullari(x, h.id),
        ulushMatni: null,
        kimga: taminotchi ?? (h.xodimId ? ism(holat, h.xodimId) : null),
        summaTiyin: hujjatJami(h),
        shuDavrTiyin: hujjatJami(h),
        tolanganTiyin: pul.tolanganTiyin,
      });
      // Without this the expense would fall through and be added as a purchase as well.
      continue;
    }
    const supplierId = h.hamkorId;
    if (h.turi === "XARAJAT") {
      const { tolanganTiyin } = pul;
      tashishlar.push({ ...asos, supplierId, taminotchi, summaTiyin: hujjatJami(h), tolanganTiyin });
      continue;
    }
    hujjatlar.push({
      ...pul,
      ...asos,
      supplierId,
      taminotchi,
      turi: xaridTuri(x, h),
      jamiTiyin: hujjatJami(h),
      qabulHolati: xaridHolati(h, tarix),
    });
    // Received and returned figures come from the history of the line, so they are looked up by
    // line id and not read from the purchase itself.
    for (const q of h.qatorlar)
      qatorlar.push({
        purchaseId: h.id,
        mahsulotTuri: x.mahsulotlar.find((m) => m.id === q.mahsulotId)?.toifa ?? null,
        mahsulotNomi: q.nom,
        miqdor: String(mingdanBirdanMiqdor(qatorMingi(q))),
        qabulMiqdor: String(mingdanBirdanMiqdor(tarix(q.id).qabul)),
        summaTiyin: q.summaTiyin,
        qaytganTiyin: tarix(q.id).qaytdiTiyin,
        birlik: q.birlik ?? null,
      });
  }
  return {
    asos: { partiya: { id: p.id, kod: p.kod }, bugun },
    natija: xaridXarajatHisobi({
      xarid: { hujjatlar, qatorlar, tashishlar, bugun },
      xarajat: { toifalar: x.toifalar, hujjatlar: xarajatlar },
    }),
    ochiq: summalarOchiq(kim),
  };
}

/**
 * Names of the accounts a document was paid through, without repeats: three payments from two
 * differently named accounts give two names. Cancelled payments and those with no account are left
 * out, and an account id not found on the farm reads as "Naqd".
 */
const tolovUsullari = (x: Xojalik, hujjatId: string): string[] => [
  ...new Set(
    x.daftar.pul
      .filter((p) => p.hujjatId === hujjatId && !p.bekor && p.hisobId !== null)
      .map((p) => x.hisoblar.find((h) => h.id === p.hisobId)?.nom ?? "Naqd"),
  ),
];

/**
 * Spreads the summary itself or its closed form over the batch and the day, so both kinds of user
 * get the same response type.
 */
export const sarfXulosasi = ({ asos, natija, ochiq }: PartiyaSarfi): XaridXarajatJavobi => ({
  ...asos,
  ...(ochiq ? natija.xulosa : xaridXarajatYopiq(natija.xulosa)),
});

/** Nor may a text or a mark tell what is owed. */
const yopiq = (e: XaridXarajatElementi): HujjatElementi => ({
  ...e,
  tiyin: null,
  tolanganTiyin: null,
  qarzTiyin: null,
  ortiqchaTiyin: null,
  muddat: null,
  muddatOtgan: false,
});

/**
 * Opens one category of one side. Null means that ichiTanla found no such group, which is
 * different from a group whose amounts are hidden.
 */
export function sarfToifasi(
  { asos, natija, ochiq }: PartiyaSarfi,
  tomon: XaridXarajatTomoni,
  kalit: string,
): XaridXarajatIchiJavobi | null {
  const guruh = ichiTanla(natija, tomon, kalit);
  if (!guruh) return null;
  const elementlar = hujjatlarRoyxati(natija, tomon, kalit);
  if (ochiq) return { ...asos, qator: guruh.qator, elementlar };
  // Group and documents must be closed together, since an open total would give away what the
  // documents hide. The summalarYopiq mark appears in this answer alone.
  return {
    ...asos,
    qator: kategoriyaYopiq(guruh.qator),
    elementlar: elementlar.map(yopiq),
    summalarYopiq: true,
  };
}

/**
 * Lists the documents of a whole side page by page; the null passed as the category means no
 * narrowing to one. A cursor that cannot be found gives null instead of a page.
 */
export function sarfHujjatlari(
  { asos, natija, ochiq }: PartiyaSarfi,
  tomon: XaridXarajatTomoni,
  sahifa: { keyingi: string | null; limit: number },
): HujjatSahifasi | null {
  const javob = hujjatlarSahifasi(natija, tomon, null, sahifa);
  if (javob === "KURSOR_YOQ") return null;
  const { elementlar, keyingi } = javob;
  // Masking comes after paging, so the page contents and the next cursor are the same whether or
  // not the amounts are shown.
  return { elementlar: ochiq ? elementlar : elementlar.map(yopiq), keyingi, bugun: asos.bugun };
}
