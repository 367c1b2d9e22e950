/*
 * Builds a card with a mark, a title line and optional value and note beneath, ending in a chevron
 * when it can be pressed. The badge has two possible places, and one flag decides between them so
 * that it is drawn once. The texts are also joined into the label that YaxlitQator gets for the
 * whole card.
 */
import { StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import type { KartaQatorProps } from "./turlar";
import { YaxlitQator } from "./YaxlitQator";

/**
 * Both shown and spoken for a right-hand value that is known to be absent.
 */
const KIRITILMAGAN = "kiritilmagan";

/** A card that leads into a section or a record. */
export function KartaQator(props: KartaQatorProps) {
  // For ongQiymat, undefined and null differ: undefined leaves the right-hand text out, while null
  // draws the muted placeholder. Any other value is drawn in bold.
  const { belgi, ikonka, sarlavha, qiymat, ongQiymat, izoh, nishon, onPress, urgu, katta = false } = props;
  const { r, u } = useTema();
  const kattaShrift = useKattaShrift();
  // The badge goes up to the title line when letters are large or a qiymat was passed, and
  // otherwise stands at the right edge. The test is against undefined, so even an empty qiymat
  // moves the badge, although no value line is drawn for it.
  const nishonSarlavhada = kattaShrift || qiymat !== undefined;
  return (
    <YaxlitQator
      // biome-ignore lint/plugin: undefined is a card without that value
      yorliq={[sarlavha, qiymat, ongQiymat === null ? KIRITILMAGAN : ongQiymat, izoh]
        .filter(Boolean)
        .join(", ")}
      onPress={onPress}
      style={[
        u.karta,
        uslub.karta,
        katta && uslub.katta,
        urgu === "muvaffaqiyat" && { backgroundColor: r.yaxshiYumshoq },
      ]}
    >
      <BelgiChiz belgi={ikonka || belgi} olcham={katta ? 64 : 40} />
      <View style={uslub.orta}>
        <View style={uslub.sarlavhaQatori}>
          <Text style={[u.bolimSarlavha, { fontSize: katta ? 26 : 17 }]}>{sarlavha}</Text>
          {nishonSarlavhada && nishon}
          {ongQiymat !== undefined && (
            <Text style={[ongQiymat == null ? [u.matn, { color: r.matn2 }] : u.matnQalin, uslub.ongQiymat]}>
              {ongQiymat ?? KIRITILMAGAN}
            </Text>
          )}
        </View>
        {qiymat ? <Text style={u.matnQalin}>{qiymat}</Text> : null}
        {izoh ? (
          <Text style={[katta ? [u.matn, { color: r.matn2 }] : u.izoh, props.izohXavf && { color: r.yomon }]}>
            {izoh}
          </Text>
        ) : null}
      </View>
      {!nishonSarlavhada && nishon ? <View style={uslub.nishon}>{nishon}</View> : null}
      {onPress && <Glif nom="chevron-right" olcham={24} rang={r.matn2} />}
    </YaxlitQator>
  );
}

/**
 * These are minimum heights, so a card still grows when its title line wraps or its note is long.
 */
const uslub = StyleSheet.create({
  karta: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    minHeight: ENG_KICHIK_BOSISH + 24,
  },
  katta: { minHeight: ENG_KICHIK_BOSISH + 48 },
  orta: { flex: 1, minWidth: 0 },
  sarlavhaQatori: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.sm,
    rowGap: oraliq.xs,
  },
  nishon: { alignItems: "flex-end", maxWidth: "55%", flexShrink: 1 },
  // Below the title where the two don't fit side by side
  ongQiymat: { marginLeft: "auto", textAlign: "right" },
});
