import { createContext } from "react";

/** Lets one norm label of a page be open at a time. */
export const TikchaHolati = createContext<{
  /** Key of the open one. */
  ochiq: string | null;
  och: (kalit: string | null) => void;
} | null>(null);
