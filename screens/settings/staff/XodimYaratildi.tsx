import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ekran } from "@/platform/ekran";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { usePastkiBoshliq } from "@/ui/nav/pastkiBoshliq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { ParolKozi } from "../YangiParolKarta";
import { FERMA_IKONKA } from "./ikonkalar";
import { NusxaTugmasi } from "./NusxaTugmasi";

export interface YaratilganXodim {
  /** Unknown where the answer named none. */
  id?: string;
  ism: string;
  login: string;
  /** Lives in the page's route only: it is written nowhere, and can't be shown again. */
  parol: string;
  rolNomi: string;
  fermaMatn: string;
  bolimlar: number;
  rasmYuklanmadi: boolean;
}

const ENG_KAM_NUQTA = 8;

/** Hands the new login and the temporary password over to whoever made the account. */
export function XodimYaratildi({ n, onProfil }: { n: YaratilganXodim; onProfil: () => void }) {
  const { r, u } = useTema();
  const pastkiBoshliq = usePastkiBoshliq();
  const [korinadi, setKorinadi] = useState(false);
  useEffect(() => ekran.yashir(), []);
  return (
    // Without the page's header: its bell would lead away from a password that can't be shown again
    <View style={uslub.ekran}>
      <ScrollView contentContainerStyle={[u.ekranIchi, uslub.ichi]}>
        <View style={uslub.bosh}>
          <Glif nom="check-circle" olcham={72} rang={r.yaxshi} />
          <Text accessibilityRole="header" style={[u.sarlavha, uslub.markazda]}>
            Xodim yaratildi
          </Text>
          <Text style={[u.matn, uslub.markazda, { color: r.matn2 }]}>{n.ism} ishlashga tayyor.</Text>
        </View>
        <GuruhKarta>
          <GuruhQatori
            birinchi
            ikonka="account-outline"
            sarlavha="Login"
            qiymat={n.login}
            qiymatQoyuq
            ong={<NusxaTugmasi matn={n.login} yorliq="Login" />}
          />
          <GuruhQatori ikonka="account-key-outline" sarlavha="Rol" qiymat={n.rolNomi} />
          <GuruhQatori ikonka={FERMA_IKONKA} sarlavha="Ferma" qiymat={n.fermaMatn} qiymatQoyuq />
          <GuruhQatori ikonka="shield-check-outline" sarlavha="Ruxsatlar" qiymat={`${n.bolimlar} bo'lim`} />
        </GuruhKarta>
        <GuruhKarta sarlavha="Vaqtinchalik parol">
          <View style={uslub.parol}>
            <Text selectable={korinadi} style={[u.bolimSarlavha, uslub.parolMatni]}>
              {korinadi ? n.parol : "•".repeat(Math.max(n.parol.length, ENG_KAM_NUQTA))}
            </Text>
            <ParolKozi korinadi={korinadi} onPress={() => setKorinadi(!korinadi)} />
            <NusxaTugmasi maxfiy matn={n.parol} yorliq="Parol" />
          </View>
        </GuruhKarta>
        <View style={uslub.izohlar}>
          <Text style={u.izoh}>Bu parol faqat hozir ko'rsatiladi.</Text>
          <Text style={u.izoh}>Birinchi kirishda parol almashtiriladi.</Text>
          {n.rasmYuklanmadi && <Text style={u.izoh}>Rasm saqlanmadi — xodim profilidan qayta qo'shing.</Text>}
        </View>
      </ScrollView>
      <View style={[uslub.cta, { paddingBottom: oraliq.sm + pastkiBoshliq }]}>
        <AsosiyTugma matn="Xodim profilini ochish" onPress={onProfil} />
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  ekran: { flex: 1 },
  // Room for the toast over the mark
  ichi: { paddingTop: 2 * oraliq.xxl },
  cta: { paddingHorizontal: oraliq.lg },
  bosh: { alignItems: "center", gap: oraliq.sm, paddingVertical: oraliq.lg },
  markazda: { textAlign: "center" },
  parol: { flexDirection: "row", alignItems: "center", paddingVertical: oraliq.sm, paddingRight: oraliq.lg },
  parolMatni: { flex: 1, paddingLeft: oraliq.lg, letterSpacing: 1 },
  izohlar: { gap: oraliq.xs },
});
