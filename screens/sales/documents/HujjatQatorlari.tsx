import { Fragment } from "react";
import type { SavdoHujjati, SavdoHujjatQatori } from "@/data/sales/javoblar";
import { KalkTarixBlok } from "@/ui/calculator/KalkTarixBlok";
import { KartaQator } from "@/ui/kit/KartaQator";
import { qatorBelgisi, qatorIzohi, qatorSarlavhasi, tasdiqMatni } from "./hujjatMatnlari";

interface Props {
  x: SavdoHujjati;
  /** What a press on the line does; nothing where it can't be returned. */
  onQaytar: (q: SavdoHujjatQatori) => (() => void) | undefined;
}

/** The lines of a sale, each followed by how it was weighed. */
export function HujjatQatorlari({ x, onQaytar }: Props) {
  const { kalkTarix } = x;
  // Not every server takes the line out of what was weighed for it
  const ochirilganlar = kalkTarix?.hodisalar.filter((h) => !x.qatorlar.some(({ id }) => id === h.q)) ?? [];
  return (
    <>
      {x.qatorlar.map((q) => {
        const hodisalar = kalkTarix?.hodisalar.filter((h) => h.q === q.id) ?? [];
        return (
          <Fragment key={q.id}>
            <KartaQator
              ikonka={qatorBelgisi(q)}
              sarlavha={qatorSarlavhasi(q)}
              izoh={qatorIzohi(q)}
              onPress={onQaytar(q)}
            />
            {kalkTarix && hodisalar.length > 0 && (
              <KalkTarixBlok
                sarlavha="Kalkulyator tarixi"
                hodisalar={hodisalar}
                qatorlar={[{ id: q.id, nom: q.nom }]}
                yakun={tasdiqMatni(q, kalkTarix)}
              />
            )}
          </Fragment>
        );
      })}
      {ochirilganlar.length > 0 && (
        <KalkTarixBlok sarlavha="O'chirilgan qator tarixi" hodisalar={ochirilganlar} />
      )}
    </>
  );
}
