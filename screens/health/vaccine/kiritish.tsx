import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { suvVaksinaPalitra } from "@/ui/theme/suvPalitralar";
import { SUV_KIRISH_ICHKI, suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { kursRangi } from "../water/ranglar";
import { Tomchi } from "../water/Tomchi";

interface KirProps {
  qiymat: string;
  onChange: (matn: string) => void;
  birlik?: string;
  kasr?: number;
  kichik?: boolean;
  label: string;
}

/** A number of the vaccination forms. */
export function Kir({ qiymat, onChange, birlik, kasr = 0, kichik = false, label }: KirProps) {
  const { r, rejim } = useTema();
  return (
    <View style={[uslub.quti, { backgroundColor: suvVaksinaPalitra[rejim].kirish }]}>
      <TextInput
        accessibilityLabel={label}
        keyboardType={kasr > 0 ? "decimal-pad" : "number-pad"}
        placeholder="0"
        value={qiymat}
        onChangeText={onChange}
        style={[
          suvMatn("manrope", 20),
          SUV_KIRISH_ICHKI,
          uslub.kirish,
          { width: kichik ? 48 : 92, color: r.matn },
        ]}
      />
      {birlik && <Text style={[suvQator("inter", 16), { color: r.matn2 }]}>{birlik}</Text>}
    </View>
  );
}

interface ChipProps {
  matn: string;
  tanlangan: boolean;
  onPress: () => void;
}

export function Chip({ matn, tanlangan, onPress }: ChipProps) {
  const { r, u, rejim } = useTema();
  const kok = kursRangi(rejim, "kok");
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={tanlangan}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        { borderColor: r.chiziq, backgroundColor: r.karta },
        tanlangan && { borderColor: kok.c, backgroundColor: kok.y },
        pressed && u.bosilgan,
      ]}
    >
      <Text style={[suvQator("inter", 14), uslub.chipMatn, { color: tanlangan ? kok.c : r.matn }]}>
        {matn}
      </Text>
    </Pressable>
  );
}

export const Chiplar = ({ children }: { children: ReactNode }) => (
  <View style={uslub.chiplar}>{children}</View>
);

export function Bolim({ matn, tepa = 4 }: { matn: string; tepa?: number }) {
  const { r } = useTema();
  return (
    <Text accessibilityRole="header" style={[suvMatn("manrope", 16), { marginTop: tepa, color: r.matn }]}>
      {matn}
    </Text>
  );
}

interface TanlovProps {
  nom: string;
  izoh: string;
  tomchiRang: string;
  tanlangan: boolean;
  ochiq?: boolean;
  onPress: () => void;
}

/** One of the waters that may come next. */
export function Tanlov({ nom, izoh, tomchiRang, tanlangan, ochiq = true, onPress }: TanlovProps) {
  const { r, u, rejim } = useTema();
  const p = suvVaksinaPalitra[rejim];
  return (
    <Pressable
      role="radio"
      aria-label={`${nom}: ${izoh}`}
      aria-checked={tanlangan}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [
        u.karta,
        uslub.tanlov,
        tanlangan && { borderColor: r.urgu, backgroundColor: p.tanlovFon },
        !ochiq && uslub.yopiq,
        pressed && u.bosilgan,
      ]}
    >
      <Tomchi rang={tomchiRang} olcham={24} />
      <View style={uslub.matnlar}>
        <Text {...BITTA_QATOR} style={[suvQator("inter", 16), uslub.qalin, { color: r.matn }]}>
          {nom}
        </Text>
        <Text numberOfLines={2} style={[suvQator("inter", 14), { color: r.matn2 }]}>
          {izoh}
        </Text>
      </View>
      <View
        style={[
          uslub.halqa,
          tanlangan ? { borderWidth: 7, borderColor: r.urgu } : { borderWidth: 2, borderColor: p.bel },
        ]}
      />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  quti: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    minHeight: 44,
    paddingHorizontal: oraliq.md,
    borderRadius: radius.md,
  },
  kirish: { alignSelf: "stretch", textAlign: "right", fontVariant: ["tabular-nums"] },
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm, paddingVertical: oraliq.sm },
  chip: {
    minHeight: 40,
    justifyContent: "center",
    paddingHorizontal: oraliq.md,
    borderWidth: 1.5,
    borderRadius: radius.toliq,
  },
  chipMatn: { fontWeight: "600" },
  tanlov: { flexDirection: "row", alignItems: "center", gap: oraliq.md, minHeight: ENG_KICHIK_BOSISH },
  matnlar: { flex: 1, minWidth: 0 },
  qalin: { fontWeight: "700" },
  halqa: { width: 24, height: 24, borderRadius: 12 },
  yopiq: { opacity: 0.5 },
});
