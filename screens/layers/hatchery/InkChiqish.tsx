import { StyleSheet, View } from "react-native";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { inkubatorNatijasi } from "@/domain/core/inkubatorNatijasi";
import { chiqishXatosi } from "@/domain/core/inkubatsiya";
import { foizMatn, sonMatn } from "@/domain/core/son";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Ikonka } from "@/ui/icons/Ikonka";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useJoyKuni } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { donaOqi } from "../donaOqi";
import { useInkubatsiya } from "./useInkubatsiya";
import { useInkYozuvi } from "./useInkYozuvi";

const SARLAVHA = "Jo'ja chiqishi";

/** What hatched. A fertile count that nobody established stays empty. */
export function InkChiqish({ batchId }: { batchId: string }) {
  const bugun = useBugunKun();
  const yuklash = useInkubatsiya(batchId);
  const { yangila } = useIlova();
  const { band, xato, saqla } = useInkYozuvi(batchId, "chiqish");
  const [tanlanganKun, setKun] = useJoyKuni();
  const [uruglanganMatni, setUruglangan] = useJoyHolati("uruglangan", "");
  const [chiqqanMatni, setChiqqan] = useJoyHolati("chiqqan", "");
  const [soglomMatni, setSoglom] = useJoyHolati("soglom", "");
  const [saralanganMatni, setSaralangan] = useJoyHolati("saralangan", "");

  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const sana = tanlanganKun ?? bugun;
  const { qoyilgan } = k.sonlar;
  const sonlar = {
    uruglangan: donaOqi(uruglanganMatni),
    chiqqanJami: donaOqi(chiqqanMatni),
    soglom: donaOqi(soglomMatni),
    saralangan: donaOqi(saralanganMatni),
  };
  const sonXatosi = chiqishXatosi({ ...sonlar, qoyilgan, apparatdagi: yuklash.engKop });
  const natija = inkubatorNatijasi({ ...sonlar, qoyilgan });
  const hammasiYozilgan = [chiqqanMatni, soglomMatni, saralanganMatni].every((matn) => matn.trim() !== "");
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Natijani tasdiqlash"
          ikonka="check"
          // A fertile count that doesn't read must not go out as "not established"
          ochiq={sonXatosi == null && maydonniOqi(uruglanganMatni, 0).ok}
          yuklanmoqda={band}
          onPress={() => saqla("Chiqish", { sana, ...sonlar }, yangila)}
        />
      }
    >
      <OqishMaydon sarlavha="Partiya" qiymat={`${k.partiya.kod} · ${sonMatn(qoyilgan)} tuxum`} />
      <SanaMaydon sarlavha="Chiqish sanasi" majburiy qiymat={sana} onChange={setKun} engKech={bugun} />
      <SonMaydon
        sarlavha="Urug'langan — tasdiqlangan"
        kasr={0}
        birlik="dona"
        tushuntirish="Urug'lanish noma'lum bo'lsa maydon bo'sh qoladi va foiz «Ma'lumot yo'q»; 0 deb olinmaydi."
        qiymat={uruglanganMatni}
        onChange={setUruglangan}
      />
      <SonMaydon
        sarlavha="Chiqqan jami jo'ja"
        majburiy
        kasr={0}
        birlik="bosh"
        qiymat={chiqqanMatni}
        onChange={setChiqqan}
      />
      <SonMaydon
        sarlavha="Sog'lom jo'ja"
        majburiy
        kasr={0}
        birlik="bosh"
        qiymat={soglomMatni}
        onChange={setSoglom}
      />
      <SonMaydon
        sarlavha="Saralangan jo'ja"
        majburiy
        kasr={0}
        birlik="bosh"
        qiymat={saralanganMatni}
        onChange={setSaralangan}
      />
      {hammasiYozilgan && sonXatosi != null && <XabarQatori turi="xato" matn={sonXatosi} />}
      <NatijaChizigi
        jami={foizMatn(natija.jamiChiqish)}
        uruglangandan={foizMatn(natija.uruglangandanChiqish)}
        soglom={foizMatn(natija.soglomChiqish)}
      />
    </Sahifa>
  );
}

/** The percentages of the hatch, as ready texts. */
function NatijaChizigi(props: { jami: string; uruglangandan: string; soglom: string }) {
  const { r, u } = useTema();
  const foiz = [u.matnQalin, { color: r.urguMatn }];
  return (
    <View style={uslub.natija}>
      <Text style={u.matnQalin}>Natija</Text>
      <View style={[uslub.chiziq, { backgroundColor: r.urguYumshoq }]}>
        <Ikonka id="chart.bars.rising" olcham={28} />
        <Text style={[u.matn, uslub.toliq]}>
          Jami <Text style={foiz}>{props.jami}</Text> · Urug'langandan{" "}
          <Text style={foiz}>{props.uruglangandan}</Text>
        </Text>
      </View>
      <Text style={u.matn}>{`Sog'lom chiqish: ${props.soglom}`}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  natija: { gap: oraliq.sm },
  chiziq: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    padding: oraliq.md,
    borderRadius: radius.md,
  },
  toliq: { flex: 1 },
});
