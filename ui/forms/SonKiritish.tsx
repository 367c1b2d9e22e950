import { type RefObject, useLayoutEffect, useState } from "react";
import { type StyleProp, StyleSheet, type TextStyle, useWindowDimensions } from "react-native";
import { kiritishniAjrat, kiritishXomi } from "@/domain/core/son";
import { sigadiganShrift } from "@/ui/theme/matnEni";
import { type Kiritish, TextInput } from "@/ui/theme/TextInput";
import { shrift } from "@/ui/theme/tokenlar";
import { kursorOl, kursorQoy } from "./kursor";
import { kursorJoyi } from "./kursorJoyi";

interface Props {
  maydon: RefObject<Kiritish | null>;
  /** Spoken, and the note after it. */
  yorliq: string;
  izoh?: string;
  /** As typed, without blanks. */
  qiymat: string;
  onChange: (xom: string) => void;
  onBlur?: () => void;
  placeholder: string;
  kasrli: boolean;
  avtoFokus?: boolean;
  style: StyleProp<TextStyle>;
}

/** For the caret, and for letters that a phone rounds up to whole pixels. */
const ZAXIRA = 6;

/**
 * The input of a number: shows the digits in groups of three and hands them on without the blanks. A long one is drawn
 * smaller: its first digits must never lie outside.
 */
export function SonKiritish(props: Props) {
  const { maydon, yorliq, izoh, qiymat, onChange, onBlur, placeholder, kasrli, avtoFokus, style } = props;
  // A new object for each edit, since grouping moves the caret even where it ends at the same place.
  const [kursor, setKursor] = useState<{ joy: number } | null>(null);
  useLayoutEffect(() => {
    if (kursor && maydon.current) kursorQoy(maydon.current, kursor.joy);
  }, [kursor, maydon]);
  const { fontScale } = useWindowDimensions();
  const [eni, setEni] = useState(Number.POSITIVE_INFINITY);
  const { fontSize = shrift.matn.olcham, paddingHorizontal = 0 } = StyleSheet.flatten(style);
  const matn = kiritishniAjrat(qiymat);
  const joy = (eni - 2 * Number(paddingHorizontal) - ZAXIRA) / fontScale;
  const sigadi = sigadiganShrift(matn || placeholder, "inter700", joy, fontSize / 2 / fontScale, fontSize);
  return (
    <TextInput
      ref={maydon}
      aria-label={yorliq}
      accessibilityHint={izoh}
      value={matn}
      onChange={(hodisa) => {
        const { text } = hodisa.nativeEvent;
        setKursor({ joy: kursorJoyi(text, kursorOl(hodisa)) });
        onChange(kiritishXomi(text));
      }}
      onBlur={onBlur}
      onLayout={(hodisa) => setEni(hodisa.nativeEvent.layout.width)}
      placeholder={placeholder}
      keyboardType={kasrli ? "decimal-pad" : "number-pad"}
      autoFocus={avtoFokus}
      style={[style, { fontSize: sigadi }]}
    />
  );
}
