import { type RefObject, useLayoutEffect, useRef, useState } from "react";
import { Pressable, View } from "react-native";
import { kiritishniAjrat, kiritishXomi } from "@/domain/core/son";
import { klaviatura } from "@/platform/klaviatura";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { type Kiritish, TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { belgi as belgiOlchami, oraliq } from "@/ui/theme/tokenlar";
import { useKiritishUslubi } from "./kiritishUslubi";
import { kursorOl, kursorQoy } from "./kursor";
import { kursorJoyi } from "./kursorJoyi";
import { maydonniOqi } from "./maydonniOqi";
import { Quti, useQutiKengaytmasi } from "./Quti";
import { Belgi, BirlikQutisi, BosiladiganBelgi, KalkTugmasi, XatoMatni } from "./qismlar";
import type { SonMaydonProps } from "./turlar";
import { Yorliq } from "./Yorliq";

const BOSH = "kiritilmagan";

export function SonMaydon(props: SonMaydonProps) {
  const { sarlavha, qiymat, kasr, birlik, majburiy, oldingi, belgi, tushuntirish } = props;
  const { onBelgiPress, belgiYorliq = sarlavha, onKiritishPress, onKalkPress } = props;
  const { kalkYorliq = "Kalkulyator" } = props;
  const { r } = useTema();
  const kiritish = useKiritishUslubi();
  const hitSlop = useQutiKengaytmasi();
  const maydon = useRef<Kiritish>(null);
  const oqilgan = maydonniOqi(qiymat, kasr);
  const xato = oqilgan.ok ? props.xato : oqilgan.xato;
  const yorliq = birlik ? `${sarlavha}, ${birlik}` : sarlavha;

  return (
    <View>
      <Yorliq matn={sarlavha} majburiy={majburiy} tushuntirish={tushuntirish} />
      {oldingi ? (
        <Quti xato={!!xato} faol={false}>
          <Glif
            nom="check-circle"
            olcham={belgiOlchami.kichik}
            rang={r.yaxshi}
            style={{ marginLeft: oraliq.md }}
          />
          <Text style={kiritish}>Kiritilgan: {oldingi}</Text>
          <BirlikQutisi birlik={birlik} />
        </Quti>
      ) : (
        <Quti xato={!!xato} accessible={false} tabIndex={-1} onPress={() => maydon.current?.focus()}>
          {belgi && onBelgiPress ? (
            <BosiladiganBelgi b={belgi} yorliq={belgiYorliq} onPress={onBelgiPress} />
          ) : (
            <Belgi b={belgi} />
          )}
          {onKiritishPress && !onKalkPress ? (
            <Pressable
              accessibilityRole="button"
              aria-label={yorliq}
              aria-valuetext={kiritishniAjrat(qiymat) || BOSH}
              hitSlop={hitSlop}
              onPress={() => {
                klaviatura.yashir();
                onKiritishPress();
              }}
              style={{ flex: 1, alignSelf: "stretch", justifyContent: "center" }}
            >
              <Text
                {...BITTA_QATOR}
                style={[kiritish, { flex: undefined, color: qiymat ? r.matn : r.matn3 }]}
              >
                {kiritishniAjrat(qiymat) || BOSH}
              </Text>
            </Pressable>
          ) : (
            <SonKiritish {...props} maydon={maydon} yorliq={yorliq} />
          )}
          {onKalkPress && <KalkTugmasi yorliq={kalkYorliq} onPress={onKalkPress} />}
          <BirlikQutisi birlik={birlik} />
        </Quti>
      )}
      <XatoMatni xato={xato} />
    </View>
  );
}

interface KiritishProps extends SonMaydonProps {
  maydon: RefObject<Kiritish | null>;
  yorliq: string;
}

/** Shows the digits in groups of three and hands them on without the blanks. */
function SonKiritish({ maydon, yorliq, qiymat, onChange, onBlur, kasr }: KiritishProps) {
  const kiritish = useKiritishUslubi();
  // A new object for each edit, since grouping moves the caret even where it ends at the same place.
  const [kursor, setKursor] = useState<{ joy: number } | null>(null);
  useLayoutEffect(() => {
    if (kursor && maydon.current) kursorQoy(maydon.current, kursor.joy);
  }, [kursor, maydon]);
  return (
    <TextInput
      ref={maydon}
      aria-label={yorliq}
      value={kiritishniAjrat(qiymat)}
      onChange={(hodisa) => {
        const { text } = hodisa.nativeEvent;
        setKursor({ joy: kursorJoyi(text, kursorOl(hodisa)) });
        onChange(kiritishXomi(text));
      }}
      onBlur={onBlur}
      placeholder={BOSH}
      keyboardType={kasr > 0 ? "decimal-pad" : "number-pad"}
      style={kiritish}
    />
  );
}
