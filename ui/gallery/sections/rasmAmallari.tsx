/*
 * Shows the photo action buttons twice: once wired to the real picker hook, so that a chosen
 * picture appears in the avatar above them, and once frozen in the busy and the offline states.
 * All three sets start from one object of common props and override parts of it.
 */
import { View } from "react-native";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { RasmAmallari } from "@/ui/photos/RasmAmallari";
import { useRasmTanlov } from "@/ui/photos/useRasm";
import { xojalikDoiraTema } from "@/ui/theme/palitralar";
import { useTema } from "@/ui/theme/tema";

const hech = () => {};

export default function RasmSahifasi() {
  const { rejim } = useTema();
  const { rasm, xato, ol, olib } = useRasmTanlov();
  const d = xojalikDoiraTema[rejim];
  // Colours follow the current light or dark mode; the live sample leaves them out and so shows
  // the component's defaults.
  const ranglar = { fon: d.tugmaKul, matn: d.matn, xavfli: d.xavfli };
  // Spread first at each use, because later props win: the live sample replaces bor, xato and onOl
  // with values from the hook.
  const holat = { bor: true, band: false, nofaol: false, xato: null, nom: "Oltin tuxum", onOl: hech };
  return (
    <Namunalar>
      <Namuna nom="Tanlangan rasm">
        <View style={{ alignItems: "center", gap: 12 }}>
          <AvatarInitsial ism="Botir Karimov" kalit="u1" olcham={92} uri={rasm?.uri ?? null} />
          <RasmAmallari {...holat} bor={rasm != null} xato={xato} onOl={ol} onOlib={olib} />
        </View>
      </Namuna>
      <Namuna nom="Yuborilmoqda, oflayn">
        <RasmAmallari {...holat} ranglar={ranglar} band onOlib={hech} />
        <RasmAmallari
          {...holat}
          ranglar={ranglar}
          nofaol
          xato="Internet kerak — bu amal navbatga tushmaydi"
          onOlib={hech}
        />
      </Namuna>
    </Namunalar>
  );
}
