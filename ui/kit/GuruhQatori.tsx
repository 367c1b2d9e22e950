import { StyleSheet, View } from "react-native";
import { BITTA_QATOR, Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import { guruhQatorJoyi } from "./olchamlar";
import type { GuruhQatoriProps } from "./turlar";
import { YaxlitQator } from "./YaxlitQator";

const BELGI = 28;
const QALINLIK = { oddiy: "400", orta: "600", qalin: "700" } as const;

export function GuruhQatori(props: GuruhQatoriProps) {
  const { ikonka, chap, sarlavha, izoh, qiymat, ong, onPress, birinchi = false, ajratgichChap } = props;
  const {
    qiymatQoyuq = false,
    tanlangan = false,
    sarlavhaSatr = 1,
    izohSatr = 1,
    ostida,
    ochiq = true,
  } = props;
  const { r } = useTema();
  // Large letters would leave too little of a name on one line
  const kattaShrift = useKattaShrift();
  const qoshimchaSatr = kattaShrift ? 1 : 0;
  const chiziqChapi = ajratgichChap ?? oraliq.lg + (chap || ikonka ? BELGI + oraliq.md : 0);
  const qalin =
    props.sarlavhaQalin === "orta" ? QALINLIK.orta : props.sarlavhaQalin ? QALINLIK.qalin : QALINLIK.oddiy;

  const qiymatMatni = qiymat ? (
    <Text
      {...BITTA_QATOR}
      style={[
        qiymatQoyuq ? [uslub.qiymatQoyuq, { color: r.matn }] : [uslub.qiymat, { color: r.matn2 }],
        kattaShrift && uslub.qiymatOstida,
      ]}
    >
      {qiymat}
    </Text>
  ) : null;

  const ichi = (
    <>
      {!birinchi && <View style={[uslub.ajratgich, { left: chiziqChapi, backgroundColor: r.chiziq }]} />}
      {chap ?? (ikonka && <Glif nom={ikonka} olcham={BELGI} rang={r.matn} />)}
      <View style={uslub.orta}>
        <Text
          numberOfLines={sarlavhaSatr + qoshimchaSatr}
          style={[uslub.sarlavha, { fontWeight: qalin, color: ochiq ? r.matn : r.matn3 }]}
        >
          {sarlavha}
        </Text>
        {izoh ? (
          <Text numberOfLines={izohSatr && izohSatr + qoshimchaSatr} style={[uslub.izoh, { color: r.matn2 }]}>
            {izoh}
          </Text>
        ) : null}
        {kattaShrift && qiymatMatni}
        {ostida}
      </View>
      {!kattaShrift && qiymatMatni}
      {ong}
      {!ochiq && <Glif nom="lock-outline" olcham={18} rang={r.matn2} />}
      {ochiq && onPress && <Glif nom="chevron-right" olcham={26} rang={r.urgu} />}
    </>
  );
  const qator = [guruhQatorJoyi, tanlangan && { backgroundColor: r.urguYumshoq }, !ochiq && uslub.yopiq];

  // What stands in such a row may be a control with a name of its own
  if (!onPress && (ong || ostida)) return <View style={qator}>{ichi}</View>;
  return (
    <YaxlitQator
      yorliq={[sarlavha, izoh, qiymat, props.ongYorliq].filter(Boolean).join(", ")}
      onPress={onPress}
      ochiq={ochiq}
      tanlangan={tanlangan || undefined}
      style={qator}
      bosilgan={{ backgroundColor: r.belgilangan }}
    >
      {ichi}
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  ajratgich: { position: "absolute", top: 0, right: 0, height: StyleSheet.hairlineWidth },
  orta: { flex: 1, minWidth: 0 },
  sarlavha: { fontSize: 17 },
  izoh: { fontSize: 14 },
  qiymat: { fontSize: 16, flexShrink: 0 },
  qiymatQoyuq: { fontSize: 17, maxWidth: "50%" },
  qiymatOstida: { maxWidth: "100%", alignSelf: "flex-end" },
  yopiq: { opacity: 0.55 },
});
