import { useState } from "react";
import type { YangiToifaJavobi, YangiToifaTanasi } from "@/data/expenses/javoblar";
import { Info } from "@/ui/kit/Info";
import { QoshishOynasi } from "./QoshishOynasi";

/** What is to be created: a category, or a sub-category of `ota`. */
export interface ToifaMaqsadi {
  ota?: { id: string; nom: string };
}

interface Props {
  /** Null hides the sheet. */
  maqsad: ToifaMaqsadi | null;
  onYop: () => void;
  /** The caller closes the sheet. */
  onQoshildi: (javob: Partial<YangiToifaJavobi>) => void;
}

export function ToifaQoshOyna({ maqsad, onYop, onQoshildi }: Props) {
  // The words stay while the sheet slides out
  const [oxirgi, setOxirgi] = useState(maqsad);
  if (maqsad && maqsad !== oxirgi) setOxirgi(maqsad);
  const ota = (maqsad ?? oxirgi)?.ota;
  return (
    <QoshishOynasi<YangiToifaJavobi>
      ochiq={maqsad != null}
      sarlavha={ota ? `${ota.nom} — yangi tur` : "Yangi toifa"}
      nomYorligi={ota ? "Tur nomi" : "Toifa nomi"}
      namuna={ota ? "Masalan: Xlorka" : "Masalan: Qadoqlash"}
      ikonkaIzohi="Namunalardan birini tanlang. Tanlamasangiz oddiy yorliq belgisi qo'yiladi."
      izoh={
        !ota && (
          <Info matn="Toifa ichida «Umumiy» tur o'zi ochiladi; keyin «+ Tur» bilan boshqa turlar qo'shasiz." />
        )
      }
      bolim="Toifa"
      yol="/xarajat/toifa"
      tana={(nom, ikonka): YangiToifaTanasi => ({ nom, otaId: ota?.id ?? null, ikonka })}
      onYop={onYop}
      onQoshildi={onQoshildi}
    />
  );
}
