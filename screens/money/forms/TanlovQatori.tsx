import { PulQatorForma, type PulQatorFormaProps } from "@/ui/money/PulQatorForma";

interface Props extends Pick<PulQatorFormaProps, "ikonka" | "yorliq" | "birinchi" | "onPress"> {
  /** Null while nothing is chosen. */
  qiymat: string | null | undefined;
}

/** A row that opens a picker. */
export function TanlovQatori({ qiymat, ...qator }: Props) {
  return <PulQatorForma {...qator} chevron qiymat={qiymat ?? "Tanlang"} qiymatKul={!qiymat} />;
}
