import type { AnalitikaJavobi, AnalitikaSorovBolimi } from "@/data/analytics/javoblar";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { usePartiyaHisobot, useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { pulV2mi } from "@/domain/trade/partiyaPulJavobi";
import { pulKunlari } from "@/domain/trade/pulKunlari";
import { PulBolimi } from "@/ui/batchMoney/PulBolimi";
import { usePulKunlarEksporti } from "@/ui/batchMoney/pulKunlarXlsx";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { useNavAmallar } from "@/ui/nav/nav";
import { useTema } from "@/ui/theme/tema";
import { QismBolimi } from "./QismBolimi";
import { BolimSahifa } from "./section/BolimSahifa";
import { HaroratSahifa } from "./section/HaroratSahifa";
import { HammasiJadval } from "./table/HammasiJadval";
import { VaznSahifa } from "./weight/VaznSahifa";

interface Props {
  manba: BirlikManbasi;
  bolim: AnalitikaSorovBolimi;
  d: AnalitikaJavobi;
  /** Loads the answer again. */
  qayta: () => void;
}

/** An answer as its section shows it. */
export function BolimKorinishi(h: Props) {
  if (h.bolim === "hammasi") return <Hammasi {...h} />;
  if (h.bolim === "pul") return <Pul {...h} />;
  if (h.bolim === "soyish") return <QismBolimi kunlar={h.d.soyish?.kunlar ?? []} />;
  return <Bolimlar {...h} />;
}

const kodi = ({ partiya, poda }: AnalitikaJavobi) => partiya?.kod ?? poda?.kod ?? null;

function Bolimlar({ manba, bolim, d, qayta }: Props) {
  const bugun = useBugunKun();
  const rejimTahriri = useQator("broyler.boshqarish:vazn-rejim");
  const umumiy = { yoshBirlik: d.yoshBirlik, meyorManba: d.meyorManba, kod: kodi(d) };
  const davr = { bugun, butun: d.tanlov.tur === "butun", podami: manba.tur === "poda" };
  return d.bolimlar.map((b) => {
    if (b.bolim !== bolim) return null;
    if (b.bolim === "harorat") return <HaroratSahifa key={b.bolim} b={b} {...umumiy} {...davr} />;
    if (b.bolim !== "vazn") {
      return <BolimSahifa key={b.bolim} b={b} nasl={d.nasl} {...umumiy} {...davr} />;
    }
    const boshqaruv = {
      batchId: manba.id,
      tahrir: rejimTahriri && d.partiya?.kunlikQaydKutiladi === true,
      onYangilandi: qayta,
    };
    return (
      <VaznSahifa
        key={b.bolim}
        b={b}
        nasl={d.nasl}
        {...umumiy}
        rejimBoshqaruv={manba.tur === "partiya" ? boshqaruv : null}
      />
    );
  });
}

function Hammasi({ manba, d }: Props) {
  const { och } = useNavAmallar();
  const hisobot = usePartiyaHisobot();
  const bolimniOch = (bolim: AnalitikaSorovBolimi) =>
    och({ nom: "analitika", manba: manba.tur, id: manba.id, bolim });
  return (
    <HammasiJadval
      d={d}
      kod={kodi(d)}
      onBolim={bolimniOch}
      onPul={manba.tur === "partiya" && hisobot ? () => bolimniOch("pul") : undefined}
    />
  );
}

function Pul({ manba, d }: Props) {
  const { r } = useTema();
  const { och } = useNavAmallar();
  const { xato, ulash } = usePulKunlarEksporti();
  const kunlar = (pulV2mi(d.pul) && pulKunlari(d.pul)) || [];
  return (
    <>
      <PulBolimi
        pul={d.pul}
        onKunmaKun={
          manba.tur === "partiya" ? () => och({ nom: "pulKunmaKun", batchId: manba.id }) : undefined
        }
        onExcel={kunlar.length > 0 ? () => ulash(kunlar, kodi(d)) : undefined}
      />
      <ElonMatni matn={xato} style={{ color: r.pulQizil }} />
    </>
  );
}
