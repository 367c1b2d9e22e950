import { StyleSheet, View } from "react-native";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  kun: number;
  jarayonKun: number;
  otgan: boolean;
}

/** How much of the incubation has passed. */
export function KunChizigi({ kun, jarayonKun, otgan }: Props) {
  const { r } = useTema();
  const ulush = jarayonKun > 0 ? Math.min(1, Math.max(0, kun / jarayonKun)) : 0;
  return (
    <View style={[uslub.chiziq, { backgroundColor: r.grafikTor }]}>
      <View style={[uslub.toldi, { width: `${ulush * 100}%`, backgroundColor: otgan ? r.yomon : r.urgu }]} />
    </View>
  );
}

const uslub = StyleSheet.create({
  chiziq: { height: 4, borderRadius: 2, marginTop: oraliq.sm, overflow: "hidden" },
  toldi: { height: 4, borderRadius: 2 },
});
