import type { ReactElement, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { tarmoqProbaHozirKut } from "@/data/net/tarmoq";
import type { AvtoVazifa, VazifaYozuvi } from "@/data/tasks/javoblar";
import type { VazifaGuruhi } from "@/data/tasks/royxat";
import { useVazifalar } from "@/data/tasks/vazifalar";
import { useIlova } from "@/data/today/ilova";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import type { RoyxatBolimi } from "@/ui/page/royxatElementlari";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { AvtoQator } from "./AvtoQator";
import { GuruhSarlavhasi } from "./vazifaQatorlari";

interface Props {
  /** Null while there is no list. */
  guruhlar: readonly VazifaGuruhi[] | null;
  /** What the app reminds of by itself, above the tasks. */
  avto?: readonly AvtoVazifa[];
  /** Scrolls along above the tasks. */
  boshi: ReactNode;
  /** In place of tasks, when there are none. */
  bosh?: ReactElement;
  chiz: (v: VazifaYozuvi, guruh: VazifaGuruhi) => ReactElement;
}

type Qator = { v: AvtoVazifa; guruh: null } | { v: VazifaYozuvi; guruh: VazifaGuruhi };
interface Bolim extends RoyxatBolimi<Qator> {
  guruh: VazifaGuruhi | null;
}

const AVTOSIZ: readonly AvtoVazifa[] = [];

/** What pulling the list down loads again. */
export function useTortish(): () => Promise<unknown> {
  const { yangila } = useVazifalar();
  const ilova = useIlova();
  return () => {
    const proba = tarmoqProbaHozirKut();
    yangila();
    ilova.yangila();
    return proba;
  };
}

/** In place of tasks for those who may not see them: they can have some all the same. */
const YOPIQ = (
  <HolatChizigi turi="axborot" matn="Vazifalar sizga yopilgan — xo'jalik egasiga murojaat qiling." />
);

/** The tasks by days, each day as a card. */
export function VazifaRoyxati({ guruhlar, avto = AVTOSIZ, boshi, bosh, chiz }: Props) {
  const { r } = useTema();
  const birliklar = useIlova().data?.birliklar ?? [];
  const { royxat, korishMumkin, yangila } = useVazifalar();
  const tanasi = guruhlar ? bosh : <YuklashTanasi skelet xato={royxat.xato} qayta={yangila} />;
  const vazifasiz = korishMumkin ? tanasi : YOPIQ;
  const avtoBolimi = { kalit: "avto", guruh: null, qatorlar: avto.map((v) => ({ v, guruh: null })) };
  return (
    <UzunRoyxat<Qator, Bolim>
      bolimlar={[
        ...(avto.length > 0 ? [avtoBolimi] : []),
        ...(guruhlar ?? []).map((guruh) => ({
          kalit: guruh.kalit,
          guruh,
          qatorlar: guruh.vazifalar.map((v) => ({ v, guruh })),
        })),
      ]}
      kalit={({ v, guruh }, i) => (guruh ? v.id : String(i))}
      boshi={boshi}
      bosh={vazifasiz}
      oxiri={avto.length > 0 && !guruhlar?.length && vazifasiz}
      chizBosh={({ guruh }) => (
        <View style={guruh && uslub.sarlavha}>
          {guruh ? (
            <GuruhSarlavhasi matn={guruh.sarlavha} kechikkan={guruh.kechikkan} soni={guruh.soni} />
          ) : (
            <GuruhSarlavhasi matn="Avto" avto />
          )}
        </View>
      )}
      chiz={({ v, guruh }, { birinchi, oxirgi }) =>
        !guruh ? (
          <AvtoQator v={v} birliklar={birliklar} birinchi={birinchi} oxirgi={oxirgi} />
        ) : (
          <View
            style={[
              uslub.qator,
              { backgroundColor: r.karta, borderColor: guruh.kechikkan ? r.yomonYumshoq : r.chiziq },
              birinchi && uslub.tepa,
              oxirgi && uslub.past,
            ]}
          >
            {!birinchi && <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />}
            {chiz(v, guruh)}
          </View>
        )
      }
    />
  );
}

const uslub = StyleSheet.create({
  sarlavha: { paddingTop: oraliq.lg },
  qator: { borderLeftWidth: 1, borderRightWidth: 1 },
  tepa: { borderTopWidth: 1, borderTopLeftRadius: radius.lg, borderTopRightRadius: radius.lg },
  past: { borderBottomWidth: 1, borderBottomLeftRadius: radius.lg, borderBottomRightRadius: radius.lg },
  chiziq: { height: StyleSheet.hairlineWidth, marginLeft: oraliq.md },
});
