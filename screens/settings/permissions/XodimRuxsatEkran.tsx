import { ruxsatsizmi, ruxsatTanasi, TAHRIRSIZ } from "@/access/rolTahriri";
import { asosTekshiruvi } from "@/data/cache/asos";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { useSessiya } from "@/data/session/turlar";
import { XODIM_YOLI, type XodimYozuvi } from "@/data/staff/javoblar";
import { fermaMatni } from "@/data/staff/xodimMatnlari";
import { xodimAsosi } from "@/data/staff/xodimTahriri";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useNavAmallar } from "@/ui/nav/nav";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { RolVaragi } from "./RolVaragi";
import { useXodimTahriri } from "./useXodimTahriri";
import { XodimRuxsat } from "./XodimRuxsat";

/** The permissions of an employee who exists. */
export function XodimRuxsatEkran({ id }: { id: string }) {
  const y = useOziniYuklash(XODIM_YOLI.xodim(id));
  if (!y.data)
    return (
      <Yuklash
        sarlavha="Ruxsatlar"
        sahifa={{ kattaSarlavha: true, orqaMatn: "Xodim" }}
        {...yuklashHolati(y)}
      />
    );
  return <Muharrir id={id} y={y} yozuv={y.data} tasdiqlangan={!y.keshdan} />;
}

interface Props {
  id: string;
  y: YuklashNatijasi<XodimYozuvi>;
  yozuv: XodimYozuvi;
  /** The server has confirmed the record. */
  tasdiqlangan: boolean;
}

function Muharrir({ id, y, yozuv, tasdiqlangan }: Props) {
  const { api } = useSessiya();
  const { orqaga } = useNavAmallar();
  const darvoza = useNavbatsizAmalDarvozasi("xodim");
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { forma: true });
  const { tahrir, muharrir, rolVaragi, rolniOch } = useXodimTahriri(yozuv);

  // A list that began on an old copy would bring withdrawn rights back
  const tahrirMumkin =
    yozuv.ruxsatBoshqaradi && yozuv.tahrirSababi == null && !darvoza.nofaol && tasdiqlangan && !band;
  const tana = ruxsatTanasi(yozuv, tahrir.huquq);
  const ferma = fermaMatni(yozuv, yozuv.farmIds);
  const tayyor = () => {
    if (!tahrirMumkin || Object.keys(tana).length === 0) return orqaga();
    const yol = XODIM_YOLI.xodim(id);
    return yoz({ yol, tana }, (kalit) => api("PATCH", yol, tana, kalit), {
      asos: asosTekshiruvi(api, yol, y, xodimAsosi(tana)),
      keyin: orqaga,
      kapsula: () => saqlashKapsulasi({ bolim: "Xodim" }),
    });
  };

  return (
    <>
      <XodimRuxsat
        {...muharrir}
        sarlavhaOsti={`${yozuv.xodim.ism} · ${ferma}`}
        sabab={darvoza.sabab}
        fermaMatn={ferma}
        orqaMatn="Xodim"
        onRol={tahrirMumkin ? rolniOch : undefined}
        onTayyor={tayyor}
        tayyorOchiq={!(tahrirMumkin && ruxsatsizmi(tana))}
        tayyorYuklanmoqda={band || (!tasdiqlangan && tahrir.huquq !== TAHRIRSIZ)}
        tahrirMumkin={tahrirMumkin}
        xato={xato}
        xodimIsm={yozuv.xodim.ism}
      />
      <RolVaragi {...rolVaragi} />
    </>
  );
}
