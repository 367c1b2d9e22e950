import type { ReactNode } from "react";
import { tarmoqProbaHozirKut } from "@/data/net/tarmoq";
import { useTanlanganKun } from "@/data/period/davr";
import { useJoriyXojalik, useQator } from "@/data/session/ruxsatlar";
import { joriyBirlik, kontekstChipMatni } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { useKontekst } from "@/data/today/kontekst";
import { useBugunKun } from "@/data/today/useBugun";
import { bugunTortildi } from "@/ui/egg/signallar";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { Sahifa } from "@/ui/page/Sahifa";
import { PanelSkelet } from "@/ui/panel/PanelSkelet";
import { BirinchiHolat } from "./BirinchiHolat";
import { BroylerTanasi } from "./BroylerTanasi";
import { InkubatorPaneli } from "./InkubatorPaneli";
import { OflaynTayyorlov } from "./OflaynTayyorlov";
import { TuxumTanasi } from "./TuxumTanasi";

const SARLAVHA: Record<XojalikBirligi["turi"], string> = {
  BROYLER: "Bugun",
  TUXUMCHI: "Tuxumchilik",
  ONA_PODA: "Ona poda",
  INKUBATOR: "Inkubator",
};

interface Props {
  tanlanganId: string | null;
  onTanla: (id: string) => void;
}

/** The first tab: one unit's day on one screen. */
export function Bugun({ tanlanganId, onTanla }: Props) {
  const ilova = useIlova();
  const { varaqOch } = useKontekst();
  const xojalikNomi = useJoriyXojalik()?.nom ?? null;
  const partiyaQoshish = useQator("broyler.boshqarish:ochish");
  const bugun = useBugunKun();
  const kun = useTanlanganKun(bugun);

  const birlik = ilova.data && joriyBirlik(ilova.data.birliklar, tanlanganId);
  const onTanlov = () => varaqOch({ filtr: "hammasi", partiyaQoshish });
  const yangila = () => {
    const proba = tarmoqProbaHozirKut();
    ilova.yangila();
    bugunTortildi();
    return proba;
  };
  const sahifa = (panel: boolean, tana: ReactNode) => (
    <Sahifa
      sarlavha={birlik ? SARLAVHA[birlik.turi] : "Bugun"}
      header="logo"
      ixcham
      kundalikMaket
      scroll={!panel}
      tortish={panel ? yangila : undefined}
    >
      {tana}
      {ilova.data && (
        <OflaynTayyorlov birliklar={ilova.data.birliklar} birlik={birlik} kun={kun} bugun={bugun} />
      )}
    </Sahifa>
  );

  if (!ilova.data) {
    return ilova.holat === "xato"
      ? sahifa(false, <XatoKarta xabar={ilova.xato ?? "Xato"} onQayta={ilova.yangila} />)
      : sahifa(true, <PanelSkelet />);
  }
  if (!birlik) return sahifa(false, <BirinchiHolat onYaratildi={onTanla} onTanlov={onTanlov} />);

  const tanlov = { tanlovMatn: kontekstChipMatni(xojalikNomi, birlik), onTanlov };
  // Another unit, another day or midnight: a new panel, which loads its own
  if (birlik.turi === "INKUBATOR") {
    return sahifa(true, <InkubatorPaneli key={`${birlik.id}:${bugun}`} batchId={birlik.id} {...tanlov} />);
  }
  const kalit = `${birlik.id}:${kun ?? ""}:${bugun}`;
  return sahifa(
    true,
    birlik.turi === "BROYLER" ? (
      <BroylerTanasi key={kalit} batchId={birlik.id} sana={kun} {...tanlov} />
    ) : (
      <TuxumTanasi key={kalit} flockId={birlik.id} sana={kun} {...tanlov} />
    ),
  );
}
