import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { VetMalumotnomasi } from "@/data/health/javoblar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { Plitka } from "@/ui/kit/Plitka";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { podaMatni } from "./yozuvFormasi";

interface Props {
  podalar: VetMalumotnomasi["podalar"];
  tanlangan: string | null;
  /** The flock that the user works on today. */
  bugundan: string | null;
  onTanla: (id: string) => void;
}

/** The flock of a record: mostly the one at hand, so it shows as chosen. */
export function PodaMaydoni({ podalar, tanlangan, bugundan, onTanla }: Props) {
  const { r, u } = useTema();
  const [tahrir, setTahrir] = useState(false);
  const poda = podalar.find((p) => p.id === tanlangan);
  if (!poda || tahrir)
    return (
      <TanlovMaydon
        majburiy
        sarlavha="Poda"
        belgi="revavez.hen.hero"
        tanlangan={tanlangan}
        variantlar={podalar.map(({ id, kod, xona }) => ({ id, matn: kod, izoh: xona }))}
        onTanla={(id) => {
          setTahrir(false);
          onTanla(id);
        }}
      />
    );
  return (
    <View style={[uslub.karta, { backgroundColor: r.karta }]}>
      <Plitka ikonka="revavez.grower.hero" />
      <Text style={[u.matnQalin, uslub.matn]}>
        {podaMatni(poda)}
        {poda.id === bugundan && <Text style={[uslub.bugundan, { color: r.matn2 }]}>{" · Bugun'dan"}</Text>}
      </Text>
      <MatnTugma matn="O'zgartirish" yorliq="Podani o'zgartirish" onPress={() => setTahrir(true)} />
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
    borderRadius: radius.lg,
  },
  matn: { flex: 1 },
  bugundan: { fontWeight: "400" },
});
