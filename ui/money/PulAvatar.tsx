import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PUL_AVATAR_RANGLARI, pulAvatarBoshHarf, pulAvatarRangIndeksi } from "./avatar";
import { tizim } from "./tokenlar";

interface Props {
  ism: string;
  /** In place of the initials. */
  harf?: string;
  olcham?: number;
}

/** A circle with a name's initials, always in the same colours for that name. */
export function PulAvatar({ ism, harf = pulAvatarBoshHarf(ism), olcham = 56 }: Props) {
  const { r } = useTema();
  const [fon, matn] = PUL_AVATAR_RANGLARI[pulAvatarRangIndeksi(ism)]!;
  return (
    <View
      accessible
      accessibilityLabel={ism}
      style={[
        uslub.doira,
        { width: olcham, height: olcham, borderRadius: olcham / 2, backgroundColor: r[fon] },
      ]}
    >
      {/* The circle doesn't grow with the system's font size */}
      <Text
        allowFontScaling={false}
        style={[tizim("600"), { fontSize: Math.round(olcham * 0.36), color: r[matn] }]}
      >
        {harf}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({ doira: { alignItems: "center", justifyContent: "center" } });
