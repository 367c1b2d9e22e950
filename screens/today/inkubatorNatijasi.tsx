/*
 * Builds the panel of a finished incubation: the result card, its warnings, then the ways the
 * chicks can leave. Whose chicks they are decides the rest, as a customer's can be handed over but
 * not sold. Both actions open under two conditions, a permission of their own and a distribution
 * that is still open.
 */
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useNavAmallar } from "@/ui/nav/nav";
import type { PanelBlok } from "@/ui/panel/KundalikPanel";
import { PanelAmal } from "@/ui/panel/PanelAmal";
import { ogohBloklari } from "@/ui/panel/PanelOgoh";
import { kundalikPanel } from "@/ui/theme/tokenlar";
import { NatijaKartasi, type NatijaProps, taqsimotOchiqmi } from "./NatijaKartasi";

const { inkubator } = kundalikPanel;

/** Once the chicks have hatched. */
export function natijaBloklari(k: InkubatsiyaKorinishi, batchId: string): PanelBlok[] {
  // Gives the action blocks one shared height; their keys must differ, as they stand in the same
  // list.
  const amal = (kalit: string, chiz: PanelBlok["chiz"]) => ({ kalit, h: inkubator.amal, chiz });
  return [
    { kalit: "natija", h: inkubator.natija, chiz: <NatijaKartasi k={k} batchId={batchId} /> },
    ...ogohBloklari("ogoh", k.natija.ogohlantirishlar, inkubator.maslahat, { ikkiQator: true }),
    amal("amal1", <Taqsimlash k={k} batchId={batchId} />),
    ...(k.mijozniki ? [] : [amal("amal2", <Sotish k={k} batchId={batchId} />)]),
  ];
}

/** A customer's chicks go back to the customer; the farm's own to its broiler batches. */
function Taqsimlash({ k, batchId }: NatijaProps) {
  const { och } = useNavAmallar();
  // The hook comes first in the condition. Placed after `&&` it would be skipped whenever the
  // distribution is closed, and React would lose the order of the hooks.
  const ochiq = useQator("inkubator.taqsimlash:taqsim") && taqsimotOchiqmi(k);
  return (
    <PanelAmal
      ikonka="chick"
      matn={k.mijozniki ? "Mijozga topshirish" : "Broyler partiyasiga"}
      ochiq={ochiq}
      izoh={k.mijozniki && ochiq ? "Jo'ja mijozniki — savdo emas" : undefined}
      onPress={() =>
        och({ nom: "taqsimlash", batchId, tur: k.mijozniki ? "MIJOZGA" : "BROYLER_PARTIYASIGA" })
      }
    />
  );
}

/**
 * Doesn't look at whose chicks they are: `natijaBloklari` leaves this block out for a customer's
 * batch, and another caller would have to do the same.
 */
function Sotish({ k, batchId }: NatijaProps) {
  const { och } = useNavAmallar();
  return (
    <PanelAmal
      ikonka="delivery.truck.reference"
      matn="Xaridorga sotish"
      ochiq={useQator("savdo.yozish:sotuv") && taqsimotOchiqmi(k)}
      onPress={() => och({ nom: "yangiSavdo", tur: "JOJA", manbaId: `JOJA:${batchId}` })}
    />
  );
}
