import { StyleSheet, View } from "react-native";
import { oraliqXatosi, TEZ_DAVRLAR, tezDavr, tezDavrQaysi } from "@/domain/core/davr";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Chiplar } from "./Chiplar";
import { XatoMatni } from "./qismlar";
import { SanaMaydon } from "./SanaMaydon";
import type { DavrOraligiMaydonProps } from "./turlar";

/** Passes a range in error on as well: the screen decides whether to load it. */
export function DavrOraligiMaydon({
  dan,
  gacha,
  bugun,
  onChange,
  vaqtMintaqasi = "Asia/Tashkent",
}: DavrOraligiMaydonProps) {
  const { u } = useTema();
  return (
    <View style={uslub.ustun}>
      <Chiplar
        variantlar={TEZ_DAVRLAR}
        tanlangan={tezDavrQaysi(dan, gacha, bugun)}
        onTanla={(kalit) => {
          const davr = tezDavr(kalit, bugun);
          onChange(davr.dan, davr.gacha);
        }}
      />
      <View style={uslub.sanalar}>
        <View style={uslub.sana}>
          <SanaMaydon
            sarlavha="Boshlanish"
            majburiy
            qiymat={dan}
            engKech={bugun}
            onChange={(sana) => onChange(sana, gacha)}
          />
        </View>
        <View style={uslub.sana}>
          <SanaMaydon
            sarlavha="Tugash"
            majburiy
            qiymat={gacha}
            engErta={dan}
            engKech={bugun}
            onChange={(sana) => onChange(dan, sana)}
          />
        </View>
      </View>
      <XatoMatni xato={oraliqXatosi(dan, gacha, bugun)} />
      <Text style={u.izoh}>Vaqt mintaqasi: {vaqtMintaqasi}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: oraliq.sm },
  sanalar: { flexDirection: "row", gap: oraliq.sm },
  sana: { flex: 1 },
});
