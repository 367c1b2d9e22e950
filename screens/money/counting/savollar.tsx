import { useState } from "react";
import { pulSom } from "@/domain/trade/summa";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { PulTasdiqVaraq } from "@/ui/money/PulTasdiqVaraq";

export const SVERKA_TASDIQ_SARLAVHA = "Tekshiruvni tasdiqlash";

interface Savol {
  /** Null asks nothing. */
  farqTiyin: number | null;
  onBekor: () => void;
  onTasdiq: () => void;
}

/** A closed question keeps its words: the window shows them while it slides out. */
function useOxirgiMatn(matn: string | null): string {
  const [oxirgi, setOxirgi] = useState(matn);
  if (matn != null && matn !== oxirgi) setOxirgi(matn);
  return matn ?? oxirgi ?? "";
}

/** Before a difference goes into the books; `matn` from `sverkaTasdiqIzohi`. */
export function SverkaTasdiqVaraq({ matn, farqTiyin, onBekor, onTasdiq }: Savol & { matn: string | null }) {
  return (
    <PulTasdiqVaraq
      korinadi={matn != null}
      sarlavha={SVERKA_TASDIQ_SARLAVHA}
      izoh={useOxirgiMatn(matn)}
      asosiy={{ matn: "Bekor", onPress: onBekor }}
      ikkilamchi={{ matn: "Tasdiqlash", xavfli: farqTiyin != null && farqTiyin < 0, onPress: onTasdiq }}
      xavfsiz="asosiy"
      onYop={onBekor}
    />
  );
}

/** The server doubts a surplus: `sabab` is its message. */
export function MinusOyna(s: Savol & { sabab: string | null; xato: string | null }) {
  const sabab = useOxirgiMatn(s.sabab);
  return (
    <TasdiqOynasi
      korinadi={s.sabab != null}
      amal="Ortiqchani tasdiqlaysizmi?"
      qatorlar={[
        { belgi: "status.warning", sarlavha: "Ogohlantirish", qiymat: sabab },
        {
          belgi: "money.cash-stack",
          sarlavha: "Ortiqcha",
          qiymat: s.farqTiyin == null ? "—" : pulSom(Math.abs(s.farqTiyin)),
        },
      ]}
      tasdiqMatni="Ortiqchani tasdiqlash"
      bekorMatni="Bekor"
      xato={s.xato}
      onTasdiq={s.onTasdiq}
      onBekor={s.onBekor}
    />
  );
}
