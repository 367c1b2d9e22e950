import { createContext, type ReactNode, useContext } from "react";
import { xaridTabPartiyasi } from "./birlik";
import { useIlova } from "./ilova";

const TanlovKonteksti = createContext<string | null>(null);

/** Hands the selected unit to every screen. */
export function JoriyTanlovProvider({
  tanlanganId,
  children,
}: {
  tanlanganId: string | null;
  children: ReactNode;
}) {
  return <TanlovKonteksti value={tanlanganId}>{children}</TanlovKonteksti>;
}

/** The broiler batch that purchases go to, or null. */
export function useJoriyPartiyaId(): string | null {
  const birliklar = useIlova().data?.birliklar ?? [];
  return xaridTabPartiyasi(birliklar, useContext(TanlovKonteksti))?.id ?? null;
}
