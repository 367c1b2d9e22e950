/*
 * Asks what was bought and leads to the matching form. The choices are limited to the kinds the
 * user may record, and a separate action adds a new product in a second window. That window has
 * its own state here, because the caller controls just the first one.
 */
import { useState } from "react";
import type { QatorIdi } from "@/access/qatorKatalogi";
import { XARID_PLITKALARI } from "@/data/purchases/plitkalar";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import type { GlifNomi } from "@/ui/icons/glif";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { useNavAmallar } from "@/ui/nav/nav";
import { yangiMahsulotManzili } from "../purchase/manzillar";
import { XaridMahsulotOyna } from "../purchase/XaridMahsulotOyna";
import { plitkaManzili } from "./manzillar";

interface Props {
  batchId: string;
  korinadi: boolean;
  onYop: () => void;
}

/**
 * Kinds with a right of their own. A key that is not listed falls back to "xarid.yozish:xarid", so
 * "YEM" needs the feed right while an unlisted kind needs the general one.
 */
const RUXSAT: Partial<Record<string, QatorIdi>> = {
  YEM: "xarid.yozish:yem-kirim",
  JOJA: "xarid.yozish:joja-narx",
};

/** What was bought: each kind has a form of its own. */
export function XaridTuriTanlovi({ batchId, korinadi, onYop }: Props) {
  const { och } = useNavAmallar();
  const ruxsat = useQatorliRuxsat();
  const [mahsulot, setMahsulot] = useState(false);
  return (
    <>
      <TanlovOynasi
        korinadi={korinadi}
        sarlavha="Nima oldingiz?"
        variantlar={XARID_PLITKALARI.filter((p) => ruxsat(RUXSAT[p.kalit] ?? "xarid.yozish:xarid")).map(
          ({ kalit, nom, belgi }) => ({
            id: kalit,
            matn: nom,
            ...(belgi.turi === "registr" ? { belgi: belgi.id } : { ikonka: belgi.nom as GlifNomi }),
          }),
        )}
        tanlangan={null}
        onTanla={(kalit) => {
          // Closes before navigating, so that the chooser does not stay open behind the form.
          onYop();
          och(plitkaManzili(kalit, batchId));
        }}
        onYop={onYop}
        amal={
          ruxsat("xarid.yozish:mahsulot")
            ? {
                matn: "Yangi mahsulot",
                // The chooser gives way to the product window, so the two are not open at once.
                onPress: () => {
                  onYop();
                  setMahsulot(true);
                },
              }
            : undefined
        }
      />
      <XaridMahsulotOyna
        ochiq={mahsulot}
        turi={null}
        onYop={() => setMahsulot(false)}
        onQoshildi={(yangi, turi) => {
          setMahsulot(false);
          // The window closes in either case, but the form opens just when a new product was
          // handed over.
          if (yangi) och(yangiMahsulotManzili(yangi, turi, batchId));
        }}
      />
    </>
  );
}
