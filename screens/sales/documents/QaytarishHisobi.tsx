import { View } from "react-native";
import type { SavdoHujjati, SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { pulMatn } from "@/domain/core/pul";
import type { KalitNom } from "@/domain/core/turlar";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KassaMinusOgohi } from "@/ui/forms/KassaMinusOgohi";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useBirinchiQadam } from "@/ui/forms/useBirinchiQadam";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { type KeshYuklashi, qoldiqIzohi, useKeshHolati } from "@/ui/money/keshHolati";
import { Sahifa } from "@/ui/page/Sahifa";
import { oraliq } from "@/ui/theme/tokenlar";
import { type QaytarishUsuli, savdoQaytarishTaqsimoti } from "./qaytarish";

export interface QaytarishPuli {
  usul: QaytarishUsuli;
  kassaId: string | null;
  sabab: string;
}

const USULLAR: readonly KalitNom<QaytarishUsuli>[] = [
  { kalit: "QARZDAN", nom: "Qarzdan kamaytirish" },
  { kalit: "PUL", nom: "Pul qaytarish" },
];

interface Props {
  x: SavdoHujjati;
  d: SavdoMalumotnomasi;
  malumotnoma: KeshYuklashi;
  /** The server has confirmed the sale's sums. */
  tekshirilgan: boolean;
  qiymatTiyin: number;
  pul: QaytarishPuli;
  onOzgar: (farq: Partial<QaytarishPuli>) => void;
  band: boolean;
  xato: string | null;
  radEtildi: boolean;
  /** Back to what came back. */
  onMolga: () => void;
  onSaqla: (kassaId: string | null) => void;
}

/** Off the customer's debt, or paid back in money. */
export function QaytarishHisobi(props: Props) {
  const { x, d, malumotnoma, qiymatTiyin, pul, onOzgar, onSaqla } = props;
  const ortga = useBirinchiQadam(props.radEtildi, "Savdoni qaytarish", props.onMolga);
  const keshHolati = useKeshHolati(malumotnoma);
  const t = savdoQaytarishTaqsimoti(x, pul.usul, qiymatTiyin);
  const yagona = d.kassalar.length === 1 ? d.kassalar[0]!.id : null;
  const kassaId = pul.kassaId ?? yagona;
  const togri =
    t.xato == null &&
    pul.sabab.trim() !== "" &&
    (pul.usul === "QARZDAN" || kassaId != null) &&
    (t.avansTiyin === 0 || x.mijoz != null);
  return (
    <Sahifa
      ichki
      sarlavha="Mijozga qaytarish hisobi"
      {...ortga}
      cta={
        <View style={{ gap: oraliq.sm }}>
          {props.xato != null && <XabarQatori turi="xato" matn={props.xato} />}
          <AsosiyTugma
            matn="Qaytarishni tasdiqlash"
            ikonka="check"
            navbatsiz="bekor"
            ochiq={togri && props.tekshirilgan}
            yuklanmoqda={props.band}
            onPress={() => onSaqla(kassaId)}
          />
        </View>
      }
    >
      <HisobKarta sarlavha="Qaytarish summasi" belgi="action.money.out" qiymat={pulMatn(qiymatTiyin)} />
      <Tablar variantlar={USULLAR} tanlangan={pul.usul} onTanla={(usul) => onOzgar({ usul })} />
      {t.xato != null && <XabarQatori turi="xato" matn={t.xato} />}
      {pul.usul === "QARZDAN" ? (
        <>
          <OqishMaydon sarlavha="Qarzdan kamayadi" qiymat={pulMatn(t.qarzdanTiyin)} />
          {t.avansTiyin > 0 && (
            <OqishMaydon sarlavha="Ortgani — mijoz avansi" qiymat={pulMatn(t.avansTiyin)} />
          )}
          <HisobKarta sarlavha="Qoladigan qarz" belgi="money.coins.flat" qiymat={pulMatn(t.yangiQarzTiyin)} />
        </>
      ) : (
        <>
          <TanlovMaydon
            sarlavha="Pul hisobi"
            majburiy
            belgi="money.bank"
            variantlar={d.kassalar.map(({ id, nom, qoldiqTiyin }) => ({
              id,
              matn: nom,
              izoh: qoldiqIzohi(qoldiqTiyin, keshHolati),
            }))}
            tanlangan={kassaId}
            onTanla={(yangi) => onOzgar({ kassaId: yangi })}
          />
          {keshHolati.yangi && (
            <KassaMinusOgohi kassalar={d.kassalar} kassaId={kassaId} summaTiyin={t.pulTiyin} />
          )}
          <HisobKarta
            sarlavha="Qarz o'zgarmaydi"
            belgi="money.coins.flat"
            qiymat={pulMatn(t.yangiQarzTiyin)}
          />
        </>
      )}
      <MatnMaydon
        sarlavha="Sabab / izoh"
        majburiy
        placeholder="Kelishilgan qaytarish"
        qiymat={pul.sabab}
        onChange={(sabab) => onOzgar({ sabab })}
      />
      <Info matn="Pul va qarz ikki marta kamaymaydi: yo qarzdan, yo pul bilan." />
    </Sahifa>
  );
}
