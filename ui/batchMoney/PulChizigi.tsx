import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface Props {
  /** Null or 0 leaves the track empty. */
  ulush: number | null;
  rang?: string;
  trek: string;
  /** The least width of a filled part. */
  engKam?: number;
  style?: StyleProp<ViewStyle>;
}

/** A share as a bar on its track. */
export function PulChizigi({ ulush, rang, trek, engKam, style }: Props) {
  return (
    <View style={[uslub.trek, { backgroundColor: trek }, style]}>
      {ulush != null && ulush > 0 && (
        <View style={[uslub.tola, { width: `${ulush * 100}%`, minWidth: engKam, backgroundColor: rang }]} />
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  trek: { height: 10, borderRadius: 5, overflow: "hidden" },
  tola: { height: "100%", borderRadius: 5 },
});
