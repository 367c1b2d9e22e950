import { Pressable, StyleSheet, View } from "react-native";
import { havolalar } from "@/platform/havolalar";
import { sozlama } from "@/platform/sozlama";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

export const MAXFIYLIK_URL = `${sozlama.saytManzil ?? ""}/maxfiylik`;

/** The label of the consent checkbox at sign-in. */
export function RozilikMatni() {
  const { r, u } = useTema();
  return (
    <View style={uslub.qator}>
      <Pressable
        accessibilityRole="link"
        onPress={() => {
          // Without a browser the consent can still be given.
          havolalar.och(MAXFIYLIK_URL).catch(() => {});
        }}
        style={uslub.havola}
      >
        <Text style={[u.matn, uslub.havolaMatni, { color: r.urguMatn }]}>Maxfiylik siyosatini</Text>
      </Pressable>
      <Text style={u.matn}>qabul qilaman</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: oraliq.xs },
  havola: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center" },
  havolaMatni: { textDecorationLine: "underline" },
});
