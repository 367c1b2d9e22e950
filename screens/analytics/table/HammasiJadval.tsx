import { useMemo } from "react";
import type { AnalitikaJavobi } from "@/data/analytics/javoblar";
import { grafikRejimi, kunJadvali } from "@/data/analytics/kunJadvali";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { KunKarta } from "@/ui/charts/KunKarta";
import { AnalitikaKarta, IzohMatni } from "../AnalitikaKarta";
import { JadvalGrafik } from "./JadvalGrafik";
import { KunmaKunJadval } from "./KunmaKunJadval";

interface Props {
  d: AnalitikaJavobi;
  kod: string | null;
  /** Opens a section's own page. */
  onBolim: (bolim: AnalitikaBolimi) => void;
  /** Missing where the unit's money may not be seen. */
  onPul?: () => void;
}

/** All sections at once: a day as its card, a longer period as a chart and a table. */
export function HammasiJadval({ d, kod, onBolim, onPul }: Props) {
  const jadval = useMemo(() => kunJadvali(d, d.yoshBirlik), [d]);
  const { tanlov } = d;
  if (grafikRejimi(tanlov) === "davr") {
    return (
      <>
        <JadvalGrafik d={d} kod={kod} jadval={jadval} onPul={onPul} />
        <KunmaKunJadval jadval={jadval} />
      </>
    );
  }
  const sana = tanlov.tur === "oraliq" ? tanlov.dan : null;
  const qator = jadval.qatorlar.find((q) => q.kalit === sana) ?? jadval.qatorlar[0];
  if (qator) return <KunKarta qator={qator} onBolim={onBolim} />;
  return (
    <AnalitikaKarta>
      <IzohMatni matn="Ma'lumot yo'q" />
    </AnalitikaKarta>
  );
}
