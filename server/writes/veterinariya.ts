/*
 * Writes a health record for a batch or a flock and, when a medicine is chosen, a stock withdrawal
 * tied to it. The fields are read and checked together first, then the record is made, because the
 * withdrawal needs its id as asosId.
 */
import type { SalomatlikYozuvTanasi } from "@/data/health/javoblar";
import { SALOMATLIK_TURLARI, salomatlikXatosi } from "@/domain/core/salomatlik";
import { chiqimXatosi } from "@/domain/trade/ombor";
import { type Hodisa, qoldiqMing, type Yozuvchi } from "../ledger";
import { type Kelgan, kunOqi, matnOqi, musbatMing, sanaOqi } from "../oqish";
import { notogri } from "../xato";

/** A health record; the medicine that it names leaves the stock. */
export function salomatlikYoz(d: Yozuvchi, t: Kelgan<SalomatlikYozuvTanasi>): Hodisa<"SALOMATLIK"> {
  // The form sends the id behind a B: or F: prefix, so "B:12" gives "12". The letter is then
  // dropped and both lists are searched.
  const birlikId = /^[BF]:(.+)$/.exec(String(t.poda))?.[1];
  if (!birlikId || ![...d.x.partiyalar, ...d.x.podalar].some((b) => b.id === birlikId))
    throw notogri("Podani tanlang");
  const turi = SALOMATLIK_TURLARI.find((s) => s.kalit === t.turi)?.kalit;
  if (!turi) throw notogri("Yozuv turini tanlang");
  const sana = kunOqi(t.sana, d.lahza);
  const yozuv = {
    sana,
    turi,
    vosita: matnOqi(t.vosita) ?? "",
    miqdorMatn: matnOqi(t.miqdorMatn),
    mutaxassis: matnOqi(t.mutaxassis) ?? "",
    cheklovTugashi: sanaOqi(t.cheklovTugashi),
  };
  const xato = salomatlikXatosi(yozuv);
  if (xato) throw notogri(xato);
  const hodisa = d.hodisa({ ...yozuv, tur: "SALOMATLIK", birlikId, izoh: matnOqi(t.izoh) });
  const dori = d.x.mahsulotlar.find((m) => m.id === t.doriId);
  if (t.doriId && !dori) throw notogri("Dori topilmadi");
  if (dori) {
    const ming = musbatMing(t.doriMiqdor, "Dori miqdori");
    const omborId = d.x.omborlar[0]!.id;
    // Unlike vaksinaBer, which takes what there is, a shortage in the first store refuses the
    // request. The product's own unit goes into the check.
    const yetmaydi = chiqimXatosi(qoldiqMing(d.x, dori.id, { omborId }), ming, dori.birlik);
    if (yetmaydi) throw notogri(`${dori.nom}: ${yetmaydi}`);
    const chiqim = { mahsulotId: dori.id, omborId, sana, ming, birlikId, asosId: hodisa.id };
    d.ombor({ ...chiqim, turi: "CHIQIM", hujjatTuri: "VETERINARY" });
  }
  return hodisa;
}
