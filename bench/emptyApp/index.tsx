import "@react-native-community/netinfo";
import "react-native-svg";
import { registerRootComponent } from "expo";
import { Text } from "react-native";
import Animated from "react-native-reanimated";
import { SafeAreaProvider } from "react-native-safe-area-context";

/** The least that an app of these libraries can be: what the real one is measured against. */
function Bosh() {
  return (
    <SafeAreaProvider>
      <Animated.View>
        <Text>Salom</Text>
      </Animated.View>
    </SafeAreaProvider>
  );
}

registerRootComponent(Bosh);
