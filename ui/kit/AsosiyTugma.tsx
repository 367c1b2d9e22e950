import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import type { NavbatsizAmal } from "@/ui/queue/navbatsizAmallar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { useBoshlangichFokus } from "./boshlangichFokus";
import { Glif } from "./Glif";
import { NavbatsizSabab } from "./NavbatsizSabab";
import { SanoqBelgi } from "./SanoqBelgi";
import type { AsosiyTugmaProps } from "./turlar";

/** The main button of a page. Money pages have one of their own: `PulCta`. */
export function AsosiyTugma({ navbatsiz, ...tugma }: AsosiyTugmaProps) {
  return navbatsiz ? (
    <NavbatsizAsosiyTugma {...tugma} navbatsiz={navbatsiz} />
  ) : (
    <AsosiyTugmaChiz {...tugma} />
  );
}

function NavbatsizAsosiyTugma({
  navbatsiz,
  ochiq = true,
  ...tugma
}: AsosiyTugmaProps & { navbatsiz: NavbatsizAmal }) {
  const { nofaol, sabab } = useNavbatsizAmalDarvozasi(navbatsiz);
  return (
    <View>
      <AsosiyTugmaChiz {...tugma} ochiq={ochiq && !nofaol} />
      <NavbatsizSabab sabab={sabab} />
    </View>
  );
}

function AsosiyTugmaChiz({
  matn,
  onPress,
  ikonka,
  grafik,
  ochiq = true,
  yuklanmoqda = false,
  ongBelgi = false,
  xavfli = false,
  sanoq = 0,
  ixcham = false,
  boshlangichFokus = false,
}: AsosiyTugmaProps) {
  const { r, u } = useTema();
  const fokus = useBoshlangichFokus(boshlangichFokus);
  const yozuvRangi = ochiq ? r.karta : r.matnOrta;
  const fon = (bosilgan: boolean) => {
    if (!ochiq) return r.ustun;
    if (xavfli) return r.yomon;
    return bosilgan ? r.urguTiniq : r.urgu;
  };
  return (
    <Pressable
      {...fokus}
      accessibilityRole="button"
      accessibilityLabel={matn}
      aria-busy={yuklanmoqda}
      disabled={!ochiq || yuklanmoqda}
      onPress={onPress}
      style={ixcham && uslub.ixchamMaydon}
    >
      {({ pressed }) => (
        <View
          style={[
            u.asosiyTugma,
            uslub.tugma,
            ixcham && uslub.ixcham,
            { backgroundColor: fon(pressed) },
            pressed && xavfli && u.bosilgan,
          ]}
        >
          {yuklanmoqda ? (
            <ActivityIndicator color={yozuvRangi} />
          ) : (
            <View style={uslub.ichi}>
              {grafik && ochiq ? (
                <Ikonka id={grafik} olcham={24} />
              ) : (
                ikonka && <Glif nom={ochiq ? ikonka : "lock"} olcham={22} rang={yozuvRangi} />
              )}
              <Text style={[u.asosiyTugmaMatn, uslub.matn, { color: yozuvRangi }]}>{matn}</Text>
              <SanoqBelgi soni={sanoq} ustida={ochiq && !xavfli ? "urgu" : "karta"} />
              {ongBelgi && <Glif nom="chevron-right" olcham={24} rang={yozuvRangi} style={uslub.ongBelgi} />}
            </View>
          )}
        </View>
      )}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: { paddingVertical: oraliq.sm },
  // The thumb gets the whole height, though the button looks smaller.
  ixchamMaydon: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center", alignSelf: "center" },
  ixcham: { minHeight: 40, borderRadius: radius.xl, paddingHorizontal: oraliq.lg },
  ichi: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: oraliq.sm },
  matn: { flexShrink: 1, textAlign: "center" },
  ongBelgi: { marginLeft: oraliq.xs },
});
