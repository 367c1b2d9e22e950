import { StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

/** The note of a saved record. */
export function IzohKartasi({ izoh }: { izoh: string | null }) {
  const { u } = useTema();
  if (!izoh) return null;
  return (
    <Karta style={uslub.izoh}>
      <Ikonka id="note.chat" olcham={24} />
      <View style={uslub.izohMatni}>
        <Text style={u.izoh}>Izoh</Text>
        <Text style={u.matn}>{izoh}</Text>
      </View>
    </Karta>
  );
}

/** Says at the end of a record's page what may still become of it. */
export function QulfIzohi({ matn }: { matn: string }) {
  const { r, u } = useTema();
  return (
    <View style={[uslub.qulf, { backgroundColor: r.oraliqFon }]}>
      <Ikonka id="security.lock" olcham={22} />
      <Text style={[u.izoh, uslub.qulfMatni, { color: r.matnOrta }]}>{matn}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  izoh: { flexDirection: "row", gap: oraliq.md },
  izohMatni: { flex: 1, gap: 2 },
  qulf: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    borderRadius: radius.md,
    padding: oraliq.md,
  },
  qulfMatni: { flex: 1 },
});
