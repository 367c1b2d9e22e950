import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { type VaznUsuli, vaznMatni } from "@/domain/core/olchash";
import { sonMatn } from "@/domain/core/son";
import { type VaznJoyHisobi, type VaznQoralamaJoyi, vaznKgMatn } from "@/domain/core/vaznQoralama";
import { klaviatura } from "@/platform/klaviatura";
import { Ikonka } from "@/ui/icons/Ikonka";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius, type TemaRanglari } from "@/ui/theme/tokenlar";
import { TortishRoyxati } from "./TortishRoyxati";
import { UndovTugmasi } from "./UndovTugmasi";

interface Props {
  nom: string;
  joy: VaznQoralamaJoyi;
  hisob: VaznJoyHisobi;
  usul: VaznUsuli;
  /** Sent, or on its way. */
  qulf: boolean;
  royxatOchiq: boolean;
  onOzgar: (maydonlar: { bosh: string } | { jamiMatn: string }) => void;
  onKalk: () => void;
  onRoyxat: () => void;
}

export function JoyBoshi() {
  const { u } = useTema();
  return (
    <View style={[u.qator, uslub.qator]}>
      <Text style={[u.izoh, uslub.nom]}>Joy</Text>
      <Text style={[u.izoh, uslub.boshUstuni]}>Bosh</Text>
      <Text style={[u.izoh, uslub.jamiUstuni]}>Jami kg</Text>
      <View style={uslub.ortacha}>
        <Text {...BITTA_QATOR} style={u.izoh}>
          O'rtacha
        </Text>
      </View>
    </View>
  );
}

/** One place of the house: its birds, their weight, and the mean. */
export function JoyQatori(p: Props) {
  const { nom, joy, hisob, usul, qulf } = p;
  const { r, u } = useTema();
  const [fokus, setFokus] = useState<"bosh" | "jami" | null>(null);
  const yakka = usul === "YAKKA";
  const soni = joy.tortishlar.length;
  const xato = joy.yuborildi ? null : hisob.xato;
  const quti = (maydon: "bosh" | "jami") => [
    uslub.quti,
    { backgroundColor: qulf ? r.oraliqFon : r.karta, borderColor: qutiRangi(r, xato, fokus === maydon) },
  ];
  const fokuslar = (maydon: "bosh" | "jami") => ({
    onFocus: () => setFokus(maydon),
    onBlur: () => setFokus(null),
  });
  const kalkOch = () => {
    klaviatura.yashir();
    p.onKalk();
  };
  const matn = [uslub.matn, { color: qulf ? r.matn2 : r.matn }];

  return (
    <View style={uslub.joy}>
      <View style={[u.qator, uslub.qator]}>
        <Text maxFontSizeMultiplier={ENG_KATTA_NOM} style={[u.matnQalin, uslub.nom]}>
          {nom}
        </Text>
        <View style={[quti("bosh"), uslub.boshUstuni]}>
          {yakka ? (
            <Text {...BITTA_QATOR} style={[matn, uslub.markazda]}>
              {soni > 0 ? sonMatn(soni) : "—"}
            </Text>
          ) : (
            <TextInput
              aria-label={`${nom}, bosh`}
              value={joy.bosh}
              onChangeText={(bosh) => p.onOzgar({ bosh })}
              {...fokuslar("bosh")}
              keyboardType="number-pad"
              editable={!qulf}
              maxLength={9}
              style={[uslub.kiritish, matn, uslub.markazda, joy.bosh.length > 4 && uslub.uzun]}
            />
          )}
        </View>
        <View style={[quti("jami"), uslub.jamiUstuni]}>
          {yakka || soni > 0 ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`${nom}, jami kg`}
              disabled={qulf}
              onPress={kalkOch}
              style={uslub.jamiTugma}
            >
              <Text {...BITTA_QATOR} minimumFontScale={0.6} style={matn}>
                {hisob.jamiMing == null ? "—" : vaznKgMatn(hisob.jamiMing)}
              </Text>
            </Pressable>
          ) : (
            <TextInput
              aria-label={`${nom}, jami kg`}
              value={joy.jamiMatn}
              onChangeText={(jamiMatn) => p.onOzgar({ jamiMatn })}
              {...fokuslar("jami")}
              keyboardType="decimal-pad"
              editable={!qulf}
              maxLength={12}
              style={[uslub.kiritish, matn]}
            />
          )}
          {soni > 1 && (
            <UndovTugmasi yorliq={`${nom}, tortishlar`} ochiq={p.royxatOchiq} onPress={p.onRoyxat} />
          )}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${nom}, kalkulyator`}
            disabled={qulf}
            hitSlop={{ right: oraliq.md }}
            onPress={kalkOch}
            style={({ pressed }) => [uslub.kalk, pressed && u.bosilgan, qulf && uslub.yopiq]}
          >
            <Ikonka id="calc.calculator" olcham={22} />
          </Pressable>
        </View>
        <View style={uslub.ortacha}>
          <Text {...BITTA_QATOR} minimumFontScale={0.6} style={[u.matnQalin, uslub.ortachaMatn]}>
            {vaznMatni(hisob.ortachaG)}
          </Text>
          {yakka && soni > 1 && hisob.cvFoiz != null && (
            <Text {...BITTA_QATOR} style={[u.izoh, uslub.kichik]}>{`CV ${sonMatn(hisob.cvFoiz, 1)}%`}</Text>
          )}
        </View>
      </View>
      <ElonMatni matn={xato} style={{ color: r.yomon }} />
      {joy.yuborildi && (
        <View style={[uslub.chip, { backgroundColor: r.yaxshiYumshoq }]}>
          <Text style={[uslub.chipMatni, { color: r.yaxshiMatn }]}>yuborildi</Text>
        </View>
      )}
      {p.royxatOchiq && <TortishRoyxati nom={nom} tortishlar={joy.tortishlar} onYop={p.onRoyxat} />}
    </View>
  );
}

function qutiRangi(r: TemaRanglari, xato: string | null, fokusda: boolean): string {
  if (xato != null) return r.yomon;
  return fokusda ? r.urgu : r.chiziq;
}

/** So large the longest word still fits its column. */
const ENG_KATTA_NOM = 1.2;

const uslub = StyleSheet.create({
  joy: { gap: oraliq.xs },
  qator: { gap: 6 },
  nom: { width: 52 },
  boshUstuni: { width: 58 },
  jamiUstuni: { flex: 1, minWidth: 0 },
  ortacha: { width: 58 },
  ortachaMatn: { fontSize: 15 },
  kichik: { fontSize: 12 },
  quti: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: ENG_KICHIK_BOSISH,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  kiritish: { flex: 1, minWidth: 0, alignSelf: "stretch", paddingHorizontal: oraliq.sm },
  matn: { fontSize: 17, fontWeight: "600" },
  uzun: { fontSize: 14 },
  markazda: { flex: 1, textAlign: "center", paddingHorizontal: oraliq.xs },
  jamiTugma: {
    flex: 1,
    minWidth: 0,
    alignSelf: "stretch",
    justifyContent: "center",
    paddingLeft: oraliq.sm,
  },
  kalk: { width: 36, alignSelf: "stretch", alignItems: "center", justifyContent: "center" },
  yopiq: { opacity: 0.4 },
  chip: {
    alignSelf: "flex-start",
    borderRadius: radius.sm,
    paddingHorizontal: oraliq.sm,
    paddingVertical: 2,
  },
  chipMatni: { fontSize: 12, fontWeight: "700" },
});
