import { useId } from "react";
import { StyleSheet, View } from "react-native";
import { Defs, Line, Pattern, Rect, Svg } from "react-native-svg";
import { type HeroKgYolagi, raqamlarQisqa } from "@/data/sales/mijozMatnlari";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  y: HeroKgYolagi;
  raqamlar: readonly string[];
}

/** The kilograms on the scale, and the part of them that a discount took off. */
export function KgYolak({ y, raqamlar }: Props) {
  const { r, u } = useTema();
  const { korinadi, qolgan } = raqamlarQisqa(raqamlar);
  const raqamMatni = `${korinadi.join(" · ")}${qolgan > 0 ? ` +${qolgan}` : ""}`;
  return (
    <View style={uslub.blok}>
      <View style={uslub.qator}>
        <Text style={[u.izoh, uslub.chap, { color: r.matn }]}>
          <Text style={uslub.qalin}>{y.tarozida}</Text> kg tarozida
        </Text>
        {y.hisobga != null && <Text style={[u.izoh, { color: r.matn }]}>{`${y.hisobga} kg hisobga`}</Text>}
        {y.aniqlanmadi && <Text style={[u.izoh, { color: r.pulAmber }]}>hisob kg aniqlanmadi</Text>}
      </View>
      <View aria-hidden style={uslub.yol}>
        <View style={[uslub.bolak, { flex: 1 - y.chegirmaUlush, backgroundColor: r.matn }]} />
        {y.chegirmaUlush > 0 && (
          <View style={[uslub.bolak, uslub.chegirma, { flex: y.chegirmaUlush }]}>
            <Shtrixlar rang={r.pulAmber} />
          </View>
        )}
      </View>
      {(raqamMatni !== "" || y.chegirma != null) && (
        <View style={uslub.qator}>
          <Text style={[u.izoh, uslub.chap]}>{raqamMatni}</Text>
          {y.chegirma != null && (
            <Text style={[u.izoh, uslub.qalin, { color: r.pulAmber }]}>{y.chegirma}</Text>
          )}
        </View>
      )}
    </View>
  );
}

function Shtrixlar({ rang }: { rang: string }) {
  const id = useId();
  return (
    <Svg width="100%" height="100%">
      <Defs>
        <Pattern id={id} width={5} height={5} patternUnits="userSpaceOnUse" patternTransform="rotate(45)">
          <Line x1={0} y1={0} x2={0} y2={5} stroke={rang} strokeWidth={2.5} />
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill={rang} fillOpacity={0.25} />
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

const uslub = StyleSheet.create({
  blok: { gap: oraliq.xs },
  qator: { flexDirection: "row", flexWrap: "wrap", columnGap: oraliq.sm },
  chap: { flexGrow: 1 },
  qalin: { fontWeight: "700" },
  yol: { flexDirection: "row", gap: 2, height: 6 },
  bolak: { height: 6, borderRadius: 3, overflow: "hidden" },
  chegirma: { minWidth: 14 },
});
