import { useState } from "react";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { JojaXaridiKorinishi } from "@/domain/trade/jojaTuzatishi";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { JojaTuzatishForma } from "./JojaTuzatishForma";

/** Corrects what a batch's chicks cost, and how many there were. */
export function JojaTuzatish({ batchId }: { batchId: string }) {
  const yuklash = useOziniYuklash<JojaXaridiKorinishi>(`/broyler/${batchId}/joja-xaridi`);
  const [saqlandi, setSaqlandi] = useState(false);
  const [ziddiyat, setZiddiyat] = useState<string | null>(null);
  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha="Jo'ja xaridini tuzatish" {...yuklashHolati(yuklash)} />;
  return (
    <JojaTuzatishForma
      key={batchId}
      k={k}
      nusxa={yuklash.keshdan}
      batchId={batchId}
      saqlandi={saqlandi}
      ziddiyat={ziddiyat}
      onSaqlandi={(yangi) => {
        setZiddiyat(null);
        setSaqlandi(true);
        yuklash.ornat(yangi);
      }}
      onZiddiyat={(matn) => {
        setZiddiyat(matn);
        setSaqlandi(false);
        yuklash.qayta();
      }}
    />
  );
}
