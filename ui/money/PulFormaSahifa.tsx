import { createContext, type ReactNode, useContext } from "react";
import { useNavAmallar } from "@/ui/nav/nav";
import { type Tark, type TarkMatnlari, useTarkQoriqchisi } from "./chiqish";
import { PulFormaSarlavha } from "./PulFormaSarlavha";
import { PulOgohQator } from "./PulOgohQator";
import { PulSahifa } from "./PulSahifa";

const TarkKonteksti = createContext<Tark | null>(null);

/** For whatever leads out of a form: it asks first while something was typed. */
export function usePulFormaTark(): Tark {
  const tark = useContext(TarkKonteksti);
  if (!tark) throw new Error("usePulFormaTark — PulFormaSahifa ichida chaqirilsin");
  return tark;
}

interface Props {
  sarlavha: string;
  ostSarlavha?: string | null;
  /** "1 / 1". */
  qadam?: string;
  /** The main button, with `CtaXato` above it. */
  cta?: ReactNode;
  /** Something was typed or chosen. */
  iflos: boolean;
  children?: ReactNode;
}

/** The page of a money form. */
export function PulFormaSahifa({ sarlavha, ostSarlavha, qadam, cta, iflos, children }: Props) {
  const { orqaga } = useNavAmallar();
  const { tark, oyna } = useTarkQoriqchisi(iflos, orqaga);
  return (
    <TarkKonteksti value={tark}>
      <PulSahifa
        cta={cta}
        sarlavha={
          <PulFormaSarlavha
            sarlavha={sarlavha}
            ostSarlavha={ostSarlavha}
            qadam={qadam}
            bekor={{ onPress: () => tark(orqaga) }}
          />
        }
      >
        {children}
      </PulSahifa>
      {oyna}
    </TarkKonteksti>
  );
}

/** A line that leads from a form to another page. */
export function PulTarkHavola(h: { matn: string; tark?: TarkMatnlari; onPress: () => void }) {
  const tark = usePulFormaTark();
  return <PulOgohQator ton="info" matn={h.matn} onPress={() => tark(h.onPress, h.tark)} />;
}
