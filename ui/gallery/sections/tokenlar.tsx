/*
 * Shows the theme's text styles, a text input and a swatch for each colour name. Styles and
 * colours come from the current theme, so switching the mode repaints the same page.
 */
import { View } from "react-native";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { type RangNomi, temaRang } from "@/ui/theme/tokenlar";

/**
 * Names are read from the light palette, while the swatches take their values from the active one,
 * so both need the same keys. The cast is needed because Object.keys returns plain strings.
 */
const ranglar = Object.keys(temaRang.yorug) as RangNomi[];

export default function Tokenlar() {
  const { r, u } = useTema();
  // A width of 25% puts four swatches in a row. The border keeps a swatch visible when its colour
  // equals the background.
  return (
    <Namunalar>
      <Namuna nom="Text">
        <Text style={u.sarlavha}>Sarlavha oʻgʻ 1 234 567</Text>
        <Text style={u.bolimSarlavha}>Bo'lim sarlavhasi</Text>
        <Text style={u.matnQalin}>Qalin matn, Пар. 12,5 kg</Text>
        <Text style={u.matn}>
          Oddiy matn <Text style={{ fontWeight: "800" }}>kuchli, ichida</Text> va davomi
        </Text>
        <Text style={u.izoh}>Izoh matni</Text>
        <Text style={[maketMatn("kechaSon"), { color: r.matn }]}>48 215 oʻgʻ</Text>
        <Text style={[maketMatn("label"), { color: r.matn2 }]}>Yorliq</Text>
        <TextInput placeholder="Yozing" style={[u.karta, u.matn]} />
      </Namuna>
      <Namuna nom="Ranglar">
        <View style={{ flexDirection: "row", flexWrap: "wrap" }}>
          {ranglar.map((nom) => (
            <View key={nom} style={{ width: "25%", padding: 2 }}>
              <View style={{ height: 22, backgroundColor: r[nom], borderWidth: 1, borderColor: r.chiziq }} />
              <Text style={{ fontSize: 8, color: r.matn2 }} numberOfLines={1}>
                {nom}
              </Text>
            </View>
          ))}
        </View>
      </Namuna>
    </Namunalar>
  );
}
