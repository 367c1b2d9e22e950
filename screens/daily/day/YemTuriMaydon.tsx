import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";

interface Props {
  turlar: readonly { id: string; nom: string; qoldiqKg: number | null }[];
  tanlangan: string | null;
  onTanla: (id: string) => void;
  tushuntirish?: string;
}

/** Which feed was given, with what is left of each. */
export function YemTuriMaydon({ turlar, ...maydon }: Props) {
  return (
    <TanlovMaydon
      {...maydon}
      sarlavha="Yem turi"
      majburiy
      belgi="feed.sacks"
      variantlar={turlar.map(({ id, nom, qoldiqKg }) => ({
        id,
        matn: nom,
        izoh: qoldiqKg == null ? null : `Qoldiq ${yaxlitMiqdorMatn(qoldiqKg)} kg`,
      }))}
    />
  );
}
