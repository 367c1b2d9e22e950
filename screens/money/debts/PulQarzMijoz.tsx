/*
 * Shows the debt card of one customer, the counterpart of the supplier's card. It checks the
 * viewing permission, loads the customer's answer and passes it to QarzKartasi with kind "m". The
 * tab and the period are held by the route, so a change replaces the route instead of setting
 * local state.
 */
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { MijozQarzKartasi } from "@/data/money/hamkorJavoblari";
import { useQator } from "@/data/session/ruxsatlar";
import { MIJOZ_IKONKASI } from "@/domain/trade/hamkorKorinishi";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { yorliqYasa } from "@/ui/money/oila";
import { useNavAmallar } from "@/ui/nav/nav";
import { QarzKartasi, type QarzKartasiHolati, QarzKartasiYuklash } from "./QarzKartasi";
import { qarzIzohi, qatorIkonkasi } from "./qarzMatnlari";
import { QarzQator } from "./qatorlar";

export interface PulQarzMijozProps extends QarzKartasiHolati {
  mijozId: string;
}

/** What one customer owes the farm. */
export function PulQarzMijoz({ mijozId, ...holat }: PulQarzMijozProps) {
  const { och, almashtir } = useNavAmallar();
  const ochiq = useQator("pul.korish:hamkor-karta");
  // Decides about the button for taking money, apart from the right to see the card. When it is
  // missing, amal is null and QarzKartasi draws no button.
  const oladi = useQator("pul.yozish:tolov");
  const y = useOziniYuklash<MijozQarzKartasi>(
    ochiq ? `/pul/qarzdorlar/${encodeURIComponent(mijozId)}` : null,
  );
  if (!ochiq)
    return <KeyingiBosqich sarlavha="Mijoz qarzi" bandlar={["Pul boʻlimini koʻrish uchun ruxsat yoʻq"]} />;
  if (!y.data) return <QarzKartasiYuklash y={y} />;
  // The summary may be absent; the overdue sum then counts as 0, which hides the overdue row in
  // QarzKartasi.
  const { mijoz, jamlanma, hujjatlar } = y.data;
  return (
    <QarzKartasi
      y={y}
      holat={holat}
      kind="m"
      id={mijoz.id}
      nom={mijoz.ism}
      rol="Mijoz"
      ikonka={qatorIkonkasi(MIJOZ_IKONKASI)}
      qarzTiyin={mijoz.qarzTiyin}
      qarzIzohi="Bizga qarzi"
      kechikkanTiyin={jamlanma?.kechikdiTiyin ?? 0}
      amal={
        oladi ? { matn: "Pul qabul qilish", onPress: () => och({ nom: "tolov", mijozId: mijoz.id }) } : null
      }
      eslatma={`${mijoz.ism}: qarzni eslatish`}
      onHolat={(yangi) => almashtir({ nom: "pulQarzMijoz", mijozId, ...yangi })}
      hujjatlar={hujjatlar.map((h) => {
        // With sanaKorsat an overdue document keeps its due date beside the delay, as in "1 mart"
        // and "12 kun kechikkan". The document's own date is used when there is no due date.
        // Below, a SOTUV row opens its document and other kinds can't be pressed.
        const izoh = qarzIzohi(h.holat, h.kun, h.muddatSana, { sanaKorsat: true, sana: h.sana });
        return (
          <QarzQator
            key={h.id}
            ikonka="document-text-outline"
            nom={h.raqam}
            izoh={izoh}
            summa={pulSon(h.qoldiqTiyin)}
            a11y={yorliqYasa(", ", h.raqam, `qoldiq ${pulSom(h.qoldiqTiyin)}`, izoh.oddiy, izoh.urgu)}
            onPress={h.turi === "SOTUV" ? () => och({ nom: "savdoHujjat", id: h.id }) : undefined}
          />
        );
      })}
    />
  );
}
