import type { MeyorRangi } from "@/domain/core/turlar";
import type { RangNomi } from "@/ui/theme/tokenlar";

interface Ranglar {
  fon: RangNomi;
  matn: RangNomi;
  ajratgich: RangNomi;
}

const RANGLAR: Partial<Record<MeyorRangi, Ranglar>> = {
  qizil: { fon: "yomonYumshoq", matn: "yomon", ajratgich: "yomon" },
  sariq: { fon: "ogohYumshoq", matn: "ogohMatn", ajratgich: "ogoh" },
  yashil: { fon: "yaxshiYumshoq", matn: "yaxshiMatn", ajratgich: "yaxshi" },
};
const ODDIY: Ranglar = { fon: "urguYumshoq", matn: "matn", ajratgich: "urguDoira" };

/** How a temperature stands against the norm, in colours. */
export const haroratRangi = (holat: MeyorRangi | null): Ranglar => (holat && RANGLAR[holat]) ?? ODDIY;
