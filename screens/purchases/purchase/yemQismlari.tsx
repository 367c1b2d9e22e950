import { type ReactNode, useRef } from "react";
import { Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { mahsulotBelgisi } from "@/data/purchases/plitkalar";
import { TOLOV_REJIMLARI, type TolovRejimi, type YemChipi } from "@/data/purchases/yemXaridi";
import { SonKiritish } from "@/ui/forms/SonKiritish";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import type { Kiritish } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { MahsulotBelgiChiz } from "@/ui/trade/MahsulotBelgi";

// The rows and choices of the feed purchase.

interface QatorProps {
  ikonka: GlifNomi;
  nom: string;
  birinchi?: boolean;
  /** Whole, for a screen reader. */
  yorliq?: string;
  /** Null shows that nothing is chosen yet. */
  qiymat?: string | null;
  onPress?: () => void;
  /** Inputs in place of a value. */
  children?: ReactNode;
}

export function YemQatori({ ikonka, nom, birinchi = false, yorliq, qiymat, onPress, children }: QatorProps) {
  const { r, u } = useTema();
  const uslubi = [
    uslub.qator,
    !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
  ];
  const ichi = (
    <>
      <View style={[uslub.doira, { backgroundColor: r.urguYumshoq }]}>
        <Glif nom={ikonka} olcham={18} rang={r.urguMatn} />
      </View>
      <View style={uslub.ichi}>
        <Text style={[u.matn, uslub.nom]}>{nom}</Text>
        {children ?? (
          <Text {...BITTA_QATOR} style={[u.matnQalin, uslub.qiymat, { color: qiymat ? r.matn : r.matn2 }]}>
            {qiymat ?? "Tanlang"}
          </Text>
        )}
      </View>
      {onPress && <Glif nom="chevron-right" olcham={22} rang={r.matn2} />}
    </>
  );
  // An input inside one spoken element couldn't be reached
  if (children && !onPress) return <View style={uslubi}>{ichi}</View>;
  return (
    <YaxlitQator yorliq={yorliq ?? `${nom}: ${qiymat ?? "tanlanmagan"}`} onPress={onPress} style={uslubi}>
      {ichi}
    </YaxlitQator>
  );
}

export function SonKirit(props: {
  yorliq: string;
  qiymat: string;
  onChange: (xom: string) => void;
  birlik?: string;
}) {
  const { r, u } = useTema();
  const { fontScale } = useWindowDimensions();
  const maydon = useRef<Kiritish>(null);
  return (
    <View style={[uslub.kiritish, { flexBasis: (props.birlik ? 128 : 88) * fontScale }]}>
      <SonKiritish
        maydon={maydon}
        yorliq={props.yorliq}
        qiymat={props.qiymat}
        onChange={props.onChange}
        placeholder="0"
        kasrli
        style={[u.matnQalin, uslub.son, { color: r.matn }]}
      />
      {props.birlik && <Text style={u.izoh}>{props.birlik}</Text>}
    </View>
  );
}

interface ChiplarProps {
  chiplar: readonly YemChipi[];
  tanlangan: string | null;
  onTanla: (chip: YemChipi) => void;
  /** Absent for those who may create no product. */
  onYangi?: () => void;
}

export function YemChiplari({ chiplar, tanlangan, onTanla, onYangi }: ChiplarProps) {
  const { r, u } = useTema();
  return (
    <View accessibilityRole="radiogroup" style={uslub.chiplar}>
      {chiplar.map((chip) => {
        const shu = chip.kalit === tanlangan;
        return (
          <Pressable
            key={chip.kalit}
            accessibilityRole="radio"
            aria-label={chip.nom}
            aria-checked={shu}
            onPress={() => onTanla(chip)}
            style={({ pressed }) => [
              uslub.chip,
              { borderColor: shu ? r.urgu : r.chiziq, backgroundColor: shu ? r.urguYumshoq : r.karta },
              pressed && u.bosilgan,
            ]}
          >
            <MahsulotBelgiChiz belgi={mahsulotBelgisi(chip.ikonka, "YEM")} olcham={22} rang={r.matn2} />
            <Text
              {...BITTA_QATOR}
              style={[u.matnQalin, uslub.chipMatni, { color: shu ? r.urguMatn : r.matn }]}
            >
              {chip.nom}
            </Text>
          </Pressable>
        );
      })}
      {onYangi && (
        <Pressable
          accessibilityRole="button"
          aria-label="Yangi yem qo'shish"
          onPress={onYangi}
          style={({ pressed }) => [
            uslub.chip,
            { borderStyle: "dashed", borderColor: r.urgu },
            pressed && u.bosilgan,
          ]}
        >
          <Text style={[u.matnQalin, { color: r.urguMatn }]}>+ Yangi</Text>
        </Pressable>
      )}
    </View>
  );
}

interface RejimProps {
  rejim: TolovRejimi;
  onTanla: (rejim: TolovRejimi) => void;
  /** Without the right to pay a supplier everything is owed. */
  tolaydi: boolean;
}

export function TolovRejimlari({ rejim, onTanla, tolaydi }: RejimProps) {
  const { r, u } = useTema();
  return (
    <View accessibilityRole="radiogroup" style={uslub.rejimlar}>
      {TOLOV_REJIMLARI.map(({ kalit, nom, belgi, rang, fon }) => {
        const shu = kalit === rejim;
        const ochiq = tolaydi || kalit === "QARZGA";
        return (
          <Pressable
            key={kalit}
            accessibilityRole="radio"
            aria-label={nom}
            aria-checked={shu}
            accessibilityHint={ochiq ? undefined : "Ruxsat yo'q"}
            disabled={!ochiq}
            onPress={() => onTanla(kalit)}
            style={({ pressed }) => [
              uslub.rejim,
              { borderColor: shu ? r[rang] : r.chiziq, backgroundColor: shu ? r[fon] : r.karta },
              !ochiq && uslub.yopiq,
              pressed && u.bosilgan,
            ]}
          >
            <Glif nom={belgi} olcham={20} rang={r[rang]} />
            <Text {...BITTA_QATOR} style={[u.matnQalin, { color: shu ? r[rang] : r.matn }]}>
              {nom}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/** The debt, and below it when it falls due. */
export function QarzPili({ qarz, muddat }: { qarz: string; muddat: string }) {
  const { r, u } = useTema();
  return (
    <View style={uslub.qarz}>
      <Text
        {...BITTA_QATOR}
        style={[u.matnQalin, uslub.pil, { color: r.xaridQarz, backgroundColor: r.xaridQarzFon }]}
      >
        {qarz}
      </Text>
      <Text style={u.izoh}>{muddat}</Text>
    </View>
  );
}

const DOIRA = 32;

const uslub = StyleSheet.create({
  qator: {
    minHeight: ENG_KICHIK_BOSISH + oraliq.sm,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    marginHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
  },
  // On a small phone, or in large letters, what doesn't fit beside the name goes below it
  ichi: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    columnGap: oraliq.sm,
  },
  doira: {
    width: DOIRA,
    height: DOIRA,
    borderRadius: DOIRA / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  nom: { marginRight: "auto" },
  qiymat: { maxWidth: "100%", textAlign: "right" },
  kiritish: { flexGrow: 1, flexShrink: 1, flexDirection: "row", alignItems: "center", gap: oraliq.xs },
  son: { flex: 1, minWidth: 0, minHeight: ENG_KICHIK_BOSISH, padding: 0, fontSize: 18, textAlign: "right" },
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  chip: {
    minHeight: ENG_KICHIK_BOSISH,
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    borderWidth: 1.5,
    borderRadius: radius.toliq,
  },
  chipMatni: { flexShrink: 1 },
  rejimlar: { flexDirection: "row", gap: oraliq.sm },
  rejim: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH + oraliq.lg,
    alignItems: "center",
    justifyContent: "center",
    gap: 2,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  yopiq: { opacity: 0.45 },
  qarz: { alignItems: "flex-end", maxWidth: "100%" },
  pil: { paddingHorizontal: oraliq.sm, paddingVertical: 2, borderRadius: radius.sm, overflow: "hidden" },
});
