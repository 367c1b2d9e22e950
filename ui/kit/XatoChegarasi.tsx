import { Component, type ReactNode } from "react";
import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

interface Props {
  children?: ReactNode;
  /** Of the message. */
  style?: StyleProp<ViewStyle>;
}

/** Holds a part of the screen: when drawing it fails, only that part gives way to a message. */
export class XatoChegarasi extends Component<Props, { xato: boolean }> {
  override state = { xato: false };

  static getDerivedStateFromError() {
    return { xato: true };
  }

  override render() {
    if (!this.state.xato) return this.props.children;
    return <ChizilmaganQism style={this.props.style} onQayta={() => this.setState({ xato: false })} />;
  }
}

function ChizilmaganQism({ style, onQayta }: Pick<Props, "style"> & { onQayta: () => void }) {
  const { u } = useTema();
  return (
    <View style={[u.markaz, style]} accessibilityLiveRegion="polite">
      <Text style={u.matn}>Bu qismni ko'rsatib bo'lmadi</Text>
      <Pressable
        accessibilityRole="button"
        onPress={onQayta}
        style={({ pressed }) => [u.matnTugma, { alignSelf: "center" }, pressed && u.bosilgan]}
      >
        <Text style={u.matnTugmaMatn}>Qayta urinish</Text>
      </Pressable>
    </View>
  );
}
