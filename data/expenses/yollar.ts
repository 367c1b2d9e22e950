import { davrSoroviAniq, type TanlanganDavr } from "../period/sorovlar";
import type { XarajatRejimi } from "./javoblar";

// Paths of what was spent. `bog` is "HAMMASI", "UMUMIY", or a kind and an id: "BROYLER:b-1".

interface Sorov {
  davr: TanlanganDavr;
  bog?: string;
}

function bogSorovi(bog = "HAMMASI"): string {
  const [bogTuri = "", bogId] = bog.split(":");
  return String(new URLSearchParams({ bogTuri, ...(bogId && { bogId }) }));
}

const yol = (nom: string, { davr, bog }: Sorov, qismlar: string[] = []): string =>
  `/xarajat/${nom}?${[davrSoroviAniq(davr), ...qismlar, bogSorovi(bog)].join("&")}`;

/** `ota` asks for the sub-categories of one category. */
export const xarajatStatYoli = (s: Sorov, rejim: XarajatRejimi, ota?: string): string =>
  yol("statistika", s, [`rejim=${rejim}`, ...(ota ? [`ota=${ota}`] : [])]);

export const xarajatHujjatlariYoli = (s: Sorov, rejim: XarajatRejimi, toifa: string): string =>
  yol("hujjatlar", s, [`rejim=${rejim}`, `toifa=${toifa}`]);

export const oylikYoli = (s: Sorov): string => yol("oylik", s);
