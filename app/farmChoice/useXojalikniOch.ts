import { useSessiya } from "@/data/session/turlar";

/** Ends the farm choice on this farm: the app proper opens. */
export function useXojalikniOch(): (id: string) => Promise<void> {
  const { xojalikTanla, tanlovTasdiqla } = useSessiya();
  return async (id) => {
    // The farm is chosen even when the phone can't keep the choice for its next start.
    await xojalikTanla(id).catch(() => {});
    tanlovTasdiqla();
  };
}
