import { StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** The heading over a day's records: the day, its age, and what it adds up to; nothing once all are cancelled. */
export function TarixKuni({ sana, yosh, jami }: { sana: string; yosh: string | null; jami: string }) {
  const { r, u } = useTema();
  return (
    <View style={uslub.kun}>
      <Ikonka id="calendar.accent" olcham={18} />
      <Text accessibilityRole="header" style={[u.izoh, uslub.sana]}>
        {[sana, yosh].filter(Boolean).join(" · ")}
      </Text>
      {jami !== "" && (
        <Text style={[u.izoh, uslub.ong]}>
          jami <Text style={[uslub.jami, { color: r.matn }]}>{jami}</Text>
        </Text>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  kun: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.sm,
    paddingTop: oraliq.md,
    paddingBottom: oraliq.sm,
  },
  sana: { flexGrow: 1 },
  ong: { marginLeft: "auto" },
  jami: { fontWeight: "700" },
});
