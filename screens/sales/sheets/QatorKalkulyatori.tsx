import { useRef, useState } from "react";
import type { SavdoVaragi } from "@/data/sales/sheets/varaq";
import type { VaraqDokoni } from "@/data/sales/sheets/varaqDokoni";
import { qatorniAlmashtir } from "@/data/sales/sheets/varaqQatorlari";
import { KALK_BOSH, type KalkHolat, kalkKorinishi } from "@/domain/core/kalkulyator";
import { kiritishXomi } from "@/domain/core/son";
import { kalkJurnalKorinishi } from "@/domain/trade/kalkJurnal";
import { boshKalkNatijasi, boshKalkOstki, boshMatni, kalkVaraqAmal } from "@/domain/trade/kalkVaraq";
import { mingdanMiqdorMatn } from "@/domain/trade/ombor";
import { TUR_NOMI } from "@/domain/trade/savdoBirligi";
import type { SavdoManbasi, SavdoQatori } from "@/domain/trade/savdoManbasi";
import { kalkKgMaydoni } from "@/domain/trade/savdoQatori";
import { KalkVaraq } from "@/ui/calculator/KalkVaraq";
import type { BoshMaydoni } from "./QatorKarta";

interface Props {
  dokon: VaraqDokoni;
  varaq: SavdoVaragi;
  q: SavdoQatori;
  manba: SavdoManbasi | null;
  /** Counts heads into that field; null weighs. */
  boshMaydoni: BoshMaydoni | null;
  saqlandi: boolean;
  onYop: () => void;
}

const matndan = (matn: string): KalkHolat =>
  matn.trim() === "" ? KALK_BOSH : { tortishlar: [], joriy: kiritishXomi(matn).replace(".", ",") };

/** Adds up the weight or the heads of one line. Its keys draw nothing of the form behind it. */
export function QatorKalkulyatori({ dokon, varaq, q, manba, boshMaydoni, saqlandi, onYop }: Props) {
  const maydon = boshMaydoni ?? kalkKgMaydoni(q);
  const rejim = boshMaydoni ? "bosh" : "kg";
  // The line as given may be a key behind the field
  const [h, setH] = useState(() => matndan(dokon.qatorMatni(varaq.id, q.kalit, maydon) ?? ""));
  // a key and the confirmation can come in one frame
  const oxirgi = useRef(h);

  const yoz = (matn: string) => {
    dokon.ozgartir(varaq.id, (v) => qatorniAlmashtir(v, q.kalit, (x) => ({ ...x, [maydon]: matn })));
    onYop();
  };
  const tasdiqla = () => {
    if (boshMaydoni) {
      const { bosh } = boshKalkNatijasi(oxirgi.current);
      if (bosh != null) yoz(boshMatni(bosh));
      return;
    }
    const { xato, jamiMing } = kalkKorinishi(oxirgi.current);
    if (xato == null) yoz(jamiMing === 0 ? "" : mingdanMiqdorMatn(jamiMing).replace(".", ","));
  };
  const manbaNomi = manba?.nom ?? "Go'sht";
  const kgOstki = q.turi === "TIRIK" ? `${TUR_NOMI.TIRIK} · tirik vazn` : manbaNomi;
  return (
    <KalkVaraq
      h={h}
      boshRejimi={boshMaydoni != null}
      ostki={
        boshMaydoni
          ? boshKalkOstki(boshMaydoni, boshMaydoni === "miqdor" ? TUR_NOMI.TIRIK : manbaNomi)
          : kgOstki
      }
      saqlandi={saqlandi}
      tozalashMumkin={(q[maydon] ?? "").trim() !== ""}
      xato={boshMaydoni ? boshKalkNatijasi(h).xato : null}
      tarix={kalkJurnalKorinishi(varaq.jurnal.filter((hodisa) => hodisa.q === q.kalit))}
      onAmal={(amal) => {
        oxirgi.current = kalkVaraqAmal(oxirgi.current, amal, rejim);
        setH(oxirgi.current);
      }}
      onHodisa={(hodisa) => dokon.jurnalga(varaq.id, { ...hodisa, q: q.kalit })}
      onTasdiq={tasdiqla}
      onYop={onYop}
    />
  );
}
