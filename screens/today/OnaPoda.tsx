/*
 * Draws a coloured strip of one line that names the parent flock of the eggs by its code, or says
 * that they came from an outside source when the code is null.
 */
import { StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useOlch } from "@/ui/panel/olch";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";

const { shrift, belgi } = kundalikPanel;

/** Where the eggs came from. */
export function OnaPoda({ kod }: { kod: string | null }) {
  const { r } = useTema();
  const olch = useOlch();
  return (
    <View
      style={[
        uslub.yolak,
        {
          gap: olch(oraliq.sm),
          paddingHorizontal: olch(oraliq.md),
          borderRadius: olch(radius.md),
          backgroundColor: r.axborotYumshoq,
        },
      ]}
    >
      <Ikonka id="chick" olcham={olch(belgi.incKichik)} />
      <Text numberOfLines={1} style={[uslub.matn, { fontSize: olch(shrift.incKichik), color: r.axborot }]}>
        {kod == null ? (
          "Ona poda: tashqi manba"
        ) : (
          <>
            Ona poda <Text style={uslub.qalin}>{kod}</Text>
          </>
        )}
      </Text>
    </View>
  );
}

/**
 * The text may shrink, so in a narrow strip a long code is cut at the end of its line and does not
 * push the icon out.
 */
const uslub = StyleSheet.create({
  yolak: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "center" },
  matn: { flexShrink: 1 },
  qalin: { fontWeight: "700" },
});
