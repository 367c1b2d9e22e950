import type { ReactNode, Ref } from "react";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  hisobMablagPrevyu,
  hisobMablagYumshoq,
  type MablagHisobi,
  type MablagYetishmovchiligi,
} from "@/domain/trade/mablag";
import { BoshlangichQoldiqTugmasi } from "@/ui/forms/BoshlangichQoldiqTugmasi";
import type { GlifNomi } from "@/ui/icons/glif";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import type { Kiritish } from "@/ui/theme/TextInput";
import { KeshQoldiqOgohi } from "./KeshHolatIzohi";
import { type KeshHolati, keshMinusYorligi } from "./keshHolati";
import { PulKassaMinusOgohi, PulYetarliEmas } from "./ogohlar";
import { PulOgohQator } from "./PulOgohQator";
import { PulSummaKiritish } from "./PulSummaKiritish";
import { PulTanlovVaragi, type PulTanlovVaragiProps } from "./PulTanlovVaragi";
import type { PulIkonkaTuri } from "./turlar";

interface CtaXatoProps {
  xato: string | null;
  mablag?: MablagYetishmovchiligi | null;
}

/** Why the last save failed, above the main button. */
export function CtaXato({ xato, mablag }: CtaXatoProps) {
  if (mablag) return <PulYetarliEmas m={mablag} />;
  return xato ? <PulOgohQator ton="yomon" matn={xato} /> : null;
}

interface HisobMablagProps {
  /** With `manfiyRuxsat`, if need be from `manfiyQosh`. */
  hisoblar: readonly MablagHisobi[];
  hisobId: string | null;
  summaTiyin: number | null;
  /** Of the load that the balances come from. */
  k: KeshHolati;
  /** The day that was chosen for the payment. */
  sana?: SanaKalit | null;
  onBoshqaHisob?: () => void;
  onSummaOzgartir?: () => void;
}

/** Tells, under the account, that the amount is more than it holds; whether that blocks is `hisobMablagPrevyu`. */
export function HisobMablagOgohi({ hisoblar, hisobId, summaTiyin, k, sana, ...amallar }: HisobMablagProps) {
  const yumshoq = hisobMablagYumshoq(hisoblar, hisobId, summaTiyin, k);
  if (yumshoq) return <KeshQoldiqOgohi m={yumshoq} k={k} />;
  const qattiq = hisobMablagPrevyu(hisoblar, hisobId, summaTiyin, k);
  const hisob = hisoblar.find(({ id }) => id === hisobId);
  return (
    <>
      {qattiq ? (
        <PulYetarliEmas m={qattiq} {...amallar} />
      ) : (
        <PulKassaMinusOgohi
          summaTiyin={summaTiyin}
          qoldiqTiyin={hisob?.qoldiqTiyin ?? null}
          yorliq={keshMinusYorligi(k)}
        />
      )}
      {k.yangi && hisob && !!summaTiyin && <BoshlangichQoldiqTugmasi hisoblar={hisoblar} sana={sana} />}
    </>
  );
}

interface SummaMaydonProps {
  /** The raw text; the form reads it with `summaTiyin`. */
  xom: string;
  onChange: (xom: string) => void;
  xato?: boolean;
  yorliq?: string;
  avtoFokus?: boolean;
  /** For `summagaFokus`. */
  ref?: Ref<Kiritish>;
}

export function SummaMaydon({ yorliq = "Miqdor", ...maydon }: SummaMaydonProps) {
  return <PulSummaKiritish {...maydon} korinish="forma" yorliq={yorliq} a11y={yorliq} />;
}

export interface PulTanlovVariant {
  id: string;
  matn: string;
  izoh?: string | null;
  /** In place of an icon. */
  chap?: ReactNode;
  /** A picture of the app's own set. */
  belgi?: IkonkaId;
  ikonka?: GlifNomi;
}

interface TanlovProps extends Omit<PulTanlovVaragiProps, "variantlar"> {
  variantlar: readonly PulTanlovVariant[];
}

const belgisi = ({ belgi, ikonka }: PulTanlovVariant): PulIkonkaTuri | undefined =>
  belgi ? { registr: belgi } : ikonka && { mci: ikonka };

/** The pick sheet of the money forms. */
export function PulTanlov({ variantlar, ...varaq }: TanlovProps) {
  const royxat = variantlar.map((v) => ({
    id: v.id,
    nom: v.matn,
    izoh: v.izoh ?? null,
    chap: v.chap,
    ikonka: belgisi(v),
  }));
  return <PulTanlovVaragi {...varaq} variantlar={royxat} />;
}
