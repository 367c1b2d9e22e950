import { Pressable, StyleSheet, View } from "react-native";
import { Quti } from "@/ui/forms/Quti";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface QulfProps {
  sarlavha: string;
  qiymat: string;
  belgi: IkonkaId;
  birlik?: string;
}

/** A field that was filled in once and for all. */
export function QulfMaydon({ sarlavha, qiymat, belgi, birlik }: QulfProps) {
  const { r, u } = useTema();
  return (
    <View accessible accessibilityLabel={`${sarlavha}: ${qiymat}, qulflangan`}>
      <View style={uslub.yorliq}>
        <Text style={[u.matnQalin, uslub.qisiladi]}>
          {sarlavha}
          <Text style={{ color: r.yomon }}> *</Text>
        </Text>
        <Glif nom="lock" olcham={14} rang={r.matn2} />
        <Text style={u.izoh}>qulflangan</Text>
      </View>
      <Quti faol={false}>
        <BelgiChiz belgi={belgi} olcham={24} style={uslub.belgi} />
        <Text {...BITTA_QATOR} style={[u.matn, uslub.qiymat]}>
          Kiritilgan: <Text style={uslub.qalin}>{qiymat}</Text>
        </Text>
        {birlik ? (
          <Text style={[u.izoh, uslub.oxiri]}>{birlik}</Text>
        ) : (
          <Glif nom="lock" olcham={18} rang={r.matn2} style={uslub.oxiri} />
        )}
      </Quti>
    </View>
  );
}

interface ChipProps {
  ikonka: IkonkaId;
  matn: string;
  izoh?: string;
  tanlangan?: boolean;
  /** Without one the chip can't be pressed. */
  onPress?: () => void;
}

/** One way in which birds leave a batch. */
export function ChiqimChip({ ikonka, matn, izoh, tanlangan = false, onPress }: ChipProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={izoh ? `${matn} — ${izoh}` : matn}
      aria-selected={tanlangan}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        tanlangan
          ? { backgroundColor: r.urguYumshoq, borderColor: r.urgu }
          : { backgroundColor: r.karta, borderColor: r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <View style={uslub.chipBoshi}>
        <BelgiChiz belgi={ikonka} olcham={22} />
        <Text style={[u.matnQalin, uslub.chipMatni]}>{matn}</Text>
      </View>
      {izoh && <Text style={[u.izoh, uslub.chipIzohi]}>{izoh}</Text>}
    </Pressable>
  );
}

/** Stands beside a figure that nobody types in. */
export function OziHisob() {
  const { r } = useTema();
  return (
    <View style={[uslub.ozi, { backgroundColor: r.axborotYumshoq }]}>
      <Text style={[uslub.oziMatni, { color: r.axborot }]}>o'zi hisoblanadi</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  yorliq: { flexDirection: "row", alignItems: "center", gap: oraliq.xs, marginBottom: oraliq.sm },
  qisiladi: { flex: 1 },
  belgi: { marginLeft: oraliq.md },
  qiymat: { flex: 1, marginHorizontal: oraliq.md },
  qalin: { fontWeight: "700" },
  oxiri: { marginRight: oraliq.md },
  chip: {
    flexGrow: 1,
    flexBasis: 96,
    minHeight: ENG_KICHIK_BOSISH,
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: radius.md,
    padding: oraliq.sm,
  },
  chipBoshi: { flexDirection: "row", alignItems: "center", gap: oraliq.xs },
  chipMatni: { fontSize: 15, flexShrink: 1 },
  chipIzohi: { fontSize: 11 },
  ozi: { borderRadius: radius.sm, paddingHorizontal: oraliq.sm, paddingVertical: 2 },
  oziMatni: { fontSize: 11, fontWeight: "700" },
});
