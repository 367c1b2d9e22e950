/*
 * Shows its children beside a link glyph on the theme's soft information background; RasmliQuti
 * does the layout, and only the colours are chosen here.
 */
import type { ReactNode } from "react";
import { useTema } from "@/ui/theme/tema";
import { Glif } from "./Glif";
import { RasmliQuti } from "./RasmliQuti";

/** Says what one setting has done to another. */
export function AxborotKarta({ children }: { children: ReactNode }) {
  const { r } = useTema();
  return (
    <RasmliQuti
      rasm={<Glif nom="link-variant" olcham={22} rang={r.axborot} />}
      style={{ backgroundColor: r.axborotYumshoq }}
    >
      {children}
    </RasmliQuti>
  );
}
