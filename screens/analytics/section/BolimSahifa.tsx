import { useMemo } from "react";
import type { AnalitikaBolimJavobi, MeyorManbalari, YoshBirlik } from "@/data/analytics/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { bolimGrafigi } from "@/ui/charts/bolimGrafigi";
import { BolimChizigi } from "@/ui/charts/KunGrafiklari";
import { AnalitikaKarta, IzohMatni } from "../AnalitikaKarta";
import { BolimQoshimchasi } from "./BolimQoshimchasi";
import { BolimRamkasi } from "./BolimRamkasi";
import { BolimStatistikasi } from "./BolimStatistikasi";
import { KunlarRoyxati } from "./KunlarRoyxati";
import { bolimKunQatorlari, boshgami } from "./kunQatorlari";

interface Props {
  b: AnalitikaBolimJavobi;
  yoshBirlik: YoshBirlik;
  bugun: SanaKalit;
  /** The period is the unit's whole life. */
  butun: boolean;
  podami: boolean;
  nasl: string | null;
  meyorManba: MeyorManbalari | null;
  kod: string | null;
}

/** Water, feed or mortality of a batch or flock. */
export function BolimSahifa({ b, yoshBirlik, bugun, butun, podami, nasl, meyorManba, kod }: Props) {
  const g = useMemo(() => bolimGrafigi(b, yoshBirlik), [b, yoshBirlik]);
  const kunlar = useMemo(() => bolimKunQatorlari(b, g), [b, g]);
  const boshga = boshgami(b);
  return (
    <BolimRamkasi
      b={b}
      yoshBirlik={yoshBirlik}
      bugun={bugun}
      katta={(kun) => (kun.jami == null ? "—" : g.kattaQiymat(kun))}
      yonida={(kun) => (boshga && kun.boshga != null ? "1 boshga" : null)}
      chip={(kun, i) => (kun.jami == null ? null : { holat: g.holatlar[i] ?? null, matn: g.chipMatn(kun) })}
      hozircha={(jami) =>
        b.bolim === "nobud" ? `${sonMatn(jami)} bosh` : `${yaxlitMiqdorMatn(jami)} ${b.birlik}`
      }
      statistika={
        <>
          <BolimStatistikasi b={b} butun={butun} podami={podami} nasl={nasl} yoshBirlik={yoshBirlik} />
          <KunlarRoyxati {...kunlar} yoshBirlik={yoshBirlik} />
        </>
      }
      grafik={
        <>
          <AnalitikaKarta sarlavha={g.sarlavha}>
            <BolimChizigi
              b={b}
              grafik={g}
              yoshBirlik={yoshBirlik}
              meyorManba={meyorManba}
              kod={kod}
              bosh={<IzohMatni matn="Ma'lumot yo'q" />}
            />
          </AnalitikaKarta>
          <BolimQoshimchasi b={b} nasl={nasl} />
        </>
      }
    />
  );
}
