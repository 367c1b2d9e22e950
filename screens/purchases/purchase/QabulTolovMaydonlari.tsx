import type { XaridKassasi } from "@/data/purchases/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KassaMinusOgohi } from "@/ui/forms/KassaMinusOgohi";
import { KeyinSanaMaydon } from "@/ui/forms/KeyinSanaMaydon";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Info } from "@/ui/kit/Info";
import { type KeshHolati, qoldiqIzohi } from "@/ui/money/keshHolati";
import { MUDDAT_KUNLARI, type QabulTolovi, type TolovMatnlari } from "./qabulTolovi";

interface Props {
  matnlar: TolovMatnlari;
  onChange: (yangi: Partial<TolovMatnlari>) => void;
  hisob: QabulTolovi;
  tolovRuxsati: boolean;
  kassalar: readonly XaridKassasi[];
  kesh: KeshHolati;
  /** Under the sum, when the supplier would hold more than he is owed. */
  ortiqchaXatosi?: string;
  /** Says where the cost of transport goes. */
  transportIzohi?: string;
  /** The day that a debt arises; absent where the purchase has its due date already. */
  qarzKuni?: SanaKalit;
}

/** What a receipt costs beside the goods, and what is paid of it at once. */
export function QabulTolovMaydonlari(props: Props) {
  const { matnlar, onChange, hisob, tolovRuxsati, kassalar, kesh, qarzKuni } = props;
  const tolandi = (hisob.tolanganTiyin ?? 0) > 0;
  const ortiqcha = (hisob.qarz?.ortiqchaTiyin ?? 0) > 0 ? props.ortiqchaXatosi : null;
  return (
    <>
      <SonMaydon
        sarlavha="Transport xarajati"
        birlik="so'm"
        kasr={2}
        qiymat={matnlar.transport}
        onChange={(transport) => onChange({ transport })}
        xato={hisob.transportXatosi}
      />
      {(hisob.transportTiyin ?? 0) > 0 && (
        <>
          <MatnMaydon
            sarlavha="Tashuvchi"
            majburiy
            placeholder="Tashuvchi nomi"
            qiymat={matnlar.tashuvchi}
            onChange={(tashuvchi) => onChange({ tashuvchi })}
          />
          {props.transportIzohi && <Info matn={props.transportIzohi} />}
        </>
      )}
      {tolovRuxsati && (
        <SonMaydon
          sarlavha="Hozir to'lanadi"
          majburiy
          birlik="so'm"
          kasr={2}
          qiymat={matnlar.tolov}
          onChange={(tolov) => onChange({ tolov })}
          xato={hisob.tolovXatosi ?? ortiqcha}
        />
      )}
      {tolandi && (
        <TanlovMaydon
          sarlavha="Pul hisobi"
          majburiy
          belgi="money.bank"
          variantlar={kassalar.map((k) => ({
            id: k.id,
            matn: k.nom,
            izoh: qoldiqIzohi(k.qoldiqTiyin, kesh),
          }))}
          tanlangan={hisob.kassaId}
          onTanla={(kassaId) => onChange({ kassaId })}
        />
      )}
      <KassaMinusOgohi
        kassalar={kassalar}
        kassaId={hisob.kassaId}
        summaTiyin={hisob.tolanganTiyin}
        sana={qarzKuni}
      />
      {hisob.qarz && (
        <HisobKarta sarlavha="Qolgan qarz" belgi="money.coins.flat" qiymat={pulMatn(hisob.qarz.qarzTiyin)} />
      )}
      {qarzKuni && (hisob.qarz?.qarzTiyin ?? 0) > 0 && (
        <KeyinSanaMaydon
          sarlavha="Qarz muddati"
          qiymat={matnlar.muddat}
          onChange={(muddat) => onChange({ muddat })}
          engErta={qarzKuni}
          taklif={() => kunQosh(qarzKuni, MUDDAT_KUNLARI)}
        />
      )}
    </>
  );
}
