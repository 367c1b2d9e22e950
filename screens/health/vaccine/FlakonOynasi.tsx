import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { VetMalumotnomasi } from "@/data/health/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { FLAKON_DOZA_VARIANTLARI, type VaksinaForma } from "@/data/vaccine/formalar";
import { flakonDorilari } from "@/data/vaccine/manba";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { qisqaKasr } from "../water/matnlar";

const OMBORSIZ = "__yoq__";
const DOZA = "doza:";

/** The vials in stock; none where they can't be seen. */
export function useFlakonDorilari(): VetMalumotnomasi["dorilar"] {
  const koradi = useQator("salomatlik.korish:malumotnoma");
  const { data } = useYuklash<VetMalumotnomasi>(koradi ? OFLAYN_YOL.vetMalumotnoma : null);
  return data ? flakonDorilari(data) : [];
}

interface Props {
  korinadi: boolean;
  dorilar: VetMalumotnomasi["dorilar"];
  f: VaksinaForma;
  qoy: (yangi: Partial<VaksinaForma>) => void;
  onYop: () => void;
}

/** Where the vials come from, and how many doses are in one. */
export function FlakonOynasi({ korinadi, dorilar, f, qoy, onYop }: Props) {
  const tanla = (id: string) => {
    // The stock is still to be chosen after the dose
    if (id.startsWith(DOZA)) return qoy({ flakonDoza: Number(id.slice(DOZA.length)) });
    const dori = dorilar.find((d) => d.id === id);
    qoy({ productId: dori?.id ?? null, ...(dori && f.nom.trim() === "" && { nom: dori.nom }) });
    onYop();
  };
  return (
    <TanlovOynasi
      korinadi={korinadi}
      sarlavha="Vaksina flakoni"
      variantlar={[
        { id: OMBORSIZ, matn: "Ombordan tanlanmagan" },
        ...dorilar.map(({ id, nom }) => ({ id, matn: nom })),
        ...FLAKON_DOZA_VARIANTLARI.map((doza) => ({
          id: DOZA + doza,
          matn: `1 flakon = ${qisqaKasr(doza, 0)} doza`,
        })),
      ]}
      tanlangan={f.productId ?? OMBORSIZ}
      onTanla={tanla}
      onYop={onYop}
    />
  );
}
