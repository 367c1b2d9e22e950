import { soatKiritish, soatMinutMi } from "@/domain/core/sana";
import { MatnMaydon } from "./MatnMaydon";
import type { VaqtMaydonProps } from "./turlar";

const notogriVaqt = (matn: string) =>
  matn === "" || soatMinutMi(matn) ? null : "SS:DD ko'rinishida (masalan 08:00)";

/** The number pad has no colon: it comes by itself. */
export function VaqtMaydon(props: VaqtMaydonProps) {
  return (
    <MatnMaydon
      {...props}
      onChange={(matn) => props.onChange(soatKiritish(matn))}
      klaviatura="number-pad"
      maxUzunlik={5}
      xato={"xato" in props ? props.xato : notogriVaqt(props.qiymat)}
    />
  );
}
