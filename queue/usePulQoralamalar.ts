import type { ApiSorov } from "@/data/net/sorov";
import { type PulQoralamaKorinishi, pulNavbatKorinishlari } from "./pulQoralama";
import type { NavbatKaliti } from "./turlar";
import { useNavbatHolati, useNavbatQayta, useNavbatRoyxati } from "./useNavbat";

export {
  useNavbatAvtoYuborish as usePulQoralamaAvtoYuborish,
  useNavbatYuborildi as usePulQoralamaYuborildi,
} from "./useNavbat";

/** The owner's money entries of the queue. */
export function usePulQoralamalar(
  api: ApiSorov,
  ega: NavbatKaliti | null,
): { h: { royxat: PulQoralamaKorinishi[] }; oflayn: boolean; band: boolean; qayta: () => void } {
  const h = useNavbatRoyxati(ega);
  const { oflayn, band } = useNavbatHolati();
  const qayta = useNavbatQayta(api, ega);
  return { h: { royxat: pulNavbatKorinishlari(h) }, oflayn, band, qayta };
}
