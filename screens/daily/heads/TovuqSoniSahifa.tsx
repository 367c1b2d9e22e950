import { StyleSheet, View } from "react-native";
import type { TovuqSoniKorinishi } from "@/data/daily/javoblar";
import { useYozuvKuni } from "@/data/period/davr";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Pastsarlavha } from "@/ui/page/Pastsarlavha";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { BirinchiKirish } from "./BirinchiKirish";
import { QulfMaydon } from "./qismlar";
import { TirikBoshKartasi } from "./TirikBoshKartasi";
import { TovuqTarixi } from "./TovuqTarixi";
import { partiyaQatori, yigindiMatni } from "./tovuqSoni";
import { type TovuqSoniYuki, useTovuqSoni } from "./useTovuqSoni";

const SARLAVHA = "Tovuq soni";

/** The heads of a batch: counted in once, and from then on worked out from what left. */
export function TovuqSoniSahifa({ batchId }: { batchId: string }) {
  const { yuklash, k, davrYuki } = useTovuqSoni(batchId, null);
  if (!k) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati({ ...yuklash, data: k })} />;
  if (!k.kelish) return <BirinchiKirish key={batchId} k={k} ornat={yuklash.ornat} />;
  return <MalumotBor k={k} davrYuki={davrYuki} />;
}

interface Props extends Pick<TovuqSoniYuki, "davrYuki"> {
  k: TovuqSoniKorinishi;
}

function MalumotBor({ k, davrYuki }: Props) {
  const { r, u } = useTema();
  const { och } = useNavAmallar();
  const ruxsat = useQator("broyler.qayd:nobud");
  const sana = useYozuvKuni(useBugunKun());
  const { partiya, balans, yigindi } = k;
  const yozuvOchiq = partiya.kunlikQaydKutiladi;
  const tugmaMatni = () => {
    if (!yozuvOchiq) return `Partiya «${partiya.holatMatni}» — yozuv yopiq`;
    return ruxsat ? "Chiqim kiritish" : "Chiqim yozish ruxsati yo'q";
  };
  return (
    <Sahifa
      ichki
      scroll={false}
      sarlavha={SARLAVHA}
      cta={
        <AsosiyTugma
          matn={tugmaMatni()}
          ochiq={yozuvOchiq && ruxsat}
          onPress={() => och({ nom: "nobudKiritish", batchId: partiya.id, sana })}
        />
      }
    >
      <Pastsarlavha matn={partiyaQatori(k)} />
      <TovuqTarixi
        k={k}
        davrYuki={davrYuki}
        boshi={
          <>
            <QulfMaydon sarlavha="Kelgan kuni" belgi="calendar.accent" qiymat={sanaMatn(k.kelish?.sana)} />
            {partiya.yoshKun != null && (
              <View style={uslub.yosh}>
                <Glif nom="check-circle" olcham={18} rang={r.yaxshi} />
                <Text style={u.matn}>
                  Bugun partiya <Text style={uslub.qalin}>{partiya.yoshKun}-kunda</Text>
                </Text>
              </View>
            )}
            <QulfMaydon
              sarlavha="Umumiy soni (keldi)"
              belgi="revavez.chick.hero"
              qiymat={sonMatn(balans.kirim)}
              birlik="bosh"
            />
            <TirikBoshKartasi yoshKun={partiya.yoshKun} balans={balans} />
            {balans.ogohlantirishlar.map((matn, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two warnings may read the same
              <XabarQatori key={i} turi="xato" matn={matn} />
            ))}
          </>
        }
        oxiri={
          <Text style={[u.izoh, uslub.tekshiruv]}>
            {yigindi.tengmi
              ? "✓ Tarix yig'indisi = kartadagi tirik bosh: "
              : "⚠ Tarix yig'indisi kartadagi tirik boshga TENG EMAS: "}
            <Text style={!yigindi.tengmi && { color: r.yomon }}>{yigindiMatni(yigindi)}</Text>
          </Text>
        }
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  yosh: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  qalin: { fontWeight: "700" },
  tekshiruv: { fontSize: 12, textAlign: "center" },
});
