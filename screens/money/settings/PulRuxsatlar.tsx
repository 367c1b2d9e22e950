import { StyleSheet, View } from "react-native";
import { kalitlarOzgardimi, pulVakolatBerishMumkin } from "@/access/pulVakolati";
import { RUXSATSIZ_IZOH, ruxsatsizmi } from "@/access/rolTahriri";
import { asosTekshiruvi } from "@/data/cache/asos";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { useSessiya } from "@/data/session/turlar";
import { XODIM_YOLI, type XodimTahrirTanasi, type XodimYozuvi } from "@/data/staff/javoblar";
import { xodimAsosi } from "@/data/staff/xodimTahriri";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { PulKartaOstiIzoh } from "@/ui/money/belgilar";
import { PulToggle } from "@/ui/money/boshqaruv";
import { boshHarf } from "@/ui/money/hisobMatnlari";
import { PulAvatar } from "@/ui/money/PulAvatar";
import { PulFormaSahifa } from "@/ui/money/PulFormaSahifa";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulMaydonQutisi } from "@/ui/money/PulMaydonQutisi";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulYuklash, ToggleQatorBosish } from "@/ui/money/sozlama";
import { pulV2O, pulV2Shrift } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { type Burish, burilganKalitlar, fermaMatni, VAKOLAT_GURUHLARI } from "./vakolatlar";

const SARLAVHA = "Ruxsatlar";
const RUXSAT_KOLAM_MATNI = "Ruxsatlar xodimning barcha fermalariga tegishli.";

/** What one employee may do with the farm's money. */
export function PulRuxsatlar({ id }: { id: string }) {
  const { api, men } = useSessiya();
  const { orqaga } = useNavAmallar();
  const y = useOziniYuklash<XodimYozuvi>(XODIM_YOLI.xodim(id));
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { forma: true });
  const [burishlar, setBurishlar] = useJoyHolati<Burish[]>("burishlar", []);
  const yozuv = y.data;
  if (!yozuv) return <PulYuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  const { xodim, tahrirSababi, farmIds } = yozuv;
  const meniki = men?.ruxsatlar ?? [];
  const kalitlar = burilganKalitlar(yozuv.ruxsatlar, burishlar, meniki);
  const ozgardi = kalitlarOzgardimi(yozuv.ruxsatlar, kalitlar);
  // The whole list is written back, so it must not come from an old copy
  const tahrirlanadi = yozuv.ruxsatBoshqaradi && tahrirSababi == null && !y.keshdan;
  const ruxsatsiz = ruxsatsizmi({ ruxsatlar: [...kalitlar] });

  const saqla = () => {
    const yol = XODIM_YOLI.ruxsatlar(id);
    const tana: XodimTahrirTanasi = { ruxsatlar: [...kalitlar], farmIds };
    return yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      asos: asosTekshiruvi(api, XODIM_YOLI.xodim(id), y, xodimAsosi(tana)),
      keyin() {
        y.qayta();
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: SARLAVHA }),
    });
  };

  return (
    <PulFormaSahifa
      sarlavha={SARLAVHA}
      iflos={ozgardi}
      cta={
        <>
          {xato != null && <XabarQatori turi="xato" matn={xato} />}
          {ozgardi && ruxsatsiz && <XabarQatori turi="ogoh" matn={RUXSATSIZ_IZOH} />}
          <PulCta
            matn="Saqlash"
            navbatsiz="xodim"
            band={band}
            ochiq={tahrirlanadi && ozgardi && !ruxsatsiz}
            onPress={saqla}
          />
        </>
      }
    >
      <Xodim ism={xodim.ism} rolNomi={xodim.rolNomi} />
      <PulGuruhKarta>
        <PulMaydonQutisi birinchi chevron yorliq="Ferma" qiymat={fermaMatni(yozuv)} />
      </PulGuruhKarta>
      {tahrirSababi != null && <XabarQatori turi="ogoh" matn={tahrirSababi} />}
      {VAKOLAT_GURUHLARI.map((guruh) => (
        <PulGuruhKarta key={guruh[0]?.kalit}>
          {guruh.map(({ kalit, nom, izoh }, i) => {
            const ulagich = {
              qiymat: kalitlar.includes(kalit),
              ochiq: tahrirlanadi && !band && pulVakolatBerishMumkin(meniki, kalitlar, kalit),
              a11y: izoh ? `${nom}, ${izoh}` : nom,
              onChange: (yoqilsin: boolean) => setBurishlar((oldingi) => [...oldingi, { kalit, yoqilsin }]),
            };
            return (
              <ToggleQatorBosish key={kalit} {...ulagich}>
                <PulQatorForma
                  birinchi={i === 0}
                  yorliq={nom}
                  izoh={izoh}
                  ochiq={ulagich.ochiq}
                  ong={<PulToggle {...ulagich} ochiq />}
                />
              </ToggleQatorBosish>
            );
          })}
        </PulGuruhKarta>
      ))}
      <PulKartaOstiIzoh matn={RUXSAT_KOLAM_MATNI} />
    </PulFormaSahifa>
  );
}

function Xodim({ ism, rolNomi }: { ism: string; rolNomi: string }) {
  const { r } = useTema();
  return (
    <View style={uslub.xodim}>
      <PulAvatar ism={ism} harf={boshHarf(ism)} />
      <View style={uslub.matnlar}>
        <Text numberOfLines={1} style={[pulV2Shrift.bolim, { color: r.pulMatn }]}>
          {ism}
        </Text>
        <Text numberOfLines={1} style={[pulV2Shrift.izoh, { color: r.matn2 }]}>
          {rolNomi}
        </Text>
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  xodim: { flexDirection: "row", alignItems: "center", gap: pulV2O.qator.gap },
  matnlar: { flex: 1, minWidth: 0 },
});
