import { KartaQator } from "@/ui/kit/KartaQator";
import type { Belgi } from "@/ui/kit/turlar";

interface Props {
  belgi: Belgi;
  nom: string;
  /** Null for a value that nobody has entered yet. */
  qiymat: string | null;
  izoh?: string | null;
  onPress?: () => void;
}

/** One figure of a flock, a lot or an incubation. */
export const QiymatQator = ({ nom, qiymat, ...qator }: Props) => (
  <KartaQator {...qator} sarlavha={nom} ongQiymat={qiymat} />
);
