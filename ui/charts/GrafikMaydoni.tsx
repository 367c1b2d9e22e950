import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";

/** Room of a chart: nothing is drawn before its width is known, and nothing that a narrower one couldn't hold. */
export function GrafikMaydoni({
  balandlik,
  engTor,
  children,
}: {
  balandlik: number;
  /** What stands beside the plot. */
  engTor: number;
  children: (eni: number) => ReactNode;
}) {
  const [eni, setEni] = useState(0);
  return (
    <View
      style={[uslub.maydon, { height: balandlik }]}
      onLayout={(hodisa) => setEni(hodisa.nativeEvent.layout.width)}
    >
      {eni > engTor && children(eni)}
    </View>
  );
}

const uslub = StyleSheet.create({ maydon: { width: "100%" } });
