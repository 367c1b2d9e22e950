import { useEffect, useRef, useState } from "react";
import type { PartiyaYaratildi, TezPartiyaSorovi } from "@/data/batches/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

export interface TezPartiyaAmali {
  /** Without a house the server picks one. */
  och: (xonaId?: string) => void;
  band: boolean;
  xato: string | null;
  nofaol: boolean;
}

export const tezPartiyaTanasi = (xonaId?: string): TezPartiyaSorovi => ({
  tirikQabul: null,
  nom: null,
  xonaNomi: null,
  ...(xonaId !== undefined && { xonaId }),
});

const BOLIM = "Partiya";

/** Opens a broiler batch with one tap; `onOchildi` gets its id. */
export function useTezPartiya(onOchildi: (id: string) => void): TezPartiyaAmali {
  const { api, xojalikId, menniYangila } = useSessiya();
  const { yangila } = useIlova();
  const darvoza = useNavbatsizAmalDarvozasi("yaratish");
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoshadi", {
    forma: true,
    maydonlar: [],
    nomi: BOLIM,
    yopadi: false,
  });
  const [oxirgiXona, setOxirgiXona] = useState<string>();
  // The farm of the last press: its failure says nothing about another farm
  const [egasi, setEgasi] = useState(xojalikId);
  const ochiqXojalik = useRef(xojalikId);
  useEffect(() => {
    ochiqXojalik.current = xojalikId;
  }, [xojalikId]);

  const och = (tanlangan?: string) => {
    if (darvoza.nofaol || band) return;
    // "Press the button again" after a lost answer means the house of that press
    const xonaId = tanlangan ?? (noaniq && egasi === xojalikId ? oxirgiXona : undefined);
    setOxirgiXona(xonaId);
    setEgasi(xojalikId);
    // A lost answer belongs to its own farm and house: for another one its key would report a batch that isn't there
    const yozuv = {
      yol: "/broyler/tez",
      nishon: `${xojalikId} ${xonaId ?? ""}`,
      tana: tezPartiyaTanasi(xonaId),
    };
    void yoz(yozuv, (kalit) => api<PartiyaYaratildi>("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: ({ id }) => {
        yangila();
        // Broilers may be new to the farm
        void menniYangila().catch(() => {});
        if (id != null && ochiqXojalik.current === xojalikId) onOchildi(id);
      },
      kapsula: () => saqlashKapsulasi({ bolim: BOLIM, qisqa: "yaratildi" }),
    });
  };
  return {
    och,
    band,
    xato: (egasi === xojalikId ? xato : null) ?? darvoza.sabab,
    nofaol: darvoza.nofaol,
  };
}
