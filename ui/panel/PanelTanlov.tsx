import { Pressable, StyleSheet, View } from "react-native";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { useKartaUslub } from "@/ui/kit/kartaUslubi";
import { RasmQoplama } from "@/ui/kit/RasmQoplama";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq } from "@/ui/theme/tokenlar";
import { bosishKengaytmasi, useOlch } from "./olch";

const { broyler, shrift, belgi, ichki } = kundalikPanel;

/** On several lines a code such as "B-024" stands on one of them. */
const UZILMAS_TIRE = "\u2011";

interface Props {
  ikonka: IkonkaId;
  matn: string;
  onPress: () => void;
}

/** Names the unit that the panel shows, and opens the choice of another. */
export function PanelTanlov({ ikonka, matn, onPress }: Props) {
  const { r, u } = useTema();
  const karta = useKartaUslub();
  const olch = useOlch();
  const katta = useKattaShrift();
  const rasm = useJoriyXojalik()?.rasm;
  const olcham = olch(belgi.tanlov);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Poda: ${matn}`}
      hitSlop={bosishKengaytmasi(olch(broyler.tanlov))}
      onPress={onPress}
      style={({ pressed }) => [
        karta,
        uslub.qator,
        { paddingHorizontal: olch(ichki.yonPadding), gap: olch(oraliq.md) },
        katta && { paddingVertical: olch(oraliq.xs) },
        pressed && u.bosilgan,
      ]}
    >
      {rasm ? (
        <View
          style={[
            uslub.rasm,
            { width: olcham, height: olcham, borderRadius: olcham / 2, backgroundColor: r.oraliqFon },
          ]}
        >
          <RasmQoplama rasm={rasm} />
        </View>
      ) : (
        <Ikonka id={ikonka} olcham={olcham} />
      )}
      <Text
        // The unit stands behind the farm's name
        numberOfLines={katta ? 3 : 1}
        adjustsFontSizeToFit
        minimumFontScale={katta ? 0.5 : 0.8}
        style={[uslub.matn, { fontSize: olch(shrift.tanlov), color: r.matn }]}
      >
        {katta ? matn.replaceAll("-", UZILMAS_TIRE) : matn}
      </Text>
      <Glif nom="chevron-down" olcham={olch(belgi.chevron)} rang={r.matn2} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flex: 1, flexDirection: "row", alignItems: "center" },
  rasm: { overflow: "hidden" },
  matn: { flex: 1, fontWeight: "600" },
});
