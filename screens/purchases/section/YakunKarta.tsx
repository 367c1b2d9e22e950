/*
 * Draws a summary card with three strips: the total of the chosen side, its paid and owed halves,
 * and a pressable strip with the total of both sides. The amounts all come from one yakunKartasi
 * call, so the strips describe the same answer and the card keeps no state. YakunKarta lays out
 * the strips and leaves each half to Yarmi. A press on the last strip reaches the caller through
 * onJami, and only while that total is known.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { muddatOtganMatni, type XaridXarajatJavobi, yakunKartasi } from "@/data/purchases/xaridXarajat";
import { UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import { bolinmasPul, bolinmasSumma } from "@/domain/trade/bolinmasPul";
import {
  XARID_XARAJAT_QARZ_IZOHI,
  XARID_XARAJAT_YAKUN_NOMLARI,
  type XaridXarajatTomoni,
} from "@/domain/trade/xaridXarajat";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { QARZ_YORLIGI } from "../feather/patQismlari";

interface Props {
  d: XaridXarajatJavobi;
  /**
   * Picks the side for the top strip and the two halves, and goes into yakunKartasi together with
   * d.
   */
  tomon: XaridXarajatTomoni;
  /** Opens all that the batch has cost. */
  onJami: () => void;
}

/** What one side of a batch has cost, and what both have. */
export function YakunKarta({ d, tomon, onJami }: Props) {
  const { r, u } = useTema();
  // Both the top name and the texts of the bottom strip use this style. The hook has to run on
  // each render, so it stands first in the condition; a false entry in a style array is ignored.
  const nomi = [uslub.nom, useKattaShrift() && uslub.kattaNom];
  // Null sums go on to the formatters, but the "so'm" suffix is drawn only beside a total that
  // isn't null. The advance note needs a sum above zero: 500 reads "avans 5", while 0 and null
  // leave the note out.
  const k = yakunKartasi(d, tomon);
  // A null total locks the strip: no press, no hint and no chevron. A total of 0 isn't null, so it
  // still opens.
  const yopiq = k.umumiyTiyin == null;
  // A screen reader gets both lines of the strip as one phrase, followed by the amount.
  const umumiy = [k.umumiyNom, k.umumiyOsti].join(", ");
  return (
    <View style={[uslub.karta, { backgroundColor: r.karta }]}>
      <View style={uslub.bosh}>
        <Text style={[u.matnQalin, nomi]}>{k.nom}</Text>
        <Text
          {...BITTA_QATOR}
          minimumFontScale={0.5}
          accessibilityLabel={`${k.nom} ${bolinmasPul(k.jamiTiyin)}`}
          style={[uslub.jami, { color: r.matn }]}
        >
          {bolinmasSumma(k.jamiTiyin)}
          {k.jamiTiyin != null && (
            <Text style={[uslub.som, { color: r.matn2 }]}>{`${UZILMAS_BOSHLIQ}so'm`}</Text>
          )}
        </Text>
      </View>
      <View style={[uslub.yarimlar, { borderTopColor: r.chiziq }]}>
        <Yarmi
          nom={XARID_XARAJAT_YAKUN_NOMLARI.TOLANGAN}
          tiyin={k.tolanganTiyin}
          izoh={(k.avansTiyin ?? 0) > 0 ? `avans ${bolinmasSumma(k.avansTiyin)}` : null}
        />
        <View style={{ width: StyleSheet.hairlineWidth, backgroundColor: r.chiziq }} />
        <Yarmi
          qizil
          nom={QARZ_YORLIGI}
          tiyin={k.qarzTiyin}
          izoh={muddatOtganMatni(k.muddatOtganQarzTiyin)}
          tushuntirish={XARID_XARAJAT_QARZ_IZOHI}
        />
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${umumiy}: ${bolinmasPul(k.umumiyTiyin)}`}
        accessibilityHint={yopiq ? undefined : "Toifalar bo'yicha tafsilotni ochadi"}
        disabled={yopiq}
        onPress={onJami}
        style={({ pressed }) => [
          uslub.lenta,
          { backgroundColor: r.xaridJamiLentaFon, borderTopColor: r.xaridJamiLentaChiziq },
          pressed && u.bosilgan,
        ]}
      >
        <View style={nomi}>
          <Text style={u.matnQalin}>{k.umumiyNom}</Text>
          <Text style={u.izoh}>{k.umumiyOsti}</Text>
        </View>
        <Text {...BITTA_QATOR} minimumFontScale={0.5} style={[u.matnQalin, uslub.umumiy]}>
          {bolinmasPul(k.umumiyTiyin)}
        </Text>
        {!yopiq && <Glif nom="chevron-right" olcham={20} rang={r.matn2} />}
      </Pressable>
    </View>
  );
}

interface YarmiProps {
  nom: string;
  tiyin: number | null;
  /**
   * Null leaves out the third line of the half.
   */
  izoh: string | null;
  /**
   * Colours the note alone; the amount keeps the usual text colour.
   */
  qizil?: boolean;
  /**
   * Goes to screen readers as a hint and is not drawn.
   */
  tushuntirish?: string;
}

/**
 * The accessible view joins name, amount and note into one stop for a screen reader, so the hint
 * belongs to the whole half. Equal flex gives both halves the same width on either side of the
 * divider.
 */
function Yarmi({ nom, tiyin, izoh, qizil = false, tushuntirish }: YarmiProps) {
  const { r, u } = useTema();
  return (
    <View accessible accessibilityHint={tushuntirish} style={uslub.yarmi}>
      <Text {...BITTA_QATOR} style={u.izoh}>
        {nom}
      </Text>
      <Text {...BITTA_QATOR} minimumFontScale={0.5} style={[uslub.summa, { color: r.matn }]}>
        {bolinmasSumma(tiyin)}
      </Text>
      {izoh && <Text style={[u.izoh, qizil && { color: r.xaridQarz }]}>{izoh}</Text>}
    </View>
  );
}

/**
 * The card's hidden overflow cuts the coloured bottom strip to the rounded corners. The two
 * amounts with flex 1 take the width their names leave, which gives the shrinking text a bound to
 * fit into.
 */
const uslub = StyleSheet.create({
  karta: { borderRadius: radius.lg, overflow: "hidden" },
  bosh: { flexDirection: "row", alignItems: "baseline", gap: oraliq.md, padding: oraliq.lg },
  nom: { flexShrink: 0 },
  // Wraps, and leaves the amount its half of the line
  kattaNom: { maxWidth: "50%" },
  jami: { flex: 1, textAlign: "right", fontSize: 26, fontWeight: "800" },
  som: { fontSize: 14, fontWeight: "500" },
  yarimlar: {
    flexDirection: "row",
    marginHorizontal: oraliq.lg,
    paddingVertical: oraliq.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    gap: oraliq.md,
  },
  yarmi: { flex: 1, gap: 2 },
  summa: { fontSize: 17, fontWeight: "700" },
  lenta: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingVertical: oraliq.md,
    paddingLeft: oraliq.lg,
    paddingRight: oraliq.md,
    borderTopWidth: 1,
  },
  umumiy: { flex: 1, textAlign: "right" },
});
