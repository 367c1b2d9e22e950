import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { API_MANZIL } from "@/data/net/manzil";
import { xatoMatni } from "@/data/net/xato";
import { royxatOchiq } from "@/data/session/royxat";
import { useSessiya } from "@/data/session/turlar";
import { SERVER_SOZLAMASI } from "@/platform/sozlama";
import { BelgiKatak } from "@/ui/forms/BelgiKatak";
import { RozilikMatni } from "@/ui/forms/RozilikMatni";
import { KlaviaturaQobiq } from "@/ui/keyboard/KlaviaturaQobiq";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { IlovaIzi } from "@/ui/kit/IlovaIzi";
import { Karta } from "@/ui/kit/Karta";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useAmal } from "@/ui/kit/useAmal";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { usePastkiBoshliq } from "@/ui/nav/pastkiBoshliq";
import { Brend } from "@/ui/page/Brend";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, forma, mobil, oraliq, radius, shrift } from "@/ui/theme/tokenlar";
import { Kiritma } from "./Kiritma";
import { klaviaturaTuri } from "./klaviaturaTuri";
import { Royxat } from "./Royxat";

/** Signs in, or registers an owner; what is typed here stays while the registration is looked at. */
export function Kirish() {
  const { u, r } = useTema();
  const { kir } = useSessiya();
  const pastkiBoshliq = usePastkiBoshliq();
  const [login, setLogin] = useState("");
  const [parol, setParol] = useState("");
  const [rozilik, setRozilik] = useState(false);
  const [royxatda, setRoyxatda] = useState(false);
  const { band, xato, bajar } = useAmal((x) => xatoMatni(x) ?? "Kirib bo'lmadi");

  if (royxatda) return <Royxat onKirish={() => setRoyxatda(false)} />;
  return (
    <KlaviaturaQobiq>
      <View style={uslub.bosh}>
        <Brend />
      </View>
      <KlaviaturaScroll contentContainerStyle={uslub.tana}>
        <Bezak />
        <Text accessibilityRole="header" style={[u.sarlavha, uslub.sarlavha]}>
          Xush kelibsiz
        </Text>
        <Text style={[u.matn, { color: r.matn2 }]}>
          Vexora Vizivov'dan foydalanish uchun login yoki telefon raqamingiz va parolingizni kiriting.
        </Text>
        <Karta style={uslub.karta}>
          <Kiritma
            sarlavha="Login yoki telefon"
            value={login}
            onChangeText={setLogin}
            placeholder="masalan: ali yoki 90 123 45 67"
            keyboardType={klaviaturaTuri(login)}
            autoCapitalize="none"
            autoComplete="username"
          />
          <Kiritma
            sarlavha="Parol"
            value={parol}
            onChangeText={setParol}
            secureTextEntry
            autoCapitalize="none"
            autoComplete="password"
          />
          <BelgiKatak belgilangan={rozilik} onChange={setRozilik}>
            <RozilikMatni />
          </BelgiKatak>
        </Karta>
        {xato && <XabarQatori turi="xato" matn={xato} />}
        <RoyxatHavolasi ochiq={!band} onPress={() => setRoyxatda(true)} />
        {API_MANZIL == null && (
          <Text style={[u.izoh, { color: r.yomon }]}>Server manzili sozlanmagan: {SERVER_SOZLAMASI}</Text>
        )}
        <IlovaIzi />
      </KlaviaturaScroll>
      <View style={[uslub.past, { paddingBottom: oraliq.sm + pastkiBoshliq }]}>
        <AsosiyTugma
          matn="Kirish"
          ochiq={login.trim() !== "" && parol !== "" && rozilik}
          yuklanmoqda={band}
          onPress={() => bajar(() => kir(login.trim(), parol))}
        />
      </View>
    </KlaviaturaQobiq>
  );
}

function Bezak() {
  const { r } = useTema();
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[uslub.bezak, { backgroundColor: r.urguYumshoq }]}
    >
      <Text style={{ fontSize: 1.4 * belgi.katta }}>🐔</Text>
      <Text style={{ fontSize: 0.8 * belgi.katta }}>🐥</Text>
      <Text style={{ fontSize: 0.8 * belgi.katta }}>📞</Text>
    </View>
  );
}

/** Shows only after the server has said, each time anew, that owners may register. */
function RoyxatHavolasi({ ochiq, onPress }: { ochiq: boolean; onPress: () => void }) {
  const [mumkin, setMumkin] = useState(false);
  useEffect(() => {
    let turibdi = true;
    void royxatOchiq().then((javob) => turibdi && setMumkin(javob));
    return () => {
      turibdi = false;
    };
  }, []);
  return mumkin && <MatnTugma markazda matn="Ro‘yxatdan o‘tish" ochiq={ochiq} onPress={onPress} />;
}

const uslub = StyleSheet.create({
  bosh: { minHeight: mobil.header, justifyContent: "center", paddingHorizontal: oraliq.lg },
  tana: { padding: oraliq.lg, paddingTop: oraliq.sm, gap: oraliq.md },
  bezak: {
    flexDirection: "row",
    alignItems: "flex-end",
    alignSelf: "center",
    gap: oraliq.sm,
    paddingVertical: oraliq.sm,
    paddingHorizontal: oraliq.xl,
    borderRadius: radius.toliq,
  },
  sarlavha: { fontSize: shrift.sarlavha.olcham + 4 },
  karta: { gap: forma.maydonOraliq },
  past: { paddingHorizontal: oraliq.lg, paddingTop: oraliq.sm },
});
