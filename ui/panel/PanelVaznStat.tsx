import { StyleSheet, View } from "react-native";
import { grafikQatori } from "@/domain/core/matn";
import { HolatChipi } from "@/ui/charts/HolatChipi";
import { vaznNuqtaRangi } from "@/ui/charts/ranglar";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useKartaUslub } from "@/ui/kit/kartaUslubi";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";
import { VAZN_KARTA_MAKET } from "./balandlik";
import { useOlch } from "./olch";
import { PanelKarta } from "./PanelKarta";
import { useSozgaMos } from "./useSozgaMos";
import type { OlchagichJoyi, VaznKartasi } from "./vaznKartasi";

const { shrift, ichki } = kundalikPanel;
const maket = VAZN_KARTA_MAKET;

type Olchandi = Extract<VaznKartasi, { tur: "olchandi" }>;

const qator = (minimumFontScale: number) => ({
  numberOfLines: 1,
  adjustsFontSizeToFit: true,
  minimumFontScale,
});

/** The average weight of the day; stands out on the day of a weighing that isn't done yet. */
export function PanelVaznStat({ karta, onPress }: { karta: VaznKartasi; onPress?: () => void }) {
  const { r } = useTema();
  const olch = useOlch();
  const katta = useKattaShrift();
  const { ustun, sozgaMos } = useSozgaMos();
  const kun = karta.tur === "kun";
  const izoh = karta.tur !== "olchandi" && karta.izoh != null && grafikQatori(karta.izoh.split(" · "));
  const rang = kun ? r.urguMatn : r.matn2;
  return (
    <PanelKarta
      onPress={onPress}
      a11y={karta.a11y}
      style={[
        useKartaUslub(),
        uslub.karta,
        { gap: olch(maket.gap), paddingHorizontal: olch(ichki.yonPadding - 4) },
        katta && { paddingVertical: olch(oraliq.xs) },
        // A chip beside the weight needs room: the weight must not be cut off
        karta.tur === "olchandi" && karta.chip != null && uslub.keng,
        kun && { backgroundColor: r.urguYumshoq, borderColor: "transparent" },
      ]}
    >
      <View {...ustun} style={[uslub.qator, { gap: olch(4) }]}>
        <Ikonka id="weight.scale.reference" olcham={olch(maket.ikonka)} />
        <Text
          numberOfLines={katta ? undefined : 1}
          style={[uslub.sarlavha, { fontSize: olch(maket.sarlavhaShrift), color: rang }]}
        >
          O'rtacha vazn
        </Text>
      </View>
      {karta.tur === "olchandi" ? (
        <OlchanganVazn karta={karta} />
      ) : (
        <>
          <Text
            {...(!katta && qator(0.7))}
            style={{ fontSize: sozgaMos(karta.qiymat, olch(shrift.qator)), fontWeight: "700", color: rang }}
          >
            {karta.qiymat}
          </Text>
          {izoh && (
            <Text
              numberOfLines={katta ? undefined : 2}
              style={{ fontSize: sozgaMos(izoh, olch(shrift.izoh - 2)), color: rang }}
            >
              {izoh}
            </Text>
          )}
        </>
      )}
    </PanelKarta>
  );
}

function OlchanganVazn({ karta }: { karta: Olchandi }) {
  const { r } = useTema();
  const olch = useOlch();
  return (
    <>
      <View style={[uslub.qator, { gap: olch(6) }]}>
        <Text {...qator(0.6)} style={[uslub.qiymat, { fontSize: olch(maket.qiymatShrift), color: r.matn }]}>
          {karta.qiymat}
        </Text>
        {karta.chip != null && <HolatChipi holat={karta.holat} matn={karta.chip} o={olch} />}
      </View>
      {karta.olchagich && <Olchagich joyi={karta.olchagich} holat={karta.holat} />}
      {karta.meyorMatn != null && (
        <Text {...qator(0.8)} style={{ fontSize: olch(maket.meyorShrift), color: r.matn2 }}>
          {karta.meyorMatn}
        </Text>
      )}
    </>
  );
}

/** How far the weight lies from the norm in the middle. */
function Olchagich({ joyi, holat }: { joyi: OlchagichJoyi; holat: Olchandi["holat"] }) {
  const { r } = useTema();
  const olch = useOlch();
  const h = olch(maket.olchagichH);
  const band = olch(8);
  const nuqta = olch(maket.olchagichNuqta) + 4;
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{ height: h, marginVertical: olch(maket.olchagichMargin) }}
    >
      <View style={[uslub.yol, { top: h / 2 - 1, backgroundColor: r.chiziq }]} />
      <View
        style={{
          position: "absolute",
          left: `${joyi.bandChap}%`,
          width: `${joyi.bandEni}%`,
          top: (h - band) / 2,
          height: band,
          borderRadius: band / 2,
          backgroundColor: r.yaxshiYumshoq,
        }}
      />
      <View style={[uslub.meyor, { left: `${joyi.meyor}%`, height: h, backgroundColor: r.grafikMeyor }]} />
      <View
        style={{
          position: "absolute",
          left: `${joyi.nuqta}%`,
          marginLeft: -nuqta / 2,
          top: (h - nuqta) / 2,
          width: nuqta,
          height: nuqta,
          borderRadius: nuqta / 2,
          borderWidth: 2,
          borderColor: r.karta,
          backgroundColor: vaznNuqtaRangi(r, holat, r.ustunVaznTo),
        }}
      />
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { flex: 1, justifyContent: "center" },
  keng: { flex: 1.25 },
  qator: { flexDirection: "row", alignItems: "center" },
  sarlavha: { flexShrink: 1, fontWeight: "600" },
  qiymat: { flexShrink: 1, fontWeight: "800" },
  yol: { position: "absolute", left: 0, right: 0, height: 2, borderRadius: 1 },
  meyor: { position: "absolute", top: 0, width: 2, marginLeft: -1, borderRadius: radius.sm / 8 },
});
