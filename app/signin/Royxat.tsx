import { useState } from "react";
import { StyleSheet } from "react-native";
import { royxatdanOt, royxatXabari, royxatYuborishOchiq } from "@/data/session/royxat";
import { useSessiya } from "@/data/session/turlar";
import { BelgiKatak } from "@/ui/forms/BelgiKatak";
import { RozilikMatni } from "@/ui/forms/RozilikMatni";
import { KlaviaturaQobiq } from "@/ui/keyboard/KlaviaturaQobiq";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useAmal } from "@/ui/kit/useAmal";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { usePastkiBoshliq } from "@/ui/nav/pastkiBoshliq";
import { Brend } from "@/ui/page/Brend";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { forma, oraliq } from "@/ui/theme/tokenlar";
import { Kiritma } from "./Kiritma";
import { LokatsiyaBloki } from "./LokatsiyaBloki";
import { useLokatsiya } from "./useLokatsiya";

const TIZIM = "android";
const BOSH = { ism: "", tashkilot: "", telefon: "", parol: "", takror: "" };

/** Opens an owner's account; the server opens the farm with it and signs the phone in. */
export function Royxat({ onKirish }: { onKirish: () => void }) {
  const { u, r } = useTema();
  const { royxatSessiyasi } = useSessiya();
  const pastkiBoshliq = usePastkiBoshliq();
  const [matnlar, setMatnlar] = useState(BOSH);
  const [rozilik, setRozilik] = useState(false);
  const { holat, natija, aniqla } = useLokatsiya();
  const { band, xato, bajar } = useAmal(royxatXabari);

  const lokatsiya = natija?.tur === "ok" ? natija : null;
  const ochiq = royxatYuborishOchiq(rozilik, lokatsiya, TIZIM, null);
  const yubor = () =>
    royxatdanOt({ ...matnlar, lokatsiya, hudud: lokatsiya?.hudud ?? null }, royxatSessiyasi, TIZIM);
  const maydon = (nom: keyof typeof BOSH) => ({
    value: matnlar[nom],
    onChangeText: (matn: string) => setMatnlar((m) => ({ ...m, [nom]: matn })),
    editable: !band,
  });

  return (
    <KlaviaturaQobiq>
      <KlaviaturaScroll contentContainerStyle={[uslub.tana, { paddingBottom: oraliq.lg + pastkiBoshliq }]}>
        <Brend />
        <Text accessibilityRole="header" style={u.sarlavha}>
          Ro‘yxatdan o‘tish
        </Text>
        <Text style={[u.matn, { color: r.matn2 }]}>
          Egasi hisobini yarating. Xo‘jaligingiz va birinchi partiya avtomatik ochiladi.
        </Text>
        <Karta style={uslub.karta}>
          <Kiritma sarlavha="Ismingiz" {...maydon("ism")} maxLength={100} autoCapitalize="words" />
          <Kiritma
            sarlavha="Tashkilot nomi"
            {...maydon("tashkilot")}
            maxLength={150}
            autoCapitalize="words"
          />
          <Kiritma
            sarlavha="Telefon"
            {...maydon("telefon")}
            maxLength={32}
            keyboardType="phone-pad"
            autoCapitalize="none"
          />
          <LokatsiyaBloki holat={holat} onAniqla={aniqla} ochiq={!band} />
          <Kiritma sarlavha="Parol" {...maydon("parol")} secureTextEntry autoCapitalize="none" />
          <Kiritma
            sarlavha="Parolni takrorlang"
            {...maydon("takror")}
            secureTextEntry
            autoCapitalize="none"
          />
          <BelgiKatak belgilangan={rozilik} onChange={setRozilik}>
            <RozilikMatni />
          </BelgiKatak>
        </Karta>
        {xato && <XabarQatori turi="xato" matn={xato} />}
        <AsosiyTugma matn="Ro‘yxatdan o‘tish" ochiq={ochiq} yuklanmoqda={band} onPress={() => bajar(yubor)} />
        {rozilik && !ochiq && (
          <Text style={[u.izoh, uslub.izoh]}>Ro‘yxatdan o‘tish uchun avval lokatsiyani aniqlang.</Text>
        )}
        <MatnTugma markazda matn="Hisobingiz bormi? Kirish" ochiq={!band} onPress={onKirish} />
      </KlaviaturaScroll>
    </KlaviaturaQobiq>
  );
}

const uslub = StyleSheet.create({
  tana: { paddingHorizontal: oraliq.lg, paddingTop: oraliq.sm, gap: oraliq.md },
  karta: { gap: forma.maydonOraliq },
  izoh: { textAlign: "center" },
});
