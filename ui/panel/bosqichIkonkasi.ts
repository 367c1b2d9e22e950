import { tuxumchiBosqichi } from "@/domain/core/tuxum";
import type { IkonkaId } from "@/ui/icons/ikonkalar";

/** The picture of a layer or parent flock on its panel. */
export function bosqichIkonkasi(yoshHafta: number | null | undefined): IkonkaId {
  const bosqich = tuxumchiBosqichi(yoshHafta);
  if (bosqich === "JOJA") return "revavez.chick.hero";
  return bosqich === "OSMIR" ? "revavez.grower.hero" : "egg.single";
}
