import ionKodlari from "@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json";
import mciKodlari from "@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json";
import type { GlifNomi } from "@/ui/icons/glif";
import type { PulGlifNomi, PulIkonkaTuri } from "@/ui/money/turlar";

/** A glyph of one of the two icon fonts. The server may name one that neither has. */
export interface ChiqimIkonkasi {
  toplam: "ion" | "mci";
  nom: string;
}

const ion = (nom: PulGlifNomi): ChiqimIkonkasi => ({ toplam: "ion", nom });
const mci = (nom: GlifNomi): ChiqimIkonkasi => ({ toplam: "mci", nom });

export const CHIQIM_IKONKA_UMUMIY = ion("pricetag-outline");

const GURUH_IKONKALARI: Readonly<Record<string, ChiqimIkonkasi>> = {
  YETKAZIB_BERUVCHI: mci("truck-outline"),
  XODIM: ion("people-outline"),
  MIJOZGA_QAYTARILDI: ion("return-down-back-outline"),
  EGA_OLDI: ion("person-circle-outline"),
  EGA_QARZI_QAYTARILDI: ion("swap-horizontal-outline"),
  KASSA_KAMOMAD: ion("alert-circle-outline"),
  TASNIFLANMAGAN: ion("help-circle-outline"),
  BOSHQA: ion("layers-outline"),
};

/** Names that the server may send, by the glyph that stands for them. */
const TAXALLUSLAR: readonly [ChiqimIkonkasi, readonly string[]][] = [
  [mci("truck-outline"), ["truck", "truck-outline", "truck-delivery", "truck-delivery-outline"]],
  [
    ion("people-outline"),
    ["people", "people-outline", "account-group", "account-group-outline", "account-hard-hat"],
  ],
  [ion("person-outline"), ["account"]],
  [ion("flash-outline"), ["flash", "flash-outline"]],
  [ion("bulb-outline"), ["lightbulb", "lightbulb-outline"]],
  [ion("water-outline"), ["water"]],
  [ion("flame-outline"), ["fire"]],
  [mci("gas-station-outline"), ["fuel"]],
  [ion("ellipsis-horizontal"), ["dots-horizontal", "ellipsis-horizontal"]],
  [ion("layers-outline"), ["layers-outline"]],
  [ion("cash-outline"), ["cash", "account-cash"]],
  [ion("library-outline"), ["bank"]],
  [ion("construct-outline"), ["wrench", "tools"]],
  [ion("medkit-outline"), ["medical-bag", "pill"]],
  [ion("call-outline"), ["phone"]],
  [ion("pricetag-outline"), ["tag-outline"]],
];
const TAXALLUS = new Map(TAXALLUSLAR.flatMap(([ikonka, nomlar]) => nomlar.map((nom) => [nom, ikonka])));

export const ikonkaBormi = ({ toplam, nom }: ChiqimIkonkasi): boolean =>
  Object.hasOwn(toplam === "ion" ? ionKodlari : mciKodlari, nom);

/** The picture of a group of payments: the server's own where a font has it, else that of the group's kind. */
export function chiqimIkonkasi(
  kalit: string,
  ikonka: string | null | undefined,
  bormi: (tavsif: ChiqimIkonkasi) => boolean = () => false,
): ChiqimIkonkasi {
  const guruhniki = Object.hasOwn(GURUH_IKONKALARI, kalit) ? GURUH_IKONKALARI[kalit] : undefined;
  const nom = ikonka?.trim();
  if (kalit !== "BOSHQA" && nom) {
    const taxallus = TAXALLUS.get(nom);
    if (taxallus) return taxallus;
    const topilgan = (["ion", "mci"] as const).map((toplam) => ({ toplam, nom })).find(bormi);
    if (topilgan) return topilgan;
  }
  return guruhniki ?? CHIQIM_IKONKA_UMUMIY;
}

export function chiqimBelgisi(kalit: string, ikonka: string | null | undefined): PulIkonkaTuri {
  const { toplam, nom } = chiqimIkonkasi(kalit, ikonka, ikonkaBormi);
  return toplam === "ion" ? (nom as PulGlifNomi) : { mci: nom as GlifNomi };
}

/** Payments that nobody has sorted yet. */
export const chiqimOgohmi = (kalit: string): boolean => kalit === "TASNIFLANMAGAN";
