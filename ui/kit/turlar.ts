import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import type { NavbatsizAmal } from "@/ui/queue/navbatsizAmallar";
import type { RangNomi } from "@/ui/theme/tokenlar";

// Properties of the kit's components. A name means the same everywhere: `belgi` is an icon id or an emoji,
// `grafik` an icon id, `ochiq` false the closed look, `onYop` closes what the caller shows with `korinadi`.

/** An icon id, or any other text, which is drawn as it is (an emoji). */
export type Belgi = IkonkaId | (string & {});
type Uslub = StyleProp<ViewStyle>;

export interface KartaProps {
  children?: ReactNode;
  style?: Uslub;
}

export interface AsosiyTugmaProps {
  matn: string;
  onPress: () => void;
  ikonka?: GlifNomi;
  grafik?: IkonkaId;
  ochiq?: boolean;
  yuklanmoqda?: boolean;
  /** A chevron at the right. */
  ongBelgi?: boolean;
  xavfli?: boolean;
  /** A count badge; 0 shows none. */
  sanoq?: number;
  ixcham?: boolean;
  boshlangichFokus?: boolean;
  /** Closed, with the reason below, while this kind of action can't be sent. */
  navbatsiz?: NavbatsizAmal;
}

export interface XavfliTugmaProps {
  matn: string;
  onPress: () => void;
  yuklanmoqda?: boolean;
}

export interface AmalKartasiProps {
  belgi?: Belgi;
  /** Wins over `belgi`. */
  ikonka?: Belgi;
  matn: string;
  onPress: () => void;
  ochiq?: boolean;
  izoh?: string;
  kundalik?: boolean;
  ochirish?: boolean;
  navbatsiz?: NavbatsizAmal;
}

export interface HolatChizigiProps {
  turi: "muvaffaqiyat" | "axborot" | "ogohlantirish";
  matn: string;
  belgi?: Belgi;
  ikonka?: IkonkaId;
  onPress?: () => void;
  oxiri?: ReactNode;
  belgisiz?: boolean;
  ixcham?: boolean;
}

export interface GuruhKartaProps {
  sarlavha?: string;
  children?: ReactNode;
  style?: Uslub;
}

export interface GuruhQatoriProps {
  ikonka?: GlifNomi;
  chap?: ReactNode;
  sarlavha: string;
  izoh?: string | null;
  qiymat?: string | null;
  ong?: ReactNode;
  /** What `ong` shows, for a screen reader. */
  ongYorliq?: string;
  onPress?: () => void;
  /** The first row draws no line above itself. */
  birinchi?: boolean;
  sarlavhaQalin?: boolean | "orta";
  ajratgichChap?: number;
  qiymatQoyuq?: boolean;
  tanlangan?: boolean;
  sarlavhaSatr?: number;
  /** 0 shows it whole. */
  izohSatr?: number;
  ostida?: ReactNode;
  ochiq?: boolean;
}

export interface QatorElementiProps {
  belgi?: Belgi;
  /** Wins over `belgi`. */
  ikonka?: Belgi;
  nom: string;
  /** Null for a value that nobody has entered yet. */
  qiymat?: string | null;
  onPress?: () => void;
  oxirgi?: boolean;
  style?: Uslub;
  izoh?: string;
}

export interface OngUstunProps {
  /** Absent or null leaves the number out; 0 shows. */
  son?: string | number | null;
  nishon?: ReactNode;
  rang?: string;
  olcham?: number;
  sonYorliq?: string;
  kichraymasin?: boolean;
}

export interface JamiUstunProps {
  son: string;
  birlik?: string;
  tepa?: string;
  yorliq?: string;
  izoh?: string;
  rang?: string;
  izohRang?: string;
  olcham?: number;
  flex?: number;
  chiziq?: boolean;
  yashirin?: boolean;
}

export interface PlitkaProps {
  ikonka: IkonkaId;
  fon?: string;
}

export interface AvatarInitsialProps {
  ism: string;
  /** Picks the colour, so that a person keeps theirs. */
  kalit: string;
  olcham?: number;
  /** Path of a photo on the server. */
  rasm?: string | null;
  /** A picture on the phone. */
  uri?: string | null;
}
export type AvatarRangi = Extract<RangNomi, "binafsha" | "axborot" | "urgu">;

export interface XatoKartaProps {
  xabar: string;
  onQayta?: () => void;
}

export interface KeyingiBosqichProps {
  sarlavha: string;
  bandlar: string[];
  qurilmagan?: boolean;
}

export interface TanlagichTugmasiProps {
  belgi?: Belgi;
  matn: string;
  onPress: () => void;
}

export interface BoshHolatProps {
  belgi?: Belgi;
  ikonka?: GlifNomi;
  sarlavha: string;
  izoh?: string;
  yordam?: string;
  cta?: string;
  onCta?: () => void;
  /** False tells that the user may add nothing here, in place of the call to action. */
  ruxsat?: boolean;
}

export interface KartaQatorProps {
  belgi?: Belgi;
  /** Wins over `belgi`. */
  ikonka?: Belgi;
  sarlavha: string;
  qiymat?: string | null;
  /** A value at the right end of the row; null for one that nobody has entered yet. */
  ongQiymat?: string | null;
  izoh?: string | null;
  nishon?: ReactNode;
  onPress?: () => void;
  urgu?: "muvaffaqiyat";
  katta?: boolean;
  izohXavf?: boolean;
}

export interface NishonProps {
  matn: string;
  turi: "ogohlantirish" | "xato" | "axborot" | "muvaffaqiyat" | "neytral";
  birSatr?: boolean;
}

export interface XabarQatoriProps {
  matn: string;
  turi: "xato" | "ogoh" | "ok";
}
