import { Pressable, StyleSheet } from "react-native";
import { useYangilanish } from "@/data/update/turlar";
import { useKlaviatura } from "@/ui/keyboard/klaviatura";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

export const OTA_BANNER_MATN = "Yangilanish tayyor";
export const OTA_BANNER_AMAL = "Qayta ochish";
export const APK_BANNER_MATN = "Yangi versiya bor";
export const APK_BANNER_AMAL = "Yangilash";

export function YangilanishBanner() {
  const { r, u } = useTema();
  const { otaTayyor, qaytaOch, versiya, apkOch } = useYangilanish();
  const { ochiq: yozilyapti } = useKlaviatura();
  // Above the keyboard the room belongs to the form
  if (yozilyapti || (!otaTayyor && versiya.tur !== "bor")) return null;
  const [matn, amal, glif, onPress] = otaTayyor
    ? ([OTA_BANNER_MATN, OTA_BANNER_AMAL, "refresh", qaytaOch] as const)
    : ([APK_BANNER_MATN, APK_BANNER_AMAL, "download", apkOch] as const);
  const rang = { color: r.urguMatn };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${matn}. ${amal}`}
      onPress={onPress}
      style={({ pressed }) => [
        u.qator,
        uslub.banner,
        { backgroundColor: r.urguYumshoq },
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom={glif} olcham={18} rang={r.urguMatn} />
      <Text numberOfLines={1} style={[uslub.matn, rang]}>
        {matn}
      </Text>
      <Text style={[uslub.amal, rang]}>{amal}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  // Above the strip with which a money page colours the status bar: it reaches out of the page
  banner: { zIndex: 1, minHeight: 44, paddingHorizontal: oraliq.lg, gap: oraliq.sm },
  matn: { flex: 1, fontSize: 15 },
  amal: { fontSize: 15, fontWeight: "700" },
});
