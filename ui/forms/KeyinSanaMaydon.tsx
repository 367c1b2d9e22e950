import type { SanaKalit } from "@/domain/core/turlar";
import type { Belgi } from "@/ui/kit/turlar";
import { SanaMaydon } from "./SanaMaydon";
import { TanlovMaydon } from "./TanlovMaydon";
import type { SanaMaydonProps } from "./turlar";

interface Props extends SanaMaydonProps {
  /** The day that it opens with once the user wants a date. */
  taklif: () => SanaKalit;
  tanlashMatni?: string;
  placeholder?: string;
  belgi?: Belgi;
}

/** A date that stays open until the user decides to give one. */
export function KeyinSanaMaydon({
  taklif,
  tanlashMatni = "Sanani tanlash",
  placeholder = "Tanlanmagan",
  belgi = "calendar.accent",
  ...maydon
}: Props) {
  if (maydon.qiymat) return <SanaMaydon {...maydon} />;
  return (
    <TanlovMaydon
      sarlavha={maydon.sarlavha}
      majburiy={maydon.majburiy}
      tushuntirish={maydon.tushuntirish}
      belgi={belgi}
      placeholder={placeholder}
      variantlar={[{ id: "sana", matn: tanlashMatni }]}
      tanlangan={null}
      onTanla={() => maydon.onChange(taklif())}
    />
  );
}
