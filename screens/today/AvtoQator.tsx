import { Pressable, StyleSheet, View } from "react-native";
import { useJoriyXojalik, useQator } from "@/data/session/ruxsatlar";
import { avtoJoy, avtoQismlar } from "@/data/tasks/avto";
import type { AvtoVazifa } from "@/data/tasks/javoblar";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { useNavAmallar } from "@/ui/nav/nav";
import type { QatorJoyi } from "@/ui/page/royxatElementlari";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { avtoAmali, avtoAmalMatni, avtoIkonka } from "./avtoAmal";

interface Props extends Pick<QatorJoyi, "birinchi" | "oxirgi"> {
  v: AvtoVazifa;
  birliklar: readonly XojalikBirligi[];
}

/** What the farm's own figures remind of: a row for each debt that is due, among others. */
export function AvtoQator({ v, birliklar, birinchi, oxirgi }: Props) {
  const { r, u } = useTema();
  const huquq = { xarid: useQator("xarid.yozish:xarid"), xonaga: useQator("ombor.yozish:xonaga") };
  const { och, tabdaOch } = useNavAmallar();
  const xojalik = useJoriyXojalik()?.nom ?? null;
  const { nom, izoh } = avtoQismlar(v.matn);
  const joy = avtoJoy(v, izoh, birliklar, xojalik);
  const ikonka = avtoIkonka(v.turi);
  const amal = avtoAmali(v, huquq);
  const katta = useKattaShrift();
  const chip = amal && (
    <View style={[uslub.chip, { backgroundColor: r.karta }, katta && uslub.ostida]}>
      <Text style={[uslub.chipMatni, { color: r.ogohKuchli }]}>{avtoAmalMatni(v.turi, huquq)}</Text>
    </View>
  );
  const bos = () => {
    if (amal === "pul") tabdaOch("pul", { nom: "ildiz" });
    else if (amal) och(amal);
  };
  return (
    <Pressable
      accessibilityRole={amal ? "button" : "text"}
      disabled={!amal}
      onPress={bos}
      style={({ pressed }) => [
        uslub.qator,
        { backgroundColor: r.ogohYumshoq },
        birinchi && uslub.tepa,
        oxirgi && uslub.past,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.ustun },
        pressed && u.bosilgan,
      ]}
    >
      {ikonka ? (
        <Ikonka id={ikonka} olcham={30} />
      ) : (
        <View style={uslub.glif}>
          <Glif nom="bell-outline" olcham={24} rang={r.ogohKuchli} />
        </View>
      )}
      <View style={uslub.matnlar}>
        <Text numberOfLines={katta ? undefined : 2} style={[u.matnQalin, { color: r.ogohKuchli }]}>
          {nom}
        </Text>
        {joy && (
          <Text numberOfLines={katta ? undefined : 1} style={u.izoh}>
            {joy}
          </Text>
        )}
        {/* Beside it large letters would have no room for the batch */}
        {katta && chip}
      </View>
      {!katta && chip}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tepa: { borderTopLeftRadius: radius.lg, borderTopRightRadius: radius.lg },
  past: { borderBottomLeftRadius: radius.lg, borderBottomRightRadius: radius.lg },
  qator: {
    minHeight: ENG_KICHIK_BOSISH + 12,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    paddingVertical: oraliq.sm,
    paddingHorizontal: oraliq.md,
  },
  glif: { width: 30, alignItems: "center" },
  matnlar: { flex: 1 },
  chip: { paddingVertical: oraliq.xs + 2, paddingHorizontal: oraliq.sm + 2, borderRadius: radius.toliq },
  ostida: { alignSelf: "flex-start", marginTop: oraliq.xs },
  chipMatni: { fontSize: 13, fontWeight: "700" },
});
