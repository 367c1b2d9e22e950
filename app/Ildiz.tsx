import { Text, View } from "react-native";

export function Ildiz() {
  return (
    <View>
      <Text>Salom</Text>
    </View>
  );
}
