import { useState } from "react";
import type { XojalikYaratishTanasi } from "@/data/farms/javoblar";
import { XOJALIK_YARATISH_YOLI, xojalikYarat } from "@/data/farms/yaratish";
import { xatoMatni } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import { kripto } from "@/platform/kripto";
import { YozuvKalitlari } from "@/ui/forms/yozuvKalitlari";
import { useAmal } from "@/ui/kit/useAmal";
import { idemTanaFarqmi, YozuvdanKeyinXato, yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { useXojalikniOch } from "./useXojalikniOch";

/** Makes the user's first farm and opens it; a press after a failure goes on where the last one stopped. */
export function useXojalikYaratish() {
  const { api, menniYangila } = useSessiya();
  const xojalikniOch = useXojalikniOch();
  const [kalitlar] = useState(() => new YozuvKalitlari("qoshadi", kripto.uuid, true));
  const [id, setId] = useState<string | null>(null);
  const { band, xato, bajar } = useAmal(yuborishXatosi);

  const yoz = async (tana: XojalikYaratishTanasi): Promise<string> => {
    try {
      const yangi = await kalitlar.yubor({ yol: XOJALIK_YARATISH_YOLI, tana }, (kalit) =>
        xojalikYarat(api, tana, kalit),
      );
      setId(yangi);
      return yangi;
    } catch (x) {
      // The farm of an earlier press, whose answer was lost: the list of farms is to show it.
      if (idemTanaFarqmi(x)) await menniYangila().catch(() => {});
      throw x;
    }
  };

  const yarat = (tana: XojalikYaratishTanasi) =>
    bajar(async () => {
      const yangi = id ?? (await yoz(tana));
      await menniYangila().catch((x) => {
        throw new YozuvdanKeyinXato(xatoMatni(x) ?? yuborishXatosi(x));
      });
      await xojalikniOch(yangi);
    });

  return { band, xato, yaratilgan: id != null, yarat };
}
