import { Pressable, StyleSheet, View } from "react-native";
import type { SoyishQatori } from "@/data/slaughter/javoblar";
import { foizMatn, sonMatn } from "@/domain/core/son";
import { soyishUsuliBelgisi } from "@/domain/core/soyilganBosh";
import { massaMatn } from "@/domain/trade/goshtSamaradorligi";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Nishon } from "@/ui/kit/Nishon";
import type { NishonProps } from "@/ui/kit/turlar";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

function nishoni(x: SoyishQatori): Pick<NishonProps, "matn" | "turi"> {
  if (x.holat === "QORALAMA") return { matn: "Qoralama", turi: "ogohlantirish" };
  if (x.holat === "BEKOR") return { matn: "Bekor", turi: "xato" };
  if (x.royxatHolati === "SOTILGAN") return { matn: "Sotilgan", turi: "muvaffaqiyat" };
  if (x.royxatHolati === "OMBORDA") {
    const qoldiq = x.omborQoldiqMing == null ? "" : ` ${massaMatn(x.omborQoldiqMing)}`;
    return { matn: `Omborda${qoldiq}`, turi: "axborot" };
  }
  return x.holat === "SOTILDI"
    ? { matn: "Sotildi", turi: "muvaffaqiyat" }
    : { matn: "Omborda", turi: "axborot" };
}

interface Props {
  x: SoyishQatori;
  birinchi: boolean;
  onPress: () => void;
}

export function SoyishRoyxatQatori({ x, birinchi, onPress }: Props) {
  const { r, u } = useTema();
  const katta = useKattaShrift();
  const qoralama = x.holat === "QORALAMA";
  const bekor = x.holat === "BEKOR";
  const nishon = nishoni(x);
  const nom = qoralama || bekor ? x.kod : x.lotKod;
  const chiqish = x.chiqishFoiz == null ? (qoralama ? "tortilmoqda" : "—") : foizMatn(x.chiqishFoiz);
  const izoh = `${x.partiyaKod ?? "Partiyasiz"} · ${sonMatn(x.bosh)} bosh · ${chiqish}${soyishUsuliBelgisi(x.usul)}`;
  const gosht = x.goshtMing == null ? "—" : massaMatn(x.goshtMing);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${nom}, ${izoh}, go'sht ${gosht}, ${nishon.matn}`}
      onPress={onPress}
      style={({ pressed }) => [uslub.qator, pressed && { backgroundColor: r.belgilangan }]}
    >
      {!birinchi && <View style={[uslub.ajratgich, { backgroundColor: r.chiziq }]} />}
      {qoralama && <View style={[uslub.chet, { backgroundColor: r.ogoh }]} />}
      <View
        style={[
          uslub.quti,
          { backgroundColor: qoralama ? r.ogohYumshoq : bekor ? r.chiziq : r.yomonYumshoq },
        ]}
      >
        <Ikonka id={qoralama ? "weight.scale" : "meat.steak"} olcham={24} />
      </View>
      <View style={uslub.orta}>
        <Text numberOfLines={1} style={u.matnQalin}>
          {nom}
        </Text>
        <Text numberOfLines={2} style={u.izoh}>
          {izoh}
        </Text>
        {katta && (
          <View style={uslub.ostida}>
            <Nishon {...nishon} />
          </View>
        )}
      </View>
      <View style={uslub.ong}>
        <Text style={[u.matnQalin, x.goshtMing == null && { color: r.matn2 }]}>{gosht}</Text>
        {!katta && <Nishon {...nishon} birSatr />}
      </View>
    </Pressable>
  );
}

const QUTI = 36;

const uslub = StyleSheet.create({
  qator: {
    minHeight: 58,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.sm,
  },
  ajratgich: {
    position: "absolute",
    top: 0,
    right: 0,
    left: QUTI + 2 * oraliq.md,
    height: StyleSheet.hairlineWidth,
  },
  chet: { position: "absolute", left: 0, top: 0, bottom: 0, width: 3 },
  quti: {
    width: QUTI,
    height: QUTI,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.sm,
  },
  orta: { flex: 1, minWidth: 0 },
  ostida: { alignItems: "flex-start" },
  ong: { alignItems: "flex-end", gap: 2, maxWidth: "45%" },
});
