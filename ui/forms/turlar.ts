import type { ReactNode } from "react";
import type { KeyboardTypeOptions } from "react-native";
import type { DavrKalit, KalitNom, SanaKalit } from "@/domain/core/turlar";
import type { TanlovOynasiProps, TanlovVarianti } from "@/ui/kit/oynaTurlari";
import type { Belgi } from "@/ui/kit/turlar";

// Properties of the form fields and choice controls.

interface MaydonAsosi {
  sarlavha: string;
  /** Marks the label; the form itself checks that a value is there. */
  majburiy?: boolean;
  /** Opens an explanation from the label. */
  tushuntirish?: string;
}

export interface MatnMaydonProps extends MaydonAsosi {
  qiymat: string;
  onChange: (matn: string) => void;
  belgi?: Belgi;
  placeholder?: string;
  klaviatura?: KeyboardTypeOptions;
  kopQator?: boolean;
  xato?: string | null;
  maxUzunlik?: number;
  maxfiy?: boolean;
  /** Sent as it is, and perhaps in force already: nothing more can be typed. */
  qotgan?: boolean;
  onBlur?: () => void;
}

export interface SonMaydonProps extends MaydonAsosi {
  /** As typed, without blanks; `maydonniOqi` reads it. */
  qiymat: string;
  onChange: (xom: string) => void;
  /** Decimals allowed. */
  kasr: number;
  /** Zero is refused here: the field says so, where the form would only stay closed. */
  musbat?: boolean;
  birlik?: string;
  /** Entered earlier: shown in place of the input. */
  oldingi?: string | null;
  belgi?: Belgi;
  xato?: string | null;
  onBlur?: () => void;
  onBelgiPress?: () => void;
  belgiYorliq?: string;
  onKiritishPress?: () => void;
  onKalkPress?: () => void;
  kalkYorliq?: string;
}

/** Shows its own error for a bad time unless `xato` is given, null included. */
export type VaqtMaydonProps = MatnMaydonProps;

export interface SanaMaydonProps extends MaydonAsosi {
  /** Empty or null while no date is chosen. */
  qiymat: SanaKalit | null;
  onChange: (sana: SanaKalit) => void;
  engErta?: SanaKalit;
  engKech?: SanaKalit;
  belgisiz?: boolean;
}

export interface TanlovMaydonProps extends MaydonAsosi {
  variantlar: TanlovVarianti[];
  tanlangan: string | null;
  onTanla: (id: string) => void;
  belgi?: Belgi;
  placeholder?: string;
  xato?: string | null;
  ochiq?: boolean;
  yorliqsiz?: boolean;
  /** After the options, whatever they are. */
  amal?: TanlovOynasiProps["amal"];
}

export interface OqishMaydonProps {
  sarlavha: string;
  qiymat: string;
  belgi?: Belgi;
  birlik?: string;
  tushuntirish?: string;
}

export interface KartadaMaydonProps {
  belgi: Belgi;
  children?: ReactNode;
}

interface TanlovAsosi<K extends string> {
  variantlar: readonly KalitNom<K>[];
  tanlangan: K | null;
  onTanla: (kalit: K) => void;
}

export interface ChiplarProps<K extends string = string> extends TanlovAsosi<K> {
  ochiqmi?: (kalit: K) => boolean;
}
export interface SegmentTanlovProps<K extends string = string> extends TanlovAsosi<K> {
  katta?: boolean;
}
export type UrguSegmentProps<K extends string = string> = TanlovAsosi<K>;

export interface TablarProps<K extends string = string> extends TanlovAsosi<K> {
  variantlar: readonly (KalitNom<K> & { uzoqBosiladi?: boolean })[];
  yumshoq?: boolean;
  onYop?: (kalit: K) => void;
  onUzoq?: (kalit: K) => void;
  /** After the last tab. */
  oxiri?: ReactNode;
}

export interface UlagichProps {
  qiymat: boolean;
  onChange: (yoqilgan: boolean) => void;
  nofaol?: boolean;
  yorliq?: string;
}

export interface BelgiKatakProps {
  belgilangan: boolean;
  onChange: (belgilangan: boolean) => void;
  children?: ReactNode;
}

export interface QidiruvMaydonProps {
  qiymat: string;
  onChange: (matn: string) => void;
  placeholder?: string;
}

export interface DavrOraligiMaydonProps {
  dan: SanaKalit;
  gacha: SanaKalit;
  bugun: SanaKalit;
  onChange: (dan: SanaKalit, gacha: SanaKalit) => void;
  vaqtMintaqasi?: string;
}

export interface HisobKartaProps {
  sarlavha: string;
  qiymat: string;
  belgi?: Belgi;
  fon?: "asosiy" | "axborot" | "muvaffaqiyat" | "oq";
  katta?: boolean;
  tushuntirish?: string;
}

export interface KassaMinusOgohiProps {
  kassalar: readonly { id: string; qoldiqTiyin?: number | null }[];
  kassaId: string | null;
  summaTiyin: number | null;
  /** Of the payment, where it isn't today's. */
  sana?: SanaKalit | null;
}

/** Of `DavrTanlov` and `DavrChip`. */
export interface DavrTanlovProps {
  bugun: SanaKalit;
  /** The chosen month. */
  davr: DavrKalit;
  onTanla: (davr: DavrKalit) => void;
}
