import { Pressable, StyleSheet, View } from "react-native";
import type { VaraqQatori } from "@/access/ruxsatQatorlari";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

/** The controls of the permission editor: a key that is handed out, or kept under lock. */

interface UlagichProps {
  yoqiq: boolean;
  onChange: (yoqilsin: boolean) => void;
  nofaol?: boolean;
  yorliq: string;
}

export function KalitUlagich({ yoqiq, onChange, nofaol = false, yorliq }: UlagichProps) {
  const { r } = useTema();
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={yorliq}
      aria-checked={yoqiq}
      disabled={nofaol}
      hitSlop={6}
      onPress={() => onChange(!yoqiq)}
      style={({ pressed }) => [
        uslub.ulagich,
        yoqiq
          ? { backgroundColor: r.urgu, borderColor: r.urgu, alignItems: "flex-end" }
          : { borderColor: r.ustun, borderStyle: "dashed", alignItems: "flex-start" },
        nofaol && uslub.nofaolUlagich,
        pressed && uslub.ulagichBosilgan,
      ]}
    >
      <Glif nom={yoqiq ? "key-variant" : "lock-outline"} olcham={20} rang={yoqiq ? r.karta : r.matn2} />
    </Pressable>
  );
}

interface BelgiProps {
  nom: string;
  onPress: () => void;
  urgu?: boolean;
}

/** Opens what a cell lets its holder do. */
export function TafsilotBelgisi({ nom, onPress, urgu = false }: BelgiProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${nom}: nimalar qila oladi`}
      onPress={onPress}
      style={({ pressed }) => [uslub.belgi, pressed && u.bosilgan]}
    >
      <Glif nom="information-outline" olcham={22} rang={urgu ? r.urgu : r.matn2} />
    </Pressable>
  );
}

interface PlitkaProps {
  q: VaraqQatori;
  bosiladi: boolean;
  onPress: () => void;
}

export function KalitPlitka({ q, bosiladi, onPress }: PlitkaProps) {
  const { r, u } = useTema();
  const yopiq = q.toggle && !q.yoqiq;
  const fon = q.toggle
    ? q.yoqiq
      ? { backgroundColor: r.urguYumshoq, borderColor: r.urguYumshoq }
      : { borderColor: r.ustun, borderStyle: "dashed" as const }
    : { backgroundColor: r.karta, borderColor: r.karta };
  const ichi = (
    <>
      <Belgi q={q} />
      <View style={uslub.matnlar}>
        <Text style={[u.matn, { color: q.yoqiq ? r.matn : r.matn2 }]}>{q.matn}</Text>
        {q.sabab ? <Text style={u.izoh}>{q.sabab}</Text> : null}
      </View>
      {yopiq && <Text style={[u.izoh, uslub.yopiq]}>Yopiq</Text>}
    </>
  );
  const xira = q.nofaol || (!q.toggle && !q.yoqiq);
  const joy = [uslub.plitka, fon, xira && uslub.xira];
  if (!q.toggle)
    return (
      <View accessible aria-label={q.matn} style={joy}>
        {ichi}
      </View>
    );
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={q.matn}
      aria-checked={q.yoqiq}
      disabled={!bosiladi}
      onPress={onPress}
      style={({ pressed }) => [joy, pressed && uslub.plitkaBosilgan]}
    >
      {ichi}
    </Pressable>
  );
}

function Belgi({ q }: { q: VaraqQatori }) {
  const { r } = useTema();
  const [nom, rang, doira]: [GlifNomi, string, object] = q.toggle
    ? q.yoqiq
      ? ["key-variant", r.karta, { backgroundColor: r.urgu }]
      : ["lock-outline", r.matn2, { borderWidth: 1, borderColor: r.ustun }]
    : q.yoqiq
      ? ["check", r.urguMatn, { backgroundColor: r.urguYumshoq }]
      : ["eye-off-outline", r.matn2, {}];
  return (
    <View style={[uslub.doira, doira]}>
      <Glif nom={nom} olcham={18} rang={rang} />
    </View>
  );
}

const uslub = StyleSheet.create({
  // With its hit slop as high as the smallest button
  ulagich: {
    width: 58,
    height: ENG_KICHIK_BOSISH - 12,
    borderRadius: ENG_KICHIK_BOSISH / 2,
    borderWidth: 1.5,
    justifyContent: "center",
    paddingHorizontal: oraliq.sm,
  },
  nofaolUlagich: { opacity: 0.45 },
  ulagichBosilgan: { transform: [{ scale: 0.95 }] },
  belgi: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  plitka: {
    minHeight: ENG_KICHIK_BOSISH + 4,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    padding: oraliq.md,
    borderRadius: radius.lg,
    borderWidth: 1.5,
  },
  plitkaBosilgan: { transform: [{ scale: 0.985 }] },
  xira: { opacity: 0.55 },
  doira: { width: 32, height: 32, borderRadius: 16, alignItems: "center", justifyContent: "center" },
  matnlar: { flex: 1, minWidth: 0 },
  yopiq: { fontWeight: "700" },
});
