/*
 * Draws one grouped card per day of slaughter, in the order the days arrive, with a row for each
 * part sold. An empty list gives a single card with a fixed text, so the section is not left
 * blank. Headings, names and amounts are worded by the helpers in soyilganBosh.
 */
import {
  QISM_ANALITIKA_BOSH,
  type QismKuni,
  qismAnalitikaKunSarlavha,
  qismAnalitikaQatorMatn,
} from "@/domain/core/soyilganBosh";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/** Liver, gizzards and the like that were sold, by the day of slaughter. */
export function QismBolimi({ kunlar }: { kunlar: readonly QismKuni[] }) {
  const { r } = useTema();
  if (kunlar.length === 0) {
    return (
      <Karta>
        <Text style={{ fontSize: 15, color: r.matn2 }}>{QISM_ANALITIKA_BOSH}</Text>
      </Karta>
    );
  }
  return kunlar.map((kun) => {
    // Rows with a batch come first and carry no note; the rest follow, marked Partiyasiz. The note
    // also goes into the row key, so the same part can stand in both lists without a clash.
    const qatorlar = [
      ...kun.partiya.map((q) => ({ q, izoh: undefined })),
      ...kun.partiyasiz.map((q) => ({ q, izoh: "Partiyasiz" })),
    ];
    return (
      <GuruhKarta key={kun.sana} sarlavha={qismAnalitikaKunSarlavha(kun)}>
        {qatorlar.map(({ q, izoh }, i) => {
          const { nom, qiymat } = qismAnalitikaQatorMatn(q);
          return (
            <GuruhQatori
              key={`${izoh}${q.qism}`}
              sarlavha={nom}
              izoh={izoh}
              qiymat={qiymat}
              birinchi={i === 0}
            />
          );
        })}
      </GuruhKarta>
    );
  });
}
