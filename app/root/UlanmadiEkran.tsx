import { Pressable, StyleSheet, View } from "react-native";
import { useOflaynChiqish } from "@/ui/kit/useOflaynChiqish";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { Brend } from "@/ui/page/Brend";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { TemaFon } from "./TemaFon";

/** The start failed for lack of the server, and no copy of the profile was at hand. */
export function UlanmadiEkran({
  xabar,
  onQayta,
  chiq,
}: {
  xabar: string;
  onQayta: () => void;
  chiq: () => Promise<void>;
}) {
  const { u } = useTema();
  const { boshla, varaq } = useOflaynChiqish(chiq);
  return (
    <TemaFon style={uslub.markaz}>
      <View style={uslub.brend}>
        <Brend />
      </View>
      <XatoKarta xabar={xabar} onQayta={onQayta} />
      <Pressable
        accessibilityRole="button"
        onPress={() => boshla(() => void chiq())}
        style={[u.matnTugma, uslub.havola]}
      >
        <Text style={u.matnTugmaMatn}>Boshqa hisob bilan kirish</Text>
      </Pressable>
      {varaq}
    </TemaFon>
  );
}

const uslub = StyleSheet.create({
  markaz: { justifyContent: "center", padding: oraliq.lg, gap: oraliq.lg },
  brend: { alignItems: "center" },
  havola: { alignSelf: "center" },
});
