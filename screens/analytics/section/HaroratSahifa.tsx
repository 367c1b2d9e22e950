import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { haroratDavrStatistikasi, kunDiapazoni } from "@/data/analytics/haroratBolimi";
import type { AnalitikaBolimJavobi, MeyorManbalari, YoshBirlik } from "@/data/analytics/javoblar";
import { diapazonMatni, gradus, normaOraligiMatn } from "@/domain/core/haroratMatni";
import { grafikQatori } from "@/domain/core/matn";
import { kunOy } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { GrafikOqishSatri } from "@/ui/charts/GrafikOqishSatri";
import { haroratChipi, haroratGrafigi } from "@/ui/charts/haroratGrafigi";
import { HaroratChizigi } from "@/ui/charts/KunGrafiklari";
import { oraliq } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { AnalitikaKarta, IzohMatni } from "../AnalitikaKarta";
import { BolimRamkasi, davrNomi } from "./BolimRamkasi";
import { HaroratJadvalKarta } from "./HaroratJadvalKarta";
import { KunlarRoyxati } from "./KunlarRoyxati";
import { KvBlok } from "./korsatkichlar";
import { haroratKunQatorlari } from "./kunQatorlari";

interface Props {
  b: AnalitikaBolimJavobi;
  yoshBirlik: YoshBirlik;
  bugun: SanaKalit;
  /** The period is the unit's whole life. */
  butun: boolean;
  podami: boolean;
  meyorManba: MeyorManbalari | null;
  kod: string | null;
}

export function HaroratSahifa({ b, yoshBirlik, bugun, butun, podami, meyorManba, kod }: Props) {
  const g = useMemo(() => haroratGrafigi(b, yoshBirlik), [b, yoshBirlik]);
  const kunlar = useMemo(() => haroratKunQatorlari(b, g), [b, g]);
  return (
    <BolimRamkasi
      b={b}
      yoshBirlik={yoshBirlik}
      bugun={bugun}
      katta={({ jami }) => (jami == null ? "—" : gradus(jami))}
      yonida={({ meyor }) => (meyor == null ? null : `me'yor ${gradus(meyor)}`)}
      chip={(kun, i) => haroratChipi(kun, b.holatlar?.[i] ?? null)}
      hozircha={gradus}
      bugunIzoh={({ meyor }) => {
        const norma = normaOraligiMatn(meyor);
        return norma && `norma ${norma}`;
      }}
      statistika={
        <>
          <Statistika b={b} butun={butun} podami={podami} />
          <KunlarRoyxati {...kunlar} yoshBirlik={yoshBirlik} />
        </>
      }
      grafik={
        <>
          <AnalitikaKarta sarlavha={`${b.nom} · ${b.birlik}`}>
            <HaroratChizigi
              b={b}
              grafik={g}
              yoshBirlik={yoshBirlik}
              meyorManba={meyorManba}
              kod={kod}
              diapazonli
              chizOqish={(q, { i }) => (
                <>
                  <GrafikOqishSatri q={q} />
                  <Diapazon matn={diapazonMatni(kunDiapazoni(b, i))} />
                </>
              )}
              bosh={<IzohMatni matn="Ma'lumot yo'q" />}
            />
          </AnalitikaKarta>
          <HaroratJadvalKarta b={b} yoshBirlik={yoshBirlik} />
        </>
      }
    />
  );
}

function Diapazon({ matn }: { matn: string | null }) {
  const { r } = useTema();
  return matn && <Text style={[maketMatn("kvIzoh"), { color: r.matn2 }]}>{matn}</Text>;
}

function Statistika({ b, butun, podami }: Pick<Props, "b" | "butun" | "podami">) {
  const s = haroratDavrStatistikasi(b);
  if (!s) return null;
  const chet = (kun: typeof s.min) =>
    kun ? { qiymat: gradus(kun.qiymat), izoh: kunOy(kun.sana) } : { qiymat: "—" };
  const kiritilmagan = s.kiritilmagan > 0 ? `${sonMatn(s.kiritilmagan)} kun kiritilmagan` : null;
  return (
    <AnalitikaKarta sarlavha={davrNomi({ butun, podami }, s)}>
      {s.ortacha == null ? (
        <IzohMatni matn="Harorat kiritilmagan" />
      ) : (
        <View style={uslub.bloklar}>
          <KvBlok sarlavha="O'rtacha" qiymat={gradus(s.ortacha)} />
          <KvBlok sarlavha="Min" {...chet(s.min)} />
          <KvBlok sarlavha="Maks" {...chet(s.maks)} />
        </View>
      )}
      <IzohMatni matn={grafikQatori([`${sonMatn(s.kunSoni)} kun`, kiritilmagan])} />
    </AnalitikaKarta>
  );
}

const uslub = StyleSheet.create({ bloklar: { flexDirection: "row", gap: oraliq.md } });
