import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import { yozuvNoaniqmi } from "@/data/net/xato";
import { PROFIL_YOLI, type ProfilJavobi } from "@/data/session/javoblar";
import {
  birinchiQadamXatosi,
  type KodMuddati,
  kodJavobOqi,
  kodSorovTanasi,
  kutishChegarasi,
  OGOHLANTIRISH_MATN,
  SMS_ULANMAGAN_MATN,
  telefonKartaHolati,
  telefonMaydonXatosi,
  telefonXatoMatni,
} from "@/data/session/telefon";
import { useSessiya } from "@/data/session/turlar";
import { telefonMatn, telefonNormal } from "@/domain/core/telefon";
import { ekran } from "@/platform/ekran";
import { vaqt } from "@/platform/vaqt";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useAmal } from "@/ui/kit/useAmal";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { type Kapsula, kapsulaAvlodi, kapsulaKorsat } from "@/ui/toast/dokon";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { KodKataklari } from "./KodKataklari";
import { KodMuddatiQatori, KodTasdiqTugmasi } from "./KodQadami";
import { QadamChizigi } from "./QadamChizigi";

const SARLAVHA = "Telefonni almashtirish";
const YUBORILMAGAN: KodMuddati = { muddat: 0, qaytaYuborish: 0 };

/** A new phone number for the account, confirmed by the code that is sent to it. */
export function TelefonAlmashtir() {
  const y = useYuklash(PROFIL_YOLI.profil);
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;
  return <Almashtirish profil={y.data} />;
}

