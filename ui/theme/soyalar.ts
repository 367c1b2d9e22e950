import type { TemaRejimi } from "./ranglar";

/** In the toolkit's own property names, so that a style can spread it. */
export interface Soya {
  shadowColor: string;
  shadowOpacity: number;
  shadowRadius: number;
  shadowOffset: { width: number; height: number };
  elevation: number;
}

function soyaYasa(rang: string, shaffof: number, radius: number, past: number, elevation: number): Soya {
  return {
    shadowColor: rang,
    shadowOpacity: shaffof,
    shadowRadius: radius,
    shadowOffset: { width: 0, height: past },
    elevation,
  };
}

/** Dark mode sets cards apart by their border alone. */
const soyasiz = soyaYasa("#000000", 0, 0, 0, 0);

export const temaSoya: Record<TemaRejimi, { karta: Soya }> = {
  yorug: { karta: soyaYasa("#14213D", 0.035, 6, 2, 2) },
  qorongi: { karta: soyasiz },
};
export const amalPlitkaSoya: Record<TemaRejimi, Soya> = {
  yorug: soyaYasa("#1E7F57", 0.16, 14, 6, 4),
  qorongi: soyasiz,
};
export const xaridPlitkaSoya: Record<TemaRejimi, Soya> = {
  yorug: soyaYasa("#121A2B", 0.08, 12, 4, 3),
  qorongi: soyasiz,
};
export const soya = { karta: soyaYasa("#102340", 0.035, 6, 2, 2) };
