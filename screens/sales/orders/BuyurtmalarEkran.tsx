import { StyleSheet, View } from "react-native";
import type {
  BuyurtmaFiltri,
  BuyurtmaRoyxatJavobi,
  BuyurtmaRoyxatQatori,
} from "@/data/sales/buyurtmaJavoblari";
import { useQator } from "@/data/session/ruxsatlar";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { Info } from "@/ui/kit/Info";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import type { RoyxatBolimi } from "@/ui/page/royxatElementlari";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { BuyurtmaJamiKartasi } from "./BuyurtmaJamiKartasi";
import { BuyurtmaQatoriChiz } from "./BuyurtmaQatori";
import { BOSH_HOLAT_MATNLARI } from "./buyurtmaMatnlari";
import { HolatChiplari } from "./HolatChiplari";

const SARLAVHA = "Buyurtmalar va rezerv";
const qatorlariniOl = (javob: BuyurtmaRoyxatJavobi) => javob.qatorlar;

type Bolim = RoyxatBolimi<BuyurtmaRoyxatQatori> & { xavf?: boolean };

/** What customers have ordered, the late ones first. */
export function BuyurtmalarEkran() {
  if (!useQator("savdo.yozish:buyurtma"))
    return (
      <Sahifa ichki sarlavha={SARLAVHA}>
        <BoshHolat
          ikonka="calendar-check-outline"
          sarlavha="Buyurtmalar"
          izoh="Buyurtma va rezervni ko'rish uchun savdo ruxsati kerak."
        />
      </Sahifa>
    );
  return <Royxat />;
}

function Royxat() {
  const { och } = useNavAmallar();
  const [filtr, setFiltr] = useJoyTanlovi<BuyurtmaFiltri>("filtr", "OCHIQ");
  const { y, qatorlar, ...sahifalar } = useSahifaliRoyxat<BuyurtmaRoyxatJavobi, BuyurtmaRoyxatQatori>(
    `/buyurtmalar?holat=${filtr}&limit=50`,
    qatorlariniOl,
  );
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} skelet {...yuklashHolati(y)} />;

  const { jami, summalarYopiq = false } = y.data;
  const kechikkan = qatorlar.filter((b) => b.muddatiOtgan);
  const qolgan = qatorlar.filter((b) => !b.muddatiOtgan);
  const yaqin = filtr === "OCHIQ" || filtr === "BU_HAFTA";
  const bolimlar: Bolim[] = [
    { kalit: "kechikkan", sarlavha: "Muddati o'tgan", xavf: true, qatorlar: kechikkan },
    { kalit: "qolgan", sarlavha: yaqin ? "Yaqin topshirish" : undefined, qatorlar: qolgan },
  ];
  return (
    <Sahifa
      ichki
      scroll={false}
      sarlavha={SARLAVHA}
      cta={<AsosiyTugma matn="Yangi buyurtma" ikonka="plus" onPress={() => och({ nom: "yangiBuyurtma" })} />}
    >
      <UzunRoyxat<BuyurtmaRoyxatQatori, Bolim>
        karta
        boshi={
          <>
            <BuyurtmaJamiKartasi j={jami} summalarYopiq={summalarYopiq} />
            <HolatChiplari sonlar={jami.holatSonlari} tanlangan={filtr} onTanla={setFiltr} />
          </>
        }
        // Another filter's rows aren't this one's
        bolimlar={y.begona ? [] : bolimlar.filter((b) => b.qatorlar.length > 0)}
        kalit={(b) => b.id}
        chizBosh={(b) => <BolimBoshi {...b} />}
        chiz={(b, { birinchi }) => (
          <BuyurtmaQatoriChiz b={b} birinchi={birinchi} onPress={() => och({ nom: "buyurtma", id: b.id })} />
        )}
        bosh={
          y.begona ? (
            <YuklashTanasi skelet {...yuklashHolati({ ...y, data: null })} />
          ) : (
            <BoshHolat
              ikonka="calendar-check-outline"
              sarlavha={BOSH_HOLAT_MATNLARI[filtr]}
              izoh="Boshqa holatni tanlang yoki yangi buyurtma oching."
            />
          )
        }
        oxiri={
          <View style={uslub.oxiri}>
            {!y.begona && <YanaYuklash {...sahifalar} />}
            <Info matn="Rezerv mavjud zaxirani band qiladi; hali chiqmagan jo'ja — kelgusi buyurtma." />
          </View>
        }
      />
    </Sahifa>
  );
}

function BolimBoshi({ sarlavha, xavf = false }: Pick<Bolim, "sarlavha" | "xavf">) {
  const { r } = useTema();
  if (!sarlavha) return <View style={uslub.nomsiz} />;
  return (
    <Text accessibilityRole="header" style={[uslub.bolim, { color: xavf ? r.yomon : r.matn2 }]}>
      {sarlavha}
    </Text>
  );
}

const uslub = StyleSheet.create({
  oxiri: { gap: oraliq.md },
  nomsiz: { height: oraliq.sm },
  bolim: {
    fontSize: 13,
    fontWeight: "700",
    textTransform: "uppercase",
    letterSpacing: 0.3,
    paddingTop: oraliq.md,
    paddingBottom: oraliq.sm,
  },
});
