/** The app carries its fonts in it: Android knows each by its name, and there is nothing to load. */
export const matnShriftlari: Record<string, number> = {};
export const ikonkaShriftlari: Record<string, number> = {};
