import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { FotoQatori } from "./FotoQatori";

interface Props {
  fotolar: readonly { id: string }[];
  /** The path of one photo on the server. */
  yoli: (fotoId: string) => string;
}

/** The photos of a record under their own heading. */
export function FotoHisobot({ fotolar, yoli }: Props) {
  const { u } = useTema();
  if (fotolar.length === 0) return null;
  return (
    <View style={uslub.bolim}>
      <View style={[u.qator, uslub.boshi]}>
        <Text accessibilityRole="header" style={[u.matnQalin, uslub.sarlavha]}>
          Foto hisobot
        </Text>
        <Text style={u.izoh}>{`${fotolar.length} ta`}</Text>
      </View>
      <FotoQatori fotolar={fotolar} yoli={yoli} nom="foto" />
    </View>
  );
}

const uslub = StyleSheet.create({
  bolim: { gap: oraliq.sm },
  boshi: { justifyContent: "space-between" },
  sarlavha: { fontSize: 17 },
});
