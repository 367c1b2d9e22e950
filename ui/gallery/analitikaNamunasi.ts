import type { AnalitikaBolimJavobi, AnalitikaJavobi } from "@/data/analytics/javoblar";
import { ANALITIKA_BOLIMLARI, type AnalitikaBolimi } from "@/domain/core/analitika";
import { analitikaKunlari, kunMeyori } from "@/domain/core/analitikaKunlari";
import { MEYOR_MANBA } from "@/domain/core/meyor";
import { analitikaKunHolatlari } from "@/domain/core/meyorHolati";
import { kunQosh } from "@/domain/core/sana";
import type { SarfYozuvi } from "@/domain/core/sarf";
import { yaxlit } from "@/domain/core/son";

const BOSHI = "2025-03-01";
const BROYLER = { nasl: "Ross 308" };

/** A day's value: around the norm, which the days leave by turns. */
function qiymati(bolim: AnalitikaBolimi, yosh: number, bosh: number): number | null {
  const meyor = kunMeyori(bolim, BROYLER, yosh);
  const tebranish = 1 + Math.sin(yosh * 1.3) / 8;
  if (meyor == null || yosh % 11 === 5) return null;
  if (bolim === "suv" || bolim === "yem") return yaxlit((meyor * tebranish * bosh) / 1000, 1);
  if (bolim === "nobud") return Math.round((bosh / 1000) * tebranish * (yosh % 8 === 3 ? 2 : 0.8));
  if (bolim === "harorat") return yaxlit(meyor + Math.sin(yosh * 1.3) * 3, 2);
  return yosh % 7 === 0 ? Math.round(meyor * tebranish) : null;
}

/** What the server would say of a batch of that age, counted by the app's own rules. */
export function analitikaNamunasi(kunSoni: number, bosh = 12_400): AnalitikaJavobi {
  const bugun = kunQosh(BOSHI, kunSoni - 1);
  const bolimlar = ANALITIKA_BOLIMLARI.map(({ kalit: bolim, nom, birlik }): AnalitikaBolimJavobi => {
    const yozuvlar = Array.from({ length: kunSoni }, (_, yosh): SarfYozuvi | null => {
      const miqdor = qiymati(bolim, yosh, bosh);
      return miqdor == null ? null : { sana: kunQosh(BOSHI, yosh), miqdor, lahza: yosh };
    }).filter((y) => y != null);
    const kunlar = analitikaKunlari(
      yozuvlar,
      { dan: BOSHI, gacha: bugun },
      { birlik: "kun", boshlangan: BOSHI, boshlangichYosh: 0 },
      bugun,
      { bolim, tirikBosh: () => bosh, broyler: BROYLER },
    );
    const holatlar = analitikaKunHolatlari(bolim, kunlar);
    const haroratKunlari = kunlar.map(({ jami }) =>
      jami == null ? null : { min: jami - 1.5, max: jami + 2, soni: 4 },
    );
    return { bolim, nom, birlik, kunlar, holatlar, ...(bolim === "harorat" && { haroratKunlari }) };
  });
  return {
    tanlov: { tur: "butun" },
    dan: BOSHI,
    gacha: bugun,
    bugun,
    partiya: { kod: "B-024", xona: "1-xona", yoshKun: kunSoni - 1, kunlikQaydKutiladi: true },
    yoshBirlik: "kun",
    nasl: BROYLER.nasl,
    meyorManba: MEYOR_MANBA,
    bolimlar,
  };
}
