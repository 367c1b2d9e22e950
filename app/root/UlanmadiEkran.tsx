import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useOflaynChiqish } from "@/ui/kit/useOflaynChiqish";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { Brend } from "@/ui/page/Brend";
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
  const [chiqolmadi, setChiqolmadi] = useState(false);
  const chiqish = () => {
    setChiqolmadi(false);
    void chiq().catch(() => setChiqolmadi(true));
  };
  const { boshla, varaq } = useOflaynChiqish(chiqish);
  return (
    <TemaFon style={uslub.markaz}>
      <View style={uslub.brend}>
        <Brend />
      </View>
      <XatoKarta xabar={xabar} onQayta={onQayta} />
      <MatnTugma markazda matn="Boshqa hisob bilan kirish" onPress={() => boshla(chiqish)} />
      {chiqolmadi && <XabarQatori turi="xato" matn="Chiqib bo'lmadi — qayta urinib ko'ring" />}
      {varaq}
    </TemaFon>
  );
}

const uslub = StyleSheet.create({
  markaz: { justifyContent: "center", padding: oraliq.lg, gap: oraliq.lg },
  brend: { alignItems: "center" },
});
