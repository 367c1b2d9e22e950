import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { OylikTafsilot } from "./expenses/OylikTafsilot";
import { OylikYozish, type OylikYozishProps } from "./expenses/OylikYozish";
import { TayyorXarajatlar, type TayyorXarajatlarProps } from "./expenses/TayyorXarajatlar";
import { ToifaTafsilot, type ToifaTafsilotProps } from "./expenses/ToifaTafsilot";
import type { XarajatYozishProps } from "./expenses/useXarajatFormasi";
import { XarajatStat, type XarajatStatProps } from "./expenses/XarajatStat";
import { XarajatTurlari, type XarajatTurlariProps } from "./expenses/XarajatTurlari";
import { XarajatYozish } from "./expenses/XarajatYozish";
import { QaytarishHujjatiEkran } from "./purchase/QaytarishHujjatiEkran";
import { XaridlarEkran } from "./purchase/XaridlarEkran";
import { XaridQabul } from "./purchase/XaridQabul";
import { XaridQaytarish } from "./purchase/XaridQaytarish";
import { XaridTafsilot } from "./purchase/XaridTafsilot";
import { YangiXarid } from "./purchase/YangiXarid";
import { YemKirimHujjati } from "./purchase/YemKirimHujjati";
import { YemXaridi } from "./purchase/YemXaridi";
import { XaridBolimi } from "./section/XaridBolimi";
import { XaridXarajatIchi, type XaridXarajatIchiProps } from "./section/XaridXarajatIchi";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    /** Purchases of a batch, of the farm as a whole ("UMUMIY"), all of them, or those of a month. */
    xaridlar: { bogBatchId?: string; kod?: string; kolam?: string };
    /** A null batch ties the purchase to none; without one the selected batch is taken. */
    yangiXarid: { bogBatchId?: string | null; turi?: string; productId?: string };
    yemXaridi: { bogBatchId?: string | null; templateKey?: string; productId?: string; kg?: number };
    xaridTafsilot: { id: string };
    yemKirimHujjat: { id: string };
    xaridQabul: { id: string };
    xaridQaytarish: { id: string; lineId: string };
    qaytarishHujjati: { id: string };
    xaridBolimi: { batchId: string; kod?: string | null; segment?: string; korinish?: string };
    xaridXarajatIchi: XaridXarajatIchiProps;
    xarajatTurlari: XarajatTurlariProps;
    tayyorXarajatlar: TayyorXarajatlarProps;
    xarajatYozish: XarajatYozishProps;
    oylikYozish: OylikYozishProps;
    xarajatStat: XarajatStatProps;
    toifaTafsilot: ToifaTafsilotProps;
    oylikTafsilot: { bog?: string };
  }
}

export const purchasesEkranlari = {
  xaridlar: ({ bogBatchId, kod, kolam }) => <XaridlarEkran bogBatchId={bogBatchId} kod={kod} kolam={kolam} />,
  xaridBolimi: (p) => <XaridBolimi key={p.batchId} {...p} />,
  xaridXarajatIchi: (p) => <XaridXarajatIchi {...p} />,
  yangiXarid: ({ bogBatchId, turi, productId }, { tanlanganId }) => (
    <YangiXarid bogBatchId={bogBatchId} turi={turi} productId={productId} joriyId={tanlanganId} />
  ),
  yemXaridi: (p, { tanlanganId }) => <YemXaridi {...p} joriyId={tanlanganId} />,
  xaridTafsilot: ({ id }) => <XaridTafsilot id={id} />,
  yemKirimHujjat: ({ id }) => <YemKirimHujjati id={id} />,
  xaridQabul: ({ id }) => <XaridQabul id={id} />,
  xaridQaytarish: ({ id, lineId }) => <XaridQaytarish id={id} lineId={lineId} />,
  qaytarishHujjati: ({ id }) => <QaytarishHujjatiEkran id={id} />,
  xarajatTurlari: (p) => <XarajatTurlari {...p} />,
  tayyorXarajatlar: (p) => <TayyorXarajatlar {...p} />,
  xarajatYozish: (p) => <XarajatYozish {...p} />,
  oylikYozish: (p) => <OylikYozish {...p} />,
  xarajatStat: (p) => <XarajatStat {...p} />,
  oylikTafsilot: ({ bog }) => <OylikTafsilot bog={bog} />,
  toifaTafsilot: (p) => <ToifaTafsilot {...p} />,
} satisfies EkranXaritasi;
