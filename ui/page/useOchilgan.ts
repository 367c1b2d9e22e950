import { useState } from "react";

/**
 * True from the first answer on. A page that was open once keeps its search, filters and period when another choice
 * of them can't be loaded, or the user couldn't take that choice back.
 */
export function useOchilgan(javobBor: boolean): boolean {
  const [ochilgan, setOchilgan] = useState(javobBor);
  if (javobBor && !ochilgan) setOchilgan(true);
  return ochilgan || javobBor;
}
