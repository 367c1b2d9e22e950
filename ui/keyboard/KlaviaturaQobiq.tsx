import { type ReactNode, useCallback, useEffect, useRef, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { klaviaturaKesishmasi } from "./fokusHisobi";
import { useKlaviatura } from "./klaviatura";
import { ekrandaOlcha } from "./olchash";

/** Fills its parent and keeps its content above the keyboard. */
export function KlaviaturaQobiq({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { tepa } = useKlaviatura();
  const quti = useRef<View>(null);
  const [past, setPast] = useState(0);

  const olcha = useCallback(() => {
    if (tepa == null) setPast(0);
    else ekrandaOlcha(quti.current, (y, boyi) => setPast(klaviaturaKesishmasi(y + boyi, tepa)));
  }, [tepa]);
  useEffect(olcha, [olcha]);

  return (
    <View ref={quti} onLayout={olcha} style={[{ flex: 1 }, style, { paddingBottom: past }]}>
      {children}
    </View>
  );
}
