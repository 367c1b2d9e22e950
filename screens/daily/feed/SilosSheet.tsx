import type { YemSilosJavobi } from "@/data/feed/javoblar";
import type { SilosYemTuri } from "@/domain/core/yemZaxira";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { Varaq } from "@/ui/kit/Varaq";
import { useJoySaqlangani } from "@/ui/nav/nav";
import { QaytarKontent } from "./QaytarKontent";
import { TurKontent } from "./TurKontent";

/** Which feed the sheet shows, and whether it is being given back. */
export type SilosSheetHolati = { tur: "tur" | "qaytar"; productId: string } | null;

interface Props {
  sheet: SilosSheetHolati;
  setSheet: (sheet: SilosSheetHolati) => void;
  javob: YemSilosJavobi;
  turlar: readonly SilosYemTuri[];
  keshdan: boolean;
  kirimRuxsat: boolean;
  qaytarRuxsat: boolean;
  kirimOch: (templateKey: string | null) => void;
  /** Asks for the stock again. */
  qayta: () => void;
}

/**
 * One feed of a batch. The writes are held here and not in what the sheet shows: closed and opened again after a
 * lost answer, the same write-off still goes out under its first key, and the feed is taken once.
 */
export function SilosSheet(p: Props) {
  const { sheet, setSheet, javob, turlar, qayta } = p;
  const saqlangan = useJoySaqlangani();
  const qaytarish = useYozuvYuborish("qoshadi", { forma: "qaytarish" });
  const faza = useYozuvYuborish("qoyadi");
  const tur = turlar.find((t) => t.productId === sheet?.productId);
  const qaytaradi = sheet?.tur === "qaytar";
  // Keyed by the batch too: what was typed for one house mustn't be taken from another
  const kalit = `${javob.partiya?.id}/${tur?.productId}`;
  const yopildi = () => {
    saqlangan?.delete(kalit);
    setSheet(null);
  };

  const yop = () => {
    if (qaytarish.band || faza.band) return;
    if (qaytarish.noaniq || faza.noaniq) qayta();
    faza.setXato(null);
    yopildi();
  };
  const saqlandi = () => {
    yopildi();
    qayta();
  };
  const qaytarOch = (productId: string) => {
    // Once it is through, a phase that is being saved closes the sheet, and what is typed by then with it
    if (faza.band) return;
    qaytarish.boshqaYozuv();
    setSheet({ tur: "qaytar", productId });
  };

  return (
    <Varaq
      katta
      korinadi={sheet != null}
      onYop={yop}
      sarlavha={tur ? (qaytaradi ? `Qaytarish · ${tur.nom}` : tur.nom) : ""}
    >
      {tur && qaytaradi && p.qaytarRuxsat && (
        <QaytarKontent
          key={kalit}
          joyi={kalit}
          tur={tur}
          javob={javob}
          keshdan={p.keshdan}
          yozuv={qaytarish}
          onSaqlandi={saqlandi}
          onYop={yopildi}
        />
      )}
      {tur && !qaytaradi && (
        <KlaviaturaScroll>
          <TurKontent
            key={kalit}
            tur={tur}
            onKirim={p.kirimRuxsat ? () => p.kirimOch(tur.templateKey) : null}
            onQaytar={p.qaytarRuxsat ? () => qaytarOch(tur.productId) : null}
            faza={faza}
            onSaqlandi={saqlandi}
          />
        </KlaviaturaScroll>
      )}
    </Varaq>
  );
}
