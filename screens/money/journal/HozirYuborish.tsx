import { NAVBAT_TUGMA_HOZIR_URINISH, NAVBAT_TUGMA_ULANISH_KUTISH } from "@/queue/matnlar";
import type { YuborilmaganQator } from "@/queue/qatorlar";
import { navbatHozirYuborishOchiqmi } from "@/queue/royxatMatni";
import { useNavbatHolati } from "@/queue/useNavbat";
import { PulCta } from "@/ui/money/tugmalar";

/** Starts a run of the whole queue at once. */
export function HozirYuborish(p: { qatorlar: readonly YuborilmaganQator[]; qayta: () => void }) {
  const { oflayn, band } = useNavbatHolati();
  return (
    <PulCta
      matn={oflayn ? NAVBAT_TUGMA_ULANISH_KUTISH : NAVBAT_TUGMA_HOZIR_URINISH}
      ochiq={navbatHozirYuborishOchiqmi(p.qatorlar, oflayn)}
      band={band}
      onPress={p.qayta}
    />
  );
}
