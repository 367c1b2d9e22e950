/*
 * Draws the small pieces that a batch's day is shown with: a tag for an event, a price, a line of
 * sums and a divider. Colours are theme names looked up at render time, so the pieces follow the
 * current theme. The price component takes its strings from `narxQismlari`, which is exported so
 * that the same wording can be had without the component.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { pulQismlari } from "@/domain/core/pul";
import { qisqaSana } from "@/domain/core/sana";
import { yaxlit } from "@/domain/core/son";
import type { TannarxKuni } from "@/domain/trade/partiyaPuli";
import type { HodisaTuri } from "@/domain/trade/pulKunlari";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";

const KOK = { fon: "pulKokYumshoq", matn: "pulKok" } as const;
/**
 * Being a `Record` over `HodisaTuri`, the table must name a colour pair for each kind, so a kind
 * added to the type won't compile until it has one here.
 */
const TEG_RANGLARI: Record<HodisaTuri, { fon: RangNomi; matn: RangNomi }> = {
  keldi: KOK,
  soyildi: KOK,
  sotildi: KOK,
  nobud: { fon: "pulQizilYumshoq", matn: "yomon" },
  kochdi: { fon: "sahifa", matn: "matn2" },
};

/** What befell the batch's heads that day. */
export function Teg({ matn, tur, katta = false }: { matn: string; tur: HodisaTuri; katta?: boolean }) {
  const { r } = useTema();
  const { fon, matn: rang } = TEG_RANGLARI[tur];
  return (
    <View style={[uslub.teg, katta && uslub.kattaTeg, { backgroundColor: r[fon] }]}>
      <Text style={[katta ? uslub.kattaTegMatni : uslub.tegMatni, { color: r[rang] }]}>{matn}</Text>
    </View>
  );
}

/** Stands under the day's number, which counts the batch's days and not the birds' age. */
export const kunSanasi = (q: TannarxKuni, bugun: number | null): string =>
  q.kun === bugun ? "bugun" : qisqaSana(q.sana);

/**
 * The amount is rounded before it is split into number and unit, and null is passed on as null.
 * The "≈" needs a real amount: an estimate that has no figure yet stays without the sign.
 */
export function narxQismlari(tiyin: number | null, taxminiy: boolean): { son: string; birlik: string } {
  const { son, birlik } = pulQismlari(tiyin == null ? null : yaxlit(tiyin));
  return { son: taxminiy && tiyin != null ? `≈ ${son}` : son, birlik };
}

interface NarxProps {
  tiyin: number | null;
  taxminiy: boolean;
  katta?: boolean;
}

/**
 * An estimate is marked twice, by the sign in the text and by the weaker colour. The unit is
 * nested in the number's own `Text` so that both run on as one text, and an empty unit takes its
 * leading space away with it.
 */
export function Narx({ tiyin, taxminiy, katta = false }: NarxProps) {
  const { r } = useTema();
  const { son, birlik } = narxQismlari(tiyin, taxminiy);
  return (
    <Text
      {...BITTA_QATOR}
      style={[katta ? uslub.kattaNarx : uslub.narx, { color: taxminiy ? r.matn2 : r.matn }]}
    >
      {son}
      {birlik ? <Text style={[uslub.birlik, { color: r.matn2 }]}> {birlik}</Text> : null}
    </Text>
  );
}

interface QatorProps {
  nom: string;
  qiymat: string;
  /**
   * Without this handler the row has no information button at all.
   */
  onInfo?: () => void;
  qalin?: boolean;
}

/** One line of a day's sums. */
export function HisobQatori({ nom, qiymat, onInfo, qalin = false }: QatorProps) {
  const { r } = useTema();
  return (
    <View style={uslub.qator}>
      <View style={uslub.nom}>
        <Text style={[qalin ? uslub.qalinNom : uslub.oddiyNom, { color: qalin ? r.matn : r.matn2 }]}>
          {nom}
        </Text>
        {onInfo && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${nom}: nimalarga ketgani`}
            hitSlop={12}
            onPress={onInfo}
          >
            <Glif nom="information-outline" olcham={20} rang={r.urgu} />
          </Pressable>
        )}
      </View>
      <Text style={[uslub.qiymat, qalin && uslub.qalinQiymat, { color: r.matn }]}>{qiymat}</Text>
    </View>
  );
}

export function Ajratgich() {
  const { r } = useTema();
  return <View style={[uslub.ajratgich, { backgroundColor: r.chiziq }]} />;
}

/**
 * `kattaNarx` is used instead of `narx`, so it has to carry all that the large price needs.
 * `kattaTeg` and `qalinQiymat` are laid over their base style and hold only what differs.
 */
const uslub = StyleSheet.create({
  teg: { borderRadius: radius.sm, paddingHorizontal: 7, paddingVertical: 2 },
  kattaTeg: { paddingHorizontal: 10, paddingVertical: 5 },
  tegMatni: { fontSize: 13, fontWeight: "600" },
  kattaTegMatni: { fontSize: 15, fontWeight: "600" },
  narx: { fontSize: 17, fontWeight: "700", textAlign: "right", flexShrink: 0 },
  kattaNarx: { fontSize: 34, fontWeight: "800", letterSpacing: -0.7 },
  birlik: { fontSize: 14, fontWeight: "600", letterSpacing: 0 },
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    minHeight: 44,
    paddingVertical: oraliq.xs,
  },
  nom: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: 6 },
  oddiyNom: { fontSize: 15, flexShrink: 1 },
  qalinNom: { fontSize: 15, fontWeight: "700", flexShrink: 1 },
  qiymat: { fontSize: 16, fontWeight: "600", textAlign: "right" },
  qalinQiymat: { fontWeight: "800" },
  ajratgich: { height: 1 },
});
