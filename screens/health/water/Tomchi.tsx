import { useId } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { Defs, Ellipse, LinearGradient, Path, Stop, Svg, Text as SvgMatn } from "react-native-svg";
import { useTema } from "@/ui/theme/tema";
import { shriftOilasi } from "@/ui/theme/yozuvlar";

export interface TomchiProps {
  rang: string;
  olcham: number;
  /** The course's letter. */
  harf?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** The mark of an additive. */
export function Tomchi({ rang, olcham, harf, style }: TomchiProps) {
  const { r } = useTema();
  const id = useId();
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={style}>
      <Svg width={olcham} height={Math.round(olcham * 1.25)} viewBox="0 0 24 30">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset={0} stopColor={rang} stopOpacity={0.78} />
            <Stop offset={1} stopColor={rang} />
          </LinearGradient>
        </Defs>
        <Path d="M12 1C12 1 3 12 3 19.5a9 9 0 0 0 18 0C21 12 12 1 12 1Z" fill={`url(#${id})`} />
        <Ellipse
          cx={8.4}
          cy={17}
          rx={1.9}
          ry={3.4}
          transform="rotate(14 8.4 17)"
          fill={r.urguUstidagiMatn}
          fillOpacity={0.55}
        />
        {harf ? (
          <SvgMatn
            x={13}
            y={24}
            textAnchor="middle"
            fontFamily={shriftOilasi.kuchli}
            fontSize={10}
            fontWeight="800"
            fill={r.urguUstidagiMatn}
          >
            {harf}
          </SvgMatn>
        ) : null}
      </Svg>
    </View>
  );
}
