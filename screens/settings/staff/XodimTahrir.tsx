import { useState } from "react";
import { loginXatosi } from "@/access/login";
import { RUXSATSIZ_IZOH, ruxsatsizmi } from "@/access/rolTahriri";
import { asosTekshiruvi } from "@/data/cache/asos";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { XODIM_YOLI, type XodimYozuvi } from "@/data/staff/javoblar";
import { bolimMatni, fermaMatni, JOY_TANLANG, yozuvJoyMatni } from "@/data/staff/xodimMatnlari";
import { loginBandXatosimi, loginHolati, tahrirHolati, xodimAsosi } from "@/data/staff/xodimTahriri";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useJoyHolati, useNavAmallar, useOrqagaQoriqchi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { RolVaragi } from "../permissions/RolVaragi";
import { useXodimTahriri } from "../permissions/useXodimTahriri";
import { XodimRuxsat } from "../permissions/XodimRuxsat";
import { FermaVaragi } from "./FermaVaragi";
import { FERMA_IKONKA } from "./ikonkalar";
import { IsmMaydoni, LoginMaydoni } from "./LoginMaydoni";
import { useLoginTekshiruvi } from "./useLoginTekshiruvi";
import { XodimJoyVaragi } from "./XodimJoyVaragi";

const SARLAVHA = "Xodimni tahrirlash";

export function XodimTahrir({ id }: { id: string }) {
  const y = useOziniYuklash(XODIM_YOLI.xodim(id));
  if (!y.data)
    return (
      <Yuklash sarlavha={SARLAVHA} sahifa={{ kattaSarlavha: true, orqaTur: "bekor" }} {...yuklashHolati(y)} />
    );
  // Saved lists are built on the record, so a stored copy is only looked at
  return (
    <Forma
      id={id}
      y={y}
      yozuv={y.data}
      tasdiqlangan={!y.keshdan}
      xato={y.keshdan && y.holat === "xato" ? y.xato : null}
      onQayta={y.qayta}
    />
  );
}

interface FormaProps {
  id: string;
  y: YuklashNatijasi<XodimYozuvi>;
  yozuv: XodimYozuvi;
  /** The server has confirmed the record. */
  tasdiqlangan: boolean;
  xato: string | null;
  onQayta: () => void;
}

