import { StyleSheet, View } from "react-native";
import type { SavdoMijozQatori } from "@/data/sales/javoblar";
import { avatarRangi, mijozIzohi, mijozIzohiQismlari, qarzHolatiMatni } from "@/data/sales/savdoMatnlari";
import { Glif } from "@/ui/kit/Glif";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { useSozJoyi } from "@/ui/theme/sozJoyi";
import { BITTA_QATOR, Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { SummaHolat, summaYorligi } from "./SummaHolat";

const AVATAR = 44;
/** Between these the name has room for its longest word; a long sum shrinks instead. */
const NOM_ENI = { min: 76, max: 100 };

interface Props {
  m: SavdoMijozQatori;
  birinchi: boolean;
  summaKoradi: boolean;
  onPress: () => void;
}

/** A customer of the period: what was bought, for how much, and what is still owed. */
export function MijozQatori({ m, birinchi, summaKoradi, onPress }: Props) {
  const { r, u } = useTema();
  const katta = useKattaShrift();
  const summali = m.olindiTiyin != null && summaKoradi;
  const { miqdor, hujjat } = mijozIzohiQismlari(m);
  const sozJoyi = useSozJoyi(m.ism, 16, "inter700");
  const minWidth = Math.max(NOM_ENI.min, Math.min(sozJoyi, NOM_ENI.max));
  // Large letters leave too little room beside a name
  const summa = summali && <SummaHolat sofTiyin={m.sofTiyin} qarzTiyin={m.qarzTiyin} ostida={katta} />;
  const harf = m.holat === "NAQD" ? "" : m.ism.trim().slice(0, 1).toUpperCase();
  return (
    <YaxlitQator
      yorliq={[m.ism, mijozIzohi(m), summali && qarzHolatiMatni(m.qarzTiyin).matn].filter(Boolean).join(", ")}
      qiymat={summali ? summaYorligi(m.sofTiyin) : undefined}
      onPress={onPress}
      style={[
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
      ]}
    >
      <View
        aria-hidden
        style={[uslub.avatar, { backgroundColor: r[summali ? avatarRangi(m.holat) : "matn3"] }]}
      >
        <Text style={[uslub.harf, { color: r.karta }]}>{harf || "—"}</Text>
      </View>
      <View style={[uslub.orta, { minWidth }]}>
        <Text numberOfLines={5} style={u.matnQalin}>
          {m.ism}
        </Text>
        <Text {...BITTA_QATOR} style={u.izoh}>
          {miqdor ?? hujjat}
        </Text>
        {miqdor != null && <Text style={[u.izoh, uslub.kichik]}>{hujjat}</Text>}
        {katta && summa}
      </View>
      {!katta && summa}
      <Glif nom="chevron-right" olcham={22} rang={r.matn2} />
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, padding: oraliq.md },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  harf: { fontSize: 18, fontWeight: "700" },
  orta: { flex: 1 },
  kichik: { fontSize: 12 },
});
