import { StyleSheet, View } from "react-native";
import { sonlarBirSatrda } from "@/domain/core/matn";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { useKartaUslub } from "@/ui/kit/kartaUslubi";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq } from "@/ui/theme/tokenlar";
import { useOlch } from "./olch";
import { PanelKarta } from "./PanelKarta";
import { useSozgaMos } from "./useSozgaMos";

const { shrift, ichki } = kundalikPanel;

export type StatRangi = "yaxshi" | "yomon" | null;

interface Props {
  ikonka: IkonkaId;
  ikonkaOlcham: number;
  nom: string;
  qiymat: string;
  /** A word that stands where the figure would. */
  izoh?: string;
  /** Lines under the figure. */
  osti?: readonly string[];
  /** The figure is below zero. */
  minus?: boolean;
  ostiRang?: StatRangi;
  /** A tone for each line. */
  ostiRanglar?: readonly StatRangi[];
  onPress?: () => void;
}

export function PanelStat(stat: Props) {
  const { ikonka, ikonkaOlcham, nom, qiymat, izoh, osti = [], minus, ostiRang, ostiRanglar, onPress } = stat;
  const { r } = useTema();
  const karta = useKartaUslub();
  const olch = useOlch();
  const katta = useKattaShrift();
  const { ustun, sozgaMos } = useSozgaMos();
  const asosiy = sonlarBirSatrda(izoh ?? qiymat);
  const asosiyShrift = izoh !== undefined ? shrift.qator : osti.length > 0 ? shrift.qiymat : shrift.stat;
  const rang = minus ? r.yomon : r.matn;
  const qator = (minimumFontScale: number) =>
    katta ? null : { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale };
  return (
    <PanelKarta
      onPress={onPress}
      a11y={`${nom}: ${[asosiy, ...osti].join(", ")}`}
      style={[karta, uslub.karta, { paddingHorizontal: olch(katta ? oraliq.sm : ichki.yonPadding) }]}
    >
      <Ikonka
        id={ikonka}
        olcham={olch(katta ? ikonkaOlcham * 0.7 : ikonkaOlcham)}
        style={{ marginRight: olch(katta ? oraliq.sm : oraliq.md) }}
      />
      <View {...ustun} style={[uslub.ustun, katta && { paddingVertical: olch(oraliq.xs) }]}>
        <Text {...qator(0.7)} style={{ fontSize: sozgaMos(nom, olch(shrift.statNom)), color: rang }}>
          {nom}
        </Text>
        <Text
          {...qator(0.55)}
          style={{ fontSize: sozgaMos(asosiy, olch(asosiyShrift)), fontWeight: "700", color: rang }}
        >
          {asosiy}
        </Text>
        {osti.map((matn, i) => {
          const ohang = ostiRanglar ? ostiRanglar[i] : ostiRang;
          return (
            <Text
              key={matn}
              {...qator(0.7)}
              style={{ fontSize: sozgaMos(matn, olch(shrift.izoh)), color: ohang ? r[ohang] : r.matn2 }}
            >
              {matn}
            </Text>
          );
        })}
      </View>
    </PanelKarta>
  );
}

const uslub = StyleSheet.create({
  karta: { flex: 1, flexDirection: "row", alignItems: "center" },
  ustun: { flex: 1 },
});
