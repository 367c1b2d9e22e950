import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { davrMatn, davrOraligi } from "@/domain/core/davr";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunlikQaydKutiladimi, partiyaHolatMatni } from "@/domain/core/partiya";
import { goshtQismi, SOYISH_CHIQISH_QISMI } from "@/domain/core/soyish";
import type { DavrKalit, OmborHarakati, SanaKalit } from "@/domain/core/turlar";
import { samaradorlik } from "@/domain/trade/goshtSamaradorligi";
import { mingdanMiqdorMatn } from "@/domain/trade/ombor";
import type { Holat } from "../holat";
import { hodisalar, omborHarakatlari } from "../ledger";
import type { Foydalanuvchi, Partiya, Xojalik } from "../turlar";
import { qatorQaytgani, savdoTafsiloti } from "../writes/savdo";
import { oyliklar, xarajatStatistikasi } from "./xarajat";

/** Meat of a batch that went to customers, from stock or straight from the slaughter. */
function goshtSotuvlari(x: Xojalik, p: Partiya, gacha: SanaKalit) {
  return x.daftar.hujjatlar
    .filter((h) => h.turi === "SAVDO" && !h.bekor && h.sana <= gacha)
    .flatMap((h) => {
      const { qatorlar } = savdoTafsiloti(x, h);
      return h.qatorlar
        .filter((q) => q.birlikId === p.id && qatorlar[q.id]?.qism === SOYISH_CHIQISH_QISMI)
        .map((q) => ({
          sana: h.sana,
          lotdan: !!q.lotId,
          miqdorMing: q.ming ?? 0,
          qaytarilganMing: qatorQaytgani(x, h.id, q.id).ming,
          foiz: qatorlar[q.id]?.foiz ?? null,
        }));
    });
}

/** What became of a batch's meat in the stores. */
function lotHarakatlari(x: Xojalik, p: Partiya, gacha: SanaKalit) {
  const mahsulotId = x.mahsulotlar.find((m) => goshtQismi(m.templateKey) === SOYISH_CHIQISH_QISMI)?.id;
  const lotlar = x.lotlar.filter((l) => l.birlikId === p.id && l.mahsulotId === mahsulotId);
  return lotlar.flatMap((l) => omborHarakatlari(x, l.mahsulotId, { lotId: l.id, gacha }));
}

/** Meat that a batch gave: what slaughters took into stock, and what was sold without entering it. */
function goshtKirimlari(x: Xojalik, p: Partiya, gacha: SanaKalit) {
  // Meat also comes into a store from another one
  const omborga = lotHarakatlari(x, p, gacha).filter((y) => y.hujjatTuri === "SLAUGHTER");
  const tezda = goshtSotuvlari(x, p, gacha).filter((q) => !q.lotdan);
  return [
    ...omborga.map(({ sana, ming }) => ({ sana, ming })),
    ...tezda.map((q) => ({ sana: q.sana, ming: q.miqdorMing })),
  ];
}

/** Batches that gave meat in the month. */
export const oyNomzodlari = (x: Xojalik, partiyalar: Partiya[], davr: DavrKalit): Partiya[] => {
  const { gacha } = davrOraligi(davr);
  return partiyalar.filter((p) => goshtKirimlari(x, p, gacha).some((q) => q.sana.startsWith(davr)));
};

function partiyaFakti(x: Xojalik, p: Partiya, gacha: SanaKalit) {
  const sotuvlar = goshtSotuvlari(x, p, gacha);
  const kirimlar = goshtKirimlari(x, p, gacha);
  const harakat = (turi: OmborHarakati["turi"], ming: number, hujjatTuri: string): OmborHarakati => ({
    turi,
    miqdor: mingdanBirdanMiqdor(ming),
    hujjatTuri,
  });
  return {
    id: p.id,
    kod: p.kod,
    yemSarflari: hodisalar(x, p.id, "YEM", { gacha }).map((h) => mingdanMiqdorMatn(h.ming)),
    goshtKirimlari: kirimlar.length === 0 ? null : kirimlar.map((q) => mingdanMiqdorMatn(q.ming)),
    sotuvlar,
    omborHarakatlari: [
      ...lotHarakatlari(x, p, gacha).map((y) => harakat(y.turi, y.ming, y.hujjatTuri ?? "")),
      // What was sold at once never entered a lot; only what came back of it lies in a store
      ...sotuvlar.filter((q) => !q.lotdan).map((q) => harakat("QAYTARISH", q.qaytarilganMing, "SALE_RETURN")),
    ],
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

/** A month's expenses as their own page adds them up; null for those who may not see amounts. */
export function oyXarajati(
  holat: Holat,
  x: Xojalik,
  kim: Foydalanuvchi,
  davr: DavrKalit,
): SamaradorlikJavobi["xarajat"] {
  const oy = davrOraligi(davr);
  const { jamiTiyin, toliqmi } = xarajatStatistikasi(x, kim, oy);
  if (jamiTiyin === null) return null;
  const { hisoblanganTiyin, qatorlar } = oyliklar(holat, x, kim, oy);
  return { jamiTiyin, oylikTiyin: qatorlar.length === 0 ? null : hisoblanganTiyin, toliqmi };
}
