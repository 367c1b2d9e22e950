import type { GlifNomi } from "@/ui/icons/glif";
import { oraliq } from "@/ui/theme/tokenlar";

export const OCHIRISH_IKONKASI: GlifNomi = "trash-can-outline";

/** Side of a tile. */
export const PLITKA = 36;
/** For grouped rows that begin with a tile: the line between them starts under the text. */
export const AJRATGICH_CHAP = oraliq.lg + PLITKA + oraliq.md;

/** Layout of a row inside a grouped card. */
export const guruhQatorJoyi = {
  flexDirection: "row",
  alignItems: "center",
  gap: oraliq.md,
  minHeight: 56,
  paddingHorizontal: oraliq.lg,
  paddingVertical: oraliq.md,
} as const;
