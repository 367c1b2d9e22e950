import { nobudYozilganmi } from "@/data/daily/nobudKunlari";
import { useSessiya } from "@/data/session/turlar";
import type { SanaKalit } from "@/domain/core/turlar";
import { navbatKalit } from "@/queue/ega";
import { useNavbatBirinchiUrinish, useNavbatRoyxati } from "@/queue/useNavbat";
import { nobudNavbatdami } from "./kunlikQayd";

/** The day's figure of deaths waits on the phone, or has left it since the answer came. */
export function useNobudYozilgan(batchId: string, kun: SanaKalit, olingan: number | null): boolean {
  const { men, xojalikId } = useSessiya();
  const navbat = useNavbatRoyxati(navbatKalit(men, xojalikId));
  const yuborilmoqda = useNavbatBirinchiUrinish();
  return (
    nobudNavbatdami(navbat?.royxat ?? [], batchId, kun, yuborilmoqda) ||
    nobudYozilganmi(batchId, kun, olingan)
  );
}
