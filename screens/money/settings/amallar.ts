import type { PulAmalYozuvi } from "@/data/money/javoblar";
import { istalganLahza, soatMatni } from "@/domain/core/lahza";
import { pulMatn } from "@/domain/core/pul";
import { OZBEKISTON_SILJISH_DAQIQA, sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { jurnalKunMatni, kunlargaAjrat } from "@/domain/trade/jurnalFiltri";
import { PUL_SOM } from "@/ui/money/tokenlar";
import type { PulIkonkaTuri, PulTon } from "@/ui/money/turlar";

/** How the events of the farm's money read. */

interface AmalBelgisi {
  ikonka: PulIkonkaTuri;
  ton: PulTon;
}

export interface PulAmalGuruhi {
  /** Empty for events whose time doesn't read. */
  sana: SanaKalit;
  nom: string;
  qatorlar: PulAmalYozuvi[];
}

const BELGILAR: Readonly<Record<string, AmalBelgisi>> = {
  HISOB_YARATILDI: { ikonka: "wallet-outline", ton: "yaxshi" },
  HISOB_TAHRIR: { ikonka: "wallet-outline", ton: "kul" },
  HISOB_ARXIV: { ikonka: "archive-outline", ton: "kul" },
  PUL_RUXSAT: { ikonka: "shield-checkmark-outline", ton: "info" },
  OY_YOPISH: { ikonka: "lock-closed-outline", ton: "urgu" },
  OY_OCHISH: { ikonka: "lock-open-outline", ton: "ogoh" },
  FARQ_TASDIQ: { ikonka: { mci: "scale-balance" }, ton: "kul" },
  PUL_BEKOR: { ikonka: "close", ton: "yomon" },
  SOTUV_BEKOR: { ikonka: "close", ton: "yomon" },
  BOSHLANGICH_KIRITILDI: { ikonka: "wallet-outline", ton: "yaxshi" },
};

export const amalBelgisi = (turi: string): AmalBelgisi =>
  Object.hasOwn(BELGILAR, turi) ? BELGILAR[turi]! : { ikonka: "time-outline", ton: "kul" };

export const amalNomi = (q: PulAmalYozuvi): string => q.sarlavha ?? q.matn;

export function amalIzohi({ tafsil, kim, vaqt }: Pick<PulAmalYozuvi, "tafsil" | "kim" | "vaqt">): string {
  const soat = soatMatni(vaqt, OZBEKISTON_SILJISH_DAQIQA) || "—";
  return [tafsil, kim?.ism || "Tizim", soat].filter(Boolean).join(" • ");
}

/** In soʻm; null for an event that shows none. */
export function amalSummasi(q: PulAmalYozuvi): string | null {
  return q.sarlavha === undefined || typeof q.summaTiyin !== "number"
    ? null
    : pulMatn(q.summaTiyin, "").trim();
}

export const amalYorligi = (q: PulAmalYozuvi): string =>
  `${q.matn}, ${amalIzohi({ kim: q.kim, vaqt: q.vaqt })}`;

/** What the label leaves out of the row: the document's number, the detail, the sum. */
export function amalQiymati(q: PulAmalYozuvi): string | undefined {
  const summa = amalSummasi(q);
  const qismlar = [q.sarlavha !== q.matn && q.sarlavha, q.tafsil, summa && `${summa} ${PUL_SOM}`];
  return qismlar.filter(Boolean).join(", ") || undefined;
}

export function amalKuni(vaqt: string): SanaKalit {
  const lahza = istalganLahza(vaqt);
  return lahza == null ? "" : sanaKaliti(lahza);
}

export const amalGuruhNomi = (sana: SanaKalit, bugun: SanaKalit): string =>
  sana === "" ? "Nomaʻlum sana" : jurnalKunMatni(sana, bugun);

/** Runs of one day, in the server's order. */
export function amallarniGuruhla(qatorlar: readonly PulAmalYozuvi[], bugun: SanaKalit): PulAmalGuruhi[] {
  const kunli = qatorlar.map((q) => ({ ...q, sana: amalKuni(q.vaqt) }));
  return kunlargaAjrat(kunli).map((kun) => ({ ...kun, nom: amalGuruhNomi(kun.sana, bugun) }));
}

/** A page may repeat rows of the one before, when new events have moved them on. */
export function sahifaQosh(
  oldingi: readonly PulAmalYozuvi[],
  yangi: readonly PulAmalYozuvi[],
): PulAmalYozuvi[] {
  const bor = new Set(oldingi.map(({ id }) => id));
  return [...oldingi, ...yangi.filter(({ id }) => !bor.has(id))];
}
