import { eksportUlash, hujjatTayyorla } from "@/data/export/eksport";
import { davrFaylKaliti } from "@/data/money/hisobot";
import type { PulOqimiJavobi } from "@/data/money/javoblar";
import { xatoMatni } from "@/data/net/xato";
import type { PulDavri, PulPartiyasi } from "@/domain/trade/pulDavri";
import { vaqt } from "@/platform/vaqt";
import { useAmal } from "@/ui/kit/useAmal";
import { type OqimHujjatMatnlari, pulOqimFaylNomi, pulOqimPdf, pulOqimXlsx } from "./oqimHujjati";

interface Hujjat {
  oqim: PulOqimiJavobi;
  davr: PulDavri;
  partiyalar: readonly PulPartiyasi[];
  matnlar: OqimHujjatMatnlari;
}

/** Makes a file of the flow, and hands it to the system's share sheet. */
export function useOqimEksporti() {
  const { band, xato, bajar } = useAmal(
    (sabab) => xatoMatni(sabab) || "Hujjatni yasab boʻlmadi. Qayta urinib koʻring.",
  );
  const ulash = (format: "PDF" | "XLSX", { oqim, davr, partiyalar, matnlar }: Hujjat) =>
    bajar(async () => {
      // The busy button is drawn before the work holds the phone up
      await new Promise<void>((davom) => vaqt.taymer(davom, 0));
      const manba = format === "XLSX" ? pulOqimXlsx(oqim, matnlar) : pulOqimPdf(oqim, matnlar);
      const nom = pulOqimFaylNomi(davrFaylKaliti(davr, partiyalar));
      await eksportUlash(await hujjatTayyorla(nom, manba));
    });
  return { band, xato, ulash };
}
