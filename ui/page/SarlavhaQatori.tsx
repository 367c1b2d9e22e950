import { useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Text } from "@/ui/theme/Text";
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

export function SarlavhaQatori(sahifa: Props) {
  const { sarlavha = "", kattaSarlavha = false, brendsiz, ichki, header, boshi, oxiri, chipli } = sahifa;
  if (kattaSarlavha && !sarlavha) return null;
  return (
    <View style={uslub.qator}>
      {boshi}
      {brendsiz && ichki && <OrqaKapsula {...sahifa} />}
      <Sarlavha matn={sarlavha} katta={kattaSarlavha} />
      {oxiri}
      {header !== "markaz" && !kattaSarlavha && !brendsiz && chipli && <KunChipi />}
    </View>
  );
}

function Sarlavha({ matn, katta }: { matn: string; katta: boolean }) {
  const { r } = useTema();
  const { fontScale } = useWindowDimensions();
  const quti = useRef<View>(null);
  const [eni, setEni] = useState(0);
  const olcha = () => setEni(quti.current?.offsetWidth ?? 0);
  // Before the first drawing reaches the screen: the title is never seen to shrink.
  useLayoutEffect(olcha);
  const asos = katta ? KATTA_OLCHAM : maketShrift.sahifaSarlavha.olcham;
  return (
    <View ref={quti} style={uslub.quti} onLayout={olcha}>
      <Text
        accessibilityRole="header"
        style={[
          maketMatn("sahifaSarlavha"),
          katta && uslub.katta,
          {
            color: r.matn,
            fontSize: sigadiganOlcham(eni, matn.length, asos, ENG_KICHIK_ULUSH, fontScale, HARF_ENI),
          },
        ]}
      >
        {matn}
      </Text>
    </View>
  );
}

/** One line under the title, drawn up to it. */
export function Ostki({ matn, katta = false }: { matn: string; katta?: boolean }) {
  const { r, u } = useTema();
  return (
    <Text numberOfLines={1} style={[u.izoh, { color: r.matn2 }, katta ? uslub.kattaOstki : uslub.ostki]}>
      {matn}
    </Text>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  quti: { flex: 1 },
  katta: { letterSpacing: -0.6 },
  ostki: { fontSize: 13, marginTop: -8 },
  kattaOstki: { fontSize: 17, marginTop: -10 },
});
