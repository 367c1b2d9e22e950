import { pulV2Shrift } from "@/ui/money/tokenlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/** Stands where a list has no rows. */
export function BoshIzoh({ matn }: { matn: string }) {
  const { r } = useTema();
  return <Text style={[pulV2Shrift.izoh, { fontSize: 14, color: r.matn2 }]}>{matn}</Text>;
}
