import { createContext, type ReactNode, type Ref, useContext } from "react";
import { Text as RNText, StyleSheet, type TextProps, useWindowDimensions } from "react-native";
import { useKattaHarf } from "./kattaHarf";
import { engKichikShrift, Sigdirgich } from "./Sigdirgich";
import { shriftTanla } from "./shriftTanla";
import type { Ogirlik } from "./yozuvlar";

/** Words are never hyphenated, and lines break the quick way. */
export const SOZ_BOLINMASIN = {
  textBreakStrategy: "simple",
  android_hyphenationFrequency: "none",
} as const satisfies TextProps;

/** For a text that must stay on one line: it shrinks to three quarters before it is cut. */
export const BITTA_QATOR = {
  numberOfLines: 1,
  adjustsFontSizeToFit: true,
  minimumFontScale: 0.75,
} as const satisfies TextProps;

/** The largest font scale inside; none lets the system's setting apply in full. */
export const ShriftChegarasi = createContext<number | undefined>(undefined);

/** Weight of the text around a nested one; null where there is none around. */
const OgirlikKonteksti = createContext<Ogirlik | null>(null);

/** A provider costs a node for each text, and only nested elements read it. */
function faqatMatn(children: ReactNode): boolean {
  return Array.isArray(children) ? children.every(faqatMatn) : typeof children !== "object" || !children;
}

export function Text({ ref, style, children, ...qolgani }: TextProps & { ref?: Ref<RNText> }) {
  const uslub = StyleSheet.flatten(style);
  const tashqi = useContext(OgirlikKonteksti);
  const engKatta = useContext(ShriftChegarasi);
  const ogirlik = uslub?.fontWeight ?? tashqi ?? "400";
  const katta = useKattaHarf(uslub, { maxFontSizeMultiplier: engKatta, ...qolgani }, tashqi != null);
  return (
    <RNText
      maxFontSizeMultiplier={engKatta}
      {...SOZ_BOLINMASIN}
      {...qolgani}
      {...engKichikShrift({ ...qolgani, children }, uslub)}
      ref={ref}
      style={[
        ichki.matn,
        uslub,
        katta?.uslub,
        !uslub?.fontFamily && { fontFamily: shriftTanla(ogirlik), fontWeight: "normal" },
      ]}
    >
      {faqatMatn(children) ? children : <OgirlikKonteksti value={ogirlik}>{children}</OgirlikKonteksti>}
      {Sigdirgich && qolgani.adjustsFontSizeToFit && (
        <Sigdirgich
          matn={children}
          engKichik={(qolgani.minimumFontScale ?? 0.5) / (katta?.koeff ?? 1)}
          kopSatrli={(qolgani.numberOfLines ?? 1) > 1}
        />
      )}
    </RNText>
  );
}
Text.displayName = "VexoraText";

/** The user has set a clearly larger font: forms and dialogs lay themselves out another way. */
export function useKattaShrift(): boolean {
  return useWindowDimensions().fontScale >= 1.15;
}

const ichki = StyleSheet.create({ matn: { includeFontPadding: false } });
