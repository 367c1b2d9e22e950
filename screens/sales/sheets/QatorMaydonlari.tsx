import { type ComponentProps, useSyncExternalStore } from "react";
import type { QatorMatni } from "@/data/sales/sheets/varaqQatorlari";
import type { SavdoQatori } from "@/domain/trade/savdoManbasi";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Izohli } from "./Izohli";

/** The number fields of a sale's line. */

export interface MaydonAmallari {
  /** Tells of every change of the sheet. */
  obuna: (ish: () => void) => () => void;
  /** What stands in the field right now. */
  matn: (kalit: string, maydon: QatorMatni) => string;
  ozgar: (kalit: string, farq: Partial<SavdoQatori>) => void;
}

interface Props extends Omit<ComponentProps<typeof SonMaydon>, "qiymat" | "onChange"> {
  amallar: MaydonAmallari;
  kalit: string;
  maydon: QatorMatni;
}
type Asosi = Pick<Props, "amallar" | "kalit" | "xato">;

/** A field that shows what is typed into it without waiting for its line. */
export function QatorMaydoni({ amallar, kalit, maydon, ...qolgani }: Props) {
  const qiymat = useSyncExternalStore(amallar.obuna, () => amallar.matn(kalit, maydon));
  return (
    <SonMaydon {...qolgani} qiymat={qiymat} onChange={(matn) => amallar.ozgar(kalit, { [maydon]: matn })} />
  );
}

interface NarxProps extends Asosi {
  tirik: boolean;
  /** What the price is for; empty where nobody knows it. */
  birlik: string;
}

export function NarxMaydoni({ tirik, birlik, ...asosi }: NarxProps) {
  return (
    <Izohli
      izoh={tirik && "Bosh va vazn alohida fakt: kg narxida summa = vazn × narx, bosh narxida = bosh × narx."}
    >
      <QatorMaydoni
        sarlavha={birlik ? `Narx (so'm/${birlik})` : "Narx"}
        majburiy
        musbat
        belgi="money.coins.stack"
        birlik={tirik ? `so'm/${birlik}` : "so'm"}
        kasr={2}
        {...asosi}
        maydon="narx"
      />
    </Izohli>
  );
}

export function FoizMaydoni({ izoh, ...asosi }: Asosi & { izoh: string | null }) {
  return (
    <Izohli izoh={izoh ?? "Vazndan ayiriladi: 1 000 kg · 2 % → 980 kg × narx"}>
      <QatorMaydoni
        sarlavha="Chegirma %"
        belgi="money.coins.flat"
        birlik="%"
        kasr={2}
        {...asosi}
        maydon="chegirmaFoiz"
      />
    </Izohli>
  );
}
