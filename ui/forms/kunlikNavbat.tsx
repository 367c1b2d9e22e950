import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { navbatKalit } from "@/queue/ega";
import {
  KUNLIK_NAVBAT_JAMI_IZOH,
  KUNLIK_NAVBAT_MATN,
  kunlikNavbatOgohi,
  kunlikNavbatQatorlari,
  kunlikNavbatQatorMatni,
  kunlikNavbatSarlavha,
  type NavbatFiltri,
} from "@/queue/kunlik";
import type { YuborilmaganQator } from "@/queue/qatorlar";
import { navbatXatoJamiMatni } from "@/queue/royxatMatni";
import {
  useKunlikYuborildiQayta,
  useNavbatBirinchiUrinish,
  useNavbatHolati,
  useNavbatRoyxati,
} from "@/queue/useNavbat";
import { yozuvNavbati } from "@/queue/yozuvNavbati";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

export { useKunlikYuborildiQayta };

export const useKunlikOflayn = (): boolean => useNavbatHolati().oflayn;

/** The daily records that still wait on the phone and concern a form. */
export function useKunlikNavbatQatorlari(filtr: NavbatFiltri): YuborilmaganQator[] {
  const { men, xojalikId } = useSessiya();
  const navbat = useNavbatRoyxati(navbatKalit(men, xojalikId));
  return kunlikNavbatQatorlari(navbat, yozuvNavbati.reyestr, filtr, useNavbatBirinchiUrinish());
}

/** Warns that the same record would be written twice. */
export function KunlikNavbatOgoh({ filtr, oram }: { filtr: NavbatFiltri; oram?: StyleProp<ViewStyle> }) {
  const matn = kunlikNavbatOgohi(useKunlikNavbatQatorlari(filtr));
  if (!matn) return null;
  const qator = <XabarQatori matn={matn} turi="ogoh" />;
  return oram ? <View style={oram}>{qator}</View> : qator;
}

export function KunlikNavbatBlok({ filtr, qayta }: { filtr: NavbatFiltri; qayta?: () => void }) {
  const { r, u } = useTema();
  const { och } = useNavAmallar();
  const qatorlar = useKunlikNavbatQatorlari(filtr);
  const oflayn = useKunlikOflayn();
  useKunlikYuborildiQayta(qayta);
  const sarlavha = kunlikNavbatSarlavha(qatorlar);
  if (!sarlavha) return null;
  const xatoli = qatorlar.some((q) => q.holat === "XATO");
  const fon = xatoli ? r.yomonYumshoq : r.ogohYumshoq;
  const holat = navbatXatoJamiMatni(qatorlar) ?? (oflayn ? KUNLIK_NAVBAT_MATN : null);
  // What was refused may be in the totals, and doesn't leave by itself
  const jami = qatorlar.some((q) => q.holat !== "XATO") ? KUNLIK_NAVBAT_JAMI_IZOH : null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[sarlavha, holat, jami].filter(Boolean).join(". ")}
      onPress={() => och({ nom: "pulQoralamalar", guruh: "KUNLIK" })}
      style={({ pressed }) => [
        uslub.blok,
        { borderColor: xatoli ? r.yomon : r.ogoh, backgroundColor: pressed ? r.oraliqFon : fon },
      ]}
    >
      <Text style={u.matnQalin}>{sarlavha}</Text>
      {holat && <Text style={u.izoh}>{holat}</Text>}
      {qatorlar.map((q) => (
        <Text key={q.id} style={[u.izoh, { color: q.holat === "XATO" ? r.yomon : r.matn }]}>
          {`${q.holat === "XATO" ? "⚠" : "⏳"} ${kunlikNavbatQatorMatni(q)}`}
        </Text>
      ))}
      {jami && <Text style={[u.izoh, uslub.jami]}>{jami}</Text>}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  blok: {
    borderRadius: radius.md,
    borderWidth: 1,
    borderStyle: "dashed",
    padding: oraliq.md,
    gap: oraliq.xs,
    marginVertical: oraliq.xs,
  },
  jami: { fontStyle: "italic" },
});
