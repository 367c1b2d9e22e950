/*
 * Maps two route names to the elements drawn for them and declares the parameters of
 * `yangiVazifa`, both optional, which reach the form as they came.
 */
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { Eslatmalar } from "./Eslatmalar";
import { VazifaQoshish } from "./VazifaQoshish";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    /** A batch and a text to begin with. */
    yangiVazifa: { partiyaId?: string | null; matn?: string };
  }
}

export const todayEkranlari = {
  eslatmalar: () => <Eslatmalar />,
  yangiVazifa: ({ partiyaId, matn }) => <VazifaQoshish partiyaId={partiyaId} matn={matn} />,
} satisfies EkranXaritasi;
