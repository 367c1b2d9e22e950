import { andozaNomi } from "@/access/rolTahriri";
import type { XodimYozuvi } from "@/data/staff/javoblar";
import type { XonaVarianti } from "@/data/staff/joyTanlovi";
import { cheklanmaslikSababi, type JoyTanlovi, type PartiyaVarianti } from "@/data/staff/partiyaCheklovi";
import { joyCheklanadi } from "@/data/staff/xodimMatnlari";
import { JoyVaraq } from "./JoyVaraq";

interface Props {
  korinadi: boolean;
  yozuv: XodimYozuvi;
  tanlov: JoyTanlovi;
  /** Of the chosen farms; by default all of the record. */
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
      xonalar={xonalar ?? yozuv.xonalar ?? []}
      variantlar={variantlar ?? yozuv.partiyaVariantlari ?? []}
      xojaliklar={yozuv.xojaliklar}
      joyCheklanadi={cheklanadi}
      ostki={`${yozuv.xodim.ism} · ${izoh}`}
      sabab={cheklanmaslikSababi({ rol: yozuv.xodim.rol, ruxsatlar: yozuv.ruxsatlar })}
    />
  );
}
