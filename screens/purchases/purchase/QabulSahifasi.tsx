import type { ReactNode } from "react";
import { pulMatn } from "@/domain/core/pul";
import { birlikKasri, birlikNomi } from "@/domain/trade/ombor";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import type { QadamOrtgasi } from "@/ui/forms/useBirinchiQadam";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { Sahifa } from "@/ui/page/Sahifa";

interface QabulQatori {
  id: string | number;
  nom: string;
  birlik: string;
  /** The quantity, as typed. */
  matn: string;
  xato: string | null;
}

interface Props {
  /** The purchase's number, or that it is a new one. */
  hujjat: string;
  jamiTiyin: number;
  qatorlar: readonly QabulQatori[];
  onMiqdor: (qator: Record<string, string>) => void;
  tayyor: boolean;
  band: boolean;
  xato: string | null;
  onSaqla: () => void;
  ortga?: QadamOrtgasi;
  /** Where a receipt goes that may wait on the phone already. */
  yol?: string;
  /** What is paid along with the goods. */
  children: ReactNode;
}

/** What came of a purchase, line by line, whether it was ordered before or is written just now. */
export function QabulSahifasi(props: Props) {
  const { hujjat, jamiTiyin, qatorlar, onMiqdor, tayyor, band, xato, onSaqla, ortga, yol, children } = props;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Qabul va to'lov"
      {...ortga}
      cta={
        <>
          {yol && <KunlikNavbatOgoh filtr={{ yol }} />}
          <SaqlashQismi
            xato={xato}
            matn="Qabulni tasdiqlash"
            ikonka="check"
            ochiq={tayyor}
            yuklanmoqda={band}
            onPress={onSaqla}
          />
        </>
      }
    >
      <HisobKarta sarlavha={`Hujjat · ${hujjat}`} belgi="purchase.bag" qiymat={pulMatn(jamiTiyin)} />
      {qatorlar.map((q) => (
        <SonMaydon
          key={q.id}
          sarlavha={`Qabul miqdori · ${q.nom}`}
          majburiy
          birlik={birlikNomi(q.birlik)}
          kasr={birlikKasri(q.birlik)}
          qiymat={q.matn}
          onChange={(matn) => onMiqdor({ [q.id]: matn })}
          xato={q.xato}
        />
      ))}
      {children}
    </Sahifa>
  );
}
