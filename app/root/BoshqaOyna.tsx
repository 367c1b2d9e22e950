import { View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/** In a browser two windows would share one queue of unsent records. */
export function BoshqaOyna() {
  const { u } = useTema();
  return (
    <View style={[u.ekran, u.markaz]}>
      <Text style={u.matn}>Ilova boshqa oynada ochiq. Shu oynani yoping.</Text>
    </View>
  );
}
