import { useRef } from "react";
import { type TextInputProps, View } from "react-native";
import { useKiritishUslubi } from "@/ui/forms/kiritishUslubi";
import { Quti } from "@/ui/forms/Quti";
import { majburiyIzohi, Yorliq } from "@/ui/forms/Yorliq";
import { type Kiritish, TextInput } from "@/ui/theme/TextInput";

interface Props extends Omit<TextInputProps, "style"> {
  sarlavha: string;
}

/** A required text field with the input's own settings: autofill, keyboard, no limit unless one is given. */
export function Kiritma({ sarlavha, ...kiritish }: Props) {
  const uslub = useKiritishUslubi();
  const maydon = useRef<Kiritish>(null);
  return (
    <View>
      <Yorliq aytilgan matn={sarlavha} majburiy />
      <Quti accessible={false} tabIndex={-1} onPress={() => maydon.current?.focus()}>
        <TextInput
          ref={maydon}
          aria-label={sarlavha}
          accessibilityHint={majburiyIzohi(true)}
          autoCorrect={false}
          {...kiritish}
          style={uslub}
        />
      </Quti>
    </View>
  );
}
