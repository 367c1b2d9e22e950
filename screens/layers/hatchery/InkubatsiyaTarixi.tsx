import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { InkubatsiyaBolimi } from "./InkubatsiyaBolimi";
import { useInkubatsiya } from "./useInkubatsiya";

const SARLAVHA = "Amallar va tarix";

/** Everything else that can be done with a setting, and what has been. */
export function InkubatsiyaTarixi({ batchId }: { batchId: string }) {
  const yuklash = useInkubatsiya(batchId);
  const k = yuklash.data;
  return (
    <Sahifa ichki sarlavha={k ? `${k.partiya.kod} · ${SARLAVHA}` : SARLAVHA}>
      {k ? (
        <InkubatsiyaBolimi ixcham k={k} batchId={batchId} />
      ) : (
        <YuklashTanasi {...yuklashHolati(yuklash)} />
      )}
    </Sahifa>
  );
}
