import { useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { ROL_NOMLARI } from "@/access/ruxsat";
import { XATO_CHEKKA, xatoMatni } from "@/data/lock/qoidalar";
import { useQulf } from "@/data/lock/turlar";
import { useSessiya } from "@/data/session/turlar";
import { ilovaHolati } from "@/platform/ilovaHolati";
import { PinKlaviatura } from "@/ui/kit/PinKlaviatura";
import { PinNuqtalar } from "@/ui/kit/PinNuqtalar";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useOflaynChiqish } from "@/ui/kit/useOflaynChiqish";
import { useOrqagaQoriqchi } from "@/ui/nav/nav";
import { usePastkiBoshliq } from "@/ui/nav/pastkiBoshliq";
import { Brend } from "@/ui/page/Brend";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

/** On a shorter screen the gaps give way, so that the whole keypad is in view. */
const PAST_EKRAN = 700;

const OGOH = {
  chiqish: `PIN ${XATO_CHEKKA} marta xato kiritildi — ilovadan chiqilmoqda. Parol bilan qayta kiring.`,
  buzuq: "Qurilma qulfi sozlamasini o'qib bo'lmadi. Xavfsizlik uchun parol bilan qayta kiring.",
};

export function QulfEkran() {
  const { r, u } = useTema();
  const { men } = useSessiya();
  const { holat, tekshir, parolBilanKir } = useQulf();
  const pastki = usePastkiBoshliq();
  const past = useWindowDimensions().height < PAST_EKRAN;
  const [pin, setPin] = useState("");
  const [xabar, setXabar] = useState("");
  const [band, setBand] = useState(false);
  const tekshirilmoqda = useRef(false);
  const [tasdiq, setTasdiq] = useState(false);

  useOrqagaQoriqchi(() => {
    ilovaHolati.tark();
    return true;
  });

  const chiq = () => parolBilanKir().catch(() => setXabar("Chiqib bo'lmadi — qayta urinib ko'ring"));
  const { boshla, qatorlar, varaq } = useOflaynChiqish(chiq);

  const toldi = async (terilgan: string) => {
    if (tekshirilmoqda.current) return;
    tekshirilmoqda.current = true;
    setBand(true);
    setXabar("");
    try {
      const n = await tekshir(terilgan);
      if (n.tur === "xato") setXabar(xatoMatni(n.qoldi));
    } catch {
      setXabar("PINni tekshirib bo'lmadi — qayta urinib ko'ring");
    }
    tekshirilmoqda.current = false;
    setPin("");
    setBand(false);
  };

  const kim = men?.foydalanuvchi;
  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={[uslub.ekran, past && uslub.pastEkran, { paddingBottom: pastki + oraliq.lg }]}
    >
      <Brend katta />
      {kim && (
        <Text
          style={[u.izoh, uslub.markazda, uslub.kim]}
        >{`${kim.ism} · ${ROL_NOMLARI[kim.rol] ?? kim.rol}`}</Text>
      )}
      {holat === "buzuq" || holat === "chiqish" ? (
        <Text style={[u.matn, uslub.markazda, uslub.asosiy, { color: r.ogohMatn }]}>
          {[OGOH[holat], xabar].filter(Boolean).join("\n")}
        </Text>
      ) : (
        <View style={[uslub.asosiy, past && uslub.pastAsosiy]}>
          <PinNuqtalar soni={pin.length} />
          <Text style={[u.izoh, uslub.markazda, uslub.taklif]}>PIN kodni kiriting</Text>
          <Text
            accessibilityLiveRegion="polite"
            style={[u.izoh, uslub.markazda, uslub.xabar, { color: r.yomon }]}
          >
            {xabar}
          </Text>
          <PinKlaviatura qiymat={pin} onOzgar={setPin} onToldi={(t) => void toldi(t)} nofaol={band} />
        </View>
      )}
      <View style={uslub.boshJoy} />
      <Pressable
        accessibilityRole="button"
        onPress={() => boshla(() => setTasdiq(true))}
        style={({ pressed }) => [uslub.unutdim, pressed && u.bosilgan]}
      >
        <Text style={[u.matnTugmaMatn, uslub.markazda]}>PINni unutdim — parol bilan kirish</Text>
      </Pressable>
      {varaq}
      <TasdiqOynasi
        korinadi={tasdiq}
        amal="Parol bilan qayta kirish"
        qatorlar={qatorlar("Bu qurilmadagi sessiya yopiladi va PIN o'chiriladi")}
        tasdiqMatni="Chiqish"
        onBekor={() => setTasdiq(false)}
        onTasdiq={() => {
          setTasdiq(false);
          void chiq();
        }}
      />
    </ScrollView>
  );
}

const uslub = StyleSheet.create({
  ekran: { flexGrow: 1, alignItems: "center", paddingTop: 56, paddingHorizontal: oraliq.xl },
  pastEkran: { paddingTop: oraliq.xl },
  markazda: { textAlign: "center" },
  kim: { marginTop: oraliq.xs },
  asosiy: { marginTop: 44, alignSelf: "stretch" },
  pastAsosiy: { marginTop: oraliq.lg },
  taklif: { marginTop: oraliq.lg },
  xabar: { minHeight: 40, marginVertical: oraliq.sm },
  boshJoy: { flex: 1, minHeight: oraliq.md },
  unutdim: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center" },
});
