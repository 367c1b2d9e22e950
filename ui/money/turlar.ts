import type kodlar from "@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json";
import type { KalitNom } from "@/domain/core/turlar";
import type { GlifNomi } from "@/ui/icons/glif";
import type { IkonkaId } from "@/ui/icons/ikonkalar";

export type PulTon = "urgu" | "urguTola" | "yaxshi" | "yomon" | "ogoh" | "info" | "axborot" | "kul";

/** A glyph of the outline font. */
export type PulGlifNomi = keyof typeof kodlar;

/** A glyph of the outline font, one of the kit's own font, or a picture of the app's set. */
export type PulIkonkaTuri = PulGlifNomi | { mci: GlifNomi } | { registr: IkonkaId };

export type PulMatnQismi = string | { matn: string; qalin?: boolean; urgu?: boolean };
/** A text with parts that stand out. */
export type PulQismliMatn = string | readonly PulMatnQismi[];

/** An option of a segmented control or of a row of chips. */
export type PulVariant<K extends string = string> = KalitNom<K> & {
  a11y?: string;
  /** Chips only: a count badge. */
  soni?: number;
  /** Chips only: opens a picker. */
  pastga?: boolean;
};

/** A row of a summary card. */
export interface PulJamlanmaQatori {
  yorliq: string;
  /** Without its unit. */
  summa: string;
  izoh?: string | null;
  birliksiz?: boolean;
  jami?: boolean;
  rang?: string;
  /** The whole row as it is spoken, where the written amount is shortened or hidden. */
  a11y?: string;
}
