import { StyleSheet, View } from "react-native";
import { eslatmaSozlamaXatosi, QARZ_ESLATMA_VARIANTLARI } from "@/access/sozlamaQoidalari";
import { asosTekshiruvi } from "@/data/cache/asos";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { useSessiya } from "@/data/session/turlar";
import { type EslatmaTanasi, SOZLAMA_YOLI, type XojalikSozlamasi } from "@/data/settings/javoblar";
import { useIlovaYoki } from "@/data/today/ilova";
import { BelgiKatak } from "@/ui/forms/BelgiKatak";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { VaqtMaydon } from "@/ui/forms/VaqtMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { Bolim } from "../Bolim";
import { XatoliTugma } from "../XatoliTugma";

const SARLAVHA = "Eslatma sozlamalari";
const QARZ_TABLARI = QARZ_ESLATMA_VARIANTLARI.map(({ kalit, nom }) => ({ kalit: String(kalit), nom }));

/** When the farm's reminders come, and when they keep quiet. */
export function EslatmaSozlamalari() {
  const y = useYuklash(SOZLAMA_YOLI.sozlamalar);
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;
  return <Forma y={y} s={y.data} />;
}

function Forma({ y, s }: { y: YuklashNatijasi<XojalikSozlamasi>; s: XojalikSozlamasi }) {
  const { api, menniYangila } = useSessiya();
  const ilova = useIlovaYoki();
  const { orqaga } = useNavAmallar();
  const { u } = useTema();
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { forma: true });
  const [tahrir, setTahrir] = useJoyHolati<Partial<EslatmaTanasi>>("tahrir", {});
  const qoy = (yangi: Partial<EslatmaTanasi>) => setTahrir((eski) => ({ ...eski, ...yangi }));

  const { yemChegaraKun: kun } = s.eslatma;
  const korinadi = { ...s.eslatma, yemChegaraKun: kun == null ? null : String(kun), ...tahrir };
  const tana: EslatmaTanasi = {
    qaydVaqti: korinadi.qaydVaqti,
    yemChegaraKun: korinadi.yemChegaraKun || null,
    qarzEslatmaKun: korinadi.qarzEslatmaKun,
    inkubatorEslatma: korinadi.inkubatorEslatma,
    tinchBoshi: korinadi.tinchBoshi || null,
    tinchOxiri: korinadi.tinchOxiri || null,
  };
  const chegara = maydonniOqi(tana.yemChegaraKun, 0);
  const hukm = chegara.ok
    ? eslatmaSozlamaXatosi({ ...tana, yemChegaraKun: chegara.qiymat, qarzKun: tana.qarzEslatmaKun })
    : chegara.xato;

  const saqla = () => {
    const yol = SOZLAMA_YOLI.eslatma;
    return yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      asos: asosTekshiruvi(api, SOZLAMA_YOLI.sozlamalar, y, (x) => x.eslatma),
      keyin: () => {
        // The reminders on the phone are planned from the day's data
        ilova?.yangila();
        orqaga();
        return menniYangila();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Sozlamalar", qisqa: "eslatmalar" }),
    });
  };
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        <XatoliTugma xato={xato}>
          <AsosiyTugma
            matn="Sozlamalarni saqlash"
            navbatsiz="sozlama"
            // All of them are written back, so they have to be the server's own
            ochiq={hukm == null && !y.keshdan}
            yuklanmoqda={band}
            onPress={saqla}
          />
        </XatoliTugma>
      }
    >
      {hukm && <XabarQatori turi="xato" matn={hukm} />}
      {y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
      <SonMaydon
        sarlavha="Yem zaxirasi chegarasi"
        birlik="kun"
        kasr={0}
        qiymat={korinadi.yemChegaraKun ?? ""}
        onChange={(yemChegaraKun) => qoy({ yemChegaraKun })}
        xato={chegara.ok ? null : chegara.xato}
      />
      <Text style={u.izoh}>
        {`Bo'sh qoldirilsa — standart ${s.tanlovlar.standartYemChegara} kun. Ogohlantirish uchun; biologik rejim emas.`}
      </Text>
      <Bolim matn="Qarz muddati eslatmasi" />
      <Tablar
        variantlar={QARZ_TABLARI}
        tanlangan={String(tana.qarzEslatmaKun)}
        onTanla={(kalit) => qoy({ qarzEslatmaKun: Number(kalit) })}
      />
      <BelgiKatak
        belgilangan={tana.inkubatorEslatma}
        onChange={(inkubatorEslatma) => qoy({ inkubatorEslatma })}
      >
        <Text style={u.matn}>Inkubator vazifalari (ko'chirish, chiqish reja kuni) — Bugun eslatmalarida</Text>
      </BelgiKatak>
      <VaqtMaydon
        sarlavha="Kunlik qayd vaqti"
        placeholder="19:00"
        qiymat={tana.qaydVaqti}
        onChange={(qaydVaqti) => qoy({ qaydVaqti })}
      />
      <View style={uslub.juft}>
        <View style={uslub.yarim}>
          <VaqtMaydon
            sarlavha="Tinch vaqt boshi"
            placeholder="22:00"
            qiymat={tana.tinchBoshi ?? ""}
            onChange={(tinchBoshi) => qoy({ tinchBoshi })}
          />
        </View>
        <View style={uslub.yarim}>
          <VaqtMaydon
            sarlavha="Tinch vaqt oxiri"
            placeholder="07:00"
            qiymat={tana.tinchOxiri ?? ""}
            onChange={(tinchOxiri) => qoy({ tinchOxiri })}
          />
        </View>
      </View>
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  juft: { flexDirection: "row", gap: oraliq.md },
  yarim: { flex: 1 },
});
