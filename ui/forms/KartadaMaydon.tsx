import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { RasmliQuti } from "@/ui/kit/RasmliQuti";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import type { KartadaMaydonProps } from "./turlar";

/** A card with a picture beside one or more fields. */
export function KartadaMaydon({ belgi, children }: KartadaMaydonProps) {
  const { r } = useTema();
  return (
    <RasmliQuti
      rasm={<BelgiChiz belgi={belgi} olcham={44} />}
      style={{
        paddingVertical: oraliq.sm,
        borderWidth: 1,
        backgroundColor: r.karta,
        borderColor: r.chiziq,
      }}
    >
      {children}
    </RasmliQuti>
  );
}
