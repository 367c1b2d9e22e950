import { type ReactElement, useState } from "react";
import { klaviatura } from "@/platform/klaviatura";
import { useJoyYuborishi, useOrqagaQoriqchi } from "@/ui/nav/nav";
import { PulTasdiqMazmun, type PulTasdiqMazmunProps, PulTasdiqVaraq } from "./PulTasdiqVaraq";

export const CHIQISH_SARLAVHA = "Kiritilganlar saqlanmasinmi?";
export const CHIQISH_IZOH = "Chiqsangiz, kiritilgan maʻlumotlar yoʻqoladi.";

/** What the question before leaving a form says. */
export interface TarkMatnlari {
  sarlavha: string;
  izoh: string;
  /** The button that leaves. */
  ketish: string;
}

const TARK_MATNLARI: TarkMatnlari = { sarlavha: CHIQISH_SARLAVHA, izoh: CHIQISH_IZOH, ketish: "Chiqish" };

/** Runs an action that leaves a form: at once, or after the question while something was typed. */
export type Tark = (amal: () => void, matnlar?: TarkMatnlari) => void;

interface TarkQoriqchisi {
  tark: Tark;
  ochiq: boolean;
  /** The question as a sheet; the page draws it. */
  oyna: ReactElement;
  /** The same for a form that stands in a sheet itself; null while nothing is asked. */
  mazmun: ReactElement | null;
}

/**
 * The question before `iflos` input is dropped. The hardware back button asks it too, for `ortga`. What is on its way
 * isn't dropped: then nothing is asked.
 */
export function useTarkQoriqchisi(
  iflos: boolean,
  ortga: () => void,
  matnlari: TarkMatnlari = TARK_MATNLARI,
): TarkQoriqchisi {
  // Closed it keeps its words: the sheet shows them while it slides out
  const [savol, setSavol] = useState({ ochiq: false, amal: ortga, matnlar: matnlari });
  const sora = (amal: () => void, matnlar: TarkMatnlari) => {
    klaviatura.yashir();
    setSavol({ ochiq: true, amal, matnlar });
  };
  const { yuborilmoqdami } = useJoyYuborishi();
  const tark: Tark = (amal, matnlar = matnlari) =>
    iflos && !yuborilmoqdami() ? sora(amal, matnlar) : amal();
  useOrqagaQoriqchi(
    iflos
      ? () => {
          tark(ortga);
          return true;
        }
      : null,
  );

  const { ochiq } = savol;
  const { sarlavha, izoh, ketish } = savol.matnlar;
  const qol = () => setSavol({ ...savol, ochiq: false });
  const tasdiq: PulTasdiqMazmunProps = {
    izoh,
    asosiy: { matn: "Davom etish", onPress: qol },
    ikkilamchi: {
      matn: ketish,
      xavfli: true,
      onPress: () => {
        qol();
        savol.amal();
      },
    },
    xavfsiz: "asosiy",
  };
  return {
    tark,
    ochiq,
    oyna: <PulTasdiqVaraq {...tasdiq} korinadi={ochiq} sarlavha={sarlavha} onYop={qol} />,
    mazmun: ochiq ? <PulTasdiqMazmun {...tasdiq} sarlavha={sarlavha} /> : null,
  };
}

export interface ChiqishQoriqchiQiymati extends Omit<TarkQoriqchisi, "tark"> {
  /** For the header's capsule. */
  yop: () => void;
}

/**
 * The exit guard of a form with a frame of its own; `PulFormaSahifa` brings one.
 *
 *     const chiqish = useChiqishQoriqchi(nom.trim() !== "", orqaga);
 *     // bekor={{ onPress: chiqish.yop }} in the header, {chiqish.oyna} in the page
 *
 * After a save the page leaves through the navigator, which asks nothing.
 */
export function useChiqishQoriqchi(
  iflos: boolean,
  onChiqish: () => void,
  izoh: string = CHIQISH_IZOH,
): ChiqishQoriqchiQiymati {
  const { tark, ...qolgani } = useTarkQoriqchisi(iflos, onChiqish, { ...TARK_MATNLARI, izoh });
  return { ...qolgani, yop: () => tark(onChiqish) };
}
