/** For browsers only; the phone's build has the fonts in it. */
export const matnShriftlari: Record<string, number> = {};
export const ikonkaShriftlari: Record<string, number> = {};
