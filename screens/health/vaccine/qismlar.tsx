import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import type { VaksinaOqimi } from "@/data/vaccine/jarayon";
import { sanoqMatni } from "@/data/vaccine/matnlar";
import { qolganSanoq } from "@/data/vaccine/sanoq";
import type { VaksinaJarayoni } from "@/data/water/javoblar";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { suvVaksinaPalitra } from "@/ui/theme/suvPalitralar";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { SUV_SARLAVHA } from "../water/joylashuv";
import { soniyaSoati, useSuvSoati } from "../water/soat";

/** What every step of the vaccination is given. */
export interface QadamProps {
  manba: BirlikManbasi;
  oqim: VaksinaOqimi;
  eskirgan: string | null;
}

export const QADAMLAR = ["Tayyorlash", "Suvsiz", "Vaksina", "Keyin"];

export function QadamChizigi({ joriy }: { joriy: number }) {
  const { r, rejim } = useTema();
  const p = suvVaksinaPalitra[rejim];
  return (
    <View
      accessible
      role="group"
      aria-label={`Qadam ${joriy + 1} / ${QADAMLAR.length}: ${QADAMLAR[joriy]}`}
      style={uslub.qadamlar}
    >
      {QADAMLAR.map((nom, i) => (
        <View key={nom} style={uslub.qadam}>
          <View
            style={[
              uslub.chiziq,
              { backgroundColor: i === joriy ? r.axborot : i < joriy ? p.qadamOtgan : p.qadamTrek },
            ]}
          />
          <Text
            {...BITTA_QATOR}
            style={[
              suvQator("inter", 12),
              uslub.qadamNomi,
              i === joriy ? { color: r.axborot, fontWeight: "700" } : { color: r.matn2 },
            ]}
          >
            {nom}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** Above the button: first that somebody else has moved the vaccination on, then what the form has to say. */
export function Xato({ matn }: { matn: string | null }) {
  const { r } = useTema();
  return <ElonMatni matn={matn} style={[suvQator("inter", 14), uslub.xato, { color: r.yomonMatn }]} />;
}

interface QatorProps {
  nom: string;
  qiymat?: string;
  onPress?: () => void;
  /** In place of the value. */
  ong?: ReactNode;
  birinchi?: boolean;
}

export function Qator({ nom, qiymat, onPress, ong, birinchi = false }: QatorProps) {
  const { r, u } = useTema();
  const ichi = (
    <>
      <Text style={[suvQator("inter", 16), uslub.qatorNomi, { color: r.matn }]}>{nom}</Text>
      {ong ?? (
        <Text style={[suvQator("inter", 16), uslub.qiymat, { color: r.matn }]}>
          {onPress ? `${qiymat} ›` : qiymat}
        </Text>
      )}
    </>
  );
  const qator = [uslub.qator, !birinchi && { borderTopWidth: 1, borderTopColor: r.chiziq }];
  // What stands at the right may be a control with a name of its own
  if (!onPress) return <View style={qator}>{ichi}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={qiymat ? `${nom}: ${qiymat}` : nom}
      onPress={onPress}
      style={({ pressed }) => [qator, pressed && u.bosilgan]}
    >
      {ichi}
    </Pressable>
  );
}

export function Taymer({ children }: { children: ReactNode }) {
  return <View style={uslub.taymer}>{children}</View>;
}

interface SanoqProps {
  v: VaksinaJarayoni;
  farq: number;
}

/** The time left, the only thing on the page that is drawn every second. */
export function Sanoq({ v, farq }: SanoqProps) {
  const { r } = useTema();
  const matn = useSuvSoati(0, (qurilma) => sanoqMatni(qolganSanoq(v, qurilma, farq)), soniyaSoati);
  return (
    <Text
      role="timer"
      accessibilityLiveRegion="polite"
      {...BITTA_QATOR}
      style={[suvMatn("manrope", 52), uslub.sanoq, { color: r.matn }]}
    >
      {matn}
    </Text>
  );
}

/** Under the countdown; every second text stands out. */
export function SanoqIzoh({ matnlar }: { matnlar: string[] }) {
  const { r } = useTema();
  return (
    <Text style={[suvQator("inter", 16, 1.4), uslub.izoh, { color: r.matn2 }]}>
      {matnlar.map((matn, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the texts keep their places
        <Text key={i} style={i % 2 === 1 && [uslub.qalin, { color: r.matn }]}>
          {matn}
        </Text>
      ))}
    </Text>
  );
}

const uslub = StyleSheet.create({
  qadamlar: {
    flexDirection: "row",
    gap: oraliq.xs + 2,
    paddingHorizontal: SUV_SARLAVHA.scrollYon,
    paddingBottom: oraliq.md,
  },
  qadam: { flex: 1, gap: oraliq.xs },
  chiziq: { height: 5, borderRadius: radius.toliq },
  qadamNomi: { textAlign: "center" },
  xato: { textAlign: "center", paddingHorizontal: SUV_SARLAVHA.scrollYon, paddingTop: oraliq.sm },
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    minHeight: ENG_KICHIK_BOSISH,
    paddingVertical: 2,
  },
  qatorNomi: { flex: 1 },
  qiymat: { fontWeight: "700", fontVariant: ["tabular-nums"], flexShrink: 0 },
  taymer: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: oraliq.md },
  sanoq: { fontVariant: ["tabular-nums"] },
  izoh: { textAlign: "center" },
  qalin: { fontWeight: "700" },
});
