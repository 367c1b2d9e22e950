import { PulBoshHolat } from "@/ui/money/ogohlar";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { SozlamaSarlavha } from "@/ui/money/sozlama";
import { useNavAmallar } from "@/ui/nav/nav";

/** Says that months of the farm's money can't be closed here. */
export function PulDavrYopish() {
  const { orqaga } = useNavAmallar();
  return (
    <PulSahifa
      sarlavha={<SozlamaSarlavha sarlavha="Davrni yopish" orqaMatn="Pul sozlamalari" onOrtga={orqaga} />}
    >
      <PulBoshHolat
        ikonka="lock-closed-outline"
        sarlavha="Davr hali yopilmagan"
        matn="Davrni yopish keyingi bosqichda qoʻshiladi"
      />
    </PulSahifa>
  );
}
