/*
 * Draws what a chart shows about its chosen day: a pill with a name and value, the norm's label,
 * and round dots. The caller passes pixel positions, and the parts place themselves absolutely and
 * let touches through. Both labels print their number through one shrinking text, and both dots go
 * through one circle component, so fitting and rounding are each settled in a single place. No
 * state is kept here.
 */
import { StyleSheet, View } from "react-native";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";

const { grafik } = maketOlcham;

/**
 * Serves as the pill's height in the styles and as the basis of its top offset, so the two can't
 * drift apart.
 */
export const PILL_BAL = 28;

interface PillProps {
  chap: number;
  /** Height of its centre. */
  markaz: number;
  eni: number;
  nom: string;
  qiymat: string;
  rang: string;
  fon: string;
}

/** A value of the chosen day, beside a line chart. */
export function Pill({ chap, markaz, eni, nom, qiymat, rang, fon }: PillProps) {
  const { r } = useTema();
  // Turns the centre into a top edge: a centre at 100 gives 100 - 28 / 2 = 86.
  const joy = { left: chap, top: markaz - PILL_BAL / 2, width: eni, backgroundColor: fon };
  return (
    <View style={[uslub.pill, joy]}>
      <Text numberOfLines={1} style={[maketMatn("meyorYorliq"), { color: r.matn2 }]}>
        {nom}
      </Text>
      <SigadiganSon qiymat={qiymat} rang={rang} />
    </View>
  );
}

/**
 * A long number shrinks to as little as half its font size before it is cut, while the name beside
 * it keeps its size.
 */
function SigadiganSon({ qiymat, rang }: { qiymat: string; rang: string }) {
  return (
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.5}
      style={[maketMatn("meyorYorliqSon"), { color: rang }]}
    >
      {qiymat}
    </Text>
  );
}

/** The chosen day's norm, beside a bar chart. */
export function MeyorYorligi({
  chap,
  tepa,
  eni,
  matn,
}: {
  chap: number;
  tepa: number;
  eni: number;
  matn: string;
}) {
  const { r } = useTema();
  // The card colour hides chart lines behind the words. With flex-start in the style the patch is
  // only as wide as its text, up to `eni`.
  const fon = [uslub.yorliqFoni, { maxWidth: eni, backgroundColor: r.karta }];
  return (
    <View style={[uslub.ustida, { left: chap, top: tepa, width: eni }]}>
      <View style={fon}>
        <Text numberOfLines={1} style={[maketMatn("meyorYorliq"), { color: r.grafikMeyor }]}>
          me'yor
        </Text>
      </View>
      <View style={fon}>
        <SigadiganSon qiymat={matn} rang={r.grafikMeyor} />
      </View>
    </View>
  );
}

interface NuqtaProps {
  cx: number;
  cy: number;
}

export function MeyorNuqtasi({ cx, cy }: NuqtaProps) {
  const { r } = useTema();
  return (
    <Doira
      cx={cx}
      cy={cy}
      diametr={grafik.meyorNuqta}
      chegara={grafik.meyorNuqtaChegara}
      fon={r.grafikMeyor}
    />
  );
}

/** The chosen point of a line. */
export function TanlovNuqtasi({ cx, cy, fon }: NuqtaProps & { fon: string }) {
  // A border is drawn inside the width, so adding one border width puts the middle of the ring at
  // `tanlovNuqta` from the centre: 4 and 2 give a diameter of 10, with the ring from 3 to 5.
  const { tanlovNuqta, tanlovNuqtaChegara } = grafik;
  return (
    <Doira
      cx={cx}
      cy={cy}
      diametr={2 * tanlovNuqta + tanlovNuqtaChegara}
      chegara={tanlovNuqtaChegara}
      fon={fon}
    />
  );
}

function Doira({
  cx,
  cy,
  diametr,
  chegara,
  fon,
}: NuqtaProps & { diametr: number; chegara: number; fon: string }) {
  const { r } = useTema();
  // Rounding moves the corner, not the size, so the centre may lie up to half a pixel off `cx` and
  // `cy`.
  const quti = {
    // on whole pixels: at two different fractions a circle is drawn as an oval
    left: Math.round(cx - diametr / 2),
    top: Math.round(cy - diametr / 2),
    width: diametr,
    height: diametr,
    borderRadius: diametr / 2,
    borderWidth: chegara,
  };
  return <View style={[uslub.ustida, quti, { backgroundColor: fon, borderColor: r.karta }]} />;
}

/**
 * Kept as a plain object because the pill's style spreads it; `as const` keeps the literal types
 * that a style needs.
 */
const ustida = { position: "absolute", pointerEvents: "none" } as const;

const uslub = StyleSheet.create({
  ustida,
  pill: { ...ustida, height: PILL_BAL, borderRadius: 9, paddingHorizontal: 5, justifyContent: "center" },
  yorliqFoni: {
    alignSelf: "flex-start",
    paddingHorizontal: grafik.yorliqFonPadH,
    borderRadius: grafik.yorliqFonRadius,
  },
});
