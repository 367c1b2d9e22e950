import { useRef } from "react";
import { View } from "react-native";
import { type Kiritish, TextInput } from "@/ui/theme/TextInput";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import { useKiritishUslubi } from "./kiritishUslubi";
import { Quti } from "./Quti";
import { Belgi, XatoMatni } from "./qismlar";
import type { MatnMaydonProps } from "./turlar";
import { majburiyIzohi, Yorliq } from "./Yorliq";

export function MatnMaydon({
  sarlavha,
  qiymat,
  onChange,
  majburiy,
  belgi,
  placeholder,
  klaviatura,
  kopQator = false,
  xato,
  maxUzunlik = 200,
  maxfiy = false,
  qotgan = false,
  tushuntirish,
  onBlur,
}: MatnMaydonProps) {
  const kiritish = useKiritishUslubi();
  const maydon = useRef<Kiritish>(null);
  return (
    <View>
      <Yorliq aytilgan matn={sarlavha} majburiy={majburiy} tushuntirish={tushuntirish} />
      <Quti
        xato={!!xato}
        faol={!qotgan}
        accessible={false}
        tabIndex={-1}
        onPress={() => maydon.current?.focus()}
      >
        <Belgi b={belgi} />
        <TextInput
          ref={maydon}
          aria-label={sarlavha}
          accessibilityHint={majburiyIzohi(majburiy)}
          value={qiymat}
          onChangeText={onChange}
          onBlur={onBlur}
          maxLength={maxUzunlik}
          editable={!qotgan}
          placeholder={placeholder}
          keyboardType={klaviatura}
          secureTextEntry={maxfiy}
          autoCapitalize={maxfiy ? "none" : undefined}
          multiline={kopQator}
          style={[kiritish, kopQator && { minHeight: 1.5 * ENG_KICHIK_BOSISH, textAlignVertical: "top" }]}
        />
      </Quti>
      <XatoMatni xato={xato} />
    </View>
  );
}
