import { useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import { xatoMatni } from "@/data/net/xato";
import type { HujjatSahifasi } from "@/data/purchases/xaridXarajat";
import { useSessiya } from "@/data/session/turlar";
import type { XaridXarajatTomoni } from "@/domain/trade/xaridXarajat";
import { useAmal } from "@/ui/kit/useAmal";
import { hujjatlarYoli, kursorEskirdimi, type SahifaRoyxati, sahifaQosh } from "./hujjatlar";

/** The first page comes through the cache; those after it straight from the server, and only for this first page. */
export function useHujjatlar(batchId: string, tomon: XaridXarajatTomoni, davrSorovi: string) {
  const { api } = useSessiya();
  const y = useYuklash<HujjatSahifasi>(hujjatlarYoli(batchId, davrSorovi, tomon, null));
  const [davomi, setDavomi] = useState<{ asos: HujjatSahifasi; royxat: SahifaRoyxati } | null>(null);
  const { band, xato, bajar } = useAmal((sabab) => xatoMatni(sabab) ?? "Xato");

  const birinchi = y.begona ? null : y.data;
  const royxat: SahifaRoyxati | null = davomi && davomi.asos === birinchi ? davomi.royxat : birinchi;
  const yana = () => {
    if (!birinchi || !royxat?.keyingi) return;
    const yol = hujjatlarYoli(batchId, davrSorovi, tomon, royxat.keyingi);
    void bajar(async () => {
      try {
        const sahifa = await api<HujjatSahifasi>("GET", yol);
        setDavomi({ asos: birinchi, royxat: sahifaQosh(royxat, sahifa) });
      } catch (sabab) {
        if (!kursorEskirdimi(sabab)) throw sabab;
        setDavomi(null);
        y.qayta();
      }
    });
  };
  return { y: { ...y, data: birinchi }, royxat, yana, band, xato };
}
