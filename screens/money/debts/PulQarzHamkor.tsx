/*
 * Shows the debt card of one supplier. Two permission checks come first: one decides whether the
 * card is loaded at all, the other whether paying is offered. The loaded answer is then mapped
 * onto the shared QarzKartasi with kind "t", and its documents become QarzQator rows. The tab and
 * the payment period live in the route: they come in as props, and a change goes back through
 * almashtir together with the supplier's id.
 */
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { TaminotchiQarzKartasi } from "@/data/money/hamkorJavoblari";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { PulEngYaqinKarta } from "@/ui/money/hisobKartalari";
import { yorliqYasa } from "@/ui/money/oila";
import { useNavAmallar } from "@/ui/nav/nav";
import { QarzKartasi, type QarzKartasiHolati, QarzKartasiYuklash } from "./QarzKartasi";
import { kunOyNomi, qarzIzohi, qatorIkonkasi } from "./qarzMatnlari";
import { QarzQator } from "./qatorlar";

export interface PulQarzHamkorProps extends QarzKartasiHolati {
  supplierId: string;
}

/** What the farm owes one supplier. */
export function PulQarzHamkor({ supplierId, ...holat }: PulQarzHamkorProps) {
  const { och, almashtir } = useNavAmallar();
  const ochiq = useQator("pul.korish:hamkor-karta");
  const toladi = useQatorliRuxsat()("taminotchi.tolov:pul-berish");
  // Without the permission the path is null, so no address is built for the card. The hook still
  // has to run before the early returns below, as React needs the same hooks on each render.
  // Encoding keeps an id with a slash or a question mark inside one path segment.
  const y = useOziniYuklash<TaminotchiQarzKartasi>(
    ochiq ? `/pul/hamkor/t/${encodeURIComponent(supplierId)}` : null,
  );
  if (!ochiq)
    return <KeyingiBosqich sarlavha="Hamkor" bandlar={["Pul boʻlimini koʻrish uchun ruxsat yoʻq"]} />;
  if (!y.data) return <QarzKartasiYuklash y={y} />;
  const { hamkor, qarzTiyin, kechikkanTiyin, engYaqinTolov: yaqin, hujjatlar } = y.data;
  return (
    <QarzKartasi
      y={y}
      holat={holat}
      kind="t"
      id={hamkor.id}
      nom={hamkor.nom}
      rol={hamkor.rol}
      qarzTiyin={qarzTiyin}
      kechikkanTiyin={kechikkanTiyin}
      ikonka={qatorIkonkasi(hamkor.ikonka)}
      qarzIzohi="Bizning qarzimiz"
      muddat={
        yaqin && <PulEngYaqinKarta sana={kunOyNomi(yaqin.sana)} summa={`${pulSon(yaqin.summaTiyin)} soʻm`} />
      }
      amal={
        toladi
          ? { matn: "Toʻlov qilish", onPress: () => och({ nom: "pulBerish", supplierId: hamkor.id }) }
          : null
      }
      eslatma={`${hamkor.nom}: toʻlov`}
      onHolat={(yangi) => almashtir({ nom: "pulQarzHamkor", supplierId, ...yangi })}
      hujjatlar={hujjatlar.map((h) => {
        const nom = yorliqYasa(" • ", h.raqam, h.toifa);
        // An overdue document shows just how late it is, since sanaKorsat is not passed here; one
        // without a due date shows its own date.
        const izoh = qarzIzohi(h.holat, h.kechikdiKun, h.muddat, { sana: h.sana });
        // The key joins the type and the id, so documents of different types may share an id. A
        // row can be pressed just when it is a PURCHASE.
        return (
          <QarzQator
            key={`${h.tur}:${h.id}`}
            ikonka="document-text-outline"
            nom={nom}
            izoh={izoh}
            summa={pulSon(h.qarzTiyin)}
            a11y={yorliqYasa(", ", nom, pulSom(h.qarzTiyin), yorliqYasa(" • ", izoh.oddiy, izoh.urgu))}
            onPress={h.tur === "PURCHASE" ? () => och({ nom: "xaridTafsilot", id: h.id }) : undefined}
          />
        );
      })}
    />
  );
}
