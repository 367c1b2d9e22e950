/*
 * Shows a picture cover inside three round frames: with a bundled picture, with a uri next to a
 * path, and with no source at all. An info card stands above them.
 */
import { View } from "react-native";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { PNG_MANBALAR } from "@/ui/icons/rasmlar";
import { Info } from "@/ui/kit/Info";
import { RasmQoplama } from "@/ui/kit/RasmQoplama";
import { useTema } from "@/ui/theme/tema";

export default function Rasmlar() {
  const { r } = useTema();
  // A radius of 32 is half of 64, which makes a circle, and the hidden overflow clips the picture
  // to it.
  const doira = {
    width: 64,
    height: 64,
    borderRadius: 32,
    overflow: "hidden",
    backgroundColor: r.urguYumshoq,
  } as const;
  // The cast holds just for entries that are objects with a uri; a numeric asset id would give
  // undefined.
  const manzil = (id: keyof typeof PNG_MANBALAR) => (PNG_MANBALAR[id] as { uri: string }).uri;
  return (
    <Namunalar>
      <Info matn="Partiya yopilgach uni qayta ochib bo'lmaydi. Avval barcha xarajatlar kiritilganini tekshiring." />
      <Namuna nom="RasmQoplama">
        <View style={{ flexDirection: "row", gap: 12 }}>
          <View style={doira}>
            <RasmQoplama rasm={manzil("revavez.rooster")} />
          </View>
          <View style={doira}>
            <RasmQoplama uri={manzil("chick")} rasm="/yoq" />
          </View>
          <View style={doira}>
            <RasmQoplama />
          </View>
        </View>
      </Namuna>
    </Namunalar>
  );
}
