import { qatorManbasi } from "@/data/sales/sheets/varaqHisobi";
import { qatorniAlmashtir } from "@/data/sales/sheets/varaqQatorlari";
import { qismTanla, tabQatori } from "@/data/sales/sheets/yangiQator";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { qismQoldiqlari, savdoQoshiladiganQismlar } from "@/domain/trade/savdo";
import type { SavdoManbasi, SavdoQatori } from "@/domain/trade/savdoManbasi";
import { mahsulotTabKaliti, qatorTablari, type SavdoTabi } from "@/domain/trade/savdoQatori";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { QatorKalkulyatori } from "./QatorKalkulyatori";
import type { BoshMaydoni } from "./QatorKarta";
import { QismVaraq } from "./QismVaraq";
import { SavdoTurMenyu } from "./SavdoTurMenyu";
import { SavdoTurQoshVaraq } from "./SavdoTurQoshVaraq";
import { useVaraqQadami } from "./varaqQadami";

/** What stands open over the lines; a line is named by its key. */
export type Oyna =
  | { tur: "qism" | "turQosh"; kalit: string }
  | { tur: "kalk"; kalit: string; boshMaydoni: BoshMaydoni | null }
  | { tur: "menyu"; tab: SavdoTabi }
  | { tur: "tozalash" };

interface Props {
  oyna: Oyna;
  onYop: () => void;
  turQoshiladi: boolean;
  turBoshqariladi: boolean;
}

/** Free heads of all live birds, in thousandths; null when no source says. */
function tirikQoldigi(manbalar: readonly SavdoManbasi[]): number | null {
  const malum = manbalar.flatMap((m) => (m.turi === "TIRIK" && m.boshMing != null ? [m.boshMing] : []));
  return malum.length > 0 ? malum.reduce((jami, ming) => jami + ming, 0) : null;
}

function sotiladigani(q: SavdoQatori, manbalar: readonly SavdoManbasi[]): string | null {
  if (q.turi === "TIRIK") return "TIRIK";
  return q.turi === "GOSHT" ? (qatorManbasi(q, manbalar)?.qism ?? q.qism ?? null) : null;
}

export function QatorlarOynasi({ oyna, onYop, turQoshiladi, turBoshqariladi }: Props) {
  const { dokon, holat, varaq, d, hisob, boshQatorlar, malumotnomaYangila } = useVaraqQadami();
  const { id } = varaq;
  const { manbalar } = d;
  const yonalishlar = useJoriyXojalik()?.yonalishlar;
  const q = "kalit" in oyna ? hisob.qatorlar.find((x) => x.kalit === oyna.kalit) : undefined;
  const goshtSotiladi = yonalishlar?.includes("BROYLER") && d.turlar.some((t) => t.kalit === "GOSHT");

  /** The line that asked for the new kind sells it from now on. */
  const turQoshildi = async (tur: { id?: string; qism: string | null }) => {
    const yangi = await malumotnomaYangila();
    onYop();
    const tab = qatorTablari(yonalishlar, yangi.turlar, yangi.savdoTablari).find(
      (t) =>
        (tur.id != null && (t.savdoTabId === tur.id || t.kalit === mahsulotTabKaliti(tur.id))) ||
        (tur.qism != null && t.qism === tur.qism),
    );
    if (tab && q) {
      dokon.ozgartir(id, (v) => qatorniAlmashtir(v, q.kalit, () => tabQatori(tab, yangi.manbalar)));
    }
  };

  return (
    <>
      {oyna.tur === "qism" && q && (
        <QismVaraq
          qoldiqlar={qismQoldiqlari(manbalar)}
          tirikBosh={tirikQoldigi(manbalar)}
          tanlangan={sotiladigani(q, manbalar)}
          boshIzoh="Go'sht qismlari so'yishdan keyin paydo bo'ladi"
          onTanla={(tanlov) => {
            dokon.ozgartir(id, ({ qatorlar }) => {
              const i = qatorlar.findIndex((x) => x.kalit === q.kalit);
              return { qatorlar: [...qismTanla(qatorlar, i, tanlov, manbalar)] };
            });
            onYop();
          }}
          onYop={onYop}
        />
      )}
      {oyna.tur === "kalk" && q && (
        <QatorKalkulyatori
          dokon={dokon}
          varaq={varaq}
          q={q}
          manba={qatorManbasi(q, manbalar)}
          boshMaydoni={oyna.boshMaydoni}
          saqlandi={holat.xato == null}
          onYop={onYop}
        />
      )}
      {turQoshiladi && (
        <SavdoTurQoshVaraq
          korinadi={oyna.tur === "turQosh"}
          qismlar={
            goshtSotiladi ? savdoQoshiladiganQismlar((d.savdoTablari ?? []).flatMap((t) => t.qism ?? [])) : []
          }
          onYop={onYop}
          onQoshildi={turQoshildi}
        />
      )}
      <SavdoTurMenyu
        tab={oyna.tur === "menyu" ? oyna.tab : null}
        olibTashlash={turBoshqariladi}
        onYop={onYop}
        onOzgardi={malumotnomaYangila}
      />
      <TasdiqOynasi
        xavfli
        korinadi={oyna.tur === "tozalash"}
        amal="Qoralamani tozalash"
        qatorlar={[
          {
            belgi: "calc.calculator",
            sarlavha: "Shu varaqdagi qatorlar va kalkulyator tarixi",
            qiymat: "o'chiriladi",
          },
        ]}
        onTasdiq={() => {
          onYop();
          dokon.ochir(id, boshQatorlar);
        }}
        onBekor={onYop}
      />
    </>
  );
}
