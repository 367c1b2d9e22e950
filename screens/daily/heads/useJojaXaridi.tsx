import type { ReactNode } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { KelishTanasi, XaridKassalari } from "@/data/daily/javoblar";
import type { Malumotnoma } from "@/data/farms/javoblar";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { datedanSanaKalit } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { vaqt } from "@/platform/vaqt";
import { useKeshHolati } from "@/ui/money/keshHolati";
import { useJoyHolati } from "@/ui/nav/nav";
import { JojaXaridiBlok } from "./JojaXaridiBlok";
import { BOSH_JOJA_XARIDI, type JojaXaridiMaydonlari, jojaXaridiHukmi } from "./jojaXaridiHukmi";

export interface JojaXaridiHolati {
  /** Whether the user may enter a price at all. */
  narxOla: boolean;
  tayyor: boolean;
  /** What is still missing, for the form's button. */
  kerakli: string[];
  /** The purchase's part of the arrival. */
  tana: () => Partial<KelishTanasi>;
  blok: ReactNode;
}

/** The chicks' purchase within the form of their arrival. The price may wait: it can be added later. */
export function useJojaXaridi(bosh: number | null, kelganSana: SanaKalit | null): JojaXaridiHolati {
  const narxOla = useQator("xarid.yozish:joja-narx");
  const ochiq = useQatorliRuxsat();
  const kassalarYuki = useYuklash<XaridKassalari>(narxOla ? "/yem/turlar" : null);
  const malumotnoma = useYuklash<Malumotnoma>(narxOla ? OFLAYN_YOL.malumotnoma : null);
  const keshHolati = useKeshHolati(kassalarYuki);
  const [m, setM] = useJoyHolati<JojaXaridiMaydonlari>("xarid", BOSH_JOJA_XARIDI);
  if (!narxOla) return { narxOla, tayyor: true, kerakli: [], tana: () => ({}), blok: null };

  const kassalar = kassalarYuki.data?.kassalar ?? [];
  const huquq = {
    tolov: ochiq("taminotchi.tolov:joja-tolov"),
    tashish: ochiq("xarajat.yozish:joja-tashish"),
    tashuvchiTolovi: ochiq("taminotchi.tolov:tashuvchi"),
  };
  const engErta = kelganSana ?? datedanSanaKalit(vaqt.hozir());
  const hukm = jojaXaridiHukmi(m, { bosh, engErta, huquq, kassaIdlari: kassalar.map(({ id }) => id) });
  return {
    narxOla,
    tayyor: hukm.tayyor,
    kerakli: hukm.kerakli,
    tana: () => hukm.tana,
    blok: (
      <JojaXaridiBlok
        m={m}
        qoy={(yangi) => setM((hozir) => ({ ...hozir, ...yangi }))}
        hukm={hukm}
        bosh={bosh}
        engErta={engErta}
        kassalar={kassalar}
        keshHolati={keshHolati}
        taminotchilar={malumotnoma.data?.taminotchilar ?? []}
        huquq={huquq}
      />
    ),
  };
}
