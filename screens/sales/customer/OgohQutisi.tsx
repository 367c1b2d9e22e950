import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

/** A warning that belongs to a record: it stands there, and isn't announced like the error of an action. */
export function OgohQutisi({ matn }: { matn: string }) {
  const { r, u } = useTema();
  return (
    <View style={[uslub.quti, { backgroundColor: r.ogohYumshoq }]}>
      <Text style={[u.izoh, { color: r.ogohMatn }]}>{matn}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({ quti: { padding: oraliq.md, borderRadius: radius.md } });
