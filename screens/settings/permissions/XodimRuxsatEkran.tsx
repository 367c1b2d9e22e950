import { useState } from "react";
import {
  andozaTanla,
  belgilanganAndoza,
  koringanRuxsatlar,
  koringanTaqiqlar,
  type RuxsatTahriri,
  ruxsatsizmi,
  ruxsatTanasi,
  TAHRIRSIZ,
  tahrirniKochir,
  tanlanadiganAndozalar,
  tanlovRolMatni,
} from "@/access/rolTahriri";
import { useYuklash } from "@/data/cache/useYuklash";
import { useSessiya } from "@/data/session/turlar";
import { XODIM_YOLI, type XodimYozuvi } from "@/data/staff/javoblar";
import { fermaMatni, qatorBerishi } from "@/data/staff/xodimMatnlari";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyHolati, useNav } from "@/ui/nav/nav";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { RolVaragi } from "./RolVaragi";
import { XodimRuxsat } from "./XodimRuxsat";

interface TahrirHolati {
  tahrir: RuxsatTahriri;
  /** The record that the edits were begun on. */
  asos: XodimYozuvi | null;
}

/** The permissions of an employee who exists. */
export function XodimRuxsatEkran({ id }: { id: string }) {
  const y = useYuklash<XodimYozuvi>(XODIM_YOLI.xodim(id));
  const { api } = useSessiya();
  const { orqaga } = useNav();
  const darvoza = useNavbatsizAmalDarvozasi("xodim");
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { forma: true });
  const [{ tahrir, asos }, setHolat] = useJoyHolati<TahrirHolati>("tahrir", {
    tahrir: TAHRIRSIZ,
    asos: null,
  });
  const [rolOchiq, setRolOchiq] = useState(false);

  const yozuv = y.data;
  if (!yozuv || y.begona)
    return (
      <Yuklash
        sarlavha="Ruxsatlar"
        sahifa={{ kattaSarlavha: true, orqaMatn: "Xodim" }}
        {...yuklashHolati(y)}
      />
    );
  if (asos !== yozuv) setHolat({ tahrir: asos ? tahrirniKochir(tahrir, asos, yozuv) : tahrir, asos: yozuv });
  const setTahrir = (yangi: RuxsatTahriri) => setHolat({ tahrir: yangi, asos: yozuv });
  // A list that began on an old copy would bring withdrawn rights back
  const tahrirMumkin =
    yozuv.ruxsatBoshqaradi && yozuv.tahrirSababi == null && !darvoza.nofaol && !y.keshdan && !band;
  const tana = ruxsatTanasi(yozuv, tahrir);
  const ferma = fermaMatni(yozuv, yozuv.farmIds);
  const tayyor = () => {
    if (!tahrirMumkin || Object.keys(tana).length === 0) return orqaga();
    const yol = XODIM_YOLI.xodim(id);
    return yoz({ yol, tana }, (kalit) => api("PATCH", yol, tana, kalit), {
      keyin: orqaga,
      kapsula: () => saqlashKapsulasi({ bolim: "Xodim" }),
    });
  };

  return (
    <>
      <XodimRuxsat
        ruxsatlar={koringanRuxsatlar(yozuv, tahrir)}
        onChange={(ruxsatlar) => setTahrir({ ...tahrir, ruxsatlar })}
        qatorTaqiqlari={koringanTaqiqlar(yozuv, tahrir)}
        onTaqiqChange={(taqiqlar) => setTahrir({ ...tahrir, taqiqlar })}
        qatorBerish={qatorBerishi(yozuv)}
        sarlavhaOsti={`${yozuv.xodim.ism} · ${ferma}`}
        sabab={darvoza.sabab}
        fermaMatn={ferma}
        orqaMatn="Xodim"
        rolNomi={tanlovRolMatni(yozuv, tahrir)}
        onRol={tahrirMumkin ? () => setRolOchiq(true) : undefined}
        onTayyor={tayyor}
        tayyorOchiq={!(tahrirMumkin && ruxsatsizmi(tana))}
        tayyorYuklanmoqda={band || (y.keshdan && tahrir !== TAHRIRSIZ)}
        tahrirMumkin={tahrirMumkin}
        xato={xato}
        xodimIsm={yozuv.xodim.ism}
      />
      <RolVaragi
        korinadi={rolOchiq}
        andozalar={tanlanadiganAndozalar(yozuv.ruxsatBoshqaradi)}
        tanlangan={belgilanganAndoza(yozuv, tahrir)}
        onYop={() => setRolOchiq(false)}
        onTanla={(kalit) => {
          setRolOchiq(false);
          setTahrir(andozaTanla(yozuv, tahrir, kalit));
        }}
      />
    </>
  );
}
