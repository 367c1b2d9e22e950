import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import type { PodaSarfOynasi, YemBerishTanasi } from "@/data/daily/javoblar";
import { bugungiYosh } from "@/data/today/sana";
import { sanaMatn } from "@/domain/core/sana";
import {
  type KunlikJami,
  sarfKiritishXatosi,
  yemTuriOgohi,
  yoshMatni,
  type ZaxiraOgohi,
} from "@/domain/core/sarf";
import type { SanaKalit } from "@/domain/core/turlar";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

/** What the feed page shows of a batch or a flock. */
export interface YemOynasi {
  kod: string;
  pastSatr: string;
  /** Why nothing can be written. */
  yopiqMatni: string | null;
  /** Null where the day's total is hidden from the user, or not known. */
  jami: KunlikJami | null;
  turlar: { id: string; nom: string; qoldiqKg: number | null }[];
  oxirgiTur: string | null;
  meyorKg: number | null;
}

interface Kun {
  /** The past day that the page was opened for. */
  sana: SanaKalit | null;
  bugun: SanaKalit;
  /** The answer is an earlier day's: its stock is still the last known one, its figures of "today" are not. */
  kechagi: boolean;
}

export function yemOynasi(
  javob: PartiyaKorinishi | PodaSarfOynasi,
  { sana, bugun, kechagi }: Kun,
): YemOynasi {
  const kun = sana == null ? `bugun ${sanaMatn(bugun)}` : sanaMatn(sana);
  const { sana: nusxaKuni, yemKg, yemSoni } = javob.bugungiQayd;
  const pastSatr = (
    birlik: { kod: string; xona: string | null },
    yosh: number | null,
    yoshBirlik: string,
  ) => {
    const yoshi = kechagi ? bugungiYosh(yosh, nusxaKuni, bugun, yoshBirlik) : yosh;
    return [birlik.kod, birlik.xona, yoshMatni(yoshi, yoshBirlik), kun].filter(Boolean).join(" · ");
  };
  const umumiy = {
    jami: kechagi || yemKg === undefined ? null : { jami: yemKg, soni: yemSoni },
    turlar: javob.yemTurlari,
    oxirgiTur: javob.oxirgiYemMahsulotId,
  };
  if ("poda" in javob) {
    const { kod, yosh, ochiq, holatMatni } = javob.poda;
    return {
      ...umumiy,
      kod,
      pastSatr: pastSatr(javob.poda, yosh, javob.yoshBirlik),
      yopiqMatni: ochiq ? null : `Poda «${holatMatni}» — yozuv yopiq.`,
      meyorKg: null,
    };
  }
  const { kod, yoshKun, kunlikQaydKutiladi, holatMatni } = javob.partiya;
  return {
    ...umumiy,
    kod,
    pastSatr: pastSatr(javob.partiya, yoshKun, "kun"),
    yopiqMatni: kunlikQaydKutiladi ? null : `Partiya «${holatMatni}» bosqichida — yozuv yopiq.`,
    meyorKg: kechagi ? null : (javob.kunMeyori?.yemKg ?? null),
  };
}

export interface YemHukmi {
  /** Null while there is nothing to send. */
  kg: number | null;
  xato: string | null;
  zaxira: ZaxiraOgohi | null;
  tugma: { matn: string; ochiq: boolean };
}

export function yemHukmi(
  { yopiqMatni, turlar }: Pick<YemOynasi, "yopiqMatni" | "turlar">,
  { matn, turId, ruxsat }: { matn: string; turId: string | null; ruxsat: boolean },
): YemHukmi {
  const oqilgan = maydonniOqi(matn, 3);
  const qiymat = oqilgan.ok ? (oqilgan.qiymat ?? null) : null;
  const xato = sarfKiritishXatosi(qiymat);
  const kg = xato == null ? qiymat : null;
  const tosiq = yopiqMatni != null ? "Yozuv yopiq" : ruxsat ? null : "Yozish ruxsati yo'q";
  const tur = turlar.find((t) => t.id === turId);

  const tugmaMatni = () => {
    if (tosiq != null) return tosiq;
    if (turlar.length === 0) return "Yem mahsuloti yo'q";
    if (!tur) return "Majburiy: yem turi";
    if (qiymat == null) return "Majburiy: berilgan yem";
    return xato == null ? "Yemni saqlash" : `Majburiy: ${xato}`;
  };
  return {
    kg,
    xato,
    zaxira: tosiq == null && tur && kg != null ? yemTuriOgohi(tur, kg) : null,
    tugma: { matn: tugmaMatni(), ochiq: tosiq == null && kg != null && tur !== undefined },
  };
}

export const yemTana = (y: {
  kg: number;
  turId: string | null;
  izoh: string;
  fotolar: readonly object[];
  sana: SanaKalit;
}): YemBerishTanasi => ({
  yemKg: y.kg,
  yemMahsulotId: y.turId,
  izoh: y.izoh.trim() || null,
  fotolar: y.fotolar,
  sana: y.sana,
});
