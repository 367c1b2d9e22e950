import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { VazifaYozuvi } from "@/data/tasks/javoblar";
import {
  bajarilganSoat,
  kechikkanChip,
  type QatorQismi,
  type QatorSozlamasi,
  qatorQismlari,
} from "@/data/tasks/royxat";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";

// The rows of the task list.

interface SarlavhaProps {
  matn: string;
  kechikkan?: boolean;
  soni?: number | null;
  /** Of what the app reminds of by itself. */
  avto?: boolean;
}

export function GuruhSarlavhasi({ matn, kechikkan = false, soni = null, avto = false }: SarlavhaProps) {
  const { r } = useTema();
  return (
    <View style={uslub.bosh}>
      {avto && <Glif nom="lightning-bolt" olcham={16} rang={r.ogohKuchli} />}
      <Text
        accessibilityRole="header"
        style={[uslub.sarlavha, { color: kechikkan ? r.yomon : avto ? r.ogohKuchli : r.matn2 }]}
      >
        {matn}
      </Text>
      {soni != null && soni > 0 && (
        <View style={[uslub.soni, { backgroundColor: kechikkan ? r.yomonYumshoq : r.oraliqFon }]}>
          <Text style={[uslub.soniMatni, { color: kechikkan ? r.yomon : r.matn }]}>{soni}</Text>
        </View>
      )}
    </View>
  );
}

const CHIP_RANGI = {
  qizil: { fon: "yomonYumshoq", matn: "yomonMatn" },
  ok: { fon: "yaxshiYumshoq", matn: "yaxshiMatn" },
  urgu: { fon: "urguYumshoq", matn: "urguMatn" },
} satisfies Record<string, { fon: RangNomi; matn: RangNomi }>;

export function Chip({ matn, tur }: { matn: string; tur: keyof typeof CHIP_RANGI }) {
  const { r } = useTema();
  return (
    <View style={[uslub.chip, { backgroundColor: r[CHIP_RANGI[tur].fon] }]}>
      <Text style={[uslub.chipMatni, { color: r[CHIP_RANGI[tur].matn] }]}>{matn}</Text>
    </View>
  );
}

interface MetaProps extends QatorSozlamasi {
  v: VazifaYozuvi;
  menId: string | null;
  katta?: boolean;
}

/** Where, when and whose, on one line. */
export function Meta({ v, menId, katta = false, ...sozlama }: MetaProps) {
  const { r, u } = useTema();
  const qismlar = qatorQismlari(v, menId, sozlama);
  if (qismlar.length === 0) return null;
  const uslubi = (tur: QatorQismi["tur"]) =>
    tur === "oddiy" ? null : [uslub.qalin, { color: tur === "kod" ? r.matn : r.urguMatn }];
  return (
    <Text numberOfLines={1} style={[u.izoh, katta && uslub.kattaMeta]}>
      {qismlar.map(({ matn, tur }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of one line, in a fixed order
        <Text key={i} style={uslubi(tur)}>
          {i > 0 ? ` · ${matn}` : matn}
        </Text>
      ))}
    </Text>
  );
}

interface HalqaProps {
  v: VazifaYozuvi;
  meta: ReactNode;
  /** Today, when the task stands among the overdue ones. */
  kechikkan?: string | null;
  /** Its day has come. */
  keldi: boolean;
  /** Null for who may not mark tasks. */
  onBajar: ((v: VazifaYozuvi) => void) | null;
}

/** An open task with the ring that marks it done. */
export function HalqaQator({ v, meta, kechikkan = null, keldi, onBajar }: HalqaProps) {
  const { r, u } = useTema();
  return (
    <View style={uslub.qator}>
      <Pressable
        accessibilityRole="button"
        aria-label={
          keldi
            ? `${v.nom}: bajarildi deb belgilash`
            : `${v.nom}: muddati kelmagan, bajarildi deb belgilab bo'lmaydi`
        }
        aria-disabled={!keldi || !onBajar}
        disabled={!onBajar}
        onPress={() => onBajar?.(v)}
        style={({ pressed }) => [uslub.halqaJoyi, !keldi && uslub.kelmagan, pressed && u.bosilgan]}
      >
        <View style={[uslub.halqa, { borderColor: kechikkan == null ? r.matn3 : r.yomon }]} />
      </Pressable>
      <View style={uslub.matnlar}>
        <Text numberOfLines={1} style={u.matnQalin}>
          {v.nom}
        </Text>
        {meta}
      </View>
      {kechikkan != null ? (
        <Chip tur="qizil" matn={kechikkanChip(v, kechikkan)} />
      ) : (
        v.eslatmaDaqiqa != null && <Glif nom="bell-outline" olcham={18} rang={r.matn3} />
      )}
    </View>
  );
}

export function BajarilganQator({ v }: { v: VazifaYozuvi }) {
  const { r, u } = useTema();
  const soat = bajarilganSoat(v);
  return (
    <View style={uslub.qator}>
      <View style={uslub.halqaJoyi}>
        <Glif nom="check-circle" olcham={HALQA + 2} rang={r.yaxshi} />
      </View>
      <Text numberOfLines={1} style={[u.matn, uslub.matnlar, uslub.chizilgan, { color: r.matn3 }]}>
        {v.nom}
      </Text>
      {soat !== "" && <Chip tur="ok" matn={soat} />}
    </View>
  );
}

const HALQA = 24;

const uslub = StyleSheet.create({
  bosh: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs + 2,
    marginHorizontal: oraliq.xs,
    marginBottom: oraliq.sm,
  },
  sarlavha: {
    flexShrink: 1,
    fontSize: 13,
    fontWeight: "700",
    textTransform: "uppercase",
    letterSpacing: 0.3,
  },
  soni: {
    minWidth: 22,
    paddingVertical: 2,
    paddingHorizontal: oraliq.xs + 2,
    borderRadius: radius.toliq,
    alignItems: "center",
  },
  soniMatni: { fontSize: 12, fontWeight: "700", fontVariant: ["tabular-nums"] },
  chip: { paddingVertical: oraliq.xs, paddingHorizontal: oraliq.sm, borderRadius: radius.sm },
  chipMatni: { fontSize: 13, fontWeight: "700", fontVariant: ["tabular-nums"] },
  qalin: { fontWeight: "700" },
  kattaMeta: { fontSize: 15 },
  qator: {
    minHeight: ENG_KICHIK_BOSISH + 10,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    paddingRight: oraliq.md,
  },
  halqaJoyi: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  kelmagan: { opacity: 0.35 },
  halqa: { width: HALQA, height: HALQA, borderWidth: 2, borderRadius: HALQA / 2 },
  matnlar: { flex: 1 },
  chizilgan: { textDecorationLine: "line-through" },
});
