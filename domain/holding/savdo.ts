import { davrSavdoJamlanmasi } from "@/domain/core/pul";
import type { SotuvSummalari } from "@/domain/core/turlar";

/** One farm's sales of a period; null as a whole when they are missing. */
export type XojalikSavdosi = {
  yalpiTiyin: number;
  /** Value of the goods taken back. */
  qaytarishTiyin: number;
  /** Money received less money paid back; may be negative. */
  tushganTiyin: number;
};

type Sotuvlar = readonly Omit<SotuvSummalari, "muddat" | "mijozId">[];

export function xojalikSavdoQismi(
  farmId: string,
  sotuvlar: Sotuvlar,
): { farmId: string; savdo: XojalikSavdosi } {
  let yalpiTiyin = 0;
  let qaytarishTiyin = 0;
  for (const sotuv of sotuvlar) {
    yalpiTiyin += sotuv.jamiTiyin;
    qaytarishTiyin += sotuv.qaytarilganTiyin;
    if (!(Math.abs(yalpiTiyin) <= Number.MAX_SAFE_INTEGER)) {
      throw new Error("xojalikSavdoQismi: yig'indi xavfsiz chegaradan oshdi");
    }
  }
  return {
    farmId,
    savdo: { yalpiTiyin, qaytarishTiyin, tushganTiyin: davrSavdoJamlanmasi(sotuvlar).tushganTiyin },
  };
}

/** Whether the sums can all be true together: returns never exceed sales. */
export function savdoYaroqlimi(savdo: XojalikSavdosi | null): savdo is XojalikSavdosi {
  return (
    savdo != null &&
    [savdo.yalpiTiyin, savdo.qaytarishTiyin, savdo.tushganTiyin].every(Number.isSafeInteger) &&
    savdo.qaytarishTiyin >= 0 &&
    savdo.qaytarishTiyin <= savdo.yalpiTiyin
  );
}

/** Net sales, money received and open debt of one farm's period; the net is unknown when the sums contradict. */
export function xojalikDavrSavdosi(sotuvlar: Sotuvlar): {
  sofSotuvTiyin: number | null;
  tushganTiyin: number;
  qarzTiyin: number;
  yaroqli: boolean;
} {
  const { savdo } = xojalikSavdoQismi("", sotuvlar);
  const yaroqli = savdoYaroqlimi(savdo);
  const { tushganTiyin, qarzTiyin } = davrSavdoJamlanmasi(sotuvlar);
  return {
    sofSotuvTiyin: yaroqli ? savdo.yalpiTiyin - savdo.qaytarishTiyin : null,
    tushganTiyin,
    qarzTiyin,
    yaroqli,
  };
}
