import { createContext, type ReactNode } from "react";

/** The PIN lock's privacy cover: a modal window lies above the app's own cover, so it draws this one itself. */
export const YopqichKontekst = createContext<ReactNode>(null);
