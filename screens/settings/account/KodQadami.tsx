import { StyleSheet, View } from "react-native";
import { type KodMuddati, kodMuddatiOtdimi, kodTayyormi, qaytaYuborishHolati } from "@/data/session/telefon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { useHozir } from "./useHozir";

interface MuddatProps {
  vaqtlar: KodMuddati;
  band: boolean;
  onYana: () => void;
}

/** How long the code lives, and the button that asks for another one. */
export function KodMuddatiQatori({ vaqtlar, band, onYana }: MuddatProps) {
  const { u } = useTema();
  const hozir = useHozir();
  const { nofaol } = useNavbatsizAmalDarvozasi("sozlama");
  const { ochiq, matn } = qaytaYuborishHolati(vaqtlar.qaytaYuborish, hozir);
  return (
    <View style={uslub.qator}>
      <Text style={[u.izoh, uslub.holat]}>
        {kodMuddatiOtdimi(vaqtlar.muddat, hozir)
          ? "Kod muddati tugadi — yangi kod soʻrang"
          : "Kod shu raqamga yuborildi"}
      </Text>
      <MatnTugma matn={matn} ochiq={ochiq && !nofaol && !band} onPress={onYana} />
    </View>
  );
}

interface TugmaProps {
  kod: string;
  muddat: number;
  band: boolean;
  onPress: () => void;
}

export function KodTasdiqTugmasi({ kod, muddat, band, onPress }: TugmaProps) {
  const hozir = useHozir();
  return (
    <AsosiyTugma
      matn="Tasdiqlash"
      ikonka="check"
      navbatsiz="sozlama"
      ochiq={kodTayyormi(kod) && !kodMuddatiOtdimi(muddat, hozir)}
      yuklanmoqda={band}
      onPress={onPress}
    />
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: oraliq.md },
  holat: { flexGrow: 1, flexShrink: 1 },
});
