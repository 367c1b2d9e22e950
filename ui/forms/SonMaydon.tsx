import { useRef } from "react";
import { Pressable, View } from "react-native";
import { kiritishniAjrat } from "@/domain/core/son";
import { klaviatura } from "@/platform/klaviatura";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import type { Kiritish } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { belgi as belgiOlchami, oraliq } from "@/ui/theme/tokenlar";
import { useKiritishUslubi } from "./kiritishUslubi";
import { maydonniOqi } from "./maydonniOqi";
import { Quti, useQutiKengaytmasi } from "./Quti";
import { Belgi, BirlikQutisi, BosiladiganBelgi, KalkTugmasi, XatoMatni } from "./qismlar";
import { SonKiritish } from "./SonKiritish";
import type { SonMaydonProps } from "./turlar";
import { majburiyIzohi, Yorliq } from "./Yorliq";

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
  const nolXatosi = props.musbat && oqilgan.ok && oqilgan.qiymat === 0 ? "0 dan katta bo'lsin" : null;
  const xato = oqilgan.ok ? (props.xato ?? nolXatosi) : oqilgan.xato;
  const yorliq = birlik ? `${sarlavha}, ${birlik}` : sarlavha;

  return (
    <View>
      <Yorliq aytilgan={!oldingi} matn={sarlavha} majburiy={majburiy} tushuntirish={tushuntirish} />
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
              accessibilityHint={majburiyIzohi(majburiy)}
              hitSlop={hitSlop}
              onPress={() => {
                klaviatura.yashir();
                onKiritishPress();
              }}
              style={{ flex: 1, alignSelf: "stretch", justifyContent: "center" }}
            >
              <Text
                {...BITTA_QATOR}
                style={[kiritish, { flex: undefined, color: qiymat ? r.matn : r.matn2 }]}
              >
                {kiritishniAjrat(qiymat) || BOSH}
              </Text>
            </Pressable>
          ) : (
            <SonKiritish
              maydon={maydon}
              yorliq={yorliq}
              izoh={majburiyIzohi(majburiy)}
              qiymat={qiymat}
              onChange={props.onChange}
              onBlur={props.onBlur}
              placeholder={BOSH}
              kasrli={kasr > 0}
              style={kiritish}
            />
          )}
          {onKalkPress && <KalkTugmasi yorliq={kalkYorliq} onPress={onKalkPress} />}
          <BirlikQutisi aytilgan birlik={birlik} />
        </Quti>
      )}
      <XatoMatni xato={xato} />
    </View>
  );
}
