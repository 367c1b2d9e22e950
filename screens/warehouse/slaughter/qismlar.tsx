import { Pressable, StyleSheet, View } from "react-native";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { foizMatn, sonMatn } from "@/domain/core/son";
import { foizdanUlush } from "@/domain/trade/goshtSamaradorligi";
import { PulHalqa } from "@/ui/batchMoney/PulHalqa";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { QISM_BELGI } from "@/ui/trade/belgilar";

/** Which of the two steps of a slaughter this is. */
export function Qadam({ n, nom }: { n: 1 | 2; nom: string }) {
  const { r, u } = useTema();
  return (
    <View style={uslub.qadam}>
      <Text style={[u.izoh, uslub.ongda]}>{`${n}/2 · ${nom}`}</Text>
      <View style={uslub.chiziqlar}>
        <View style={[uslub.chiziq, { backgroundColor: r.urgu }]} />
        <View style={[uslub.chiziq, { backgroundColor: n === 2 ? r.urgu : r.chiziq }]} />
      </View>
    </View>
  );
}

interface ChipProps {
  matn: string;
  son: number | null;
  /** The number is of another choice. */
  begona: boolean;
  tanlangan: boolean;
  onPress: () => void;
}

export function Chip({ matn, son, begona, tanlangan, onPress }: ChipProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={tanlangan}
      hitSlop={(ENG_KICHIK_BOSISH - CHIP_H) / 2}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        { borderColor: tanlangan ? r.matn : r.chiziq, backgroundColor: tanlangan ? r.matn : r.karta },
        pressed && u.bosilgan,
      ]}
    >
      <Text style={[uslub.chipMatni, { color: tanlangan ? r.karta : r.matn }]}>
        {son == null ? matn : `${matn} ${begona ? "…" : sonMatn(son)}`}
      </Text>
    </Pressable>
  );
}

export const qismBelgisi = (mahsulot: string): IkonkaId | null =>
  mahsulot in QISM_BELGI ? QISM_BELGI[mahsulot as keyof typeof QISM_BELGI] : null;

interface MahsulotProps {
  /** A key of the meat parts. */
  kalit: string;
  nom: string;
  kg: number;
  onPress?: () => void;
  /** Shows that the scale opens. */
  ochiq?: boolean;
}

/** A meat part with what the scale holds of it. */
export function MahsulotQatori({ kalit, nom, kg, onPress, ochiq = false }: MahsulotProps) {
  const { r, u } = useTema();
  const miqdor = yaxlitMiqdorMatn(kg);
  return (
    <Pressable
      accessibilityRole={onPress ? "button" : undefined}
      accessibilityLabel={`${nom}: ${miqdor} kg${onPress ? ", tarozini ochish" : ""}`}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [u.karta, u.qator, uslub.mahsulot, pressed && u.bosilgan]}
    >
      {onPress && ochiq && <Glif nom="scale" olcham={22} rang={r.matn2} />}
      <BelgiChiz belgi={qismBelgisi(kalit) ?? "meat.steak"} olcham={28} />
      <Text style={[u.matnQalin, uslub.keng]}>{nom}</Text>
      <Text {...BITTA_QATOR} style={[u.ortaRaqam, uslub.kg, kg === 0 && { color: r.matn3 }]}>
        {miqdor}
      </Text>
      <Text style={u.izoh}>kg</Text>
    </Pressable>
  );
}

interface KvProps {
  nom: string;
  qiymat: string;
  izoh?: string;
  rang?: "yaxshi" | "yomon" | "kiritilmagan";
  birinchi?: boolean;
  ikonka?: IkonkaId;
  onPress?: () => void;
}

/** A fact of a grouped card. */
export function KvQator({ nom, qiymat, izoh, rang, birinchi, ikonka, onPress }: KvProps) {
  const { r } = useTema();
  const ranglar = { yaxshi: r.yaxshi, yomon: r.yomon, kiritilmagan: r.kiritilmaganMatn };
  return (
    <GuruhQatori
      sarlavha={nom}
      sarlavhaSatr={2}
      izoh={izoh}
      izohSatr={2}
      birinchi={birinchi}
      onPress={onPress}
      ongYorliq={qiymat}
      chap={ikonka && <BelgiChiz belgi={ikonka} olcham={24} />}
      ong={
        <Text {...BITTA_QATOR} style={[uslub.kvQiymat, { color: rang ? ranglar[rang] : r.matn }]}>
          {qiymat}
        </Text>
      }
    />
  );
}

const HALQA = { olcham: 72, radius: 29, qalin: 9 };

/** The meat yield. */
export function ChiqishHalqasi({ foiz }: { foiz: number | null }) {
  const { r } = useTema();
  return (
    <PulHalqa ulush={foizdanUlush(foiz)} rang={r.axborot} shakl={HALQA}>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
        style={[uslub.foiz, { color: foiz == null ? r.matn2 : r.matn }]}
      >
        {foiz == null ? "—" : foizMatn(foiz, 0)}
      </Text>
    </PulHalqa>
  );
}

const CHIP_H = 36;

const uslub = StyleSheet.create({
  keng: { flex: 1 },
  qadam: { gap: oraliq.xs },
  ongda: { textAlign: "right" },
  chiziqlar: { flexDirection: "row", gap: oraliq.xs },
  chiziq: { flex: 1, height: 4, borderRadius: 2 },
  chip: {
    minHeight: CHIP_H,
    justifyContent: "center",
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  chipMatni: { fontSize: 14, fontWeight: "600" },
  mahsulot: { gap: oraliq.sm, minHeight: ENG_KICHIK_BOSISH + 8 },
  kg: { flexShrink: 1 },
  kvQiymat: { fontSize: 16, fontWeight: "600", maxWidth: "60%", textAlign: "right" },
  foiz: { fontSize: 15, fontWeight: "800", textAlign: "center" },
});
