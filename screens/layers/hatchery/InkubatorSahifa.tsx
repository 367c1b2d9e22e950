/*
 * Loads one setting and chooses its page by stage: until bosqich is NATIJA the progress page is
 * shown, after that the result and the incubation section. With no data yet, the loading body
 * appears inside the same frame.
 */
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { InkubatorTafsiloti } from "./InkubatorTafsiloti";
import { InkubatsiyaBolimi } from "./InkubatsiyaBolimi";
import { InkubatsiyaJarayoniSahifa } from "./InkubatsiyaJarayoniSahifa";
import { jarayonSsot } from "./jarayon";
import { useInkubatsiya } from "./useInkubatsiya";

/** One setting of eggs: its progress while it is in the machines, then what hatched. */
export function InkubatorSahifa({ batchId }: { batchId: string }) {
  const yuklash = useInkubatsiya(batchId);
  const { data, holat, qayta } = yuklash;
  // Stays null unless the load failed, so old data can remain on screen beneath an error card.
  const xato = holat === "xato" ? (yuklash.xato ?? "Xato") : null;
  // The progress page brings its own frame, so it is returned here instead of being nested in the
  // Sahifa below.
  if (data && data.jarayon.bosqich !== "NATIJA")
    return <InkubatsiyaJarayoniSahifa k={jarayonSsot(data)} batchId={batchId} xato={xato} qayta={qayta} />;
  return (
    <Sahifa ichki sarlavha="Inkubator">
      {data ? (
        <>
          {xato != null && <XatoKarta xabar={xato} onQayta={qayta} />}
          <InkubatorTafsiloti k={data} batchId={batchId} />
          <InkubatsiyaBolimi k={data} batchId={batchId} />
        </>
      ) : (
        <YuklashTanasi {...yuklashHolati(yuklash)} />
      )}
    </Sahifa>
  );
}
