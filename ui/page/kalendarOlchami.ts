import { useWindowDimensions } from "react-native";
import type { KalendarOyi } from "@/domain/core/sana";
import { ENG_KICHIK_BOSISH, maketOlcham, maketShrift } from "@/ui/theme/tokenlar";

const k = maketOlcham.kalendar;

/** The day's shape stands in the middle of a row that is as high as a thumb needs. */
export const KUN_QATORI = Math.max(ENG_KICHIK_BOSISH, k.katak + k.qatorGap);

/** Heights that follow the system's font size, known in advance so that a long list can skip hidden months. */
function kalendarOlchami(fontScale: number) {
  const qator = (olcham: number) => Math.ceil(olcham * fontScale * 1.4);
  return { oyNomi: qator(maketShrift.oyNomi.olcham), hafta: qator(maketShrift.haftaKuni.olcham) };
}
export const useKalendarOlchami = () => kalendarOlchami(useWindowDimensions().fontScale);

export function oyBoyi(oy: KalendarOyi, fontScale: number): number {
  const { oyNomi, hafta } = kalendarOlchami(fontScale);
  const qatorlar = Math.ceil((oy.boshBosh + oy.kunlar.length) / 7);
  return oyNomi + k.oyGap + hafta + k.haftaPast + qatorlar * KUN_QATORI;
}
