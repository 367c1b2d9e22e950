import { StyleSheet, View } from "react-native";
import type { AnalitikaBolimJavobi, YoshBirlik } from "@/data/analytics/javoblar";
import {
  BIR_HAFTA_CHEGARA_BP,
  birinchiHaftaNobudi,
  type DavrStatistikasi,
  davrStatistikasi,
  eiChegarasiBp,
} from "@/domain/core/davrStatistikasi";
import { grafikQatori } from "@/domain/core/matn";
import { bazisdanFoiz } from "@/domain/core/meyor";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { foizMatn, sonMatn } from "@/domain/core/son";
import { boshgaBirligi } from "@/ui/charts/bolimGrafigi";
import { oraliq } from "@/ui/theme/olchamlar";
import { AnalitikaKarta, IzohMatni } from "../AnalitikaKarta";
import { davrNomi, yopilganKun } from "./BolimRamkasi";
import { KvBlok, Progress } from "./korsatkichlar";

interface Props {
  b: AnalitikaBolimJavobi;
  /** The period is the unit's whole life. */
  butun: boolean;
  podami: boolean;
  nasl: string | null;
  yoshBirlik: YoshBirlik;
}

/** The period's sums; nothing before a day has been closed. */
export function BolimStatistikasi(h: Props) {
  const s = davrStatistikasi(h.b.kunlar);
  if (!s) return null;
  return (
    <AnalitikaKarta>{h.b.bolim === "nobud" ? <Nobud {...h} s={s} /> : <Sarf {...h} s={s} />}</AnalitikaKarta>
  );
}

type QismProps = Props & { s: DavrStatistikasi };

function Sarf({ b, butun, podami, nasl, s }: QismProps) {
  const birlik = boshgaBirligi(b.bolim);
  const davr = davrNomi({ butun, podami }, s);
  const boshgaMatni = (x: number) => `${sonMatn(x)} ${birlik}`;
  const qaysi = butun ? `butun ${podami ? "davr" : "partiya"}, bugunsiz` : davr;
  const meyorNomi = (b.bolim === "yem" && nasl) || "Me'yor";
  return (
    <>
      <View style={uslub.bloklar}>
        <KvBlok
          sarlavha={`Jami · ${qaysi}`}
          sarlavhaQator={2}
          qiymat={`${yaxlitMiqdorMatn(s.jami)} ${b.birlik}`}
        />
        {s.meyor != null && <KvBlok sarlavha={`${meyorNomi}, 1 boshga`} qiymat={boshgaMatni(s.meyor)} />}
      </View>
      {s.boshga != null && (
        <Progress
          sarlavha={`${davr}, 1 boshga`}
          qiymatMatni={boshgaMatni(s.boshga)}
          chegaraMatni={s.meyor == null ? null : boshgaMatni(s.meyor)}
          qiymat={s.boshga}
          chegara={s.meyor}
        />
      )}
    </>
  );
}

const bpMatni = (bp: number | null, kasr = 2) => (bp == null ? null : foizMatn(bazisdanFoiz(bp), kasr));

function Nobud({ b, butun, podami, yoshBirlik, s }: QismProps) {
  const oxirgi = yopilganKun(b)?.kun ?? null;
  // Both limits are those of broilers
  const broyler = yoshBirlik === "kun" && oxirgi != null && oxirgi.meyor != null;
  const chegara = butun && broyler ? eiChegarasiBp(oxirgi.yosh) : null;
  const hafta = broyler ? birinchiHaftaNobudi(b.kunlar) : null;
  const davr = davrNomi({ butun, podami }, s);
  const boshMatni = (bosh: number, bp: number | null) => grafikQatori([`${sonMatn(bosh)} bosh`, bpMatni(bp)]);
  return (
    <>
      {s.jami == null ? (
        <IzohMatni matn={`${davr}: nobud kiritilmagan`} />
      ) : (
        <Progress
          sarlavha={chegara == null ? davr : `${davr} · EI chegarasi`}
          qiymatMatni={boshMatni(s.jami, s.bp)}
          chegaraMatni={bpMatni(chegara)}
          qiymat={s.bp}
          chegara={chegara}
        />
      )}
      {s.kiritilmagan > 0 && (
        <IzohMatni matn={`${sonMatn(s.kiritilmagan)} kun kiritilmagan — yig'ma faqat kiritilgan kunlardan`} />
      )}
      {hafta && (
        <Progress
          sarlavha="1-hafta"
          qiymatMatni={boshMatni(hafta.bosh, hafta.bp)}
          chegaraMatni={bpMatni(BIR_HAFTA_CHEGARA_BP, 1)}
          qiymat={hafta.bp}
          chegara={BIR_HAFTA_CHEGARA_BP}
        />
      )}
    </>
  );
}

const uslub = StyleSheet.create({ bloklar: { flexDirection: "row", gap: oraliq.md } });
