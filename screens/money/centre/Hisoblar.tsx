import { StyleSheet, View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulHisoblariJavobi } from "@/data/money/javoblar";
import { tarmoqOflaynmi } from "@/data/net/tarmoqQadam";
import { useTarmoq } from "@/data/net/useTarmoq";
import { useQator } from "@/data/session/ruxsatlar";
import type { PulHisobi } from "@/domain/trade/mablag";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { PulIkonkaTugma } from "@/ui/money/belgilar";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { hisobIkonka } from "@/ui/money/formaHisobi";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { useKeshHolati } from "@/ui/money/keshHolati";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulSummaKarta } from "@/ui/money/PulSummaKarta";
import { YuklashSahifa } from "@/ui/money/sozlama";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { HISOB_FILTRLARI, type HisobFiltri, hisobIzohi, hisoblarniSarala } from "./hisobMatnlari";

export interface HisoblarProps {
  arxiv?: boolean;
  orqaMatn?: string;
}

const ARXIV = "Arxivlangan hisoblar";

/** The farm's money accounts. */
export function Hisoblar({ arxiv = false, orqaMatn = arxiv ? "Hisoblar" : "Pul" }: HisoblarProps) {
  const { och, orqaga } = useNavAmallar();
  const ochadi = useQator("pul.hisob:ochish");
  const y = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  const { yangi } = useKeshHolati(y);
  const oflayn = tarmoqOflaynmi(useTarmoq());
  const [filtr, setFiltr] = useJoyTanlovi<HisobFiltri>("filtr", "HAMMASI");
  const sarlavha = arxiv ? ARXIV : "Hisoblar";

  if (!y.data)
    return <YuklashSahifa sarlavha={sarlavha} orqaMatn={orqaMatn} onOrtga={orqaga} {...yuklashHolati(y)} />;

  const { hisoblar, turlar, jamiTiyin = null } = y.data;
  const qatorlar = hisoblarniSarala(hisoblar, { arxiv, filtr });
  const arxivSoni = hisoblar.filter((h) => !h.active).length;
  return (
    <PulSahifa
      sarlavha={
        <PulFormaSarlavha
          katta
          sarlavha={sarlavha}
          orqa={{ matn: orqaMatn, onPress: orqaga }}
          ong={
            !arxiv &&
            ochadi && (
              <PulIkonkaTugma
                ikonka="add-circle-outline"
                a11y="Hisob qoʻshish"
                onPress={() => {
                  // The form comes back here, and the new account must be in sight
                  setFiltr("HAMMASI");
                  och({ nom: "hisobQoshish" });
                }}
              />
            )
          }
        />
      }
    >
      {!arxiv && (
        <PulSummaKarta
          korinish="chap"
          yorliq="Jami mavjud"
          summa={pulSon(jamiTiyin)}
          a11y={`Jami mavjud, ${jamiTiyin == null ? "yashirin" : pulSom(jamiTiyin)}`}
        />
      )}
      <KeshHolatIzohi y={y} />
      <PulSegmentV2 variantlar={HISOB_FILTRLARI} tanlangan={filtr} onTanla={setFiltr} />
      {qatorlar.length === 0 ? (
        <PulOgohQator ton="info" fonsiz matn={arxiv ? "Arxivlangan hisob yoʻq." : "Bu turda hisob yoʻq."} />
      ) : (
        <PulGuruhKarta>
          {qatorlar.map((h, i) => (
            <HisobQatori key={h.id} h={h} izoh={hisobIzohi(h, turlar)} birinchi={i === 0} />
          ))}
        </PulGuruhKarta>
      )}
      {!arxiv && (yangi || !oflayn) && (
        // Not true of a copy yet, but already in its place
        <View aria-hidden={!yangi} style={!yangi && uslub.yashirin}>
          <PulOgohQator ton="info" fonsiz matn="Qoldiq hozirgi holat boʻyicha" />
        </View>
      )}
      {!arxiv && (
        <PulGuruhKarta>
          <PulQatorForma
            birinchi
            ikonka="archive-outline"
            yorliq={ARXIV}
            a11y={`${ARXIV}, ${arxivSoni} ta`}
            onPress={() => och({ nom: "pulHisoblari", arxiv: true })}
          />
        </PulGuruhKarta>
      )}
    </PulSahifa>
  );
}

function HisobQatori({ h, izoh, birinchi }: { h: PulHisobi; izoh: string; birinchi: boolean }) {
  const { och } = useNavAmallar();
  const qoldiq = h.qoldiqTiyin == null ? "qoldiq yashirin" : pulSom(h.qoldiqTiyin);
  return (
    <PulHujjatQatori
      birinchi={birinchi}
      ikonka={hisobIkonka(h.turi)}
      nom={h.nom}
      izoh={izoh}
      summa={pulSon(h.qoldiqTiyin)}
      a11y={`${h.nom}, ${qoldiq}, ${izoh}`}
      onPress={() => och({ nom: "hisobTarixi", hisobId: h.id })}
    />
  );
}

const uslub = StyleSheet.create({ yashirin: { opacity: 0 } });
