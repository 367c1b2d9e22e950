import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { DiagonalGradient } from "@/ui/kit/DiagonalGradient";
import { RasmQoplama } from "@/ui/kit/RasmQoplama";
import { Text } from "@/ui/theme/Text";
import { useDoiraTema } from "./doiraTemasi";
import { xojalikBoshHarflari, xojalikRangi } from "./qiyofa";

/** As much of a farm as its circle shows. */
export interface DoiraXojaligi {
  id: string;
  nom: string;
  rang?: string | null;
  rasm?: string | null;
}

interface Props {
  x: DoiraXojaligi;
  tanlangan: boolean;
  olcham: number;
  /** Of the ring, and of the band between it and the face. */
  qalinlik: number;
  shrift: number;
  /** A picture on the phone. */
  uri?: string | null;
}

/** The face of a farm: its photo, or its initials in its colour. */
export function DoiraTana({ x, tanlangan, olcham, qalinlik, shrift, uri }: Props) {
  const d = useDoiraTema();
  const { fon, matn, halqa } = d.ranglar[xojalikRangi(x)];
  const ichkari = 2 * qalinlik;
  return (
    <Disk olcham={olcham} style={{ backgroundColor: d.halqaKul }}>
      {tanlangan && <DiagonalGradient ranglar={[halqa[0], halqa[1], halqa[0]]} />}
      <Disk olcham={olcham - ichkari} style={{ backgroundColor: d.varaq }}>
        <Disk olcham={olcham - 2 * ichkari} style={{ backgroundColor: fon }}>
          <Text allowFontScaling={false} style={[uslub.harflar, { fontSize: shrift, color: matn }]}>
            {xojalikBoshHarflari(x.nom)}
          </Text>
          <RasmQoplama rasm={x.rasm} uri={uri} />
        </Disk>
      </Disk>
    </Disk>
  );
}

interface DiskProps {
  olcham: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A round frame that cuts off what lies outside. */
export const Disk = ({ olcham, style, children }: DiskProps) => (
  <View style={[uslub.disk, { width: olcham, height: olcham, borderRadius: olcham / 2 }, style]}>
    {children}
  </View>
);

const uslub = StyleSheet.create({
  disk: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  harflar: { fontWeight: "800" },
});
