import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { yolakMatnChapi } from "@/ui/charts/matnEni";
import { MeyorTikcha } from "./MeyorTikcha";

interface Props {
  /** Of its norm tick. */
  kalit: string;
  /** Null draws no filling. */
  qiymat: number | null;
  /** The value at full width. */
  max: number;
  meyor: number | null;
  meyorIzoh?: string;
  meyorRang?: string;
  rangi: string;
  shaffof?: number;
  /** Colour behind the filling. */
  trek?: string;
  balandlik: number;
  /** Measured here unless a list with many bars tells it. */
  eni?: number;
  /** Without `hammasi` only the filling's right end is round. */
  burchak: { radius: number; hammasi?: boolean };
  chiqish?: number;
  ichki?: number;
  matnChekka?: number;
  /** The text goes beside a filling that is too short for it. */
  matnTashqarida?: boolean;
  children?: ReactNode;
}

/** A horizontal bar: how much, against the norm, with the value written on it. */
export function Yolak(h: Props) {
  const { qiymat, max, meyor, balandlik, burchak, matnChekka = 0, matnTashqarida = false, children } = h;
  const [oz, setOz] = useState(0);
  const eni = h.eni ?? oz;
  const [matnEni, setMatnEni] = useState(0);
  const ulush = (x: number) => (max > 0 ? Math.max(0, Math.min(1, x / max)) : 0);
  const { radius, hammasi = false } = burchak;
  const chapRadius = hammasi ? radius : 0;
  const tashqarida =
    matnTashqarida && qiymat != null ? yolakMatnChapi(ulush(qiymat) * eni, matnEni, matnChekka) : matnChekka;
  // Beside the filling, but never past the bar
  const matnChapi = Math.max(0, Math.min(tashqarida, eni - matnEni));
  return (
    <View
      onLayout={h.eni === undefined ? (e) => setOz(e.nativeEvent.layout.width) : undefined}
      style={[
        { height: balandlik },
        h.trek !== undefined && { backgroundColor: h.trek, borderRadius: radius },
      ]}
    >
      {qiymat != null && (
        <View
          style={{
            width: `${ulush(qiymat) * 100}%`,
            height: balandlik,
            backgroundColor: h.rangi,
            opacity: h.shaffof,
            borderTopLeftRadius: chapRadius,
            borderBottomLeftRadius: chapRadius,
            borderTopRightRadius: radius,
            borderBottomRightRadius: radius,
          }}
        />
      )}
      {meyor != null && eni > 0 && (
        <MeyorTikcha
          kalit={h.kalit}
          chap={ulush(meyor) * eni}
          eni={eni}
          balandlik={balandlik}
          izoh={h.meyorIzoh ?? "me'yor"}
          chiqish={h.chiqish}
          ichki={h.ichki}
          rang={h.meyorRang}
        />
      )}
      {children && (
        <View style={[uslub.matnJoyi, { right: matnChekka, transform: [{ translateX: matnChapi }] }]}>
          <View onLayout={matnTashqarida ? (e) => setMatnEni(e.nativeEvent.layout.width) : undefined}>
            {children}
          </View>
        </View>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  matnJoyi: {
    position: "absolute",
    zIndex: 1,
    // Moved by a transform: a place of its own would narrow the text that it is worked out from
    left: 0,
    top: 0,
    bottom: 0,
    justifyContent: "center",
    alignItems: "flex-start",
    pointerEvents: "none",
  },
});
