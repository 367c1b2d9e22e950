import type { ReactNode } from "react";
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius, shrift } from "@/ui/theme/tokenlar";
import { SonBirlik } from "./SonBirlik";

interface Korsatkich {
  ikonka: IkonkaId;
  nom: string;
  son: string;
  birlik: string;
  izoh?: string;
  onPress?: () => void;
}

interface BosiladiganProps {
  onPress?: () => void;
  label: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A card that is a button only when it leads somewhere. */
export function Bosiladigan({ onPress, label, children, style }: BosiladiganProps) {
  const { u } = useTema();
  return (
    <Pressable
      accessibilityRole={onPress && "button"}
      accessibilityLabel={onPress && label}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [u.karta, uslub.qator, style, pressed && u.bosilgan]}
    >
      {children}
    </Pressable>
  );
}

function Chevron() {
  return <Glif nom="chevron-right" olcham={24} rang={useTema().r.matn2} />;
}

export function KorsatkichKarta({ ikonka, nom, son, birlik, izoh, onPress }: Korsatkich) {
  const { u } = useTema();
  return (
    <Bosiladigan onPress={onPress} label={`${nom}: ${son} ${birlik}`} style={uslub.korsatkich}>
      <Ikonka id={ikonka} olcham={52} />
      <View style={uslub.ustun}>
        <Text style={u.matn}>{nom}</Text>
        <SonBirlik
          son={son}
          birlik={birlik}
          sonUslub={[u.kattaRaqam, { fontSize: shrift.kattaRaqam.olcham - 6 }]}
          birlikUslub={[u.matnQalin, { fontSize: shrift.matnQalin.olcham + 2 }]}
          minUlush={0.6}
          gap={4}
        />
        {izoh && <Text style={u.izoh}>{izoh}</Text>}
      </View>
      {onPress && <Chevron />}
    </Bosiladigan>
  );
}

/** Shares its row with others. */
export function MiniKorsatkich({ ikonka, nom, son, birlik, izoh, onPress }: Korsatkich) {
  const { r, u } = useTema();
  return (
    <Bosiladigan onPress={onPress} label={`${nom}: ${son} ${birlik}`} style={uslub.mini}>
      <View style={[uslub.doira, { backgroundColor: r.urguYumshoq }]}>
        <Ikonka id={ikonka} olcham={26} />
      </View>
      <View style={uslub.ustun}>
        <Text numberOfLines={1} style={[u.izoh, { color: r.matn }]}>
          {nom}
        </Text>
        <SonBirlik
          son={son}
          birlik={birlik}
          sonUslub={u.ortaRaqam}
          birlikUslub={[u.izoh, uslub.miniBirlik]}
          minUlush={0.55}
          gap={3}
        />
        {izoh && (
          <Text numberOfLines={1} style={u.izoh}>
            {izoh}
          </Text>
        )}
      </View>
    </Bosiladigan>
  );
}

interface NatijaProps {
  ikonka: IkonkaId;
  nom: string;
  qiymat?: string | null;
  onPress?: () => void;
}

export function NatijaQatori({ ikonka, nom, qiymat, onPress }: NatijaProps) {
  const { u } = useTema();
  return (
    <Bosiladigan onPress={onPress} label={`${nom}: ${qiymat ?? "kiritilmagan"}`} style={uslub.natija}>
      <Ikonka id={ikonka} olcham={28} />
      <Text style={[u.matnQalin, uslub.ustun]}>{nom}</Text>
      <Text style={[u.matnQalin, { fontSize: shrift.matnQalin.olcham + 3, fontWeight: "700" }]}>
        {qiymat ?? "—"}
      </Text>
      {onPress && <Chevron />}
    </Bosiladigan>
  );
}

interface TanlagichProps {
  ikonka: IkonkaId;
  matn: string;
  izoh?: string;
  onPress?: () => void;
}

/** Shares its row with another chooser. */
export function IxchamTanlagich({ ikonka, matn, izoh, onPress }: TanlagichProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole={onPress ? "button" : "text"}
      accessibilityLabel={matn}
      accessibilityHint={izoh}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.qator,
        uslub.tanlagich,
        { backgroundColor: r.karta, borderColor: r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <Ikonka id={ikonka} olcham={22} />
      <Text numberOfLines={1} style={[u.matn, uslub.ustun]}>
        {matn}
      </Text>
      {onPress && <Glif nom="chevron-down" olcham={22} rang={r.matn2} />}
    </Pressable>
  );
}

interface MenyuProps {
  ikonka: IkonkaId;
  sarlavha: string;
  izoh?: string;
  onPress?: () => void;
  /** Puts the icon on a tile of this tone. */
  plitka?: "apelsin" | "kulrang";
  ochiq?: boolean;
  /** Why it is closed. */
  sabab?: string;
}

export function MenyuKarta({ ikonka, sarlavha, izoh, onPress, plitka, ochiq = true, sabab }: MenyuProps) {
  const { r, u } = useTema();
  const yoqilgan = ochiq && onPress !== undefined;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[sarlavha, izoh].filter(Boolean).join(", ")}
      accessibilityHint={yoqilgan ? undefined : sabab}
      disabled={!yoqilgan}
      onPress={onPress}
      style={({ pressed }) => [
        u.karta,
        uslub.qator,
        uslub.menyu,
        !yoqilgan && u.ochiqKarta,
        pressed && u.bosilgan,
      ]}
    >
      {plitka ? (
        <View style={[uslub.plitka, { backgroundColor: plitka === "apelsin" ? r.urguYumshoq : r.oraliqFon }]}>
          <Ikonka id={ikonka} olcham={44} />
        </View>
      ) : (
        <Ikonka id={ikonka} olcham={52} />
      )}
      <View style={uslub.ustun}>
        <Text style={u.bolimSarlavha}>{sarlavha}</Text>
        {izoh && <Text style={u.izoh}>{yoqilgan ? izoh : (sabab ?? izoh)}</Text>}
      </View>
      {yoqilgan ? <Chevron /> : <Glif nom="lock-outline" olcham={20} rang={r.matn2} />}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  ustun: { flex: 1 },
  korsatkich: { minHeight: ENG_KICHIK_BOSISH + 32 },
  mini: { flex: 1, minHeight: ENG_KICHIK_BOSISH + 24, gap: oraliq.sm },
  miniBirlik: { fontWeight: "600" },
  doira: {
    width: 44,
    height: 44,
    borderRadius: radius.toliq,
    alignItems: "center",
    justifyContent: "center",
  },
  natija: { minHeight: ENG_KICHIK_BOSISH + 4 },
  tanlagich: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH,
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  menyu: { minHeight: ENG_KICHIK_BOSISH + 28 },
  plitka: {
    width: 64,
    height: 64,
    borderRadius: radius.lg,
    alignItems: "center",
    justifyContent: "center",
  },
});
