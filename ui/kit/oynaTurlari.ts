import type { ReactNode } from "react";
import type { ModalProps } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";
import type { Belgi } from "./turlar";

// Properties of the kit's windows: sheets, pickers and the confirm dialog.

export type TemaModalProps = ModalProps;

export interface VaraqBezagi {
  /** Behind the content. */
  orqa?: ReactNode;
  /** Least free height above the sheet. */
  tepaMin?: number;
  tutqich?: string;
  radius?: number;
}

export interface VaraqProps {
  korinadi: boolean;
  onYop: () => void;
  sarlavha?: string;
  ostki?: string;
  katta?: boolean;
  fon?: string;
  bezak?: VaraqBezagi;
  children?: ReactNode;
  cta?: ReactNode;
}

export interface TanlovVarianti {
  id: string;
  matn: string;
  izoh?: string | null;
  belgi?: Belgi;
  ikonka?: GlifNomi;
  /** Drawn at the left in place of a picture. */
  chap?: ReactNode;
}

export interface TanlovOynasiProps {
  korinadi: boolean;
  sarlavha: string;
  variantlar: TanlovVarianti[];
  tanlangan: string | null;
  onTanla: (id: string) => void;
  onYop: () => void;
  /** An extra row after the options. */
  amal?: { matn: string; onPress: () => void };
}

export interface KopTanlovOynasiProps {
  korinadi: boolean;
  sarlavha: string;
  ostki?: string;
  variantlar: Omit<TanlovVarianti, "chap">[];
  tanlangan: string[];
  onTanla: (idlar: string[]) => void;
  onYop: () => void;
  pastIzoh?: string;
  /** How many must stay chosen. */
  kamida?: number;
}

export interface TasdiqQatori {
  belgi: Belgi;
  /** Also the row's key: the labels of one dialog differ. */
  sarlavha: string;
  qiymat: string;
  urgu?: boolean;
  xavfli?: boolean;
}

export interface TasdiqOynasiProps {
  korinadi: boolean;
  /** Names the action. */
  amal: string;
  qatorlar: TasdiqQatori[];
  tasdiqMatni?: string;
  bekorMatni?: string;
  /** The dialog stays busy until the promise has ended. */
  onTasdiq: () => unknown;
  onBekor: () => void;
  xato?: string | null;
  xavfli?: boolean;
  /** Draws a large sheet in place of the dialog. */
  varaq?: { ikonka: GlifNomi; ostki?: string; izoh?: string };
  amalBelgi?: Belgi;
}

export interface OflaynChiqish {
  /** Starts a sign-out; online the screen goes on with its own next step. */
  boshla: (davom: () => void) => void;
  /** The rows of the screen's own confirmation: what the sign-out does, and what hasn't left the phone yet. */
  qatorlar: (tasir: string) => TasdiqQatori[];
  /** The sheet, to be placed among the screen's content. */
  varaq: ReactNode;
}
