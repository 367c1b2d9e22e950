import { Pressable, StyleSheet, View } from "react-native";
import { JADVAL_GURUHLARI, type JadvalGuruhi } from "@/data/analytics/kunJadvali";
import { Glif } from "@/ui/kit/Glif";
import { Parda } from "@/ui/kit/Parda";
import { TemaModal } from "@/ui/kit/TemaModal";
import { ENG_KICHIK_BOSISH, maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";

const o = maketOlcham.jadval;

interface Props {
  /** Null while it is closed. */
  joy: { x: number; y: number } | null;
  tanlangan: JadvalGuruhi;
  onTanla: (guruh: JadvalGuruhi) => void;
  /** Missing where the unit's money may not be seen. */
  onPul?: () => void;
  onYop: () => void;
}

/** Which section the chart shows. */
export function GuruhMenyusi({ joy, tanlangan, onTanla, onPul, onYop }: Props) {
  const { r } = useTema();
  return (
    <TemaModal visible={joy != null} transparent statusBarTranslucent onRequestClose={onYop}>
      <Parda yorliq="Menyuni yopish" onPress={onYop} />
      <View
        accessibilityRole="menu"
        style={[uslub.menyu, { left: joy?.x, top: joy?.y, backgroundColor: r.karta, borderColor: r.chiziq }]}
      >
        {JADVAL_GURUHLARI.map(({ kalit, nom }) => (
          <Qator key={kalit} nom={nom} tanlangan={kalit === tanlangan} onPress={() => onTanla(kalit)} />
        ))}
        {onPul && <Qator nom="Pul" onPress={onPul} />}
      </View>
    </TemaModal>
  );
}

interface QatorProps {
  nom: string;
  tanlangan?: boolean;
  onPress: () => void;
}

function Qator({ nom, tanlangan = false, onPress }: QatorProps) {
  const { r } = useTema();
  return (
    <Pressable
      accessibilityRole="menuitem"
      aria-selected={tanlangan}
      onPress={onPress}
      style={({ pressed }) => [uslub.qator, pressed && { backgroundColor: r.belgilangan }]}
    >
      <View style={uslub.belgi}>{tanlangan && <Glif nom="check" olcham={o.menyuCheck} rang={r.urgu} />}</View>
      <Text style={[maketMatn(tanlangan ? "menyuTanlangan" : "menyuQator"), { color: r.matn }]}>{nom}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  menyu: {
    position: "absolute",
    width: o.menyuEni,
    borderRadius: o.menyuRadius,
    borderWidth: 1,
    paddingVertical: 4,
    boxShadow: `0px ${o.menyuSoyaY}px ${o.menyuSoyaR}px rgba(0, 0, 0, ${o.menyuSoyaShaffof})`,
  },
  qator: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: ENG_KICHIK_BOSISH,
    paddingLeft: o.menyuPadChap,
    paddingRight: o.menyuPadOng,
  },
  belgi: { width: o.menyuBelgi },
});
