import type { ToifaBoshqaruvi } from "@/domain/trade/toifaBoshqaruvi";

/** GET "/xarajat/katalog": what the expense and wage forms choose from. */
export interface XarajatKatalogi {
  toifalar: XarajatToifaGuruhi[];
  /** Ids of the sub-categories in frequent use. */
  kop: string[];
  boglar: XarajatBogi[];
  kassalar: { id: string; nom: string; qoldiqTiyin: number | null }[];
  hamkorlar: { id: string; nom: string }[];
  odamlar: { id: string; ism: string }[];
  /** Hidden categories. */
  yashirinSoni: number;
}

export interface XarajatToifaGuruhi {
  id: string;
  nom: string;
  /** The group of wages. */
  oylikmi: boolean;
  quyi: { id: string; nom: string; templateKey: string | null; ikonka: string | null }[];
}

/** What an expense belongs to. */
export interface XarajatBogi {
  turi: "UMUMIY" | "BROYLER" | "PODA";
  id?: string;
  nom: string;
  podaTuri?: string;
}

/** GET "/xarajat/toifa-sozlash": the farm's top categories, hidden ones included. */
export type ToifaSozlashJavobi = Pick<ToifaBoshqaruvi, "toifalar">;
export type ToifaSozlamasi = ToifaBoshqaruvi["toifalar"][number];
