import { useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { engUzunSoz } from "@/ui/theme/sozJoyi";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { maketShrift, oraliq } from "@/ui/theme/tokenlar";
import { KunChipi } from "./KunChipi";
import { OrqaKapsula } from "./OrqaKapsula";
import { sigadiganOlcham } from "./sigdirish";
import type { SahifaProps } from "./turlar";

const KATTA_OLCHAM = 34;
/** How far a long title may shrink before it takes a second line. */
const ENG_KICHIK_ULUSH = 0.78;
const HARF_ENI = 0.56;

type Props = Omit<SahifaProps, "children"> & { chipli: boolean };

/** Title, marks and chips: what doesn't fit beside large letters, or beside a very long word, goes below the title. */
export function SarlavhaQatori(sahifa: Props) {
  const katta = useKattaShrift();
  const { width } = useWindowDimensions();
  const { sarlavha = "", kattaSarlavha = false, brendsiz, ichki, header, boshi, oxiri, chipli } = sahifa;
  const { engKamEni } = useSozEni(sarlavha, kattaSarlavha);
  if (kattaSarlavha && !sarlavha) return null;
  return (
    <View style={[uslub.qator, (katta || engKamEni > width / 2) && uslub.ochilgan]}>
      {boshi}
      {brendsiz && ichki && <OrqaKapsula {...sahifa} />}
      <Sarlavha matn={sarlavha} katta={kattaSarlavha} />
      {oxiri}
      {header !== "markaz" && !kattaSarlavha && !brendsiz && chipli && <KunChipi />}
    </View>
  );
}

/** A word is never broken: the longest one has its room, and the chips beside it give way. */
function useSozEni(matn: string, katta: boolean) {
  const { fontScale } = useWindowDimensions();
  const asos = katta ? KATTA_OLCHAM : maketShrift.sahifaSarlavha.olcham;
  const uzunSoz = engUzunSoz(matn, "manrope800") * fontScale;
  return { asos, fontScale, uzunSoz, engKamEni: Math.ceil(uzunSoz * asos * ENG_KICHIK_ULUSH) + 1 };
}

function Sarlavha({ matn, katta }: { matn: string; katta: boolean }) {
  const { r } = useTema();
  const { asos, fontScale, uzunSoz, engKamEni } = useSozEni(matn, katta);
  const quti = useRef<View>(null);
  const [eni, setEni] = useState(0);
  const olcha = () => setEni(quti.current?.offsetWidth ?? 0);
  // Before the first drawing reaches the screen: the title is never seen to shrink.
  useLayoutEffect(olcha);
  const olcham = sigadiganOlcham(eni, matn.length, asos, ENG_KICHIK_ULUSH, fontScale, HARF_ENI);
  const fontSize = eni > 0 ? Math.min(olcham, (eni - 1) / uzunSoz) : asos;
  return (
    <View ref={quti} style={[uslub.quti, { flexBasis: engKamEni }]} onLayout={olcha}>
      <Text
        accessibilityRole="header"
        style={[maketMatn("sahifaSarlavha"), katta && uslub.katta, { color: r.matn, fontSize }]}
      >
        {matn}
      </Text>
    </View>
  );
}

/** One line under the title, drawn up to it. */
export function Ostki({ matn, katta = false }: { matn: string; katta?: boolean }) {
  const { r, u } = useTema();
  const yaqin = !useKattaShrift() && { marginTop: katta ? -10 : -8 };
  return (
    <Text
      numberOfLines={1}
      style={[u.izoh, uslub.ostki, { color: r.matn2, fontSize: katta ? 17 : 13 }, yaqin]}
    >
      {matn}
    </Text>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  ochilgan: { flexWrap: "wrap" },
  quti: { flexGrow: 1, maxWidth: "100%" },
  katta: { letterSpacing: -0.6 },
  // In a browser a text would give way to a long list below
  ostki: { flexShrink: 0 },
});
