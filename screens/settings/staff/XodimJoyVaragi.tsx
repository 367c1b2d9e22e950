import { andozaNomi } from "@/access/rolTahriri";
import type { XodimYozuvi } from "@/data/staff/javoblar";
import { fermadagiPartiyalar, fermadagiXonalar, type XonaVarianti } from "@/data/staff/joyTanlovi";
import { cheklanmaslikSababi, type JoyTanlovi, type PartiyaVarianti } from "@/data/staff/partiyaCheklovi";
import { joyCheklanadi } from "@/data/staff/xodimMatnlari";
import { JoyVaraq } from "./JoyVaraq";

interface Props {
  korinadi: boolean;
  yozuv: XodimYozuvi;
  tanlov: JoyTanlovi;
  /** Of the farms chosen in a form; by default those of the employee's own farms. */
  xonalar?: readonly XonaVarianti[];
  variantlar?: readonly PartiyaVarianti[];
  onRuxsatlar?: () => void;
  onTanla: (tanlov: JoyTanlovi) => void;
  onYop: () => void;
}

/** The place sheet for an employee who exists. */
export function XodimJoyVaragi({ yozuv, xonalar, variantlar, ...varaq }: Props) {
  const cheklanadi = joyCheklanadi(yozuv);
  const izoh = cheklanadi ? "faqat tanlanganini ko'radi" : andozaNomi(yozuv).toLowerCase();
  return (
    <JoyVaraq
      {...varaq}
      xonalar={xonalar ?? fermadagiXonalar(yozuv.xonalar ?? [], yozuv.farmIds, yozuv.hammasi)}
      variantlar={
        variantlar ?? fermadagiPartiyalar(yozuv.partiyaVariantlari ?? [], yozuv.farmIds, yozuv.hammasi)
      }
      xojaliklar={yozuv.xojaliklar}
      joyCheklanadi={cheklanadi}
      ostki={`${yozuv.xodim.ism} · ${izoh}`}
      sabab={cheklanmaslikSababi({ rol: yozuv.xodim.rol, ruxsatlar: yozuv.ruxsatlar })}
    />
  );
}
