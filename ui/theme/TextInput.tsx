import { createContext, type Ref, useContext } from "react";
import { TextInput as RNTextInput, StyleSheet, type TextInputProps } from "react-native";
import { useKattaHarf } from "./kattaHarf";
import { shriftTanla } from "./shriftTanla";
import { useTema } from "./tema";

/** Brings the focused input into view; the scrolling container around it provides it. */
export const FokusKonteksti = createContext<(() => void) | null>(null);

/** What a ref to an input holds. */
export type Kiritish = RNTextInput;

type Olchanadigan = Pick<RNTextInput, "measure" | "measureInWindow">;

/** The text input that has focus, if it can be measured. */
export function fokusdagiMaydon(): Olchanadigan | null {
  // The browser's toolkit knows the input under the older name only.
  const holat: { currentlyFocusedInput?: () => unknown; currentlyFocusedField?: () => unknown } =
    RNTextInput.State;
  const maydon = (
    holat.currentlyFocusedInput ? holat.currentlyFocusedInput() : holat.currentlyFocusedField?.()
  ) as Partial<Olchanadigan> | null | undefined;
  return typeof maydon?.measureInWindow === "function" ? (maydon as Olchanadigan) : null;
}

export function TextInput({ ref, style, onFocus, ...qolgani }: TextInputProps & { ref?: Ref<RNTextInput> }) {
  const { r, rejim } = useTema();
  const korsat = useContext(FokusKonteksti);
  const uslub = StyleSheet.flatten(style);
  const katta = useKattaHarf(uslub, qolgani);
  return (
    <RNTextInput
      placeholderTextColor={r.matn2}
      selectionColor={r.urgu}
      cursorColor={r.urgu}
      keyboardAppearance={rejim === "yorug" ? "light" : "dark"}
      {...qolgani}
      ref={ref}
      onFocus={(hodisa) => {
        onFocus?.(hodisa);
        korsat?.();
      }}
      style={[
        ichki.maydon,
        uslub,
        katta?.uslub,
        !uslub?.fontFamily && { fontFamily: shriftTanla(uslub?.fontWeight), fontWeight: "normal" },
      ]}
    />
  );
}
TextInput.displayName = "VexoraTextInput";

const ichki = StyleSheet.create({
  // The outline is a browser's own mark of focus; the caret shows it here
  maydon: { includeFontPadding: false, outlineStyle: "solid", outlineWidth: 0 },
});