function Almashtirish({ profil }: { profil: ProfilJavobi }) {
  const { api, telefonTasdiqla } = useSessiya();
  const { orqaga } = useNavAmallar();
  const { u } = useTema();
  const { band, xato, setXato, bajar } = useAmal(telefonXatoMatni);
  // The code is read in another app: whoever comes back by the PIN lock goes on where he was
  const [qadam, setQadam] = useJoyHolati<1 | 2 | 3>("qadam", 1);
  const [yangiTelefon, setYangiTelefon] = useJoyHolati("telefon", "");
  const [vaqtlar, setVaqtlar] = useJoyHolati("vaqtlar", YUBORILMAGAN);
  /** A confirmation went unanswered, so the number may have changed already. */
  const [javobsiz, setJavobsiz] = useJoyHolati("javobsiz", false);
  const [joriyParol, setJoriyParol] = useState("");
  const [kod, setKod] = useState("");
  useEffect(() => ekran.yashir(), []);

  const yangiMatn = telefonMatn(yangiTelefon);
  const kodSora = () =>
    bajar(async () => {
      try {
        const javob = await api("POST", PROFIL_YOLI.telefonKodi, kodSorovTanasi(joriyParol, yangiTelefon));
        const yangi = kodJavobOqi(javob, vaqt.hozir());
        if (!yangi) throw new Error("Server javobi noto'g'ri — ilovani yangilang");
        setVaqtlar(yangi);
        setKod("");
        setQadam(2);
      } catch (sabab) {
        const kutish = kutishChegarasi(sabab, vaqt.hozir());
        if (kutish != null) setVaqtlar((eski) => ({ ...eski, qaytaYuborish: kutish }));
        throw sabab;
      }
    });

  const raqamga = () => {
    setKod("");
    setXato(null);
    setQadam(1);
  };

  const turganmi = useTurganmi();
  const almashganmi = async () => {
    const { telefon } = (await api("GET", PROFIL_YOLI.profil)) as ProfilJavobi;
    return !!telefon && telefonNormal(telefon) === telefonNormal(yangiTelefon);
  };
  const tasdiqla = () =>
    bajar(async () => {
      const avlod = kapsulaAvlodi();
      /** Whoever has left the page meanwhile has to know which number he signs in with. */
      const ketganga = (kapsula: Kapsula) => {
        if (!turganmi()) kapsulaKorsat(kapsula, avlod);
      };
      try {
        await telefonTasdiqla(kod);
      } catch (sabab) {
        // The same code is refused the second time: only the profile can tell whether it has worked
        const noaniq = javobsiz || yozuvNoaniqmi(sabab);
        setJavobsiz(noaniq);
        if (!noaniq || !(await almashganmi().catch(() => false))) {
          const kontekst = telefonXatoMatni(sabab);
          ketganga({
            turi: "ogoh",
            muammo: true,
            sarlavha: noaniq ? "Raqam almashgan boʻlishi mumkin" : "Raqam almashtirilmadi",
            kontekst,
          });
          throw sabab;
        }
      }
      ketganga(saqlashKapsulasi({ bolim: "Telefon", qisqa: yangiMatn }));
      setJoriyParol("");
      setKod("");
      setQadam(3);
    });

  if (qadam === 3)
    return (
      <Sahifa
        ichki
        sarlavha={SARLAVHA}
        cta={<AsosiyTugma matn="Profilga qaytish" ikonka="check" onPress={orqaga} />}
      >
        <QadamChizigi qadam={qadam} />
        <XabarQatori
          turi="ok"
          matn={`Telefon raqami almashtirildi: ${yangiMatn}. Endi shu raqam bilan kirasiz.`}
        />
      </Sahifa>
    );
  if (!telefonKartaHolati(profil).ochiq)
    return (
      <Sahifa ichki sarlavha={SARLAVHA}>
        <XabarQatori turi="ogoh" matn={`${SMS_ULANMAGAN_MATN} — raqamni almashtirish keyinroq ochiladi.`} />
      </Sahifa>
    );
  if (qadam === 1)
    return (
      <Sahifa
        ichki
        sarlavha={SARLAVHA}
        cta={
          <AsosiyTugma
            matn="Kod yuborish"
            ikonka="message-text-outline"
            navbatsiz="sozlama"
            ochiq={birinchiQadamXatosi({ joriyParol, yangiTelefon, joriyTelefon: profil.telefon }) == null}
            yuklanmoqda={band}
            onPress={kodSora}
          />
        }
      >
        <QadamChizigi qadam={qadam} />
        {xato && <XabarQatori turi="xato" matn={xato} />}
        <MatnMaydon
          sarlavha="Joriy parol"
          majburiy
          maxfiy
          qotgan={band}
          qiymat={joriyParol}
          onChange={setJoriyParol}
        />
        <MatnMaydon
          sarlavha="Yangi telefon raqami"
          majburiy
          placeholder="+998 90 000 00 00"
          klaviatura="phone-pad"
          qotgan={band}
          qiymat={yangiTelefon}
          onChange={setYangiTelefon}
          xato={telefonMaydonXatosi(yangiTelefon, profil.telefon)}
        />
        <Text style={u.izoh}>Kod shu yangi raqamga SMS bilan yuboriladi.</Text>
      </Sahifa>
    );

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={<KodTasdiqTugmasi kod={kod} muddat={vaqtlar.muddat} band={band} onPress={tasdiqla} />}
    >
      <QadamChizigi qadam={qadam} />
      <Karta style={uslub.raqam}>
        <View style={uslub.matnlar}>
          <Text style={u.izoh}>Yangi raqam</Text>
          <Text style={u.matnQalin}>{yangiMatn}</Text>
        </View>
        <MatnTugma matn="O'zgartirish" ochiq={!band} onPress={raqamga} />
      </Karta>
      <Text style={u.matnQalin}>SMS kodni kiriting</Text>
      <KodKataklari kod={kod} onChange={setKod} faol={!band} />
      <KodMuddatiQatori vaqtlar={vaqtlar} band={band} onYana={joriyParol === "" ? raqamga : kodSora} />
      {xato && <XabarQatori turi="xato" matn={xato} />}
      <XabarQatori turi="ogoh" matn={OGOHLANTIRISH_MATN} />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  raqam: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  matnlar: { flex: 1 },
});
