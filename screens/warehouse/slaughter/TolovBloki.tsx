import { pulMatn } from "@/domain/core/pul";
import { kunQosh } from "@/domain/core/sana";
import type { TolovRejimiNatijasi } from "@/domain/core/soyish";
import type { SanaKalit } from "@/domain/core/turlar";
import type { SotuvRejimi } from "@/domain/trade/goshtSotuvi";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";

const REJIMLAR: readonly { kalit: SotuvRejimi; nom: string }[] = [
  { kalit: "TOLIQ", nom: "To'liq" },
  { kalit: "QARZGA", nom: "Qarzga" },
  { kalit: "QISMAN", nom: "Qisman" },
];
const MUDDAT_KUNI = 8;

export interface TolovHolati {
  rejim: SotuvRejimi;
  setRejim: (rejim: SotuvRejimi) => void;
  olingan: string;
  setOlingan: (matn: string) => void;
  /** Why the received sum can't be counted. */
  olinganXatosi: string | null;
  kassaId: string | null;
  setKassa: (id: string) => void;
  muddat: SanaKalit | null;
  setMuddat: (muddat: SanaKalit) => void;
  natija: TolovRejimiNatijasi | null;
  bugun: SanaKalit;
}

interface Props {
  tl: TolovHolati;
  jami: number | null;
  kassalar: readonly { id: string; nom: string }[];
  olinganYorliq: string;
}

/** How a sale is paid: at once, later, or in part. */
export function TolovBloki({ tl, jami, kassalar, olinganYorliq }: Props) {
  const { natija, bugun, muddat } = tl;
  const qarz = natija?.qarzTiyin ?? 0;
  return (
    <>
      <Tablar yumshoq variantlar={REJIMLAR} tanlangan={tl.rejim} onTanla={tl.setRejim} />
      <HisobKarta sarlavha="Jami" belgi="money.coins.flat" qiymat={jami == null ? "—" : pulMatn(jami)} />
      {tl.rejim === "QISMAN" && (
        <SonMaydon
          sarlavha={olinganYorliq}
          majburiy
          belgi="money.cash-stack"
          birlik="so'm"
          kasr={2}
          qiymat={tl.olingan}
          onChange={tl.setOlingan}
          xato={tl.olinganXatosi ?? (tl.olingan.trim() === "" ? null : natija?.xato)}
        />
      )}
      {(natija?.olinganTiyin ?? 0) > 0 && (
        <TanlovMaydon
          sarlavha="Hisob"
          majburiy
          belgi="money.wallet"
          variantlar={kassalar.map(({ id, nom }) => ({ id, matn: nom }))}
          tanlangan={tl.kassaId}
          onTanla={tl.setKassa}
        />
      )}
      {qarz > 0 && <HisobKarta sarlavha="Qolgan qarz" belgi="⏱️" qiymat={pulMatn(qarz)} />}
      {qarz > 0 &&
        (muddat == null ? (
          <TanlovMaydon
            sarlavha="Muddat"
            majburiy
            belgi="calendar.accent"
            placeholder="Tanlanmagan"
            variantlar={[{ id: "sana", matn: "Sanani tanlash" }]}
            tanlangan={null}
            onTanla={() => tl.setMuddat(kunQosh(bugun, MUDDAT_KUNI))}
          />
        ) : (
          <SanaMaydon sarlavha="Muddat" majburiy qiymat={muddat} engErta={bugun} onChange={tl.setMuddat} />
        ))}
    </>
  );
}
