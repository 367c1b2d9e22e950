import { useState, useSyncExternalStore } from "react";
import type { VaraqDokoni } from "@/data/sales/sheets/varaqDokoni";
import { savdoVaraqNomi } from "@/data/sales/sheets/varaqToplami";
import type { SavdoQatori } from "@/domain/trade/savdoManbasi";
import { Tablar } from "@/ui/forms/Tablar";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";

/** The longest name that a tab keeps whole: two sheets must always be in sight. */
const TAB_NOMI_MAX = 18;
const qisqa = (nom: string) =>
  nom.length > TAB_NOMI_MAX ? `${nom.slice(0, TAB_NOMI_MAX - 1).trimEnd()}…` : nom;

interface Props {
  dokon: VaraqDokoni;
  joriyId: string;
  mijozlar: readonly { id: string; ism: string }[];
  /** The sheet in front is being sent. */
  band: boolean;
  boshQatorlar: () => SavdoQatori[];
}

/** The open sales, once there are two. */
export function VaraqTablari({ dokon, joriyId, mijozlar, band, boshQatorlar }: Props) {
  const [yopiladi, setYopiladi] = useState<string | null>(null);
  const varaqlar = useSyncExternalStore(dokon.obuna, dokon.tablar, dokon.tablar);
  if (varaqlar.length < 2) return null;
  const nomi = (id: string | null) => {
    const i = varaqlar.findIndex((v) => v.id === id);
    return i < 0 ? "Savdo" : savdoVaraqNomi(varaqlar[i]!, mijozlar, i + 1);
  };
  return (
    <>
      <Tablar
        variantlar={varaqlar.map(({ id }) => ({ kalit: id, nom: qisqa(nomi(id)) }))}
        tanlangan={joriyId}
        onTanla={(id) => {
          if (!band) dokon.tanla(id);
        }}
        onYop={(id) => {
          if (!band) setYopiladi(id);
        }}
      />
      <TasdiqOynasi
        xavfli
        korinadi={yopiladi != null}
        amal="Varaqni yopish"
        qatorlar={[
          {
            belgi: "doc.outline",
            sarlavha: "Varaq",
            qiymat: nomi(yopiladi),
          },
          {
            belgi: "calc.calculator",
            sarlavha: "Kiritilganlar va kalkulyator tarixi",
            qiymat: "o'chiriladi",
          },
        ]}
        tasdiqMatni="Yopish"
        onTasdiq={() => {
          if (yopiladi != null) dokon.ochir(yopiladi, boshQatorlar);
          setYopiladi(null);
        }}
        onBekor={() => setYopiladi(null)}
      />
    </>
  );
}
