/*
 * Holds the month, mode and batch choices in one React state above the statistics screens, so they
 * survive a move between screens while the provider stays mounted. The context is private: the
 * hook is the only way in.
 */
import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useContext,
  useState,
} from "react";

/** What the statistics screens share. */
export interface StatistikaKolamHolati {
  /** The chosen month; null for the current one. */
  davr: string | null;
  rejim: "OLINGAN" | "SOTILGAN";
  /** Chosen batches by month. */
  tanlov: Readonly<Record<string, readonly string[]>>;
}

interface StatistikaKolam {
  holat: StatistikaKolamHolati;
  setHolat: Dispatch<SetStateAction<StatistikaKolamHolati>>;
}

const KolamKonteksti = createContext<StatistikaKolam | null>(null);

export function StatistikaKolamProvider({ children }: { children: ReactNode }) {
  // The setter replaces the whole object, so a change to one field must carry the others over.
  const [holat, setHolat] = useState<StatistikaKolamHolati>({ davr: null, rejim: "OLINGAN", tanlov: {} });
  return <KolamKonteksti value={{ holat, setHolat }}>{children}</KolamKonteksti>;
}

export function useStatistikaKolam(): StatistikaKolam {
  const qiymat = useContext(KolamKonteksti);
  if (!qiymat) throw new Error("StatistikaKolamProvider yo'q");
  return qiymat;
}
