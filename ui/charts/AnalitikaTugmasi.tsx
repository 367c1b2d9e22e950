import { Pressable, StyleSheet } from "react-native";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { useQator } from "@/data/session/ruxsatlar";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useNavAmallar } from "@/ui/nav/nav";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, radius } from "@/ui/theme/tokenlar";

interface Props {
  manba: BirlikManbasi;
  bolim: AnalitikaBolimi | "hammasi" | "soyish";
  /** Its spoken name. */
  izoh?: string;
}

/** Leads from where something is entered to its analytics, for those who may see them. */
export function AnalitikaTugmasi({ manba, bolim, izoh = "Analitika" }: Props) {
  const { r } = useTema();
  const { och } = useNavAmallar();
  if (!useQator("broyler.korish:analitika")) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={izoh}
      onPress={() => och({ nom: "analitika", manba: manba.tur, id: manba.id, bolim })}
      style={({ pressed }) => [uslub.tugma, { backgroundColor: pressed ? r.belgilangan : r.urguYumshoq }]}
    >
      <Ikonka id="chart.bars.rising" olcham={28} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    borderRadius: radius.md,
    alignItems: "center",
    justifyContent: "center",
  },
});
