/*
 * Catches a failure in drawing its children and shows a message with a retry button in their
 * place. One flag decides which of the two is drawn: a failure sets it, the button clears it.
 */
import { Component, type ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { useElon } from "./elon";
import { MatnTugma } from "./MatnTugma";

const CHIZILMADI = "Bu qismni ko'rsatib bo'lmadi";

interface Props {
  children?: ReactNode;
  /** Of the message. */
  style?: StyleProp<ViewStyle>;
}

/** Holds a part of the screen: when drawing it fails, only that part gives way to a message. */
export class XatoChegarasi extends Component<Props, { xato: boolean }> {
  override state = { xato: false };

  /**
   * React calls this when a descendant throws while rendering, but not for errors in event
   * handlers or in asynchronous code.
   */
  static getDerivedStateFromError() {
    return { xato: true };
  }

  override render() {
    if (!this.state.xato) return this.props.children;
    return <ChizilmaganQism style={this.props.style} onQayta={() => this.setState({ xato: false })} />;
  }
}

/**
 * A function component of its own, since a class can't call hooks.
 */
function ChizilmaganQism({ style, onQayta }: Pick<Props, "style"> & { onQayta: () => void }) {
  const { u } = useTema();
  useElon(CHIZILMADI);
  return (
    <View role="status" style={[u.markaz, style]}>
      <Text style={u.matn}>{CHIZILMADI}</Text>
      <MatnTugma markazda matn="Qayta urinish" onPress={onQayta} />
    </View>
  );
}
