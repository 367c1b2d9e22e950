import type { MeyorRangi } from "@/domain/core/turlar";
import type { TemaRanglari } from "@/ui/theme/ranglar";

type Holat = MeyorRangi | null | undefined;

export interface UstunPalitrasi {
  /** The section's full colour. */
  to: string;
  pastel: string;
  trek: string;
}

export function ustunPalitrasi(r: TemaRanglari, bolim: string): UstunPalitrasi {
  switch (bolim) {
    case "yem":
      return { to: r.ustunYemTo, pastel: r.ustunYemPastel, trek: r.ustunYemTrek };
    case "suv":
      return { to: r.ustunSuvTo, pastel: r.ustunSuvPastel, trek: r.ustunSuvTrek };
    case "harorat":
      return { to: r.ustunHarTo, pastel: r.ustunHarPastel, trek: r.ustunHarTrek };
    case "vazn":
      return { to: r.ustunVaznTo, pastel: r.ustunVaznPastel, trek: r.ustunVaznTrek };
    default:
      return { to: r.ustunNobTo, pastel: r.ustunNobPastel, trek: r.ustunNobTrek };
  }
}

/** The colour that a bad day has in every chart; null for the others. */
export function grafikHolatRangi(r: TemaRanglari, holat: Holat): string | null {
  return holat === "sariq" ? r.grafikOgoh : holat === "qizil" ? r.grafikYomon : null;
}

/** The dot of a weighing. */
export function vaznNuqtaRangi(r: TemaRanglari, holat: Holat, zaxira: string): string {
  if (holat === "yashil") return r.grafikMeyor;
  if (holat === "kulrang") return r.ustunNobTo;
  return grafikHolatRangi(r, holat) ?? zaxira;
}

/** Today beats a bad day, and a bad day beats the selection. */
export function ustunTuri(
  kun: { bugunmi: boolean; holat: Holat },
  tanlanganmi: boolean,
): "bugun" | "holat" | "tanlangan" | "oddiy" {
  if (kun.bugunmi) return "bugun";
  if (kun.holat === "sariq" || kun.holat === "qizil") return "holat";
  return tanlanganmi ? "tanlangan" : "oddiy";
}
