/*
 * Defines what screens learn about updates and the context that brings it to them.
 */
import { createContext, useContext } from "react";
import type { VersiyaQarori } from "./qoidalar";

export interface YangilanishQiymati {
  /** A downloaded bundle waits. */
  otaTayyor: boolean;
  qaytaOch: () => void;
  versiya: VersiyaQarori;
  apkOch: () => void;
  /** Names the running version and bundle. */
  iz: string;
}

/**
 * Without a provider screens still work: no update is reported and both actions do nothing.
 */
export const YangilanishKonteksti = createContext<YangilanishQiymati>({
  otaTayyor: false,
  qaytaOch: () => {},
  versiya: { tur: "yoq" },
  apkOch: () => {},
  iz: "",
});

export const useYangilanish = (): YangilanishQiymati => useContext(YangilanishKonteksti);
