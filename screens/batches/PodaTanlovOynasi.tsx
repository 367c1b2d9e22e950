import type { PodalarJavobi } from "@/data/batches/javoblar";
import { sonMatn } from "@/domain/core/son";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";

export type PodaTanlovi = "xona" | "inkubator";

interface Props {
  tur: PodaTanlovi | null;
  data: PodalarJavobi | null;
  onYop: () => void;
  onXona: (id: string) => void;
  onInkubator: (id: string) => void;
}

/** An empty house to start a batch in, or an incubation to look at. */
export function PodaTanlovOynasi({ tur, data, onYop, onXona, onInkubator }: Props) {
  return (
    <>
      <TanlovOynasi
        korinadi={tur === "xona"}
        sarlavha="Partiya boshlash — xona"
        variantlar={(data?.boshXonalar ?? []).map(({ id, nom, sigim }) => ({
          id,
          matn: nom,
          belgi: "expense.rent",
          izoh: sigim == null ? "Bo'sh xona" : `Bo'sh xona · sig'im ${sonMatn(sigim)}`,
        }))}
        tanlangan={null}
        onYop={onYop}
        onTanla={(id) => {
          onYop();
          onXona(id);
        }}
      />
      <TanlovOynasi
        korinadi={tur === "inkubator"}
        sarlavha="Inkubator partiyalari"
        variantlar={(data?.inkubatorlar ?? []).map(({ id, kod, holatMatni }) => ({
          id,
          matn: kod,
          belgi: "chick",
          izoh: `Inkubator · ${holatMatni}`,
        }))}
        tanlangan={null}
        onYop={onYop}
        onTanla={(id) => {
          onYop();
          onInkubator(id);
        }}
      />
    </>
  );
}
