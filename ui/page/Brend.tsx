import { useWindowDimensions, View } from "react-native";
import { MiniTuxum } from "@/ui/egg/MiniTuxum";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { brendRang, mobil, shrift } from "@/ui/theme/tokenlar";

const TOR_EKRAN = 360;

interface Props {
  katta?: boolean;
  /** With the small egg that shows while the app is offline. */
  oflaynBelgi?: boolean;
}

export function Brend({ katta = false, oflaynBelgi = false }: Props) {
  const { r } = useTema();
  const tor = useWindowDimensions().width < TOR_EKRAN;
  const [asosiy, qoshimcha] = katta
    ? [shrift.sarlavha.olcham, shrift.sarlavha.olcham]
    : tor
      ? [mobil.logoTor, mobil.logoQoshimchaTor]
      : [mobil.logo, mobil.logoQoshimcha];
  const logo = (
    <Text
      accessibilityRole="header"
      numberOfLines={1}
      style={{ fontSize: asosiy, fontWeight: "800", letterSpacing: -0.5, color: brendRang }}
    >
      vexora
      <Text style={{ fontSize: qoshimcha, color: r.matn }}> poultry</Text>
    </Text>
  );
  if (!oflaynBelgi) return logo;
  return (
    <View>
      {logo}
      <MiniTuxum />
    </View>
  );
}
