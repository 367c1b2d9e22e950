import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { type MeyorTolishi, meyorTolishi, meyorTolishiKeyin } from "@/domain/core/meyorHolati";
import { sonMatn } from "@/domain/core/son";
import type { MeyorRangi } from "@/domain/core/turlar";
import type { TemaRanglari } from "@/ui/theme/tokenlar";

/** How far the day fills its norm, now and with the value that is being typed. */
export interface MeyorQatori {
  matn: string;
  tolish: MeyorTolishi;
  keyin: MeyorTolishi | null;
}

export function meyorChizigi(
  bolim: AnalitikaBolimi,
  jami: number | null,
  yozilayotgan: number | null,
  meyor: number | null,
  birlik: string,
): MeyorQatori | null {
  const tolish = meyorTolishi(bolim, jami, meyor);
  if (meyor == null || tolish == null) return null;
  return {
    // a small flock's norm of deaths is less than one bird a day
    matn: `me'yor ${sonMatn(meyor, meyor < 1 ? 1 : 0)} ${birlik}`,
    tolish,
    keyin: meyorTolishiKeyin(bolim, jami, yozilayotgan, meyor),
  };
}

export function meyorHolatRangi(r: TemaRanglari, holat: MeyorRangi | null): string {
  switch (holat) {
    case "yashil":
      return r.yaxshi;
    case "sariq":
      return r.ogoh;
    case "qizil":
      return r.yomon;
    default:
      return r.urgu;
  }
}
