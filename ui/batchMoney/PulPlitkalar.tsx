/*
 * Lays out four figures of a batch as two rows of two tiles. Each tile gets an amount in tiyin,
 * which it formats itself, and a note that is already finished text. The tint is optional: the
 * tile for the birds left has none and so looks like a plain card.
 */
import { StyleSheet, View } from "react-native";
import { pulMlnMatn } from "@/domain/core/pul";
import { sonMatn } from "@/domain/core/son";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";
import { aniqSonMatn, qarzEgalariIzohi } from "@/domain/trade/pulGrafigi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BIR_QATOR } from "./PulKarta";

/** What was sold, what is left, and who owes whom. */
export function PulPlitkalar({ pul }: { pul: PartiyaPuli }) {
  const { r } = useTema();
  const { sotildi, qolgan, qarz } = pul;
  return (
    <View style={uslub.ustun}>
      <View style={uslub.qator}>
        <PulPlitka
          nom="Sotildi"
          tiyin={sotildi.tiyin}
          izoh={`${sonMatn(sotildi.bosh)} ta · ${aniqSonMatn(sotildi.kg)} kg`}
          fon={r.pulKokYumshoq}
        />
        <PulPlitka
          nom="Qolgan tovuq"
          tiyin={qolgan.qiymatTiyin}
          izoh={`${sonMatn(qolgan.bosh)} ta · tannarxda`}
        />
      </View>
      <View style={uslub.qator}>
        <PulPlitka
          nom="Olinadigan qarz"
          tiyin={qarz.olinadiganTiyin}
          izoh={qarzEgalariIzohi(qarz.mijozSoni, "mijoz", qarz.olinadiganTiyin)}
          fon={r.pulYashilYumshoq}
        />
        <PulPlitka
          nom="Beriladigan qarz"
          tiyin={qarz.beriladiganTiyin}
          izoh={qarzEgalariIzohi(qarz.kontragentSoni, "kontragent", qarz.beriladiganTiyin)}
          fon={r.pulQizilYumshoq}
        />
      </View>
    </View>
  );
}

/**
 * The three texts stay on one line each and shrink when they don't fit, so a long amount or note
 * can't make one tile taller than its neighbour by wrapping.
 */
function PulPlitka({
  nom,
  tiyin,
  izoh,
  fon,
}: {
  nom: string;
  /**
   * Null goes to the formatter like a number does, so the tile keeps its place in the row.
   */
  tiyin: number | null;
  izoh: string;
  fon?: string;
}) {
  const { r, u } = useTema();
  // The formatted text is kept because the unit depends on it: the suffix is left out when the
  // text is exactly the dash compared below. That dash has to match the formatter's own
  // placeholder, or a missing amount would read as "— mln".
  const son = pulMlnMatn(tiyin);
  return (
    <View style={[fon ? { backgroundColor: fon } : u.karta, uslub.plitka]}>
      <Text {...BIR_QATOR} style={[uslub.nom, { color: r.matn2 }]}>
        {nom}
      </Text>
      <Text {...BIR_QATOR} style={[uslub.son, { color: r.matn }]}>
        {son}
        {son !== "—" && <Text style={uslub.birlik}>{"  mln"}</Text>}
      </Text>
      <Text {...BIR_QATOR} style={[uslub.izoh, { color: r.matn2 }]}>
        {izoh}
      </Text>
    </View>
  );
}

/**
 * The flex of 1 on a tile splits its row evenly, whatever the length of the texts.
 */
const uslub = StyleSheet.create({
  ustun: { gap: 12 },
  qator: { flexDirection: "row", gap: 12 },
  plitka: { flex: 1, minWidth: 0, borderRadius: 20, paddingVertical: 14, paddingHorizontal: 16 },
  nom: { fontSize: 14 },
  son: { fontSize: 25, fontWeight: "800", letterSpacing: -0.5 },
  birlik: { fontSize: 14, fontWeight: "600", letterSpacing: 0 },
  izoh: { fontSize: 13 },
});
