import { View } from "react-native";
import { useTema } from "@/ui/theme/tema";
import { maketOlcham } from "@/ui/theme/tokenlar";

const { tutqichEni, tutqichH, tutqichRadius } = maketOlcham.kalendar;

/** The grab handle of a calendar sheet. */
export function Tutqich() {
  const { r } = useTema();
  return (
    <View
      style={{
        width: tutqichEni,
        height: tutqichH,
        borderRadius: tutqichRadius,
        backgroundColor: r.chiziq,
        alignSelf: "center",
      }}
    />
  );
}
