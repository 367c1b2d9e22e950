import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { davrMatn, OY_TOLIQ } from "@/domain/core/davr";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { davrOyi, kunDavri, oyDavri, oyKaliti, type PulDavri } from "@/domain/trade/pulDavri";
import { JonliHudud } from "@/ui/kit/JonliHudud";
import { HAFTA_KUNLARI } from "@/ui/page/OyPanjarasi";
import { OyQadamlari } from "@/ui/page/OyQadamlari";
import { bittaOyTori, oyQosh } from "@/ui/page/oyTori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BOSILGAN } from "./oila";
import { pulV2O, pulV2Shrift, tizim } from "./tokenlar";

interface Props {
  qiymat: PulDavri;
  onChange: (davr: PulDavri) => void;
  bugun: SanaKalit;
  kelajak: boolean;
}

export function KunKalendari({ qiymat, onChange, bugun, kelajak }: Props) {
  const { r } = useTema();
  const [oy, setOy] = useState(() => davrOyi(qiymat, bugun));
  const tor = bittaOyTori(oy, { engKech: kelajak ? undefined : bugun }, bugun);
  const tanlangan = qiymat.rejim === "kun" ? qiymat.dan : null;
  return (
    <View style={uslub.kunlar}>
      <JonliHudud>
        <OyQadamlari
          nom={davrMatn(oy)}
          oldingi
          keyingi={tor.keyingi}
          onQadam={(qadam) => setOy(oyQosh(oy, qadam))}
        />
      </JonliHudud>
      <View style={uslub.panjara}>
        {HAFTA_KUNLARI.map((nom) => (
          <Text key={nom} style={[pulV2Shrift.izoh, uslub.hafta, { color: r.matn2 }]}>
            {nom}
          </Text>
        ))}
        {tor.oy.boshBosh > 0 && <View style={{ width: `${tor.oy.boshBosh * KATAK_ENI}%` }} />}
        {tor.oy.kunlar.map(({ sana, kun, bugunmi, yoqilgan }) => {
          const shu = sana === tanlangan;
          return (
            <Pressable
              key={sana}
              accessibilityRole="button"
              accessibilityLabel={`${kunOyMatn(sana, true)}${bugunmi ? ", bugun" : ""}`}
              aria-selected={shu}
              disabled={!yoqilgan}
              onPress={() => onChange(kunDavri(sana))}
              style={({ pressed }) => [uslub.kun, !yoqilgan && uslub.yopiqKun, pressed && uslub.bosilgan]}
            >
              <View style={[uslub.doira, shu && { backgroundColor: r.pulUrgu }]}>
                <Text
                  style={[
                    pulV2Shrift.qiymat,
                    tizim(bugunmi || shu ? "600" : "400"),
                    { color: shu ? r.urguUstidagiMatn : bugunmi ? r.pulUrguMatn : r.pulMatn },
                  ]}
                >
                  {kun}
                </Text>
              </View>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

export function OyTanlovi({ qiymat, onChange, bugun, kelajak }: Props) {
  const { r } = useTema();
  const tanlangan = qiymat.rejim === "oy" ? davrOyi(qiymat, bugun) : null;
  const joriyOy = bugun.slice(0, 7);
  const [yil, setYil] = useState(() => Number((tanlangan ?? joriyOy).slice(0, 4)));
  return (
    <View>
      <JonliHudud>
        <OyQadamlari
          nom={String(yil)}
          birlik="yil"
          oldingi
          keyingi={kelajak || yil < Number(joriyOy.slice(0, 4))}
          onQadam={(qadam) => setYil(yil + qadam)}
        />
      </JonliHudud>
      <View style={uslub.oylar}>
        {OY_TOLIQ.map((nom, i) => {
          const oy = oyKaliti(yil, i);
          const shu = oy === tanlangan;
          const ochiq = kelajak || oy <= joriyOy;
          return (
            <View key={nom} style={uslub.oyJoyi}>
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={`${nom} ${yil}`}
                aria-selected={shu}
                disabled={!ochiq}
                onPress={() => onChange(oyDavri(oy))}
                style={({ pressed }) => [
                  uslub.oy,
                  { backgroundColor: shu ? r.pulUrgu : r.karta },
                  !ochiq && uslub.yopiqOy,
                  pressed && uslub.bosilgan,
                ]}
              >
                <Text
                  numberOfLines={1}
                  adjustsFontSizeToFit
                  minimumFontScale={0.75}
                  style={[
                    pulV2Shrift.qator,
                    tizim(oy === joriyOy || shu ? "600" : "400"),
                    { color: shu ? r.urguUstidagiMatn : oy === joriyOy ? r.pulUrguMatn : r.pulMatn },
                  ]}
                >
                  {nom}
                </Text>
              </Pressable>
            </View>
          );
        })}
      </View>
    </View>
  );
}

// A seventh, and a little less: else rounding would put Sunday on the next line
const KATAK_ENI = 14.28;

const uslub = StyleSheet.create({
  bosilgan: { opacity: BOSILGAN },
  // Six rows: the sheet keeps one height from month to month
  kunlar: { minHeight: 336 },
  panjara: { flexDirection: "row", flexWrap: "wrap" },
  hafta: { width: `${KATAK_ENI}%`, textAlign: "center", marginBottom: 4 },
  kun: { width: `${KATAK_ENI}%`, height: 44, alignItems: "center", justifyContent: "center" },
  yopiqKun: { opacity: 0.3 },
  doira: { width: 38, height: 38, borderRadius: 19, alignItems: "center", justifyContent: "center" },
  oylar: { flexDirection: "row", flexWrap: "wrap", margin: -4 },
  oyJoyi: { width: "33.33%", padding: 4 },
  oy: {
    height: 48,
    borderRadius: pulV2O.segment.radius,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 6,
  },
  yopiqOy: { opacity: 0.35 },
});
