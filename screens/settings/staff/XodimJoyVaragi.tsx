import { andozaNomi } from "@/access/rolTahriri";
import type { XodimYozuvi } from "@/data/staff/javoblar";
import { fermadagiPartiyalar, fermadagiXonalar, tanlanganJoylar } from "@/data/staff/joyTanlovi";
import { cheklanmaslikSababi, type JoyTanlovi } from "@/data/staff/partiyaCheklovi";
import { joyCheklanadi } from "@/data/staff/xodimMatnlari";
import { JoyVaraq } from "./JoyVaraq";

interface Props {
  korinadi: boolean;
  yozuv: XodimYozuvi;
  tanlov: JoyTanlovi;
  /** Those chosen in a form; by default the employee's own. */
  farmIds?: readonly string[];
  /** What has to be known before the choice is sent once more. */
  ogoh?: string | null;
  onRuxsatlar?: () => void;
  onTanla: (tanlov: JoyTanlovi) => void;
  onYop: () => void;
}

/** The place sheet for an employee who exists: the places of his farms, and where else he is held. */
export function XodimJoyVaragi({ yozuv, farmIds = yozuv.farmIds, ogoh, ...varaq }: Props) {
  const tanlangan = tanlanganJoylar(varaq.tanlov);
  const cheklanadi = joyCheklanadi(yozuv);
  const izoh = cheklanadi ? "faqat tanlanganini ko'radi" : andozaNomi(yozuv).toLowerCase();
  return (
    <JoyVaraq
      {...varaq}
      xonalar={fermadagiXonalar(yozuv.xonalar ?? [], farmIds, yozuv.hammasi, tanlangan)}
      variantlar={fermadagiPartiyalar(yozuv.partiyaVariantlari ?? [], farmIds, yozuv.hammasi, tanlangan)}
      xojaliklar={yozuv.xojaliklar}
      joyCheklanadi={cheklanadi}
      ostki={ogoh ?? `${yozuv.xodim.ism} · ${izoh}`}
      sabab={cheklanmaslikSababi({ rol: yozuv.xodim.rol, ruxsatlar: yozuv.ruxsatlar })}
    />
  );
}
