import { Pressable, StyleSheet, View } from "react-native";
import { raqamlarQisqa } from "@/data/sales/mijozMatnlari";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  ochiq: boolean;
  davri: string;
  /** Of the documents loaded so far. */
  raqamlar: readonly string[];
  /** Of all documents of the period. */
  soni: number;
  onPress: () => void;
}

/** Unfolds the documents behind the totals. */
export function BatafsilQatori({ ochiq, davri, raqamlar, soni, onPress }: Props) {
  const { r, u } = useTema();
  const { korinadi, qolgan } = raqamlarQisqa(raqamlar);
  const yana = Math.max(qolgan, soni - korinadi.length);
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={
        ochiq ? `${davri} · hujjatlar, yig'ish` : `Batafsil, ${Math.max(soni, raqamlar.length)} hujjat`
      }
      aria-expanded={ochiq}
      onPress={onPress}
      style={({ pressed }) => [uslub.qator, !ochiq && [u.karta, uslub.karta], pressed && u.bosilgan]}
    >
      {ochiq ? (
        <>
          <Text style={[u.matnQalin, uslub.nom]}>{`${davri} · hujjatlar`}</Text>
          <Text style={u.izoh}>Yig'ish</Text>
        </>
      ) : (
        <>
          <Text style={u.matnQalin}>Batafsil</Text>
          <View style={uslub.chiplar}>
            {[...korinadi, ...(yana > 0 ? [`+${yana}`] : [])].map((matn) => (
              <View key={matn} style={[uslub.chip, { backgroundColor: r.pulChipKulrang }]}>
                <Text numberOfLines={1} style={[uslub.chipMatni, { color: r.matnOrta }]}>
                  {matn}
                </Text>
              </View>
            ))}
          </View>
        </>
      )}
      <Glif nom={ochiq ? "chevron-up" : "chevron-down"} olcham={22} rang={r.matn2} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, minHeight: ENG_KICHIK_BOSISH },
  karta: { paddingVertical: oraliq.sm },
  nom: { flex: 1 },
  chiplar: { flex: 1, flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: 6 },
  chip: { paddingHorizontal: oraliq.sm, paddingVertical: 3, borderRadius: radius.toliq },
  chipMatni: { fontSize: 13, fontWeight: "600" },
});
