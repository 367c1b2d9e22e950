/*
 * Writes the arrival of a batch's chicks from one form, together with the first losses, the
 * purchase and the transport expense where they are given. kelishYoz puts the arrival event down
 * first, since the losses need a live count and the purchase is linked back to that event. The two
 * readers above it turn payment and supplier fields into what the document writers take.
 */
import type { KelishTanasi } from "@/data/daily/javoblar";
import { sanaKaliti } from "@/domain/core/sana";
import { JOJA_TASHISH_KALITI } from "@/domain/core/shablonlar";
import { yangiId } from "../id";
import { tirikBosh, type Yozuvchi } from "../ledger";
import { donaOqi, type Kelgan, matnOqi, musbatDona, sanaOqi, tiyinOqi } from "../oqish";
import type { Partiya } from "../turlar";
import { notogri, Rad } from "../xato";
import { partiyaBirligi } from "./birlik";
import { xarajatYoz, xaridYoz } from "./hujjat";
import { chiqimYoz } from "./kunlik";
import type { Tolov } from "./pul";

/** What is paid at once for a document, and from which account. */
export const tolovOqi = (summa: unknown, hisob: unknown): Tolov[] => {
  // An absent or zero sum gives an empty list, not a payment of nothing.
  const summaTiyin = tiyinOqi(summa) ?? 0;
  return summaTiyin > 0 ? [{ hisobId: matnOqi(hisob) ?? "", summaTiyin }] : [];
};

/** The supplier of a form: a listed one, or a new one by name. */
export function taminotchiOqi(d: Yozuvchi, id: unknown, yangiNom: unknown): string | null {
  const nom = matnOqi(yangiNom, 80);
  // Case is ignored, so a listed supplier typed in other capitals is reused, not added twice. A
  // typed name goes before a chosen id.
  const bor = d.x.taminotchilar.find((t) => t.nom.toLowerCase() === nom?.toLowerCase());
  if (bor) return bor.id;
  if (nom !== null) return d.qosh(d.x.taminotchilar, { id: yangiId(), nom, telefon: null }).id;
  const taminotchiId = matnOqi(id);
  // Null passes and means that no supplier is given; an id must be on the list.
  if (taminotchiId !== null && !d.x.taminotchilar.some((t) => t.id === taminotchiId))
    throw notogri("Ta'minotchi topilmadi");
  return taminotchiId;
}

/** Chicks arrive, once in a batch's life; their price makes a purchase, their transport an expense. */
export function kelishYoz(d: Yozuvchi, p: Partiya, t: Kelgan<KelishTanasi>): void {
  // A live count of null means no arrival yet; any number, even 0, blocks a second one.
  if (tirikBosh(d.x, p.id) !== null) throw new Rad(409, "KELISH_BOR", "Jo'ja kelishi allaqachon yozilgan");
  const sana = sanaOqi(t.sana);
  if (sana === null || sana > sanaKaliti(d.lahza)) throw notogri("Kelgan kunini tanlang");
  const bosh = musbatDona(t.keldi, "Kelgan bosh");
  d.ozgartir(p, { kelganSana: sana });
  const kelish = d.hodisa({ tur: "BOSH", birlikId: p.id, sana, turi: "KELDI", bosh });
  const nobud = donaOqi(t.nobud, "Chiqim");
  // chiqimYoz refuses a batch without a live count, so this has to follow the KELDI event. A loss
  // of 0 is written too, as the day's figure.
  if (nobud !== null) chiqimYoz(d, partiyaBirligi(p), { sana, turi: "NOBUD", bosh: nobud, kunlik: true });

  const narxTiyin = tiyinOqi(t.jojaNarxTiyin, "Jo'ja narxi");
  // Read before the price is looked at, so a new name joins the list even when no purchase is
  // made.
  const taminotchiId = taminotchiOqi(d, t.supplierId, t.yangiTaminotchi);
  if (narxTiyin !== null) {
    const xarid = xaridYoz(d, {
      sana,
      taminotchiId,
      bolim: "JOJA",
      muddat: sanaOqi(t.muddat),
      qatorlar: [{ nom: "Jo'ja", birlikId: p.id, bosh, birlik: "DONA", narxTiyin }],
      tolovlar: tolovOqi(t.tolanganTiyin, t.kassaId),
    });
    d.ozgartir(kelish, { xaridId: xarid.id });
  }
  const tashishTiyin = tiyinOqi(t.tashishTiyin, "Tashish summasi") ?? 0;
  if (tashishTiyin > 0)
    xarajatYoz(d, {
      sana,
      toifaId: d.x.toifalar.find((x) => x.templateKey === JOJA_TASHISH_KALITI)?.id ?? "",
      summaTiyin: tashishTiyin,
      birlikId: p.id,
      taminotchiId: taminotchiOqi(d, null, t.tashuvchi),
      muddat: sanaOqi(t.tashishMuddat),
      tolovlar: tolovOqi(t.tashishTolanganTiyin, t.tashishKassaId),
    });
}
