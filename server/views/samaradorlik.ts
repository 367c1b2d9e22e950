import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { davrMatn } from "@/domain/core/davr";
import { kunlikQaydKutiladimi, partiyaHolatMatni } from "@/domain/core/partiya";
import type { SanaKalit } from "@/domain/core/turlar";
import { samaradorlik } from "@/domain/trade/goshtSamaradorligi";
import { mingdanMiqdorMatn } from "@/domain/trade/ombor";
import { hodisalar, omborHarakatlari } from "../ledger";
import type { Partiya, Xojalik } from "../turlar";

/** The meat that came of a batch's slaughter, and where it went. */
function gosht(x: Xojalik, p: Partiya, sana: SanaKalit) {
  const harakatlar = x.mahsulotlar
    .filter((m) => m.toifa === "GOSHT")
    .flatMap((m) => omborHarakatlari(x, m.id, { gacha: sana }))
    .filter((o) => o.birlikId === p.id);
  const kirimlar = harakatlar.filter((o) => o.turi === "KIRIM");
  return {
    harakatlar,
    kirimlar: kirimlar.length === 0 ? null : kirimlar.map((o) => mingdanMiqdorMatn(o.ming)),
    sotuvlar: harakatlar
      .filter((o) => o.turi === "CHIQIM" && o.hujjatTuri === "SALE")
      .map((o) => ({ miqdorMing: o.ming, qaytarilganMing: 0, foiz: null })),
  };
}

export function samaradorlikJavobi(x: Xojalik, partiyalar: Partiya[], sana: SanaKalit): SamaradorlikJavobi {
  const { qatorlar, ...natija } = samaradorlik(
    partiyalar.map((p) => {
      const { harakatlar, kirimlar, sotuvlar } = gosht(x, p, sana);
      return {
        id: p.id,
        kod: p.kod,
        yemSarflari: hodisalar(x, p.id, "YEM", { gacha: sana }).map((h) => mingdanMiqdorMatn(h.ming)),
        goshtKirimlari: kirimlar,
        sotuvlar,
        omborHarakatlari: harakatlar,
        boqishDavomEtadi: kunlikQaydKutiladimi(p.bosqich),
      };
    }),
  );
  const davr = sana.slice(0, 7);
  return {
    davr,
    davrMatn: davrMatn(davr),
    gacha: sana,
    ...natija,
    qatorlar: qatorlar.map((q, i) => ({
      ...q,
      holatMatni: partiyaHolatMatni(partiyalar[i]?.bosqich ?? "") ?? "",
    })),
    nomzodlar: partiyalar.map(({ id, kod }) => ({ id, kod })),
    xarajat: null,
  };
}
