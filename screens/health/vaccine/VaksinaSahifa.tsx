import { View } from "react-native";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { ichildiLahzasi, qadamIndeksi } from "@/data/vaccine/sanoq";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { SuvEkran } from "../water/SuvEkran";
import { Ichish } from "./Ichish";
import { Keyin } from "./Keyin";
import { Suvsiz } from "./Suvsiz";
import { Tayyorlash } from "./Tayyorlash";
import { useVaksinaOqimi } from "./useVaksinaOqimi";

/** The vaccination of a batch or flock through its water: the page shows the step at which the server has it. */
export function VaksinaSahifa({ manba }: { manba: BirlikManbasi }) {
  const { oqim, oyna, xato, qayta, eskirgan, farq, ichildi: saqlangan } = useVaksinaOqimi(manba);
  if (!oyna)
    return (
      <SuvEkran sarlavha="Vaksina berish">
        <View>
          <YuklashTanasi xato={xato} qayta={qayta} />
        </View>
      </SuvEkran>
    );
  const v = oyna.vaksina;
  const ichildi = ichildiLahzasi(v, saqlangan);
  const qadam = { manba, oqim, eskirgan };
  switch (v && qadamIndeksi(v, ichildi)) {
    case 1:
      return <Suvsiz {...qadam} v={v!} farq={farq} />;
    case 2:
      return <Ichish {...qadam} v={v!} farq={farq} />;
    case 3:
      return <Keyin {...qadam} v={v!} oyna={oyna} ichildi={ichildi!} farq={farq} />;
    default:
      return <Tayyorlash {...qadam} oyna={oyna} />;
  }
}
