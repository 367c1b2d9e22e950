import type { ReactElement, ReactNode } from "react";
import type { PulJurnalQatori } from "@/data/money/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";
import { jurnalKunMatni, kunlargaAjrat } from "@/domain/trade/jurnalFiltri";
import { PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import type { PulRoyxatXususiyatlari } from "@/ui/money/PulSahifa";
import { PUL_KOMPAKT_SARLAVHA_H } from "@/ui/money/sahifaHisobi";
import { pulV2O } from "@/ui/money/tokenlar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { JurnalHujjati } from "./JurnalHujjati";

interface Props {
  /** Of the `PulSahifa` around it. */
  xususiyatlar: PulRoyxatXususiyatlari;
  qatorlar: readonly PulJurnalQatori[];
  bugun: SanaKalit;
  onOch: (marshrut: EkranMarshruti) => void;
  /** In place of rows. */
  bosh: ReactElement;
  oxiri?: ReactNode;
}

const KUN_BOSHI = { paddingVertical: 6, marginTop: 8 };

/**
 * Documents of the journal, day by day. A component of its own: the page draws itself anew as its compact header
 * comes and goes, and the rows must not go along.
 */
export function JurnalRoyxati({ xususiyatlar, qatorlar, bugun, onOch, bosh, oxiri }: Props) {
  return (
    <UzunRoyxat
      {...xususiyatlar}
      karta
      joyida
      qidiruvTepasi={PUL_KOMPAKT_SARLAVHA_H + 8}
      yon={pulV2O.karta.padH}
      bolimlar={kunlargaAjrat(qatorlar).map((kun, i) => ({ ...kun, kalit: `${i} ${kun.sana}` }))}
      kalit={(q) => q.id}
      chizBosh={({ sana }) => <PulGuruhSarlavha matn={jurnalKunMatni(sana, bugun)} style={KUN_BOSHI} />}
      chiz={(q, { birinchi }) => <JurnalHujjati q={q} birinchi={birinchi} onOch={onOch} />}
      bosh={bosh}
      oxiri={oxiri}
    />
  );
}
