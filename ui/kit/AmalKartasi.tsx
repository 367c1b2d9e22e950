import { Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import type { NavbatsizAmal } from "@/ui/queue/navbatsizAmallar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, shrift } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import { OCHIRISH_IKONKASI } from "./olchamlar";
import type { AmalKartasiProps } from "./turlar";

const BELGI = 28;
const TOR_OYNA = 400;

export function AmalKartasi({ navbatsiz, ...karta }: AmalKartasiProps) {
  return navbatsiz ? (
    <NavbatsizAmalKartasi {...karta} navbatsiz={navbatsiz} />
  ) : (
    <AmalKartasiChiz {...karta} />
  );
}

function NavbatsizAmalKartasi({
  navbatsiz,
  ochiq = true,
  izoh,
  ...karta
}: AmalKartasiProps & { navbatsiz: NavbatsizAmal }) {
  const { nofaol, sabab } = useNavbatsizAmalDarvozasi(navbatsiz);
  return <AmalKartasiChiz {...karta} ochiq={ochiq && !nofaol} izoh={sabab ?? izoh} />;
}

function AmalKartasiChiz({
  belgi,
  ikonka,
  matn,
  onPress,
  ochiq = true,
  izoh,
  kundalik = false,
  ochirish = false,
}: AmalKartasiProps) {
  const { r, u } = useTema();
  const tor = useWindowDimensions().width < TOR_OYNA;
  const rasm = ochirish ? (
    <Glif nom={OCHIRISH_IKONKASI} olcham={BELGI} rang={ochiq ? r.yomon : r.matn3} />
  ) : (
    (ikonka || belgi) && <BelgiChiz belgi={ikonka || belgi} olcham={BELGI} />
  );
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      accessibilityHint={izoh}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [u.karta, u.amalKarta, pressed && u.bosilgan, !ochiq && u.ochiqKarta]}
    >
      {rasm && <View style={{ marginRight: kundalik ? oraliq.sm : oraliq.md }}>{rasm}</View>}
      <View style={uslub.matnlar}>
        <Text
          style={[
            kundalik ? u.matn : u.matnQalin,
            kundalik && tor && { fontSize: shrift.izoh.olcham },
            !ochiq && { color: r.matn3 },
          ]}
        >
          {matn}
        </Text>
        {izoh ? <Text style={u.izoh}>{izoh}</Text> : null}
      </View>
      {ochiq && <Glif nom="chevron-right" olcham={22} rang={r.matn2} />}
    </Pressable>
  );
}

const uslub = StyleSheet.create({ matnlar: { flex: 1 } });
