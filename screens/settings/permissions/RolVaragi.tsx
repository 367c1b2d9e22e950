import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import type { RuxsatAndozasi } from "@/access/matritsa";
import type { GlifNomi } from "@/ui/icons/glif";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { guruhQatorJoyi } from "@/ui/kit/olchamlar";
import { TanlovDoira } from "@/ui/kit/TanlovDoira";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

const IKONKALAR: Readonly<Record<string, GlifNomi>> = {
  XODIM: "account-outline",
  ISHCHI: "account-hard-hat-outline",
  MENEJER: "account-tie-outline",
  VETERINAR: "stethoscope",
  MAXSUS: "tune-variant",
};

interface Props {
  korinadi: boolean;
  andozalar: readonly RuxsatAndozasi[];
  tanlangan: string;
  /** What has to be known before the choice is sent once more. */
  ogoh?: string | null;
  /** Also gives back `tanlangan` itself, which may name no template at all. */
  onTanla: (kalit: string) => void;
  onYop: () => void;
}

/** Picks the role template of an employee; the page behind it decides what that changes. */
export function RolVaragi({ korinadi, andozalar, tanlangan, ogoh, onTanla, onYop }: Props) {
  const { u } = useTema();
  const [kutayotgan, setKutayotgan] = useState<string | null>(null);
  const ish = kutayotgan ?? tanlangan;
  const tugat = (keyin: () => void) => {
    setKutayotgan(null);
    keyin();
  };
  return (
    <Varaq
      katta
      korinadi={korinadi}
      onYop={() => tugat(onYop)}
      sarlavha="Rol tanlash"
      ostki={ogoh ?? "Ruxsatlar avtomatik tayyorlanadi."}
      cta={<AsosiyTugma matn="Tanlash" onPress={() => tugat(() => onTanla(ish))} />}
    >
      <ScrollView style={uslub.royxat}>
        <GuruhKarta>
          {andozalar.map((andoza, i) => (
            <Qator
              key={andoza.kalit}
              andoza={andoza}
              birinchi={i === 0}
              on={andoza.kalit === ish}
              onPress={() => setKutayotgan(andoza.kalit)}
            />
          ))}
        </GuruhKarta>
      </ScrollView>
      <Text style={[u.izoh, uslub.past]}>
        Tanlangan rol: {andozalar.find((a) => a.kalit === ish)?.nom ?? "—"}
      </Text>
    </Varaq>
  );
}

interface QatorProps {
  andoza: RuxsatAndozasi;
  birinchi: boolean;
  on: boolean;
  onPress: () => void;
}

function Qator({ andoza: { kalit, nom, izoh }, birinchi, on, onPress }: QatorProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={`${nom}, ${izoh}`}
      aria-checked={on}
      onPress={onPress}
      style={({ pressed }) => [
        guruhQatorJoyi,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
        on && { backgroundColor: r.belgilangan },
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom={IKONKALAR[kalit] ?? "account-outline"} olcham={28} rang={on ? r.urgu : r.matn} />
      <View style={uslub.matnlar}>
        <Text style={u.matnQalin}>{nom}</Text>
        <Text numberOfLines={2} style={u.izoh}>
          {izoh}
        </Text>
      </View>
      <TanlovDoira on={on} nofaol={false} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  royxat: { flexGrow: 0, flexShrink: 1 },
  matnlar: { flex: 1, minWidth: 0 },
  past: { marginTop: oraliq.md, textAlign: "center" },
});
