/*
 * Applies one correction form to a chick arrival and to the purchase and transport expense that
 * belong to it. The work runs in order: the head count, then the price, whose total is count times
 * price, then the transport. Totals of existing documents go through summaQoy, which rewrites the
 * document and its receipts and books money back when more was paid than the new total. Where a
 * purchase or an expense does not exist yet, a given sum creates it.
 */
import { JOJA_TASHISH_KALITI } from "@/domain/core/shablonlar";
import type { JojaTuzatishTanasi } from "@/domain/trade/jojaTuzatishi";
import { keldiTuzatishXatosi, lifoQaytim } from "@/domain/trade/tuzatish";
import { boshHodisalari, type Hujjat, hujjatPuli, type Yozuvchi } from "../ledger";
import { donaOqi, type Kelgan, matnOqi, sanaOqi, tiyinOqi } from "../oqish";
import type { Partiya } from "../turlar";
import { jojaHujjatlari, jojaXaridi } from "../views/jojaXaridi";
import { notogri, Rad } from "../xato";
import { xarajatYoz, xaridYoz } from "./hujjat";
import { taminotchiOqi } from "./kelish";

type Tana = Kelgan<JojaTuzatishTanasi>;

/** Corrects the chicks' number, price, due day and transport; each change stays in the arrival's history. */
export function jojaTuzat(d: Yozuvchi, p: Partiya, t: Tana): void {
  const { x } = d;
  const sabab = matnOqi(t.sabab, 300);
  if (sabab === null) throw notogri("Tuzatish sababini yozing");
  const { tuzatishMumkin, sabab: tosiq } = jojaXaridi(x, p);
  const { kelish, xarid, tashish } = jojaHujjatlari(x, p);
  if (!tuzatishMumkin || kelish === null) throw new Rad(409, "TUZATIB_BOLMAYDI", tosiq ?? "");
  const iz = (maydon: string, eski: unknown, yangi: unknown) => d.iz(kelish, maydon, eski, yangi, sabab);

  const keldi = donaOqi(t.keldi, "Jo'ja soni");
  // Null means the count was not sent, and an equal count is no correction; both leave the arrival
  // event alone.
  if (keldi !== null && keldi !== kelish.bosh) {
    // The arrival itself is left out, so the new count is tested against the batch's other head
    // events.
    const qolganlar = boshHodisalari(x, p.id).filter((h) => h.id !== kelish.id);
    const xato = keldi === 0 ? "Jo'ja soni noto'g'ri" : keldiTuzatishXatosi(keldi, qolganlar);
    if (xato) throw notogri(xato);
    // The price step below multiplies by kelish.bosh, so the new count has to be in place before
    // it.
    d.tuzat(kelish, { bosh: keldi }, sabab);
  }
  const narx = tiyinOqi(t.jojaNarxTiyin, "Jo'ja narxi");
  if (xarid) {
    const eski = xarid.qatorlar[0]?.narxTiyin ?? 0;
    // Without a new price the old one stays, so a changed count alone still gives a new total:
    // 1000 chicks at 500 make 500 000, and 980 make 490 000.
    const narxTiyin = narx ?? eski;
    if (narxTiyin !== eski) iz("narxTiyin", eski, narxTiyin);
    summaQoy(d, xarid, narxTiyin * kelish.bosh, t, { bosh: kelish.bosh, narxTiyin });
    // Only an absent field leaves the due day alone.
    if (t.muddat !== undefined) {
      const muddat = sanaOqi(t.muddat);
      iz("muddat", xarid.muddat, muddat);
      d.ozgartir(xarid, { muddat });
    }
  } else if (narx !== null) {
    const yangi = xaridYoz(d, {
      sana: kelish.sana,
      taminotchiId: taminotchiOqi(d, t.supplierId, t.yangiTaminotchi),
      bolim: "JOJA",
      muddat: sanaOqi(t.muddat),
      qatorlar: [{ nom: "Jo'ja", birlikId: p.id, bosh: kelish.bosh, birlik: "DONA", narxTiyin: narx }],
    });
    // Ties the new purchase to the arrival.
    d.ozgartir(kelish, { xaridId: yangi.id });
    iz("narxTiyin", null, narx);
  }

  const summaTiyin = tiyinOqi(t.tashishTiyin, "Tashish summasi");
  const eskiTashish = tashish?.qatorlar[0]?.summaTiyin ?? 0;
  if (summaTiyin !== null && summaTiyin !== eskiTashish) iz("summaTiyin", eskiTashish, summaTiyin);
  if (tashish) {
    if (summaTiyin !== null) summaQoy(d, tashish, summaTiyin, t);
    const yangi: Partial<Hujjat> = {};
    if (t.tashuvchi !== undefined) yangi.hamkorId = taminotchiOqi(d, null, t.tashuvchi);
    if (t.tashishMuddat !== undefined) yangi.muddat = sanaOqi(t.tashishMuddat);
    d.ozgartir(tashish, yangi);
  } else if (summaTiyin) {
    // Only a sum other than zero opens a new expense; null and 0 write nothing.
    xarajatYoz(d, {
      sana: kelish.sana,
      toifaId: x.toifalar.find((y) => y.templateKey === JOJA_TASHISH_KALITI)?.id ?? "",
      summaTiyin,
      birlikId: p.id,
      taminotchiId: taminotchiOqi(d, null, t.tashuvchi),
      muddat: sanaOqi(t.tashishMuddat),
    });
  }
}

