import type { KassaJavobi } from "@/data/money/javoblar";
import { hisobVariant } from "@/ui/money/formaHisobi";
import { PulTanlov } from "@/ui/money/formaQismlari";
import { type KeshHolati, qoldiqIzohi } from "@/ui/money/keshHolati";

interface Props {
  korinadi: boolean;
  sarlavha: string;
  hisoblar: readonly KassaJavobi[];
  tanlangan: string | null;
  /** Of the load that the balances come from. */
  k: KeshHolati;
  onTanla: (id: string) => void;
  onYop: () => void;
}

/** Chooses an account by its name and balance. */
export function HisobVaragi({ hisoblar, k, onTanla, onYop, ...varaq }: Props) {
  return (
    <PulTanlov
      {...varaq}
      variantlar={hisoblar.map((h) => hisobVariant(h, qoldiqIzohi(h.qoldiqTiyin, k)))}
      onTanla={(id) => {
        onTanla(id);
        onYop();
      }}
      onYop={onYop}
    />
  );
}
