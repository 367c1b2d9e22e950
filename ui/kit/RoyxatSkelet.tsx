import type { ReactNode } from "react";
import { type DimensionValue, StyleSheet, View } from "react-native";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { useKartaUslub } from "./kartaUslubi";

/** An empty card where a block is still loading. */
export function SkeletKarta({ children }: { children?: ReactNode }) {
  return <View style={[useKartaUslub(), uslub.karta]}>{children}</View>;
}

/** Stands in for a line of text or a picture. */
export function SkeletChizigi({ eni, boyi }: { eni: DimensionValue; boyi: number }) {
  const { r } = useTema();
  return <View style={{ width: eni, height: boyi, borderRadius: radius.toliq, backgroundColor: r.chiziq }} />;
}

/** What a screen reader hears of a skeleton. */
export const SKELET_YORLIGI = { accessible: true, role: "progressbar", "aria-label": "Yuklanmoqda" } as const;

const QATORLAR = [0, 1, 2];

/** Three rows in place of a list whose first page is on its way. */
export function RoyxatSkelet() {
  return (
    <View {...SKELET_YORLIGI} style={uslub.royxat}>
      {QATORLAR.map((i) => (
        <View key={i} style={uslub.qator}>
          <SkeletKarta>
            <View style={uslub.qatorIchi}>
              <SkeletChizigi eni="52%" boyi={14} />
              <SkeletChizigi eni="30%" boyi={12} />
            </View>
          </SkeletKarta>
        </View>
      ))}
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { flex: 1, overflow: "hidden" },
  royxat: { gap: oraliq.sm },
  qator: { height: 72 },
  qatorIchi: { flex: 1, justifyContent: "center", gap: oraliq.sm, paddingHorizontal: oraliq.lg },
});
