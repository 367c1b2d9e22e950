import { KopTanlovOynasi } from "@/ui/kit/KopTanlovOynasi";
import { FERMA_IKONKA } from "./ikonkalar";

interface Props {
  korinadi: boolean;
  xojaliklar: readonly { id: string; nom: string }[];
  tanlangan: string[];
  /** What has to be known before the choice is sent once more. */
  ogoh?: string | null;
  onTanla: (idlar: string[]) => void;
  onYop: () => void;
}

/** The farms that an employee works on. */
export function FermaVaragi({ xojaliklar, ogoh, ...oyna }: Props) {
  return (
    <KopTanlovOynasi
      {...oyna}
      sarlavha="Ferma tanlash"
      ostki={ogoh ?? "Bir yoki bir nechta fermani tanlang."}
      variantlar={xojaliklar.map(({ id, nom }) => ({ id, matn: nom, ikonka: FERMA_IKONKA }))}
      pastIzoh="Ruxsatlar faqat tanlangan fermalarda ishlaydi."
    />
  );
}
