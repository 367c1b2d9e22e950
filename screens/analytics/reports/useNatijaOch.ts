import { usePartiyaHisobot } from "@/data/session/ruxsatlar";
import { useNavAmallar } from "@/ui/nav/nav";

/** Opens a batch's result, or its efficiency for those who may not see its money. */
export function useNatijaOch(): (batchId: string) => void {
  const { och } = useNavAmallar();
  const pulli = usePartiyaHisobot();
  return (batchId) => och({ nom: pulli ? "partiyaNatijasi" : "broylerSamaradorligi", batchId });
}
