import { useWindowDimensions, View } from "react-native";
import { MiniTuxum } from "@/ui/egg/MiniTuxum";
import { ShriftChegarasi, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { brendRang, mobil, shrift } from "@/ui/theme/tokenlar";

const TOR_EKRAN = 360;
/** Larger letters would push the logo over the bell beside it. */
const ENG_KATTA_SHRIFT = 1.3;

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
    <ShriftChegarasi value={ENG_KATTA_SHRIFT}>
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        style={{ fontSize: asosiy, fontWeight: "800", letterSpacing: -0.5, color: brendRang }}
      >
        vexora
        <Text style={{ fontSize: qoshimcha, color: r.matn }}> poultry</Text>
      </Text>
    </ShriftChegarasi>
  );
  if (!oflaynBelgi) return logo;
  return (
    <View>
      {logo}
      <MiniTuxum />
    </View>
  );
}
