import type { PulGlifNomi, PulTon } from "@/ui/money/turlar";

interface TurKorinishi {
  ikonka: PulGlifNomi;
  ton: PulTon;
  nom: string;
}

/** Looks of the money writes that wait in the queue. */
export const PUL_QORALAMA_TURI: Readonly<Record<string, TurKorinishi>> = {
  KIRIM: { ikonka: "arrow-down", ton: "yaxshi", nom: "Kirim" },
  TOLOV: { ikonka: "arrow-up", ton: "urgu", nom: "Toʻlov" },
  XARAJAT: { ikonka: "receipt-outline", ton: "urgu", nom: "Xarajat" },
  OTKAZMA: { ikonka: "swap-horizontal", ton: "kul", nom: "Oʻtkazma" },
  XODIM: { ikonka: "person-outline", ton: "urgu", nom: "Xodimga toʻlov" },
  EGA: { ikonka: "wallet-outline", ton: "kul", nom: "Ega mablagʻi" },
};

export function qoralamaTurKorinishi(tur: string | null | undefined, nom?: string | null): TurKorinishi {
  const korinish = tur && Object.hasOwn(PUL_QORALAMA_TURI, tur) ? PUL_QORALAMA_TURI[tur] : null;
  return korinish ?? { ikonka: "cloud-upload-outline", ton: "kul", nom: nom || "Yozuv" };
}
