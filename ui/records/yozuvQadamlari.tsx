import { useEffect, useEffectEvent, useState } from "react";
import type { YozuvRejimi } from "@/domain/core/yozuvAmali";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import type { TasdiqQatori } from "@/ui/kit/oynaTurlari";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useJoyHolati } from "@/ui/nav/nav";

/**
 * The steps of an action on a saved record: a card opens the form, the form asks, and only then it is sent.
 * `kartalar`: what is offered now. A form whose card is gone closes. `joy` names the form on its page, which keeps it
 * as `useJoyHolati` does.
 */
export function useYozuvQadamlari(kartalar: Record<YozuvRejimi, boolean>, joy: string) {
  const { band, xato, setXato, noaniq, yoz, boshqaYozuv } = useYozuvYuborish("qoshadi");
  const saqlanmasin = band || noaniq;
  const [tanlangan, setTanlangan] = useJoyHolati<YozuvRejimi | null>(`${joy} rejim`, null, saqlanmasin);
  const [sabab, setSabab] = useJoyHolati(`${joy} sabab`, "", saqlanmasin);
  const [soralmoqda, setSoralmoqda] = useState(false);

  const sorovniYop = () => {
    setSoralmoqda(false);
    setXato(null);
  };
  return {
    // A refusal is read first, though the record may have lost its card with it
    rejim: tanlangan && (kartalar[tanlangan] || xato != null) ? tanlangan : null,
    sabab,
    setSabab,
    och: (rejim: YozuvRejimi) => {
      boshqaYozuv();
      setSabab("");
      setSoralmoqda(false);
      setTanlangan(rejim);
    },
    sora: () => {
      setXato(null);
      setSoralmoqda(true);
    },
    yop: () => {
      sorovniYop();
      setTanlangan(null);
    },
    saqlanmasin,
    yoz,
    savol: {
      korinadi: soralmoqda,
      xato,
      unut: () => setSoralmoqda(false),
      onBekor: () => {
        if (!band) sorovniYop();
      },
    },
  };
}

interface SavolProps {
  savol: ReturnType<typeof useYozuvQadamlari>["savol"];
  rejim: YozuvRejimi;
  matnlar: Record<`${YozuvRejimi}${"Savol" | "Tasdiq"}` | "xavfsiz", string>;
  tayyor: boolean;
  qatorlar: TasdiqQatori[];
  onTasdiq: () => Promise<void>;
}

/** What will happen to the record, before it does. */
export function YozuvSavoli({ savol, rejim, matnlar, tayyor, qatorlar, onTasdiq }: SavolProps) {
  const { unut, ...oyna } = savol;
  // The record loaded anew may already be as it was to become: typing on must not bring the question back
  const eskirdi = useEffectEvent(unut);
  useEffect(() => {
    if (!tayyor) eskirdi();
  }, [tayyor]);
  return (
    <TasdiqOynasi
      {...oyna}
      korinadi={oyna.korinadi && tayyor}
      amal={matnlar[`${rejim}Savol`]}
      xavfli={rejim === "ochirish"}
      qatorlar={qatorlar}
      tasdiqMatni={matnlar[`${rejim}Tasdiq`]}
      bekorMatni={matnlar.xavfsiz}
      onTasdiq={onTasdiq}
    />
  );
}
