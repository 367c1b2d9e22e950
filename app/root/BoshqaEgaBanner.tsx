import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { BOSHQA_EGA_IZOH, boshqaEgaMatni, boshqaEgaSoni } from "@/data/session/chiqishOldi";
import { useSessiya } from "@/data/session/turlar";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** Tells that another user's unsent records lie on this phone. */
export function BoshqaEgaBanner() {
  const { holat, men } = useSessiya();
  const userId = holat === "kirilgan" ? (men?.foydalanuvchi.id ?? null) : null;
  return userId == null ? null : <Banner key={userId} userId={userId} />;
}

function Banner({ userId }: { userId: string }) {
  const { r, u } = useTema();
  const [soni, setSoni] = useState(0);
  useEffect(() => {
    let tirik = true;
    void boshqaEgaSoni({ tenantId: null, userId }).then((n) => {
      if (tirik) setSoni(n);
    });
    return () => {
      tirik = false;
    };
  }, [userId]);

  const matn = boshqaEgaMatni(soni);
  if (!matn) return null;
  const yozuv = [u.matn, { color: r.pulOgohMatn }];
  return (
    <View
      accessible
      accessibilityLabel={`${matn}. ${BOSHQA_EGA_IZOH}`}
      style={[uslub.banner, { backgroundColor: r.pulOgohFon }]}
    >
      <Glif nom="account-clock-outline" olcham={18} rang={r.pulOgohMatn} />
      <View style={uslub.matnlar}>
        <Text style={yozuv}>{matn}</Text>
        <Text style={[yozuv, uslub.izoh]}>{BOSHQA_EGA_IZOH}</Text>
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.sm,
  },
  matnlar: { flex: 1 },
  izoh: { opacity: 0.85 },
});
