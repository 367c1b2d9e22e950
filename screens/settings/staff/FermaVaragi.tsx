import { KopTanlovOynasi } from "@/ui/kit/KopTanlovOynasi";
import { FERMA_IKONKA } from "./ikonkalar";

interface Props {
  korinadi: boolean;
  xojaliklar: readonly { id: string; nom: string }[];
  tanlangan: string[];
  onTanla: (idlar: string[]) => void;
  onYop: () => void;
}

/** The farms that an employee works on. */
export function FermaVaragi({ xojaliklar, ...oyna }: Props) {
  return (
    <KopTanlovOynasi
      {...oyna}
      sarlavha="Ferma tanlash"
      ostki="Bir yoki bir nechta fermani tanlang."
      variantlar={xojaliklar.map(({ id, nom }) => ({ id, matn: nom, ikonka: FERMA_IKONKA }))}
      pastIzoh="Ruxsatlar faqat tanlangan fermalarda ishlaydi."
    />
  );
}
