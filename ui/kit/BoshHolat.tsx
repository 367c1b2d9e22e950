/*
 * Draws one centred column for a place with nothing to list: a mark, a title, then whichever of
 * the note, the help box and the closing part the caller has filled in. An ikonka puts a
 * theme-coloured glyph in a disc and enlarges the title; without one, the belgi is drawn, a chick
 * by default. The last slot holds either the permission line or the button, never both.
 */
import { StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi as belgiOlchami, oraliq, shrift } from "@/ui/theme/tokenlar";
import { AsosiyTugma } from "./AsosiyTugma";
import { Glif } from "./Glif";
import { RasmliQuti } from "./RasmliQuti";
import type { BoshHolatProps } from "./turlar";

/** An empty list or section: what belongs here, and how to begin. */
export function BoshHolat({
  belgi = "🐣",
  ikonka,
  sarlavha,
  izoh,
  yordam,
  cta,
  onCta,
  ruxsat = true,
}: BoshHolatProps) {
  // A false ruxsat wins over the button: the permission line takes its place even when cta and
  // onCta are given. Otherwise the button needs both of them, and a cta without a handler draws
  // nothing.
  const { r, u } = useTema();
  return (
    <View style={uslub.ustun}>
      {ikonka ? (
        <View style={[uslub.doira, { backgroundColor: r.urguYumshoq }]}>
          <Glif nom={ikonka} olcham={56} rang={r.urgu} />
        </View>
      ) : (
        <BelgiChiz belgi={belgi} olcham={1.6 * belgiOlchami.katta} />
      )}
      <Text accessibilityRole="header" style={[u.sarlavha, uslub.markazda, ikonka && uslub.ortaSarlavha]}>
        {sarlavha}
      </Text>
      {izoh ? <Text style={[u.matn, uslub.markazda, { color: r.matn2 }]}>{izoh}</Text> : null}
      {yordam ? (
        <RasmliQuti
          rasm={<BelgiChiz belgi="💡" olcham={belgiOlchami.orta} />}
          style={[uslub.yordam, { backgroundColor: r.ogohYumshoq }]}
        >
          <Text style={u.matnQalin}>Qanday ishlaydi?</Text>
          <Text style={u.izoh}>{yordam}</Text>
        </RasmliQuti>
      ) : null}
      {!ruxsat ? (
        <Text style={[u.izoh, uslub.markazda]}>
          Qo'shish uchun ruxsat yo'q — xo'jalik egasiga murojaat qiling.
        </Text>
      ) : cta && onCta ? (
        <View style={uslub.cta}>
          <AsosiyTugma matn={cta} ikonka="plus" onPress={onCta} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The disc's radius of 56 is half its side of 112, which makes it a full circle; change the two
 * together.
 */
const uslub = StyleSheet.create({
  ustun: { alignItems: "center", paddingVertical: oraliq.xl, gap: oraliq.md },
  doira: { width: 112, height: 112, borderRadius: 56, alignItems: "center", justifyContent: "center" },
  markazda: { textAlign: "center" },
  ortaSarlavha: { fontSize: shrift.ortaRaqam.olcham, fontWeight: "700" },
  yordam: { alignSelf: "stretch", alignItems: "flex-start", padding: oraliq.lg },
  cta: { alignSelf: "stretch" },
});
