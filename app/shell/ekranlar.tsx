import type { ReactNode } from "react";
import { Yana } from "@/app/more/Yana";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import type { EkranXaritasi, TabIldizlari, TanlanganBirlik } from "@/ui/nav/ekranlar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { marshrutNomi } from "@/ui/nav/nomlar";
import { pastkiNavigatsiya, type TabKaliti } from "@/ui/theme/tokenlar";
import { QURILMAGANLAR } from "./qurilmaganlar";

type Chizuvchi = (marshrut: EkranMarshruti, birlik: TanlanganBirlik) => ReactNode;

/** Each area brings its own map; a name stands in one of them only. */
export const EKRANLAR = {
  pulAylanma: (m) => (
    <KeyingiBosqich
      sarlavha={marshrutNomi(m)}
      bandlar={["Har hisob bo'yicha davr boshi, kirim, chiqim va oxiri — keyingi bosqichda"]}
      qurilmagan
    />
  ),
} satisfies EkranXaritasi;

export const ILDIZLAR: TabIldizlari = {
  yana: () => <Yana />,
};

/**
 * The page of a route. No wrapper and no key: a page that is replaced by another of the same component keeps its
 * state and gets the new parameters.
 */
export function ekranChiz(m: EkranMarshruti, tab: TabKaliti, birlik: TanlanganBirlik): ReactNode {
  if (m.nom === "ildiz") {
    const sarlavha = pastkiNavigatsiya.find((t) => t.kalit === tab)?.nom ?? "";
    return ILDIZLAR[tab]?.(birlik) ?? <KeyingiBosqich sarlavha={sarlavha} bandlar={[]} qurilmagan />;
  }
  const chiz = (EKRANLAR as Partial<Record<string, Chizuvchi>>)[m.nom];
  if (chiz) return chiz(m, birlik);
  if (!Object.hasOwn(QURILMAGANLAR, m.nom)) return null;
  return <KeyingiBosqich sarlavha={marshrutNomi(m)} bandlar={[]} qurilmagan />;
}
