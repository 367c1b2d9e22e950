/*
 * Adds further pages of documents to a first page loaded elsewhere. Each call of yana fetches the
 * page its cursor names and joins it to the list on show.
 */
import { useState } from "react";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { xatoMatni } from "@/data/net/xato";
import type { HujjatSahifasi } from "@/data/purchases/xaridXarajat";
import { useSessiya } from "@/data/session/turlar";
import { useAmal } from "@/ui/kit/useAmal";
import { kursorEskirdimi, type SahifaRoyxati, sahifaQosh } from "./hujjatlar";

/** The pages after the first one come straight from the server, and stay only for this first page. */
export function useHujjatlar(y: YuklashNatijasi<HujjatSahifasi>, keyingiYoli: (kursor: string) => string) {
  const { api } = useSessiya();
  const [davomi, setDavomi] = useState<{ asos: HujjatSahifasi; royxat: SahifaRoyxati } | null>(null);
  const { band, xato, bajar } = useAmal((sabab) => xatoMatni(sabab) ?? "Xato");

  const birinchi = y.data;
  // Compared by reference: once the first page is reloaded as a new object, the pages added to the
  // old one no longer count.
  const royxat: SahifaRoyxati | null = davomi && davomi.asos === birinchi ? davomi.royxat : birinchi;
  const yana = () => {
    if (!birinchi || !royxat?.keyingi) return;
    const yol = keyingiYoli(royxat.keyingi);
    void bajar(async () => {
      try {
        const sahifa = await api<HujjatSahifasi>("GET", yol);
        setDavomi({ asos: birinchi, royxat: sahifaQosh(royxat, sahifa) });
      } catch (sabab) {
        // Other failures go on to useAmal; a stale cursor instead drops the added pages and
        // reloads the first.
        if (!kursorEskirdimi(sabab)) throw sabab;
        setDavomi(null);
        y.qayta();
      }
    });
  };
  return { royxat, yana, band, xato };
}
