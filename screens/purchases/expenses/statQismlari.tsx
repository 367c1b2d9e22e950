import { Pressable, StyleSheet, View } from "react-native";
import type { XarajatHujjatQatori } from "@/data/expenses/javoblar";
import { davrMatn } from "@/domain/core/davr";
import { sanaMatn } from "@/domain/core/sana";
import { pulSon } from "@/domain/trade/summa";
import { ulushQatorKorinish } from "@/domain/trade/xarajatStatistikasi";
import { Glif, glifNomimi } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { Nishon } from "@/ui/kit/Nishon";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface UlushProps {
  /** Name of a glyph. */
  ikonka: string;
  nom: string;
  summa: number | null;
  /** This user may not see sums. */
  yopiq: boolean;
  ulush: number | null;
  izoh: string | null;
  onPress?: () => void;
}

/** What one category took of the total. */
export function UlushQatori({ ikonka, nom, summa, yopiq, ulush, izoh, onPress }: UlushProps) {
  const { r, u } = useTema();
  const { summaMatn, ulushFoiz, ulushMatn } = ulushQatorKorinish(summa, ulush, yopiq);
  const ichi = (
    <Karta style={uslub.karta}>
      <View style={uslub.qator}>
        <Glif nom={glifNomimi(ikonka) ? ikonka : "tag-outline"} olcham={22} rang={r.urgu} />
        <Text style={[u.matn, uslub.nom]}>{nom}</Text>
        <Text style={[u.matnQalin, uslub.summa]}>{summaMatn}</Text>
        {onPress && <Glif nom="chevron-right" olcham={22} rang={r.matn2} />}
      </View>
      {ulushFoiz != null && (
        <View style={uslub.qator}>
          <View style={[uslub.yolak, { backgroundColor: r.chiziq }]}>
            <View style={[uslub.ustun, { width: `${ulushFoiz}%`, backgroundColor: r.urgu }]} />
          </View>
          <Text style={[u.izoh, uslub.ulush]}>{ulushMatn}</Text>
        </View>
      )}
      {izoh && <Text style={u.izoh}>{izoh}</Text>}
    </Karta>
  );
  if (!onPress) return ichi;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[nom, summaMatn, ulushMatn].filter(Boolean).join(", ")}
      onPress={onPress}
      style={({ pressed }) => pressed && u.bosilgan}
    >
      {ichi}
    </Pressable>
  );
}

/** One expense in the list of a category. */
export function HujjatKartasi({ x, onPress }: { x: XarajatHujjatQatori; onPress: () => void }) {
  const { u } = useTema();
  const muddat = x.muddat ? ` (${sanaMatn(x.muddat)})` : "";
  const qarz = (x.qarzTiyin ?? 0) > 0 ? ` · Qarz ${pulSon(x.qarzTiyin)}${muddat}` : "";
  const davr = x.davr ? `${davrMatn(x.davr)} · ` : "";
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${x.raqam ?? "Hujjat"} tafsiloti`}
      onPress={onPress}
      style={({ pressed }) => pressed && u.bosilgan}
    >
      <Karta style={uslub.karta}>
        <View style={uslub.qator}>
          <Text style={[u.matnQalin, uslub.nom]}>{`${x.raqam ?? "—"} · ${sanaMatn(x.sana)}`}</Text>
          {x.holatMatni && (
            <Nishon matn={x.holatMatni} turi={x.qarzTiyin === 0 ? "muvaffaqiyat" : "ogohlantirish"} />
          )}
        </View>
        <Text style={u.matn}>{[x.toifa, x.kontragent].filter(Boolean).join(" · ")}</Text>
        <Text style={u.izoh}>
          {`Hisoblangan ${pulSon(x.hisoblanganTiyin)} · To'langan ${pulSon(x.tolanganTiyin)}${qarz}`}
        </Text>
        {x.ulushMatni && (
          <Text style={u.izoh}>{`Shu davrga: ${pulSon(x.shuDavrdaTiyin)} (${davr}${x.ulushMatni})`}</Text>
        )}
      </Karta>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.xs },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  nom: { flex: 1, minWidth: 0 },
  summa: { flexShrink: 0 },
  yolak: { flex: 1, height: 6, borderRadius: radius.toliq, overflow: "hidden" },
  ustun: { height: 6 },
  // Bars that are compared must be equally long
  ulush: { minWidth: 48, textAlign: "right" },
});
