import { StyleSheet, View } from "react-native";
import { Circle, Svg } from "react-native-svg";
import { RasmQoplama } from "@/ui/kit/RasmQoplama";
import { Text } from "@/ui/theme/Text";
import { Disk } from "./DoiraTana";
import { useDoiraTema } from "./doiraTemasi";
import { yoshHalqaTon, yoshHalqaUlushi } from "./qiyofa";

const OLCHAM = 58;
const QUTI = 64;
const RADIUS = 26;
const QALINLIK = 8;
const AYLANA = 2 * Math.PI * RADIUS;

/** How far a batch is on its way to the slaughter, around its photo or its age in days. */
export function YoshHalqa({ yosh, rasm }: { yosh: number | null; rasm?: string | null }) {
  const d = useDoiraTema();
  const ulush = yoshHalqaUlushi(yosh);
  const markaz = QUTI / 2;
  const doira = { cx: markaz, cy: markaz, r: RADIUS, fill: "none", strokeWidth: QALINLIK };
  return (
    <View style={uslub.quti}>
      <Svg width={OLCHAM} height={OLCHAM} viewBox={`0 0 ${QUTI} ${QUTI}`} style={StyleSheet.absoluteFill}>
        <Circle {...doira} stroke={d.yoshTrek} />
        {ulush > 0 && (
          <Circle
            {...doira}
            stroke={yoshHalqaTon(yosh) === "katta" ? d.yoshKatta : d.yoshYosh}
            strokeLinecap="round"
            strokeDasharray={[ulush * AYLANA, AYLANA]}
            // An arc begins at the right; the age is read from the top
            transform={`rotate(-90 ${markaz} ${markaz})`}
          />
        )}
      </Svg>
      {rasm && (
        <Disk olcham={40}>
          <RasmQoplama rasm={rasm} />
        </Disk>
      )}
      {!(rasm && yosh == null) && (
        <View style={rasm && [uslub.belgi, { backgroundColor: d.karta }]}>
          <Text allowFontScaling={false} style={[uslub.yosh, { color: d.matn }, rasm && uslub.kichikYosh]}>
            {yosh ?? "—"}
          </Text>
        </View>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  quti: { width: OLCHAM, height: OLCHAM, alignItems: "center", justifyContent: "center" },
  belgi: {
    position: "absolute",
    right: -4,
    bottom: -2,
    minWidth: 22,
    borderRadius: 11,
    paddingHorizontal: 5,
    paddingVertical: 1,
    alignItems: "center",
  },
  yosh: { fontSize: 18, fontWeight: "800", fontVariant: ["tabular-nums"] },
  kichikYosh: { fontSize: 13 },
});
