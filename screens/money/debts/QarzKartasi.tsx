/*
 * Draws the page shared by the customer's and the supplier's debt cards: the sum, the actions, and
 * a switch between open documents and payments. The callers load the data and build the document
 * rows, while the payments are loaded by QarzTolovlari once their tab is shown. The page keeps no
 * state of its own: it reads holat and reports a change through onHolat, and the caller puts it
 * into the route. QarzKartasiYuklash stands in for the page while the caller has no data.
 */
import type { ReactNode } from "react";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { useQator } from "@/data/session/ruxsatlar";
import type { PulDavri } from "@/domain/trade/pulDavri";
import { pulSon } from "@/domain/trade/summa";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulKattaSumma } from "@/ui/money/korsatkichlar";
import { TonDoira } from "@/ui/money/oila";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulCta } from "@/ui/money/tugmalar";
import type { PulIkonkaTuri } from "@/ui/money/turlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { BoshIzoh } from "../BoshIzoh";
import { QarzTolovlari } from "./QarzTolovlari";
import { BirQatorKarta, KechikkanQator } from "./qatorlar";

export interface QarzKartasiHolati {
  /** The tab; documents unless given. */
  bolim?: "HUJJAT" | "TOLOV";
  /** Of the payments. */
  davr?: PulDavri;
}

const BOLIMLAR = [
  { kalit: "HUJJAT", nom: "Hujjatlar" },
  { kalit: "TOLOV", nom: "Toʻlovlar" },
] as const;
const ORQA = "Qarzlar";

/**
 * Leaves out the setter, so the page can show the loading state but not change the data.
 */
type Yuk = Omit<YuklashNatijasi<unknown>, "ornat">;

/** Until the answer is there. */
export function QarzKartasiYuklash({ y }: { y: Yuk }) {
  const { orqaga } = useNavAmallar();
  return (
    <PulSahifa sarlavha={<PulFormaSarlavha katta sarlavha="" orqa={{ matn: ORQA, onPress: orqaga }} />}>
      <YuklashTanasi {...yuklashHolati(y)} />
    </PulSahifa>
  );
}

interface Props {
  y: Yuk;
  /**
   * "m" for a customer and "t" for a supplier. It is joined with the id as "m:id" for the
   * payments, and passed separately to the sverka route.
   */
  kind: "m" | "t";
  id: string;
  nom: string;
  rol: string;
  ikonka?: PulIkonkaTuri;
  qarzTiyin: number;
  qarzIzohi: string;
  /**
   * The row for overdue debt appears above 0; pressing it leads to the documents tab.
   */
  kechikkanTiyin: number;
  /** Between the debt and the actions. */
  muddat?: ReactNode;
  /** For those who may do it. */
  amal: { matn: string; onPress: () => void } | null;
  /**
   * The text a new reminder task starts with.
   */
  eslatma: string;
  holat: QarzKartasiHolati;
  /**
   * Takes the whole state, not just the changed part. The calls below spread the old state first,
   * so changing the tab keeps the period, and changing the period keeps the tab.
   */
  onHolat: (holat: QarzKartasiHolati) => void;
  /** The open documents. */
  hujjatlar: ReactNode[];
}

/** What is owed between the farm and one partner; a customer's card and a supplier's look alike. */
export function QarzKartasi({ y, kind, id, qarzTiyin, amal, holat, onHolat, hujjatlar, ...k }: Props) {
  const { och, orqaga } = useNavAmallar();
  // Reminders have their own permission, so they can be offered where amal is null or nothing is
  // owed. The amal button needs a debt above 0 as well.
  const eslatadi = useQator("vazifa.yozish:vazifa");
  // The default is applied here and not written back, so a route without a tab stays as it is
  // until something is chosen.
  const bolim = holat.bolim ?? "HUJJAT";
  return (
    <PulSahifa
      sarlavha={
        <PulFormaSarlavha
          katta
          sarlavha={k.nom}
          ostSarlavha={k.rol}
          orqa={{ matn: ORQA, onPress: orqaga }}
          ongSarlavhada
          ong={k.ikonka && <TonDoira ikonka={k.ikonka} ton="kul" olcham={56} ikonkaOlchami={28} />}
        />
      }
    >
      <PulKattaSumma summa={pulSon(qarzTiyin)} izoh={k.qarzIzohi} />
      <KeshHolatIzohi y={y} />
      {k.kechikkanTiyin > 0 && (
        <KechikkanQator
          summa={pulSon(k.kechikkanTiyin)}
          onPress={() => onHolat({ ...holat, bolim: "HUJJAT" })}
        />
      )}
      {k.muddat}
      {amal && qarzTiyin > 0 && <PulCta {...amal} />}
      {eslatadi && (
        <BirQatorKarta
          ikonka="notifications-outline"
          yorliq="Eslatma"
          onPress={() => och({ nom: "yangiVazifa", matn: k.eslatma })}
        />
      )}
      <PulSegmentV2
        variantlar={BOLIMLAR}
        tanlangan={bolim}
        onTanla={(yangi) => onHolat({ ...holat, bolim: yangi })}
      />
      {bolim === "TOLOV" ? (
        <QarzTolovlari
          hamkor={`${kind}:${id}`}
          davr={holat.davr}
          onDavr={(davr) => onHolat({ ...holat, davr })}
        />
      ) : hujjatlar.length > 0 ? (
        hujjatlar
      ) : (
        <BoshIzoh matn="Ochiq qarz yoʻq." />
      )}
      <BirQatorKarta
        ikonka="calculator-outline"
        yorliq="Oʻzaro hisob-kitob"
        onPress={() => och({ nom: "sverka", kind, id })}
      />
    </PulSahifa>
  );
}
