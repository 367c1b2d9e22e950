/*
 * Decides what the purchase tab shows. When a batch can be settled on from the loaded units and
 * the chosen id, the whole tab is handed to the batch's section; otherwise a simple page shows
 * loading, an offer to open a batch, or a request to choose one. A newly opened batch is reported
 * through `setTanlanganId`, which leads back to the first case.
 */
import { useQator } from "@/data/session/ruxsatlar";
import { xaridTabPartiyasi, xaridTabVariantlari } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import { useKontekst } from "@/data/today/kontekst";
import { useTezPartiya } from "@/ui/batches/useTezPartiya";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import type { TanlanganBirlik } from "@/ui/nav/ekranlar";
import { useNavAmallar, useNavHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { XaridBolimi } from "./XaridBolimi";

/** The root of the purchase tab: whatever the farm buys is booked to its current broiler batch. */
export function XaridTab({ tanlanganId, setTanlanganId }: TanlanganBirlik) {
  const ilova = useIlova();
  const { joriy } = useNavHolati();
  const { och } = useNavAmallar();
  const { varaqOch } = useKontekst();
  const partiyaQoshish = useQator("broyler.boshqarish:ochish");
  const xaridlarniKoradi = useQator("pul.korish:xaridlar");
  // Empty while loading too, so an empty list alone does not mean that there are no batches;
  // `ichi` checks `ilova.data` first for this reason.
  const birliklar = ilova.data?.birliklar ?? [];
  const partiya = xaridTabPartiyasi(birliklar, tanlanganId);
  const partiyaTanla = () => varaqOch({ filtr: "broyler", partiyaQoshish });

  if (partiya) {
    // Side and view are read from the current place when it is the tab's root; elsewhere both are
    // undefined and the section uses its defaults. The key below remounts the section for another
    // batch, so a sheet left open for one batch does not stay open over the next.
    const { segment, korinish } = joriy.nom === "ildiz" ? joriy : {};
    return (
      <XaridBolimi
        key={partiya.id}
        batchId={partiya.id}
        kod={partiya.kod}
        onPartiyaTanlov={partiyaTanla}
        segment={segment}
        korinish={korinish}
      />
    );
  }
  const ichi = () => {
    if (!ilova.data) return <YuklashTanasi skelet {...yuklashHolati(ilova)} />;
    if (xaridTabVariantlari(birliklar).length === 0)
      return <BoshPartiya ruxsat={partiyaQoshish} onOchildi={setTanlanganId} />;
    return (
      <BoshHolat
        ikonka="shopping-outline"
        sarlavha="Partiyani tanlang"
        izoh="Xarid shu partiyaga bog'lanadi"
        cta="Partiya tanlash"
        onCta={partiyaTanla}
      />
    );
  };
  return (
    <Sahifa sarlavha="Xarid" kunChipiYoq>
      {ichi()}
      {/* What other birds need is bought there */}
      {xaridlarniKoradi && birliklar.some((b) => b.turi !== "BROYLER") && (
        <MatnTugma markazda matn="Xaridlar" onPress={() => och({ nom: "xaridlar" })} />
      )}
    </Sahifa>
  );
}

/**
 * Kept as a component of its own so that the hook for opening a batch runs just when this state is
 * shown. While `band` is set the button's text tells that the opening is under way, and a failure
 * appears under it.
 */
function BoshPartiya({ ruxsat, onOchildi }: { ruxsat: boolean; onOchildi: (id: string) => void }) {
  const { och, band, xato } = useTezPartiya(onOchildi);
  return (
    <>
      <BoshHolat
        ikonka="shopping-outline"
        sarlavha="Hali partiya yo'q"
        izoh="Xarid broyler partiyaga bog'lanadi"
        cta={band ? "Ochilmoqda…" : "Partiya qo'shish"}
        onCta={() => och()}
        ruxsat={ruxsat}
      />
      {xato && <XabarQatori turi="xato" matn={xato} />}
    </>
  );
}
