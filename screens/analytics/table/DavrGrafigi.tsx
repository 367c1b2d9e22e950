import type { AnalitikaJavobi } from "@/data/analytics/javoblar";
import { JADVAL_GURUHLARI, type JadvalGuruhi } from "@/data/analytics/kunJadvali";
import type { SanaKalit } from "@/domain/core/turlar";
import { GrafikOqishSatri } from "@/ui/charts/GrafikOqishSatri";
import { BolimChizigi, HaroratChizigi, type KunTanlovi } from "@/ui/charts/KunGrafiklari";
import type { OqishQatori } from "@/ui/charts/turlar";
import { VaznChizigi } from "@/ui/charts/VaznChizigi";
import { IzohMatni } from "../AnalitikaKarta";
import { KunQadamSatri } from "./KunQadamSatri";

export const guruhBolimi = (d: AnalitikaJavobi, guruh: JadvalGuruhi) => {
  const { bolim } = JADVAL_GURUHLARI.find((g) => g.kalit === guruh)!;
  return d.bolimlar.find((b) => b.bolim === bolim);
};

interface Props {
  d: AnalitikaJavobi;
  guruh: JadvalGuruhi;
  kod: string | null;
  /** Opens a day. */
  onOch: (sana: SanaKalit) => void;
}

/** One section of the period as a chart, from day to day. */
export function DavrGrafigi({ d, guruh, kod, onOch }: Props) {
  const b = guruhBolimi(d, guruh);
  if (!b) return <IzohMatni matn="Ma'lumot yo'q" />;
  const umumiy = {
    b,
    kod,
    yoshBirlik: d.yoshBirlik,
    meyorManba: d.meyorManba,
    bosh: <IzohMatni matn="Ma'lumot yo'q" />,
    chizOqish: (q: OqishQatori, { joy, n, onTanla, kun }: KunTanlovi) => (
      <KunQadamSatri tanlangan={joy} n={n} onTanla={onTanla} onOch={() => onOch(kun.sana)} izoh={q.asosiy}>
        <GrafikOqishSatri q={q} />
      </KunQadamSatri>
    ),
  };
  if (b.bolim === "harorat") return <HaroratChizigi {...umumiy} kod={null} sonli zonali />;
  if (b.bolim !== "vazn") return <BolimChizigi {...umumiy} sonli />;
  return (
    <VaznChizigi
      {...umumiy}
      kod={null}
      balandlik={150}
      bosh={<IzohMatni matn="Tanlangan davrda vazn o'lchanmagan" />}
    />
  );
}
