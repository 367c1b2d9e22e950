import { createContext } from "react";

/** Holds the carousel around a chart still (true) or lets it go; null where there is none. */
export const SurishQulfi = createContext<((qulf: boolean) => void) | null>(null);
