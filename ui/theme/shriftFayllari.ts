/** The app carries its text fonts in it: Android knows each by its file's name, and there is nothing to load. */
export const matnShriftlari: Record<string, number> = {};
