/*
 * Draws the pieces of one category's page: three columns of totals, the heading of the list and a
 * row for each document. The pieces hold no state and take their data from props. Drawn amounts go
 * through bolinmasSumma, spoken ones through bolinmasPul. IchiQator puts the status capsule under
 * its amount, and both take their sizes from the shared constants in ichi.ts.
 */
import { StyleSheet, View } from "react-native";
import {
  elementHolati,
  type HujjatElementi,
  qarzUstuni,
  type XaridXarajatQatori,
} from "@/data/purchases/xaridXarajat";
import { bolinmasPul, bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { PulKarta } from "@/ui/batchMoney/PulKarta";
import { Glif } from "@/ui/kit/Glif";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { KategoriyaDoirasi } from "./Doira";
import { ichiRoyxatSarlavhasi, ICHI_QATOR_OLCHAM as O } from "./ichi";

/** A category's totals. */
export function Yigma({ qator: q }: { qator: XaridXarajatQatori }) {
  const { r, u } = useTema();
  // Only the colour flag is used from here; the column shows q.qarzTiyin itself.
  const { qizil } = qarzUstuni(q.qarzTiyin, q.muddatOtganQarzTiyin);
  // The order is the order on screen, and each column after the first gets a dividing line on its
  // left. The names double as React keys, so they must differ.
  const ustunlar = [
    { nom: "Jami", tiyin: q.tiyin, rang: r.matn },
    { nom: "To'langan", tiyin: q.tolanganTiyin, rang: r.matn },
    { nom: "Qarz", tiyin: q.qarzTiyin, rang: qizil ? r.xaridQarz : r.matn2 },
  ];
  return (
    <PulKarta style={uslub.yigma}>
      {ustunlar.map(({ nom, tiyin, rang }, i) => (
        <View
          key={nom}
          accessible
          aria-label={`${nom}: ${bolinmasPul(tiyin)}`}
          style={[uslub.ustun, i > 0 && [uslub.ustunChizigi, { borderLeftColor: r.chiziq }]]}
        >
          <Text numberOfLines={1} style={u.izoh}>
            {nom}
          </Text>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            style={[uslub.jami, { color: rang }]}
          >
            {bolinmasSumma(tiyin)}
          </Text>
        </View>
      ))}
    </PulKarta>
  );
}

/**
 * The note "yangisi tepada" is fixed text and sorts nothing: the caller must pass the rows below
 * it newest first.
 */
export function RoyxatSarlavha({ tomon }: { tomon: string }) {
  const { u } = useTema();
  return (
    <View style={uslub.sarlavha}>
      <Text accessibilityRole="header" style={u.matnQalin}>
        {ichiRoyxatSarlavhasi(tomon)}
      </Text>
      <Text style={u.izoh}>yangisi tepada</Text>
    </View>
  );
}

/**
 * Shows a document's status as a coloured pill, with icon and text in the same colour.
 */
function HolatKapsula({ element }: { element: HujjatElementi }) {
  const { r } = useTema();
  const holat = elementHolati(element);
  // A document may have no status, as when its debt and overpayment are both null; the row then
  // shows the amount alone.
  if (!holat) return null;
  // The status names its colours by their keys in the theme, so the pill follows the current
  // palette.
  const rang = r[holat.rang];
  return (
    <View style={[uslub.kapsula, { backgroundColor: r[holat.fon] }]}>
      <Glif nom={holat.ikonka} olcham={O.kapsulaIkonka} rang={rang} />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={O.minShrift}
        style={[uslub.kapsulaMatni, { color: rang }]}
      >
        {holat.matn}
      </Text>
    </View>
  );
}

/**
 * doira carries what KategoriyaDoirasi takes except the size, which the row sets itself so that
 * the pictures line up.
 */
interface QatorProps {
  /** The category's picture. */
  doira: Omit<Parameters<typeof KategoriyaDoirasi>[0], "olcham">;
  element: HujjatElementi;
  /**
   * An empty string leaves out the second line and its part of the spoken label.
   */
  izoh: string;
  /**
   * The first row has no line above it, so lines appear only between rows.
   */
  birinchi: boolean;
  /**
   * Has to be passed even when it is undefined, so a caller can't leave out the press by accident.
   */
  onPress: (() => void) | undefined;
}

/** One document of a category. */
export function IchiQator({ doira, element: e, izoh, birinchi, onPress }: QatorProps) {
  // The label given to the row joins title, amount and note and drops empty parts, so no stray
  // comma is read. It doesn't include the capsule's status.
  const { r, u } = useTema();
  return (
    <YaxlitQator
      yorliq={[e.sarlavha, bolinmasPul(e.tiyin), izoh].filter(Boolean).join(", ")}
      onPress={onPress}
      style={[uslub.qator, !birinchi && [uslub.chiziqli, { borderTopColor: r.chiziq }]]}
    >
      <KategoriyaDoirasi {...doira} olcham={O.doira} />
      <View style={uslub.nomlar}>
        <Text style={u.matnQalin}>{e.sarlavha}</Text>
        {izoh ? <Text style={u.izoh}>{izoh}</Text> : null}
      </View>
      <View style={uslub.ong}>
        <Text style={[uslub.summa, { color: r.matn }]}>{bolinmasSumma(e.tiyin)}</Text>
        <HolatKapsula element={e} />
      </View>
    </YaxlitQator>
  );
}

/**
 * ongUlush of 0.5 becomes a maxWidth of "50%", so a long amount can't push the names out. The
 * capsule is held to that column, and its text may shrink inside it.
 */
const uslub = StyleSheet.create({
  yigma: { flexDirection: "row", paddingHorizontal: 0 },
  ustun: { flex: 1, gap: 2, paddingHorizontal: oraliq.md },
  ustunChizigi: { borderLeftWidth: StyleSheet.hairlineWidth },
  jami: { fontSize: 17, fontWeight: "700" },
  sarlavha: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between" },
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: O.oraliq,
    paddingVertical: oraliq.md,
  },
  chiziqli: { borderTopWidth: StyleSheet.hairlineWidth },
  nomlar: { flex: 1, gap: 2 },
  ong: { maxWidth: `${100 * O.ongUlush}%`, alignItems: "flex-end", gap: oraliq.xs },
  summa: { fontSize: O.summaShrift, fontWeight: "700" },
  kapsula: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: O.kapsulaOraliq,
    paddingHorizontal: O.kapsulaChekka,
    paddingVertical: 3,
    borderRadius: radius.toliq,
  },
  kapsulaMatni: { flexShrink: 1, fontSize: O.kapsulaShrift, fontWeight: "600" },
});
