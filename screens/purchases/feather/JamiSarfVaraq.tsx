/*
 * Shows the total cost of a batch in a large sheet: heading and sum, the feather, the paid and
 * owed card, and a list of categories that report presses through onQator. The outer component
 * sets up the sheet and puts the glows behind it, while Ichi derives all figures from the one
 * answer d at each render. Ichi also measures the width of its content and passes it to Rasm,
 * which holds the feather back for a moment after mounting.
 */
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import {
  type JamiSarfQatori,
  jamiSarfQatorlari,
  jamiSarfVaragi,
  type XaridXarajatJavobi,
} from "@/data/purchases/xaridXarajat";
import { useBugunKun } from "@/data/today/useBugun";
import { bolinmasPul, bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { vaqt } from "@/platform/vaqt";
import { Varaq } from "@/ui/kit/Varaq";
import { OrqagaTugma } from "@/ui/nav/OrqagaTugma";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Aura } from "./Aura";
import { Pat } from "./Pat";
import { PAT_BOYI, PAT_ENI } from "./patChizmasi";
import { PatBolimSarlavha, TolovKarta, useShisha, VARAQ_RADIUS, VARAQ_TEPA } from "./patQismlari";
import { patSoni, patTutamlari, patYozuvlari, tutamKaliti } from "./patTutamlari";
import { ToifaQatori } from "./ToifaQatori";

interface IchiProps {
  d: XaridXarajatJavobi;
  kod: string | null;
  onYop: () => void;
  /**
   * Receives the whole row that was pressed; what opens next is up to the owner.
   */
  onQator: (qator: JamiSarfQatori) => void;
}

/** All that a batch has cost: its feather, what is owed, and every category with its share. */
export function JamiSarfVaraq({ korinadi, ...ichi }: IchiProps & { korinadi: boolean }) {
  const { r } = useTema();
  return (
    <Varaq
      katta
      korinadi={korinadi}
      onYop={ichi.onYop}
      fon={r.patVaraqFon}
      bezak={{ orqa: <Aura />, tepaMin: VARAQ_TEPA, tutqich: r.patTutqich, radius: VARAQ_RADIUS }}
    >
      <Ichi {...ichi} />
    </Varaq>
  );
}

function Ichi({ d, kod, onYop, onQator }: IchiProps) {
  const { r } = useTema();
  const shisha = useShisha();
  const bugun = useBugunKun();
  // The feather's own frame width serves until the first layout reports the real one.
  const [eni, setEni] = useState(PAT_ENI);
  const bosh = jamiSarfVaragi(d, kod);
  const qatorlar = jamiSarfQatorlari(d);
  // The common measure for all rows. Sums of 300, null and 120 give 300, as null counts as 0; the
  // leading 0 keeps an empty list from giving -Infinity.
  const engKatta = Math.max(0, ...qatorlar.map((x) => x.q.tiyin ?? 0));
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <View onLayout={(e) => setEni(Math.round(e.nativeEvent.layout.width))}>
        <View style={uslub.bosh}>
          <Text accessibilityRole="header" style={[uslub.sarlavha, { color: r.patMatn2 }]}>
            {bosh.sarlavha.toUpperCase()}
          </Text>
          <OrqagaTugma tur="yopish" onPress={onYop} />
        </View>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.6}
          accessibilityLabel={`${bosh.sarlavha}: ${bolinmasPul(bosh.jamiTiyin)}`}
          style={[uslub.jami, { color: r.patMatn }]}
        >
          {bolinmasSumma(bosh.jamiTiyin)}
          <Text style={[uslub.som, { color: r.patMatn2 }]}> so'm</Text>
        </Text>
        <Rasm d={d} eni={eni} />
        <View style={uslub.izohlar}>
          <Text style={[uslub.izoh, { color: r.patMatn2 }]}>asosda — xarid</Text>
          <Text style={[uslub.izoh, { color: r.patMatn2 }]}>uchida — xarajat</Text>
        </View>
        <TolovKarta tolangan={bosh.tolanganTiyin} qarz={bosh.qarzTiyin} />
        {qatorlar.length > 0 && (
          <>
            <PatBolimSarlavha chap="TOIFALAR" ong={`${qatorlar.length} ta`} />
            <View style={[shisha, uslub.karta]}>
              {qatorlar.map((x, i) => (
                <ToifaQatori
                  key={tutamKaliti(x.tomon, x.q.kalit)}
                  x={x}
                  birinchi={i === 0}
                  engKatta={engKatta}
                  bugun={bugun}
                  onPress={() => onQator(x)}
                />
              ))}
            </View>
          </>
        )}
      </View>
    </ScrollView>
  );
}

/** How long the sheet takes to appear. */
const KIRISH_MS = 250;

/** The feather's hundreds of paths wait until the sheet is there; their place is kept. */
function Rasm({ d, eni }: { d: XaridXarajatJavobi; eni: number }) {
  const tutamlar = patTutamlari(d);
  // Belongs to this mount: new data or a new width doesn't hide the feather again.
  const [tayyor, setTayyor] = useState(false);
  // What taymer returns becomes the cleanup of the effect. The empty list of dependencies starts
  // the timer once per mount.
  useEffect(() => vaqt.taymer(() => setTayyor(true), KIRISH_MS), []);
  // Stands after the hooks, whose order must not change between renders. With no tufts there is
  // neither a picture nor a place kept for one.
  if (tutamlar.length === 0) return null;
  // The height follows from the width by the frame's proportions, the same that Pat uses by
  // default, so the rows below don't jump when the feather appears.
  return (
    <View style={{ height: (eni * PAT_BOYI) / PAT_ENI }}>
      {tayyor && <Pat tutamlar={patYozuvlari(tutamlar)} soni={patSoni(tutamlar)} eni={eni} />}
    </View>
  );
}

/**
 * karta clips its rows, or their corners would stick out of the rounded card.
 */
const uslub = StyleSheet.create({
  bosh: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  sarlavha: { flex: 1, fontSize: 12, fontWeight: "700", letterSpacing: 0.8 },
  jami: { fontSize: 34, lineHeight: 41, fontWeight: "800" },
  som: { fontSize: 16, fontWeight: "600" },
  izohlar: { flexDirection: "row", justifyContent: "space-between", marginVertical: 6 },
  izoh: { fontSize: 11 },
  karta: { borderRadius: 20, overflow: "hidden" },
});
