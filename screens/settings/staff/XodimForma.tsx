/*
 * Collects the details of a new employee, sends them, and shows the result once the account
 * exists. `Forma` holds the whole input in one value `f`, and nearly every edit goes through
 * `qoy`, which stops working once `qotgan` is set. Login state, role name, farm text and effective
 * permissions are derived from `f` at each render. The permissions editor is a second view of the
 * same component, not a page of its own, so going there and back loses nothing.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { loginNormal } from "@/access/login";
import { ruxsatliBolimlarSoni } from "@/access/matritsa";
import { MAXSUS, RUXSATSIZ_IZOH, tanlanadiganAndozalar } from "@/access/rolTahriri";
import { useYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { XODIM_YOLI } from "@/data/staff/javoblar";
import { LOGIN_BAND_XATOSI, loginHolati } from "@/data/staff/xodimTahriri";
import {
  andozaQoy,
  fermaBos,
  ismYoz,
  kalitlarQoy,
  loginYoz,
  partiyalariYopildi,
  taqiqlarQoy,
  type YangiXodim,
  yangiHuquq,
  yangiXodimBoshi,
  yangiXodimToliqmi,
  yaratishTanasi,
} from "@/data/staff/yangiXodim";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useHujjatga, useJoyHolati, useOrqagaQoriqchi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { RasmAmallari } from "@/ui/photos/RasmAmallari";
import { useRasmTanlov } from "@/ui/photos/useRasm";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { RolVaragi } from "../permissions/RolVaragi";
import { XodimRuxsat } from "../permissions/XodimRuxsat";
import { useYangiParol, YangiParolQatori } from "../YangiParolKarta";
import { IsmMaydoni, LoginMaydoni } from "./LoginMaydoni";
import { useLoginTekshiruvi } from "./useLoginTekshiruvi";
import { useXodimYaratish } from "./useXodimYaratish";
import { XodimYaratildi, type YaratilganXodim } from "./XodimYaratildi";
import { YangiXodimJoyi } from "./YangiXodimJoyi";

const ISM_NAMUNASI = "Ali Valiyev";
const ISMSIZ = "Yangi xodim";
/**
 * One shared array, so the fallback keeps its identity between renders; a fresh `[]` would look
 * like a change each time. As `never[]` it fits a list of any type.
 */
const YOQ: never[] = [];

/** Makes an account for an employee, then shows what he signs in with. */
export function XodimForma({ yaratilgan }: { yaratilgan?: YaratilganXodim }) {
  const hujjatga = useHujjatga();
  if (!yaratilgan) return <Forma />;
  const { id } = yaratilgan;
  return <XodimYaratildi n={yaratilgan} onProfil={() => hujjatga(id && { nom: "xodim", id })} />;
}

