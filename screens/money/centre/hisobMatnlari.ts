import type { PulHisoblariJavobi, PulJurnalQatori } from "@/data/money/javoblar";
import { serverLahzasi } from "@/domain/core/lahza";
import { MINUS } from "@/domain/core/matn";
import { mahalliySoat } from "@/domain/core/sana";
import type { PulHisobi } from "@/domain/trade/mablag";
import { pulSom, pulSon } from "@/domain/trade/summa";

const TARTIB = ["NAQD", "BANK", "KARTA"];
const orni = ({ turi }: Pick<PulHisobi, "turi">) => {
  const joy = TARTIB.indexOf(turi);
  return joy < 0 ? TARTIB.length : joy;
};

export const HISOB_FILTRLARI = [
  { kalit: "HAMMASI", nom: "Barchasi" },
  { kalit: "NAQD", nom: "Naqd" },
  { kalit: "BANK", nom: "Bank" },
] as const;
export type HisobFiltri = (typeof HISOB_FILTRLARI)[number]["kalit"];

/** Cash first; "BANK" is all that isn't cash. */
export function hisoblarniSarala(
  hisoblar: readonly PulHisobi[],
  { arxiv, filtr }: { arxiv: boolean; filtr: HisobFiltri },
): PulHisobi[] {
  return hisoblar
    .filter((h) => h.active !== arxiv && (filtr === "HAMMASI" || (filtr === "NAQD") === (h.turi === "NAQD")))
    .sort((a, b) => orni(a) - orni(b));
}

export const hisobTuriNomi = (turi: string, turlar: PulHisoblariJavobi["turlar"]): string =>
  turlar.find(({ kalit }) => kalit === turi)?.nom ?? turi;

/** Tells accounts of one kind apart by the end of their number. */
export function hisobIzohi(h: PulHisobi, turlar: PulHisoblariJavobi["turlar"]): string {
  const raqamlar = (h.rekvizit ?? "").replace(/\D/g, "");
  const raqamli = h.turi !== "NAQD" && raqamlar.length >= 4;
  return `${raqamli ? `•••• ${raqamlar.slice(-4)}` : hisobTuriNomi(h.turi, turlar)} • ${h.valyuta}`;
}

/** A movement as its account's history draws it. */
export function harakatKorinishi(h: PulJurnalQatori) {
  const kirimmi = h.turi === "KIRIM";
  const otkazmami = h.chip === "OTKAZMA";
  const lahza = serverLahzasi(h.vaqt);
  const nom = h.kontragent?.nom ?? h.nom;
  const izoh = [h.kontragent && h.nom, lahza != null && mahalliySoat(lahza)].filter(Boolean).join(" • ");
  const summa = h.summaTiyin == null ? "yashirin" : pulSom(h.summaTiyin);
  return {
    nom,
    izoh,
    ikonka: otkazmami ? "swap-horizontal" : kirimmi ? "arrow-down" : "arrow-up",
    ton: otkazmami ? "kul" : kirimmi ? "yaxshi" : "urgu",
    summa: (kirimmi ? "+" : MINUS) + pulSon(h.summaTiyin),
    summaTur: h.bekor ? "bekor" : kirimmi && !otkazmami ? "kirim" : "oddiy",
    a11y: [nom, izoh, `${kirimmi ? "kirim" : "chiqim"} ${summa}`, h.bekor && "bekor qilingan"]
      .filter(Boolean)
      .join(", "),
  } as const;
}
