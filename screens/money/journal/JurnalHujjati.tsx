import type { PulJurnalQatori } from "@/data/money/javoblar";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useTema } from "@/ui/theme/tema";
import { jurnalQatoriKorinishi } from "./jurnalQatori";

export const ochishMarshruti = ({ id }: Pick<PulJurnalQatori, "id">): EkranMarshruti => ({
  nom: "pulHarakat",
  id,
});

interface Props {
  q: PulJurnalQatori;
  birinchi: boolean;
  onOch: (marshrut: EkranMarshruti) => void;
}

/** One action of the money journal. */
export function JurnalHujjati({ q, birinchi, onOch }: Props) {
  const { r } = useTema();
  const { soat, tasniflanmagan, ...qator } = jurnalQatoriKorinishi(q);
  return (
    <PulHujjatQatori
      {...qator}
      birinchi={birinchi}
      chevron
      ostOng={soat}
      izohRang={tasniflanmagan ? r.pulOgohMatn : undefined}
      onPress={() => onOch(ochishMarshruti(q))}
    />
  );
}
