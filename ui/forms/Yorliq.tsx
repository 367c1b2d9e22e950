import { StyleSheet, View } from "react-native";
import { TushuntirishBelgisi } from "@/ui/page/TushuntirishBelgisi";
import { useFormaOlcham } from "@/ui/page/zichlik";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

interface Props {
  matn: string;
  majburiy?: boolean;
  tushuntirish?: string;
  /** The field below has this name, and says it itself. */
  aytilgan?: boolean;
}

/** What a required field says after its name, in place of the star. */
export const majburiyIzohi = (majburiy: boolean | undefined) => (majburiy ? "Majburiy" : undefined);

export function Yorliq({ matn, majburiy = false, tushuntirish, aytilgan }: Props) {
  const { r, u } = useTema();
  const { yorliqOraliq } = useFormaOlcham();
  return (
    <View style={[uslub.qator, { marginBottom: yorliqOraliq }]}>
      <Text aria-hidden={aytilgan} style={[u.matnQalin, uslub.matn]}>
        {matn}
        {majburiy && <Text style={{ color: r.yomon }}> *</Text>}
      </Text>
      {tushuntirish ? <TushuntirishBelgisi sarlavha={matn} matn={tushuntirish} /> : null}
    </View>
  );
}

const uslub = StyleSheet.create({
  // The explanation's touch area reaches over the box below.
  qator: { flexDirection: "row", alignItems: "center", zIndex: 1 },
  matn: { flexShrink: 1 },
});
