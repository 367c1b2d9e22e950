import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { davrMatn, davrOraligi } from "@/domain/core/davr";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunlikQaydKutiladimi, partiyaHolatMatni } from "@/domain/core/partiya";
import { SOYISH_CHIQISH_QISMI } from "@/domain/core/soyish";
import type { DavrKalit, OmborHarakati, SanaKalit } from "@/domain/core/turlar";
import { samaradorlik } from "@/domain/trade/goshtSamaradorligi";
import { mingdanMiqdorMatn } from "@/domain/trade/ombor";
import { hodisalar, hujjatJami } from "../ledger";
import { oylikDavri } from "../ledger/oylik";
import type { Partiya, Xojalik } from "../turlar";
import { qatorQaytgani, savdoTafsiloti } from "../writes/savdo";

/** Meat goes from the slaughter straight to a customer: what a batch gave is what was sold of it. */
function goshtSotuvlari(x: Xojalik, p: Partiya, gacha: SanaKalit) {
  return x.daftar.hujjatlar
    .filter((h) => h.turi === "SAVDO" && !h.bekor && h.sana <= gacha)
    .flatMap((h) => {
      const { qatorlar } = savdoTafsiloti(x, h);
      return h.qatorlar
        .filter((q) => q.birlikId === p.id && qatorlar[q.id]?.qism === SOYISH_CHIQISH_QISMI)
        .map((q) => ({
          sana: h.sana,
          miqdorMing: q.ming ?? 0,
          qaytarilganMing: qatorQaytgani(x, h.id, q.id).ming,
          foiz: qatorlar[q.id]?.foiz ?? null,
        }));
    });
}

/** Batches that gave meat in the month. */
export const oyNomzodlari = (x: Xojalik, partiyalar: Partiya[], davr: DavrKalit): Partiya[] =>
  partiyalar.filter((p) =>
    goshtSotuvlari(x, p, davrOraligi(davr).gacha).some((q) => q.sana.startsWith(davr)),
  );

function partiyaFakti(x: Xojalik, p: Partiya, gacha: SanaKalit) {
  const sotuvlar = goshtSotuvlari(x, p, gacha);
  const harakat = (turi: OmborHarakati["turi"], ming: number, hujjatTuri: string): OmborHarakati => ({
    turi,
    miqdor: mingdanBirdanMiqdor(ming),
    hujjatTuri,
  });
  return {
    id: p.id,
    kod: p.kod,
    yemSarflari: hodisalar(x, p.id, "YEM", { gacha }).map((h) => mingdanMiqdorMatn(h.ming)),
    goshtKirimlari: sotuvlar.length === 0 ? null : sotuvlar.map((q) => mingdanMiqdorMatn(q.miqdorMing)),
    sotuvlar,
    omborHarakatlari: sotuvlar.flatMap((q) => [
      harakat("KIRIM", q.miqdorMing, "SLAUGHTER"),
      harakat("CHIQIM", q.miqdorMing, "SALE"),
      ...(q.qaytarilganMing > 0 ? [harakat("QAYTARISH", q.qaytarilganMing, "SALE_RETURN")] : []),
    ]),
    boqishDavomEtadi: kunlikQaydKutiladimi(p.bosqich),
  };
}

export function samaradorlikJavobi(
  x: Xojalik,
  partiyalar: Partiya[],
  gacha: SanaKalit,
  { davr = gacha.slice(0, 7), nomzodlar = partiyalar }: { davr?: DavrKalit; nomzodlar?: Partiya[] } = {},
): SamaradorlikJavobi {
  const { qatorlar, ...natija } = samaradorlik(partiyalar.map((p) => partiyaFakti(x, p, gacha)));
  return {
    davr,
    davrMatn: davrMatn(davr),
    gacha,
    ...natija,
    qatorlar: qatorlar.map((q, i) => ({
      ...q,
      holatMatni: partiyaHolatMatni(partiyalar[i]?.bosqich ?? "") ?? "",
    })),
    nomzodlar: nomzodlar.map(({ id, kod }) => ({ id, kod })),
    yemKiritilmaganPartiyalar: qatorlar.filter((q) => q.yemMing === null).map((q) => q.kod),
    xarajat: null,
  };
}

/** A month's expenses, with the wages that are for it. */
export function oyXarajati(x: Xojalik, davr: DavrKalit): NonNullable<SamaradorlikJavobi["xarajat"]> {
  const xarajatlar = x.daftar.hujjatlar.filter(
    (h) => h.turi === "XARAJAT" && !h.bekor && oylikDavri(h) === davr,
  );
  const oyliklar = xarajatlar.filter((h) => h.xodimId !== null);
  const jami = (hujjatlar: typeof xarajatlar) => hujjatlar.reduce((s, h) => s + hujjatJami(h), 0);
  return {
    jamiTiyin: jami(xarajatlar),
    oylikTiyin: oyliklar.length === 0 ? null : jami(oyliklar),
    toliqmi: true,
  };
}