/** Changes an employee in one save; the permission editor is its second face. */
function Forma({ id, y, yozuv, tasdiqlangan, xato: yuklashXatosi, onQayta }: FormaProps) {
  const { api } = useSessiya();
  const { och, orqaga } = useNavAmallar();
  const { u } = useTema();
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { forma: true });
  const loginBeradi = useQator("xodim.boshqarish:login");
  const joyBeradi = useQator("xodim.boshqarish:joy");
  const [ruxsatda, setRuxsatda] = useJoyHolati("ruxsatda", false);
  const { tahrir, qoy, muharrir, rolVaragi, rolniOch } = useXodimTahriri(yozuv, () => setRuxsatda(true));
  const [varaq, setVaraq] = useState<"ferma" | "joy" | null>(null);
  const [radLogin, setRadLogin] = useState<string | null>(null);
  useOrqagaQoriqchi(
    ruxsatda
      ? () => {
          setRuxsatda(false);
          return true;
        }
      : null,
  );

  const { xodim, ruxsatBoshqaradi } = yozuv;
  const holat = tahrirHolati(yozuv, tahrir, joyBeradi);
  const { login, loginOzgardi, joy, farmIds } = holat;
  const tekshiruv = useLoginTekshiruvi(
    loginOzgardi && login !== "" && loginXatosi(login) == null ? XODIM_YOLI.loginBand(login, { id }) : null,
  );
  const loginAhvoli = loginHolati(
    { login, asli: xodim.login ?? "", ozgardi: loginOzgardi },
    tekshiruv,
    radLogin,
  );
  const saqlanadi = holat.toliq && tasdiqlangan && !loginAhvoli.xato && (!loginOzgardi || loginAhvoli.togri);

  const yop = () => setVaraq(null);
  const ferma = fermaMatni(yozuv, farmIds);

  const saqla = () => {
    const yol = XODIM_YOLI.xodim(id);
    const { tana } = holat;
    const yubor = async (kalit: string) => {
      try {
        return await api("PATCH", yol, tana, kalit);
      } catch (sabab) {
        if (tana.login && loginBandXatosimi(sabab)) setRadLogin(tana.login);
        throw sabab;
      }
    };
    return yoz({ yol, tana }, yubor, {
      asos: asosTekshiruvi(api, yol, y, xodimAsosi(tana)),
      keyin: orqaga,
      kapsula: () => saqlashKapsulasi({ bolim: "Xodim", qisqa: login || null }),
    });
  };

  if (ruxsatda) {
    const ism = holat.ism || xodim.ism;
    const formaga = () => setRuxsatda(false);
    return (
      <>
        <XodimRuxsat
          {...muharrir}
          sarlavhaOsti={`${ism} · ${ferma}`}
          fermaMatn={ferma}
          orqaMatn="Tahrirlash"
          onOrtga={formaga}
          onRol={ruxsatBoshqaradi ? rolniOch : undefined}
          onTayyor={formaga}
          tahrirMumkin={ruxsatBoshqaradi && tasdiqlangan}
          xodimIsm={ism}
        />
        <RolVaragi {...rolVaragi} />
      </>
    );
  }

  return (
    <Sahifa
      ichki
      kattaSarlavha
      oddiyScroll
      sarlavha={SARLAVHA}
      orqaTur="bekor"
      cta={
        <AsosiyTugma
          matn="O'zgarishlarni saqlash"
          navbatsiz="xodim"
          ochiq={saqlanadi}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      {xato && <XabarQatori turi="xato" matn={xato} />}
      {yuklashXatosi && <XatoKarta xabar={yuklashXatosi} onQayta={onQayta} />}
      <GuruhKarta>
        <IsmMaydoni qiymat={tahrir.ism ?? xodim.ism} onChange={(ism) => qoy({ ism })} />
        <LoginMaydoni
          qiymat={tahrir.login ?? xodim.login ?? ""}
          onChange={(matn) => qoy({ login: matn })}
          qotgan={!loginBeradi}
          {...loginAhvoli}
          togriYorliq="Login to'g'ri"
        />
      </GuruhKarta>
      <GuruhKarta sarlavha="Kirish va ruxsatlar">
        <GuruhQatori
          birinchi
          ikonka="account-key-outline"
          sarlavha="Rol"
          izoh={muharrir.rolNomi}
          onPress={rolniOch}
        />
        <GuruhQatori ikonka={FERMA_IKONKA} sarlavha="Ferma" izoh={ferma} onPress={() => setVaraq("ferma")} />
        {yozuv.joylar && (
          <GuruhQatori
            ikonka="map-marker-outline"
            sarlavha="Qayerda ishlaydi"
            izohSatr={2}
            izoh={holat.joyTanlansin ? JOY_TANLANG : yozuvJoyMatni(yozuv, joy, farmIds)}
            onPress={joyBeradi ? () => setVaraq("joy") : undefined}
          />
        )}
        <GuruhQatori
          ikonka="shield-check-outline"
          sarlavha="Ruxsatlar"
          izoh={bolimMatni(muharrir.ruxsatlar)}
          onPress={() => setRuxsatda(true)}
        />
      </GuruhKarta>
      {ruxsatsizmi(holat.tana) && <XabarQatori turi="ogoh" matn={RUXSATSIZ_IZOH} />}
      {loginBeradi && (
        <>
          <GuruhKarta>
            <GuruhQatori
              birinchi
              ikonka="key-outline"
              sarlavha="Parolni yangilash"
              onPress={() => och({ nom: "xodimParol", id })}
            />
          </GuruhKarta>
          <Text style={u.izoh}>Parol alohida yangilanadi.</Text>
        </>
      )}
      <RolVaragi {...rolVaragi} />
      <FermaVaragi
        korinadi={varaq === "ferma"}
        xojaliklar={yozuv.xojaliklar}
        tanlangan={farmIds}
        onYop={yop}
        onTanla={(idlar) => {
          yop();
          qoy({ farmIds: idlar });
        }}
      />
      {yozuv.joylar && (
        <XodimJoyVaragi
          korinadi={varaq === "joy"}
          yozuv={yozuv}
          tanlov={joy}
          farmIds={farmIds}
          onRuxsatlar={
            ruxsatBoshqaradi
              ? () => {
                  yop();
                  setRuxsatda(true);
                }
              : undefined
          }
          onYop={yop}
          onTanla={(yangi) => {
            yop();
            qoy({ joy: yangi });
          }}
        />
      )}
    </Sahifa>
  );
}
