import { type ReactNode, Suspense, use } from "react";
import { Kutish } from "@/app/waiting/Kutish";
import { Bugun } from "@/screens/today/Bugun";
import type { TanlanganBirlik } from "@/ui/nav/ekranlar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import type { TabKaliti } from "@/ui/theme/tokenlar";

type Sahifalar = typeof import("./sahifalar");

let sahifalar: Sahifalar | null = null;
let kelmoqda: Promise<Sahifalar> | null = null;

/** Every page but Today: in the browser a file of its own, so that the start doesn't wait for all of them. */
export function sahifalarniYukla(): Promise<Sahifalar> {
  kelmoqda ??= import("./sahifalar").then(
    (m) => {
      sahifalar = m;
      return m;
    },
    (xato) => {
      // The next page asked for tries again
      kelmoqda = null;
      throw xato;
    },
  );
  return kelmoqda;
}

interface SahifaProps {
  m: EkranMarshruti;
  tab: TabKaliti;
  birlik: TanlanganBirlik;
}

function Sahifa({ m, tab, birlik }: SahifaProps) {
  return (sahifalar ?? use(sahifalarniYukla())).sahifaChiz(m, tab, birlik);
}

/**
 * The page of a route. No key: a page that is replaced by another of the same component keeps its state and gets
 * the new parameters.
 */
export function ekranChiz(m: EkranMarshruti, tab: TabKaliti, birlik: TanlanganBirlik): ReactNode {
  if (m.nom === "ildiz" && tab === "bugun")
    return <Bugun tanlanganId={birlik.tanlanganId} onTanla={birlik.setTanlanganId} />;
  return (
    <Suspense fallback={<Kutish />}>
      <Sahifa m={m} tab={tab} birlik={birlik} />
    </Suspense>
  );
}
