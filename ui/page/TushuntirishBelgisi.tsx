import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

interface Props {
  sarlavha: string;
  matn: string;
}

/** The small "i" beside a label. */
export function TushuntirishBelgisi({ sarlavha, matn }: Props) {
  const { r, u } = useTema();
  const [ochiq, setOchiq] = useState(false);
  const yop = () => setOchiq(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-label={`${sarlavha}: tushuntirish`}
        onPress={() => setOchiq(true)}
        style={({ pressed }) => [uslub.tugma, pressed && u.bosilgan]}
      >
        <Glif nom="information-outline" olcham={GLIF} rang={r.matn2} />
      </Pressable>
      <Varaq korinadi={ochiq} onYop={yop} cta={<AsosiyTugma matn="Tushunarli" onPress={yop} />}>
        <View style={uslub.bosh}>
          <Glif nom="information-outline" olcham={26} rang={r.urgu} />
          <Text accessibilityRole="header" style={[u.bolimSarlavha, uslub.sarlavha]}>
            {sarlavha}
          </Text>
        </View>
        <ScrollView style={uslub.matn}>
          <Text style={u.matn}>{matn}</Text>
        </ScrollView>
      </Varaq>
    </>
  );
}

const GLIF = 22;
/** The thumb's share around the glyph; it takes no room in the row. */
const CHET = (ENG_KICHIK_BOSISH - GLIF) / 2;

const uslub = StyleSheet.create({
  tugma: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    marginVertical: -CHET,
    marginLeft: oraliq.sm - CHET,
    marginRight: oraliq.xs - CHET,
  },
  bosh: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, marginBottom: oraliq.md },
  sarlavha: { flex: 1 },
  matn: { flexGrow: 0 },
});
