/*
 * Shows a short text in a rounded chip coloured by its state. The state picks the background and
 * text colours together, and also the sign that `chipYozuvi` joins to the text, so the meaning
 * doesn't rest on colour alone. Sizes pass through an optional scale before use.
 */
import { StyleSheet, View } from "react-native";
import type { MeyorRangi } from "@/domain/core/turlar";
import { maketOlcham, radius } from "@/ui/theme/olchamlar";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { maketShrift } from "@/ui/theme/yozuvlar";
import { chipYozuvi, holatBelgisi } from "./belgilar";

interface Props {
  holat: MeyorRangi | null | undefined;
  matn: string;
  /** Scales sizes, where a whole panel is fitted to the screen. */
  o?: (olcham: number) => number;
}

function ranglari(r: TemaRanglari, holat: Props["holat"]): { fon: string; matn: string; chegara?: string } {
  switch (holat) {
    case "yashil":
      return { fon: r.yaxshiYumshoq, matn: r.yaxshi };
    case "sariq":
      return { fon: r.ogohYumshoq, matn: r.ogohMatn };
    case "qizil":
      return { fon: r.yomonYumshoq, matn: r.yomon };
    // Null and undefined land here. The background is the card's own colour, so this is the only
    // case with a border, without which the chip would not stand out.
    default:
      return { fon: r.karta, matn: r.matn, chegara: r.chiziq };
  }
}

/** How a value stands against its norm. Without a state the text stays as it is. */
export function HolatChipi({ holat, matn, o }: Props) {
  // Scales the padding and the font size, but not the border. A scale of one half turns a padding
  // of 10 into 5; without a scale sizes stay as they are.
  const olcham = (x: number) => (o ? o(x) : x);
  const { r } = useTema();
  const rang = ranglari(r, holat);
  // The tick is set here for green; the other states take their sign from `holatBelgisi`.
  const belgi = holat === "yashil" ? "✓" : holatBelgisi(holat);
  return (
    <View
      style={[
        uslub.chip,
        {
          paddingHorizontal: olcham(maketOlcham.chip.padH),
          paddingVertical: olcham(maketOlcham.chip.padV),
          backgroundColor: rang.fon,
        },
        rang.chegara !== undefined && { borderWidth: 1, borderColor: rang.chegara },
      ]}
    >
      <Text
        numberOfLines={1}
        style={[maketMatn("chip"), { fontSize: olcham(maketShrift.chip.olcham), color: rang.matn }]}
      >
        {holat ? chipYozuvi(holat, belgi, matn) : matn}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  chip: { alignSelf: "flex-start", borderRadius: radius.toliq },
});
