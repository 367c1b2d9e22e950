import { Pressable, StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";
import { bosishKengaytmasi, useOlch } from "./olch";

const { shrift, belgi, ichki } = kundalikPanel;

const QIYMAT_SHRIFTI = shrift.qiymat - 1;
const BIR_QATOR = { ...BITTA_QATOR, minimumFontScale: 0.5 };

interface Props {
  ikonka: IkonkaId;
  nom: string;
  /** Null when nothing was entered. */
  qiymat: string | null;
  onPress?: () => void;
  /** The last row of its card has no line under it. */
  oxirgi?: boolean;
  balandlik?: number;
  ikonkaOlcham?: number;
  qiymatShrift?: number;
  bosMatn?: string;
}

/** One figure of a card, under its name. */
export function PanelQator({
  ikonka,
  nom,
  qiymat,
  onPress,
  oxirgi = false,
  balandlik = ichki.qaydQator,
  ikonkaOlcham = belgi.qator,
  qiymatShrift = QIYMAT_SHRIFTI,
  bosMatn = "kiritilmagan",
}: Props) {
  const { r, u } = useTema();
  const olch = useOlch();
  // In large letters the pictures give way to the figure
  const katta = useKattaShrift();
  const belgiOlchami = (x: number) => olch(katta ? 0.7 * x : x);
  const height = olch(balandlik);
  return (
    <Pressable
      accessibilityRole={onPress && "button"}
      accessibilityLabel={`${nom}: ${qiymat ?? bosMatn}`}
      disabled={!onPress}
      hitSlop={bosishKengaytmasi(height)}
      onPress={onPress}
      style={({ pressed }) => [uslub.qator, { height }, !oxirgi && u.ajratgich, pressed && u.bosilgan]}
    >
      <Ikonka
        id={ikonka}
        olcham={belgiOlchami(ikonkaOlcham)}
        style={{ marginRight: belgiOlchami(oraliq.md + 2) }}
      />
      <Text {...BIR_QATOR} style={[uslub.nom, { fontSize: olch(shrift.qator), color: r.matn }]}>
        {nom}
      </Text>
      {qiymat == null ? (
        <View
          style={[
            uslub.chip,
            {
              height: olch(ichki.chipBalandlik),
              borderRadius: olch(radius.sm),
              paddingHorizontal: olch(oraliq.md + 2),
              marginHorizontal: olch(oraliq.sm),
              backgroundColor: r.kiritilmaganFon,
            },
          ]}
        >
          <Text
            {...BIR_QATOR}
            style={{ fontSize: olch(shrift.chip), fontWeight: "500", color: r.kiritilmaganMatn }}
          >
            {bosMatn}
          </Text>
        </View>
      ) : (
        <Text
          {...BIR_QATOR}
          style={[
            uslub.qiymat,
            { fontSize: olch(qiymatShrift), color: r.matn, marginHorizontal: olch(oraliq.sm) },
          ]}
        >
          {qiymat}
        </Text>
      )}
      {onPress && <Glif nom="chevron-right" olcham={belgiOlchami(belgi.chevron)} rang={r.matn2} />}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center" },
  // What is too long for a line in large letters shrinks on both sides
  nom: { flexGrow: 1, flexShrink: 1 },
  qiymat: { flexShrink: 1, fontWeight: "700" },
  chip: { flexShrink: 1, justifyContent: "center" },
});
