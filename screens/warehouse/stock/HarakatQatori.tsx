import type { MahsulotHarakati } from "@/data/warehouse/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { OngUstun } from "@/ui/kit/OngUstun";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useTema } from "@/ui/theme/tema";
import { harakatIkonka, harakatRangi, hujjatiOchiladimi } from "./korinish";
import { farqMatni } from "./omborFormasi";

interface Props {
  h: MahsulotHarakati;
  birlik: string;
  birinchi: boolean;
  och: (marshrut: EkranMarshruti) => void;
}

/** What came or went once. */
export function HarakatQatori({ h, birlik, birinchi, och }: Props) {
  const { r } = useTema();
  const miqdor = h.ming == null ? "—" : farqMatni(h.ming, birlik);
  const { hujjatId } = h;
  return (
    <GuruhQatori
      birinchi={birinchi}
      ajratgichChap={AJRATGICH_CHAP}
      chap={<Plitka ikonka={harakatIkonka(h.hujjatTuri)} />}
      sarlavha={h.matn}
      izoh={[sanaMatn(h.sana), h.ombor, h.lotKod, h.sabab].filter(Boolean).join(" · ")}
      izohSatr={2}
      ong={<OngUstun son={miqdor} rang={r[harakatRangi(h.ming, h.hujjatTuri)]} />}
      ongYorliq={miqdor}
      onPress={
        hujjatId != null && hujjatiOchiladimi(h.hujjatTuri)
          ? () => och({ nom: "omborHujjat", id: hujjatId })
          : undefined
      }
    />
  );
}
