import { davrVariantlari } from "./davrVariantlari";
import { TanlovMaydon } from "./TanlovMaydon";
import type { DavrTanlovProps } from "./turlar";

/** One of the last twelve months, as a field of a form. */
export function DavrTanlov({ bugun, davr, onTanla }: DavrTanlovProps) {
  return (
    <TanlovMaydon
      sarlavha="Davr"
      belgi="calendar.field"
      variantlar={davrVariantlari(bugun)}
      tanlangan={davr}
      onTanla={onTanla}
    />
  );
}
