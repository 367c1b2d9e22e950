import { type RefObject, useLayoutEffect, useState } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { kiritishniAjrat, kiritishXomi } from "@/domain/core/son";
import { type Kiritish, TextInput } from "@/ui/theme/TextInput";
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

/** The input of a number: shows the digits in groups of three and hands them on without the blanks. */
export function SonKiritish(props: Props) {
  const { maydon, yorliq, izoh, qiymat, onChange, onBlur, placeholder, kasrli, avtoFokus, style } = props;
  // A new object for each edit, since grouping moves the caret even where it ends at the same place.
  const [kursor, setKursor] = useState<{ joy: number } | null>(null);
  useLayoutEffect(() => {
    if (kursor && maydon.current) kursorQoy(maydon.current, kursor.joy);
  }, [kursor, maydon]);
  return (
    <TextInput
      ref={maydon}
      aria-label={yorliq}
      accessibilityHint={izoh}
      value={kiritishniAjrat(qiymat)}
      onChange={(hodisa) => {
        const { text } = hodisa.nativeEvent;
        setKursor({ joy: kursorJoyi(text, kursorOl(hodisa)) });
        onChange(kiritishXomi(text));
      }}
      onBlur={onBlur}
      placeholder={placeholder}
      keyboardType={kasrli ? "decimal-pad" : "number-pad"}
      autoFocus={avtoFokus}
      style={style}
    />
  );
}
