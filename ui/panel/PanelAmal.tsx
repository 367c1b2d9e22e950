import { Pressable, StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { KARTA_BOSILGAN, useKartaUslub } from "@/ui/kit/kartaUslubi";
import { SanoqBelgi } from "@/ui/kit/SanoqBelgi";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq } from "@/ui/theme/tokenlar";
import { bosishKengaytmasi, useOlch } from "./olch";
import { useSozgaMos } from "./useSozgaMos";

const { broyler, shrift, belgi, ichki } = kundalikPanel;

interface Props {
  ikonka: IkonkaId;
  matn: string;
  /** False shows a lock, and `izoh` says why. */
  ochiq: boolean;
  izoh?: string;
  onPress: () => void;
  ixcham?: boolean;
  sanoq?: number;
}

export function PanelAmal({ ikonka, matn, ochiq, izoh, onPress, ixcham = false, sanoq = 0 }: Props) {
  const { r, u } = useTema();
  const karta = useKartaUslub();
  const olch = useOlch();
  const katta = useKattaShrift();
  const { ustun, sozgaMos } = useSozgaMos();
  const chevron = olch(belgi.chevron - (ixcham ? 3 : 0));
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      accessibilityHint={izoh}
      disabled={!ochiq}
      hitSlop={bosishKengaytmasi(olch(broyler.amal))}
      onPress={onPress}
      style={({ pressed }) => [
        karta,
        uslub.karta,
        { paddingHorizontal: olch(katta ? oraliq.sm : ichki.yonPadding - (ixcham ? 6 : 0)) },
        !ochiq && u.ochiqKarta,
        pressed && KARTA_BOSILGAN,
      ]}
    >
      <Ikonka
        id={ikonka}
        olcham={olch((belgi.amal - (ixcham ? 4 : 0)) * (katta ? 0.7 : 1))}
        style={{ opacity: ochiq ? 1 : 0.4, marginRight: olch(katta || ixcham ? oraliq.sm : oraliq.md + 2) }}
      />
      <View {...ustun} style={uslub.ustun}>
        <Text
          {...(!katta && { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.85 })}
          style={{
            fontSize: sozgaMos(matn, olch(shrift.amal - (ixcham ? 2 : 0))),
            fontWeight: "500",
            color: ochiq ? r.matn : r.matn3,
          }}
        >
          {matn}
        </Text>
        {izoh !== undefined && (
          <Text
            numberOfLines={katta ? undefined : 1}
            style={{ fontSize: olch(shrift.izoh - 2), color: r.matn2 }}
          >
            {izoh}
          </Text>
        )}
      </View>
      {ochiq ? (
        <>
          <SanoqBelgi soni={sanoq} style={{ marginLeft: olch(oraliq.xs) }} />
          {/* Large letters need its room */}
          {!katta && <Glif nom="chevron-right" olcham={chevron} rang={r.matn2} />}
        </>
      ) : (
        <Glif nom="lock" olcham={olch(belgi.chevron - 4)} rang={r.matn3} />
      )}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  karta: { flex: 1, flexDirection: "row", alignItems: "center" },
  ustun: { flex: 1 },
});
