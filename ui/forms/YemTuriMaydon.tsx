import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { oldindanYemTuri } from "@/domain/core/sarf";
import { useJoyTanlovi } from "@/ui/nav/nav";
import { useKorsatilgan } from "./korsatilgan";
import { TanlovMaydon } from "./TanlovMaydon";

interface YemTuri {
  id: string;
  nom: string;
  qoldiqKg: number | null;
}

/**
 * Which feed the kilograms of a form are: the one chosen, else the only one or the one given last. `kimniki`: whose
 * they are and of which day, where the form lets that be changed.
 */
export function useYemTuri() {
  const [tanlangan, tanla] = useJoyTanlovi<string | null>("yem", null);
  const korsatilgan = useKorsatilgan<string | null>("yem");
  const yemTuriId = (
    yozilganmi: boolean,
    turlar: readonly YemTuri[],
    oxirgi: string | null | undefined,
    kimniki = "",
  ): string | null => {
    const hozirgi = turlar.find((t) => t.id === tanlangan)?.id ?? oldindanYemTuri(turlar, oxirgi);
    // Before any feed was bought none could be shown: the first one is chosen as for an empty form
    return korsatilgan(yozilganmi && turlar.length > 0, hozirgi, `${kimniki} ${tanlangan}`);
  };
  return [yemTuriId, tanla] as const;
}

interface Props {
  turlar: readonly YemTuri[];
  tanlangan: string | null;
  onTanla: (id: string) => void;
  majburiy?: boolean;
  tushuntirish?: string;
}

/** Which feed was given, with what is left of each. */
export function YemTuriMaydon({ turlar, ...maydon }: Props) {
  return (
    <TanlovMaydon
      majburiy
      {...maydon}
      sarlavha="Yem turi"
      belgi="feed.sacks"
      variantlar={turlar.map(({ id, nom, qoldiqKg }) => ({
        id,
        matn: nom,
        izoh: qoldiqKg == null ? null : `Qoldiq ${yaxlitMiqdorMatn(qoldiqKg)} kg`,
      }))}
    />
  );
}