/** A new total. Where more was paid than that, the money goes back to the accounts it came from, once agreed to. */
function summaQoy(
  d: Yozuvchi,
  hujjat: Hujjat,
  summaTiyin: number,
  t: Tana,
  yana: { bosh?: number; narxTiyin?: number } = {},
): void {
  const [qator] = hujjat.qatorlar;
  // An equal total returns before the payments are looked at, so the user is asked nothing.
  if (!qator || qator.summaTiyin === summaTiyin) return;
  const { tolanganTiyin, qaytganPulTiyin } = hujjatPuli(d.x, hujjat.id);
  // With 500 000 paid, nothing returned and a new total of 490 000, the surplus is 10 000. Zero or
  // less means nothing has to go back.
  const farqTiyin = tolanganTiyin - qaytganPulTiyin - summaTiyin;
  // Thrown before this function writes anything. The surplus goes with the error, and the same
  // form passes once it carries tolovKamaysin as true.
  if (farqTiyin > 0 && t.tolovKamaysin !== true)
    throw new Rad(409, "TOLOV_KAMAYSINMI", "To'langan pul yangi jamidan ko'p — to'lov ham kamaysinmi?", {
      farqTiyin,
    });
  const yangi = { ...qator, ...yana, summaTiyin };
  d.ozgartir(hujjat, { qatorlar: [yangi] });
  // What came in is owed for: the receipt follows
  for (const h of d.x.daftar.hujjatlar)
    if (h.turi === "QABUL" && h.hujjatId === hujjat.id && !h.bekor && h.qatorlar[0])
      d.ozgartir(h, { qatorlar: [{ ...h.qatorlar[0], ...yana, summaTiyin }] });
  if (farqTiyin <= 0) return;
  // Live outgoing payments of this document that name an account; an entry without one has nowhere
  // to return to.
  const tolovlar = d.x.daftar.pul
    .filter((y) => y.hujjatId === hujjat.id && !y.bekor && y.turi === "CHIQIM" && y.hisobId !== null)
    .map((y) => ({ kassaId: y.hisobId!, summaTiyin: y.summaTiyin }));
  // The surplus is split over those payments, given what has already gone back, and each share
  // becomes income on its account. A null split books nothing.
  for (const q of lifoQaytim(tolovlar, qaytganPulTiyin, farqTiyin) ?? [])
    d.pul({
      sana: hujjat.sana,
      hisobId: q.kassaId,
      turi: "KIRIM",
      summaTiyin: q.summaTiyin,
      pulTuri: hujjat.turi === "XARID" ? "PURCHASE_TUZATISH" : "XARAJAT_TUZATISH",
      hujjatId: hujjat.id,
      hamkorId: hujjat.hamkorId,
      asosId: hujjat.id,
    });
}
