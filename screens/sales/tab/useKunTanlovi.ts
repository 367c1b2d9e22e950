import { useEffect, useState } from "react";
import type { SanaKalit } from "@/domain/core/turlar";
import { tabXotirasi } from "./tabXotirasi";

/** The chosen day of the period that `kalit` stands for; another period begins without one. */
export function useKunTanlovi(kalit: string): [SanaKalit | null, (kun: SanaKalit | null) => void] {
  const [tanlov, setTanlov] = useState(tabXotirasi.kun);
  if (tanlov.kalit !== kalit) setTanlov({ kalit, kun: null });
  useEffect(() => {
    tabXotirasi.kun = tanlov;
  }, [tanlov]);
  return [tanlov.kalit === kalit ? tanlov.kun : null, (kun) => setTanlov({ kalit, kun })];
}
