/*
 * Puts the egg indicators on a page that can be pulled to refresh, with buttons that send network
 * signals by hand. The refresh count lives in the outer component, which gives the same refresh
 * function to the pull wrapper and to the error card. The inner component draws the scroll view
 * and connects it to the wrapper through a hook.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { tarmoqSignal } from "@/data/net/tarmoq";
import { TARMOQ_XATO_XABARI } from "@/data/net/xato";
import { HeroTuxumBelgi } from "@/ui/egg/HeroTuxumBelgi";
import { MiniTuxum } from "@/ui/egg/MiniTuxum";
import { TortishQobiq } from "@/ui/egg/TortishQobiq";
import { useTortishScroll } from "@/ui/egg/tortishScroll";
import { Namuna } from "@/ui/gallery/namuna";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

export default function Tuxumlar() {
  const [soni, setSoni] = useState(0);
  // The updater form counts correctly even when two refreshes come before a render. The promise
  // resolves at once, so a pull has nothing to wait for.
  const yangila = async () => setSoni((oldingi) => oldingi + 1);
  // Tana is a component of its own so that its useTortishScroll call runs below TortishQobiq in
  // the tree.
  return (
    <TortishQobiq tortish={yangila}>
      <Tana soni={soni} yangila={yangila} />
    </TortishQobiq>
  );
}

/** The eggs appear ten seconds after "Uzilsin". */
function Tana({ soni, yangila }: { soni: number; yangila: () => void }) {
  const { u } = useTema();
  const [karta, setKarta] = useState(false);
  // The minimum height of 1100 leaves something to scroll on a phone screen even without the error
  // card, and a throttle of 16 ms gives about one scroll event per frame at 60 Hz.
  return (
    <ScrollView
      {...useTortishScroll()}
      scrollEventThrottle={16}
      contentContainerStyle={[u.ekranIchi, { minHeight: 1100 }]}
    >
      <View style={{ flexDirection: "row", gap: 8 }}>
        <AsosiyTugma matn="Uzilsin" onPress={() => tarmoqSignal({ tur: "os", ulangan: false })} />
        <AsosiyTugma matn="Ulansin" onPress={() => tarmoqSignal({ tur: "probaOk", vaqt: 0 })} />
        <AsosiyTugma matn="Karta" onPress={() => setKarta(!karta)} />
      </View>
      <Text style={u.matn}>Yangilandi: {soni}</Text>
      <Namuna nom="HeroTuxumBelgi">
        <View style={{ flexDirection: "row", alignItems: "flex-end", gap: 24 }}>
          <HeroTuxumBelgi jonzot="revavez.hen.hero" olcham={86} />
          <HeroTuxumBelgi jonzot="revavez.chick.hero" olcham={56} />
        </View>
      </Namuna>
      <Namuna nom="MiniTuxum">
        <View style={{ alignSelf: "flex-start" }}>
          <Text style={u.bolimSarlavha}>Vexora</Text>
          <MiniTuxum />
        </View>
      </Namuna>
      {karta && <XatoKarta xabar={TARMOQ_XATO_XABARI} onQayta={yangila} />}
    </ScrollView>
  );
}
