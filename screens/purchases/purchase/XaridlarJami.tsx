import { StyleSheet, View } from "react-native";
import type { XaridlarJavobi } from "@/data/purchases/javoblar";
import { bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { JamiUstun } from "@/ui/kit/JamiUstun";
import { Karta } from "@/ui/kit/Karta";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { JamiSon } from "./JamiSon";

interface Props {
  nom: string;
  oylik: boolean;
  yuklanmoqda: boolean;
  jami: XaridlarJavobi["jami"];
}

const KUTISH = "…";
const HAVOLA = "Qarz Hamkorlar bilan bir manbadan";

/** What was bought in the period, and in a month also what is owed for it. */
export function XaridlarJami({ nom, oylik, yuklanmoqda, jami }: Props) {
  const { r, u } = useTema();
  const { och } = useNavAmallar();
  const ochiq = jami?.holatSonlari.OCHIQ;
  const summa = (tiyin: number | null | undefined) => (yuklanmoqda ? KUTISH : bolinmasSumma(tiyin));
  const rang = (tiyin: number | null | undefined, bor: string) => ((tiyin ?? 0) > 0 ? bor : r.matn3);
  return (
    <Karta style={uslub.karta}>
      <View>
        <Text style={u.izoh}>{nom}</Text>
        {yuklanmoqda ? (
          <Text style={[uslub.kutish, { color: r.matn3 }]}>{KUTISH}</Text>
        ) : (
          <JamiSon tiyin={jami?.davrTiyin} olcham={34} />
        )}
      </View>
      <View style={uslub.ustunlar}>
        {oylik && (
          <>
            <JamiUstun
              flex={2}
              olcham={17}
              tepa="Qarz"
              son={summa(jami?.qarzTiyin)}
              rang={rang(jami?.qarzTiyin, r.ogohMatn)}
            />
            <JamiUstun
              chiziq
              flex={2}
              olcham={17}
              tepa="Muddati o'tgan"
              son={summa(jami?.muddatiOtganTiyin)}
              rang={rang(jami?.muddatiOtganTiyin, r.yomon)}
            />
          </>
        )}
        <JamiUstun
          chiziq={oylik}
          olcham={17}
          tepa="Ochiq"
          son={yuklanmoqda ? KUTISH : ochiq === undefined ? "—" : `${ochiq} ta`}
        />
      </View>
      {oylik && (
        <YaxlitQator
          yorliq={HAVOLA}
          onPress={() => och({ nom: "hamkorlar", tur: "TAMINOTCHI" })}
          style={[uslub.havola, { borderTopColor: r.chiziq }]}
        >
          <Ikonka id="people.accent" olcham={22} />
          <Text style={[u.izoh, uslub.havolaMatni]}>{HAVOLA}</Text>
          <Glif nom="chevron-right" olcham={22} rang={r.matn2} />
        </YaxlitQator>
      )}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  // As high as the sum that comes
  kutish: { fontSize: 34, fontWeight: "800" },
  ustunlar: { flexDirection: "row", gap: oraliq.md },
  havola: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  havolaMatni: { flex: 1 },
});