function Forma() {
  const { men, xojalikId } = useSessiya();
  const { u } = useTema();
  const { data: malumotnoma } = useYuklash(XODIM_YOLI.malumotnoma);
  const qoldaMumkin = useQator("ruxsat.boshqarish:qolda");
  const joyBeradi = useQator("xodim.boshqarish:joy");
  const xojaliklar = men?.xojaliklar ?? YOQ;
  // Empty while the lists load. `YangiXodimJoyi` gets null in that case, which differs from a
  // loaded list with no batches in it.
  const variantlar = malumotnoma?.partiyaVariantlari ?? YOQ;

  const { band, xato, qotgan, radLogin, yarat } = useXodimYaratish();
  const [f, setF] = useJoyHolati<YangiXodim>("xodim", () => yangiXodimBoshi(xojaliklar, xojalikId));
  const { parol, togri: parolTogri, karta } = useYangiParol();
  const rasm = useRasmTanlov();
  const [rolOchiq, setRolOchiq] = useState(false);
  // Kept the same way as the form, so the two belong together; the role sheet is plain state and
  // starts closed on each mount.
  const [ruxsatda, setRuxsatda] = useJoyHolati("ruxsatda", false);
  // Takes a function, so an edit builds on the newest form and not on the one of the render that
  // made the handler.
  const qoy = (ish: (f: YangiXodim) => YangiXodim) => {
    if (!qotgan) setF(ish);
  };

  const ism = f.ism.trim();
  const login = loginNormal(f.login);
  // Once it is sent, a check would find the login taken by this very employee
  const tekshiruv = useLoginTekshiruvi(
    qotgan || (login === "" && ism === "") ? null : XODIM_YOLI.loginBand(login, { ism }),
    (javob) => {
      // A taken login is replaced on its own only while the user hasn't typed one. If "ali.v" is
      // taken and "ali.v2" is suggested, the field becomes "ali.v2", which changes the check's
      // address and so is checked in turn. The last test avoids a pointless update when the
      // suggestion is what already stands there.
      if (!f.loginQolda && javob.band && javob.tavsiya && javob.tavsiya !== login)
        setF({ ...f, login: javob.tavsiya });
    },
  );
  // A new employee has no earlier login, so the original is empty and the login always counts as
  // changed.
  const loginAhvoli = loginHolati({ login, asli: "", ozgardi: true }, tekshiruv, qotgan ? null : radLogin);
  // Recognised by its message, so this must stay the same constant that `loginHolati` returns. It
  // both shuts the create button and brings out the suggestion.
  const loginBand = loginAhvoli.xato === LOGIN_BAND_XATOSI;
  const tavsiya = loginBand && tekshiruv?.tavsiya !== login ? tekshiruv?.tavsiya : null;

  // Apart from the name and the login, so that typing those draws no batch again
  const tanlov = {
    andoza: f.andoza,
    farmIds: f.farmIds,
    ruxsatlar: f.ruxsatlar,
    taqiqlar: f.taqiqlar,
    partiyalar: f.partiyalar,
  };
  // These are the effective permissions, whether from the role template or a custom set; the
  // editor and the counts both read them.
  const { kalitlar, taqiqlar } = yangiHuquq(tanlov);
  // The same flag decides whether the editor shows the row bans and what `yaratishTanasi` is told,
  // so screen and request agree.
  const taqiqTahrirlanadi = qoldaMumkin && men?.qatorTaqiqlari !== undefined;
  const andozalar = tanlanadiganAndozalar(qoldaMumkin);
  // An empty array is truthy, so a custom set with nothing in it is still "Maxsus"; testing its
  // length here would show the template's name instead.
  const rolNomi = f.ruxsatlar ? "Maxsus" : (andozalar.find((a) => a.kalit === f.andoza)?.nom ?? "—");
  const [ferma] = f.farmIds;
  const fermaMatn =
    f.farmIds.length === 1
      ? (xojaliklar.find((x) => x.id === ferma)?.nom ?? "1 ta")
      : ferma
        ? `${f.farmIds.length} ta`
        : null;

  const formaga = () => setRuxsatda(false);
  // The permissions view is only a state of this page, so going back has to be caught to return to
  // the form and not leave it. In the form itself nothing is caught.
  useOrqagaQoriqchi(
    ruxsatda
      ? () => {
          formaga();
          return true;
        }
      : null,
  );

  // The labels go along with the request as they read at the press, with "—" for a missing farm.
  const yubor = () =>
    yarat(yaratishTanasi(f, { parol, taqiqTahrirlanadi }, variantlar), rasm.rasm, {
      rolNomi,
      fermaMatn: fermaMatn ?? "—",
      bolimlar: ruxsatliBolimlarSoni(kalitlar),
    });

  // Made once and placed in both views, because the role can be changed from either.
  const rolVaragi = (
    <RolVaragi
      korinadi={rolOchiq}
      andozalar={andozalar}
      tanlangan={f.ruxsatlar ? MAXSUS : f.andoza}
      onYop={() => setRolOchiq(false)}
      onTanla={(andoza) => {
        setRolOchiq(false);
        qoy((eski) => andozaQoy(eski, andoza));
        // Choosing `MAXSUS` leads straight to the permissions view, where the custom set is made;
        // from that view it changes nothing.
        if (andoza === MAXSUS) setRuxsatda(true);
      }}
    />
  );
  // Must stay below the hooks, which have to run in the same order in both views. The password and
  // photo live in hooks above it, so they also survive the switch.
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

  // The create button needs a complete form, a login not known to be taken, a good password and
  // batches that are still open. The batch test is dropped once `qotgan` is set: the choice can't
  // be altered by then, so a batch closed in the meantime would block sending again.
  return (
    <Sahifa
      ichki
      kattaSarlavha
      oddiyScroll
      sarlavha="Yangi xodim"
      orqaTur="bekor"
      cta={
        <View style={uslub.cta}>
          {/* Beside the button: the top of so long a form is out of sight when it is sent */}
          {xato && <XabarQatori turi="xato" matn={xato} />}
          <AsosiyTugma
            matn="Xodim yaratish"
            navbatsiz="xodim"
            ochiq={
              yangiXodimToliqmi(f) &&
              !loginBand &&
              parolTogri &&
              (qotgan || !partiyalariYopildi(tanlov, variantlar))
            }
            yuklanmoqda={band}
            onPress={yubor}
          />
        </View>
      }
    >
      <View style={uslub.rasm}>
        <AvatarInitsial ism={ism} kalit="yangi" olcham={80} uri={rasm.rasm?.uri} />
        <RasmAmallari
          bor={rasm.rasm != null}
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
          {...loginAhvoli}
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
        f={tanlov}
        xojaliklar={xojaliklar}
        variantlar={malumotnoma && joyBeradi ? variantlar : null}
        aktyorda={men?.ruxsatlar ?? YOQ}
        qotgan={qotgan}
        onFerma={(id) => qoy((eski) => fermaBos(eski, id, xojaliklar, variantlar))}
        onPartiyalar={(partiyalar) => qoy((eski) => ({ ...eski, partiyalar }))}
      />
      {rolVaragi}
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  cta: { gap: oraliq.sm },
  rasm: { alignItems: "center", gap: oraliq.md },
  tavsiya: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, paddingHorizontal: oraliq.lg },
  parolNomi: { paddingHorizontal: oraliq.lg, paddingTop: oraliq.sm },
});
