import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { loginNormal, loginXatosi } from "@/access/login";
import { ruxsatliBolimlarSoni } from "@/access/matritsa";
import { MAXSUS, RUXSATSIZ_IZOH, tanlanadiganAndozalar } from "@/access/rolTahriri";
import { useYuklash } from "@/data/cache/useYuklash";
import { ApiXato } from "@/data/net/xato";
import { RASM_YOLI, rasmYuklandimi } from "@/data/photos/yuborish";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { type TaklifMalumotnomasi, XODIM_YOLI, type XodimYaratildiJavobi } from "@/data/staff/javoblar";
import { LOGIN_BAND_XATOSI } from "@/data/staff/xodimTahriri";
import {
  andozaQoy,
  fermaBos,
  ismYoz,
  kalitlarQoy,
  loginYoz,
  taqiqlarQoy,
  type YangiXodim,
  yangiHuquq,
  yangiXodimBoshi,
  yangiXodimToliqmi,
  yaratishTanasi,
} from "@/data/staff/yangiXodim";
import { kripto } from "@/platform/kripto";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar, useOrqagaQoriqchi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { RasmAmallari } from "@/ui/photos/RasmAmallari";
import { useRasmTanlov } from "@/ui/photos/useRasm";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { RolVaragi } from "../permissions/RolVaragi";
import { XodimRuxsat } from "../permissions/XodimRuxsat";
import { useYangiParol, YangiParolQatori } from "../YangiParolKarta";
import { IsmMaydoni, LoginMaydoni } from "./LoginMaydoni";
import { useLoginTekshiruvi } from "./useLoginTekshiruvi";
import { XodimYaratildi, type YaratilganXodim } from "./XodimYaratildi";
import { YangiXodimJoyi } from "./YangiXodimJoyi";

const ISM_NAMUNASI = "Ali Valiyev";
const ISMSIZ = "Yangi xodim";
const YOQ: never[] = [];

