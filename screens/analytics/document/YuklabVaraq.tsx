import { useState } from "react";
import type { AnalitikaJavobi } from "@/data/analytics/javoblar";
import { type EksportFayli, eksportUlash } from "@/data/export/eksport";
import type { SanaKalit } from "@/domain/core/turlar";
import { vaqt } from "@/platform/vaqt";
import { Varaq } from "@/ui/kit/Varaq";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { YuklabIchi } from "./YuklabIchi";

/** A phone shows no window of another app over one that is still closing. */
const YOPILISH_MS = 350;

export interface YuklabVaraqProps {
  korinadi: boolean;
  /** All sections of the chosen period. */
  d: AnalitikaJavobi;
  /** Path of the same for the unit's whole life. */
  butunYol: string;
  /** The unit's first day, for the caption. */
  boshi: SanaKalit | null;
  butunMatn: string;
  onOch: () => void;
  onYop: () => void;
}

/** Downloads the day-by-day table. */
export function YuklabVaraq({ onOch, ...h }: YuklabVaraqProps) {
  const { korinadi, onYop } = h;
  // Outlives the sheet, which closes before it shares
  const [ulashXatosi, setUlashXatosi] = useState<string | null>(null);
  const yop = () => {
    setUlashXatosi(null);
    onYop();
  };
  const ulash = async (fayl: EksportFayli) => {
    yop();
    await new Promise<void>((hal) => void vaqt.taymer(hal, YOPILISH_MS));
    try {
      await eksportUlash(fayl);
    } catch (x) {
      setUlashXatosi(yuborishXatosi(x));
      onOch();
    }
  };
  return (
    <Varaq korinadi={korinadi} onYop={yop}>
      <YuklabIchi
        {...h}
        onYop={yop}
        ulashXatosi={ulashXatosi}
        onTozala={() => setUlashXatosi(null)}
        onUlash={(fayl) => void ulash(fayl)}
      />
    </Varaq>
  );
}
