import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Plitka } from "@/ui/kit/Plitka";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { jurnalIkonkasi } from "./jurnal";

/** A coloured stripe along the left edge of a row; none without a colour. */
export function ChapChiziq({ rang, children }: { rang: string | null; children: ReactNode }) {
  return (
    <View>
      {children}
      {rang != null && <View pointerEvents="none" style={[uslub.chiziq, { backgroundColor: rang }]} />}
    </View>
  );
}

export function KvQator({ nom, qiymat }: { nom: string; qiymat: string | null }) {
  const { r } = useTema();
  return (
    <View style={uslub.qator}>
      <Text numberOfLines={1} style={[uslub.matn, { color: r.matn2 }]}>
        {nom}
      </Text>
      <Text
        numberOfLines={2}
        style={[uslub.matn, uslub.qiymat, { color: qiymat == null ? r.kiritilmaganMatn : r.matn }]}
      >
        {qiymat ?? "kiritilmagan"}
      </Text>
    </View>
  );
}

export function TurPlitkasi({ tur }: { tur: string }) {
  const { r } = useTema();
  return <Plitka ikonka={jurnalIkonkasi(tur)} fon={tur === "VAKSINA" ? undefined : r.axborotYumshoq} />;
}

const uslub = StyleSheet.create({
  chiziq: { position: "absolute", left: 0, top: 0, bottom: 0, width: 3 },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.md, minHeight: 44 },
  matn: { fontSize: 15 },
  qiymat: { flex: 1, textAlign: "right", fontWeight: "600" },
});