/** Makes an account for an employee. */
export function XodimForma() {
  const { api, men, xojalikId } = useSessiya();
  const { almashtir } = useNavAmallar();
  const { u } = useTema();
  const { data: malumotnoma } = useYuklash<TaklifMalumotnomasi>(XODIM_YOLI.malumotnoma);
  const qoldaMumkin = useQator("ruxsat.boshqarish:qolda");
  const xojaliklar = men?.xojaliklar ?? YOQ;
  const variantlar = malumotnoma?.partiyaVariantlari ?? YOQ;

  const [f, setF] = useState<YangiXodim>(() => yangiXodimBoshi(xojaliklar, xojalikId));
  const { parol, togri: parolTogri, karta } = useYangiParol();
  const rasm = useRasmTanlov();
  const [rolOchiq, setRolOchiq] = useState(false);
  const [ruxsatda, setRuxsatda] = useState(false);
  const [radLogin, setRadLogin] = useState<string | null>(null);
  const [yaratilgan, setYaratilgan] = useState<YaratilganXodim | null>(null);
  // After a lost answer the account may exist, with this login and this password. Only the same write again can
  // tell, and a check of the login would find it taken by this very employee.
  const { band, xato, yoz, noaniq } = useYozuvYuborish("qoshadi");
  const qotgan = band || noaniq;
  const qoy = (ish: (f: YangiXodim) => YangiXodim) => {
    if (!qotgan) setF(ish);
  };

  const ism = f.ism.trim();
  const login = loginNormal(f.login);
  const tekshiruv = useLoginTekshiruvi(
    qotgan || yaratilgan || (login === "" && ism === "") ? null : XODIM_YOLI.loginBand(login, { ism }),
    (javob) => {
      if (!f.loginQolda && javob.band && javob.tavsiya && javob.tavsiya !== login)
        setF({ ...f, login: javob.tavsiya });
    },
  );
  const loginBand = !qotgan && login !== "" && (tekshiruv?.band === true || login === radLogin);
  const loginXato = loginBand ? LOGIN_BAND_XATOSI : login === "" ? null : loginXatosi(login);
  const tavsiya = loginBand && tekshiruv?.tavsiya !== login ? tekshiruv?.tavsiya : null;

  const { kalitlar, taqiqlar } = yangiHuquq(f);
  const taqiqTahrirlanadi = qoldaMumkin && men?.qatorTaqiqlari !== undefined;
  const andozalar = tanlanadiganAndozalar(qoldaMumkin);
  const rolNomi = f.ruxsatlar ? "Maxsus" : (andozalar.find((a) => a.kalit === f.andoza)?.nom ?? "—");
  const [ferma] = f.farmIds;
  const fermaMatn =
    f.farmIds.length === 1
      ? (xojaliklar.find((x) => x.id === ferma)?.nom ?? "1 ta")
      : ferma
        ? `${f.farmIds.length} ta`
        : null;

  const formaga = () => setRuxsatda(false);
  useOrqagaQoriqchi(
    ruxsatda
      ? () => {
          formaga();
          return true;
        }
      : null,
  );

  const yarat = () => {
    const yol = XODIM_YOLI.yangi;
    const tana = yaratishTanasi(f, { parol, taqiqTahrirlanadi }, variantlar);
    const yubor = async (kalit: string) => {
      try {
        return (await api("POST", yol, tana, kalit)) as XodimYaratildiJavobi;
      } catch (sabab) {
        if (sabab instanceof ApiXato && sabab.status === 409 && !sabab.kod.startsWith("IDEM_"))
          setRadLogin(tana.login);
        throw sabab;
      }
    };
    return yoz({ yol, tana }, yubor, {
      keyin: async (javob) => {
        const yangi: YaratilganXodim = {
          ...javob,
          ism,
          parol,
          rolNomi,
          fermaMatn: fermaMatn ?? "—",
          bolimlar: ruxsatliBolimlarSoni(kalitlar),
          rasmYuklanmadi: false,
        };
        // At once: a photo can take a minute, and this is the only time that the password is shown
        setYaratilgan(yangi);
        if (rasm.rasm && !(await rasmYuklandimi(api, RASM_YOLI.xodim(javob.id), rasm.rasm, kripto.uuid())))
          setYaratilgan({ ...yangi, rasmYuklanmadi: true });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Xodim", qisqa: ism }),
    });
  };

  if (yaratilgan)
    return <XodimYaratildi n={yaratilgan} onProfil={() => almashtir({ nom: "xodim", id: yaratilgan.id })} />;

  const rolVaragi = (
    <RolVaragi
      korinadi={rolOchiq}
      andozalar={andozalar}
      tanlangan={f.ruxsatlar ? MAXSUS : f.andoza}
      onYop={() => setRolOchiq(false)}
      onTanla={(andoza) => {
        setRolOchiq(false);
        qoy((eski) => andozaQoy(eski, andoza));
        if (andoza === MAXSUS) setRuxsatda(true);
      }}
    />
  );
  if (ruxsatda)
    return (
      <>
        <XodimRuxsat
          ruxsatlar={kalitlar}
          onChange={(yangi) => qoy((eski) => kalitlarQoy(eski, yangi))}
          qatorTaqiqlari={taqiqTahrirlanadi ? taqiqlar : null}
          onTaqiqChange={taqiqTahrirlanadi ? (yangi) => qoy((eski) => taqiqlarQoy(eski, yangi)) : undefined}
          sarlavhaOsti={[ism || ISMSIZ, fermaMatn].filter(Boolean).join(" · ")}
          fermaMatn={fermaMatn ?? undefined}
          orqaMatn="Xodim"
          onOrtga={formaga}
          onTayyor={formaga}
          rolNomi={rolNomi}
          onRol={() => setRolOchiq(true)}
          tahrirMumkin={qoldaMumkin && !qotgan}
        />
        {rolVaragi}
      </>
    );

  return (
    <Sahifa
      ichki
      kattaSarlavha
      oddiyScroll
      sarlavha="Yangi xodim"
      orqaTur="bekor"
      cta={
        <AsosiyTugma
          matn="Xodim yaratish"
          navbatsiz="xodim"
          ochiq={yangiXodimToliqmi(f) && !loginBand && parolTogri}
          yuklanmoqda={band}
          onPress={yarat}
        />
      }
    >
      {xato && <XabarQatori turi="xato" matn={xato} />}
      <View style={uslub.rasm}>
        <AvatarInitsial ism={ism} kalit="yangi" olcham={80} uri={rasm.rasm?.uri} />
        <RasmAmallari
          bor={rasm.rasm !== null}
          band={false}
          nofaol={qotgan}
          xato={rasm.xato}
          nom={ism || ISMSIZ}
          onOl={rasm.ol}
          onOlib={rasm.olib}
        />
      </View>
      <GuruhKarta sarlavha="Xodim ma'lumotlari">
        <IsmMaydoni
          namuna={ISM_NAMUNASI}
          qiymat={f.ism}
          qotgan={qotgan}
          onChange={(matn) => qoy((eski) => ismYoz(eski, matn))}
        />
        <LoginMaydoni
          qiymat={f.login}
          qotgan={qotgan}
          onChange={(matn) => qoy((eski) => loginYoz(eski, matn))}
          xato={loginXato}
          togri={!loginBand && tekshiruv?.togri === true}
          togriYorliq="Login bo'sh"
        />
        {tavsiya ? (
          <View style={uslub.tavsiya}>
            <Text style={u.izoh}>Tavsiya</Text>
            <MatnTugma
              matn={tavsiya}
              yorliq={`Tavsiya: ${tavsiya}`}
              onPress={() => qoy((eski) => ({ ...eski, login: tavsiya, loginQolda: false }))}
            />
          </View>
        ) : null}
        <Text style={[u.izoh, uslub.parolNomi]}>Parol</Text>
        <YangiParolQatori {...karta} yorliq="Parol" qotgan={qotgan} />
      </GuruhKarta>
      <Text style={u.izoh}>Birinchi kirishda parol almashtiriladi.</Text>
      <GuruhKarta sarlavha="Kirish va ruxsatlar">
        <GuruhQatori
          birinchi
          ikonka="account-key-outline"
          sarlavha="Rol"
          qiymat={rolNomi}
          ochiq={!qotgan}
          onPress={() => setRolOchiq(true)}
        />
        <GuruhQatori
          ikonka="shield-check-outline"
          sarlavha="Ruxsatlar"
          qiymat={`${ruxsatliBolimlarSoni(kalitlar)} bo'lim`}
          onPress={() => setRuxsatda(true)}
        />
      </GuruhKarta>
      {f.ruxsatlar?.length === 0 && <XabarQatori turi="ogoh" matn={RUXSATSIZ_IZOH} />}
      <YangiXodimJoyi
        f={f}
        xojaliklar={xojaliklar}
        variantlar={malumotnoma ? variantlar : null}
        aktyorda={men?.ruxsatlar ?? YOQ}
        onFerma={(id) => qoy((eski) => fermaBos(eski, id, xojaliklar, variantlar))}
        onPartiyalar={(partiyalar) => qoy((eski) => ({ ...eski, partiyalar }))}
      />
      {rolVaragi}
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  rasm: { alignItems: "center", gap: oraliq.md },
  tavsiya: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, paddingHorizontal: oraliq.lg },
  parolNomi: { paddingHorizontal: oraliq.lg, paddingTop: oraliq.sm },
});
