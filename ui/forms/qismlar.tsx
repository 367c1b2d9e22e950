import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { klaviatura } from "@/platform/klaviatura";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Ikonka } from "@/ui/icons/Ikonka";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Glif } from "@/ui/kit/Glif";
import type { Belgi as BelgiTuri } from "@/ui/kit/turlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, forma, oraliq, radius, shrift } from "@/ui/theme/tokenlar";
import { useQutiKengaytmasi } from "./Quti";

// What stands inside a field's box and under it.

export function Belgi({ b }: { b?: BelgiTuri }) {
  return <BelgiChiz belgi={b} olcham={24} style={uslub.belgi} />;
}

export function XatoMatni({ xato }: { xato?: string | null }) {
  const { r } = useTema();
  return <ElonMatni matn={xato} style={[uslub.xato, { color: r.yomon }]} />;
}

interface BirlikProps {
  birlik?: string;
  /** The field names its unit itself. */
  aytilgan?: boolean;
}

export function BirlikQutisi({ birlik, aytilgan }: BirlikProps) {
  const { r, u } = useTema();
  if (!birlik) return null;
  return (
    <View style={[uslub.birlik, { backgroundColor: r.oraliqFon }]}>
      <Text aria-hidden={aytilgan} style={[u.izoh, uslub.birlikMatn]}>
        {birlik}
      </Text>
    </View>
  );
}

interface TugmaProps {
  yorliq: string;
  onPress: () => void;
}

/** The leading icon of a number field that opens a choice. */
export function BosiladiganBelgi({ b, yorliq, onPress }: TugmaProps & { b: BelgiTuri }) {
  const { r } = useTema();
  return (
    <DoiraTugma yorliq={yorliq} izoh="Tanlash ro'yxati ochiladi" onPress={onPress} chapda>
      <BelgiChiz belgi={b} olcham={28} />
      <View style={[uslub.nishon, { backgroundColor: r.urgu, borderColor: r.karta }]}>
        <Glif nom="chevron-down" olcham={11} rang={r.karta} />
      </View>
    </DoiraTugma>
  );
}

export function KalkTugmasi({ yorliq, onPress }: TugmaProps) {
  return (
    <DoiraTugma yorliq={yorliq} izoh="Kalkulyator ochiladi" onPress={onPress}>
      <Ikonka id="calc.calculator" olcham={22} />
    </DoiraTugma>
  );
}

interface DoiraProps extends TugmaProps {
  izoh: string;
  /** At the left end of the box, with a shadow. */
  chapda?: boolean;
  children: ReactNode;
}

function DoiraTugma({ yorliq, izoh, onPress, chapda = false, children }: DoiraProps) {
  const { r } = useTema();
  const hitSlop = useQutiKengaytmasi();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={yorliq}
      hitSlop={hitSlop}
      accessibilityHint={izoh}
      onPress={() => {
        klaviatura.yashir();
        onPress();
      }}
      style={({ pressed }) => [uslub.tugma, chapda && uslub.chapda, pressed && uslub.bosilgan]}
    >
      {({ pressed }) => (
        <View
          style={[
            uslub.doira,
            { backgroundColor: pressed ? r.urguDoira : r.urguYumshoq },
            chapda && { boxShadow: `0px 1px 3px ${r.urguTiniq}1F` },
          ]}
        >
          {children}
        </View>
      )}
    </Pressable>
  );
}

const DOIRA = 36;
const NISHON = 14;

const uslub = StyleSheet.create({
  belgi: { marginLeft: oraliq.md },
  xato: { marginTop: oraliq.xs },
  birlik: {
    alignSelf: "stretch",
    flexShrink: 0,
    minWidth: forma.birlikKenglik,
    // Inside the border of the box
    borderTopRightRadius: radius.md - 1,
    borderBottomRightRadius: radius.md - 1,
    paddingHorizontal: oraliq.sm,
    alignItems: "center",
    justifyContent: "center",
  },
  birlikMatn: { fontSize: shrift.matn.olcham - 1, textAlign: "center" },
  tugma: {
    width: ENG_KICHIK_BOSISH,
    alignSelf: "stretch",
    flexShrink: 0,
    alignItems: "center",
    justifyContent: "center",
  },
  chapda: { marginLeft: oraliq.xs },
  bosilgan: { transform: [{ scale: 0.9 }] },
  doira: {
    width: DOIRA,
    height: DOIRA,
    borderRadius: DOIRA / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  nishon: {
    position: "absolute",
    top: 24,
    left: 24,
    width: NISHON,
    height: NISHON,
    borderRadius: NISHON / 2,
    borderWidth: 1.5,
    alignItems: "center",
    justifyContent: "center",
  },
});
