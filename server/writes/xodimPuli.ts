import type { XodimTolovTanasi } from "@/data/money/tanalar";
import { davrKalitMi } from "@/domain/core/davr";
import { pulMatn, tolovniTaqsimla } from "@/domain/core/pul";
import { type Hujjat, oylikDavri, xodimOyliklari, type Yozuvchi } from "../ledger";
import { type Kelgan, kunOqi, matnOqi, musbatTiyin } from "../oqish";
import { notogri } from "../xato";
import { hujjatgaTolov, mablagTekshir } from "./pul";

/** A month's wage that is still due, or an advance on wages to come. */
export function xodimTolovi(d: Yozuvchi, xodimId: string, t: Kelgan<XodimTolovTanasi>): Hujjat {
  const sana = kunOqi(t.sana, d.lahza);
  if (t.turi !== "ISH_HAQI" && t.turi !== "AVANS") throw notogri("To'lov turini tanlang");
  if (!davrKalitMi(t.davr)) throw notogri("Oyni tanlang");
  const summaTiyin = musbatTiyin(t.summaTiyin);
  const hisobId = matnOqi(t.hisobId) ?? "";
  const tolov = d.hujjat({ turi: "TOLOV", sana, xodimId, davr: t.davr, qatorlar: [] });
  if (t.turi === "AVANS") {
    mablagTekshir(d, hisobId, summaTiyin);
    const turi = "CHIQIM";
    d.pul({ sana, hisobId, turi, summaTiyin, pulTuri: "XODIM_AVANS", xodimId, asosId: tolov.id });
    return tolov;
  }
  const oyliklar = xodimOyliklari(d.x, xodimId).oyliklar.filter((o) => oylikDavri(o.hujjat) === t.davr);
  const qarzlar = oyliklar.map((o) => ({ id: o.hujjat.id, qarzTiyin: o.qolganTiyin }));
  const { taqsimot, ortiqcha } = tolovniTaqsimla(qarzlar, summaTiyin);
  if (ortiqcha > 0) throw notogri(`Oylik qoldig'idan ${pulMatn(ortiqcha)} ko'p`);
  for (const { id, summaTiyin: qism } of taqsimot)
    hujjatgaTolov(
      d,
      oyliklar.find((o) => o.hujjat.id === id)!.hujjat,
      { hisobId, summaTiyin: qism },
      { sana, asosId: tolov.id },
    );
  return tolov;
}
