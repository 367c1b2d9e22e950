import { useState } from "react";
import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import type { RasmManbai } from "@/data/photos/rasmOlish";
import type { GlifNomi } from "@/ui/icons/glif";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Glif } from "@/ui/kit/Glif";
import { OCHIRISH_IKONKASI } from "@/ui/kit/olchamlar";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Ranglar {
  fon: string;
  matn: string;
  xavfli: string;
}

interface Props {
  /** For a page with colours of its own. */
  ranglar?: Ranglar;
  /** There is a picture to take away. */
  bor: boolean;
  band: boolean;
  nofaol: boolean;
  xato: string | null;
  /** Whose picture it is, for the question before it goes. */
  nom: string;
  onOl: (manba: RasmManbai) => void;
  onOlib: () => unknown;
}

/** The buttons that take, pick or remove a record's picture. */
export function RasmAmallari({ ranglar, bor, band, nofaol, xato, nom, onOl, onOlib }: Props) {
  const { r } = useTema();
  const [soralmoqda, setSoralmoqda] = useState(false);
  const rang = ranglar ?? { fon: r.oraliqFon, matn: r.matn, xavfli: r.yomon };
  const tugma = { fon: rang.fon, rang: rang.matn, yopiq: nofaol || band };
  return (
    <View style={uslub.ustun}>
      <View style={uslub.qator}>
        <Tugma {...tugma} ikonka="camera-outline" matn="Kamera" onPress={() => onOl("kamera")} />
        <Tugma {...tugma} ikonka="image-outline" matn="Galereya" onPress={() => onOl("galereya")} />
        {bor && (
          <Tugma
            {...tugma}
            rang={rang.xavfli}
            ikonka={OCHIRISH_IKONKASI}
            matn="O'chirish"
            onPress={() => setSoralmoqda(true)}
          />
        )}
        {band && <ActivityIndicator color={rang.matn} />}
      </View>
      <ElonMatni matn={xato} style={[uslub.xato, { color: rang.xavfli }]} />
      <TasdiqOynasi
        korinadi={soralmoqda}
        amal="Rasm o'chirilsinmi?"
        qatorlar={[]}
        xavfli
        tasdiqMatni="O'chirish"
        varaq={{ ikonka: OCHIRISH_IKONKASI, ostki: nom, izoh: "Doirachada yana harflar ko'rinadi." }}
        onBekor={() => setSoralmoqda(false)}
        onTasdiq={async () => {
          await onOlib();
          setSoralmoqda(false);
        }}
      />
    </View>
  );
}

interface TugmaProps {
  ikonka: GlifNomi;
  matn: string;
  fon: string;
  rang: string;
  yopiq: boolean;
  onPress: () => void;
}

function Tugma({ ikonka, matn, fon, rang, yopiq, onPress }: TugmaProps) {
  const { u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      disabled={yopiq}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { backgroundColor: fon },
        pressed && u.bosilgan,
        yopiq && uslub.yopiq,
      ]}
    >
      <Glif nom={ikonka} olcham={18} rang={rang} />
      <Text numberOfLines={1} style={[uslub.matn, { color: rang }]}>
        {matn}
      </Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: oraliq.sm, alignSelf: "stretch" },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  tugma: {
    flex: 1,
    height: ENG_KICHIK_BOSISH,
    borderRadius: radius.lg,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.xs,
    // Three buttons and the spinner share the narrowest screen
    paddingHorizontal: 2,
  },
  yopiq: { opacity: 0.45 },
  matn: { flexShrink: 1, fontSize: 14, fontWeight: "600" },
  xato: { textAlign: "center" },
});
