// Its own module: the package's index would put the fonts of all its icon sets into the app.
import kodlar from "@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json";
import type { ReactNode } from "react";
import { type Insets, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { ShriftBelgisi } from "@/ui/theme/ShriftBelgisi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import { pulV2O, tizim } from "./tokenlar";
import type { PulIkonkaTuri, PulQismliMatn, PulTon } from "./turlar";

// What all money widgets share: tones, icons, texts in parts, separators, the pressed and the disabled look.

export const BOSILGAN = 0.6;
export const NOFAOL = 0.45;
const KENGAYTMA = (ENG_KICHIK_BOSISH - pulV2O.qator.minH) / 2;
/** The touch area of a money row, which is drawn lower than a thumb needs. */
export const QATOR_KENGAYTMASI = { top: KENGAYTMA, bottom: KENGAYTMA };

export interface PulTonRanglari {
  fon: string;
  /** Ink of an icon. */
  siyoh: string;
  matn: string;
}

const tonlar = {
  urgu: ["urguYumshoq", "pulUrgu", "urguMatn"],
  urguTola: ["pulUrgu", "urguUstidagiMatn", "urguUstidagiMatn"],
  yaxshi: ["yaxshiYumshoq", "yaxshi", "yaxshiMatn"],
  yomon: ["yomonYumshoq", "yomon", "yomon"],
  ogoh: ["ogohYumshoq", "pulUrgu", "urguMatn"],
  info: ["pulInfoFon", "matn2", "matn2"],
  axborot: ["axborotYumshoq", "matn2", "matn2"],
  kul: ["pulYuza2", "matn2", "pulMatn"],
} as const satisfies Record<PulTon, readonly (keyof TemaRanglari)[]>;

export function pulTonRangi(r: TemaRanglari, ton: PulTon): PulTonRanglari {
  const [fon, siyoh, matn] = tonlar[ton];
  return { fon: r[fon], siyoh: r[siyoh], matn: r[matn] };
}

interface IkonkaProps {
  ikonka: PulIkonkaTuri;
  olcham: number;
  /** For glyphs; pictures keep their own colours. */
  rang: string;
}

export function PulIkonkaChiz({ ikonka, olcham, rang }: IkonkaProps) {
  if (typeof ikonka === "string")
    return <ShriftBelgisi oila="ionicons" kod={kodlar[ikonka]} olcham={olcham} rang={rang} />;
  if ("mci" in ikonka) return <Glif nom={ikonka.mci} olcham={olcham} rang={rang} />;
  return <Ikonka id={ikonka.registr} olcham={olcham} />;
}

export function Chevron({ rang }: { rang?: string }) {
  const { r } = useTema();
  return <PulIkonkaChiz ikonka="chevron-forward" olcham={pulV2O.qator.chevron} rang={rang ?? r.matn3} />;
}

/** A filled circle around an icon. */
export function TonDoira(p: { ikonka: PulIkonkaTuri; ton: PulTon; olcham: number; ikonkaOlchami: number }) {
  const { r } = useTema();
  const { fon, siyoh } = pulTonRangi(r, p.ton);
  const joy = { width: p.olcham, height: p.olcham, borderRadius: p.olcham / 2, backgroundColor: fon };
  return (
    <View style={[uslub.doira, joy]}>
      <PulIkonkaChiz ikonka={p.ikonka} olcham={p.ikonkaOlchami} rang={siyoh} />
    </View>
  );
}

/** Stands inside a text, whose style the plain parts take. */
export function MatnQismlari({ m, urguRang }: { m: PulQismliMatn; urguRang: string }) {
  if (typeof m === "string") return m;
  return m.map((qism, i) => {
    if (typeof qism === "string") return qism;
    return (
      <Text
        // biome-ignore lint/suspicious/noArrayIndexKey: parts have no identity but their place
        key={i}
        style={[tizim(qism.qalin ? "600" : "400"), qism.urgu && { color: urguRang }]}
      >
        {qism.matn}
      </Text>
    );
  });
}

export function pulMatnTekis(m: PulQismliMatn | null | undefined): string {
  if (!m) return "";
  return typeof m === "string" ? m : m.map((q) => (typeof q === "string" ? q : q.matn)).join("");
}

/** The spoken label of several texts; missing and empty ones leave no trace. */
export const yorliqYasa = (ajratgich: string, ...qismlar: (string | null | undefined)[]): string =>
  qismlar.filter(Boolean).join(ajratgich);

/** The line between two rows of a card; it starts where the row's text does. */
export function Ajratgich({ chap }: { chap: number }) {
  const { r } = useTema();
  return <View style={{ height: 1, marginLeft: chap, backgroundColor: r.pulChiziq }} />;
}

interface ElementProps {
  a11y: string;
  /** Read out after the label. */
  qiymat?: string;
  onPress?: () => void;
  ochiq?: boolean;
  rol?: "link" | "alert";
  hitSlop?: number | Insets;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One thing to a screen reader, with the money pages' pressed and disabled look. */
export function PulElement({
  a11y,
  ochiq = true,
  hitSlop = QATOR_KENGAYTMASI,
  style,
  ...qolgani
}: ElementProps) {
  return (
    <YaxlitQator
      {...qolgani}
      yorliq={a11y}
      ochiq={ochiq}
      hitSlop={hitSlop}
      style={[style, !ochiq && uslub.nofaol]}
      bosilgan={uslub.bosilgan}
    />
  );
}

const uslub = StyleSheet.create({
  bosilgan: { opacity: BOSILGAN },
  nofaol: { opacity: NOFAOL },
  doira: { alignItems: "center", justifyContent: "center" },
});
