import { useState } from "react";
import { PixelRatio, StyleSheet, useWindowDimensions, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { TushuntirishBelgisi } from "@/ui/page/TushuntirishBelgisi";
import { sigadiganShrift } from "@/ui/theme/matnEni";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi as belgiOlchami, oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";
import type { HisobKartaProps } from "./turlar";

const FON: Record<NonNullable<HisobKartaProps["fon"]>, RangNomi> = {
  asosiy: "urguYumshoq",
  axborot: "axborotYumshoq",
  muvaffaqiyat: "yaxshiYumshoq",
  oq: "karta",
};

const ENG_KICHIK_ULUSH = 0.5;
/** A browser or a phone may round each letter up to whole pixels of its screen. */
const yaxlitlash = (matn: string) => (matn.length * 0.5) / PixelRatio.get();

/** A sum that the form works out while it is filled in. */
export function HisobKarta(props: HisobKartaProps) {
  const { sarlavha, qiymat, belgi, fon = "asosiy", katta = false, tushuntirish } = props;
  const { r, u } = useTema();
  const { fontScale } = useWindowDimensions();
  const [eni, setEni] = useState(0);
  const raqam = katta ? u.kattaRaqam : u.ortaRaqam;
  // In the sizes that are seen: large letters shrink as far as usual ones, or a sum would be broken inside its number
  const sigadi = sigadiganShrift(
    qiymat,
    "inter700",
    eni - yaxlitlash(qiymat),
    raqam.fontSize * ENG_KICHIK_ULUSH,
    raqam.fontSize * fontScale,
  );
  const fontSize = eni === 0 ? raqam.fontSize : sigadi / fontScale;
  return (
    <View
      style={[
        uslub.karta,
        { backgroundColor: r[FON[fon]] },
        fon === "oq" && [uslub.oq, { borderColor: r.chiziq }],
      ]}
    >
      <BelgiChiz belgi={belgi} olcham={katta ? belgiOlchami.katta : belgiOlchami.orta} />
      <View
        accessible
        role="group"
        aria-label={`${sarlavha}: ${qiymat}`}
        onLayout={(e) => setEni(e.nativeEvent.layout.width)}
        style={uslub.matnlar}
      >
        <Text style={katta ? u.matn : u.izoh}>{sarlavha}</Text>
        {/* A sum must never be cut. */}
        <Text style={[raqam, { fontSize }]}>{qiymat}</Text>
      </View>
      {tushuntirish ? <TushuntirishBelgisi sarlavha={sarlavha} matn={tushuntirish} /> : null}
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    padding: oraliq.lg,
    borderRadius: radius.lg,
  },
  // Such cards stand side by side, and a long sum in smaller letters would make its card lower
  oq: { borderWidth: 1, flexGrow: 1, alignItems: "flex-start" },
  matnlar: { flex: 1 },
});
