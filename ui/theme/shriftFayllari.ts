/** For browsers only; the phone's build has the fonts in it. */
export const matnShriftlari = {};
export const ikonkaShriftlari: Record<string, number> = {};
