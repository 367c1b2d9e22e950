import { mingdanBirdanMiqdor, yaxlitMing } from "@/domain/core/miqdor";
import { kumulyativQaytarishSummasi, ulushSummasi } from "./xarid";

export interface QaytariladiganQator {
  /** In the line's unit, as sold or received and as returned so far. */
  miqdor: string | number;
  qaytarilganMiqdor: string | number;
  /** What the returns so far were worth; absent in answers of older servers. */
  qaytarilganSummaTiyin?: number | null;
}

/**
 * What a return is worth before it is sent. Each is the share of everything returned so far less what was given
 * before: thirds of 1000 make 333, 334 and 333.
 */
export function qaytarishOldindanSumma(
  qator: QaytariladiganQator,
  qaytganMing: number,
  sofTiyin: number,
): number {
  const { miqdor, qaytarilganMiqdor, qaytarilganSummaTiyin: avvalgi } = qator;
  const miqdori = (ming: number) => String(mingdanBirdanMiqdor(ming));
  if (avvalgi == null) return ulushSummasi(miqdori(qaytganMing), miqdor, sofTiyin);
  const jamiMing = yaxlitMing(qaytarilganMiqdor) + qaytganMing;
  return kumulyativQaytarishSummasi(miqdori(jamiMing), miqdor, sofTiyin, avvalgi);
}
