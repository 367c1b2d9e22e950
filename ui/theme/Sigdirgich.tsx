import type { ComponentType, ReactNode } from "react";

/** Null: the phone shrinks a text to its line by itself. */
export const Sigdirgich = null as ComponentType<{ matn: ReactNode; engKichik?: number }> | null;
