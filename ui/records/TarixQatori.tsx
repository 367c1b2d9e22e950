import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  belgi: IkonkaId;
  /** The whole row as a screen reader says it. */
  yorliq: string;
  /** The first row of its card draws no line above itself. */
  birinchi: boolean;
  onPress: () => void;
  /** What was recorded: the row's first line. */
  children: ReactNode;
  vaqt: string;
  /** Beside the time; those that are empty are left out. */
  chiplar?: (string | null | undefined)[];
  kim: string;
  /** A figure before and after the record, beside the person. */
  ozgarish?: { oldin: string; keyin: string };
}

/** One record in a history: what, when and by whom. */
export function TarixQatori({
  belgi,
  yorliq,
  birinchi,
  onPress,
  children,
  vaqt,
  chiplar = [],
  kim,
  ozgarish,
}: Props) {
  const { r, u } = useTema();
  return (
    <YaxlitQator
      yorliq={yorliq}
      onPress={onPress}
      style={[
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
      ]}
    >
      <Ikonka id={belgi} olcham={26} />
      <View style={uslub.matnlar}>
        <View style={uslub.satr}>{children}</View>
        <View style={uslub.satr}>
          <Ikonka id="time.clock" olcham={14} />
          <Text style={[u.izoh, uslub.kichik]}>{vaqt}</Text>
          {chiplar.map((matn) => matn && <TarixChipi key={matn}>{matn}</TarixChipi>)}
        </View>
        <View style={uslub.satr}>
          <Ikonka id="people.accent" olcham={14} />
          <Text style={[u.izoh, uslub.kichik, ozgarish && uslub.kim]}>{kim}</Text>
          {ozgarish && (
            <TarixChipi>
              <Text>{ozgarish.oldin} → </Text>
              <Text style={[uslub.keyin, { color: r.matn }]}>{ozgarish.keyin}</Text>
            </TarixChipi>
          )}
        </View>
      </View>
      <Glif nom="chevron-right" olcham={22} rang={r.matn2} />
    </YaxlitQator>
  );
}

function TarixChipi({ children }: { children: ReactNode }) {
  const { r, u } = useTema();
  return <Text style={[u.izoh, uslub.kichik, uslub.chip, { backgroundColor: r.oraliqFon }]}>{children}</Text>;
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    minHeight: ENG_KICHIK_BOSISH,
    paddingVertical: oraliq.md,
  },
  matnlar: { flex: 1, minWidth: 0, gap: 3 },
  satr: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 6, rowGap: 2 },
  kichik: { fontSize: 13, flexShrink: 1 },
  kim: { flexGrow: 1 },
  keyin: { fontWeight: "700" },
  chip: { borderRadius: radius.sm, paddingHorizontal: 6, paddingVertical: 2 },
});
