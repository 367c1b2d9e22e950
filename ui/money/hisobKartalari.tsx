import { Pressable, StyleSheet, View } from "react-native";
import { Line, Svg } from "react-native-svg";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BOSILGAN, Chevron, PulElement, PulIkonkaChiz, TonDoira, yorliqYasa } from "./oila";
import { PUL_SOM, pulV2O, pulV2Shrift, tizim } from "./tokenlar";
import type { PulGlifNomi, PulIkonkaTuri, PulTon } from "./turlar";

interface HisobKartaProps {
  ikonka?: PulIkonkaTuri;
  nom: string;
  /** Without its unit; null when it isn't known or may not be seen. */
  qoldiq: string | null;
  birlik?: string;
  onPress?: () => void;
  /** No account is chosen yet. */
  bosh?: boolean;
}

export function PulHisobKarta(h: HisobKartaProps) {
  const { r } = useTema();
  const { ikonka = "wallet-outline", nom, birlik = PUL_SOM, onPress, bosh = false } = h;
  const qoldiq = bosh || h.qoldiq == null ? null : yorliqYasa(" ", h.qoldiq, birlik);
  const rang = bosh ? r.matn2 : r.pulMatn;
  return (
    <PulElement
      a11y={yorliqYasa(", ", nom, qoldiq)}
      onPress={onPress}
      style={[uslub.karta, { backgroundColor: r.karta }]}
    >
      <View style={uslub.ikonka}>
        <PulIkonkaChiz ikonka={ikonka} olcham={pulV2O.qator.ikonka} rang={rang} />
      </View>
      <View style={uslub.toliq}>
        <Text numberOfLines={1} style={[pulV2Shrift.qatorQalin, { color: rang }]}>
          {nom}
        </Text>
        {qoldiq != null && (
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            style={[pulV2Shrift.yorliq, uslub.raqamli, { color: r.matn2 }]}
          >
            {qoldiq}
          </Text>
        )}
      </View>
      {onPress && <Chevron />}
    </PulElement>
  );
}

const ALMASHTIR = 36;

/** Stands between the cards of two accounts and swaps them. */
export function PulAlmashtirTugma({ onPress }: { onPress: () => void }) {
  const { r } = useTema();
  return (
    <View style={uslub.almashtir}>
      <Ulagich />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Hisoblarni almashtirish"
        hitSlop={8}
        onPress={onPress}
        style={({ pressed }) => [
          uslub.almashtirDoira,
          { backgroundColor: r.karta, borderColor: r.pulChiziq },
          pressed && { opacity: BOSILGAN },
        ]}
      >
        <PulIkonkaChiz ikonka="swap-vertical" olcham={20} rang={r.pulUrgu} />
      </Pressable>
      <Ulagich />
    </View>
  );
}

/** Fills the page's gap between the button and a card. */
function Ulagich() {
  const { r } = useTema();
  const boyi = pulV2O.kartaOraliq;
  return (
    <Svg width={2} height={boyi} aria-hidden>
      <Line x1={1} y1={0} x2={1} y2={boyi} stroke={r.matn3} strokeWidth={1.5} strokeDasharray="3 3" />
    </Svg>
  );
}

interface EngYaqinProps {
  yorliq?: string;
  sana: string;
  summa?: string;
  ikonka?: PulIkonkaTuri;
  onPress?: () => void;
}

/** The payment that falls due next. */
export function PulEngYaqinKarta(t: EngYaqinProps) {
  const { r } = useTema();
  const { yorliq = "Eng yaqin toʻlov", sana, summa, ikonka = "calendar-outline", onPress } = t;
  return (
    <PulElement
      a11y={yorliqYasa(", ", `${yorliq}: ${sana}`, summa)}
      onPress={onPress}
      style={[uslub.karta, { backgroundColor: r.karta }]}
    >
      <View style={[uslub.kvadrat, { backgroundColor: r.pulYuza2 }]}>
        <PulIkonkaChiz ikonka={ikonka} olcham={pulV2O.hujjat.ikonka} rang={r.matn2} />
      </View>
      <View style={uslub.toliq}>
        <Text numberOfLines={1} style={[pulV2Shrift.izoh, { color: r.matn2 }]}>
          {yorliq}
        </Text>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
          style={[pulV2Shrift.hujjatSumma, tizim("700"), { color: r.pulMatn }]}
        >
          {yorliqYasa("   •   ", sana, summa)}
        </Text>
      </View>
      {onPress && <Chevron />}
    </PulElement>
  );
}

interface IlovaProps {
  sarlavha?: string;
  izoh?: string;
  ikonka?: PulGlifNomi;
  onPress?: () => void;
  ochiq?: boolean;
}

/** Takes a receipt or a document. */
export function PulIlovaKarta(i: IlovaProps) {
  const { r } = useTema();
  const {
    sarlavha = "Chek yoki hujjat qoʻshish",
    izoh = "JPG, PNG yoki PDF (maks. 10 MB)",
    ikonka = "document-text-outline",
  } = i;
  return (
    <PulElement
      a11y={`${sarlavha}. ${izoh}`}
      onPress={i.onPress}
      ochiq={i.ochiq}
      style={[uslub.karta, uslub.ilova, { borderColor: r.matn3 }]}
    >
      <PulDoiraIkonka ikonka={ikonka} />
      <View style={uslub.toliq}>
        <Text style={[pulV2Shrift.qator, { color: r.pulMatn }]}>{sarlavha}</Text>
        <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{izoh}</Text>
      </View>
    </PulElement>
  );
}

export function PulDoiraIkonka(d: { ikonka: PulIkonkaTuri; ton?: PulTon; olcham?: number }) {
  const { ikonka, ton = "kul", olcham = 40 } = d;
  return <TonDoira ikonka={ikonka} ton={ton} olcham={olcham} ikonkaOlchami={Math.round(olcham / 2)} />;
}

const uslub = StyleSheet.create({
  karta: {
    flexDirection: "row",
    alignItems: "center",
    gap: pulV2O.qator.gap,
    minHeight: 64,
    borderRadius: pulV2O.karta.radius,
    paddingHorizontal: pulV2O.karta.padH,
    paddingVertical: 10,
  },
  toliq: { flex: 1, minWidth: 0 },
  raqamli: { fontVariant: ["tabular-nums"] },
  ikonka: { width: pulV2O.qator.ikonkaUstun, alignItems: "center" },
  almashtir: { alignItems: "center", marginVertical: -pulV2O.kartaOraliq },
  almashtirDoira: {
    width: ALMASHTIR,
    height: ALMASHTIR,
    borderRadius: ALMASHTIR / 2,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  kvadrat: { width: 44, height: 44, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  ilova: { borderWidth: 1, borderStyle: "dashed" },
});
